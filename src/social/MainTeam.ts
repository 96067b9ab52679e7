/*
 * Draws the team panel: its members with their health, and the buttons that fit having a team or
 * not. `updateView` runs on team events and on changes of the team id or the lead, and refills
 * everything from `SocialManager`. Folding hides the list, and `#fit` adapts the height to what is
 * visible. Members are requested when the panel is enabled and when it is unfolded.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, Node, ProgressBar, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { PopManager } from '../ui/pop/PopManager';
import { faceOf } from './faces';
import { teammate } from './PlayerMenu';
import { PlayerMenuManager } from './PlayerMenuManager';
import { SocialManager, type Teammate } from './SocialManager';

export class MainTeamRow extends ListItem<Teammate> {
  readonly #ui = this.refs({
    icon: Sprite,
    offline: Node,
    lv: Label,
    name: Label,
    leader: Sprite,
    hpBar: ProgressBar,
    bar: Sprite,
  });

  override updateByDataSource(): void {
    const { isOnLine, lv, name, isLead, curHp, maxHp } = this.dataSource!;
    const ui = this.#ui;
    // Only an explicit 0 counts as away; a missing value is treated as present.
    const isAway = isOnLine === 0;
    ui.icon.frame = faceOf(this.dataSource!);
    ui.offline.active = isAway;
    ui.lv.string = `lv.${lv}`;
    ui.name.string = GameUtils.getRealName(name);
    ui.name.color = isAway ? '#aeaeae' : '#ffffff';
    // Here 0 marks the leader.
    ui.leader.node.active = isLead === 0;
    // Without a maximum the bar is empty instead of dividing by 0, and it never goes beyond full:
    // 150 of 100 gives 1.
    ui.hpBar.progress = maxHp > 0 ? Math.min(curHp / maxHp, 1) : 0;
    for (const sprite of [ui.icon, ui.leader, ui.bar]) sprite.grey = isAway;
  }
}

/** Points of a line of buttons, and of a member below it. */
const [HEAD, MEMBER] = [46, 49];

/** The team on the main interface: who is there, and how they are. */
export class MainTeam extends BaseView {
  /** Without a team there is no panel; with one it is no higher than its members need. */
  hidesAlone = false;
  /**
   * Whether there was a team at the last update; the change from false to true is what unfolds the
   * list.
   */
  #hadTeam = false;
  readonly #ui = this.refs({
    list: List,
    inviteBtn: Node,
    myTeamBtn: Node,
    'myTeamBtn/Label': Label,
    createTeamBtn: Node,
    nearTeamBtn: Node,
    btnFold: Node,
  });

  override onLoad(): void {
    super.onLoad();
    this.#ui.list.selectedCallBack = (_node, _i, _before, member: Teammate) => {
      // `#choose` gets the member itself, so the selection can be cleared before it runs.
      this.#ui.list.selectedId = -1;
      this.#choose(member);
    };
    this.hear(EventType.TEAM_UPDATE, this.updateView);
    this.watch([NET_ATT.net_teamid, NET_ATT.team_lead], this.updateView);
    this.updateView();
  }

  onEnable(): void {
    if (GlobalData.playerData.hasTeam) SocialManager.reqTeam();
  }

  updateView(): void {
    const ui = this.#ui;
    const { hasTeam } = GlobalData.playerData;
    if (this.hidesAlone) this.node.active = hasTeam;
    // Who has put it away keeps it so, until he joins another team.
    if (hasTeam && !this.#hadTeam) this.#fold(false);
    // Has to follow the check above, which compares with the previous state.
    this.#hadTeam = hasTeam;
    ui.myTeamBtn.active = ui.inviteBtn.active = hasTeam;
    ui.createTeamBtn.active = ui.nearTeamBtn.active = !hasTeam;
    const members = hasTeam ? SocialManager.teammates() : [];
    ui.list.setData(members);
    if (hasTeam) {
      ui['myTeamBtn/Label'].string = `队伍人数(${members.length}/${ConfigManager.getGlobalInt('maxTeam')})`;
    }
    // Comes last because the height is computed from the data just set.
    this.#fit();
  }

  #fit(): void {
    const { list } = this.#ui;
    // Three members give 46 + 3 * 49 = 193; a folded list leaves 46.
    if (this.hidesAlone) this.node.height = HEAD + (list.node.active ? list.dataList.length * MEMBER : 0);
  }

  #choose(member: Teammate): void {
    const { selfId, playerData } = GlobalData;
    // A click on oneself offers to leave the team, after a confirmation. For the others the menu
    // depends on whether the player leads.
    if (member.id === selfId) PopManager.showPop(LanguageConst.outteamdesc, () => SocialManager.quitTeam());
    else PlayerMenuManager.open(member, teammate(playerData.isTeamLead));
  }

  onFold(): void {
    // A visible list is put away, and a hidden one is brought back.
    this.#fold(this.#ui.list.node.active);
  }
  #fold(away: boolean): void {
    const { list, btnFold } = this.#ui;
    // Must stand before `active` is set, since it looks for the step from folded to open.
    // Unfolding a list that is already open asks for nothing.
    if (!away && !list.node.active && GlobalData.playerData.hasTeam) SocialManager.reqTeam();
    list.node.active = !away;
    btnFold.scaleY = away ? -1 : 1;
    this.#fit();
  }

  onInvite(): void {
    LayerManager.instance.showOrHideDlg(DialogName.TeamInvitationDlg);
  }
  onMyTeam(): void {
    // The second argument tells the team window where to open: 0 here, 1 for the teams nearby.
    LayerManager.instance.showOrHideDlg(DialogName.TeamDlg, 0);
  }
  onNearby(): void {
    LayerManager.instance.showDlg(DialogName.TeamDlg, 1);
  }
  onCreate(): void {
    SocialManager.createTeam();
  }
}
