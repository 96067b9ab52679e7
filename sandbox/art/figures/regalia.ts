/** What tells a rank from afar: shoulder guards, and whatever rises behind the back against the sky. */
import { add, bend, both, d, glow, INK, line, mix, oval, type Point, shape, spline, tube } from '../pen';
import { GILT, GOLD } from './materials';
import type { Bones } from './skeleton';
import { FOOT, type View } from './space';

/**
 * A part gets its colours and sizes first and returns this function, which is then called with the
 * bones and the view of a frame. The result is picture markup, so parts can be joined as strings.
 */
export type Regalia = (bones: Bones, view: View) => string;

/**
 * The edge colour runs along the middle of the band, through the same points as the tube, not
 * around its rim.
 */
const silken = (points: readonly Point[], radii: readonly number[], silk: string, edge: string) =>
  shape(tube(points, radii), silk, 1) + line(spline(points), edge, 0.9, 0.9);

/** Layered shoulder guards with a rising tip. */
export const guard =
  (metal: string, size: number) =>
  ([x, y]: Point, side: number): string => {
    // Only x is multiplied by side, so one drawing serves both shoulders: positive x in the paths
    // points away from the body on either side.
    const at = (path: string) => bend(path, (px, py) => [x + side * px * size, y + py * size]);
    return [
      shape(at('M-5 2Q-5 -6 2 -7Q7 -7 13 -14Q13 -5 10 0Q8 5 2 5Q-3 5 -5 2Z'), metal, 1),
      line(at('M-3 1Q-2 -4 3 -4.4Q8 -4.6 11.4 -9'), GILT, 1),
      shape(at('M-3 5Q3 7.5 9 2L8 7Q3 11 -2 8Z'), metal, 0.9),
      oval([x + side * 2 * size, y - 0.5], 1.7 * size, 1.7 * size, GOLD, 0.7),
    ].join('');
  };

/** Flags on the back of a general; the outer pair lies behind the inner one. */
export const flags =
  (pairs: number, silk: string, edge: string): Regalia =>
  (bones, view) =>
    Array.from({ length: pairs }, (_, i) =>
      both((side) => flag(bones, view, side, pairs - 1 - i, silk, edge)),
    ).join('');

function flag(
  { chest, drag }: Bones,
  view: View,
  side: number,
  pair: number,
  silk: string,
  edge: string,
): string {
  const foot = add(chest, [side * 4, -6, -12]);
  // The inner pair ends 19 to the side and 62 above the chest, the next one 36 to the side and 48
  // above, so the poles spread like a fan.
  const top = add(chest, [side * (19 + pair * 17), -13 - pair * 3, 62 - pair * 14 + drag * -0.4]);
  /** A point beside the pole, at a part of its height. */
  const on = (k: number, out: number, down: number) =>
    view(add(mix(foot, top, k), [side * out, -out * 0.25 + drag * 0.25, -down]));
  // The free corners add drag to their drop. A negative drag therefore lifts them: at -4.5 the
  // upper corner hangs 2.5 below its place on the pole instead of 7.
  const leaf = d`M${on(0.97, 0, 0)}Q${on(0.9, 10, -2)} ${on(0.82, 21, 7 + drag)}L${on(0.66, 13, 4)}L${on(0.56, 18, 11 + drag)}Q${on(0.5, 8, 3)} ${on(0.46, 0, 0)}Z`;
  // Smaller than the leaf and painted over it, which leaves a border in the edge colour.
  const inner = d`M${on(0.9, 2, 1)}Q${on(0.84, 9, 1)} ${on(0.8, 14, 5)}L${on(0.66, 9, 3)}L${on(0.58, 11, 7)}Q${on(0.55, 6, 2)} ${on(0.53, 2, 0)}Z`;
  const pole = d`M${view(foot)}L${view(top)}`;
  const tip = view(top);
  return [
    shape(leaf, edge, 1),
    shape(inner, silk, 0),
    line(pole, INK, 3) + line(pole, GILT, 1.5),
    shape(d`M${add(tip, [-2, 0])}L${add(tip, [0, -8])}L${add(tip, [2, 0])}Z`, GOLD, 0.8),
  ].join('');
}

/** Two long feathers that rise from the crown and bend back. */
export const plumes =
  (long: number, colour: string): Regalia =>
  ({ head }, view) =>
    both((side) => {
      // Length raises the middle of the feather more than its end: with long 34 the heights over
      // the head are 16, 47, 52.5 and 24.2, so the tip droops.
      const path = spline(
        [
          [side * 4, 0, 16],
          [side * 12, -5, 30 + long * 0.5],
          [side * 27, -12, 28 + long * 0.72],
          [side * (34 + long * 0.2), -18, 14 + long * 0.3],
        ].map((point) => view(add(head, point))),
      );
      // Dashes of 2 with gaps of 5 make pale bars across the feather. They are added last, or the
      // coloured line would hide them.
      const rings = `<path d="${path}" fill="none" stroke="#FFF3C4" stroke-width="2.6" stroke-dasharray="2 5"/>`;
      return line(path, INK, 4.2) + line(path, colour, 2.6) + rings;
    });

/** A silk scarf that floats in an arch over the head, from hand to hand. */
export const scarf =
  (high: number, silk: string, edge: string): Regalia =>
  ({ chest, drag, right, left }, view) => {
    const back = drag * 1.2;
    const half = [
      [-29, -4 + back, 0],
      [-36, -10 + back, 30],
      [-26, -14 + back, 44 + high * 0.5],
    ];
    // Mirrored and reversed, so that the arch runs on from the right side over the top to the
    // left. Without the reversal the band would jump across and cross itself.
    const other = half.map(([side, ...rest]) => [-side, ...rest]).reverse();
    const arch = [...half, [0, -16 + back, 44 + high], ...other].map((point) => add(chest, point));
    const end = (hand: Point, side: number) =>
      [
        [6, -2, -4],
        [17, -8 + back, -12],
        [12, -10 + back, -26],
        [22, -13 + back, -34],
      ].map(([out, ...rest]) => add(hand, [side * out, ...rest]));
    // One radius for each point, between 2.25 and 3.75, so the silk swells and narrows without
    // closing up.
    const band = (points: readonly Point[]) =>
      silken(
        points.map(view),
        points.map((_, i) => 3 * (0.75 + 0.5 * Math.sin(i * 1.9) ** 2)),
        silk,
        edge,
      );
    return band([right.hand, ...arch, left.hand]) + band(end(right.hand, -1)) + band(end(left.hand, 1));
  };

/** Two ribbons that stream from the back to both sides. */
export const streamers =
  (silk: string, edge: string): Regalia =>
  ({ chest, drag }, view) =>
    both((side) => {
      // Drag reaches only the two outer points; the ribbon stays fixed near the back while its end
      // trails.
      const points = [
        [6, -7, -2],
        [25, -12, 13],
        [33, -15 + drag, -7],
        [49, -18 + drag, 4],
      ];
      const seen = points.map(([out, ...rest]) => view(add(chest, [side * out, ...rest])));
      return silken(seen, [2.2, 4.6, 3.6, 1], silk, edge);
    });

/** A golden wheel of light behind the head. */
export const halo =
  (light: readonly string[]): Regalia =>
  ({ head }, view) => {
    const [x, y] = view(add(head, [0, -9, 5]));
    // The wheel narrows as the figure turns, from full width at a cosine of 1 or -1 to 0.45 at 0,
    // so that it does not shrink to a line.
    const wide = 0.45 + 0.55 * Math.abs(view.cos);
    // Angle 0 points straight up and growing angles go clockwise.
    const at = (r: number, turn: number) => [x + Math.sin(turn) * r * wide, y - Math.cos(turn) * r];
    const rays = Array.from({ length: 16 }, (_, i) => {
      const a = (i * Math.PI) / 8;
      // Long and short rays alternate, 43 and 36. Their bases at 28 disappear under the dark ring,
      // which covers 24.5 to 29.5.
      return d`M${at(28, a - 0.09)}L${at(i % 2 ? 36 : 43, a)}L${at(28, a + 0.09)}Z`;
    });
    const ring = (r: number, colour: string, width: number) =>
      `<ellipse cx="${x}" cy="${y}" rx="${r * wide}" ry="${r}" fill="none" stroke="${colour}" stroke-width="${width}"/>`;
    return [
      oval([x, y], 52 * wide, 52, glow(...light), 0, 0.85),
      shape(rays.join(''), GOLD, 0.7),
      ring(27, INK, 5) + ring(27, GILT, 3.2) + ring(27, '#FFF6D0', 1),
      ring(22.5, GILT, 0.9),
    ].join('');
  };

/** An open lotus of light on the ground. */
export function lotus(light: readonly string[]): string {
  const petals = Array.from({ length: 12 }, (_, i) => {
    // The depth is flattened to 0.4, which lays the circle of petals on the ground. Neither bones
    // nor view enter, so the lotus is the same in every frame.
    const at = (r: number, turn: number) => {
      const a = (i * Math.PI) / 6 + turn;
      return add(FOOT, [Math.cos(a) * r, Math.sin(a) * r * 0.4]);
    };
    const petal = d`M${at(24, -0.2)}Q${at(40, -0.22)} ${at(52, 0)}Q${at(40, 0.22)} ${at(24, 0.2)}Z`;
    // Takes the second colour of light, so the list needs at least two.
    return shape(petal, light[1], 0, 0.75) + line(petal, '#FFF6D0', 0.9, 0.9);
  });
  return oval(FOOT, 62, 26, glow(...light), 0, 0.9) + petals.join('');
}
