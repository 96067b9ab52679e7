import { DialogName } from '../data/DialogName';
import type { ViewPlayer } from '../net/proto/messages';
import { HubDialog, type HubPage, type PageParams } from '../ui/HubDialog';
import { LayerManager } from '../ui/LayerManager';

interface Whose {
  readonly player?: ViewPlayer;
}

/** The character, or another player's: its equipment, page by page. */
export class RoleDlg extends HubDialog<Whose> {
  #player: ViewPlayer | null = null;

  /** A page is named by a text or in an object; a plain number opens the first one. */
  override refresh(params: PageParams<Whose>): void {
    this.#player = (typeof params === 'object' && params?.player) || null;
    super.refresh(typeof params === 'number' || !params ? '0' : params);
    LayerManager.instance.getDialogByName(DialogName.BagDlg)?.refreshPanelPos();
  }

  protected override paramsFor(_page: HubPage): ViewPlayer | null {
    return this.#player;
  }
}
