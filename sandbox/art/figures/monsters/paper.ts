/** What every monster looks like to whoever wants them simple: a man cut out of paper, always seen from the front. */
import { bend, both, flip, INK, line, oval, type Point, shape, svg, tone } from '../../pen';
import { type MonsterAction, motion } from './common';

/**
 * The two halves are one outline and must be joined in this order: this one stops at 0 -13 without
 * closing, and the other goes on from there with L and closes the path.
 */
const RIGHT = 'M0 -82Q15 -82 15 -68Q15 -57 6 -54L6 -49L31 -56L35 -44L10 -37L19 -7L11 -11L7 -6L0 -13';
const LEFT = 'L-7 -6L-11 -11L-19 -7L-10 -37L-35 -44L-31 -56L-6 -49L-6 -54Q-15 -57 -15 -68Q-15 -82 0 -82Z';
const PAPER = tone('#FFFDF4', '#F4E7C6', '#CDB483');
const RED = '#C8321E';

export function paper(action: MonsterAction, frame: number): string {
  const { t, pace, reach, hurt, fall } = motion(action, frame);
  const up = 6 + Math.sin(t) * (2 + 3 * pace) + Math.max(0, reach) * 10;
  // Feet are at y 0 and the head at negative y. Sway from a blow grows with height, so the feet
  // hold still while the top leans 6.6 to the right at reach 1. When fully fallen, the top at -82
  // lands 16.4 above 190 and widths grow by 0.3.
  const place = (x: number, y: number): Point => {
    const sway = Math.sin(t + y / 16) * (1.5 + 2 * pace) + reach * y * -0.08;
    return [120 + x * (1 + 0.3 * fall) + sway, 190 - (1 - fall) * up + y * (1 - 0.8 * fall)];
  };
  const on = (path: string) => bend(path, place);
  const eye = (side: number) =>
    hurt
      ? line(on(flip('M3.5 -71L9 -67M9 -71L3.5 -67', side)), INK, 1.8)
      : oval(place(6 * side, -69), 2.3, 3.2, INK);
  const sign = 'M0 -46L0 -20M-6 -40L6 -40M-5 -33Q0 -37 5 -33Q0 -27 -5 -23';
  return svg(
    [
      shape(on(RIGHT + LEFT), PAPER, 1.5),
      both(eye),
      line(on(reach > 0 ? 'M-4 -61Q0 -56 4 -61' : 'M-3 -61L3 -61'), RED, 2),
      line(on(sign), RED, 2.2),
    ].join(''),
  );
}
