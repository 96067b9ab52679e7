/** Whatever somebody needs can be found by then, and whatever is found is worth something. */
import { expect, test } from 'vitest';
import { ItemIndex } from '#src/data/const/items';
import { type Candidate, isGrownFor } from '#src/data/needs';
import { MsgId } from '#src/net/proto/MsgId';
import { BOSSES, type Boss, bossRow, bossRows } from './bosses';
import { endOrBegin, merge } from './game/activities';
import { answer, begin } from './game/headless';
import { row, rows } from './tables';
import { PIECES, SETS } from './tables/EquipsData';
import { special } from './tables/EquipsData.special';
import { hurt } from './world/blows';
import { Drop } from './world/Drop';
import { Monster } from './world/Monster';

/**
 * Writes the whole cell as JSON, so that strings, numbers and nested arrays can be searched alike.
 * Only runs of exactly six digits count: "210001,5" gives 210001, while a longer number or an id
 * with a letter in front gives nothing. An undefined cell becomes null and yields an empty list.
 * Duplicates stay in.
 */
const idsIn = (cells: unknown): string[] => JSON.stringify(cells ?? null).match(/\b\d{6}\b/g) ?? [];

const gems = new Set(rows('GemData').map(({ gemId }) => gemId));

/** The level from which it grows, and what the steps of its ladder cost. */
const ladders: Readonly<Record<string, readonly [from: number, costs: readonly unknown[]]>> = {
  strengthening: [10, rows('StrenLvData').map(({ itemId1 }) => itemId1)],
  sockets: [30, rows('GemCellData').map((one) => [one.costItemId0, one.costItemId1, one.costItemId2])],
  gems: [30, rows('GemData').map(({ needItem }) => needItem)],
  tempering: [50, rows('EquipCuiLianData').flatMap(({ weiDu, cumd }) => (weiDu === 26 ? [cumd] : []))],
  enchanting: [80, rows('EquipCuiLianData').flatMap(({ weiDu, cumd }) => (weiDu === 33 ? [cumd] : []))],
  awakening: [63, rows('EquipShenZhuangData').flatMap(({ weiDu, cumId }) => (weiDu === 15 ? [cumId] : []))],
  ascension: [80, rows('EquipShenZhuangData').flatMap(({ weiDu, cumId }) => (weiDu === 31 ? [cumId] : []))],
  souls: [68, rows('EquipLianHunData').map(({ cumd }) => cumd)],
  improving: [50, rows('EquipJinJieData').map(({ needItems }) => needItems)],
  mount: [20, rows('ZuoQiData').map(({ needItem }) => needItem)],
  wing: [30, rows('WingData').map(({ needItem }) => needItem)],
  footprint: [46, rows('ZuJiData').map(({ needItem }) => needItem)],
  artifact: [47, rows('FaBaoData').map(({ needItem }) => needItem)],
  pet: [44, rows('LingChongData').map(({ needItem }) => needItem)],
  sword: [62, rows('FeiJianData').map(({ needItem }) => needItem)],
  rebirth: [80, rows('ZhuanShengData').map(({ needItem }) => needItem)],
  innerPower: [80, rows('NeiGongData').map(({ needItem }) => needItem)],
  cultivation: [80, rows('XiulianData').map(({ needItem }) => needItem)],
  beasts: [
    80,
    [
      row('GlobalParsData', 'shengshouExpConsume')!
        .value.split(';')
        .map((one) => one.split(',')[0]),
    ],
  ],
  body: [80, rows('YiJinFaSuiData').map(({ costItem }) => costItem)],
  crown: [80, rows('LongMianData').map(({ needItem }) => needItem)],
  spirit: [66, rows('YuanShenData').map((one) => [one.singleItem1, one.singleItem2])],
  nobility: [67, rows('FengHaoData').map(({ itemIds }) => itemIds)],
  underworld: [
    80,
    [
      ...rows('LunHuiLvData').map(({ needItem }) => needItem),
      ...rows('LunHuiJingLianLvData').map(({ itemId1 }) => itemId1),
    ],
  ],
  constellations: [70, rows('XingXiuConstData').map(({ value }) => value)],
  quickBar: [20, ['210001', '210002', '210003', '210004', '210005', '220501', '220601', '220701']],
  wardrobe: [30, rows('FashionQiangHuaData').map(({ needItems }) => needItems)],
  cards: [30, rows('GameTuJianQiangHuaData').map(({ needItemId }) => needItemId)],
};

/**
 * A map without a row or without such parameters counts as open from level 0.
 */
const entryOf = (mapId: string) => Number(row('MapPublicData', mapId)?.mapIntoRulesPars?.[0] ?? 0);
/**
 * The monster may be up to ten levels above the player, but its map must already let him in. At
 * level 30 a monster of level 40 on a map entered at 30 counts, one of level 41 does not. How
 * rarely the thing falls plays no part.
 */
const finds = (id: string, level: number) =>
  rows('MonsterData').some(
    ({ rewards, lv, mapId }) =>
      lv <= level + 10 && entryOf(mapId) <= level && rewards?.some(([item]) => item === id),
  );
/**
 * An offer without `buylv` is open to everybody. Neither price nor currency is looked at.
 */
const buys = (id: string, level: number) =>
  rows('ShopData').some(({ itemId, buylv }) => itemId === id && (buylv ?? 0) <= level);
/**
 * Only asks whether a recipe exists, not whether its ingredients can be had or from which level.
 */
const makes = (id: string): boolean => row('ComposeData', id) !== null;

test.each(Object.entries(ladders))(
  'what %s costs can be come by, and players are told how',
  (_, [from, costs]) => {
    // Gems are left out here, so no gem that a ladder costs has to be found or explained.
    const items = [...new Set(costs.flatMap(idsIn))].filter((id) => !gems.has(id));
    // Without this a renamed column would yield no ids, and both lists below would be empty for
    // the wrong reason.
    expect(items).not.toEqual([]);
    // One of the three ways is enough.
    const missing = items.filter((id) => !finds(id, from) && !buys(id, from) && !makes(id));
    // Help must come no later than the ladder: for the mount, which grows from 20, a row with
    // `minLv` 30 would be too late.
    const untold = items.filter(
      (id) => !rows('HelpData').some(({ showId, minLv }) => showId === id && minLv <= from),
    );
    // Compared together, so that one failure shows both lists.
    expect({ missing, untold }).toEqual({ missing: [], untold: [] });
  },
);

test('who is shown an offer may buy it at his level', () => {
  // Help shown from level 40 for an offer with `buylv` 50 would be listed. A `shopId` without a
  // row in `ShopData` throws, which fails the test too.
  const early = rows('HelpData').filter(
    ({ shopId, minLv }) => shopId && (row('ShopData', shopId)!.buylv ?? 0) > minLv,
  );
  expect(early.map(({ showId }) => showId)).toEqual([]);
});

test('who is sent to the bosses for something finds it there', () => {
  const promised = rows('HelpData').filter(({ getWay1 }) => getWay1?.[1]?.[1] === 'JzBossDlg');
  // Every `mainType` but 1 counts as a boss here, as it does for 首领 in the next test.
  const left = new Set(
    rows('MonsterData').flatMap(({ mainType, rewards }) =>
      mainType === 1 ? [] : (rewards ?? []).map(([id]) => id),
    ),
  );
  // Ids that begin with 35 are exempt, as they are from the check of recipes below.
  expect(
    promised
      .filter(({ showId }) => !left.has(showId) && !showId.startsWith('35'))
      .map(({ showId }) => showId),
  ).toEqual([]);
});

test('things come from where help says that they do', () => {
  /** All bosses, or a kind by the end of its name. */
  const leaves = (who: string, thing: string) =>
    rows('MonsterData').some(({ name, mainType, rewards }) => {
      // Those last two characters may stand anywhere in the monster's name. Words before them are
      // ignored, so the opening of a help sentence does no harm.
      const isMeant = who.endsWith('首领') ? mainType !== 1 : name.includes(who.slice(-2));
      return isMeant && rewards?.some(([id]) => id === thing);
    });
  const parts = new Set(rows('DecomposeData').flatMap(({ item }) => (item ?? []).map(([id]) => id)));
  const wrong = rows('HelpData').filter(({ showId: id, desc }) => {
    // Takes what stands before the first 会遗落 or 掉落 and splits it at 、 and 与, so that "甲、乙与丙掉落"
    // names three. A text without these words names nobody and passes the first check below.
    const named = /(.+?)(?:会遗落|掉落)/.exec(desc)?.[1]?.split(/[、与]/) ?? [];
    // Each check applies only when the text makes that claim, and one broken claim is enough.
    // Level 200 for `buys` lets in offers that open late, since the question is whether the shop
    // has the thing at all.
    return (
      !named.every((who) => leaves(who, id)) ||
      (/商城|换取/.test(desc) && !buys(id, 200)) ||
      (/可由.+[合炼]成/.test(desc) && !makes(id) && !id.startsWith('35')) ||
      (/分解(装备|幽冥|驯龙)/.test(desc) && !parts.has(id))
    );
  });
  expect(wrong.map(({ desc }) => desc)).toEqual([]);
});

/**
 * Ids that something takes as a cost, ingredient or condition. All gems are added whole, whether
 * or not a ladder names them.
 */
const spent = new Set([
  ...Object.values(ladders).flatMap(([, costs]) => costs.flatMap(idsIn)),
  ...idsIn(rows('ComposeData').map(({ item1 }) => item1)),
  ...idsIn(rows('GameTuJianUpLvData').map(({ needItemId }) => needItemId)),
  ...idsIn(rows('OpenSvrSubActiveData').map(({ conditionMagicPars }) => conditionMagicPars)),
  ...gems,
]);
const isOfUse = (id: string) => spent.has(id) || !!row('ItemData', id)?.canUse;

test('nothing that falls is worthless', () => {
  const things = new Set(rows('MonsterData').flatMap(({ rewards }) => (rewards ?? []).map(([id]) => id!)));
  // Equipment and currency (货币) are good in themselves, even when nothing consumes them.
  const isGood = (id: string) =>
    isOfUse(id) || row('EquipsData', id) || row('ItemData', id)?.type_str === '货币';
  expect([...things].filter((id) => !isGood(id))).toEqual([]);
});

test('what belongs to an event falls only as long as something can be had for it there', () => {
  const { role } = begin();
  merge(role);
  // Kills one monster of each row with a blow as large as its life, takes up all that has dropped
  // and returns the ids of type 活动. They are unique and sorted, so the order of falling does not
  // matter.
  const fallen = () => {
    const { map } = role;
    for (const data of rows('MonsterData')) {
      const monster = new Monster(data, role);
      map.add(monster, role);
      hurt(monster, monster.hp, role);
    }
    // Listed before any is taken, so that the loop does not run over the actors of the map while
    // they may change.
    const drops = [...map.actors.values()].flatMap((actor) => (actor instanceof Drop ? actor : []));
    for (const drop of drops) drop.take();
    const ids = new Set(drops.map(({ itemId }) => itemId));
    return [...ids].filter((id) => row('ItemData', id)?.type_str === '活动').sort();
  };
  const exchanges = ['hf_shangcheng', 'yy_xcsl_dh'];
  expect(fallen()).toEqual(['253001', '253002', '253003', '280302']);
  for (const id of exchanges) endOrBegin(id);
  // Five rounds over all monsters, each of which must bring nothing of the event.
  expect(Array.from({ length: 5 }, fallen).flat()).toEqual([]);
  for (const id of exchanges) endOrBegin(id);
});

test('the bots of the auction ask no more than shops do', () => {
  const { role, world } = begin();
  // Worth of one unit by `moneyType`. Offers in other currencies have no entry here and are
  // skipped.
  const INGOTS: Readonly<Record<number, number>> = { 1: 1, 6: 1000 };
  const dear = new Set<string>();
  // Each turn moves the clock on by 100 minutes, so 60 turns cover 100 hours.
  for (let day = 0; day < 60; day++, world.step(100 * 60_000)) {
    for (const { item, count, buyNew, sellType } of answer(role, MsgId.C2S_251, { typeList: [] }).list) {
      // Brings both currencies of the auction to the unit of `INGOTS`: 3 stays 3 with a `sellType`
      // other than 0, and becomes 3000 with 0.
      const price = buyNew * (sellType ? 1 : 1000);
      const offers = rows('ShopData').filter(
        ({ itemId, moneyType }) => itemId === item.id && INGOTS[moneyType],
      );
      // Compares for the same number of pieces. If a shop sells 10 for 50, four may cost 20 at
      // most. Every matching offer is checked, so the cheapest decides.
      for (const one of offers)
        if (price > (count * one.currPrice * INGOTS[one.moneyType]!) / one.itemCount) dear.add(one.shopId);
    }
  }
  expect([...dear]).toEqual([]);
});

test('what the bots of the auction sell can be worn, used or spent, and is not what others pay real money for', () => {
  const { role, world } = begin();
  /** Rows of `ErrorData`: used up, all is open, nothing to wear, known at its highest. */
  const NEVER = [145, 155, 157, 68401];
  // Makes an item useless, but not a piece of equipment, for which only `NEVER` and `otherIndex`
  // count.
  const OTHER_JOB = 148;
  const bought = new Set<string>();
  const useless = new Set<string>();
  for (let day = 0; day < 60; day++, world.step(100 * 60_000)) {
    for (const { id, buyNew, sellType } of answer(role, MsgId.C2S_251, { typeList: [] }).list) {
      // Empties the bag, so that the one thing found in it after the purchase is what was bought.
      for (const { id: old } of role.items.in(ItemIndex.packge)) role.take(old, role.items.count(old));
      // He gets exactly the price in the right currency before he buys.
      role.earn(sellType ? { freeMoney: buyNew } : { freeGold: buyNew });
      expect(answer(role, MsgId.C2S_253, { intValue: buyNew, strValue: id })).toBeNull();
      const [thing] = role.items.in(ItemIndex.packge);
      const { id: item, currentIndexX: intValue, currentIndexY: intValue2, realId: strValue } = thing!;
      bought.add(item);
      const piece = row('EquipsData', item);
      const said = answer(role, piece ? MsgId.C2S_303 : MsgId.C2S_302, { intValue, intValue2, strValue });
      const isGood = piece
        ? !piece.otherIndex?.includes(ItemIndex.hunhuanIndex)
        : isOfUse(item) && said !== OTHER_JOB;
      if (!isGood || NEVER.includes(said)) useless.add((piece ?? row('ItemData', item))!.name!);
    }
  }
  expect([...useless]).toEqual([]);
  // Guards against a pass that proves little because the bots offered hardly anything.
  expect(bought.size).toBeGreaterThan(200);
});

test('somebody who has grown as far as one can may wear and use everything', () => {
  const top = (stars: readonly number[]) => Math.max(...stars);
  // `zsLevel` is a tenth of the highest star, so 120 would give 12. `starsOf` gives the same top
  // value whatever it is asked for, from the last two digits of `lvid`: 305 stands for 5.
  const best: Candidate = {
    job: 0,
    level: top(rows('PlayerLvData').map(({ lv }) => lv)),
    zsLevel: top(rows('ZhuanShengData').map(({ star }) => star)) / 10,
    mingJieStar: top(rows('LunHuiLvData').map(({ star }) => star)),
    beastStars: top(rows('ShengShouLvData').map(({ star }) => star)),
    starsOf: () => top(rows('XingXiuLvData').map(({ lvid }) => lvid % 100)),
  };
  const things = [...rows('EquipsData'), ...rows('ItemData')];
  expect(things.filter((thing) => !isGrownFor(thing, best)).map(({ name }) => name)).toEqual([]);
});

test('each piece of a set can be found before the next set is worn', () => {
  const missing = SETS.slice(2).flatMap(({ id, needLv }, i) => {
    // `i` counts from the third set, so `i + 3` is the one after the current. The last has no
    // successor and gets 200. `SETS` must be in order of level for this.
    const end = SETS[i + 3]?.needLv ?? 200;
    // Monsters up to four levels above the next set's level still count: with 60 those up to 64.
    const found = new Set(
      rows('MonsterData').flatMap(({ lv, rewards }) =>
        lv < end + 5 ? (rewards ?? []).map(([one]) => one) : [],
      ),
    );
    // Pieces bound to a job are not asked for.
    const places = PIECES.filter((piece) => !('job' in piece));
    return places.flatMap(({ no }) => (found.has(`E${id}${no}`) ? [] : [`E${id}${no} ${needLv}`]));
  });
  expect(missing).toEqual([]);
});

test('some boss leaves each piece of the sets that teach and strengthen, and the first of those that are improved', () => {
  const left = new Set(rows('MonsterData').flatMap(({ rewards }) => (rewards ?? []).map(([id]) => id)));
  const first = rows('EquipsData').filter(({ itemId }) => /^([PYML]1|X0)\d\d$/.test(itemId));
  // Fails when the pattern no longer matches the ids, instead of letting an empty list pass.
  expect(first).toHaveLength(58);
  const missing = [...special, ...first].filter(({ itemId }) => !left.has(itemId));
  expect(missing.map(({ name }) => name)).toEqual([]);
});

test('one more boss changes nothing about the others', () => {
  // A copy, because the next line changes `BOSSES` itself.
  const others = [...BOSSES];
  // The extra boss stays in `BOSSES`, so a test placed after this one would meet it. At the front
  // it shifts the index of all others, which would show in any row that depends on its position.
  (BOSSES as Boss[]).unshift({ ...others[0]!, id: '2299' });
  expect(others.map((boss) => bossRow(boss))).toEqual(bossRows);
});
