/** Footprints. */
import { starsOf } from './ZuoQiData';

/**
 * As page is 'res', the look's own res overwrites the picture number in that column.
 */
export default starsOf({
  look: 'footprint',
  names: ['青草印', '业火红莲', '八卦乾坤'],
  material: '251602',
  gives: { hpValue: 40, mpValue: 15, pDefenseValue: [2, 3], shanBiValue: 3, renXingValue: 2 },
  rate: 'defenseRate',
  columns: ['magics', 'magicsPars'],
  page: 'res',
});
