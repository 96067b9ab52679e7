/** On the sandbox: a player of the YY portal gets what it promises, once, and nothing of another one. */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { GlobalData } from '../data/player/GlobalData';
import { Button, EditBox, host, type Node } from '../engine';
import { click, settle } from '../engine/headless';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { MsgId } from '../net/proto/MsgId';
import { edition } from '../platform/edition';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { SetManager } from '../settings/SetManager';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { gifts } from './gifts';
import { phoneCardPage } from './phoneCard';
import { isLit, PortalSlot } from './slots';

/**
 * One sandbox and one player serve all tests in turn, so whatever a test claims or buys stays that
 * way for the later ones.
 */
let sandbox: Sandbox;
beforeAll(async () => {
  Object.assign(PlatformManager, { pid: PLATFORM.yy, isAdult: 1, client: '2', extra2: 'dttq' });
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv60');
  await until(me, step);
  // The red dot for login days needs the server's answer about the slots, not just the player's
  // record, hence the second wait.
  await until(() => isLit(PortalSlot.loginDays), step);
});
afterAll(() => sandbox.close());
// The tests overwrite portal and client. The verified name, the account and the pages in `edition`
// are not put back, so a test that depends on them sets its own.
afterEach(() => {
  PlatformManager.pid = PLATFORM.yy;
  PlatformManager.client = '2';
  vi.restoreAllMocks();
});

/**
 * Where several lists lie below the node, the last one counts.
 */
const listOf = (root: Node) => root.findBelow(List).at(-1)!;
/**
 * The first text in the claim part of each row, in the order in which the rows are shown.
 */
const buttons = (root: Node) =>
  listOf(root)
    .listContent.map((row) => part(row, 'claim'))
    .map((claim) => textsOn(claim)[0]);
/**
 * Works on any node with a claim part: a row of a list, or the single gift of the game hall.
 */
const press = (row: Node) => click(part(part(row, 'claim'), 'btn'));

// Systems without portal ids are open to others as well and are left out. Sorting makes the order
// in which they opened irrelevant.
test('the player sees the icons of his own portal', () => {
  const icons = SysOpenManager.instance.getOpenedData().filter(({ pids }) => pids?.length);
  expect(icons.map(({ id }) => id).sort()).toEqual([
    'so_chaowan',
    'so_yydating',
    'so_yyfuli',
    'so_yyhuiyuan',
    'so_yywxlb',
  ]);
});

// Two of the five gifts can be claimed at the start. The first row is pressed both times, because
// a claimed row sinks to the end and the next open one takes its place.
test('gifts for days are claimed one by one, and the last one puts out the red dot', async () => {
  const { node } = await open('PlatYyActiveDlg', 1);
  await until(() => buttons(node).length === 5, step);
  expect(buttons(node)).toEqual(['领取奖励', '领取奖励', '未达标', '未达标', '未达标']);
  for (const left of [1, 0]) {
    // A double click means one gift.
    step(1);
    press(listOf(node).listContent[0]!);
    await until(() => buttons(node).filter((word) => word === '领取奖励').length === left, step);
    expect(isLit(PortalSlot.loginDays)).toBe(left > 0);
  }
  expect(buttons(node)).toEqual(['未达标', '未达标', '未达标', '已领取', '已领取']);
});

// The balance is read before the purchase, so the difference of 80 is the price that the server
// really took. Toggle3 then has to offer its own first pack for sale again.
test("a pack for members costs what it says, and a page of another kind doesn't show it as bought", async () => {
  const { node } = await open('YYVipDlg');
  click(part(node, 'Toggle2'));
  await until(() => buttons(node)[0] === '购买', step);
  const before = GlobalData.playerData.allGold;
  press(listOf(node).listContent[0]!);
  await until(() => buttons(node)[0] === '已领取', step);
  expect(before - GlobalData.playerData.allGold).toBe(80);
  click(part(node, 'Toggle3'));
  await settle();
  await until(() => buttons(node)[0] === '购买', step);
});

// Columns: portal, client, word on the button, and what a press does. For swjoy and yy only client
// 2 may claim, and any other is led to the download; elsewhere any client but 0 will do. So client
// 1 opens a page on swjoy, but claims on driving.
test.each([
  [PLATFORM.swjoy, '1', '下载盒子', 'opens'],
  [PLATFORM.swjoy, '2', '领取奖励', 'claims'],
  [PLATFORM.yy, '0', '下载大厅', 'opens'],
  [PLATFORM.driving, '0', '下载盒子', 'explains'],
  [PLATFORM.driving, '1', '领取奖励', 'claims'],
  [PLATFORM.huya, '0', '领取奖励', 'explains'],
  [PLATFORM.liebao, '2', '领取奖励', 'claims'],
])('%s, client %s: "%s" %s', (pid, client, word, what) => {
  Object.assign(PlatformManager, { pid, client });
  // Without this address the rows that open a page would get null instead of an offer.
  edition.portalPages[pid] = { program: 'https://portal.example/box' };
  const opened = vi.spyOn(host, 'openUrl').mockReturnValue(true);
  const offer = gifts.box.offer()!;
  expect(offer.word).toBe(word);
  expect(offer.claim).toBe(what === 'claims' ? MsgId.C2S_823 : undefined);
  // An offer that claims has no `press`, so nothing is called there and the count stays 0. One
  // that explains shows a text, which opens no address either.
  offer.press?.();
  expect(opened).toHaveBeenCalledTimes(what === 'opens' ? 1 : 0);
});

// Number('undefined') is NaN, and NaN > 0 is false, so an unreadable answer counts as not
// verified. In the last case the claim also needs certSatus to be 0 still.
test.each([
  ['no', 0, false],
  ['unreadable', Number('undefined'), false],
  ['yes', 1, true],
])('the gift for a real name, when the portal says %s', (_, isAdult, claims) => {
  Object.assign(PlatformManager, { pid: PLATFORM.eyss, isAdult });
  edition.portalPages.eyss = { realName: 'https://portal.example/name' };
  const asked = [gifts.eyssName, gifts.realName].map((gift) => gift.offer()?.claim === MsgId.C2S_2271);
  expect(asked).toEqual([claims, claims]);
});

// Client 0 on swjoy is sent to the program's page and the phone gift to the phone page. With both
// gone the offers are null, not buttons that open an empty address.
test('without an address there is no button', () => {
  Object.assign(PlatformManager, { pid: PLATFORM.swjoy, client: '0' });
  delete edition.portalPages.swjoy;
  expect(gifts.box.offer()).toBeNull();
  expect(gifts.phone.offer(0)).toBeNull();
});

// Encoded, the account becomes a%26gameId%3D9%23, so it comes back as one value and gameId stays
// 8. The empty hash shows that the # has not cut off the values after it. The clock stands at 1000
// because the time is part of the signature.
test('an account cannot bring other values into a signed address', () => {
  Object.assign(PlatformManager, { pid: PLATFORM.swjoy, accountId: 'a&gameId=9#', platformSvrId: '3' });
  edition.portalPages.swjoy = { phone: 'https://portal.example/card' };
  edition.phoneCard = { gameId: '7', cardGameId: '8', signKey: '1234' };
  vi.spyOn(SvrTimeUtils, 'svrCurTime', 'get').mockReturnValue(1000);
  const { searchParams, hash } = new URL(phoneCardPage());
  expect([...searchParams]).toEqual([
    ['cardType', '1'],
    ['gameId', '8'],
    ['guid', 'a&gameId=9#'],
    ['serverIdx', '3'],
    ['time', '1000'],
    // Of "1|7|a&gameId=9#|3|1000|1234"
    ['sign', 'a29e5870fd55d43b38cb098e7569909d'],
  ]);
  expect(hash).toBe('');
});

test('a code of the official account is taken once it is right; then its icon goes, and stays away', async () => {
  PlatformManager.pid = PLATFORM.xmh5;
  const systems = SysOpenManager.instance;
  // The icon is asked to come back before each look, so false means that its condition holds it
  // back, not merely that it was closed earlier.
  const hasIcon = () => {
    systems.showIconAgain('so_xuemaowx');
    return systems.checkSysHasOpened('so_xuemaowx');
  };
  expect(hasIcon()).toBe(true);
  const { node } = await open('PlatwxView');
  const box = node.findBelow(EditBox)[0]!;
  const take = () => click(part(node, 'btnget'));
  box.string = 'WRONG';
  take();
  // The end of the button's rest marks the answer to the wrong code. The text must still be there
  // then, as only a success empties it.
  await until(() => part(node, 'btnget').getComponent(Button)!.resting === false, step);
  expect(box.string).toBe('WRONG');
  box.string = 'GUANZHU';
  step(1);
  take();
  await until(() => box.string === '', step);
  expect(hasIcon()).toBe(false);
  // Also when its window closes before the answer.
  SetManager.userConfig.delete('xmh5wx');
  // With the setting deleted just before, the player counts as one who has not redeemed yet, so
  // the second code starts afresh.
  box.string = 'VIP888';
  step(1);
  take();
  LayerManager.instance.closeDlg('PlatwxView');
  await until(() => !hasIcon(), step);

  // Another device hears of it from the server.
  SetManager.userConfig.delete('xmh5wx');
  expect(hasIcon()).toBe(true);
  // The setting arrives as a pair of key and value, as if sent by the server, without any call of
  // redeem here.
  SetManager.handleBaseData(0, { list: [{ strValue: 'xmh5wx', strValue2: '1' }] } as never);
  expect(hasIcon()).toBe(false);
});

test('the game hall gives its gifts once, and for levels that were reached', async () => {
  PlatformManager.pid = PLATFORM.vkr;
  SysOpenManager.getSystemById('so_datingtequan')!.isOpen = true;
  const { node } = await open('PlatQqDaTingTeQuanDlg');
  // Read anew at each call: an answer replaces the whole map, so a kept reference would go stale.
  const states = () => GlobalData.playerData.qq_datingtequan_reward;
  await until(() => states().get('1') === 0, step);
  await settle();
  press(part(node, 'gift'));
  await until(() => states().get('1') === 1, step);
  // Only the pressed gift went from 0 to 1. The player is at level 60, so the gifts for 30 and 60
  // can be claimed (0), while those from 80 on are not reached (-1).
  expect(Object.fromEntries(states())).toEqual({
    1: 1,
    2: 0,
    '3_30': 0,
    '3_60': 0,
    '3_80': -1,
    '3_100': -1,
    '3_120': -1,
  });
  await settle();
  expect(part(part(node, 'gift'), 'done').active).toBe(true);
});
