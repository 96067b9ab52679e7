/** Monsters, each a recipe that draws one moment from any side. */
import { svg } from '../../pen';
import { faceTurn } from '../head';
import { ANGLES, camera } from '../space';
import { bamboo } from './bamboo';
import { bat, batKing } from './bat';
import { type MonsterAction, motion } from './common';
import { demon } from './demon';
import { fox, shade } from './fox';
import { ghost } from './ghost';
import { ghoul } from './ghoul';
import { golem } from './golem';
import { lantern } from './lantern';
import { servant } from './servant';
import { snake } from './snake';
import { tiger } from './tiger';
import { wolf, wolfKing } from './wolf';
import { wraith } from './wraith';
import { yaksha } from './yaksha';

// biome-ignore format: those of the wilds, their kings, those of the underworld
export const MONSTERS = {
  fox, wolf, lantern, bamboo, ghost, golem, snake, bat, tiger,
  wolfKing, batKing,
  servant, shade, ghoul, yaksha, demon, wraith,
};
export type Monster = keyof typeof MONSTERS;
/** They are little more than a face, which must not be seen from its edge. */
const ALL_FACE: readonly Monster[] = ['lantern', 'bat', 'batKing', 'bamboo'];

export function monster(kind: Monster, action: MonsterAction, frame: number, dir: number): string {
  const angle = ANGLES[dir];
  const view = camera(ALL_FACE.includes(kind) ? faceTurn(angle) : angle);
  return svg(MONSTERS[kind](view, motion(action, frame)));
}
