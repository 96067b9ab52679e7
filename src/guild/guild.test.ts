/** On the sandbox: a guild from its founding to the day when its founder leaves it. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { standing } from '../../sandbox/game/guild';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { Guild, guildOf } from '../../sandbox/world/Guild';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { elsewhere } from '../../tests/players';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { EditBox, Toggle } from '../engine';
import { click } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PlayerMenu } from '../social/PlayerMenu';
import { PlayerMenuManager } from '../social/PlayerMenuManager';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { diaryLine } from './diary';
import { exitHours } from './exitHours';
import { GuildManager } from './GuildManager';
import { actionsOn, presenceOf } from './GuildMemeberListView';

/**
 * One sandbox serves all tests here, and they build on each other: guilds and memberships stay as
 * the test before has left them.
 */
let sandbox: Sandbox;

let other: Awaited<ReturnType<typeof elsewhere>>;
// lv80 plays through the real client and its windows, lv90 through a bare connection. Both must be
// in the game before the first test.
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  other = await elsewhere('lv90', `${sandbox.url.replace('http://', '')}/`);
  await other.ask(MsgId.C2S_2, { strValue: other.role });
  enter(sandbox.url, 'lv80');
  await until(me, step);
});
afterAll(() => {
  other.close();
  return sandbox.close();
});

test('a guild is founded, takes somebody in, promotes and removes him, and is left', async () => {
  const mine = sandbox.game.accounts.get('lv80')!.roles[0]!;
  const window = await open('GuildDlg', { tab: 1 });
  // Compares whole texts, so a name inside a longer sentence does not count.
  const sees = (text: string) => textsOn(window.node).includes(text);
  // A guild that the sandbox has from the start; it shows that the list has arrived.
  await until(() => sees('沧浪门'), step);
  // Without a guild there are no tabs for its information and members.
  expect(['信息', '成员'].some(sees)).toBe(false);

  // Founding uses up this item, so the role gets one beforehand.
  mine.give('224001');
  const founding = await open('GuildCreateDlg');
  part(founding.node, 'inputName').getComponent(EditBox)!.string = '青丘会';
  part(founding.node, 'checkbox').getComponent(Toggle)!.isChecked = true;
  // The second press comes before any answer and must do no harm.
  for (let i = 0; i < 2; i++) click(part(founding.node, 'btnCreate'));
  // The button for editing the notice shows that the founder has his rights at once.
  await until(() => sees('成员') && sees('编辑公告') && sees('青丘会'), step);
  expect(LayerManager.instance.isOpened('GuildCreateDlg')).toBe(false);

  // What is being written survives news of the guild.
  const notice = part(window.node, 'inputNotice').getComponent(EditBox)!;
  // The first press starts the editing; the one further down ends it and sends the notice.
  click(part(window.node, 'btnEidt'));
  notice.string = '<b>今晚八点</b>';
  // lv90 applies while the notice is being written, which lights the red dot for applications.
  other.send(MsgId.C2S_552, { strValue: GuildManager.guildId, intValue: 0 });
  const isLit = () => RedPointManager.getInstance().isLit(RedPointId.bangHui_shenHe);
  await until(isLit, step);
  // Registered before the request, so that the wait below sees this very answer.
  const news = vi.fn();
  EventCenter.instance.on(EventType.FAMILY_INFO, news);
  GuildManager.sendMsgGetGuildInfo();
  await until(() => news.mock.calls.length, step);
  click(part(window.node, 'btnEidt'));
  // The text must come back as typed. News that overwrote the field would have sent the old notice
  // instead.
  await until(() => GuildManager.getGuildInfoByKey('info') === '<b>今晚八点</b>', step);
  // Its tags are shown as plain characters and not taken for markup.
  expect(sees('<b>今晚八点</b>')).toBe(true);

  const applications = await open('GuildApplyListDlg');
  await until(() => textsOn(applications.node).includes('lv90'), step);
  // Both listeners stand before the press, as the messages may follow it closely.
  const admitted = other.hear(MsgId.S2C_569);
  const [enemy] = standing(sandbox.game.world);
  // Set on the server's side: whoever is admitted is told of the guild's enemies, and this one
  // must be in the list.
  guildOf(mine)!.enemies.add(enemy!);
  const warned = other.hear(MsgId.S2C_591);
  const row = applications.node.findBelow(List)[0]!.getItemByListId(0)!;
  click(part(row, 'btnAgree'));
  await admitted;
  expect((await warned).list).toMatchObject([{ strValue: enemy!.id }]);
  // The only application is answered, so its row and the red dot both go.
  await until(() => !isLit() && !textsOn(applications.node).includes('lv90'), step);
  LayerManager.instance.closeDlg('GuildApplyListDlg');

  click(part(window.node, 'Toggle2'));
  await until(() => sees('lv90'), step);
  const player = { id: other.role!, name: 's1.lv90' };
  const appointed = other.hear(MsgId.S2C_559);
  PlayerMenuManager.doMenu(PlayerMenu.Fuhuizhang, player);
  // Rank 2 is that of a vice leader.
  expect(await appointed).toMatchObject({ intValue: 2 });
  await until(() => sees('副会长'), step);
  // The founder cannot leave before somebody else leads.
  expect(part(window.node, 'btnExit').active).toBe(false);
  PlayerMenuManager.doMenu(PlayerMenu.Zhuanyihuizhang, player);
  // With the leadership handed to lv90, the former leader may go.
  await until(() => part(window.node, 'btnExit').active, step);

  // Put in on the client's side alone, to see below that leaving clears it.
  GuildManager.getInstance().guildInfo.pkGuilds = ['沧浪门'];
  // Another window of the guild, which has to close when the player leaves.
  await open('GuildJuanXianUI');
  LayerManager.instance.showDlg('GuildDlg', { tab: 1 });
  click(part(window.node, 'btnExit'));
  // A failed opening becomes null, so the next line reports that the question is missing.
  const question = await open('CommonPop').catch(() => null);
  expect(question).toBeTruthy();
  click(part(question!.node, 'btnOk'));
  // The window falls back to the list of guilds, as for any player without one.
  await until(() => !GlobalData.playerData.hasGuild && sees('沧浪门'), step);
  // Nothing of the old guild may linger: no level, no enemies in a fight, no tab for members.
  expect([GuildManager.level, GuildManager.getPkGuilds(), sees('成员')]).toEqual([0, [], false]);
  expect(GlobalData.playerData.getNetNumber(NET_ATT.net_guild_title)).toBe(0);
  expect(LayerManager.instance.isOpened('GuildJuanXianUI')).toBe(false);
});

test('an invitation waits until it is answered', async () => {
  const bubbles: number[] = [];
  // Other bubbles are left out, so the list can be compared as a whole.
  EventCenter.instance.on(EventType.SHORTCUT_UPDATE, (on, { type }) => type === '会' && bubbles.push(on));
  // lv90 leads 青丘会 since the first test and invites the player back into it.
  other.send(MsgId.C2S_573, { strValue: GlobalData.selfId });
  await until(() => bubbles.length, step);
  const look = async () => {
    const { node } = await open('GuildInviteListDlg');
    await until(() => textsOn(node).includes('青丘会'), step);
    return node;
  };
  await look();
  LayerManager.instance.closeDlg('GuildInviteListDlg');
  // On with the invitation, off while the list is open, and on again because it was closed without
  // an answer.
  expect(bubbles).toEqual([1, 0, 1]);
  // Closed here, so that finding it open below must come from the joining.
  LayerManager.instance.closeDlg('GuildDlg');
  click(part((await look()).findBelow(List)[0]!.getItemByListId(0)!, 'btnAgree'));
  await until(() => GlobalData.playerData.hasGuild && LayerManager.instance.isOpened('GuildDlg'), step);
  // Once answered, the invitation has no bubble any more.
  expect(bubbles.at(-1)).toBe(0);
});

test('whoever is removed while he reads applications is not reminded of them', async () => {
  const [mine, applicant] = ['lv80', 'lv90'].map((name) => sandbox.game.accounts.get(name)!.roles[0]!);
  // The test before has left him in 青丘会; he needs to be free for the new guild.
  guildOf(mine!)?.remove(mine!);
  const guild = new Guild('g1', '青云会');
  // An application must be pending, or there would be nothing to remind him of.
  guild.applicants.add(applicant!);
  // As its leader, who may read applications.
  guild.join(mine!, 1);
  await until(() => GuildManager.guildId === 'g1', step);
  const { node } = await open('GuildApplyListDlg');
  await until(() => textsOn(node).includes('lv90'), step);
  const bubbles = vi.fn();
  EventCenter.instance.on(EventType.SHORTCUT_UPDATE, bubbles);
  guild.remove(mine!);
  await until(() => !LayerManager.instance.isOpened('GuildApplyListDlg'), step);
  // Closing the list with an application still open could turn the bubble on again; the last
  // switch has to be off.
  expect(bubbles.mock.lastCall?.[0]).toBe(0);
});

test('whoever is taken in while he would found a guild need not close that window', async () => {
  const mine = sandbox.game.accounts.get('lv80')!.roles[0]!;
  guildOf(mine)?.remove(mine);
  await until(() => !GlobalData.playerData.hasGuild, step);
  await open('GuildCreateDlg');
  // Joins on the server's side while the window for founding is open, as if an officer had taken
  // him in.
  new Guild('g2', '九歌会').join(mine);
  await until(() => GlobalData.playerData.hasGuild, step);
  expect(LayerManager.instance.isOpened('GuildCreateDlg')).toBe(false);
});

test('who founds a guild has answered all who wanted him', async () => {
  const mine = sandbox.game.accounts.get('lv80')!.roles[0]!;
  guildOf(mine)?.remove(mine);
  const invited = vi.fn();
  EventCenter.instance.on(EventType.SHORTCUT_UPDATE, invited);
  other.send(MsgId.C2S_573, { strValue: GlobalData.selfId });
  await until(() => invited.mock.lastCall?.[0] === 1, step);
  const { node } = await open('GuildInviteListDlg');
  await until(() => textsOn(node).includes('青丘会'), step);
  mine.give('224001');
  // Sent past the window for founding, because the list of invitations is the one that is watched
  // here.
  NetClient.sendMsg(MsgId.C2S_551, { strValue: '白鹭会', intValue: 1, intValue2: 1 });
  await until(() => !LayerManager.instance.isOpened('GuildInviteListDlg'), step);
  expect(invited.mock.lastCall?.[0]).toBe(0);
  const offers = vi.fn();
  // Reads the server's own list of invitations, so the test covers both sides and not just the
  // bubble.
  EventCenter.instance.on(MsgId.S2C_595, (_code, reply) => offers(reply?.list));
  NetClient.sendMsg(MsgId.C2S_594);
  await until(() => offers.mock.calls.length, step);
  expect(offers).toHaveBeenCalledWith([]);
});

test('two officers who press at the same moment raise the guild by one level', async () => {
  const [mine, leader] = ['lv80', 'lv90'].map((name) => sandbox.game.accounts.get(name)!.roles[0]!);
  // 白鹭会, which lv80 has founded in the test before.
  const guild = guildOf(mine!)!;
  guildOf(leader!)?.remove(leader!);
  // Rank 2, so that both may raise the guild.
  guild.join(leader!, 2);
  // Enough for several levels; a refusal cannot come from a lack of money.
  guild.money = 1e6;
  const answers = vi.fn();
  NetClient.ask(MsgId.C2S_555, null, answers);
  await until(() => answers.mock.calls.length, step);
  // lv90 asks right after lv80 has succeeded and gets 0, and the level stays at 2.
  expect(await other.ask(MsgId.C2S_555, null)).toMatchObject({ intValue: 0 });
  expect(guild.lv).toBe(2);
  // The refusal concerned that one press: a later one by lv80 raises the guild again.
  NetClient.ask(MsgId.C2S_555, null, answers);
  await until(() => guild.lv === 3, step);
});

test('changes leave alone what they do not name', () => {
  const guild = new GuildManager();
  guild.setGuildInfo({ lv: 3, bangPaiName: '同心盟', money: 10 });
  // -1 and "-1" stand for fields that are not named. Level and name stay, while the money goes
  // from 10 to 500.
  guild.setGuildInfo({ lv: -1, bangPaiName: '-1', money: 500 });
  expect(guild.guildInfo).toEqual({ lv: 3, bangPaiName: '同心盟', familyname: '同心盟', money: 500 });
});

// The hours go up to seven full days: 604800 seconds are still 168 hours, and one second more
// changes the text.
test.each([
  [0, '在线'],
  [7200, '离线2小时'],
  [604_800, '离线168小时'],
  [604_801, '离线7天以上'],
])('away for %i seconds: %s', (seconds, text) => expect(presenceOf(seconds)).toBe(text));

const { GuildPos, OutGuild, Tanhe } = PlayerMenu;
// Own rank first, then that of the other: 1 leads, 2 is vice leader, 3 elder and 4 member. A lower
// number stands higher, so an elder can do nothing to a vice leader.
test.each([
  ['a leader on a member', 1, 4, [GuildPos, OutGuild]],
  ['an elder on a member', 3, 4, [OutGuild]],
  ['an elder on a vice leader', 3, 2, []],
  ['a member on the leader', 4, 1, [Tanhe]],
])('%s', (_who, own, rank, extra) => {
  // The first four actions do not matter here; what follows them depends on the ranks.
  expect(actionsOn({ rank }, own).slice(4)).toEqual(extra);
});

// The named day belongs to the later rule: with 7#1,12 day 6 gives 1 hour, and day 7 already 12.
test.each([
  [6, '1'],
  [7, '12'],
])('who leaves on day %i waits %s hours', (day, hours) => expect(exitHours('7#1,12', day)).toBe(hours));

// The first case has markup in a player's name, which must come out escaped. The last is a key
// that each object inherits; it gives null, and so undefined after the optional call below.
test.each([
  ['bangpai_126', '恶<b>人', '01-01 10:00 欢迎<color=#FFFFFF>恶&lt;b&gt;人</color>加入帮会'],
  [
    'bangpai_127',
    '妖王,25000',
    '01-01 10:00 击杀BOSS<color=#FF0000>妖王</color>,获得帮会资金<color=#FFFC00>2.5万</color>',
  ],
  ['toString', '', undefined],
])('the diary tells of %s', (strValue, parts, text) => {
  // The five characters "2027-" are cut off, which is why the expected texts begin with 01-01.
  const line = diaryLine({ strValue, strValue2: `2027-01-01 10:00,${parts}` });
  // Takes off the colour around the whole line and leaves the tags inside it, since the pattern is
  // tied to both ends.
  expect(line?.replace(/^<color=[^>]+>|<\/color>$/g, '')).toBe(text);
});
