/** The containers as the server knows them: what is where. Nobody but `ItemManager` changes them. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ItemIndex, ItemType } from '../data/const/items';
import { isEquipment } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { ItemMsg } from '../net/proto/messages';

/** By slot; an empty one holds nothing. */
export type Container = (ItemMsg | undefined)[];

const BAG = ItemIndex.packge;

export const store = {
  containers: [] as (Container | undefined)[],
  /** Occupied slots of the bag, counted once after every change. */
  bagCount: 0,
  /** How often each item was used: before the login, and since. */
  useCounts: new Map<string, number>(),

  clear(): void {
    store.containers = [];
    store.bagCount = 0;
    store.useCounts.clear();
  },
};

/** Some may be used only so often in a life. */
export function noteUse(id: string, count: number): void {
  store.useCounts.set(id, (store.useCounts.get(id) ?? 0) + count);
}

const records = (container: number): ItemMsg[] =>
  store.containers[container]?.filter((item): item is ItemMsg => !!item) ?? [];

export const getItemsInfo = (container: number = BAG): Container | undefined => store.containers[container];
/** The occupied slots in order. */
export const getRealItems = (container: number = BAG): ItemMsg[] => records(container);
export const getItemInfo = (slot: number, container: number = BAG): ItemMsg | null =>
  store.containers[container]?.[slot] ?? null;
export const getItemInfoById = (id: string, container: number = BAG): ItemMsg | null =>
  store.containers[container]?.find((item) => item?.id === id) ?? null;
export const getItemInfoByRealId = (realId: string, container: number = BAG): ItemMsg | null =>
  store.containers[container]?.find((item) => item?.realId === realId) ?? null;

export function getAllItemInfoById(id: string, container: number = BAG): ItemMsg[] | null {
  const found = records(container).filter((item) => item.id === id);
  return found.length ? found : null;
}

export function getAllItemCountById(id: string, container: number = BAG): number {
  let sum = 0;
  for (const item of store.containers[container] ?? []) if (item?.id === id) sum += item.count;
  return sum;
}

export const checkItemEnough = (id: string, count = 1): boolean => getAllItemCountById(id) >= count;

export function getItemsByItemType(type: ItemType, container: number = BAG): ItemMsg[] {
  const table = type === ItemType.Equip ? DataFileName.Equip : DataFileName.Item;
  return records(container).filter(({ id }) => ConfigManager.getData(table, id));
}

export function getGemItemByTypes(types: readonly number[]): ItemMsg[] {
  return records(BAG).filter(({ id }) => {
    const gem = ConfigManager.getGemDataById(id);
    return !!gem && types.includes(Number(gem.gemType));
  });
}
export const getGemItemByType = (type: number): ItemMsg[] => getGemItemByTypes([type]);

export const getAllEquipsToWear = (): ItemMsg[] =>
  [ItemIndex.shenzhuang, ItemIndex.renhun, ItemIndex.equip].flatMap(records);

// ---- room ----

/** Worn equipment of the character window. */
const WORN_SLOTS = 10;

export const getBagMaxCount = (): number =>
  ConfigManager.getGlobalInt('bagInit') + GlobalData.playerData.packExpand;
export const getStorageMax = (): number =>
  ConfigManager.getGlobalInt('storageInit') + GlobalData.playerData.storeExpand;

/** The slots of a container; 0 where it grows as it is filled. */
export function getCountByIndexX(container: number): number {
  if (container === ItemIndex.equip) return WORN_SLOTS;
  if (container === BAG) return getBagMaxCount();
  return container === ItemIndex.storage ? getStorageMax() : 0;
}

export const getBagCount = (): number => store.bagCount;
export const getLeftBagNum = (): number => getBagMaxCount() - store.bagCount;
export const isBagFull = (): boolean => getLeftBagNum() <= 0;

/** Occupied slots, counted now. */
export function getItemCountByIndex(container: number = BAG): number {
  const count = records(container).length;
  if (container === BAG) store.bagCount = count;
  return count;
}

/** Slots to which something is on its way; they count as taken until it is there, or for a few seconds. */
const targets = new Map<string, number>();
const ON_ITS_WAY = 3000;

export const noteTarget = (container: number, slot: number): void =>
  void targets.set(`${container},${slot}`, SvrTimeUtils.clientTime + ON_ITS_WAY);
export const forgetTarget = (container: number, slot: number): void =>
  void targets.delete(`${container},${slot}`);

/** The first free slot; -1 when there is none. */
export function getEmptyIndex(container: number = BAG): number {
  const items = store.containers[container] ?? [];
  const slots = getCountByIndexX(container);
  const isFree = (slot: number) =>
    !((items[slot]?.count ?? 0) > 0) &&
    !((targets.get(`${container},${slot}`) ?? 0) > SvrTimeUtils.clientTime);
  for (let slot = 0; slot < slots; slot++) if (isFree(slot)) return slot;
  return -1;
}

export function setBagItemBindValue(container: number, slot: number, bound: boolean): void {
  const item = getItemInfo(slot, container);
  if (item) item.isBinded = Number(bound);
}

/** Whether equipment of that id would be found in `EquipsData`. */
export { isEquipment };
