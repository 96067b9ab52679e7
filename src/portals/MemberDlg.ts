import { Node } from '../engine';
import { BaseDialog } from '../ui/BaseDialog';
import { Tab } from '../ui/Tab';
import { GiftsView } from './GiftsView';
import type { giftLists } from './giftLists';
import { openPage, pageOf } from './pages';

/** What the members of a portal get, a tab for each list. */
export class MemberDlg extends BaseDialog {
  /** Set by the layout; `first` is the tab that opens. */
  lists: readonly (keyof typeof giftLists)[] = [];
  first = 0;
  readonly #ui = this.refs({ tabs: Tab, goLbl: Node, btnOpenLink: Node });

  override onLoad(): void {
    super.onLoad();
    const { tabs, goLbl, btnOpenLink } = this.#ui;
    goLbl.active = pageOf('rights') !== '';
    btnOpenLink.active = pageOf('membership') !== '';
    tabs.bindSelectHandler((index) => this.#view.show(this.lists[index]!));
  }

  get #view(): GiftsView {
    return this.node.findBelow(GiftsView)[0]!;
  }

  override refresh(): void {
    this.#view.list = this.lists[this.first]!;
    this.#view.refresh();
    this.#ui.tabs.selectIndex = this.first;
  }

  onRights(): void {
    openPage('rights');
  }
  onJoin(): void {
    openPage('membership');
  }
}
