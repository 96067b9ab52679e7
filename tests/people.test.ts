/** Two players in two windows. */
import { expect, test } from 'vitest';
import { readFrame } from '#src/net/frame';
import { ProtoUtil } from '#src/net/ProtoUtil';
import { openGame } from './harness';
import { inGame, logIn, WINDOW } from './players';

/** A line of the chat that arrives. */
const LINE = 102;

async function play(account: string) {
  const { page, errors } = await openGame('', { viewport: WINDOW });
  const socket = await inGame(page, () => logIn(page, account));
  await page.evaluate(() => window.game.entered);
  await page.evaluate(() => window.game.rest());
  const read = (payload: string | Buffer) => readFrame(new Uint8Array(payload as Buffer));
  return {
    page,
    errors,
    async hear(msg: string) {
      ProtoUtil.init();
      await socket.waitForEvent('framereceived', {
        predicate({ payload }) {
          const frame = read(payload);
          return frame?.id === LINE && ProtoUtil.decode(LINE, frame.payload!)?.msg === msg;
        },
      });
    },
  };
}

test('what one player types the other one reads', async () => {
  const speaker = await play('lv80');
  const reader = await play('lv80mage');
  const heard = reader.hear('wasd 1');
  await speaker.page.keyboard.press('Enter');
  await speaker.page.keyboard.type('wasd 1');
  await speaker.page.keyboard.press('Enter');
  await heard;
  expect([...speaker.errors, ...reader.errors]).toEqual([]);
});
