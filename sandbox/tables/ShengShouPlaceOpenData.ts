/** Four places for each holy beast. */
import type { TableProgram } from '../tables';
import { BEASTS, opensAt } from './ShengShouLvData';

/**
 * Places run on from beast to beast, while ids start again: the second one has places 4 to 7, ids
 * 2_0 to 2_3, and opens at star 10.
 */
export default {
  columns: { id: 'string', type: 'number', place: 'number', star: 'number' },
  rows: BEASTS.flatMap((_, beast) =>
    [0, 1, 2, 3].map((i) => ({
      id: `${beast + 1}_${i}`,
      type: beast + 1,
      place: 4 * beast + i,
      star: opensAt(beast),
    })),
  ),
} satisfies TableProgram;
