import { Button, engine, Label, Sprite } from '../engine';
import { MyComponent } from './MyComponent';

/** Covers a picture while something cools down: parts "mask", a picture that fills, and "time_label". */
export class CdMask extends MyComponent {
  readonly #ui = this.refs({ mask: Sprite, time_label: Label });
  /** Seconds of the whole run. */
  time = 3;
  /** Its own button takes the presses while it runs. */
  enabledButton = false;
  isShowTime = true;
  /** The cover shrinks, or grows. */
  isDown = true;
  #endsAt = 0;

  get isCding(): boolean {
    return this.node.active;
  }

  init(width = 51, height = 51, enabledButton = this.enabledButton, showTime = true, isDown = true): void {
    Object.assign(this, { enabledButton, isShowTime: showTime, isDown });
    const button = this.getComponent(Button);
    if (button) button.enabled = enabledButton;
    this.#ui.mask.node.setSize(width, height);
    this.reset();
  }

  /** Milliseconds that are left, of how many. Without a length it shows nothing, but runs until it is reset. */
  runCd(left: number, full = left): void {
    this.time = full / 1000;
    this.#endsAt = engine.time + Math.max(left, 0);
    this.node.active = true;
    const button = this.getComponent(Button);
    if (button && this.enabledButton) button.interactable = false;
    this.#draw();
  }

  reset(): void {
    this.time = 0;
    this.#draw();
    this.node.active = false;
  }

  update(): void {
    if (this.time <= 0) return;
    if (engine.time >= this.#endsAt) this.reset();
    else this.#draw();
  }

  #draw(): void {
    const { mask, time_label } = this.#ui;
    const left = (this.#endsAt - engine.time) / 1000;
    const seconds = Math.floor((this.isDown ? left : this.time - left) + 1e-6);
    const runs = this.time > 0;
    mask.fillRange = runs ? left / this.time - (this.isDown ? 0 : 1) : 0;
    time_label.string = runs && this.isShowTime && (seconds > 0 || !this.isDown) ? seconds : '';
  }
}
