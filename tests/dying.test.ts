/** A new character walks up to a boss, dies and comes back to life in each of the three ways. */
import type { WebSocket as PageSocket } from 'playwright-core';
import { expect, inject, test } from 'vitest';
import { ItemIndex } from '#src/data/const/items';
import { readFrame } from '#src/net/frame';
import { ProtoUtil } from '#src/net/ProtoUtil';
import { openGame } from './harness';
import { elsewhere, inGame, place, ZOOM } from './players';

type Place = readonly [x: number, y: number];

/** Where the player presses, by the points of each layout. */
const layouts = {
  'by mouse': {
    query: '',
    size: [1920, 910],
    miniMap: [1796, 110],
    boss: [1131, 409],
    ways: [
      [796, 492],
      [960, 492],
      [1124, 492],
    ],
  },
  'by fingers': {
    query: 'mobile=1&',
    size: [1334, 750],
    miniMap: [1232, 85],
    boss: [852, 325],
    ways: [
      [394, 438],
      [667, 438],
      [940, 438],
    ],
  },
} as const;

/** The first message of that kind that is so. */
async function next<Id extends 371 | 387>(
  socket: PageSocket,
  id: Id,
  test: (message: any) => unknown = () => true,
) {
  await socket.waitForEvent('framereceived', {
    predicate({ payload }) {
      const frame = readFrame(new Uint8Array(payload as Buffer));
      return frame?.id === id && frame.result === 0 && Boolean(test(ProtoUtil.decode(id, frame.payload!)));
    },
  });
}

// To be mended: with potions drunk by themselves and a main line that leads newcomers, this road takes too long.
test.skip.each(Object.entries(layouts))(
  'a boss kills, and there are three ways back to life, %s',
  async (_how, { query, size, miniMap, boss, ways }) => {
    // The main line is behind him: nothing leads him elsewhere.
    const account = `lv1-slain${size[0]}`;
    const { role, ask, close } = await elsewhere(account);
    // And he has nothing to drink.
    await ask(2, { strValue: role });
    const { itemList } = await ask(310, { intValue: ItemIndex.packge });
    for (const { id, realId, currentIndexX, currentIndexY, count } of itemList) {
      if (!id.startsWith('2100')) continue;
      const item = { intValue: currentIndexX, intValue2: currentIndexY, strValue: realId };
      await ask(313, { ...item, intValue3: count });
    }
    close();
    const [width, height] = size.map((points) => Math.round(points * ZOOM)) as [number, number];
    const hasTouch = query !== '';
    const { page, errors } = await openGame(query, { viewport: { width, height }, hasTouch });
    const press = ([x, y]: Place) =>
      hasTouch ? page.touchscreen.tap(x * ZOOM, y * ZOOM) : page.mouse.click(x * ZOOM, y * ZOOM);
    // As portals do it.
    const entrance = `pid=iqiyi&accid=${account}&token=any&serid=1&ip=${place()}`;
    const rest = () => page.evaluate(() => window.game.rest());
    const socket = await inGame(page, () => page.goto(`${inject('game')}?tools=1&${query}${entrance}`));
    await page.evaluate(() => window.game.entered);

    const dies = () =>
      next(socket, 371, ({ actors }) => actors.some((one: any) => one.id === role && one.death));
    await rest();
    let death = dies();
    await press(miniMap);
    await rest();
    for (const way of ways) {
      await press(boss);
      await death;
      await rest();
      if (way === ways[0]) await new Promise((done) => setTimeout(done, 5500));
      death = dies();
      death.catch(() => {});
      const alive = next(socket, 387);
      await press(way);
      await alive;
      await rest();
    }
    expect(errors).toEqual([]);
  },
  240_000,
);
