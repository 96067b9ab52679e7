/** What a player does with things, in a real page: finds, wears, makes and sells them. */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { ItemIndex } from '#src/data/const/items';
import { readFrame } from '#src/net/frame';
import { MsgId } from '#src/net/proto/MsgId';
import { openGame } from './harness';
import { elsewhere, inGame, logIn, see, spotOf, WINDOW } from './players';

const SWORD = 'E7001';
/** Its place in the character window. */
const WEAPON = 'cell0';
/** From the middle of a kind's name to the box before it. */
const TO_BOX = 43;
/** Somebody stands at the entrance and drops a sword there. */
async function dropSword(): Promise<void> {
  const { role, ask, close } = await elsewhere('lv80-giver');
  await ask(MsgId.C2S_2, { strValue: role });
  await ask(MsgId.C2S_12, { strValue: `item;${SWORD}` });
  const { itemList } = await ask(MsgId.C2S_310, { intValue: ItemIndex.packge });
  const {
    realId: strValue,
    currentIndexX: intValue,
    currentIndexY: intValue2,
  } = itemList.findLast(({ id }) => id === SWORD)!;
  await ask(MsgId.C2S_313, { strValue, intValue, intValue2, intValue3: 1 });
  close();
}

test('a sword is found, offered, worn and seen; things are made and sold', async () => {
  const { page, errors } = await openGame('tools=unseen', { viewport: WINDOW });
  const socket = await inGame(page, () => logIn(page, 'lv80-finder'));
  await page.evaluate(() => window.game.entered);
  const rest = () => page.evaluate(() => window.game.rest());
  const press = async (name: string) => {
    const { x, y } = await spotOf(page, name);
    await page.mouse.click(x, y);
  };
  /** The server has done what was asked for. */
  const done = (id: MsgId) =>
    socket.waitForEvent('framereceived', {
      predicate({ payload }) {
        const frame = readFrame(new Uint8Array(payload as Buffer));
        return frame?.id === id && frame.result === 0;
      },
    });

  await page.keyboard.press('c');
  await rest();
  const armed = await cell(page);
  const takenOff = done(MsgId.C2S_304);
  const { x, y } = await spotOf(page, WEAPON);
  await page.mouse.dblclick(x, y);
  await takenOff;
  await rest();
  expect((await cell(page)).equals(armed)).toBe(false);

  // Offers wait while a window is open. Put on by itself when nobody answers.
  await page.keyboard.press('c');
  let isWorn = false;
  const worn = done(MsgId.C2S_303).then(() => {
    isWorn = true;
  });
  await dropSword();
  // Other things may lie nearer.
  while (!isWorn) {
    await page.keyboard.press('Space');
    await Promise.race([worn, page.waitForTimeout(1000)]);
  }
  await page.keyboard.press('c');
  await expect.poll(async () => (await cell(page)).equals(armed)).toBe(true);

  await page.keyboard.press('c');
  await page.keyboard.press('b');
  await rest();
  // From the bag to the workshop, and there to what can be made.
  await press('btnDecompose');
  await rest();
  await press('合成');
  await rest();
  const made = done(MsgId.C2S_317);
  await press('composeBtn');
  await made;
  await page.keyboard.press('Escape');
  await rest();

  await press('btnRecyle');
  await rest();
  // Also what is worth a red packet; then a whole kind of equipment.
  await press('checkbox_redpack');
  const { x: name, y: row } = await see(page, '赤霄装备');
  await page.mouse.click(name - TO_BOX, row);
  await rest();
  const sold = done(MsgId.C2S_681);
  await press('RecyleDlg/btnRecyle');
  await sold;
  expect(errors).toEqual([]);
});

/** The inside of the weapon's cell, without the pointer above it. */
async function cell(page: Page): Promise<Buffer> {
  await page.mouse.move(5, 300);
  await page.evaluate(() => window.game.rest());
  const { x, y } = await spotOf(page, WEAPON);
  return page.screenshot({ clip: { x: x - 14, y: y - 14, width: 28, height: 28 } });
}
