/** Clothes, weapons and titles grow in ten steps; each step names what leads to the next one. */
import type { TableProgram } from '../tables';

/**
 * Steps count from 1, but growth from i = 0: the first step gives the listed values, the sixth
 * twice as much and the tenth 2.8 times.
 */
const STEPS = 10;
/** Id, kind and what the first step gives. */
// biome-ignore format: a table
const LOOKS = [
  ['3001', 0, { hpValue: [500], pDefenseValue: [60] }],
  ['3002', 0, { hpValue: [800], pDefenseValue: [90] }],
  ['3004', 0, { hpValue: [600], baoJiValue: [30] }],
  ['3005', 0, { hpValue: [900], shanBiValue: [40] }],
  ['3006', 0, { hpValue: [1500], pDefenseValue: [150] }],
  ['2001', 1, { pAttackValue: [20, 40], mAttackValue: [20, 40], dAttackValue: [20, 40] }],
  ['2002', 1, { pAttackValue: [50, 90], mAttackValue: [50, 90], dAttackValue: [50, 90] }],
  ['2003', 1, { pAttackValue: [30, 60], mAttackValue: [30, 60], dAttackValue: [30, 60] }],
  ['2004', 1, { pAttackValue: [80, 130], mAttackValue: [80, 130], dAttackValue: [80, 130] }],
  ['1002', 2, { hpValue: [800], baoJiValue: [30] }],
] as const;

/**
 * Step 3 of 3001 has the key 3001_3, takes 6 of item 251408 and gives 500 * 1.4 = 700 hpValue and
 * 84 pDefenseValue. Ranges keep both ends in one string, so step 2 of 2001 has "24,48" for each
 * attack. The products are rounded to whole numbers, and magicAttr and magicAttrPar match by
 * position.
 */
export default {
  columns: {
    key: 'string',
    id: 'string',
    level: 'number',
    type: 'number',
    needItems: 'array,',
    magicAttr: 'array;',
    magicAttrPar: 'array;',
    iconflag: 'string',
  },
  rows: LOOKS.flatMap(([id, type, gives]) =>
    Array.from({ length: STEPS }, (_, i) => ({
      key: `${id}_${i + 1}`,
      id,
      level: i + 1,
      type,
      needItems: ['251408', 2 * (i + 1)],
      magicAttr: Object.keys(gives),
      magicAttrPar: Object.values(gives).map((values: readonly number[]) =>
        values.map((value) => Math.round(value * (1 + i / 5))).join(','),
      ),
      iconflag: `${i + 1}g`,
    })),
  ),
} satisfies TableProgram;
