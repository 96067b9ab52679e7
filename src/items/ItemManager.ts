import { NET_ATT } from '../data/attr/NetAtt';
import { ENTER_GAME_CONTAINERS, ItemAction, ItemIndex, ItemPlace } from '../data/const/items';
import { GameUtils } from '../data/GameUtils';
import { equipRow, isEquipment, itemColor, itemIcon, itemRow } from '../data/itemRows';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType, type ItemChange } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { Singleton } from '../kit/Singleton';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type {
  EquipChangeResp,
  InitItemsResp,
  ItemChangeResp,
  ItemMsg,
  LoginRes2,
} from '../net/proto/messages';
import { getItemRichName } from '../ui/markup/itemName';
import { ThingManager } from '../world/things/ThingManager';
import * as actions from './actions';
import * as arrivals from './arrivals';
import { testBetterWearEquip } from './betterEquip';
import * as lookup from './lookup';
import * as query from './store';
import { type Container, store } from './store';

const BAG = ItemIndex.packge;
/** Where a change comes from: one that is told twice, and one that brings no notices and offers. */
const IGNORED = 4;
const SILENT = 5;
const ARMOURS = [15, 16, 17, 18, 19];
/** Seconds until a container that did not come is asked for again, and how often. */
const AGAIN = 3;
const TRIES = 5;
/** Whoever walks over a container must not walk over millions of empty slots. */
const MOST_SLOTS = 10_000;

/** What is worn there is seen on the character. */
function isSeen(container: number, slot: number): boolean {
  if (container === ItemIndex.peishiEquip)
    return slot === ItemPlace.PLACE_HAT || slot === ItemPlace.PLACE_SHIELD;
  return ARMOURS.includes(container) && (slot === ItemPlace.WEAPON || slot === ItemPlace.CLOTHES);
}

/**
 * Everything that the player owns as items, as the server knows it. Views read it and draw anew on `ITEM_CHANGE`; what the
 * player does with an item is a request, and comes back as a change.
 */
export class ItemManager extends Singleton {
  // What the tables say of an id
  static readonly isEquipment = isEquipment;
  static readonly getCfgById = itemRow;
  static readonly getEquipConfigById = equipRow;
  static readonly getItemConfigById = lookup.getItemConfigById;
  static readonly getItemConfigByIdAndType = lookup.getItemConfigByIdAndType;
  static readonly getItemName = lookup.getItemName;
  static readonly getItemRichName = getItemRichName;
  static readonly getXunBaoItemRichName = lookup.getXunBaoItemRichName;
  static readonly getItemColor = itemColor;
  static readonly getItemIcon = itemIcon;
  static readonly getResId = lookup.getResId;
  static readonly isVirtualItem = lookup.isVirtualItem;
  static readonly getValyeByJob = lookup.getValyeByJob;

  // What is where; the container is the bag unless given
  static readonly getItemsInfo = query.getItemsInfo;
  static readonly getRealItems = query.getRealItems;
  static readonly getItemInfo = query.getItemInfo;
  static readonly getItemInfoById = query.getItemInfoById;
  static readonly getItemInfoByRealId = query.getItemInfoByRealId;
  static readonly getAllItemInfoById = query.getAllItemInfoById;
  static readonly getAllItemCountById = query.getAllItemCountById;
  static readonly checkItemEnough = query.checkItemEnough;
  static readonly getItemsByItemType = query.getItemsByItemType;
  static readonly getGemItemByType = query.getGemItemByType;
  static readonly getGemItemByTypes = query.getGemItemByTypes;
  static readonly getAllEquipsToWear = query.getAllEquipsToWear;
  static readonly getCountByIndexX = query.getCountByIndexX;
  static readonly getBagMaxCount = query.getBagMaxCount;
  static readonly getStorageMax = query.getStorageMax;
  static readonly getBagCount = query.getBagCount;
  static readonly getLeftBagNum = query.getLeftBagNum;
  static readonly isBagFull = query.isBagFull;
  static readonly getItemCountByIndex = query.getItemCountByIndex;
  static readonly getEmptyIndex = query.getEmptyIndex;
  static readonly setBagItemBindValue = query.setBagItemBindValue;

  // What the player does
  static readonly useItem = actions.useItem;
  static readonly sendUseItem = actions.sendUseItem;
  static readonly sendUseMany = actions.sendUseMany;
  static readonly try2UseItem = actions.try2UseItem;
  static readonly try2UseItemById = actions.try2UseItemById;
  static readonly useItemById = actions.useItemById;
  static readonly isUsable = actions.isUsable;
  static readonly checkCanUseItem = actions.checkCanUseItem;
  static readonly checkAutoUseExp = actions.checkAutoUseExp;
  static readonly putOnEquip = actions.putOnEquip;
  static readonly takeOffEquip = actions.takeOffEquip;
  static readonly itemSplit = actions.itemSplit;
  static readonly movePosition = actions.movePosition;
  static readonly sendDelItem = actions.sendDelItem;
  static readonly dropDelete = actions.dropDelete;
  static readonly isShowRed = actions.isShowRed;
  static readonly isCanuseSkillBook = actions.isCanuseSkillBook;
  static readonly checkIsHaveTitle = actions.checkIsHaveTitle;
  static readonly bringsNewLook = actions.bringsNewLook;
  static readonly isAutoUseDan = actions.isAutoUseDan;
  static readonly testBetterWearEquip = testBetterWearEquip;
  static readonly checkItemUseByType = arrivals.checkItemUseByType;
  static readonly checkRecycleEquip = arrivals.checkRecycleEquip;

  readonly addDelayUseItem = arrivals.addDelayUseItem;
  readonly removeDelayUseItem = arrivals.removeDelayUseItem;
  readonly checkItemCanPop = arrivals.checkItemCanPop;
  readonly showNext2UseItemOrEquip = arrivals.showNext2UseItemOrEquip;

  #tries = 0;
  #timer: number | null = null;

  get itemsInfo(): readonly (Container | undefined)[] {
    return store.containers;
  }
  get itemUseCountMap(): ReadonlyMap<string, number> {
    return store.useCounts;
  }

  override destroy(): void {
    if (this.#timer !== null) TimeManager.clearTimer(this.#timer);
    store.clear();
    arrivals.clearArrivals();
  }

  /** Of items with a limit for good the first number counts, of others the second. */
  setItemUserInfo({ itemUseCount }: LoginRes2): void {
    for (const { strValue: id, intValue, intValue2 } of itemUseCount) {
      const isForGood = Number(lookup.getItemConfigById(id)?.foreverTimes) > 0;
      store.useCounts.set(id, isForGood ? intValue : intValue2);
    }
  }

  /** A container whole. */
  initItemInfo({ weidu, itemList }: InitItemsResp): void {
    const before = query.getRealItems(weidu);
    store.containers[weidu] = [];
    for (const item of itemList) this.#put(item);
    // After a lost line something may be gone, too.
    if ([...before, ...itemList].some((item) => isSeen(item.currentIndexX, item.currentIndexY))) this.#wear();
    if (weidu === BAG) query.getItemCountByIndex();
    EventCenter.instance.emit(EventType.ITEM_CHANGE);
  }

  /** One that did not come is asked for again: without its bag a character can do nothing, and worse pieces would be put on. */
  initFailed(code: number): void {
    EventCenter.instance.emit(EventType.ITEM_BAG_INIT, code, null);
    if (this.#timer !== null || this.#tries >= TRIES) return;
    this.#tries++;
    this.#timer = TimeManager.doOnce(() => {
      this.#timer = null;
      for (const container of ENTER_GAME_CONTAINERS) {
        if (!store.containers[container]) NetClient.sendMsg(MsgId.C2S_310, { intValue: container });
      }
    }, AGAIN);
  }

  itemChange({ source, deleteList, addList, updateList }: ItemChangeResp): void {
    if (source === IGNORED) return;
    const bagBefore = store.bagCount;
    store.containers[ItemIndex.xunBaoStoreIndex] ??= [];
    const changes: Record<string, ItemChange> = {};
    const note = (id: string, posX: number, action: ItemAction, count?: number) => {
      changes[id] = { itemId: id, posX, action, count };
    };
    /** What has come, and how much of it: told and offered when everything is in its place. */
    const gained: (readonly [item: ItemMsg, count: number, isNew: boolean])[] = [];
    const offered: ItemMsg[] = [];
    let wearChanged = false;
    const touch = (container: number, slot: number) => {
      wearChanged ||= isSeen(container, slot);
    };

    for (const { intValue: container, intValue2: slot } of deleteList) {
      const items = store.containers[container];
      if (!items) continue;
      if (items[slot]) note(items[slot].id, container, ItemAction.item_change_del);
      items[slot] = undefined;
      touch(container, slot);
    }
    for (const item of addList) {
      this.#put(item);
      gained.push([item, item.count, true]);
      note(item.id, item.currentIndexX, ItemAction.item_change_add);
      touch(item.currentIndexX, item.currentIndexY);
    }

    for (const item of updateList) {
      const { id, currentIndexX: from, currentIndexY: slot, indexX: to, indexY: target = 0 } = item;
      if (to !== undefined && from === BAG && to !== BAG) note(id, BAG, ItemAction.item_change_index);
      if (to === BAG && from !== BAG) note(id, from, ItemAction.item_change_add);
      if (to === undefined || (to === from && target === slot)) {
        const before = query.getItemInfo(slot, from);
        const more = item.count - (before?.count ?? 0);
        if (more) note(id, from, ItemAction.item_change_count, more);
        // Of a container that has not come nobody knows how much of the pile is new.
        if (before && more > 0) gained.push([item, more, false]);
      }
      touch(from, slot);
      if (to !== undefined) {
        // Something else may lie there by now: the other one of an exchange, or what has just come.
        if (query.getItemInfo(slot, from)?.realId === item.realId) delete store.containers[from]![slot];
        item.currentIndexX = to;
        item.currentIndexY = target;
        touch(to, target);
        if (from === ItemIndex.storage && to === BAG && !isSeen(to, target)) offered.push(item);
      }
      this.#put(item);
    }

    query.getItemCountByIndex();
    if (wearChanged) this.#wear();
    if (source !== SILENT) for (const [item, count, isNew] of gained) this.#arrive(item, count, isNew);
    for (const item of offered) arrivals.addEquip2Use(item);
    if (store.bagCount !== bagBefore) arrivals.checkRecycleEquip();
    if (GlobalConfig.debugStopDispatchItemChange) return;
    EventCenter.instance.emit(EventType.ITEM_CHANGE, changes, wearChanged);
    if (updateList.some((item) => item.currentIndexX === ItemIndex.storage))
      EventCenter.instance.emit(EventType.STORAGE_CHANGE, updateList);
  }

  /** What other players on the map wear; `realId` is the id of the equipment here. */
  static doWearAndTakeOffCloth({ playerId, weidu, space, realId: id }: EquipChangeResp): void {
    const data = ThingManager.instance.getThingBase(playerId)?.getData();
    if (!data || weidu !== ItemIndex.renhun) return;
    wear(data, space, id, data.getNumber(NET_ATT.net_gender), data.getNumber(NET_ATT.net_job));
    rooms.world.updateThingModel(data);
  }

  #arrive(item: ItemMsg, count: number, isNew: boolean): void {
    if (arrivals.getNewItem(item, count)) return;
    if (isNew) arrivals.addEquip2Use(item);
    arrivals.checkItemCanPop(item);
  }

  #put(item: ItemMsg): void {
    if (!(item.currentIndexY >= 0 && item.currentIndexY < MOST_SLOTS)) {
      MyLog.error('no container has such a slot:', item.currentIndexX, item.currentIndexY);
      return;
    }
    query.forgetTarget(item.currentIndexX, item.currentIndexY);
    (store.containers[item.currentIndexX] ??= [])[item.currentIndexY] = item;
  }

  #wear(): void {
    const { netData, gender, job } = GlobalData.playerData;
    for (const slot of [ItemPlace.WEAPON, ItemPlace.CLOTHES]) {
      wear(netData, slot, query.getItemInfo(slot, ItemIndex.renhun)?.id ?? '', gender, job);
    }
    rooms.world.updateThingModel(netData);
  }
}

function wear(
  data: typeof GlobalData.playerData.netData,
  slot: number,
  id: string,
  gender: number,
  job: number,
): void {
  const model = id ? lookup.getResId(id, gender, job) : 0;
  if (slot === ItemPlace.WEAPON) data.setValue(NET_ATT.net_weapon_res, model);
  else if (slot === ItemPlace.CLOTHES)
    data.setValue(NET_ATT.net_cloth_res, model || GameUtils.getDefaultModelRes(gender));
}
