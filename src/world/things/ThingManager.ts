/** Everything that is on the map: makes it, drives it, finds it and removes it. */
import type { NetData } from '../../data/attr/NetData';
import type { Node } from '../../engine';
import type { EffectComponent } from '../dress/EffectComponent';
import type { SkillEffect } from '../dress/SkillEffect';
import type { ThingType } from '../ThingConst';
import { Thing } from './Thing';
import type { ThingBase } from './ThingBase';
import type { ThingPlayer } from './ThingPlayer';

let instance: ThingManager | null = null;

export class ThingManager {
  static get instance(): ThingManager {
    instance ??= new ThingManager();
    return instance;
  }
  /** Forgets the registry; what was on the map ends with its scene. */
  static destoryInstance(): void {
    instance = null;
  }

  /** The own character. */
  playerThing: ThingPlayer | null = null;
  readonly mThingArr: ThingBase[] = [];
  readonly mThingMap = new Map<string, ThingBase>();

  attach(_thingLayer: Node, _headLayer: Node, _itemLayer: Node): void {}
  onFrame(_dt: number): void {}

  /** The actor of that id: with its own attributes when it is there already. */
  addThing(_id: string, _data: NetData): ThingBase {
    throw new Error('not yet');
  }
  /** While the actors are being driven it waits for the end of the round. */
  removeThing(_id: string): void {}
  /** Everything but the own character, and those of the given kind. */
  removeAllThing(_keep?: ThingType): void {}
  /** The own character as well. */
  removeAllThings(): void {}
  clean(): void {}

  /** Puts it among the actors, and drives it until it is removed. */
  addEffect(_effect: EffectComponent): void {}
  removeEffect(_effect: EffectComponent): void {}
  removeAllEffects(): void {}
  /** Drives it until it has ended. */
  addSkillEffect(_effect: SkillEffect): void {}
  removeSkills(): void {}

  /** Only those with a model; for drops and traps too there is `getThingBase`. */
  getThing(id: string | null | undefined): Thing | null {
    const thing = this.getThingBase(id);
    return thing instanceof Thing ? thing : null;
  }
  getThingBase(id: string | null | undefined): ThingBase | null {
    return this.mThingMap.get(id ?? '') ?? null;
  }

  // The lists are in the order in which the actors are drawn. `THING_NONE` means any kind.

  getThingByType(_kind: ThingType, _skipDead = true): ThingBase[] {
    return [];
  }
  getThingAtPos(_x: number, _y: number, _kind: ThingType, _skipDeadMonsters = true): ThingBase[] {
    return [];
  }
  /** Without a cell, those of the whole map. */
  getAroundThings(
    _kind: ThingType,
    _x?: number,
    _y?: number,
    _range?: number,
    _skipDead = true,
  ): ThingBase[] {
    return [];
  }
  getNearThings(test: (thing: ThingBase) => boolean): ThingBase[] {
    return this.mThingArr.filter(test);
  }
  /** A quarter of the surroundings; the width counts for nothing. */
  getSectorThings(
    _kind: ThingType,
    _x: number,
    _y: number,
    _range: number,
    _width: number,
    _dir: number,
    _skipDeadMonsters = true,
  ): ThingBase[] {
    return [];
  }
  /** A strip in that direction. */
  getRectangeThings(
    _kind: ThingType,
    _x: number,
    _y: number,
    _length: number,
    _width: number,
    _dir: number,
    _skipDeadMonsters = true,
  ): ThingBase[] {
    return [];
  }
  /** What is seen at that point of the scene; with Ctrl held, people of the place first. */
  getTouchThing(_x: number, _y: number, _flag = false): ThingBase | null {
    return null;
  }
}
