/** What lists of guilds that could become one tell of each. */
import type { Column } from '#theme';

export const mergingColumns: readonly Column[] = [
  { title: '会长', width: 170, name: 'txtName' },
  { title: '帮会', width: 160, name: 'txtGuildName' },
  { title: '等级', width: 80, name: 'txtLv' },
  { title: '人数', width: 100, name: 'txtPeople' },
];
