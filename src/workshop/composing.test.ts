/*
 * Checks prices, possible amounts and the listing of recipes against small tables. Each test
 * starts with a new item manager, new login data and 2900 money; fill then puts things in the bag
 * or on the body.
 */
import { beforeEach, expect, test } from 'vitest';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ItemIndex } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { create } from '../net/message';
import { ItemMsg } from '../net/proto/messages';
import { checkComposability, mostOf, priceOf, RecipeTree, recipeOf } from './composing';

const { packge: BAG, renhun: WORN } = ItemIndex;
/**
 * Replaces what the container held, so a call without things empties it.
 */
const fill = (weidu: number, ...things: [id: string, count: number][]) =>
  ItemManager.getInstance().initItemInfo({
    weidu,
    itemList: things.map(([id, count], i) =>
      create(ItemMsg, { id, realId: `${weidu}-${i}`, count, currentIndexX: weidu, currentIndexY: i }),
    ),
  });
const set = (id: NET_ATT, value: number) => GlobalData.playerData.netData.setValue(id, value);
const recipe = (id: string) => recipeOf(id)!;

beforeEach(() => {
  ItemManager.destroyInstance();
  GlobalData.startLogin();
  tables({
    EquipsData: `
      itemId | itemLv
      string | number
      W1 | 1
      W5 | 5
      W9 | 9`,
    ComposeData: `
      id | isShow | sortIndex | subSortIndex | index | conditions | params | closeEquipLv | targetIndex | item1 | equipIndex | needMoney | consumeType
      string | number | number | number | number | array; | array;, | numbers; | numbers; | array;, | numbers; | number | number
      W5 | 1 | 1 | 1 | 1 | openlv | 0 | ${WORN};0;5 | ${WORN};0 | W1,2 | ${WORN};-1 | 1000 | 1
      P1 | 1 | 1 | 1 | 2 |         |             |            |            | 101,2 |            |      | 1
      P2 | 1 | 0 | 1 | 2 |         |             |            |            | 101,2 |            |      | 1`,
  });
  set(NET_ATT.attr_money, 2900);
});

// 0.157 is 15.7 percent and counts as 15, which leaves 850 of 1000. 0.29 has to count as 29 and
// not 28, although the product with 100 falls just short.
test.each([
  [0.157, 850],
  [0.29, 710],
  [0, 1000],
])('a discount of %d counts in whole percents', (share, price) => {
  set(NET_ATT.hechengXH, share);
  expect(priceOf(recipe('W5'), 1)).toBe(price);
});

test('materials in the bag and on the body add up; nothing is made for a place that has as good', () => {
  fill(BAG, ['W1', 3]);
  fill(WORN, ['W1', 1]);
  // Four W1 at two apiece allow 2, and 2900 money at 1000 would allow 2.9. Once W5 is worn, three
  // W1 allow 1, but the product's level 5 does not exceed the worn 5.
  expect([mostOf(recipe('W5')), checkComposability(recipe('W5'))]).toEqual([2, true]);
  fill(WORN, ['W5', 1]);
  expect([mostOf(recipe('W5')), checkComposability(recipe('W5'))]).toEqual([1, false]);
});

test('what was listed stays listed; what is closed by better equipment stays closed while that is off', () => {
  const shown = (tree: RecipeTree) =>
    tree.build().flatMap(({ groups }) => groups.flatMap(({ rows }) => rows.map(({ id }) => id)));
  fill(BAG);
  fill(WORN, ['W1', 1]);
  const early = new RecipeTree();
  // P2 is missing because its sortIndex is 0.
  expect(shown(early)).toEqual(['W5', 'P1']);
  fill(WORN, ['W9', 1]);
  const late = new RecipeTree();
  expect([shown(early), shown(late)]).toEqual([['W5', 'P1'], ['P1']]);
  // The place is empty now, yet the late tree remembers level 9, which is above the 5 allowed. A
  // new tree would list W5 here.
  fill(WORN);
  expect([shown(early), shown(late)]).toEqual([['W5', 'P1'], ['P1']]);
});
