/** Sieges and great events. Where others hold them once a week, here there is one every ten minutes. */
import type { TableProgram } from '../tables';

const DAY = 1440;
const clock = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;
const every = (cycle: number, from: number, to: number) =>
  Array.from({ length: DAY / cycle }, (_, i) => `${clock(i * cycle + from)}-${clock(i * cycle + to)}`);

const battle = every(10, 0, 8);
/** The client looks for the next siege of the city by weekdays. */
const siege = [1, 2, 3, 4, 5, 6, 7].flatMap((day) => battle.map((range) => `${day},${range}`));
const [signUp, league] = [every(10, 0, 4), every(10, 4, 10)];
const openTime = '每十分钟一场';

// biome-ignore format: a table
const EVENTS = [
  ['hd006', '青岳争霸', 1, siege, '280101;280601;322301', '青岳城下，群雄逐鹿。率领帮会攻入内城，直到最后一刻！'],
  ['hd_ltzd', '领土争夺战', 3, battle, '280101;280401;251402;251403', '四方领土，十三座祭坛。占领它们，为帮会赢得荣誉。'],
  ['hd_dqz', '跨服夺旗战', 4, battle, '290011;290012', '战旗所向，帮会所归。守住光圈，夺下战旗！'],
  ['hd_kfshacheng', '跨服青岳战', 5, league, '280101;280601;322301', '各服帮会结成联盟，争夺青岳城的归属。'],
  ['hd_kfshachengbm', '跨服青岳战报名', 'flynpc,6210002', signUp, '280101;280601;322301', '会长与副会长可在攻城使处报名，并与其他帮会结盟。'],
  ['hd_kfboss', '跨服远征', 0, battle, '280601;280401;251401;310002', '各服英雄齐聚远征之地，讨伐首领，赢取珍宝。'],
  ['hd020', '杀戮之塔', 2, battle, '280401', '六层高塔，各自为战。登上塔顶，夺取三大称号！'],
  ['hd_kfyb3', '帮会押镖', 'flynpc,6210003', battle, '280101;280601;243004;251402', '帮会镖车整装待发，护送它穿过山贼的埋伏。'],
  ['hd_kfmijing', '龙潭秘境', 'open,HaidaoDlg,1', battle, '280601;280401;243004;310002', '凶兽、守护、秘境之主接连现身，击败它们，开启宝箱。'],
] as const;

export default {
  columns: {
    id: 'string',
    name: 'string',
    openTime: 'string',
    openTimePanel: 'string',
    enterlv: 'numbers,',
    npcId: 'array,',
    timeRange: 'array;',
    openType: 'number',
    fbInfoPanelItems: 'array;',
    desc: 'string',
  },
  rows: EVENTS.map(([id, name, way, timeRange, rewards, desc]) => ({
    ...{ id, name, openTime, openTimePanel: openTime, timeRange, desc },
    enterlv: [61],
    openType: Number(timeRange === siege),
    /** A tab of the hall, or another way there. */
    npcId: typeof way === 'number' ? ['open', 'BayedatingDlg', way] : way.split(','),
    fbInfoPanelItems: rewards.split(';'),
  })),
} satisfies TableProgram;
