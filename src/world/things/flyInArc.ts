import { type Node, type Point, tween } from '../../engine';

/** Points above the straight line in the middle of the way. */
const HEIGHT = 90;
const SECONDS = 0.45;

/** Throws a node from one point to another; `landed` is called unless the node ends before. */
export function flyInArc(node: Node, from: Point, to: Point, landed: () => void): void {
  const flight = { part: 0 };
  const place = () => {
    const { part } = flight;
    const rise = 4 * HEIGHT * part * (1 - part);
    node.setPosition(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part + rise);
  };
  place();
  tween(flight, node).to(SECONDS, { part: 1 }).onStep(place).call(landed).start();
}
