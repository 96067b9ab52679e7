/** Prints the figures that must hold: name, value, unit, limit. With names only those. */
import { gzipSync } from 'node:zlib';
import type { Browser, Page } from 'playwright-core';
import { openBrowser } from './lib/browser';
import { type Figure, openGame, openPage } from './lib/page';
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
  const { page } = await openGame(browser, url);
  const files = await page.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  const sizes = await Promise.all(
    files
      .filter((file) => file.endsWith('.js'))
      .map(async (file) => gzipSync(await (await fetch(file)).arrayBuffer()).length),
  );
  return { value: sizes.reduce((sum, size) => sum + size, 0) / 1000, unit: 'KB', limit: 280 };
}

/** What comes over the wire until a new character stands dressed on its map. It is created while nobody does anything. */
async function enter(browser: Browser): Promise<Figure> {
  const { url } = await serveBuilt();
  const page = await browser.newPage({ viewport: { width: 960, height: 455 } });
  page.setDefaultTimeout(120_000);
  await page.addInitScript(() => performance.setResourceTimingBufferSize(1000));
  const place = `${url.replace('http://', '')}sandbox`;
  await page.goto(`${url}?tools=1&pid=iqiyi&accid=newcomer&token=any&serid=1&ip=${place}`);
  await page.waitForFunction(() => window.game);
  const bytes = await page.evaluate(async () => {
    await window.game.arrived;
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return files.reduce((sum, { transferSize }) => sum + transferSize, 0);
  });
  return { value: bytes / 1000, unit: 'KB', limit: 3200 };
}
