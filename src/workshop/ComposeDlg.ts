import { HubDialog, type HubPage } from '../ui/HubDialog';

interface Asked {
  readonly itemId?: string;
}

/** Making, taking apart and improving. Its pages are opened with the id of an item. */
export class ComposeDlg extends HubDialog<Asked> {
  protected override paramsFor(_page: HubPage, opened: Asked | null): string | null {
    return opened?.itemId || null;
  }
}
