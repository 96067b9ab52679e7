/** On the sandbox: what is made, taken apart and sold there is what the player saw. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import type { Node } from '../engine';
import { click, settle } from '../engine/headless';
import type { BagDlg } from '../items/BagDlg';
import { HBManager } from '../items/HBManager';
import { ItemManager } from '../items/ItemManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { NumberStepper } from '../ui/NumberStepper';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';

const count = ItemManager.getAllItemCountById;
const isLit = (id: RedPointId) => RedPointManager.getInstance().isLit(id);
let sandbox: Awaited<ReturnType<typeof startSandbox>>;

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'sample');
  await until(me, step);
  await until(() => ItemManager.getRealItems().length > 0, step);
});
afterAll(() => sandbox.close());

/** The row of a list in which a text stands. */
const rowWith = (list: Node, text: string) =>
  list.getComponent(List)!.listContent.find((row) => textsOn(row).includes(text))!;

test('what is composed stays chosen with its count, and the dots follow the materials', async () => {
  const window = await open('ComposeDlg', { tab: '0', itemId: '261002' });
  const page = part(window.node, 'rightNode');
  const stepper = page.findBelow(NumberStepper)[0]!;
  expect(textsOn(page).slice(0, 2)).toEqual(['二级红宝石', '7/3']);
  expect(isLit(RedPointId.hecheng)).toBe(true);
  stepper.onMaxClick();
  expect(stepper.value).toBe(2);
  stepper.value = 1;
  click(part(page, 'composeBtn'));
  // A second press on a slow line makes nothing more.
  click(part(page, 'composeBtn'));
  await until(() => count('261002') === 1, step);
  expect([count('261001'), stepper.value, stepper.maxValue]).toEqual([4, 1, 1]);
  expect(textsOn(page).slice(0, 2)).toEqual(['二级红宝石', '4/3']);
  LayerManager.instance.closeDlg('ComposeDlg');
});

test('after a thing is taken apart no other one stands in its place', async () => {
  const window = await open('ComposeDlg', { tab: 1, itemId: 'E8041' });
  const list = part(window.node, 'itemList').getComponent(List)!;
  expect(list.selectedData.itemId).toBe('E8041');
  const before = list.numItems;
  click(part(window.node, 'decomposeBtn'));
  await until(() => count('E8041') === 0, step);
  await settle();
  expect([list.numItems, list.selectedData]).toEqual([before - 1, null]);
  expect(part(window.node, 'detail').active).toBe(false);
  click(part(window.node, 'decomposeBtn'));
  await settle();
  expect(list.numItems).toBe(before - 1);
  LayerManager.instance.closeDlg('ComposeDlg');
});

test('the marks in the bag decide what is sold; what is unticked by item or by hand is not', async () => {
  // Else what is worth a red packet would be spared.
  SetManager.setConfig(UserConfigConst.prioritizeRecyclingHB, 0);
  const window = await open('RecyleDlg');
  const bag = LayerManager.instance.getDialogByName('BagDlg') as BagDlg;
  const marked = () => [...bag.getSelectedItems().values()].map(({ id }) => id);
  expect(marked()).toEqual([]);
  const list = part(window.node, 'list');
  click(part(rowWith(list, '太初装备'), 'Toggle'));
  const [first, second] = marked();
  expect(marked()).toHaveLength(2);
  const gains = part(window.node, 'rewardBox').getComponent(List)!;
  expect(gains.dataList).toEqual([
    { id: '280001', count: 4400 },
    { id: '280201', count: 80 },
  ]);

  click(part(rowWith(list, '太初装备'), 'txt').parent!);
  const entries = part(window.node, 'subList');
  click(part(rowWith(entries, ItemManager.getItemName(first!)), 'Toggle'));
  expect(marked()).toEqual([second]);
  const money = GlobalData.playerData.bindMoney;
  click(part(window.node, 'btnRecyle'));
  await until(() => count(second!) === 0, step);
  await until(() => GlobalData.playerData.bindMoney === money + 2200, step);
  expect(count(first!)).toBe(1);
  await settle();
  expect(textsOn(LayerManager.instance.getDialogByName('RecyleSuccessDlg')!.node)).toContain('绑定元宝x2200');
  LayerManager.instance.closeDlg('RecyleSuccessDlg');
  LayerManager.instance.closeDlg('BagDlg');
  expect(LayerManager.instance.isOpened('RecyleDlg')).toBe(false);
});

test('a piece is bought back once, and counts as a red packet no more', async () => {
  const window = await open('HBRecycleDlg');
  expect(HBManager.checkIsHBEquip('E8011')).toBe(true);
  const paid = GlobalData.playerData.getNetNumber(NET_ATT.attr_ZRMB);
  const list = part(window.node, 'rightList');
  click(part(rowWith(list, '绛月战甲'), 'buyBackBtn'));
  await until(() => GlobalData.playerData.getNetNumber(NET_ATT.attr_ZRMB) === paid + 9, step);
  await until(() => HBManager.ownClaims({ id: '8011' } as never) === 1, step);
  expect([HBManager.getHBRecycleStatus('8011'), count('E8011')]).toEqual([false, 0]);
  expect(textsOn(rowWith(list, '绛月战甲'))).toContain('已领取');
});
