/*
 * Lists people to team up with on three tabs: those in view, friends and guild members. Those in
 * view are read straight from the world, while the other two lists are asked from the server; both
 * are brought into the same Candidate shape, so that rows and menu need not know the source.
 * Choosing a tab stores it and redraws, and each event redraws only the tab whose content it can
 * change. An empty teamId stands for somebody without a team.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { Tab } from '../ui/Tab';
import { around } from './around';
import { PlayerMenu } from './PlayerMenu';
import { type PlayerInfo, PlayerMenuManager } from './PlayerMenuManager';
import { SocialManager } from './SocialManager';

const [NEAR, FRIENDS, GUILD] = [0, 1, 2];
const { Player, Chat, Add, Leader, OutTeam, blacklist } = PlayerMenu;

interface Candidate extends PlayerInfo {
  readonly teamId: string;
  readonly guild: string;
  /** Who stands near reads differently. */
  readonly isNear: boolean;
}

/** What the button of a candidate says; he who is in a team cannot be invited into another one. */
function captionOf({ teamId, isNear }: Candidate): string {
  // If only the candidate has a team, the player applies to it. If only the player has one, he
  // invites. If neither has, somebody near is invited, while a friend or guild member reads '组 队'.
  // If both have, the button is disabled by the row.
  const { hasTeam } = GlobalData.playerData;
  if (!hasTeam && teamId) return '申请入队';
  return isNear || hasTeam !== !!teamId ? '邀请入队' : '组 队';
}

export class CandidateRow extends ListItem<Candidate> {
  readonly #ui = this.refs({ name: Label, lv: Label, guild: Label, btn1: Button, caption: Label });

  override updateByDataSource(): void {
    const player = this.dataSource!;
    const ui = this.#ui;
    ui.name.string = GameUtils.getRealName(player.name) + (player.teamId ? '(队)' : '');
    ui.lv.string = String(player.lv ?? '');
    ui.guild.string = GameUtils.getRealName(player.guild) || '无';
    ui.caption.string = captionOf(player);
    // Off when both are in a team; each redraw sets it anew, also after onInvite() has turned it
    // off.
    ui.btn1.interactable = !(GlobalData.playerData.hasTeam && player.teamId);
  }

  /** Once for each drawing of the list. */
  onInvite(): void {
    // The same call serves each caption, also the one for applying.
    SocialManager.inviteJoinTeam(this.dataSource!);
    this.#ui.btn1.interactable = false;
  }
}

/** Whom the player could have in his team. */
export class TeamInvitationDlg extends BaseDialog {
  #tab = NEAR;
  readonly #ui = this.refs({ list: List, leftGroup: Tab });

  override onLoad(): void {
    super.onLoad();
    const { list, leftGroup } = this.#ui;
    // refresh() may set the tab already chosen, which must still draw the list.
    leftGroup.isRepeatEvent = true;
    leftGroup.bindSelectHandler((index) => this.#choose(index));
    list.selectedCallBack = (_node, _i, _before, player: Candidate) => {
      list.selectedId = -1;
      this.#openMenu(player);
    };
    this.hear(EventType.FRIEND_UPDATE, () => {
      if (this.#tab === FRIENDS) this.updateView();
    });
    // Only the near list leaves out the own team, so it changes when somebody joins or goes.
    this.hear(EventType.TEAM_UPDATE, () => {
      if (this.#tab === NEAR) this.updateView();
    });
    // Also after a lost line, when they come into view again.
    this.hear(EventType.THING_PLAYER_ADD, () => {
      if (this.#tab === NEAR && !list.numItems) this.updateView();
    });
  }

  override refresh(tab: number | null): void {
    // Without a number the window stays on its last tab.
    this.#ui.leftGroup.selectIndex = typeof tab === 'number' ? tab : this.#tab;
  }

  #choose(index: number): void {
    // The stored tab is written only after this check, so the selection can go back to it: from
    // friends (1), choosing 2 without a guild selects 1 again.
    if (index === GUILD && !GlobalData.playerData.hasGuild) {
      MsgManager.showErrorText('请先加入帮会');
      this.#ui.leftGroup.selectIndex = this.#tab;
      return;
    }
    this.#tab = index;
    this.updateView();
  }

  updateView(): void {
    const tab = this.#tab;
    if (tab === NEAR) {
      this.#ui.list.setData(near());
      return;
    }
    this.ask(MsgId.C2S_130, { intValue: tab === FRIENDS ? 0 : 1 }, ({ respList }) => {
      // A reply for a tab that has been left meanwhile is dropped, or friends could appear under
      // the guild.
      if (this.#tab !== tab) return;
      // The player himself is no candidate, though the reply may hold him.
      const others = respList.filter(({ chrId }) => chrId !== GlobalData.selfId);
      const known = others.map(({ chrId: id, familyId: guild, name, lv, teamId }): Candidate => {
        return { id, name, lv, teamId, guild, isNear: false };
      });
      this.#ui.list.setData(known);
    });
  }

  #openMenu(player: Candidate): void {
    const { isTeamLead, teamId } = GlobalData.playerData;
    // Being a leader is not enough; the candidate must be in the same team.
    const mayLead = isTeamLead && player.teamId === teamId;
    PlayerMenuManager.open(player, [Player, Chat, Add, ...(mayLead ? [Leader, OutTeam] : []), blacklist]);
  }
}

/** Everybody in view who is not in the own team. */
function near(): Candidate[] {
  // Without a team this is empty, as it is for others who have none. The check for an empty own id
  // keeps them in the list; comparing alone would drop just those who are free.
  const own = GlobalData.playerData.teamId;
  // Members are left out twice, by team id and by player id, so that a mate goes from the list as
  // soon as either source knows of him.
  return around()
    .map((actor) => actor.getData())
    .filter((data) => !own || data.getString(NET_ATT.net_teamid) !== own)
    .filter((data) => !SocialManager.teamList.has(data.getString(NET_ATT.net_id)))
    .map((data) => ({
      id: data.getString(NET_ATT.net_id),
      name: data.getString(NET_ATT.net_name),
      lv: data.getNumber(NET_ATT.net_level),
      vocation: data.getNumber(NET_ATT.net_job),
      teamId: data.getString(NET_ATT.net_teamid),
      guild: data.getString(NET_ATT.net_guild_name),
      serverId: data.getString(NET_ATT.net_serverid),
      isNear: true,
    }));
}
