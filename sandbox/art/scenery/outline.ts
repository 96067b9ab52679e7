/** Areas and lines on a map, measured in points. */
import { d, type Point } from '../pen';
import { all, CELL, type Dice, times } from './pen';

/** Left, right, top and bottom. */
export type Box = readonly [number, number, number, number];

export const spot = ([x, y]: Point): number[] => [x * CELL[0], y * CELL[1]];

/** A smooth closed outline through points: a path, and a polygon for tests. */
export function outline(p: readonly Point[]): { path: string; polygon: Point[] } {
  const at = (i: number) => p[(i + p.length) % p.length];
  const pull = (q: Point, before: Point, after: Point, k: number) =>
    [0, 1].map((j) => q[j] + ((after[j] - before[j]) / 6) * k);
  const curves = p.map((b, i) => [
    b,
    pull(b, at(i - 1), at(i + 1), 1),
    pull(at(i + 1), b, at(i + 2), -1),
    at(i + 1),
  ]);
  const bezier = ([a, b, c, e]: readonly Point[], t: number) =>
    [0, 1].map((j) => {
      const u = 1 - t;
      return u ** 3 * a[j] + 3 * u * u * t * b[j] + 3 * u * t * t * c[j] + t ** 3 * e[j];
    });
  return {
    path: d`M${p[0]}${all(curves, ([, b, c, e]) => d`C${b} ${c} ${e}`)}Z`,
    polygon: curves.flatMap((curve) => times(6, (k) => bezier(curve, k / 6))),
  };
}

export function inside(polygon: readonly Point[], [x, y]: Point): boolean {
  let odd = false;
  polygon.forEach(([ax, ay], i) => {
    const [bx, by] = polygon[(i + 1) % polygon.length];
    if (ay > y !== by > y && x < ((bx - ax) * (y - ay)) / (by - ay) + ax) odd = !odd;
  });
  return odd;
}

/** A line through points with its bends rounded. */
export function rounded(p: readonly Point[]): string {
  const curve = (q: Point, i: number) => d`Q${q} ${[0, 1].map((k) => (q[k] + p[i + 2][k]) / 2)}`;
  return d`M${p[0]}${all(p.slice(1, -1), curve)}L${p.at(-1)!}`;
}

/** Distance of a point from a line; upwards it counts more, as roads are seen from an angle. */
export function distance(p: readonly Point[], [x, y]: Point): number {
  let least = Infinity;
  for (let i = 1; i < p.length; i++) {
    const [ax, ay] = p[i - 1];
    const [dx, dy] = [p[i][0] - ax, p[i][1] - ay];
    const t = Math.max(0, Math.min(1, ((x - ax) * dx + (y - ay) * dy) / (dx * dx + dy * dy)));
    least = Math.min(least, Math.hypot(x - ax - dx * t, (y - ay - dy * t) * 1.2));
  }
  return least;
}

export function box(p: readonly Point[], margin = 0): Box {
  const [xs, ys] = [0, 1].map((k) => p.map((q) => q[k]));
  return [
    Math.min(...xs) - margin,
    Math.max(...xs) + margin,
    Math.min(...ys) - margin,
    Math.max(...ys) + margin,
  ];
}

/** Points of a shaken raster that pass a test. */
export function scatter(
  r: Dice,
  [left, right, top, bottom]: Box,
  [dx, dy]: Point,
  shake: number,
  test: (at: Point) => boolean,
): Point[] {
  const found: Point[] = [];
  for (let y = top, row = 0; y < bottom; y += dy, row++) {
    for (let x = left + (row % 2 ? dx / 2 : 0); x < right; x += dx) {
      const at = [x + r.from(-shake, shake) * dx, y + r.from(-shake, shake) * dy];
      if (test(at)) found.push(at);
    }
  }
  return found;
}
