/** How to get cards, and their essence. */
import type { TableProgram } from '../tables';
import { CARDS, FRIENDS } from './GameTuJianData';
import { ESSENCE } from './ItemData.cards';

/**
 * The label comes first and the command after it; only the tab number differs between callers.
 */
const to = (what: string, tab: number) => [[what, '前往'], ['open', 'TuJianDlg', tab]];

const BOSSES = [
  ['挑战首领', '前往'],
  ['open', 'JzBossDlg'],
];

/**
 * The shopId has to equal the one ShopData.cards builds: its rows for FRIENDS cards have type 1,
 * hence S1_ and the item id. Ranks below FRIENDS fall through to the last return, with two ways
 * instead of one.
 */
function sourceOf({ item, name, rank }: (typeof CARDS)[number]) {
  if (rank === FRIENDS) return { shopId: `S1_${item}`, desc: `商城里能买到${name}图鉴` };
  if (rank > FRIENDS) return { getWay1: BOSSES, desc: `击败首领，有机会得到${name}图鉴` };
  const desc = `${name}图鉴可由摄魂炼化得到，或由同品图鉴转化`;
  return { getWay1: to('摄魂炼化', 1), getWay2: to('同品转化', 2), desc };
}

/**
 * ESSENCE is sold with type 2 in ShopData.cards, hence S2_.
 */
export default {
  rows: [
    ...CARDS.map((card) => ({ id: `c${card.item}`, showId: card.item, ...sourceOf(card) })),
    {
      id: `c${ESSENCE}`,
      showId: ESSENCE,
      getWay1: to('分解图鉴', 4),
      shopId: `S2_${ESSENCE}`,
      desc: '图鉴精华由分解图鉴得到，也可在商城购买',
    },
  ].map((row) => ({ ...row, minLv: 30, maxLv: 999 })),
} satisfies TableProgram;
