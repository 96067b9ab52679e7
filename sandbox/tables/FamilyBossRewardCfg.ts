import type { TableProgram } from '../tables';
import { SETS } from './EquipsData';

/** What may fall on a guild's map at each of its levels; above 8 only some have a row. */
const LEVELS = [1, 2, 3, 4, 5, 6, 7, 8, 10, 15, 20];

export default {
  columns: { key: 'string', maplv: 'number', reward: 'array;' },
  rows: LEVELS.map((maplv, i) => {
    const { id } = SETS[Math.min(Math.floor(i / 1.3) + 1, SETS.length - 1)]!;
    return {
      key: maplv,
      maplv,
      reward: [`E${id}001`, `E${id}011`, `E${id}061`, '251401', '243005', '280601', '310002'],
    };
  }),
} satisfies TableProgram;
