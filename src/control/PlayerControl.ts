import { AUTOMOVE_TYPE } from '../data/const/things';
import type { TargetCmd } from '../data/player/records';
import type { Point } from '../engine';
import { Singleton } from '../kit/Singleton';
import type { ThingBase } from '../world/things/ThingBase';

/** Turns what the player wants into what the own character does by itself. */
export class PlayerControl extends Singleton {
  /** A walk was asked for while the character was busy; it begins when the action ends. */
  needAutoMove = false;
  isCollecting = false;
  isReqCollect = false;

  /** The cell to which the character walks by itself; (-1, -1) for none. */
  get autoMovePos(): Readonly<Point> {
    return { x: -1, y: -1 };
  }

  /** The own actor is there. */
  init(): void {}

  /** Walks to a cell of any map; the command is run on arrival. */
  static startAutoMoveToMap(
    _mapId: string,
    _x: number,
    _y: number,
    _flag: AUTOMOVE_TYPE = AUTOMOVE_TYPE.default,
    _cmd: TargetCmd | null = null,
    _transferId: string | null = null,
    _showState = true,
    _breakAction = true,
  ): void {}

  startAutoMove(
    _mapId: string,
    _x: number,
    _y: number,
    _flag: AUTOMOVE_TYPE = AUTOMOVE_TYPE.default,
    _cmd: TargetCmd | null = null,
    _transferId: string | null = null,
    _showState = true,
  ): void {}

  /** The command that would go on with the present walk. */
  getAutoMoveCmd(): TargetCmd | null {
    return null;
  }
  startAutoFight(_showErr = true): void {}
  stopAutoFight(): void {}
  stopAutoMove(): void {}
  /** `breakAction`: also gathering and the cast that is under way. */
  stopMoveAndFight(_breakAction = true): void {}
  clearMoveState(): void {}
  clearAttackState(): void {}
  clearPickState(): void {}
  clearTarget(): void {}

  /** The player chose an actor. */
  doThingClick(_thing: ThingBase, _attack = true): void {}
  /** After every map but the first of a login. */
  mapChanged(): void {}
}
