/*
 * Shows another player's equipment, name, figure and gift through the functions shared with
 * RoleInfoView. It draws once for each refresh and hears no events, since the message it was given
 * does not change with the viewer's own items.
 */
import type { ViewPlayer } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { figureParts, openPangu, openSpecial, showFigure, showGift, showName, showWorn } from './figure';

/** Another player, as everybody may see him. */
export class RoleOtherDlg extends BaseDialog<ViewPlayer> {
  readonly #ui = this.refs(figureParts);
  #player: ViewPlayer | null = null;

  override refresh(player: ViewPlayer | null): void {
    this.#player = player;
    // A message without playerMsg closes the dialog, and the return keeps the drawing below from
    // running on it.
    if (!player?.playerMsg) {
      this.onClickCloseBtn();
      return;
    }
    showWorn(this.node, this.#ui, player);
    showName(this.#ui, player);
    showFigure(this.#ui, player);
    showGift(this.#ui, player);
  }

  onPangu(): void {
    openPangu(this.#player);
  }
  onSpecial(): void {
    openSpecial(this.#player);
  }
}
