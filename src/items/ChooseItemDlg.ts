/*
 * Lets the player pick one of the things an item offers and say how many of the item to use.
 * refresh keeps the item, reads the choices from its configuration and limits the stepper to the
 * stack; onOk sends the choice and the number, then closes.
 */
import { Label } from '../engine';
import type { ItemMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { NumberStepper } from '../ui/NumberStepper';
import { ItemManager } from './ItemManager';

interface Choice {
  readonly id: string;
  readonly count: number;
}

export class ChoiceRow extends ListItem<Choice> {
  readonly #ui = this.refs({ cell: ItemCell, txtName: Label });

  override updateByDataSource(): void {
    const { cell, txtName } = this.#ui;
    cell.init(this.dataSource);
    txtName.string = ItemManager.getItemName(this.dataSource!.id);
    txtName.color = ItemManager.getItemColor(this.dataSource!.id);
  }
}

/** Points from one choice to the next, between them, and for all of them. */
const [STEP, GAP, WIDTH] = [106, 6, 512];

/** An item that lets the player take one of several things. */
export class ChooseItemDlg extends BaseDialog<ItemMsg> {
  readonly #ui = this.refs({ list: List, NumberStepper });
  #item: ItemMsg | null = null;

  override refresh(item: ItemMsg | null): void {
    this.#item = item;
    // Without a realId there is no concrete item to use, so the window closes at once.
    if (!item?.realId) {
      this.onClickCloseBtn();
      return;
    }
    const row = ItemManager.getItemConfigById(item.id);
    const isChoice = row?.useAttr?.[0] === 'M_ZiXuanXiang';
    // The part before the first colon is skipped. From 'x:11,2:12,5' come two choices, 2 of item
    // 11 and 5 of item 12; other kinds of items give an empty list.
    const [, ...choices] = isChoice ? String(row.useAttrPars?.[0] ?? '').split(':') : [];
    const read = (text: string): Choice => {
      const [id, count] = text.split(',');
      return { id: id!, count: Number(count) };
    };
    // Three choices need 3 * 106 - 6 = 312 points; five would need 524 and are cut to 512.
    const { list } = this.#ui;
    // Few of them stand in the middle.
    list.node.width = Math.min(choices.length * STEP - GAP, WIDTH);
    list.setData(choices.map(read), -1, true);
    this.#ui.NumberStepper.init(item.count);
  }

  onOk(): void {
    const { list, NumberStepper: stepper } = this.#ui;
    // Nothing is chosen yet; the window stays open so that the player can still choose.
    if (list.selectedId < 0) {
      MsgManager.showErrorText('请选择想要的物品或装备');
      return;
    }
    if (this.#item) ItemManager.sendUseMany(this.#item, stepper.value, String(list.selectedId));
    this.onClickCloseBtn();
  }
}
