/*
 * Loads the generated drawing order into the shared BinManager and compares the layers it gives
 * back for several directions.
 */
import { expect, test } from 'vitest';
import { ModelType } from '#src/data/const/ThingConst';
import { BinManager } from '#src/data/files/BinManager';
import files from './models';

test('the weapon is behind a body that looks away', () => {
  const manager = BinManager.getInstance();
  expect(manager.getFrameZOrder(0)).toBeNull();
  manager.loadActionOrder(files['config/frameindex']());
  const order = manager.getFrameZOrder(0)!;
  // Action 20 is the last of the table's 21, so a table that is too short would show here.
  const layers = (direction: number) => [0, 1, 2, 3, 4].map((at) => order.getValue(20, direction, at));
  expect(layers(0).indexOf(ModelType.Weapon)).toBeLessThan(layers(0).indexOf(ModelType.Cloth));
  expect(layers(4).indexOf(ModelType.Weapon)).toBeGreaterThan(layers(4).indexOf(ModelType.Cloth));
  expect(layers(7)).toEqual(layers(1));
});
