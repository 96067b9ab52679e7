/** The skill that a holy beast shows when all that it wears has a stage. */
import type { TableProgram } from '../tables';
import { idOf } from './EquipsData.beasts';
import { BEASTS, STAGES } from './ShengShouLvData';

/** By beast; "%" stands for the level's share. */
const SKILLS = [
  ['龙吟', '攻击时有%的几率使目标减速'],
  ['虎啸', '对首领的伤害提高%'],
  ['涅槃', '生命低于三成时，每秒恢复%的生命'],
  ['龟甲', '受到的伤害降低%'],
] as const;

export default {
  columns: {
    typelv: 'number',
    lv: 'number',
    suitname: 'string',
    skilldesc: 'string',
    equips: 'array;',
  },
  rows: BEASTS.flatMap((_, beast) =>
    Array.from({ length: STAGES }, (_, k) => {
      const [name, text] = SKILLS[beast]!;
      return {
        typelv: Number(`${beast + 1}${k + 1}`),
        lv: k + 1,
        suitname: `${name}${k + 1}阶`,
        skilldesc: text.replace('%', `${2 * (k + 1)}%`),
        equips: [0, 1, 2, 3].map((piece) => idOf(beast, piece, k + 1)),
      };
    }),
  ),
} satisfies TableProgram;
