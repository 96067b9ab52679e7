/*
 * Shows the points earned and the honour for them, and exchanges them on a press. Opening sends
 * C2S_1569, and the replies to both the question and the exchange go through #learn, which stores
 * the two numbers and draws them again.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, RichText } from '../engine';
import { format } from '../kit/format';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { Int2IdMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';

/** Somebody in the secret realm gives honour for what was earned there. */
export class NpcMiJingDlg extends BaseDialog {
  override mapChange2Close = true;
  readonly #ui = this.refs({ txtTitle: Label, txtDesc: RichText, txtScore: RichText, btnExchange: Button });
  #points = 0;
  #honour = 0;

  override onLoad(): void {
    super.onLoad();
    this.#ui.txtDesc.string = LanguageConst.kuafumijing_npc_desc;
    this.hearReply(MsgId.S2C_1569, this.#learn);
    this.hearReply(MsgId.S2C_1570, this.#learn);
  }
  override refresh({ par2: npcId }: { readonly par2: string }): void {
    this.#ui.txtTitle.string = ConfigManager.getData(DataFileName.Npc, npcId)?.name ?? '';
    NetClient.sendMsg(MsgId.C2S_1569);
    // Does not wait for the reply: until it comes the text shows the numbers known so far, 0 and 0
    // at first.
    this.#draw();
  }

  /**
   * Takes whole amounts and not differences, so the same reply handled twice gives the same text.
   */
  #learn({ intValue: points, intValue2: honour }: Int2IdMsg): void {
    this.#points = points;
    this.#honour = honour;
    this.#draw();
  }
  #draw(): void {
    this.#ui.txtScore.string = format(LanguageConst.kuafunpc_desc, this.#points, this.#honour);
  }

  onExchange(): void {
    this.ask(MsgId.C2S_1570, null, this.#learn, this.#ui.btnExchange);
  }
}
