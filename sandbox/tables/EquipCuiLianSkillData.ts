/** What accessories learn on the way. type: the place. */
import type { TableProgram } from '../tables';

/**
 * Describes four skills for each place of containers 26 and 33. Ids have the form of those in
 * EquipCuiLianData, so containers and first places must agree with it. `words` and `icons` are
 * matched by position.
 */
const KINDS = [
  { weiDu: 26, first: 1, words: ['凝神', '坚壁', '血怒', '摄魂'], icons: ['jade-heal', 'amber-dome', 'cinnabar-flame-blade', 'plum-ghost'] },
  {
    weiDu: 33,
    first: 0,
    words: ['龙吟', '冥思', '幽盾', '噬血', '引魂', '玄甲'],
    icons: ['cinnabar-dragon', 'jade-heal', 'amber-dome', 'cinnabar-flame-blade', 'plum-ghost', 'indigo-reflect'],
  },
];
/**
 * The position of a level, not the level itself, picks the numeral and the chance: 2, 4, 6 and 8%.
 */
const LEVELS = [3, 6, 10, 15];

export default {
  columns: {
    id: 'string',
    type: 'number',
    weiDu: 'number',
    level: 'number',
    skillIcon: 'string',
    skilldesc: 'string',
  },
  rows: KINDS.flatMap(({ weiDu, first, words, icons }) =>
    words.flatMap((word, i) =>
      LEVELS.map((level, step) => ({
        id: `${weiDu}_${first + i}_${level}`,
        type: first + i,
        weiDu,
        level,
        skillIcon: `${icons[i]}f`,
        skilldesc: `${word}${'一二三四'[step]}重：受到攻击时有${2 * (step + 1)}%几率恢复生命`,
      })),
    ),
  ),
} satisfies TableProgram;
