/*
 * Lists the guilds that invite the player and sends his answer to each. Opening it, or a further
 * invitation, asks for the list anew, and the reply replaces #guilds and the rows. Refusing marks
 * the row and closes the window once none is left to answer; accepting opens the guild window on
 * success. Closing with answers still due leaves a shortcut, unless the player has a guild by
 * then.
 */
import { ShortcutBtnType } from '../data/const/messages';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label } from '../engine';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { BangPaiList } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';

/** The row stays until the window opens again. */
const REFUSED = -1;

export class InvitationRow extends ListItem<BangPaiList> {
  readonly #ui = this.refs({
    txtName: Label,
    txtGuildName: Label,
    txtLeader: Label,
    btnAgree: Button,
    btnRefuse: Button,
  });

  override updateByDataSource(): void {
    const { invitername, bangPaiName, name, status } = this.dataSource!;
    this.#ui.txtName.string = GameUtils.getRealName(invitername);
    this.#ui.txtGuildName.string = GameUtils.getRealName(bangPaiName);
    this.#ui.txtLeader.string = GameUtils.getRealName(name);
    // Both buttons go dead together, so a refused invitation can be neither accepted nor refused
    // again.
    for (const button of [this.#ui.btnAgree, this.#ui.btnRefuse]) button.interactable = status !== REFUSED;
  }

  onAgree(): void {
    // By then this window has gone: whoever has a guild is wanted by no other one.
    const joined = () => LayerManager.instance.showDlg(DialogName.GuildDlg);
    NetClient.ask(MsgId.C2S_572, { intValue: 1, strValue: this.dataSource!.id }, joined, this.#ui.btnAgree);
  }
  /**
   * Does not wait for a reply: the mark is set at once. It must be set before the dialog is asked
   * to close, and on the very object held in #guilds, since that is where the dialog looks.
   */
  onRefuse(): void {
    NetClient.sendMsg(MsgId.C2S_572, { intValue: 0, strValue: this.dataSource!.id });
    this.dataSource!.status = REFUSED;
    this.updateByDataSource();
    this.node.findAbove(GuildInviteListDlg)!.closeIfAnswered();
  }
}

/** Guilds that would like to have the player. */
export class GuildInviteListDlg extends BaseDialog {
  readonly #ui = this.refs({ listApply: List });
  /**
   * Holds refused invitations too, until the next reply takes their place.
   */
  #guilds: readonly BangPaiList[] = [];

  override onLoad(): void {
    super.onLoad();
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.Guild);
    this.hear(MsgId.S2C_595, (_code, reply) => {
      if (!reply) return;
      this.#guilds = reply.list;
      this.#ui.listApply.setData(this.#guilds);
    });
    // Another one has come.
    this.hear(MsgId.S2C_574, this.refresh);
  }

  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_594);
  }

  get #waits(): boolean {
    // False for an empty list as well, so a window closed before its reply came leaves no
    // reminder.
    return this.#guilds.some(({ status }) => status !== REFUSED);
  }
  /**
   * With two invitations the first refusal leaves the window open and the second closes it;
   * closed() then finds nobody waiting.
   */
  closeIfAnswered(): void {
    if (!this.#waits) this.onClickCloseBtn();
  }

  /** Nothing else leads here: whoever still waits for an answer is not forgotten. */
  override closed(): void {
    super.closed();
    if (this.#waits && !GlobalData.playerData.hasGuild)
      LayerManager.instance.remindOf(this.dlgName, ShortcutBtnType.Guild);
  }
}
