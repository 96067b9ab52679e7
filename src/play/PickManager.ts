import { NET_ATT } from '../data/attr/NetAtt';
import { AUTOMOVE_TYPE } from '../data/const/ThingConst';
import { GlobalData } from '../data/player/GlobalData';
import { isBagFull } from '../items/store';
import { EventCenter } from '../kit/EventCenter';
import { EventType, type PickedUp } from '../kit/EventType';
import { randomNum } from '../kit/numbers';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { AudioManager, SoundName } from '../settings/AudioManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { MsgManager } from '../ui/messages/MsgManager';
import type { ThingItem } from '../world/things/ThingItem';
import { ThingManager } from '../world/things/ThingManager';
import { isLeftAlone, leaveAlone } from './leftAlone';
import {
  dropOf,
  dropsAround,
  isOnCell,
  mayPick,
  nearestDrop,
  ownerFlag,
  PickList,
  whatFits,
} from './PickList';
import { PickPetManager } from './PickPetManager';
import { celebrateFind } from './rareFind';

/** Seconds after which an answer is no longer waited for. */
const PATIENCE = 5;
/** Pitches in which things drop into the bag: all belong to the five tones of the music. */
const PITCHES = [3 / 4, 8 / 9, 1, 4 / 3];

const me = () => ThingManager.instance.playerThing;
/** Whoever has no pet takes his things himself. */
const isLeftToPet = () => PickPetManager.hasPetPick() && SetManager.isOn(UserConfigConst.isSelfPickup);
/** What his pet leaves lying he leaves, too. */
const areWanted = (drops: readonly ThingItem[]) =>
  drops.filter(isLeftToPet() ? PickPetManager.takes : mayPick).some(whatFits());
const isFalling = () => areWanted(dropsAround(false));

/** What the player picks up: by himself while he fights by himself, with the key, and by a click on a drop. */
export class PickManager {
  static readonly list = new PickList();

  static init(): void {
    PickManager.destroy();
    EventCenter.instance.on(EventType.DROP_ITEM_ADDED, PickManager.onAddDropItem, PickManager);
  }
  static destroy(): void {
    EventCenter.instance.targetOff(PickManager);
    PickManager.list.clear();
  }

  // ---- what shall be picked up ----

  /** It has fallen, or anybody may take it from now on. */
  static onAddDropItem(id: string): void {
    const drop = dropOf(id);
    if (!drop) return;
    if (ownerFlag(drop) === 0) {
      PickManager.remNeedPickItemById(id);
      return;
    }
    const isTaken = PickPetManager.addNeedPickItem(drop);
    if (GlobalData.playerData.isAutoFighting && !(isTaken && isLeftToPet()))
      PickManager.addNeedPickItem(drop);
  }
  static addNeedPickItem(drop: ThingItem): void {
    if (mayPick(drop)) PickManager.list.add(drop);
  }
  static remNeedPickItemById(id: string): void {
    PickManager.list.remove(id);
    PickPetManager.list.remove(id);
  }

  /** `looks`: also at those around that nobody has noted yet. */
  static isNeedPickItem(looks = false): boolean {
    if ([...PickManager.list.dropItems.values()].some(whatFits())) return true;
    return (looks && areWanted(dropsAround())) || ((looks || !isLeftToPet()) && isFalling());
  }

  static refreshNearestItem(): void {
    for (const drop of dropsAround()) PickManager.addNeedPickItem(drop);
  }
  /** The rules have changed. */
  static refreshDropItems(): void {
    PickManager.list.clear();
    PickPetManager.list.clear();
    for (const { id } of dropsAround()) PickManager.onAddDropItem(id);
  }
  /** The player wants to see the names of others than before. */
  static refreshDropItemsShow(): void {
    for (const drop of dropsAround()) {
      drop.setAttValue(NET_ATT.net_show_name, SetManager.checkShowDropItem(drop.templateId));
    }
    PickManager.refreshDropItems();
  }

  // ---- fetching it ----

  /** True while the character is busy with a drop. */
  static doAutoPickup(): boolean {
    const player = me();
    if (!player) return false;
    const refill = () => {
      if (!isLeftToPet()) PickManager.refreshNearestItem();
    };
    const drop = PickManager.list.next(player, refill);
    if (drop) return PickManager.#fetch(drop);
    // What falls this very moment is worth the wait.
    return !isLeftToPet() && isFalling();
  }

  /** The nearest one, whoever owns it. Those that could not be had a moment ago come last. */
  static doManualPickup(): void {
    const player = me();
    if (!player || (PickManager.list.targetItemId && player.isAutoMoving)) return;
    if (isBagFull()) {
      MsgManager.showErrorText('背包已满无法拾取');
      return;
    }
    const drops = dropsAround();
    const open = drops.filter(({ id }) => !isLeftAlone(id));
    const nearest = nearestDrop(player, open.length ? open : drops);
    if (nearest) PickManager.#fetch(nearest);
    else MsgManager.showErrorText('没有需要拾取的物品');
  }

  /** False when there is no way to it. */
  static #fetch(drop: ThingItem): boolean {
    const { list } = PickManager;
    const player = me()!;
    const { id, logicX, logicY } = drop;
    if (isOnCell(player, drop)) return PickManager.sendPickUpItem(id);
    if (!player.canMove()) return false;
    list.targetItemId = id;
    if (list.moving2pick && !player.isIdle) return true;
    list.moving2pick = true;
    // It may be on its way there already.
    if (player.startAutoMove2Pos(logicX, logicY, AUTOMOVE_TYPE.move_to_pos) || player.isAutoMoving)
      return true;
    leaveAlone(id);
    PickManager.remNeedPickItemById(id);
    return false;
  }

  /** The player has come to the end of his way. */
  static arriveAtItem(): boolean {
    const { targetItemId } = PickManager.list;
    PickManager.list.clearPickState();
    return targetItemId !== null && PickManager.try2ManualPickItem(targetItemId);
  }
  static try2ManualPickItem(id: string): boolean {
    const drop = dropOf(id);
    const player = me();
    return drop !== null && player !== null && isOnCell(player, drop) && PickManager.sendPickUpItem(id);
  }

  // ---- the request ----

  /** Until the answer has come nobody asks for them again. */
  static sendPickUpItem(ids: string | readonly string[], byPet = false): true {
    const list = typeof ids === 'string' ? [ids] : ids;
    const asked = new Map<string, PickedUp | null>();
    for (const id of list) {
      const drop = dropOf(id);
      if (drop && !drop.isDead()) {
        drop.setAttValue(NET_ATT.net_dead, true);
        asked.set(id, { itemId: drop.templateId, logicX: drop.logicX, logicY: drop.logicY });
      }
      PickManager.remNeedPickItemById(id);
    }
    if (!asked.size) return true;
    const refused = () => {
      TimeManager.clearTimer(late);
      for (const id of asked.keys()) PickManager.#giveBack(id);
    };
    const late = TimeManager.doOnce(refused, PATIENCE);
    NetClient.ask(
      byPet ? MsgId.C2S_323 : MsgId.C2S_315,
      { list: [...list] },
      (reply) => {
        TimeManager.clearTimer(late);
        PickManager.pickUpItemResp(asked, reply.list);
      },
      refused,
    );
    return true;
  }

  /** The answer names those that the player did not get. */
  static pickUpItemResp(asked: Map<string, PickedUp | null>, left: readonly string[]): void {
    for (const id of left) {
      asked.set(id, null);
      PickManager.#giveBack(id);
    }
    const taken = [...asked.values()].flatMap((drop) => drop?.itemId ?? []);
    EventCenter.instance.emit(EventType.LOOT_TAKEN, taken);
    celebrateFind(taken);
    if (SetManager.isOn(UserConfigConst.blockPickAni)) return;
    if (asked.size > left.length) AudioManager.playSound(SoundName.PickUp, true, PITCHES[randomNum(0, 3)]);
    EventCenter.instance.emit(EventType.PLAY_ITEM_ANIMATION, asked);
  }

  /** It still lies there. Whoever plays by himself tries it again later. */
  static #giveBack(id: string): void {
    leaveAlone(id);
    dropOf(id)?.setAttValue(NET_ATT.net_dead, false);
  }
}
