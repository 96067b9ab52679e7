/** On the sandbox: what is made, taken apart and sold there is what the player saw. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { send } from '../../sandbox/game/mail';
import { startSandbox } from '../../sandbox/server';
import { Drop } from '../../sandbox/world/Drop';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { VipPermission } from '../data/const/vip';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { engine, type Node } from '../engine';
import { click, settle } from '../engine/headless';
import { DragCell } from '../items/DragCell';
import { HBManager } from '../items/HBManager';
import { ItemManager } from '../items/ItemManager';
import { rooms } from '../kit/rooms';
import { create } from '../net/message';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { ItemChangeResp } from '../net/proto/messages';
import { SocketManager } from '../net/SocketManager';
import { PickManager } from '../play/PickManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import type { BaseDialog } from '../ui/BaseDialog';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { NumberStepper } from '../ui/NumberStepper';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { takeLootApart } from './autoDecompose';
import { canCompose } from './composing';

/**
 * Counts what the client knows of. The sandbox's role holds the server's side, which can be ahead
 * of it until messages arrive, hence the many waits below.
 */
const count = ItemManager.getAllItemCountById;
const isLit = (id: RedPointId) => RedPointManager.getInstance().isLit(id);
let sandbox: Awaited<ReturnType<typeof startSandbox>>;

// The whole file shares this one login, so items and settings that one test leaves behind are
// there for the next, and the order of the tests matters. The items are awaited as well as the
// player, because the first test reads the bag at once.
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  await until(me, step);
  await until(() => ItemManager.getRealItems().length > 0, step);
});
// The sandbox is a running server with an address of its own, so it has to be closed when the last
// test is over.
afterAll(() => sandbox.close());

/** The row of a list in which a text stands. */
const rowWith = (list: Node, text: string) =>
  list.getComponent(List)!.listContent.find((row) => textsOn(row).includes(text))!;

// Three pieces of 261001 make one 261002. With seven of them the most is 2, as 7 / 3 rounds down,
// and one piece is left over.
test('what is composed stays chosen with its count, and the dots follow the materials', async () => {
  const window = await open('ComposeDlg', { tab: '0', itemId: '261002' });
  const page = part(window.node, 'rightNode');
  const stepper = page.findBelow(NumberStepper)[0]!;
  expect(textsOn(page).slice(0, 2)).toEqual(['二级红宝石', '7/3']);
  expect(isLit(RedPointId.hecheng)).toBe(true);
  stepper.onMaxClick();
  expect(stepper.value).toBe(2);
  // Set below the maximum on purpose: after composing, the value must still be this 1 and not have
  // been reset by the refresh.
  stepper.value = 1;
  click(part(page, 'composeBtn'));
  // A second press on a slow line makes nothing more.
  click(part(page, 'composeBtn'));
  await until(() => count('261002') === 1, step);
  // One composition leaves 7 - 3 = 4, from which one more can be made. Had the second press
  // counted, only 1 would be left.
  expect([count('261001'), stepper.value, stepper.maxValue]).toEqual([4, 1, 1]);
  expect(textsOn(page).slice(0, 2)).toEqual(['二级红宝石', '4/3']);
  LayerManager.instance.closeDlg('ComposeDlg');
});

test('whoever is short of money for it reads where money comes from', async () => {
  const { items } = sandbox.game.accounts.get('sample')!.roles[0]!;
  // Only the answer about money is forced. The material is really there, as the check on 243003
  // shows, so the help can open for no other reason than money.
  const money = vi.spyOn(GameUtils, 'checkMoneyEnough').mockReturnValue(false);
  const window = await open('ComposeDlg', { tab: '0', itemId: '243002' });
  expect(items.count('243003')).toBeGreaterThan(5);
  click(part(window.node, 'composeBtn'));
  const help = () => LayerManager.instance.getDialogByName('HelpDlg');
  await until(help, step);
  expect(textsOn(help()!.node)).toContain('回收用不上的装备');
  // Restored before the next tests, which compose and sell with the real check.
  money.mockRestore();
  for (const name of ['HelpDlg', 'ComposeDlg']) LayerManager.instance.closeDlg(name);
});

test('after a thing is taken apart no other one stands in its place', async () => {
  const window = await open('ComposeDlg', { tab: 1, itemId: 'E8041' });
  const list = part(window.node, 'itemList').getComponent(List)!;
  expect(list.selectedData.itemId).toBe('E8041');
  // Taken before the press, so that the list can be shown to lose exactly one entry.
  const before = list.numItems;
  click(part(window.node, 'decomposeBtn'));
  await until(() => count('E8041') === 0, step);
  await settle();
  // The selection must become null and not move on to the neighbour, or a further press would
  // destroy a thing that the player did not choose.
  expect([list.numItems, list.selectedData]).toEqual([before - 1, null]);
  expect(part(window.node, 'detail').active).toBe(false);
  // With nothing selected this press has to be without effect; the length checked below stays at
  // before - 1.
  click(part(window.node, 'decomposeBtn'));
  await settle();
  expect(list.numItems).toBe(before - 1);
  LayerManager.instance.closeDlg('ComposeDlg');
});

test('the marks in the bag decide what is sold; what is unticked by item or by hand is not', async () => {
  // Else what is worth a red packet would be spared.
  SetManager.setConfig(UserConfigConst.prioritizeRecyclingHB, 0);
  const window = await open('RecyleDlg');
  // Opening the selling window brings up the bag beside it. The marks live in the bag, so the test
  // reads them there.
  const bag = LayerManager.instance.getDialogByName('BagDlg')!;
  const marked = () => [...bag.getSelectedItems().values()].map(({ id }) => id);
  expect(marked()).toEqual([]);
  const list = part(window.node, 'list');
  click(part(rowWith(list, '太初装备'), 'Toggle'));
  // The category holds two pieces in this bag. Their ids are kept, since one is unticked below and
  // the other is sold.
  const [first, second] = marked();
  expect(marked()).toHaveLength(2);
  // Two pieces bring 11000, which is 5500 each. That includes the extra quarter: 4400 * 1.25 =
  // 5500.
  const gains = part(window.node, 'rewardBox').getComponent(List)!;
  // A quarter more for VIP 5.
  expect(gains.dataList).toEqual([
    { id: '280001', count: 11000 },
    { id: '243002', count: 20 },
  ]);

  // A press on the line itself, not on its toggle, opens the entries of the category and leaves
  // its switch as it is.
  click(part(rowWith(list, '太初装备'), 'txt').parent!);
  const entries = part(window.node, 'subList');
  click(part(rowWith(entries, ItemManager.getItemName(first!)), 'Toggle'));
  // Unticking one entry takes only that piece out of the bag's marks, and the gains fall to those
  // of a single piece.
  expect(marked()).toEqual([second]);
  expect(gains.dataList[0]).toEqual({ id: '280001', count: 5500 });
  // Read before the sale, because the sum is credited by a later message. The item going and the
  // money coming are awaited one after the other.
  const money = GlobalData.playerData.bindMoney;
  click(part(window.node, 'btnRecyle'));
  await until(() => count(second!) === 0, step);
  await until(() => GlobalData.playerData.bindMoney === money + 5500, step);
  expect(count(first!)).toBe(1);
  await settle();
  expect(textsOn(LayerManager.instance.getDialogByName('RecyleSuccessDlg')!.node)).toContain('绑定元宝x5500');
  LayerManager.instance.closeDlg('RecyleSuccessDlg');

  // The rules never mark what he should wear; a finger may.
  const sword = ItemManager.getItemInfo(0, ItemIndex.renhun)!;
  // Once taken off, the sword lies in the bag and is better than what is worn in its place, which
  // is the case that the question is about.
  ItemManager.takeOffEquip(sword);
  await until(() => count(sword.id), step);
  bag.refresh({ tab: 1 });
  await settle();
  click(part(part(bag.node, sword.id), 'item'));
  // Here the mark comes from a press on the cell in the bag and not from a switch in the list.
  await until(() => marked().includes(sword.id), step);
  click(part(window.node, 'btnRecyle'));
  await settle();
  const question = textsOn(LayerManager.instance.getDialogByName('CommonPop')!.node).join();
  expect(question).toContain('高于穿戴装备');
  // Closed without an answer, so the sword is not sold.
  LayerManager.instance.closeDlg('CommonPop');
  LayerManager.instance.closeDlg('BagDlg');
  // The two windows belong together: closing the bag closes the selling window as well.
  expect(LayerManager.instance.isOpened('RecyleDlg')).toBe(false);
});

test('loot of the chosen kinds is taken apart by itself, and nothing that he had before', async () => {
  const role = sandbox.game.account('sample').roles[0]!;
  // Set on the server's role for the length of this test and taken back at its end, as it is in
  // the next test.
  role.set(NET_ATT.attr_wangzhe_vip, 1);
  const window = await open('AutoDecomposeSettingsDlg');
  click(part(rowWith(part(window.node, 'list'), '青岚装备'), 'toggle'));
  click(part(window.node, 'ackBtn'));
  await until(() => !LayerManager.instance.isOpened('AutoDecomposeSettingsDlg'), step);
  await settle();
  // E2041 is of the kind ticked above, E5041 is not. One E2041 is given before any loot falls, and
  // this one must survive.
  const [kept, other] = ['E2041', 'E5041'];
  role.give(kept);
  await until(() => count(kept) === 1, step);
  const [before, yields] = [count(other), count('243003')];
  // Three things fall: two of the chosen kind and one other. The role is named as their owner, so
  // that he may pick them up.
  for (const id of [kept, kept, other]) new Drop(role.map, role, id, 1, role.id);
  // The sandbox's world is advanced by hand, one sixtieth of a second at a time, followed by the
  // client. A new pickup starts only when no target is set, so that a walk to a thing is not begun
  // anew in each frame.
  const tick = () => {
    sandbox.game.world.step(1000 / 60);
    step();
    if (!PickManager.list.targetItemId) PickManager.doManualPickup();
  };
  // Each looted E2041 yields two of 243003, so two of them make + 4. The other thing simply adds
  // to the bag.
  await until(() => count(other) > before && count('243003') === yields + 4, tick);
  // Three were in the bag in the course of the test, two of them loot; the one left is the one
  // that was given.
  expect(count(kept)).toBe(1);
  role.set(NET_ATT.attr_wangzhe_vip, 0);
});

test('loot waits for the cell that its parts need', async () => {
  const role = sandbox.game.account('sample').roles[0]!;
  role.set(NET_ATT.attr_wangzhe_vip, 1);
  const parts = ['243003', '243004'];
  // With none of the parts in the bag there is no stack for them to join, so taking the piece
  // apart needs free cells.
  for (const id of parts) role.take(id, count(id));
  role.give('E2021');
  // Free cells as the server counts them: the size of the bag less what lies in it. It is a
  // function because the number changes with each widening.
  const room = () => role.sizeOf(ItemIndex.packge) - role.items.in(ItemIndex.packge).length;
  const widen = (cells: number) => role.set(NET_ATT.packageExpand, role.main.packExpand + cells);
  // Narrows the bag by exactly its free cells, which leaves none. The piece has to be given before
  // this, while there is still a place for it.
  widen(-room());
  await until(() => ItemManager.getLeftBagNum() === 0 && count('E2021') === 1, step);
  // A request sent too early would be refused by the server and show an error, so this spy tells
  // waiting from trying in vain.
  const refused = vi.spyOn(rooms.messages, 'showErrorByCode');
  takeLootApart(['E2021']);
  // Twelve seconds pass in steps of one, ample time for a premature attempt. The piece must still
  // be there afterwards.
  for (let seconds = 0; seconds < 12; seconds++) step(1);
  expect(count('E2021')).toBe(1);
  // Nothing calls takeLootApart a second time: the piece was remembered and goes as soon as there
  // is room.
  widen(20);
  await until(() => count('E2021') === 0 && parts.every((id) => count(id) > 0), step);
  expect(refused).not.toHaveBeenCalled();
  refused.mockRestore();
  role.set(NET_ATT.attr_wangzhe_vip, 0);
});

test('of looks that he has not used one stays, and all others are taken apart', async () => {
  const role = sandbox.game.account('sample').roles[0]!;
  role.give('290002', 3);
  await until(() => count('290002') === 3, step);
  const window = await open('ComposeDlg', { tab: 1, itemId: '290002' });
  click(part(window.node, 'allDecomposeBtn'));
  await until(() => count('290002') < 3, step);
  // He wears the title of the first one.
  expect(['290001', '290002', '290101'].map((id) => count(id))).toEqual([0, 1, 1]);
  LayerManager.instance.closeDlg('ComposeDlg');
});

test('pills that come in several letters are used to the last, and nothing is refused', async () => {
  const role = sandbox.game.account('sample').roles[0]!;
  role.take('221501', count('221501'));
  // Waits until the client, too, knows of no pills, so that the count at the end speaks of the new
  // ones only.
  await until(() => !count('221501'), step);
  SetManager.setConfig(UserConfigConst.autoUseExp, 1);
  const refused = vi.spyOn(rooms.messages, 'showErrorByCode');
  // Three letters with 2 + 3 + 4 = 9 pills. They arrive in quick succession, so the client may
  // still be using the first ones when more come.
  for (const pills of [2, 3, 4]) send(role, 'rank', [1], { items: [['221501', pills]] });
  // Before the letters arrive both counts are 0 as well, and the wait would end at once. The
  // answer to a request sent after them shows that they have come through.
  let isThere = false;
  NetClient.ask(MsgId.C2S_401, null, () => {
    isThere = true;
  });
  await until(() => isThere && !role.items.count('221501') && !count('221501'), step);
  expect(refused).not.toHaveBeenCalled();
  refused.mockRestore();
  SetManager.setConfig(UserConfigConst.autoUseExp, 0);
});

test('what is sold without him does not stand in his way', async () => {
  const told = vi.spyOn(rooms.hud, 'addMessageLog');
  SetManager.setConfig(UserConfigConst.autoRecycling, 1);
  // Both the switch of the category and that of the item are needed, as isRowOn asks for the two
  // together.
  for (const key of ['recyle_1', 'recyle_E2041']) SetManager.setRuntimeConfig(key, 1);
  const role = sandbox.game.account('sample').roles[0]!;
  const room = role.sizeOf(ItemIndex.packge);
  // Fills each free slot on the server's side without a word to the client. The one call of
  // tellItems then reports a full bag at once.
  for (let slot = 0; slot < room; slot++) {
    if (!role.items.at(ItemIndex.packge, slot)) role.items.add({ id: 'E2041', currentIndexY: slot });
  }
  role.tellItems();
  // The log line is the only sign that the player gets. A sale by hand opens RecyleSuccessDlg, and
  // this one must not.
  await until(() => told.mock.calls.some(([text]) => text.includes('自动回收')), step);
  await settle();
  expect([LayerManager.instance.isOpened('RecyleSuccessDlg'), count('E2041')]).toEqual([false, 0]);
  SetManager.setConfig(UserConfigConst.autoRecycling, 0);
});

test.each([
  ['RecyleDlg', null, VipPermission.AutoRecycle],
  ['ComposeDlg', { tab: 1 }, VipPermission.AutoDecompose],
])('%s names the least that brings the right beside which it says so', async (name, params, right) => {
  const window = await open(name, params);
  // The names come in one string, parted by 、, and the first is the one that the window has to
  // show.
  const [least] = rooms.recharge.getPermissionWithMinLv(right).split('、');
  expect(textsOn(part(window.node, 'buyRight')).join()).toContain(`需激活${least}`);
  LayerManager.instance.closeDlg(name);
});

test('a piece is bought back once, and counts as a red packet no more', async () => {
  const window = await open('HBRecycleDlg');
  expect(HBManager.checkIsHBEquip('E8011')).toBe(true);
  // This and the gold are read before the press, as the checks below are about the difference.
  const paid = GlobalData.playerData.getNetNumber(NET_ATT.attr_ZRMB);
  const { gold } = GlobalData.playerData;
  const list = part(window.node, 'rightList');
  click(part(rowWith(list, '绛月战甲'), 'buyBackBtn'));
  // The 900 are nine yuan in hundredths, and the gold rises by 90, which is ten for each yuan.
  await until(() => GlobalData.playerData.getNetNumber(NET_ATT.attr_ZRMB) === paid + 900, step);
  await until(() => HBManager.ownClaims({ id: '8011' } as never) === 1, step);
  // The table of claims knows the piece as 8011, the bag as E8011.
  expect([HBManager.getHBRecycleStatus('8011'), count('E8011')]).toEqual([false, 0]);
  // Nine yuan are worth as much as those that are paid.
  expect(GlobalData.playerData.gold - gold).toBe(90);
  // In the server's first days the right to a second claim is on offer.
  expect(textsOn(rowWith(list, '绛月战甲'))).toContain('再领一次');
  const offers = () => textsOn(part(window.node, 'tabs')).includes('双倍回收');
  expect(offers()).toBe(true);
  // It ends by the clock, also where a hidden page stood still.
  engine.time += 1000 * HBManager.getHBDoubleRightLeftTime();
  await until(() => !offers(), step);
});

test('after two hundred changes in any order open windows and red dots are as the server knows them', async () => {
  // From here on the changes are the test's own.
  SocketManager.instance.sendPbMsg = () => true;
  const [BAG, STORE, WORN] = [ItemIndex.packge, ItemIndex.storage, ItemIndex.renhun];
  const ids = ['261001', '261002', '221501', '243006', 'E1011', 'E2001'];
  // An item that the bag's red dot reacts to. Were there none among the ids, that dot would stay
  // dark and the last check would fail.
  const asked = ids.find((id) => ItemManager.isShowRed(id));
  type Thing = { id: string; realId: string; count: number };
  /** By "container,slot". */
  const truth = new Map<string, Thing>();
  for (const weidu of [BAG, STORE, WORN]) ItemManager.getInstance().initItemInfo({ weidu, itemList: [] });
  let seed = 11;
  // A fixed seed makes each run the same, so a failure can be repeated. The first draw is 11 *
  // 48271 = 530981, and random(3) gives 2 for it. The products stay below 2 ** 53 and are
  // therefore exact.
  const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
  // An empty list gives undefined, because a remainder by 0 is NaN; callers with a list that may
  // be empty have to filter.
  const pick = <T>(list: readonly T[]): T => list[random(list.length)]!;
  const at = (key: string) => {
    const [currentIndexX, currentIndexY] = key.split(',').map(Number);
    return { currentIndexX, currentIndexY };
  };
  // Eight slots of the bag, eight of the storage and the one for the weapon: 17 in all, few enough
  // that things often meet.
  const slots = [BAG, STORE].flatMap((container) => Array.from({ length: 8 }, (_, i) => `${container},${i}`));
  slots.push(`${WORN},0`);

  const make = (key: string, serial: number): Thing => {
    // The worn slot takes only the weapon. Equipment does not stack, so its count is 1; other
    // things come in stacks of 1 to 5.
    const id = key === `${WORN},0` ? 'E2001' : pick(ids);
    const thing = { id, realId: `${serial}`, count: id.startsWith('E') ? 1 : 1 + random(5) };
    truth.set(key, thing);
    return thing;
  };
  /** One message: something goes, some things move in a circle, and something new comes into a slot that is free by then. */
  const change = (serial: number) => {
    const taken = () => slots.filter((key) => truth.has(key));
    // Above eight things one always goes, else one in three times, which keeps the slots from
    // filling up. The filter drops the undefined that pick gives when nothing is there.
    const deleted = taken().length > 8 || random(3) === 0 ? [pick(taken())].filter(Boolean) : [];
    for (const key of deleted) truth.delete(key);
    const counted = taken().filter((key) => !truth.get(key)!.id.startsWith('E') && random(6) === 0);
    for (const key of counted) truth.get(key)!.count = 1 + random(5);
    // Slots whose count has changed stay out of the circle, so that no thing is named in two
    // updates of one message. The worn slot does not move either.
    const still = slots.filter((key) => !counted.includes(key) && !key.startsWith(`${WORN}`));
    // Equal picks fall together, so the circle has one to three slots. With a single one, target
    // and key are the same and nothing moves.
    const circle = [...new Set([pick(still), pick(still), pick(still)])];
    // Copied before the loop, since each step overwrites the next slot. With a, b and c, a goes to
    // b, b to c and c to a; an empty a leaves b empty.
    const before = circle.map((key) => truth.get(key));
    const moves = circle.flatMap((key, i) => {
      const target = circle[(i + 1) % circle.length]!;
      const thing = before[i];
      if (thing) truth.set(target, thing);
      else truth.delete(target);
      // An update names the old slot in currentIndexX and currentIndexY and the new one in indexX
      // and indexY. Empty slots send none.
      const { currentIndexX: indexX, currentIndexY: indexY } = at(target);
      return thing && target !== key ? [{ ...thing, ...at(key), indexX, indexY }] : [];
    });
    // Looked up after the moves, so a new thing may land in a slot that was vacated by the same
    // message. A client that adds before it moves would lose one of the two.
    const free = slots.filter((key) => !truth.has(key));
    const added = free.length ? [pick(free)] : [];
    const values = {
      source: random(2) * 5,
      deleteList: deleted.map(at).map(({ currentIndexX, currentIndexY }) => {
        return { intValue: currentIndexX, intValue2: currentIndexY };
      }),
      addList: added.map((key) => ({ ...make(key, serial), ...at(key) })),
      updateList: [...counted.map((key) => ({ ...truth.get(key)!, ...at(key) })), ...moves],
    };
    // Handed straight to the manager, as if it had come over the line.
    ItemManager.getInstance().itemChange(create(ItemChangeResp, values));
  };

  const windows = [await open('BagDlg'), await open('StorageDlg')];
  const recipe = part((await open('ComposeDlg', { tab: '0', itemId: '261002' })).node, 'rightNode');
  const weapon = part((await open('RoleDlg')).node, 'cell0').getChild('DragCell', DragCell)!;
  // Reads the first eight cells as they are drawn: the unique id, the item id and the number if
  // one is shown.
  const cellsOf = (window: BaseDialog) =>
    part(window.node, 'ScrollView')
      .getComponent(List)!
      .listContent.slice(0, 8)
      .map((node) => {
        const { dataSource } = node.getComponent(DragCell)!.item;
        return dataSource ? [dataSource.realId, dataSource.id, ...textsOn(part(node, 'txtNum'))] : [];
      });
  // The same shape from the truth. A count of 1 shows no number, and an empty slot is an empty
  // list.
  const known = (container: number) =>
    Array.from({ length: 8 }, (_, slot) => {
      const { realId, id, count = 0 } = truth.get(`${container},${slot}`) ?? {};
      return realId ? [realId, id, ...(count > 1 ? [String(count)] : [])] : [];
    });
  const dots = new Set<string>();
  for (let i = 0; i < 200; i++) {
    change(i);
    // Looks after each fifth change only, forty times in all, so that several changes pile up
    // before the windows redraw.
    if (i % 5) continue;
    await settle();
    expect(windows.map(cellsOf)).toEqual([known(BAG), known(STORE)]);
    const inBag = [...truth].filter(([key]) => key.startsWith(`${BAG},`)).map(([, thing]) => thing);
    expect(textsOn(part(windows[0]!.node, 'txtBagNum'))).toEqual([
      `${inBag.length}/${ItemManager.getBagMaxCount()}`,
    ]);
    // Only what lies in the bag counts as material; gems in the storage must not raise the number.
    const gems = inBag.reduce((sum, { id, count }) => sum + (id === '261001' ? count : 0), 0);
    expect(textsOn(recipe)[1]).toBe(`${gems}/3`);
    expect(weapon.item.dataSource?.realId).toBe(truth.get(`${WORN},0`)?.realId);
    const lit = [inBag.some(({ id }) => id === asked), canCompose()];
    // Dots may follow a little later than the windows, so they are awaited. Both are compared at
    // once, so that a passing state of one does not count.
    await until(() => String([isLit(RedPointId.bag_red), isLit(RedPointId.hecheng)]) === String(lit), step);
    dots.add(String(lit));
  }
  // Both dots were seen in each of their four combinations, so the agreement above was not reached
  // by dots that never change.
  expect(dots.size).toBe(4);
});
