/*
 * Tests the boss lists, partly through `groupsOf` alone and partly through the opened window. No
 * message reaches a server: questions with a callback pile up in `asked`, and a test replies to
 * them by number with `answer`, in whatever order it wants to try. Time moves only where a test
 * calls `pass`, so countdowns can be checked to the second. Every test starts with an empty queue,
 * a fresh login at level 100 and new windows.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../tests/tables';
import { NET_ATT } from '../../data/attr/NetAtt';
import { GlobalData } from '../../data/player/GlobalData';
import { Label, type Node } from '../../engine';
import { click, settle, step } from '../../engine/headless';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { PlatformManager } from '../../platform/PlatformManager';
import { PlayerControl } from '../../play/PlayerControl';
import { open, part, startWindows, textsOn } from '../../ui/headless';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { SysOpenManager } from '../../ui/opening/SysOpenManager';
import { PoolManager } from '../../ui/PoolManager';
import { groupsOf, LISTS } from './groups';

/**
 * `code` is 0 for success; `askList` passes nothing on for other codes.
 */
type Answer = (reply: unknown, code: number) => void;
interface Question {
  readonly id: number;
  readonly values: any;
  readonly answer: Answer;
}
/** What the server has been asked and not yet answered. */
let asked: Question[] = [];
// Keeps the callback instead of sending, so that a reply can come late, after the player has moved
// on.
vi.spyOn(NetClient, 'sendMsgCallBack').mockImplementation((id: number, values: unknown, answer: any) => {
  asked.push({ id, values, answer });
});
// Rows may ask for a minimum age of the server, so a fixed day keeps the same ones visible on each
// run.
vi.spyOn(SvrTimeUtils, 'getOpenServerDay').mockReturnValue(2);
const sent = vi.spyOn(NetClient, 'sendMsg').mockReturnValue(undefined as never);

/**
 * Replies to the oldest open question with this number and takes it out, so two equal questions
 * need two calls. Requests and replies share their numbers, which is why tests may pass the S2C
 * name. Throws if nothing was asked, which makes each call a check as well.
 */
function answer(id: number, reply: unknown): void {
  const at = asked.findIndex((one) => one.id === id);
  if (at < 0) throw new Error(`nobody asked ${id}`);
  const [question] = asked.splice(at, 1);
  question!.answer(reply, 0);
}

sampleTables();
// Questions left open by one test must not be answered in the next, and the level has to be
// restored because the first test lowers it.
beforeEach(() => {
  asked = [];
  sent.mockClear();
  Object.assign(PlatformManager, { isMobileGame: false });
  GlobalData.startLogin();
  GlobalData.setPlayerValue(NET_ATT.net_level, 100);
  startWindows().node.parent!.addComponent(PoolManager);
  SysOpenManager.destroyInstace();
  SysOpenManager.instance.init();
});

/**
 * Moves the server clock and the engine by the same time. Rows compute from the first and timers
 * run on the second, so moving one alone would set them apart.
 */
function pass(seconds: number): void {
  SvrTimeUtils.onFrame(seconds);
  step(seconds);
}
/**
 * By default an awake boss; '-1' means that the server gives no time of return.
 */
const state = (strValue: string, intValue = 1, strValue2 = '-1') => ({ strValue, intValue, strValue2 });

test('groups gather their bosses over all maps, kept ones first; what a player cannot see yet is not there', () => {
  // Six entries, of which four are counted in the end: two in group 102 and one each in 101 and
  // 103. The other two are left out.
  const list = [
    state('b2305'),
    state('b2303', 2),
    state('b2304'),
    state('b2301'),
    state('b9'),
    state('b2321'),
  ];
  const seen = (pins: number[]) =>
    groupsOf(list, LISTS.rare, pins).map(({ row, spawns, isTop }) => [row.id, spawns.length, isTop]);
  // 102 leads because it is pinned; the rest follow by id.
  expect(seen([102])).toEqual([
    [102, 2, true],
    [101, 1, false],
    [103, 1, false],
  ]);
  // One level short for group 103, which disappears. With no pins, 102 falls back behind 101.
  GlobalData.setPlayerValue(NET_ATT.net_level, 59);
  expect(seen([])).toEqual([
    [101, 1, false],
    [102, 2, false],
  ]);
});

test('bosses that grow are shown as they are now', () => {
  const grown = (level: number) => groupsOf([state('b2311')], LISTS.rare, [], level)[0]!;
  // `mapLevel` counts from 1, so 2 takes the second id in `monConfig`.
  expect([grown(2).monster?.name, grown(2).lv]).toEqual(['试炼虎王', 80]);
  // Level 9 lies past the end of that list, so the whole text is looked up as an id and no monster
  // is found. The level then falls back to 100 and the loot is empty.
  expect([grown(9).monster, grown(9).lv, grown(9).rewards]).toEqual([null, 100, []]);
});

const listOn = (window: Node, name = 'list') => part(part(window, 'subNode'), name).getComponent(List)!;

test('an answer that comes for a tab which is no longer chosen changes nothing; a press on a map leads there', async () => {
  const { node } = await open('JzBossDlg', { tab: 1 });
  listOn(node, 'tabs').selectedId = 1;
  // Both tabs have asked 898 by now. This reply goes to the tab that was left, so no 883 may
  // follow and only the second question remains.
  answer(MsgId.S2C_898, { list: [] });
  expect(asked.map(({ id }) => id)).toEqual([MsgId.C2S_898]);
  // A reply without a body counts as an empty list, and only after it is 883 asked.
  answer(MsgId.S2C_898, null);
  answer(MsgId.S2C_883, { list: [state('b2303'), state('b2304')], guishuCount: 0 });
  await settle();
  expect(textsOn(listOn(node).node)).toContain('沧海蛟龙');
  GlobalData.playerData.curMapId = '1001';
  click(listOn(node, 'listMap').getItemByListId(1)!);
  // The press only sends a request to travel.
  expect(asked.at(-1)).toMatchObject({ id: MsgId.C2S_187, values: { strValue: 't3013' } });
  // The server may say no.
  expect(LayerManager.instance.isOpened('JzBossDlg')).toBe(true);
});

test('the list does not hide whoever goes to a boss of the map on which he is', async () => {
  const { node } = await open('JzBossDlg', { tab: 0, subtab: 1 });
  answer(MsgId.S2C_884, { list: [state('1003')] });
  await settle();
  PlayerControl.getInstance().init();
  // Start and goal are the same map, so the window cannot rely on the map's id changing.
  GlobalData.playerData.curMapId = '1003';
  click(listOn(node, 'listMap').getItemByListId(0)!);
  expect(LayerManager.instance.isOpened('JzBossDlg')).toBe(true);
  // The same id twice: the event alone has to close the window.
  EventCenter.instance.emit(EventType.MAP_WILL_CHANGE, '1003', '1003');
  expect(LayerManager.instance.isOpened('JzBossDlg')).toBe(false);
  PlayerControl.getInstance().destroy();
});

test('a boss is back when the server said, however often his row is drawn', async () => {
  const { node } = await open('JzBossDlg', { tab: 3 });
  // Loading took frames that this clock has not seen.
  pass(0);
  // Both are reported as resting, but only the first with a time, 90 seconds. The second has -1
  // and so becomes absent.
  answer(MsgId.S2C_2076, { list: [state('b2231', 2, '90000'), state('b2232', 2, '-1')] });
  const list = listOn(node);
  const states = () =>
    [0, 1].map((i) => part(list.getItemByListId(i)!, 'txtState').getComponent(Label)!.string);
  pass(30);
  // Draws the rows again in the middle of the countdown: 90 less 30 seconds leaves one minute,
  // where a restart would show 90 seconds again.
  list.updateAll();
  expect(states()).toEqual(['00:01:00', '未刷新']);
  // 91 seconds in total, one more than the boss rests.
  pass(61);
  list.updateAll();
  expect(states()).toEqual(['已刷新', '未刷新']);
});

test('a welfare boss that is back has all his life, and the server is asked anew', async () => {
  const { node } = await open('JzBossDlg', { tab: 2 });
  answer(MsgId.S2C_2177, { list: ['6102'] });
  expect(textsOn(listOn(node).getItemByListId(0)!)).toEqual(['福利广场二层']);
  // Dead, and back in 10 seconds.
  answer(MsgId.S2C_2171, { curHp: 0, reliveTime: 10, guishu: 's1.甲' });
  const life = () => part(node, 'txtLife').getComponent(Label)!.string;
  expect(life()).toBe('已死亡');
  pass(11);
  // The full life is shown before any reply has come, and the one open question is the new 2171.
  expect([life(), asked.map(({ id }) => id)]).toEqual(['100%', [MsgId.C2S_2171]]);
});
