/*
 * Joins the rows of bosses and of their servants under one set of columns, which
 * MonsterData.realms takes over for its own rows.
 */
import { bossRows, servantRows } from '../bosses';
import type { TableProgram } from '../tables';

export default {
  columns: {
    id: 'string', name: 'string', nameColor: 'string', mapId: 'string', lv: 'number', maxHp: 'number',
    quality: 'number', mainType: 'number', subType: 'number', resId: 'number', dropRule: 'number',
    rewards: 'array;,', mapPoints: 'array;,', referPoints: 'numbers;,', isshehun: 'number', might: 'number',
  },
  rows: [...bossRows, ...servantRows],
} satisfies TableProgram;
