/*
 * Two hub dialogs over a portal's pages. One adds a button to the program's page; the other gives
 * each page its position, from which the shared gift view picks what to show.
 */
import { Node } from '../engine';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { HubDialog, type HubPage } from '../ui/HubDialog';
import { GiftView } from './GiftView';
import { openPage, pageOf } from './pages';

/** The pages of a portal, with the way to its own program. */
export class PortalDlg extends HubDialog {
  readonly #ui = this.refs({ btnDown: Node });

  override onLoad(): void {
    super.onLoad();
    // On Huya, a player whom isMiniLogin reports gets no button, even if the page exists.
    const hasIt = PlatformManager.pid === PLATFORM.huya && PlatformManager.isMiniLogin();
    this.#ui.btnDown.active = pageOf('program') !== '' && !hasIt;
  }

  onDownload(): void {
    openPage('program');
  }
}

/** One page stands behind three of its tabs. */
export class EyssDlg extends HubDialog {
  protected override paramsFor(page: HubPage): number {
    return this.pages.indexOf(page);
  }
}

/**
 * The order counts: tab 0 takes the phone, 1 the name, 2 the hall.
 */
const favours = [
  { gift: 'eyssPhone', title: '绑定手机' },
  { gift: 'eyssName', title: '实名认证' },
  { gift: 'eyssHall', title: '大厅登录' },
] as const;

export class EyssFuLiView extends GiftView {
  override refresh(tab: number): void {
    // Sets gift and title before the base class reads them. A tab beyond 2 finds nothing and
    // leaves both as they were.
    Object.assign(this, favours[tab]);
    super.refresh();
  }
}
