/** What the game buys back. type: the tab; recyleType: a row of RecycleTypeData; moneyType 1: bound ingots, 3: essence. */
import type { TableProgram } from '../tables';
import { PIECES, SETS } from './EquipsData';

const equipment = SETS.flatMap((set, i) =>
  PIECES.map(({ no }) => ({
    id: `E${set.id}${no}`,
    type: 0,
    recyleType: i + 1,
    getMoney: 20 * set.times,
    moneyType: 1,
    getItem: i > 1 ? [['243002', i]] : null,
  })),
);
const potions = ['210001', '210002', '210005', '210006'];

export default {
  columns: {
    id: 'string',
    type: 'number',
    recyleType: 'number',
    getMoney: 'number',
    moneyType: 'number',
    getItem: 'array;,',
  },
  rows: [
    ...equipment,
    ...potions.map((id) => ({ id, type: 1, recyleType: SETS.length + 1, getMoney: 5, moneyType: 1 })),
  ],
} satisfies TableProgram;
