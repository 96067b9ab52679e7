/*
 * Shows how many floors are left and the day's prizes. The count is worked out at once from
 * cleared(), while the list is filled only when the server has answered.
 */
import { LanguageConst } from '../../data/text/LanguageConst';
import { Label } from '../../engine';
import { format } from '../../kit/format';
import { MsgId } from '../../net/proto/MsgId';
import { BaseDialog } from '../../ui/BaseDialog';
import { List } from '../../ui/List';
import { cleared, FLOORS } from './vault';

/** The prizes of the day, for whoever is in the vault. */
export class TianGuanRewardDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List, txtLeft: Label });

  override refresh(): void {
    // With 5 of the 18 floors cleared, 13 are left.
    this.#ui.txtLeft.string = format(LanguageConst.tianguan_1, FLOORS - cleared());
    this.ask(MsgId.C2S_1047, null, ({ items }) => this.#ui.list.setData(items));
  }
}
