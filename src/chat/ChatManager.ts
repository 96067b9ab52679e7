/*
 * Keeps the chat lines in memory by channel, fills them from server messages and turns a line into
 * markup for display. A live line goes through addChatMsg, which may rewrite it, notes the contact
 * of a private one, stores it and announces CHAT_MSG_UPDATE. Loaded history is first compared with
 * what is stored, so that nothing stands there twice. No server message is heard before init has
 * registered the handlers.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { CHANNEL_TAG, CHAT_CONTENT_COLOR } from '../data/const/chat';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { MyLog } from '../kit/MyLog';
import type { Reply, RequestValues } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { LiaotianRes } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { type Relation, SocialManager } from '../social/SocialManager';
import { HtmlUtils } from '../ui/markup/HtmlUtils';
import { richName } from '../ui/markup/richName';
import { MsgManager } from '../ui/messages/MsgManager';
import { readBody } from './markup';

/** What somebody said, or a ready line of the system. */
export interface ChatLine extends Partial<LiaotianRes> {
  /** Markup that is shown as it is. */
  readonly text?: string;
  /** The same without its link. */
  readonly text1?: string;
  readonly pos?: readonly number[];
  readonly id?: number;
}

/** Lines of a channel. */
const MOST = 250;
const { GUILD, PRIVATE, ALL, MARKET } = CHANNEL_TAG;
const channels = Object.values(CHANNEL_TAG);
/** The body of a line that tells of a new post in the guild. */
const APPOINTED = 'pc_bangpai99';

const isMe = (id: string | undefined) => id === GlobalData.selfId;

/** What was said, by channel. It stays for the character who heard it, also over a new login. */
export class ChatManager {
  /**
   * The arrays are emptied and refilled in place, not replaced, so a list taken from
   * getChannelData keeps showing the current lines.
   */
  static readonly chatHistroyMap = new Map<number, ChatLine[]>(channels.map((channel) => [channel, []]));
  /** With whom the earlier talks have been loaded. */
  static readonly recentContactsIds = new Set<string>();
  /** The servers of those to whom the player has written: his own lines come back without them. */
  static readonly #homes = new Map<string, string>();
  static #owner = '';
  static readonly #events = EventProxy.create(null);

  static init(): void {
    // The same character logging in again finds his lines; another one starts with empty lists,
    // contacts and servers.
    if (ChatManager.#owner !== GlobalData.selfId) {
      for (const list of ChatManager.chatHistroyMap.values()) list.length = 0;
      ChatManager.recentContactsIds.clear();
      ChatManager.#homes.clear();
      ChatManager.#owner = GlobalData.selfId;
    }
    // Old handlers go first, or a second init would register them twice and store each incoming
    // line twice.
    ChatManager.destroy();
    const events = ChatManager.#events;
    events.addEvent(MsgId.S2C_102, (code, line, error) => {
      if (error) MyLog.log('chat:', error.errorNum);
      if (code === 0 && line) ChatManager.addChatMsg(line);
    });
    events.addReply(MsgId.S2C_103, (message) => MsgManager.showTvMsg(message));
    events.addReply(MsgId.S2C_104, ({ strValue }) => ChatManager.#delete(strValue));
    events.addReply(MsgId.S2C_159, (talk) => ChatManager.#addTalk(talk));
    events.addReply(MsgId.S2C_592, ({ pushMessage }) => ChatManager.#addGuildHistory(pushMessage));
    events.addAttributes([NET_ATT.net_guild_id], ChatManager.#guildChanged);
  }

  static destroy(): void {
    ChatManager.#events.removeAllEventListeners();
  }

  static getChannelData(channel: number): readonly ChatLine[] {
    return ChatManager.chatHistroyMap.get(channel) ?? [];
  }

  // ---- lines that come ----

  static addChatMsg(line: ChatLine, silent = false): void {
    const { type, msg, voicePar, voiceUrl, voiceTime } = line;
    let added = line;
    // Such a line carries only a key and parameters: voicePar[1] is the name, voicePar[2] the
    // index of the title. It becomes a ready text but keeps its type, so it still lands in the
    // guild list. An unknown title prints as nothing.
    if (type === GUILD && msg === APPOINTED && voicePar?.[2] !== undefined) {
      const title = LanguageConst.familyTitle[Number(voicePar[2])] ?? '';
      added = { type, text: format(LanguageConst.pc_bangpai99, richName(voicePar[1]!), '', title) };
    } else if (voiceUrl && voiceTime) added = { ...line, msg: '' };
    if (type === PRIVATE) ChatManager.#remember(line);
    ChatManager.pushChatData(added);
    // A caller that adds many lines passes silent and announces them once at the end.
    if (!silent) EventCenter.instance.emit(EventType.CHAT_MSG_UPDATE);
  }

  static pushChatData(line: ChatLine): void {
    const { type } = line;
    // A WORLD line goes into WORLD and ALL. A line of type ALL, or without a type, goes into ALL
    // alone, or it would stand there twice.
    if (type !== undefined && type !== ALL) push(type, line);
    push(ALL, line);
  }

  /** The other one comes first among the contacts, and what was said earlier is loaded once. */
  static #remember(line: ChatLine): void {
    const { senderId, senderName, senderSvr: serverId, senderVoc: vocation, senderLv: lv, targetId } = line;
    // A line between two other players says nothing about the contacts of this one.
    if (senderId && !isMe(senderId) && targetId && !isMe(targetId)) return;
    // Without a sender id the line counts as sent by the player, so the contact is its target. If
    // that is missing too, nothing is noted.
    const sent = !senderId || isMe(senderId);
    const id = sent ? targetId : senderId;
    if (!id) return;
    const known = contact(id);
    const name = (sent ? line.targetName : senderName) ?? '';
    const home = ChatManager.#homes.get(id);
    // The server, vocation and level on a sent line are those of the player himself, so only the
    // target's name is taken from it, with the server noted in sendChat if there is one. A
    // received line brings fresh data, which overrides what was known.
    const news = sent
      ? { name, ...(home && { serverId: home }) }
      : { name, serverId, vocation, lv, isOnLine: 1 };
    SocialManager.addRecentContactsItem({ ...known, ...news, id });
    // The id enters the set only when the answer arrives in #addTalk, and only friends are asked
    // for.
    const isNew = !ChatManager.recentContactsIds.has(id);
    if (isNew && SocialManager.getFriendById(id)) NetClient.sendMsg(MsgId.C2S_159, { strValue: id });
  }

  static #addTalk({ playerId, list }: Reply<159>): void {
    const friend = SocialManager.getFriendById(playerId);
    // A second answer for the same player is dropped. The id is marked even if he is no longer a
    // friend, in which case nothing is added.
    if (ChatManager.recentContactsIds.has(playerId)) return;
    ChatManager.recentContactsIds.add(playerId);
    if (!friend) return;
    const me = { id: GlobalData.selfId, name: GlobalData.playerData.origanlName };
    // The answer says only who wrote, what and when. Names, server and target are filled in by
    // comparing the writer's id with the player's own.
    const lines = list.map(({ id, msg, time, status }): ChatLine => {
      const [from, to] = isMe(id) ? [me, friend] : [friend, me];
      return {
        type: PRIVATE,
        chrId: id,
        senderId: id,
        senderName: from.name,
        msg,
        time,
        status,
        senderSvr: isMe(id) ? GlobalData.playerData.serverId : (friend.serverId ?? ''),
        senderLv: friend.lv ?? 0,
        senderVoc: friend.vocation ?? 0,
        targetId: to.id,
        targetName: to.name,
      };
    });
    const there = ChatManager.chatHistroyMap.get(PRIVATE)!;
    // Earlier lines may arrive after live ones, so both are sorted by time, a missing time
    // counting as 0. With 240 lines there and 20 new ones, the oldest 10 of the 260 fall away.
    // Only the private list is changed, not ALL.
    const all = [...missing(lines, there), ...there].sort((a, b) => (a.time ?? 0) - (b.time ?? 0));
    there.splice(0, there.length, ...all.slice(-MOST));
    EventCenter.instance.emit(EventType.CHAT_MSG_UPDATE);
  }

  /**
   * Each line takes the same way as a live one, so appointments are rewritten here too. The
   * comparison is made once, before the first line is added.
   */
  static #addGuildHistory(lines: readonly ChatLine[]): void {
    for (const line of missing(lines, ChatManager.getChannelData(GUILD))) ChatManager.addChatMsg(line, true);
    EventCenter.instance.emit(EventType.CHAT_MSG_UPDATE);
  }

  static askGuildHistory(): void {
    if (GlobalData.playerData.hasGuild) NetClient.sendMsg(MsgId.C2S_592);
  }

  /**
   * Joining a guild loads its history; leaving takes the guild lines out of each list, ALL
   * included.
   */
  static #guildChanged(): void {
    if (GlobalData.playerData.hasGuild) ChatManager.askGuildHistory();
    else ChatManager.#keep((line) => line.type !== GUILD);
  }

  /**
   * A line is stored in up to two lists and one sender may have several, so all lists are searched
   * and all lines with this id go.
   */
  static #delete(chrId: string): void {
    ChatManager.#keep((line) => line.chrId !== chrId);
  }

  /**
   * The filtered copy is made before splice empties the list. The event goes out even if nothing
   * was removed.
   */
  static #keep(stays: (line: ChatLine) => boolean): void {
    for (const list of ChatManager.chatHistroyMap.values())
      list.splice(0, list.length, ...list.filter(stays));
    EventCenter.instance.emit(EventType.CHAT_MSG_DELETE);
  }

  // ---- how a line reads ----

  static isOwn({ senderId, senderName }: ChatLine): boolean {
    // If there is a sender id, it alone decides, so a namesake is not taken for the player. The
    // name counts only for lines without an id.
    return senderId ? isMe(senderId) : GameUtils.getRealName(senderName) === GlobalData.selfName;
  }

  static parseChatData(line: ChatLine): string {
    if (line.text) return line.text;
    const body = ChatManager.parseText(line.msg ?? '');
    // A market line without a sender is shown as its body alone, with neither badge nor name.
    if (line.type === MARKET && !line.senderName) return body;
    return line.type === PRIVATE ? ChatManager.parsePrivate(line, body) : ChatManager.parseNormal(line, body);
  }

  static parseText(msg: string): string {
    return readBody(msg).markup;
  }

  static parsePrivate(line: ChatLine, body: string): string {
    if (!ChatManager.isOwn(line))
      return `${badge(line)}${nameLink(sender(line), PRIVATE_COLOR)}对我说：${body}`;
    const id = line.targetId ?? '';
    // The stored name is left out so that the name on the line is the one printed; server,
    // vocation and level still come from the contact, if there is one.
    const { name: _, ...known } = contact(id) ?? {};
    return `${badge(line)}我对${nameLink({ ...known, id, name: line.targetName ?? '' }, PRIVATE_COLOR)}说：${body}`;
  }

  static parseNormal(line: ChatLine, body: string): string {
    const name = ChatManager.isOwn(line) ? '【我】' : nameLink(sender(line), CHAT_CONTENT_COLOR.MAIN_PLAYER);
    return `${badge(line)}${name}：${body}`;
  }

  // ---- lines that go ----

  /** The own line, too, comes back from the server before it is shown. */
  static sendChat(line: RequestValues<101> | null, done: (code: number) => void): void {
    // Noted before sending, so that it is there when the own line comes back. The ids become
    // strings because the map is searched with string ids. For a null line nothing is sent and
    // done is not called.
    if (line?.playerId && line.svrId) ChatManager.#homes.set(String(line.playerId), String(line.svrId));
    if (line) NetClient.sendOnce(MsgId.C2S_101, line, (_reply, code) => done(code));
  }
}

const PRIVATE_COLOR = CHAT_CONTENT_COLOR.PRIVATE_TARGET;

function push(channel: number, line: ChatLine): void {
  // A channel without a list gets one with its first line.
  const list = ChatManager.chatHistroyMap.get(channel) ?? [];
  ChatManager.chatHistroyMap.set(channel, list);
  // push returns the new length, so the 251st line drives out the oldest.
  if (list.push(line) > MOST) list.shift();
}

/** Those that are not there yet. */
function missing(lines: readonly ChatLine[], there: readonly ChatLine[]): ChatLine[] {
  // Sender, time and text together tell lines apart; JSON keeps the three from running into each
  // other. Equal lines within the new ones are not sifted out.
  const keyOf = ({ senderId, time, msg }: ChatLine) => JSON.stringify([senderId, time, msg]);
  const known = new Set(there.map(keyOf));
  return lines.filter((line) => !known.has(keyOf(line)));
}

/**
 * The friend list is asked first; null means that the player is in neither list.
 */
const contact = (id: string): Relation | null =>
  SocialManager.getFriendById(id) ?? SocialManager.getRecentContactsById(id);

/**
 * Missing fields stay undefined on purpose: nameLink then puts in vocation 0, level 1 and sex 1.
 */
const sender = ({ senderId, senderName, senderSvr, senderVoc, senderLv, senderSex }: ChatLine) => ({
  id: senderId ?? '',
  name: senderName ?? '',
  serverId: senderSvr,
  vocation: senderVoc,
  lv: senderLv,
  sex: senderSex,
});

/** Opens the menu on that player. */
function nameLink(player: Partial<Relation> & { readonly name: string }, color: string): string {
  const { name, serverId, id, vocation = 0, lv = 1 } = player;
  const { sex = 1 } = player as { sex?: number };
  const link = { type: 'role', name, serverId, id, vocation, lv, sex };
  return HtmlUtils.setColor(HtmlUtils.addLink(`【${richName(name)}】`, link), color);
}

/** Of the portal over which the sender plays. */
function badge({ senderPid = '', pfLv = 0 }: ChatLine): string {
  // Without a logo for the portal the line starts directly with the name.
  const frame = PlatformManager.getPlatLogoName(senderPid, pfLv);
  return frame && `<img src='head/${frame}' height=20 align=center>`;
}
