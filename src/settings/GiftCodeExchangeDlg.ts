/*
 * Sends the typed gift code to the server and, when it is accepted, reports it to the platform and
 * empties the field. A code of nothing but spaces is refused without a request.
 */
import { Button, EditBox, isValid } from '../engine';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseDialog } from '../ui/BaseDialog';
import { MsgManager } from '../ui/messages/MsgManager';

export class GiftCodeExchangeDlg extends BaseDialog {
  readonly #ui = this.refs({ edit: EditBox, btnOk: Button });

  override refresh(): void {
    this.#ui.edit.focus();
  }

  onClick(): void {
    const { edit, btnOk } = this.#ui;
    const code = edit.string.trim();
    if (!code) {
      MsgManager.showErrorText('请输入礼包码');
      return;
    }
    const accepted = () => {
      PlatformManager.sdkSubmitGiftCode(code);
      // The dialog may be gone when the answer comes; the platform is told even then.
      if (isValid(this)) edit.string = '';
    };
    NetClient.ask(MsgId.C2S_893, { strValue: code }, accepted, btnOk);
  }
}
