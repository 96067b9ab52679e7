/** What ten pieces of the underworld give together, by the least of them. */
import { type Growth, namesOf, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';
import { idOf, UNDERWORLD } from './EquipsData.forge';

/**
 * These are the values at a factor of 1, which a tier has when its times is 6; one with times 12
 * gets a factor of 2.
 */
const GIVES: Growth = { hpValue: 800, publicAttackValue: [30, 50], pDefenseValue: 60, youMingAttackValue: 60 };

/**
 * The level counts from 1, and idOf gets the same number, so each suit lists the pieces of its own
 * tier.
 */
export default {
  columns: { equiplv: 'number', suitname: 'string', equips: 'array;', magic: 'array;', magicPars: 'array;' },
  rows: UNDERWORLD.tiers.map(({ word, times }, i) => ({
    equiplv: i + 1,
    suitname: `${word}套装`,
    equips: UNDERWORLD.names.map((_, place) => idOf(UNDERWORLD, i + 1, place)),
    magic: namesOf(GIVES),
    magicPars: valuesOf(GIVES, times / 6),
  })),
} satisfies TableProgram;
