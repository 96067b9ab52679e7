/** The key is kind and level. needItem and count: what makes it the next level; gemPlace: the sockets that take it. */
import type { TableProgram } from '../tables';

const HIGHEST = 6;

interface Gem {
  readonly type: number;
  readonly item: number;
  readonly places: readonly number[];
  /** Of the first level; each next one has twice as much. */
  readonly magics: Readonly<Record<string, readonly number[]>>;
}

// biome-ignore format: a table
const GEMS: readonly Gem[] = [
  { type: 1, item: 261, places: [0, 1, 2], magics: { publicAttackValue: [5, 10] } },
  { type: 2, item: 262, places: [0, 1, 2], magics: { hpValue: [120] } },
  { type: 3, item: 263, places: [0, 1, 2], magics: { pDefenseValue: [12], mDefenseValue: [12] } },
  { type: 10, item: 264, places: [3], magics: { publicAttackValue: [3, 6], hpValue: [80], pDefenseValue: [8] } },
];

export default {
  columns: {
    id: 'string',
    gemId: 'string',
    gemType: 'number',
    gemLv: 'number',
    gemPlace: 'numbers;',
    magics: 'array;',
    magicsPars: 'array;',
    needItem: 'array;',
    count: 'numbers;',
    needMoney: 'number',
  },
  rows: GEMS.flatMap(({ type, item, places, magics }) =>
    Array.from({ length: HIGHEST }, (_, i) => {
      const gemId = `${item}00${i + 1}`;
      const isLast = i + 1 === HIGHEST;
      return {
        id: `${type}_${i + 1}`,
        gemId,
        gemType: type,
        gemLv: i + 1,
        gemPlace: places,
        magics: Object.keys(magics),
        magicsPars: Object.values(magics).map((values) => values.map((one) => one * 2 ** i).join(',')),
        needItem: isLast ? null : [gemId, '243009'],
        count: isLast ? null : [2, i + 1],
        needMoney: isLast ? null : 1000 * 3 ** i,
      };
    }),
  ),
} satisfies TableProgram;
