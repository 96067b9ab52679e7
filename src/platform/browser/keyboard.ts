/** The keyboard on the screen of a phone. */

/** CSS pixels between a field and the keyboard. */
const GAP = 8;
/** Milliseconds that a keyboard takes to go. */
const LEAVING = 600;

/** Keeps the field above the keyboard in sight, and the game as large as it was: some browsers give the page less room. */
export class Keyboard {
  /** The window's width since which the canvas keeps its size. */
  #width = 0;
  #leaving = 0;
  /** By how much the game has moved up. */
  #lift = 0;

  constructor(readonly canvas: HTMLCanvasElement) {}

  open(field: HTMLElement): void {
    clearTimeout(this.#leaving);
    field.style.translate = this.canvas.style.translate;
    if (this.#width || !matchMedia('(pointer: coarse)').matches) return;
    this.#width = innerWidth;
    const { clientWidth, clientHeight, style } = this.canvas;
    Object.assign(style, { width: `${clientWidth}px`, height: `${clientHeight}px` });
  }

  /** With every frame, after the field was laid over its box. */
  lift(field: HTMLElement): void {
    if (this.#width && this.#width !== innerWidth) this.#end();
    const { offsetTop, height } = visualViewport ?? { offsetTop: 0, height: innerHeight };
    const { top, bottom } = field.getBoundingClientRect();
    const hidden = Math.min(bottom + GAP - height, top) + this.#lift - offsetTop;
    this.#lift = Math.max(0, hidden);
    // On a phone that is held upright the game lies on its side.
    const lies = this.canvas.clientWidth > innerWidth;
    const way = lies ? `${-this.#lift}px` : `0 ${-this.#lift}px`;
    this.canvas.style.translate = field.style.translate = this.#lift ? way : '';
  }

  /** Nothing may move under the finger whose press has ended the typing. */
  close(): void {
    this.#leaving = window.setTimeout(() => this.#end(), LEAVING);
  }

  /** The phone may also have been turned. */
  #end(): void {
    this.#width = this.#lift = 0;
    Object.assign(this.canvas.style, { width: '', height: '', translate: '' });
  }
}
