import { NET_ATT } from '../../data/attr/NetAtt';
import type { AttValue } from '../../data/attr/NetData';
import { ActionType, AUTOMOVE_TYPE, type DIR } from '../../data/const/ThingConst';
import type { Point } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { getDistancePower } from '../../kit/geometry';
import { MyLog } from '../../kit/MyLog';
import { MsgId } from '../../net/proto/MsgId';
import { SocketManager } from '../../net/SocketManager';
import { AudioManager, SoundName } from '../../settings/AudioManager';
import { AStarPath } from '../map/AStarPath';
import { AREA_SHIFT } from '../map/grid';
import { MapBgLayer } from '../map/MapBgLayer';
import { ThingUtils } from '../map/ThingUtils';
import { Thing } from './Thing';

type Gait = typeof ActionType.WALK | typeof ActionType.RUN;
const { WALK, RUN } = ActionType;

/** The pointer or a finger leads it. */
interface Lead {
  /** What it follows, seen from itself. */
  readonly offset: Point;
  readonly forceWalk: boolean;
  /** The direction in which it was led last, and where it has been since: it never turns back there by itself. */
  dir: number;
  readonly trail: Set<string>;
}

/** A cell to which it walks by itself. */
interface Walk extends Readonly<Point> {
  readonly goal: AUTOMOVE_TYPE;
}

const keyOf = ({ x, y }: Point) => `${x},${y}`;

/** Points from which on it runs after the pointer. */
const RUN_FROM = 100;

/** The own character. It moves by the player's will and tells the server of every step. */
export class ThingPlayer extends Thing {
  /** After every change of its place: the camera follows. */
  onMoveUpdate: (() => void) | null = null;

  #lead: Lead | null = null;
  #walk: Walk | null = null;
  /** It was let go in the middle of a step, whose end is an arrival. */
  #wasLed = false;
  /** The state of the cell on which it stood last. */
  #areaState: number | null = null;
  /** The cells between which there was no way: a search over the whole map need not be repeated in every frame. */
  #noWay = '';

  /** Percent. */
  get life(): number {
    return (100 * this._netData.getNumber(NET_ATT.net_hp)) / this._netData.getNumber(NET_ATT.net_maxhp);
  }

  canMove(): boolean {
    return this._netData.getNumber(NET_ATT.disable_move) <= 0;
  }
  canAttack(): boolean {
    return this._netData.getNumber(NET_ATT.disable_attack) <= 0;
  }
  canUseMagic(): boolean {
    return this._netData.getNumber(NET_ATT.disable_skill) <= 0;
  }

  override doDeadAction(): void {
    super.doDeadAction();
    AudioManager.playSound(SoundName.Fall);
  }

  // ---- following the pointer or the joystick ----

  isFollowMousing(): boolean {
    return this.#lead !== null;
  }

  /** Follows a point, seen from itself. The object itself is followed: who changes it steers. */
  touchMoveByOffsetPos(offset: Point, forceWalk = false): void {
    this.cancelMoving();
    this.#lead = { dir: -1, trail: new Set(), ...this.#lead, offset, forceWalk };
  }
  /** Goes in the direction in which a point of the scene lies now. */
  touchMoveByPos({ x, y }: Point, forceWalk = false): void {
    this.touchMoveByOffsetPos({ x: x - this.node.x, y: y - this.node.y }, forceWalk);
  }
  touchMoveEnd(): void {
    if (!this.#lead) return;
    this.#lead = null;
    this.#wasLed = this.isMoving;
  }

  override onRender(): void {
    if (this.#lead) this.#follow(this.#lead);
    super.onRender();
  }

  #follow(lead: Lead): void {
    const map = MapBgLayer.instance;
    if (!map || !this.isIdle || this.isDead() || !this.canMove()) return;
    const { offset, trail, forceWalk } = lead;
    const { x, y } = this.node;
    const dir = ThingUtils.getPixesPosDir(x, y, x + offset.x, y + offset.y);
    const here = this.getLogicPos();
    if (dir !== lead.dir) {
      lead.dir = dir;
      this.#noWay = '';
      trail.clear();
      trail.add(keyOf(here));
    }
    const next = ThingUtils.getOffsetPosByDir(here, dir);
    const afterNext = ThingUtils.getOffsetPosByDir(here, dir, 2);
    if (map.getLogicBlock(next.x, next.y)) {
      this.#stepOnWay(ThingUtils.pixesPos2LogicPos(x + offset.x, y + offset.y), trail);
      return;
    }
    this.removeAllActions();
    const far = getDistancePower(0, 0, offset.x, offset.y) >= RUN_FROM ** 2;
    if (far && !forceWalk && !map.getLogicBlock(afterNext.x, afterNext.y)) {
      this.doMoveAction(dir, RUN, afterNext);
    } else this.doMoveAction(dir, WALK, next);
  }

  // ---- steps ----

  /** Begins a step and tells the server. Always 2. */
  doMoveAction(dir: number, type: Gait, cell: Point): number {
    this.doAction(this.moveTo(type, dir, cell.x, cell.y));
    this.#tell(MsgId.C2S_184, dir, cell, type === RUN ? 1 : 0);
    return 2;
  }
  doMoveActionByDir(dir: number, type: Gait): number {
    const cell = ThingUtils.getOffsetPosByDir(this.getLogicPos(), dir, type === RUN ? 2 : 1);
    return this.doMoveAction(dir, type, cell);
  }

  #tell(id: number, dir: number, { x, y }: Point, mode: number): void {
    SocketManager.instance.sendBinaryMsg(id, MapBgLayer.instance?.mapId ?? '', dir, x, y, mode);
  }

  /** Takes the next step of the way that was found; two in the same direction are one run. */
  #takeStep(): boolean {
    const path = AStarPath.instance;
    if (!path.hasNextStep()) return false;
    const dir = path.getNextStep()!;
    const run = path.hasNextStep() && path.watchNextStep() === dir;
    if (run) path.getNextStep();
    this.doMoveActionByDir(dir, run ? RUN : WALK);
    return true;
  }

  /** A single step on the way to a cell. The way is not kept. */
  #stepOnWay({ x, y }: Point, avoided?: ReadonlySet<string>): boolean {
    const cells = `${this.logicX},${this.logicY},${x},${y}`;
    if (cells === this.#noWay) return false;
    const path = AStarPath.instance;
    const next =
      path.findPath(this.logicX, this.logicY, x, y) &&
      ThingUtils.getOffsetPosByDir(this.getLogicPos(), path.watchNextStep());
    const moved = next && !avoided?.has(keyOf(next)) && this.#takeStep();
    path.clearPath();
    this.#noWay = moved ? '' : cells;
    return moved;
  }

  /** One step towards a cell; true when it is begun. */
  autoMoveOneStep(x: number, y: number): boolean {
    return this.isIdle && !this.isDead() && this.canMove() && this.#stepOnWay({ x, y });
  }

  // ---- walking by itself ----

  get isAutoMoving(): boolean {
    return this.#walk !== null;
  }

  /** False when no way leads there or it is on its way already. `AUTOMOVE_END` on its node tells of the arrival. */
  startAutoMove2Pos(x: number, y: number, goal: AUTOMOVE_TYPE): boolean {
    const map = MapBgLayer.instance;
    if (!map || (this.#walk?.x === x && this.#walk.y === y)) return false;
    if (this.#lead) {
      this.#lead = null;
      this.notifyStopMove();
    }
    this.cancelMoving();
    if (!map.posIsInMap(x, y)) return false;
    if (map.getLogicBlock(x, y) && goal !== AUTOMOVE_TYPE.move_to_npc) return false;
    this.#walk = { x, y, goal };
    const isThere = this.checkReachedTarget(this.#walk);
    // Otherwise the end of what it is doing sets it in motion.
    if (this.isIdle) this.doAutoMove();
    return isThere || this.#walk !== null;
  }

  /** Takes the next step of its walk, or tells that it has arrived. False when it keeps still. */
  doAutoMove(): boolean {
    if (this.isDead()) return false;
    const walk = this.#walk;
    if (walk) {
      if (this.checkReachedTarget(walk)) {
        this.cancelMoving();
        this.node.emit(EventType.AUTOMOVE_END, walk.x, walk.y, walk.goal);
        return false;
      }
      if (!this.canMove()) return false;
      return (AStarPath.instance.hasNextStep() || this.doNextPath()) && this.#takeStep();
    }
    if (this.#wasLed) {
      this.#wasLed = false;
      this.node.emit(EventType.AUTOMOVE_END, this.logicX, this.logicY, AUTOMOVE_TYPE.touch_to_pos);
    }
    return false;
  }

  doNextPath(): boolean {
    let target: Readonly<Point> = this.#walk!;
    if (MapBgLayer.instance?.getLogicBlock(target.x, target.y)) {
      const dir = ThingUtils.getLogicPosDir(this.logicX, this.logicY, target.x, target.y);
      target = this.findPosByDir(target, dir);
    }
    if (AStarPath.instance.findPath(this.logicX, this.logicY, target.x, target.y)) return true;
    this.cancelMoving();
    MyLog.log(' do next path failed， is not right');
    return false;
  }

  /** It is near enough for what it wants there. */
  checkReachedTarget({ x, y, goal }: Walk): boolean {
    const distance = getDistancePower(x, y, this.logicX, this.logicY);
    if (goal === AUTOMOVE_TYPE.move_to_npc) return distance < 9;
    if (goal !== AUTOMOVE_TYPE.move_to_pos) return distance <= 3;
    return distance === 0 || (distance < 9 && Boolean(MapBgLayer.instance?.getLogicBlock(x, y)));
  }

  /** The free cell nearest to a blocked one, looked for from the given direction on, clockwise. */
  findPosByDir(target: Point, dir: DIR): Point {
    const map = MapBgLayer.instance;
    const nowhere = { x: -1, y: -1 };
    if (!map || target.x < 0 || target.y < 0) return nowhere;
    const key = ({ x, y }: Point) => y * map.getCellCols() + x;
    const seen = new Set([key(target)]);
    const cells = [target];
    // The list grows while it is walked.
    for (const cell of cells) {
      if (!map.getLogicBlock(cell.x, cell.y)) return cell;
      for (let turn = 0; turn < 7; turn++) {
        const next = ThingUtils.getOffsetPosByDir(cell, (dir + turn) % 8);
        if (!map.posIsInMap(next.x, next.y) || seen.has(key(next))) continue;
        seen.add(key(next));
        cells.push(next);
      }
    }
    return nowhere;
  }

  /** Ends its walk with the step that it is taking. */
  cancelMoving(): void {
    this.#walk = null;
    this.#wasLed = false;
    AStarPath.instance.clearPath();
  }

  // ---- what it does next ----

  override doNextAction(): void {
    const ended = this.actionType;
    if (this.mActionList.length) super.doNextAction();
    else {
      // Standing first: whoever hears of its arrival may send it on at once.
      this.doStand();
      if (this.#lead) this.#follow(this.#lead);
      else this.doAutoMove();
    }
    this.node.emit(EventType.PLAYER_ACTIONEND, ended);
  }

  override doAction(...action: Parameters<Thing['doAction']>): void {
    super.doAction(...action);
    this.#noWay = '';
  }

  /** Goes on at once; while it moves, only when forced. */
  quickDoNextAction(force = false): void {
    if (this.isMoving && force) this.notifyStopMove();
    if (this.isIdle) this.doNextAction();
  }

  override notifyStopMove(): void {
    if (this.isMoving) this.#lead = null;
    this.stopForCast();
  }
  /** Whoever is being led goes on after the cast. */
  stopForCast(): void {
    if (!this.isMoving) return;
    this.cancelMoving();
    this.#halt();
  }
  /** Stops where it is, between two cells if need be. */
  #halt(): void {
    this.actionComp?.stopMove();
    const cell = ThingUtils.pixesPos2LogicPos(this.node.x, this.node.y);
    this.setLogicPos(cell.x, cell.y, false);
    this.#tell(MsgId.C2S_186, this.dir, cell, 2);
    super.doNextAction();
  }

  /** From where it is pushed to, its way is another one. */
  override notifyHitBack(...push: Parameters<Thing['notifyHitBack']>): void {
    AStarPath.instance.clearPath();
    super.notifyHitBack(...push);
  }

  /** After a correction it looks for its way anew. */
  override recorrectPos(dir: number, x: number, y: number): void {
    AStarPath.instance.clearPath();
    super.recorrectPos(dir, x, y);
    this.#lead = null;
  }

  // ---- place ----

  override setLogicPos(x: number, y: number, movePixels = true): void {
    super.setLogicPos(x, y, movePixels);
    this.#lead?.trail.add(keyOf({ x, y }));
    const map = MapBgLayer.instance;
    if (!map?.isLoaded) return;
    const state = map.getLogicState(x, y);
    if (state === this.#areaState) return;
    this.#areaState = state;
    const area = state >> AREA_SHIFT;
    EventCenter.instance.emit(EventType.LOGIC_STATE_CHANGE, area, map.getAreaPk(area));
  }

  /** The next cell reports its area when its state is another than this. */
  forceChangeAreaId(state: number): void {
    this.#areaState = state;
  }

  override setPosition(px: number, py: number): void {
    super.setPosition(px, py);
    this.onMoveUpdate?.();
  }

  override updateAttValue(
    id: number,
    newValue: AttValue | null = null,
    oldValue: AttValue | null = null,
  ): void {
    super.updateAttValue(id, newValue, oldValue);
    if (id !== NET_ATT.disable_move || !this.isMoving || this.canMove() || Number(oldValue) > 0) return;
    // Once it can move again, it goes on to wherever it was going.
    AStarPath.instance.clearPath();
    this.#halt();
  }
}
