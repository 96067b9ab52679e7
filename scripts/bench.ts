/** Prints the figures that must hold: name, value, unit, limit. With names only those. */
import { gzipSync } from 'node:zlib';
import type { Browser } from 'playwright-core';
import { openBrowser } from './lib/browser';
import { openPage } from './lib/page';
import { serveBuilt } from './lib/serve';

type Figure = { value: number; unit: string; limit: number };

export default async function bench(wanted: string[]): Promise<number> {
  const browser = await openBrowser();
  const { url } = await serveBuilt('tests/page/bench.html');
  const { page } = await openPage(browser, url);
  const names = await page.evaluate(() => Object.keys(window.benches));

  const figures: Record<string, () => Promise<Figure>> = { load: () => load(browser) };
  for (const name of names) figures[name] = () => page.evaluate((name) => window.benches[name]!(), name);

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

/** The script that a player's browser fetches before the first scene stands, compressed. */
async function load(browser: Browser): Promise<Figure> {
  const { url } = await serveBuilt();
  const page = await browser.newPage();
  const scripts: Promise<Buffer>[] = [];
  page.on('response', (response) => {
    if (response.headers()['content-type']?.includes('javascript')) scripts.push(response.body());
  });
  await page.goto(`${url}?tools=1`);
  await page.evaluate(() => window.game.ready);
  const sizes = (await Promise.all(scripts)).map((script) => gzipSync(script).length);
  return { value: sizes.reduce((sum, size) => sum + size, 0) / 1000, unit: 'KB', limit: 350 };
}
