/** The dragon's crown: what each level gives, and what it costs to leave it. */
import type { TableProgram } from '../tables';

/**
 * There is one row more than this, since level 0 has its own.
 */
const HIGHEST = 30;

export default {
  columns: { level: 'number', needItem: 'array;,', magicAttr: 'array;', magicAttrPars: 'array;' },
  rows: Array.from({ length: HIGHEST + 1 }, (_, level) => {
    // Names and values are both read from this object, so they stay in step. Ranges are strings
    // with a comma. The xingYunValue rounds up: levels 1 to 5 give 1, level 6 gives 2.
    const gives = {
      hpValue: 500 * level,
      publicAttackValue: `${20 * level},${35 * level}`,
      pDefenseValue: `${12 * level},${20 * level}`,
      mpValue: 200 * level,
      mingZhongValue: 12 * level,
      xingYunValue: Math.ceil(level / 5),
      expRate: level / 200,
    };
    // Level 0 costs 1, level 29 costs 10, and level 30 has no cost.
    return {
      level,
      needItem: level < HIGHEST ? [['330101', 1 + Math.floor(level / 3)]] : null,
      magicAttr: Object.keys(gives),
      magicAttrPars: Object.values(gives),
    };
  }),
} satisfies TableProgram;
