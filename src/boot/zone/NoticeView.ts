/*
 * Shows the notices' titles as tabs and the text of the one whose tab is toggled.
 */
import type { Toggle } from '../../engine';
import { List } from '../../ui/List';
import { MyRichText } from '../../ui/MyRichText';
import type { Notice } from './gateway';
import { SidePanel } from './SidePanel';

/** What the operator has to tell. */
export class NoticeView extends SidePanel {
  readonly #ui = this.refs({ noticeList1: List, noticeRich: MyRichText });

  show(notices: readonly Notice[]): void {
    this.node.active = true;
    this.showTabs(this.#ui.noticeList1, notices, ({ title }) => title);
  }

  noticeToggleEvents(toggle: Toggle): void {
    // The row's place among its siblings is the index into the data, so both must keep the same
    // order.
    const notice = this.#ui.noticeList1.dataList[toggle.node.siblingIndex] as Notice;
    this.#ui.noticeRich.string = notice.text;
  }
}
