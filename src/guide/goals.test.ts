/** On the sandbox, whose day is half over: a reward waits, the first one was taken. */
import { expect, test } from 'vitest';
import { startSandbox } from '../../sandbox/server';
import { enter, me, step } from '../../tests/client';
import { until } from '../../tests/network';
import { Button, sceneRoot } from '../engine';
import { click, settle } from '../engine/headless';
import { ItemManager } from '../items/ItemManager';
import { part, textsOn } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { MubiaoView } from './MubiaoView';
import { TishengManager } from './TishengManager';

// Takes the player's way from the prompt button through the list to MubiaoView and its reward
// button.
test('a reward of the day is taken once; then neither dot nor prompt speak of it', async () => {
  const sandbox = await startSandbox({ alive: false });
  enter(sandbox.url, 'lv80');
  await until(me, step);
  const isLit = () => RedPointManager.getInstance().isLit(RedPointId.huoyuedu);
  const isOffered = () => TishengManager.instance.tishengMap.has('so_huoyuedu');
  await until(isLit, step);
  // There is no wait here, so the prompt has to be listed by the time the dot is lit.
  expect(isOffered()).toBe(true);

  const prompts = [...TishengManager.instance.tishengMap.values()];
  // Every prompt on offer needs a title and a command; comparing with an empty list names the ones
  // that lack either.
  expect(prompts.filter(({ title, cmd }) => !title || !cmd?.length)).toEqual([]);

  const { node: main } = LayerManager.instance.getDialogByName('MainUI')!;
  click(part(main, 'btn_tisheng'));
  await settle();
  const list = part(LayerManager.instance.FrontLayer, 'tishengListNode');
  const shown = list.findBelow(List)[0]!;
  // The row is found by its title, since its place depends on what else is on offer.
  const at = shown.dataList.findIndex(({ title }) => title === '领取活跃奖励');
  shown.scrollTo(at);
  step();
  click(shown.getItemByListId(at)!);
  expect(list.active).toBe(false);
  await until(() => sceneRoot.findBelow(MubiaoView)[0], step);
  const page = sceneRoot.findBelow(MubiaoView)[0]!.node;
  const texts = () => textsOn(page);
  // The boxes come with an answer after the view has opened. The texts are compared whole, so
  // '已领取' does not count as '领取'.
  await until(() => texts().includes('领取'), step);
  expect(texts()).toEqual(expect.arrayContaining(['当前进度：50/100', '76/200', '10']));
  // GoalBoxRow switches btnGet off unless its box is open, so exactly one may be left.
  const buttons = page.findBelow(Button).filter(({ node }) => node.activeInTree && node.name === 'btnGet');
  expect(buttons).toHaveLength(1);
  const stones = () => ItemManager.getAllItemCountById('243003');
  const before = stones();
  click(buttons[0]!.node);
  // The second click comes before any answer could be awaited; the count of stones below must
  // still rise by 5 once.
  click(buttons[0]!.node);
  await until(() => !isLit(), step);
  expect(isOffered()).toBe(false);
  expect(stones()).toBe(before + 5);
  // One box had been taken before, the other is the one just claimed.
  expect(texts().filter((text) => text === '已领取')).toHaveLength(2);
  expect(texts()).not.toContain('领取');
  await sandbox.close();
});
