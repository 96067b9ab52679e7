/** Cards become others of their rank. The key is the item. People and bosses stay who they are. */
import type { TableProgram } from '../tables';
import { CARDS, SOULS } from './GameTuJianData';

const convertible = CARDS.filter(({ rank }) => rank <= SOULS);

export default {
  columns: {
    key: 'string',
    id: 'string',
    name: 'string',
    index: 'number',
    itemId: 'string',
    targetId: 'array;',
    money: 'number',
    moneyRandom: 'number',
  },
  rows: convertible.map(({ id, name, index, item, rank }) => ({
    key: item, id, name, index, itemId: item,
    targetId: convertible.flatMap((other) => (other.rank === rank && other.id !== id ? other.item : [])),
    money: 20 * rank,
    moneyRandom: 10 * rank,
  })),
} satisfies TableProgram;
