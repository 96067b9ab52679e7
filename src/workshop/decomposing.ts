/** What of the bag can be taken apart, and into what. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { ItemIndex, ItemPlace } from '../data/const/items';
import { equipRow, isEquipment } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { ItemMsg } from '../net/proto/messages';
import { grouped } from './composing';

type Row = RowOf<'DecomposeData'>;

export interface Category {
  readonly sortIndex: number;
  readonly title: string;
  readonly rows: readonly Row[];
}

/** So many of an item that the bag holds. */
export interface Heap {
  readonly itemId: string;
  readonly itemCount: number;
  /** What one of them yields. */
  readonly items: readonly { readonly id: string; readonly count: number }[];
  readonly wearData: ItemMsg;
}

const rows = () => ConfigManager.getAllData(DataFileName.DecomposeData) ?? [];

function isOpen({ openday, openZsLv, closeZsLv, openlv, closelv }: Row): boolean {
  const { level, zsLevel } = GlobalData.playerData;
  const isBetween = (value: number, from: number | null, to: number | null) =>
    value >= (from || 0) && value <= (to || Number.POSITIVE_INFINITY);
  return (
    SvrTimeUtils.getOpenServerDay() >= Number(openday) &&
    (openZsLv ? isBetween(zsLevel, openZsLv, closeZsLv) : isBetween(level, openlv, closelv))
  );
}

export function decomposeCategories(): Category[] {
  const open = rows().filter((row) => row.isShow === 1 && row.sortIndex && isOpen(row));
  return grouped(open, 'sortIndex').map(([sortIndex, group]) => ({
    sortIndex,
    title: group[0]!.typeName,
    rows: group.sort((a, b) => a.index - b.index),
  }));
}

export const heapsOf = ({ rows }: Category): Heap[] =>
  rows.flatMap(({ id, item }) => {
    const wearData = ItemManager.getItemInfoById(id);
    if (!wearData) return [];
    const bonus = getItemDecomposeBonus(id);
    const items = (item ?? []).map(([yieldId, count]) => ({ id: yieldId!, count: Number(count) * bonus }));
    return { itemId: id, itemCount: ItemManager.getAllItemCountById(id), items, wearData };
  });

const BONUS_PLACES: readonly unknown[] = [ItemPlace.PLACE_HAT, ItemPlace.PLACE_SHIELD];

/** The soul ring makes some accessories yield more. */
export function getItemDecomposeBonus(id: string): number {
  const ring = ConfigManager.getSoulRing(GlobalData.playerData.getNetNumber(NET_ATT.attr_hunhuan_lv));
  const row = isEquipment(id) ? equipRow(id) : null;
  if (!ring || Number(row?.otherIndex?.[0]) !== ItemIndex.peishiEquip) return 1;
  if (!BONUS_PLACES.includes(row!.putSpace)) return 1;
  return Number(ring['decomposeAdd']) || 1;
}

/** All that the bag holds of these kinds, but for what the player should wear. */
export function heapsOfKinds(kinds: readonly number[]): { strValue: string; intValue: number }[] {
  return rows().flatMap(({ id, autoType }) => {
    const count = autoType && kinds.includes(autoType) ? ItemManager.getAllItemCountById(id) : 0;
    return count > 0 && !ItemManager.testBetterWearEquip(id) ? { strValue: id, intValue: count } : [];
  });
}
