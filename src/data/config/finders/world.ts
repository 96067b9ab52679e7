/** Finders for the world, its bosses and activities, and for help. */
import { GlobalData } from '../../player/GlobalData';
import { DataFileName } from '../DataFileName';
import type { RowOf } from '../rows';
import { all, byKey, first, rows, sorted, sortTable, type Value } from './select';

/** Whether a boss of the map shows its name in grey while it is dead. */
export function getMiniMapCfgByMapId(mapId: Value): boolean {
  return first(DataFileName.MapMiniData, { mapId, bossNameGray: 1 }) !== null;
}

export function getGameBossGroupByType(tabType: Value) {
  return rows(DataFileName.BossgroupData, { tabType });
}

/** One of the altars of the area, whichever comes. */
export function getJitanCfgByAreaId(areaid: Value) {
  const altars = rows(DataFileName.JitanData, { areaid });
  return altars[Math.floor(Math.random() * altars.length)] ?? null;
}

export function getNpcFunParByNpcId(npcid: Value) {
  return first(DataFileName.NpcFunPar, { npcid });
}

/** A monster, or something to collect. */
export function getMonsterData(id: Value): RowOf<'MonsterData'> | RowOf<'CollectData'> | null {
  return byKey(DataFileName.MonsterData, id) ?? byKey(DataFileName.CollectData, id);
}

export function getTianguanDataByMapId(mapId: Value) {
  return first(DataFileName.TianGuanData, { mapId });
}

export function getGameHelpCfgByItemId(showId: Value) {
  return first(DataFileName.HelpData, { showId });
}

/** The links open at the player's level: their types in order, and the links of each. */
export function getQuickDatas(): [number[], Map<number, RowOf<'QuickLinkData'>[]>] {
  const links = new Map<number, RowOf<'QuickLinkData'>[]>();
  for (const row of all(DataFileName.QuickLinkData)) {
    if (row.openlv > GlobalData.playerData.level) continue;
    links.set(row.type, [...(links.get(row.type) ?? []), row]);
  }
  return [[...links.keys()], links];
}

export function getHBRecycleByType(type: Value, day: number) {
  return rows(DataFileName.HBRecycleData, { type }).filter(({ openDay }) => (openDay ?? day) >= day);
}

export function getActivitysByShow() {
  return all(DataFileName.ActivityData).filter((row) => !row.isHide);
}

export function getXunBaoShowItemByHDID(huodongid: Value) {
  return sorted(rows(DataFileName.GameXunBaoData, { huodongid }), 'index');
}

export function getHeFuZhuanPanById(count: Value) {
  return first(DataFileName.hefuZhuanpanConfig, { count });
}

type ChunJieFanPai = RowOf<'ChunJieFanPaiData'>;

export function getChunJieFanPai(id?: null): readonly ChunJieFanPai[];
export function getChunJieFanPai(id: Value): ChunJieFanPai | null;
export function getChunJieFanPai(id?: Value | null) {
  return id === null || id === undefined
    ? sortTable(DataFileName.ChunJieFanPaiData, 'id')
    : byKey(DataFileName.ChunJieFanPaiData, id);
}
