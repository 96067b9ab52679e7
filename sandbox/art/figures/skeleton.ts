/** The player figure's bones and what they do in every frame. */
import { add, mix, type Point, round } from '../pen';
import { between, FOOT, RAD, type Ring, unit } from './space';

/** Frames of every action. */
export const ACTIONS = {
  stand: 4,
  walk: 8,
  run: 8,
  strike: 6,
  cast: 6,
  hit: 2,
  gather: 4,
  die: 5,
  rideStand: 2,
  rideRun: 6,
};
export type Action = keyof typeof ACTIONS;
/** Which frame of which action, seen from which of the five drawn directions. */
export interface Moment {
  readonly action: Action;
  readonly frame: number;
  readonly dir: number;
}

/** Heights of the joints in the rest pose, and the length of one bone of arms and legs. */
const HIP = 27;
const CHEST = 53;
const HEAD = 77.5;
const ARM = 9.4;
const LEG = 11.9;
export const SHOULDERS = { male: 10.4, female: 9 };
export type Sex = keyof typeof SHOULDERS;

/** What a pose may set. */
interface Stance {
  /** The hip moves up and forward. */
  readonly rise: number;
  readonly shift: number;
  /** The chest moves to its left and forward, and turns (below 0: right shoulder back). */
  readonly sway: number;
  readonly lean: number;
  readonly twist: number;
  /** The head moves forward and tilts; the eyes close in pain. */
  readonly nod: number;
  readonly tip: number;
  readonly shut: boolean;
  /** Hands from the shoulders, feet from their places: outwards, front, up; a foot also lifts its heel. */
  readonly right: Point;
  readonly left: Point;
  readonly rightFoot: Point;
  readonly leftFoot: Point;
  /** A carried sword points along `blade`, or upright like a staff; `aim` overrides both. */
  readonly blade: Point;
  readonly upright: boolean;
  readonly aim: Point | null;
  /** Loose cloth and hair trail (below 0: behind). */
  readonly drag: number;
  /** A falling figure rolls over and slides along the ground. */
  readonly roll: number;
  readonly slide: number;
}
type Pose = Partial<Stance>;

const UPRIGHT: Stance = {
  rise: 0,
  shift: 0,
  sway: 0,
  lean: 0,
  twist: 0,
  nod: 0,
  tip: 0,
  shut: false,
  right: [3, 2.5, -17.5],
  left: [3, 2.5, -17.5],
  rightFoot: [0, 0, 0],
  leftFoot: [0, 0, 0],
  blade: [-0.5, 0.45, -0.65],
  upright: false,
  aim: null,
  drag: 0,
  roll: 0,
  slide: 0,
};

export interface Limbs {
  readonly shoulder: Point;
  readonly elbow: Point;
  readonly hand: Point;
  readonly root: Point;
  readonly knee: Point;
  readonly ankle: Point;
  /** How far the foot stands on its toes. */
  readonly heel: number;
}
export type Bones = ReturnType<typeof skeleton>;

/** Middle joint of a limb with two equal bones that bends towards `pole`. */
function joint(a: Point, b: Point, bone: number, pole: Point): number[] {
  const reach = Math.hypot(...b.map((v, i) => v - a[i])) || 1;
  const along = pole.reduce((sum, p, i) => sum + p * (b[i] - a[i]), 0) / reach ** 2;
  const out = unit(pole.map((p, i) => p - (b[i] - a[i]) * along));
  const height = Math.sqrt(Math.max(0, bone ** 2 - reach ** 2 / 4));
  return mix(a, b, 0.5).map((m, i) => m + out[i] * height);
}
/** Keeps a hand or foot within the limb's reach. */
const within = (a: Point, b: Point, reach: number) =>
  mix(a, b, Math.min(1, reach / Math.hypot(...b.map((v, i) => v - a[i]))));

/** All joints of a posed figure in body space. */
export function skeleton(pose: Pose, shoulders = SHOULDERS.male) {
  const p = { ...UPRIGHT, ...pose };
  const hip = [0, p.shift, HIP + p.rise];
  const spine = Math.sqrt((CHEST - HIP) ** 2 - p.lean ** 2 - p.sway ** 2);
  const chest = add(hip, [p.sway, p.lean, spine]);
  const neck = HEAD - CHEST - Math.abs(p.lean) * 0.2;
  const limbs = (side: number, handAt: Point, footAt: Point): Limbs => {
    const wide = side * shoulders;
    const shoulder = add(chest, [wide * Math.cos(p.twist * RAD), -wide * Math.sin(p.twist * RAD), 0]);
    const hand = within(shoulder, add(shoulder, [side * handAt[0], handAt[1], handAt[2]]), ARM * 1.98);
    const root = add(hip, [side * 4.4, 0, 0]);
    const ankle = within(root, [side * (5 + footAt[0]), footAt[1], 4 + footAt[2]], LEG * 1.99);
    const elbow = joint(shoulder, hand, ARM, [side * 0.7, -1, -0.4]);
    const knee = joint(root, ankle, LEG, [side * 0.25, 1, 0.2]);
    return { shoulder, elbow, hand, root, knee, ankle, heel: footAt[3] || 0 };
  };
  const right = limbs(-1, p.right, p.rightFoot);
  const left = limbs(1, p.left, p.leftFoot);
  return { ...p, hip, chest, head: add(chest, [p.sway * 0.5, p.lean * 0.45 + p.nod, neck]), right, left };
}

/** The rings of a garment around spine and legs; below `loose` it trails. */
export function garment(
  { right, left, hip, chest, head, rise, drag }: Bones,
  rows: readonly Point[],
  loose = HIP,
): (up: number) => Ring {
  const leg = ({ root, knee, ankle }: Limbs, t: number) =>
    t < 0.5 ? mix(root, knee, t * 2) : mix(knee, ankle, t * 2 - 1);
  return (up) => {
    const [, wide, deep, back = 0] = between(rows, up);
    const trail = [0, (drag * Math.max(0, loose - up)) / 20 - back, 0];
    if (up >= CHEST) return { mid: add(mix(chest, head, (up - CHEST) / (HEAD - CHEST)), trail), wide, deep };
    if (up >= HIP) return { mid: add(mix(hip, chest, (up - HIP) / (CHEST - HIP)), trail), wide, deep };
    // below the hip cloth follows the legs
    const t = 1 - up / HIP;
    const [r, l] = [leg(right, t), leg(left, t)];
    const mid = mix(hip, mix(r, l, 0.5), 0.7);
    const end = Math.max(0, rise) * (loose > HIP ? 1.9 : 1); // a rider's cape ends on the saddle
    return {
      mid: add([mid[0], mid[1], hip[2] * (1 - t) + end * t], trail),
      wide: Math.max(wide, Math.abs(l[0] - r[0]) / 2 + 4.8),
      deep: Math.max(deep, Math.abs(l[1] - r[1]) / 2 + 4.8),
    };
  };
}

/** The angle of a frame in a movement that repeats after n frames. */
export const cycle = (i: number, n: number): number => (i / n) * 2 * Math.PI;
/** A step on the spot: on the ground the foot moves back, through the air it swings forward. */
function step(t: number, length: number, lift: number): number[] {
  const air = Math.max(0, -Math.sin(t));
  return [-0.8, Math.cos(t) * length, air * lift, Math.max(0, -Math.sin(t - 0.7)) * 3.5];
}

/** How much higher a rider sits than one who stands. */
export const SEAT = 20;
function seat(pose: Pose & { rise: number }): Pose {
  const foot = [7, 4, pose.rise + 1.5];
  return {
    right: [-2, 10, -10],
    left: [-4, 11, -10],
    rightFoot: foot,
    leftFoot: foot,
    upright: true,
    ...pose,
  };
}
export const gallop = (frame: number): number => Math.sin(cycle(frame, 6)) * 2.4;

/** The pose of every frame. */
export const POSES: Record<Action, (frame: number) => Pose> = {
  stand(i) {
    const breath = Math.sin(cycle(i, 4)) * 0.5;
    const hand = [3.2, 2.5, -17.4 + breath];
    return { rise: breath - 0.4, right: hand, left: hand, drag: breath * 0.8 };
  },
  walk(i) {
    const t = cycle(i, 8);
    const swing = Math.cos(t);
    return {
      rise: -1 - Math.cos(2 * t) * 1.2,
      lean: 1.5,
      twist: swing * 9,
      sway: Math.sin(t) * 0.8,
      drag: -1.2,
      rightFoot: step(t + Math.PI, 9.5, 5.5),
      leftFoot: step(t, 9.5, 5.5),
      right: [3, 1 + swing * 9, -16 + Math.abs(swing)],
      left: [3, 1 - swing * 9, -16 + Math.abs(swing)],
    };
  },
  run(i) {
    const t = cycle(i, 8);
    const swing = Math.cos(t);
    return {
      rise: 0.5 - Math.cos(2 * t + 0.5) * 2.4,
      lean: 6.5,
      twist: swing * 14,
      nod: -1,
      drag: -4.5,
      rightFoot: step(t + Math.PI, 14, 11),
      leftFoot: step(t, 14, 11),
      right: [1.5, 3 + swing * 11, -10 + Math.abs(swing) * 3],
      left: [1.5, 3 - swing * 11, -10 + Math.abs(swing) * 3],
      aim: [-0.5, -0.5, -0.28],
    };
  },
  // biome-ignore format: one frame a line
  strike: (i) =>
    [
      { rise: -2.5, lean: -2, twist: -38, shift: -2, right: [7, -5, 6], left: [2, 10, -8], rightFoot: [1, -6, 0], leftFoot: [1, 5, 0], aim: [-0.35, -0.5, 0.8] },
      { rise: 1, lean: -3.5, twist: -32, shift: -1, right: [4, -2, 16], left: [3, 11, -5], rightFoot: [1, -7, 0], leftFoot: [0, 8, 5], aim: [-0.45, -0.35, 0.85], drag: 1 },
      { rise: -2, lean: 5, twist: 2, shift: 3, right: [5, 13, 9], left: [5, -3, -14], rightFoot: [1, -10, 0, 2], leftFoot: [1, 13, 1], aim: [-0.35, 0.65, 0.65], drag: -3 },
      { rise: -6, lean: 10, twist: 22, shift: 5, right: [1, 16, -6], left: [7, -8, -11], rightFoot: [1, -12, 0, 3], leftFoot: [1, 14, 0], aim: [-0.45, 0.7, -0.5], drag: -4 },
      { rise: -5, lean: 8, twist: 42, shift: 4, right: [-12, 11, -11], left: [7, -8, -12], rightFoot: [1, -11, 0, 2], leftFoot: [1, 14, 0], aim: [0.7, 0.4, -0.5], drag: 1 },
      { rise: -2, lean: 2, twist: 12, shift: 1, right: [0, 8, -14], left: [4, 0, -16], rightFoot: [1, -5, 0], leftFoot: [1, 6, 0], aim: [-0.3, 0.7, -0.6] },
    ][i],
  // biome-ignore format: one frame a line
  cast: (i) =>
    [
      { rise: -1.5, nod: 1, right: [-5, 10, -8], left: [-5, 10, -8], upright: true },
      { rise: -4, lean: 2, nod: 2, right: [-4, 9, -12], left: [-4, 9, -12], rightFoot: [2, -3, 0], leftFoot: [2, 3, 0], upright: true, drag: 1.5 },
      { rise: 1, lean: -2, nod: -1.5, right: [3, 7, 14], left: [6, 5, 13], rightFoot: [2, -3, 0], leftFoot: [2, 3, 0], upright: true, drag: 2 },
      { rise: -3, lean: 5, shift: 2, twist: 12, right: [-1, 17, 3], left: [0, 15, -3], rightFoot: [1, -8, 0, 1], leftFoot: [1, 9, 0], aim: [-0.3, 0.65, 0.7], drag: -4 },
      { rise: -3.4, lean: 5.5, shift: 2, twist: 14, right: [-1, 17, 2], left: [0, 15, -4], rightFoot: [1, -8, 0, 1], leftFoot: [1, 9, 0], aim: [-0.3, 0.7, 0.65], drag: -2 },
      { rise: -1.5, lean: 2, twist: 4, right: [2, 9, -10], left: [2, 7, -12], leftFoot: [0, 4, 0], upright: true },
    ][i],
  // biome-ignore format: one frame a line
  hit: (i) =>
    [
      { rise: -3, lean: -7, shift: -3, nod: -3, twist: -14, tip: -9, shut: true, right: [9, 6, -9], left: [9, 8, -7], rightFoot: [2, -9, 0], leftFoot: [2, 4, 1], drag: 4, aim: [-0.7, 0.3, 0.3] },
      { rise: -2, lean: -3, shift: -1, nod: -1, tip: -4, shut: true, right: [6, 4, -14], left: [6, 5, -13], rightFoot: [1, -6, 0], leftFoot: [1, 3, 0], drag: 1 },
    ][i],
  gather: (i) => ({
    rise: [-13, -12.5, -10, -12][i],
    lean: [16, 15, 9, 13][i],
    twist: [-18, -16, -8, -14][i],
    shift: -4,
    nod: [3, 3, 1, 2][i],
    rightFoot: [1, -9, 0, 3],
    leftFoot: [1, 5, 0],
    right: [4, 7, -13],
    left: [-4, 12, [-17, -15, -6, -12][i]],
    blade: [-0.7, 0.3, -0.25],
  }),
  // biome-ignore format: one frame a line
  die: (i) =>
    [
      { rise: -3, lean: -7, nod: -3, tip: -8, shut: true, right: [9, 5, -9], left: [9, 6, -8], rightFoot: [2, -6, 0], leftFoot: [2, 5, 0], drag: 3, aim: [-0.6, 0.2, -0.5] },
      { rise: -11, lean: -4, nod: 3, tip: -14, shut: true, right: [8, 3, -12], left: [7, 4, -12], rightFoot: [3, -7, 0, 3], leftFoot: [2, 4, 0], roll: -12, aim: [-0.6, 0.2, -0.5] },
      { rise: -6, lean: -3, nod: 1, tip: -8, shut: true, right: [9, 3, 4], left: [9, 3, -6], rightFoot: [2, -3, 0], leftFoot: [2, 6, 4], roll: -48, slide: 12, aim: [-0.6, 0.1, -0.6] },
      { rise: -1, nod: 0, tip: 6, shut: true, right: [9, 3, 8], left: [7, 3, -12], rightFoot: [2, 0, 0], leftFoot: [3, 4, 4], roll: -80, slide: 30, aim: [-0.45, -0.3, -0.8] },
      { rise: 0, nod: 0, tip: 10, shut: true, right: [8, 3, 6], left: [6, 3, -14], rightFoot: [1, 0, 0], leftFoot: [4, 2, 2], roll: -88, slide: 36, aim: [-0.35, -0.25, -0.9] },
    ][i],
  rideStand: (i) => seat({ rise: SEAT - i * 0.6, lean: 1 }),
  rideRun: (i) => seat({ rise: SEAT + gallop(i), lean: 6, nod: -1, drag: -4 + Math.sin(cycle(i, 6)) }),
};

/** Turns the whole picture of a falling figure around its feet. */
export const fallen = ({ roll, slide }: Bones, body: string): string =>
  roll
    ? `<g transform="translate(${slide} ${round(roll / 12)}) rotate(${roll} ${FOOT.join(' ')})">${body}</g>`
    : body;
