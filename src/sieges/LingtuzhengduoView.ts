/*
 * Shows who holds the territories and lets only members of a guild set out. refresh asks the
 * server and writes each entry of the reply to the label of its area; a label without an entry
 * keeps its text.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label } from '../engine';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import { MsgManager } from '../ui/messages/MsgManager';
import { EventView } from './EventView';

/** The four territories with their holders. */
export class LingtuzhengduoView extends EventView {
  readonly #ui = this.refs({ txt_name: [Label] });

  override refresh(): void {
    super.refresh();
    this.ask(MsgId.C2S_2101, null, ({ dataMsg }) => {
      for (const { intValue: area, strValue: server, strValue2: guild } of dataMsg) {
        // Areas count from 1, so area 1 goes to label 0. An area that has no label is passed over.
        const label = this.#ui.txt_name[area - 1];
        if (!label) continue;
        // An empty guild stays an empty name and leads to the text lingtu_pc2.
        const name = guild && GameUtils.getRealName(`${server}.${guild}`);
        label.string = name ? format(LanguageConst.lingtu_pc1, name) : LanguageConst.lingtu_pc2;
      }
    });
  }

  override onGo(): void {
    // The guild's name stands for membership: while it is empty the player gets an error and goes
    // nowhere.
    if (GlobalData.playerData.getNetString(NET_ATT.net_guild_name)) super.onGo();
    else MsgManager.showError('e_gm_6');
  }
}
