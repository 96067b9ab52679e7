import { PLACES } from '../bosses';
import type { TableProgram } from '../tables';

/** All of them ask for a level; the mountain of the four beasts takes a token from whoever enters. */
export default {
  columns: {
    id: 'string', mapIntoRules: 'array;', mapIntoRulesPars: 'array;', text1: 'string',
    intoCostMagicAttrPars: 'array;',
  },
  rows: PLACES.map(({ id, lv }) => ({
    id,
    mapIntoRules: 'checkDengji',
    mapIntoRulesPars: lv,
    text1: `等级达到${lv}级`,
    intoCostMagicAttrPars: id === '6221' ? '225003,1' : '',
  })),
} satisfies TableProgram;
