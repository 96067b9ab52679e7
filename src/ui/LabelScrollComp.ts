import { stopTweens, Text, tween } from '../engine';
import { MyComponent } from './MyComponent';

/** Points a second. */
const SPEED = 60;

/** Lets the text below this node run through when it is wider than the node, which masks it. */
export class LabelScrollComp extends MyComponent {
  override onLoad(): void {
    super.onLoad();
    this.#text?.node.on('size-changed', this.#run, this);
    this.#run();
  }

  get #text(): Text | null {
    return this.node.findBelow(Text)[0] ?? null;
  }

  #run(): void {
    const text = this.#text?.node;
    if (!text) return;
    stopTweens({ tag: this.uid });
    const { width, anchorX } = this.node;
    const start = text.anchorX * text.width - anchorX * width;
    const over = text.width - width;
    text.x = over > 0 ? start : start - over / 2;
    if (over <= 0) return;
    const seconds = over / SPEED;
    tween(text)
      .delay(1)
      .to(seconds, { x: start - over })
      .delay(1)
      .to(seconds, { x: start })
      .forever()
      .tag(this.uid)
      .start();
  }
}
