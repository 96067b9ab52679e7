/** Awakening of worn equipment, and the ascension of the underworld's: always a success. */
import { DARK_PLACES, type Growth, levels, namesOf, PLACES, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';
import type { Gift } from '../world/strength';

/**
 * Builds a row for each container, place and level, with materials, attributes and a text for the
 * rare gift. The gift stands only in `desc` here: `magicIds` holds the usual growth, and
 * `rareGift` hands the attribute itself to callers. Both read RARE, so text and effect have one
 * source.
 */
const KINDS: readonly (readonly [container: number, places: readonly Growth[], item: string])[] = [
  [15, PLACES, '244002'],
  [31, DARK_PLACES, '244005'],
];
const HIGHEST = 10;
/** From the fifth level on some places give something rare: so many per cent more. */
const RARE: Readonly<Record<number, readonly [attribute: string, name: string]>> = {
  0: ['appendHarmRate', '伤害加深'],
  1: ['reductionHarmRate', '伤害减免'],
  3: ['baoJiRate', '暴击率'],
};
/**
 * Returns names and values as two lists of equal length, both empty below level 5 or for a place
 * without a gift. Place 0 at level 7 gives `appendHarmRate` and "0.03", which `desc` shows as +3%.
 */
export const rareGift = (place: number, level: number): Gift =>
  RARE[place] && level >= 5 ? [[RARE[place][0]], [String((level - 4) / 100)]] : [[], []];

/**
 * Level 6 takes 7 of the item and 2 of 243005.
 */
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
        desc: level >= 5 && RARE[place] ? `${RARE[place][1]}+${level - 4}%` : '',
      })),
    ),
  ),
} satisfies TableProgram;
