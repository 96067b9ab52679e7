/*
 * Makes four rows for each level of the hall: two gifts, a page to open and a text about
 * recharging.
 */
import { giftOf } from '../portalGifts';
import type { TableProgram } from '../tables';

/** Levels of the hall, the lowest first, by their codes. */
const CODES = [3, 4, 1, 2];
const PAGE = 'qqgameprotocol:///openembedwebdialog Caption=特权 Width=700 Height=500 New=1 Url=';

export default {
  columns: {
    id: 'string', lv: 'number', parentindex: 'number', index: 'number', nameImg: 'string',
    btnstatus: 'number', reward: 'array;,', testreward: 'array;,', desc: 'string', weburl: 'string',
  },
  rows: CODES.flatMap((lv, rank) => {
    // The place follows the order of CODES, not the code: code 1 stands third, so its parentindex
    // is 3.
    const one = { lv, parentindex: rank + 1 };
    // An id is the code and the row's index, such as 12. Gifts grow with the rank: code 1, of rank
    // 2, gets giftOf(2) and giftOf(4).
    return [
      { ...one, id: `${lv}1`, index: 1, nameImg: 'qq_gift.png', btnstatus: 1, reward: giftOf(rank), testreward: giftOf(0) },
      { ...one, id: `${lv}2`, index: 2, nameImg: 'qq_month.png', btnstatus: 1, reward: giftOf(rank + 2) },
      { ...one, id: `${lv}3`, index: 3, nameImg: 'qq_service.png', btnstatus: 2, desc: '专属客服<br/>一对一解答', weburl: PAGE },
      { ...one, id: `${lv}4`, index: 4, nameImg: 'qq_recharge.png', btnstatus: 3, desc: '充值享<color=#00ff00>专属返利</color>' },
    ];
  }),
} satisfies TableProgram;
