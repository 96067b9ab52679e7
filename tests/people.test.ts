/** Two players in two windows, one with a mouse and one with a finger. */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openGame } from './harness';
import { press, see, WINDOW } from './players';

const PHONE = { width: 844, height: 390 };

async function play(account: string, phone: boolean) {
  // Nobody looks at the pictures.
  const query = phone ? 'tools=unseen&mobile=1' : 'tools=unseen';
  const { page, errors } = await openGame(query, { viewport: phone ? PHONE : WINDOW });
  await fill(page, '任意名称', account);
  await press(page, '进入游戏');
  await page.evaluate(() => window.game.entered);
  return { page, errors };
}

async function fill(page: Page, field: string, text: string): Promise<void> {
  await press(page, field);
  await page.keyboard.type(text);
}

test('two strangers talk, become friends and a team, and meet in a guild', async () => {
  const [wu, ling] = await Promise.all([play('lv81', false), play('lv82mage', true)]);
  const [mouse, finger] = [wu.page, ling.page];

  for (const key of ['Enter', '有人吗', 'Enter'])
    await (key === 'Enter' ? mouse.keyboard.press(key) : mouse.keyboard.type(key));
  // The strip of the latest lines opens the chat, where the name stands again.
  await press(finger, '有人吗');
  await see(finger, '发 送');
  await press(finger, '【lv81】');
  await press(finger, '加为好友');
  await press(mouse, '友');
  // Somebody else may have asked, too.
  for (const row of ['lv82mage', '同意']) await see(mouse, row);
  while (await mouse.evaluate(() => window.game.find('同意'))) {
    await press(mouse, '同意');
    await mouse.waitForTimeout(300);
  }
  await press(mouse, 'btnClose');

  await press(finger, '【lv81】');
  await see(finger, '删除好友');
  await press(finger, '组 队');
  await see(mouse, '队伍人数(2/5)');

  await mouse.keyboard.press('g');
  await press(mouse, '创建帮会');
  await press(mouse, '购买');
  await press(mouse, 'btnBuy');
  await see(mouse, '建会令(1/1)');
  await fill(mouse, '最多7个字', '青丘会');
  await press(mouse, '创建');
  await see(mouse, '编辑公告');

  await press(finger, '帮会');
  await press(finger, '加入帮会');
  await see(finger, '青丘会');
  await press(finger, '加 入');
  await see(finger, '帮会动态');
  await see(mouse, '2/25');
  expect([...wu.errors, ...ling.errors]).toEqual([]);
});
