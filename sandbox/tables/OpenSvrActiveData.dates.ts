/** Between two dates: a festival that is always on, and one that begins a few minutes after the server has started. */
import { OPENED } from '../clock';
import type { TableProgram } from '../tables';

/**
 * In seconds, as are all the times below.
 */
const DAY = 86_400;
/**
 * OPENED is in milliseconds. This moment lies one day after it, so `started - DAY` below is OPENED
 * itself, cut to whole seconds.
 */
const started = Math.floor(OPENED / 1000) + DAY;
/**
 * Showing and starting coincide, and so do ending and closing: an entry is visible exactly as long
 * as it runs. Spread it into a row to set its type and all four times at once.
 */
const between = (from: number, until: number) => ({
  type: 4,
  showTime: from,
  startTime: from,
  endTime: until,
  closeTime: until,
});

/**
 * Were OPENED second 1,000,000, started would be 1,086,400. Four of the entries would then run
 * from 1,000,000 to 1,691,200, eight days in all. 新春特惠 alone begins at 1,086,700, 300 seconds
 * after started, and ends with the others. They share one hdId and are told apart by id and index.
 */
export default {
  columns: {
    id: 'string', iconLeft: 'string', hdId: 'string', type: 'number', index: 'number',
    showTime: 'number', startTime: 'number', endTime: 'number', closeTime: 'number',
    activeName: 'string', viewId: 'string', activenameimg: 'string', imgBg: 'string', desc: 'string',
    showreward: 'array;,',
  },
  rows: [
    {
      id: 'yy_xcsl_dh', iconLeft: 'swap-bag', hdId: 'yy_xcsl', index: 1, ...between(started - DAY, started + 7 * DAY),
      activeName: '年货兑换', viewId: 'ChunJieDuiHuanView', activenameimg: 'yy_xcsl_dh',
      desc: '妖魔也要过年：击败它们，年货到手。',
    },
    {
      id: 'yy_xcsl_th', iconLeft: 'price-tag', hdId: 'yy_xcsl', index: 2, ...between(started + 300, started + 7 * DAY),
      activeName: '新春特惠', viewId: 'KaiFuTeHuiView', activenameimg: 'yy_xcsl_th',
      desc: '爆竹声中一岁除，礼包特价迎新年。',
    },
    {
      id: 'yy_xcsl_fp', iconLeft: 'firework-rocket', hdId: 'yy_xcsl', index: 3, ...between(started - DAY, started + 7 * DAY),
      activeName: '福牌翻翻乐', viewId: 'ChunJieFanPaiView', imgBg: 'bg/chunjie_fanpai.jpg',
      desc: '每日三次翻牌机会，张张有礼，翻完为止。',
    },
    {
      id: 'yy_xcsl_ns', iconLeft: 'tiger-head', hdId: 'yy_xcsl', index: 4, ...between(started - DAY, started + 7 * DAY),
      activeName: '年兽来袭', viewId: 'ChunJieNianShouView', imgBg: 'bg/chunjie_nianshou.jpg',
      showreward: '253003,10;330003,10;251406,3;261004,1;290105,1',
      desc: '年兽每十二分钟现身一次，八分钟后离去。集结众人之力，将它赶回山中！（15转可进入）',
    },
    {
      id: 'yy_xcsl_qc', iconLeft: 'asian-lantern', hdId: 'yy_xcsl', index: 5, ...between(started - DAY, started + 7 * DAY),
      activeName: '迎春纳福', viewId: 'ChunJieBzqcView', imgBg: 'bg/chunjie_bzqc.jpg',
      desc: '新春期间，妖魔会掉落福字、鞭炮与灯笼。集齐年货，便可兑换丰厚奖励。祝各位英雄新春大吉！',
    },
  ],
} satisfies TableProgram;
