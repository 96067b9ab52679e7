/** Finders for the collection cards. */
import { GlobalData } from '../../player/GlobalData';
import { DataFileName } from '../DataFileName';
import { all, byKey, largest, listed, rows, sorted, type Value } from './select';

/** The cards that show on that day of the server, a list for each rank. */
export function getAllTuJianData(day: number) {
  const { level } = GlobalData.playerData;
  // A row without conditions passes. Otherwise the first condition is the lowest day and the
  // second the lowest player level, and both must be reached: [3, 50] shows from day 3 on at level
  // 50.
  const shown = all(DataFileName.GameTuJianData).filter(
    ({ conditions }) => !conditions || (day >= Number(conditions[0]) && level >= Number(conditions[1])),
  );
  // Ranks without cards leave no gap, so a position is not a rank: with ranks 1 and 3 only, rank 3
  // stands at 1.
  return listed(shown, 'rank', 'index');
}

export function getTuJianFenJieById(id: Value) {
  return byKey(DataFileName.GameTuJianFenJieData, id);
}

export function getTuJianZhuanHuaById(id: Value) {
  return byKey(DataFileName.GameTuJianZhuanHuanData, id);
}

/**
 * The key is the whole text of the first cell, while the finder of the highest level below
 * compares the `id` column.
 */
export function getTuJianQiangHuaById(key: string) {
  return byKey(DataFileName.GameTuJianQiangHuaData, key);
}

export function getTuJianQiangHuaMaxLvById(id: Value): number {
  return largest(rows(DataFileName.GameTuJianQiangHuaData, { id }), 'lv');
}

export function getTuJianUpLvById(key: string) {
  return byKey(DataFileName.GameTuJianUpLvData, key);
}

export function getTuJianUpMaxLvById(id: Value): number {
  return largest(rows(DataFileName.GameTuJianUpLvData, { id }), 'lv');
}

export function getTuJianSuitByRank(rank: Value) {
  return sorted(rows(DataFileName.GameTuJianSuitData, { rank }), 'lv');
}
