/** The roads from the first click into the game, in a real page. */
import type { Page, WebSocket as PageSocket } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { WebSocket } from 'ws';
import { messageFrame, readFrame } from '../src/net/frame';
import { ProtoUtil } from '../src/net/ProtoUtil';
import { openGame } from './harness';

/** What the content server still lacks is no fault of the road. */
const faults = (errors: string[]) => errors.filter((text) => !/\/subres\/|资源加载错误/.test(text));

/** Where the page finds the game server. */
const place = () => `${inject('game').replace('http://', '')}sandbox`;

/** Gives the account a character, without a page. */
async function createRole(account: string, name: string): Promise<void> {
  ProtoUtil.init();
  const socket = new WebSocket(`ws://${place()}`);
  const ask = (id: number, values: object) =>
    new Promise((resolve, reject) => {
      socket.once('message', (bytes: Buffer) => {
        const { result } = readFrame(new Uint8Array(bytes))!;
        if (result === 0) resolve(result);
        else reject(new Error(`message ${id}: ${result}`));
      });
      socket.send(messageFrame(id, ProtoUtil.fromObject(id, values, true))!);
    });
  await new Promise((resolve) => socket.once('open', resolve));
  await ask(1, { accId: account });
  await ask(13, { strValue: name, intValue: 0, intValue2: 1 });
  socket.close();
}

/** Resolves when the page asks the game server for that message. */
async function asks(page: Page, id: number, start: () => Promise<unknown>): Promise<PageSocket> {
  const connected = page.waitForEvent('websocket', {
    predicate: (socket: PageSocket) => socket.url().endsWith('/sandbox'),
  });
  await start();
  const socket = await connected;
  await sent(socket, id);
  return socket;
}
const sent = (socket: PageSocket, id: number) =>
  socket.waitForEvent('framesent', {
    predicate: ({ payload }) => typeof payload !== 'string' && payload.readUInt16LE(4) === id,
  });

/** The main interface stands: it asks for its first data. */
const inGame = (page: Page, start: () => Promise<unknown>) => asks(page, 10, start);

async function logIn(page: Page, account: string): Promise<void> {
  await page.mouse.click(960, 649);
  await page.keyboard.press('Control+A');
  await page.keyboard.type(account);
  await page.mouse.click(960, 832);
}

test('a newcomer creates a character; then somebody else logs in', async () => {
  await createRole('test-b', '听涛');
  const { page, errors } = await openGame('', { viewport: { width: 1920, height: 910 } });
  const socket = await asks(page, 1, () => logIn(page, 'test-a'));
  await page.evaluate(() => window.game.rest());
  const playing = sent(socket, 10);
  await page.mouse.click(960, 841);
  await playing;

  await page.reload();
  await page.waitForFunction(() => window.game?.ready.then(() => true));
  await inGame(page, () => logIn(page, 'test-b'));
  expect(faults(errors)).toEqual([]);
}, 60_000);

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

  const ticker = page.waitForEvent('worker');
  await hide(page, true);
  await ticker;
  await hide(page, false);
  await expect.poll(() => page.workers()).toEqual([]);
  expect(faults(errors)).toEqual([]);
});
