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

/** What of it the player can do without: neither what he should wear, nor the first of a look. */
export function spareOf(heaps: readonly Heap[]): Heap[] {
  return heaps.flatMap((heap) => {
    const itemCount = heap.itemCount - Number(ItemManager.bringsNewLook(heap.itemId));
    return itemCount > 0 && !ItemManager.testBetterWearEquip(heap.itemId) ? { ...heap, itemCount } : [];
  });
}

/** So many pieces of equipment, as the server is asked to take them apart. */
interface Pieces {
  readonly strValue: string;
  readonly intValue: number;
}

/** Whether there is room for what comes of them, also in the cells that they leave. */
export function hasRoomFor(pieces: readonly Pieces[]): boolean {
  const isHeld = (id: string) =>
    ItemManager.getRealItems().some((item) => item.id === id && item.isBinded === 1);
  const parts = new Set(pieces.flatMap(({ strValue }) => ownParts(strValue).map(({ id }) => id)));
  const gone = pieces.reduce((sum, { intValue }) => sum + intValue, 0);
  return [...parts].filter((id) => !isHeld(id)).length <= gone + Math.max(ItemManager.getLeftBagNum(), 0);
}

/** All that the bag holds of these kinds, but for what the player should wear. */
export function heapsOfKinds(kinds: readonly number[]): Pieces[] {
  return rows().flatMap(({ id, autoType }) => {
    const count = autoType && kinds.includes(autoType) ? ItemManager.getAllItemCountById(id) : 0;
    return count > 0 && !ItemManager.testBetterWearEquip(id) ? { strValue: id, intValue: count } : [];
  });
}
