/** Photographs the game on one kind of device. It stays open between two pictures. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import type { Shown } from '#src/tools/page';
import { type Opened, openGame, ready } from './page';
import { contactSheet, type Taken } from './sheet';

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** The game shows as many points on a phone as fit there, and not as in a small window of a computer. */
const PHONE = { hasTouch: true, userAgent: 'Mozilla/5.0 (Linux; Android 14) Chrome/130.0 Mobile' };

/** Milliseconds for one picture. */
const PATIENCE = 60_000;

export class Camera {
  #game: Opened | null = null;
  #isStale = false;

  constructor(
    readonly browser: Browser,
    readonly url: string,
    readonly phone: boolean,
  ) {}

  /** Takes over changed files; with null the page is loaded anew when somebody wants the next picture. */
  async renew(files: Readonly<Record<string, string>> | null): Promise<void> {
    if (!this.#game || this.#isStale) return;
    const renewed = files && this.#game.page.evaluate((files) => window.game.renew(files), files);
    this.#isStale = !(await renewed?.catch(() => false));
  }

  /** Gives the exit code. */
  async shoot(wanted: readonly string[], size: Size, say: (line: string) => void): Promise<number> {
    const { page, errors } = await this.#open(size);
    // It belongs to no picture: icons of the main interface are loaded only once.
    for (const line of new Set(errors.splice(0))) say(`on the way into the game: ${line}`);
    const sights = await page.evaluate((wanted) => window.game.names(wanted), wanted);
    const unknown = wanted.filter(
      (one) => !sights.some(({ name }) => name === one || name.startsWith(`${one}.`)),
    );
    if (unknown.length)
      throw new Error(`no window in src/ui/windows/ and no *.shot.ts is named ${unknown.join(', ')}`);

    // The game is left only once.
    sights.sort((a, b) => Number(b.inGame) - Number(a.inGame));
    let failed = 0;
    const taken: Taken[] = [];
    for (const { name, inGame } of sights) {
      const { errors, flaws, place } = await this.#take(name, inGame, size);
      say(errors.length ? `${name} went wrong:` : this.#fileOf(name));
      for (const line of errors.length ? errors : flaws) say(line.replace(/^/gm, '  '));
      if (errors.length) failed++;
      else taken.push({ name, file: this.#fileOf(name), place });
    }
    if (taken.length > 3) {
      const sheet = this.#fileOf('all');
      await contactSheet(this.browser, taken, sheet);
      say(sheet);
    }
    const left = this.#game!.page;
    this.#isStale ||= !(await left.evaluate(() => window.game.isInGame()).catch(() => false));
    if (!this.#isStale) await left.evaluate(() => window.game.doze(true));
    return failed ? 1 : 0;
  }

  #fileOf(name: string): string {
    return `shots/${name}${this.phone ? '.phone' : ''}.png`;
  }

  async #take(name: string, inGame: boolean, size: Size): Promise<Shown & { errors: string[] }> {
    const { page, errors } = await this.#open(size);
    errors.length = 0;
    let shown: Shown = { flaws: [], place: { x: 0, y: 0, ...size } };
    try {
      // Unlike an evaluation, this gives up on a page that hangs.
      const answer = await page.waitForFunction((name) => window.game.show(name), name, {
        timeout: PATIENCE,
      });
      shown = await answer.jsonValue();
      await photograph(page, this.#fileOf(name));
    } catch (error) {
      errors.push((error as Error).message);
    }
    // What went wrong in one window must not show in the next.
    if (errors.length && inGame) this.#isStale = true;
    return { ...shown, errors: [...new Set(errors)] };
  }

  async #open(size: Size): Promise<Opened> {
    const game = this.#game;
    if (game && this.#isStale) {
      try {
        await game.page.reload();
        await ready(game);
      } catch {
        await game.page.context().close();
        this.#game = null;
      }
    }
    this.#isStale = false;
    if (this.#game) await this.#game.page.setViewportSize(size);
    this.#game ??= await openGame(
      this.browser,
      this.url,
      // Nobody is in the game twice.
      `tools=unseen&as=${this.phone ? 'sample2&mobile=1' : 'sample'}`,
      { viewport: size, ...(this.phone && PHONE) },
    );
    await this.#game.page.evaluate(() => window.game.doze(false));
    return this.#game;
  }
}

/** Quicker than `page.screenshot`, which packs the file as small as it can. */
async function photograph(page: Page, file: string): Promise<void> {
  const browser = await page.context().newCDPSession(page);
  const { data } = await browser.send('Page.captureScreenshot', { format: 'png', optimizeForSpeed: true });
  await browser.detach();
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, Buffer.from(data, 'base64'));
}
