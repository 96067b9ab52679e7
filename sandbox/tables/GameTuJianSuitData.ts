/** What a rank gives when all its cards have reached a level. */
import type { TableProgram } from '../tables';
import { CARDS } from './GameTuJianData';
import { giftsOf } from './GameTuJianUpLvData';

export default {
  columns: { key: 'string', rank: 'number', lv: 'number', magics: 'array;', magicsPars: 'array;' },
  rows: [...new Set(CARDS.map(({ rank }) => rank))].flatMap((rank) =>
    [3, 7].map((lv) => ({
      key: `${rank}_${lv}`, rank, lv,
      ...giftsOf({ gives: 'publicAttackValue', rank }, lv),
    })),
  ),
} satisfies TableProgram;
