/** Cultivation: five levels fill the orbs of a stage, the sixth breaks through to the next one. */
import type { TableProgram } from '../tables';

const STAGES = 25;
const ORBS = 5;
const NUMERALS = '一二三四五六七八九十';
/** Of five stages each. */
const REALMS = ['炼气', '筑基', '金丹', '元婴', '化神'];
const [PILL, STONE] = ['251611', '251612'];

export default {
  columns: {
    lv: 'number',
    step: 'number',
    name: 'string',
    img: 'string',
    needLq: 'number',
    needItem: 'array;,',
    magicAttr: 'array;',
    magicAttrPars: 'array;',
  },
  rows: Array.from({ length: STAGES * (ORBS + 1) }, (_, i) => {
    const stage = Math.floor(i / (ORBS + 1));
    const step = i % (ORBS + 1);
    const realm = Math.floor(stage / 5);
    const gives = {
      hpValue: 120 * i,
      publicAttackValue: `${5 * i},${9 * i}`,
      pDefenseValue: `${3 * i},${6 * i}`,
      mingZhongValue: 2 * i,
      renXingValue: 2 * i,
      // Only what follows a breakthrough.
      ...(stage && { hpRate: stage / 200, attackRate: stage / 200 }),
    };
    return {
      lv: i + 1,
      step,
      name: `${NUMERALS[realm]}阶${NUMERALS[stage % 5]}重`,
      img: REALMS[realm],
      needLq: step < ORBS ? 200 + 100 * stage : 0,
      needItem: step < ORBS ? null : [[PILL, 2 + stage], ...(stage % 5 === 4 ? [[STONE, 1 + realm]] : [])],
      magicAttr: Object.keys(gives),
      magicAttrPars: Object.values(gives),
    };
  }),
} satisfies TableProgram;
