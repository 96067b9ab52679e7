/*
 * Opens the game in windows of three shapes and checks that its canvas covers the viewport exactly
 * and that no error was collected.
 */
import { expect, test } from 'vitest';
import { openGame } from './harness';

test.for([
  { width: 1920, height: 910 },
  { width: 1100, height: 700 },
  { width: 640, height: 1100 },
])('the first scene fills a window of $width by $height, without an error', async (viewport) => {
  const { page, errors } = await openGame('', { viewport });
  expect(await page.locator('canvas').boundingBox()).toEqual({ x: 0, y: 0, ...viewport });
  expect(errors).toEqual([]);
});
