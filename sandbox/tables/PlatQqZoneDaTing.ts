/*
 * Lists by hand the gifts of the zone and of its yellow members; id and type are the same number
 * in each row. Types 5 and 6 have no row here: PlatQqZoneLiBao has them as typeparent, along with
 * 3, which has no rewardPar below.
 */
import { giftOf } from '../portalGifts';
import type { TableProgram } from '../tables';

const zone = { plattype: 'qqzone' };

export default {
  columns: {
    id: 'string', plattype: 'string', type: 'number', desc: 'string', img: 'string',
    rewardPar: 'array;,',
  },
  rows: [
    { id: '1', ...zone, type: 1, desc: '新手礼包', img: 'plat_qq_1', rewardPar: giftOf(3, 5) },
    { id: '2', ...zone, type: 2, desc: '每日礼包', img: 'plat_qq_2', rewardPar: giftOf(1, 4) },
    { id: '3', ...zone, type: 3, desc: '等级礼包', img: 'plat_qq_3' },
    { id: '4', plattype: 'yellow', type: 4, desc: '黄钻新手礼包', rewardPar: giftOf(4, 5) },
    { id: '7', plattype: 'yellow', type: 7, desc: '豪华黄钻每日礼包', rewardPar: giftOf(2) },
    { id: '8', plattype: 'yellow', type: 8, desc: '年费黄钻每日礼包', rewardPar: giftOf(4) },
  ],
} satisfies TableProgram;
