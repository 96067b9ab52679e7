/** On the sandbox: what is bought and sold there. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Session } from '../../sandbox/game';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { Role } from '../../sandbox/world';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { comeBackAlone, quiet } from '../../tests/rough';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { equipRow } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { EditBox, type Node } from '../engine';
import { click, move, step as pass, press, release } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { MsgId } from '../net/proto/MsgId';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { NumberStepper } from '../ui/NumberStepper';
import { AuctionManager, LED } from './AuctionManager';
import { ShopManager } from './ShopManager';

/**
 * One sandbox and one character serve all tests, so what one test buys, sells or widens is still
 * so in the next.
 */
let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  // The `?.` lets the wait begin before the offers are loaded: until then undefined is compared
  // with 20.
  await until(() => ShopManager.dataMap.get('S2_251401')?.personLimitCount === 20, step);
});
afterAll(() => sandbox.close());

const player = () => GlobalData.playerData;
const isOpen = (name: string) => LayerManager.instance.isOpened(name);
const has = (root: Node, text: string) => textsOn(root).some((one) => one.includes(text));

test('an offer is bought once, within its limits, and the shop tells what is left', async () => {
  const shop = await open('ShopDlg', { tab: 1 });
  await until(() => has(shop.node, '20/20'), step);
  // 30 is more than the limit of 20 on purpose. At a price of 30 the total starts at 30 × 30 =
  // 900.
  const dialog = await open('ShopBuyDlg', { shopId: 'S2_251401', count: 30 });
  const stepper = part(dialog.node, 'NumberStepper').getComponent(NumberStepper)!;
  // What was wished for shows first; the first change brings it down to what can be had.
  expect([stepper.value, has(dialog.node, '900')]).toEqual([30, true]);
  // The step down from 30 ends at 20 because `#onCount` caps it, and the total follows: 20 × 30 =
  // 600.
  stepper.onReduceClick();
  expect([stepper.value, has(dialog.node, '600')]).toEqual([20, true]);
  stepper.value = 3;
  const [gold, feathers] = [player().allGold, ItemManager.getAllItemCountById('251401')];
  // The clicks come with no step between them, and only one may count: 3 units cost 90 and leave
  // 17 of 20. Three purchases would cost 270 and leave 11.
  for (let i = 0; i < 3; i++) click(part(dialog.node, 'btnBuy'));
  await until(() => !isOpen('ShopBuyDlg'), step);
  // The window closes through the callback of the purchase, while the card changes through the
  // shop's own event, so each is waited for.
  await until(() => has(shop.node, '17/20'), step);
  expect([gold - player().allGold, ItemManager.getAllItemCountById('251401') - feathers]).toEqual([90, 3]);
  LayerManager.instance.closeDlg('ShopDlg');
});

test('a card says why its thing is of no more use, and opens nothing', async () => {
  // The role on the server's side, taken from the latest session; changing it needs no request
  // from the client.
  const role = [...sandbox.game.sessions].at(-1)!.role;
  // Gives undefined until the list has its cards, so it can serve as a condition to wait for.
  const cardOf = ({ node }: { node: Node }) =>
    part(part(node, 'list'), 'content').children.find((card) => has(card, '仓库扩充符'));
  const before = await open('ShopDlg', { tab: 1 });
  await until(() => cardOf(before), step);
  // Checked before the storage is widened, so that the text found later can only stem from the
  // widening.
  expect(has(cardOf(before)!, '扩充已达上限')).toBe(false);
  LayerManager.instance.closeDlg('ShopDlg');
  // Done while the shop is closed, so the second opening has to pick up the change.
  role.widen(ItemIndex.storage, 240);
  const shop = await open('ShopDlg', { tab: 1 });
  await until(() => cardOf(shop) && has(cardOf(shop)!, '扩充已达上限'), step);
  click(cardOf(shop)!);
  expect(isOpen('ShopBuyDlg')).toBe(false);
  LayerManager.instance.closeDlg('ShopDlg');
});

test('buying without a window takes what the purse can pay', async () => {
  const count = () => ItemManager.getAllItemCountById('210001');
  const before = count();
  // `quickBuy` takes the least of what is payable, what is asked for and `maxBuyCount`; a gain of
  // exactly 5 shows that neither of the other two cut it down.
  ShopManager.quickBuy('210001', null, 5);
  await until(() => count() === before + 5, step);
  // Only the part before the "_" is compared, so '251402_1' finds the offer of that kind.
  expect(ShopManager.getShopCfgByItemId('251402_1')?.shopId).toBe('S5_251402');
  // With a type given, an offer of another type does not stand in: the result is null.
  expect(ShopManager.getShopCfgByItemId('251402', 1)).toBe(null);
});

test('nobody reads that nothing is for sale before the list has come', async () => {
  const session = [...sandbox.game.sessions].at(-1)!;
  // While the session is silent the window stays as it is before its list has come. It has to be
  // undone below, since the later tests use the same session.
  session.silent = true;
  const house = await open('AuctionDlg');
  step(0.2);
  expect(has(house.node, '暂无拍卖物品')).toBe(false);
  session.silent = false;
  LayerManager.instance.closeDlg('AuctionDlg');
});

test('the item that the player saw is put up, wherever it lies by then, and taken back', async () => {
  const house = await open('AuctionDlg', { tab: 3 });
  await until(() => has(house.node, '寄售货架(2/10)'), step);
  // `ore` is kept from before the move and the sale. Its count is the measure for both checks
  // below: one less while a piece is on the shelf, the same again once it is back.
  const ore = ItemManager.getItemInfoById('243003')!;
  const dialog = await open('AuctionShangjiaDlg', { type: 1, data: ore });
  // Meanwhile it is moved, and something else lies in its old slot.
  const slot = ItemManager.getItemInfoById('243006')!.currentIndexY;
  ItemManager.movePosition(ore, ore.currentIndexX, slot);
  // The move has to be finished before the sale, or the item might still be found at its old slot
  // and the test would show nothing.
  await until(() => ItemManager.getItemInfo(slot)?.id === '243003', step);
  const price = (name: string, value: number) => {
    part(dialog.node, name).getComponent(EditBox)!.string = value;
  };
  // Two attempts must fail and leave the window open: a bid price of 9,999, then a price for
  // buying at once of 19,999 below a bid price of 20,000. Equal prices of 20,000 are accepted.
  price('editBid', 9999);
  click(part(dialog.node, 'btnSell'));
  price('editBid', 20_000);
  price('editNow', 19_999);
  click(part(dialog.node, 'btnSell'));
  expect(isOpen('AuctionShangjiaDlg')).toBe(true);
  price('editNow', 20_000);
  click(part(dialog.node, 'btnSell'));
  await until(() => has(house.node, '寄售货架(3/10)'), step);
  expect(ItemManager.getAllItemCountById('243003')).toBe(ore.count - 1);
  // Two lots were there before, so the new one is the third.
  const lot = part(part(house.node, 'shelf'), 'content').children[2]!;
  expect(has(lot, '强化石')).toBe(true);
  click(lot);
  const window = () => LayerManager.instance.getDialogByName('AuctionShangjiaDlg');
  // The same window that put the item up now opens for taking it back.
  await until(window, step);
  click(part(window()!.node, 'btnTake'));
  await until(() => has(house.node, '寄售货架(2/10)'), step);
  expect(ItemManager.getAllItemCountById('243003')).toBe(ore.count);
  LayerManager.instance.closeDlg('AuctionDlg');
});

/** Somebody else, who can pay whatever he likes. */
function rivalAsks(id: 253 | 256, lot: string, price: number): void {
  const rival = new Role('rival', 0, 1);
  rival.main.lv = 20;
  sandbox.game.world.enter(rival, '1001');
  rival.earn({ freeMoney: 1e9, freeGold: 1e9 });
  // The server's handler is called directly with a session that holds nothing but the role, so the
  // rival needs no connection of his own.
  sandbox.game.replies[id]!({ strValue: lot, intValue: price } as any, { role: rival } as Session);
}

test('a lot is bid for, then bought at once; the list follows', async () => {
  const house = await open('AuctionDlg');
  const rows = () => part(part(house.node, 'list'), 'content').children;
  await until(() => rows().length > 3, step);
  const lot = rows()[0]!;
  // Kept now because the row may show something else later; at the end the bought piece is looked
  // for in the bag by this name.
  const name = textsOn(part(lot, 'txtName'))[0]!;
  click(part(lot, 'btnBid'));
  await until(() => LayerManager.instance.getDialogByName('AuctionBuyDlg'), step);
  let money = player().money;
  // Looked up at each call, because the window is opened twice, first for the bid and then for the
  // purchase.
  const ok = () => part(LayerManager.instance.getDialogByName('AuctionBuyDlg')!.node, 'btnOk');
  click(ok());
  await until(() => player().money < money, step);
  expect(isOpen('AuctionBuyDlg')).toBe(false);
  await until(() => has(part(house.node, 'list'), '您领先'), step);
  // The list's data gives the id and the current price of the lot that the player leads. One more
  // than that price is enough for the rival to outbid him.
  const { id, jingpaijia } = part(house.node, 'list')
    .getComponent(List)!
    .dataList.find(({ jingpaitype }) => jingpaitype === LED);
  rivalAsks(MsgId.C2S_256, id, jingpaijia + 1);
  await until(() => !has(part(house.node, 'list'), '您领先'), step);
  // Measured again after the rival's bid, so that the first bid does not count towards the drop
  // checked below.
  money = player().money;
  await until(() => rows().length > 3, step);
  click(part(rows()[0]!, 'btnBuy'));
  await until(() => LayerManager.instance.getDialogByName('AuctionBuyDlg'), step);
  for (let i = 0; i < 3; i++) click(ok());
  await until(() => !isOpen('AuctionBuyDlg'), step);
  expect(player().money).toBeLessThan(money);
  expect(ItemManager.getRealItems().some(({ id }) => ItemManager.getItemName(id) === name)).toBe(true);
  pass(0.1);
});

test('a lot that the player led leaves the open list when somebody else buys it', async () => {
  const house = await open('AuctionDlg');
  const lots = () => part(house.node, 'list').getComponent(List)!.dataList;
  await until(() => lots().length > 3, step);
  // Needs a lot that is open to bids and affordable: in whole numbers, a price below the player's
  // money means that one more can still be paid.
  const wanted = lots().find(
    ({ jingpaitype, jingpaijia }) => jingpaitype === 1 && jingpaijia < player().money,
  );
  // Bids through the manager without a window, then waits until the list shows the player as
  // leading; only then does the rival buy.
  AuctionManager.sendJingpai(wanted.jingpaijia + 1, wanted);
  await until(() => lots().some((lot) => lot.id === wanted.id && lot.jingpaitype === LED), step);
  rivalAsks(MsgId.C2S_253, wanted.id, wanted.buyNew);
  await until(() => lots().every((lot) => lot.id !== wanted.id), step);
  // `every` holds for an empty list too, so this makes sure that one lot went and not the whole
  // list.
  expect(lots().length).toBeGreaterThan(3);
  LayerManager.instance.closeDlg('AuctionDlg');
});

test('a bid that a broken line has swallowed is told, one that has arrived is not', async () => {
  comeBackAlone();
  // The spy records the messages and still lets them through. It is not reset between the two
  // rounds, so its calls add up.
  const told = vi.spyOn(MsgManager, 'showMsg');
  const [role] = sandbox.game.account('lv80').roles;
  const replies = sandbox.game.replies as Record<number, (request: unknown, session: Session) => unknown>;
  const answer = replies[MsgId.C2S_256]!;
  const house = await open('AuctionDlg');
  const rows = () => part(part(house.node, 'list'), 'content').children;
  for (const arrives of [false, true]) {
    // In the first round the bid is dropped, in the second it is carried out; both times the line
    // breaks before the client can rely on an answer.
    replies[MsgId.C2S_256] = (request, session) => {
      if (arrives) answer(request, session);
      session.kill();
    };
    await until(() => rows().length > 3, step);
    click(part(rows()[0]!, 'btnBid'));
    const dialog = () => LayerManager.instance.getDialogByName('AuctionBuyDlg');
    await until(dialog, step);
    pass(1);
    click(part(dialog()!.node, 'btnOk'));
    // First the old session has to be gone. Waiting only for a session would succeed at once with
    // the one that is about to end.
    await until(() => !role!.session, step);
    await until(() => role!.session, step);
    await quiet(role!);
    const texts = told.mock.calls.map(([text]) => text).filter((text) => text.includes('竞价没有领先'));
    // One message after the lost bid, and still one in total after the bid that arrived: the
    // second round must add none.
    expect(texts).toHaveLength(1);
  }
  // The table of replies belongs to the shared sandbox, so the real handler goes back in.
  replies[MsgId.C2S_256] = answer;
  LayerManager.instance.closeDlg('AuctionDlg');
});

test('equipment is chosen in the bag and given away; what is worn meanwhile stays', async () => {
  const { node } = await open('JuanxianDlg');
  const bag = () => LayerManager.instance.getDialogByName('BagDlg')?.node;
  // The bag is not opened by the test: it comes along with the window for giving.
  await until(bag, step);
  const cells = part(part(bag()!, 'ScrollView'), 'content').children;
  // A snapshot in a fixed order. The first three are clicked, the fourth is dragged, and the later
  // checks rely on these positions.
  const pieces = ItemManager.getRealItems().filter(({ id }) => equipRow(id)?.donate);
  const points = (count: number) =>
    pieces.slice(0, count).reduce((sum, { id }) => sum + equipRow(id)!.donate!, 0);
  const score = () => textsOn(part(node, 'score'))[0];
  // A piece's slot is also the index of its cell in the bag.
  for (const { currentIndexY } of pieces.slice(0, 3)) {
    click(part(cells[currentIndexY]!, 'item'));
    pass(0.4);
  }
  // Another one is dragged onto the window, and taken back there.
  press(part(cells[pieces[3]!.currentIndexY]!, 'item'));
  // The drag passes over the bag first and ends on the list of the other window, where it is
  // released.
  for (const place of [part(bag()!, 'ScrollView'), part(node, 'list')]) {
    move(place);
    pass(0.1);
  }
  release();
  expect(score()).toBe(`${points(4)}/1000`);
  // The fourth entry is the piece that was dragged in, so the score falls back to that of the
  // first three.
  click(part(part(node, 'list'), 'content').children[3]!);
  pass(0.4);
  expect(score()).toBe(`${points(3)}/1000`);
  // It goes into the storage.
  ItemManager.movePosition(pieces[2]!, ItemIndex.storage);
  // The third piece is now in the storage and no longer counts, although it had been chosen; the
  // first two remain.
  await until(() => score() === `${points(2)}/1000`, step);
  // Two clicks in a row, but the counter checked below must stand at 1.
  for (let i = 0; i < 2; i++) click(part(node, 'btnDonate0'));
  await until(() => has(node, '0/1000') && player().getNetNumber(NET_ATT.attr_juanxian_count) === 1, step);
  const left = ItemManager.getRealItems().map(({ realId }) => realId);
  // The first two were given away and the third lies in the storage, which `getRealItems` does not
  // cover, so the bag keeps the pieces from the fourth on.
  expect(pieces.filter(({ realId }) => left.includes(realId))).toEqual(pieces.slice(3));
  LayerManager.instance.closeDlg('BagDlg');
  // Closing the bag has to close the window for giving as well.
  expect(isOpen('JuanxianDlg')).toBe(false);
});
