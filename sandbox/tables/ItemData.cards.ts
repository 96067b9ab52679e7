/** Cards as things, and the essence of those that were taken apart. */
import type { TableProgram } from '../tables';
import { CARDS, FRIENDS, RANKS, SOULS } from './GameTuJianData';

/**
 * The help and shop tables build their ids from this too, so a change here moves all of them
 * together.
 */
export const ESSENCE = '265101';

/**
 * The shop's rank is tested first, so it wins whatever the comparison with SOULS would say.
 */
function wayOf(rank: number): string {
  if (rank === FRIENDS) return '商城';
  return rank > SOULS ? '击败首领' : '摄魂炼化、击败妖魔';
}

/**
 * sortIndex puts rank before index, as long as index stays below 100: rank 3 and index 4 give 304.
 * The essence has 1 and so comes before the cards. Quality stops at 8, which rank 7 already
 * reaches.
 */
export default {
  rows: [
    ...CARDS.map(({ id, item, name, rank, index }) => ({
      itemId: item,
      name: `${name}图鉴`,
      quality: Math.min(rank + 1, 8),
      iconId: `card-${id}`,
      type_str: `${RANKS[rank - 1]}图鉴`,
      typeMain: 35,
      typeTwo: 3500 + rank,
      classify: '103',
      sortIndex: 100 * rank + index,
      discard: 1,
      canUse: 0,
      openType: ['open', 'TuJianDlg', '0'],
      desc: `激活和升级图鉴“${name}”所用，也可${rank > SOULS ? '' : '转化或'}分解`,
      getWay: `获取途径：${wayOf(rank)}`,
    })),
    {
      itemId: ESSENCE,
      name: '图鉴精华',
      quality: 4,
      iconId: 'card-essence',
      type_str: '材料',
      typeMain: 26,
      typeTwo: 2651,
      classify: '103',
      sortIndex: 1,
      discard: 1,
      canUse: 0,
      openType: ['open', 'TuJianDlg', '3'],
      desc: '分解图鉴所得，用于强化图鉴',
    },
  ],
} satisfies TableProgram;
