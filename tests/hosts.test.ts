/** One road through each host that may surround the game, on the page that plays them. */
import type { Page } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { openGame } from './harness';
import { spotOf } from './players';

/** The page with that host, and the game in it. */
async function play(host: string, account: string) {
  const { page, errors } = await openGame('', { viewport: { width: 1340, height: 560 } });
  await page.evaluate(() => {
    localStorage.notice_ver = '1';
    // Whoever is new in the game hall may leave without a question.
    localStorage.loginCount = '2';
  });
  await page.goto(`${inject('game')}hosts/?host=${host}&as=${account}`);
  return { page, errors };
}

/** Its first scene stands. */
const ready = (page: Page) =>
  page.waitForFunction(() => (frames[0] as Window | undefined)?.game?.ready.then(() => true));
/** The player stands in the world. */
const enters = (page: Page) =>
  page.waitForFunction(() => (frames[0] as Window | undefined)?.game?.entered.then(() => true));
/** Something in the game, by its name or its text, as soon as it can be pressed. */
async function press(page: Page, name: string) {
  await page.locator('iframe').click({ position: await spotOf(page.frames()[1]!, name) });
}
/** What the host was told, the last first. */
const hears = (page: Page, text: RegExp) => expect.poll(() => page.locator('ol').innerText()).toMatch(text);

test('an app updates the game, lets the player in, sells, and ends', async () => {
  const { page, errors } = await play('app', 'lv30');
  await page.selectOption('#update', 'a broken file');
  await ready(page);
  await press(page, 'agreeToggle');
  await press(page, 'btnEnter');
  // Files are asked for more than once: the new version must not come to the aid of the broken one.
  await spotOf(page.frames()[1]!, '重试');
  await page.selectOption('#update', 'a new version');
  await press(page, '重试');
  await hears(page, /^logout {"isCB":0}/);

  // It has started anew with the new version.
  await hears(page, /^login\s+init/);
  await ready(page);
  await press(page, 'btnEnter');
  await enters(page);
  await page.click('text=Buy a gift');
  await hears(page, /operator {"paid":true}/);
  await page.click('text=Back key');
  await hears(page, /^The player has left the game/);
  expect(errors).toEqual([]);
});

test('a mini game logs in, is hidden and shown, and pays inside its app', async () => {
  const { page, errors } = await play('mini%20game', 'lv31');
  await ready(page);
  await press(page, 'btnEnter');
  await enters(page);
  await page.click('text=To the background');
  await page.click('text=Back in the game');
  await page.click('text=Buy a gift');
  await hears(page, /operator {"paid":true}/);
  expect(errors).toEqual([]);
});

test('the game hall sells, and who leaves from there is asked first', async () => {
  const { page, errors } = await play('game%20hall', 'lv33');
  await ready(page);
  await press(page, 'btnEnter');
  await enters(page);
  await page.click('text=Buy a gift');
  await hears(page, /operator {"paid":true}/);
  await page.click('text=Close the game');
  await page.evaluate(() => (frames[0] as Window).game.rest());
  await press(page, '退出游戏');
  await hears(page, /^The player has left the game/);
  expect(errors).toEqual([]);
});

test('portals open their pay window around the game, or a page of theirs inside', async () => {
  const { page, errors } = await play('portal', 'lv32');
  await enters(page);
  await page.click('text=Buy a gift');
  await hears(page, /operator {"paid":true}/);

  await page.click('text=portal with a pay page');
  await enters(page);
  await page.click('text=Buy a gift');
  const shop = page.frameLocator('iframe').frameLocator('iframe');
  // However small the game is, the page has the room for which its portal made it.
  expect(await shop.locator('body').evaluate(() => [innerWidth, innerHeight])).toEqual([660, 430]);
  await shop.locator('button').first().click();
  // The game takes the page away once it is paid.
  await expect.poll(() => shop.locator('button').count()).toBe(0);
  // And the keys, which went there with the press, are the game's again.
  await page.keyboard.press('b');
  await spotOf(page.frames()[1]!, 'BagDlg/btnClose');
  expect(errors).toEqual([]);
});
