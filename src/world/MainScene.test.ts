import { beforeEach, expect, test, vi } from 'vitest';
import { World } from '../../resources/pieces/world';
import { NET_ATT } from '../data/attr/NetAtt';
import { ActionType, AUTOMOVE_TYPE, ModelType, ThingType } from '../data/const/ThingConst';
import { BinManager } from '../data/files/BinManager';
import { DownLoadManager } from '../data/files/DownLoadManager';
import { writeModels } from '../data/files/modelFile';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { instantiate, type Node, NoFile, Prefab, ports, Sprite, sceneRoot, screen } from '../engine';
import { settle, step } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { TimeManager } from '../kit/TimeManager';
import { SetManager } from '../settings/SetManager';
import { UserConfigConst } from '../settings/UserConfigConst';
import { play, put, putPlayer, startWorld, told } from './headless';
import { MainScene } from './MainScene';
import { Cell, writeGrid } from './map/grid';
import { ThingManager } from './things/ThingManager';
import type { ThingPlayer } from './things/ThingPlayer';

const [COLUMNS, ROWS] = [100, 80];
const cells = new Uint16Array(COLUMNS * ROWS);
/** Behind a tree. */
const HIDDEN = { x: 20, y: 30 };
// The cells lie row by row, so this one has the index 30 * 100 + 20 = 3020.
cells[HIDDEN.y * COLUMNS + HIDDEN.x] = Cell.Hidden;
const grid = writeGrid({ columns: COLUMNS, rows: ROWS, cells, pkAreas: new Set() });

let scene: MainScene;
let player: ThingPlayer;
/**
 * Paths that match are refused as missing; null lets all of them through.
 */
let missing: RegExp | null;
let gridFile: Uint8Array;
const asked: string[] = [];
const loaded = vi.fn();

const at = () => [player.logicX, player.logicY];
/**
 * The camera's place as a pair of x and y. Y grows upwards, so places on the map have a negative
 * one.
 */
const camera = () => Object.values(scene.getCameraPos());
const picture = () => scene.node.getChild('MapNode/picture');
const shown = () => picture()!.children.map((node: Node) => node.name);

beforeEach(async () => {
  startWorld();
  vi.spyOn(console, 'error').mockReturnValue();
  missing = null;
  gridFile = grid;
  asked.length = 0;
  DownLoadManager.destroyInstance();
  // Cell files get the current gridFile and anything else 24 empty bytes. Both settings are read
  // at each request, so a test can change them halfway.
  ports.source!.fetch = async (url) => {
    asked.push(url.replace(/.*undefined/, ''));
    if (missing?.test(url)) throw new NoFile('there is no such file');
    return url.endsWith('.bin') ? gridFile : new Uint8Array(24);
  };
  Object.assign(GlobalConfig, { halfScreenWidth: 960, halfScreenHeight: 455 });
  GlobalConfig.curViewSize = { width: 1920, height: 910 };
  instantiate(new Prefab('World', World)).parent = sceneRoot.children[0]!;
  scene = MainScene.instance!;
  player = putPlayer(0, 0);
  EventCenter.instance.on(EventType.MAP_LOADED, loaded, scene);
  scene.changeMap('1', 'green', 50, 40);
  await settle();
  // Forgets the first load, so that the tests count only the maps they ask for themselves.
  loaded.mockClear();
});

/** One frame of the game and one of the engine. */
function frame(): void {
  TimeManager.instance.onFrame(1 / 60);
  step();
}

test.each([
  ['in the middle, a little above the feet', 50, 40, [3535, -1904]],
  ['at the upper left corner', 0, 0, [960, -455]],
  ['at the lower right corner', 99, 79, [6040, -3385]],
])('the camera stands %s', (_where, x, y, place) => {
  // A cell is 70 by 48. Column 50 has its middle at 50 * 70 + 35 = 3535, row 40 at 40 * 48 + 24 =
  // 1944, and the camera is 40 above that. At the edges half the view is kept inside: 7000 - 960 =
  // 6040 and 3840 - 455 = 3385.
  player.recorrectPos(0, x, y);
  expect(camera()).toEqual(place);
});

test('a larger window shows more at once, also while the player stands', () => {
  player.recorrectPos(0, 0, 0);
  Object.assign(GlobalConfig, { halfScreenWidth: 1000, halfScreenHeight: 500 });
  GlobalConfig.curViewSize = { width: 2000, height: 1000 };
  // The player does not move after this, so the camera has to follow the new size by itself.
  screen.fit(2000, 1000);
  expect(camera()).toEqual([1000, -500]);
});

test('the player sees the scene as large as he wants, and points at what he sees', () => {
  SetManager.setConfig(UserConfigConst.sceneZoom, 26);
  player.recorrectPos(0, 0, 0);
  // At 26 the picture is 1.25 times as large, so half the view covers 960 / 1.25 = 768 by 455 /
  // 1.25 = 364. The corner of the screen must then meet the corner of the map at 0, 0.
  expect([camera(), scene.toScene({ x: -960, y: 455 })]).toEqual([[768, -364], { x: 0, y: 0 }]);
  player.recorrectPos(0, 50, 40);
  expect(camera()).toEqual([3535, -1904]);
  // Set back, since the setting would otherwise reach into later tests. A point 10 right of and
  // above the middle is then 10 from the camera.
  SetManager.setConfig(UserConfigConst.sceneZoom, 1);
  expect(scene.toScene({ x: 10, y: 10 })).toEqual({ x: 3545, y: -1894 });
});

test('tiles come when they are in view and go when they are not; the small picture lies below them', async () => {
  player.recorrectPos(0, 0, 0);
  expect(shown()).toEqual(['small']);
  await settle();
  const [lowest, nearest, ...others] = shown();
  // The middle of the view, at 960 and 455, lies in the second column and first row of tiles 512
  // wide, so that tile comes first.
  expect([lowest, nearest]).toEqual(['small', 'r1_c2']);
  // The view of 1920 by 910 touches four columns and two rows here; one more of each is loaded
  // beyond them.
  const corner = [1, 2, 3].flatMap((row) => [1, 2, 3, 4, 5].map((column) => `r${row}_c${column}`));
  expect([nearest, ...others].sort()).toEqual(corner);
  expect(picture()!.getChild('r2_c1')!.getBoundingBoxToWorld()).toEqual({
    x: 0,
    y: -1024,
    width: 512,
    height: 512,
  });

  player.recorrectPos(0, 99, 79);
  await settle();
  expect(shown()).toHaveLength(1 + 5 * 3);
  // The map of 7000 by 3840 ends in column 14 and row 8. None of the tiles here is among those of
  // the first corner, so that whole set has to go.
  expect(shown()).toContain('r8_c14');
  const textures = DownLoadManager.getInstance().mTextureMap;
  DownLoadManager.getInstance().releaseUnUsed();
  expect(textures.size).toBe(5 * 3);
});

test('a long walk does not gather the whole map in memory', async () => {
  // Walks down the diagonal and starts again at row 0 from column 80. The map has 14 * 8 = 112
  // tiles, and the limit below is two views and one more picture, reached without a call to
  // release anything.
  for (let x = 0; x < COLUMNS; x += 5) {
    player.recorrectPos(0, x, x % ROWS);
    await settle();
  }
  expect(DownLoadManager.getInstance().mTextureMap.size).toBeLessThanOrEqual(1 + 2 * 5 * 3);
});

test('a tile that cannot be had is asked for once, and leaves the others alone', async () => {
  missing = /r1_c2/;
  player.recorrectPos(0, 0, 0);
  await settle();
  // A small step makes the scene look at its tiles again, which would be the occasion to ask a
  // second time.
  player.recorrectPos(0, 1, 1);
  await settle();
  expect(shown()).toHaveLength(1 + 14);
  expect(asked.filter((path) => path.includes('r1_c2'))).toHaveLength(1);
});

test.each([
  ['the same map keeps its people', '1', 'green', true, true],
  ['another map that looks the same stays loaded', '2', 'green', false, true],
  ['another picture is loaded', '2', 'blue', false, false],
])('%s', async (_what, mapId, resId, keepsPeople, isThere) => {
  const npc = put(ThingType.THING_NPC, 50, 41);
  const monster = put(ThingType.THING_MONSTER, 50, 41);
  GlobalData.playerData.curMapId = mapId;
  asked.length = 0;
  // The answer says whether the picture is there already. Even then MAP_LOADED does not come
  // within the call but only later, so callers cannot count on having arrived.
  expect(scene.changeMap(mapId, resId, 7, 8)).toBe(isThere);
  expect(loaded).not.toHaveBeenCalled();
  await settle();
  frame();
  expect(loaded).toHaveBeenCalledOnce();
  expect(at()).toEqual([7, 8]);
  expect(scene.mapLayer!.mapId).toBe(mapId);
  // The cells are fetched only with a new picture, not for another map that shares the loaded one.
  expect(asked.some((path) => path.endsWith('grid.bin'))).toBe(!isThere);
  const { instance } = ThingManager;
  expect([instance.getThing(npc.id) !== null, instance.getThing(monster.id)]).toEqual([keepsPeople, null]);
});

test('whoever is sent on while a map loads arrives once, at the last place', async () => {
  scene.changeMap('2', 'blue', 1, 1);
  scene.changeMap('2', 'blue', 2, 2);
  await settle();
  frame();
  scene.changeMap('2', 'blue', 3, 3);
  // Replaces the change before it ahead of any frame. The place 3, 3 is therefore not reported,
  // and only the second load is.
  scene.changeMap('3', 'green', 4, 4);
  frame();
  expect(loaded).toHaveBeenCalledOnce();
  await settle();
  frame();
  expect(loaded).toHaveBeenCalledTimes(2);
  expect(at()).toEqual([4, 4]);
});

test('a walk ends with the map on which it began, however long the next one takes to load', async () => {
  player.startAutoMove2Pos(70, 40, AUTOMOVE_TYPE.move_to_pos);
  told.length = 0;
  scene.changeMap('2', 'blue', 5, 5);
  // Time passes without settling, so the map is still on its way. The old walk must tell nothing
  // during this, or it would go on across the new map.
  play(2000);
  expect(told).toEqual([]);
  await settle();
  expect(at()).toEqual([5, 5]);
});

/** Clothes with these ids. */
function sew(...ids: readonly number[]): void {
  const picture = { x: 0, y: 0, width: 2, height: 2, middleX: 0, middleY: 0 };
  // Each id gets one sheet for standing, such as 8_1, and one for the attack, 8_2. The tests find
  // the requests by these names.
  const look = (id: number) => {
    const action = (part: number) => ({
      frames: 1,
      tick: 100,
      sheet: `${id}_${part}`,
      scale: 1,
      pictures: [picture],
    });
    const actions = new Map([
      [ActionType.Stand, action(1)],
      [ActionType.ATTACK, action(2)],
    ]);
    return [id, { height: 90, actions }] as const;
  };
  BinManager.getInstance().loadBinConfig(ModelType.Cloth, writeModels(new Map(ids.map(look))));
}

test('a map comes in the order in which the player needs it, and nobody is seen before his clothes', async () => {
  sew(7, 8, 9);
  const seen = vi.fn();
  EventCenter.instance.on(EventType.MAP_SHOWN, seen, scene);
  const dress = (id: number) => {
    player.getData().setValue<number>(NET_ATT.net_cloth, id);
    player.notifyModelChange();
  };
  asked.length = 0;
  dress(7);
  scene.changeMap('2', 'blue', 50, 40);
  // Changed while the map loads: the clothes of 7 are out of date before their turn comes, so
  // their sheet must not be asked for at all.
  dress(8);
  const other = put(ThingType.THING_USER, 51, 40, { [NET_ATT.net_cloth]: 9 });
  // Until the map is shown, the other player has neither a head nor a visible body.
  expect([other.mHead, other.body!.node.active]).toEqual([null, false]);
  expect(seen).not.toHaveBeenCalled();
  await settle();
  await settle();
  expect(seen.mock.calls).toEqual([['2']]);
  expect([other.mHead !== null, other.body!.node.active]).toEqual([true, true]);
  const first = (part: string) => asked.findIndex((path) => path.includes(part));
  expect(first('7_1')).toBe(-1);
  // The cells come first, then the player's own clothes, then those of others as the last of all.
  expect([first('grid'), first('8_1'), first('9_1')]).toEqual([0, asked.length - 2, asked.length - 1]);
  // Then what his first blow needs.
  step(1.1);
  await settle();
  expect(asked.slice(first('9_1') + 1)).toEqual([expect.stringContaining('8_2')]);
});

test('whoever wears what is late is seen without it until it comes', async () => {
  sew(10);
  const { fetch } = ports.source!;
  let arrive = () => {};
  ports.source!.fetch = async (url, isPatient) => {
    if (!url.includes('10_1')) return fetch(url);
    // The first, impatient request fails at once, and only a patient one is held until arrive is
    // called.
    if (!isPatient) throw new Error('no line');
    await new Promise<void>((resolve) => {
      arrive = resolve;
    });
    return fetch(url);
  };
  const other = put(ThingType.THING_USER, 51, 40, { [NET_ATT.net_cloth]: 10 });
  const seen = () => [!!other.mHead, !!other.body!.node.getChild('cloth', Sprite)!.frame];
  await settle();
  // The head shows while the clothes have no picture yet, so one late file does not keep a person
  // hidden.
  expect(seen()).toEqual([true, false]);
  arrive();
  await settle();
  expect(seen()).toEqual([true, true]);
});

test('whoever is told of before the map has loaded is seen through what hides him, too', async () => {
  scene.changeMap('2', 'blue', 5, 5);
  const monster = put(ThingType.THING_MONSTER, HIDDEN.x, HIDDEN.y);
  await settle();
  // The monster was placed before the cells were known, so its opacity has to be worked out again
  // when they arrive.
  expect(monster.node.opacity).toBe(128);
});

test.each([
  ['do not arrive', /grid/, grid],
  ['arrive damaged', null, grid.subarray(0, 9)],
])('cells that %s are asked for again', async (_what, lost, file) => {
  [missing, gridFile] = [lost, file];
  scene.changeMap('2', 'blue', 5, 5);
  await settle();
  expect(loaded).not.toHaveBeenCalled();
  [missing, gridFile] = [null, grid];
  // Three seconds pass for the game, after which the cells are asked for again, this time with
  // success.
  TimeManager.instance.onFrame(3);
  await settle();
  expect(loaded).toHaveBeenCalledOnce();
});

test('after a blow the picture shakes and comes to rest where it was', () => {
  const place = camera();
  EventCenter.instance.emit(EventType.SHAKE_SCREEN, 100, 2);
  // The shake still runs after 0.15 seconds and is over after 0.45. The place must be exactly the
  // old one, without any drift.
  step(0.15);
  expect(camera()).not.toEqual(place);
  step(0.3);
  expect(camera()).toEqual(place);
});

test('nothing of the world outlives its scene', async () => {
  scene.node.destroy();
  step();
  // Frees the textures that nobody uses any more; one still held by the destroyed scene would
  // remain and be counted.
  DownLoadManager.getInstance().releaseUnUsed();
  expect([MainScene.instance, DownLoadManager.getInstance().mTextureMap.size]).toEqual([null, 0]);
});
