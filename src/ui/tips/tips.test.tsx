/*
 * Drives tooltips through a headless engine: two cells get data, pointer or finger act on them,
 * and the text on the tooltip layer is compared. Time passes only through step, and settle lets
 * panels load, so a test needs both before a hovered tooltip can be read. The panel's size is
 * shared between the tests and changed by some of them. Further tests cover the choice of an
 * item's panel, its window and panels that fail to load.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Box, Txt } from '#theme';
import { tables } from '../../../tests/tables';
import { DialogName } from '../../data/DialogName';
import { assets, errors, escapeRich, Node, type Point, prefabSources, screen } from '../../engine';
import { click, finger, hover, press, release, settle, step } from '../../engine/headless';
import { PlatformManager } from '../../platform/PlatformManager';
import { BaseView } from '../BaseView';
import { startWindows, textsOn } from '../headless';
import type { LayerManager } from '../LayerManager';
import { itemPanel } from './itemPanel';
import { TipsComp } from './TipsComp';
import { TipsManager } from './TipsManager';
import { TIPS_TYPE, TOUCH_TYPE } from './tipsTypes';

/** The panel of an item, as large as the tests want it. */
const size = { width: 300, height: 400 };
/**
 * Reads size when it is rendered, so a test must change size before the panel is first loaded.
 */
const ItemPanel = () => (
  <node {...size}>
    <BaseView />
    <Txt text="物品" />
    <Box name="node" {...size} />
  </node>
);

let windows: LayerManager;
let cells: [Node, Node];

function start(width = 1920, height = 910): void {
  windows = startWindows({ 'tips/ItemTipsUI': ItemPanel }, { width, height });
  // Cells 60 wide and 100 apart leave a gap of 40, so the pointer is never on both.
  cells = [0, 1].map((i) => {
    const cell = new Node(`cell${i}`);
    cell.setSize(60, 60);
    cell.x = i * 100;
    cell.parent = windows.CenterLayer;
    return cell;
  }) as [Node, Node];
}
beforeEach(() => {
  start();
  // One item for each way through itemPanel: plain, granting with known effects, granting without
  // any, special, and worn though no equipment. Equipment comes from the second table.
  tables({
    ItemData: `
      itemId | name   | typeMain | typeTwo | useAttr
      string | string | int      | int     | array;
      1001   | 药     | 1
      1002   | 称号卡 | 29       |         | x;M_TianJiaChengHao;M_TianJiaShiZhuang
      1003   | 礼包   | 29       |         | x
      1004   | 令牌   | 34
      1005   | 玉佩   | 1        | 2622`,
    EquipsData: 'itemId | name | typeMain\nstring | string | int\na1 | 剑 | 2',
  });
});
afterEach(() => {
  TipsManager.destroy();
  PlatformManager.isMobileGame = false;
});

/**
 * A panel waiting for its delay already lies on the layer, at x -10000. The filter leaves it out,
 * so only what the player could see is joined.
 */
const tip = () =>
  windows.TipsLayer.children
    .filter((node) => node.x > -5000)
    .flatMap(textsOn)
    .join();

test('a text shows once the pointer rests, and goes with the pointer or with what it tells about', async () => {
  // Looks like markup and a placeholder on purpose: escaped, it has to come out letter for letter.
  const name = "<on click='x'>\"p{0}";
  cells[0].addComponent(TipsComp).setData(escapeRich(name));
  cells[1].addComponent(TipsComp).setData('二');
  hover(cells[0]);
  await settle();
  step(0.3);
  expect(tip()).toBe(name);
  hover(cells[1]);
  // Short of the 0.3 seconds: the panel is laid out but still out of sight.
  step(0.2);
  expect(tip()).toBe('');
  // Leaving stops the delay, so even a full second later nothing appears.
  hover({ x: 5, y: 5 });
  step(1);
  expect(tip()).toBe('');
  hover(cells[1]);
  step(0.4);
  press(cells[1]);
  expect(tip()).toBe('');
  hover(cells[0]);
  step(0.4);
  // The destroyed cell unregisters itself; the one entry left belongs to the other cell.
  cells[0].destroy();
  step();
  expect([tip(), TipsManager.instance._tipsDataMap.size]).toEqual(['', 1]);
});

test('a text that changes under the pointer changes in its tooltip, and still goes', async () => {
  const tips = cells[0].addComponent(TipsComp);
  tips.setData('10秒');
  hover(cells[0]);
  await settle();
  step(0.4);
  // Registering again while the panel is up shows the new text at once, without a second delay.
  tips.setData('9秒');
  expect(tip()).toBe('9秒');
  hover({ x: 5, y: 5 });
  expect(tip()).toBe('');
  // This cell was never registered, so the call returns before it touches anything.
  TipsManager.showTips(cells[1], { x: 900, y: 400 });
  tips.setData(null);
  hover(cells[0]);
  step(0.4);
  expect(tip()).toBe('');
});

test('what can be done with a thing stays on its tooltip until it tells of another one', async () => {
  const tips = cells[0].addComponent(TipsComp);
  tips.setData({ content: '命格' });
  // Changes only what is shown. What the owner gave stays as it was and is what the next setData
  // is compared with.
  TipsManager.showTips(cells[0], { x: 900, y: 400 }, { content: '命格，吞噬' });
  await settle();
  // Equal in content to what was given before, though another object, so the shown text with its
  // addition is kept.
  tips.setData({ content: '命格' });
  expect(tip()).toBe('命格，吞噬');
  tips.setData({ content: '丹药' });
  expect(tip()).toBe('丹药');
});

test('on a phone the buttons of a thing stay while there is less of it, and go with it', async () => {
  PlatformManager.isMobileGame = true;
  const tips = cells[0].addComponent(TipsComp);
  const show = (realId: string, count: number) =>
    tips.setData({ id: '1001', realId, count }, TIPS_TYPE.ITEM_TIPS);
  show('a', 2);
  click(cells[0], finger);
  await settle();
  step(0.4);
  // Only the count differs and realId is the same, so the panel is filled again and stays.
  show('a', 1);
  expect(tip()).toBe('物品');
  // The id is still 1001, but realId names another thing. The panel has buttons, so it goes
  // instead of passing to that thing.
  show('b', 1);
  expect(tip()).toBe('');
});

test('what lies inside something else has its own text', async () => {
  TipsManager.registerTips(cells[0], '外');
  cells[1].parent = cells[0];
  cells[1].setPosition(0, 0);
  TipsManager.registerTips(cells[1], '内');
  hover(cells[1]);
  await settle();
  // Still over both cells. Both texts share one panel and the outer cell may hear the movement
  // too; the uid kept on the panel tells whose it is.
  hover({ x: 965, y: 460 });
  step(0.4);
  expect(tip()).toBe('内');
});

test('the next game has tooltips of its own', async () => {
  for (let game = 0; game < 2; game++) {
    // Starts twice within one test, without the clean-up of afterEach between, and tip reads the
    // newest layer only.
    start();
    TipsManager.registerTips(cells[0], `第${game}次`);
    hover(cells[0]);
    await settle();
    step(0.4);
    expect(tip()).toBe(`第${game}次`);
  }
});

// The first two panels fit beside the pointer. The third takes more than half the width, so it is
// held within the edges, and the fourth is wider than the screen.
test.each([
  [1920, 910, 300, 400],
  [1334, 750, 640, 700],
  [1000, 600, 990, 590],
  [800, 1400, 1200, 300],
])('on a screen of %d by %d a panel of %d by %d stays inside at every edge', async (...sizes) => {
  start(sizes[0], sizes[1]);
  Object.assign(size, { width: sizes[2], height: sizes[3] });
  TipsManager.registerTips(cells[0], { id: '1001' }, TIPS_TYPE.ITEM_TIPS);
  // Nine places: the corners, the middles of the edges and the centre.
  const places: Point[] = [0, 0.5, 1].flatMap((x) =>
    [0, 0.5, 1].map((y) => ({ x: x * screen.width, y: y * screen.height })),
  );
  for (const place of places) {
    TipsManager.showTips(cells[0], place);
    await settle();
    const { x, y, width, height } = windows.TipsLayer.children[0]!.children[0]!.getBoundingBoxToWorld();
    // The panel is expected at nine tenths of its own size: 300 by 400 becomes 270 by 360.
    expect([width, height]).toEqual([size.width * 0.9, size.height * 0.9]);
    const over = [-x, x + width - screen.width, -y, y + height - screen.height];
    // A panel too wide is centred and hangs over equally: 1200 becomes 1080, which on a screen of
    // 800 leaves 140 on either side.
    const tooWide = (width - screen.width) / 2;
    expect(Math.max(...over)).toBeLessThanOrEqual(Math.max(tooWide, 0) + 1e-6);
  }
});

const gestures = {
  press,
  release,
  tap: click,
  // Describes the thing anew in the middle of a gesture, as owners do. The type is left out and so
  // stays that of items.
  renew: (cell: Node, _how: unknown) => cell.getComponent(TipsComp)!.setData({ id: '1001' }),
};

// Numbers are seconds that pass between the acts. A long press needs a full second, and a renewal
// must neither lose the release that ends it nor the first of two taps.
test.each<[touch: TOUCH_TYPE, acts: (keyof typeof gestures | number)[], shows: boolean]>([
  [TOUCH_TYPE.click, ['tap'], true],
  [TOUCH_TYPE.no, ['tap'], false],
  [TOUCH_TYPE.longPress, ['press', 1.1], true],
  [TOUCH_TYPE.longPress, ['press', 0.9, 'release'], false],
  [TOUCH_TYPE.longPress, ['press', 0.3, 'renew', 'release', 0.7], false],
  [TOUCH_TYPE.doubleClick, ['tap', 0.1, 'renew', 'tap'], true],
  [TOUCH_TYPE.doubleClick, ['tap', 0.4, 'tap'], false],
])('on the phone, with touch type %d, %j shows it: %s', async (touch, acts, shows) => {
  PlatformManager.isMobileGame = true;
  const tips = cells[0].addComponent(TipsComp);
  // Has to come before setData, because the gesture is chosen when the node is registered.
  tips.touchType = touch;
  tips.setData({ id: '1001' }, TIPS_TYPE.ITEM_TIPS);
  // The gesture is unchanged, so the cell must not start listening a second time.
  tips.setData({ id: '1001' });
  TipsManager.registerTips(cells[1], '文字');
  for (const act of acts) {
    if (typeof act === 'number') step(act);
    else gestures[act](cells[0], finger);
  }
  // Covers the 0.3 seconds of delay after the gesture. The panel may load only afterwards and is
  // then placed on arrival.
  step(0.7);
  await settle();
  expect(tip()).toBe(shows ? '物品' : '');
  if (!shows) return;
  // It has buttons; a text has none and goes.
  click({ x: 5, y: 5 }, finger);
  expect(tip()).toBe('物品');
  // Showing another node's tooltip hides the previous one, even a panel with buttons.
  click(cells[1], finger);
  await settle();
  step(0.4);
  expect(tip()).toBe('文字');
  click({ x: 5, y: 5 }, finger);
  expect(tip()).toBe('');
});

// Item 1002 has two known effects: the tooltip takes the first, the window the last. Item 1003 has
// none that is known and falls back to the plain panel.
test.each([
  ['1001', DialogName.ItemTips, DialogName.ItemTips],
  ['1002', DialogName.TitleTips, DialogName.FashionTips],
  ['1003', DialogName.ItemTips, DialogName.ItemTips],
  ['1004', DialogName.ItemSpecialTips, DialogName.ItemSpecialTips],
  ['1005', DialogName.EquipTips, DialogName.EquipTips],
  ['a1', DialogName.EquipTips, DialogName.EquipTips],
  ['9999', null, null],
])('item %s is described by %s, in a window by %s', (id, panel, inWindow) => {
  expect([itemPanel(id), itemPanel(id, true)]).toEqual([panel, inWindow]);
});

test('an item in a window of its own is closed by a press beside it; an unknown one opens none', async () => {
  // The test of the edges leaves its last size, 1200 by 300, in the shared object.
  Object.assign(size, { width: 300, height: 400 });
  TipsManager.showTipsDlg({ id: '1001' });
  await settle();
  click({ x: 960, y: 455 });
  expect(windows.isOpened(DialogName.TipsDlg)).toBe(true);
  click({ x: 5, y: 5 });
  expect(windows.isOpened(DialogName.TipsDlg)).toBe(false);
  TipsManager.showTipsDlg({ id: '9999' });
  await settle();
  expect([windows.isOpened(DialogName.TipsDlg), windows.lockNode.active]).toEqual([false, false]);
});

test('an item whose panel does not load leaves the game uncovered after the next press', async () => {
  errors.throwing = false;
  // Without its source the panel cannot be loaded anew; start registers it again before the next
  // test.
  prefabSources.delete('prefab/tips/ItemTipsUI');
  assets.releaseUnused();
  TipsManager.showTipsDlg({ id: '1001' });
  await settle();
  // There is no area to measure against, so even a press in the middle closes the window.
  click({ x: 960, y: 455 });
  expect(windows.lockNode.active).toBe(false);
});

test('a panel that did not load is asked for again at the next showing', async () => {
  errors.throwing = false;
  const path = 'prefab/tips/ItemTipsUI';
  const source = prefabSources.get(path)!;
  prefabSources.delete(path);
  assets.releaseUnused();
  TipsManager.registerTips(cells[0], { id: '1001' }, TIPS_TYPE.ITEM_TIPS);
  const shown = async () => {
    TipsManager.showTips(cells[0], { x: 900, y: 400 });
    await settle();
    return tip();
  };
  expect(await shown()).toBe('');
  // The holder of the failed panel is still known to the manager, so this second showing goes
  // through the same one.
  prefabSources.set(path, source);
  expect(await shown()).toBe('物品');
});
