import type { Browser, BrowserContextOptions } from 'playwright-core';
import { afterAll, inject } from 'vitest';
import { openBrowser } from '../scripts/lib/browser';
import { type Opened, openPage } from '../scripts/lib/page';

let browser: Promise<Browser> | undefined;

afterAll(async () => (await browser)?.close());

/** Opens the game, served with a sandbox, in a window of its own: `openGame('?tools=1')`. */
export async function openGame(query = '', options?: BrowserContextOptions): Promise<Opened> {
  browser ??= openBrowser();
  return openPage(await browser, inject('game') + query, options);
}
