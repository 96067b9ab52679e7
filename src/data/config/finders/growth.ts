/** Finders for the growth of the character: holy beasts, war god, inner power, rebirth, fate and the body. */
import { DataFileName } from '../DataFileName';
import type { RowOf } from '../rows';
import { all, byKey, first, grouped, holding, rows, sorted, type Value } from './select';

export function getShengShouLvUpByStar(star: Value) {
  return rows(DataFileName.ShengShouLvData, { star });
}

export function getShengShouPlaceByType(place: Value) {
  return rows(DataFileName.ShengShouPlaceOpenData, { place });
}

/** The places of type n at n - 1. */
export function getShengShouPlace() {
  // Grouping keeps the order it is given, so sorting first is what puts each type's list in order
  // of place.
  return grouped(sorted(all(DataFileName.ShengShouPlaceOpenData), 'place'), 'type');
}

export function getShengShouSuitData(typelv: Value) {
  // A text that is not a number becomes NaN here and finds no rows.
  return rows(DataFileName.ShengShouSuitData, { typelv: Number(typelv) });
}

export function getShengShouEquipSuitById(itemId: Value) {
  // An item named by several sets yields only the first of them in file order.
  return holding(DataFileName.ShengShouSuitData, 'equips', itemId);
}

export function getWuShengSuit() {
  // This is the table's own array once it is loaded, so sort or change a copy, or every other
  // reader sees the change.
  return all(DataFileName.GameWushengSuitData);
}

export function getWuShengEquipSuitById(itemId: Value) {
  return holding(DataFileName.GameWushengSuitData, 'equips', itemId);
}

export function getNeiGongByStar(star: Value) {
  // Scans a column and takes the first match, whereas the lookups by key below go through the map,
  // where the later of two equal keys wins.
  return first(DataFileName.NeiGongData, { star });
}

export function getLunHuiLvUpByStar(star: Value) {
  return byKey(DataFileName.LunHuiLvData, star);
}

export function getLunHuiSuitByLevel(level: Value) {
  return byKey(DataFileName.LunHuiSuitData, level);
}

export function getLunHuiSuitEquipSuitById(itemId: Value) {
  return holding(DataFileName.LunHuiSuitData, 'equips', itemId);
}

/**
 * A second name for the same function: a change to the one above reaches the callers of both.
 */
export const getLunHuiEquipSuitById = getLunHuiSuitEquipSuitById;

/** Both null for an empty table. */
export function getLunHuiSuitMinAndMaxLevel(): [number, number] | [null, null] {
  // Sorting a copy leaves the table in file order and puts the lowest and highest levels at the
  // ends: 40, 10, 80 gives [10, 80].
  const suits = sorted(all(DataFileName.LunHuiSuitData), 'equiplv');
  return suits.length ? [suits[0]!.equiplv, suits.at(-1)!.equiplv] : [null, null];
}

export function getLieMingCfgByIdLevel(id: Value, lv: Value) {
  return first(DataFileName.LieMingUpLvData, { id, lv });
}

export function getLieMingOpenPlaceCost(place: Value) {
  return byKey(DataFileName.LieMingPlaceData, place);
}

export function getGameLieMingConstByKey(key: Value): string | null {
  // A missing key and an empty value cell of a number column both come back as null.
  return byKey(DataFileName.LieMingConstData, key)?.value ?? null;
}

export function getGameLieMIngDuiHuanData() {
  return all(DataFileName.LieMingDuiHuanData);
}

type YiJinFaSui = RowOf<'YiJinFaSuiData'>;

/** The row of a place and level; without a place all rows, those of place n at n - 1. */
export function getYiJinFaSuiData(pos?: 0): YiJinFaSui[][];
export function getYiJinFaSuiData(pos: Value, lv: Value): YiJinFaSui | null;
export function getYiJinFaSuiData(pos: Value = 0, lv: Value = 0) {
  // Number 0 means no place, and `lv` is then ignored. The text "0" is truthy and goes on to the
  // search below. Nothing is sorted here, so each list keeps file order.
  if (!pos) return grouped(all(DataFileName.YiJinFaSuiData), 'pos');
  return first(DataFileName.YiJinFaSuiData, { pos, lv });
}
