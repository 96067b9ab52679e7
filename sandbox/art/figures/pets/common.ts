/** Eyes, cheeks and bells of pets. */

import { d, INK, line, oval, type Point } from '../../pen';
import { GOLD } from '../materials';
import type { Surface } from '../space';

/** A large shining eye. */
export const bead = (head: Surface, s: number, up = 0, size = 2.6): string => {
  // The sign of s picks the side, 32 degrees from the front. Facing narrows the eye as the head
  // turns, and below 0.15 it is dropped.
  const wide = head.facing(32 * s);
  if (wide < 0.15) return '';
  const [x, y] = head.point(32 * s, up);
  return (
    oval([x, y], size * wide, size * 1.2, INK) +
    oval([x - 0.7 * wide, y - size * 0.45], size * 0.36, size * 0.4, '#fff')
  );
};
export const blush = (head: Surface, s: number, up: number, colour: string): string => {
  const wide = head.facing(52 * s);
  return wide > 0.1 ? oval(head.point(52 * s, up), 2.4 * wide, 1.5, colour, 0, 0.7) : '';
};
/**
 * The slit spans 0.8 of the radius to both sides, so it ends inside the rim.
 */
export const bell = ([x, y]: Point, r = 2.6): string =>
  oval([x, y], r, r, GOLD, 0.8) + line(d`M${x - r * 0.8} ${y + 0.4}H${x + r * 0.8}`, '#7A3A14', 0.7);
