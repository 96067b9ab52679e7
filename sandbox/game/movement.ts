/** Players move by their own will and tell of every step as it begins. What cannot be is put right. */
import { CELL_STEPS } from '#src/data/const/ThingConst';
import { type Movement, movement } from '../codec';
import type { Replies } from '../game';
import type { Role } from '../world';

/** Milliseconds by which steps may come early: some arrive late and the next ones right behind them. */
const EARLY = 1000;
/** Milliseconds until a player's steps follow from what he was told: on a slow line he has begun some before he hears it. */
const HEARD = 1000;

export default {
  /** A step of one cell or, in a run, of two. */
  184: (step, { role }) => {
    if (!isHere(step, role)) return;
    const length = step.mode === 1 ? 2 : 1;
    if (canStep(role, step, length)) role.step(step.dir, length);
    else putRight(role);
  },

  /** Stops on the way. */
  186: (stop, { role }) => {
    if (isHere(stop, role) && !role.stop(stop)) putRight(role);
  },
} satisfies Replies;

/** Otherwise it was sent before the player heard that he has come to another map. */
export const isHere = ({ mapId }: Movement, role: Role) => mapId === role.main.mapId;

function canStep(role: Role, { dir, x, y }: Movement, length: number): boolean {
  const { ground, world } = role.map;
  const [dx, dy] = CELL_STEPS[dir] ?? [0, 0];
  const cells = Array.from({ length }, (_, i) => ({ x: role.x + dx * (i + 1), y: role.y + dy * (i + 1) }));
  const leadsThere = dir in CELL_STEPS && cells.at(-1)!.x === x && cells.at(-1)!.y === y;
  const isTooEarly = role.stepEnd > world.now + EARLY;
  return leadsThere && cells.every((cell) => ground.isFree(cell)) && !isTooEarly && !role.isDead;
}

/** Once, and again if that has not helped: each time he is thrown back. */
function putRight(role: Role): void {
  const { id, dir, x, y } = role;
  const { now } = role.map.world;
  if (now < role.placedAt + HEARD) return;
  role.placedAt = now;
  role.session?.send(movement(185, id, { dir, x, y }));
}
