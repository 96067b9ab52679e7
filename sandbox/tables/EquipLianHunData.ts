/** Soul refining: levels of a place (`part`) in each of the containers `weiDu`. */
import { levels, namesOf, PLACES, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';

const HIGHEST = 30;
/** Constellations have two places more. */
const ALL = [...PLACES, PLACES[8]!, PLACES[9]!];

export default {
  columns: {
    row: 'string',
    id: 'number',
    part: 'number',
    weiDu: 'numbers;',
    cumd: 'string',
    cumCount: 'number',
    magic: 'array;',
    magicPars: 'array;',
  },
  rows: ALL.flatMap((growth, part) =>
    levels(HIGHEST + 1).map((id) => ({
      row: `${part}_${id}`,
      id,
      part,
      weiDu: part < 10 ? [15, 27, 31, 34] : [27],
      cumd: '244006',
      cumCount: 1 + Math.floor(id / 3),
      magic: namesOf(growth),
      magicPars: valuesOf(growth, id * 0.8),
    })),
  ),
} satisfies TableProgram;
