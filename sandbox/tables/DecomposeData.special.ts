/** What is left of constellations, trigrams and the like that nobody needs. */
import type { TableProgram } from '../tables';
import { special } from './EquipsData.special';

export default {
  rows: special.map(({ itemId, itemLv }, i) => ({
    id: itemId,
    index: 3000 + i,
    item: [['243001', 2 * itemLv]],
    isShow: 1,
    sortIndex: 3,
    typeName: '奇装',
    type: 3,
  })),
} satisfies TableProgram;
