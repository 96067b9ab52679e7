/** Mounts. Points are [side, front, up] from the ground. */

import { svg } from '../../pen';
import { shadow } from '../materials';
import type { Moment } from '../skeleton';
import { ANGLES, camera } from '../space';
import { dragon } from './dragon';
import { horse } from './horse';
import { qilin } from './qilin';
import { tiger } from './tiger';

/** From the first to the last: drawing, how high its rider sits, half width of its shadow, pixels for a point. */
export const MOUNTS = {
  horse: { draw: horse, seat: 20, ground: 30, sharpness: 1.5 },
  tiger: { draw: tiger, seat: 26, ground: 40, sharpness: 1.5 },
  qilin: { draw: qilin, seat: 30, ground: 36, sharpness: 1.5 },
  dragon: { draw: dragon, seat: 38, ground: 46, sharpness: 1.2 },
};
type MountName = keyof typeof MOUNTS;

/** One frame of a mount: the part behind its rider, with the shadow, or the part before the rider. */
export function mount(kind: MountName, front: boolean, { action, frame, dir }: Moment): string {
  const { draw, ground } = MOUNTS[kind];
  const [behind, before] = draw(camera(ANGLES[dir]), frame, action === 'rideRun');
  return svg(front ? before.join('') : shadow(ground) + behind.join(''));
}
/** The whole animal without a rider, for its page: a window shows the lower part only. */
export function unridden(kind: MountName, frame: number): string {
  const { draw, ground } = MOUNTS[kind];
  return svg(shadow(ground) + draw(camera(ANGLES[3]), frame, false).flat().join(''));
}
