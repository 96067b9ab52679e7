/** What may be taken apart by itself, in groups. */
import type { TableProgram } from '../tables';
import { SETS } from './EquipsData';

export default {
  columns: { autoType: 'number', autoTypeName: 'string', mianType: 'number', mianTypeName: 'string' },
  rows: SETS.slice(1).map(({ name }, i) => ({
    autoType: i + 1,
    autoTypeName: `${name}装备`,
    mianType: i < 4 ? 0 : 1,
    mianTypeName: i < 4 ? '普通装备' : '高阶装备',
  })),
} satisfies TableProgram;
