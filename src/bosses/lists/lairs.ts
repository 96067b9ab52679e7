/** Bosses as lists and trackers tell of them: awake, away for a while, or not yet there. */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { CmdUtils } from '../../ui/CmdUtils';

export const State = { awake: 1, resting: 2, absent: 3 } as const;

export interface Lair {
  /** Of the monster. */
  readonly id: string;
  readonly name: string;
  readonly lv: number;
  readonly mapId: string;
  /** Of a tower. */
  readonly floor?: number | null;
  /** Its place in the list. */
  readonly order: number;
  state: number;
  /** Of a resting one: when it is back, by the client's clock. */
  readonly back: number;
}

/** One entry of the server's list; `strValue2` are milliseconds. */
export interface Entry {
  readonly strValue: string;
  readonly intValue: number;
  readonly strValue2: string;
}

/**
 * Those that the tables know, in order. Where the server says that somebody rests, but not for how long, nobody counts
 * down: he is absent until the next answer.
 */
export function lairsOf(
  list: readonly Entry[] | undefined,
  order: (spawn: RowOf<'TJBossData'>, lv: number) => number = (_spawn, lv) => lv,
  isResting = (state: number) => state !== State.awake && state !== State.absent,
): Lair[] {
  const lairs = (list ?? []).flatMap(({ strValue, intValue, strValue2 }): Lair[] => {
    const spawn = ConfigManager.getData(DataFileName.TJBossData, strValue);
    if (!spawn) return [];
    const monster = ConfigManager.getData(DataFileName.MonsterData, spawn.monConfig);
    const rest = Number(strValue2);
    const state = isResting(intValue) ? (rest >= 0 ? State.resting : State.absent) : intValue;
    const { name = '', lv = 0 } = monster ?? {};
    const back = SvrTimeUtils.clientTime + rest;
    const { monConfig: id, mapId, openLv: floor } = spawn;
    return [{ id, name, lv, mapId, floor, order: order(spawn, lv), state, back }];
  });
  return lairs.sort((a, b) => a.order - b.order);
}

/** One that the server names by the monster alone, with the milliseconds for which it still rests. */
export function lairOf(id: string, state: number, rest = 0): Lair {
  const { name = '', lv = 0, mapId = '' } = ConfigManager.getData(DataFileName.MonsterData, id) ?? {};
  const order = Number(id.slice(1)) || 0;
  return { id, name, lv, mapId, order, state, back: SvrTimeUtils.clientTime + rest };
}

/** He fights it first: here if he sees it, else where it lives on this map. */
export const seek = (monsterId: string): void => CmdUtils.doCmd(['autofight', monsterId]);
