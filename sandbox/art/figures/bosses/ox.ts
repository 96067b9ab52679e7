/** The ox demon: horns, a mane of fire, and an axe. */

import { add, beam, both, d, INK, type Layer, line, mix, oval, shape, stack, tone, tube } from '../../pen';
import { GILT, GOLD, shadow } from '../materials';
import { ball, glare, type Motion, ORIGIN, portrait } from '../monsters/common';
import { rings, type View } from '../space';
import { swing, wield } from '../weapons';
import { eyeLight, flame, HORN, stance, trunk } from './common';

/**
 * Draws one frame of the ox: legs, armoured trunk, arms, axe, burning mane and horned head. The
 * pose comes from at, but the feet are given directly, so they keep their place on the ground
 * while the body moves over them. One function gives the hands to both the arms and the axe, and
 * the same grip ends the trail of a swing, which holds weapon, arm and trail together. stack then
 * orders the pieces by depth.
 */
const HIDE = tone('#C96A4A', '#7E2E24', '#3C1214');
const PLATE = tone('#8A8FA6', '#454A60', '#1B1D2C');
/**
 * Upright with the grip at the origin and the head towards negative y, ready for wield to turn.
 * The gold socket comes after both blades to hide where they meet the shaft.
 */
const AXE =
  shape('M-2.4 46L-2.2 -58H2.2L2.4 46Z', tone('#9A6A42', '#4A2A18'), 1.1) +
  shape('M2 -54Q20 -66 32 -62Q40 -42 30 -20Q18 -18 2 -30Z', tone('#F4FAFF', '#9FB0C2', '#45566A'), 1.2) +
  shape(
    'M-2 -52Q-14 -58 -20 -52Q-17 -42 -20 -32Q-12 -28 -2 -34Z',
    tone('#F4FAFF', '#9FB0C2', '#45566A'),
    1.2,
  ) +
  line('M30 -58Q36 -42 28 -23', '#FF9A3A', 2.2) +
  shape('M-4.5 -57H4.5V-27H-4.5Z', GOLD, 1) +
  shape('M-2 -58L0 -72L2 -58Z', GOLD, 1) +
  oval([0, 48], 4, 4, GOLD, 1);

export function ox(view: View, motion: Motion): string {
  const { t, pace, reach, hurt, fall } = motion;
  const at = stance(motion);
  const away = view.cos < -0.3;
  // Half a turn between the sides makes the legs alternate, up to 13 forward or back at pace 1.
  const stride = (side: number) => pace * Math.cos(t + (side > 0 ? 0 : Math.PI)) * 13;
  const leg = (side: number): Layer => {
    // Minus sine is positive exactly while the cosine of the stride grows, so a foot is raised as
    // it swings forward and is down as it pushes back.
    const lift = pace * Math.max(0, -Math.sin(t + (side > 0 ? 0 : Math.PI))) * 8;
    // In a strike the leg on the axe side steps 7 forward and the other 7 back. A fall spreads
    // them by 8.
    const foot = [side * (20 + fall * 8), stride(side) + reach * side * -7, 6 + lift];
    // The knee lies just past the middle between hip and foot, pushed 7 forward so that the leg
    // bends the right way.
    const joints = [at(side * 14, 0, 50), add(mix(at(side * 17, 0, 50), foot, 0.52), [side * 3, 7, 0]), foot];
    const [a, b, c] = joints.map(view);
    const toe = view(add(foot, [0, 7, -2]));
    // The 20 taken off moves the legs behind the trunk, which hides the tops of the thighs.
    return [
      view.depth(foot) - 20,
      shape(tube([a, b, c], [14, 12, 8]), HIDE) +
        shape(tube([mix(a, b, 0.8), mix(b, c, 0.7)], [11, 9]), PLATE, 1) +
        shape(tube([c, toe], [8.5, 7.5]), tone('#6B5A52', '#2B1F1E', '#120C0C'), 1.1),
    ];
  };
  // The fourth number moves a ring forward; it grows towards the neck and gives him his stoop.
  const body = trunk(view, at, [
    [116, 17, 14, 6],
    [108, 33, 22, 4],
    [94, 38, 25, 2],
    [78, 31, 22],
    [64, 26, 20],
    [50, 29, 22],
    [32, 33, 25],
  ]);
  // Skin first, then plate, belt and strap. The plate starts at 65 and the skin ends at 64, so no
  // gap shows between them.
  const chest = [
    shape(body.outline([116, 108, 94, 78, 64]), HIDE),
    line(
      body.wrap('M0 106L0 68M-44 92Q-22 84 -4 92M44 92Q22 84 4 92M-24 78L-4 76M24 78L4 76'),
      '#3C1214',
      1.6,
      0.75,
    ),
    shape(body.band(65, 34), PLATE),
    line([57, 49, 41].map((up) => body.round(up)).join(''), '#12131F', 1.3),
    line(body.round(35), GILT, 2.2),
    shape(body.wrap('M-24 64L24 64L22 32L0 24L-22 32Z'), tone('#D8432C', '#8C1A14', '#3E0A0A'), 1) +
      line(body.wrap('M-19 61L-17 35L0 28.5L17 35L19 61'), GILT, 1.2),
    shape(body.band(70, 61), tone('#7A4A2A', '#3A2012'), 1),
    line(body.round(69) + body.round(62), GILT, 1.1),
    shape(body.wrap('M-66 108L-48 112L30 66L18 62Z'), tone('#7A4A2A', '#3A2012'), 1),
  ];
  // The skull on the belt narrows as he turns and disappears before its width could reach 0 or go
  // negative.
  const skull =
    body.facing(0) > 0.1
      ? oval(body.point(0, 65), 7 * body.facing(0), 7, HORN, 1.1) +
        both((s) => oval(add(body.point(0, 65.5), [s * 2.5 * body.facing(0), 0]), 1.5, 1.9, INK))
      : '';
  // Side -1 holds the axe: from (-54, 17, 62) at rest to (-54, 3, 96) in a full wind-up and (-28,
  // 31, 58) in a full strike. The free hand swings against its own leg at half the stride.
  const hand = (side: number) =>
    side < 0
      ? at(side * (54 - Math.max(0, reach) * 26), 17 + reach * 14, 62 - reach * 4 + Math.max(0, -reach) * 30)
      : at(side * 49, 10 - reach * 16 - stride(side) * 0.5, 54 + Math.abs(reach) * 8);
  const arm = (side: number): Layer => {
    const joints = [
      at(side * 37, 0, 100),
      at(side * 52, -2 + reach * 4, 80 + (side < 0 ? Math.max(0, -reach) * 22 : 0)),
      hand(side),
    ].map(view);
    const [a, b, c] = joints;
    // The outer spikes start lower and are shorter, following the round of the shoulder plate: the
    // middle one ends 25 above the joint, the others 17.8. The plate is painted later and covers
    // their feet.
    const spikes = [-12, 0, 12].map(
      (x) =>
        d`M${add(a, [x - 4, -11 + Math.abs(x) * 0.4])}L${add(a, [x * 1.5, -25 + Math.abs(x) * 0.6])}L${add(a, [x + 4, -11 + Math.abs(x) * 0.4])}Z`,
    );
    return [
      view.depth(hand(side)) + (side < 0 ? 3 : 0),
      shape(tube(joints, [13, 12, 9]), HIDE) +
        shape(tube([mix(b, c, 0.25), mix(b, c, 0.8)], [12, 10.5]), PLATE, 1) +
        line(d`M${add(mix(b, c, 0.3), [-11, 0])}L${add(mix(b, c, 0.3), [11, 2])}`, GILT, 1.6) +
        oval(c, 10, 9.5, HIDE, 1.1) +
        shape(spikes.join(''), HORN, 0.9) +
        oval(add(a, [0, -2]), 17, 14.5, PLATE, 1.2) +
        oval(add(a, [0, -2]), 11, 9, GOLD, 1) +
        oval(add(a, [0, -2]), 7.5, 6, PLATE, 0.9),
    ];
  };
  const face = portrait(view, at(0, 20, 118 - fall * 6), 0.3);
  const brow = ball(face, ORIGIN, rings('15 6 6, 12 13 13, 4 17 16, -5 16 15, -12 11 11'));
  const horn = (s: number) => {
    const points = [
      [s * 11, -2, 9],
      [s * 27, -1, 10],
      [s * 41, 1, 20],
      [s * 40, 5, 44],
    ].map(face);
    const [, b, c] = points;
    return (
      shape(tube(points, [7, 7.4, 5.6, 0.8]), HORN, 1.2) +
      line(
        d`M${add(b, [-1, -6])}L${add(b, [1, 6])}M${add(mix(b, c, 0.5), [-2, -6])}L${add(mix(b, c, 0.5), [3, 5])}`,
        '#8C6A42',
        1.4,
      )
    );
  };
  const ear = (s: number) =>
    shape(
      tube(
        [
          [s * 14, -2, 4],
          [s * 25, -3, -2],
          [s * 30, -2, -6],
        ].map(face),
        [3, 4.5, 1],
      ),
      HIDE,
      1,
    );
  const muzzle = [
    shape(
      tube([face([0, 12, -5]), face([0, 21, -10])], [11.5, 9.5]),
      tone('#E0A07E', '#9C5642', '#4C1E1C'),
      1.1,
    ),
    both((s) => oval(face([s * 4.4, 27, -6]), 2, 1.5, INK)),
    line(d`M${face([-6, 27, -9])}Q${face([0, 30, -24])} ${face([6, 27, -9])}`, GILT, 2.6),
    line(d`M${face([-8, 23, -15])}Q${face([0, 27, -18])} ${face([8, 23, -15])}`, INK, 1.3),
  ].join('');
  // n must be at least 2, because the spacing divides by n - 1.
  const fire = (n: number, wide: number, high: number, fill: string) =>
    Array.from({ length: n }, (_, i) => {
      // Runs from -0.5 to 0.5 across the shoulders. The outer flames stand 8 lower and reach three
      // quarters of the height; flicker takes any flame down to half its own.
      const k = i / (n - 1) - 0.5;
      return flame(
        view(at(k * 66, -14, 106 - Math.abs(k) * 16)),
        wide,
        high * (0.75 + 0.25 * Math.sin(t * 2 + i * 2.3)) * (1 - Math.abs(k) * 0.5),
        Math.sin(t + i * 1.7) * 5 - view.sin * 10,
        fill,
      );
    }).join('');
  // Seven red flames with five shorter yellow ones over them make a hot core. The fire lasts until
  // fall passes 0.8, longer than the open eyes, which change at 0.5.
  const mane =
    fall > 0.8
      ? ''
      : fire(7, 11, 66, beam('#FF7A1E', '#F03A1A', '#B3160F')) +
        fire(5, 8, 46, beam('#FFF3B0', '#FFC23A', '#FF7A1E'));
  const looks = away
    ? ''
    : muzzle +
      both(
        (s) => eyeLight(brow, s, '#FF7A1E') + glare(brow, s, { hurt: hurt || fall > 0.5, up: 1, brow: 2.6 }),
      );
  // The upward part sinks as the blow lands: 0.05 at reach 0.5, -0.15 at 1. hurt brings back the
  // resting direction whatever the reach.
  const aim =
    reach === 0 || hurt
      ? [-0.3, -0.12, 1]
      : reach < 0
        ? [-0.5, -0.5, 0.62]
        : [0.25, 0.9, -0.15 + (1 - reach) * 0.4];
  const grip = { hand: hand(-1), aim: fall > 0.3 ? [-1, 0.3, 0.12] : aim };
  // The trail starts from a fixed raised pose and ends at the present grip, so it lengthens with
  // the blow.
  const trace = reach > 0.5 ? swing(view, { hand: at(-46, 0, 112), aim: [-0.3, -0.4, 0.8] }, grip, 62) : '';
  // The arm is taken apart so that trail, axe and arm can share one depth in this order, with the
  // fist closing over the shaft.
  const [armDepth, rightArm] = arm(-1);
  // The horns are painted before the skull from the front and after it from behind, which keeps
  // their roots on the right side of the head.
  return (
    shadow(58) +
    stack([
      [view.cos > 0 ? -60 : 45, mane],
      leg(-1),
      leg(1),
      [0, chest.join('') + skull],
      [armDepth, trace + wield(view, grip.hand, grip.aim, AXE) + rightArm],
      arm(1),
      [
        view.depth([0, 30]) * 0.8 + 8,
        (away ? looks : '') +
          both(ear) +
          (away ? '' : both(horn)) +
          shape(brow.outline([15, 12, 4, -5, -12]), HIDE) +
          (away ? both(horn) : '') +
          looks,
      ],
    ])
  );
}
