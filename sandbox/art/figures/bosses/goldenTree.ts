/** The golden tree: a crown of ingots and coins. */

import {
  add,
  both,
  d,
  glow,
  type Layer,
  line,
  merge,
  oval,
  type Point,
  shape,
  stack,
  tone,
  tube,
} from '../../pen';
import { GILT, shadow } from '../materials';
import { glare, type Motion } from '../monsters/common';
import { heights, rings, type View } from '../space';
import { stance, trunk } from './common';

const BARK = tone('#D99A5A', '#8A4A24', '#3E1C0E');
const LEAVES = tone('#FFE680', '#F2A62C', '#B0560F');
const SHADE = tone('#D98A22', '#A0560F', '#5E2C08');
/**
 * Height, half width and depth from the top down, the order trunk relies on to find the two rings
 * around a height.
 */
const STEM = rings('104 14 12, 84 16 14, 62 21 18, 42 22 19, 22 27 23, 6 36 30');
/**
 * Two half arcs that make an oval around the point, 0.88 as high as it is wide.
 */
const puff = ([x, y]: Point, r: number) =>
  d`M${x - r} ${y}A${r} ${r * 0.88} 0 1 0 ${x + r} ${y}A${r} ${r * 0.88} 0 1 0 ${x - r} ${y}Z`;
const coin = ([x, y]: Point, r: number) =>
  oval([x, y], r, r, tone('#FFFFFF', '#FFE88A', '#D98A1E'), 1.3) +
  line(d`M${x - r * 0.3} ${y - r * 0.3}h${r * 0.6}v${r * 0.6}h${r * -0.6}Z`, '#7A3A14', 1.3);
/**
 * The point is the middle of the ingot and s scales every offset: it is 22 wide at 1 and 41.8 at
 * 1.9.
 */
const ingot = ([x, y]: Point, s = 1) =>
  shape(
    d`M${x - 11 * s} ${y - 5 * s}Q${x - 6 * s} ${y} ${x - 5 * s} ${y - 1 * s}Q${x} ${y - 9 * s} ${x + 5 * s} ${y - 1 * s}Q${x + 6 * s} ${y} ${x + 11 * s} ${y - 5 * s}Q${x + 10 * s} ${y + 6 * s} ${x + 5 * s} ${y + 6 * s}H${x - 5 * s}Q${x - 10 * s} ${y + 6 * s} ${x - 11 * s} ${y - 5 * s}Z`,
    tone('#FFFFFF', '#FFF0A0', '#E8A02E'),
    1.3,
  ) + oval([x, y - 3.4 * s], 3 * s, 1.8 * s, '#fff', 0, 0.9);

/**
 * The trunk, face and arms follow the stance, but the roots go straight through view, so they stay
 * on the ground while the tree leans or sinks.
 */
export function goldenTree(view: View, motion: Motion): string {
  const { t, pace, reach, hurt, fall } = motion;
  const at = stance(motion);
  const away = view.cos < -0.3;
  const [raised, struck] = [Math.max(0, -reach), Math.max(0, reach)];
  const stem = trunk(view, at, STEM);
  // Angle 0 points forward. A root starts inside the trunk and thins towards radius 62. Walking
  // lifts its middle and tip by up to 7, each root in its own time because of i; the inner end
  // stays fixed.
  const root = (a: number, i: number): Layer => {
    const on = (r: number, up: number) => [Math.sin(a) * r, Math.cos(a) * r * 0.9, up];
    const lift = pace * Math.max(0, Math.sin(t + i * 2)) * 7;
    return [
      view.depth(on(40, 0)) - 20,
      shape(tube([on(20, 24), on(40, 12 + lift), on(62, 3 + lift)].map(view), [12, 8, 1.5]), BARK),
    ];
  };
  // The corners of the mouth stay at height 50 while a blow drags its middle down by 8: the upper
  // edge from 45 to 37, the lower from 29 to 21.
  const mouth = away
    ? ''
    : shape(
        stem.wrap(
          `M-42 50Q-20 ${44 - struck * 6} 0 ${45 - struck * 8}Q20 ${44 - struck * 6} 42 50Q24 ${30 - struck * 8} 0 ${29 - struck * 8}Q-24 ${30 - struck * 8} -42 50Z`,
        ),
        '#3A120A',
        1.2,
      ) +
      shape(stem.wrap('M-26 47L-20 39L-13 46ZM26 47L20 39L13 46Z'), '#FFF3C4', 0.8) +
      both((s) =>
        stem.facing(30 * s, 66) > 0.15
          ? oval(stem.point(30 * s, 66), 10, 8, glow('#FFF6B0', '#FFB03A', '#F0602E'), 0, 0.9)
          : '',
      ) +
      both((s) => glare(stem, s, { hurt: hurt || fall > 0.5, up: 65, brow: 3.2 })) +
      shape(stem.wrap('M-8 62L8 62L11 53L0 51L-11 53Z'), BARK, 1);
  // These lines go all round the trunk, in degrees; those near 150 and 180 give the back its
  // grain.
  const grain = line(
    stem.wrap(
      'M-66 92Q-60 60 -70 20M66 92Q60 60 70 20M-20 26Q-24 16 -34 9M20 26Q24 16 34 9M-150 90Q-160 50 -146 16M150 90Q160 50 146 16M180 84L180 20',
    ),
    '#3E1C0E',
    1.8,
    0.7,
  );
  const sash =
    shape(stem.band(90, 81), tone('#F0644A', '#BE3022', '#741510'), 1) +
    line(stem.round(88.6) + stem.round(82.4), GILT, 1.1);
  const arm = (side: number): Layer => {
    // Both arms strike together. A full blow brings each hand in from 72 to 42, forward from 14 to
    // 58 and down from 74 to 52; winding up lifts it to 120 instead. Stance and a small sway come
    // on top.
    const hand = at(
      side * (72 - struck * 30),
      14 + struck * 44,
      74 + raised * 46 - struck * 22 + Math.sin(t + side) * 2,
    );
    const joints = [at(side * 12, 0, 82), at(side * 44, 4 + struck * 12, 76 + raised * 16), hand].map(view);
    const c = joints[2];
    // Fingers are offsets on the canvas from the wrist, so they hang down whatever the arm does;
    // the middle one is longest, 20 against 16.
    const fingers = [-1, 0, 1].map((k) =>
      tube(
        [
          c,
          add(c, [k * 9 + side * view.cos * 3, 10 - Math.abs(k) * 3]),
          add(c, [k * 12 + side * view.cos * 5, 20 - Math.abs(k) * 4]),
        ],
        [4.4, 3.4, 0.8],
      ),
    );
    const tuft = joints[1];
    return [
      view.depth(hand),
      merge(fingers, BARK) +
        shape(tube(joints, [11, 8.4, 7]), BARK) +
        merge(
          [puff(add(tuft, [-9, -4]), 7), puff(add(tuft, [1, -9]), 9), puff(add(tuft, [10, -4]), 7)],
          LEAVES,
        ),
    ];
  };
  const sway = Math.sin(t) * 2 - reach * 5;
  /** The crown is round from every side: lobes, the lower ones in shade. */
  const lobe = ([x, up, r]: Point) => puff(add(view(at(0, 0, up)), [x + (sway * up) / 150, 0]), r);
  const low = [
    [-62, 108, 24],
    [62, 108, 24],
    [-34, 100, 25],
    [34, 100, 25],
    [0, 98, 25],
  ].map(lobe);
  const high = [
    [-58, 122, 25],
    [58, 122, 25],
    [-34, 142, 26],
    [34, 142, 26],
    [0, 128, 34],
    [0, 153, 25],
    [-28, 116, 24],
    [28, 116, 24],
  ].map(lobe);
  // Must place points exactly as lobe does, or coins, ingots and strings would drift away from the
  // leaves they hang on.
  const spot = (x: number, up: number) => add(view(at(0, 0, up)), [x + (sway * up) / 150, 0]);
  // Each row is offset, height and length. The lower end swings by 2 more than the upper, and the
  // string shrinks to half its length as the tree falls.
  const strings = [
    [-70, 96, 22],
    [-46, 86, 16],
    [46, 86, 18],
    [70, 96, 20],
  ].map(([x, up, long], i) => {
    const [a, b] = [spot(x, up), add(spot(x, up - long * (1 - fall * 0.5)), [Math.sin(t + i) * 2, 0])];
    return line(d`M${a}L${b}`, '#B92E20', 2.2) + coin(b, 6.6);
  });
  const treasure =
    ingot(spot(0, 148), 1.9) +
    ingot(spot(-44, 128), 1.3) +
    ingot(spot(44, 130), 1.3) +
    coin(spot(-66, 110), 6.4) +
    coin(spot(64, 108), 7) +
    coin(spot(-20, 112), 7) +
    coin(spot(16, 114), 8);
  // Strings come first so that the leaves hide their upper ends; the shaded lobes lie under the
  // bright ones, and shine and treasure go on top.
  const crown =
    strings.join('') +
    merge(low, SHADE) +
    merge(high, LEAVES) +
    line(
      [
        [-58, 138],
        [-34, 160],
        [2, 172],
        [36, 160],
        [58, 138],
        [-26, 124],
        [28, 124],
      ]
        .map(
          ([x, up]) =>
            d`M${add(spot(x, up), [-10, 3])}Q${add(spot(x, up), [-2, -5])} ${add(spot(x, up), [9, 0])}`,
        )
        .join(''),
      '#FFFDE8',
      2.6,
      0.85,
    ) +
    treasure;
  // Coins fly only at the very peak of a blow, when reach is exactly 1. They ignore the stance,
  // and i % 3 varies their radius between 5.5, 6.5 and 7.5.
  const rain =
    reach === 1 && !away
      ? [
          [-40, 60, 52],
          [-14, 76, 84],
          [16, 70, 40],
          [42, 58, 76],
          [2, 84, 60],
        ]
          .map((p, i) => coin(view(p), 5.5 + (i % 3)))
          .join('')
      : '';
  // The glow lies behind everything but the shadow and vanishes once fall passes 0.5. The crown is
  // in front of the trunk, at 4, when seen from the front, and behind it, at -5, when seen from
  // the back.
  return (
    shadow(72) +
    oval(view([0, 0, 122]), 96, 62, glow('#FFF6B0', '#FFD35A', '#F0A02E'), 0, fall > 0.5 ? 0 : 0.5) +
    stack([
      ...[0.6, 1.8, 2.8, 3.6, 4.6, 5.7].map(root),
      [0, shape(stem.outline(heights(STEM)), BARK) + grain + mouth + sash],
      [away ? -5 : 4, crown],
      arm(-1),
      arm(1),
      [90, rain],
    ])
  );
}
