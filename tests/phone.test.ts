/** What a phone does to a page: it is held upright, and its keyboard takes half of the screen. */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { openGame } from './harness';
import { see } from './players';

const LONG = 844;
const SHORT = 390;
const options = { hasTouch: true, isMobile: true };

/** Where the field that one types into ends on the screen. */
const endOfField = (page: Page) =>
  page.evaluate(() => document.querySelector('input.edit')!.getBoundingClientRect().bottom);

test('held upright, the game lies on its side and is pressed where it is seen', async () => {
  const { page } = await openGame('mobile=1', { viewport: { width: SHORT, height: LONG }, ...options });
  const { x, y } = await see(page, '任意名称');
  await page.touchscreen.tap(SHORT - y, x);
  await page.keyboard.type('abc');
  // Enter would lead into the game.
  await page.keyboard.press('Escape');
  await see(page, 'abc');
});

test('the field above the keyboard is seen, and the game stays as large as it was', async () => {
  const { page } = await openGame('mobile=1', { viewport: { width: LONG, height: SHORT }, ...options });
  const before = await see(page, '进入游戏');
  const { x, y } = await see(page, '任意名称');
  await page.touchscreen.tap(x, y);
  const room = 180;
  await page.setViewportSize({ width: LONG, height: room });
  await expect.poll(() => endOfField(page)).toBeLessThan(room);
  expect(await see(page, '进入游戏')).toEqual(before);

  // A press beside the field ends the typing, and must find its button where it began.
  const moved = page.evaluate(() => {
    const canvas = document.querySelector('canvas')!;
    const top = () => canvas.getBoundingClientRect().top;
    const start = top();
    return new Promise((resolve) => canvas.addEventListener('pointerup', () => resolve(top() - start)));
  });
  await page.touchscreen.tap(10, 10);
  expect(await moved).toBe(0);
  await page.setViewportSize({ width: LONG, height: SHORT });
  await expect.poll(() => page.evaluate(() => document.querySelector('canvas')!.style.cssText)).toBe('');
});
