/** What bosses share: they are twice as high as a player, and points are [side, front, up] from the foot. */

import { add, d, glow, mix, oval, type Point, shape, tone } from '../../pen';
import type { Motion } from '../monsters/common';
import { clamp, type Surface, surface, type View } from '../space';

export const HORN = tone('#FFF6DC', '#D9BC86', '#6B4A2E');
/** Gives a point of the body its place in the moment. */
export type Stance = (...point: number[]) => number[];

/** Bosses breathe, lean into a blow, and sink to the ground in death; what falls over would leave the canvas. */
export function stance({ t, pace, reach, fall }: Motion): Stance {
  const bob = (pace ? Math.abs(Math.sin(t)) * 3 : Math.sin(t)) * (1 - fall);
  return (...[side, front, up]) => [
    side * (1 + fall * 0.16),
    front + ((reach * 13 + fall * 16) * up) / 100,
    up * (1 - fall * 0.52) + (bob * up) / 100,
  ];
}
/** A round trunk whose rings follow the stance. */
export const trunk = (view: View, at: Stance, rows: readonly Point[]): Surface =>
  surface(view, (up) => {
    const below = rows.findIndex((row) => row[0] <= up);
    const i = below < 0 ? rows.length - 1 : Math.max(1, below);
    const [a, b] = [rows[i - 1], rows[i]].map(([high, wide, deep, front = 0]) => [high, wide, deep, front]);
    const [, wide, deep, front] = mix(a, b, clamp((a[0] - up) / (a[0] - b[0]), 0, 1));
    return { mid: at(0, front, up), wide, deep };
  });
/** A tongue of fire that licks upwards. */
export const flame = ([x, y]: Point, wide: number, high: number, lean: number, fill: string): string =>
  shape(
    d`M${x - wide} ${y}C${x - wide * 1.3} ${y - high * 0.5} ${x + lean - wide * 0.1} ${y - high * 0.5} ${x + lean} ${y - high}C${x + lean + wide * 0.5} ${y - high * 0.6} ${x + wide * 1.4} ${y - high * 0.4} ${x + wide} ${y}Q${x} ${y + wide * 0.6} ${x - wide} ${y}Z`,
    fill,
    0,
  );
export const eyeLight = (head: Surface, side: number, colour: string): string =>
  head.facing(30 * side) > 0.15 ? oval(head.point(30 * side, 2), 7, 6, glow(colour, colour), 0, 0.8) : '';

/** A wide sleeve on an arm of three points. */
export function draped(
  view: View,
  side: number,
  joints: readonly Point[],
  cloth: string,
  hem: string,
  drop: number,
): string {
  const [a, b, c] = joints.map(view);
  const out = side * (view.cos < 0 ? -1 : 1);
  const low = add(mix(b, c, 0.75), [out * 5, drop]);
  const mouth = add(c, [out * 6, drop * 0.6]);
  return (
    shape(
      d`M${add(a, [0, -7])}Q${add(b, [0, -9])} ${add(c, [0, -6])}L${add(c, [out * 2, 6])}Q${mouth} ${low}Q${add(b, [0, 20])} ${add(a, [0, 9])}Z`,
      cloth,
    ) +
    shape(
      d`M${add(c, [0, -6])}L${add(c, [out * 2, 6])}Q${mouth} ${low}L${add(low, [out * -4, -6])}Q${add(mouth, [out * -5, -4])} ${add(c, [out * -4, -3])}Z`,
      hem,
      0.9,
    )
  );
}
