/** On the sandbox: what members of one guild do for each other. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { call } from '../../sandbox/game/summons';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { Guild } from '../../sandbox/world/Guild';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { elsewhere } from '../../tests/players';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { EditBox } from '../engine';
import { click, type } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';

let sandbox: Sandbox;
/**
 * A second player, lv90, who speaks to the server without any windows.
 */
let other: Awaited<ReturnType<typeof elsewhere>>;
/**
 * The role as the sandbox holds it, so tests can read and change the server's side directly.
 */
const roleOf = (account: string) => sandbox.game.accounts.get(account)!.roles[0]!;
/**
 * The first row of the first list in a window.
 */
const rowOf = ({ node }: BaseDialog) => node.findBelow(List)[0]!.getItemByListId(0)!;

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  other = await elsewhere('lv90', `${sandbox.url.replace('http://', '')}/`);
  await other.ask(MsgId.C2S_2, { strValue: other.role });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  const guild = new Guild('g', '青丘会');
  // Both join on the server's side, without founding or applying. The client learns of it by
  // message, hence the wait below.
  for (const account of ['lv90', 'lv80']) guild.join(roleOf(account));
  await until(() => GlobalData.playerData.hasGuild, step);
});
afterAll(() => {
  other.close();
  return sandbox.close();
});

test('a red packet is sent with the numbers that its sender has seen, and grabbed once', async () => {
  const window = await open('GuildRedPackageView');
  const [count, total] = ['inputCount', 'inputTotal'].map(
    (name) => part(window.node, name).getComponent(EditBox)!,
  );
  // What the window suggests before anything is typed: 10 portions of 100 in all.
  expect([count!.string, total!.string]).toEqual(['10', '100']);
  // Collects what the guild is told, to prove further down that the first press sent nothing.
  const sent: unknown[] = [];
  other.hear(MsgId.S2C_593).then((reply) => sent.push(reply));

  // Too many portions: that press only ends the typing.
  type(count!, '500');
  click(part(window.node, 'btnSend'));
  // 500 portions are cut to 100.
  expect(count!.string).toBe('100');
  step(0.1);
  // Set directly and not typed, so the next press has no typing to end and does send.
  count!.string = '10';
  expect(sent).toEqual([]);
  // Listening starts before the press, or the message could be missed.
  const waits = other.hear(MsgId.S2C_593);
  click(part(window.node, 'btnSend'));
  click(part(window.node, 'btnSend'));
  expect(await waits).toMatchObject({ intValue: 1 });

  const isLit = () => RedPointManager.getInstance().isLit(RedPointId.banghui_hongbao);
  // A packet that can still be grabbed lights the red dot.
  await until(isLit, step);
  const { redPacketList } = await other.ask(MsgId.C2S_575, null);
  // Noted before lv90 grabs his portion, to compare afterwards.
  const free = roleOf('lv90').get(NET_ATT.attr_gold);
  await other.ask(MsgId.C2S_580, { strValue: redPacketList[0]!.strValue });
  // Bound diamonds were put in.
  expect(roleOf('lv90').get(NET_ATT.attr_gold)).toBe(free);
  // Pressed twice, yet the player may get one portion only.
  for (let i = 0; i < 2; i++) click(rowOf(window));
  await until(() => LayerManager.instance.getDialogByName('GuildRedGetDlg'), step);
  const told = LayerManager.instance.getDialogByName('GuildRedGetDlg')!.node;
  await until(() => textsOn(told).includes('给大家发了一个红包'), step);
  // One line for lv90 and one for lv80; a second portion for either would make three.
  expect(textsOn(told).filter((text) => text.startsWith('抢到了'))).toHaveLength(2);
  expect(textsOn(window.node).join()).toContain('今日共抢到1个红包');
  // With his portion taken, nothing is left for the player to grab.
  await until(() => !isLit(), step);
  // Windows outlive a test, so both are closed for the next one.
  for (const { dlgName } of [told.getComponent(BaseDialog)!, window]) LayerManager.instance.closeDlg(dlgName);
});

test('a red packet out of the bag goes to the guild, in as many portions as one may choose', async () => {
  const role = roleOf('lv80');
  role.give('224003', 1);
  // Looked up anew each time, as the item reaches the client later and vanishes again with its
  // use.
  const packet = () => ItemManager.getItemInfoById('224003');
  await until(packet, step);
  ItemManager.useItem(packet()!);
  const asks = () => LayerManager.instance.getDialogByName('UseRedbagDlg');
  await until(asks, step);
  // The greatest number of portions is chosen by button, so the test need not know it.
  click(part(asks()!.node, 'btnMax'));
  click(part(asks()!.node, 'btnOk'));
  await until(() => !packet(), step);
  const { redPacketList } = await other.ask(MsgId.C2S_575, null);
  const { strValue, strValue3: sender } = redPacketList[0]!;
  // Makes sure that the first packet in the list is this one and not that of the test before.
  expect(sender).toBe(role.main.name);
  // All 188 are still inside, and nobody has taken a portion.
  expect(await other.ask(MsgId.C2S_578, { strValue })).toMatchObject({ remainGold: 188, receivedList: [] });
});

test('a summons waits as a bubble once its window has put itself away, and takes the player there', async () => {
  const bubbles: [number, string][] = [];
  // Keeps each switch of a bubble with its type: 1 for on, 0 for off.
  EventCenter.instance.on(EventType.SHORTCUT_UPDATE, (on, { type }) => bubbles.push([on, type]));
  const { instance: windows } = LayerManager;
  const shown = () => windows.getDialogByName('GuildZhaoJi');
  const [mine, caller] = [roleOf('lv80'), roleOf('lv90')];
  // The summons names the place where its caller stands, so he is put on a known spot first.
  caller.map.world.enter(caller, '1002', { x: 40, y: 40 });
  call(caller, [mine, caller]);
  await until(shown, step);
  expect(textsOn(shown()!.node)).toContain('lv90召集你前往雾川城(40,40)');
  // Just past the five seconds of the countdown.
  step(5.1);
  // The window is gone, and the last switch turned the bubble on.
  expect([shown(), bubbles.at(-1)]).toEqual([null, [1, '召']]);

  const list = await open('GuildGather');
  // Opened from the list, the same window has no countdown.
  click(rowOf(list));
  await until(shown, step);
  // Longer than the countdown would last; the button pressed next must still be there.
  step(6);
  click(part(shown()!.node, 'btnGo'));
  await until(() => GlobalData.playerData.curMapId === '1002', step);
  // Arriving closes both the summons and the list, and puts the bubble out.
  expect([shown(), windows.getDialogByName('GuildGather'), bubbles.at(-1)]).toEqual([null, null, [0, '召']]);
  expect(GlobalData.playerData.family_zhaoji_msglist).toEqual([]);
});
