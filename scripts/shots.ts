/** Photographs windows and scenes by name; without names all of them, with one contact sheet. */
import { writeFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import { openBrowser } from './lib/browser';
import { type Opened, openGame } from './lib/page';
import { fail } from './lib/process';
import { serveBuilt } from './lib/serve';

/**
 * Opens the game in a browser, photographs the wanted names one after the other on the same page
 * and returns 1 if any of them failed, otherwise 0. Failures meet in the `errors` list of the
 * opened game: shoot adds to it instead of throwing, and the loop reads it after each picture and
 * opens a fresh game when it is not empty. The contact sheet comes last, since it leads the page
 * away from the game.
 */
export default async function shots(args: string[]): Promise<number> {
  const { values, positionals } = parseArgs({
    args,
    allowPositionals: true,
    options: { phone: { type: 'boolean', default: false }, size: { type: 'string' } },
  });
  // A given --size wins over the default of --phone; "1600x900" yields 1600 and 900, while "1600"
  // does not match and is refused.
  const size = /^(\d+)x(\d+)$/.exec(values.size ?? (values.phone ? '1334x750' : '1920x910'));
  if (!size) fail('--size takes width and height, as in 1600x900');
  const viewport = { width: Number(size[1]), height: Number(size[2]) };

  const [served, browser] = await Promise.all([serveBuilt(), openBrowser()]);
  const open = () =>
    openGame(browser, served.url, `scene=desk${values.phone ? '&mobile=1' : ''}`, {
      viewport,
      hasTouch: values.phone,
    });

  let game = await open();
  const names = await game.page.evaluate((wanted) => window.game.names(wanted), positionals);
  // A name may also stand for a group: "bag" is accepted when the game answers with "bag.full".
  const unknown = positionals.filter(
    (name) => !names.includes(name) && !names.some((n) => n.startsWith(`${name}.`)),
  );
  if (unknown.length) fail(`there is no ${unknown.join(', ')}`);
  let failed = 0;
  for (const name of names) {
    await shoot(game, name);
    console.log(game.errors.length ? `${name} went wrong:` : `shots/${name}.png`);
    if (!game.errors.length) continue;
    failed++;
    // A message that came several times is printed once, with each of its lines indented.
    console.log([...new Set(game.errors)].join('\n').replace(/^/gm, '  '));
    // What went wrong in one window must not show in the next.
    await game.page.close();
    game = await open();
  }
  if (!positionals.length) await contactSheet(game, names);
  return failed ? 1 : 0;
}

async function shoot({ page, errors }: Opened, name: string): Promise<void> {
  try {
    // Unlike an evaluation, this gives up on a page that hangs.
    await page.waitForFunction((name) => window.game.show(name).then(() => true), name, { timeout: 20_000 });
    await page.screenshot({ path: `shots/${name}.png` });
  } catch (error) {
    // Lands in the list the loop checks, so a timeout counts as a failure of this name alone.
    errors.push((error as Error).message);
  }
}

async function contactSheet({ page }: Opened, names: string[]): Promise<void> {
  const figures = names.map(
    (name) => `<figure><img src="${name}.png"><figcaption>${name}</figcaption></figure>`,
  );
  const style = `body { display: grid; grid-template-columns: repeat(6, 1fr); gap: 8px; background: #222 }
    figure { margin: 0; color: #ccc; font: 14px sans-serif } img { width: 100% }`;
  // Lies beside the pictures, because the img tags name them without a folder.
  const file = resolve('shots/all.html');
  writeFileSync(file, `<!doctype html><meta charset="utf-8"><style>${style}</style>${figures.join('')}`);
  await page.goto(pathToFileURL(file).href);
  await page.screenshot({ path: 'shots/all.png', fullPage: true });
  console.log('shots/all.png');
}
