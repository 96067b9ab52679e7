import { screen, WebView } from '../engine';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';

interface PayPage {
  readonly url: string;
}

/** What the window is larger than the portal's page. */
const FRAME = { width: 52, height: 86 };

/** A portal's pay page. `RechargeManager` closes it as soon as the order is paid. */
export class RechargeWebDlg extends BaseDialog<PayPage> {
  readonly #ui = this.refs({ web: WebView });

  /** The player may be in the middle of paying. */
  override renew(): void {}

  override refresh(page: PayPage | null): void {
    if (!page?.url) {
      this.onClickCloseBtn();
      return;
    }
    const { node } = this;
    const { web } = this.#ui;
    const size = PlatformManager.platPayDlgSize[PlatformManager.pid];
    if (size) {
      const [width, height] = size;
      web.node.setSize(width, height);
      node.setSize(width + FRAME.width, height + FRAME.height);
    }
    // On a small screen the page can be read as its portal has made it, as far as there is room.
    const legible = Math.max(node.scale, screen.width / screen.windowWidth);
    node.scale = Math.min(legible, screen.width / node.width, screen.height / node.height);
    web.url = page.url;
  }
}
