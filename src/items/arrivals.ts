/** What follows when something comes into the bag: the notice, the offer to use or wear it, and recycling when it is full. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ItemIndex } from '../data/const/items';
import { MsgType } from '../data/const/messages';
import { DialogName } from '../data/DialogName';
import { isEquipment, itemRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { LinkList } from '../kit/LinkList';
import { MyLog } from '../kit/MyLog';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { LayerManager } from '../ui/LayerManager';
import { paint } from '../ui/markup/HtmlUtils';
import { getItemRichName } from '../ui/markup/itemName';
import { MsgManager } from '../ui/messages/MsgManager';
import { checkIsHaveTitle, isAutoUseDan, isCanuseSkillBook, isUsedUp, useItem } from './actions';
import { testBetterWearEquip } from './betterEquip';
import { HBManager } from './HBManager';
import { getItemConfigById } from './lookup';
import { getItemInfoByRealId, getLeftBagNum, getRealItems } from './store';

const EVERY_JOB = 3;
/** With so many free slots or fewer the bag recycles by itself. */
const NEARLY_FULL = 6;
/** Main types below it are equipment. */
const NO_EQUIPMENT = 20;

/** Rewards that an animation has yet to show: no notice and no offer before it has ended. */
const delayed = new Map<string, { count: number; hasCome: boolean }>();
/** What is offered one after the other in `NewItemDlg`, by its own id: how many there are is seen when its turn comes. */
let waiting = new LinkList<string>();

export function clearArrivals(): void {
  delayed.clear();
  waiting = new LinkList();
  recyclesUntil = 0;
  sold.clear();
}

function notice(id: string, count: number): void {
  MsgManager.showMsg(`${LanguageConst.pc_getitem}${getItemRichName(id)}*${count}`, MsgType.RIGHT_BOTTOM);
}

/** More of an item has come. True when it was used at once. */
export function getNewItem(item: ItemMsg, count = item.count): boolean {
  const entry = delayed.get(item.id);
  if (!entry) notice(item.id, count);
  else if (entry.count === count) entry.hasCome = true;
  const usesPills = SetManager.getConfigVal(UserConfigConst.autoUseExp, 0) === 1;
  if (
    !usesPills ||
    item.currentIndexX !== ItemIndex.packge ||
    !isAutoUseDan(getItemConfigById(item.id)?.typeTwo)
  )
    return false;
  useItem(item, undefined, false);
  return true;
}

// ---- offers ----

const isWaiting = ({ realId }: ItemMsg) => !!waiting.findByFun((other) => other === realId);

/** Better equipment is offered to be worn. */
export function addEquip2Use(item: ItemMsg): void {
  if (!isEquipment(item.id) || isWaiting(item) || item.currentIndexX !== ItemIndex.packge) return;
  const better = testBetterWearEquip(item);
  if (better && better[0] !== false) offer(item);
}

/** Other things are offered to be used, when their row says so and the player can. */
export function checkItemCanPop(item: ItemMsg): void {
  if (isEquipment(item.id) || isWaiting(item) || item.currentIndexX !== ItemIndex.packge) return;
  const row = getItemConfigById(item.id);
  const use = ConfigManager.getData(DataFileName.ItemUseData, item.id);
  if (!row || !use || checkIsHaveTitle(item.id) || !isCanuseSkillBook(row)) return;
  const { level, job } = GlobalData.playerData;
  if (level < Number(use.minlevel) || (use.level && use.level < level)) return;
  if (use.master !== EVERY_JOB && use.master !== job) return;
  if (item.count < Number(use.limitCount)) return;
  if (isUsedUp(row)) return;

  const shown = LayerManager.instance.getDlgInfo(DialogName.NewItemDlg);
  const isShown = LayerManager.instance.isOpened(DialogName.NewItemDlg);
  if (isShown && shown?.openParams?.realId === item.realId)
    EventCenter.instance.emit(EventType.ITEM_QUICKUSE_REFRESH);
  else offer(item);
}

/** Equipment puts itself on: it does not wait behind what waits for the player's hand. */
function offer(item: ItemMsg): void {
  const windows = LayerManager.instance;
  const window = windows.isOpened(DialogName.NewItemDlg) ? windows.getDlgInfo(DialogName.NewItemDlg) : null;
  const shown: ItemMsg | null = window?.openParams ?? null;
  if (shown && !isEquipment(shown.id) && isEquipment(item.id)) {
    waiting.push(shown.realId);
    // It may still be loading.
    window!.openParams = item;
    windows.showDlg(DialogName.NewItemDlg, item);
    return;
  }
  waiting.push(item.realId);
  showNext2UseItemOrEquip();
}

/** The window asks for the next one when it closes. True while one is open. */
export function showNext2UseItemOrEquip(): ItemMsg | boolean {
  if (!waiting.size()) return false;
  const windows = LayerManager.instance;
  if (windows.isOpened(DialogName.NewItemDlg)) return true;
  if (windows.isReading()) {
    windows.whenFree(showNext2UseItemOrEquip);
    return false;
  }
  // What has left the bag meanwhile needs no offer any more.
  waiting.forEachAndDel((realId) => !!getItemInfoByRealId(realId));
  const idOf = (realId: string) => getItemInfoByRealId(realId)!.id;
  const isReady = (realId: string) => !delayed.has(idOf(realId));
  const first =
    waiting.findByFun((realId) => isReady(realId) && isEquipment(idOf(realId))) ?? waiting.findByFun(isReady);
  const next = first && getItemInfoByRealId(first);
  if (!next) return false;
  waiting.forEachAndDel((realId) => realId !== first, 1);
  windows.showDlg(DialogName.NewItemDlg, next);
  return next;
}

/** 1: the level has changed, 2: the map. */
export function checkItemUseByType(kind: number): void {
  for (const item of getRealItems()) {
    const use = ConfigManager.getData(DataFileName.ItemUseData, item.id);
    if ((kind === 1 ? use?.levelUpCheck : use?.crossMapCheck) === 1) checkItemCanPop(item);
  }
}

export function addDelayUseItem(id: string, count: number): void {
  const entry = delayed.get(id);
  if (entry) entry.count += count;
  else delayed.set(id, { count, hasCome: false });
}

export function removeDelayUseItem(id: string, count: number): void {
  const entry = delayed.get(id);
  if (!entry) return;
  if (entry.count > count) entry.count -= count;
  else {
    delayed.delete(id);
    if (entry.hasCome) notice(id, count);
  }
  showNext2UseItemOrEquip();
}

// ---- recycling ----

/** Until then the answer to the last request is awaited: the same things must not be sent twice. */
let recyclesUntil = 0;
const PATIENCE = 5000;
/** The answer may come before the bag has changed. */
const sold = new Set<string>();

/** Turns what is of no use into money when the bag is nearly full, and the player wants it so. */
export function checkRecycleEquip(): void {
  const { getConfigVal } = SetManager;
  if (SvrTimeUtils.clientTime < recyclesUntil) return;
  if (getLeftBagNum() > NEARLY_FULL || getConfigVal(UserConfigConst.autoRecycling, 0) !== 1) return;
  const sparesOne = getConfigVal(UserConfigConst.prioritizeRecyclingHB, 1) === 1;
  const spared = new Set<string>();
  const list = getRealItems().filter((item) => {
    const row = itemRow(item.id);
    if (!row || sold.has(item.realId) || (row.typeMain < NO_EQUIPMENT && testBetterWearEquip(item)))
      return false;
    if (!SetManager.checkNeedRecyle(row.itemId)[1]) return false;
    if (!sparesOne || !HBManager.checkIsHBEquip(item.id) || spared.has(item.id)) return true;
    spared.add(item.id);
    return false;
  });
  if (!list.length) return;
  MyLog.log('自动回收');
  const places = list.map(({ realId, currentIndexX, currentIndexY }) => ({
    strValue: realId,
    intValue: currentIndexX,
    intValue2: currentIndexY,
  }));
  recyclesUntil = SvrTimeUtils.clientTime + PATIENCE;
  const rest = () => {
    recyclesUntil = 0;
  };
  // More may have come meanwhile.
  const again = () => {
    rest();
    for (const { realId } of list) sold.add(realId);
    const count = list.reduce((sum, item) => sum + item.count, 0);
    MsgManager.showMsg(`${paint('#00df00', '自动回收：')}${count}件物品`, MsgType.RIGHT_BOTTOM);
    checkRecycleEquip();
  };
  NetClient.ask(MsgId.C2S_681, { list: places }, again, rest);
}
