/** The essence of one piece of a card. */
import type { TableProgram } from '../tables';
import { CARDS } from './GameTuJianData';

export default {
  columns: { id: 'string', count: 'number' },
  rows: CARDS.map(({ item, rank }) => ({ id: item, count: 2 * rank })),
} satisfies TableProgram;
