/** Weapons, and the hand that swings them. */
import { add, line, mix, oval, type Point, round, shape, spline, svg } from '../pen';
import { SKIN } from './materials';
import { type Bones, fallen, type Moment, POSES, SHOULDERS, skeleton } from './skeleton';
import { ANGLES, camera, clamp, RAD, unit, type View } from './space';

/** A weapon drawn upright: its grip at 0, its tip above. */
export interface Weapon {
  readonly picture: string;
  /** How far a blow reaches from the hand, in points. */
  readonly reach: number;
  /** Carried upright like a staff, not pointing to the ground. */
  readonly upright?: boolean;
}

/** For each facing: how far an upright weapon leans to the right of the picture, and how far a blow is turned. */
const LEAN: Record<number, number> = { 180: 0.14, 135: 0.3, 90: 0.45, 45: -0.5, 0: -0.32 };
const SLANT: Record<number, number> = { 180: 0, 135: 0, 90: -12, 45: 35, 0: 0 };
/** Where an upright weapon points: it leans away from the face. */
export const upright = ({ angle, sin, cos }: View): number[] => [LEAN[angle] * cos, LEAN[angle] * sin, 1];
/** Where a weapon is held, and where it points. */
interface Grip {
  readonly hand: Point;
  readonly aim: Point;
}

/** The grip in a pose; blows are turned so that they are never seen from the tip. */
export function armed(view: View, { aim, right: { hand } }: Bones, carried: Point): Grip {
  if (!aim) return { hand, aim: carried };
  const [sin, cos] = [Math.sin(SLANT[view.angle] * RAD), Math.cos(SLANT[view.angle] * RAD)];
  const [side, front, up] = aim;
  return { hand, aim: [side * cos + front * sin, front * cos - side * sin, up] };
}

/** Puts an upright picture into a hand so that it points along `aim`. */
export function wield(view: View, hand: Point, aim: Point, picture: string): string {
  const [x, y] = view(hand);
  const tip = view(add(hand, unit(aim)));
  const length = Math.hypot(tip[0] - x, tip[1] - y);
  const [ax, ay] = [(tip[0] - x) / length, (tip[1] - y) / length];
  const stretch = clamp(length, 0.45, 1); // what points at the viewer is short, but never a mere dot
  const matrix = [-ay, ax, -ax * stretch, -ay * stretch, x, y];
  return `<g transform="matrix(${matrix.map(round)})">${picture}</g>`;
}

/** The bright trace of a blow between two grips of a blade. */
export function swing(view: View, from: Grip, to: Grip, reach: number): string {
  const trace = (part: (t: number) => number) =>
    [0, 0.2, 0.4, 0.6, 0.8, 1].map((t) => {
      const along = unit(mix(from.aim, to.aim, t)).map((v) => v * reach * part(t));
      return view(add(mix(from.hand, to.hand, t), along));
    });
  const edge = trace(() => 1);
  const inner = trace((t) => 0.95 - 0.6 * t).reverse();
  return (
    shape(`${spline(edge)}${spline(inner, 'L')}Z`, '#CDEFFF', 0, 0.6) +
    line(spline(edge.slice(1)), '#fff', 1.4, 0.95)
  );
}

/** One frame of a weapon in the right hand; where it lies before the body, the fist closes over its grip. */
export function weapon({ picture, reach, upright: high }: Weapon, { action, frame, dir }: Moment): string {
  const view = camera(ANGLES[dir]);
  const held = (i: number) => {
    const bones = skeleton(POSES[action](i), (SHOULDERS.male + SHOULDERS.female) / 2);
    return { bones, ...armed(view, bones, high || bones.upright ? upright(view) : bones.blade) };
  };
  const now = held(frame);
  const blow = action === 'strike' && frame > 1 && frame < 5;
  const parts = [
    blow ? swing(view, held(frame - 1), now, reach) : '',
    wield(view, now.hand, now.aim, picture),
    dir > 0 ? oval(view(now.hand), 3, 3, SKIN, 1) : '',
  ];
  return svg(fallen(now.bones, parts.join('')));
}
