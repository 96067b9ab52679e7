import { type Node, screen } from '../engine';
import { safeEdges } from './safeEdges';

/** Puts two windows side by side in the middle; on small screens both shrink until they fit. */
export function placePair(left: Node, right: Node): void {
  const edges = safeEdges();
  const room = screen.width - 2 * Math.max(edges.left, edges.right);
  const scale = Math.min(left.scale, right.scale, room / (left.width + right.width));
  for (const node of [left, right]) node.scale = scale;
  left.setPosition((-left.width * scale) / 2, 0);
  right.setPosition((right.width * scale) / 2, 0);
}
