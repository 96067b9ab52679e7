/** Sieges and great events. Where others hold them once a week, here there is one every ten minutes. */
import type { TableProgram } from '../tables';

const DAY = 1440;
const CYCLE = 10;
const clock = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`;
const every = (from: number, to: number) =>
  Array.from({ length: DAY / CYCLE }, (_, i) => `${clock(i * CYCLE + from)}-${clock(i * CYCLE + to)}`);

/** From which minute to which of each ten. */
const HOURS = { battle: [0, 8], signUp: [0, 4], league: [4, 10] } as const;
/** Level and lives. Nobody can be struck before 61; the expedition and what takes place on its map let in the reborn. */
const [GROWN, TOWER, REBORN, FOUNDED] = [[61], [70], [0, 1], [30]] as const;
/** The rules of the client's pages tell how it is elsewhere; this line, how it is here. */
function here(hours: keyof typeof HOURS, needs: readonly number[], hasPrizes: boolean, hasRules: boolean) {
  const [from, to] = HOURS[hours];
  const length = to - from;
  const facts = [
    hours === 'signUp'
      ? `本服：每十分钟开放一次，每次${length}分钟`
      : `本服：每十分钟一场，每场${length}分钟${hasRules ? '，规则中的时间随之缩短' : ''}`,
  ];
  if (needs === GROWN || needs === FOUNDED) facts.push(`${needs[0]}级入帮即可参加`);
  if (needs === REBORN) facts.push('开服第7天起不限转数');
  if (hasPrizes) facts.push('每日前三次有邮件奖励');
  return `${facts.join('；')}。`;
}

// biome-ignore format: a table
const EVENTS = [
  ['hd006', '青岳争霸', 1, 'battle', GROWN, true, '280101;280601;322301', '守住内城到最后！捐献榜每日一期。'],
  ['hd_ltzd', '领土争夺战', 3, 'battle', GROWN, true, '280101;280401;251402;251403', '占领祭坛，为帮会赢得荣誉。'],
  ['hd_dqz', '跨服夺旗战', 4, 'battle', GROWN, true, '290011;290012', '守住光圈，夺下战旗！'],
  ['hd_kfshacheng', '跨服青岳战', 5, 'league', GROWN, true, '280101;280601;322301', '各服联盟争夺青岳城。'],
  ['hd_kfshachengbm', '跨服青岳战报名', 'flynpc,6210002', 'signUp', REBORN, false, '280101;280601;322301', '会长与副会长可在攻城使处报名，并与其他帮会结盟。'],
  ['hd_kfboss', '跨服远征', 0, 'battle', REBORN, false, '280601;280401;251401;310002', '讨伐首领，赢取珍宝。'],
  ['hd020', '杀戮之塔', 2, 'battle', TOWER, false, '280401', '登上塔顶，夺取三大称号！'],
  ['hd_kfyb3', '帮会押镖', 'flynpc,6210003', 'battle', REBORN, true, '280101;280601;243004;251402', '护送帮会镖车，穿过山贼的埋伏。'],
  ['hd_jindi', '帮会首领', 'enter,6251', 'battle', FOUNDED, true, '280601;251401;310002', '禁地魔尊降临帮会禁地，同心协力，将其击败！'],
  ['hd_kfmijing', '龙潭秘境', 'open,HaidaoDlg,1', 'battle', GROWN, false, '280601;280401;243004;310002', '击败凶兽，开启宝箱。'],
] as const;
const openTime = '本服：每十分钟一场';

export default {
  columns: {
    id: 'string',
    name: 'string',
    openTime: 'string',
    openTimePanel: 'string',
    enterlv: 'numbers,',
    npcId: 'array,',
    timeRange: 'array;',
    fbInfoPanelItems: 'array;',
    desc: 'string',
  },
  rows: EVENTS.map(([id, name, way, hours, enterlv, hasPrizes, rewards, word]) => {
    const [from, to] = HOURS[hours];
    return {
      id, name, openTime, openTimePanel: openTime, enterlv,
      desc: `${word}<br/>${here(hours, enterlv, hasPrizes, !`${way}`.startsWith('flynpc'))}`,
      timeRange: every(from, to),
      /** A tab of the hall, or another way there. */
      npcId: typeof way === 'number' ? ['open', 'BayedatingDlg', way] : way.split(','),
      fbInfoPanelItems: rewards.split(';'),
    };
  }),
} satisfies TableProgram;
