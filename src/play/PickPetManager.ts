import type { AttChanges } from '../data/attr/Actor';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { itemRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { isValid, type Point } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { MainScene } from '../world/MainScene';
import type { ThingFollower } from '../world/things/ThingFollower';
import type { ThingItem } from '../world/things/ThingItem';
import { ThingManager } from '../world/things/ThingManager';
import { dropsAround, isOnCell, mayPick, ownerFlag, PickList } from './PickList';
import { PickManager } from './PickManager';

/** Seconds */
const TICK = 0.02;
const SPEED = 2;
/** Milliseconds between two batches, and how many drops are in one. */
const PICK_TIME_CD = 150;
const BATCH = 10;
/** `typeMain` of what can be had only so often a day. */
const LIMITED = 36;
/** Cells from the player at which it catches up at once: while it has nothing to do, and after a way. */
const LOST = { idle: 10, arrived: 5 } as const;
/** Within so many cells it stays where it is. */
const NEAR = 3;

/** Where it stands beside the player, by the direction in which he looks. */
const m_tile_step = [
  [-2, 2],
  [-2, 1],
  [-2, -2],
  [-2, -2],
  [2, -2],
  [2, 2],
  [2, 2],
  [2, 2],
] as const;

const me = () => ThingManager.instance.playerThing;

/** The player's pet that gathers his drops, and keeps by his side otherwise. */
export class PickPetManager {
  static readonly list = new PickList();
  static selfPickPet: ThingFollower | null = null;
  static timeId = 0;
  static moveSpeed = SPEED;
  /** It picks up several at once. */
  static batPicks = false;
  static lastPickTime = 0;
  /** Of limited things the player has had his share for today. */
  static hdMax = false;
  static #goal: Point = { x: 0, y: 0 };

  static init(): void {
    EventCenter.instance.targetOff(PickPetManager);
    EventCenter.instance.on(EventType.ATTR_CHANGE, PickPetManager.handleAttrUpdate, PickPetManager);
    EventCenter.instance.on(EventType.MAP_LOADED, () => PickPetManager.onUpdateFollowPos(0), PickPetManager);
    PickPetManager.batPicks = PickPetManager.hdMax = false;
    // The pet may have come with the first map.
    PickPetManager.updateMoveSpeed();
  }
  static destroy(): void {
    EventCenter.instance.targetOff(PickPetManager);
    PickPetManager.removePickPet();
  }

  static handleAttrUpdate(changes: AttChanges): void {
    if (changes.has(NET_ATT.attr_hunhuan_lv)) PickPetManager.updateMoveSpeed();
  }
  static updateMoveSpeed(): void {
    const level = GlobalData.playerData.getNetNumber(NET_ATT.attr_hunhuan_lv);
    const speed = Number(ConfigManager.getSoulRing(level)?.pickpetSpeed);
    PickPetManager.moveSpeed = SPEED * (speed || 1);
    if (speed) PickPetManager.batPicks = true;
  }

  // ---- the pet ----

  static hasPetPick(): boolean {
    return PickPetManager.selfPickPet !== null;
  }
  static addPickPet(id: string): void {
    const pet = ThingManager.instance.getThing(id) as ThingFollower | null;
    if (!pet) return;
    PickPetManager.#release();
    PickPetManager.selfPickPet = pet;
    pet.node.on(EventType.AUTOMOVE_END, PickPetManager.onAutoMoveEnd, PickPetManager);
    PickPetManager.timeId = TimeManager.doLoop(PickPetManager.onUpdate, TICK);
    PickPetManager.updateMoveSpeed();
    PickPetManager.refreshNearestItem();
    PickPetManager.onUpdateFollowPos(0);
  }
  /** With an id only when it is that one. */
  static removePickPet(id?: string): void {
    const { selfPickPet: pet } = PickPetManager;
    if (!pet || (id && id !== pet.id)) return;
    PickPetManager.#release();
    if (GlobalData.playerData.isAutoFighting) PickManager.refreshNearestItem();
  }
  static #release(): void {
    const { selfPickPet: pet } = PickPetManager;
    if (isValid(pet)) pet.node.targetOff(PickPetManager);
    PickPetManager.selfPickPet = null;
    TimeManager.clearTimer(PickPetManager.timeId);
    PickPetManager.list.clear();
  }

  static onUpdate(): void {
    const { selfPickPet: pet } = PickPetManager;
    if (!isValid(pet) || !pet.isIdle || (me()?.isDead() ?? true)) return;
    if (!PickPetManager.doAutoPickup()) PickPetManager.onUpdateFollowPos(LOST.idle);
  }

  // ---- picking up ----

  /** Only the player's own. */
  static takes(drop: ThingItem): boolean {
    const isOver = PickPetManager.hdMax && itemRow(drop.templateId)?.typeMain === LIMITED;
    return PickPetManager.hasPetPick() && ownerFlag(drop) === 1 && mayPick(drop) && !isOver;
  }
  /** True for what is the pet's business. */
  static addNeedPickItem(drop: ThingItem): boolean {
    if (ownerFlag(drop) !== 1) return false;
    // Without a pet nobody would ever take them off the list, and each keeps its whole map in memory.
    if (PickPetManager.takes(drop)) PickPetManager.list.add(drop);
    PickPetManager.lastPickTime = SvrTimeUtils.clientTime + PICK_TIME_CD;
    return true;
  }
  static refreshNearestItem(): void {
    for (const drop of dropsAround()) PickPetManager.addNeedPickItem(drop);
  }
  static removeMaxItem(): void {
    PickPetManager.hdMax = true;
  }

  /** It stands: true when it has something to fetch. */
  static doAutoPickup(): boolean {
    const pet = PickPetManager.selfPickPet!;
    const { list, moveSpeed } = PickPetManager;
    // It hears of all that falls.
    const refill = () => !list.dropItems.size && PickPetManager.refreshNearestItem();
    const drop = list.next(pet, refill);
    if (!drop) return false;
    list.targetItemId = drop.id;
    if (isOnCell(pet, drop)) PickPetManager.#pick(drop.id);
    else {
      list.moving2pick = true;
      PickPetManager.#goal = drop.getLogicPos();
      pet.setAttValue(NET_ATT.net_speed, moveSpeed);
      pet.moveToPos(drop.logicX, drop.logicY);
    }
    return true;
  }

  static onAutoMoveEnd(x: number, y: number): void {
    const { targetItemId } = PickPetManager.list;
    const goal = PickPetManager.#goal;
    if (!targetItemId) PickPetManager.onUpdateFollowPos(LOST.arrived);
    else if (goal.x === x && goal.y === y) PickPetManager.#pick(targetItemId);
  }

  static #pick(id: string): void {
    const { list, batPicks, lastPickTime } = PickPetManager;
    list.clearPickState();
    const now = SvrTimeUtils.clientTime;
    if (!batPicks || now - lastPickTime < PICK_TIME_CD) {
      PickManager.sendPickUpItem(id, true);
      return;
    }
    PickPetManager.lastPickTime = now;
    const others = [...list.dropItems.keys()].filter((other) => other !== id);
    PickManager.sendPickUpItem([...others.slice(0, BATCH - 1), id], true);
  }

  // ---- following ----

  /** From so many cells on it is beside the player at once. */
  static onUpdateFollowPos(distance: number): void {
    const player = me();
    const pet = PickPetManager.selfPickPet;
    // The pet may know the new map first. Beside his old place the server would lose sight of it.
    if (!player || !pet || MainScene.instance?.hasEntered === false) return;
    const far = Math.max(Math.abs(pet.logicX - player.logicX), Math.abs(pet.logicY - player.logicY));
    const { x, y } = PickPetManager.findFollowPos(player);
    if (far >= distance) pet.notifyStopMove(x, y);
    else if (far > NEAR) {
      pet.setAttValue(NET_ATT.net_speed, SPEED);
      pet.moveToPos(x, y);
    }
  }
  static findFollowPos({ dir, logicX, logicY }: Pick<ThingFollower, 'dir' | 'logicX' | 'logicY'>): Point {
    const [dx, dy] = m_tile_step[dir]!;
    return { x: logicX + dx, y: logicY + dy };
  }
}
