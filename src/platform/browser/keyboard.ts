/** The keyboard on the screen of a phone. */

/** CSS pixels between a field and the keyboard. */
const GAP = 8;
/** Milliseconds that a keyboard takes to go. */
const LEAVING = 600;

/** Keeps the field above the keyboard in sight, and the game as large as it was: some browsers give the page less room. */
export class Keyboard {
  /** The window's width since which the canvas keeps its height. */
  #width = 0;
  #leaving = 0;

  constructor(readonly canvas: HTMLCanvasElement) {}

  open(): void {
    clearTimeout(this.#leaving);
    if (this.#width || !matchMedia('(pointer: coarse)').matches) return;
    this.#width = innerWidth;
    this.canvas.style.height = `${this.canvas.clientHeight}px`;
  }

  /** With every frame, after the field was laid over its box. */
  lift(field: HTMLElement): void {
    if (this.#width && this.#width !== innerWidth) this.#end();
    const { offsetTop, height } = visualViewport ?? { offsetTop: 0, height: innerHeight };
    const [top, bottom] = [field.offsetTop, field.offsetTop + field.offsetHeight];
    const hidden = Math.min(bottom + GAP - offsetTop - height, top - offsetTop);
    this.canvas.style.translate = field.style.translate = hidden > 0 ? `0 ${-hidden}px` : '';
  }

  close(): void {
    this.canvas.style.translate = '';
    this.#leaving = window.setTimeout(() => this.#end(), LEAVING);
  }

  /** The phone may also have been turned. */
  #end(): void {
    this.#width = 0;
    this.canvas.style.height = '';
  }
}
