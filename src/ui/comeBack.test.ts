/** Windows whose player is quicker than the line, or stays while it breaks after the server has done its part, and over midnight. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { skipToTomorrow } from '../../sandbox/clock';
import type { Session } from '../../sandbox/game';
import { lookAtTheClock } from '../../sandbox/game/events';
import { Refusal } from '../../sandbox/Refusal';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import type { Role } from '../../sandbox/world';
import { enter, me } from '../../tests/client';
import { find, handFor, windowOf } from '../../tests/hand';
import { comeBackAlone, quiet } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { COST_MONEY_TYPE } from '../data/const/money';
import { GlobalData } from '../data/player/GlobalData';
import { type Node, ScrollView } from '../engine';
import { click, settle } from '../engine/headless';
import { MsgId } from '../net/proto/MsgId';
import { EventView } from '../sieges/EventView';
import { GroupList } from './GroupList';
import { open, textsOn } from './headless';
import { LayerManager } from './LayerManager';
import { List } from './List';

/**
 * One server and one player serve all tests of this file, in order. What a test does to the role
 * remains, so each one closes its windows again.
 */
let sandbox: Sandbox;
/**
 * The server's side of the player. Its `session` goes away with the line and is another object
 * after the return.
 */
let role: Role;
const { until, press } = handFor(() => sandbox);

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  await until(me);
  role = sandbox.game.account('sample').roles[0]!;
  comeBackAlone();
});
afterAll(() => sandbox.close());

/** The next answer to that request is never sent. */
function loseAnswer(id: MsgId): Promise<void> {
  // The handlers are typed per message; the cast lets one wrapper stand in for whichever is asked.
  const replies = sandbox.game.replies as Record<number, (request: unknown, session: Session) => unknown>;
  const answer = replies[id]!;
  return new Promise((lost) => {
    // Works for a single request. The real handler is put back first, so a repeated request after
    // the return is answered normally. Sending is muted before the handler runs: the server does
    // its part, but the client hears nothing of it. Only then is the line cut and the promise
    // resolved.
    replies[id] = (request, session) => {
      replies[id] = answer;
      session.send = () => {};
      answer(request, session);
      session.kill();
      lost();
    };
  });
}

/**
 * Cuts the line and waits until the player is back.
 */
async function loseLine(): Promise<void> {
  role.session!.kill();
  // The gap has to be seen first; otherwise the next wait could be satisfied by the old session.
  await until(() => !role.session);
  await until(() => role.session);
}

/** All that a window says, when nothing is on its way any more. */
async function textsOf(name: string): Promise<string[]> {
  // Both waits come before reading, as texts taken while answers are under way would differ from
  // run to run.
  await quiet(role);
  await settle();
  // But for what the clock changes.
  return textsOn(windowOf(name)!).filter((text) => !text.endsWith('秒'));
}

test('a rebate is asked for once, however quickly the player presses', async () => {
  // The handler refuses, so the rebate is not used up here; a later test presses the same button
  // with the real one.
  const asked = vi.spyOn(sandbox.game.replies, MsgId.C2S_2181).mockImplementation(() => {
    throw new Refusal(1);
  });
  const { node } = await open('ChaoZhiHaoLiDlg');
  await quiet(role);
  // Two presses with no wait between them: the second comes before any answer, and must not send
  // another request.
  for (let i = 0; i < 2; i++) click(find('btn', node)!);
  await quiet(role);
  expect(asked).toHaveBeenCalledOnce();
  // Puts the real handler back for the tests below.
  asked.mockRestore();
  LayerManager.instance.closeDlg('ChaoZhiHaoLiDlg');
});

// The server has done its part, but the answer was lost. After the return the open window must
// show the change by itself. Each row names the window, what it is opened with, the button, and
// the request whose answer is dropped.
test.each<[what: string, window: string, params: unknown, button: string, asks: MsgId]>([
  ['a star', 'WaiGuanDlg', 1, 'btnRise', MsgId.C2S_662],
  ['a level', 'YuanShenDlg', 0, 'btnRise', MsgId.C2S_1502],
  ['a step of the underworld', 'LunHuiDlg', null, 'btnRise', MsgId.C2S_2291],
  ['an exchange', 'MingJieXiuWeiPop', null, 'btnPlain', MsgId.C2S_2292],
  ['a rebate', 'ChaoZhiHaoLiDlg', null, 'btn', MsgId.C2S_2181],
  ['a draw', 'ActivityDlg', 'kf_xunbao', 'btnrock1', MsgId.C2S_2331],
  ['a power that lasts', 'KuangBaoZhiLiDlgUI', null, 'btn_jihuo', MsgId.C2S_2251],
  ['what came with a mail', 'MailDlg', null, 'extractBtn', MsgId.C2S_403],
  ['a page that was only asked for', 'BayedatingDlg', null, 'Toggle3', MsgId.C2S_1551],
])('%s shows in the window that stayed open', async (_what, name, params, button, id) => {
  const texts = () => textsOf(name);
  await open(name, params);
  const before = await texts();
  // Set up before the press, since the request may reach the server at once.
  const lost = loseAnswer(id);
  await press(button, () => windowOf(name));
  await lost;
  await until(() => !role.session);
  await until(() => role.session);
  const kept = await texts();
  // First the window must have changed at all; then, below, it must say the same as one that is
  // opened afresh.
  expect(kept).not.toEqual(before);

  LayerManager.instance.closeDlg(name);
  await open(name, params);
  // A window opened afresh does not start on the page chosen by the toggle, so that page is picked
  // again before comparing.
  if (button.startsWith('Toggle')) click(find(button, windowOf(name))!);
  expect(kept).toEqual(await texts());
  LayerManager.instance.closeDlg(name);
});

test.each([
  ['a hunt', 'ChuMoRenWuDlg', 'btn_accecpt', () => GlobalData.playerData.tasks.size],
  ['a sale', 'HBRecycleDlg', 'buyBackBtn', () => GlobalData.playerData.recycleSelfInfo.size],
])('%s counts also when its window closes before the answer', async (_what, name, button, count) => {
  // The count is read from the player's data and not from the window, which is gone when the
  // answer comes. An answer handled only by the open window would leave the count as it was.
  await open(name);
  await quiet(role);
  const before = count();
  click(find(button, windowOf(name))!);
  LayerManager.instance.closeDlg(name);
  await quiet(role);
  expect(count()).toBe(before + 1);
});

test.each([
  ['RankDlg', MsgId.C2S_771],
  ['BaguaBossInfoDlg', MsgId.C2S_2076],
  ['AutoDecomposeSettingsDlg', MsgId.C2S_692],
  ['ViewInvitationCodeDlg', MsgId.C2S_1087],
] as const)('%s does not stay empty when its first answer is lost with the line', async (name, id) => {
  // Remembered before the window opens. By the time `open` is through, the player may already be
  // back, so waiting for a moment without a session could miss it; a different session object
  // proves the return.
  const { session } = role;
  const lost = loseAnswer(id);
  await open(name);
  await lost;
  await until(() => role.session && role.session !== session);
  // The window that lost its first answer is read before it is closed, then compared with a fresh
  // one that got its answer.
  const kept = await textsOf(name);
  LayerManager.instance.closeDlg(name);
  await open(name);
  expect(kept).toEqual(await textsOf(name));
  LayerManager.instance.closeDlg(name);
});

// Each row changes something in an open window, by a press, by a selection or by a right given on
// the server. Losing the line must not set the window back to its first state, or the next press
// would spend on something else.
test.each([
  ['a place in the forge', 'ZhuzaoDlg', null, (node: Node) => click(find('place2', node)!)],
  ['a place for gems', 'ZhuzaoDlg', 2, (node: Node) => click(find('place3', node)!)],
  [
    'a rank',
    'VipDlg',
    null,
    (node: Node) => {
      find('leftList', node)!.getComponent(List)!.selectedId = 1;
    },
  ],
  ['an older look', 'WaiGuanDlg', 1, (node: Node) => click(find('btnPrev', node)!)],
  [
    'what is looked for at auction',
    'AuctionDlg',
    null,
    (node: Node) => node.findBelow(GroupList)[0]!.select(2, 1),
  ],
  ['the page of rules', 'BayedatingDlg', 3, (node: Node) => node.findBelow(EventView)[0]!.onRules()],
  ['what of the bag is offered', 'JuanxianDlg', null, () => click(find('Toggle2', windowOf('BagDlg'))!)],
  [
    'a floor whose list comes later',
    'JzBossDlg',
    2,
    (node: Node) => {
      find('list', node)!.getComponent(List)!.selectedId = 1;
    },
  ],
  ['a right that was bought', 'HBRecycleDlg', 3, () => role.set(NET_ATT.attr_hongbao_double_status, 1)],
])('%s stays as it was: the next press spends on it', async (_what, name, params, pick) => {
  // The windows stay open through the break; they are not opened again as in the tests above.
  const { node } = await open(name, params);
  // With what stands beside it.
  const texts = () => textsOn(node.parent!).filter((text) => !/:\d\d$/.test(text));
  // Texts ending like a clock, such as "12:05", are left out, for they change by themselves.
  const usual = texts();
  pick(node);
  await quiet(role);
  const chosen = texts();
  // Guards the test itself: if the pick had no effect, the comparison after the break would pass
  // without proving anything.
  expect(chosen).not.toEqual(usual);
  await loseLine();
  await quiet(role);
  await settle();
  // The same texts as before the break, not those of a freshly opened window.
  expect(texts()).toEqual(chosen);
  LayerManager.instance.closeDlg(name);
});

// Both events can make a window draw its list anew: the return after a break, and a new item in
// the player's hands.
test.each<[what: string, window: string, params: unknown, happens: () => unknown]>([
  ['the line breaks', 'ActivityDlg', 'kf_djjj', loseLine],
  ['something is found', 'YuanShenView', null, () => role.give('210001')],
])('a list stays where the player has scrolled it when %s', async (_what, name, params, happens) => {
  const { node } = await open(name, params);
  await quiet(role);
  const view = find('list', node)!.getComponent(ScrollView)!;
  // Any place but the top will do, since a list that is built anew would start at 0.
  view.scrollTo({ y: 100 });
  await happens();
  await quiet(role);
  await settle();
  expect(view.offset.y).toBe(100);
  LayerManager.instance.closeDlg(name);
});

// Something of the day's allowance is used up first, so that the new day has something to give
// back. The window is open when the day changes and must show the new state unasked.
test.each<[what: string, window: string, params: unknown, id: MsgId, values: object]>([
  ['the points of the day', 'MijiDlg', 1, MsgId.C2S_871, { intValue: 2 }],
  ['what the guild still sells', 'GuildDlg', 4, MsgId.C2S_587, { strValue: '243003', intValue: 3 }],
  [
    'what one may give to the guild',
    'GuildJuanXianUI',
    null,
    MsgId.C2S_556,
    { intValue: COST_MONEY_TYPE.MONEY_ALL },
  ],
])('%s: a new day shows in the window that stayed open', async (_what, name, params, id, values) => {
  const session = role.session!;
  // The handler is called directly on the server, as if the player had sent the request; no window
  // is needed for it.
  sandbox.game.replies[id]!(values as never, session);
  await open(name, params);
  const before = await textsOf(name);
  // The day changes here, between the two readings, while the window stays open.
  skipToTomorrow();
  lookAtTheClock();
  const kept = await textsOf(name);
  expect(kept).not.toEqual(before);
  LayerManager.instance.closeDlg(name);
  await open(name, params);
  // A window opened on the new day is the measure for the one that lived through midnight.
  expect(kept).toEqual(await textsOf(name));
  LayerManager.instance.closeDlg(name);
});
