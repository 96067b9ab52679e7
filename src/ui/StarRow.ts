/*
 * Switches star pictures between lit and unlit from one number, drawn on load and at each later
 * setting.
 */
import { Component, Sprite } from '../engine';

/** Stars of which the first `value` shine: "star1", "star2"… */
export class StarRow extends Component {
  readonly #ui = this.refs({ star: [Sprite] });
  #value = 0;

  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#value = value;
    // Before loading, the number is only stored; `onLoad` draws it.
    if (this._loaded) this.#show();
  }

  onLoad(): void {
    this.#show();
  }

  #show(): void {
    this.#ui.star.forEach((star, i) => {
      star.frame = `common/star${i < this.#value ? '' : '-off'}`;
    });
  }
}
