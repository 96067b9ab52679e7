/** On a sandbox that is slow, says no and loses the line: what was drawn is in the bag, once. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import type { Role } from '../../../sandbox/world';
import { enter, me, step } from '../../../tests/client';
import { until } from '../../../tests/network';
import { luck, quiet, roughen } from '../../../tests/rough';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { ItemIndex } from '../../data/const/items';
import { GlobalData } from '../../data/player/GlobalData';
import { Button, type Node, sceneRoot, Text } from '../../engine';
import { click } from '../../engine/headless';
import { ItemManager } from '../../items/ItemManager';
import { ItemMenusDlg } from '../../items/ItemMenusDlg';
import { NetClient } from '../../net/NetClient';
import { MsgId } from '../../net/proto/MsgId';
import { open, part, textsOn } from '../../ui/headless';
import { LayerManager } from '../../ui/LayerManager';
import { ActiveManager } from '../ActiveManager';
import { ChouJiangTeHuiView } from './ChouJiangTeHuiView';
import { FlipCard } from './ChunJieFanPaiView';
import { ChunJieNianShouTrack } from './ChunJieNianShouTrack';
import { Draws } from './Draws';
import { ChunJieNianShouView } from './infoViews';
import { XunBaoView } from './XunBaoView';
import { ZuanShiZhuanPanView } from './ZuanShiZhuanPanView';

/**
 * Shared by all the tests, which run one after the other on the same player. What one test wins or
 * spends is there for the next, so they mostly compare with a value taken beforehand.
 */
let sandbox: Sandbox;
let role: Role;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  // The newest session belongs to the player who has just entered, so the login has to be complete
  // first. The role is the server's side, against which the client is checked.
  role = [...sandbox.game.sessions].at(-1)!.role;
  await quiet(role);
});
afterAll(() => sandbox.close());

const draws = () => ActiveManager.instance.draws;
const { attr_gold, attr_bind_gold, attr_totalRechargeGold } = NET_ATT;
const { packge: BAG, xunBaoStoreIndex: STORE } = ItemIndex;
/**
 * Adds up by id, so that 3 and 2 of one item count as 5 however they are stacked. Free cells are
 * left out.
 */
const sums = (items: readonly ({ readonly id: string; readonly count: number } | null)[]) => {
  const all = new Map<string, number>();
  for (const item of items) if (item?.id) all.set(item.id, (all.get(item.id) ?? 0) + item.count);
  return Object.fromEntries([...all].sort());
};
/** Of bag and purse, as the player sees them and as the server has them. */
function expectAgreement(): void {
  expect(sums(ItemManager.getRealItems())).toEqual(sums(role.items.in(BAG)));
  // The client shows one sum where the server keeps two, free gold and bound gold.
  expect(GlobalData.playerData.allGold).toBe(role.get(attr_gold) + role.get(attr_bind_gold));
}
const canPress = (node: Node) => node.getComponent(Button)!.interactable;

// Three spins end in three ways: by themselves, by a skip and by a change of tab. Each uses up one
// of the three that the player starts with.
test('a spin is paid with its prize, whether one waits, skips or turns away', async () => {
  const { node } = await open('ActivityDlg', 'yy_zhuanpan');
  const tabs = () => part(part(node, 'listCom'), 'content').children;
  await until(() => node.findBelow(ZuanShiZhuanPanView).length, step);
  const [view] = node.findBelow(ZuanShiZhuanPanView);
  const start = part(view!.node, 'btn_start');
  await until(() => canPress(start), step);
  const left = () => textsOn(part(view!.node, 'limitCount'))[0];
  expect(left()).toBe('剩余3次');
  const wheel = view!.node;

  click(start);
  // The second press comes while the first draw is still open and must not spin again: the count
  // goes from 3 to 2, not to 1.
  click(start);
  await until(() => part(wheel, 'txtSkip').active, step);
  expect(canPress(start)).toBe(false);
  // Nobody skips here. The wheel runs to its end, the prize is asked for, and its answer makes the
  // page fetch the new count.
  await until(() => left() === '剩余2次', step);

  click(start);
  await until(() => part(wheel, 'txtSkip').active, step);
  // Ends the show at once, so the prize is asked for without waiting for the wheel.
  view!.onSkip();
  await until(() => left() === '剩余1次' && canPress(start), step);

  click(start);
  await until(() => part(wheel, 'txtSkip').active, step);
  // Leaving the page ends the show through `onSkip` too. Its count can no longer be read then, so
  // the open draw is watched instead.
  click(tabs()[0]!);
  await until(() => !draws().isOpen('yy_zhuanpan'), step);
  await quiet(role);
  expectAgreement();
});

test('whoever closes the game before the prize has come gets it at the next login', async () => {
  const before = GlobalData.playerData.allGold;
  let times = 0;
  // Plays the client that is closed too early: its callback notes the result without calling
  // `take`, so the draw stays open in the storage.
  const drawn = new Draws();
  drawn.draw(
    MsgId.C2S_2090,
    'hf_choujiang',
    ({ strValue }) => {
      times = Number(strValue);
    },
    () => {},
  );
  await until(() => times, step);
  const next = new Draws();
  // The new instance starts with an empty map and learns of the draw from the storage alone.
  // `resume` then asks for the prize.
  next.resume();
  await until(() => !next.isOpen('hf_choujiang'), step);
  // Row 0 belongs to the first draw. The last test goes on from row 1.
  const { cost } = ConfigManager.getHeFuZhuanPanById(0)!;
  await quiet(role);
  // The stake is paid and comes back multiplied: with a cost of 100 and a factor of 1.5 the purse
  // gains 150 - 100 = 50.
  expect(GlobalData.playerData.allGold - before).toBe(Math.round(cost * times) - cost);
  // The storage holds no open draw any more, so one more login must not bring the prize twice.
  new Draws().resume();
  await quiet(role);
  expectAgreement();
});

test('finds lie in the warehouse, from where each is taken once', async () => {
  const { node } = await open('ActivityDlg', 'kf_xunbao');
  await until(() => node.findBelow(XunBaoView).length, step);
  const keys = () => ItemManager.getAllItemCountById('220901');
  // Measured before the draw, since the tests share one bag and one warehouse.
  const [before, stored] = [keys(), role.items.in(STORE).length];
  click(part(node, 'btnrock10'));
  // Two presses, one draw: ten keys may go, not twenty.
  click(part(node, 'btnrock10'));
  const result = () => LayerManager.instance.getDialogByName('XunBaoGetRewardView');
  await until(result, step);
  step();
  expect([before - keys(), textsOn(part(result()!.node, 'btnrock'))]).toEqual([10, ['再寻宝10次']]);
  expect(role.items.in(STORE).length).toBeGreaterThan(stored);
  // Closes the window and sends the same message back to the page, which spends ten more keys, 20
  // in all.
  click(part(result()!.node, 'btnrock'));
  await until(() => before - keys() === 20, step);
  // Its result would open the window again.
  await quiet(role);
  LayerManager.instance.closeDlg('XunBaoGetRewardView');

  click(part(part(node, 'tabMenu'), 'Toggle2'));
  // The record names the finders, and this player entered as `lv80`.
  await until(() => textsOn(node).some((text) => text.includes('lv80')), step);
  click(part(part(node, 'tabMenu'), 'Toggle3'));
  // The same page in a window of its own.
  const { node: store } = await open('XunBaoCangKuDlg');
  await quiet(role);
  // The count label is written when the page has arrived, and ends in 20 * 50 = 1000.
  expect(textsOn(store).filter((text) => text.endsWith('/1000'))).toHaveLength(1);
  // The first item on the server is taken to be the one in the first cell of the first page, which
  // is pressed below.
  const [item] = role.items.in(STORE);
  const held = role.items.count(item!.id);
  click(part(part(part(store, 'listcangku'), 'content').children[0]!, 'ItemCell'));
  // Looked up anew at each step, because the menu and its entry exist only after the press. The
  // entry is found by its text.
  const takeOut = () => ItemMenusDlg._instance!.node.findBelow(Text).find(({ string }) => string === '取出');
  await until(() => takeOut()?.node.activeInTree, step);
  // The text lies inside the entry, and the press is meant for the entry.
  click(takeOut()!.node.parent!);
  await quiet(role);
  // Tab and window both hear that the item is to be taken out, yet the bag gains exactly one and
  // the warehouse loses this very item.
  expect([role.items.count(item!.id) - held, role.items.in(STORE).includes(item!)]).toEqual([1, false]);
  // Moves the rest into the bag, so that the comparison after it covers these items as well.
  click(part(store, 'btn_bag'));
  await quiet(role);
  expectAgreement();
  LayerManager.instance.closeDlg('XunBaoCangKuDlg');
});

test('two presses turn one card over, and what lies under it is in the bag', async () => {
  const { node } = await open('ChunJieHuoDongDlg', 'yy_xcsl_fp');
  await until(() => node.findBelow(FlipCard).length, step);
  const count = () => textsOn(part(node, 'txt_count'))[0];
  await until(() => count() === '7', step);
  // The first and the fourth card, so the two presses fall on different ones.
  const [first, , , second] = part(part(node, 'getGiftList'), 'content').children;
  click(part(first!, 'back'));
  // Pressed before the first card has its answer, and so without effect: the count drops from 7 to
  // 6 once.
  click(part(second!, 'back'));
  await until(() => count() === '6', step);
  step();
  // The back is gone from the turned card and still lies on the other.
  expect([first, second].map((card) => part(card!, 'back').active)).toEqual([false, true]);
  await quiet(role);
  expectAgreement();
});

test('whoever has lived often enough meets the beast, whose life runs out on the tracker', async () => {
  const { node } = await open('ChunJieHuoDongDlg', 'yy_xcsl_ns');
  await until(() => node.findBelow(ChunJieNianShouView).length, step);
  const go = () => node.findBelow(ChunJieNianShouView)[0]!.onEnter();
  // With too low a level the player stays where he is, and the window stays open.
  go();
  expect(LayerManager.instance.isOpened('ChunJieHuoDongDlg')).toBe(true);
  // Raised on the server, from where the client has to hear of it before the second try.
  role.set(NET_ATT.net_zslevel, 15);
  // Here the player's clock runs faster than the server's.
  NetClient.sendMsg(MsgId.C2S_882);
  await quiet(role);
  go();
  await until(() => GlobalData.playerData.curMapId === '6501', step);
  // The texts of the first tracker in one line, or undefined while there is none, hence the `?.`
  // below.
  const life = () => sceneRoot.findBelow(ChunJieNianShouTrack).map((one) => textsOn(one.node).join(' '))[0];
  await until(() => life()?.includes('100%'), step);
  const { boss } = role.map.lairs[0]!;
  // A tiny share of the full life, which the tracker rounds up to 1%.
  boss.hp = 1;
  NetClient.sendMsg(MsgId.C2S_2233);
  // The space in front keeps a value such as 21% from matching.
  await until(() => life()?.includes(' 1%'), step);
  boss.hp = 0;
  NetClient.sendMsg(MsgId.C2S_2233);
  await until(() => life()?.includes('已死亡'), step);
});

test('fifty draws over a bad line bring what the server says, once', async () => {
  role.earn({ gold: 1e6 });
  role.set(attr_totalRechargeGold, 100_000);
  const { replies } = sandbox.game;
  const lottery = replies[MsgId.C2S_2090]!;
  // Taken after the gift of gold. From here on only the lottery should change the sum, as the
  // hunts are paid with keys.
  let expected = role.get(attr_gold) + role.get(attr_bind_gold);
  let drawn = 1;
  // The lottery is wrapped where the server decides, before the line is roughened. What it grants
  // is counted even if its answer gets lost on the way.
  Object.assign(replies, {
    2090: (...request: Parameters<typeof lottery>) => {
      const reply = lottery(...request);
      // Reads the row and then counts on, so the first draw here uses row 1.
      const { cost } = ConfigManager.getHeFuZhuanPanById(drawn++)!;
      // The same sum as at the login, and it can be a loss: a cost of 200 with a factor of 0.8
      // gives 160 - 200 = -40.
      expected += Math.round(cost * Number(reply!.strValue)) - cost;
      return reply;
    },
  });
  const luckless = roughen(
    sandbox,
    [MsgId.C2S_2090, MsgId.C2S_2091, MsgId.C2S_2092, MsgId.C2S_2331, MsgId.C2S_2336],
    luck(7),
  );
  // More than the 33 single hunts below can use, so no question about missing keys gets in the
  // way.
  role.give('220901', 100);
  const { node } = await open('HeFuActivityDlg', 'hf_choujiang');
  await until(() => node.findBelow(ChouJiangTeHuiView).length, step);
  const [ring] = node.findBelow(ChouJiangTeHuiView);
  const { node: hunts } = await open('ActivityDlg', 'kf_xunbao');
  await until(() => hunts.findBelow(XunBaoView).length, step);
  const [hunt] = hunts.findBelow(XunBaoView);
  for (let i = 0; i < 50; i++) {
    // Rounds 0, 3, 6 and so on up to 48 go to the lottery, 17 in all. The other 33 go to the hunt.
    if (i % 3 === 0) ring!.onDraw();
    else hunt!.showAlert(1, 'kf_xunbao');
    // In odd rounds a running show is cut short, in even ones it is left to itself. Without a show
    // the call does nothing.
    if (i % 2) ring!.onSkip();
    await quiet(role);
  }
  // The last draw may still be waiting for its prize, without which the sums could not agree.
  await until(() => !draws().isOpen('hf_choujiang'), step);
  // A prize whose claim was refused comes by itself a minute later.
  sandbox.game.world.step(60_000);
  await quiet(role);
  // From 1 to 10 makes nine draws that reached the lottery, fewer than the 17 tries. The second
  // value makes sure that answers really were lost, or the test would prove little.
  expect([drawn, luckless.lost > 2]).toEqual([10, true]);
  // A prize that came twice or not at all would show here as a difference.
  expect(GlobalData.playerData.allGold).toBe(expected);
  expectAgreement();
});
