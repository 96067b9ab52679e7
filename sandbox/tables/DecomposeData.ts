/** What a thing is taken apart into. autoType: a row of AutoDecomposeData. */
import type { TableProgram } from '../tables';
import { PIECES, SETS } from './EquipsData';

/**
 * Lists the yields of equipment and gems; the export joins them and uses `type` as `sortIndex`.
 * The first set is skipped, so its pieces get no row.
 */
const equipment = SETS.slice(1).flatMap((set, i) =>
  PIECES.map(({ no }, k) => {
    // For `i` = 4 this gives 10 of 243003 and 3 of 243005.
    const item = [
      ['243003', 2 * (i + 1)],
      [i < 4 ? '243004' : '243005', Math.floor(i / 2) + 1],
    ];
    // `autoType` must count sets as AutoDecomposeData does, with 1 for the second set.
    return { id: `E${set.id}${no}`, type: 1, typeName: '装备', index: 100 * i + k, item, autoType: i + 1 };
  }),
);
const gems = [261, 262, 263, 264].flatMap((gem, k) =>
  [2, 3, 4, 5, 6].map((lv) => {
    return { id: `${gem}00${lv}`, type: 2, typeName: '宝石', index: 10 * k + lv, item: [[`${gem}00${lv - 1}`, 2]] };
  }),
);

export default {
  columns: {
    id: 'string',
    isShow: 'number',
    sortIndex: 'number',
    typeName: 'string',
    type: 'number',
    index: 'number',
    openday: 'number',
    openZsLv: 'number',
    closeZsLv: 'number',
    openlv: 'number',
    closelv: 'number',
    item: 'array;,',
    autoType: 'number',
  },
  rows: [...equipment, ...gems].map((row) => ({ ...row, isShow: 1, sortIndex: row.type })),
} satisfies TableProgram;
