/** On the sandbox: what VIP levels, soul rings, sponsors and offers promise is had, once. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { answer, begin } from '../../sandbox/game/headless';
import { pay } from '../../sandbox/game/recharge';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { row, rows } from '../../sandbox/tables';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { ActiveManager } from '../activities/ActiveManager';
import { NET_ATT } from '../data/attr/NetAtt';
import { ITEM_ID, ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { Button, input, Node, WebView } from '../engine';
import { click, settle } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { rooms } from '../kit/rooms';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import { MapManager } from '../play/MapManager';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { giftStates, Ladder, takeGift } from './levelGifts';
import { PrivilegeView } from './PrivilegeView';

/**
 * One server and one player serve the tests that use the client, so levels, gifts and gold carry
 * over from one to the next. The order of the tests matters.
 */
let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv60');
  // Windows opened before the player and the bag have arrived would find nothing to show.
  await until(me, step);
  await until(() => ItemManager.getRealItems().length > 0, step);
  // Platform and pay address stand in place before the first purchase; buy counts on an order
  // opening the web window.
  PlatformManager.pid = PLATFORM.wan360;
  page.pf = { payUrl: 'https://portal.example/pay' };
});
afterAll(() => sandbox.close());

const windows = () => LayerManager.instance;
/**
 * The server's side of the player, taken from the newest session. Tests use it to push messages
 * that the client didn't ask for.
 */
const role = () => [...sandbox.game.sessions].at(-1)!.role;
const level = (id: NET_ATT) => GlobalData.playerData.getNetNumber(id);
const gold = () => GlobalData.playerData.allGold;
const bagHas = (id: string) => ItemManager.getAllItemCountById(id);
const isReady = (root: Node, name: string) => part(root, name).getComponent(Button)!.interactable;
/**
 * Gives the first text found on the part, which for a button is its label.
 */
const word = (root: Node, name: string) => textsOn(part(root, name))[0];

/** Presses, and pays the order that comes of it. */
async function buy(button: Node): Promise<void> {
  click(button);
  const dialog = () => windows().getDialogByName('RechargeWebDlg');
  await until(dialog, step);
  // The order is read from the address that the player would be sent to. Its id is what stands
  // before the first underscore in exts_cp: A_B gives A.
  const { searchParams } = new URL(dialog()!.node.findBelow(WebView)[0]!.url);
  pay(searchParams.get('exts_cp')!.split('_')[0]!);
  // The window closes once the payment has gone through, so the caller can go on from there.
  await until(() => !windows().isOpened('RechargeWebDlg'), step);
  await settle();
}

/** Says yes to the question that stands there. */
async function agree(): Promise<void> {
  await until(() => windows().getDialogByName('CommonPop'), step);
  click(part(windows().getDialogByName('CommonPop')!.node, 'btnOk'));
}

// takeGift decides by the state it finds: a gift already claimed turns the same call into a
// purchase. A second press that got through after the answer would therefore cost diamonds, and
// this test would see state 3 and less gold.
test('a double press on the gift of a VIP level claims it, and buys nothing', async () => {
  // Until it was seen, the window shows the ring that could be had.
  await until(() => rooms.guide.checkGuideIsShow('hunhuanbubble'), step);
  rooms.guide.removeGuide('hunhuanbubble');
  const { node } = await open('VipDlg', { tab: 0 });
  await until(() => isReady(node, 'getPrizesBtn'), step);
  const before = gold();
  for (let i = 0; i < 3; i++) click(part(node, 'getPrizesBtn'));
  // Nor does one in a window that was opened anew before the answer.
  takeGift(Ladder.vip, 3, new Node('again').addComponent(Button), () => {});
  // Index 2 is level 3, as states are kept by the level less one; 2 means claimed.
  await until(() => giftStates(Ladder.vip)[2] === 2, step);
  // Leaves time for a wrongly sent purchase to be answered, before gold and state are compared.
  step(1);
  expect([gold(), giftStates(Ladder.vip)[2]]).toEqual([before, 2]);

  // What is sold with it costs what it says, once the player has agreed; meanwhile the window may show another level.
  const levels = part(node, 'leftList').getComponent(List)!;
  levels.selectedId = 2;
  expect(word(node, 'discount')).toBe('现价：300钻石');
  click(part(node, 'btnBuy'));
  // The press alone must cost nothing, as the question is still open.
  expect(gold()).toBe(before);
  // Another level is chosen while the question stands. The purchase must still be for level 3:
  // state 3 at index 2, and 300 less gold.
  levels.selectedId = 5;
  await agree();
  await until(() => giftStates(Ladder.vip)[2] === 3, step);
  expect(before - gold()).toBe(300);
});

test('the level that the player looks at stays chosen when its gifts are told', async () => {
  const { node } = await open('VipDlg', { tab: 0 });
  node.findBelow(PrivilegeView)[0]!.refresh(null);
  const list = part(node, 'leftList').getComponent(List)!;
  click(list.getItemByListId(5)!);
  let isTold = false;
  // The test asks for the same gifts itself, to know when an answer has been handled. The choice
  // is compared after that, since the answer is what might reset it.
  NetClient.ask(MsgId.C2S_1081, { intValue: 1 }, () => {
    isTold = true;
  });
  await until(() => isTold, step);
  expect(list.selectedId).toBe(5);
});

test('each soul ring is asked for', async () => {
  const { node } = await open('VipDlg', { tab: 1 });
  const before = gold();
  // The rings are bought in turn, with a question before each purchase; waiting for the level
  // keeps the second press from coming before the first ring is there.
  for (const ring of [1, 2]) {
    await until(() => isReady(node, 'buyBtn'), step);
    step(1);
    click(part(node, 'buyBtn'));
    await agree();
    await until(() => level(NET_ATT.attr_hunhuan_lv) === ring, step);
    await settle();
  }
  // Both rings together cost 1500. Their gifts are open (1, 1), and that of the third ring is
  // still out of reach (0).
  expect([before - gold(), giftStates(Ladder.ring).slice(0, 3)]).toEqual([1500, [1, 1, 0]]);
});

test('sponsors get what their rank says; the highest reaches VIP 8, with the gift of every level on the way', async () => {
  const { node } = await open('VipDlg', { tab: 2 });
  await settle();
  // Waits for each payment before the next card is pressed, as buy handles one pay window at a
  // time.
  for (const rank of [0, 1, 2]) await buy(part(part(node, `rank${rank}`), 'activeBtn'));
  await until(() => level(NET_ATT.net_vip) === 8, step);
  expect([0, 1, 2].map((rank) => word(part(node, `rank${rank}`), 'activeBtn'))).toEqual(
    Array(3).fill('已激活'),
  );
  // The slice covers levels 4 to 9: five open gifts up to level 8, then level 9, not reached.
  // Level 3 is left out because an earlier test has bought it.
  expect(giftStates(Ladder.vip).slice(3, 9)).toEqual([1, 1, 1, 1, 1, 0]);
  // With the third rank nextRank turns negative, and ZanzhuView closes the entry.
  expect(SysOpenManager.getSystemById('so_zanzhu')?.isOpen).toBe(false);
  windows().closeDlg('VipDlg');
});

test('the first recharge brings its first gift at once, and the next one tomorrow', async () => {
  const { node } = await open('ShouChongDlg');
  // Waits for the label as well as the button, so that the press falls on the claim and on no
  // other state of the window.
  await until(() => isReady(node, 'btnget') && word(node, 'btnget') === '领取奖励', step);
  const before = bagHas('210002');
  click(part(node, 'btnget'));
  await until(() => word(node, 'btnget') === '明日再领', step);
  // Compared with the count before, since the bag may hold some of this item already. The button
  // must be off until the next day's gift.
  expect([bagHas('210002') - before, isReady(node, 'btnget')]).toEqual([50, false]);
  expect(ActiveManager.instance.getSubActiveStatus('sc', 'sc_1')).toBe(2);
  windows().closeDlg('ShouChongDlg');
});

test('a pack of the plan is bought once, and its equipment is worn', async () => {
  // This window stays open during the purchase, so the test also shows that the mark for worn
  // equipment follows without reopening.
  const { node: pieces } = await open(DialogName.BaFuXuanBingDlg);
  const isWorn = () => part(part(pieces, 'piece0'), 'img_ycd').active;
  expect(isWorn()).toBe(false);
  const { node } = await open('BaFuJiHuaDlg');
  // Earlier tests have raised the ring, so the pack is measured by one level more than before and
  // not by a fixed number.
  const ring = level(NET_ATT.attr_hunhuan_lv);
  expect(word(node, 'btn_buy')).toBe('68元购买');
  await buy(part(node, 'btn_buy'));
  await until(() => word(node, 'btn_buy') === '已购买', step);
  expect([isReady(node, 'btn_buy'), level(NET_ATT.attr_hunhuan_lv)]).toEqual([false, ring + 1]);
  // The equipment has to be in its slot, not just in the bag, before the mark is looked at.
  await until(() => ItemManager.getItemInfo(0, ItemIndex.hunhuanIndex)?.id === 'XB1', step);
  expect(isWorn()).toBe(true);
  // The piece just bought must not be suggested again. No suggestion at all would pass, too.
  expect(MapManager.getInstance().getShowXuanBingData()?.index).not.toBe(1);
  for (const name of [DialogName.BaFuJiHuaDlg, DialogName.BaFuXuanBingDlg]) windows().closeDlg(name);
});

test('the icon of the rebates goes with the last one', async () => {
  const isThere = () => SysOpenManager.instance.checkSysHasOpened('so_chaozhigift');
  expect(isThere()).toBe(true);
  // A number equal to the count of rows stands for the last rebate taken, which spares the test
  // buying them one by one.
  role().session!.push(MsgId.S2C_2181, { intValue: rows('ChaoZhiData').length });
  await until(() => !isThere(), step);
});

test('who presses on after the free gift buys nothing: another one has come under his pointer', async () => {
  const { node } = await open('XianShiJingXiDlg');
  // Tells the client of gifts directly, whatever the sandbox itself holds for the player. Status 1
  // makes a recharge gift one that can be claimed.
  const offer = (...gifts: string[]) => {
    const timeLimit = gifts.map((giftId) => ({ giftId, times: 60, status: 1 }));
    role().session!.push(MsgId.S2C_2061, { type: 1, timeLimit });
  };
  const button = part(node, 'btn_buy');
  const taken: unknown[] = [];
  // Requests are noted instead of sent. The list then changes only when the test says so, and what
  // would have been taken can be compared.
  const ask = vi.spyOn(NetClient, 'ask').mockImplementation((_id, values) => void taken.push(values));
  offer('xs1', 'xs2');
  await until(() => word(node, 'btn_buy') === '领取', step);
  // With haste on, as in the other tests, presses aren't held back after a change; here that delay
  // is what is tested.
  input.isHasty = false;
  click(button);
  // The replaced ask gives no answer that would free the button, so its rest is ended by hand.
  // Otherwise the rest, and not the changed meaning, might swallow the next press.
  button.getComponent(Button)!.resting = false;
  offer('xs2');
  await until(() => word(node, 'btn_buy') === '8000元宝', step);
  // At 0.6 seconds after the change the press is still ignored; at 1.1 it counts.
  step(0.6);
  click(button);
  expect(taken).toEqual([{ strValue: 'xs1' }]);
  // A second later he has seen it.
  step(0.5);
  click(button);
  expect(taken).toEqual([{ strValue: 'xs1' }, { strValue: 'xs2' }]);
  // Set back for the tests that follow, which press without waiting.
  input.isHasty = true;
  ask.mockRestore();
  windows().closeDlg('XianShiJingXiDlg');
});

test('nobody pays for a gift whose time is over', async () => {
  const { node } = await open('XianShiJingXiDlg');
  // Lets the sandbox's own four gifts come in first, so that they can't overwrite the list pushed
  // below.
  await until(() => part(node, 'listBtn').getComponent(List)!.numItems === 4, step);
  // With the last one the window goes.
  const timeLimit = [
    { giftId: 'xs4', times: 2 },
    { giftId: 'xs3', times: 60 },
  ];
  role().session!.push(MsgId.S2C_2061, { type: 1, timeLimit });
  await until(() => word(node, 'btn_buy') === '30元', step);
  expect(isReady(node, 'btn_buy')).toBe(true);
  // Three seconds pass the two that xs4 had. No news comes from the server here, so it is the
  // window's own countdown that must switch the button off.
  step(3);
  expect(isReady(node, 'btn_buy')).toBe(false);
  windows().closeDlg('XianShiJingXiDlg');
});

test('the gift that the player has chosen is the one that he buys, whatever news come', async () => {
  const { node } = await open('XianShiJingXiDlg');
  const list = part(node, 'listBtn').getComponent(List)!;
  await until(() => list.numItems === 4, step);
  list.selectedId = 2;
  const before = gold();
  // The new list lacks xs1 and stands in an order of its own. Going by position could leave
  // another gift chosen; the label of 500 diamonds shows that it is still xs3.
  role().session!.push(MsgId.S2C_2061, {
    type: 1,
    timeLimit: ['xs4', 'xs3', 'xs2'].map((giftId) => ({ giftId, times: 60 })),
  });
  await until(() => list.numItems === 3, step);
  expect(word(node, 'btn_buy')).toBe('500钻石');
  click(part(node, 'btn_buy'));
  // The price is checked on the gold, which proves that the gift shown was also the one paid for.
  await until(() => before - gold() === 500, step);
  await until(() => list.dataList.every(({ giftId }) => giftId !== 'xs3'), step);
  expect(bagHas(ITEM_ID.RMB_ITEM_ID)).toBe(0);

  // The last one stays when the last but one is taken.
  for (const left of [2, 1]) {
    // After xs3, three gifts are left. Taking the first one twice leaves 2 and then 1.
    list.selectedId = 0;
    step(2);
    click(part(node, 'btn_buy'));
    await until(() => list.numItems === left, step);
    // A resting button would swallow the next round's press, so the loop waits until it is free
    // again.
    await until(() => part(node, 'btn_buy').getComponent(Button)!.resting === false, step);
  }
  expect(list.dataList.map(({ giftId }) => giftId)).toEqual(['xs4']);
  // Taking the last but one must not count as taking the last: the window stays for xs4.
  expect(windows().isOpened('XianShiJingXiDlg')).toBe(true);
});

test('somebody who has begun with less gets his gifts once he has grown', async () => {
  // This player lives on the server without a client: answer gives the reply to a message, and
  // told holds what the server has sent unasked.
  const { role, told } = begin();
  role.main.lv = 29;
  expect(answer(role, MsgId.C2S_2061).timeLimit).toEqual([]);
  // Earns the experience that the table asks for at level 29, just enough to rise. The four gifts
  // must then be told without a new request.
  role.earn({ exp: Number(row('PlayerLvData', '29')!.exp) });
  expect(told.get(MsgId.S2C_2061).timeLimit).toHaveLength(4);
});
