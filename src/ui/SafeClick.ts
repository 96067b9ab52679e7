import { Button, defer, isValid } from '../engine';
import { MyComponent } from './MyComponent';

/** Keeps its button from being clicked twice in a row: for what costs something. */
export class SafeClick extends MyComponent {
  /** Seconds until the next click counts. */
  pause = 0.5;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touchend', this.#rest, this);
  }

  #rest(): void {
    const button = this.getComponent(Button);
    if (!button?.enabled) return;
    // After the handlers of this click, which still want the button on.
    defer(() => {
      if (!isValid(this)) return;
      button.enabled = false;
      this.scheduleOnce(() => {
        button.enabled = true;
      }, this.pause);
    });
  }
}
