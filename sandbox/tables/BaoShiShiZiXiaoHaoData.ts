import type { TableProgram } from '../tables';

const [DAILY, FREE] = [20, 5];

/** What each throw of the day costs: `money1` the usual one, `money2` the one whose point the player chooses. */
export default {
  columns: { count: 'number', money1: 'number', money2: 'number' },
  rows: Array.from({ length: DAILY }, (_, i) => ({
    count: i + 1, money1: i < FREE ? 0 : 10 * (i + 1 - FREE), money2: 30 + 20 * i,
  })),
} satisfies TableProgram;
