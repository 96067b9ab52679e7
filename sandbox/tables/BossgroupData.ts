/**
 * Groups of bosses in the lists. tabType: 1 rare, 2 trigrams, 4 secret rooms, 6 beasts, 7 underworld. Those of 2 and 6 are
 * maps. checkShowjzboss: day since the opening, level, level of the spirit.
 */
import { prizesOf, RARE, SECRET } from '../bosses';
import type { TableProgram } from '../tables';

// biome-ignore format: a table
const GROUPS = [
  { id: 101, bossName: '九尾天狐', bosslv: 55, tabType: 1, headText: '天狐善逃，别让它溜走' },
  { id: 102, bossName: '沧海蛟龙', bosslv: 78, tabType: 1 },
  { id: 103, bossName: '六臂魔将', bosslv: 98, tabType: 1, checkShowjzboss: [1, 60], headText: '魔将会召来部下，请结伴前往' },
  { id: 161, bossName: '试炼之主', bosslv: 60, tabType: 1, headText: '每次被击败后，更强者将取而代之' },
  { id: 201, bossName: '八卦阵一层', tabType: 2, mapId: '6231' },
  { id: 202, bossName: '八卦阵二层', tabType: 2, mapId: '6232' },
  { id: 203, bossName: '八卦阵三层', tabType: 2, mapId: '6233' },
  { id: 401, bossName: '晶甲石傀', bosslv: 65, tabType: 4 },
  { id: 402, bossName: '噬晶妖狐', bosslv: 98, tabType: 4 },
  { id: 601, bossName: '圣兽山', tabType: 6, mapId: '6221', headText: '四方圣兽，每两分钟重临一次' },
  { id: 602, bossName: '麒麟崖', tabType: 6, mapId: '6222', headText1: '登上圣兽山，由山中前往麒麟崖' },
  { id: 701, bossName: '点名判官', bosslv: 75, tabType: 7, headText: '被点到名的人，请立刻离开脚下之地' },
  { id: 702, bossName: '引魂灯主', bosslv: 72, tabType: 7 },
  { id: 703, bossName: '血翼蝠王', bosslv: 98, tabType: 7, checkShowjzboss: [1, 80] },
];
const LISTED = [RARE, SECRET];
/** Each of them leaves something else. */
const GROWING = 161;

export default {
  columns: {
    id: 'number',
    bossName: 'string',
    bosslv: 'number',
    tabType: 'number',
    checkShowjzboss: 'numbers;',
    mapId: 'string',
    rewardItem: 'array;',
    headText: 'string',
    headText1: 'string',
  },
  rows: GROUPS.map((group) => ({
    ...group,
    rewardItem: LISTED.includes(group.tabType) && group.id !== GROWING ? prizesOf(group.id) : null,
  })),
} satisfies TableProgram;
