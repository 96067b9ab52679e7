/** Which class an actor of the map has. */

import { ThingType } from '../../data/const/ThingConst';
import type { Made } from '../../engine';
import { Thing } from './Thing';
import type { ThingBase } from './ThingBase';
import { ThingFollower } from './ThingFollower';
import { ThingItem } from './ThingItem';
import { ThingManager } from './ThingManager';
import { ThingMonster } from './ThingMonster';
import { ThingPlayer } from './ThingPlayer';
import { ThingTrap } from './ThingTrap';

/**
 * Kinds without an entry become a plain `Thing`; two kinds share `ThingMonster`.
 */
const classes: Partial<Record<ThingType, Made<ThingBase>>> = {
  [ThingType.THING_MONSTER]: ThingMonster,
  [ThingType.THING_MONNPC]: ThingMonster,
  [ThingType.THING_ITEM]: ThingItem,
  [ThingType.THING_SELF]: ThingPlayer,
  [ThingType.THING_FOLLOWER]: ThingFollower,
  [ThingType.THING_TRAP]: ThingTrap,
};

// Runs on import, which therefore has to come before the first actor is made. `ThingTrap` itself
// imports from the manager, so the classes are handed over from here.
ThingManager.classOf = (kind) => classes[kind] ?? Thing;
