/** Finders for the constellation equipment. */
import { DataFileName } from '../DataFileName';
import { all, grouped, has, holding, rows, sorted, sortTable, type Value } from './select';

export function getXingXiuChongZhuByPlace(place: Value) {
  return rows(DataFileName.XingXiuChongZhuData, { place });
}

export function getXingXiuLvDataByTypeLv(lvid: Value) {
  return rows(DataFileName.XingXiuLvData, { lvid });
}

/** The places of type n at n - 1. */
export function getXingXiuType() {
  return grouped(sorted(all(DataFileName.GameXingXiuPlaceOpenData), 'place'), 'type');
}

export function getXingXiuByPlace(place: Value) {
  return rows(DataFileName.GameXingXiuPlaceOpenData, { place });
}

/** All places of the type that the place belongs to. */
export function getXingXiuByPlaceGetArr(place: Value): number[] {
  const [row] = getXingXiuByPlace(place);
  return row
    ? rows(DataFileName.GameXingXiuPlaceOpenData, { type: row.type }).map((other) => other.place)
    : [];
}

export function getXingXiuPlace() {
  return sortTable(DataFileName.GameXingXiuPlaceOpenData, 'place');
}

export function getXingXiuSuitByTypeLv(typelv: Value) {
  return rows(DataFileName.XingXiuSuitData, { typelv });
}

/** A set as often as it names the item. */
export function getXingxiuEquipSuitById(itemId: Value) {
  return all(DataFileName.XingXiuSuitData).flatMap((row) =>
    (row.equips ?? []).filter((id) => has([id], itemId)).map(() => row),
  );
}

export function getXingxiuSuitData(itemId: Value) {
  return holding(DataFileName.XingXiuSuitData, 'equips', itemId);
}

/** The levels at which the type has a set. */
export function getXingXiuSuitByTypeGetQulity(type: Value): number[] {
  return sorted(rows(DataFileName.XingXiuSuitData, { type }), 'lv').map((row) => row.lv);
}

export function getXingXiuConstByKey(key: string): string[] {
  return rows(DataFileName.XingXiuConstData, { key }).map((row) => row.value);
}
