/** The roads from the first click into the game, in a real page. */
import type { Page } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { MsgId } from '#src/net/proto/MsgId';
import { openGame } from './harness';
import { asks, click, createRole, elsewhere, inGame, logIn, place, sent, WINDOW } from './players';

test('a newcomer creates a character; then somebody else logs in', async () => {
  await createRole('test-b', '听涛');
  const { page, errors } = await openGame('', { viewport: WINDOW });
  const socket = await asks(page, MsgId.C2S_1, () => logIn(page, 'test-a'));
  // On a slow machine the character is created before the button can be pressed.
  const playing = sent(socket, MsgId.S2C_10);
  await page.evaluate(() => window.game.rest());
  await click(page, 960, 841);
  await playing;

  await page.reload();
  await page.waitForFunction(() => window.game?.ready.then(() => true));
  await inGame(page, () => logIn(page, 'test-b'));
  expect(errors).toEqual([]);
});

/** As if the player looked at another page. */
const hide = (page: Page, hidden: boolean) =>
  page.evaluate((hidden) => {
    Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, hidden);

test('a portal leads its players straight into the game', async () => {
  await createRole('test-c', '逐浪');
  const { page, errors } = await openGame();
  const keys = `pid=iqiyi&accid=test-c&token=t&serid=1&ip=${place()}`;
  await inGame(page, () => page.goto(`${inject('game')}?${keys}`));

  const begins = page.waitForEvent('worker', { predicate: (worker) => worker.url().includes('ticker') });
  await hide(page, true);
  const ticker = await begins;
  const ends = new Promise((resolve) => ticker.once('close', resolve));
  // One that is ended before it has begun would never be reported as gone.
  await ticker.evaluate(() => true);
  await hide(page, false);
  await ends;
  expect(errors).toEqual([]);
});

/** How many objects the page holds that it can still reach. */
async function objectsOf(page: Page): Promise<number> {
  const inspector = await page.context().newCDPSession(page);
  const { result } = await inspector.send('Runtime.evaluate', { expression: 'Object.prototype' });
  const { objects } = await inspector.send('Runtime.queryObjects', { prototypeObjectId: result.objectId! });
  const { result: count } = await inspector.send('Runtime.callFunctionOn', {
    objectId: objects.objectId,
    functionDeclaration: 'function () { return this.length }',
  });
  await inspector.detach();
  return count.value;
}

test('five players in a row in one mini game leave nothing behind', async () => {
  const accounts = ['mini-1', 'mini-2', 'mini-3', 'mini-4', 'mini-5'];
  for (const account of accounts) await createRole(account, account);
  const { page, errors } = await openGame('', { viewport: { width: 667, height: 375 } });
  await page.addInitScript(
    (codes) => {
      const miniGameHost = {
        app: 'bytedance',
        launchOptions: () => ({}),
        systemInfo: () => ({}),
        keepScreenOn: () => {},
        login: (done: (codes: object) => void) => done({ code: codes.shift(), anonymousCode: '' }),
      };
      Object.assign(window, { miniGameHost });
      localStorage.notice_ver = '1';
    },
    [...accounts, 'nobody'],
  );
  const rest = () => page.evaluate(() => window.game.rest());
  await page.goto(`${inject('game')}?tools=1`);
  await page.waitForFunction(() => window.game?.ready.then(() => true));

  const left: number[] = [];
  for (const account of accounts) {
    const socket = await inGame(page, () => page.mouse.click(333, 308));
    const thrownOut = socket.waitForEvent('close');
    const { ask, close, role } = await elsewhere(account);
    await ask(MsgId.C2S_2, { strValue: role });
    close();
    await thrownOut;
    await rest();
    const back = page.waitForResponse(/login\.htm/).then(() => true);
    // What has just closed by itself may have taken the press.
    do {
      const spot = await page.evaluate(() => window.game.where('确定'));
      if (spot) await page.mouse.click(spot.x, spot.y);
    } while (!(await Promise.race([back, page.waitForTimeout(1000)])));
    await rest();
    left.push(await objectsOf(page));
  }
  // Caches fill during the first visits or later, and what moves on the screen is some hundred objects more or less;
  // a player's interface or world that stayed would be thousands with every visit.
  const growth = left.slice(1).map((count, i) => count - left[i]!);
  expect(Math.min(...growth) / left[0]!).toBeLessThan(0.01);
  expect(errors).toEqual([]);
});
