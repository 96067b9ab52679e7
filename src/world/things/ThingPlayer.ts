import type { Point } from '../../engine';
import type { ActionType, AUTOMOVE_TYPE } from '../ThingConst';
import { Thing } from './Thing';

/** The own character. It moves by the player's will and tells the server of every step. */
export class ThingPlayer extends Thing {
  /** After every change of its place: the camera follows. */
  onMoveUpdate: (() => void) | null = null;

  canMove(): boolean {
    return true;
  }
  canAttack(): boolean {
    return true;
  }
  canUseMagic(): boolean {
    return true;
  }

  isFollowMousing(): boolean {
    return false;
  }
  /** Follows a point, seen from itself. The object itself is followed: who changes it steers. */
  touchMoveByOffsetPos(_offset: Point, _forceWalk = false): void {}
  /** Goes towards a point of the scene, in the direction that it has now. */
  touchMoveByPos(_scenePos: Point, _forceWalk = false): void {}
  touchMoveEnd(): void {}

  /** True when it sets out; `AUTOMOVE_END` on its node tells of the arrival. */
  startAutoMove2Pos(_x: number, _y: number, _goal: AUTOMOVE_TYPE): boolean {
    return false;
  }
  /** One step towards a cell; true when it is begun. */
  autoMoveOneStep(_x: number, _y: number): boolean {
    return false;
  }
  /** Always 2. */
  doMoveAction(_dir: number, _type: ActionType, _cell: Point): number {
    return 2;
  }
  doMoveActionByDir(_dir: number, _type: ActionType): number {
    return 2;
  }
  /** Ends its walk with the step that it is taking. */
  cancelMoving(): void {}
  /** Goes on at once; while it moves, only when forced. */
  quickDoNextAction(_force = false): void {}
  /** The next cell reports its area when that has another state than this. */
  forceChangeAreaId(_state: number): void {}
}
