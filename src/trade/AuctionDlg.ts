import { HubDialog, type HubPage } from '../ui/HubDialog';

/** Two of its tabs share a page, which is told the tab. */
export class AuctionDlg extends HubDialog {
  protected override paramsFor(page: HubPage): unknown {
    return this.pages.indexOf(page);
  }
}
