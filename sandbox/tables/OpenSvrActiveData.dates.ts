/** Between two dates: a festival that is always on, and one that begins a few minutes after the server has started. */
import { OPENED } from '../clock';
import type { TableProgram } from '../tables';

const DAY = 86_400;
const started = Math.floor(OPENED / 1000) + DAY;
const between = (from: number, until: number) => ({
  type: 4,
  showTime: from,
  startTime: from,
  endTime: until,
  closeTime: until,
});

export default {
  columns: {
    ...{ id: 'string', hdId: 'string', type: 'number', index: 'number' },
    ...{ showTime: 'number', startTime: 'number', endTime: 'number', closeTime: 'number' },
    ...{ activeName: 'string', viewId: 'string', activenameimg: 'string', desc: 'string' },
  },
  rows: [
    {
      ...{ id: 'yy_xcsl_dh', hdId: 'yy_xcsl', index: 1, ...between(started - DAY, started + 7 * DAY) },
      ...{ activeName: '年货兑换', viewId: 'ChunJieDuiHuanView', activenameimg: 'yy_xcsl_dh' },
      desc: '妖魔也要过年：击败它们，年货到手。',
    },
    {
      ...{ id: 'yy_xcsl_th', hdId: 'yy_xcsl', index: 2, ...between(started + 300, started + 7 * DAY) },
      ...{ activeName: '新春特惠', viewId: 'KaiFuTeHuiView', activenameimg: 'yy_xcsl_th' },
      desc: '爆竹声中一岁除，礼包特价迎新年。',
    },
  ],
} satisfies TableProgram;
