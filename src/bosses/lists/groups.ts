/** Bosses of one name, on however many maps: what the lists tell of them. */

import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { mapRow } from '../../data/mapRow';
import { MyLog } from '../../kit/MyLog';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import type { CellItem } from '../../ui/ItemCell';
import { lootOf } from '../loot';
import { State } from './lairs';
import { isShown } from './shown';

/** What sets the lists apart. */
interface ListKind {
  /** `tabType` of its rows, and what the server is asked for. */
  readonly type: number;
  /** Rows may come later, and can be kept at the top. */
  readonly isBounded: boolean;
  /** On old servers bosses come back after another time. */
  readonly agesWithServer?: true;
  /** The groups tell what they leave; otherwise the monsters do. */
  readonly listsRewards?: true;
}
export const LISTS = {
  rare: { type: 1, isBounded: true, listsRewards: true },
  secret: { type: 4, isBounded: false, listsRewards: true },
  underworld: { type: 7, isBounded: true, agesWithServer: true },
} as const satisfies Record<string, ListKind>;

/** From this day on. */
const OLD = 45;

interface Spawn {
  readonly mapId: string;
  readonly state: number;
  readonly row: RowOf<'TJBossData'>;
}

export interface Group {
  readonly row: RowOf<'BossgroupData'>;
  readonly lv: number;
  /** Minutes. */
  readonly openTime: number;
  readonly monster: RowOf<'MonsterData'> | null;
  readonly rewards: readonly CellItem[];
  readonly index: number;
  readonly spawns: readonly Spawn[];
  isTop: boolean;
}

const placeOf = (mapId: string) => mapRow(mapId)?.index ?? 0;

/** `mapLevel`: the bosses of the tab grow, and this is how far they are. */
export function groupsOf(
  list: readonly { readonly strValue: string; readonly intValue: number }[],
  kind: ListKind,
  pins: readonly number[],
  mapLevel = 0,
): Group[] {
  const spawns = new Map<number, Spawn[]>();
  for (const { strValue: id, intValue: state } of list) {
    const row = ConfigManager.getData(DataFileName.TJBossData, id);
    if (!row) MyLog.log('取不到怪物', id);
    if (!row || row.isShow) continue;
    const group = ConfigManager.getData(DataFileName.BossgroupData, String(row.groupId));
    if (group?.tabType !== kind.type || (kind.isBounded && !isShown(group))) continue;
    spawns.set(row.groupId, [...(spawns.get(row.groupId) ?? []), { mapId: row.mapId, state, row }]);
  }
  const groups = [...spawns.values()].map((all) => groupOf(all, kind, mapLevel));
  if (kind.isBounded) arrange(groups, pins);
  else groups.sort((a, b) => a.index - b.index);
  return groups;
}

function groupOf(spawns: readonly Spawn[], kind: ListKind, mapLevel: number): Group {
  const { groupId, openTime, openTime2, monConfig, index } = spawns[0]!.row;
  const row = ConfigManager.getData(DataFileName.BossgroupData, String(groupId))!;
  const id = (mapLevel && monConfig.split(',')[mapLevel - 1]) || monConfig;
  const monster = ConfigManager.getData(DataFileName.MonsterData, id);
  const isLate = kind.agesWithServer && SvrTimeUtils.getOpenServerDay() >= OLD;
  const ids = kind.listsRewards && !mapLevel ? row.rewardItem?.map((one) => [one, 0] as const) : null;
  return {
    row,
    monster,
    index: index ?? 0,
    isTop: false,
    lv: mapLevel ? (monster?.lv ?? 100) : (row.bosslv ?? 0),
    openTime: (isLate && openTime2) || (openTime ?? 0),
    rewards: lootOf(ids ?? (kind.listsRewards && !mapLevel ? null : monster?.rewards)),
    spawns: kind.isBounded ? [...spawns].sort((a, b) => placeOf(a.mapId) - placeOf(b.mapId)) : spawns,
  };
}

/** Those that the player keeps at the top come first. */
export function arrange(groups: Group[], pins: readonly number[]): void {
  for (const group of groups) group.isTop = pins.includes(group.row.id);
  groups.sort((a, b) => Number(b.isTop) - Number(a.isTop) || a.row.id - b.row.id);
}

/** Of those on maps that the player gets to see. */
export const awake = ({ spawns }: Group, isBounded: boolean): number =>
  spawns.filter(({ mapId, state }) => state === State.awake && (!isBounded || isShown(mapRow(mapId)))).length;
