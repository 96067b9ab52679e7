/** The short road of a fighter, by mouse and by touch alone. */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { readFrame } from '#src/net/frame';
import { ProtoUtil } from '#src/net/ProtoUtil';
import { MsgId } from '#src/net/proto/MsgId';
import { openGame } from './harness';
import { elsewhere, place, ZOOM } from './players';

/** Each layout has its own size, and its own button for automatic play. */
const layouts = [
  { how: 'by mouse', query: '', width: 1920, height: 910, auto: 'btn_guaji' },
  { how: 'by touch', query: 'mobile=1&', width: 1334, height: 750, auto: 'btnAutoFight' },
] as const;
type Layout = (typeof layouts)[number];

/** Old enough to strike players, and killed by every strong blow. Commands of game masters set the scene. */
async function prepare(account: string, ...commands: readonly string[]): Promise<string> {
  const { role, ask, close } = await elsewhere(account);
  await ask(MsgId.C2S_2, { strValue: role });
  for (const strValue of ['life;100', ...commands]) await ask(MsgId.C2S_12, { strValue });
  close();
  return role;
}

async function play(account: string, { query, width, height }: Layout) {
  const hasTouch = query !== '';
  const viewport = { width: Math.round(width * ZOOM), height: Math.round(height * ZOOM) };
  const entrance = `pid=iqiyi&accid=${account}&token=any&serid=1&ip=${place()}`;
  const { page, errors, sockets } = await openGame(query + entrance, { viewport, hasTouch });
  await page.evaluate(() => window.game.entered);
  const heard: { id: number; news: any }[] = [];
  sockets.at(-1)!.on('framereceived', ({ payload }) => {
    const { id, result, payload: body } = readFrame(new Uint8Array(payload as Buffer)) ?? {};
    if (id && result === 0) heard.push({ id, news: body && ProtoUtil.decode(id, body) });
  });

  /** Presses the first of these that can be pressed, and again after some seconds, until the server tells of it. */
  async function press(
    names: string,
    id: number,
    { isIt = (_news: any): unknown => true, patience = 4 } = {},
  ) {
    const from = heard.length;
    const isDone = () => heard.slice(from).some((one) => one.id === id && isIt(one.news));
    for (const end = Date.now() + 60_000; !isDone(); ) {
      if (Date.now() > end) throw new Error(`nothing came of pressing ${names}`);
      const spot = await find(page, names.split(' '));
      if (spot && hasTouch) await page.touchscreen.tap(spot.x, spot.y);
      else if (spot) await page.mouse.click(spot.x, spot.y);
      for (let i = 0; i < (spot ? 10 * patience : 1) && !isDone(); i++) await page.waitForTimeout(100);
    }
  }
  return { press, errors };
}

async function find(page: Page, names: readonly string[]) {
  for (const name of names) {
    const spot = await page.evaluate((name) => window.game.where(name), name);
    if (spot) return spot;
  }
  return null;
}

test.each(layouts)('a player gathers, fights, and then lets it be done, $how', async (layout) => {
  const account = `lv61-fighter-${layout.auto}`;
  const meadow = 'map;1001,30,52';
  const role = await prepare(account, meadow);
  const { press, errors } = await play(account, layout);
  await press('灵芝', MsgId.C2S_752, { patience: 15 });
  // Only now: one that a blow has missed strikes back, and whoever is struck cannot gather.
  await prepare(`lv61-herder-${layout.auto}`, meadow, ...Array(6).fill('monster;2001'));
  const slays = ({ id, actors }: any) => id === role && actors.some((one: any) => one.death);
  await press('灯笼小妖', MsgId.C2S_371, { isIt: slays });
  // Not every monster leaves something.
  await press('元宝 金创药 灯笼小妖', MsgId.S2C_305);
  await press('全体 pkmodel_btn', MsgId.C2S_385);
  await press(layout.auto, MsgId.C2S_371, { isIt: slays, patience: 30 });
  // The last one: it takes him to some other place of the map.
  await press('slot10', MsgId.C2S_302);
  expect(errors).toEqual([]);
});

test.each(layouts)('whoever is killed has three ways back to life, $how', async (layout) => {
  const account = `lv61-slain-${layout.auto}`;
  // Where the dead of this map come back to life bosses await them.
  await prepare(account, 'map;1003,18,41', ...Array(3).fill('monster;2102'));
  const { press, errors } = await play(account, layout);
  for (const way of ['btn_fuhuo', 'btn_yuandi', 'btn_huicheng']) await press(way, MsgId.C2S_387);
  expect(errors).toEqual([]);
});
