import { Node, Sprite } from '../engine';
import { edition } from '../platform/edition';
import { BaseDialog } from '../ui/BaseDialog';
import { copyContact } from '../ui/copyText';
import { ItemCell } from '../ui/ItemCell';
import { CODED_GIFT, PortalView, pictureOf } from './PortalView';
import { openPage, pageOf } from './pages';

/** Shows where players can follow their portal. */
export class FollowDlg extends BaseDialog {
  /** Set by the layout. */
  picture = '';
  /** The account can be copied. */
  copies = false;
  readonly #ui = this.refs({ bg1: Sprite, btn: Node });

  override refresh(): void {
    this.loadRemoteImg(pictureOf(this.picture), this.#ui.bg1);
    this.#ui.btn.active = this.copies && edition.officialAccount !== '';
  }

  onCopy(): void {
    copyContact(edition.officialAccount);
  }
}

/** Leads to the group of the portal's players. */
export class IqyGuanZhuView extends PortalView {
  readonly #ui = this.refs({ goBtn: Node, cell: ItemCell });

  override refresh(): void {
    this.open('Q群礼包', 'plataqy_qq_bg');
    this.#ui.cell.init(CODED_GIFT);
    this.#ui.goBtn.active = pageOf('group') !== '';
  }

  onJoin(): void {
    openPage('group');
  }
}
