import { Label, Toggle } from '../../engine';
import { List } from '../../ui/List';
import { MyRichText } from '../../ui/MyRichText';
import type { Notice } from './gateway';
import { SidePanel } from './SidePanel';

/** What the operator has to tell. */
export class NoticeView extends SidePanel {
  readonly #ui = this.refs({ noticeList1: List, noticeRich: MyRichText });

  override onLoad(): void {
    super.onLoad();
    this.#ui.noticeList1.renderCallback = (row, _i, { title }: Notice) => {
      row.getChild('Label', Label)!.string = title;
      row.getChild('Checkmark/Label', Label)!.string = title;
    };
  }

  show(notices: readonly Notice[]): void {
    this.node.active = true;
    const { noticeList1 } = this.#ui;
    noticeList1.setData(notices);
    const first = noticeList1.getItemByListId(0)?.getComponent(Toggle);
    if (first?.isChecked) first.notify();
    else if (first) first.isChecked = true;
  }

  noticeToggleEvents(toggle: Toggle): void {
    const notice = this.#ui.noticeList1.dataList[toggle.node.siblingIndex] as Notice;
    this.#ui.noticeRich.string = notice.text;
  }
}
