/** Tempering of accessories, and the enchanting of those of the underworld. */
import { type Growth, levels, namesOf, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';

/**
 * Builds a row for each container, place and level of tempering. KINDS assigns one of the four
 * growths to each place, and the export turns growth and level into attributes, materials, money
 * and the level needed. Ids carry the real place number, `first + i`, because container 26 starts
 * at 1 and container 33 at 0.
 */
const GUARD: Growth = { hpValue: 50, pDefenseValue: 8 };
const FURY: Growth = { publicAttackValue: [6, 10] };
const DARK_GUARD: Growth = { youMingDefenseValue: 8, hpValue: 60 };
const DARK_FURY: Growth = { youMingAttackValue: 12 };
/** Container, first place, what the places give, the item, and the character's level for the first step. */
const KINDS = [
  { weiDu: 26, first: 1, places: [GUARD, GUARD, FURY, FURY], item: '243009', from: 50 },
  {
    weiDu: 33,
    first: 0,
    places: [DARK_FURY, DARK_GUARD, DARK_GUARD, DARK_FURY, DARK_FURY, DARK_GUARD],
    item: '244003',
    from: 80,
  },
];
/**
 * Levels start at 0, hence `HIGHEST + 1` rows for a place.
 */
const HIGHEST = 15;

/**
 * From level 5 on a second material joins: level 6 takes 7 of the item and 2 of 243004. The factor
 * for the values grows faster than the level: 15 at level 5, 40 at level 10.
 */
export default {
  columns: {
    id: 'string',
    weiDu: 'number',
    cumd: 'array;',
    cumCount: 'numbers;',
    needMoney: 'number',
    needLevel: 'number',
    magic: 'array;',
    magicPars: 'array;',
  },
  rows: KINDS.flatMap(({ weiDu, first, places, item, from }) =>
    places.flatMap((growth, i) =>
      levels(HIGHEST + 1).map((level) => ({
        id: `${weiDu}_${first + i}_${level}`,
        weiDu,
        cumd: level < 5 ? [item] : [item, '243004'],
        cumCount: level < 5 ? [level + 1] : [level + 1, level - 4],
        needMoney: 2000 * (level + 1),
        needLevel: from + 5 * Math.floor(level / 3),
        magic: namesOf(growth),
        magicPars: valuesOf(growth, level * (2 + level / 5)),
      })),
    ),
  ),
} satisfies TableProgram;
