/** Sockets: what opens them, and the sum of levels that opens the last one. */
import { levels } from '../ladders';
import type { TableProgram } from '../tables';

export default {
  columns: {
    place: 'string',
    costItemId0: 'array,',
    costItemId1: 'array,',
    costItemId2: 'array,',
    totalLevel: 'number',
  },
  rows: levels(10).map((place) => ({
    place,
    costItemId0: ['244001', 1],
    costItemId1: ['244001', 3],
    costItemId2: ['244001', 6],
    totalLevel: place < 2 ? 9 : 6,
  })),
} satisfies TableProgram;
