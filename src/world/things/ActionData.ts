import { ActionType, DIR } from '../../data/const/ThingConst';

const pool: ActionData[] = [];
const POOL_SIZE = 20;

/** An action that an actor is to play. Whoever plays it frees it, and nobody touches it afterwards. */
export class ActionData {
  type: ActionType = ActionType.Stand;
  dir: DIR = DIR.DIR_UP;
  /** Milliseconds; from 0 down they follow from speed or frames. */
  time = -1;
  /** Cell where it ends; -1 for none. */
  ptx = -1;
  pty = -1;
  /** Slides to the cell meanwhile. */
  isChong = false;
  startFrame = 0;
  /** The frame after the last one; from 0 down all are played. */
  endFrame = -1;

  static create(): ActionData {
    return pool.pop() ?? new ActionData();
  }

  static free(action: ActionData): void {
    Object.assign(action, DEFAULTS);
    if (pool.length < POOL_SIZE) pool.push(action);
  }
}

const DEFAULTS = new ActionData();
