/** Finders for recharging, VIP and the pages of the publishing platforms. */
import { PlatformManager } from '../../../platform/PlatformManager';
import { DataFileName } from '../DataFileName';
import type { RowOf } from '../rows';
import { all, byKey, first, grouped, rows, sorted, sortTable, type Value } from './select';

/** The step of a daily (1) or a continuous (2) recharge offer. */
export function getMrczCfgById(kind: number, id: Value) {
  if (kind === 1) return byKey(DataFileName.DayChargeData, id);
  return kind === 2 ? byKey(DataFileName.LeiTianChargeData, id) : null;
}

/** Rows of `showType` 2 show only with the flag. */
export function getRechargeDatas(goodsType: Value, filter = true, flag = 0) {
  const goods = rows(DataFileName.RechargeData, { phoneType: 2, goodsType });
  const shown = goods.filter(({ showType }) => !filter || showType === 1 || (showType === 2 && flag > 0));
  return sorted(shown, 'id');
}

export function getVipData(lv: Value, type: Value = 1) {
  return first(DataFileName.VipData, { lv, type });
}

/** Null for who has none. */
export const getSoulRing = (level: number) => (level > 0 ? getVipData(level, 2) : null);

export function getKeFuInfo() {
  return byKey(DataFileName.KeFuData, PlatformManager.pid);
}

const own = () => ({ platform: PlatformManager.pid });

export function getHeZiMeiRiJiangLi() {
  return rows(DataFileName.HeZiMeiRiJiangLiData, own());
}

export function getHeZiMeiRiChongZhi() {
  return rows(DataFileName.HeZiMeiRiChongZhiData, own());
}

export function getPlatVipGift() {
  return rows(DataFileName.PlatVipGiftData, own());
}

export function getPlatPhoneReward() {
  return first(DataFileName.PhoneRewardData, own());
}

export function getPlatHeziDownReward() {
  return first(DataFileName.PlatHeziGiftData, own());
}

export function getPlatLoginReward() {
  return sorted(rows(DataFileName.PlatLoginDayGiftData, own()), 'index');
}

export function getPlatRoleLvReward() {
  return sorted(rows(DataFileName.PlatRoleLvGiftData, own()), 'index');
}

export function getPlatDailyVipReward() {
  return sorted(rows(DataFileName.PlatDailyVipRewardData, own()), 'index');
}

export function getChenghaoReward() {
  return sorted(rows(DataFileName.PlatChenghaoData, own()), 'index');
}

export function getYYVipSpecialByType(type: Value) {
  return sorted(rows(DataFileName.PlatSpecialVipData, { type }), 'index');
}

type QqFuli = RowOf<'PlatQqFuliData'>;

/** The rows of a level or of an id; with neither all rows, those of parent n at n - 1. */
export function getQqDaWanKaData(): QqFuli[][];
export function getQqDaWanKaData(lv: Value | null, id?: Value): QqFuli[];
export function getQqDaWanKaData(lv?: Value | null, id?: Value) {
  if (lv) return rows(DataFileName.PlatQqFuliData, { lv: Number(lv) });
  if (id) return rows(DataFileName.PlatQqFuliData, { id });
  return grouped(sorted(all(DataFileName.PlatQqFuliData), 'index'), 'parentindex');
}

export function getQqDaTingData() {
  return sortTable(DataFileName.PlatQqDaTingData, 'type');
}

export function getQqPlatDaTingDengJiData() {
  return sortTable(DataFileName.PlatQqChengZhangLiBaoData, 'index');
}

type QqZone = RowOf<'PlatQqZoneDaTing'>;

/** The rows of a kind of platform, or else the one row of an id. */
export function getQqZoneDaTingData(plattype: Value): QqZone[];
export function getQqZoneDaTingData(plattype: null, id: Value): QqZone | null;
export function getQqZoneDaTingData(plattype: Value | null, id?: Value) {
  if (plattype) return sorted(rows(DataFileName.PlatQqZoneDaTing, { plattype }), 'type');
  return id ? byKey(DataFileName.PlatQqZoneDaTing, id) : null;
}

export function getQqZoneLiBaoData(typeparent: Value) {
  return sorted(rows(DataFileName.PlatQqZoneLiBao, { typeparent }), 'index');
}
