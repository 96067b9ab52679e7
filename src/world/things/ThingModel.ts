/** What is seen of an actor: its model with effects, its plate, and where it stands. */
import type { AttChanges } from '../../data/attr/Actor';
import { NET_ATT } from '../../data/attr/NetAtt';
import type { AttValue, NetData } from '../../data/attr/NetData';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { PK_RELATION } from '../../data/const/combat';
import { EffectConst } from '../../data/const/EffectConst';
import { LayerSelf } from '../../data/const/scenes';
import { ActionType, DIR, OwnedMonster, ThingType } from '../../data/const/ThingConst';
import { BinManager, type FrameZOrder } from '../../data/files/BinManager';
import { MONSTER_MOVE_BASE, PLAYER_MOVE_BASE } from '../../data/player/GlobalConfig';
import { GlobalData } from '../../data/player/GlobalData';
import { assets, isValid, Node, Sheet, Sprite, type Tween, tween } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { Body } from '../dress/Body';
import type { EffectComponent } from '../effects/EffectComponent';
import { celebrate } from '../effects/moments';
import { type HowToPlay, NamedEffects } from '../effects/NamedEffects';
import { MapBgLayer } from '../map/MapBgLayer';
import { ThingUtils } from '../map/ThingUtils';
import { FaBao } from './FaBao';
import { ThingBase } from './ThingBase';

const DEFAULT_HEIGHT = 80;
/** Seconds until somebody who steps behind a tree is seen through it. */
const FADE = 0.2;
/** A guild's escort cart carries a light of its own. */
const CART_EFFECT = 500_343;

export abstract class ThingModel extends ThingBase {
  /** Milliseconds of a step at speed 1. */
  moveBase = PLAYER_MOVE_BASE;
  actionType: ActionType = ActionType.Stand;
  #dir: DIR = DIR.DIR_DOWN;
  /** Null until it has been put on the map. */
  body: Body | null = null;
  fabao: FaBao | null = null;
  readonly effectComps = new NamedEffects();
  /** No weapon, shadow or plate without its bearer: nothing is seen of it before its clothes. */
  isSeen = false;
  #fading: Tween | null = null;

  override init(data: NetData): void {
    super.init(data);
    this.dir = data.getValue(NET_ATT.net_dir, DIR.DIR_DOWN) as DIR;
    if (this._type === ThingType.THING_MONSTER) this.moveBase = MONSTER_MOVE_BASE;
  }

  get dir(): DIR {
    return this.#dir;
  }
  /** Servers may name one that there is not. */
  set dir(dir: DIR) {
    this.#dir = (dir & 7) as DIR;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.layer = LayerSelf.thing;
    this.body = new Body(this.node, this.#layerOrder(), !this.isSelf);
    // At once: orders may come before the next frame, and they lead on from where it stands.
    this.setLogicPos(this._netData.getNumber(NET_ATT.net_x), this._netData.getNumber(NET_ATT.net_y));
    this.notifyModelChange();
    this.updateBodyShow();
    this.appear();
    const template = this._netData.getString(NET_ATT.net_template_id);
    if (ConfigManager.getData(DataFileName.MonsterData, template)?.subType === OwnedMonster.escort) {
      this.addBodyEffect('monquan', CART_EFFECT);
    }
  }

  /** Asked in every frame until it is seen. */
  protected appear(): void {
    // The own character is on the map before it is known what it wears.
    const isNaked = this.isSelf && !this._netData.getNumber(NET_ATT.net_cloth);
    if (this.isSeen || isNaked || !this.body?.isDressed) return;
    this.isSeen = true;
    this.initShadow();
    this.initHead();
    if (this._isSelected) this.mHead?.doSelected(true);
    this.updateTitlePos(this.node.x, this.node.y);
    this.updateBodyShow();
    this.showWings();
  }

  /** Monsters with a profession are dressed as people are. */
  #layerOrder(): FrameZOrder | null {
    const isMan = this._type === ThingType.THING_MONSTER && this._netData.getValue(NET_ATT.net_job) !== -1;
    return this.isPlayer || isMan ? BinManager.getInstance().getFrameZOrder(0) : null;
  }

  override dispose(): void {
    this.effectComps.dispose();
    this.body?.dispose();
    this.fabao?.dispose();
    this.fabao = null;
    super.dispose();
  }

  get isSelf(): boolean {
    return this._type === ThingType.THING_SELF;
  }
  get isPlayer(): boolean {
    return this.isSelf || this._type === ThingType.THING_USER;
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

  /** Players have theirs in the picture of their clothes. */
  initShadow(): void {
    if (this.isPlayer) return;
    const shadow = new Node('shadow');
    shadow.zIndex = -100;
    shadow.parent = this.node;
    this.node.sortChildren();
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
    const seconds = atOnce ? 0 : this.moveBase / this.speed / 1000;
    this.fabao?.follow(this.node.x, this.node.y + this.#headHeight, this.dir, seconds, this.isSelf);
  }

  /** Behind a house or a tree one sees it through. */
  updateCellState(x: number, y: number): void {
    this.setOpacity(MapBgLayer.instance?.checkCellIsAlpha(x, y, this.isSelf) ? 128 : 255);
  }

  /** It has its new value at once, and is seen to come to it in a moment. */
  setOpacity(opacity: number): void {
    const { node } = this;
    const before = node.opacity;
    node.opacity = this._netData.getNumber(NET_ATT.attr_yinshen) ? 125 : opacity;
    if (node.opacity === before) return;
    this.#fading?.stop();
    node.fade *= before / node.opacity;
    this.#fading = tween(node).to(FADE, { fade: 1 }).start();
  }

  /** Without a sensible speed a step must still end. */
  protected get speed(): number {
    const speed = this._netData.getNumber(NET_ATT.net_speed);
    return speed > 0 ? speed : 1;
  }

  // ---- looks ----

  /** After a change of what it wears. */
  notifyModelChange(): void {
    if (!this.body) return;
    this.body.dress(this._netData, this.dir);
    const fabao = this._netData.getNumber(NET_ATT.net_fabao_res);
    if (fabao > 0) {
      const isNew = !this.fabao;
      this.fabao ??= new FaBao(this.node.parent!);
      if (this.fabao.effect.effectId !== fabao) this.fabao.effect.play(fabao, 0, -1, this.dir);
      this.updateFaBaoPos(isNew);
    } else {
      this.fabao?.dispose();
      this.fabao = null;
    }
    this.showWings();
    this.updateModel();
  }

  updateModel(): void {
    if (!this.body) return;
    this.body.wear(this._netData, this.actionType);
    this._modelHeight = this.body.getModelHeight();
    this.updateTitlePos(this.node.x, this.node.y);
  }

  /** Who is invisible stays a shade to himself. */
  protected get isVisible(): boolean {
    return this.isSelf || !this._netData.getNumber(NET_ATT.attr_yinshen);
  }

  /** The dead have none, and what flies beside somebody invisible would give him away. */
  protected showWings(): void {
    const shown = this.isSeen && this.isVisible && !this.isDead();
    if (this.body?.wingEffect) this.body.wingEffect.node.active = shown;
    if (this.fabao) this.fabao.node.active = shown;
  }

  updateBodyShow(): void {
    if (!this.body) return;
    const hidden = this._netData.getBoolen(NET_ATT.net_hide) && !this._isSelected;
    this.body.node.active = this.isSeen && !hidden && this._netData.getNumber(NET_ATT.disable_show) <= 0;
  }

  /** An empty colour is none. */
  setColors(color: string): void {
    this.body?.setColors(color);
  }
  setMaterial(material: string | null): void {
    this.body?.setMaterial(material);
  }

  override addEffect(name: string, effectId: number, ...how: HowToPlay): EffectComponent {
    celebrate(this, effectId);
    return this.effectComps.add(this.node, name, effectId, ...how);
  }
  addBodyEffect(name: string, effectId: number, ...how: HowToPlay): EffectComponent | null {
    if (!this.body) return null;
    const effect = this.effectComps.add(this.body.node, name, effectId, ...how);
    if (name === 'kbzl_effect') effect.node.setPosition(70, 30);
    return effect;
  }
  removeEffect(name: string): void {
    this.effectComps.remove(name);
  }

  /** Lifts the effects of buffs by what their rows say, or lowers them again. */
  setPositionEffect(up: boolean): void {
    for (const effect of this.effectComps) {
      const height = Number(ConfigManager.getData(DataFileName.BuffData, effect.getName())?.posHeight) || 0;
      if (height > 0) effect.node.y += up ? height : -height;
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
        else this.node.active = this.isVisible;
        this.showWings();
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
    if (!this.body || !this.isSeen || !this.isAttached() || !this.node.active) return false;
    if (this.isSelf || this._type === ThingType.THING_FOLLOWER) return false;
    if (this.isDead() || this._netData.getBoolen(NET_ATT.net_not_selected)) return false;
    return this.body.hitTest(x - this.node.x, y - this.node.y, flag);
  }
}
