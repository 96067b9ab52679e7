/*
 * Shows a skill or an item in the dialogs where the quick bar is arranged by dragging. With
 * `index` -1 the cell is a source, filled from outside through init; with a real index it is a
 * slot that follows QuickBarManager. A drop only writes to the manager, and the slot redraws
 * itself when the change event comes back. `type` and `index` must be set before onLoad, which
 * chooses the drag group and the listeners by them.
 */
import { CellType } from '../data/const/quickBar';
import { itemIcon } from '../data/itemRows';
import { Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import type { DragBase } from '../ui/DragBase';
import { DragGroup } from '../ui/DragBase';
import { TipsComp } from '../ui/tips/TipsComp';
import { TIPS_TYPE } from '../ui/tips/tipsTypes';
import { QuickBarManager, type QuickThing } from './QuickBarManager';
import { IconCell } from './SkillCell';
import { SkillManager } from './SkillManager';

/** What may be put on the quick bar, or with an `index` what lies in that slot. */
export class SetCell extends IconCell<QuickThing> {
  type: CellType = CellType.SKILL_CELL;
  index = -1;
  readonly #ui = this.refs({ add: Node });

  override onLoad(): void {
    super.onLoad();
    const isSlot = this.index >= 0;
    if (this.type === CellType.SKILL_CELL) {
      this.dragGroup = isSlot ? DragGroup.SkillSet2 : DragGroup.SkillSet1;
    } else this.dragGroup = isSlot ? DragGroup.ItemQuickSet2 : DragGroup.ItemQuickSet1;
    if (!isSlot) return;
    this.hear(EventType.QUICK_SKILL_CHANGE, this.#showSlot);
    this.hear(EventType.QUICK_ITEM_CHANGE, this.#showSlot);
    this.#showSlot();
  }

  #showSlot(): void {
    const entry = QuickBarManager.getQuickItemByIndex(this.index);
    // The bar can hold either kind in any slot, so an entry of the other kind is shown as an empty
    // place.
    this.init(entry?.type === this.type ? entry : null);
  }

  init(thing: QuickThing | null): void {
    this._dataSource = thing;
    // An empty cell has nothing to give and cannot be dragged.
    this.isDragAble = thing !== null;
    this.#ui.add.active = !thing;
    const tips = this.getComponent(TipsComp)!;
    if (!thing) {
      tips.unRegisterTips();
      this.showPicture('');
      return;
    }
    const { type, id } = thing;
    if (type === CellType.SKILL_CELL) {
      tips.setData({ id, lv: SkillManager.getSkill(id)?.lv ?? 0 }, TIPS_TYPE.SKILL_TIPS);
      this.showPicture(SkillManager.getSkillIcon(SkillManager.getRealSkillIcon(id, true)));
    } else {
      tips.setData({ id }, TIPS_TYPE.ITEM_TIPS);
      this.showPicture(itemIcon(id));
    }
    // Set on each filling, so a skill clears the grey that an item with a count of zero left
    // behind.
    this.cell.icon.grey = type === CellType.ITEM_CELL && !ItemManager.getAllItemCountById(id);
  }

  override onItemDrop(source: DragBase): void {
    const thing = source.dataSource;
    // Only slots take drops, and only from cells of the same type, so an item cannot land among
    // the skills.
    if (this.index < 0 || !(source instanceof SetCell) || source.type !== this.type || !thing) return;
    super.onItemDrop(source);
    // From the list the thing is put here and the list keeps it; from another slot the two entries
    // change places.
    if (source.index < 0) QuickBarManager.put(this.index, thing);
    else QuickBarManager.swap(source.index, this.index);
  }
  override onItemDelete(): void {
    QuickBarManager.clear(this.index);
  }
}
