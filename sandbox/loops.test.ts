/** Things become others in shops, workshops and chests: however often somebody goes round, he ends up with no more. */
import { expect, test } from 'vitest';
import { ItemIndex } from '#src/data/const/items';
import { gainsOf, partsFactor } from '#src/data/sales';
import { MsgId } from '#src/net/proto/MsgId';
import { answer, begin } from './game/headless';
import { row, rows } from './tables';
import { priceOf } from './world';
import { type Goods, sortGoods } from './world/goods';

/** So much of each thing, or of money. */
type Sums = ReadonlyMap<string, number>;
/**
 * One turn of a conversion: `given` is used up and `gained` comes out. Chances are already worked
 * in as means, so counts may be fractions.
 */
interface Way {
  readonly name: string;
  readonly given: Sums;
  readonly gained: Sums;
}

/**
 * Bound and free money count as one currency, so a loop that passes from one to the other is still
 * seen. Names that are not listed here stay as they are.
 */
const CURRENCIES: Readonly<Record<string, string>> = {
  bindMoney: 'money',
  bindGold: 'gold',
  freeGold: 'gold',
};
function sumsOf(...goods: Goods[]): Sums {
  const { money, items } = sortGoods(...goods);
  const sums = new Map(items);
  for (const [name, count] of money) {
    const currency = CURRENCIES[name] ?? name;
    // Added, not set: `bindMoney` and `money` in the same goods end up under one key.
    sums.set(currency, (sums.get(currency) ?? 0) + count);
  }
  return sums;
}
const way = (name: string, given: Goods[], ...gained: Goods[]): Way => ({
  name,
  given: sumsOf(...given),
  gained: sumsOf(...gained),
});

/** With the highest rights that there are. */
const most = (right: 'addRecycle' | 'decomposeAdd') =>
  [...new Set(rows('VipData').map(({ type }) => type))].reduce((sum, ladder) => {
    // Only the best level of each type counts, and the types are added up: 0.2 at best in one and
    // 0.1 in another make 0.3. A level without the right counts as 0.
    const own = rows('VipData').filter(({ type }) => type === ladder);
    return sum + Math.max(...own.map((level) => Number(level[right] ?? 0)));
  }, 0);
const [SOLD, PARTS] = [most('addRecycle'), most('decomposeAdd')];

/** What a thing does in its owner's hands, for each choice. */
function uses({ itemId: id, useAttr, useAttrPars }: ReturnType<typeof rows<'ItemData'>>[number]): Way[] {
  const pars: readonly string[] = useAttrPars ?? [];
  const pairs = (texts: readonly string[]) => texts.map((text) => text.split(','));
  const use = (goods: Goods, price: Goods = []) => way(`use ${id}`, [[[id, 1]], price], goods);
  // Only the first entry decides. Things with any other use give no way and so stay out of the
  // reckoning.
  switch (useAttr?.[0]) {
    case 'M_LiBao':
      return [use(pairs(pars))];
    case 'M_ZiXuanXiang':
      // What stands before the first colon is dropped; each part after it is a way of its own,
      // because only one can be chosen. "x:a,1:b,2" gives one way to a single a and another to two
      // b.
      return pairs(pars[0]!.split(':').slice(1)).map((choice) => use([choice]));
    case 'M_TianJiaSpendItem':
      // The first two parameters are the currency and the amount to pay on opening; the goods
      // start at the third.
      return [use(pairs(pars.slice(2)), { [pars[0] === 'spendGold' ? 'gold' : 'money']: Number(pars[1]) })];
    case 'M_ChongZhi':
      return [use({ gold: 10 * Number(pars[0]) })];
    case 'M_FamliyLIBAOXG':
      return [use({ gold: Number(pars[0]) })];
    default:
      return [];
  }
}

/** Chance counts by its mean. */
function hunt(): Way {
  const { role } = begin();
  const [TIMES, DRAWS] = [100, 50];
  const found: [string, number][] = [];
  role.earn({ gold: 1e6 });
  const [price, , goods] = row('GlobalParsData', 'xunbaoConsume')!.value.split(',');
  for (let i = 0; i < TIMES; i++) {
    // Emptied before each round, or finds of earlier rounds would be counted again. The list is
    // copied because the loop changes the store that it reads from.
    for (const item of [...role.items.in(ItemIndex.xunBaoStoreIndex)]) role.items.setCount(item, 0);
    expect(answer(role, MsgId.C2S_2331, { intValue: DRAWS, strValue: 'kf_xunbao' })).toBeTypeOf('object');
    for (const { id, count } of role.items.in(ItemIndex.xunBaoStoreIndex))
      found.push([id, count / TIMES / DRAWS]);
  }
  return way('hunt', [{ gold: Number(price) }], [[goods!, 1]], found);
}

/** All that can be done as often as one likes. */
const ways: readonly Way[] = [
  ...rows('ShopData').map(({ shopId, itemId, itemCount, moneyType, currPrice }) =>
    way(`buy ${shopId}`, [priceOf(moneyType, currPrice)], [[itemId, itemCount]]),
  ),
  ...rows('ComposeData').map(({ id, item1, needMoney, consumeType }) =>
    way(`make ${id}`, [item1 ?? [], priceOf(consumeType, needMoney ?? 0)], [[id, 1]]),
  ),
  ...rows('EquipJinJieData').map(({ taregtEquip, needEquips, needItems, money, success }) => {
    const [material, count] = needItems as [string, string];
    // A try may fail, so material and money are divided by the chance: 3 pieces at 0.5 count as 6.
    // The piece of equipment itself is counted once, whatever the chance.
    const costs = [[[material, Number(count) / success]], { money: (money ?? 0) / success }] as const;
    return way(`improve to ${taregtEquip}`, [...costs, [[needEquips![0]!, 1]]], [[taregtEquip, 1]]);
  }),
  ...rows('DecomposeData').map(({ id, item }) => {
    const factor = partsFactor(row('EquipsData', id), PARTS);
    return way(
      `take apart ${id}`,
      [[[id, 1]]],
      (item ?? []).map(([part, n]) => [part!, Number(n) * factor]),
    );
  }),
  ...rows('RecycleData').map(({ id }) => {
    // Both sides of the way stand for a hundred pieces; the test divides by the count given and so
    // gets the worth of one.
    const gains = gainsOf([{ id, count: 100 }], (one) => row('RecycleData', one), SOLD);
    return way(
      `sell back ${id}`,
      [[[id, 100]]],
      gains.map((one) => [one.id, one.count]),
    );
  }),
  ...rows('ItemData').flatMap(({ itemId }) => {
    const essence = row('GameTuJianFenJieData', itemId)?.count;
    return essence ? way(`refine ${itemId}`, [[[itemId, 1]]], [['265101', essence]]) : [];
  }),
  ...rows('GameTuJianZhuanHuanData').flatMap(({ itemId, targetId, money, moneyRandom }) =>
    (targetId ?? []).map((key) => {
      const target = row('GameTuJianZhuanHuanData', key)!.itemId;
      // The cheaper of the two prices, as somebody looking for a profit would pay.
      return way(`change ${itemId}`, [[[itemId, 1]], { gold: Math.min(money, moneyRandom) }], [[target, 1]]);
    }),
  ),
  // In its socket, from which it can be taken.
  ...rows('GemData').flatMap(({ gemId, gemType, gemLv, needItem, count, needMoney }) => {
    // The highest level of a gem has no next row and therefore no way.
    const next = row('GemData', `${gemType}_${gemLv + 1}`);
    const costs = (needItem ?? []).map((id, i) => [id, count![i]!] as const);
    return next
      ? way(`raise ${gemId}`, [[[gemId, 1]], costs, { money: needMoney ?? 0 }], [[next.gemId, 1]])
      : [];
  }),
  // So often a day: in a guild whose shop is the cheapest.
  ...rows('Familydonateitem').map(({ count, contribute }, i) =>
    way(`help the guild ${i}`, [{ [i ? 'gold' : 'money']: count }], [['share', contribute]]),
  ),
  ...rows('FamilyShopCfg').map(({ itemId, count, money, discount }) => {
    // The lowest tenths in the list win, and 10, the full price, holds where there is no discount:
    // at 8 tenths, 100 becomes 80.
    const tenths = Math.min(10, ...(discount ?? []).map((one) => Number(one.split(':')[1])));
    return way(`order ${itemId}`, [[['share', (money * tenths) / 10]]], [[itemId, count]]);
  }),
  // Ten times a day, and twice as much for who has recharged.
  ...rows('EquipsData').flatMap(({ itemId, donate }) => {
    // What a piece brings is capped at 1000 and then doubled: 500 gives 2 × 500 / 1000 = 1, the
    // whole reward of the row. Parts are rounded up, in the player's favour.
    const share = (2 * Math.min(donate ?? 0, 1000)) / 1000;
    const rewards = row('DonateData', '1000')!.itemMsg.map(([id, count]: string[]) => [
      id!,
      Math.ceil(Number(count) * share),
    ]);
    return share ? way(`give ${itemId}`, [[[itemId, 1]]], rewards) : [];
  }),
  ...rows('ItemData').flatMap(uses),
  hunt(),
];

// Starts with a worth for money and gold alone and raises the worth of what is given until no way
// yields more than it takes. If the worths settle, no loop pays. Example: a thing that sells for
// 100 becomes worth 100; if it can be bought for 80, that way gains 20 for money alone and is
// reported.
test('nobody gains by buying, making, taking apart, opening and selling, in whatever order', () => {
  /** In ingots, for which diamonds cannot be had: the least that each thing is worth to who knows all the ways. */
  const worth = new Map([
    ['money', 1],
    ['gold', 1000],
  ]);
  const sum = (goods: Sums) => [...goods].reduce((all, [id, count]) => all + count * (worth.get(id) ?? 0), 0);
  const gains = new Set<string>();
  const ROUNDS = 60;
  // Rounds 0 to 60 may raise worths. After that a gain is only noted and `isNews` stays false, so
  // the loop ends even where a circle would push the worths up for ever.
  for (let round = 0, isNews = true; isNews; round++) {
    isNews = false;
    for (const { name, given, gained } of ways) {
      const gain = sum(gained) - sum(given);
      // Leaves out the remainders of floating-point sums, which would otherwise count as news in
      // every round.
      if (gain < 1e-6) continue;
      const thing = [...given.keys()].find((id) => id !== 'money' && id !== 'gold');
      // It costs only money, or the same things are worth more each time that somebody goes round.
      if (!thing || round > ROUNDS) gains.add(name);
      else {
        // The first thing given takes the whole gain, shared among its count: a gain of 30 from 3
        // pieces raises each by 10. Ways already passed may use this thing, hence another round.
        worth.set(thing, (worth.get(thing) ?? 0) + gain / given.get(thing)!);
        isNews = true;
      }
    }
  }
  expect([...gains]).toEqual([]);
  // With empty tables the check above would pass without having compared anything; this shows that
  // worths really spread.
  expect(worth.size).toBeGreaterThan(100);
});
