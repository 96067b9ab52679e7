/** The skill that a holy beast shows when all that it wears has a stage. */
import type { TableProgram } from '../tables';
import { idOf } from './EquipsData.beasts';
import { BEASTS, STAGES } from './ShengShouLvData';

/** By beast: its name, what it says and what it raises. */
export const SKILLS = [
  ['龙吟', '生命提高', 'hpRate'],
  ['虎啸', '攻击提高', 'attackRate'],
  ['涅槃', '魔法提高', 'mpRate'],
  ['龟甲', '防御提高', 'defenseRate'],
] as const;
/** In hundredths. */
export const shareOf = (level: number): number => 2 * level;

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
        skilldesc: `${text}${shareOf(k + 1)}%`,
        equips: [0, 1, 2, 3].map((piece) => idOf(beast, piece, k + 1)),
      };
    }),
  ),
} satisfies TableProgram;
