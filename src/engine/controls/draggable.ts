import type { Point } from '../affine';
import { engine } from '../engine';
import { defer } from '../frame';
import { Control, type PointerInput } from '../input/control';
import { Button } from './button';

/** Points that the pointer moves before a press becomes a drag. */
const SLOP = 5;

/**
 * Lets its node be dragged, also out of a scroll view. The node itself stays: it emits "drag-began" (event),
 * "drag-moved" (event) and "drag-ended" (event), whose event is not `lifted` when the drag was interrupted.
 */
export class Draggable extends Control {
  /** Seconds that the press rests before it may drag; a quicker movement scrolls. */
  hold = 0;
  /** Asked before a drag. */
  allows: (() => boolean) | null = null;
  #from: Point | null = null;
  #since = 0;
  #dragging = false;

  override get _state(): readonly string[] {
    return ['hold'];
  }

  /** @internal On the way down, so that what the node contains does not hinder it. */
  override _pointer(event: PointerInput, capture: boolean): void {
    if (!capture || !event.type.startsWith('touch')) return;
    if (event.type === 'touchstart') {
      this.#from = event.uiPos;
      this.#since = engine.time;
      // After a frame that hung the clock first has to catch up, which is no rest.
      if (this.hold) defer(this.#rest);
    } else if (event.type === 'touchmove') this.#move(event);
    else this.#end(event);
  }

  /** @internal */
  override _claims(): boolean {
    return this.#dragging || this.#isReady();
  }

  readonly #rest = (): void => {
    this.#since = engine.time;
  };

  #move(event: PointerInput): void {
    if (!this.#from) return;
    const { x, y } = event.uiPos;
    if (!this.#dragging) {
      if (Math.hypot(x - this.#from.x, y - this.#from.y) < SLOP || !this.#isReady()) return;
      this.#dragging = true;
      // What the press had begun inside ends, and so does the click on the node itself.
      event.take(this.node);
      this.getComponent(Button)?._release();
      this.node.emit('drag-began', event);
    }
    this.node.emit('drag-moved', event);
  }

  #end(event: PointerInput): void {
    const dragged = this.#dragging;
    this.#from = null;
    this.#dragging = false;
    if (dragged) this.node.emit('drag-ended', event);
  }

  #isReady(): boolean {
    if (!this.#from || !this.enabled || engine.time - this.#since < this.hold * 1000) return false;
    return this.allows?.() ?? true;
  }
}
