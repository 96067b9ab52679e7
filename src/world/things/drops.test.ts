/*
 * Checks drops and traps in a world without a page, started anew before each test. Actors are put
 * in by kind and cell, time moves on only when a test asks for it, and the checks read where nodes
 * stand and which drops were announced. Cells are 70 by 48 points, and y falls as rows go down.
 */
import { beforeEach, expect, test } from 'vitest';
import { NET_ATT } from '../../data/attr/NetAtt';
import { DIR, ThingType } from '../../data/const/ThingConst';
import { GlobalConfig } from '../../data/player/GlobalConfig';
import { step } from '../../engine/headless';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { play, put, startWorld } from '../headless';
import type { ThingManager } from './ThingManager';

let things: ThingManager;
let lying: string[];
// Registered once for all tests; it looks up `lying` at each call, so it fills whichever array
// `beforeEach` has put there.
EventCenter.instance.on(EventType.DROP_ITEM_ADDED, (id: string) => lying.push(id));
beforeEach(() => {
  things = startWorld();
  lying = [];
});

const fresh = {
  [NET_ATT.net_level]: 1,
  [NET_ATT.net_special_value]: { x: 1, y: 1 },
  [NET_ATT.net_show_name]: true,
};

test('a fresh drop flies to its cell and may be taken once it lies there', () => {
  const drop = put(ThingType.THING_ITEM, 3, 1, fresh);
  expect([drop.node.x, drop.mHead!.node.active]).toEqual([105, false]);
  step(0.2);
  // Both cells are in row 1, at -(48 + 24) = -72, so only the arc lifts it above that.
  expect(drop.node.y).toBeGreaterThan(-72);
  expect(lying).toEqual([]);
  step(1);
  expect([drop.node.x, drop.node.y, drop.mHead!.node.active]).toEqual([245, -72, true]);
  expect(lying).toEqual([drop.id]);
  expect(drop.isTouched(245 + 35, -72)).toBe(true);
  expect(drop.isTouched(245, -72 + 24)).toBe(false);
});

test('on a hidden page it lies there at once', () => {
  GlobalConfig.isInBackground = true;
  const drop = put(ThingType.THING_ITEM, 3, 1, fresh);
  GlobalConfig.isInBackground = false;
  expect(lying).toEqual([drop.id]);
});

const { DIR_RIGHT, DIR_DOWN_RIGHT } = DIR;
test.each([
  [
    DIR_RIGHT,
    3,
    3,
    [
      [5, 4],
      [5, 5],
      [5, 6],
      [6, 4],
      [6, 5],
      [6, 6],
      [7, 4],
      [7, 5],
      [7, 6],
      [8, 4],
      [8, 5],
      [8, 6],
    ],
  ],
  [
    DIR_DOWN_RIGHT,
    3,
    1,
    [
      [5, 5],
      [6, 6],
      [7, 7],
      [8, 8],
    ],
  ],
])(
  'a trap in direction %i covers its strip, and is gone with all its effects',
  (dir, length, width, cells) => {
    const trap = put(ThingType.THING_TRAP, 5, 5, { [NET_ATT.net_dir]: dir });
    trap.initTrapEffects(1, 0, 0, 8);
    // Has to come before the frames of `play`: the trap works out its cells once, when the lasting
    // effects begin.
    trap.initTrapRange(1, length, width);
    play(20);
    const layer = trap.node.parent!;
    const places = layer.children
      .filter((node) => node.name === 'effect')
      .map(({ x, y }) => [Math.floor(x / 70), Math.floor(-y / 48)]);
    // Sorted as text, which matches the tables only while coordinates have one digit.
    expect(places.sort()).toEqual(cells);
    things.removeThing(trap.id);
    expect(layer.children).toHaveLength(0);
  },
);
