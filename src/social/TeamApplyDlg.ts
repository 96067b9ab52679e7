/*
 * Shows those who wait for an answer, either asking to join or inviting the player, and sends his
 * yes or no. A row hands its entry to the dialog above it, whose answer() sends the request; the
 * entry leaves the SocialManager list only through the callbacks. TEAM_APPLY then redraws from
 * that list, which outlives the window. The second dialog swaps only the list and the request, so
 * loading, redrawing and closing are shared.
 */
import { ShortcutBtnType } from '../data/const/messages';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Label } from '../engine';
import { EventType } from '../kit/EventType';
import type { LinkList } from '../kit/LinkList';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { SocialManager, type TeamEntry } from './SocialManager';

export class TeamApplyRow extends ListItem<TeamEntry> {
  readonly #ui = this.refs({ name: Label, guild: Label, lv: Label });

  override updateByDataSource(): void {
    const { name, familyname, lv } = this.dataSource!;
    this.#ui.name.string = GameUtils.getRealName(name);
    this.#ui.guild.string = GameUtils.getRealName(familyname) || '无';
    this.#ui.lv.string = String(lv);
  }

  onAgree(): void {
    this.#answer(1);
  }
  onRefuse(): void {
    this.#answer(0);
  }

  /**
   * The search by the base class also finds the invitation dialog, so one row serves both.
   */
  #answer(accepts: 0 | 1): void {
    this.node.findAbove(TeamApplyDlg)!.answer(this.dataSource!, accepts);
  }
}

/** Who wants to join the own team. */
export class TeamApplyDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    // The window now shows what the shortcut button pointed to; closed() sets a reminder again if
    // entries are left.
    LayerManager.instance.removeTipsShortcutBtn(ShortcutBtnType.Team);
    this.hear(EventType.TEAM_APPLY, this.updateView);
    this.updateView();
  }

  /** Whoever still waits for an answer is not forgotten. */
  override closed(): void {
    super.closed();
    const left = this.entries.size();
    if (left) LayerManager.instance.remindOf(this.dlgName, ShortcutBtnType.Team, left);
  }

  /** With the last answer the window goes. */
  updateView(): void {
    const { list } = this.#ui;
    const byPlayer = new Map<string, TeamEntry>();
    this.entries.forEachAndDel((entry) => {
      // The first entry of a player wins: ids a, b, a give two rows.
      if (!byPlayer.has(entry.id)) byPlayer.set(entry.id, entry);
      return true;
    });
    // Only a list that had rows closes the window, so one opened with nothing to show stays open.
    if (list.numItems && !byPlayer.size) this.onClickCloseBtn();
    else list.setData([...byPlayer.values()]);
  }

  protected get entries(): LinkList<TeamEntry> {
    return SocialManager.teamApplyList;
  }

  answer({ id, name }: TeamEntry, intValue: 0 | 1): void {
    // Without a team there is nothing to accept into, so nothing is sent and the entry stays.
    if (intValue === 1 && !GlobalData.playerData.hasTeam) return;
    // A refusal (0) drops the entry even when the request fails; a failed acceptance (1) keeps it
    // for another try.
    const remove = () => SocialManager.removeTeamApplyItem(id);
    NetClient.ask(
      MsgId.C2S_120,
      { strValue2: id, strValue: name, intValue },
      remove,
      () => intValue || remove(),
    );
  }
}

/** Who wants the player in his team. */
export class TeamInvitation2Dlg extends TeamApplyDlg {
  protected override get entries(): LinkList<TeamEntry> {
    return SocialManager.teamInvitationList;
  }

  override answer({ id: chrId, name }: TeamEntry, type: 0 | 1): void {
    const remove = () => SocialManager.removeTeamInvitationItem(chrId);
    // Whoever is refused may have no team any more.
    NetClient.ask(MsgId.C2S_121, { chrId, lv: -1, name, type }, remove, () => type || remove());
  }
}
