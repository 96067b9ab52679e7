/** Strengthening: hundredths that each stone adds to the chance, price, and what the places have at that level. */
import { levels, PLACES, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';

/** The first step always succeeds. Then it is twice as hard for weapon and clothes as for all others. */
const RATES = [100, 50, 40, 40, 30, 30, 25, 25, 20, 20, 15, 15, 12, 12, 10, 10, 8, 8, 5, 5];

export default {
  columns: {
    level: 'string',
    rate1: 'number',
    rate2: 'number',
    money1: 'number',
    money2: 'number',
    itemId1: 'string',
    ...Object.fromEntries(PLACES.map((_, place) => [`part${place}`, 'array;'])),
  },
  rows: levels(RATES.length + 1).map((level) => ({
    level,
    rate1: (RATES[level] ?? 5) / (level ? 2 : 1),
    rate2: RATES[level] ?? 5,
    money1: 1000 * (level + 1),
    money2: 500 * (level + 1),
    itemId1: level < 10 ? '243003' : '243002',
    ...Object.fromEntries(
      PLACES.map((growth, place) => [`part${place}`, valuesOf(growth, level * (1 + level / 10))]),
    ),
  })),
} satisfies TableProgram;
