/** A newcomer's first minutes, with no more clicks than he needs. */
import { expect, test } from 'vitest';
import { readFrame } from '#src/net/frame';
import type { Reply } from '#src/net/MessageProto';
import { ProtoUtil } from '#src/net/ProtoUtil';
import { MsgId } from '#src/net/proto/MsgId';
import { openGame } from './harness';
import { createRole, inGame, logIn, WINDOW } from './players';

test('the main line leads a new character through its first five tasks', async () => {
  await createRole('newcomer', '初见');
  const { page, errors } = await openGame('', { viewport: WINDOW });
  const socket = await inGame(page, () => logIn(page, 'newcomer'));
  const done: string[] = [];
  let hasPill = false;
  socket.on('framereceived', ({ payload }) => {
    const frame = readFrame(new Uint8Array(payload as Buffer));
    // Gives the decoded reply only when this frame has that id and a payload, else null, so the
    // three reads below can be tried on every frame.
    const read = <Id extends number>(id: Id): Reply<Id> | null =>
      frame?.id === id && frame.payload ? (ProtoUtil.decode(id, frame.payload) ?? null) : null;
    const handedIn = read(MsgId.C2S_232)?.id;
    if (handedIn) done.push(handedIn);
    // The pill counts as in the bag from this message until the one below names the same id; only
    // in between does the poll look for a button to click.
    if (read(MsgId.S2C_231)?.strValue === 'TZ005') hasPill = true;
    if (read(MsgId.S2C_238)?.strValue === 'TZ005') hasPill = false;
  });
  // The list only grows, so a task out of order or handed in twice can never match again, and the
  // poll then runs until its 500 seconds are over.
  await expect
    .poll(
      async () => {
        // "使用" of what has just come into the bag.
        const spot = hasPill && (await page.evaluate(() => window.game.where('btnUse')));
        if (spot) await page.mouse.click(spot.x, spot.y);
        return done.join(' ');
      },
      { timeout: 500_000, interval: 1000 },
    )
    .toBe('TZ001 TZ002 TZ003 TZ004 TZ005');
  expect(errors).toEqual([]);
});
