import { HubDialog, type HubPage } from '../ui/HubDialog';

/** Making, taking apart and improving. Its pages are opened with the id of an item. */
export class ComposeDlg extends HubDialog {
  protected override paramsFor(_page: HubPage, opened: { readonly itemId?: string } | null): string | null {
    return opened?.itemId || null;
  }
}
