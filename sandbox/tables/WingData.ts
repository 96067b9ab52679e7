/** Wings. */
import { starsOf } from './ZuoQiData';

/**
 * Without starsOfLevel ten stars make a level, so the rows run from star 0 to 200.
 */
export default starsOf({
  look: 'wing',
  names: ['初羽', '玉燕', '凤翎', '天光'],
  material: '251401',
  gives: { publicAttackValue: [4, 7], hpValue: 30, pDefenseValue: [1, 2], baoJiValue: 2, mingZhongValue: 1 },
  rate: 'attackRate',
  columns: ['magic', 'magicPars'],
});
