/** What the player does with an item. All of it is a request: the containers change only when the server says so. */
import { ItemConst, ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { itemRow } from '../data/itemRows';
import { isGrownFor, suitsJob } from '../data/needs';
import { GlobalData } from '../data/player/GlobalData';
import { getSkillCfgByJob } from '../data/skillRows';
import { LanguageConst } from '../data/text/LanguageConst';
import { useless } from '../data/use';
import { CDManager } from '../kit/CDManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { rooms } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { wait } from '../net/rest';
import { CmdUtils } from '../ui/CmdUtils';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { type AnyItemRow, getItemConfigById } from './lookup';
import {
  getAllItemCountById,
  getEmptyIndex,
  getItemInfo,
  getItemInfoById,
  getItemInfoByRealId,
  getRealItems,
  noteTarget,
  noteUse,
  store,
} from './store';

type ItemRow = NonNullable<ReturnType<typeof getItemConfigById>>;
const BAG = ItemIndex.packge;
const NONE_LEFT = '物品数量不足';
const me = () => GlobalData.playerData;

// ---- using ----

/** Why it cannot be used now, or null. */
export function checkCanUseItem(id: string): string | null {
  if (!getItemInfoById(id)) return NONE_LEFT;
  return CDManager.isEnd(cdGroup(id)) ? null : '冷却时间未到';
}

const cdGroup = (id: string) => getItemConfigById(id)?.useCD || id;

/** Whether the player is offered to use it. */
export function isUsable(id: string): boolean {
  const row = getItemConfigById(id);
  return !!row && (row.canUse !== 0 || !!row.openType?.length);
}

/** `showErr`: the player has asked for it himself, and is told why it does not go. */
export function useItem(item: ItemMsg, count = item.count, showErr = true): void {
  const row = getItemConfigById(item.id);
  if (!row) return;
  const refusal =
    (isUsable(item.id) ? null : '该物品不能直接使用') ??
    checkCanUseItem(item.id) ??
    wrongLevel(row) ??
    (isUsedUp(row) ? useless.usedUp : null);
  if (refusal) {
    if (showErr) MsgManager.showErrorText(refusal);
    return;
  }
  if (row.openType?.length) open(row.openType, item);
  else if (row.batchUseAttr) useMany(item, count, row);
  else ask(row, () => sendUseItem(item));
}

function wrongLevel(row: ItemRow): string | null {
  const { needLv } = row;
  if (!isGrownFor({ needLv }, me())) return format('人物达到%d级可使用', needLv);
  return isOutgrown(row) ? '超出使用等级' : null;
}
const isOutgrown = ({ maxLevel }: ItemRow) => !!maxLevel && maxLevel < me().level;

/** Some things can be used only so often in a life. */
export const isUsedUp = ({ itemId, foreverTimes }: ItemRow): boolean =>
  Number(foreverTimes) > 0 && (store.useCounts.get(itemId) ?? 0) >= foreverTimes!;

/** Command, parameter and more of it. */
function open(way: readonly string[], item: ItemMsg): void {
  const [kind, name, more] = way;
  const isWindow = kind === 'open' || kind === 'opennobag';
  if (isWindow && !more) LayerManager.instance.showDlg(name!, item);
  else CmdUtils.doCmd(way);
}

function useMany(item: ItemMsg, count: number, row: ItemRow): void {
  sendUseMany(item, count, '', () => {
    if (row.useAttr?.[0] !== 'M_ChongZhi') return;
    const amount = Number(row.useAttrPars?.[0]) * count * 100;
    LayerManager.instance.showDlg(DialogName.HBRechargeSuccessDlg, amount);
  });
}

const HIDDEN_MAP = "您成功开启了隐藏地图，刷新高等级首领BOSS</n><color='#00FF00'>时限2小时<color>";

/** Some effects want a question first, or a guild. */
function ask({ useAttr, useAttrPars }: ItemRow, use: () => void): void {
  for (const effect of useAttr ?? []) {
    if (effect === 'M_FamliyLIBAOXG' && !me().hasGuild) {
      MsgManager.showError('family_25');
      return;
    }
    if (effect === 'M_TianJiaSpendItem') {
      const [kind, price] = useAttrPars ?? [];
      const [text, owned] =
        kind === 'spendMoney'
          ? [LanguageConst.use_buy_item2, me().allMoney]
          : [LanguageConst.use_buy_item1, me().allGold];
      PopManager.showPop(format(text, owned < Number(price) ? '#ff0000' : '#00ff00', price), use);
      return;
    }
    if (effect === 'M_MapInto') {
      PopManager.showPop(HIDDEN_MAP, use);
      return;
    }
  }
  use();
}

/** By thing: how many are being used, of which the server has not told yet. */
const inUse = new Map<string, number>();

/** So many of a stack, or what is left of it: then a call that says that the answer is there. */
function begin({ realId, count }: ItemMsg, wanted: number): [count: number, end: () => void] | null {
  const used = inUse.get(realId) ?? 0;
  const taken = Math.min(wanted, count - used);
  if (!(taken > 0)) return null;
  inUse.set(realId, used + taken);
  const end = wait(() => {
    const rest = inUse.get(realId)! - taken;
    if (rest) inUse.set(realId, rest);
    else inUse.delete(realId);
  });
  return [taken, end];
}

/** Uses several at once; `choice` is what the player takes of an item that offers several things. */
export function sendUseMany(item: ItemMsg, count: number, choice = '', then: () => void = () => {}): void {
  const there = present(item);
  const use = there && begin(there, count);
  if (!use) return;
  const [intValue3, end] = use;
  const { currentIndexX: intValue, currentIndexY: intValue2 } = there;
  const used = () => {
    end();
    noteUse(item.id, intValue3);
    then();
  };
  NetClient.ask(MsgId.C2S_306, { intValue, intValue2, intValue3, strValue: choice }, used, end);
}

/** The record as it is now: the player may have tidied his bag since he saw it. */
const present = ({ realId, currentIndexX }: ItemMsg) => getItemInfoByRealId(realId, currentIndexX);

/** `portions` is for red packets alone. */
export function sendUseItem({ id, ...item }: ItemMsg, portions?: number): void {
  const there = present({ id, ...item });
  const use = there && begin(there, 1);
  if (!use) return;
  const [, end] = use;
  const values = { ...place(there), strValue2: String(portions ?? '') };
  const time = Number(getItemConfigById(id)?.useCDPars);
  const used = () => {
    end();
    noteUse(id, 1);
    if (!time) return;
    const group = cdGroup(id);
    CDManager.setCd(group, time);
    EventCenter.instance.emit(EventType.ITEM_CD, id, group);
  };
  NetClient.ask(MsgId.C2S_302, values, used, end);
}

/** Stones that carry the player away have a way of their own. */
const stones: Readonly<Record<string, () => void>> = {
  [ItemConst.RandomItemId]: () => rooms.control.transferByRandom(),
  [ItemConst.GoHomeItemId]: () => rooms.control.transfer2Home(),
};

export function try2UseItem(item: ItemMsg, count?: number, showErr = true): void {
  if (!itemRow(item.id)) return;
  if (stones[item.id]) stones[item.id]!();
  else useItem(item, count, showErr);
}

export function try2UseItemById(id: string, container: number = BAG): void {
  if (stones[id]) stones[id]!();
  else useItemById(id, container);
}

export function useItemById(id: string, container: number = BAG): void {
  const item = getItemInfoById(id, container);
  if (item) useItem(item);
  else MsgManager.showErrorText(NONE_LEFT);
}

/** Experience pills. */
export const isAutoUseDan = (typeTwo: number | null | undefined): boolean =>
  [2215, 3000, 3004].includes(Number(typeTwo));

export function checkAutoUseExp(): void {
  for (const item of getRealItems()) {
    if (isAutoUseDan(getItemConfigById(item.id)?.typeTwo)) useItem(item, undefined, false);
  }
}

// ---- wearing, moving, parting with it ----

const place = ({ currentIndexX, currentIndexY, realId }: ItemMsg) => ({
  intValue: currentIndexX,
  intValue2: currentIndexY,
  strValue: realId,
});

export function putOnEquip(item: ItemMsg): void {
  const there = present(item);
  if (there) NetClient.sendMsg(MsgId.C2S_303, { ...place(there), intValue3: -1 });
}
export function takeOffEquip(item: ItemMsg): void {
  const there = present(item);
  if (there) NetClient.sendMsg(MsgId.C2S_304, place(there));
}

export function itemSplit(item: ItemMsg, count: number): void {
  const there = present(item);
  if (there) NetClient.sendMsg(MsgId.C2S_311, { ...place(there), intValue3: count });
}

/** Into a slot of the container, else into its first free one. Out of the storage the server chooses. */
export function movePosition(item: ItemMsg, container: number, slot = -1, fromStorage = false): void {
  const { realId, currentIndexX, currentIndexY } = item;
  const indexY = fromStorage || slot >= 0 ? slot : getEmptyIndex(container);
  if (indexY < 0 && !fromStorage) {
    MsgManager.showErrorText('目标格子已满');
    return;
  }
  noteTarget(container, indexY);
  const target = fromStorage ? { indexX: BAG, indexY: -1 } : { indexX: container, indexY };
  NetClient.sendMsg(MsgId.C2S_312, { realId, currentIndexX, currentIndexY, ...target });
}

/** Parts with the very item that the player saw, wherever it lies by now. */
export function sendDelItem(item: ItemMsg, count = item.count): void {
  const there = present(item);
  if (there) NetClient.sendMsg(MsgId.C2S_313, { ...place(there), intValue3: Math.min(count, there.count) });
}

interface Dropped {
  readonly posX: number;
  readonly posY: number;
  readonly itemId: string;
  /** Of whoever knows the very item: another one may lie in its slot by now. */
  readonly realId?: string;
}

/** Asks first for what is bound, and for how many of a stack. */
export function dropDelete({ posX, posY, itemId, realId }: Dropped): void {
  const item = realId ? getItemInfoByRealId(realId, posX) : getItemInfo(posY, posX);
  const row = itemRow(itemId);
  if (item?.id !== itemId || !row) return;
  if (!row.discard) {
    MsgManager.showError('e_item21');
    return;
  }
  const drop = () => {
    if (item.count > 1) LayerManager.instance.showDlg(DialogName.ItemDropPop, item);
    else sendDelItem(item);
  };
  if (item.isBinded === 1) PopManager.showPop(LanguageConst.bag_del, drop);
  else drop();
}

// ---- what an item is good for ----

/** The title or the clothes that it grants are the player's already. */
export const checkIsHaveTitle = (id: string): boolean => !!ownLook(id);
/** The title or fashion that an item brings, as the player has it: null when he has not, undefined where it brings none. */
function ownLook(id: string) {
  const row = getItemConfigById(id);
  const [effect] = row?.useAttr ?? [];
  const granted = row?.useAttrPars?.[0] ?? '';
  if (effect === 'M_TianJiaChengHao') return me().getTitle(granted);
  return effect === 'M_TianJiaShiZhuang' ? me().getFashion(granted) : undefined;
}
/** It brings a look that is not his for good yet: the first one is for himself. */
export function bringsNewLook(id: string): boolean {
  const own = ownLook(id);
  return own !== undefined && (!own || own.invaildTime > 0);
}

/** "Look here": on its cell, and on the menu that leads to the bag. */
export function isShowRed(id: string): boolean {
  const row = getItemConfigById(id);
  if (row?.showPoint !== 1) return false;
  return isGrownFor(row, me()) && !isOutgrown(row) && isCanuseSkillBook(row);
}

/** Whether a skill book teaches this player something now; all other items pass. */
export function isCanuseSkillBook(row: AnyItemRow): boolean {
  if (row.typeMain !== ItemConst.SKILL_BOOK_TYPE || row.typeTwo !== ItemConst.SKILL_BOOK_TYPE2) return true;
  if (!suitsJob(row, me())) return false;
  const { job, skillInfo } = me();
  const [index, teaches] = ('useAttrPars' in row && row.useAttrPars) || [];
  const skill = getSkillCfgByJob(job, Number(index));
  if (!skill) return true;
  const known = skillInfo.get(String(skill.id));
  if (!known) return Number(teaches) === 1;
  const { maxLv, lvUpCost, lvUpCostPars } = known.model;
  if (known.lv >= Number(maxLv)) return false;
  return (lvUpCost ?? []).every((cost: string, i: number) => {
    const [what, amount] = [lvUpCostPars?.[i]].flat();
    if (cost === 'spendShuLianDu') return known.exp >= Number(what);
    return cost !== 'spendItem' || getAllItemCountById(String(what)) >= Number(amount);
  });
}
