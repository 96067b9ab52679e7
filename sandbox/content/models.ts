/** What the client knows of the models before it has their pictures. The format is that of the client's `BinManager`. */
import type { Model } from '../../src/data/files/BinManager';
import { ModelType } from '../../src/data/files/ModelType';
import type { Files } from '../content';

type Models = Record<number, Model>;

// Filled in together with the pictures.
const cloth: Models = {};
const weapon: Models = {};
const wing: Models = {};
const mountd: Models = {};
const mountu: Models = {};
const effect: Models = {};

export default {
  'config/cloth': () => packModels(cloth),
  'config/weapon': () => packModels(weapon),
  'config/wing': () => packModels(wing),
  'config/mountd': () => packModels(mountd),
  'config/mountu': () => packModels(mountu),
  'config/effect': () => packModels(effect),
  'config/frameindex': frameOrder,
} satisfies Files;

export function packModels(models: Models): Uint8Array {
  const parts = Object.entries(models).map(([id, { height, actions }]) => {
    const part = Buffer.alloc(7 + actions.size * 4);
    part.writeUInt32LE(Number(id));
    part.writeUInt16LE(height, 4);
    part.writeUInt8(actions.size, 6);
    let at = 7;
    for (const [action, { frames, tick }] of actions) {
      part.writeUInt8(action, at);
      part.writeUInt8(frames, at + 1);
      part.writeUInt16LE(tick, at + 2);
      at += 4;
    }
    return part;
  });
  return Buffer.concat(parts);
}

const ACTIONS = 21;
const { Cloth, Weapon, Wing, Mount_Up, Mount_Down } = ModelType;
const towardsUs = [Mount_Down, Wing, Cloth, Mount_Up, Weapon];
const awayFromUs = [Mount_Down, Weapon, Cloth, Mount_Up, Wing];

/** Directions run clockwise from "up", which looks away from us. */
function frameOrder(): Uint8Array {
  const directions = [0, 1, 2, 3, 4, 5, 6, 7].flatMap((direction) =>
    [7, 0, 1].includes(direction) ? awayFromUs : towardsUs,
  );
  return Uint8Array.from(
    { length: ACTIONS * directions.length },
    (_, i) => directions[i % directions.length]!,
  );
}
