/*
 * Holds the state that things on the map share: the attributes in a NetData, with id, kind and
 * cell copied out of it, and a head plate taken from PoolManager. The registry sets the manager,
 * calls init and then attach, which also notes where the plate will hang; initHead is for later,
 * since it needs both. From then on the registry drives onFrame, and dispose gives the plate back
 * and destroys the node. The chosen thing is one static reference shared by all instances.
 */
import type { Actor, AttChanges } from '../../data/attr/Actor';
import { NET_ATT } from '../../data/attr/NetAtt';
import type { AttValue, NetData } from '../../data/attr/NetData';
import { ThingType } from '../../data/const/ThingConst';
import { isValid, type Node, type Point } from '../../engine';
import { MyComponent } from '../../ui/MyComponent';
import { PoolManager, PoolType } from '../../ui/PoolManager';
import type { HowToPlay } from '../effects/NamedEffects';
import { HeadBase } from '../head/HeadBase';
import type { Buff } from './Buff';
import type { ThingManager } from './ThingManager';

/**
 * A kind that is not listed gets PoolType.Default from getHeadType, which initHead takes to mean
 * no plate. THING_TRAP, for example, has none.
 */
const HEADS: Partial<Record<ThingType, PoolType>> = {
  [ThingType.THING_SELF]: PoolType.HeadPlayer,
  [ThingType.THING_USER]: PoolType.HeadPlayer,
  [ThingType.THING_NPC]: PoolType.HeadNpc,
  [ThingType.THING_MONSTER]: PoolType.HeadMonster,
  [ThingType.THING_COLLECT]: PoolType.HeadMonster,
  [ThingType.THING_FOLLOWER]: PoolType.HeadItem,
  [ThingType.THING_ITEM]: PoolType.HeadItem,
};

/** Whatever has a place on the map: its attributes, its cell and its plate, with neutral answers to all orders. */
export abstract class ThingBase extends MyComponent implements Actor {
  /** The one that the player has chosen. */
  static _curSelected: ThingBase | null = null;

  /** The registry that made it. */
  manager!: ThingManager;
  /**
   * Null before initHead, after dispose, and for kinds without a plate, so users have to check it.
   */
  mHead: HeadBase | null = null;
  mHeadParentNode: Node | null = null;

  protected _thingId = '';
  protected _type: ThingType = ThingType.THING_NONE;
  protected _netData!: NetData;
  protected _isSelected = false;
  protected _isMouseOver = false;
  /** Points above the foot at which the plate stands. */
  protected _modelHeight = 80;
  /**
   * A copy of net_x and net_y taken in init. Later changes to the attributes do not reach it;
   * setLogicPos does.
   */
  protected _cellPosX = 0;
  protected _cellPosY = 0;
  readonly #buffs = new Map<string, Buff>();

  get id(): string {
    return this._thingId;
  }
  get type(): ThingType {
    return this._type;
  }
  set type(type: ThingType) {
    this._type = type;
  }
  get logicX(): number {
    return this._cellPosX;
  }
  get logicY(): number {
    return this._cellPosY;
  }
  /** By uuid. */
  get buffData(): Map<string, Buff> {
    return this.#buffs;
  }
  getLogicPos(): Point {
    return { x: this._cellPosX, y: this._cellPosY };
  }
  getModelHeight(): number {
    return this._modelHeight;
  }
  getData(): NetData {
    return this._netData;
  }

  /** Puts it on its layer, unless it lies on one already. */
  attach(parent: Node, headParent: Node): void {
    if (this.isAttached()) return;
    // Set before the node gets its parent, so that an onLoad run on entering the tree can already
    // call initHead.
    this.mHeadParentNode = headParent;
    this.node.parent = parent;
  }
  isAttached(): boolean {
    return this.node.parent !== null;
  }

  /** The registry calls it in every frame. */
  onFrame(_dt: number): void {}
  /**
   * Has to come before anything else: the attributes are undefined until then, and isDead,
   * getAttValue and initHead read them.
   */
  init(data: NetData): void {
    this._netData = data;
    this._thingId = data.getString(NET_ATT.net_id);
    this._type = data.getNumber(NET_ATT.net_type) as ThingType;
    this._cellPosX = data.getNumber(NET_ATT.net_x);
    this._cellPosY = data.getNumber(NET_ATT.net_y);
  }
  dispose(): void {
    // The pool is chosen by the present kind, so the kind must still be the one that initHead saw.
    // Clearing mHead afterwards keeps a second call from recycling the same plate twice.
    if (this.mHead) PoolManager.recycle(this.mHead.node, this.getHeadType());
    this.mHead = null;
    this.node.destroy();
  }

  getHeadType(): PoolType {
    return HEADS[this._type] ?? PoolType.Default;
  }
  /**
   * May be called again: a plate is taken only while there is none, and later calls just hand it
   * the attributes anew. If the pool yields no node, the thing stays without a plate and the next
   * call tries again.
   */
  initHead(): void {
    const kind = this.getHeadType();
    if (!this.mHead && kind !== PoolType.Default) {
      const node = PoolManager.create(kind);
      if (!node) return;
      this.mHead = node.getComponent(HeadBase);
      node.name = this.id;
      node.parent = this.mHeadParentNode;
      node.active = true;
    }
    if (this.mHead) this.mHead.dataSource = this._netData;
  }

  getAttValue<Id extends number>(id: Id): AttValue<Id> | null;
  getAttValue<Id extends number, Fallback>(id: Id, fallback: Fallback): AttValue<Id> | Fallback;
  getAttValue(id: number, fallback: unknown = null): unknown {
    return this._netData.getValue(id, fallback);
  }
  setAttValue(_id: number, _value: AttValue): void {}
  updateAttValue(_id: number, _newValue: AttValue | null = null, _oldValue: AttValue | null = null): void {}
  updateAttData(_changes: AttChanges): void {}

  /**
   * Changes only the cell. Moving the node is left to overrides, as in ThingItem.
   */
  setLogicPos(x: number, y: number, _movePixels = true): void {
    this._cellPosX = x;
    this._cellPosY = y;
  }

  isDead(): boolean {
    return this._netData.getBoolen(NET_ATT.net_dead);
  }
  /** Whether a point of the scene lies on what is seen of it. */
  isTouched(_x: number, _y: number, _flag = false): boolean {
    return false;
  }
  doMouseOver(): void {
    this._isMouseOver = true;
  }
  doMouseOut(): void {
    this._isMouseOver = false;
  }
  /** Makes it the one chosen thing. */
  doMouseClick(): void {
    // The former choice is released first, so clicking the chosen thing again turns it off and on.
    // The check skips null and a thing already destroyed.
    if (isValid(ThingBase._curSelected)) ThingBase._curSelected.doSelected(false);
    ThingBase._curSelected = this;
    this.doSelected(true);
  }
  doSelected(selected: boolean): void {
    this._isSelected = selected;
  }

  /** Also with the whole map, which it would keep in memory. */
  override onDestroy(): void {
    // Only the chosen thing clears the reference; the end of another one leaves the choice as it
    // is.
    if (ThingBase._curSelected === this) ThingBase._curSelected = null;
  }

  addEffect(_name: string, _id: number, ..._how: HowToPlay): unknown {
    return null;
  }
  notifyRelive(): void {}
}
