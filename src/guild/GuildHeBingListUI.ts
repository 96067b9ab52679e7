/*
 * Offers the player's guild to others for a merger. Opening the window asks the server for the
 * guilds, leaves out the own one and lists the rest from the lowest level up. A press on a row
 * sends the request only after the player has confirmed it.
 */
import { LanguageConst } from '../data/text/LanguageConst';
import { Button } from '../engine';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { GuildManager } from './GuildManager';
import { MergingGuildRow } from './MergingGuildRow';

export class HostGuildRow extends MergingGuildRow {
  readonly #button = this.refs({ btnAgree: Button });

  onAsk(): void {
    // Read before the question opens, so the request goes to the guild he pressed even if the row
    // changes meanwhile.
    const { id } = this.dataSource!;
    const asked = () => MsgManager.showSuccess('已发送合并申请');
    this.question(LanguageConst.hanghui_hebang_tip, () =>
      this.ask(MsgId.C2S_597, { strValue: id }, asked, this.#button.btnAgree),
    );
  }
}

/** Guilds that could take in the player's own. */
export class GuildHeBingListUI extends BaseDialog {
  readonly #ui = this.refs({ list_view: List });

  override refresh(): void {
    this.ask(MsgId.C2S_571, { intValue: 0 }, ({ list }) => {
      const others = list.filter(({ id }) => id !== GuildManager.guildId);
      // Sorting works in place, but on the new array that filter made, so the reply keeps its
      // order.
      this.#ui.list_view.setData(others.sort((a, b) => a.lv - b.lv));
    });
  }
}
