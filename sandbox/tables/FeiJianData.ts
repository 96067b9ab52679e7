/** Flying swords. */
import { starsOf } from './ZuoQiData';

/**
 * Builds no rows here: starsOf, which FaBaoData calls too, makes the table from these settings.
 */
export default starsOf({
  look: 'sword',
  names: ['御风剑魂', '双极剑魂', '万剑归宗'],
  material: '251605',
  gives: { publicAttackValue: [5, 9], hpValue: 25, baoJiValue: 4, mingZhongValue: 2, renXingValue: 1 },
  rate: 'attackRate',
  columns: ['magicids', 'magicidsPars'],
  late: 11,
});
