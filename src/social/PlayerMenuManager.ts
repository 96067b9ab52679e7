/*
 * Opens the menu for another player and carries out the entry chosen there. Windows call `open`
 * with a player and the actions they allow; `doMenu` then looks the chosen action up in a table.
 * Friends and team invitations go on to `SocialManager`, and most other actions send a message
 * from here. Changes in the guild are followed by a request for the member list, because that list
 * is how their effect becomes visible.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { CHANNEL_TAG } from '../data/const/chat';
import { FriendType } from '../data/const/social';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { defer, escapeRich } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlatformManager } from '../platform/PlatformManager';
import { copyText } from '../ui/copyText';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { PlayerMenu } from './PlayerMenu';
import { SocialManager } from './SocialManager';

/** Another player, as the window that shows him knows him. */
export interface PlayerInfo {
  readonly id: string;
  readonly name: string;
  readonly serverId?: string;
  /**
   * Needed for a request to join his guild. The page of nearby players does not fill it, and the
   * menu there offers an invitation instead.
   */
  readonly familyId?: string;
  readonly familyname?: string;
  readonly familyName?: string;
  readonly bangPaiName?: string;
  readonly guild?: string;
  readonly vocation?: number;
  readonly sex?: number;
  readonly lv?: number;
}

/**
 * Read at each call, so a change of guild during the session is respected.
 */
const ownGuild = () => GlobalData.playerData.getNetString(NET_ATT.net_guild_id);
/** 1 leader, 2 vice leader, 3 elder, 4 member. */
const ownPost = () => GlobalData.playerData.getNetNumber(NET_ATT.net_guild_title);
/** Nothing answers a change in the guild but its list of members. */
const askMembers = () => NetClient.sendMsg(MsgId.C2S_557, { strValue: ownGuild() });

/**
 * The order carries meaning: the index plus 1 is the number of the post, as `viewGuildPos` uses
 * it.
 */
const posts = [
  PlayerMenu.Huizhang,
  PlayerMenu.Fuhuizhang,
  PlayerMenu.Zhanglao,
  PlayerMenu.Chengyuan,
] as const;

/** Carries out what was chosen for another player. */
export class PlayerMenuManager {
  static open(player: PlayerInfo, actions: readonly PlayerMenu[]): void {
    // There is no menu for oneself, nor for a player without an id.
    if (!player.id || player.id === GlobalData.selfId) return;
    LayerManager.instance.showDlg(DialogName.PlayerMenuTips, { player_info: player, btn_tab: actions });
  }

  static doMenu(action: PlayerMenu, player: PlayerInfo): void {
    // An action without an entry in the table does nothing.
    PlayerMenuManager.#acts[action]?.(player);
  }

  /**
   * The entries name the class rather than use `this`, which would not be the class inside the
   * methods of this table.
   */
  static readonly #acts: { readonly [Action in PlayerMenu]?: (player: PlayerInfo) => void } = {
    // A player who comes without a server is looked up on the player's own.
    [PlayerMenu.Player]: ({ id, serverId = GlobalData.playerData.serverId }) =>
      PlayerMenuManager.lookOtherPlayer(serverId, id),
    [PlayerMenu.Chat]: (player) => PlayerMenuManager.privateChat(player),
    // One entry serves both ways: a friend is removed, anybody else is added.
    [PlayerMenu.Add]({ id }) {
      if (SocialManager.getFriendById(id)) SocialManager.delFriend(id);
      else SocialManager.addFriend(id);
    },
    [PlayerMenu.JoinTeam]: (player) => SocialManager.inviteJoinTeam(player),
    [PlayerMenu.blacklist]: (player) => PlayerMenuManager.operateBlacklist(player),
    // In this message and the next the id goes into `strValue2` and the name into `strValue`. The
    // guild messages below put the id into `strValue` and the guild into `strValue2`, so the two
    // forms must not be mixed.
    [PlayerMenu.Leader]: ({ id, name }) =>
      NetClient.sendMsg(MsgId.C2S_114, { strValue2: id, strValue: name }),
    [PlayerMenu.OutTeam]: ({ id, name }) =>
      NetClient.sendMsg(MsgId.C2S_118, { strValue2: id, strValue: name }),
    [PlayerMenu.JoinGuild]: ({ familyId }) =>
      NetClient.ask(MsgId.C2S_552, { strValue: familyId, intValue: 0 }, () =>
        MsgManager.showSuccess('已发送入会申请'),
      ),
    [PlayerMenu.CopyName]: ({ name }) => PlayerMenuManager.copyName(name),
    [PlayerMenu.GuildPos]: (player) => PlayerMenuManager.viewGuildPos(player),
    [PlayerMenu.OutGuild]: ({ id }) => PlayerMenuManager.outGuild(id),
    [PlayerMenu.Huizhang]: ({ id }) => PlayerMenuManager.changeGuildPos(id, 1),
    [PlayerMenu.Fuhuizhang]: ({ id }) => PlayerMenuManager.changeGuildPos(id, 2),
    [PlayerMenu.Zhanglao]: ({ id }) => PlayerMenuManager.changeGuildPos(id, 3),
    [PlayerMenu.Chengyuan]: ({ id }) => PlayerMenuManager.changeGuildPos(id, 4),
    [PlayerMenu.InviteGuild]: ({ id }) => NetClient.sendMsg(MsgId.C2S_573, { strValue: id }),
    // The missing second argument is what makes this the handover of the guild.
    [PlayerMenu.Zhuanyihuizhang]: ({ id }) => PlayerMenuManager.changeGuildPos(id),
    [PlayerMenu.Tanhe]: () => PlayerMenuManager.tanhe(),
  };

  static lookOtherPlayer(serverId: string, id: string): void {
    NetClient.ask(MsgId.C2S_11, { strValue: serverId, strValue2: id }, (reply) =>
      LayerManager.instance.showDlg(DialogName.RoleOtherDlg, reply),
    );
  }

  static privateChat(player: PlayerInfo): void {
    // On mobile the chat window is opened with the player as its partner; elsewhere an event
    // passes him on.
    if (PlatformManager.isMobileGame) {
      LayerManager.instance.showDlg(DialogName.ChatDlg, { type: CHANNEL_TAG.PRIVATE, data: player });
    } else EventCenter.instance.emit(EventType.CHAT_SEND_TARGET, player);
  }

  static operateBlacklist({ id, name }: PlayerInfo): void {
    const intValue = FriendType.Blacklist;
    // The entry works as a switch. Blocking is sent without waiting for a reply here, while
    // lifting the block hands the reply to `SocialManager` before the success is reported.
    if (!SocialManager.getBlockedPlayerById(id)) {
      NetClient.sendMsg(MsgId.C2S_151, { strs: [id], id: intValue });
      return;
    }
    NetClient.ask(MsgId.C2S_153, { strValue: id, intValue }, (change) => {
      SocialManager.handleRemoveFriend(change, false);
      // The name is escaped so that characters in it are not read as markup of the message.
      MsgManager.showSuccess(format(LanguageConst.outblackdesc, escapeRich(name)));
    });
  }

  static copyName(name: string): void {
    if (name) copyText(name);
  }

  /** The menu again, with the posts that the player may give. */
  static viewGuildPos(player: PlayerInfo): void {
    const own = ownPost();
    // Only posts below the own one are offered. A vice leader (2) gets i + 1 > 2, so elder and
    // member; a leader (1) gets the posts 2, 3 and 4, and the handover is added next.
    const actions: PlayerMenu[] = posts.filter((_, i) => i + 1 > own);
    if (own === 1) actions.push(PlayerMenu.Zhuanyihuizhang);
    // This opens the same window whose entry is just being carried out, so it is deferred instead
    // of happening inside that call.
    defer(() => PlayerMenuManager.open(player, actions));
  }

  /** Without a post the guild itself is handed over. */
  static changeGuildPos(id: string, post?: number): void {
    const who = { strValue2: ownGuild(), strValue: id };
    // Compared with undefined, as a missing post has a meaning of its own.
    if (post === undefined) NetClient.sendMsg(MsgId.C2S_562, who);
    else NetClient.sendMsg(MsgId.C2S_558, { ...who, intValue: post });
    askMembers();
  }

  static outGuild(id: string): void {
    // Nothing is sent until the player confirms, and the guild is read at that moment.
    PopManager.showPop('确定踢出该成员吗？', () => {
      NetClient.sendMsg(MsgId.C2S_560, { strValue2: ownGuild(), strValue: id });
      askMembers();
    });
  }

  static tanhe(): void {
    // If the table has no such row, the question is asked with an empty price.
    const price = ConfigManager.getData(DataFileName.GuildConstData, 'tanHeConsume')?.['value'];
    PopManager.showPop(format(LanguageConst.hanghui_tanhe, escapeRich(String(price ?? ''))), () =>
      NetClient.ask(MsgId.C2S_564, null, () => {
        MsgManager.showSuccess('弹劾成功');
        // Unlike the changes above, this one waits for the reply before it asks for the members.
        askMembers();
      }),
    );
  }
}
