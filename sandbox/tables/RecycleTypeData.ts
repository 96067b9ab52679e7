/*
 * Numbers the sets from 1 and puts potions last, matching the recyleType that RecycleData derives
 * from the same SETS.
 */
import type { TableProgram } from '../tables';
import { SETS } from './EquipsData';

export default {
  columns: { recyleType: 'number', typeName: 'string', sortIndex: 'number' },
  rows: [...SETS.map(({ name }) => `${name}装备`), '药品'].map((typeName, i) => ({
    recyleType: i + 1,
    typeName,
    sortIndex: i + 1,
  })),
} satisfies TableProgram;
