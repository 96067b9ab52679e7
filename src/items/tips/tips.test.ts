/*
 * Checks the tooltip sections of equipment against small tables written out below. Before each
 * test the item manager is dropped and the tables are set anew; a test then puts levels into the
 * player data or items into a container and compares what the section builders return. Most
 * comparisons go through `text`, which removes the markup, so colours are not covered by them.
 */
import { beforeEach, expect, test } from 'vitest';
import { tables } from '../../../tests/tables';
import { ItemIndex } from '../../data/const/items';
import { GlobalData } from '../../data/player/GlobalData';
import { create, type Plain } from '../../net/message';
import { IdxIntListMsg, ItemMsg } from '../../net/proto/messages';
import { startWindows } from '../../ui/headless';
import { ItemManager } from '../ItemManager';
import { flags, origin } from './describe';
import { baseAttributes, placeSections } from './equipSections';
import { suitSections } from './suits';

/**
 * Line breaks become "|" before the other tags go; the other way round, the lines would run
 * together.
 */
const text = (markup: string) => markup.replace(/<br\/>/g, '|').replace(/<[^>]+>/g, '');
const item = (id: string, slot: number, more: Plain<ItemMsg> = {}) =>
  create(ItemMsg, {
    id,
    realId: id,
    count: 1,
    currentIndexX: ItemIndex.renhun,
    currentIndexY: slot,
    ...more,
  });
const equip = (id: string) => ItemManager.getEquipConfigById(id)!;
/**
 * Gives places 0 and 1 of the one container the same level, which suffices for the sword and the
 * clothes.
 */
const grow = (level: number) => [create(IdxIntListMsg, { weidu: ItemIndex.renhun, lvs: [level, level] })];

beforeEach(() => {
  startWindows();
  // Otherwise items that one test put into a container would still be worn in the next.
  ItemManager.destroyInstance();
  GlobalData.startLogin();
  tables({
    ItemAttData: `
      id | name | isPercent
      string | string | number
      hp | 生命 |
      def | 防御 |
      pAttackValue | 攻击 |`,
    EquipsData: `
      itemId | name | quality | typeMain | itemLv | putSpace | otherIndex | mainAttr_0 | mainAttr_0Pars
      string | string | number | number | number | number | numbers; | string | array;
      W1 | 剑 | 1 | 0 | 5 | 0 | 15 | pAttackValue | 10,20
      C1 | 衣 | 1 | 0 | 5 | 1 | 15 | hp | 7
      C2 | 袍 | 1 | 0 | 4 | 1 | 15 | hp | 7`,
    EquipLianHunData: `
      key | id | part | weiDu | magic | magicPars
      string | number | number | numbers; | array; | array;
      a | 3 | 1 | 15 | def | 9
      b | 3 | 0 | 15;27 | publicAttackValue;def | 1,2#5,5#9,9;4`,
    StrenPlaceData: 'place | attributeId\\nstring | array;\\n0 | hp'.replaceAll('\\n', '\n'),
    StrenLvData: 'level | part0\nstring | array;\n2 | 30',
    EquipSuitData: `
      id | weiDu | name | equips | suitcount1 | suitcount2 | magic | magicPars | eightMagic | eightMagicPars
      string | number | string | array; | number | number | array; | array; | array; | array;
      1 | 15 | 九州 | W1;C1 | 1 | 2 | hp | 5 | def | 6`,
  });
});

test('refining adds to what a worn piece gives, in the attack of the job and as lines of their own', () => {
  GlobalData.playerData.jinglianList = grow(3);
  const worn = item('W1', 0);
  // Level 3 at place 0 finds row b. The first attack pair, 1,2, turns 10,20 into 11,22; def 4 is
  // not among the sword's attributes and gets its own line.
  const section = baseAttributes(equip('W1'), worn, ItemIndex.renhun);
  expect([section.subtitle, text(section.text)]).toEqual([
    '炼魂3级',
    '攻击：11-22  攻击+1-2|防御：4  防御+4',
  ]);
  // The level is still in the player data, but without a place it must not be applied.
  expect(text(baseAttributes(equip('W1'), worn, null).text)).toBe('攻击：10-20');
});

test('the level of a place shows only on what is worn there', () => {
  GlobalData.playerData.strenList = grow(2);
  expect(
    placeSections(equip('W1'), ItemIndex.renhun).map((s) => [s.title, s.subtitle, text(s.text)]),
  ).toEqual([['[强化属性]', '(强化+2级)', '生命：30']]);
  // The levels belong to the container, so the same sword in another one shows none.
  expect(placeSections(equip('W1'), ItemIndex.packge)).toEqual([]);
});

test('a set counts what is worn and good enough, tier by tier', () => {
  // A function, because the set has to be counted again after the container is refilled. Null
  // leads to the set, not to the awakening of the worn place.
  const suit = () => suitSections(equip('W1'), null).map((s) => text(s.text));
  ItemManager.getInstance().initItemInfo({
    weidu: ItemIndex.renhun,
    itemList: [item('W1', 0), item('C2', 1)],
  });
  // C2 lies in the slot of C1 but has level 4 against 5, so only the sword counts: enough for the
  // first tier, not for the second.
  expect(suit()).toEqual(['剑    衣|九州(1/1)|生命：5|九州(1/2)|防御：6']);
  ItemManager.getInstance().initItemInfo({
    weidu: ItemIndex.renhun,
    itemList: [item('W1', 0), item('C1', 1)],
  });
  // Now two count. The first tier still says 1/1, since its number is capped, and the second is
  // reached.
  expect(suit()).toEqual(['剑    衣|九州(1/1)|生命：5|九州(2/2)|防御：6']);
});

test('what somebody shows in the chat is not said to be bound, nor free', () => {
  expect(text(flags({ id: 'W1' }))).toContain('已绑定');
  // No item of the player has this realId, so neither word about binding or auction may appear.
  expect(text(flags({ id: 'W1', realId: 'his' }))).not.toMatch(/绑定|拍卖/);
});

test('a hostile name stays a name', () => {
  const { text: markup } = origin({ id: 'W1', mapIdString: '1', monsterNameString: '<on click="x">虎</on>' });
  // Looks at the raw markup, as `text` would strip the tag and the test could not fail.
  expect(markup).not.toContain('<on');
});
