/*
 * Shows the guilds that want to merge into the player's own and sends his verdict on each. The
 * requests live in the player's data and the window asks the server for nothing when it opens; an
 * event tells it to read them again. After an accepted answer the guild is taken out of that
 * shared list.
 */
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { GuildManager } from './GuildManager';
import { MergingGuildRow } from './MergingGuildRow';

/**
 * The reverse of the order in GuildApplyListDlg, where 0 agrees and 1 refuses, so these must not
 * be swapped or shared.
 */
const [REFUSE, ACCEPT] = [0, 1];

export class GuestGuildRow extends MergingGuildRow {
  readonly #ui = this.refs({ btnAgree: Button, btnRefuse: Button });

  onAgree(): void {
    // Another guild may stand in this row when the player has agreed.
    const { id } = this.dataSource!;
    this.question(LanguageConst.hanghui_hebang_pop_tip, () => this.#answer(id, ACCEPT, this.#ui.btnAgree));
  }
  /**
   * Refusing asks no question, so the row's guild can be read at once.
   */
  onRefuse(): void {
    this.#answer(this.dataSource!.id, REFUSE, this.#ui.btnRefuse);
  }
  #answer(id: string, verdict: number, button: Button): void {
    // The list is read when the reply comes, so a request that arrived in the meantime survives.
    // It is replaced through GuildManager, not changed in place.
    const answered = () =>
      GuildManager.getInstance().setMergeRequests(
        GlobalData.playerData.family_hebing_apply.filter((guild) => guild.id !== id),
      );
    NetClient.ask(MsgId.C2S_598, { strValue: id, intValue: verdict }, answered, button);
  }
}

/** Guilds that ask to be taken in. */
export class GuildHeBingShenQingListUI extends BaseDialog {
  readonly #ui = this.refs({ list_view: List });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.HANG_HUI_HEBONG_APPLY_CHANGE, this.refresh);
  }
  override refresh(): void {
    this.#ui.list_view.setData(GlobalData.playerData.family_hebing_apply);
  }
}
