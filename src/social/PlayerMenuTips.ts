/*
 * Shows a small window of actions for another player and passes the pressed one to
 * PlayerMenuManager. On refresh the player's data is first completed from his avatar and the own
 * server, then the offered actions are narrowed to those that fit, and last the window is placed
 * beside the pointer. Labels depend on the current friend list and blacklist, so they also serve
 * to notice that the state has changed between drawing and pressing. A press outside the window
 * closes it.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { clone, containsScreen, input, Label, Node, type Point, screen } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import { UiUtils } from '../ui/UiUtils';
import { ThingManager } from '../world/things/ThingManager';
import { PlayerMenu } from './PlayerMenu';
import { type PlayerInfo, PlayerMenuManager } from './PlayerMenuManager';
import { SocialManager } from './SocialManager';

/**
 * The offered actions may contain holes, which actionsFor drops. Without a pos the last pointer
 * position is used.
 */
interface Params {
  readonly player_info: PlayerInfo & { readonly avatar?: { getAttValue(id: number): unknown } };
  readonly btn_tab: readonly (PlayerMenu | null | undefined)[];
  readonly pos?: Point;
}

/** Whoever has this title may silence others. */
const MODERATOR = 'ch0011';
const { JoinGuild, InviteGuild, NoSpeak } = PlayerMenu;

/**
 * The Record type demands a text for each action, so a new PlayerMenu member does not compile
 * until it has one here.
 */
const labels: Readonly<Record<PlayerMenu, string>> = {
  [PlayerMenu.Player]: LanguageConst.Player_Tips_Look,
  [PlayerMenu.Chat]: LanguageConst.Player_Tips_Chat,
  [PlayerMenu.Trade]: LanguageConst.Player_Tips_Trad,
  [PlayerMenu.Add]: LanguageConst.Player_Tips_AddFriend,
  [PlayerMenu.JoinTeam]: LanguageConst.btn_team,
  [PlayerMenu.blacklist]: LanguageConst.Player_Tips_Out,
  [PlayerMenu.Leader]: LanguageConst.Player_Tips_Leader,
  [PlayerMenu.OutTeam]: LanguageConst.Player_Tips_Out_Team,
  [PlayerMenu.JoinGuild]: LanguageConst.btn_applyfamily,
  [PlayerMenu.Pos]: LanguageConst.btn_viewpos,
  [PlayerMenu.CopyName]: LanguageConst.btn_copyname,
  [PlayerMenu.GuildPos]: LanguageConst.Player_Tips_ChangeTo,
  [PlayerMenu.OutGuild]: LanguageConst.Player_Tips_Out_Family,
  [PlayerMenu.Huizhang]: LanguageConst.Player_Tips_Hz,
  [PlayerMenu.Fuhuizhang]: LanguageConst.Player_Tips_Fhz,
  [PlayerMenu.Zhanglao]: LanguageConst.Player_Tips_Zl,
  [PlayerMenu.Chengyuan]: LanguageConst.Player_Tips_Cy,
  [PlayerMenu.InviteGuild]: LanguageConst.Player_Tips_Inv_Family,
  [PlayerMenu.NoSpeak]: LanguageConst.Player_Tips_UNSPEAK,
  [PlayerMenu.Zhuanyihuizhang]: LanguageConst.Player_Tips_ZyHz,
  [PlayerMenu.Tanhe]: LanguageConst.Player_Tips_TanHe,
};

/**
 * Add and blacklist are toggles: for somebody already on the list the text names the removal
 * instead. #show compares these texts again at the press, so the two states of a toggle must never
 * share one.
 */
function labelOf(action: PlayerMenu, { id }: PlayerInfo): string {
  if (action === PlayerMenu.Add && SocialManager.getFriendById(id)) return '删除好友';
  if (action === PlayerMenu.blacklist && SocialManager.getBlockedPlayerById(id)) return '移出黑名单';
  return labels[action];
}

/** What can be done with another player, beside the pointer. */
export class PlayerMenuTips extends BaseDialog<Params> {
  readonly #ui = this.refs({ txtName: Label, entries: Node });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.MOUSE_DOWN_GLOBAL, (_uiPos, screenPos) => {
      if (!containsScreen(this.node, screenPos)) this.onClickCloseBtn();
    });
  }

  /**
   * Anything the caller left out is filled in before the actions are chosen, since both the choice
   * and doMenu work on the completed player. An empty serverId means the own server. Vocation and
   * level come from the avatar only when they are null or undefined, so a given level of 0 stays
   * 0; without an avatar they become 0.
   */
  override refresh({ player_info, btn_tab, pos }: Params): void {
    const { avatar, ...info } = player_info;
    const player: PlayerInfo = {
      ...info,
      serverId: info.serverId || GlobalData.playerData.serverId,
      name: GameUtils.getRealName(info.name),
      vocation: info.vocation ?? Number(avatar?.getAttValue(NET_ATT.net_job) ?? 0),
      lv: info.lv ?? Number(avatar?.getAttValue(NET_ATT.net_level) ?? 0),
    };
    this.#ui.txtName.string = player.name;
    this.#show(actionsFor(player, btn_tab), player);
    this.#place(pos ?? input.lastUiPos);
  }

  #show(actions: readonly PlayerMenu[], player: PlayerInfo): void {
    const { entries } = this.#ui;
    // Entries are only ever added, with the first child as the pattern, so the scene must hold at
    // least one. After a menu of 8 actions, one of 5 uses the first five and hides the other
    // three.
    while (entries.children.length < actions.length) clone(entries.children[0]!).parent = entries;
    entries.children.forEach((entry, i) => {
      const action = actions[i];
      entry.active = action !== undefined;
      if (action === undefined) return;
      const label = labelOf(action, player);
      entry.getChild('Label', Label)!.string = label;
      UiUtils.onAddEvent(entry, () => {
        // Closes before the check below, so the menu goes away even when the action is no longer
        // carried out.
        this.onClickCloseBtn();
        // The other one may have done it already: a press would do the opposite.
        if (labelOf(action, player) === label) PlayerMenuManager.doMenu(action, player);
      });
    });
  }

  /** Beside the pointer, never over the edge of the screen. */
  #place(at: Point): void {
    const { node } = this;
    // The node's own size is unscaled, while the limits below are in the parent's units.
    const [width, height] = [node.width * node.scaleX, node.height * node.scaleY];
    const { x, y } = node.parent!.toLocal(at);
    // Keeps a value between -limit and limit, as the parent's origin is taken for the middle of
    // the screen. With a width of 200 and a half width of 640 the limit is 640 - 100 - 8 = 532, so
    // a pointer at x 600 asks for 712 and gets 532.
    const within = (value: number, limit: number) => Math.max(-limit, Math.min(value, limit));
    node.setPosition(
      within(x + width / 2 + 12, screen.halfWidth - width / 2 - 8),
      within(y - height / 2 + 24, screen.halfHeight - height / 2 - 8),
    );
  }
}

/** Each list of players has its own name for it, and some do not know it. */
const guildOf = ({ id, familyname, familyName, bangPaiName, guild }: PlayerInfo): string =>
  familyname ||
  familyName ||
  bangPaiName ||
  guild ||
  (ThingManager.instance.getThingBase(id)?.getData().getString(NET_ATT.net_guild_name) ?? '');

/**
 * Reduces what the caller offers to what makes sense now. The two guild actions count as one
 * offer: either of them allows whichever fits, and it moves to the end. When the player has a
 * guild and the other has none, [Chat, JoinGuild] becomes [Chat, InviteGuild]. When both have one,
 * no guild action is left.
 */
function actionsFor(player: PlayerInfo, offered: Params['btn_tab']): PlayerMenu[] {
  const isGuild = (action: PlayerMenu) => action === JoinGuild || action === InviteGuild;
  // NoSpeak is dropped even when offered, because the title alone decides about it below.
  const all = offered.filter((action) => action !== null && action !== undefined && action !== NoSpeak);
  const actions = all.filter((action) => !isGuild(action!)) as PlayerMenu[];
  const { netData, titleList } = GlobalData.playerData;
  // Shorter only if a guild action was among the offers; otherwise none may be added.
  if (actions.length < all.length) {
    const hasGuild = netData.getString(NET_ATT.net_guild_name) !== '';
    if (hasGuild && !guildOf(player)) actions.push(InviteGuild);
    // Applying needs the id of the other's guild, so a known guild name alone is not enough.
    if (!hasGuild && player.familyId) actions.push(JoinGuild);
  }
  if (titleList.has(MODERATOR)) actions.push(NoSpeak);
  return actions;
}
