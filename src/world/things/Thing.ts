/** An actor drawn as an animated model: people, monsters, what can be gathered, pets. Orders become timed actions. */
import type { AttChanges } from '../../data/attr/Actor';
import { NET_ATT } from '../../data/attr/NetAtt';
import type { AttValue, NetData } from '../../data/attr/NetData';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { LayerSelf, PK_RELATION } from '../../data/const';
import { BinManager, type FrameZOrder } from '../../data/files/BinManager';
import {
  DEFAULT_RENDER_TICK,
  GlobalConfig,
  MONSTER_MOVE_BASE,
  MONSTER_RENDER_TICK,
  PLAYER_MOVE_BASE,
} from '../../data/player/GlobalConfig';
import { GlobalData } from '../../data/player/GlobalData';
import { assets, isValid, Node, Sheet, Sprite } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { TimeManager } from '../../kit/TimeManager';
import { PoolManager, PoolType } from '../../ui/PoolManager';
import { ActionData } from '../ActionData';
import { ActionComponent } from '../dress/ActionComponent';
import { Body } from '../dress/Body';
import type { EffectComponent } from '../dress/EffectComponent';
import { HeadBase } from '../dress/HeadBase';
import { NamedEffects } from '../dress/NamedEffects';
import { SkillMapPosEffect } from '../dress/SkillMapEffect';
import { ThingUtils } from '../dress/ThingUtils';
import { EffectConst } from '../EffectConst';
import { MapBgLayer } from '../map/MapBgLayer';
import { ActionType, DIR, ThingType } from '../ThingConst';
import { FaBao } from './FaBao';
import { ThingBase } from './ThingBase';

const DEFAULT_HEIGHT = 80;
/** Milliseconds of the glide to where the server knows an actor to be. */
const CORRECTION = 120;
/** Milliseconds by which the server's news may come late. */
const STEP_DELAY = 100;
/** A guild's escort cart carries a light of its own. */
const CART = { subType: 1040, effect: 500343 };

const HEADS: Partial<Record<ThingType, PoolType>> = {
  [ThingType.THING_SELF]: PoolType.HeadPlayer,
  [ThingType.THING_USER]: PoolType.HeadPlayer,
  [ThingType.THING_NPC]: PoolType.HeadNpc,
  [ThingType.THING_MONSTER]: PoolType.HeadMonster,
  [ThingType.THING_COLLECT]: PoolType.HeadMonster,
  [ThingType.THING_FOLLOWER]: PoolType.HeadItem,
};

export class Thing extends ThingBase {
  /** Milliseconds of a step at speed 1. */
  moveBase = PLAYER_MOVE_BASE;
  /** Milliseconds of a frame when the model names no time. */
  renderBase = DEFAULT_RENDER_TICK;
  actionType: ActionType = ActionType.Stand;
  /** What it has still to play. */
  readonly mActionList: ActionData[] = [];
  /** These three are there once it has been put on the map. */
  body: Body | null = null;
  actionComp: ActionComponent | null = null;
  fabao: FaBao | null = null;
  readonly effectComps = new NamedEffects();

  #order: FrameZOrder | null = null;
  #dir: DIR = DIR.DIR_DOWN;
  // The frames of the action: the first one, the one after the last, and the milliseconds of each.
  #startFrame = 0;
  #endFrame = 1;
  #tick = 0;
  /** Milliseconds after which the last frame stays. */
  #renderEnd = 0;
  #delay2DieId = 0;
  /** It glides to the cell on which it stands already. */
  #isCorrected = false;

  override init(data: NetData): void {
    super.init(data);
    this._type = data.getNumber(NET_ATT.net_type) as ThingType;
    this._thingId = data.getString(NET_ATT.net_id);
    this.#dir = data.getValue(NET_ATT.net_dir, DIR.DIR_DOWN) as DIR;
    const monster = this._type === ThingType.THING_MONSTER;
    if (monster) {
      this.moveBase = MONSTER_MOVE_BASE;
      this.renderBase = MONSTER_RENDER_TICK;
    }
    // Monsters with a profession are dressed as people are.
    if (this.isPlayer || (monster && data.getValue(NET_ATT.net_job) !== -1)) {
      this.#order = BinManager.getInstance().getFrameZOrder(0);
    }
  }

  get isSelf(): boolean {
    return this._type === ThingType.THING_SELF;
  }
  get isPlayer(): boolean {
    return this.isSelf || this._type === ThingType.THING_USER;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.layer = LayerSelf.thing;
    this.initShadow();
    this.body = new Body(this.node, this.#order);
    this.actionComp = new ActionComponent(this.node);
    this.actionComp.onMoveUpdate = (x, y) => this.setPositionByMove(x, y);
    this.actionComp.onActionEnd = (x, y) => {
      if (this.#isCorrected) this.onActionEnd(-1, -1);
      else this.onActionEnd(x, y);
    };
    this.initHead();
    // At once: orders may come before the next frame, and they lead on from where it stands.
    this.setLogicPos(this._netData.getNumber(NET_ATT.net_x), this._netData.getNumber(NET_ATT.net_y));
    this.notifyModelChange();
    if (this.isDead()) this.actionType = ActionType.DIE;
    this.doStand();
    this.updateBodyShow();
    if (this.isDead() && this._type === ThingType.THING_MONSTER) this.node.active = false;
    const template = this._netData.getString(NET_ATT.net_template_id);
    if (ConfigManager.getData(DataFileName.MonsterData, template)?.subType === CART.subType) {
      this.addBodyEffect('monquan', CART.effect);
    }
  }

  // People of the place come and go with their plates as the player passes by; the other plates hide by themselves.
  onEnable(): void {
    if (this.mHead && this._type === ThingType.THING_NPC) this.mHead.node.active = true;
  }
  onDisable(): void {
    if (this._type !== ThingType.THING_NPC) return;
    if (this.mHead) this.mHead.node.active = false;
    this.doSelected(false);
    EventCenter.instance.emit(EventType.NPC_LEAVE_VISUAL, this.id);
  }

  override onFrame(dt: number): void {
    if (!this.actionComp || !this.isAttached()) return;
    this.actionComp.onFrame(dt);
    this.onRender();
    this.effectComps.onFrame(dt);
    this.body!.wingEffect?.onFrame(dt, this.#dir);
    this.fabao?.effect.onFrame(dt, this.#dir);
  }

  override dispose(): void {
    TimeManager.clearTimer(this.#delay2DieId);
    if (this.mHead) PoolManager.recycle(this.mHead.node, this.getHeadType());
    this.mHead = null;
    for (const action of this.mActionList.splice(0)) ActionData.free(action);
    this.effectComps.dispose();
    this.body?.dispose();
    this.fabao?.dispose();
    this.fabao = null;
    super.dispose();
  }

  getHeadType(): PoolType {
    return HEADS[this._type] ?? PoolType.Default;
  }

  initHead(): void {
    const kind = this.getHeadType();
    if (!this.mHead && kind !== PoolType.Default) {
      const node = PoolManager.create(kind);
      this.mHead = node?.getComponent(HeadBase) ?? null;
      if (!node) return;
      node.name = this.id;
      node.parent = this.mHeadParentNode;
      node.active = true;
    }
    if (this.mHead) this.mHead.dataSource = this._netData;
  }

  /** Players have theirs in the picture of their clothes. */
  initShadow(): void {
    if (this.isPlayer) return;
    const shadow = new Node('shadow');
    shadow.zIndex = -100;
    shadow.parent = this.node;
    const sprite = shadow.addComponent(Sprite);
    sprite.autoSize = true;
    assets.load('others', Sheet, () => {
      if (isValid(sprite)) sprite.frame = 'others/shadow';
    });
  }

  // ---- place ----

  override setLogicPos(x: number, y: number, movePixels = true): void {
    super.setLogicPos(x, y);
    this._netData.setValue(NET_ATT.net_x, x);
    this._netData.setValue(NET_ATT.net_y, y);
    if (movePixels) this.setPosition(ThingUtils.logicPos2PixesPosX(x), ThingUtils.logicPos2PixesPosY(y));
    this.updateCellState(x, y);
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

  /** Lower on the screen is in front. */
  setPosition(px: number, py: number): void {
    this.node.setPosition(px, py);
    this.node.zIndex = Math.abs(py);
    this.updateTitlePos(px, py);
  }

  updateTitlePos(px: number, py: number): void {
    if (!this.mHead) return;
    const y = py + this.#headHeight;
    this.mHead.setPos(px, y);
    this.mHead.node.zIndex = this.isSelf ? 100_000 : Math.abs(y);
  }

  get #headHeight(): number {
    return (this._modelHeight > 0 ? this._modelHeight : DEFAULT_HEIGHT) + (this.body?.node.y ?? 0);
  }

  updateFaBaoPos(atOnce = false): void {
    const seconds = atOnce ? 0 : this.moveBase / this.#speed / 1000;
    this.fabao?.follow(this.node.x, this.node.y + this.#headHeight, this.#dir, seconds, this.isSelf);
  }

  /** Behind a house or a tree one sees it through. */
  updateCellState(x: number, y: number): void {
    this.setOpacity(MapBgLayer.instance?.checkCellIsAlpha(x, y, this.isSelf) ? 128 : 255);
  }

  setOpacity(opacity: number): void {
    this.node.opacity = this._netData.getNumber(NET_ATT.attr_yinshen) ? 125 : opacity;
  }

  get dir(): DIR {
    return this.#dir;
  }
  set dir(dir: DIR) {
    this.#dir = dir;
  }

  // ---- actions ----

  get isMoving(): boolean {
    return this.actionType === ActionType.WALK || this.actionType === ActionType.RUN;
  }

  /** Plays it now, and frees it. */
  doAction(action: ActionData): void {
    const { body, actionComp } = this;
    if (!body || !actionComp || !this.isAttached()) {
      ActionData.free(action);
      return;
    }
    this.#isCorrected = false;
    // The dead don't rise before they are told to.
    const lies = this.actionType === ActionType.DIE && this.isDead();
    this.#dir = action.dir;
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
      actionComp.move2CellPos(time, action.ptx, action.pty);
    } else actionComp.playAction(time);
    ActionData.free(action);
  }

  /** Two cells take as long as one. */
  getMoveTime(_action: ActionData): number {
    return this.moveBase / this.#speed;
  }
  /** Without a sensible speed a step must still end. */
  get #speed(): number {
    const speed = this._netData.getNumber(NET_ATT.net_speed);
    return speed > 0 ? speed : 1;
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
  /** Instead of everything that it had still to play. */
  doForceAction(action: ActionData): void {
    this.removeAllActions();
    this.doAction(action);
  }
  /** Now when it stands idle, else after what it has to play. */
  pushAction(action: ActionData): void {
    if (!this.mActionList.length && this.actionType === ActionType.Stand) this.doAction(action);
    else this.mActionList.push(action);
  }
  removeAllActions(): void {
    for (const action of this.mActionList.splice(0)) ActionData.free(action);
  }

  /** The cell, or -1 twice. */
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

  #actionOf(type: ActionType, dir: DIR = this.#dir): ActionData {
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
    this.#dir = dir as DIR;
  }

  notifyStopMove(x: number, y: number): void {
    this.recorrectPos(this.#dir, x, y);
  }
  /** To where the server knows it to be. A little way is a quick glide, since a jump looks like a fault. */
  recorrectPos(_dir: number, x: number, y: number): void {
    const here = ThingUtils.pixesPos2LogicPos(this.node.x, this.node.y);
    const glides = !GlobalConfig.isInBackground && Math.max(Math.abs(x - here.x), Math.abs(y - here.y)) <= 2;
    this.setLogicPos(x, y, !glides);
    const action = this.moveTo(ActionType.Stand, this.#dir, x, y);
    action.isChong = glides;
    action.time = CORRECTION;
    action.endFrame = 1;
    this.doAction(action);
    this.#isCorrected = glides;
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
    const dir = there ? this.#dir : ThingUtils.getLogicPosDir(this._cellPosX, this._cellPosY, x, y);
    const action = this.#skill(type, dir, x, y, ms, startFrame, endFrame);
    action.isChong = dash === 1;
    if (this.isMoving) this.mActionList.push(action);
    else this.doForceAction(action);
  }

  /** Pushed to a cell, with the face to where it came from. */
  notifyHitBack(type: number, x: number, y: number, ms: number, startFrame = 0, endFrame = -1): void {
    const there = x === this._cellPosX && y === this._cellPosY;
    const dir = there ? this.#dir : ThingUtils.getLogicPosDir(x, y, this._cellPosX, this._cellPosY);
    const action = this.#skill(type, dir, x, y, ms, startFrame, endFrame);
    action.isChong = true;
    if (this.isMoving) this.mActionList.push(action);
    else this.doForceAction(action);
  }

  #skill(type: number, dir: DIR, x: number, y: number, ms: number, start: number, end: number): ActionData {
    const action = this.moveTo(type as ActionType, dir, x, y);
    action.time = ms;
    action.startFrame = Math.max(start, 0);
    action.endFrame = end > 0 ? end + 1 : end;
    return action;
  }

  /** It falls after so many seconds. */
  notifyDead(delay = 0): void {
    this.doSelected(false);
    this.setAttValue(NET_ATT.net_dead, true);
    this.#delay2DieId ||= TimeManager.doOnce(() => {
      this.#delay2DieId = 0;
      if (isValid(this)) this.doDeadAction();
    }, delay);
    this.#showWings();
  }

  override notifyRelive(): void {
    TimeManager.clearTimer(this.#delay2DieId);
    this.#delay2DieId = 0;
    this.node.active = this.#isVisible;
    if (this._netData.getNumber(NET_ATT.net_hp) <= 0) this.setAttValue(NET_ATT.net_hp, 1);
    this.setAttValue(NET_ATT.net_dead, false);
    this.doStand();
    this.#showWings();
  }

  /** Who is invisible stays a shade to himself. */
  get #isVisible(): boolean {
    return this.isSelf || !this._netData.getNumber(NET_ATT.attr_yinshen);
  }

  /** The dead have none, and what flies beside somebody invisible would give him away. */
  #showWings(): void {
    const shown = this.#isVisible && !this.isDead();
    if (this.body?.wingEffect) this.body.wingEffect.node.active = shown;
    if (this.fabao) this.fabao.node.active = shown;
  }

  // ---- looks ----

  /** After a change of what it wears. */
  notifyModelChange(): void {
    if (!this.body) return;
    this.body.dress(this._netData, this.#dir);
    const fabao = this._netData.getNumber(NET_ATT.net_fabao_res);
    if (fabao > 0) {
      const isNew = !this.fabao;
      this.fabao ??= new FaBao(this.node.parent!);
      if (this.fabao.effect.effectId !== fabao) this.fabao.effect.play(fabao, 0, -1, this.#dir);
      this.updateFaBaoPos(isNew);
    } else {
      this.fabao?.dispose();
      this.fabao = null;
    }
    this.#showWings();
    this.updateModel();
  }

  updateModel(): void {
    if (!this.body) return;
    this.body.wear(this._netData, this.actionType);
    this._modelHeight = this.body.getModelHeight();
    this.updateTitlePos(this.node.x, this.node.y);
  }

  onRender(): void {
    const { elapsed } = this.actionComp!;
    let frame = this.#endFrame - 1;
    if (this._netData.getNumber(NET_ATT.disable_render) > 0) frame = 0;
    else if (elapsed < this.#renderEnd) {
      const count = Math.max(1, this.#endFrame - this.#startFrame);
      frame = this.#startFrame + (Math.floor(elapsed / this.#tick) % count);
    }
    this.body!.updateFrame(frame, this.actionType, this.#dir);
  }

  updateBodyShow(): void {
    if (!this.body) return;
    const hidden = this._netData.getBoolen(NET_ATT.net_hide) && !this._isSelected;
    this.body.node.active = !hidden && this._netData.getNumber(NET_ATT.disable_show) <= 0;
  }

  /** An empty colour is none. */
  setColors(color: string): void {
    this.body?.setColors(color);
  }
  setMaterial(material: string | null): void {
    this.body?.setMaterial(material);
  }

  /** `count` 0 plays it without end. */
  override addEffect(
    name: string,
    effectId: number,
    zIndex = 1,
    count = 0,
    time = 0,
    dir = 0,
  ): EffectComponent {
    return this.effectComps.add(this.node, name, effectId, zIndex, count, time, dir);
  }
  addBodyEffect(
    name: string,
    effectId: number,
    zIndex = 1,
    count = 0,
    time = 0,
    dir = 0,
  ): EffectComponent | null {
    if (!this.body) return null;
    const effect = this.effectComps.add(this.body.node, name, effectId, zIndex, count, time, dir);
    if (name === 'kbzl_effect') effect.node.setPosition(70, 30);
    return effect;
  }
  removeEffect(name: string): void {
    this.effectComps.remove(name);
  }

  /** Lifts the effects of buffs by what their rows say, or lowers them again. */
  setPositionEffect(up: boolean): void {
    for (const [name, { node }] of this.effectComps) {
      const height = Number(ConfigManager.getData(DataFileName.BuffData, name)?.posHeight) || 0;
      if (height > 0) node.y += up ? height : -height;
    }
  }

  // ---- attributes ----

  override setAttValue(id: number, value: AttValue): void {
    const old = this._netData.getValue(id);
    this._netData.setValue(id, value);
    this.updateAttValue(id, value, old);
  }

  override updateAttData(changes: AttChanges): void {
    for (const [id, { newValue, oldValue }] of changes) this.updateAttValue(id, newValue, oldValue);
  }

  override updateAttValue(
    id: number,
    newValue: AttValue | null = null,
    oldValue: AttValue | null = null,
  ): void {
    this.mHead?.updateAttValue(id, newValue, oldValue);
    switch (id) {
      case NET_ATT.net_pk_relation:
        if (this._isSelected) this.#showRing();
        break;
      case NET_ATT.net_hide:
      case NET_ATT.disable_show:
        this.updateBodyShow();
        break;
      case NET_ATT.attr_yinshen:
        if (this.isSelf) this.setOpacity(255);
        else this.node.active = this.#isVisible;
        this.#showWings();
        break;
    }
  }

  // ---- pointer ----

  override doSelected(selected: boolean): void {
    if (selected === this._isSelected) return;
    this._isSelected = selected;
    if (selected) this.#showRing();
    else this.removeEffect('selected');
    this.mHead?.doSelected(selected);
    this.updateBodyShow();
  }

  #showRing(): void {
    const enemy = this._netData.getValue(NET_ATT.net_pk_relation) === PK_RELATION.ENEMY;
    this.addEffect('selected', enemy ? EffectConst.SELECTED_ENEMY : EffectConst.SELECTED_FRIEND, 0);
  }

  override doMouseOver(): void {
    super.doMouseOver();
    if (this._type === ThingType.THING_NPC) this.setMaterial(GlobalData.SpriteHighLight);
  }
  override doMouseOut(): void {
    super.doMouseOut();
    if (this._type === ThingType.THING_NPC) this.setMaterial(null);
  }

  override isTouched(x: number, y: number, flag = false): boolean {
    const { THING_TRAP, THING_SELF, THING_FOLLOWER } = ThingType;
    if (!this.body || !this.isAttached() || !this.node.active) return false;
    if (([THING_TRAP, THING_SELF, THING_FOLLOWER] as ThingType[]).includes(this._type)) return false;
    if (this.isDead() || this._netData.getBoolen(NET_ATT.net_not_selected)) return false;
    return this.body.hitTest(x - this.node.x, y - this.node.y, flag);
  }
}
