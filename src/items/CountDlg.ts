/*
 * Asks for a number and then splits, discards or uses that many of an item. One class serves
 * several windows: the dialog's name picks the entry in kinds that supplies the wording, the
 * limits and the action, so a further window needs an entry there.
 */
import { DialogName } from '../data/DialogName';
import { LanguageConst } from '../data/text/LanguageConst';
import { RichText } from '../engine';
import { format } from '../kit/format';
import type { ItemMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { NumberStepper } from '../ui/NumberStepper';
import { ItemManager } from './ItemManager';

interface Kind {
  /** What happens to so many of them. */
  readonly verb: (item: ItemMsg) => string;
  readonly bounds: (item: ItemMsg) => readonly [min: number, max: number];
  /**
   * Called as a method of the entry, so a function put here must not count on its former owner
   * being this.
   */
  readonly go: (item: ItemMsg, count: number) => void;
}

const kinds: Readonly<Record<string, Kind>> = {
  [DialogName.ItemSplitDlg]: {
    verb: () => '拆分出',
    // One piece has to stay behind: a stack of 10 allows 1 to 9.
    bounds: ({ count }) => [1, count - 1],
    go: ItemManager.itemSplit,
  },
  [DialogName.ItemDropPop]: {
    verb: ({ isBinded }) => (isBinded === 1 ? '销毁' : '丢弃'),
    bounds: ({ count }) => [1, count],
    go: ItemManager.sendDelItem,
  },
  [DialogName.UseRedbagDlg]: {
    verb: () => '分发',
    // These limits are fixed and do not look at the size of the stack.
    bounds: () => [10, 50],
    go: ItemManager.sendUseItem,
  },
};

/** Asks how many: to split off, to part with, or to use at once. */
export class CountDlg extends BaseDialog<ItemMsg> {
  readonly #ui = this.refs({ txtDesc: RichText, NumberStepper });
  #item: ItemMsg | null = null;

  override refresh(item: ItemMsg | null): void {
    const kind = kinds[this.dlgName];
    this.#item = item;
    // An item without a realId or a window name without an entry leaves nothing to ask, so the
    // window closes.
    if (!item?.realId || !kind) {
      this.onClickCloseBtn();
      return;
    }
    const name = ItemManager.getItemName(item.id);
    this.#ui.txtDesc.string = format(LanguageConst.item_drop_desc, kind.verb(item), name);
    const [min, max] = kind.bounds(item);
    // The stepper takes the maximum first, the reverse of the order in bounds.
    this.#ui.NumberStepper.init(max, min);
  }

  onOk(): void {
    const { NumberStepper: stepper } = this.#ui;
    if (this.#item) kinds[this.dlgName]?.go(this.#item, stepper.value);
    this.onClickCloseBtn();
  }
}
