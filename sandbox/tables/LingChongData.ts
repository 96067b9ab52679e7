/** Pets. */
import { starsOf } from './ZuoQiData';

/**
 * Only what is particular to pets stands here; starsOf, shared with ZuoQiData, makes the table.
 */
export default starsOf({
  look: 'pet',
  names: ['月宫玉兔', '赤云小熊', '栖梧雏凤'],
  material: '251604',
  gives: { hpValue: 50, pDefenseValue: [2, 4], renXingValue: 3, shanBiValue: 2, mingZhongValue: 1 },
  rate: 'hpRate',
  columns: ['magics', 'magicsPars'],
  late: 11,
  // The first argument is not needed.
  more: (_, name) => ({ name }),
});
