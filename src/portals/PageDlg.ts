import { BaseDialog } from '../ui/BaseDialog';
import { RewardsView } from '../ui/RewardsView';

/** A window around a single page. */
export class PageDlg extends BaseDialog {
  protected get view(): RewardsView {
    return this.node.findBelow(RewardsView)[0]!;
  }

  override refresh(): void {
    this.view.refresh(null);
  }
}
