/** The places of the constellations' pieces, and the star of its type that opens each. */
import { levels } from '../ladders';
import type { TableProgram } from '../tables';
import { OPENED_BY, STARS } from './EquipsData.forge';

export default {
  columns: { place: 'number', type: 'number', lv: 'number', lasttype: 'number' },
  rows: STARS.flatMap((_, type) =>
    levels(4).map((i) => ({ place: 4 * type + i, type: type + 1, lv: OPENED_BY[i], lasttype: type || -1 })),
  ),
} satisfies TableProgram;
