import { bossRows, servantRows } from '../bosses';
import type { TableProgram } from '../tables';

export default {
  columns: {
    ...{ id: 'string', name: 'string', nameColor: 'string', mapId: 'string', lv: 'number', maxHp: 'number' },
    ...{ quality: 'number', mainType: 'number', subType: 'number', resId: 'number', dropRule: 'number' },
    ...{ rewards: 'array;,', mapPoints: 'array;,', referPoints: 'numbers;,', isshehun: 'number' },
  },
  rows: [...bossRows.map((row) => ({ subType: 2, dropRule: 1, ...row })), ...servantRows],
} satisfies TableProgram;
