/** What the player wants to sell back: by category, and in each of them by item. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { ItemIndex } from '../data/const/items';
import { currencyItem, equipRow, isEquipment } from '../data/itemRows';
import { ItemManager } from '../items/ItemManager';
import type { ItemMsg } from '../net/proto/messages';
import { SetManager } from '../settings/SetManager';
import { grouped } from './composing';

export type RecycleRow = RowOf<'RecycleData'>;
export interface RecycleCategory {
  readonly type: number;
  readonly title: string;
  readonly rows: readonly RecycleRow[];
}

const rows = () => ConfigManager.getAllData(DataFileName.RecycleData) ?? [];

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
  if (on) turn(recyleType, true);
  SetManager.saveGuajiSettings2Svr();
}

/** The lowest equipment is sold unless the player says otherwise, each time anew. */
export function switchUsual(): void {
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
  const isOfLife = Number(row?.needZSLv) > 0 && !LEVELLESS.includes(Number(row?.otherIndex?.[0]));
  return isOfLife ? `${row!.needZSLv}转${row!.type_str}` : ItemManager.getItemName(id);
}

export function worthOf(row: RecycleRow): string {
  if (Number(row.getMoney) > 0)
    return `${ItemManager.getItemName(currencyItem(row.moneyType))}${row.getMoney}`;
  const [id, count] = row.getItem?.[0] ?? [];
  return id ? `${ItemManager.getItemName(id)}*${count}` : '';
}

/** Money first, by its kind; then items in the order of their ids. */
export function gainOf(items: Iterable<ItemMsg>): { id: string; count: number }[] {
  // Whole numbers as keys of a record come in rising order, and before all others.
  const money: Record<number, number> = {};
  const things: Record<string, number> = {};
  for (const { id, count } of items) {
    const row = ConfigManager.getData(DataFileName.RecycleData, id);
    if (Number(row?.getMoney) > 0)
      money[row!.moneyType] = (money[row!.moneyType] ?? 0) + row!.getMoney! * count;
    for (const [thing, n] of row?.getItem ?? []) things[thing!] = (things[thing!] ?? 0) + Number(n) * count;
  }
  return [
    ...Object.entries(money).map(([type, sum]) => ({ id: currencyItem(type), count: Math.floor(sum) })),
    ...Object.entries(things).map(([id, count]) => ({ id, count })),
  ];
}
