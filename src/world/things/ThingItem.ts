/*
 * Shows a drop from its fall to its removal. onLoad prepares icon and plate, sets the place, and
 * then either lets the drop fly in or lets it lie at once. Both ways end in onAddEnd, which marks
 * it as lying, shows the name and announces it by id. The name and the light go together:
 * updateNameShow switches both by the same attribute, and the light gets its frames through
 * onFrame.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import type { AttValue } from '../../data/attr/NetData';
import { LayerSelf } from '../../data/const/scenes';
import { DownLoadManager } from '../../data/files/DownLoadManager';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { isValid, Node, type Point, Sprite, SpriteFrame } from '../../engine';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { EffectComponent } from '../effects/EffectComponent';
import { ThingUtils } from '../map/ThingUtils';
import { flyInArc } from './flyInArc';
import { ThingBase } from './ThingBase';

const { CELL_HALF_WIDTH, CELL_HALF_HEIGHT } = GlobalConfig;

/** A drop that lies on the ground. */
export class ThingItem extends ThingBase {
  /** It has fallen, and may be picked up. */
  isLying = false;
  readonly bodyNode = new Node('body');
  protected override _modelHeight = 30;
  #effect: EffectComponent | null = null;
  /**
   * Holds one reference, taken when the picture arrives and given back in onDestroy.
   */
  #icon: SpriteFrame | null = null;

  get templateId(): string {
    return this._netData.getString(NET_ATT.net_template_id);
  }

  override onLoad(): void {
    super.onLoad();
    this.node.layer = LayerSelf.thing;
    this.bodyNode.parent = this.node;
    this.bodyNode.scale = 0.5;
    this.#showIcon();
    this.initHead();
    // Hidden during the flight; onAddEnd shows it again if the attributes ask for a name.
    if (this.mHead) this.mHead.node.active = false;
    // init has stored only the cell. This call moves the node, and it follows initHead so that the
    // plate is placed too.
    this.setLogicPos(this.logicX, this.logicY);
    const from = this._netData.getValue(NET_ATT.net_special_value);
    // It flies only with a starting cell, in the foreground and with a net_level above 0.
    // Otherwise onAddEnd runs right here, inside onLoad.
    if (!from || GlobalConfig.isInBackground || this._netData.getNumber(NET_ATT.net_level) <= 0) {
      this.onAddEnd();
    } else this.#flyFrom(from);
  }

  #showIcon(): void {
    const icon = this._netData.getString(NET_ATT.net_img_name);
    if (!icon) return;
    DownLoadManager.getInstance().loadIconImg(icon, (_path, texture) => {
      // The picture may arrive after the drop is gone. Leaving here means that no reference is
      // taken which onDestroy could no longer give back.
      if (!isValid(this)) return;
      this.#icon = new SpriteFrame(texture).addRef();
      const sprite = this.bodyNode.addComponent(Sprite);
      sprite.autoSize = true;
      sprite.frame = this.#icon;
    });
  }

  #flyFrom(cell: Point): void {
    // The node already stands on its own cell, so its present position is the goal of the flight.
    const { x, y } = this.node;
    flyInArc(this.node, ThingUtils.logicPos2PixesPos(cell.x, cell.y), { x, y }, () => this.onAddEnd());
  }

  onAddEnd(): void {
    this.isLying = true;
    this.updateNameShow();
    EventCenter.instance.emit(EventType.DROP_ITEM_ADDED, this.id);
  }

  override onFrame(dt: number): void {
    this.#effect?.onFrame(dt);
  }

  override setAttValue(id: number, value: AttValue): void {
    this._netData.setValue(id, value);
    if (id === NET_ATT.net_show_name) this.updateNameShow();
  }

  override setLogicPos(x: number, y: number, movePixels = true): void {
    super.setLogicPos(x, y, movePixels);
    const place = ThingUtils.logicPos2PixesPos(x, y);
    this.node.setPosition(place.x, place.y);
    // Below every actor of its row.
    this.node.zIndex = Math.abs(place.y) - 10_000;
    this.updateTitlePos(place.x, place.y);
  }

  updateTitlePos(x: number, y: number): void {
    if (!this.mHead) return;
    const top = y + this._modelHeight;
    this.mHead.setPos(x, top);
    // With y = 500 the plate stands at 530 and gets -370, while the drop itself gets -9500. Both
    // lie in the same layer, so the gap keeps plates apart from icons.
    this.mHead.node.zIndex = Math.abs(top) - 900;
  }

  updateNameShow(): void {
    // Without a plate the light is not touched either.
    if (!this.mHead) return;
    const shown = this._netData.getBoolen(NET_ATT.net_show_name);
    this.mHead.node.active = shown;
    if (shown) this.showEffect(this._netData.getNumber(NET_ATT.net_cloth));
    else this.removeEffect();
  }

  /** A light that lies under the icon, or over it. */
  showEffect(effectId: number, aboveBody = false): void {
    // A light that is already there stays, even if another id is asked for; removeEffect has to
    // come first.
    if (effectId <= 0 || this.#effect) return;
    this.#effect = EffectComponent.create(this.node);
    this.#effect.node.setSiblingIndex(aboveBody ? 1 : 0);
    this.#effect.play(effectId);
  }
  removeEffect(): void {
    this.#effect?.dispose();
    this.#effect = null;
  }

  /** Anywhere on its cell. */
  override isTouched(x: number, y: number): boolean {
    if (!this.isAttached() || !this.node.active) return false;
    if (this.isDead() || this._netData.getBoolen(NET_ATT.net_not_selected)) return false;
    // Measured from the middle of the cell as a rectangle. The left and right edges count, the
    // upper and lower ones do not.
    return Math.abs(x - this.node.x) <= CELL_HALF_WIDTH && Math.abs(y - this.node.y) < CELL_HALF_HEIGHT;
  }

  override dispose(): void {
    this.removeEffect();
    super.dispose();
  }

  override onDestroy(): void {
    super.onDestroy();
    this.#icon?.decRef();
  }
}
