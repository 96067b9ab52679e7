/** A client and somebody else, both on the sandbox. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { travel } from '../../sandbox/game/maps';
import type { Sandbox } from '../../sandbox/server';
import { startSandbox } from '../../sandbox/server';
import { guildOf, LEADER, MEMBER } from '../../sandbox/world/Guild';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { elsewhere } from '../../tests/players';
import { comeBackAlone, quiet } from '../../tests/rough';
import { ChatManager } from '../chat/ChatManager';
import { ChatView } from '../chat/ChatView';
import { CHANNEL_TAG } from '../data/const/chat';
import { FriendType } from '../data/const/social';
import { GlobalData } from '../data/player/GlobalData';
import { EditBox, sceneRoot } from '../engine';
import { click, type } from '../engine/headless';
import { GuildManager } from '../guild/GuildManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { around } from './around';
import { mailText } from './MailDlg';
import { PlayerMenu } from './PlayerMenu';
import { PlayerMenuManager } from './PlayerMenuManager';
import { SocialManager } from './SocialManager';

let sandbox: Sandbox;
/**
 * A bare connection without windows, acting as the second player. One of the tests replaces it, so
 * later ones must read it afresh.
 */
let other: Awaited<ReturnType<typeof elsewhere>>;
const myId = () => GlobalData.selfId;
/**
 * The player as the server knows him. Looked up on each call, since his session changes when the
 * line breaks.
 */
const role = () => sandbox.game.accounts.get('sample')!.roles[0]!;
/**
 * Moves both the client and the world of the server. Waiting with step alone moves only the
 * client, which is enough for plain replies.
 */
const live = () => {
  step();
  sandbox.game.world.step();
};

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  other = await elsewhere('lv80', `${sandbox.url.replace('http://', '')}/`);
  // Each bare connection enters with its role first, before it sends anything else.
  await other.ask(MsgId.C2S_2, { strValue: other.role });
  enter(sandbox.url, 'sample');
  // Letters and friends arrive after entering, and the tests below count on both.
  await until(() => me() && SocialManager.mailDataArr.length && SocialManager.listOf(0).length, step);
});
afterAll(() => {
  other.close();
  return sandbox.close();
});

const namesOf = (type: FriendType) => SocialManager.listOf(type).map(({ name }) => name);

test('somebody asks to be a friend, is accepted, and goes from the list when he leaves', async () => {
  // The request goes straight to the server, as if the other player had pressed the button
  // himself.
  other.send(MsgId.C2S_151, { strs: [myId()], id: FriendType.MyFriend });
  await until(() => SocialManager.friendApplyMap.has(other.role!), step);
  const window = await open('FriendApplyDlg');
  const list = window.node.findBelow(List)[0]!;
  // Others may have asked too, so the row is looked up by id instead of taking the first.
  const row = SocialManager.getApplyArr().findIndex(({ id }) => id === other.role);
  // Listening starts before the click; a message that came earlier than the listener would be
  // missed.
  const friends = other.hear(MsgId.S2C_156);
  click(part(list.getItemByListId(row)!, 'btnAgree'));
  expect(await friends).toMatchObject({ id: myId(), type: FriendType.MyFriend });
  await until(() => SocialManager.getFriendById(other.role!), step);
  expect(SocialManager.friendApplyMap.has(other.role!)).toBe(false);
  // This time the other one ends the friendship, and the client must follow without having asked.
  other.send(MsgId.C2S_153, { strValue: myId(), intValue: FriendType.MyFriend });
  await until(() => !SocialManager.getFriendById(other.role!), step);
  // Only the one who left is gone; an older friend is still there.
  expect(namesOf(FriendType.MyFriend)).toContain('s1.云中鹤');
  // Whoever has no guild can ask to join that of a friend.
  const guilds = SocialManager.listOf(FriendType.MyFriend).map((one) => [one.bangPaiName, one.familyId]);
  expect(guilds).toContainEqual(['凌霄阁', '凌霄阁']);
});

test('whoever is blocked asks no longer', async () => {
  const info = { id: other.role!, name: 's1.lv80' };
  other.send(MsgId.C2S_151, { strs: [myId()], id: FriendType.MyFriend });
  await until(() => SocialManager.friendApplyMap.has(info.id), step);
  // The same call blocks and, when he is already blocked, unblocks. The second call below puts
  // things back for the next tests.
  PlayerMenuManager.operateBlacklist(info);
  await until(() => SocialManager.getBlockedPlayerById(info.id), step);
  // Blocking also drops the request that was still waiting.
  expect(SocialManager.friendApplyMap.has(info.id)).toBe(false);
  PlayerMenuManager.operateBlacklist(info);
  await until(() => !SocialManager.getBlockedPlayerById(info.id), step);
});

test('whoever wants to part from a friend who has just done so does not ask for him again', async () => {
  other.send(MsgId.C2S_151, { strs: [myId()], id: FriendType.MyFriend });
  await until(() => SocialManager.friendApplyMap.has(other.role!), step);
  NetClient.sendMsg(MsgId.C2S_155, { strs: [other.role!], id: 1 });
  await until(() => SocialManager.getFriendById(other.role!), step);
  const player_info = SocialManager.getFriendById(other.role!)!;
  // The menu is opened while he is still a friend, so its only entry offers to remove him.
  const menu = await open('PlayerMenuTips', { player_info, btn_tab: [PlayerMenu.Add] });
  expect(textsOn(menu.node)).toContain('删除好友');
  // He parts while the menu stays open, so the entry now offers something that has already
  // happened.
  other.send(MsgId.C2S_153, { strValue: myId(), intValue: FriendType.MyFriend });
  await until(() => !SocialManager.getFriendById(other.role!), step);
  // The spy only watches. A toggle that looked at the present state would call addFriend here,
  // because he is no friend any more.
  const asked = vi.spyOn(SocialManager, 'addFriend');
  click(part(menu.node, 'entries').children[0]!);
  expect(asked).not.toHaveBeenCalled();
  asked.mockRestore();
});

test.each<[name: string, tab: number]>([
  ['TeamInvitationDlg', 0],
  ['TeamDlg', 1],
])('%s: whoever is near is there again after a lost line', async (name, tab) => {
  comeBackAlone();
  const { node } = await open(name, tab);
  const list = node.findBelow(List)[0]!;
  // Players come into view only when the world moves, so both sides are stepped.
  await until(() => list.numItems, live);
  const { session } = role();
  session!.kill();
  // Between the two lines there may be no session at all, and that would also differ from the old
  // one. Hence the first half of the condition.
  await until(() => role().session && role().session !== session, live);
  await quiet(role());
  // Nobody opens the window again: the list has to fill by itself as players come back into view.
  await until(() => list.numItems, live);
  LayerManager.instance.closeDlg(name);
});

test('a companion joins every new team, and is then nobody to be invited', async () => {
  await until(() => around().length > 1, live);
  // Two rounds, since one alone would not show that the companion joins every new team.
  for (let teams = 0; teams < 2; teams++) {
    SocialManager.createTeam();
    await until(() => GlobalData.playerData.hasTeam, step);
    const window = await open('TeamInvitationDlg');
    const candidates = () => textsOn(window.node).join();
    // Checked in the first round only, while she has not joined yet.
    if (!teams) expect(candidates()).toContain('苏小蛮');
    // Two members are the player and his companion. The open window must then have dropped her by
    // itself.
    await until(() => SocialManager.teamList.size === 2, live);
    expect(candidates()).not.toContain('苏小蛮');
    LayerManager.instance.closeDlg('TeamInvitationDlg');
    SocialManager.quitTeam();
    await until(() => !GlobalData.playerData.hasTeam, step);
  }
});

test('who has become a friend while the line broke asks no more', async () => {
  comeBackAlone();
  other.send(MsgId.C2S_151, { strs: [myId()], id: FriendType.MyFriend });
  await until(() => SocialManager.friendApplyMap.has(other.role!), step);
  const befriend = sandbox.game.replies[MsgId.C2S_155]!;
  vi.spyOn(
    sandbox.game.replies as Required<typeof sandbox.game.replies>,
    MsgId.C2S_155,
  ).mockImplementationOnce((request, session) => {
    // Muted first, then run, then cut off: the server makes them friends, but the client hears
    // nothing of it. In another order the news could still get through.
    session.send = () => {};
    befriend(request, session);
    session.kill();
  });
  // Held from before the request, to tell the new session from the one that was killed.
  const { session } = role();
  NetClient.sendMsg(MsgId.C2S_155, { strs: [other.role!], id: 1 });
  await until(() => role().session && role().session !== session, step);
  await until(() => SocialManager.getFriendById(other.role!), step);
  // The old request must go as well, though no reply to the acceptance ever came.
  expect(SocialManager.friendApplyMap.has(other.role!)).toBe(false);
  // Ends the friendship, so that it does not reach into the tests that follow.
  other.send(MsgId.C2S_153, { strValue: myId(), intValue: FriendType.MyFriend });
  await until(() => !SocialManager.getFriendById(other.role!), step);
});

test('whoever asks joins the team by himself; members see each other, and one leads', async () => {
  SocialManager.createTeam();
  // The team starts with the player alone, so a size of 2 below can only mean that the other one
  // came in.
  await until(() => GlobalData.playerData.hasTeam && SocialManager.teamList.size === 1, step);
  // Nobody answers this request by hand; the setting for joining automatically has not been turned
  // off yet.
  other.send(MsgId.C2S_111, { strValue: myId() });
  await until(() => SocialManager.teamList.size === 2, step);
  expect(GlobalData.playerData.isTeamLead).toBe(true);
  // Read afresh each time, as the entry may be replaced by an update.
  const his = () => SocialManager.teamList.get(other.role!)!;
  const [him] = sandbox.game.accounts.get('lv80')!.roles;
  // Wherever they go.
  for (const one of [him!, role()]) travel(one, '1002');
  await until(() => his().mapId === '1002', live);
  // Changed on the server only, so the value can reach the client just by way of the team data.
  him!.hp = 7;
  await until(() => his().curHp === 7, live);
  other.send(MsgId.C2S_119, { strValue: other.role });
  await until(() => SocialManager.teamList.size < 2, step);
  // After the other one has left, the player goes too, and neither the flag nor the list may keep
  // a trace.
  SocialManager.quitTeam();
  await quiet(role());
  expect([GlobalData.playerData.hasTeam, SocialManager.teamList.size]).toEqual([false, 0]);
});

test('who wants to decide himself is asked, and answers in a window', async () => {
  // It is not turned on again. Later tests that wait for somebody in the list of requests rely on
  // being asked.
  SetManager.setConfig(UserConfigConst.autoJoinTeam, 0);
  // The other one needs a team of his own before he can invite anybody.
  await other.ask(MsgId.C2S_112, { strValue: '' });
  const invite = () => other.send(MsgId.C2S_117, { strValue2: myId(), strValue: 'sample' });
  // Sent twice on purpose: two invitations from one player must give one row.
  invite();
  invite();
  await until(() => SocialManager.teamInvitationList.size(), step);
  const window = await open('TeamInvitation2Dlg');
  const list = window.node.findBelow(List)[0]!;
  // One row, and no team yet: with the setting off, an invitation alone changes nothing.
  expect([list.numItems, GlobalData.playerData.hasTeam]).toEqual([1, false]);
  click(part(list.getItemByListId(0)!, 'btnAgree'));
  await until(() => GlobalData.playerData.hasTeam && SocialManager.teamList.size === 2, step);
  await quiet(role());
  // The player has joined somebody else's team, so the lead stays with the one who invited.
  expect(GlobalData.playerData.isTeamLead).toBe(false);
  // Nobody else waits for an answer.
  expect(LayerManager.instance.isOpened('TeamInvitation2Dlg')).toBe(false);
  // The leader puts him out again, which leaves the other one alone in his team.
  other.send(MsgId.C2S_118, { strValue2: myId(), strValue: 'sample' });
  await until(() => !GlobalData.playerData.hasTeam, step);
});

test('whoever was invited and loses his line is still asked when he comes back, and so is a leader', async () => {
  // Connects the same account anew and gives back the message that is waited for. The listener is
  // set before entering, because the question may come right then. The new connection stays in use
  // for the tests that follow.
  const comeBack = async (id: 117 | 129) => {
    other = await elsewhere('lv80', `${sandbox.url.replace('http://', '')}/`);
    const asked = other.hear(id);
    await other.ask(MsgId.C2S_2, { strValue: other.role });
    other.send(MsgId.C2S_10, null);
    return asked;
  };
  // He still leads the team from the test before, and must be free to be invited.
  await other.ask(MsgId.C2S_119, { strValue: other.role });
  SocialManager.createTeam();
  await until(() => GlobalData.playerData.isTeamLead, step);
  const invited = other.hear(MsgId.S2C_117);
  SocialManager.inviteJoinTeam({ id: other.role!, name: 'lv80' });
  // Waits for the first question, so that the second one is surely a repetition after coming back.
  await invited;
  expect(await comeBack(MsgId.S2C_117)).toMatchObject({ chrId: myId() });
  SocialManager.quitTeam();
  await until(() => !GlobalData.playerData.hasTeam, step);

  // Now the parts are swapped: the other one leads, the player asks, and it is the leader whose
  // line is replaced.
  await other.ask(MsgId.C2S_112, { strValue: '' });
  const asked = other.hear(MsgId.S2C_129);
  NetClient.sendMsg(MsgId.C2S_111, { strValue: other.role! });
  await asked;
  expect(await comeBack(MsgId.S2C_129)).toMatchObject({ chrId: myId() });
  // Leaves him without a team, as the later tests expect.
  await other.ask(MsgId.C2S_119, { strValue: other.role });
});

test('who asks and goes away can still be refused', async () => {
  SocialManager.createTeam();
  await until(() => GlobalData.playerData.isTeamLead, step);
  const guest = await elsewhere('lv70', `${sandbox.url.replace('http://', '')}/`);
  await guest.ask(MsgId.C2S_2, { strValue: guest.role });
  guest.send(MsgId.C2S_111, { strValue: myId() });
  await until(() => SocialManager.teamApplyList.size(), step);
  guest.close();
  const { roles } = sandbox.game.accounts.get('lv70')!;
  // Closing takes a moment to reach the server. Only when the session is gone does the refusal
  // concern somebody absent.
  await until(() => !roles[0]!.session, step);
  const window = await open('TeamApplyDlg');
  click(part(window.node.findBelow(List)[0]!.getItemByListId(0)!, 'btnRefuse'));
  // The entry must go even if the server cannot carry out the answer, or nobody could get rid of
  // it.
  await until(() => !SocialManager.teamApplyList.size(), step);
  // It was the last entry, so the window has closed itself.
  expect(LayerManager.instance.isOpened('TeamApplyDlg')).toBe(false);
  SocialManager.quitTeam();
  await until(() => !GlobalData.playerData.hasTeam, step);
});

test('whoever hands his team over leaves those who ask to the next leader', async () => {
  SocialManager.createTeam();
  await until(() => GlobalData.playerData.isTeamLead, step);
  const invited = other.hear(MsgId.S2C_117);
  SocialManager.inviteJoinTeam({ id: other.role!, name: 'lv80' });
  await invited;
  // Accepts the invitation (type 1), so that there is a member to take over the lead.
  await other.ask(MsgId.C2S_121, { chrId: myId(), type: 1 });
  const guest = await elsewhere('lv70', `${sandbox.url.replace('http://', '')}/`);
  await guest.ask(MsgId.C2S_2, { strValue: guest.role });
  guest.send(MsgId.C2S_111, { strValue: myId() });
  await until(() => SocialManager.teamApplyList.size(), step);
  // Opened before the lead changes hands, to see what happens to a window already in use.
  await open('TeamApplyDlg');
  PlayerMenuManager.doMenu(PlayerMenu.Leader, { id: other.role!, name: 'lv80' });
  // The list empties without any answer from the player, since the decision is no longer his.
  await until(() => !SocialManager.teamApplyList.size(), step);
  expect(LayerManager.instance.isOpened('TeamApplyDlg')).toBe(false);
  guest.close();
  // The new leader goes first, then the player, so that neither brings a team into the next test.
  await other.ask(MsgId.C2S_119, { strValue: other.role });
  SocialManager.quitTeam();
  await until(() => !GlobalData.playerData.hasTeam, step);
});

test('a double click answers only the first of those who ask', async () => {
  const window = await open('GuildApplyListDlg');
  const list = part(window.node, 'listApply').getComponent(List)!;
  await until(() => list.numItems === 3, step);
  // Takes whatever row is on top at the time of the click. After the first refusal that is a
  // different person.
  const refuse = () => click(part(list.getItemByListId(0)!, 'btnRefuse'));
  refuse();
  await until(() => list.numItems === 2, step);
  // This is the second half of the double click: it hits the person who has just moved up, and
  // must not refuse him.
  refuse();
  // A wrong refusal would need a moment to show, so the count is read only once things have
  // settled.
  await quiet(role());
  expect(list.numItems).toBe(2);
  LayerManager.instance.closeDlg('GuildApplyListDlg');
});

test('whoever loses his post while he looks at those who ask leaves them to others', async () => {
  const guild = guildOf(role())!;
  await open('GuildApplyListDlg');
  // Done on the server while the window is open; the client has to close it by itself.
  guild.promote(role(), MEMBER);
  await until(() => !LayerManager.instance.isOpened('GuildApplyListDlg'), step);
  // Gives the post back, as the sandbox is shared by all tests.
  guild.promote(role(), LEADER);
  await quiet(role());
});

test('what the player types is heard by others, and what they whisper by him alone', async () => {
  const panel = sceneRoot.findBelow(ChatView)[0]!.node;
  const heard = other.hear(MsgId.S2C_102);
  // The line break at the end sends the text and does not belong to the message, as the expected
  // msg shows.
  type(part(panel, 'inputMsg').getComponent(EditBox)!, '有人吗\n');
  expect(await heard).toMatchObject({ type: CHANNEL_TAG.WORLD, msg: '有人吗', senderId: myId() });
  // The tags belong to what he typed. They must appear as they are and not be read as markup.
  other.send(MsgId.C2S_101, { type: CHANNEL_TAG.PRIVATE, msg: '<b>嘘</b>', playerId: myId() });
  const whispers = () => ChatManager.getChannelData(CHANNEL_TAG.PRIVATE);
  await until(() => whispers().length, step);
  step(0.2);
  expect(textsOn(part(panel, 'log')).slice(-2)).toEqual(['[私聊]', '【lv80】对我说：<b>嘘</b>']);
  // A whisper also puts its sender on top of the recent contacts.
  expect(namesOf(FriendType.RecentContacts)[0]).toBe('s1.lv80');
});

test('what the player wrote while the line broke is still in the field', async () => {
  comeBackAlone();
  const { session } = role();
  const replies = sandbox.game.replies as Required<typeof sandbox.game.replies>;
  // Instead of answering, the server cuts the line. kill is taken out of its object here, so it
  // needs call() to know its session.
  vi.spyOn(replies, 101).mockImplementationOnce((_request, { kill }) => kill.call(session));
  const field = part(sceneRoot.findBelow(ChatView)[0]!.node, 'inputMsg').getComponent(EditBox)!;
  step(20);
  type(field, '三缺一\n');
  // The field is emptied on sending, before it is known whether the message arrived.
  expect(field.string).toBe('');
  await until(() => role().session && role().session !== session, step);
  // After the new line stands, the unsent text must be back for the player to send again.
  await until(() => field.string === '三缺一', step);
});

test('a letter stays chosen while others come; what it brought is taken once', async () => {
  const window = await open('MailDlg');
  const list = part(window.node, 'list').getComponent(List)!;
  const detail = part(window.node, 'rightNode');
  // The window shows a letter by itself at first; only then is another one chosen.
  await until(() => detail.active, step);
  list.selectedId = 1;
  // The id is kept, because the place in the list shifts when a new letter comes.
  const { id } = list.selectedData;
  await until(() => SocialManager.getMailById(id)!.status === 1, step);
  await until(() => textsOn(detail).includes('首领宝藏补发'), step);
  const { send } = await import('../../sandbox/game/mail');
  send(role(), 'rank', [1]);
  // The new letter goes to the front: 4 become 5, and the chosen one moves from place 1 to 2.
  await until(() => list.numItems === 5, step);
  expect(list.selectedData.id).toBe(id);
  // Counted just before taking, so that the difference is exactly what the letter brought.
  const gold = GlobalData.playerData.allGold;
  click(part(window.node, 'extractBtn'));
  await until(() => !part(window.node, 'extractBtn').active, step);
  expect(GlobalData.playerData.allGold).toBe(gold + 50);
  click(part(window.node, 'deleteReadBtn'));
  // Only the chosen letter goes. The one behind it moves up to place 2, which is why the selection
  // stays at that number.
  await until(() => list.numItems === 4, step);
  // The next one is read in its place.
  expect([list.selectedId, detail.active]).toEqual([2, true]);
  expect(RedPointManager.getInstance().isLit(RedPointId.mail)).toBe(true);
  LayerManager.instance.closeDlg('MailDlg');
});

// A known key fills its text with the values that follow. In the second case a piece without #
// comes first, and the placeholder stays in the text. What is no key is shown as it was written.
test.each([
  ['rank_body,1#3', '恭喜！你在等级竞技中获得第<color=#fff100>3</color>名，奖励已随信送达，请尽快领取。'],
  [
    'rank_body,x,1#3',
    '恭喜！你在等级竞技中获得第<color=#fff100>p{1}</color>名，奖励已随信送达，请尽快领取。',
  ],
  ['a letter, by hand', 'a letter, by hand'],
])('the text of %j', (msg, text) => {
  expect(mailText(msg)).toBe(text);
});

test('a guild stands in a letter as it has named itself', async () => {
  const { send } = await import('../../sandbox/game/mail');
  // The name holds both marks that separate the parts of a letter, # and the comma. They must
  // arrive as their wide forms, and the tag must stay plain text.
  send(role(), 'siegeWon', ['天#地,<b>人']);
  // The window shows the first of those that are there when it opens.
  await until(() => SocialManager.mailDataArr[0]?.title === 'siegeWon', step);
  const window = await open('MailDlg');
  await until(() => textsOn(window.node).join('').includes('内城尽归天＃地，<b>人！'), step);
  LayerManager.instance.closeDlg('MailDlg');
});

test('the next character on the same page knows nothing of all that', async () => {
  const heard = () => [...ChatManager.chatHistroyMap.values()].flat().map(({ msg }) => msg);
  // First shows that there is something to forget; otherwise the empty lists at the end would
  // prove nothing.
  expect(heard()).toContain('<b>嘘</b>');
  expect(GuildManager.getGuildInfo().familyname).toBe('同心盟');
  // Kept from before the change, since myId() gives the new character as soon as he has entered.
  const first = myId();
  enter(sandbox.url, 'lv70');
  await until(() => me() && myId() !== first, step);
  // A fresh message shows that the chat works again, so that the missing old ones are not just a
  // sign of silence.
  other.send(MsgId.C2S_101, { type: CHANNEL_TAG.WORLD, msg: '又见面了' });
  await until(() => heard().length, step);
  // The set folds a message that is held in more than one channel.
  expect(new Set(heard())).toEqual(new Set(['又见面了']));
  const { friendDataMap, friendApplyMap, teamList } = SocialManager;
  // Friends, requests and team mates are joined into one list, so that a single leftover of any
  // kind fails the test.
  expect([...[...friendDataMap.values()].flat(), ...friendApplyMap, ...teamList]).toEqual([]);
  expect([GuildManager.getGuildInfoByKey('familyname'), GuildManager.getPkGuilds()]).toEqual([undefined, []]);
});
