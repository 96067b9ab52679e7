/** The ring of twelve: its plate, and factors on a radius of 158, the first at the top: "x2.5", and "x2.5-on" where it stops. */
import { centred, figures, GILT, lightOf } from '../gilt';
import { d, line, oval, type Point, tone } from '../pen';
import type { PictureRow, SheetSource } from '../svg';

const GOLD = tone('#FFF9D0', '#F6BE46', '#A5611B');
/**
 * Angles are in radians, clockwise from the top, since y grows downwards: angle 0 at radius 158
 * gives (0, -158), a quarter turn gives (158, 0).
 */
const polar = (angle: number, r: number): Point => [Math.sin(angle) * r, -Math.cos(angle) * r];
const circle = (r: number, fill: string, width = 0) => oval([0, 0], r, r, fill, width);

/** Times what: each has its own colour. */
const FACTORS: Readonly<Record<string, readonly string[]>> = {
  '1.5': ['#6F9AA8', '#2C5564', '#12303C'],
  '2.0': ['#5FCB9A', '#1F7A5E', '#0B3C34'],
  '2.5': ['#5DB7F2', '#2262AA', '#0E2F60'],
  '3.0': ['#B784F0', '#6433A6', '#2E1458'],
  '4.0': ['#F58BB0', '#B23A6A', '#5A1434'],
  '6.0': ['#FFC24A', '#C2701A', '#64300A'],
  '8.0': ['#FF8A5A', '#C8261C', '#5E0A0E'],
};
/**
 * Later parts cover earlier ones, so the light has to come first. The key must be written as in
 * FACTORS; only the label drops ".0", so "2.0" reads ×2 while "2.5" stays.
 */
const factor = (times: string, on = false) =>
  (on ? lightOf(0, 0, 66, ['#FFFFFF', '#FFF0A0', '#FFB13A']) : '') +
  circle(41, on ? '#FFFFFF' : GILT, 2) +
  circle(35, tone(...FACTORS[times]!), 1.6) +
  oval([0, -17], 24, 11, '#FFFFFF', 0, 0.16) +
  figures(`×${times.replace('.0', '')}`, 0, 1, 30);
/** The plate on which they stand. */
const drum =
  circle(206, GOLD, 2.4) +
  circle(199, tone('#1F5A70', '#123E54', '#0A2636'), 1.6) +
  circle(118, GOLD, 1.8) +
  circle(112, tone('#2A7C8C', '#17506A', '#0C2C44'), 1.4) +
  Array.from({ length: 12 }, (_, i) => ((i + 0.5) / 12) * 2 * Math.PI)
    .map((a) => line(d`M${polar(a, 120)}L${polar(a, 197)}`, '#5FA0A0', 1.6, 0.6))
    .join('');

/**
 * The lit picture is larger because its light has a radius of 66, which needs 132 of the 134.
 * Without it, the ring of radius 41 fits into 86. Both are centred, so they must be placed by
 * their middles to swap without a jump.
 */
export default {
  step: 2,
  pictures: {
    drum: [420, 420, null, centred(drum)],
    ...Object.fromEntries(
      Object.keys(FACTORS).flatMap((times): [string, PictureRow][] => [
        [`x${times}`, [86, 86, null, centred(factor(times))]],
        [`x${times}-on`, [134, 134, null, centred(factor(times, true))]],
      ]),
    ),
  },
} satisfies SheetSource;
