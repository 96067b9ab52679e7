import { NET_ATT } from '../data/attr/NetAtt';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, EditBox, Label } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';

const LEADER = 1;

/** A new name for the character, or for the guild that the player leads. The server decides whether it may be. */
export class ChangeNameDlg extends BaseDialog {
  readonly #ui = this.refs({ txtDesc: Label, input: EditBox, btnOk: Button });
  /** 0 the character, 1 the guild. */
  type = 0;

  override refresh(type: number | string | null): void {
    this.type = Number(type ?? 0);
    if (this.type && GlobalData.playerData.getNetNumber(NET_ATT.net_guild_title) !== LEADER) {
      MsgManager.showErrorText('只有会长可以使用该道具');
      this.onClickCloseBtn();
      return;
    }
    if (this.type) LayerManager.instance.closeDlg(DialogName.GuildDlg);
    this.#ui.txtDesc.string = this.type ? LanguageConst.txt_gaiming_2 : LanguageConst.txt_gaiming_1;
  }

  onOk(): void {
    const { input, btnOk } = this.#ui;
    // Keyboards of phones put a blank after a word.
    const strValue = input.string.trim();
    if (!strValue) {
      MsgManager.showErrorText('请输入新名称');
      return;
    }
    const done = () => {
      MsgManager.showSuccess('改名成功');
      this.onClickCloseBtn();
    };
    this.ask(MsgId.C2S_14, { strValue, intValue: this.type }, done, btnOk);
  }
}
