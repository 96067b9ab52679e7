/** Walking about in the world, by clicks in a real page. */
import type { Page, WebSocket as PageSocket } from 'playwright-core';
import { expect, test } from 'vitest';
import { readFrame } from '#src/net/frame';
import { ProtoUtil } from '#src/net/ProtoUtil';
import { MsgId } from '#src/net/proto/MsgId';
import { openGame } from './harness';
import { click, elsewhere, inGame, logIn, WINDOW, ZOOM } from './players';

/** Where the own character stands on the screen, away from the edges of the map; one cell is 70 x 48. */
const FEET = { x: 960, y: 495 };
const cellFrom = (right: number, down: number) => [FEET.x + right * 70, FEET.y + down * 48] as const;

/**
 * A character that stands two cells to the right of the passage from the first map to the second; one with a past, whom no
 * task leads away.
 */
async function beforePassage(account: string): Promise<void> {
  const { ask, close, role } = await elsewhere(account);
  await ask(MsgId.C2S_2, { strValue: role });
  await ask(MsgId.C2S_190, { strValue: '1002' });
  await ask(MsgId.C2S_190, { strValue: '1001' });
  close();
}

async function play(account: string) {
  const { page, errors } = await openGame('', { viewport: WINDOW });
  const socket = await inGame(page, () => logIn(page, account));
  await page.evaluate(() => window.game.rest());
  return { page, errors, socket };
}

/** Resolves with the id of the map to which the page is taken next. */
async function nextMap(socket: PageSocket, page: Page, start: () => Promise<unknown>): Promise<string> {
  const CHANGE = MsgId.S2C_188;
  const idOf = (payload: string | Buffer) => readFrame(new Uint8Array(payload as Buffer))?.id;
  const news = socket.waitForEvent('framereceived', { predicate: ({ payload }) => idOf(payload) === CHANGE });
  await start();
  const { payload } = readFrame(new Uint8Array((await news).payload as Buffer))!;
  await page.evaluate(() => window.game.rest());
  return ProtoUtil.decode(CHANGE, payload!)!.mapId;
}

test('a player walks into the second map and back', async () => {
  await beforePassage('lv20-walker');
  const { page, errors, socket } = await play('lv20-walker');
  expect(await nextMap(socket, page, () => click(page, ...cellFrom(-2, 0)))).toBe('1002');
  expect(await nextMap(socket, page, () => click(page, ...cellFrom(2, 0)))).toBe('1001');
  expect(errors).toEqual([]);
});

test('another window sees the character come and go', async () => {
  await beforePassage('lv20-seen');
  await beforePassage('lv20-seer');
  const seen = await play('lv20-seen');
  const seer = await play('lv20-seer');
  const [x, y] = cellFrom(6, 0);
  const place = () =>
    seer.page
      .screenshot({ clip: { x: (x - 30) * ZOOM, y: (y - 140) * ZOOM, width: 60 * ZOOM, height: 150 * ZOOM } })
      .then((picture) => picture.toString('base64'));
  let empty = '';
  // Others may be passing by just now.
  await expect
    .poll(
      async () => {
        const before = empty;
        empty = await place();
        return empty === before;
      },
      { interval: 1000 },
    )
    .toBe(true);
  await click(seen.page, x, y);
  await expect.poll(place).not.toBe(empty);
  await click(seen.page, ...cellFrom(6, 0));
  await expect.poll(place).toBe(empty);
  expect([...seen.errors, ...seer.errors]).toEqual([]);
});
