/** Weapons, and the hand that swings them. */
import { add, d, glow, INK, line, mix, oval, type Point, round, shape, spline, svg, tone } from '../pen';
import { GOLD, MIRROR, SKIN } from './materials';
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

const ironSword: Weapon = {
  reach: 46,
  picture:
    shape('M-2.1 -5L-2 -38L0 -43L2 -38L2.1 -5Z', tone('#FFFFFF', '#C9D3DC', '#7F90A3'), 1) +
    line('M0 -7V-37', '#7F90A3', 0.7) +
    shape('M-5.5 -6.5H5.5V-3.5H-5.5Z', '#8A5A34', 0.9) +
    shape('M-1.5 -3.5H1.5V6H-1.5Z', '#5E3A22', 0.9) +
    line('M0 7Q1.5 9 .5 11', '#B93A26', 1.6),
};
/** A broad blade that shines: its halo, its steel, the shade on its right half. */
const spiritSword = (halo: string, steel: string, dark: string): Weapon => ({
  reach: 52,
  picture:
    oval([0, -27], 10, 30, halo, 0, 0.8) +
    shape('M-3.2 -6L-4 -44L0 -54L4 -44L3.2 -6Z', steel, 1) +
    shape('M0 -53L4 -44L3.2 -6H0Z', dark, 0, 0.4) +
    line('M0 -47V-9', '#fff', 0.8) +
    shape('M-8 -8.5Q-3.5 -5 0 -8Q3.5 -5 8 -8.5Q6.5 -2.5 0 -2.5Q-6.5 -2.5 -8 -8.5Z', GOLD, 0.9) +
    shape('M-1.6 -3H1.6V6.5H-1.6Z', '#6B2A1C', 0.9) +
    oval([0, 8], 2.2, 2.2, GOLD, 0.9),
});

const CROOK = 'M0 -31C-8 -34 -7 -45 .5 -45C8 -45 7.5 -35 1.5 -35.5';
const woodenStaff: Weapon = {
  reach: 46,
  upright: true,
  picture:
    shape('M-1.6 27L-1.5 -32H1.5L1.6 27Z', tone('#B97C45', '#7A4A26'), 1) +
    line(CROOK, INK, 4.6) +
    line(CROOK, '#A06A38', 2.6) +
    oval([0.5, -39.5], 2.4, 2.4, tone('#E2FFE9', '#62CFA0', '#1F7A63'), 0.8),
};
/** A golden crescent that holds a stone. */
const spiritStaff = (halo: string, stone: string): Weapon => ({
  reach: 52,
  upright: true,
  picture:
    oval([0, -43], 17, 17, halo, 0, 0.75) +
    shape('M-1.7 28L-1.6 -34H1.6L1.7 28Z', GOLD, 1) +
    line('M-1.5 -8H1.5M-1.5 -14H1.5M-1.5 12H1.5', '#7A3A14', 0.8) +
    shape(
      'M0 -32C-10 -34 -11 -46 -5 -53C-6 -45 -4 -39 0 -38C4 -39 6 -45 5 -53C11 -46 10 -34 0 -32Z',
      GOLD,
      0.9,
    ) +
    oval([0, -45], 4, 4, stone, 0.8) +
    oval([-1.2, -46.4], 1.1, 1.1, '#fff'),
});

/** A war fan, spread: its leaf, the edge of the leaf, its ribs, and a halo for the finer ones. */
function fan(leaf: string, edge: string, ribs: string, halo = ''): Weapon {
  const at = (degrees: number, r: number) => [Math.sin(degrees * RAD) * r, -2 - Math.cos(degrees * RAD) * r];
  const turns = [-54, -36, -18, 0, 18, 36, 54];
  const arc = (r: number) => turns.map((turn) => at(turn, r));
  const folds = turns.map((turn) => d`M${at(turn, 5)}L${at(turn, 28)}`).join('');
  return {
    reach: 38,
    upright: true,
    picture: [
      halo && oval([0, -20], 30, 24, halo, 0, 0.7),
      shape(`${spline(arc(29))}${spline(arc(11).reverse(), 'L')}Z`, leaf, 1),
      line(spline(arc(26.5)), edge, 1.8),
      line(folds, INK, 1.9),
      line(folds, ribs, 0.9),
      oval([0, -2], 1.8, 1.8, GOLD, 0.8),
      line('M0 0Q2 5 .5 10', edge, 1.5),
    ].join(''),
  };
}

const AZURE = glow('#DDF6FF', '#5CB8FF', '#2A7BFF');
const JADE = glow('#E9FFE0', '#6FE0A8', '#1F9A78');
const THUNDER = glow('#F7E4FF', '#B784F0', '#6433A6');
const EMBER = glow('#FFF3C4', '#FF9A3A', '#D9331E');

/** By kind, from the first to the most splendid one. */
export const WEAPONS = {
  sword: [
    ironSword,
    spiritSword(JADE, tone('#FFFFFF', '#B9F0D8', '#3F9C8A'), '#1F7A63'),
    spiritSword(THUNDER, tone('#FFFFFF', '#DCC2FF', '#7A4FC4'), '#4A2A8C'),
    spiritSword(EMBER, tone('#FFF9E0', '#FFC07A', '#D9452A'), '#8C1616'),
  ],
  staff: [
    woodenStaff,
    spiritStaff(JADE, tone('#FFFFFF', '#8FF0C0', '#1F7A63')),
    spiritStaff(THUNDER, tone('#FFFFFF', '#D9A8FF', '#7A3FC4')),
    spiritStaff(EMBER, tone('#FFFFFF', '#FFB07A', '#C22A1A')),
  ],
  fan: [
    fan(tone('#FFFDF4', '#EFE3C8'), '#8A5A34', '#B97C45'),
    fan(tone('#F2FFFA', '#A9E0D2', '#4FA090'), '#1F6E60', '#E9DEC3', JADE),
    fan(tone('#F7EDFF', '#C7A2F2', '#7048B0'), '#3A2170', '#F0B646', THUNDER),
    fan(tone('#FFF3DC', '#F58A5A', '#A6271E'), '#F0B646', '#F0B646', EMBER),
  ],
  frost: [
    spiritSword(AZURE, MIRROR, '#2E7BC8'),
    spiritSword(EMBER, tone('#FFFFFF', '#FFD0DC', '#D9315F'), '#8C1640'),
  ],
};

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
