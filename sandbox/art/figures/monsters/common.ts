import { add, bend, flip, INK, line, oval, type Point, shape } from '../../pen';
import { faceTurn } from '../head';
import { cycle } from '../skeleton';
import { between, camera, type Surface, surface, type View } from '../space';

/** Frames of every action of a monster. */
export const MONSTER_ACTIONS = { stand: 4, walk: 6, strike: 5, hit: 1, die: 4 };
export type MonsterAction = keyof typeof MONSTER_ACTIONS;
export type Motion = ReturnType<typeof motion>;
export const ORIGIN = [0, 0, 0];

/** What every monster does in a frame, each in its own way. */
export function motion(action: MonsterAction, frame: number) {
  return {
    action,
    frame,
    t: cycle(frame, MONSTER_ACTIONS[action]),
    pace: action === 'walk' ? 1 : 0,
    reach: action === 'strike' ? [-0.6, -1, 1, 0.8, 0.2][frame] : action === 'hit' ? -0.7 : 0, // below 0: draws back
    hurt: action === 'hit' || action === 'die',
    fall: action === 'die' ? [0.15, 0.55, 0.9, 1][frame] : 0,
  };
}

/** The camera for a head: its middle is the origin. */
export const portrait = (view: View, mid: Point, tilt = 0.25): View =>
  camera(faceTurn(view.angle), view(mid), tilt);
/** A round body from rings around its middle. */
export const ball = (view: View, mid: Point, rows: readonly Point[]): Surface =>
  surface(view, (up) => {
    const [, wide, deep] = between(rows, up);
    return { mid: add(mid, [0, 0, up]), wide, deep };
  });
/** An angry eye on a head, or a pinched one; side -1 is the right one. */
export function glare(
  head: Surface,
  side: number,
  { hurt = false, up = 0, white = '#FFE14A', pupil = INK, brow = 1.6 },
): string {
  if (head.facing(30 * side) < 0.1) return '';
  const raised = (path: string) => bend(path, (x, y) => [x, y + up]);
  const on = (path: string) => head.wrap(flip(raised(path), side));
  if (hurt) return line(on('M45 4L20 1L43 -3'), INK, brow);
  const dot = oval(head.point(31 * side, up), 1.4 * head.facing(31 * side), 2.2, pupil);
  return shape(on('M15 0L46 5.5Q43 -3 27 -3Z'), white, 0.7) + line(on('M12 .5L50 7'), INK, brow) + dot;
}
/** Three bright claw marks in the air before a monster. */
export const claws = (view: View, point: Point, size: number): string => {
  const mark = 'M.3 -1Q.75 .1 -.3 1Q.35 .05 .3 -1Z';
  const [x, y] = view(point);
  const place = (i: number) => bend(mark, (mx, my) => [x + (mx + i * 0.42) * size, y + my * size]);
  return shape(place(-1) + place(0) + place(1), '#FFFDF0', 0, 0.92);
};
