/** Refining: what the next level costs for weapon and clothes, and for all others; what the places have by now. */
import { DARK_PLACES, levels, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';

const HIGHEST = 15;

export default {
  columns: {
    level: 'string',
    itemId1: 'array;,',
    itemId2: 'array;,',
    ...Object.fromEntries(DARK_PLACES.map((_, place) => [`part${place}`, 'array;'])),
  },
  rows: levels(HIGHEST + 1).map((level) => ({
    level,
    itemId1: [
      ['244004', 2 * (level + 1)],
      ...(level < 5 ? [] : [['243005', 2]]),
    ],
    itemId2: [
      ['244004', level + 1],
      ...(level < 5 ? [] : [['243005', 1]]),
    ],
    ...Object.fromEntries(
      DARK_PLACES.map((growth, place) => [`part${place}`, valuesOf(growth, level * (1.5 + level / 8))]),
    ),
  })),
} satisfies TableProgram;
