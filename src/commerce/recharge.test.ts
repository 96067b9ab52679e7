/** On the sandbox: what is sold for real money is paid once, and brings what it promises. */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { now } from '../../sandbox/clock';
import { pay } from '../../sandbox/game/recharge';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { comeBackAlone, quiet } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { ITEM_ID, ItemIndex } from '../data/const/items';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { EditBox, engine, WebView } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import { open } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import type { RechargeDaiBiPopDlg } from './RechargeDaiBiPopDlg';
import { RechargeManager } from './RechargeManager';

let sandbox: Sandbox;

// All tests share this one sandbox and character, so gold and vouchers carry over from test to
// test; compare with a value taken before. The bag arrives after the player, and both must be
// there before the first test.
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  await until(() => ItemManager.getRealItems().length > 0, step);
});
afterAll(() => sandbox.close());
// The last test changes the platform id, so both values are set anew each time.
beforeEach(() => {
  PlatformManager.pid = PLATFORM.wan360;
  page.pf = { payUrl: 'https://portal.example/pay' };
});

const player = () => GlobalData.playerData;
const isOpen = (name: string) => LayerManager.instance.isOpened(name);
const bagHas = (id: string) => ItemManager.getAllItemCountById(id);
/**
 * Looked up at each call, since a new line brings a new session; the last one is the current one.
 */
const role = () => [...sandbox.game.sessions].at(-1)!.role;

/** Later than a double click. */
function buy(id: string): void {
  step(0.5);
  RechargeManager.sendRechargeById(id);
}

/** The address of the pay page, once it is open. */
async function payPage(frame: () => void = step): Promise<URL> {
  // Asked again on every frame, as the window opens only some time after the order was sent.
  const dialog = () => LayerManager.instance.getDialogByName('RechargeWebDlg');
  await until(dialog, frame);
  return new URL(dialog()!.node.findBelow(WebView)[0]!.url);
}
/**
 * The parameter carries more than the order id: of `a_b` only `a` is what `pay` wants.
 */
const orderOn = ({ searchParams }: URL) => searchParams.get('exts_cp')!.split('_')[0]!;

test('what is paid closes its pay page and comes once, however often one presses', async () => {
  const sent = vi.spyOn(NetClient, 'sendMsgCallBack');
  const before = player().allGold;
  // Without a step between them these three presses fall into the same moment. A fourth follows
  // once the pay page is open, and still only one order may have gone out.
  for (let i = 0; i < 3; i++) RechargeManager.sendRechargeById('2001');
  // The answer may come between two clicks.
  const page = await payPage(() => engine.step(0.001));
  RechargeManager.sendRechargeById('2001');
  expect([
    sent.mock.calls.filter(([id]) => id === MsgId.C2S_1821).length,
    page.searchParams.get('amount'),
  ]).toEqual([1, '6']);
  sent.mockRestore();
  // An open pay page alone brings nothing; the gold comes only with `pay`.
  expect([player().allGold, isOpen('RechargeWebDlg')]).toEqual([before, true]);
  // The same order is paid twice: the second time is refused, so the gold grows by 60 and not by
  // 120.
  expect([pay(orderOn(page)), pay(orderOn(page))]).toEqual([true, false]);
  await until(() => !isOpen('RechargeWebDlg'), step);
  expect(player().allGold - before).toBe(60);
});

// Closing the first pay page does not cancel its order. When that is paid late, the success is
// heard, yet the window now belongs to the second order and must stay until that one is paid.
test('whoever is late with one pack keeps the pay page of another one at the same price', async () => {
  step(0.5);
  RechargeManager.sendRechargeById('2302', { id: 'kf_kfth', subid: 'kf_kfth_5' });
  const first = orderOn(await payPage());
  LayerManager.instance.closeDlg('RechargeWebDlg');
  RechargeManager.sendRechargeById('2306');
  const second = orderOn(await payPage());
  const heard = vi.fn();
  EventCenter.instance.on(EventType.RECHARGE_SUCCESS, heard);
  pay(first);
  // The event has to arrive first: looking at the window earlier would prove nothing, because the
  // news might still be on its way.
  await until(() => heard.mock.calls.length === 1, step);
  expect(isOpen('RechargeWebDlg')).toBe(true);
  pay(second);
  await until(() => !isOpen('RechargeWebDlg'), step);
  EventCenter.instance.off(EventType.RECHARGE_SUCCESS, heard);
});

test('a coupon pays its part, until it has ended', async () => {
  // This coupon ended an hour ago. It still lies in the bag and is counted there, so the price
  // must depend on its time and not on its number; that is why the count is 2 further down.
  role().give(ITEM_ID.FirstRecharge_YHJ, 1, { lastTime: String(now() - 3_600_000) });
  await until(() => bagHas(ITEM_ID.FirstRecharge_YHJ) === 1, step);
  buy('2216');
  const full = (await payPage()).searchParams.get('amount');
  LayerManager.instance.closeDlg('RechargeWebDlg');
  // Ten minutes are left on this one, enough for the order that follows.
  role().give(ITEM_ID.FirstRecharge_YHJ, 1, { lastTime: String(now() + 600_000) });
  await until(() => bagHas(ITEM_ID.FirstRecharge_YHJ) === 2, step);
  buy('2216');
  const page = await payPage();
  // Only the difference is tested: the full price came from the same pack with the ended coupon,
  // and the valid one takes 4 off.
  expect(Number(full) - Number(page.searchParams.get('amount'))).toBe(4);
  pay(orderOn(page));
  await until(() => player().getNetNumber(NET_ATT.attr_huangjin_vip) === 1, step);
  await until(() => !isOpen('RechargeWebDlg'), step);
});

test('vouchers are offered to who has enough for the full price, and pay once', async () => {
  // The expected sum is taken before giving; read afterwards, it might already contain the new
  // vouchers and never be reached.
  const give = async (count: number) => {
    const sum = bagHas(ITEM_ID.RMB_ITEM_ID) + count;
    role().give(ITEM_ID.RMB_ITEM_ID, count);
    await until(() => bagHas(ITEM_ID.RMB_ITEM_ID) === sum, step);
  };
  // One short of the price of 68: the pay page opens at once and no vouchers are offered. One more
  // makes 68, and then the offer comes first.
  await give(67);
  buy('2003');
  await payPage();
  LayerManager.instance.closeDlg('RechargeWebDlg');
  await give(1);
  const before = player().allGold;
  buy('2003');
  const offer = () => LayerManager.instance.getDialogByName('RechargePop');
  await until(offer, step);

  // Who rather pays with money is not asked for vouchers afterwards.
  offer()!.onCancel();
  pay(orderOn(await payPage()));
  await until(() => !isOpen('RechargePop'), step);
  // Paid with money: 68 bring 680 gold, and the vouchers are untouched.
  expect([player().allGold - before, bagHas(ITEM_ID.RMB_ITEM_ID)]).toEqual([680, 68]);

  buy('2003');
  await until(offer, step);
  offer()!.onRecharge();
  // Twice 680 since `before`: once for money, once for the 68 vouchers, of which none is left.
  await until(() => player().allGold === before + 1360, step);
  expect(bagHas(ITEM_ID.RMB_ITEM_ID)).toBe(0);
});

test('what was paid while the bag is full comes in a letter', async () => {
  const { packge } = ItemIndex;
  // Fills the bag to its last place on the server's side, so that what is paid next finds no room.
  while (role().items.in(packge).length < role().sizeOf(packge)) role().give('E1001');
  const info = { id: 'kf_kfth', subid: 'kf_kfth_4' };
  step(0.5);
  RechargeManager.sendRechargeById('2301', info);
  pay(orderOn(await payPage()));
  await until(() => !isOpen('RechargeWebDlg'), step);
  // Asks the sandbox's own handler for the letters, without going through the client's windows.
  const letters = sandbox.game.replies[MsgId.C2S_404]!(null as never, role().session!);
  expect(letters).toMatchObject({
    list: expect.arrayContaining([expect.objectContaining({ title: 'paid' })]),
  });
});

// Zero, negative, broken, not a number, too large (`1e999` becomes `Infinity`) and empty: each
// must send nothing and leave the window open. The preset amount of 30 afterwards shows that the
// same window still sends and closes.
test.each(['0', '-5', '0.5', 'abc', '1e999', ''])('"%s" is no amount to recharge', async (text) => {
  const sent = vi.spyOn(RechargeManager, 'sendRechargeMsg').mockImplementation(() => {});
  const dialog = await open<RechargeDaiBiPopDlg>('RechargeDaiBiPopDlg');
  dialog.node.findBelow(EditBox)[0]!.string = text;
  dialog.onOk();
  expect([sent.mock.calls.length, isOpen('RechargeDaiBiPopDlg')]).toEqual([0, true]);
  dialog.onAmount(null, 30);
  expect([sent.mock.calls, isOpen('RechargeDaiBiPopDlg')]).toEqual([[[99900, 30]], false]);
  sent.mockRestore();
});

test('news of a payment that was lost with the line is found out after the return', async () => {
  vi.spyOn(PlatformManager, 'isMiniGame').mockReturnValue(true);
  Object.assign(GlobalConfig, { isInBackground: true, enterBGTimestamp: Date.now() });
  const before = player().allGold;
  buy('2002');
  const order = orderOn(await payPage());
  // The line is cut before the payment, and the wait makes sure that no session is left to hear of
  // it. Paid earlier, the news could arrive in the ordinary way and the test would show nothing.
  [...sandbox.game.sessions].at(-1)!.kill();
  await until(() => !sandbox.game.sessions.size);
  pay(order);
  await until(() => !isOpen('RechargeWebDlg'), step);
  expect(player().allGold - before).toBe(300);
  GlobalConfig.isInBackground = false;
});

// The wait goes through both states, first no session and then a new one; otherwise the old
// session could be taken for the new line.
test('where no portal asks for money an order is paid by itself, also on a new line', async () => {
  PlatformManager.pid = 'mmo';
  comeBackAlone();
  const lost = role();
  lost.session!.kill();
  await until(() => !lost.session, step);
  await until(() => lost.session, step);
  await quiet(lost);
  const before = player().allGold;
  buy('2008');
  // The sandbox's world has to move along with the client, since here no `pay` is called by the
  // test.
  const pass = () => {
    step();
    sandbox.game.world.step(100);
  };
  await until(() => player().allGold >= before + 19_980, pass);
});
