/** Cards of people, and what strengthens all of them. */
import type { TableProgram } from '../tables';
import { CARDS, FRIENDS } from './GameTuJianData';
import { ESSENCE } from './ItemData.cards';

/**
 * The type becomes part of the shopId below, and HelpData.cards writes the same prefixes out, S1_
 * for cards and S2_ for the essence. Change them together, or the help points to goods that do not
 * exist.
 */
const [INGOTS, DIAMONDS] = [
  { type: 1, moneyType: 1 },
  { type: 2, moneyType: 6 },
];

/**
 * Fields common to both kinds are added last.
 */
export default {
  rows: [
    ...CARDS.filter(({ rank }) => rank === FRIENDS).map(({ item }) => ({
      itemId: item, ...INGOTS, currPrice: 5000, personLimitMaxCount: '2', defaultCount: 1,
    })),
    { itemId: ESSENCE, ...DIAMONDS, currPrice: 5, personLimitMaxCount: '-1', defaultCount: 10 },
  ].map((row) => ({
    ...row,
    shopId: `S${row.type}_${row.itemId}`,
    oldPrice: 0, itemCount: 1, maxBuyCount: 999, serverLimitMaxCount: -1, lifeMaxCount: -1, isShow: 1,
    buylv: 30,
  })),
} satisfies TableProgram;
