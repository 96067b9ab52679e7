/*
 * Lists three gifts by hand; the one for levels has no rewardPar, while the rows of
 * PlatQqChengZhangLiBaoData carry its type, 3, as typeparent.
 */
import { giftOf } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'string', type: 'number', desc: 'string', img: 'string', rewardPar: 'array;,' },
  rows: [
    { id: '1', type: 1, desc: '新手礼包', img: 'plat_qq_1.jpg', rewardPar: giftOf(3, 5) },
    { id: '2', type: 2, desc: '每日礼包', img: 'plat_qq_2.jpg', rewardPar: giftOf(1, 4) },
    { id: '3', type: 3, desc: '等级礼包', img: 'plat_qq_3.jpg' },
  ],
} satisfies TableProgram;
