/** What the player wants to sell back: by category, and in each of them by item. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { ItemIndex } from '../data/const/items';
import { equipRow, isEquipment } from '../data/itemRows';
import { ownGains } from '../data/sales';
import { ItemManager } from '../items/ItemManager';
import { SetManager } from '../settings/SetManager';
import { grouped } from './composing';

export type RecycleRow = RowOf<'RecycleData'>;
export interface RecycleCategory {
  readonly type: number;
  readonly title: string;
  readonly rows: readonly RecycleRow[];
}

const rows = () => ConfigManager.getAllData(DataFileName.RecycleData) ?? [];

/**
 * A tab selects rows by their type, and these are grouped by recyleType, so the type of a returned
 * category is the recyleType and not the tab. A category without a row in RecycleTypeData gets an
 * empty title and sorts as 0.
 */
export function recycleCategories(tab: number): RecycleCategory[] {
  const order = ({ type }: RecycleCategory) => kindOf(type)?.sortIndex ?? 0;
  return grouped(
    rows().filter(({ type }) => type === tab),
    'recyleType',
  )
    .map(([type, group]) => ({
      type,
      title: kindOf(type)?.typeName ?? '',
      rows: group.sort((a, b) => (a.id < b.id ? -1 : 1)),
    }))
    .sort((a, b) => order(a) - order(b));
}
const kindOf = (type: number) => ConfigManager.getData(DataFileName.RecycleTypeData, String(type));

// ---- switches ----

const isOn = (key: string | number) => SetManager.getRuntimeConfig(`recyle_${key}`, 0) === 1;
/**
 * Categories and rows share one key space: category 1 is kept under recyle_1, item E2041 under
 * recyle_E2041. An unset key reads as 0, which is off.
 */
const turn = (key: string | number, on: boolean) => SetManager.setRuntimeConfig(`recyle_${key}`, on ? 1 : 0);

export const isCategoryOn = ({ type }: RecycleCategory): boolean => isOn(type);
export const isRowOn = ({ id, recyleType }: RecycleRow): boolean => isOn(recyleType) && isOn(id);

export function switchCategory({ type, rows }: RecycleCategory, on: boolean): void {
  turn(type, on);
  for (const { id } of rows) turn(id, on);
  SetManager.saveGuajiSettings2Svr();
}

export function switchRow({ id, recyleType }: RecycleRow, on: boolean): void {
  turn(id, on);
  // isRowOn asks for both switches, so a row alone would have no effect while its category is off.
  // Turning the last row off leaves the category on.
  if (on) turn(recyleType, true);
  SetManager.saveGuajiSettings2Svr();
}

/** The lowest equipment is sold unless the player says otherwise, each time anew. */
export function switchUsual(): void {
  // If both categories are on already, nothing is changed or saved, and rows that the player
  // turned off stay off.
  for (const type of [1, 2]) {
    if (isOn(type)) continue;
    turn(type, true);
    for (const { id, recyleType } of rows()) if (recyleType <= type) turn(id, true);
    SetManager.saveGuajiSettings2Svr();
  }
}

// ---- what it brings ----

const LEVELLESS: readonly unknown[] = [ItemIndex.xingzuoEquip, ItemIndex.xunlongEquipIndex];

/** Equipment of a later life is known by the life and its place. */
export function nameOf({ id }: RecycleRow): string {
  const row = isEquipment(id) ? equipRow(id) : null;
  // A missing row or life gives NaN, and NaN > 0 is false, so such a thing falls back to its item
  // name.
  const isOfLife = Number(row?.needZSLv) > 0 && !LEVELLESS.includes(Number(row?.otherIndex?.[0]));
  return isOfLife ? `${row!.needZSLv}转${row!.type_str}` : ItemManager.getItemName(id);
}

export function worthOf({ id: sold, getMoney }: RecycleRow): string {
  // Asks for the gains of a single piece and shows the first one only. The asterisk marks a row
  // whose getMoney is not above 0.
  const [gain] = ownGains([{ id: sold, count: 1 }]);
  if (!gain) return '';
  return `${ItemManager.getItemName(gain.id)}${Number(getMoney) > 0 ? '' : '*'}${gain.count}`;
}
