/** On the sandbox: a day with its rewards, and the next one. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { skipToTomorrow } from '../../sandbox/clock';
import { count, endOrBegin } from '../../sandbox/game/activities';
import { lookAtTheClock } from '../../sandbox/game/events';
import { buy } from '../../sandbox/game/headless';
import { pay } from '../../sandbox/game/recharge';
import { learn } from '../../sandbox/game/skills';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { quiet } from '../../tests/rough';
import { POP_CHECK_CONST } from '../data/const/messages';
import { ACTIVE_STATUS } from '../data/const/systems';
import { GlobalData } from '../data/player/GlobalData';
import { engine, type Node, ScrollView, WebView } from '../engine';
import { click, settle } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import { BaseView } from '../ui/BaseView';
import { Claim } from '../ui/Claim';
import { open, part, textsOn } from '../ui/headless';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { PopManager } from '../ui/pop/PopManager';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { ActiveManager } from './ActiveManager';
import type { ActivityPars } from './ActivityDlg';
import { progressOf } from './ZhanLingTeHuiView';

/**
 * One server and one player serve all the tests, in order: what one claims or buys is still so in
 * the next. The test about midnight relies on a claim made near the beginning.
 */
let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  await quiet(session().role);
});
afterAll(() => sandbox.close());

const { Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
/**
 * The session that was added last, looked up at each call, so that it is not one from before a new
 * connection.
 */
const session = () => [...sandbox.game.sessions].at(-1)!;
const manager = () => ActiveManager.instance;
const bagHas = (id: string) => ItemManager.getAllItemCountById(id);
const isLit = (id: string) => RedPointManager.getInstance().isLit(RedPointId.huodong, id);
const statusOf = (id: string, row: string) => manager().getSubActiveStatus(id, row);

/** The panel that is shown; the others stay behind it. */
const panel = (window: Node) => part(window, 'subNode').children.find(({ active }) => active)!;
/**
 * Read afresh at each call, because a redraw may reorder or replace the rows.
 */
const rows = (window: Node) => part(part(panel(window), 'list'), 'content').children;
/**
 * One more step after the count is right, so that the rows can settle before a test reads or
 * clicks them.
 */
const shown = async (window: Node, count: number) => {
  await until(() => rows(window).length === count, step);
  step();
};
const press = (row: Node) => click(part(row, 'btn'));

test.each(['ActivityDlg', 'HeFuActivityDlg', 'TouZiDlg', 'ChunJieHuoDongDlg'])(
  'every tab of %s has something to get or to read',
  async (window) => {
    const { node } = await open(window);
    const tabs = part(node, 'listCom').getComponent(List)!;
    expect(tabs.dataList.length).toBeGreaterThan(0);
    for (const [i, data] of tabs.dataList.entries()) {
      tabs.selectedId = i;
      // The panel must hold this very tab's data. Without that check the panel of the tab before,
      // still active, could pass for the new one.
      const isThere = () => {
        const shown = part(node, 'subNode').children.find(({ active }) => active);
        const view = shown?.getComponent(BaseView);
        if ((view?.dataSource as ActivityPars | null)?.data !== data) return false;
        const hasThings = view!.node
          .findBelow(ItemCell)
          .some((cell) => cell.node.activeInTree && cell.dataSource);
        // A tab without item cells passes if its description can be read.
        return hasThings || textsOn(view!.node).some((text) => text.includes(data.desc));
      };
      await until(isThere, step);
    }
    LayerManager.instance.closeDlg(window);
  },
);

test('a reward is claimed once, and its dots go out with the last', async () => {
  const { node } = await open('ActivityDlg', 'kf_fzjj');
  await shown(node, 4);
  // He has been reborn once.
  expect(rows(node).map((row) => textsOn(part(row, 'claim'))[0])).toEqual([
    '领取',
    '未达成',
    '未达成',
    '未达成',
  ]);
  expect(isLit('kf_fzjj')).toBe(true);
  const before = bagHas('251405');
  // Three clicks before any step, so no answer can come between them; the bag must still gain the
  // 5 pieces of a single claim.
  for (let i = 0; i < 3; i++) press(rows(node)[0]!);
  // Status and dot are awaited one after the other, as they need not change in the same step.
  await until(() => statusOf('kf_fzjj', 'kf_fzjj_1') === Active_HasGet, step);
  await until(() => !isLit('kf_fzjj'), step);
  step();
  expect(bagHas('251405') - before).toBe(5);
  // It has gone to the end.
  expect(textsOn(part(rows(node)[3]!, 'claim'))).toContain('已领取');
});

test('an answer that was lost is not paid again, and the dot goes out all the same', async () => {
  const { node } = await open('ActivityDlg', 'kf_leiji');
  await shown(node, 5);
  const before = bagHas('210002');
  const status = () => statusOf('kf_leiji', 'kf_leiji_1');
  // The server's handler is called directly, so it pays while its return value, the answer,
  // reaches nobody.
  sandbox.game.replies[MsgId.C2S_1112]!(
    { strValue: 'kf_leiji', strValue2: 'kf_leiji_1' } as never,
    session(),
  );
  await until(() => bagHas('210002') === before + 20 && status() === Active_HasGet, step);
  // Puts the player's side back to before the claim: the reward looks open here, but the server
  // knows it as claimed.
  manager().updateSubActiveStatus('kf_leiji', 'kf_leiji_1', Active_CanGet, true);
  step();
  expect(isLit('kf_leiji')).toBe(true);
  // This claim cannot be paid. The status and the dot must still be put right, and the bag must
  // stay at the 20 pieces of the first.
  press(rows(node)[0]!);
  await until(() => status() === Active_HasGet && !isLit('kf_leiji'), step);
  expect(bagHas('210002')).toBe(before + 20);
});

test('a pack for real money is there once it is paid, and counts', async () => {
  // These stay set for the tests that follow.
  PlatformManager.pid = PLATFORM.wan360;
  page.pf = { payUrl: 'https://portal.example/pay' };
  const { node } = await open('ActivityDlg', 'kf_kfth');
  await shown(node, 5);
  const pack = () => rows(node).find((row) => textsOn(row).includes('六元福袋'))!;
  expect(textsOn(pack())).toEqual(expect.arrayContaining(['限购:2/2', '6元购买']));
  const before = bagHas('251403');
  // Two clicks, of which one order may come: further down the limit falls by one, from 2 to 1.
  press(pack());
  press(pack());
  const dialog = () => LayerManager.instance.getDialogByName('RechargeWebDlg');
  await until(dialog, step);
  const { searchParams } = new URL(dialog()!.node.findBelow(WebView)[0]!.url);
  // An open payment page alone brings nothing; the goods wait for `pay`.
  expect(bagHas('251403')).toBe(before);
  // The order is the part of `exts_cp` before the first underscore.
  pay(searchParams.get('exts_cp')!.split('_')[0]!);
  await until(() => textsOn(pack()).includes('限购:1/2'), step);
  // The dialog has to be gone by itself, as nothing here closes it.
  expect([bagHas('251403') - before, dialog()]).toEqual([20, null]);
});

test('without a question left a double click buys one pack', async () => {
  // Marks the question as answered, so that a click buys at once and no dialog stands between the
  // two clicks.
  PopManager.addPopCheck(POP_CHECK_CONST.KAIFUHUODONG_BUYGIFT);
  const { node } = await open('ActivityDlg', 'kf_kfth');
  await shown(node, 5);
  const pack = () => rows(node).find((row) => textsOn(row).includes('强化礼包'))!;
  // The spy still sends; it merely counts.
  const sent = vi.spyOn(NetClient, 'sendMsgCallBack');
  press(pack());
  // The answer comes between the two clicks.
  await until(
    () => textsOn(pack()).includes('限购:2/3'),
    () => engine.step(0.001),
  );
  press(pack());
  // Read before `mockRestore`, which also clears the recorded calls.
  expect(sent.mock.calls.filter(([id]) => id === MsgId.C2S_1112).length).toBe(1);
  sent.mockRestore();
  // The next test waits for the question, which would not come if the mark stayed.
  PopManager.resetPopCheck();
});

test('on a slow server the player is asked about a pack once', async () => {
  const { node } = await open('ActivityDlg', 'kf_kfth');
  await shown(node, 5);
  const pack = () => rows(node).find((row) => textsOn(row).includes('强化礼包'))!;
  const question = () => LayerManager.instance.getDialogByName('CommonPop');
  const before = bagHas('243003');
  // What the server sends now arrives later.
  const held = vi.spyOn(session(), 'send').mockImplementation(() => {});
  step(1);
  press(pack());
  await until(question, step);
  click(part(question()!.node, 'btnOk'));
  // Time passes here, so the second press is no double click. What holds the question back must be
  // the purchase that is still without an answer.
  step(1);
  press(pack());
  // Gives a second question the chance to open; without this, null could just mean that it was not
  // there yet.
  await settle();
  expect(question()).toBeNull();
  // The frames are taken out before the spy is restored, then sent in their old order, so that the
  // player gets all the news he missed.
  const frames = held.mock.calls.map(([frame]) => frame);
  held.mockRestore();
  for (const frame of frames) session().send(frame);
  await until(() => bagHas('243003') > before, step);
});

test('a pack with nothing of use cannot be pressed, and says why', async () => {
  // Opens the window anew each time, so the second look sees the pack as it is after the skill was
  // learnt. The dialog is closed again to make that possible.
  const look = async () => {
    const { node } = await open('ActivityDlg', 'kf_kfth');
    const pack = () => rows(node).find((row) => textsOn(row).includes('技能礼包'));
    await until(pack, step);
    await quiet(session().role);
    const { button } = part(pack()!, 'claim').getComponent(Claim)!;
    LayerManager.instance.closeDlg('ActivityDlg');
    return [textsOn(pack()!).includes('已达最高等级'), button.interactable];
  };
  expect(await look()).toEqual([false, true]);
  // Given on the server's side; the `quiet` in the next look leaves time for the news to reach the
  // player.
  learn(session().role, '10040005');
  expect(await look()).toEqual([true, false]);
});

test('the pass begins at what can be claimed, whenever the player comes to it', async () => {
  // Enough points for more than the first five steps: one beyond them must be open, or the list
  // would have no reason to scroll later.
  count('hf_zhanling', () => 260);
  const show = async (tab: string) => (await open('HeFuActivityDlg', tab)).node;
  const node = await show('hf_zhanling');
  const list = part(node, 'getGiftList').getComponent(List)!;
  const claim = (step: number) => part(list.getItemByListId(step)!, 'claimFree').getComponent(Claim)!;
  // Both are needed, since a button may be hidden or merely disabled once its reward is claimed.
  const canClaim = (step: number) => claim(step).button.interactable && claim(step).button.node.active;
  await until(() => list.numItems > 9 && canClaim(4), step);
  // Claims steps 0 to 4. The first open one is then at index 5, past the `FAR` of 4 from which the
  // list scrolls.
  for (let i = 0; i < 5; i++) {
    click(claim(i).button.node);
    await until(() => !canClaim(i), step);
  }
  const { offset } = part(node, 'getGiftList').getComponent(ScrollView)!;
  // The sum covers a list that runs either way. It is still 0, because claims redraw the list but
  // must not move it under the player's hand.
  expect(offset.x + offset.y).toBe(0);
  // Twice, to show that each return to the tab makes the scroll due again, not just the first.
  for (let visits = 0; visits < 2; visits++) {
    await show('hf_shangcheng');
    await show('hf_zhanling');
    await until(() => {
      const { offset } = part(node, 'getGiftList').getComponent(ScrollView)!;
      return offset.x + offset.y > 0;
    }, step);
  }
  LayerManager.instance.closeDlg('HeFuActivityDlg');
});

test('another tab shows nothing of the last one before its own state has come', async () => {
  const { node } = await open('TouZiDlg', 'zstouzi');
  const price = () => part(node, 'btn_buy');
  await until(() => price().active, step);
  expect(textsOn(price())[0]).toBe('980钻石');
  // The server answers nothing for now, which holds the new tab in the moment before its state.
  session().silent = true;
  click(part(part(node, 'listCom'), 'content').children[0]!);
  step();
  // The price button is hidden and no gift is listed, though the tab before had its price on show.
  expect([price().active, part(part(node, 'giftListLeft'), 'content').children.length]).toEqual([false, 0]);
  session().silent = false;
  await open('TouZiDlg', 'hstouzi');
  await until(() => price().active, step);
  expect(textsOn(price())[0]).toBe('68元购买');
});

test('an activity that ends while one looks at it leaves its place to the next', async () => {
  const { node } = await open('ActivityDlg', 'kf_fzjj');
  const tabs = () => textsOn(part(node, 'listCom'));
  expect(tabs()).toContain('转生先锋');
  endOrBegin('kf_fzjj');
  lookAtTheClock();
  await until(() => !tabs().includes('转生先锋'), step);
  // The other half of the promise: the panel moves on to the next activity instead of staying
  // empty.
  await until(() => textsOn(part(node, 'subNode')).includes('等级竞技'), step);
});

test('a card that can be claimed lights its tab, and the page opens on it', async () => {
  buy(session().role, 2421);
  lookAtTheClock();
  // Nothing has been opened yet, so the dot has to come from the server's news alone.
  await until(() => isLit('kf_fuka'), step);
  const { node } = await open('ActivityDlg', 'kf_fuka');
  // Without one it opens on the last cards that are sold.
  await until(() => textsOn(panel(node)).some((text) => text.startsWith('周修炼卡')), step);
  click(part(part(panel(node), 'card0'), 'claim'));
  await until(() => textsOn(panel(node)).includes('已领取'), step);
  lookAtTheClock();
  await until(() => !isLit('kf_fuka'), step);
});

test('after midnight what was claimed stays so, and the packs of the day are there again', async () => {
  const { node } = await open('ActivityDlg', 'mrcz');
  const packs = () => part(part(panel(node), 'leiChongList'), 'content').children;
  await until(() => packs().length === 5, step);
  step();
  const gold = GlobalData.playerData.allGold;
  NetClient.sendOnce(MsgId.C2S_1086, { intValue: 3, strValue: 'mr_2' }, () => {});
  // The 60 gold are gone, which shows that the server has dealt with the purchase before its state
  // is checked.
  await until(() => GlobalData.playerData.allGold === gold - 60, step);
  // Asks the server's handler itself, so the check does not rest on what the player's side
  // believes.
  expect(sandbox.game.replies[MsgId.S2C_1085]!(null as never, session())).toMatchObject({
    mrList: expect.arrayContaining([{ strValue: 'mr_2', intValue: Active_HasGet }]),
  });

  skipToTomorrow();
  lookAtTheClock();
  // The window closes by itself when the day changes.
  await until(() => !LayerManager.instance.isOpened('ActivityDlg'), step);
  const fresh = () => manager().mrczData!.mrList.find(({ strValue }) => strValue === 'mr_2')!.intValue;
  await until(() => fresh() !== Active_HasGet, step);
  // Events that are on all day go on, also when the next news come.
  SvrTimeUtils.svrCurTime += 60_000;
  endOrBegin('kf_zzhl');
  lookAtTheClock();
  // Once this activity is closed, the news has surely arrived. Checking the other one earlier
  // would prove nothing.
  await until(() => !manager().activeIsOpen('kf_zzhl'), step);
  expect(manager().activeIsOpen('hd_chumo')).toBe(true);
  const { node: again } = await open('ActivityDlg', 'kf_leiji');
  await shown(again, 5);
  // Claimed in the test of the lost answer, on the day before.
  expect(statusOf('kf_leiji', 'kf_leiji_1')).toBe(Active_HasGet);
});

test.each([
  [50, 75, false, 0],
  [62, 75, false, 20],
  [75, 75, false, 65],
  [90, 75, false, 91],
  [101, 75, false, 130],
  [25, 50, true, 21],
  [76, 50, true, 130],
])('%i points fill the bar of the pass at its step %i', (total, points, isFirst, width) => {
  // At step 75 the bar is empty up to 50 points and full from 101. The first step, 50, fills over
  // 50 points: 25 is half of them, and half of 43.3 gives 21.
  expect(progressOf(total, points, isFirst)).toBe(width);
});
