/*
 * Greets the player with a fixed text and offers three ways on: the league dialog, the sign-up
 * dialog while its activity is open, and the siege itself. The red point on the league button
 * mirrors mLianMengRes in the shared player data. Two events run refresh again, so the mark
 * follows that flag while the dialog stays open.
 */
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Node, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { enterEvent, GREAT_EVENTS } from './greatEvents';

/** The herald of the siege for which servers meet: he signs up guilds and leads to the battle. */
export class KfvkrNpcDlg extends BaseDialog {
  readonly #ui = this.refs({ txtDesc: RichText, btnLeague: Node });

  override onLoad(): void {
    super.onLoad();
    // Each line is given a break in front, the first one too, so the text starts one line down.
    this.#ui.txtDesc.string = LanguageConst.txt_kfsbk_desc_npc.map((line) => `<br/>${line}`).join('');
    LayerManager.instance.closeDlg(DialogName.CommonPop);
    // Leagues changes mLianMengRes before it emits either event, so refresh reads the new value.
    // With the order turned round the red point would lag one event behind.
    this.hear(EventType.APPLY_LIANMENG_INFO, this.refresh);
    this.hear(EventType.LIANMENG_SQLB, this.refresh);
  }
  override refresh(): void {
    RedPointManager.showOrHideRed(this.#ui.btnLeague, GlobalData.playerData.mLianMengRes);
  }

  onLeague(): void {
    LayerManager.instance.showOrHideDlg(DialogName.KfvkrLianMengDlg);
  }
  onSignUp(): void {
    if (rooms.activities.activeIsOpen('hd_kfshachengbm')) {
      LayerManager.instance.showOrHideDlg(DialogName.KfvkrBaoMingDlg);
    } else MsgManager.showErrorText('当前不在可报名时间内');
  }
  onEnter(): void {
    enterEvent(GREAT_EVENTS.league, DialogName.KfvkrNpcDlg);
  }
}
