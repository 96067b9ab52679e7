/** What of the bag can be taken apart, and into what. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { ownParts, type Stack } from '../data/sales';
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
  readonly items: readonly Stack[];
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
  rows.flatMap(({ id }) => {
    const wearData = ItemManager.getItemInfoById(id);
    if (!wearData) return [];
    return { itemId: id, itemCount: ItemManager.getAllItemCountById(id), items: ownParts(id), wearData };
  });

/** All that the bag holds of these kinds, but for what the player should wear. */
export function heapsOfKinds(kinds: readonly number[]): { strValue: string; intValue: number }[] {
  return rows().flatMap(({ id, autoType }) => {
    const count = autoType && kinds.includes(autoType) ? ItemManager.getAllItemCountById(id) : 0;
    return count > 0 && !ItemManager.testBetterWearEquip(id) ? { strValue: id, intValue: count } : [];
  });
}
