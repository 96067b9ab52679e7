/** The names of people, passages and monsters on the map: each stands beside its sign, where it covers least. */
import type { Node, Point, Rect } from '../engine';

/** Points by which a name stands above its sign. */
export const LABEL = 25;
/** Between the middle of a sign and the edge of a name beside it. */
const SIGN = 16;
/** Height of a name. */
const NAME = 20;
/** Between two names side by side. */
const GAP = 8;

export const nameOf = (mark: Node) => mark.getChild('txt_chuansong') ?? mark.getChild('txt_bossname');
export const hasSign = (mark: Node) => mark.getChild('txt_chuansong') === null;

export function arrangeNames(marks: readonly Node[], map: Node): void {
  const taken = marks.filter(hasSign).map(({ x, y }) => around({ x, y }, SIGN * 2 - 4, SIGN * 2 - 4));
  for (const mark of marks) {
    const name = nameOf(mark);
    if (!name) continue;
    const box = freest(placesOf(mark, name.width + GAP, map), taken);
    taken.push(box);
    name.setPosition(box.x + box.width / 2 - mark.x, box.y + box.height / 2 - mark.y);
  }
}

/** Above the sign, below it, beside it; at the edge of the map they move inward. */
function placesOf(mark: Node, width: number, map: Node): Rect[] {
  const sign = { x: mark.x, y: hasSign(mark) ? mark.y : mark.y - LABEL };
  const aside = SIGN + width / 2;
  const reach = Math.max(0, (map.width - width) / 2);
  const places = [
    [0, LABEL],
    [0, -LABEL],
    [aside, 0],
    [-aside, 0],
    [aside, LABEL],
    [-aside, LABEL],
    [aside, -LABEL],
    [-aside, -LABEL],
    [0, LABEL + NAME],
    [0, -LABEL - NAME],
  ] as const;
  return places
    .map(([x, y]) => ({ x: Math.min(Math.max(sign.x + x, -reach), reach), y: sign.y + y }))
    .filter(({ y }) => Math.abs(y) + NAME / 2 <= map.height / 2)
    .map((middle) => around(middle, width, NAME));
}

function freest(places: readonly Rect[], taken: readonly Rect[]): Rect {
  const covered = (box: Rect) => taken.reduce((sum, other) => sum + overlap(box, other), 0);
  return places.toSorted((a, b) => covered(a) - covered(b))[0]!;
}

const around = ({ x, y }: Point, width: number, height: number): Rect => ({
  x: x - width / 2,
  y: y - height / 2,
  width,
  height,
});
/** How much of one lies over the other. */
function overlap(a: Rect, b: Rect): number {
  const width = Math.min(a.x + a.width, b.x + b.width) - Math.max(a.x, b.x);
  const height = Math.min(a.y + a.height, b.y + b.height) - Math.max(a.y, b.y);
  return Math.max(0, width) * Math.max(0, height);
}
