/** The models' data, as the make steps left it, and the order in which an actor's layers are drawn. */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { ModelType } from '#src/data/const/ThingConst';
import type { Files } from '../content';

const made = (name: string) => () =>
  readFile(join(import.meta.dirname, `../made/config/${name}.bin`)).catch(() => undefined);

export default {
  'config/cloth': made('cloth'),
  'config/weapon': made('weapon'),
  'config/wing': made('wing'),
  'config/mountd': made('mountd'),
  'config/mountu': made('mountu'),
  'config/effect': made('effect'),
  'config/frameindex': frameOrder,
} satisfies Files;

const ACTIONS = 21;
const { Cloth, Weapon, Wing, Mount_Up, Mount_Down } = ModelType;
const fromBehind = [Mount_Down, Weapon, Cloth, Wing, Mount_Up];
const halfTurned = [Mount_Down, Cloth, Weapon, Wing, Mount_Up];
const towardsUs = [Mount_Down, Wing, Cloth, Weapon, Mount_Up];

/** Directions run clockwise from "up", which looks away from us. */
function frameOrder(): Uint8Array {
  const left = [towardsUs, towardsUs, halfTurned];
  const directions = [fromBehind, halfTurned, towardsUs, towardsUs, towardsUs, ...left].flat();
  return Uint8Array.from(
    { length: ACTIONS * directions.length },
    (_, i) => directions[i % directions.length]!,
  );
}
