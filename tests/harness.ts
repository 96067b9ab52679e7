import type { Browser, BrowserContextOptions } from 'playwright-core';
import { afterAll, afterEach, inject } from 'vitest';
import { openBrowser } from '../scripts/lib/browser';
import { type Opened, openGame as open } from '../scripts/lib/page';

let browser: Promise<Browser> | undefined;

afterAll(async () => (await browser)?.close());
// A game that goes on takes the time of the next one.
afterEach(async () => {
  for (const context of (await browser)?.contexts() ?? []) await context.close();
});

/** Opens the game, served with a sandbox, in a window of its own, and waits for its first scene. */
export async function openGame(query = '', options?: BrowserContextOptions): Promise<Opened> {
  browser ??= openBrowser();
  return open(await browser, inject('game'), query, options);
}
