/** Wings, which are worn on the back of any figure. */
import { add, round, svg } from '../pen';
import { cycle, type Moment, skeleton } from './skeleton';
import { ANGLES, camera } from './space';

const SWEEP = [0.55, 0.3, 0.75, 0.3, 0.55]; // how far wings point backwards, so that none is seen from its edge

/** Wings beat by themselves, whatever the body does. */
export const BEATS = 8;

/** One frame of the wings of somebody who stands. */
export function wings(picture: string, { frame, dir }: Omit<Moment, 'action'>): string {
  const view = camera(ANGLES[dir]);
  const { chest } = skeleton({});
  const beat = Math.sin(cycle(frame, BEATS)) * 9;
  const wing = (side: number) => {
    const root = add(chest, [side * 2, -6, -3]);
    const [x, y] = view(root);
    const out = view(add(root, [side * Math.sqrt(1 - SWEEP[dir] ** 2), -SWEEP[dir], 0]));
    const down = view(add(root, [0, -0.15, -1]));
    const matrix = [out[0] - x, out[1] - y, down[0] - x, down[1] - y, x, y];
    return `<g transform="matrix(${matrix.map(round)}) rotate(${round(beat)})">${picture}</g>`;
  };
  return svg(wing(1) + wing(-1));
}
