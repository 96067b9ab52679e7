/*
 * Checks the item cell and the two cost displays without a screen. Before each test a new canvas,
 * a fresh login and small tables are set up, and `show` puts a piece of JSX on that canvas. The
 * tests then call `init` or send simulated taps, move the clock on with `step`, and read back
 * texts, active flags and logged calls.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Item, ItemCost, MoneyCost } from '#theme';
import { tables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { instantiate, type Node, Prefab } from '../engine';
import { click, press, release, startHeadless, step } from '../engine/headless';
import type { JSX } from '../engine/jsx/jsx-runtime';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { textsOn } from './headless';
import { ItemCell } from './ItemCell';
import { ItemConsume } from './ItemConsume';
import { MoneyConsume } from './MoneyConsume';
import { TipsManager } from './tips/TipsManager';
import { UIEffectComp } from './UIEffectComp';

let canvas: Node;
function show(content: () => JSX.Element): Node {
  const node = instantiate(new Prefab('Page', content));
  node.parent = canvas;
  return node;
}

beforeEach(() => {
  canvas = startHeadless();
  GlobalData.startLogin();
  tables({
    ItemData:
      'itemId | name | quality | iconCount | iconEffect | borderEffect\nstring | string | number | string | number | number\n101 | 药 | 1 | | |\n102 | 箱 | 1 | 5级 | |\n103 | 珠 | 1 | | 7 | 9',
    EquipsData:
      'itemId | name | quality | needZSLv | iconRight\nstring | string | number | number | string\nW1 | 剑 | 1 | 5 |\nW2 | 剑 | 1 | 5 | 7z',
  });
});

// A count is written from two upwards and shortened from 100,000: 99,999 stays, 100,000 becomes
// 10万. W1 makes its corner from level 5 as "5z", which is shown as 5转. Item 999 has no row and
// still shows its count.
test.each([
  ['a single thing has no count', { id: '101', count: 1 }, []],
  ['a stack', { id: '101', count: 99_999 }, ['99999']],
  ['a large stack', { id: '101', count: 100_000 }, ['10万']],
  ['a corner of its own', { id: '102', count: 3 }, ['5级', '3']],
  ['the rebirth level of equipment', { id: 'W1', count: 1 }, ['5转']],
  ['a corner goes before the rebirth level', { id: 'W2', count: 1 }, ['7转']],
  ['something unknown', { id: '999', count: 2 }, ['2']],
])('%s', (_name, data, texts) => {
  const node = show(() => <Item />);
  const cell = node.getComponent(ItemCell)!;
  // Nothing of what it showed before may stay.
  cell.init({ id: '102', count: 77 });
  cell.init(data);
  expect(textsOn(node)).toEqual(texts);
  // Nor in a list whose row is empty by now.
  cell._draw(null as never, () => cell.init(null));
  expect(textsOn(node)).toEqual([]);
});

// When `isBinded` is given it decides, also as 0. Without it a thing is bound if it has no
// `realId` and no "_" in its id.
test.each([
  [{ id: '101', count: 1 }, true],
  [{ id: '_101', count: 1 }, false],
  [{ id: '101', count: 1, realId: 'r', isBinded: 0 }, false],
  [{ id: '101', count: 1, realId: 'r', isBinded: 1 }, true],
])('%o is bound: %o', (data, isBound) => {
  const node = show(() => <Item />);
  node.getComponent(ItemCell)!.init(data);
  expect(node.getChild('iconBinded')!.active).toBe(isBound);
});

test('the frame of the chosen one lies around it, and goes with what is shown', () => {
  const node = show(() => <Item size={60} />);
  const cell = node.getComponent(ItemCell)!;
  cell.init({ id: '101', count: 3 });
  cell.setSelected(true);
  step(0);
  const frame = node.getChild('selectBg')!;
  expect([frame.active, frame.x, frame.y, frame.width, frame.height]).toEqual([true, 0, 0, 72, 72]);
  // `init` hides the frame with the other parts, so whoever shows another thing has to select the
  // cell again. The node itself stays and is only switched off.
  cell.init({ id: '102', count: 1 });
  expect(frame.active).toBe(false);
});

test('one tap, two taps, and a finger that moved are three things', () => {
  const node = show(() => <Item />);
  const cell = node.getComponent(ItemCell)!;
  const log: string[] = [];
  cell.init({ id: '101', count: 1 });
  cell.registerHandler(
    () => log.push('one'),
    () => log.push('two'),
  );
  // The wait for a second tap ends between 0.2 and 0.4 seconds: the first step leaves the log
  // empty, and the second brings "one" before the next two taps begin a new count.
  click(node);
  step(0.2);
  expect(log).toEqual([]);
  step(0.2);
  click(node);
  click(node);
  step(0.4);
  expect(log).toEqual(['one', 'two']);
  press(node);
  release({ x: node.x + 966, y: node.y + 455 });
  step(0.4);
  expect(log).toEqual(['one', 'two']);
  GlobalConfig.isCtrlDown = true;
  click(node);
  GlobalConfig.isCtrlDown = false;
  // With Ctrl the handler runs within the tap, so no step is needed. `splice` also takes the entry
  // out again, which leaves two for the last comparison.
  expect(log.splice(2)).toEqual(['one']);
  cell.setOption({ doubleAble: false });
  click(node);
  expect(log).toEqual(['one', 'two', 'one']);
});

test('a thing that comes as another record is the same: its effects go on, and a second tap belongs to the first', () => {
  const played: number[] = [];
  const before = UIEffectComp.framesOf;
  UIEffectComp.framesOf = (id) => {
    played.push(id);
    return null;
  };
  const node = show(() => <Item />);
  const cell = node.getComponent(ItemCell)!;
  const log: string[] = [];
  // Makes a new object at each call, so `init` cannot return early as for the very same one;
  // `realId` tells whether the thing has changed.
  const bring = (realId: string, count: number) => cell.init({ id: '103', realId, count, isBinded: 0 });
  bring('a', 2);
  cell.registerHandler(
    () => log.push('one'),
    () => log.push('two'),
  );
  click(node);
  bring('a', 3);
  click(node);
  step(0.4);
  expect([played, log, textsOn(node)]).toEqual([[7, 9], ['two'], ['3']]);
  // Another one of its kind.
  click(node);
  // The first tap is dropped together with its wait, so the next one counts as a single tap.
  // Effects 7 and 9 are not played again, because the ids are the same as before.
  bring('b', 3);
  click(node);
  step(0.4);
  expect([played, log]).toEqual([
    [7, 9],
    ['two', 'one'],
  ]);
  cell.init({ id: '101', count: 1 });
  expect(node.findBelow(UIEffectComp)).toEqual([]);
  UIEffectComp.framesOf = before;
});

test('a place of a list that has become empty tells of nothing', () => {
  const node = show(() => <Item />);
  const cell = node.getComponent(ItemCell)!;
  // The first pass registers a tooltip under the node's uid; the second has to withdraw it.
  for (const data of [{ id: '101', count: 1 }, null]) cell._draw(data as never, () => cell.init(data));
  expect(TipsManager.instance._tipsDataMap.has(node.uid)).toBe(false);
});

test('costs follow the bag and the purse', () => {
  let owned = 3;
  fillRoom('items', { getAllItemCountById: () => owned });
  const item = show(() => <ItemCost />);
  item.getComponent(ItemConsume)!.init('101', 5, { showAdd: true });
  expect([textsOn(item).join(''), item.getChild('btnAdd')!.active]).toEqual(['3 / 5', true]);
  owned = 5;
  // The bag already holds 5, but a change of 102 does not concern this cost, so the old 3 stays
  // until 101 is named.
  EventCenter.instance.emit(EventType.ITEM_CHANGE, { 102: { itemId: '102', posX: 1, action: 2 } });
  expect(textsOn(item).join('')).toBe('3 / 5');
  EventCenter.instance.emit(EventType.ITEM_CHANGE, { 101: { itemId: '101', posX: 1, action: 3 } });
  expect([textsOn(item).join(''), item.getChild('btnAdd')!.active]).toEqual(['5 / 5', false]);

  const money = show(() => <MoneyCost />);
  money.getComponent(MoneyConsume)!.init(20_000);
  expect(textsOn(money).join('')).toBe('0 / 2万');
  GlobalData.playerData.netData.setValue(NET_ATT.attr_money, 15_000);
  EventCenter.instance.emit(
    EventType.ATTR_CHANGE,
    new Map([[NET_ATT.attr_money, { newValue: 15_000, oldValue: 0 }]]),
  );
  // Money is shortened earlier than the count in a cell: 15,000 becomes 1.5万 here, while a cell
  // writes 99,999 out.
  expect(textsOn(money).join('')).toBe('1.5万 / 2万');
  vi.restoreAllMocks();
});
