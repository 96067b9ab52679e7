/** On the sandbox: what is worn there is seen on the map. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type Sandbox, startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { EditBox, type Node, sceneRoot } from '../engine';
import { click, step as pass, type } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { PlayerAttribute } from '../net/proto/messages';
import { open, part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { attributeLines } from './attributeRows';
import { Wardrobe } from './Wardrobe';

/**
 * One server and one player serve all the tests, which run in order: what an earlier test puts on,
 * uses up or renames is still so in the later ones.
 */
let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  // Nothing can be read from the player before he stands on the map, and the helpers below rely on
  // that.
  await until(me, step);
});
afterAll(() => sandbox.close());

/**
 * Reads the thing on the map and not the player's own data, so a change counts only once it is
 * visible there.
 */
const seen = (id: NET_ATT) => me()!.getData().getNumber(id);
const names = (window: Node) =>
  part(part(window, 'rightList'), 'content').children.map((row) => textsOn(part(row, 'name'))[0]);
/** A button that asks the server rests for half a second. */
const press = (window: Node, name: string) => {
  // Time has to pass before the click, or a button pressed just before would still be resting.
  pass(0.5);
  click(part(window, name));
};
const shown = (window: Node) => textsOn(part(window, 'txtName'))[0];

// The windows are opened with a number, a string and, in later tests, an object, so these forms of
// the parameter are covered as well.
test('clothes are put on and taken off, and the weapon stays', async () => {
  const { node } = await open('ClothespressDlg', 1);
  click(part(node, 'wearBtn'));
  await until(() => seen(NET_ATT.net_weapon) === 1201, step);
  const { node: clothes } = await open('ClothespressDlg', '0');
  // His own first; what only few may have stays secret.
  expect(names(clothes)).toEqual(['赤霞华裳', '云岚仙衣', '金乌羽衣', '绛月舞衣', '太初神衣']);
  const before = seen(NET_ATT.net_cloth);
  pass(0.5);
  // Three clicks with no time between them: the clothes must still end up on, not be toggled off
  // again.
  for (let i = 0; i < 3; i++) click(part(clothes, 'wearBtn'));
  await until(() => [1042, 1142].includes(seen(NET_ATT.net_cloth)), step);
  expect(seen(NET_ATT.net_weapon)).toBe(1201);
  // The same button puts on and takes off. Its label shows that the window has caught up, so the
  // next press means taking off.
  await until(() => textsOn(part(clothes, 'wearBtn'))[0] === '卸下', step);
  press(clothes, 'wearBtn');
  await until(() => seen(NET_ATT.net_cloth) === before, step);
});

test('an item makes new clothes his own while the wardrobe is open', async () => {
  const { node } = await open('ClothespressDlg', { tab: 0 });
  ItemManager.useItemById('290101');
  await until(() => Wardrobe.levelOf('3001') === 1, step);
  // The level is known before the list is drawn anew; one more step lets the open window follow.
  step();
  expect(names(node)[1]).toBe('云岚仙衣');
});

test('the title that the player looks at stays the same while it is taken off and on', async () => {
  const { node } = await open('ClothespressDlg', { tab: 2 });
  // Taken from the player's data, while shown reads the window: the two must be able to differ, as
  // the chosen title stays in view when none is worn.
  const title = () => GlobalData.playerData.getNetString(NET_ATT.net_title);
  expect([shown(node), title()]).toEqual(['初入青丘', '1001']);
  press(node, 'wearBtn');
  await until(() => title() === '', step);
  step();
  // It stands elsewhere in the list now.
  expect([shown(node), names(node)[0] === '初入青丘']).toEqual(['初入青丘', false]);
  press(node, 'wearBtn');
  await until(() => title() === '1001', step);
});

test('a card brings a new name, unless somebody has it', async () => {
  ItemManager.useItemById('223001');
  const window = () => LayerManager.instance.getDialogByName('ChangeNameDlg')?.node;
  await until(window, step);
  const input = part(window()!, 'input').getComponent(EditBox)!;
  type(input, '听雨');
  click(part(window()!, 'btnOk'));
  await until(() => textsOn(sceneRoot).includes('该名字已被使用，请换一个'), step);
  // The spaces around the name are meant: the name that arrives must be without them. The refused
  // attempt has left the window open, so the same field is used again.
  input.string = ' 墨白 ';
  press(window()!, 'btnOk');
  // The window closes once the name is accepted, which makes its absence the sign to wait for.
  await until(() => !window(), step);
  expect([GlobalData.playerData.realName, ItemManager.getAllItemCountById('223001')]).toEqual(['墨白', 0]);
});

test('a step of strength is paid for, shown and no longer offered without material', async () => {
  const isLit = () => RedPointManager.getInstance().isLit(RedPointId.huanwu);
  await until(isLit, step);
  const { node } = await open('FashionQiangHuaDlg', Wardrobe.looksOf(1)[0]);
  const silk = () => ItemManager.getAllItemCountById('251408');
  // Each level is awaited before the next press, so four steps are paid for one by one, from level
  // 1 to 5.
  for (const level of [2, 3, 4, 5]) {
    press(node, 'btnUp');
    await until(() => Wardrobe.levelOf('2001') === level, step);
    step();
  }
  expect([silk(), textsOn(part(node, 'txtRight0'))]).toEqual([10, ['5级']]);
  // Taking material away must put out the dot that was lit at the start, without any further step
  // of strength.
  ItemManager.sendDelItem(ItemManager.getItemInfoById('251408')!, 5);
  await until(() => !isLit(), step);
});

test('who looks at him sees what he sees himself', async () => {
  // Hides the helper of the same name within this test. The answer comes later, so the test waits
  // until it is filled.
  let seen: PlayerAttribute | undefined;
  NetClient.ask(MsgId.C2S_11, { strValue: '1', strValue2: GlobalData.selfId }, ({ attr }) => {
    seen = attr!;
  });
  await until(() => seen, step);
  // Both calls get the same job, so they keep the same rows and can be compared line by line. The
  // first is left out: it holds the full life for oneself, but the current life for others.
  const { job } = GlobalData.playerData;
  // Of others one sees the life that is left.
  expect(attributeLines(job, seen!).slice(1)).toEqual(attributeLines(job, null).slice(1));
});
