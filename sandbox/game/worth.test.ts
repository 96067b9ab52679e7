/*
 * Buys, uses and exchanges things as a player would, to check that nobody pays for what he cannot
 * use. The offers are collected from the tables while the module loads, before the sandbox starts;
 * the tests then send them as messages and compare the purse and the bag before and after. A
 * number as answer is a refusal, by its code. All tests share one sandbox, so time that one lets
 * pass, or an activity that one ends, is there for those that follow; roles are kept apart by
 * their account names.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { Int2StrMsg } from '#src/net/proto/messages';
import { type Sandbox, startSandbox } from '../server';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { endOrBegin, isOpen } from './activities';
import { answer, playSilently } from './headless';
import { pay } from './recharge';
import { learn } from './skills';
import { addFashion } from './wardrobe';
import { uselessTo } from './worth';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
});
afterAll(() => sandbox.close());

/** Somebody with a past, as his player would find him. */
function enter(account: string): Role {
  const role = sandbox.game.account(account).roles[0]!;
  playSilently(role, sandbox.game);
  sandbox.game.world.enter(role, '1001', { x: 50, y: 50 });
  return role;
}

/** What a player can press to buy something, by its name. */
const offers = new Map<string, readonly [message: MsgId, request: object]>();
// Offers are kept by name, and a later one with the same name would replace the earlier; hence the
// prefixes and suffixes below.
for (const { shopId: strValue } of rows('ShopData'))
  offers.set(strValue, [MsgId.C2S_319, { strValue, intValue: 1 }]);
for (const { itemId: strValue } of rows('FamilyShopCfg'))
  offers.set(`guild ${strValue}`, [MsgId.C2S_587, { strValue, intValue: 1 }]);
for (const { id: strValue } of rows('TimeGiftData')) offers.set(strValue, [MsgId.C2S_2062, { strValue }]);
/**
 * What costs real money is found in two steps, from the gift to its `goodId` and from there to the
 * product. The message only orders it; the test has to call `pay` as well.
 */
const order = (activity: string, id: string, gift: string) => {
  const { goodId } = row('GiftData', gift)!;
  const product = rows('RechargeData').find((one) => one.goodId === goodId)!;
  const pack = { intValue2: Number(gift), strValue: activity, strValue2: id };
  offers.set(`${id} for money`, [MsgId.C2S_1821, { intValue: product.id, ...pack }]);
};
for (const { twoID: id, condsPars } of rows('DayChargeData')) {
  const [currency, gift] = (condsPars as string[][])[0]!;
  if (currency === '0') order('mrcz', id, gift!);
  else offers.set(id, [MsgId.C2S_1086, { intValue: 3, strValue: id }]);
}
for (const { id, pid, conditionMagicPars } of [
  ...rows('OpenSvrSubActiveData'),
  ...rows('OperaSubActiveData'),
]) {
  // A pair counts as a price in real money only if its second part is also a row of `GiftData`;
  // without one the offer goes out as an ordinary purchase.
  const sold = conditionMagicPars?.find(([currency, gift]) => currency === '0' && row('GiftData', gift!));
  if (sold) order(pid, id, sold[1]!);
  else offers.set(id, [MsgId.C2S_1112, { strValue: pid, strValue2: id }]);
}
const { attr_gold, attr_bind_gold, attr_money, attr_bind_money, attr_rongyubi, attr_family_gongxian } =
  NET_ATT;
const purseOf = (role: Role) =>
  [attr_gold, attr_bind_gold, attr_money, attr_bind_money, attr_rongyubi, attr_family_gongxian].map((id) =>
    role.get(id),
  );
/** Of a red packet for the guild. */
const PORTIONS = '10';
/** Nobody is there to be called or visited, or the character is not of the guild. */
const LONELY = [325, 339, 341];

test.each(['lv30', 'lv60', 'lv80', 'sample'])('whatever %s can buy, he can use', (account) => {
  const role = enter(account);
  const { items } = role;
  const bought = new Set<string>();
  const refused: unknown[] = [];
  for (const [name, [message, request]] of offers) {
    // Emptied before each offer, so that what lies there afterwards was brought by this one. The
    // loop runs over a copy because the bag changes under it.
    for (const item of [...items.in(ItemIndex.packge)]) items.setCount(item, 0);
    role.earn({ gold: 1e5, money: 1e6, honour: 1e5 });
    role.set(attr_family_gongxian, 1e5);
    const purse = purseOf(role);
    const result = answer(role, message, request);
    const isOrdered = message === MsgId.C2S_1821 && pay();
    // An order counts as paid by what `pay` returns, anything else by a fall in at least one of
    // the six currencies. The purse must therefore be read after it is filled and before the
    // message is sent.
    const isPaid = isOrdered || purseOf(role).some((amount, i) => amount < purse[i]!);
    // Refused and charged at once is the one outcome that is never allowed; a refusal that costs
    // nothing is fine and is skipped.
    expect(typeof result === 'number' && isPaid).toBe(false);
    if (!isPaid) continue;
    for (const { id, currentIndexX, currentIndexY, realId } of [...items.in(ItemIndex.packge)]) {
      bought.add(id);
      if (!row('ItemData', id)?.useAttr) continue;
      // A minute passes between two uses, and life is set to 1 below, so that neither a recent use
      // nor full health is the reason for a refusal.
      sandbox.game.world.step(60_000);
      role.setAll([
        [NET_ATT.net_hp, 1],
        [NET_ATT.net_mp, 1],
      ]);
      const place = { intValue: currentIndexX, intValue2: currentIndexY };
      const result = answer(role, MsgId.C2S_302, { ...place, strValue: realId, strValue2: PORTIONS });
      if (typeof result === 'number' && !LONELY.includes(result)) refused.push([name, id, result]);
    }
  }
  expect(isOpen(role, 'kf_kfth')).toBe(true);
  // Without this the test would also pass if every offer were refused.
  expect(bought.size).toBeGreaterThan(40);
  expect(refused).toEqual([]);
});

const top = (table: 'WingData' | 'ZhuanShengData' | 'ShengShouLvData' | 'LunHuiLvData') =>
  rows(table).length - 1;
/**
 * The codes are written out again instead of taken from `worth`, so a changed number there is
 * noticed here.
 */
const [USED_UP, OTHER_JOB, ALL_OPEN, OVER, OWNED, HIGHEST] = [145, 148, 155, 3001, 3004, 68401];
const { attr_shengshou_star, attr_shengshou_exp } = NET_ATT;

// biome-ignore format: a table
const ends: readonly (readonly [thing: string, id: string, why: number, end: (role: Role) => void])[] = [
  ['one more pill of which three count', '221503', USED_UP, ({ growth, items }) => {
    // Two used and one in the bag make three: `neededBy` subtracts what is held from what may
    // still be used, and nothing is left.
    growth.itemUseCount.push(create(Int2StrMsg, { strValue: '221503', intValue: 2 }));
    items.add({ id: '221503', count: 1 });
  }],
  ['a pill at the last level', '221502', HIGHEST, (role) => role.set(NET_ATT.net_level, 121)],
  ['a book', '270101', HIGHEST, (role) => learn(role, '10040005')],
  ['a book for another job', '270101', OTHER_JOB, ({ main }) => Object.assign(main, { vocation: 1 })],
  ['clothes', '290103', OWNED, (role) => addFashion(role, '3002')],
  ['a feather', '251401', HIGHEST, ({ appearance }) => Object.assign(appearance, { chibangStar: top('WingData') })],
  ['what rebirth costs', '251407', HIGHEST, ({ main }) => Object.assign(main, { zsStart: top('ZhuanShengData') })],
  ['a pearl for tame beasts', '370101', HIGHEST, (role) => role.set(attr_shengshou_star, top('ShengShouLvData'))],
  ['a pearl for beasts that have enough', '251402', HIGHEST, (role) => role.set(attr_shengshou_exp, 1e6)],
  ['a coin after its shop has closed', '280302', OVER, ({ main }) => Object.assign(main, { hefuTime: 0 })],
  ['a key after its hunt', '220901', OVER, () => endOrBegin('kf_xunbao')],
];
test.each(ends)('no use for %s', (thing, id, why, end) => {
  const role = enter(`lv60 ${thing}`);
  // Checked before `end` too, which shows that the refusal comes from that change and not from how
  // the character began.
  expect(uselessTo(role, id)).toBe(null);
  end(role);
  expect(uselessTo(role, id)).toBe(why);
});

test('nobody buys more scrolls than there are closed cells, and the shop says how many', () => {
  const role = enter('lv30 buyer');
  const shopId = 'S2_220802';
  const order = (intValue: number) => answer(role, MsgId.C2S_319, { strValue: shopId, intValue });
  const left = () =>
    answer(role, MsgId.C2S_318).limitlist.find(({ itemId }: { itemId: string }) => itemId === shopId).type;
  // A scroll opens five cells, and the last may open fewer: 12 closed cells take 3 scrolls.
  const most = Math.ceil(role.closedSlots(ItemIndex.packge) / 5);
  const before = purseOf(role);
  // One too many refuses the whole order; it is not cut down to what would fit.
  expect([left(), order(most + 1)]).toEqual([most, ALL_OPEN]);
  expect(purseOf(role)).toEqual(before);
  // The scrolls are bought but not used, so the cells are still closed. What he holds already
  // counts, which brings the rest down to 0.
  expect(order(most)).toMatchObject({ strValue: shopId, intValue3: 0 });
  expect([left(), order(1)]).toEqual([0, ALL_OPEN]);
});

// biome-ignore format: a table
test.each<[growth: string, message: MsgId, request: object, end: (role: Role) => void]>([
  ['beasts', MsgId.C2S_2503, { strValue: '370101', intValue: 1, intValue2: 1 }, (role) => role.set(attr_shengshou_star, top('ShengShouLvData'))],
  ['stars of the underworld', MsgId.C2S_2292, { intValue: 3, intValue2: 1 }, ({ appearance }) => Object.assign(appearance, { mingJieStar: top('LunHuiLvData') })],
  ['constellations', MsgId.C2S_2222, {}, ({ growth }) => growth.xingxiuInfo.map((stars) => Object.assign(stars, { intValue: 10 }))],
])('what is exchanged for the growth of %s is not taken when they are grown', (growth, message, request, end) => {
  const role = enter(`sample ${growth}`);
  const held = () => [...purseOf(role), ...role.items.in(ItemIndex.packge).map(({ count }) => count)];
  // The same request has to succeed first, or a refusal later would prove nothing. What it costs
  // is gone before `before` is read.
  expect(answer(role, message, request)).not.toBeTypeOf('number');
  const before = held();
  end(role);
  expect(answer(role, message, request)).toBe(HIGHEST);
  expect(held()).toEqual(before);
});
