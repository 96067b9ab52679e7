/** The demon general: three heads, six arms. */

import {
  add,
  both,
  d,
  glow,
  type Layer,
  line,
  mix,
  oval,
  type Point,
  shape,
  stack,
  tone,
  tube,
} from '../../pen';
import { faceTurn } from '../head';
import { GILT, GOLD, shadow } from '../materials';
import { ball, glare, type Motion, ORIGIN } from '../monsters/common';
import { camera, heights, rings, turned, type View } from '../space';
import { wield } from '../weapons';
import { flame, stance, trunk } from './common';

const IRON = tone('#9A88C4', '#43336E', '#180F30');
const BLOOD = tone('#F2566A', '#A01838', '#4A0A1E');
const ASH = tone('#FFB48C', '#E0623E', '#8A2418');
const BLUE = tone('#B8DCF4', '#5A90C4', '#264478');
/**
 * Each row is height, half width and depth. Rows must go from the top down, because trunk takes
 * the first row at or below a height and blends it with the one before: at 100, halfway between
 * 106 and 94, the width is 29 and the depth 19.5.
 */
const CUIRASS = rings('114 12 10, 106 27 18, 94 31 21, 78 22 17, 64 22 17, 48 29 23, 30 35 28');
const HAIR = tone('#5A5468', '#25212E', '#0E0C14');
const BLADE =
  shape('M-3 -6L-5 -34Q-6 -48 6 -58Q9 -42 4 -30L3 -6Z', tone('#FFFFFF', '#CDB8F0', '#6A4AA8'), 1.1) +
  line('M0 -10L-1 -34Q0 -46 5 -53', '#B45CFF', 1.8) +
  shape('M-8 -8H8V-3H-8Z', GOLD, 1) +
  shape('M-2.4 -3H2.4V9H-2.4Z', '#3A1420', 1);
/**
 * Angle 0 points right and 57.3 turns degrees into radians. The wheel's spikes have their corners
 * at radius 10, so the gold disc of radius 11 hides where they start.
 */
const ray = (a: number, r: number) => [Math.cos(a / 57.3) * r, -15 + Math.sin(a / 57.3) * r];
const WHEEL =
  oval([0, -15], 16, 16, glow('#FFFFFF', '#D08AFF', '#7A2AE0'), 0, 0.9) +
  shape(
    [0, 60, 120, 180, 240, 300].map((a) => d`M${ray(a - 16, 10)}L${ray(a, 18)}L${ray(a + 16, 10)}Z`).join(''),
    '#F4E8FF',
    1,
  ) +
  oval([0, -15], 11, 11, GOLD, 1.1) +
  oval([0, -15], 6.6, 6.6, tone('#F4E8FF', '#B45CFF', '#4A1A8C'), 1);

/**
 * Points of the body go through at, which adds breath, lean and collapse, and then through view,
 * which puts them on the canvas. What skips at, such as the feet and the slashes of the blow, does
 * not follow the stance.
 */
export function demonGeneral(view: View, motion: Motion): string {
  const { t, pace, reach, hurt, fall } = motion;
  const at = stance(motion);
  const away = view.cos < -0.3;
  // A negative reach winds up and a positive one strikes, so at least one of these two is zero at
  // any moment.
  const [raised, struck] = [Math.max(0, -reach), Math.max(0, reach)];
  const leg = (side: number): Layer => {
    // The legs are half a turn apart. While the sine is positive the foot slides back on the
    // ground; in the other half it comes forward, lifted by up to 8. With pace 0 both stand still.
    const phase = t + (side > 0 ? 0 : Math.PI);
    const foot = [
      side * (20 + fall * 10),
      pace * Math.cos(phase) * 13 + reach * side * -6,
      6 + pace * Math.max(0, -Math.sin(phase)) * 8,
    ];
    const hip = at(side * 13, 0, 46);
    const [a, b, c, toe] = [
      hip,
      add(mix(hip, foot, 0.5), [side * 3, 6, 0]),
      foot,
      add(foot, [0, 10, -2]),
    ].map(view);
    // Taking 24 off the depth lets the armour, at 0, cover the top of the leg: a foot at depth 13
    // is sorted at -11.
    return [
      view.depth(foot) - 24,
      shape(tube([a, b, c], [12, 10, 8]), BLOOD) +
        shape(tube([mix(b, c, 0.15), c], [11, 9.5]), IRON) +
        line(d`M${add(b, [-9, 3])}L${add(b, [9, 3])}`, GILT, 2) +
        shape(tube([c, toe], [9, 7]), IRON, 1.1),
    ];
  };
  const body = trunk(view, at, CUIRASS);
  // Paths given to wrap count degrees around the trunk and height, so the cloth bends with the
  // body. The medallion narrows as the chest turns away and is dropped at a facing of 0.15 or
  // less, before it would slip round the edge.
  const armour = [
    shape(body.outline(heights(CUIRASS)), IRON),
    line([100, 92, 84, 56, 48, 40].map((up) => body.round(up)).join(''), '#0F0820', 1.5),
    line(body.round(31.4), GILT, 2.4),
    shape(body.wrap('M-24 66L24 66L24 32L0 22L-24 32Z'), BLOOD, 1) +
      line(body.wrap('M-18 62L-18 35L0 28L18 35L18 62'), GILT, 1.5),
    shape(body.band(75, 65), GOLD, 1) + line(body.round(70), '#7A3A14', 1.6),
    body.facing(0, 92) > 0.15
      ? oval(body.point(0, 93), 13 * body.facing(0, 92), 12, GOLD, 1.1) +
        oval(body.point(0, 93), 8.4 * body.facing(0, 92), 7.8, tone('#F4E8FF', '#B45CFF', '#4A1A8C'), 1)
      : '',
  ].join('');
  /** Three pairs, from above: wheels overhead, blades to the sides, blades before the body. In a blow all reach forward. */
  const PAIRS = [
    { root: [24, -6, 102], elbow: [48, -8, 104], hand: [50, -4, 126], aim: [0.25, 0, 1], thing: WHEEL },
    { root: [28, -2, 96], elbow: [50, -4, 84], hand: [70, 2, 92], aim: [0.55, 0.1, 0.8], thing: BLADE },
    { root: [26, 4, 88], elbow: [42, 6, 66], hand: [46, 22, 48], aim: [0.9, 0.3, -0.1], thing: BLADE },
  ];
  // Takes the side first, so that PAIRS.map can hand the inner function each pair with its index;
  // i also sets the beat, the goal and the layer.
  const arm =
    (side: number) =>
    (pair: (typeof PAIRS)[number], i: number): Layer => {
      const turn = (p: Point) => [p[0] * side, p[1], p[2]];
      const beat = Math.sin(t + i * 2) * 2;
      // Each pair aims at its own spot, further out and lower with i: 14 aside at height 104, 24
      // at 80, 34 at 56. This keeps the six hands apart in a blow.
      const goal = [side * (14 + i * 10), 52 - i * 5, 104 - i * 24];
      // A full blow takes the hand three quarters of the way to its goal: before the stance, a
      // wheel hand goes from (50, -4, 126) to (23, 38, 109.5). Winding up lifts the pairs by 8, 6
      // and 4.
      const hand = at(...add(mix(turn(pair.hand), goal, struck * 0.75), [0, 0, beat + raised * (8 - i * 2)]));
      const elbow = at(...mix(turn(pair.elbow), mix(turn(pair.root), goal, 0.5), struck * 0.7));
      const joints = [at(...turn(pair.root)), elbow, hand].map(view);
      const [, b, c] = joints;
      const aim = mix(turn(pair.aim), [side * 0.25, 0.9, 0.2 - i * 0.15], struck);
      // Lower pairs are sorted in front of upper ones. The wheel arms get -12 and stay behind the
      // armour until their hand's depth passes 20. The weapon is painted first, so the fist closes
      // over its grip.
      return [
        view.depth(hand) * 0.6 + i * 5 + (i === 0 ? -12 : 4),
        wield(view, hand, aim, pair.thing) +
          shape(tube(joints, [10, 8.6, 6.4]), i === 1 ? ASH : BLOOD) +
          shape(tube([mix(b, c, 0.3), mix(b, c, 0.85)], [8.6, 7.2]), GOLD, 1) +
          oval(c, 7, 6.6, ASH, 1.1),
      ];
    };
  const pauldron = (s: number) => {
    const p = view(at(s * 30, 0, 106));
    // Seen from behind, left and right change places on the canvas, so the spikes must be flipped
    // to keep pointing outwards.
    const out = s * (view.cos < 0 ? -1 : 1);
    return (
      shape(
        d`M${add(p, [out * -12, 4])}Q${add(p, [out * -10, -13])} ${add(p, [out * 4, -12])}L${add(p, [out * 20, -24])}Q${add(p, [out * 21, -4])} ${add(p, [out * 12, 8])}Q${p} ${add(p, [out * -12, 4])}Z`,
        IRON,
        1.2,
      ) +
      line(
        d`M${add(p, [out * -9, 0])}Q${add(p, [out * -6, -8])} ${add(p, [out * 5, -7])}L${add(p, [out * 17, -17])}`,
        GILT,
        1.8,
      )
    );
  };
  /** A face of wrath; the side ones look away by 62 degrees. */
  const wrath = (offset: number, mid: Point, skin: string, size: number) => {
    // Each head has its own camera, turned by the view's angle plus its offset in degrees; the
    // side heads get 58 either way. Points, rings and outline heights must all be scaled by size,
    // or the features come off the skull.
    const angle = turned(view.angle + offset);
    const face = camera(Math.sign(angle) * faceTurn(Math.abs(angle)), view(mid), 0.2);
    const p = (...point: number[]) => face(point.map((v) => v * size));
    const skull = ball(
      face,
      ORIGIN,
      rings('15 8 8, 10 14 14, 2 16 16, -7 14 14, -13 8 9').map((row) => row.map((v) => v * size)),
    );
    // Eyes show up to about 101 degrees from the viewer and the mouth up to about 72. With the
    // view at 30, the head offset by 58 stands at 88 and has eyes but no mouth. Past both limits
    // the skull is painted as hair.
    const seen = Math.cos((angle * Math.PI) / 180) > -0.2;
    return (
      shape(skull.outline([15, 10, 2, -7, -13].map((v) => v * size)), seen ? skin : HAIR) +
      (seen
        ? both((s) => glare(skull, s, { hurt: hurt || fall > 0.5, up: 1, white: '#FFF08A', brow: 2.6 })) +
          (Math.cos((angle * Math.PI) / 180) > 0.3
            ? shape(
                d`M${p(-8, 15, -6)}Q${p(0, 18, -4)} ${p(8, 15, -6)}Q${p(6, 15, -13)} ${p(0, 16, -13)}Q${p(-6, 15, -13)} ${p(-8, 15, -6)}Z`,
                '#3A0A12',
                1,
              ) +
              both((s) =>
                shape(d`M${p(s * 6, 16, -11)}L${p(s * 7, 17, -2)}L${p(s * 3.4, 17, -11)}Z`, '#FFFDF0', 0.7),
              )
            : '')
        : '') +
      shape(
        d`M${p(-16, 0, 6)}L${p(-20, -3, 20)}L${p(-9, 3, 15)}L${p(0, 4, 27)}L${p(9, 3, 15)}L${p(20, -3, 20)}L${p(16, 0, 6)}Q${p(0, 17, 6)} ${p(-16, 0, 6)}Z`,
        GOLD,
        1.1,
      )
    );
  };
  // The flames flicker between 0.6 and 1 of their height, the outer two at 0.74 of that. The pale
  // core is a second call with the same t, so it moves with the outer fire. It goes out once fall
  // passes 0.8.
  const fire = (wide: number, high: number, fill: string) =>
    fall > 0.8
      ? ''
      : [-16, 0, 16]
          .map((x, i) =>
            flame(
              view(at(x, -8, 130)),
              wide,
              high * (0.8 + 0.2 * Math.sin(t * 2 + i * 2)) * (i === 1 ? 1 : 0.74),
              Math.sin(t + i) * 4,
              fill,
            ),
          )
          .join('');
  const blow =
    reach > 0.5 && !away
      ? [-26, 0, 26]
          .map((x, i) =>
            shape(
              tube(
                [at(x - 34, 50, 118), at(x - 12, 70, 92), at(x + 6, 72, 56), at(x + 10, 62, 26)].map(view),
                [0.6, 4.6 + i, 5 + i, 0.6],
              ),
              tone('#FFFFFF', '#E0B0FF', '#A04AF0'),
              0,
              0.9,
            ),
          )
          .join('')
      : '';
  // The fourth number sets each ring back, further towards the hem. Only 95 to 265 degrees are
  // outlined, which is the back half, as 0 faces forward.
  const cape = trunk(view, at, [
    [106, 26, 10, -12],
    [70, 36, 12, -20],
    [30, 46, 14, -26],
    [10, 50, 14, -28],
  ]).outline([106, 70, 30, 10], 95, 265);
  // Seen from behind, the cape moves from -60 to 60 and covers the body, so pauldrons, fire and
  // heads rise to 62, 64 and 66 to stay above it. The middle head is painted after the side ones
  // within their shared layer.
  return (
    shadow(60) +
    stack([
      [away ? 60 : -60, shape(cape, tone('#7A2A5E', '#34103A', '#14061C'))],
      leg(-1),
      leg(1),
      [0, armour],
      ...PAIRS.map(arm(-1)),
      ...PAIRS.map(arm(1)),
      [away ? 62 : 9, both(pauldron)],
      [away ? 64 : 10, fire(9, 44, tone('#7A2AE0', '#B45CFF', '#F0C2FF')) + fire(5, 26, '#FFF0FF')],
      [
        away ? 66 : 11,
        both((s) => wrath(s * 58, at(s * 21, -4, 120), BLUE, 0.86)) + wrath(0, at(0, 6, 126), ASH, 1),
      ],
      [90, blow],
    ])
  );
}
