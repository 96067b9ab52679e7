/*
 * Keeps the friends, applications, team and mail of the logged-in character, and sends the
 * requests that change them. Most changes are not made here when a request goes out; they follow
 * when the server answers, through the handlers in SocialManager.messages, which init registers.
 * Every list lives in static fields, so destroy has to empty them between characters. Windows
 * learn of changes through events and then read the lists again.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ShortcutBtnType } from '../data/const/messages';
import { FriendType } from '../data/const/social';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import type { Button } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { LinkList } from '../kit/LinkList';
import { MyLog } from '../kit/MyLog';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { HaoYouBuilder, NoticeHaoYouResp, TeamBuilder, YJInfo, YJListInfo } from '../net/proto/messages';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { answers, removed, teamChanged } from './SocialManager.messages';

/** Another player as the lists know him. Names are full ones, as the server keeps them. */
export type Relation = Pick<HaoYouBuilder, 'id' | 'name'> & Partial<HaoYouBuilder>;
/** `isLead` is 0 for the leader. */
export type Teammate = TeamBuilder & { isLead: 0 | 1; death?: number };
/** Who asks into the team, or invites into his. */
export interface TeamEntry {
  readonly id: string;
  /**
   * Not readonly, like familyname: renameTeammate writes both while the entry waits.
   */
  name: string;
  readonly lv: number;
  readonly vocation: number;
  familyname: string;
  readonly serverId: string;
}

const { MyFriend, Blacklist, RecentContacts } = FriendType;
const raise = (event: 'FRIEND_UPDATE' | 'FRIEND_APPLY_UPDATE' | 'TEAM_UPDATE' | 'TEAM_APPLY') =>
  EventCenter.instance.emit(EventType[event]);

/** Friends, the own team and the mailbox of this login. */
export class SocialManager {
  /**
   * Adding or removing somebody puts a new array in place of the old one, while names and online
   * state are changed on the entries themselves. An array kept from earlier can therefore miss
   * people.
   */
  static readonly friendDataMap = new Map<FriendType, Relation[]>();
  /** By player, the first that came first. */
  static readonly friendApplyMap = new Map<string, NoticeHaoYouResp>();
  /** Teams that the player has asked to join, for as long as their window lives. */
  static readonly askedTeams = new Set<string>();
  /**
   * By player id. Handlers set isLead on the entries; teammates() gives the sorted view.
   */
  static readonly teamList = new Map<string, Teammate>();
  /**
   * Replaced as a whole by destroy, like the invitations below, so read it from the class each
   * time and do not keep a reference.
   */
  static teamApplyList = new LinkList<TeamEntry>();
  static teamInvitationList = new LinkList<TeamEntry>();
  static mailDataArr: readonly YJInfo[] = [];
  /**
   * Holds the same objects as mailDataArr, so a change to a mail found by id shows in the array
   * too.
   */
  static readonly mailDataMap = new Map<string, YJInfo>();
  static mailCount = 0;
  static readonly #events = EventProxy.create(null);

  static init(): void {
    // Takes off earlier listeners first; a second init would otherwise handle each message twice.
    SocialManager.destroy();
    // Object.entries gives the message numbers as strings, hence the conversion.
    for (const [id, answer] of Object.entries(answers))
      SocialManager.#events.addReply(Number(id), answer as (reply: unknown) => void);
    SocialManager.#events.addAttributes([NET_ATT.net_teamid], teamChanged);
    // Comes last, so that the handlers are in place before answers can arrive.
    SocialManager.askAll();
  }

  static askAll(): void {
    SocialManager.reqAllMail();
    SocialManager.reqFriendList();
  }

  /** The next character must not see these people for a moment. */
  static destroy(): void {
    // Listeners go before the data, so no late message can fill the lists again.
    SocialManager.#events.removeAllEventListeners();
    const { friendDataMap, friendApplyMap, teamList, mailDataMap } = SocialManager;
    for (const map of [friendDataMap, friendApplyMap, teamList, mailDataMap]) map.clear();
    SocialManager.teamApplyList = new LinkList();
    SocialManager.teamInvitationList = new LinkList();
    SocialManager.mailDataArr = [];
    SocialManager.mailCount = 0;
  }

  // ---- friends ----

  static listOf(type: FriendType): readonly Relation[] {
    // A list that was never loaded reads as empty, so callers need no check. The empty array is
    // not stored.
    return SocialManager.friendDataMap.get(type) ?? [];
  }

  static reqFriendList(): void {
    NetClient.ask(MsgId.C2S_157, null, ({ LianxiRen, friendlist, blacklist }) => {
      // Replaces all three lists at once; entries that only this side knew are gone afterwards.
      SocialManager.friendDataMap.set(RecentContacts, LianxiRen);
      SocialManager.friendDataMap.set(MyFriend, friendlist);
      SocialManager.friendDataMap.set(Blacklist, blacklist);
      raise('FRIEND_UPDATE');
      // A lost line may have swallowed the answer that made them friends.
      for (const { id } of friendlist) SocialManager.forgetApplicant(id);
    });
  }

  static forgetApplicant(id: string): void {
    const { friendApplyMap } = SocialManager;
    // An unknown id ends here, without an event. Callers can therefore forget anybody without
    // asking first whether he had applied.
    if (!friendApplyMap.delete(id)) return;
    raise('FRIEND_APPLY_UPDATE');
    // The reminder stays as long as one applicant is left.
    if (!friendApplyMap.size)
      LayerManager.instance.nothingWaits(DialogName.FriendApplyDlg, ShortcutBtnType.Friend);
  }

  static addFriend(id: string, button?: Button): void {
    NetClient.ask(MsgId.C2S_151, { strs: [id], id: MyFriend }, () => {}, button);
  }

  /**
   * Sends only once the question is confirmed. The friend stays on the list until the server's
   * message 153 takes him off.
   */
  static delFriend(id: string): void {
    PopManager.showPop('是否要删除好友', () =>
      NetClient.sendMsg(MsgId.C2S_153, { strValue: id, intValue: MyFriend }),
    );
  }

  /**
   * `find` is a const below the class. The arrows put off its use until they are called; calling
   * it while the class is being set up would throw.
   */
  static readonly getFriendById = (id: string) => find(MyFriend, id);
  static readonly getBlockedPlayerById = (id: string) => find(Blacklist, id);
  static readonly getRecentContactsById = (id: string) => find(RecentContacts, id);

  static getApplyArr(): readonly NoticeHaoYouResp[] {
    return [...SocialManager.friendApplyMap.values()];
  }

  /** Who was spoken with last stands first. */
  static addRecentContactsItem(contact: Relation): void {
    // Taking out the old entry keeps each contact single: c spoken with in [a, b, c] gives [c, a,
    // b]. No event is raised here.
    const others = SocialManager.listOf(RecentContacts).filter(({ id }) => id !== contact.id);
    SocialManager.friendDataMap.set(RecentContacts, [contact, ...others]);
  }

  /** The player has taken somebody off a list. */
  static readonly handleRemoveFriend = removed;

  // ---- names: changes of other players who are in view ----

  static updateFriendName(id: string, name: string): void {
    renameFriend(id, { name });
  }
  /**
   * The guild's name is bangPaiName for friends but familyname for the team, so the two updates
   * cannot share one field.
   */
  static updateFriendGuildName(id: string, bangPaiName: string): void {
    renameFriend(id, { bangPaiName });
  }
  static updateTeamPlayerName(id: string, name: string): void {
    renameTeammate(id, { name });
  }
  static updateTeamPlayerGuildName(id: string, familyname: string): void {
    renameTeammate(id, { familyname });
  }

  // ---- the team ----

  /** The leader first. */
  static teammates(): readonly Teammate[] {
    // Sorts a copy, with 0 for the leader before 1 for the rest. The sort is stable, so the others
    // keep the order of the roster.
    return [...SocialManager.teamList.values()].sort((a, b) => a.isLead - b.isLead);
  }

  /** Into the own team; whoever has none asks into the other one's. */
  static inviteJoinTeam({ id, name }: { readonly id: string; readonly name: string }): void {
    // The receiver travels in strValue2 here, but in strValue when asking into his team.
    if (GlobalData.playerData.hasTeam) NetClient.sendMsg(MsgId.C2S_117, { strValue2: id, strValue: name });
    else NetClient.sendMsg(MsgId.C2S_111, { strValue: id });
  }

  static createTeam(): void {
    if (!GlobalData.playerData.hasTeam) NetClient.sendMsg(MsgId.C2S_112, { strValue: '' });
  }
  /**
   * Changes nothing by itself. The roster is dropped when the server reports the own id as gone,
   * in quit.
   */
  static quitTeam(): void {
    NetClient.sendMsg(MsgId.C2S_119, { strValue: GlobalData.selfId });
  }
  /** The answer is the roster. */
  static reqTeam(): void {
    // Message 116 brings the roster and fills teamList.
    NetClient.sendMsg(MsgId.C2S_115, { strValue: GlobalData.playerData.teamId });
  }

  static removeTeamApplyItem(id: string): void {
    // The callback says who stays, so everyone but this id is kept.
    SocialManager.teamApplyList.forEachAndDel((entry) => entry.id !== id);
    raise('TEAM_APPLY');
  }
  static removeTeamInvitationItem(id: string): void {
    SocialManager.teamInvitationList.forEachAndDel((entry) => entry.id !== id);
    raise('TEAM_APPLY');
  }

  /** The own team and whether the player leads it. */
  static setTeam(teamId: string, leads: boolean): void {
    // Both values belong together: the leader has 0 and anybody else 1, as in isLead. Without a
    // team the id is empty and the second value is 1.
    GlobalData.setPlayerValue(NET_ATT.net_teamid, teamId);
    GlobalData.setPlayerValue(NET_ATT.team_lead, leads ? 0 : 1);
  }

  // ---- mail ----

  static reqAllMail(): void {
    // The method is handed over without its class, which works because saveMailDate names
    // SocialManager and does not use `this`. The same goes for reqAllMail in reqGetAllAttach.
    NetClient.ask(MsgId.C2S_404, { intValue: 1, intValue2: -1 }, SocialManager.saveMailDate);
  }

  static saveMailDate({ count, list }: YJListInfo): void {
    SocialManager.mailCount = count;
    SocialManager.mailDataArr = list;
    for (const mail of list) SocialManager.mailDataMap.set(mail.id, mail);
    EventCenter.instance.emit(EventType.MAIL_UPDATEVIEW);
  }

  /**
   * An empty id is logged as a mistake of the caller, but gives no exception. Callers must expect
   * null.
   */
  static getMailById(id: string): YJInfo | null {
    if (!id) MyLog.error('getMailById: no id');
    return SocialManager.mailDataMap.get(id) ?? null;
  }

  // The button that was pressed for it waits for the answer.

  static reqGetAttach(id: string, button: Button): void {
    const taken = () => {
      const mail = SocialManager.getMailById(id);
      // Marked here at once instead of loading the mails again, so hasNewMail stops counting the
      // attachment right away.
      if (mail) mail.isHaveAttach = 0;
      EventCenter.instance.emit(EventType.MAIL_UPDATEVIEW);
    };
    NetClient.ask(MsgId.C2S_403, { strValue: id }, taken, button);
  }
  static reqGetAllAttach(button: Button): void {
    // A full bag may have taken some of it.
    const { reqAllMail } = SocialManager;
    // Success and failure both load the mails again, as only the server knows what was really
    // taken.
    NetClient.ask(MsgId.C2S_401, null, reqAllMail, reqAllMail, button);
  }
  /** Those that were read, but for what still brings something. */
  static reqDeleteMail(button: Button): void {
    const deleted = () => {
      const isKept = ({ status, isHaveAttach }: YJInfo) => status === 1 && isHaveAttach === 1;
      // Checked before the mails are loaded again, while the array still holds the state from
      // before the deletion. A read mail (status 1) with an attachment brings the message; an
      // unread one does not.
      if (SocialManager.mailDataArr.some(isKept)) MsgManager.showErrorText('附件未领取的邮件不会被删除');
      SocialManager.reqAllMail();
    };
    NetClient.ask(MsgId.C2S_402, null, deleted, button);
  }
  /** Something waits: to be read, or to be taken. */
  static hasNewMail(): boolean {
    // Status 0 with or without an attachment counts, and so does status 1 with one; only status 1
    // with nothing to take does not.
    return SocialManager.mailDataArr.some(({ status, isHaveAttach }) => status === 0 || isHaveAttach === 1);
  }
}

const find = (type: FriendType, id: string): Relation | null =>
  SocialManager.listOf(type).find((player) => player.id === id) ?? null;

/**
 * The same person can be an applicant and stand on several lists, each with an object of its own,
 * so every copy is changed. FRIEND_UPDATE is raised once however many there were, and not at all
 * for a stranger.
 */
function renameFriend(id: string, news: Partial<Relation>): void {
  const applicant = SocialManager.friendApplyMap.get(id);
  if (applicant) {
    Object.assign(applicant, news);
    raise('FRIEND_APPLY_UPDATE');
  }
  const known = [...SocialManager.friendDataMap.values()].flat().filter((player) => player.id === id);
  for (const player of known) Object.assign(player, news);
  if (known.length) raise('FRIEND_UPDATE');
}

/**
 * Goes through the roster and both waiting lists, as somebody can be on more than one. Events are
 * raised only where he was found, so news of players passing by costs no redrawing.
 */
function renameTeammate(id: string, news: Partial<Pick<TeamEntry, 'name' | 'familyname'>>): void {
  const mate = SocialManager.teamList.get(id);
  if (mate) {
    Object.assign(mate, news);
    raise('TEAM_UPDATE');
  }
  for (const list of [SocialManager.teamApplyList, SocialManager.teamInvitationList]) {
    const entry = list.findByFun((one) => one.id === id);
    if (!entry) continue;
    Object.assign(entry, news);
    raise('TEAM_APPLY');
  }
}
