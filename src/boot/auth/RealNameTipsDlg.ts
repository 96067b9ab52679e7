import { input, Node } from '../../engine';
import { HttpUtils } from '../../net/HttpUtils';
import { PlatformManager } from '../../platform/PlatformManager';
import { BaseDialog } from '../../ui/BaseDialog';
import { MsgManager } from '../../ui/messages/MsgManager';

/** Sends players whose name is not known to the portal's page for that. It stays: without a name nobody plays. */
export class RealNameTipsDlg extends BaseDialog {
  override canEsc = false;
  readonly #ui = this.refs({ notice: Node });

  override onLoad(): void {
    super.onLoad();
    input.bar(this.node);
    this.bindNodeClick(this.#ui.notice, () => {
      const address = PlatformManager.pfUrlInfo?.fcmUrl;
      if (address) HttpUtils.openWebUrl(address);
      else MsgManager.showErrorText('请在登录平台完成实名认证');
    });
  }
}
