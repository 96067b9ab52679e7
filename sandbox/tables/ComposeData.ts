/** Recipes. The key is the product; sortIndex and subSortIndex are its groups; item1 is what one of it takes. */
import type { TableProgram } from '../tables';
import { PIECES, SETS } from './EquipsData';

/**
 * Builds the recipes for gems, materials and equipment. Those of gems and equipment are generated,
 * those of materials are written out. The export then flattens group, subgroup and recipe into
 * rows and numbers them by position, so reordering GROUPS or a subgroup changes the numbers in the
 * rows.
 */
interface Recipe {
  readonly id: string;
  readonly item1: readonly (readonly [id: string, count: number])[];
  readonly needMoney: number;
  /** The place in which the product is worn. */
  readonly targetIndex?: readonly [container: number, place: number];
}
/**
 * The keys of `subGroups` become `typeName2` and their order `subSortIndex`. Names must differ,
 * since `Object.fromEntries` keeps only the last of two equal keys.
 */
interface Group {
  readonly typeName: string;
  readonly subGroups: Readonly<Record<string, readonly Recipe[]>>;
}

const GEMS = { 红宝石: 261, 翡翠: 262, 蓝晶: 263, 混元石: 264 };
/**
 * Three gems of one level make one of the next, and the price triples with each level: 261002
 * takes three 261001 and 500 money, 261006 three 261005 and 40500.
 */
const gems = (item: number) =>
  [2, 3, 4, 5, 6].map((lv): Recipe => {
    return { id: `${item}00${lv}`, item1: [[`${item}00${lv - 1}`, 3]], needMoney: 500 * 3 ** (lv - 2) };
  });

/** Two pieces of a set make one of the next. */
const equipment = (step: number) =>
  PIECES.map(({ no, place }): Recipe => {
    // `step` runs from 1 to the last index of SETS. The piece used up comes from `step - 1`, so
    // the first set is only an ingredient here.
    const [from, to] = [SETS[step - 1]!, SETS[step]!];
    // Step 1 takes 243001, steps 2 to 4 take 243004 and later ones 243005. Step 3 asks for two
    // pieces, 6 of 243004 and 18000 money.
    const metal = step > 4 ? '243005' : step > 1 ? '243004' : '243001';
    const item1 = [[`E${from.id}${no}`, 2] as const, [metal, step * 2] as const];
    return { id: `E${to.id}${no}`, item1, needMoney: 2000 * step ** 2, targetIndex: [15, place] };
  });

// biome-ignore format: a table
const GROUPS: readonly Group[] = [
  { typeName: '宝石', subGroups: Object.fromEntries(Object.entries(GEMS).map(([name, item]) => [name, gems(item)])) },
  { typeName: '材料', subGroups: {
    矿石: [
      { id: '243004', item1: [['243001', 5]], needMoney: 500 },
      { id: '243005', item1: [['243004', 5], ['243009', 1]], needMoney: 5000 },
      { id: '243002', item1: [['243003', 5]], needMoney: 200 },
    ],
    丹药: [
      { id: '221501', item1: [['251404', 3]], needMoney: 100 },
      { id: '210002', item1: [['243006', 2], ['210001', 2]], needMoney: 100 },
      { id: '210003', item1: [['243007', 1], ['210002', 3]], needMoney: 1000 },
      { id: '221502', item1: [['221501', 10], ['243007', 2]], needMoney: 10_000 },
    ],
  } },
  { typeName: '装备', subGroups: Object.fromEntries(
    SETS.slice(1).map(({ name }, i) => [`${name}套装`, equipment(i + 1)]),
  ) },
];

export default {
  columns: {
    id: 'string',
    isShow: 'number',
    sortIndex: 'number',
    subSortIndex: 'number',
    typeName: 'string',
    typeName2: 'string',
    type: 'number',
    type2: 'number',
    index: 'number',
    conditions: 'array;',
    params: 'array;,',
    closeEquipLv: 'numbers;',
    item1: 'array;,',
    equipIndex: 'numbers;',
    targetIndex: 'numbers;',
    needMoney: 'number',
    consumeType: 'number',
    isNotice: 'number',
  },
  rows: GROUPS.flatMap(({ typeName, subGroups }, i) =>
    Object.entries(subGroups).flatMap(([typeName2, recipes], k) =>
      recipes.map((recipe, index) => ({
        ...recipe,
        isShow: 1,
        sortIndex: i + 1,
        subSortIndex: k + 1,
        typeName,
        typeName2,
        type: i + 1,
        type2: k + 1,
        index: index + 1,
        consumeType: 1,
        // Materials can always be made.
        isNotice: typeName === '材料' ? null : 1,
      })),
    ),
  ),
} satisfies TableProgram;
