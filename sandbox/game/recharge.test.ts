/** Whoever has paid has something for it, also when it is not what he has ordered. */
import { beforeEach, expect, test } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ITEM_ID, ItemIndex } from '#src/data/const/items';
import { DateUtils } from '#src/kit/DateUtils';
import { MsgId } from '#src/net/proto/MsgId';
import { at, now } from '../clock';
import type { Session } from '../game';
import { rows } from '../tables';
import { Role, type World } from '../world';
import { rightOf } from '../world/rights';
import { merge } from './activities';
import { lookAtTheClock, presence } from './events';
import { answer, begin, buy } from './headless';
import { pay } from './recharge';
import { rise, presence as welcome } from './vip';

let role: Role;
let world: World;
/**
 * Messages that came to the player, by message id. A later one with the same id replaces the
 * earlier, so a test deletes the entry before it checks whether another comes.
 */
let told: Map<number, unknown>;
beforeEach(() => {
  ({ role, world, told } = begin());
  role.main.packExpand = 500;
  presence(role, true);
});

/**
 * Gives the id of the new order, or the number of the refusal. The reply reads `id,signed,time`,
 * so the id is what stands before the first comma.
 */
const order = (product: number, pack = 0, activity = '', row = '') => {
  const reply = answer(role, MsgId.C2S_1821, {
    intValue: product,
    intValue2: pack,
    strValue: activity,
    strValue2: row,
  });
  return typeof reply === 'number' ? reply : (reply.strValue.split(',')[0] as string);
};
/**
 * One string for each slot, in the order of the bag: comparing two of these also notices a stack
 * that moved or grew.
 */
const bag = () => role.items.in(ItemIndex.packge).map(({ id, count }) => `${id} ${count}`);
const gold = () => role.get(NET_ATT.attr_gold);
const titles = () => answer(role, MsgId.C2S_404).list.map(({ title }: { title: string }) => title);

test.each<[string, number, Parameters<typeof order>]>([
  ['a rank', 98, [2217]],
  ['a card for life', 98, [2422]],
  ['a plan', 68, [2411, 0, 'hstouzi']],
  ['a pack of the plan', 68, [2701, 2701]],
  ['a pack that is sold once', 30, [2402, 2302, 'kf_kfth', 'kf_kfth_5']],
])('%s that was bought with vouchers meanwhile is paid back in diamonds', (_, yuan, [product, ...rest]) => {
  // The order has to be placed first, since `saleOf` refuses whatever he owns already. Buying with
  // vouchers leaves the open order alone, so it can still be paid afterwards.
  const open = order(product, ...rest) as string;
  const [pack = 0, activity = '', row = ''] = rest;
  role.give(ITEM_ID.RMB_ITEM_ID, yuan);
  answer(role, MsgId.C2S_1844, { intValue: product, intValue2: pack, strValue: activity, strValue2: row });
  // Read only after the purchase with vouchers, so that what that one brought does not count.
  const before = gold();
  const held = bag();
  expect(pay(open)).toBe(true);
  // A rank for 98 yuan comes back as 980 diamonds: `payBack` multiplies the yuan by the `gold` of
  // row 99900. The latest mail stands first in the list.
  expect([gold() - before, titles()[0]]).toEqual([10 * yuan, 'owned']);
  // `payBack` clears the gift, the activity and the bonus, so nothing may be delivered a second
  // time.
  expect(bag()).toEqual(held);
});

test('who wears the highest soul ring keeps it and its rights, whatever pack he buys', () => {
  const rings = rows('VipData').filter(({ type }) => type === 2);
  const state = () => [role.get(NET_ATT.attr_hunhuan_lv), rightOf(role, 'equipLootBuff')];
  rise(role, 2, rings.length);
  const before = state();
  // `buy` takes the product second and the pack last, with the activity and its row between them.
  // Here both numbers are the same.
  for (const pack of [2701, 2702, 2703, 2704]) buy(role, pack, '', '', pack);
  expect(state()).toEqual(before);
  // Who was raised to one that does not exist has the highest again at his next login.
  role.set(NET_ATT.attr_hunhuan_lv, rings.length + 2);
  welcome(role, true);
  expect(state()).toEqual(before);
});

test('a coupon goes with the order that it has made cheaper', () => {
  const coupons = () => role.items.count(ITEM_ID.FirstRecharge_YHJ);
  // This one ran out a second ago, so `orderOf` ignores it and the order costs the full price.
  role.give(ITEM_ID.FirstRecharge_YHJ, 1, { lastTime: String(now() - 1000) });
  const full = order(2216) as string;
  // The valid coupon comes after the order. `pay` goes by the coupon noted in the order, here
  // none, so both coupons are still there at the end.
  role.give(ITEM_ID.FirstRecharge_YHJ);
  pay(full);
  expect([coupons(), role.get(NET_ATT.attr_huangjin_vip)]).toEqual([2, 1]);
});

test('what is paid a day later brings what stood beside its price', () => {
  // Tomorrow another bonus comes with the first purchase.
  role.opened = now() - 6 * DateUtils.ONE_DAY_MS;
  // `orderOf` notes the bonus of today in the order, and `pay` does not look it up again.
  const open = order(2001) as string;
  const held = () => ['243001', '251401'].map((id) => role.items.count(id));
  const [stones, feathers] = held();
  at(now() + DateUtils.ONE_DAY_MS, () => pay(open));
  // Ten more of the first and none of the second: a bonus chosen at the time of payment would turn
  // this round.
  expect(held()).toEqual([stones! + 10, feathers]);
});

test('whoever pays by the code on his screen pays what he has ordered last', () => {
  // The third order equals the first, so it gets the same id again. It is deleted before it is
  // set, because a `Map` keeps the old place of a key that is merely overwritten; 2217 would then
  // be the last.
  for (const product of [2216, 2217, 2216]) order(product);
  pay();
  const ranks = [NET_ATT.attr_huangjin_vip, NET_ATT.attr_zuanshi_vip];
  expect(ranks.map((rank) => role.get(rank))).toEqual([1, 0]);
});

test('nobody gets a pack for the price of another one', () => {
  // The `goodId` of the pack has to be that of the product. For 99900 the same field holds the
  // yuan, which must be more than zero.
  expect(order(2001, 2704)).toBe(1);
  expect(order(99900, -5)).toBe(1);
  const held = bag();
  for (const [activity, row] of [
    ['kf_kfth', 'kf_kfth_5'],
    ['mrcz', 'mr_4'],
    ['xs4', 'xs4'],
    ['zstouzi', ''],
  ] as const) {
    buy(role, 2401, activity, row, 2301);
    // The second argument names the activity when this fails, as four of them share one test.
    expect(bag(), activity).toEqual(held);
  }
  // What this one sells shows in a status and not in the bag, so it is asked for separately.
  expect(answer(role, MsgId.C2S_1115, { strValue: 'zstouzi' }).touziStatus).toBe(0);
});

test('a look that somebody has is not sold to him, and what is left of it makes looks stronger', () => {
  role.main.shizhuangs = [];
  // Two pieces: one is used up below to get the look, the other is left to be taken apart.
  role.give('290103', 2);
  const [dress] = role.items.in(ItemIndex.packge).filter(({ id }) => id === '290103');
  answer(role, MsgId.C2S_302, { intValue: ItemIndex.packge, intValue2: dress!.currentIndexY, strValue: '' });
  expect(order(2403, 2304, 'kf_zbsb', 'kf_zbsb_1')).toBe(3004);
  // With diamonds in hand, the refusal comes from his having the look and not from an empty purse.
  role.earn({ gold: 5000 });
  expect(answer(role, MsgId.C2S_319, { strValue: 'S2_290103', intValue: 1 })).toBe(3004);
  const silk = role.items.count('251408');
  const takeApart = (strValue: string) => answer(role, MsgId.C2S_683, { strValue, intValue: 1 });
  expect(takeApart('290103')).toBeNull();
  expect(role.items.count('251408')).toBeGreaterThan(silk);
  // He holds this one but has never put it on, so taking it apart is refused.
  role.give('290107');
  expect(takeApart('290107')).toBe(156);
  // Each item whose use adds one of these two kinds needs a row in `DecomposeData`. Comparing with
  // an empty list shows the items that lack one.
  const looks = rows('ItemData').filter(({ useAttr }) =>
    /^M_TianJia(ChengHao|ShiZhuang)$/.test(useAttr?.[0] ?? ''),
  );
  const parts = new Set(rows('DecomposeData').map(({ id }) => id));
  expect(looks.filter(({ itemId }) => !parts.has(itemId))).toEqual([]);
});

test('what was won in an auction comes by itself, as soon as there is room', () => {
  const { list } = answer(role, MsgId.C2S_251, { typeList: [] });
  // E1001 is what fills the bag below, so the lot must be something else.
  const lot = list.find(({ item }: { item: { id: string } }) => item.id !== 'E1001');
  role.earn({ money: 1e9, gold: 1e6 });
  answer(role, MsgId.C2S_256, { strValue: lot.id, intValue: lot.jingpaijia });
  const { id } = lot.item;
  const before = role.items.count(id);
  const free = role.sizeOf(ItemIndex.packge) - role.items.in(ItemIndex.packge).length;
  // As many as there are free slots, so that nothing else fits when the auction is over.
  role.give('E1001', free);
  world.now += 3 * 3_600_000;
  lookAtTheClock();
  role.take('E1001', 1);
  // The first look found the bag full; this one comes after a slot was freed. The exact count
  // below also rules out that the lot arrives twice.
  lookAtTheClock();
  expect(role.items.count(id)).toBe(before + lot.count);
});

test('whoever was away when somebody bid more than he hears it when he is back', () => {
  const other = new Role('乙', 1, 0);
  other.main.lv = 20;
  other.session = { ...role.session!, role: other } as Session;
  world.enter(other, '1001', { x: 50, y: 50 });
  for (const one of [role, other]) one.earn({ money: 1e9, gold: 1e6 });
  const [lot] = answer(role, MsgId.C2S_251, { typeList: [] }).list;
  answer(role, MsgId.C2S_256, { strValue: lot.id, intValue: lot.jingpaijia });
  const { session } = role;
  // Without a session nothing can be pushed to him, so the news of the higher bid has to wait.
  role.session = null;
  answer(other, MsgId.C2S_256, { strValue: lot.id, intValue: lot.jingpaijia + 1 });
  role.session = session;
  told.delete(MsgId.S2C_103);
  lookAtTheClock();
  expect(told.get(MsgId.S2C_103)).toMatchObject({ id: 71 });
  // The news is told once: a second look at the clock must not repeat it.
  told.delete(MsgId.S2C_103);
  lookAtTheClock();
  expect(told.get(MsgId.S2C_103)).toBeUndefined();

  // While he looks at his bids, each says at once who leads.
  answer(role, MsgId.C2S_256, { strValue: lot.id, intValue: lot.jingpaijia + 2 });
  told.delete(MsgId.S2C_257);
  answer(other, MsgId.C2S_256, { strValue: lot.id, intValue: lot.jingpaijia + 3 });
  // The mark of a bid that leads. He led until the other one bid, so the list pushed then may not
  // have it in any row.
  const led = expect.objectContaining({ jingpaitype: 2 });
  expect(told.get(MsgId.S2C_257)).toMatchObject({ list: expect.not.arrayContaining([led]) });
  // Nobody can bid any more for what was bought.
  answer(role, MsgId.C2S_253, { strValue: lot.id, intValue: lot.buyNew });
  expect(told.get(MsgId.S2C_103)).toMatchObject({ id: 73 });
});

test('after each merge of servers its packs, its pass and its draws are there again', () => {
  const state = () => ({
    pack: answer(role, MsgId.C2S_1111, { strValue: 'hf_libao' }).list[0].count,
    pass: answer(role, MsgId.C2S_1111, { strValue: 'hf_zhanling' }).time,
    draws: answer(role, MsgId.C2S_2092).intValue2,
  });
  // Buying one of each turns all three into 1. The second merge shows that they start again each
  // time and not just once.
  const fresh = { pack: 0, pass: 0, draws: 0 };
  merge(role);
  expect(state()).toEqual(fresh);
  role.earn({ gold: 1000 });
  answer(role, MsgId.C2S_1112, { strValue: 'hf_libao', strValue2: 'hf_libao_1' });
  buy(role, 2403, 'hf_zhanling', 'hf_zl_0', 2308);
  answer(role, MsgId.C2S_2090);
  expect(state()).toEqual({ pack: 1, pass: 1, draws: 1 });
  merge(role);
  expect(state()).toEqual(fresh);
});
