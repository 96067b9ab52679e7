/*
 * Shows the list of rebates in a window of its own. `refresh` draws it with the second argument
 * set, while a gift change or a new recharge total redraws it without.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { showRebates } from './rebates';

/** The rebates alone. */
export class ChaoZhiHaoLiDlg extends BaseDialog {
  readonly #ui = this.refs({ listRight: List });

  override onLoad(): void {
    super.onLoad();
    const draw = () => showRebates(this.#ui.listRight);
    this.hear(EventType.CHAOZHI_GIFT_CHANGE, draw);
    this.watch([NET_ATT.attr_totalRechargeGold], draw);
  }

  override refresh(): void {
    showRebates(this.#ui.listRight, true);
  }
}
