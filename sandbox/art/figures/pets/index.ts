/** Pets that follow on the ground or over it. */

import { svg } from '../../pen';
import { type MonsterAction, motion } from '../monsters/common';
import { ANGLES, camera } from '../space';
import { panda } from './panda';
import { phoenix } from './phoenix';
import { rabbit } from './rabbit';

export const PETS = { rabbit, panda, phoenix };

/**
 * The name picks a drawing function; each takes the camera and the motion, so a new pet needs just
 * an entry in PETS.
 */
export const pet = (kind: keyof typeof PETS, action: MonsterAction, frame: number, dir: number): string =>
  svg(PETS[kind](camera(ANGLES[dir]), motion(action, frame)));
