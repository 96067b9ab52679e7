/*
 * Shows the items that a help has earned, turning either form of its parameters into one list for
 * the cells.
 */
import { BaseDialog } from '../../ui/BaseDialog';
import { fillCells, sentItems } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';

interface Rewards {
  readonly itemId?: string;
  readonly count?: number;
  readonly list?: readonly { readonly strValue: string; readonly intValue: number }[];
}

/** What a help has brought. */
export class BossHelpRewardDlg extends BaseDialog<Rewards> {
  readonly #ui = this.refs({ cell: [ItemCell] });

  override refresh(rewards: Rewards | null): void {
    if (!rewards) return;
    // The default of list is built from the two values before it, so they must come first: 280601
    // with 500 becomes a list of one entry. A given list wins over both.
    const { itemId = '', count = 0, list = [{ strValue: itemId, intValue: count }] } = rewards;
    fillCells(this.#ui.cell, sentItems(list));
  }
}
