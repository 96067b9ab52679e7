/*
 * Writes models to bytes and reads them back, then checks how a direction and an action lead to a
 * picture, with a rider of five facings and a ring of one.
 */
import { expect, test } from 'vitest';
import {
  type Action,
  actionOf,
  isMirrored,
  type Model,
  pictureOf,
  readModels,
  writeModels,
} from './modelFile';

/** `facings` pictures for each of `frames` frames; their x tells them apart. */
function action(frames: number, facings: number, sheet: string): Action {
  const pictures = Array.from({ length: frames * facings }, (_, x) => {
    // Middles are stored in whole half pixels: -3.25 points at scale 2 make -13, which returns
    // unchanged. Finer fractions would be rounded.
    return { x, y: 2000, width: 151, height: 230, middleX: -3.25, middleY: 57.5 };
  });
  return { frames, tick: 60_000, sheet, scale: 2, pictures };
}

const rider: Model = {
  height: 110,
  actions: new Map([
    [0, action(4, 5, '1001_1')],
    [10, action(6, 5, '1001_2')],
  ]),
};
const ring: Model = { height: 0, actions: new Map([[0, action(8, 1, '500041_1')]]) };

test('what is written is read again', () => {
  const models = new Map([
    [1001, rider],
    [4_000_000_000, rider],
    [500043, ring],
  ]);
  expect(readModels(writeModels(models))).toEqual(models);
});

test('every direction finds its picture', () => {
  const stand = rider.actions.get(0)!;
  const found = [0, 2, 4, 5, 6, 7].map((direction) => pictureOf(stand, direction, 5).x);
  // Direction 5 mirrors facing 3, and frame 5 of 4 wraps to 1, so the picture is 3 * 4 + 1 = 13.
  expect(found).toEqual([1, 9, 17, 13, 9, 5]);
  expect([0, 4, 5, 7].map((direction) => isMirrored(stand, direction))).toEqual([false, false, true, true]);
  const turning = ring.actions.get(0)!;
  expect(pictureOf(turning, 7, 3).x).toBe(3);
  expect(isMirrored(turning, 7)).toBe(false);
});

test.each([
  [10, 10],
  [13, 10],
  [2, 0],
  [6, 0],
])('for action %i the rider plays %i', (asked, played) => {
  expect(actionOf(rider, asked)).toBe(rider.actions.get(played));
});
