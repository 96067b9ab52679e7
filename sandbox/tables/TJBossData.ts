import { BOSSES } from '../bosses';
import type { TableProgram } from '../tables';

/** Each boss of a list at his place. Those that come one after the other stand in one row. */
const spawns = BOSSES.filter(({ group, floor, after }) => (group || floor) && !after);

function followers(id: string): string[] {
  const next = BOSSES.find(({ after }) => after === id);
  return next ? [next.id, ...followers(next.id)] : [];
}

export default {
  columns: {
    id: 'string', groupId: 'number', mapId: 'string', isShow: 'number', transfer: 'string',
    openTime: 'number', openTime2: 'number', monConfig: 'string', index: 'number', lv: 'number',
    openLv: 'number',
  },
  rows: spawns.map(({ id, group = 0, map, lv, floor }) => ({
    id: `b${id}`, groupId: group, mapId: map, openTime: 2, index: group, lv,
    openLv: floor,
    monConfig: [id, ...followers(id)].join(),
  })),
} satisfies TableProgram;
