/** Stars of the underworld: what each gives, what the next one costs, and how good the equipment may be. */
import { type Growth, levels, namesOf, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';

const HIGHEST = 30;
/** From one grade of equipment to the next. */
const STEP = 5;
const NAMES = ['黄泉', '忘川', '酆都', '罗刹', '无常', '阎罗'];
const GIVES: Growth = {
  youMingAttackValue: 12,
  youMingDefenseValue: 8,
  hpValue: 150,
  publicAttackValue: [6, 10],
  pDefenseValue: 10,
};
const tier = (star: number) => Math.min(1 + Math.floor(star / STEP), NAMES.length);
/** The star from which on equipment of a grade may be worn. */
export const opensAt = (grade: number) => STEP * (grade - 1);

export default {
  columns: {
    star: 'string',
    level: 'number',
    magics: 'array;',
    magicsPars: 'array;',
    needItem: 'array,',
    costmjexp: 'number',
    tips: 'string',
    unlockequiplv: 'number',
  },
  rows: levels(HIGHEST + 1).map((star) => ({
    star,
    level: star,
    magics: namesOf(GIVES),
    magicsPars: valuesOf(GIVES, star * (1 + star / 10)),
    needItem: star < HIGHEST ? ['244007', star + 1] : null,
    costmjexp: star < HIGHEST ? 100 * (star + 1) : null,
    tips: tier(star) < NAMES.length ? `${opensAt(tier(star) + 1)}星可穿戴${NAMES[tier(star)]}装备` : '',
    unlockequiplv: tier(star),
  })),
} satisfies TableProgram;
