/** What the server tells of friends, teams and mail. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ATTACK_MODE } from '../data/const/combat';
import { ShortcutBtnType } from '../data/const/messages';
import { FriendType } from '../data/const/social';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import type { LinkList } from '../kit/LinkList';
import { MyLog } from '../kit/MyLog';
import type { Reply } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { IntStrMsg } from '../net/proto/messages';
import { MapManager } from '../play/MapManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { LayerManager } from '../ui/LayerManager';
import { richName } from '../ui/markup/richName';
import { MsgManager } from '../ui/messages/MsgManager';
import { ThingManager } from '../world/things/ThingManager';
import { type Relation, SocialManager as Social, type TeamEntry } from './SocialManager';

/**
 * This module and SocialManager import each other. Social may therefore be used only inside
 * functions here: at load time the class may not exist yet.
 */
const events = EventCenter.instance;
const isMe = (id: string) => id === GlobalData.selfId;

/**
 * Puts the player last and drops any older entry with his id, so a list holds him once: adding a
 * to [a, b] gives [b, a]. It builds a new array and raises no event; the callers do that.
 */
function append(type: number, player: Relation): void {
  const list = Social.listOf(type as FriendType).filter(({ id }) => id !== player.id);
  Social.friendDataMap.set(type as FriendType, [...list, player]);
}

/** Gives the entry when there was one. */
function takeOff({ intValue: type, strValue: id }: IntStrMsg): Relation | null {
  const list = Social.listOf(type as FriendType);
  const gone = list.find((player) => player.id === id) ?? null;
  if (gone)
    Social.friendDataMap.set(
      type as FriendType,
      list.filter((player) => player !== gone),
    );
  // Raised even when nobody was found, so that open lists are drawn again in either case.
  events.emit(EventType.FRIEND_UPDATE);
  return gone;
}

/** Whoever has removed somebody himself is told of it once. */
export function removed(change: IntStrMsg, tells = true): void {
  const gone = takeOff(change);
  // Somebody who was not on the list gives no message, so a second notice of the same removal
  // stays silent.
  if (!gone || !tells) return;
  const name = richName(gone.name);
  if (change.intValue === FriendType.MyFriend) MsgManager.showSuccess(`您已将${name}从好友列表删除`);
  if (change.intValue === FriendType.Blacklist) MsgManager.showSuccess(`您已将${name}从黑名单中移除`);
}

// ---- the team ----

const inTeamMode = () => GlobalData.playerData.attackMode === ATTACK_MODE.TEAM;

/**
 * Teams decide who is an opponent only in team attack mode; in other modes a change of team needs
 * no new reckoning.
 */
function updateRelations(): void {
  if (inTeamMode()) MapManager.getInstance().updateAroundPKRelation();
}
/**
 * The same for one player. Nothing happens for the own player or for somebody who is not among the
 * things in the world.
 */
function updateRelation(id: string): void {
  const data = inTeamMode() && !isMe(id) ? ThingManager.instance.getThingBase(id)?.getData() : null;
  if (data) MapManager.getInstance().updatePkRelation(data);
}

/**
 * Drops everything that belongs to the own team. The state is reset before updateRelations, which
 * would otherwise still judge by the old team. TEAM_UPDATE is left to the callers, who each raise
 * it at the end.
 */
function leaveTeam(): void {
  Social.teamList.clear();
  Social.setTeam('', false);
  updateRelations();
  forgetApplicants();
}

/** Others answer them now, or nobody. */
function forgetApplicants(): void {
  if (!Social.teamApplyList.size()) return;
  // Returning false removes an entry, returning true keeps it.
  Social.teamApplyList.forEachAndDel(() => false);
  LayerManager.instance.nothingWaits(DialogName.TeamApplyDlg, ShortcutBtnType.Team);
  events.emit(EventType.TEAM_APPLY);
}

/** The server says so by the way, as after a lost line. */
export function teamChanged(): void {
  // Runs when the player's team id changes. With a team the roster is emptied and asked for again,
  // so listeners see it empty until message 116 fills it. Without one this is the same as leaving.
  if (GlobalData.playerData.hasTeam) {
    Social.teamList.clear();
    Social.reqTeam();
  } else leaveTeam();
  events.emit(EventType.TEAM_UPDATE);
}

/**
 * The own id means that the player himself is out, and the whole team goes. For another id only
 * that member does, and he has to be off the roster before his relation is judged again.
 */
function quit({ strValue: id }: Reply<119>): void {
  if (isMe(id)) leaveTeam();
  else {
    Social.teamList.delete(id);
    updateRelation(id);
  }
  events.emit(EventType.TEAM_UPDATE);
}

function joined({ intValue, strValue2: teamId }: Reply<120>): void {
  // Done for a refusal too, so the team no longer counts as asked. Only an intValue of 1 means
  // that the player is in.
  Social.askedTeams.delete(teamId);
  if (intValue !== 1) return;
  GlobalData.setPlayerValue(NET_ATT.net_teamid, teamId);
  updateRelations();
  events.emit(EventType.TEAM_UPDATE);
}

/**
 * Looks up a member for changes that make sense only for somebody on the roster. An unknown id is
 * logged and gives undefined, which the callers must check.
 */
function mate(id: string) {
  const known = Social.teamList.get(id);
  if (!known) MyLog.log('no such member of the team:', id);
  return known;
}

/** Keeps somebody who asks or invites until the player has answered. */
function wait(list: LinkList<TeamEntry>, person: Reply<129>, window: DialogName): void {
  // The bangpaiId of the message is kept as familyname, the field that renameTeammate changes
  // later.
  const { chrId: id, name, lv, vocation, bangpaiId: familyname, serverId } = person;
  // The same person from the same server is listed once, however often he asks. The reminder is
  // still renewed, with the number of entries.
  if (!list.findByFun((entry) => entry.id === id && entry.serverId === serverId)) {
    list.push({ id, name, lv, vocation, familyname, serverId });
  }
  LayerManager.instance.remindOf(window, ShortcutBtnType.Team, list.size());
  events.emit(EventType.TEAM_APPLY);
}

const joinsByItself = () => SetManager.isOn(UserConfigConst.autoJoinTeam, 1);

// ---- all of them ----

export const answers: { readonly [Id in number]?: (reply: Reply<Id>) => void } = {
  // The answer to adding somebody to a list. For a friend it only confirms that the request went
  // out; he joins the list with 155 or 156. A blocked player is listed at once, provided his data
  // came along, and his own application is dropped.
  151({ type, info }: Reply<151>) {
    if (type === FriendType.MyFriend) MsgManager.showSuccess('好友申请已发送');
    if (type !== FriendType.Blacklist || !info) return;
    MsgManager.showSuccess(`玩家${richName(info.name)}已拉入黑名单`);
    append(FriendType.Blacklist, info);
    Social.forgetApplicant(info.id);
    events.emit(EventType.FRIEND_UPDATE);
  },
  152(applicant: Reply<152>) {
    // With this setting applications are turned down unseen: nothing is stored and no reminder
    // appears.
    if (SetManager.isOn(UserConfigConst.refuseFriend)) {
      NetClient.sendMsg(MsgId.C2S_155, { strs: [applicant.id], id: 2 });
      return;
    }
    // Reminds only of new applicants. A repeated application replaces the data, but a Map keeps
    // the key's place, so the order of arrival stays.
    if (!Social.friendApplyMap.has(applicant.id))
      LayerManager.instance.remindOf(DialogName.FriendApplyDlg, ShortcutBtnType.Friend);
    Social.friendApplyMap.set(applicant.id, applicant);
    events.emit(EventType.FRIEND_APPLY_UPDATE);
  },
  153: (change: Reply<153>) => removed(change),
  /** Somebody else has done it. */
  154: (change: Reply<154>) => void takeOff(change),
  155(player: Reply<155>) {
    // Here type is the outcome and not a list: 1 means that they are friends now. That is why the
    // entry gets MyFriend written over it. With any other outcome the application just ends.
    if (player.type === 1) {
      append(FriendType.MyFriend, { ...player, type: FriendType.MyFriend, isOnLine: 1 });
      MsgManager.showSuccess(`您已跟${richName(player.name)}成为好友！`);
    }
    Social.forgetApplicant(player.id);
    events.emit(EventType.FRIEND_UPDATE);
  },
  156(player: Reply<156>) {
    // In this message type does name the list the player is added to.
    append(player.type, { ...player, isOnLine: 1 });
    const name = richName(player.name);
    if (player.type === FriendType.MyFriend) {
      MsgManager.showSuccess(`您已跟${name}成为好友！`);
      Social.forgetApplicant(player.id);
    }
    if (player.type === FriendType.Blacklist) MsgManager.showSuccess(`您已把${name}拉入黑名单！`);
    events.emit(EventType.FRIEND_UPDATE);
  },
  160({ intValue: type, strValue: id, intValue2: isOnLine }: Reply<160>) {
    // Changes the entries in place, so whoever holds one sees the new state without fetching the
    // list again.
    for (const player of Social.listOf(type as FriendType)) if (player.id === id) player.isOnLine = isOnLine;
    events.emit(EventType.FRIEND_ONLINE);
  },

  112({ strValue: teamId }: Reply<112>) {
    // The player leads the team he has just created.
    Social.setTeam(teamId, true);
    events.emit(EventType.TEAM_UPDATE);
  },
  113() {
    leaveTeam();
    events.emit(EventType.TEAM_UPDATE);
  },
  // Another leader was named. Exactly one id may carry 0, so all the others are set to 1, the
  // former leader included. If it is not the player, applicants are no longer his to answer.
  114({ strValue: id }: Reply<114>) {
    GlobalData.setPlayerValue(NET_ATT.team_lead, isMe(id) ? 0 : 1);
    for (const member of Social.teamList.values()) member.isLead = member.id === id ? 0 : 1;
    if (!isMe(id)) forgetApplicants();
    events.emit(EventType.TEAM_UPDATE);
  },
  /** The leader comes first. When nobody is taken off the list it is the whole one. */
  116({ removeList, teamlist }: Reply<116>) {
    // A copy, since the roster may be emptied next. It is needed for the death values and for
    // finding out who has gone.
    const before = new Map(Social.teamList);
    // From a, b, c a teamlist of b, d with an empty removeList leaves b, d. With c in removeList
    // and an empty teamlist, only c goes and a, b stay.
    if (teamlist.length && !removeList.length) Social.teamList.clear();
    for (const id of removeList) if (mate(id)) Social.teamList.delete(id);
    teamlist.forEach((member, i) => {
      // The death value is told separately by message 124, so it is carried over from the old
      // entry; a new member has none.
      const death = before.get(member.id)?.death;
      Social.teamList.set(member.id, { ...member, death, isLead: i === 0 ? 0 : 1 });
    });
    if (teamlist[0]) GlobalData.setPlayerValue(NET_ATT.team_lead, isMe(teamlist[0].id) ? 0 : 1);
    // Goes through old and new members alike: those who left must be judged again just as much as
    // those who came.
    for (const id of new Set([...before.keys(), ...Social.teamList.keys()])) updateRelation(id);
    events.emit(EventType.TEAM_UPDATE);
  },
  117(inviter: Reply<117>) {
    const { chrId, name } = inviter;
    // With automatic joining the invitation is accepted at once and never reaches the list.
    if (joinsByItself()) NetClient.sendMsg(MsgId.C2S_121, { chrId, lv: -1, name, type: 1 });
    else wait(Social.teamInvitationList, inviter, DialogName.TeamInvitation2Dlg);
  },
  118: quit,
  119: quit,
  120: joined,
  121: joined,
  124({ strValue: id, intValue: death }: Reply<124>) {
    const member = mate(id);
    if (member) member.death = death;
    events.emit(EventType.TEAM_UPDATE);
  },
  // Concerns the data of a player in the world, not the roster. If it is the own player, his
  // relation to everybody around changes; otherwise only that one does.
  125({ strValue: id, intValue: lead, strValue2: teamId }: Reply<125>) {
    const data = ThingManager.instance.getThingBase(id)?.getData();
    if (!data) return;
    data.setValue(NET_ATT.team_lead, lead);
    data.setValue(NET_ATT.net_teamid, teamId);
    if (isMe(id)) updateRelations();
    else updateRelation(id);
  },
  127({ strValue: id, intValue: isOnLine }: Reply<127>) {
    const member = mate(id);
    if (!member) return;
    member.isOnLine = isOnLine;
    events.emit(EventType.TEAM_UPDATE);
  },
  129(applicant: Reply<129>) {
    const { chrId, name } = applicant;
    // The counterpart of 117: the same setting also lets applicants in without asking.
    if (joinsByItself()) NetClient.sendMsg(MsgId.C2S_120, { strValue2: chrId, strValue: name, intValue: 1 });
    else wait(Social.teamApplyList, applicant, DialogName.TeamApplyDlg);
  },

  406({ intValue: count }: Reply<406>) {
    // The message brings only a number, so the mails themselves are fetched. The reminder does not
    // wait for them.
    Social.reqAllMail();
    LayerManager.instance.remindOf(DialogName.MailDlg, ShortcutBtnType.Mail, count);
  },
};
