import type { Point } from '../affine';
import { Component } from '../component';
import type { Node } from '../node';

/**
 * One event of a finger or the mouse. "touchstart", "touchmove", "touchend" and "touchcancel" come from a finger or the
 * left button, all to the node that took the first, wherever the pointer goes. The last one is "touchcancel" when it was
 * lifted elsewhere or interrupted: drags need both. "mouseenter", "mousemove", "mouseleave", "mousedown" and "mouseup"
 * are the mouse's alone, which is over a node while it is over anything inside it.
 */
export class PointerInput {
  /** @internal */ _stopped = false;
  /** @internal */ _taker: Node | null = null;

  constructor(
    readonly type: string,
    /** The topmost node under the press, or the button that was clicked. */
    readonly target: Node,
    /** In design points from the screen's bottom left corner. */
    readonly uiPos: Readonly<Point>,
    /** In canvas pixels. */
    readonly screenPos: Readonly<Point>,
    readonly pointerId: number,
    /** Of the mouse: 0 left, 1 middle, 2 right. */
    readonly button = 0,
    /** The finger or button was let go; false for a touch that was interrupted. */
    readonly lifted = false,
  ) {}

  /** No further node hears this event. */
  stop(): void {
    this._stopped = true;
  }

  /** Gives the touch to this node from now on; what had it below gets touchcancel. */
  take(node: Node): void {
    this._taker = node;
    this.stop();
  }

  /** @internal */
  _with(type: string, target: Node): PointerInput {
    const { uiPos, screenPos, pointerId, button, lifted } = this;
    return new PointerInput(type, target, uiPos, screenPos, pointerId, button, lifted);
  }
}

/**
 * What reacts to the pointer by itself. The dispatcher calls it before the listeners of its node,
 * so that listeners may come and go without breaking the control.
 */
export abstract class Control extends Component {
  /** @internal Every touch and mouse event that passes the node; `capture` on the way down. */
  abstract _pointer(event: PointerInput, capture: boolean): void;

  /** @internal Whether a finger's movement by this much is its own, not that of a scroll view around it. */
  _claims(_dx: number, _dy: number): boolean {
    return false;
  }

  /** @internal The wheel was turned over it; true when it has used that. */
  _wheel(_dx: number, _dy: number): boolean {
    return false;
  }
}
