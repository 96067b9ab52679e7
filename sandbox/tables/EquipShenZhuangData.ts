/** Awakening of worn equipment, and the ascension of the underworld's: always a success. */
import { DARK_PLACES, type Growth, levels, namesOf, PLACES, valuesOf } from '../growth';
import type { TableProgram } from '../tables';

const KINDS: readonly (readonly [container: number, places: readonly Growth[], item: string])[] = [
  [15, PLACES, '244002'],
  [31, DARK_PLACES, '244005'],
];
const HIGHEST = 10;
/** From the fifth level on some places give something rare. */
const RARE: Readonly<Record<number, string>> = { 0: '破甲', 1: '护体', 3: '神速' };

export default {
  columns: {
    id: 'string',
    weiDu: 'number',
    cumId: 'array;',
    cumCount: 'numbers;',
    magicIds: 'array;',
    magicPars1: 'array;',
    desc: 'string',
  },
  rows: KINDS.flatMap(([weiDu, places, item]) =>
    places.flatMap((growth, place) =>
      levels(HIGHEST + 1).map((level) => ({
        id: `${weiDu}_${place}_${level}`,
        weiDu,
        cumId: level < 5 ? [item] : [item, '243005'],
        cumCount: level < 5 ? [level + 1] : [level + 1, level - 4],
        magicIds: namesOf(growth),
        magicPars1: valuesOf(growth, level * (3 + level / 3)),
        desc: level >= 5 && RARE[place] ? `${RARE[place]}+${level - 4}%` : '',
      })),
    ),
  ),
} satisfies TableProgram;
