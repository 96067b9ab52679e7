/*
 * Draws one slot of a container and turns drags and drops between containers into item operations.
 * The owner sets the options, then the contents through init, and registers what clicks do; the
 * drag group decides which marks are shown and what a drop means. Events of cooldowns and of the
 * player's level refresh the cell between two calls of init.
 */
import { isEquipment } from '../data/itemRows';
import { type Node, Sprite } from '../engine';
import { CDManager } from '../kit/CDManager';
import { EventType } from '../kit/EventType';
import type { ItemMsg } from '../net/proto/messages';
import { CdMask } from '../ui/CdMask';
import { DragBase, DragGroup } from '../ui/DragBase';
import { ItemCell } from '../ui/ItemCell';
import { TIPS_TYPE } from '../ui/tips/tipsTypes';
import { UiUtils } from '../ui/UiUtils';
import { ItemManager } from './ItemManager';

/** An item, a slot that is not open yet, or nothing. */
export type SlotContent = ItemMsg | 'lock' | null | undefined;

/** A slot of a container: what lies there can be dragged to another one. */
export class DragCell extends DragBase<SlotContent> {
  static override type = 'DragCell';

  option = {
    currentIndexX: 0,
    currentIndexY: 0,
    dragGroup: DragGroup.Bag as DragGroup,
    scale: 1,
    /** Of the item's tooltip on a phone, as `TipsComp` counts them; null: it has none. */
    tipsButtons: 0 as number | null,
  };
  readonly #ui = this.refs({ item: ItemCell, cdMask: CdMask });
  /**
   * Listeners look the handlers up when they fire, so an owner can replace them without attaching
   * listeners again.
   */
  #click: (() => void) | null = null;
  #double: (() => void) | null = null;

  /** Its own: the item inside has parts of the same names. */
  #part(name: 'bg' | 'lock' | 'selectBg'): Node {
    return this.node.getChild(name)!;
  }

  get item(): ItemCell {
    return this.#ui.item;
  }

  override onLoad(): void {
    // Before the base shows it.
    this.node.on('drag-began', () => {
      // Read when a drag begins, so the dragged picture is the icon shown at that moment.
      this.dragSpriteFrame = this.#ui.item.node.getChild('icon', Sprite)!.frame;
    });
    super.onLoad();
    this.hear(EventType.ITEM_CD, (id, group) => this.#cool(id, group));
    this.hear(EventType.ROLE_ATTR_LEVEL_CHANGE, this.#refreshMarks);
    // The lock needs listeners of its own, because the item's node is inactive while a slot is
    // locked.
    UiUtils.onAddEvent(
      this.#part('lock'),
      () => this.#click?.(),
      () => this.#double?.(),
    );
  }

  setOption(options: Partial<DragCell['option']>): void {
    // Remembered before the merge, which overwrites the same object; afterwards the change could
    // no longer be noticed.
    const { tipsButtons } = this.option;
    Object.assign(this.option, options);
    if (this.option.tipsButtons !== tipsButtons) this.#switchTips();
    this.dragGroup = this.option.dragGroup;
    this.node.scale = this.option.scale;
  }

  registerHandler(click: (() => void) | null, double: (() => void) | null = null): void {
    this.#click = click;
    this.#double = double;
  }

  init(data: SlotContent): void {
    const { item } = this.#ui;
    const lock = this.#part('lock');
    // The same object again only has its marks refreshed, which leaves its cooldown and its
    // dragging state alone. Objects are compared by identity, so a new record of the same item is
    // drawn afresh.
    if (data && data === this.dataSource) {
      if (data !== 'lock') this.#refreshMarks();
      return;
    }
    // Must come before the contents are stored, because clearing sets them to null.
    this.#clear();
    this._dataSource = data;
    item.node.active = !!data && data !== 'lock';
    lock.active = data === 'lock';
    if (!data || data === 'lock') {
      item.init(null);
      return;
    }
    // Only a default: an owner who wants to forbid dragging has to say so after init.
    this.isDragAble = true;
    item.init(data, { showPoint: this.dragGroup === DragGroup.Bag });
    item.registerHandler(
      () => this.#click?.(),
      () => this.#double?.(),
    );
    item.showBetterIcon(this.dragGroup === DragGroup.Bag);
    // setOption acts only when the setting changes, so a cell without a tooltip has to remove it
    // again for each new item.
    if (this.option.tipsButtons === null) this.#switchTips();
    // Without a group, so that an item drawn in the middle of its cooldown is covered for the time
    // that is left.
    this.#cool(data.id);
  }

  #switchTips(): void {
    const { dataSource, tipsCom } = this.#ui.item;
    const { tipsButtons } = this.option;
    tipsCom.showBtnsType = tipsButtons ?? 0;
    if (tipsButtons === null) tipsCom.unRegisterTips();
    else if (dataSource) tipsCom.setData(dataSource, TIPS_TYPE.ITEM_TIPS);
  }

  setSelected(on: boolean): void {
    this.#part('selectBg').active = on;
  }
  showOrHideBg(on: boolean): void {
    this.#part('bg').active = on;
  }

  reset(): void {
    this.#clear();
    this.#ui.item.init(null);
  }
  /**
   * Leaves the inner item, the options and the handlers as they are; callers deal with the item
   * themselves.
   */
  #clear(): void {
    this._dataSource = null;
    this.isDragAble = false;
    this.dragSpriteFrame = null;
    this.#ui.cdMask.reset();
    this.#part('lock').active = false;
  }

  override onItemDrop(source: DragBase<SlotContent>): void {
    const thing = source.dataSource;
    // A locked slot takes nothing, and an empty or locked source has nothing to give.
    if (this.dataSource === 'lock' || !thing || thing === 'lock') return;
    super.onItemDrop(source);
    const { Bag, Equip, Storage } = DragGroup;
    const { currentIndexX, currentIndexY } = this.option;
    // Source and target groups choose the operation. Things from the storage pass -1 instead of
    // this slot's index; worn equipment dropped on the bag is taken off. From the bag, a piece is
    // worn if dropped on equipment and otherwise moved to exactly this slot.
    if (source.dragGroup === Storage) ItemManager.movePosition(thing, currentIndexX, -1, true);
    else if (source.dragGroup === Equip && this.dragGroup === Bag) ItemManager.takeOffEquip(thing);
    else if (source.dragGroup !== Bag) return;
    else if (this.dragGroup === Equip) ItemManager.putOnEquip(thing);
    else ItemManager.movePosition(thing, currentIndexX, currentIndexY);
  }

  override onItemDelete(): void {
    const item = this.dataSource;
    // Only things from the bag can be thrown away by dragging them out.
    if (this.dragGroup !== DragGroup.Bag || !item || item === 'lock') return;
    ItemManager.dropDelete({ posX: item.currentIndexX, posY: item.currentIndexY, itemId: item.id });
  }

  #refreshMarks(): void {
    const { item } = this.#ui;
    if (!item.dataSource) return;
    item.refreshRedPoint();
    item.showBetterIcon(this.dragGroup === DragGroup.Bag);
  }

  /** Covers the item while its group cools down; `group` is the one that has just begun to. */
  #cool(usedId: string, group?: string): void {
    const item = this.dataSource;
    if (!item || item === 'lock' || isEquipment(item.id)) return;
    const row = ItemManager.getItemConfigById(item.id);
    // Items without a shared group cool down under their own id.
    const own = row?.useCD || item.id;
    // If group A has just begun, cells of group A go on, and a cell of group B only if it holds
    // the very item that was used. Without a group the cell checks its own time in any case.
    if (!row?.useCDPars || (group !== undefined && group !== own && usedId !== item.id)) return;
    const left = CDManager.getLeftTime(own);
    if (left > 0) this.#ui.cdMask.runCd(left, row.useCDPars);
  }
}
