import { callAll, type Handler } from '../handler';
import { Control, type PointerInput } from '../input/control';
import { Sprite } from '../sprite';

/**
 * Sets a value by dragging its child "Handle" along its width, or by pressing a point of it. An
 * optional child "bar" shows the part up to the handle.
 */
export class Slider extends Control {
  /** Called with (slider, data) when the player moves it. */
  slideHandlers: Handler[] = [];
  #progress = 0;
  /** From the pointer to the middle of the handle; null while nobody drags. */
  #grip: number | null = null;

  /** Adds a handler. */
  get slide(): Handler | null {
    return null;
  }
  set slide(handler: Handler | null) {
    if (handler) this.slideHandlers.push(handler);
  }

  /** 0 to 1, from the left. */
  get progress(): number {
    return this.#progress;
  }
  set progress(progress: number) {
    this.#progress = Math.min(1, Math.max(0, progress || 0));
    this.#place();
  }

  onLoad(): void {
    const handle = this.node.getChild('Handle');
    // It takes presses where it sticks out of the track.
    if (handle) handle.blockInput = true;
    this.node.on('size-changed', this.#place, this);
    this.#place();
  }
  onDisable(): void {
    this.#grip = null;
  }

  override get _state(): readonly string[] {
    return ['progress', 'slideHandlers'];
  }

  /** @internal Follows on the way down, so that listeners of the handle do not hinder it. */
  override _pointer(event: PointerInput, capture: boolean): void {
    if (!event.type.startsWith('touch')) return;
    if (!capture) event.stop();
    if (!capture || !this.enabled) return;
    const { x } = this.node.toLocal(event.uiPos);
    const handle = this.node.getChild('Handle');
    if (event.type === 'touchstart') this.#grip = handle && event.target === handle ? handle.x - x : 0;
    if (this.#grip === null) return;
    const before = this.#progress;
    const left = -this.node.anchorX * this.node.width;
    if (event.type !== 'touchcancel') this.progress = (x + this.#grip - left) / this.node.width;
    if (event.type === 'touchend' || event.type === 'touchcancel') this.#grip = null;
    if (this.#progress !== before) callAll(this.slideHandlers, this);
  }

  /** @internal */
  override _claims(): boolean {
    return this.#grip !== null;
  }

  #place(): void {
    const handle = this.node.getChild('Handle');
    if (handle) handle.x = (this.#progress - this.node.anchorX) * this.node.width;
    const bar = this.node.getChild('bar', Sprite);
    if (bar) bar.fillRange = this.#progress;
  }
}
