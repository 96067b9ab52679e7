/*
 * Small building blocks from which scenery is drawn as SVG text. Coordinates are points with y
 * growing downwards, and each helper returns a piece of path or markup to be strung together.
 * Irregular shapes get their chance from the dice handed in, whose state moves on with each value.
 * An added, dropped or reordered draw therefore changes whatever the same dice decide later.
 */
import { d, glow, oval, type Point, round, shape, line as stroke } from '../pen';

/** Width and height of a map cell in points. */
export const CELL = [70, 48];

export type Dice = ReturnType<typeof dice>;
/** Repeatable chance: the same seed draws the same tree. */
export function dice(seed: number) {
  let state = (seed * 2654435761 + 12345) >>> 0;
  const next = () => {
    // The product stays below 2^53, about 7.1e15 at most, so it is exact before being cut to 32
    // bits. A much larger factor would lose its low digits.
    state = (state * 1664525 + 1013904223) >>> 0;
    return state / 4294967296;
  };
  next();
  return {
    from: (a: number, b: number) => a + (b - a) * next(),
    often: (share: number) => next() < share,
    // The draw is always below 1, so the index stays in range; an empty list gives undefined.
    pick: <T>(list: readonly T[]) => list[Math.floor(next() * list.length)],
  };
}
export const times = <T>(n: number, make: (i: number) => T): T[] =>
  Array.from({ length: n }, (_, i) => make(i));
export const all = <T>(list: readonly T[], paint: (value: T, i: number) => string): string =>
  list.map(paint).join('');
/** Points from '12,3 4.5,6'. */
export const points = (text: string): number[][] =>
  text.split(' ').map((pair) => pair.split(',').map(Number));

export const fill = (path: string, colour: string, opacity = 1): string => shape(path, colour, 0, opacity);
export const rect = (x: number, y: number, wide: number, high: number, colour: string): string =>
  fill(d`M${x} ${y}H${x + wide}V${y + high}H${x}Z`, colour);
export const group = (x: number, y: number, scale: Point, body: string): string =>
  `<g transform="translate(${x} ${y}) scale(${scale.map(round)})">${body}</g>`;
/** Many small round spots as one path. */
export const dots = (at: readonly Point[], colour: string, size: number, opacity = 1): string => {
  const path = all(at, ([x, y]) => d`M${x} ${y}h.1`);
  return stroke(path, colour, size, opacity);
};
export const shadow = (wide: number, high: number, x = 0, y = 0): string =>
  oval([x, y], wide, high, glow('#0A1408', '#0A1408', '#0A1408'), 0, 0.62);
export const lampLight = (x: number, y: number, size: number): string =>
  oval([x, y], size, size * 0.84, glow('#FFF3B0', '#FFB347', '#FF7A1A'), 0, 0.5);

/** A closed cloud-like outline: arcs between points on an ellipse, flatter below. */
export function cloud(r: Dice, cx: number, cy: number, rx: number, ry: number, n: number): string {
  const p = times(n, (i) => {
    const a = (i / n) * 2 * Math.PI - Math.PI;
    // Sine is positive below the centre: with ry 40, the lower points lie about 22 away and the
    // upper ones 40.
    const high = Math.sin(a) > 0 ? ry * 0.55 : ry;
    return [cx + Math.cos(a) * rx * r.from(0.93, 1.05), cy + Math.sin(a) * high * r.from(0.93, 1.05)];
  });
  const arc = (to: Point, i: number) => {
    // The radius must be at least half the gap between the points to span it. A gap of 20 gives
    // 11.6, a nearly half-round bulge.
    const bulge = Math.hypot(to[0] - p[i][0], to[1] - p[i][1]) * 0.58;
    return d`A${bulge} ${bulge} 0 0 1 ${to}`;
  };
  return d`M${p[0]}${all([...p.slice(1), p[0]], arc)}Z`;
}
/** A soft uneven patch. */
export function patch(r: Dice, cx: number, cy: number, rx: number, ry: number): string {
  const p = times(9, (i) => {
    const a = (i / 9) * 2 * Math.PI;
    const k = r.from(0.8, 1.2);
    return [cx + Math.cos(a) * rx * k, cy + Math.sin(a) * ry * k];
  });
  // The curve runs through these middles with the points as handles, which leaves no corners. The
  // remainder brings middle(9) back to middle(0), so the outline closes.
  const middle = (i: number) => [0, 1].map((k) => (p[i % 9][k] + p[(i + 1) % 9][k]) / 2);
  return d`M${middle(0)}${all(p, (_, i) => d`Q${p[(i + 1) % 9]} ${middle(i + 1)}`)}Z`;
}
/** Spots strewn over an ellipse. */
export const strewn = (r: Dice, n: number, x: number, y: number, rx: number, ry: number): number[][] =>
  times(n, () => {
    const a = r.from(0, 2 * Math.PI);
    const k = r.from(0.2, 0.95);
    return [x + Math.cos(a) * rx * k, y + Math.sin(a) * ry * k];
  });
