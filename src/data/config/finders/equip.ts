/** Finders for sets and the growth of equipment. */
import { SvrTimeUtils } from '../../../kit/SvrTimeUtils';
import { GlobalData } from '../../player/GlobalData';
import { DataFileName } from '../DataFileName';
import type { RowOf } from '../rows';
import { all, byKey, first, has, largest, last, listed, rows, sorted, type Value } from './select';

/**
 * The item is looked for only among sets of this `weiDu`. If several of them name it, the first in
 * file order wins.
 */
export function getEquipSuitDataByItemId(itemId: Value, weiDu: Value) {
  return rows(DataFileName.EquipSuitData, { weiDu }).find((row) => has(row.equips, itemId)) ?? null;
}

/** By level; levels without a set leave a gap. */
export function getGameBaguaEquipSuit() {
  const suits: RowOf<'EquipSuitData'>[] = [];
  // The index is the level itself, not the level less one, and of two rows with the same level the
  // later one stays.
  for (const row of rows(DataFileName.EquipSuitData, { weiDu: 24 })) suits[row.equipLevel] = row;
  return suits;
}

export function getCuilianDatasByPlace(type: Value, weiDu: Value) {
  return rows(DataFileName.EquipCuiLianSkillData, { type, weiDu });
}

export function getLianHunCfg(weiDu: Value, part: Value, id: Value) {
  // `weiDu` is a list in this table, so it cannot be one of the columns compared here and is
  // tested row by row below.
  const levels = rows(DataFileName.EquipLianHunData, { id: Number(id), part });
  return levels.find((row) => has(row.weiDu, weiDu)) ?? null;
}

export function getGemDataById(gemId: Value) {
  return first(DataFileName.GemData, { gemId });
}

/**
 * The table is keyed by both values joined: type 2 at level 5 is looked up as "2_5".
 */
export function getGemDataByTypeAndLv(type: Value, lv: Value) {
  return byKey(DataFileName.GemData, `${type}_${lv}`);
}

export function getFashionDataByItemId(itemid: Value) {
  return first(DataFileName.FashionData, { itemid });
}

/**
 * Of several rows with the same id and level the later one counts.
 */
export function getFashionQiangHua(id: Value, level: Value) {
  return last(DataFileName.FashionQiangHuaData, { id, level });
}

/** The bounds have fixed places in `params`, whichever of them the row asks for. */
export function getJinJieTypeIsOpen(type: Value): boolean {
  const row = last(DataFileName.EquipJinJieTypeData, { type });
  // Without params both bounds are undefined, and comparing with undefined gives false, so neither
  // of them closes the type.
  const [day, zsLevel] = (row?.params ?? []).map(Number);
  const closed: Readonly<Record<string, boolean>> = {
    openday: SvrTimeUtils.getOpenServerDay() < day!,
    openzslv: GlobalData.playerData.zsLevel < zsLevel!,
  };
  // One unmet condition is enough to close. With "openday" and params [7, 0], day 5 gives 5 < 7
  // and the type is closed; on day 7 it opens. A type without a row or without conditions counts
  // as open.
  return !row?.conditions?.some((condition) => closed[condition]);
}

export function getJinJieType() {
  // The check looks the row up again by type and takes the last one, so rows that share a type are
  // judged by that one.
  const open = all(DataFileName.EquipJinJieTypeData).filter(
    (row) => !row.conditions || getJinJieTypeIsOpen(row.type),
  );
  return sorted(open, 'index');
}

export function getJinJieCfg() {
  return all(DataFileName.EquipJinJieData);
}

/** A list for each place that has recipes. */
export function getEquipJinJieData(type: Value) {
  return listed(rows(DataFileName.EquipJinJieData, { type }), 'place', 'index');
}

/** How many rolls of the dice are free. */
export function getBaoShiShaiZiMaxFree(): number {
  // The highest `count` at price 0, not the number of such rows. An empty price cell is null,
  // which does not equal 0, so it does not count as free.
  return largest(rows(DataFileName.BaoShiShiZiXiaoHaoData, { money1: 0 }), 'count');
}
