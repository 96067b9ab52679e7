/** Wings, which are worn on the back of any figure. */
import { add, bend, d, line, oval, type Point, round, shape, svg, tone } from '../pen';
import { GOLD } from './materials';
import { cycle, type Moment, skeleton } from './skeleton';
import { ANGLES, camera, RAD } from './space';

/** A row of n feathers fanned out along the wing's arm, the longest at its tip. */
function feathers(
  n: number,
  [from, spread]: Point,
  [long, shorter]: Point,
  wide: number,
  fill: string,
): string {
  const fan = Array.from({ length: n }, (_, i) => {
    const t = 1 - i / (n - 1); // 0 at the tip
    const length = long - t * shorter;
    const turn = (from + t * spread) * RAD;
    const [sin, cos] = [Math.sin(turn), Math.cos(turn)];
    const vane = d`M0 ${-wide * 0.3}C${length * 0.25} ${-wide} ${length * 0.75} ${-wide * 1.1} ${length} ${-wide * 0.9}C${length * 0.9} ${wide * 0.35} ${length * 0.5} ${wide * 0.9} 0 ${wide * 0.5}Z`;
    return bend(vane, (x, y) => [26 - 21 * t + x * cos - y * sin, -21 + 19 * t + x * sin + y * cos]);
  });
  return fan.map((path) => shape(path, fill, 0) + line(path, '#9A4A18', 0.7)).join('');
}

const pane = (path: string) =>
  shape(path, tone('#F2FDFF', '#8FE0F5', '#3A86D8'), 0, 0.82) + line(path, '#2A5FA8', 0.9);

/** One wing, drawn flat: x from the shoulder outwards, y down. */
export const WINGS = {
  phoenix:
    feathers(8, [-46, 118], [38, 16], 5, tone('#FFFDF0', '#FFE39A', '#F08A2E')) +
    feathers(5, [-40, 104], [20, 6], 3.6, tone('#FFFFFF', '#FFD98A', '#E8622A')) +
    shape('M1.5 1C7 -7 16 -15 24 -24Q29 -27 30.5 -23C28 -15 16 -7 6 3Z', GOLD, 0.9),
  glass:
    pane('M2 0C8 -22 30 -44 50 -46C56 -34 46 -12 30 -4C20 0 10 2 2 0Z') +
    pane('M2 1C14 0 32 2 40 12C40 24 28 32 20 28C10 22 5 10 2 1Z') +
    line('M3 -1C14 -14 30 -30 48 -43M3 -1C16 -8 32 -14 44 -20M3 2C14 8 24 14 34 20', '#fff', 1, 0.85) +
    oval([40, -32], 3, 4, '#fff', 0, 0.7) +
    oval([29, 17], 2.4, 3, '#fff', 0, 0.7),
};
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
