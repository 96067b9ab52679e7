/** How to get cards, and their essence. */
import type { TableProgram } from '../tables';
import { CARDS } from './GameTuJianData';
import { ESSENCE } from './ItemData.cards';

const to = (what: string, tab: number) => [[what, '前往'], ['open', 'TuJianDlg', tab]];

export default {
  columns: {
    id: 'string',
    showId: 'string',
    minLv: 'number',
    maxLv: 'number',
    getWay1: 'array;,',
    getWay2: 'array;,',
    shopId: 'string',
    desc: 'string',
  },
  rows: [
    ...CARDS.map(({ item, name }) => ({
      id: `c${item}`,
      showId: item,
      getWay1: to('摄魂炼化', 1),
      getWay2: to('同品转化', 2),
      desc: `${name}图鉴可由摄魂炼化得到，或由同品图鉴转化`,
    })),
    {
      id: `c${ESSENCE}`,
      showId: ESSENCE,
      getWay1: to('分解图鉴', 4),
      shopId: `S2_${ESSENCE}`,
      desc: '图鉴精华由分解图鉴得到，也可在商城购买',
    },
  ].map((row) => ({ ...row, minLv: 30, maxLv: 999 })),
} satisfies TableProgram;
