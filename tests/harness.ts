/** Games and pages in a real browser. */
import type { Browser, BrowserContextOptions, Page } from 'playwright-core';
import { afterAll, afterEach, inject } from 'vitest';
import { openBrowser } from '../scripts/lib/browser';
import { type Opened, openGame as open, openPage } from '../scripts/lib/page';
import { serveBuilt } from '../scripts/lib/serve';

let browser: Promise<Browser> | undefined;
const ends: (() => Promise<unknown>)[] = [async () => (await browser)?.close()];

afterAll(() => Promise.all(ends.map((end) => end())));
// A game that goes on takes the time of the next one.
afterEach(async ({ task }) => {
  const contexts = (await browser)?.contexts() ?? [];
  if (task.result?.state === 'fail')
    await Promise.all(
      contexts.flatMap((one) => one.pages()).map((page, i) => keep(page, `${task.name} ${i + 1}`)),
    );
  for (const context of contexts) await context.close();
});

/** What a player sees whose test has failed. */
async function keep(page: Page, name: string): Promise<void> {
  const picture = async () => {
    await page.evaluate(() => window.game?.rest());
    await page.screenshot({ path: `shots/failed/${name.replaceAll('/', ' ')}.png` });
  };
  await Promise.race([picture(), page.waitForTimeout(20_000)]).catch(() => {});
}

/** Opens the game, served with a sandbox, in a window of its own, and waits for its first scene. */
export async function openGame(
  query = '',
  options?: BrowserContextOptions,
  url = inject('game'),
): Promise<Opened> {
  browser ??= openBrowser();
  return open(await browser, url, query, options);
}

/** Opens a page of `tests/page/`, for all tests of a file. */
export async function openTestPage(name: string): Promise<Page> {
  const [served, own] = await Promise.all([serveBuilt(`tests/page/${name}.html`), openBrowser()]);
  ends.push(served.close, () => own.close());
  return (await openPage(own, served.url)).page;
}
