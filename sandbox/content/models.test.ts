import { expect, test } from 'vitest';
import { BinManager } from '../../src/data/files/BinManager';
import { ModelType } from '../../src/data/files/ModelType';
import files, { packModels } from './models';

test('the client reads the models that the sandbox packs', () => {
  const wolf = { height: 110, actions: new Map([[0, { frames: 4, tick: 150 }]]) };
  const levelUp = {
    height: 0,
    actions: new Map([
      [0, { frames: 12, tick: 100 }],
      [10, { frames: 255, tick: 60_000 }],
    ]),
  };
  const manager = BinManager.getInstance();
  manager.loadBinConfig(ModelType.Cloth, packModels({ 2001: wolf, 500023: levelUp }));
  expect(manager.getModel(ModelType.Cloth, 2001)).toEqual(wolf);
  expect(manager.getModel(ModelType.Cloth, 500023)).toEqual(levelUp);
  expect(manager.getModel(ModelType.Weapon, 2001)).toBeNull();
});

test('the weapon is behind a body that looks away', () => {
  const manager = BinManager.getInstance();
  expect(manager.getFrameZOrder(0)).toBeNull();
  manager.loadActionOrder(files['config/frameindex']());
  const order = manager.getFrameZOrder(0)!;
  const layers = (direction: number) => [0, 1, 2, 3, 4].map((at) => order.getValue(20, direction, at));
  expect(layers(0).indexOf(ModelType.Weapon)).toBeLessThan(layers(0).indexOf(ModelType.Cloth));
  expect(layers(4).indexOf(ModelType.Weapon)).toBeGreaterThan(layers(4).indexOf(ModelType.Cloth));
});
