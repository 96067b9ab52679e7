import { DialogName } from '../data/DialogName';
import type { BagDlg } from '../items/BagDlg';
import type { ViewPlayer } from '../net/proto/messages';
import { HubDialog, type HubPage } from '../ui/HubDialog';
import { LayerManager } from '../ui/LayerManager';

/** The character, or another player's: its equipment, page by page. */
export class RoleDlg extends HubDialog {
  #player: ViewPlayer | null = null;

  /** A page is named by a text or in an object; a plain number opens the first one. */
  override refresh(params: unknown): void {
    const opened = (typeof params === 'object' ? params : null) as { player?: ViewPlayer } | null;
    this.#player = opened?.player ?? null;
    super.refresh(typeof params === 'number' || !params ? '0' : params);
    const bag = LayerManager.instance.getDialogByName(DialogName.BagDlg) as BagDlg | null;
    bag?.refreshPanelPos();
  }

  protected override paramsFor(_page: HubPage): ViewPlayer | null {
    return this.#player;
  }
}
