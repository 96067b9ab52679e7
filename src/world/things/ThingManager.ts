/** Everything that is on the map: makes it, drives it, finds it and removes it. */
import { NET_ATT } from '../../data/attr/NetAtt';
import type { NetData } from '../../data/attr/NetData';
import { ThingType } from '../../data/const/ThingConst';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { GlobalData } from '../../data/player/GlobalData';
import { type Made, Node, report } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { LinkList } from '../../kit/LinkList';
import { MyLog } from '../../kit/MyLog';
import { Singleton } from '../../kit/Singleton';
import type { EffectComponent } from '../effects/EffectComponent';
import type { SkillEffect } from '../effects/SkillEffect';
import { ThingUtils } from '../map/ThingUtils';
import type { Thing } from './Thing';
import type { ThingBase } from './ThingBase';
import type { ThingFollower } from './ThingFollower';
import type { ThingItem } from './ThingItem';
import type { ThingMonster } from './ThingMonster';
import type { ThingPlayer } from './ThingPlayer';
import type { ThingTrap } from './ThingTrap';

/** What one gets when asking for a kind. */
export type ThingOf<Kind extends ThingType> = Kind extends typeof ThingType.THING_NONE
  ? ThingBase
  : Kind extends keyof OwnClasses
    ? OwnClasses[Kind]
    : Thing;

interface OwnClasses {
  [ThingType.THING_MONSTER]: ThingMonster;
  [ThingType.THING_MONNPC]: ThingMonster;
  [ThingType.THING_ITEM]: ThingItem;
  [ThingType.THING_SELF]: ThingPlayer;
  [ThingType.THING_FOLLOWER]: ThingFollower;
  [ThingType.THING_TRAP]: ThingTrap;
}

const { THING_NONE, THING_NPC, THING_MONSTER, THING_ITEM, THING_SELF, THING_TRAP } = ThingType;
/** Cells within which people of the place are shown. */
const NPC_SIGHT = 20;

export class ThingManager extends Singleton {
  static get instance(): ThingManager {
    return ThingManager.getInstance();
  }
  static destoryInstance(): void {
    ThingManager.destroyInstance();
  }

  /** The classes by kind. `kinds.ts` fills it in: they call this registry, so it cannot import them. */
  static classOf: (kind: ThingType) => Made<ThingBase> = () => {
    throw new Error('world/things/kinds is not loaded');
  };

  /** The own character. */
  playerThing: ThingPlayer | null = null;
  /** In the order in which they are drawn. */
  readonly mThingArr: ThingBase[] = [];
  readonly mThingMap = new Map<string, ThingBase>();
  readonly #skillEffects = new LinkList<SkillEffect>();
  readonly #mapEffects = new Set<EffectComponent>();

  #thingLayer: Node | null = null;
  #headLayer: Node | null = null;
  #itemLayer: Node | null = null;

  #driving = false;
  #leaving: string[] = [];
  #frames = 0;

  /** The scene ends, and all nodes with it: only the pictures that the actors hold are still to be let go. */
  override destroy(): void {
    for (const thing of this.mThingArr) thing.dispose();
    this.removeAllEffects();
    this.removeSkills();
  }

  /** The layers of the scene. What came before them is put there now. */
  attach(thingLayer: Node, headLayer: Node, itemLayer: Node): void {
    this.#thingLayer = thingLayer;
    this.#headLayer = headLayer;
    this.#itemLayer = itemLayer;
    for (const thing of [...this.mThingArr]) this.#place(thing);
    for (const { node } of this.#mapEffects) node.parent = thingLayer;
  }

  onFrame(dt: number): void {
    this.#driving = true;
    // Those that come meanwhile begin with the next frame.
    const count = this.mThingArr.length;
    for (let i = 0; i < count; i++) {
      const thing = this.mThingArr[i]!;
      if (thing.type === THING_NPC && !this.#showNpc(thing)) continue;
      try {
        thing.onFrame(dt);
      } catch (error) {
        // A mistake of one of them must not hold up the world.
        report(error, () => String(thing));
      }
    }
    this.#driving = false;
    for (const id of this.#leaving.splice(0)) this.removeThing(id);

    this.#skillEffects.forEachAndDel((effect) => {
      effect.onFrame(dt);
      if (effect.isEnd()) effect.dispose();
      return !effect.isEnd();
    });
    for (const effect of this.#mapEffects) effect.onFrame(dt);
    this.#sort();
  }

  /** Whoever is far away gets no frames. */
  #showNpc(npc: ThingBase): boolean {
    const player = this.playerThing;
    const near =
      player !== null &&
      Math.abs(npc.logicX - player.logicX) < NPC_SIGHT &&
      Math.abs(npc.logicY - player.logicY) < NPC_SIGHT;
    if (near && !npc.isAttached()) this.#place(npc, true);
    else if (npc.isAttached()) npc.node.active = near;
    return near;
  }

  #sort(): void {
    this.#frames++;
    if (this.#frames % 3 === 0) {
      if (this.#thingLayer) ThingUtils.setChildrenNodeSortByZIndex(this.#thingLayer);
      this.mThingArr.sort(ThingUtils.sortNodeByZIndex);
    }
    if (this.#frames % 20 === 0) {
      if (this.#headLayer) ThingUtils.setChildrenNodeSortByZIndex(this.#headLayer);
      if (this.#itemLayer) ThingUtils.setChildrenNodeSortByZIndex(this.#itemLayer);
    }
  }

  // ---- coming and going ----

  /** The actor of that id. When it is there already, it keeps its own attributes. */
  addThing(id: string, data: NetData): ThingBase {
    const known = this.mThingMap.get(id);
    if (known) return known;
    const kind = data.getNumber(NET_ATT.net_type) as ThingType;
    const thing = new Node(`${id}_t${kind}`).addComponent(ThingManager.classOf(kind));
    thing.manager = this;
    thing.init(data);
    this.mThingMap.set(id, thing);
    this.mThingArr.push(thing);
    if (kind === THING_SELF) this.playerThing = thing as ThingPlayer;
    if (kind === THING_NPC) thing.setLogicPos(thing.logicX, thing.logicY);
    this.#place(thing);
    return thing;
  }

  /** People of the place wait until the player is near. */
  #place(thing: ThingBase, near = false): void {
    // The plates of drops lie with them, below the actors.
    const isDrop = thing.type === THING_ITEM;
    const layer = isDrop ? this.#itemLayer : this.#thingLayer;
    const heads = isDrop ? this.#itemLayer : this.#headLayer;
    if (layer && heads && (near || thing.type !== THING_NPC)) thing.attach(layer, heads);
  }

  /** While the actors are being driven, it waits until they all have had their turn. */
  removeThing(id: string): void {
    if (this.#driving) {
      this.#leaving.push(id);
      return;
    }
    const thing = this.mThingMap.get(id);
    if (!thing) return;
    MyLog.log3('remove thing', id);
    EventCenter.instance.emit(EventType.THING_REMOVE, id);
    this.mThingMap.delete(id);
    this.mThingArr.splice(this.mThingArr.indexOf(thing), 1);
    if (thing === this.playerThing) this.playerThing = null;
    thing.dispose();
  }

  /** Everything but the own character, and but one kind when it is given. */
  removeAllThing(keep: ThingType = THING_SELF): void {
    for (const { id, type } of [...this.mThingArr]) {
      if (type !== THING_SELF && type !== keep) this.removeThing(id);
    }
    this.removeAllEffects();
    this.removeSkills();
  }

  /** The own character as well. */
  removeAllThings(): void {
    for (const { id } of [...this.mThingArr]) this.removeThing(id);
    GlobalData.player = null;
  }

  clean(): void {
    this.removeAllEffects();
    this.removeSkills();
    this.removeAllThings();
  }

  // ---- effects ----

  /** Puts it among the actors and drives it until it is removed. */
  addEffect(effect: EffectComponent): void {
    effect.node.parent = this.#thingLayer;
    this.#mapEffects.add(effect);
  }
  removeEffect(effect: EffectComponent): void {
    this.#mapEffects.delete(effect);
    effect.dispose();
  }
  removeAllEffects(): void {
    for (const effect of this.#mapEffects) this.removeEffect(effect);
  }

  /** Drives it until it has ended. */
  addSkillEffect(effect: SkillEffect): void {
    this.#skillEffects.push(effect);
  }
  removeSkills(): void {
    this.#skillEffects.forEachAndDel((effect) => {
      effect.dispose();
      return false;
    });
  }

  // ---- questions ----

  /** One with a model; drops and traps are found with `getThingBase`. */
  getThing(id: string | null | undefined): Thing | null {
    const thing = this.getThingBase(id);
    return thing && thing.type !== THING_ITEM && thing.type !== THING_TRAP ? (thing as Thing) : null;
  }
  getThingBase(id: string | null | undefined): ThingBase | null {
    return this.mThingMap.get(id ?? '') ?? null;
  }

  // The lists are in drawing order. `THING_NONE` means any kind.

  getThingByType<Kind extends ThingType>(kind: Kind, skipDead = true): ThingOf<Kind>[] {
    return this.#find(kind, (thing) => thing.type === kind && !(skipDead && thing.isDead()));
  }

  getThingAtPos<Kind extends ThingType>(
    x: number,
    y: number,
    kind: Kind,
    skipDeadMonsters = true,
  ): ThingOf<Kind>[] {
    return this.#findCells(kind, skipDeadMonsters, (cellX, cellY) => cellX === x && cellY === y);
  }

  /** Those in a square; without a cell, those of the whole map. */
  getAroundThings<Kind extends ThingType>(
    kind: Kind,
    x: number | null = null,
    y: number | null = null,
    range = 0,
    skipDead = true,
  ): ThingOf<Kind>[] {
    return this.#find(kind, (thing) => {
      if (skipDead && thing.isDead()) return false;
      if (x === null || y === null) return true;
      return Math.abs(thing.logicX - x) <= range && Math.abs(thing.logicY - y) <= range;
    });
  }

  getNearThings(test: (thing: ThingBase) => boolean): ThingBase[] {
    return this.mThingArr.filter(test);
  }

  /** Those in the quarter that opens from the cell in the direction; its width is given by its range. */
  getSectorThings<Kind extends ThingType>(
    kind: Kind,
    x: number,
    y: number,
    range: number,
    _width: number,
    dir: number,
    skipDeadMonsters = true,
  ): ThingOf<Kind>[] {
    return this.#findCells(kind, skipDeadMonsters, (cellX, cellY) =>
      isInSector(cellX - x, cellY - y, range, dir),
    );
  }

  /** Those in the strip that leads from the cell in the direction. */
  getRectangeThings<Kind extends ThingType>(
    kind: Kind,
    x: number,
    y: number,
    length: number,
    width: number,
    dir: number,
    skipDeadMonsters = true,
  ): ThingOf<Kind>[] {
    return this.#findCells(kind, skipDeadMonsters, (cellX, cellY) =>
      isInStrip(cellX - x, cellY - y, length, width, dir),
    );
  }

  /** What is seen at a point of the scene. While Ctrl is held, people of the place come first. */
  getTouchThing(x: number, y: number, flag = false): ThingBase | null {
    const touched = (thing: ThingBase) => thing.isTouched(x, y, flag);
    const npc =
      GlobalConfig.isCtrlDown && this.mThingArr.find((thing) => thing.type === THING_NPC && touched(thing));
    return npc || (this.mThingArr.find(touched) ?? null);
  }

  #findCells<Kind extends ThingType>(
    kind: Kind,
    skipDeadMonsters: boolean,
    test: (x: number, y: number) => boolean,
  ): ThingOf<Kind>[] {
    const counts = (thing: ThingBase) => !skipDeadMonsters || thing.type !== THING_MONSTER || !thing.isDead();
    return this.#find(kind, (thing) => test(thing.logicX, thing.logicY) && counts(thing));
  }

  #find<Kind extends ThingType>(kind: Kind, test: (thing: ThingBase) => boolean): ThingOf<Kind>[] {
    const found = this.mThingArr.filter(
      (thing) => (kind === THING_NONE || thing.type === kind) && test(thing),
    );
    return found as ThingOf<Kind>[];
  }
}

function isInSector(dx: number, dy: number, range: number, dir: number): boolean {
  const [sx, sy] = ThingUtils.g_cell_step[dir]!;
  if (dy * sy < 0 || dx * sx > range || dy * sy > range) return false;
  return dx * sx + dy * sy >= Math.abs(dx * sy - dy * sx);
}

/** Whether a cell, seen from the first one, lies in a strip of that direction. */
export function isInStrip(dx: number, dy: number, length: number, width: number, dir: number): boolean {
  const [sx, sy] = ThingUtils.g_cell_step[dir]!;
  const [ahead, aside] = [dx * sx, dy * sy];
  if (Math.min(ahead, aside) < 0 || Math.max(ahead, aside) > length) return false;
  return Math.abs(dx * sy - dy * sx) < Math.ceil(width / 2);
}
