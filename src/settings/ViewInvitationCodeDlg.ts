/*
 * Shows the player's invitation code and copies it. `refresh` asks the server and replaces the
 * placeholder that `onLoad` set; `onCopy` reads the code back from the label, which is the only
 * place here that holds it.
 */
import { Label } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { copyText } from '../ui/copyText';
import { MsgManager } from '../ui/messages/MsgManager';

/** Until the server has told it. */
const UNKNOWN = '********';

/** The code by which the player invites others. */
export class ViewInvitationCodeDlg extends BaseDialog {
  readonly #ui = this.refs({ invitationCode: Label });

  override onLoad(): void {
    super.onLoad();
    this.#ui.invitationCode.string = UNKNOWN;
  }

  override refresh(): void {
    this.ask(MsgId.C2S_1087, null, (reply) => {
      // A reply without a code leaves the label as it was.
      if (reply?.strValue) this.#ui.invitationCode.string = reply.strValue;
    });
  }

  onCopy(): void {
    const code = this.#ui.invitationCode.string;
    if (code === UNKNOWN) {
      MsgManager.showErrorText('没有可复制的邀请码');
      return;
    }
    copyText(code, '邀请码复制成功');
  }
}
