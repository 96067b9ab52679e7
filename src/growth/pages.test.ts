/** On the sandbox: the pages on which a character grows. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import type { Role } from '../../sandbox/world';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { click, isReached, step as pass } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { SettingToggle } from '../settings/SettingToggle';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { NumberStepper } from '../ui/NumberStepper';
import { LadderView } from './LadderView';

/**
 * Both are set once and shared by all tests, so what an earlier test raises, wears or spends is
 * still so in the later ones.
 */
let sandbox: Sandbox;
let role: Role;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  // The role is the sandbox's own record. The tests read results from it to see what the server
  // has stored, not just what the client shows.
  role = sandbox.game.account('lv80').roles[0]!;
  // The first try never fails.
  role.main.yiJinFaSuiList = [];
  enter(sandbox.url, 'lv80');
  await until(me, step);
});
afterAll(() => sandbox.close());

/**
 * A window can hold several ladder pages, of which the shown one is active up through its parents.
 * If none is active, find yields undefined and reading its node throws, which fails the test at
 * once.
 */
const pageOf = (window: { node: Parameters<typeof part>[0] }) =>
  window.node.findBelow(LadderView).find(({ node }) => node.activeInTree)!.node;

// Each row carries a function, not a number, because the step is read twice, before the press and
// after it. The body's list was emptied above, so its missing first entry counts as 0 and one step
// makes it 1.
test.each<[what: string, window: string, tab: number, step: () => number]>([
  ['a mount', 'WaiGuanDlg', 0, () => role.appearance.zuoQiStar],
  ['wings', 'WaiGuanDlg', 1, () => role.appearance.chibangStar],
  ['footprints', 'WaiGuanDlg', 2, () => role.appearance.zujiStar],
  ['an artifact', 'WaiGuanDlg', 3, () => role.appearance.faBaoStar],
  ['a pet', 'WaiGuanDlg', 4, () => role.appearance.lingChongStar],
  ['a flying sword', 'WaiGuanDlg', 5, () => role.appearance.feijianStar],
  ['holy beasts', 'ZhuanShengDlg', 3, () => role.get(NET_ATT.attr_shengshou_star)],
  ['the spirit', 'YuanShenDlg', 0, () => role.main.yuanshenlv],
  ['nobility', 'YuanShenDlg', 1, () => role.main.fenghaolv],
  ['the body', 'YinJinFaSuiDlg', 0, () => role.main.yiJinFaSuiList[0]?.intValue2 ?? 0],
])('%s: a press pays for a step, and the page shows the next one', async (_what, name, tab, now) => {
  // The step and the texts must be read before the press, since the comparison below rests on
  // both.
  const window = await open(name, tab);
  const page = pageOf(window);
  const texts = () => textsOn(part(page, 'attributes')).join();
  const [before, shown] = [now(), texts()];
  pass(0.5);
  const button = part(page, 'btnRise');
  // What offers itself may lie over it for a while.
  await until(() => isReached(button), step);
  // The server's answer comes later, so the changed attribute texts serve as the sign that it has
  // arrived and been drawn. Only then is the role's step compared, and it must have grown by
  // exactly one.
  click(button);
  await until(() => texts() !== shown, step);
  expect(now()).toBe(before + 1);
  LayerManager.instance.closeDlg(name);
});

// At the start the page must stand on the worn look, or the first expectation fails. The level is
// taken from the role and the look's number from the client, so both sides are checked.
test('an older look is worn again, until the next star', async () => {
  const window = await open('WaiGuanDlg', 1);
  const page = pageOf(window);
  const wings = () => GlobalData.playerData.getNetNumber(NET_ATT.net_wing_res);
  const { chibangHuanHuaLevel: level } = role.appearance;
  const look = wings();
  const isShown = (name: string) => part(page, name).active;
  expect([isShown('btnWear'), isShown('worn')]).toEqual([false, true]);
  // One press goes back one level, so from level 3 two presses lead to level 1. There btnPrev must
  // be gone, as the page goes no lower than the first level that has a look.
  for (let i = 1; i < level; i++) click(part(page, 'btnPrev'));
  expect([isShown('btnWear'), isShown('worn'), isShown('btnPrev')]).toEqual([true, false, false]);
  click(part(page, 'btnWear'));
  await until(() => isShown('worn'), step);
  // Level 1 is now worn on the server, and its look has a smaller number than the one worn before.
  expect([role.appearance.chibangHuanHuaLevel, wings() < look]).toEqual([1, true]);
  // A new star puts on the look of the level it belongs to. The old look and level return here
  // only while that star is still within the same level.
  click(part(page, 'btnRise'));
  await until(() => wings() === look, step);
  expect(role.appearance.chibangHuanHuaLevel).toBe(level);
});

// The page opens at the level reached and is turned back until btnPrev vanishes. Wearing a look
// redraws only the choice, so the page stays on its level and the loop can go on from there.
test.each([0, 1, 2, 3, 4])('every look that page %i of them offers can be worn', async (tab) => {
  const page = pageOf(await open('WaiGuanDlg', tab));
  while (part(page, 'btnPrev').active) {
    click(part(page, 'btnPrev'));
    pass(0.5);
    // A look that is worn already offers no button, and the wait below then ends without a
    // request.
    if (part(page, 'btnWear').active) click(part(page, 'btnWear'));
    await until(() => part(page, 'worn').active, step);
  }
});

// Page 4 is used because its line has an option for paying with diamonds, which not all lines
// have.
test('what diamonds pay for stands beside the button, as long as something is missing', async () => {
  const page = pageOf(await open('WaiGuanDlg', 4));
  const price = part(page, 'missing');
  // Both materials are taken away completely on the server, and the client must have heard of it
  // before the price is looked at. With the option still off the price stays hidden even though
  // everything is missing.
  for (const id of ['251604', '280601']) role.take(id, role.items.count(id));
  await until(() => !ItemManager.getAllItemCountById('251604'), step);
  expect(price.active).toBe(false);
  click(page.findBelow(SettingToggle)[0]!.node);
  expect(price.active).toBe(true);
  // The sum is the run of digits that ends the price's text. The press must lower the diamonds by
  // just this sum.
  const sum = Number(/\d+$/.exec(textsOn(price).join(''))![0]);
  const before = GlobalData.playerData.allGold;
  click(part(page, 'btnRise'));
  await until(() => GlobalData.playerData.allGold < before, step);
  expect(before - GlobalData.playerData.allGold).toBe(sum);
  // With the materials back nothing is left to pay in diamonds, so the price hides again although
  // the option is still on.
  role.give('251604', 999);
  role.give('280601', 999);
  await until(() => !price.active, step);
});

test('pearls from the bag bring what taming costs, for diamonds twice as much', async () => {
  const taming = () => role.get(NET_ATT.attr_shengshou_exp);
  const before = taming();
  const held = role.items.count('370101');
  // The gain that one pearl must bring, by the button pressed.
  for (const [button, gain] of [
    ['btnFree', 100],
    ['btnMultiplied', 200],
  ] as const) {
    // Read anew in each round, so that the second gain does not include the first.
    const from = taming();
    ItemManager.useItemById('370101');
    await until(() => LayerManager.instance.getDialogByName('XunShouZhuPop'), step);
    const { node } = LayerManager.instance.getDialogByName('XunShouZhuPop')!;
    // One pearl for each round, so the gains can be compared with those of a single pearl.
    part(node, 'NumberStepper').getComponent(NumberStepper)!.value = 1;
    click(part(node, button));
    await until(() => !LayerManager.instance.getDialogByName('XunShouZhuPop'), step);
    expect(taming() - from).toBe(gain);
  }
  // Over both rounds, 100 and 200 make 300, for two pearls.
  expect([taming() - before, held - role.items.count('370101')]).toEqual([300, 2]);
});
