/*
 * Turns a report into three lines of text, for time, kills and deaths, and a list of the items
 * won. How a row is drawn is settled once in onLoad, while refresh brings the figures and can run
 * again with another report.
 */
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, type Node } from '../engine';
import { DateUtils } from '../kit/DateUtils';
import { format } from '../kit/format';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { GuajiShouyi, IntStrMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';

/** What the character did and won while its player was away. */
export class AutoLogDlg extends BaseDialog {
  readonly #ui = this.refs({ txt_time: Label, txt_killnum: Label, txt_deathnum: Label, list: List });

  override onLoad(): void {
    super.onLoad();
    // The message is a general pair of text and number; here the text is the item's id and the
    // number its count.
    this.#ui.list.renderCallback = (row: Node, _index, { strValue: id, intValue: count }: IntStrMsg) =>
      row.getChild('ItemCell', ItemCell)!.init({ id, count }, { showBinded: false });
  }

  override refresh(report: GuajiShouyi | null): void {
    const { txt_time, txt_killnum, txt_deathnum, list } = this.#ui;
    const { txtget1, txtget2, txtget3 } = LanguageConst.lixianguaji_panel_show;
    // A null report becomes an empty one, and fields left out count as 0 or as no items, so the
    // dialog then shows zeros and an empty list.
    const { guajiTime = 0, killMonsterNum = 0, deathNum = 0, shouyi = [] } = report ?? {};
    txt_time.string = format(txtget1, DateUtils.formatLeftTime(guajiTime, TimeDisplay.Display_100));
    txt_killnum.string = format(txtget2, killMonsterNum);
    txt_deathnum.string = format(txtget3, deathNum);
    list.setData(shouyi);
  }
}
