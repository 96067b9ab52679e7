/** Prints the figures that must hold: name, value, unit, limit. With names only those. */
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright-core';
import { openBrowser } from './lib/browser';
import { type Figure, openPage } from './lib/page';
import { serveBuilt } from './lib/serve';

export default async function bench(wanted: string[]): Promise<number> {
  const browser = await openBrowser();
  const { url } = await serveBuilt('tests/page/bench.html');
  const first = await openBenches(browser, url);
  const names = await first.evaluate(() => Object.keys(window.benches));
  await first.close();

  const figures: Record<string, () => Promise<Figure>> = {
    load: () => load(browser),
    enter: () => enter(browser),
    ...returns(browser),
  };
  for (const name of names) {
    figures[name] = async () => {
      // In one page of ten the browser translates something badly: the middle of three counts.
      const tries: Figure[] = [];
      while (tries.length < 3) {
        // None works on with what another has left.
        const page = await openBenches(browser, url);
        tries.push(await page.evaluate((name) => window.benches[name]!(), name));
        await page.close();
      }
      return tries.sort((a, b) => a.value - b.value)[1]!;
    };
  }

  let broken = 0;
  for (const name of wanted.length ? wanted : Object.keys(figures)) {
    try {
      const { value, unit, limit } = await figures[name]!();
      console.log(`${name} ${value.toFixed(value < 10 ? 2 : 0)} ${unit} <=${limit}`);
      if (!(value <= limit)) broken++;
    } catch (error) {
      console.log(`${name}: ${(error as Error).message}`);
      broken++;
    }
  }
  return broken ? 1 : 0;
}

async function openBenches(browser: Browser, url: string): Promise<Page> {
  // On a fine screen all pictures keep their size, as the code that is measured against ours expects.
  const { page } = await openPage(browser, url, { screen: { width: 2560, height: 1600 } });
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Performance.enable');
  await page.exposeFunction('cpuTime', async () => {
    const { metrics } = await devtools.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'ThreadTime')!.value * 1000;
  });
  await page.waitForFunction(() => window.benches);
  return page;
}

/** The script that a player's browser fetches before the first scene stands, compressed. */
async function load(browser: Browser): Promise<Figure> {
  const { url } = await serveBuilt();
  const page = await browser.newPage();
  // The game takes the page's cover away then; what follows comes while the player reads.
  const stands = new Promise<string[]>((resolve) => void page.exposeFunction('stands', resolve));
  await page.addInitScript(() => {
    Object.defineProperty(window, 'hidePreLoading', {
      set() {},
      get: () => () => {
        const files = performance.getEntriesByType('resource').map(({ name }) => name);
        (window as unknown as { stands(files: string[]): void }).stands(files);
      },
    });
  });
  await page.goto(`${url}?test=1`);
  const sizes = await Promise.all(
    (await stands)
      .filter((file) => file.endsWith('.js'))
      .map(async (file) => gzipSync(await (await fetch(file)).arrayBuffer()).length),
  );
  return { value: sizes.reduce((sum, size) => sum + size, 0) / 1000, unit: 'KB', limit: 280 };
}

/** What comes over the wire until a new character stands dressed on its map. It is created while nobody does anything. */
async function enter(browser: Browser): Promise<Figure> {
  const { url } = await serveBuilt();
  const page = await openFresh(browser, url, portal(url, 'newcomer'));
  return { value: (await untilArrived(page)).size, unit: 'KB', limit: 2800 };
}

/** What is left to fetch between the login button and the world, for who has a character and an empty cache. */
function returns(browser: Browser): Record<string, () => Promise<Figure>> {
  let visit: ReturnType<typeof comeBack> | undefined;
  const measured = () => (visit ??= comeBack(browser));
  return {
    back: async () => ({ value: (await measured()).size, unit: 'KB', limit: 600 }),
    'back-files': async () => ({ value: (await measured()).files, unit: 'files', limit: 45 }),
  };
}

async function comeBack(browser: Browser): Promise<Fetched> {
  const { url } = await serveBuilt();
  await untilArrived(await openFresh(browser, url, portal(url, 'lv30')));
  const page = await openFresh(browser, url, '?test=1&tools=1', { hasPlayed: 'true' });
  const press = async (name: string) => {
    const { x, y } = (await page.evaluate((name) => window.game.where(name), name))!;
    await page.mouse.click(x, y);
  };
  await page.evaluate(() => window.game.ready);
  await press('txtAccount');
  await page.keyboard.press('Control+A');
  await page.keyboard.type('lv30');
  // He has read the page: nothing more comes.
  for (let before = -1, now = 0; before !== now; await page.waitForTimeout(3000)) {
    before = now;
    now = await page.evaluate(() => performance.getEntriesByType('resource').length);
  }
  const since = await page.evaluate(() => performance.now());
  await press('btnLogin');
  return untilArrived(page, since);
}

const portal = (url: string, account: string) =>
  `?tools=1&pid=iqiyi&accid=${account}&token=any&serid=1&ip=${url.replace('http://', '')}sandbox`;

/** With a cache of its own. */
async function openFresh(browser: Browser, url: string, query: string, kept = {}): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 960, height: 455 } });
  page.setDefaultTimeout(120_000);
  await page.addInitScript((kept) => Object.assign(localStorage, kept), kept);
  await page.addInitScript(() => performance.setResourceTimingBufferSize(1000));
  await page.goto(url + query);
  await page.waitForFunction(() => window.game);
  return page;
}

interface Fetched {
  readonly files: number;
  /** In KB. */
  readonly size: number;
}

/** What has come by the moment at which the player sees his character. */
async function untilArrived(page: Page, since = 0): Promise<Fetched> {
  const fetched = await page.evaluate(async (since) => {
    await window.game.arrived;
    const all = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    const files = all.filter(({ startTime }) => startTime >= since);
    return { files: files.length, size: files.reduce((sum, file) => sum + file.transferSize, 0) / 1000 };
  }, since);
  await page.close();
  return fetched;
}
