/** The skill of ten places that have awakened as far. */
import { levels } from '../ladders';
import type { TableProgram } from '../tables';

export default {
  columns: { id: 'string', tips: 'string' },
  rows: [15, 31].flatMap((container) =>
    levels(11)
      .slice(1)
      .map((level) => ({
        id: `${container}_${level}`,
        tips: `攻击时有${level}%几率造成双倍伤害`,
      })),
  ),
} satisfies TableProgram;
