/** Two hundred players around one: all are drawn right, and nothing of them stays when they are gone. */
import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';
import { assets, engine, loadScene, Sprite, screen } from '#engine';
import { ModelType } from '#src/data/const/ThingConst';
import { TextureCache } from '#src/data/files/TextureCache';
import { EventCenter } from '#src/kit/EventCenter';
import { TimeManager } from '#src/kit/TimeManager';
import { enter, me, see, step } from '../../tests/client';
import { until as wait } from '../../tests/network';
import { travel } from '../game/maps';
import { type Sandbox, startSandbox } from '../server';
import { Role } from '.';
import { Bot } from './Bot';

const CROWD = 200;
/** What people wear has other numbers. */
const MONSTER = /cloth\/[23]\d{3}_/;
/** Where nothing lives that would come and go by itself. */
const QUIET = { mapId: '6210', x: 15, y: 15 };

let sandbox: Sandbox;
const role = new Role('沈青岚', 0, 1);
Object.assign(role.main, QUIET);

const pass = () => {
  sandbox.game.world.step(1000 / 60);
  step();
};
const until = (condition: () => unknown) => wait(condition, pass);

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  sandbox.game.account('crowd').roles.push(role);
  enter(sandbox.url, 'crowd');
  await until(() => me()?.logicX === role.x);
});
afterEach(scatter);
afterAll(() => sandbox.close());

/** They walk between places around the player. */
async function gather(): Promise<Bot[]> {
  const { world } = sandbox.game;
  const near = () => [role.x - 8 + world.random(17), role.y - 8 + world.random(17)] as const;
  const bots = Array.from({ length: CROWD }, (_, i) => {
    const stops = [near(), near(), near()];
    const looks = {
      job: i % 3,
      sex: i & 1,
      weapon: ['E4001', 'E3002'][i & 1]!,
      clothes: 'E4011',
      titles: [],
    };
    const bot = new Bot({ mapId: '', name: `侠客${i}`, lv: 60, guild: '凌霄阁', stops, ...looks });
    role.map.add(bot, { x: stops[0]![0], y: stops[0]![1] });
    return bot;
  });
  await until(() => bots.every(({ id }) => see(id)));
  return bots;
}

function scatter(): void {
  const { actors } = sandbox.game.world.map(QUIET.mapId)!;
  for (const actor of actors.values()) if (actor instanceof Bot) actor.map.remove(actor);
}

test('everybody in a crowd has his plate, his place and his steps', async () => {
  const things = (await gather()).map(({ id }) => see(id)!);
  // The first steps are taken before the clothes for walking have come.
  for (let i = 0; i < 100; i++) pass();
  await until(() => !assets.pending);
  const frames = things.map((): unknown[] => []);
  // A step takes 27 frames and has 8 pictures.
  const walks = () => frames.filter(({ length }) => length > 27);
  for (let i = 0; i < 600 || walks().length <= CROWD / 2; i++) {
    pass();
    for (const [k, { isMoving, body }] of things.entries()) {
      if (isMoving) frames[k]!.push(body!.dressComps[ModelType.Cloth]!.node.getComponent(Sprite)!.frame);
    }
    // Messages come in between the frames.
    await new Promise(setImmediate);
  }
  expect(Math.min(...walks().map((walk) => new Set(walk).size))).toBeGreaterThanOrEqual(8);

  for (const { id, node, mHead } of things) {
    const plate = mHead!.node;
    expect([plate.name, plate.x, plate.activeInTree]).toEqual([id, node.x, true]);
    expect(plate.y - node.y).toBeGreaterThan(100);
  }
  // Sorted at every third frame: two are not farther out of order than they run apart meanwhile.
  const depths = things[0]!.node.parent!.children.map(({ zIndex }) => zIndex);
  expect(Math.min(...depths.slice(1).map((depth, i) => depth - depths[i]!))).toBeGreaterThan(-16);
});

test.each<[how: string, leave: () => unknown]>([
  ['they leave', scatter],
  [
    'the player goes to another map and back',
    async () => {
      travel(role, '1002');
      await until(() => me()?.logicX === role.x);
      scatter();
      travel(role, QUIET.mapId, QUIET);
    },
  ],
  [
    'the player goes to the login and comes back',
    async () => {
      loadScene('loginTest');
      await until(() => !role.session);
      scatter();
      loadScene('main');
    },
  ],
])('nothing of a crowd stays when %s', async (_how, leave) => {
  const left: number[][][] = [];
  for (let i = 0; i < 5; i++) {
    const bots = await gather();
    await leave();
    await until(() => me()?.logicX === role.x && !bots.some(({ id }) => see(id)));
    for (let frames = 0; frames < 120; frames++) pass();
    // On a busy machine pictures are still on their way.
    await until(() => !assets.pending);
    const { nodes, updating, schedules } = engine.count();
    // The monsters of the map come into sight and go as they like.
    const pictures = [...TextureCache.getInstance()._textures.keys()].filter((path) => !MONSTER.test(path));
    left.push([
      [schedules, TimeManager.count, pictures.length],
      // Pools keep some of the plates, and the map some of its tiles.
      [nodes, updating, EventCenter.instance.listenerCount, screen.listenerCount],
    ]);
  }
  // What a crowd leaves behind grows with each; what is only late, as the picture of a map, comes once.
  const [all, some] = left[0]!.map((counts, kind) =>
    counts.map((_, i) => Math.min(...left.slice(1).map((now, k) => now[kind]![i]! - left[k]![kind]![i]!))),
  ) as [number[], number[]];
  expect(Math.max(...all)).toBeLessThanOrEqual(0);
  expect(Math.max(...some)).toBeLessThan(CROWD / 4);
});
