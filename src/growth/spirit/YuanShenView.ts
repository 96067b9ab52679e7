/*
 * Lists the levels of the spirit and lets the next one be composed. The dialog hands the table
 * rows to the list, and each row compares its own `lv` with the current level to decide whether it
 * is done, next or further off. A change of items only redraws, because counts and red points
 * depend on them; a risen level also moves the list.
 */
import type { RowOf } from '../../data/config/rows';
import { greenIf } from '../../data/const/colours';
import { Button, Label, Node } from '../../engine';
import { ItemManager } from '../../items/ItemManager';
import { EventType } from '../../kit/EventType';
import { MsgId } from '../../net/proto/MsgId';
import { BaseDialog } from '../../ui/BaseDialog';
import { ItemCell } from '../../ui/ItemCell';
import { ItemConsume } from '../../ui/ItemConsume';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { YuanShenManager as spirit } from './YuanShenManager';

/** From this level on the list begins further down. */
const SCROLLS = 6;

/** A level: the piece of the level before and materials make the next one. */
export class SpiritRow extends ListItem<RowOf<'YuanShenData'>> {
  readonly #ui = this.refs({
    cell: ItemCell,
    txtName: Label,
    txtBefore: Label,
    txtMaterial: Label,
    cost: ItemConsume,
    btnCompose: Button,
    done: Node,
    redpoint: Node,
  });

  override updateByDataSource(): void {
    const { cell, txtName, txtBefore, txtMaterial, cost, btnCompose, done, redpoint } = this.#ui;
    const row = this.dataSource!;
    const { lv, equip } = row;
    // At level 4, rows 1 to 4 are done and row 5 is next. Row 6 is neither: it shows its button,
    // which cannot be pressed yet.
    const isNext = lv === spirit.level + 1;
    const isDone = lv <= spirit.level;
    const [material, second] = spirit.costs(row);
    cell.init({ id: equip, count: 1 });
    txtName.string = ItemManager.getItemName(equip);
    txtName.color = ItemManager.getItemColor(equip);

    // The first level has nothing before it, so without such a row the line stays empty.
    const before = spirit.row(lv - 1)?.equip;
    txtBefore.string =
      before && !isDone ? `${ItemManager.getItemName(before)}${isNext ? '(1/1)' : '(0/1)'}` : '';
    // The piece before is not counted in the bag: having reached the level before is what makes it
    // 1/1.
    txtBefore.color = greenIf(isNext);
    const [id, need] = material ?? ['', 0];
    for (const line of [txtBefore, txtMaterial]) line.node.active = !isDone;
    const held = ItemManager.getAllItemCountById(id);
    txtMaterial.string = id && !isDone ? `${ItemManager.getItemName(id)}(${held}/${need})` : '';
    txtMaterial.color = greenIf(held >= need);
    cost.node.active = !!second && !isDone;
    if (second) cost.init(...second);

    btnCompose.node.active = !isDone;
    btnCompose.interactable = isNext;
    done.active = isDone;
    // A cost that the row does not have counts as paid, so a next level without materials gets its
    // red point at once.
    const isPaid = [material, second].every((one) => !one || ItemManager.checkItemEnough(...one));
    redpoint.active = isNext && isPaid;
  }

  onCompose(): void {
    // The callback is empty because the rows are drawn anew when the dialog hears
    // YUANSHEN_UPGRADE.
    this.ask(MsgId.C2S_1502, { intValue: this.dataSource!.lv }, () => {}, this.#ui.btnCompose);
  }
}

/** Every level of the spirit. */
export class YuanShenView extends BaseDialog {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#draw);
    this.hear(EventType.YUANSHEN_UPGRADE, this.refresh);
  }

  override refresh(): void {
    this.#draw();
    const next = spirit.level + 1;
    // At level 5 the next is 6 and the list stays where it is; at level 6 the next is 7 and it
    // scrolls to 4, which leaves some finished levels in sight above.
    if (next > SCROLLS) this.#ui.list.scrollTo(next - 3);
  }
  #draw(): void {
    this.#ui.list.setData(spirit.rows());
  }
}
