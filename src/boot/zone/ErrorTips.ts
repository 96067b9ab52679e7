import { Label, stopTweens, tween } from '../../engine';
import { MyComponent } from '../../ui/MyComponent';

/** A short message that goes by itself, in the scenes before the game. */
export class ErrorTips extends MyComponent {
  readonly #ui = this.refs({ label: Label });

  show(text: string): void {
    if (!text) return;
    const { node } = this;
    stopTweens({ target: node });
    node.scale = 1;
    this.#ui.label.string = text;
    node.active = true;
    tween(node).to(0.1, { scale: 0.7 }).to(0.2, { scale: 1 }).delay(2).hide().start();
  }
}
