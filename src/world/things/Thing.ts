/** An actor that acts: people, monsters, what can be gathered, pets. Orders become timed actions, played one by one. */
import { NET_ATT } from '../../data/attr/NetAtt';
import type { NetData } from '../../data/attr/NetData';
import { ActionType, type DIR, ThingType } from '../../data/const/ThingConst';
import { DEFAULT_RENDER_TICK, GlobalConfig, MONSTER_RENDER_TICK } from '../../data/player/GlobalConfig';
import { isValid } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { TimeManager } from '../../kit/TimeManager';
import { SkillMapPosEffect } from '../effects/SkillMapEffect';
import { ThingUtils } from '../map/ThingUtils';
import { ActionComponent } from './ActionComponent';
import { ActionData } from './ActionData';
import { ThingModel } from './ThingModel';

/** Milliseconds of the glide to where the server knows an actor to be. */
const CORRECTION = 120;
/** Milliseconds by which the server's news may come late. */
const STEP_DELAY = 100;

const isStep = (type: ActionType) => type === ActionType.WALK || type === ActionType.RUN;

export class Thing extends ThingModel {
  /** Milliseconds of a frame when the model names no time. */
  renderBase = DEFAULT_RENDER_TICK;
  /** What it has still to play. */
  readonly mActionList: ActionData[] = [];
  /** Null until it has been put on the map. */
  actionComp: ActionComponent | null = null;

  // The frames of the action: the first one, the one after the last, and the milliseconds of each.
  #startFrame = 0;
  #endFrame = 1;
  #tick = 0;
  /** Milliseconds after which the last frame stays. */
  #renderEnd = 0;
  #delay2DieId = 0;
  /** It glides to the cell on which it stands already, whatever else it does meanwhile. */
  #isCorrected = false;

  override init(data: NetData): void {
    super.init(data);
    if (this._type === ThingType.THING_MONSTER) this.renderBase = MONSTER_RENDER_TICK;
  }

  override onLoad(): void {
    super.onLoad();
    this.actionComp = new ActionComponent(this.node);
    this.actionComp.onMoveUpdate = (x, y) => this.setPositionByMove(x, y);
    this.actionComp.onActionEnd = (x, y) => this.#endAction(x, y);
    if (this.isDead()) this.actionType = ActionType.DIE;
    this.doStand();
    if (this.isDead() && this._type === ThingType.THING_MONSTER) this.node.active = false;
  }

  override onFrame(dt: number): void {
    if (!this.actionComp) return;
    if (!this.isSeen) this.appear();
    this.actionComp.onFrame(dt);
    this.onRender();
    this.effectComps.onFrame(dt);
    this.body!.wingEffect?.onFrame(dt, this.dir);
    this.fabao?.effect.onFrame(dt, this.dir);
  }

  override dispose(): void {
    TimeManager.clearTimer(this.#delay2DieId);
    this.removeAllActions();
    super.dispose();
  }

  /** On its way between two cells. */
  setPositionByMove(px: number, py: number): void {
    if (this.#isCorrected) {
      this.setPosition(px, py);
      return;
    }
    const x = ThingUtils.pixesPos2LogicPosX(px);
    const y = ThingUtils.pixesPos2LogicPosY(py);
    const entered = x !== this._cellPosX || y !== this._cellPosY;
    if (entered) this.setLogicPos(x, y, false);
    this.setPosition(px, py);
    if (!entered || !this.isPlayer) return;
    const foot = this._netData.getNumber(NET_ATT.net_foot);
    if (foot > 0) SkillMapPosEffect.play(foot, 0, px, py, 100, 510, -1000);
  }

  // ---- actions ----

  get isMoving(): boolean {
    return isStep(this.actionType);
  }

  /** It stands, and nothing pushes it about: it may begin something else at once. */
  get isIdle(): boolean {
    return this.actionType === ActionType.Stand && (this.#isCorrected || !this.actionComp?.isMoving);
  }

  /** Plays it now, and frees it. */
  doAction(action: ActionData): void {
    const { body, actionComp } = this;
    if (!body || !actionComp || !this.isAttached()) {
      ActionData.free(action);
      return;
    }
    // Whoever is being pushed gets to that cell, whatever he does meanwhile.
    if (actionComp.isMoving && !this.isMoving && !this.#isCorrected) {
      this.#glideTo(actionComp.toPosX, actionComp.toPosY);
    }
    // The dead don't rise before they are told to.
    const lies = this.actionType === ActionType.DIE && this.isDead();
    this.dir = action.dir;
    this.actionType = lies ? ActionType.DIE : action.type;
    this.updateModel();
    const frames = body.frameCount;
    this.#startFrame = Math.min(action.startFrame, frames - 1);
    this.#endFrame = action.endFrame > 0 && !lies ? Math.min(action.endFrame, frames) : frames;
    const count = Math.max(1, this.#endFrame - this.#startFrame);
    const tick = body.renderTick || this.renderBase;
    const time = action.time > 0 ? action.time : this.isMoving ? this.getMoveTime(action) : count * tick;
    this.#tick = time / count / (action.isChong ? 2 : 1);
    this.#renderEnd = lies ? 0 : time;
    if (action.ptx !== -1 && (action.isChong || this.isMoving)) {
      this.#isCorrected = false;
      actionComp.move2CellPos(time, action.ptx, action.pty);
    } else if (this.#isCorrected) {
      actionComp.move2CellPos(time, this._cellPosX, this._cellPosY, CORRECTION);
    } else actionComp.playAction(time);
    ActionData.free(action);
  }

  /** Two cells take as long as one. */
  getMoveTime(_action: ActionData): number {
    return this.moveBase / this.speed;
  }

  doStand(): void {
    this.doAction(this.#actionOf(ActionType.Stand));
  }
  doDeadAction(): void {
    this.doAction(this.#actionOf(ActionType.DIE));
  }
  doNextAction(): void {
    const next = this.mActionList.shift();
    if (next) this.doAction(next);
    else if (this.isMoving && this._type === ThingType.THING_USER) this.#awaitStep();
    else this.doStand();
  }
  /** The next step of somebody who walks on may be on its way: until then he keeps his foot in the air. */
  #awaitStep(): void {
    this.actionType = ActionType.Stand;
    this.#renderEnd = 0;
    this.actionComp!.playAction(STEP_DELAY);
  }
  /** Instead of everything that it had still to play. It gets to where that would have led. */
  doForceAction(action: ActionData): void {
    const step = this.mActionList.findLast(({ type, isChong }) => isChong || isStep(type));
    if (step) this.#glideTo(step.ptx, step.pty);
    this.removeAllActions();
    this.doAction(action);
  }
  /** Stands there from now on, and is seen there soon. */
  #glideTo(x: number, y: number): void {
    this.setLogicPos(x, y, false);
    this.#isCorrected = true;
  }
  /** Now when it stands idle, else after what it has to play. */
  pushAction(action: ActionData): void {
    if (!this.mActionList.length && this.isIdle) this.doAction(action);
    else this.mActionList.push(action);
  }
  removeAllActions(): void {
    for (const action of this.mActionList.splice(0)) ActionData.free(action);
  }

  #endAction(x: number, y: number): void {
    if (this.#isCorrected) {
      this.#isCorrected = false;
      this.updateFaBaoPos();
      this.onActionEnd(-1, -1);
    } else this.onActionEnd(x, y);
  }

  /** The cell where it has arrived, or -1 twice. */
  onActionEnd(x: number, y: number): void {
    if (x !== -1 && y !== -1) {
      this.setLogicPos(x, y);
      this.updateFaBaoPos();
      EventCenter.instance.emit(EventType.THING_MOVE_END, this.id, this);
      if (!isValid(this)) return;
    }
    const goes = this._type === ThingType.THING_MONSTER || this._type === ThingType.THING_COLLECT;
    if (this.actionType !== ActionType.DIE || !goes) {
      this.doNextAction();
      return;
    }
    this.node.active = false;
    if (!this._netData.getBoolen(NET_ATT.net_can_relive)) this.manager.removeThing(this.id);
  }

  #actionOf(type: ActionType, dir: DIR = this.dir): ActionData {
    const action = ActionData.create();
    action.type = type;
    action.dir = dir;
    return action;
  }

  // ---- orders ----

  notifyWalk(dir: number, x: number, y: number): void {
    this.pushAction(this.moveTo(ActionType.WALK, dir, x, y));
  }
  notifyRun(dir: number, x: number, y: number): void {
    this.pushAction(this.moveTo(ActionType.RUN, dir, x, y));
  }
  protected moveTo(type: ActionType, dir: number, x: number, y: number): ActionData {
    const action = this.#actionOf(type, dir as DIR);
    action.ptx = x;
    action.pty = y;
    return action;
  }

  notifyTurnDir(dir: number): void {
    this._netData.setValue(NET_ATT.net_dir, dir);
    this.dir = dir as DIR;
  }

  notifyStopMove(x: number, y: number): void {
    this.recorrectPos(this.dir, x, y);
  }
  /** To where the server knows it to be. A little way is a quick glide, since a jump looks like a fault. */
  recorrectPos(_dir: number, x: number, y: number): void {
    const here = ThingUtils.pixesPos2LogicPos(this.node.x, this.node.y);
    const glides = !GlobalConfig.isInBackground && Math.max(Math.abs(x - here.x), Math.abs(y - here.y)) <= 2;
    this.actionComp?.stopMove();
    this.removeAllActions();
    this.setLogicPos(x, y, !glides);
    if (!glides) this.updateFaBaoPos(true);
    this.#isCorrected = glides;
    const action = this.#actionOf(ActionType.Stand);
    action.time = CORRECTION;
    action.endFrame = 1;
    this.doAction(action);
  }
  /** Monsters forget their way. */
  cancleMoving(): void {}
  resetAction(): void {}

  /** Towards a cell; `endFrame` is the last one shown, and with `dash` 1 it slides to the cell. */
  notifyUseSkill(
    type: number,
    x: number,
    y: number,
    ms: number,
    startFrame = 0,
    endFrame = -1,
    dash = 0,
  ): void {
    const there = x === this._cellPosX && y === this._cellPosY;
    const dir = there ? this.dir : ThingUtils.getLogicPosDir(this._cellPosX, this._cellPosY, x, y);
    this.#perform(type, dir, x, y, ms, startFrame, endFrame, dash === 1);
  }

  /** Pushed to a cell, with the face to where it came from. */
  notifyHitBack(type: number, x: number, y: number, ms: number, startFrame = 0, endFrame = -1): void {
    const there = x === this._cellPosX && y === this._cellPosY;
    const dir = there ? this.dir : ThingUtils.getLogicPosDir(x, y, this._cellPosX, this._cellPosY);
    this.#perform(type, dir, x, y, ms, startFrame, endFrame, true);
  }

  /** After the step that it is taking, else instead of everything that it had still to play. */
  #perform(
    type: number,
    dir: DIR,
    x: number,
    y: number,
    ms: number,
    start: number,
    end: number,
    slides: boolean,
  ): void {
    const action = this.moveTo(type as ActionType, dir, x, y);
    action.time = ms;
    action.startFrame = Math.max(start, 0);
    action.endFrame = end > 0 ? end + 1 : end;
    action.isChong = slides;
    if (this.isMoving) this.mActionList.push(action);
    else this.doForceAction(action);
  }

  /** It falls after so many seconds. */
  notifyDead(delay = 0): void {
    this.doSelected(false);
    this.setAttValue(NET_ATT.net_dead, true);
    this.#delay2DieId ||= TimeManager.doOnce(() => {
      this.#delay2DieId = 0;
      if (isValid(this)) this.doDeadAction();
    }, delay);
    this.showWings();
  }

  override notifyRelive(): void {
    TimeManager.clearTimer(this.#delay2DieId);
    this.#delay2DieId = 0;
    this.cancleMoving();
    this.node.active = this.isVisible;
    if (this._netData.getNumber(NET_ATT.net_hp) <= 0) this.setAttValue(NET_ATT.net_hp, 1);
    this.setAttValue(NET_ATT.net_dead, false);
    this.doStand();
    this.showWings();
  }

  // ---- frames ----

  onRender(): void {
    const { elapsed } = this.actionComp!;
    let frame = this.#endFrame - 1;
    if (this._netData.getNumber(NET_ATT.disable_render) > 0) frame = 0;
    else if (elapsed < this.#renderEnd) {
      const count = Math.max(1, this.#endFrame - this.#startFrame);
      frame = this.#startFrame + (Math.floor(elapsed / this.#tick) % count);
    }
    this.body!.updateFrame(frame, this.actionType, this.dir);
  }
}
