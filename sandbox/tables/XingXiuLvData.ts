/** The stars of the constellations. lvid: the type, and the star with two digits; starValue: what the next one costs. */
import { type Growth, levels, namesOf, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';

const GIVES: readonly Growth[] = [
  { publicAttackValue: [12, 20], hpValue: 80 },
  { hpValue: 240, pDefenseValue: 10 },
  { pDefenseValue: 24, hpValue: 80 },
  { publicAttackValue: [10, 16], mingZhongValue: 4 },
  { hpValue: 160, shanBiValue: 4 },
  { publicAttackValue: [16, 28], renXingValue: 4 },
  { publicAttackValue: [14, 24], hpValue: 160, pDefenseValue: 14 },
];
const HIGHEST = 10;

export default {
  columns: { lvid: 'number', starValue: 'number', magic: 'array;', magicPars: 'array;' },
  rows: GIVES.flatMap((growth, type) =>
    levels(HIGHEST + 1).map((star) => ({
      lvid: 100 * (type + 1) + star,
      starValue: star < HIGHEST ? 100 * (type + 1) + 50 * star : null,
      magic: namesOf(growth),
      magicPars: valuesOf(growth, (type + 1) * star),
    })),
  ),
} satisfies TableProgram;
