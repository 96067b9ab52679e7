/** What the places of whole sets say while nothing is worn there. */
import type { TableProgram } from '../tables';
import { KINDS } from './EquipsData.special';

export default {
  rows: KINDS.flatMap(({ container, first = 0, names, way }) =>
    names.map((name, i) => ({ id: `${container}_${first + i}`, desc: `${name}：${way}可得` })),
  ),
} satisfies TableProgram;
