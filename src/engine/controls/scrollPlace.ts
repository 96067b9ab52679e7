/** Where the content of a scroll view stands behind its window, and how it gives way beyond its edges. */
import type { Point } from '../affine';
import type { Node } from '../node';

/** Lengths of view and content. */
export interface Sizes {
  readonly view: Point;
  readonly content: Point;
}

/** How far a content of these sizes is scrolled; the nodes may have others already. */
export function offsetFor(content: Node, view: Node, sizes: Sizes): Point {
  return {
    x: content.anchorX * sizes.content.x - content.x - view.anchorX * sizes.view.x,
    y: content.y + (1 - content.anchorY) * sizes.content.y - (1 - view.anchorY) * sizes.view.y,
  };
}

export function maxFor({ view, content }: Sizes): Point {
  return { x: Math.max(0, content.x - view.x), y: Math.max(0, content.y - view.y) };
}

/** How far the content gives way when the finger is `past` its edge: less and less, never more than `room`. */
export function stretch(past: number, room: number): number {
  return past / (1 / 0.55 + Math.abs(past) / room);
}
/** The finger's way that stretched the content so far. */
export function slack(out: number, room: number): number {
  return out / (0.55 * Math.max(0.01, 1 - Math.abs(out) / room));
}

/** How far an offset lies outside of 0..max. */
export function beyond(offset: number, max: number): number {
  return offset < 0 ? offset : Math.max(0, offset - max);
}
