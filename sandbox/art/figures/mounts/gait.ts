/** What carries a rider: how it moves, its legs and saddle, and what lies before and behind who sits on it. */

import { add, d, line, mix, type Point, shape, spline, tone, tube } from '../../pen';
import { GILT } from '../materials';
import { cycle, gallop } from '../skeleton';
import { RAD, type View } from '../space';

type Gait = ReturnType<typeof gait>;
type Place = Gait['at'];
interface Leg {
  readonly depth: number;
  draw(shade?: string): string;
}
/** What lies behind the rider, and what before him. */
export type Mount = readonly [behind: readonly string[], before: readonly string[]];
interface Parts {
  readonly tail: string;
  readonly far: readonly string[];
  readonly near: readonly string[];
  readonly trunk: string;
  readonly cloth: string;
  readonly rump: string;
  readonly breast: string;
  readonly fore: string;
  readonly maned?: boolean;
}

/** How a mount moves in a frame; its rider rises and sinks with it. */
export function gait(view: View, frame: number, running: boolean) {
  const t = running ? cycle(frame, 6) : frame * Math.PI;
  const pace = running ? 1 : 0;
  const rise = running ? gallop(frame) : frame * -0.6;
  const pitch = pace * Math.cos(t) * 2;
  const body = (...[side, front, up]: number[]) => [side, front, up + rise + (front / 16) * pitch];
  return { t, pace, rise, body, at: (...point: number[]) => view(body(...point)) };
}
/** A galloping leg from the trunk to the ground; `foot` paints what it stands on. */
export function leg(
  view: View,
  { t, pace, rise }: Pick<Gait, 't' | 'pace' | 'rise'>,
  [side, front, top]: Point,
  phase: number,
  [thigh, knee, shin]: Point,
  fill: string,
  foot: (sole: Point, view: View) => string,
): Leg {
  const sole = [
    side * 1.08,
    front + pace * Math.cos(t + phase) * 15,
    shin + pace * Math.max(0, -Math.sin(t + phase)) * 10,
  ];
  const hip = [side, front, top + rise];
  const bent = add(mix(hip, sole, 0.55), [0, front < 0 ? -3.5 : 2, sole[2] * 0.35 - 1]);
  const limb = tube([hip, bent, sole].map(view), [thigh, knee, shin]);
  return { depth: view.depth(hip), draw: (shade?: string) => shape(limb, shade ?? fill) + foot(sole, view) };
}
/** Legs from the farthest to the nearest, the far ones in the shade. */
export function legs(list: Leg[], shade: string): [far: string[], near: string[]] {
  list.sort((a, b) => a.depth - b.depth);
  return [list.slice(0, 2).map((l) => l.draw(shade)), list.slice(2).map((l) => l.draw())];
}
/** Lines around a trunk: from its ridge down the sides that can be seen. */
export const hoops = (
  view: View,
  at: Place,
  fronts: readonly number[],
  up: number,
  r: number,
  [from, to]: Point,
): string =>
  [-1, 1]
    .filter((s) => view.depth([s, 0]) > -0.1)
    .flatMap((s) =>
      fronts.map((front) =>
        spline(
          [0, 0.5, 1].map((k) => {
            const a = (from + (to - from) * k) * RAD;
            return at(s * r * Math.sin(a), front + Math.sin(k * 3) * 1.5, up + r * Math.cos(a));
          }),
        ),
      ),
    )
    .join('');
/** A saddle cloth over both sides, with a gilt hem; `r` is the trunk's radius, `up` its middle. */
export const saddle = (
  view: View,
  at: Place,
  up: number,
  r: number,
  silk: string,
  hem = GILT,
  long = 10,
): string =>
  [1, -1]
    .filter((s) => view.depth([s, 0]) > -0.1)
    .map((s) => {
      const on = (front: number, angle: number, more = 0.9) =>
        at(s * (r + more) * Math.sin(angle * RAD), front, up + (r + more) * Math.cos(angle * RAD));
      const low = (front: number, k = 0) => add(on(front, 92), [0, 5 - k]);
      const cloth = d`M${on(-long, 12)}L${on(long, 12)}Q${on(long + 1, 60)} ${low(long)}Q${add(low(0), [0, 3])} ${low(-long)}Q${on(-long - 1, 60)} ${on(-long, 12)}Z`;
      return (
        shape(cloth, silk, 0.9) + line(d`M${low(long, 2)}Q${add(low(0), [0, 1])} ${low(-long, 2)}`, hem, 1.5)
      );
    })
    .join('');
/** What lies behind the rider and what before him, for an animal that looks forward; a mane hides his hands. */
export function order(
  view: View,
  { tail, far, trunk, cloth, near, rump, breast, fore, maned }: Parts,
): Mount {
  if (view.cos > 0.9)
    return [
      [tail, ...far, trunk, cloth],
      [...near, breast, fore],
    ];
  if (view.cos < -0.9)
    return [
      [fore, ...far, trunk, cloth],
      [...near, rump, tail],
    ];
  if (view.cos > 0.5) return [[tail, ...far, trunk, ...near, cloth], [fore]];
  if (view.cos < -0.5) return [[fore, ...far, trunk, ...near, cloth], [tail]];
  if (maned) return [[tail, ...far, trunk, ...near, cloth], [fore]];
  return [[tail, ...far, trunk, fore, ...near, cloth], []];
}
/** Seen from the front or from behind, the near end of the trunk hides the rider's lap. */
export const end = (at: Place, front: number, up: number, r: number, fill: string): string =>
  shape(tube([at(0, front, up), at(0, front * 1.1, up - 1)], [r, r]), fill);
export const hoof =
  (fill: string) =>
  (sole: Point, view: View): string =>
    shape(tube([view(add(sole, [0, -0.6, 0.6])), view(add(sole, [0, 1.6, -1.4]))], [2.8, 3.1]), fill, 0.9);
export const flame = (points: readonly Point[], radii: readonly number[], fill?: string): string =>
  shape(tube(points, radii), fill ?? tone('#FFE08A', '#F5793A', '#B8281C'), 1);
