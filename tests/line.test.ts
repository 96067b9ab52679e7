/** The game in a real page, on a line that is lost or hangs. */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, inject, test } from 'vitest';
import { openGame } from './harness';
import { click, createRole, inGame, logIn, WINDOW } from './players';
import { type Relay, startRelay } from './relay';

let line: Relay;
beforeAll(async () => {
  line = await startRelay(inject('game'));
});
afterAll(() => line.close());
beforeEach(() => Object.assign(line, { cut: false, silent: false }));

/** Presses there until the page says so, or until it is another one. */
async function press(page: Page, x: number, y: number, text?: string): Promise<void> {
  await page.evaluate(() => void Object.assign(window, { old: true }));
  const isDone = () =>
    text ? page.getByText(text).isVisible() : page.evaluate(() => !('old' in window)).catch(() => true);
  await expect
    .poll(async () => {
      await click(page, x, y);
      return isDone();
    })
    .toBe(true);
}

test('a player without a line is not left alone with the browser, and hanging loads do not keep him', async () => {
  await createRole('test-l', '断线客');
  const { page } = await openGame('', { viewport: WINDOW }, `${line.url}/`);
  await inGame(page, () => logIn(page, 'test-l'));
  await page.evaluate(() => window.game.rest());
  line.cut = true;
  await press(page, 960, 525, '网络连接已断开');
  line.cut = false;
  await page.waitForFunction(() => !('old' in window) && window.game?.ready.then(() => true));

  // More files than the browser has lines to a server.
  line.silent = /subres/;
  await logIn(page, 'test-l');
  await press(page, 960, 886);
  line.silent = false;
  await page.waitForFunction(() => window.game?.ready.then(() => true));
});

test('a start that hangs is told, and can be tried again', async () => {
  const { page } = await openGame('', { viewport: WINDOW }, `${line.url}/`);
  await page.clock.install();
  line.silent = /GET \S+\.js /;
  await page.reload({ waitUntil: 'commit' });
  const again = page.locator('#cover button');
  await again.waitFor({ state: 'attached' });
  expect(await again.isVisible()).toBe(false);
  await page.clock.fastForward(61_000);
  // A line that is lost meanwhile keeps the page.
  line.cut = true;
  for (let i = 0; i < 2; i++) {
    await again.click();
    await again.waitFor();
  }
  line.cut = false;
  line.silent = /GET \S*sheets\.json/;
  // A busy machine may be too late for one try; time is skipped only when the program is there.
  await expect
    .poll(async () => {
      if (await again.isVisible()) await again.click();
      return page.evaluate(() => 'game' in window).catch(() => false);
    })
    .toBe(true);

  const notice = page.getByRole('dialog');
  await expect
    .poll(async () => {
      await page.clock.fastForward(11_000).catch(() => {});
      return notice.isVisible();
    })
    .toBe(true);
  expect(await notice.innerText()).toContain('加载失败，请检查网络后重试');
  line.silent = false;
  await notice.getByRole('button').click();
  await page.waitForFunction(() => window.game?.ready.then(() => true));
});
