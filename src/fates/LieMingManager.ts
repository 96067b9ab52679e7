import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { ItemIndex } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import type { FateEquipment } from '../data/player/records';
import { LanguageConst } from '../data/text/LanguageConst';
import { type Button, host } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg, LiemingEquipResp } from '../net/proto/messages';
import { rest, wait } from '../net/rest';
import { MsgManager } from '../ui/messages/MsgManager';

export type Hole = FateEquipment['equipList'][number];

const BAG = ItemIndex.liemingBagIndex;
const mine = () => GlobalData.playerData.liemingEquipData;
const changed = () => EventCenter.instance.emit(EventType.LIEMING_EQUIP_CHANGED);
const ignore = () => {};

/** 0 counts as 1. */
export const levelOf = ({ strengthenLv }: ItemMsg): number => Math.max(strengthenLv, 1);
const placeOf = (id: string) => ItemManager.getEquipConfigById(id)?.putSpace ?? -1;
const qualityOf = (id: string) => ItemManager.getEquipConfigById(id)?.quality ?? 0;

/**
 * Fate stars: each kind has its own of the twelve holes, counted from 0. They lie in a bag of their own, and are raised with
 * the experience of those that were devoured.
 */
export const LieMingManager = {
  getLieMingExp: (): number => mine().exp,
  setLieMingExp(exp: number): void {
    const before = mine().exp;
    if (before && exp > before) MsgManager.addMsgLog(LanguageConst.pc_getlhexp, exp - before);
    mine().exp = exp;
  },

  /** None counts as locked. */
  getLieMingEquipDataByIndex: (index: number): Hole | undefined => mine().equipList[index],
  setLieMingIndexStatusByIndex(index: number, status: number): void {
    const hole = mine().equipList[index];
    if (hole) hole.status = status;
  },
  setLieMingIndexEquipLvByIndex(index: number, level: number): void {
    const hole = mine().equipList[index];
    if (hole) hole.level = level;
  },
  /** The server tells them whole, after every star that is put on or taken off. */
  takeHoles({ exp, equipList }: LiemingEquipResp): void {
    LieMingManager.setLieMingExp(Number(exp));
    mine().equipList = equipList.map(({ intValue: status, intValue2: level, strValue: itemId }) => {
      return { status, level, itemId };
    });
    changed();
  },

  /** Whether the star would be an improvement in its hole. */
  isBatterLieMingWear(id: string, level = 1): boolean {
    const hole = mine().equipList[placeOf(id)];
    if (hole?.status !== 1) return false;
    if (!hole.itemId) return true;
    const better = qualityOf(id) - qualityOf(hole.itemId);
    return better > 0 || (better === 0 && (level || 1) > hole.level);
  },

  stars: (): ItemMsg[] => ItemManager.getRealItems(BAG),
  /** For an open hole without a star the best one in the bag; the first of equal ones. */
  candidateFor(index: number): ItemMsg | null {
    const hole = mine().equipList[index];
    if (hole?.status !== 1 || hole.itemId) return null;
    const rank = (star: ItemMsg) => 1000 * qualityOf(star.id) + levelOf(star);
    return LieMingManager.stars()
      .filter(({ id }) => placeOf(id) === index)
      .reduce<ItemMsg | null>((best, star) => (best && rank(best) >= rank(star) ? best : star), null);
  },

  step: (id: string, level: number) => ConfigManager.getLieMingCfgByIdLevel(id, level),
  /** What the next level of the star in the hole costs; null when there is none. */
  needOf(index: number): number | null {
    const { itemId, level } = mine().equipList[index] ?? {};
    if (!itemId || !LieMingManager.step(itemId, level! + 1)) return null;
    return LieMingManager.step(itemId, level!)?.exp ?? null;
  },
  canRise(index: number): boolean {
    const need = LieMingManager.needOf(index);
    return need !== null && mine().exp >= need;
  },

  /** Cells of a page of the bag, and of all that are open. */
  get pageSize(): number {
    return Number(ConfigManager.getGameLieMingConstByKey('page_count')) || 1;
  },
  get room(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.attr_lh_bag_page);
  },

  // ---- what the player does ----

  /** Into its own hole. */
  wear(star: ItemMsg): void {
    const held = find(star);
    if (held) NetClient.sendMsg(MsgId.C2S_1833, { ...placeIn(held), intValue3: -1 });
  },
  takeOff(index: number): void {
    const id = mine().equipList[index]?.itemId;
    if (id && !LieMingManager.refusesStars())
      NetClient.sendMsg(MsgId.C2S_1834, { intValue: index, strValue: id });
  },
  rise(index: number, button: Button): void {
    const next = (mine().equipList[index]?.level ?? 0) + 1;
    const risen = ({ strValue: exp }: { readonly strValue: string }) => {
      LieMingManager.setLieMingIndexEquipLvByIndex(index, next);
      LieMingManager.setLieMingExp(Number(exp));
      changed();
    };
    NetClient.ask(MsgId.C2S_1830, { intValue: index }, risen, button);
  },
  open(index: number): void {
    NetClient.ask(MsgId.C2S_1831, { intValue: index }, () => {
      LieMingManager.setLieMingIndexStatusByIndex(index, 1);
      changed();
    });
  },

  /** A locked star is never devoured. */
  lock(star: ItemMsg, on: boolean): void {
    setLock(star, on, changed);
  },
  devour(star: ItemMsg): void {
    const held = find(star);
    if (held && !held.isBinded) eat(String(held.currentIndexY), ignore);
  },
  /** All that are not locked. The server would take those, too, that are better than what is worn: they are locked meanwhile. */
  devourAll(...buttons: readonly Button[]): void {
    const wake = rest(...buttons);
    const unlock = () => LieMingManager.unlock(wake);
    const secure = (isSafe: boolean) => {
      const better = LieMingManager.stars().filter(
        (star) => !star.isBinded && LieMingManager.isBatterLieMingWear(star.id, levelOf(star)),
      );
      if (!isSafe) unlock();
      else if (better.length) {
        host.storage.set(securedBy(), [...secured(), ...better.map(({ realId }) => realId)].join());
        lockAll(better, true, secure);
      } else eat('', unlock);
    };
    endDevouring = wait(() => {
      endDevouring = null;
    });
    // With its answer all has arrived that was picked up before.
    NetClient.ask(MsgId.C2S_1832, null, () => secure(true), unlock);
  },
  unlock(done = ignore): void {
    endDevouring?.();
    const ids = secured();
    const stars = LieMingManager.stars().filter(({ realId }) => ids.includes(realId));
    lockAll(stars, false, (isDone) => {
      if (isDone) host.storage.remove(securedBy());
      done();
    });
  },
  /** The line was lost while all were devoured: he is back, or has logged in again. */
  recover(): void {
    endDevouring?.();
    // With its answer the bag is there.
    if (secured().length) NetClient.ask(MsgId.C2S_1832, null, () => LieMingManager.unlock());
  },
  /** Whoever comes into the bag while all are devoured would be devoured, too. */
  refusesStars(): boolean {
    const isBusy = endDevouring !== null;
    if (isBusy) MsgManager.showErrorText('正在吞噬命格，请稍候');
    return isBusy;
  },
};

/** Until it is called no star may join the others. */
let endDevouring: (() => void) | null = null;
/** Where the device keeps which stars are locked only until then: the page may be loaded anew meanwhile. */
const securedBy = () => `securedFates${GlobalData.selfId}`;
const secured = (): string[] => host.storage.get(securedBy())?.split(',') ?? [];

/** Where the star lies now: the bag may have been tidied since it was shown. */
const find = ({ realId }: ItemMsg) => ItemManager.getItemInfoByRealId(realId, BAG);
const placeIn = ({ currentIndexX, currentIndexY, realId }: ItemMsg) => {
  return { intValue: currentIndexX, intValue2: currentIndexY, strValue: realId };
};

function setLock(star: ItemMsg, on: boolean, done: (isDone: boolean) => void): void {
  const held = find(star);
  if (!held) {
    done(false);
    return;
  }
  const locked = () => {
    const { currentIndexY } = find(star) ?? held;
    ItemManager.setBagItemBindValue(BAG, currentIndexY, on);
    done(true);
  };
  NetClient.ask(MsgId.C2S_1835, { ...placeIn(held), intValue3: Number(on) }, locked, () => done(false));
}

function lockAll(stars: readonly ItemMsg[], on: boolean, done: (isDone: boolean) => void): void {
  const answers: boolean[] = [];
  for (const star of stars) {
    setLock(star, on, (isDone) => {
      answers.push(isDone);
      if (answers.length === stars.length) done(answers.every(Boolean));
    });
  }
  if (!stars.length) done(true);
}

function eat(slot: string, done: () => void): void {
  const eaten = ({ strValue }: { strValue: string }) => {
    LieMingManager.setLieMingExp(Number(strValue));
    changed();
    done();
  };
  NetClient.ask(MsgId.C2S_1827, { intValue: 0, strValue: slot }, eaten, done);
}
