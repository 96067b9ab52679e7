/** One road through each host that may surround the game, on the page that plays them. */
import type { Frame, Page } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { openGame } from './harness';

const VIEW = { width: 1340, height: 560 };

/** The page with that host, and the game in it. */
async function play(host: string, account: string): Promise<{ page: Page; errors: string[] }> {
  const { page, errors } = await openGame('', { viewport: VIEW });
  await page.evaluate(() => {
    localStorage.notice_ver = '1';
  });
  await page.goto(`${inject('game')}hosts/?host=${host}&as=${account}`);
  return { page, errors };
}

const game = (page: Page): Frame => page.frames().find((frame) => frame.url().includes('/hosts/frame.html'))!;
/** Its first scene stands. */
const ready = (page: Page) =>
  page.waitForFunction(() => (frames[0] as Window | undefined)?.game?.ready.then(() => true));
/** The player stands in the world. */
const enters = async (page: Page) => {
  await page.waitForFunction(() => (frames[0] as Window | undefined)?.game);
  await game(page).evaluate(() => window.game.entered);
};
const log = (page: Page) => page.locator('ol').innerText();

async function buys(page: Page, pay = async () => {}): Promise<void> {
  const paid = page.waitForResponse((reply) => reply.url().includes('/portal/paid'));
  await page.click('text=Buy a gift');
  await pay();
  expect(await (await paid).json()).toEqual({ paid: true });
}

test('an app updates the game, lets the player in, sells, and ends', async () => {
  const { page, errors } = await play('app', 'lv30');
  await page.selectOption('#update', 'a broken file');
  await ready(page);
  await page.mouse.click(744, 502);
  const broken = page.waitForResponse((reply) => reply.url().endsWith('/main.txt'));
  await page.mouse.click(840, 462);
  await broken;
  // Five seconds are for reading what went wrong.
  await page.waitForTimeout(6000);
  await page.selectOption('#update', 'a new version');
  await page.mouse.click(840, 324);
  await expect.poll(() => log(page)).toMatch(/login[\s\S]*logout {"isCB":0}/);

  // It has started anew with the new version.
  await ready(page);
  await page.mouse.click(840, 462);
  await enters(page);
  await buys(page);
  await page.click('text=Back key');
  await expect.poll(() => log(page)).toMatch(/^The player has left the game/);
  expect(errors).toEqual([]);
});

test('a mini game logs in, is hidden and shown, and pays inside its app', async () => {
  const { page, errors } = await play('mini%20game', 'lv31');
  await ready(page);
  await page.mouse.click(840, 462);
  await enters(page);
  await page.click('text=To the background');
  await page.click('text=Back in the game');
  await buys(page);
  expect(errors).toEqual([]);
});

test('portals open their pay window around the game, or a page of theirs inside', async () => {
  const { page, errors } = await play('portal', 'lv32');
  await enters(page);
  await buys(page);
  await page.click('text=portal with a pay page');
  await enters(page);
  const shop = page.frameLocator('iframe').frameLocator('iframe');
  await buys(page, () => shop.locator('button').click());
  await expect.poll(() => shop.locator('button').count()).toBe(0);
  expect(errors).toEqual([]);
});
