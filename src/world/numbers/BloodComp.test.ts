/*
 * Plays numbers and texts in a headless world and moves the clock on by hand, to check where they
 * are, when they show and what a used node brings along. Before each test the windows, the world
 * and the pool are set up again, and the helpers read the pool and the scene's top layer at the
 * moment of the call. Heights and distances are random, so flights are checked against ranges.
 */
import { beforeEach, expect, test } from 'vitest';
import { World } from '../../../resources/pieces/world';
import { DIR } from '../../data/const/ThingConst';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { instantiate, Label, Node, Prefab } from '../../engine';
import { settle, step } from '../../engine/headless';
import { startWindows } from '../../ui/headless';
import { LayerManager } from '../../ui/LayerManager';
import { PoolManager, PoolType } from '../../ui/PoolManager';
import { MainScene } from '../MainScene';
import { Blood_Font, BloodComp } from './BloodComp';

const { DIR_DOWN, DIR_LEFT } = DIR;

let pools: PoolManager;
const free = () => pools.poolDict.get(PoolType.Blood)!.nodePool.size();
const flying = () => MainScene.instance!.topNode.children;

beforeEach(async () => {
  const canvas = startWindows({}, { files: () => new Uint8Array(24) }).node.parent!;
  instantiate(new Prefab('World', World)).parent = canvas;
  pools = canvas.addComponent(PoolManager);
  await settle();
  // While this is set playBlood shows nothing, and the flag outlives a test.
  GlobalConfig.isInBackground = false;
});

function fighter(dir: DIR) {
  const node = new Node();
  node.setPosition(1000, -500);
  return { node, dir, getModelHeight: () => 100 };
}

test.each([
  ['away from an attacker who looks right', DIR_LEFT, DIR_DOWN, 1],
  ['away from an attacker who looks left', DIR_DOWN, DIR_LEFT, -1],
  ['behind who is hurt by nobody, looking right', DIR_DOWN, null, -1],
  ['behind who is hurt by nobody, looking left', DIR_LEFT, null, 1],
])('a number flies %s', (_how, dir, attacker, side) => {
  const from = attacker === null ? null : fighter(attacker);
  BloodComp.playBlood(fighter(dir), Blood_Font.gongji, '-120', 100, from);
  const [number] = flying();
  // The delay is 0.1 s: at 0.05 s the number is hidden, at 0.15 s it shows but still stands 50
  // beside the middle, as it sets out 0.25 s after the delay.
  step(0.05);
  expect(number!.active).toBe(false);
  step(0.1);
  expect([number!.active, number!.x - 1000]).toEqual([true, side * 50]);
  const { y } = number!;
  // At 0.65 s the way is done: 50 at the start plus 50 to 99 makes 100 to 149.
  step(0.5);
  const [far, up] = [(number!.x - 1000) * side, number!.y - y];
  expect(far >= 100 && far <= 149 && up >= 50 && up <= 99).toBe(true);
});

test('numbers go back to their pool, and the next one begins anew', () => {
  const before = free();
  BloodComp.playBlood(fighter(DIR_DOWN), Blood_Font.None, '-1');
  GlobalConfig.isInBackground = true;
  BloodComp.playBlood(fighter(DIR_DOWN), Blood_Font.gongji, '-1');
  expect(free()).toBe(before);

  GlobalConfig.isInBackground = false;
  BloodComp.playBlood(fighter(DIR_DOWN), Blood_Font.gongji, '-1');
  const [first] = flying();
  // Halfway along the way, which lasts from 0.25 to 0.55 s.
  step(0.4);
  // Taken back in the middle of its way: nothing of the motion may move whoever has it next.
  PoolManager.recycle(first!, PoolType.Blood);
  BloodComp.playBlood(fighter(DIR_DOWN), Blood_Font.baoji, 'b-2', 500);
  step(0.5);
  const [next] = flying();
  expect([next === first, next!.active, next!.scale, next!.opacity]).toEqual([true, false, 1.5, 255]);
  expect(next!.getComponent(Label)!.string).toBe('b-2');
  // Growing, pause, way and fading take 0.75 s together, so after 0.9 s the node is back.
  step(0.9);
  expect([free(), flying().length]).toEqual([before, 0]);
  // The flight ended with opacity 50 and anchor 1, which take has to reset.
  BloodComp.playText({ node: LayerManager.instance.node }, Blood_Font.xixue, '+3');
  expect([next!.scale, next!.opacity, next!.anchorX]).toEqual([1, 255, 0.5]);
});

// Without moveY a text rises 50 points. The point 0, 300 has a zero in it, so that text starts at
// the origin and ends at 0, 50.
test.each([
  [{ x: 30, y: 40 }, [30, 90]],
  [{ x: 0, y: 300 }, [0, 50]],
  [{ x: 30, y: 40, moveX: 5, moveY: -20, time: 0.5 }, [35, 20]],
])('a text rises over the interface from %j to %j', (place, end) => {
  BloodComp.playText(place, Blood_Font.xixue, '+9');
  const text = LayerManager.instance.BottomLayer.children.at(-1)!;
  const way: number[][] = [];
  // Steps before it looks, since the text is hidden until the first step. The last place noted can
  // be a step short of the end, hence the tolerance of 3.
  for (step(); text.active; step()) way.push([text.x, text.y]);
  const last = way.at(-1)!;
  expect(last.map((v, i) => Math.abs(v - end[i]!) < 3)).toEqual([true, true]);
});
