/** How players get into the game, with a page or without one. */
import type { Frame, Page, WebSocket as PageSocket } from 'playwright-core';
import { expect, inject } from 'vitest';
import { WebSocket } from 'ws';
import { messageFrame, readFrame } from '#src/net/frame';
import type { Reply, RequestValues } from '#src/net/MessageProto';
import { ProtoUtil } from '#src/net/ProtoUtil';
import { MsgId } from '#src/net/proto/MsgId';

/** Where the page finds the game server. */
export const place = () => `${inject('game').replace('http://', '')}sandbox`;

/** The account on another device. `ask` resolves with the reply, `hear` with the next message of that id. */
export async function elsewhere(account: string, at = place()) {
  ProtoUtil.init();
  const socket = new WebSocket(`ws://${at}`);
  const hear = <Id extends number>(id: Id) =>
    new Promise<Reply<Id>>((resolve, reject) => {
      const listen = (bytes: Buffer) => {
        const frame = readFrame(new Uint8Array(bytes))!;
        if (frame.id !== id) return;
        socket.off('message', listen);
        if (frame.result === 0) resolve(frame.payload ? ProtoUtil.decode(id, frame.payload)! : null!);
        else reject(new Error(`message ${id}: ${frame.result}`));
      };
      socket.on('message', listen);
    });
  const send = <Id extends number>(id: Id, values: RequestValues<Id>) =>
    socket.send(messageFrame(id, ProtoUtil.fromObject(id, values, true))!);
  const ask = <Id extends number>(id: Id, values: RequestValues<Id>) => {
    const answer = hear(id);
    send(id, values);
    return answer;
  };
  await new Promise((resolve) => socket.once('open', resolve));
  const { list } = await ask(MsgId.C2S_1, { accId: account });
  return { ask, hear, send, close: () => socket.close(), role: list[0]?.strValue2 };
}

export async function createRole(account: string, name: string): Promise<void> {
  const { ask, close } = await elsewhere(account);
  await ask(MsgId.C2S_13, { strValue: name, intValue: 0, intValue2: 1 });
  close();
}

/** Resolves when the page asks the game server for that message. */
export async function asks(page: Page, id: number, start: () => Promise<unknown>): Promise<PageSocket> {
  const connected = page.waitForEvent('websocket', {
    predicate: (socket: PageSocket) => socket.url().endsWith('/sandbox'),
  });
  await start();
  const socket = await connected;
  await sent(socket, id);
  return socket;
}
export const sent = (socket: PageSocket, id: number) =>
  socket.waitForEvent('framesent', {
    predicate: ({ payload }) => typeof payload !== 'string' && payload.readUInt16LE(4) === id,
  });

/** The main interface stands: it asks for its first data. */
export const inGame = (page: Page, start: () => Promise<unknown>) => asks(page, MsgId.C2S_10, start);

/** Canvas pixels for a point of the large window: every pixel takes time, since the processor draws them. */
export const ZOOM = 0.6;
export const WINDOW = { width: 1920 * ZOOM, height: 910 * ZOOM };
/** By the points of the large window. */
export const click = (page: Page, x: number, y: number) => page.mouse.click(x * ZOOM, y * ZOOM);

export async function logIn(page: Page, account: string): Promise<void> {
  await click(page, 960, 649);
  await page.keyboard.press('Control+A');
  await page.keyboard.type(account);
  await click(page, 960, 832);
}

/** Where one presses what has that name or text, as soon as one can. */
export async function spotOf(game: Page | Frame, name: string): Promise<{ x: number; y: number }> {
  const where = () => game.evaluate((name) => window.game?.where(name), name);
  await expect.poll(where).toBeTruthy();
  return (await where())!;
}

/** Where the player sees that text, or a part of that name, one frame later. */
const look = (page: Page, words: string) =>
  page.evaluate(async (words) => {
    await new Promise(requestAnimationFrame);
    return window.game.find(words);
  }, words);

/** Waits until the player sees it, and gives its place. A busy machine draws few frames in a minute. */
export async function see(page: Page, words: string): Promise<{ x: number; y: number }> {
  const end = Date.now() + 60_000;
  for (let looks = 0; looks < 200 || Date.now() < end; looks++) {
    const spot = await look(page, words);
    if (spot) return spot;
    await page.waitForTimeout(100);
  }
  throw new Error(`"${words}" is not seen`);
}

/** Presses it, as soon as it is there and stands still. */
export async function press(page: Page, words: string): Promise<void> {
  let spot = await see(page, words);
  for (let moves = 0; moves < 30; moves++) {
    const next = (await look(page, words)) ?? spot;
    if (next.x === spot.x && next.y === spot.y) break;
    spot = next;
  }
  await page.mouse.click(spot.x, spot.y);
}
