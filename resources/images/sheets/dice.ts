/** A die: "die-1" to "die-6". */
import { centred, group } from '../gilt';
import { glow, line, oval, shape, tone } from '../pen';
import type { PictureRow, SheetSource } from '../svg';

type Spot = readonly [x: number, y: number];

/** Places on a pad of three by three. */
const PIPS = ['5', '19', '159', '1379', '13579', '134679'].map((pad) =>
  [...pad].map((key): Spot => [((Number(key) - 1) % 3) - 1, Math.floor((Number(key) - 1) / 3) - 1]),
);
/** What is seen left and right of the upper side; opposite sides make seven. */
const SIDES: readonly Spot[] = [
  [2, 3],
  [3, 1],
  [1, 2],
  [2, 1],
  [1, 3],
  [3, 2],
];
/** A side as a matrix: middle, and where its own right and lower edge run to. */
const side = (value: number, [mx, my]: Spot, [ax, ay]: Spot, [bx, by]: Spot, fill: string) =>
  `<g transform="matrix(${ax} ${ay} ${bx} ${by} ${mx} ${my})">${shape('M-27 -34H27Q34 -34 34 -27V27Q34 34 27 34H-27Q-34 34 -34 27V-27Q-34 -34 -27 -34Z', fill, 2)}${PIPS[
    value - 1
  ]!.map(
    ([x, y]) =>
      oval(
        [x * 17, y * 17],
        value === 1 ? 12 : 6.6,
        value === 1 ? 12 : 6.6,
        value === 1 || value === 4 ? '#C8261C' : '#1E3450',
      ) +
      oval(
        [x * 17 - 2, y * 17 + 2],
        value === 1 ? 7 : 3.6,
        value === 1 ? 7 : 3.6,
        value === 1 || value === 4 ? '#F0603C' : '#3F6F9A',
      ),
  ).join('')}</g>`;
const cube = (value: number) => {
  const [left, right] = SIDES[value - 1]!;
  return [
    shape('M-55 -30L0 -58L55 -30V33L0 61L-55 33Z', '#C8A870', 8),
    side(left, [-29, 17], [0.85, 0.44], [0, 0.97], tone('#FFFDF4', '#F2E2C0', '#D4B684')),
    side(right, [29, 17], [0.85, -0.44], [0, 0.97], tone('#E6D0A4', '#CDAE7A', '#A07E4E')),
    side(value, [0, -31], [0.85, 0.44], [-0.85, 0.44], tone('#FFFFFF', '#FFFBEE', '#F4E4C4')),
  ].join('');
};
const shade = (wide: number) =>
  oval([0, 58], wide, wide * 0.3, glow('#04121A', '#04121A', '#04121A'), 0, 0.8);
const die = (value: number) => shade(66) + cube(value);
/** Width of the shadow, upper side, height. */
const ROLLS = [
  [58, 3, -14],
  [46, 6, -30],
  [52, 2, -22],
  [62, 5, -6],
] as const;
/** It rolls through four pictures. */
export function rolling(frame: number): string {
  const [wide, value, high] = ROLLS[frame % ROLLS.length]!;
  return (
    shade(wide) +
    line('M-74 30Q-60 -34 -20 -58M-84 8Q-72 -30 -50 -48', '#FFF6DC', 5, 0.55) +
    group(cube(value), 0, high, 0.94, frame * 90 + 24)
  );
}

export default {
  step: 2,
  pictures: Object.fromEntries(
    [1, 2, 3, 4, 5, 6].map((value): [string, PictureRow] => [
      `die-${value}`,
      [134, 146, null, centred(die(value))],
    ]),
  ),
} satisfies SheetSource;
