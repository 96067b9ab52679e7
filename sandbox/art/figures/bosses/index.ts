/** Bosses, twice as high as a player. Each takes a view and a moment, as the other monsters do. */
import { svg } from '../../pen';
import { type MonsterAction, motion } from '../monsters/common';
import { ANGLES, camera } from '../space';
import { qilin, redTiger, whiteTiger } from './beasts';
import { demonGeneral } from './demonGeneral';
import { dragon } from './dragon';
import { goldenTree } from './goldenTree';
import { judge } from './judge';
import { lanternKeeper } from './lanternKeeper';
import { nian } from './nian';
import { ninetails } from './ninetails';
import { ox } from './ox';
import { phoenix } from './phoenix';
import { tortoise } from './tortoise';

export const BOSSES = {
  ox,
  ninetails,
  dragon,
  judge,
  lanternKeeper,
  tortoise,
  goldenTree,
  demonGeneral,
  nian,
  phoenix,
  whiteTiger,
  redTiger,
  qilin,
};
export type Boss = keyof typeof BOSSES;

/** Three sides are enough for what is so large: equal drawings share a frame. */
const SIDES = [1, 1, 3, 3, 4];

export const boss = (kind: Boss, action: MonsterAction, frame: number, dir: number): string =>
  svg(BOSSES[kind](camera(ANGLES[SIDES[dir]]), motion(action, frame)));
