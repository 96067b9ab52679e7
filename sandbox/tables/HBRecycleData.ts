/** Equipment that is bought for real credit: single pieces (type 0) and whole sets (type 1). gold: hundredths of a yuan. */
import type { TableProgram } from '../tables';
import { PIECES, SETS } from './EquipsData';

const high = SETS.slice(5);
const single = high.flatMap((set, i) =>
  PIECES.map(({ no }, k) => ({
    id: `${set.id}${no}`,
    type: 0,
    type1: 1,
    equipId: [`E${set.id}${no}`],
    selfcount: 1,
    count: 100,
    gold: 100 * (i + 1) ** 2,
    mtype: 7,
    index: 100 * i + k,
  })),
);
const sets = high.map((set, i) => ({
  id: `S${set.id}`,
  type: 1,
  type1: 1,
  // Weapons are bought one by one.
  equipId: PIECES.slice(3).map(({ no }) => `E${set.id}${no}`),
  selfcount: 1,
  count: 10,
  gold: 2000 * (i + 1) ** 2,
  index: i + 1,
  suitName: `${set.name}套装`,
}));

export default {
  columns: {
    id: 'string',
    type: 'number',
    type1: 'number',
    equipId: 'array;',
    selfcount: 'number',
    count: 'number',
    showcount: 'number',
    gold: 'number',
    mtype: 'number',
    openDay: 'number',
    index: 'number',
    suitName: 'string',
  },
  rows: [...single, ...sets],
} satisfies TableProgram;
