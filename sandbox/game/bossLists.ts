/** Where bosses are and how they are, as the lists about them ask; each player keeps some of them at the top. */
import type { RowOf } from '#src/data/config/rows/index';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role, type World } from '../world';
import { stateOf } from '../world/Lair';

/** A row of `ErrorData`. */
const FAILED = 1;

/** The groups at the top of each tab, and the maps of the welfare square. */
const pins = perRole(() => ({ groups: new Map<number, number[]>(), maps: [] as string[] }));
const groupsOf = (role: Role, tab: number): number[] => pins(role).groups.get(tab) ?? [];
const toggled = <T>(list: readonly T[], id: T): T[] =>
  list.includes(id) ? list.filter((one) => one !== id) : [...list, id];

function entry(world: World, spawn: RowOf<'TJBossData'>) {
  const { state, wait } = stateOf(world, spawn);
  return { strValue: spawn.id, intValue: state, strValue2: state === 1 ? '-1' : String(wait) };
}
export const entriesOf = (role: Role, isListed: (spawn: RowOf<'TJBossData'>) => unknown) => ({
  list: rows('TJBossData')
    .filter(isListed)
    .map((spawn) => entry(role.map.world, spawn)),
});
export const ofMap = (role: Role, id: string) => entriesOf(role, ({ mapId }) => mapId === id);

/** Which groups stand in a tab: those of the underworld by their map, rare ones by their kind. */
const TABS: Readonly<Record<number, readonly number[]>> = { 1: [101], 2: [102, 103], 6: [161] };
const UNDERWORLD: Readonly<Record<number, string>> = { 1: '3212', 2: '3213' };
function isIn(spawn: RowOf<'TJBossData'>, list: number, tab: number): boolean {
  if (row('BossgroupData', String(spawn.groupId))?.tabType !== list) return false;
  if (list === 1) return TABS[tab]?.includes(spawn.groupId) ?? false;
  return list !== 7 || spawn.mapId === UNDERWORLD[tab];
}

export default {
  898: ({ intValue: tab }, { role }) => ({ list: groupsOf(role, tab) }),
  897: ({ intValue: tab, intValue2: group }, { role }) => {
    const list = toggled(groupsOf(role, tab), group);
    pins(role).groups.set(tab, list);
    return { list };
  },
  883: ({ intValue: list, intValue2: tab }, { role }) => {
    const { world } = role.map;
    const spawns = rows('TJBossData').filter((spawn) => isIn(spawn, list, tab));
    const levels = spawns.map((spawn) => stateOf(world, spawn).level);
    return { list: spawns.map((spawn) => entry(world, spawn)), guishuCount: Math.max(1, ...levels) };
  },

  2076: ({ strValue: mapId }, { role }) => ofMap(role, mapId),

  /** How many wild bosses of a kind are awake on each map. */
  884: ({ intValue: kind }, { role }) => {
    const { monsterIds } = rows('YWbossData').find(({ bosstype }) => bosstype === kind) ?? {};
    const maps = rows('MapData').filter(({ monsterTypes }) => monsterTypes?.includes(kind));
    const awake = maps.map(({ id }) => {
      const known = [...role.map.world.maps].find((map) => map.id === id);
      const living = rows('MonsterData').filter((one) => one.mapId === id && monsterIds?.includes(one.id));
      const here = known?.lairs.filter((lair) => lair.isAwake && monsterIds?.includes(lair.row.id));
      return { strValue: id, intValue: here?.length ?? living.length };
    });
    return { list: awake };
  },

  2177: (_request, { role }) => ({ list: pins(role).maps }),
  2176: ({ strValue: mapId }, { role }) => {
    if (!row('FuLiBossData', mapId)) throw new Refusal(FAILED);
    pins(role).maps = toggled(pins(role).maps, mapId);
    return null;
  },
} satisfies Replies;
