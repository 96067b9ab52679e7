/*
 * Shows the player's own team on one tab and the teams of players in view on the other. Choosing a
 * tab stores it and redraws; own members come from SocialManager, while nearby teams are asked
 * from the server by the ids read off the players around. Both kinds of data share one row class
 * and one menu, told apart by the field resId, which only a team carries. Team events redraw the
 * window, and opening it also requests the team afresh.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { VOCATION_STR } from '../data/const/jobs';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { mapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label, Node, Sprite, Toggle } from '../engine';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { TeamMsg } from '../net/proto/messages';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { BaseDialog } from '../ui/BaseDialog';
import type { PageParams } from '../ui/HubDialog';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { Tab } from '../ui/Tab';
import { around } from './around';
import { showFace } from './faces';
import { PlayerMenu } from './PlayerMenu';
import { PlayerMenuManager } from './PlayerMenuManager';
import { SocialManager, type Teammate } from './SocialManager';

const { Player, Chat, Add, InviteGuild, Leader, OutTeam } = PlayerMenu;
const [MY_TEAM, NEARBY] = [0, 1];

export class TeamRow extends ListItem<Teammate | TeamMsg> {
  readonly #ui = this.refs({
    face: Sprite,
    name: Label,
    job: Label,
    lv: Label,
    guild: Label,
    pos: Label,
    leader: Node,
    applyBtn: Button,
  });

  override updateByDataSource(): void {
    const team = this.dataSource!;
    const ui = this.#ui;
    // A team is shown through the first member of its list. That list may be empty, which is why
    // who is read with ?. further down.
    const isTeam = 'resId' in team;
    const who = isTeam ? team.list[0] : team;
    showFace(ui.face, who, !isTeam && team.isOnLine === 0);
    ui.name.string = GameUtils.getRealName(team.name);
    ui.job.string = VOCATION_STR[who?.vocation ?? 0] ?? '';
    ui.lv.string = String(who?.lv ?? '');
    ui.guild.string = GameUtils.getRealName(who?.familyname) || '无';
    ui.applyBtn.node.active = isTeam;
    ui.applyBtn.interactable = !GlobalData.playerData.hasTeam;
    // Zero is the value that marks the leader here, so a plain truth test would mark the wrong
    // rows.
    ui.leader.active = !isTeam && team.isLead === 0;
    ui.pos.string = isTeam ? '' : (mapRow(team.mapId)?.name ?? '无');
    const color = !isTeam && team.isOnLine === 0 ? '#7f7f7f' : '#ffffff';
    for (const label of [ui.name, ui.job, ui.lv, ui.guild, ui.pos]) label.color = color;
  }

  onApply(): void {
    const { resId } = this.dataSource as TeamMsg;
    // The button is only set when the row is drawn, so a team joined since then is caught here.
    if (GlobalData.playerData.hasTeam) return;
    const { askedTeams: asked } = SocialManager;
    if (asked.has(resId)) {
      MsgManager.showErrorText('以发送过申请，请稍后再试');
      return;
    }
    // Noted before sending, so that a second click before the reply is stopped. A reply code other
    // than 0 takes the note back; otherwise it stays until the window is loaded again.
    asked.add(resId);
    NetClient.sendMsgCallBack(MsgId.C2S_111, { strValue: resId }, (_reply, code) => {
      if (code !== 0) asked.delete(resId);
    });
  }
}

/** The own team, and those whose members are near. */
export class TeamDlg extends BaseDialog {
  #tab = MY_TEAM;
  readonly #ui = this.refs({
    list: List,
    leftGroup: Tab,
    column4: Label,
    autoJoinToggle: Toggle,
    node1: Node,
    operateNode: Node,
    btnInvite: Node,
    btnApply: Node,
    btnCreateTeam: Node,
    noMyTeamTips: Node,
  });

  override onLoad(): void {
    super.onLoad();
    SocialManager.askedTeams.clear();
    const { leftGroup, list } = this.#ui;
    // refresh() may choose the tab that is already selected, and the handler is what draws the
    // list.
    leftGroup.isRepeatEvent = true;
    leftGroup.bindSelectHandler((index) => {
      this.#tab = index;
      this.updateView();
    });
    list.selectedCallBack = (_node, _i, _before, team: Teammate | TeamMsg) => {
      // Lets go of the selection, as a click here only opens a menu and no row should stay chosen.
      list.selectedId = -1;
      this.#openMenu(team);
    };
    this.hear(EventType.TEAM_UPDATE, this.updateView);
    this.hear(EventType.THING_PLAYER_ADD, () => {
      // Only an empty list is filled, so that not every arrival in a crowd sends a request.
      if (this.#tab === NEARBY && !list.numItems) this.#showNearby();
    });
    this.hear(EventType.SET_CHANGE, (key) => {
      if (key === UserConfigConst.autoJoinTeam) this.#showSetting();
    });
  }

  override refresh(params: PageParams): void {
    // The tab comes either bare or as { tab }. Number(null) and Number('') are both 0 and would
    // pick the own team, so they become NaN and keep the current tab. '1' gives NEARBY; 5 keeps
    // the current tab as well.
    const wanted = (params as { tab?: unknown } | null)?.tab ?? params;
    const tab = wanted === null || wanted === '' ? Number.NaN : Number(wanted);
    this.#ui.leftGroup.selectIndex = tab === MY_TEAM || tab === NEARBY ? tab : this.#tab;
    SocialManager.reqTeam();
  }

  updateView(): void {
    const ui = this.#ui;
    const { hasTeam, isTeamLead } = GlobalData.playerData;
    const isMine = this.#tab === MY_TEAM;
    this.#showSetting();
    ui.node1.active = isMine;
    ui.column4.string = isMine ? '位置' : '操作';
    ui.operateNode.active = isMine && hasTeam;
    ui.btnInvite.active = ui.btnApply.active = isTeamLead;
    ui.btnCreateTeam.active = ui.noMyTeamTips.active = isMine && !hasTeam;
    // Without a team the list is emptied, whatever SocialManager still holds.
    const mates = hasTeam ? SocialManager.teammates() : [];
    if (!isMine) this.#showNearby();
    else if (mates.length) ui.list.setData(mates, -1, true);
    else ui.list.clear();
  }

  #showNearby(): void {
    const own = GlobalData.playerData.teamId;
    // The set asks once for each team, however many of its members are near. With own team t2, the
    // ids t1, '', t1, t2 leave only t1.
    const ids = new Set(around().map((actor) => actor.getData().getString(NET_ATT.net_teamid)));
    const strs = [...ids].filter((id) => id !== '' && id !== own);
    // With no team to ask for, the list is emptied at once and no request goes out.
    if (!strs.length) {
      this.#ui.list.setData([], -1, true);
      return;
    }
    this.ask(MsgId.C2S_122, { strs }, ({ list }) => {
      // The player may have changed tabs before the reply comes; it must not overwrite his own
      // team.
      if (this.#tab === NEARBY) this.#ui.list.setData(list, -1, true);
    });
  }

  #showSetting(): void {
    this.#ui.autoJoinToggle.isChecked = SetManager.isOn(UserConfigConst.autoJoinTeam, 1);
  }

  #openMenu(team: Teammate | TeamMsg): void {
    const player = 'resId' in team ? team.list[0] : team;
    // Handing over the lead and removing somebody are offered only for members of the own team,
    // and only to its leader. A team without members opens no menu.
    const leads = !('resId' in team) && GlobalData.playerData.isTeamLead;
    const actions = [Player, Chat, Add, InviteGuild];
    if (player) PlayerMenuManager.open(player, leads ? [...actions, Leader, OutTeam] : actions);
  }

  // ---- buttons ----

  onAutoJoin(): void {
    SetManager.setConfig(UserConfigConst.autoJoinTeam, this.#ui.autoJoinToggle.isChecked ? 1 : 0);
    SetManager.save();
  }
  onQuit(): void {
    SocialManager.quitTeam();
  }
  onCreate(): void {
    SocialManager.createTeam();
  }
  onInvite(): void {
    LayerManager.instance.showDlg(DialogName.TeamInvitationDlg);
  }
  onApplications(): void {
    LayerManager.instance.showDlg(DialogName.TeamApplyDlg);
  }
}
