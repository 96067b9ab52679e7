import { BOSSES } from '../bosses';
import type { TableProgram } from '../tables';

/** Each boss of a list at his place. Those that come one after the other stand in one row. */
const spawns = BOSSES.filter(({ group, after }) => group && !after);

function followers(id: string): string[] {
  const next = BOSSES.find(({ after }) => after === id);
  return next ? [next.id, ...followers(next.id)] : [];
}

export default {
  columns: {
    ...{ id: 'string', groupId: 'number', mapId: 'string', isShow: 'number', transfer: 'string' },
    ...{ openTime: 'number', openTime2: 'number', monConfig: 'string', index: 'number', lv: 'number' },
    openLv: 'number',
  },
  rows: spawns.map(({ id, group, map, lv }) => ({
    ...{ id: `b${id}`, groupId: group, mapId: map, openTime: 2, index: group, lv },
    monConfig: [id, ...followers(id)].join(),
  })),
} satisfies TableProgram;
