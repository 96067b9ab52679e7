/** A crowd with plates walks around the player on a scrolling map, against the same sprites moved by hand. */
import { addPrefabs, engine, input, loadScene, type Point, screen, unloadScene } from '#engine';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { type AttValue, NetData } from '#src/data/attr/NetData';
import { ActionType, ThingType } from '#src/data/const/ThingConst';
import { DownLoadManager } from '#src/data/files/DownLoadManager';
import { LoaderManager } from '#src/data/files/LoaderManager';
import { GlobalData } from '#src/data/player/GlobalData';
import { PlatformManager } from '#src/platform/PlatformManager';
import '#src/prefabs';
import { MainScene } from '#src/world/MainScene';
import { ThingUtils } from '#src/world/map/ThingUtils';
import type { Thing } from '#src/world/things/Thing';
import { ThingManager } from '#src/world/things/ThingManager';
import { PoolManager } from '#ui';
import '#src/world/things/kinds';
import { BareWorld, type Route } from './bareWorld';
import { Around } from './scenes';
import { compare, type Figure, frame, rest, started } from './turns';

const MAP = '1001';
const CROWD = 200;
/** Where the player sets out to the right. The others stand in rows around the place, and all stay in view. */
const [START_X, START_Y, ROW] = [40, 50, 25];
/** Steps after which everybody turns around. */
const STRETCH = 6;
/**
 * A way there and back takes 12 steps, so 60 make five rounds and end where they began.
 */
const STEPS = 60;
const CLOTHES = [1011, 1022, 1033, 1111, 1122, 1133];
const WEAPONS = [1201, 1212, 1223, 1234];
const FRAME = 1 / 60;

/**
 * Gives the time of the engine in relation to that of the bare sprites, with the same walkers,
 * routes and length of frame on both sides.
 */
export async function world(): Promise<Figure> {
  const renderer = await started;
  await openScene();
  const player = join('self', ThingType.THING_SELF, START_X, START_Y, 0);
  MainScene.instance!.changeMap(MAP, MAP, START_X, START_Y);
  const crowd = Array.from({ length: CROWD }, (_, i) => {
    // Eight rows of 25: the first stands at (30, 46), the last at (54, 53), with the player's
    // place among them.
    const [x, y] = [START_X - 10 + (i % ROW), START_Y - 4 + Math.floor(i / ROW)];
    return join(`侠客${i}`, ThingType.THING_USER, x, y, i);
  });
  await rest();
  // The tiles of the whole way and the pictures of all who walk are there, so that neither side waits for one.
  const { mapLayer } = MainScene.instance!;
  mapLayer!.render(player.node.x + 1000, player.node.y);
  for (const thing of [player, ...crowd]) thing.body!.fetch(thing.getData(), ActionType.WALK);
  await rest();

  // The starting points are taken before anyone walks, as each route counts its distance from
  // there. Both sides get the same routes.
  const routes = [player, ...crowd].map((thing, i) => {
    const from = thing.getLogicPos();
    const route: Route = (step) => toAndFro(step, from, i ? i % 8 : 2);
    return [thing, route] as const;
  });
  // Canvas pixels for each unit of the screen, so that the bare sprites are drawn as large as
  // those of the engine.
  const bare = new BareWorld(routes, renderer.canvas.width / screen.width);
  // All steps are handed over before the measuring starts, so the handing over itself is not
  // timed.
  for (const [thing, route] of routes) {
    for (let step = 1; step <= STEPS; step++) {
      const [dir, { x, y }] = route(step);
      thing.notifyWalk(dir, x, y);
    }
  }
  // The pointer rests over the crowd.
  input.pointer('move', { id: 1, x: 200, y: 100, mouse: true });
  // The engine draws within its step, the bare side has to be told to render; so each function
  // covers moving and drawing.
  const value = await compare(
    () => engine.step(FRAME),
    () => {
      bare.step(FRAME);
      renderer.render(bare.stage);
    },
  );
  unloadScene();
  bare.stage.destroy({ children: true });
  return { value, unit: 'x', limit: 1.5 };
}

async function openScene(): Promise<void> {
  // Has to be known before loadScene asks for the scene by its name.
  addPrefabs({ 'prefab/scene/around.tsx': async () => ({ default: Around }) });
  PlatformManager.cdnUrl = 'sandbox/subres/';
  DownLoadManager.getInstance().init();
  GlobalData.startLogin();
  // Finished before the two loads below begin, which then run side by side.
  await until((done) => DownLoadManager.getInstance().initRemoteConfig(done));
  await Promise.all([
    until((done) => LoaderManager.loadBinConfig(done)),
    until((done) => loadScene('around', () => PoolManager.getInstance()!.initPool(done))),
  ]);
}

/** Nothing arrives without frames. */
async function until(start: (done: () => void) => void): Promise<void> {
  let over = false;
  start(() => {
    over = true;
  });
  // A start that calls back at once costs no frame.
  while (!over) await frame();
}

/**
 * The number makes the figures differ: one point of health less for each, and clothes and weapons
 * in turn, a pairing that comes again after 12.
 */
function join(name: string, type: ThingType, x: number, y: number, i: number): Thing {
  const data = new NetData();
  const attributes: Record<number, AttValue> = {
    [NET_ATT.net_id]: name,
    [NET_ATT.net_type]: type,
    [NET_ATT.net_name]: name,
    [NET_ATT.net_guild_name]: '凌霄阁',
    [NET_ATT.net_hp]: 1000 - i,
    [NET_ATT.net_maxhp]: 1000,
    [NET_ATT.net_speed]: 1,
    [NET_ATT.net_x]: x,
    [NET_ATT.net_y]: y,
    [NET_ATT.net_cloth]: CLOTHES[i % CLOTHES.length]!,
    [NET_ATT.net_weapon]: WEAPONS[i % WEAPONS.length]!,
  };
  // Object keys are strings, so each id is made a number again.
  for (const [id, value] of Object.entries(attributes)) data.setValue<number>(Number(id), value);
  return ThingManager.instance.addThing(name, data) as Thing;
}

/**
 * For direction 2, steps 1 to 6 lead 1 to 6 fields away. Step 7 turns to direction 6 with 5 fields
 * left, step 12 is back at 0, and step 13 sets out again.
 */
function toAndFro(step: number, from: Point, dir: number): ReturnType<Route> {
  const isBack = Math.floor((step - 1) / STRETCH) % 2 === 1;
  const along = step % (2 * STRETCH);
  const away = along <= STRETCH ? along : 2 * STRETCH - along;
  return [isBack ? (dir + 4) % 8 : dir, ThingUtils.getOffsetPosByDir(from, dir, away)];
}
