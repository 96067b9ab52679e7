/** Distances, angles and directions between points. */
import type { Node, Point, Rect } from '../engine';

/** The squared distance. */
export function getDistancePower(x1: number, y1: number, x2: number, y2: number): number {
  return (x1 - x2) ** 2 + (y1 - y2) ** 2;
}

/** Degrees from 0 to below 360: 0 points right, 90 up. */
export function getAngle(from: Point, to: Point): number {
  return ((Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + 360) % 360;
}

/** The direction in eighths, clockwise: 0 up, 2 right, 4 down, 6 left. From a point to itself it is down. */
export function getPixesPosDir(from: Point, to: Point): number {
  if (from.x === to.x && from.y === to.y) return 4;
  return (10 - (Math.floor((getAngle(from, to) + 22.5) / 45) % 8)) % 8;
}

/**
 * The node's box in world space. Without `useEngine` it has the node's own size, as if nothing were scaled or
 * turned; hit tests want the true one.
 */
export function getBoundingBoxToWorld(node: Node, useEngine = false): Rect {
  if (useEngine) return node.getBoundingBoxToWorld();
  const { width, height } = node;
  const { x, y } = node.toWorld({ x: 0, y: 0 });
  return { x: x - width * node.anchorX, y: y - height * node.anchorY, width, height };
}
