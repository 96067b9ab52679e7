/** The black tortoise, and the snake around it. */

import {
  add,
  both,
  d,
  INK,
  type Layer,
  line,
  mix,
  type Point,
  shape,
  spline,
  stack,
  tone,
  tube,
} from '../../pen';
import { shadow } from '../materials';
import { ball, glare, type Motion, ORIGIN, portrait } from '../monsters/common';
import { between, heights, rings, type View } from '../space';
import { HORN, stance, trunk } from './common';

const SHELL = tone('#6FA8B8', '#25506A', '#0C1C34');
const SHELL_EDGE = tone('#FFE9A8', '#C9963A', '#6A4014');
const HIDE = tone('#8FC4B4', '#3F7A78', '#16383F');
const SNAKE = tone('#F4FFD8', '#7FC46A', '#1F5E3A');
/**
 * Each ring holds height, half-width, half-depth and the forward offset of its centre. The -8
 * throughout sets the shell a little behind the figure's origin.
 */
const DOME = [
  [94, 8, 7, -8],
  [89, 26, 22, -8],
  [77, 45, 38, -8],
  [60, 59, 49, -8],
  [42, 67, 55, -8],
  [30, 68, 56, -8],
];

export function tortoise(view: View, motion: Motion): string {
  const { t, pace, reach, hurt, fall } = motion;
  const at = stance(motion);
  const away = view.cos < -0.3;
  // Reach is split by sign, so at most one of the two is above zero: a reach of -0.4 gives raised
  // 0.4 and struck 0.
  const [raised, struck] = [Math.max(0, -reach), Math.max(0, reach)];
  const dome = trunk(view, at, DOME);
  const leg = (side: number, front: number, phase: number): Layer => {
    // The foot lifts only while the sine is negative, which is when the cosine below carries it
    // forward as t grows; on the way back it stays at height 8.
    const lift = pace * Math.max(0, -Math.sin(t + phase)) * 7;
    // The foot is not passed through the stance, so it keeps its place on the ground while the hip
    // moves with the body.
    const foot = [side * (46 + fall * 16), front + pace * Math.cos(t + phase) * 9, 8 + lift];
    const [a, b] = [at(side * 40, front * 0.8, 32), foot].map(view);
    const nails = [-9, -3, 3, 9]
      .map((x) => d`M${add(b, [x - 3, 5])}L${add(b, [x * 1.2, 13])}L${add(b, [x + 3, 5])}Z`)
      .join('');
    // Taking 30 off the depth pushes the legs back: a leg must be more than 30 deep towards the
    // viewer to rank above the shell at 0.
    return [
      view.depth(foot) - 30,
      shape(nails, HORN, 0.9) +
        shape(tube([a, b], [17, 14]), HIDE) +
        line(d`M${add(b, [-10, -4])}Q${add(b, [0, 1])} ${add(b, [10, -4])}`, '#16383F', 1.3, 0.7),
    ];
  };
  // Ten angles, 36 degrees apart, go once around the shell.
  const cells = [-144, -108, -72, -36, 0, 36, 72, 108, 144, 180];
  // Neighbouring rows of plates are offset by half a cell, like bricks. The highlights are centred
  // in their plates: for a = 0, one runs from 8 to 28 within 0 to 36, and the lower one from -9 to
  // 9 within -18 to 18.
  const plates = [
    line(dome.round(77) + dome.round(60), '#0C1C34', 1.8),
    line(
      cells
        .map(
          (a) =>
            dome.wrap(`M${a} 77L${a} 60`) +
            dome.wrap(`M${a + 18} 60L${a + 18} 43`) +
            dome.wrap(`M${a + 18} 89L${a + 18} 77`),
        )
        .join(''),
      '#0C1C34',
      1.8,
    ),
    line(
      cells
        .map((a) => dome.wrap(`M${a + 8} 72L${a + 28} 72`) + dome.wrap(`M${a - 9} 55L${a + 9} 55`))
        .join(''),
      '#BFE8E6',
      2.2,
      0.6,
    ),
  ].join('');
  /** Frosted peaks along its back. */
  const peaks = [
    [-34, 74, 18],
    [34, 74, 18],
    [-17, 85, 24],
    [18, 85, 23],
    [0, 90, 30],
  ]
    .map(([x, up, high]) => {
      // Only the foot of a peak is projected; the rest is offset on the screen, so peaks keep
      // their height from every side. The tip leans outwards: 2.76 to the right at x = 34, 6.76 to
      // the left at x = -34.
      const p = view(at(x, -12, up));
      return (
        shape(
          d`M${add(p, [-high * 0.5, 4])}L${add(p, [x * 0.14 - 2, -high])}L${add(p, [high * 0.5, 4])}Z`,
          tone('#E8FFFF', '#7FC8D8', '#2E6E92'),
          1,
        ) +
        shape(
          d`M${add(p, [x * 0.14 - 2, -high])}L${add(p, [high * 0.5, 4])}L${add(p, [high * 0.06, 4])}Z`,
          '#1D5478',
          0,
          0.4,
        )
      );
    })
    .join('');
  // The rim is painted after the plates, whose lines stop at 43, just above its edge at 41. The
  // peaks come last and cover the plates behind them.
  const shell =
    shape(dome.outline(heights(DOME)), SHELL) +
    plates +
    shape(dome.band(41, 30), SHELL_EDGE, 1.1) +
    line(
      cells.flatMap((a) => [dome.wrap(`M${a} 41L${a} 30`), dome.wrap(`M${a + 18} 41L${a + 18} 30`)]).join(''),
      '#6A4014',
      1.4,
    ) +
    peaks;

  // This is the centre of the head: a full strike moves it from 58 to 74 in front, a full raise
  // draws it back to 48 and lifts it by 6.
  const neck = at(0, 58 + struck * 16 - raised * 10, 38 + raised * 6 - fall * 6);
  const face = portrait(view, neck, 0.3);
  const skull = ball(face, ORIGIN, rings('17 8 8, 12 17 17, 2 22 21, -7 20 20, -14 11 13'));
  const beak = away
    ? ''
    : shape(
        d`M${face([-13, 15, 0])}Q${face([0, 30, 6])} ${face([13, 15, 0])}L${face([5, 26, -10])}L${face([0, 29, -19])}L${face([-5, 26, -10])}Z`,
        HORN,
        1.1,
      ) +
      line(d`M${face([-16, 14, -9])}Q${face([0, 25, -17 - struck * 5])} ${face([16, 14, -9])}`, INK, 1.6) +
      both((s) => glare(skull, s, { hurt: hurt || fall > 0.5, up: 4, white: '#BFFFF0', brow: 3 })) +
      both((s) =>
        shape(
          tube([face([s * 13, 2, 13]), face([s * 22, -6, 20]), face([s * 24, -14, 31])], [4.8, 3.6, 0.6]),
          HORN,
          1,
        ),
      );
  const throat = shape(tube([at(0, 30, 38), neck].map(view), [17, 14]), HIDE);

  /** The snake winds once around the shell and rises behind its peaks. */
  const sway = Math.sin(t) * 3;
  const around = (i: number) => {
    // The twelve points climb from 20 to 79.4 while the angle goes from -170 to 160 degrees, with
    // 0 at the front. The extra 6 in width and depth keeps the snake outside the shell.
    const up = 20 + i * 5.4;
    const [, wide, deep, front] = between(DOME, up);
    const a = ((i * 30 - 170) * Math.PI) / 180;
    return at(Math.sin(a) * (wide + 6), front + Math.cos(a) * (deep + 6), up);
  };
  const coil = Array.from({ length: 12 }, (_, i) => around(i));
  // The neck starts at the last point of the coil, so the two parts join.
  const rise = [
    coil[11],
    at(26, -46, 104),
    at(-14 + sway, -44, 126),
    at(-8 + sway, -22 + struck * 16, 150 + raised * 4 - struck * 4),
    at(2 + sway, 4 + struck * 30, 153 - struck * 12),
  ];
  // Points must already be on the screen, with one radius for each. Because of slice(1), points[i]
  // is the one before p, and each stripe lies halfway between them.
  const skin = (points: readonly Point[], radii: readonly number[]) =>
    shape(tube(points, radii), SNAKE) +
    line(
      points
        .slice(1)
        .map(
          (p, i) =>
            d`M${add(mix(points[i], p, 0.5), [-3, -7])}Q${add(mix(points[i], p, 0.5), [3, 0])} ${add(mix(points[i], p, 0.5), [-3, 7])}`,
        )
        .join(''),
      '#1F5E3A',
      2,
      0.7,
    );
  // The 8 cancels the shell's offset of -8, so nearness is judged from the middle of the shell.
  const seen = coil.map((p) => view.depth(add(p, [0, 8])) > 0);
  const from = seen.indexOf(true);
  const to = seen.lastIndexOf(true);
  // The run goes from the first near point to the last, with one neighbour at each end so that it
  // reaches past the shell's edge. If points 3 to 8 are near, slice(2, 10) keeps 2 to 9.
  const girdle = coil.slice(Math.max(0, from - 1), to + 2).map(view);
  const tip = portrait(view, at(2 + sway, 10 + struck * 32, 154 - struck * 13 - fall * 8), 0.3);
  const fangs = away
    ? ''
    : both((s) =>
        shape(
          d`M${tip([s * 6 - 2, 20, -4])}L${tip([s * 6, 21, -14])}L${tip([s * 6 + 2, 20, -4])}Z`,
          '#FFFDF0',
          0.7,
        ),
      );
  const tongue = away
    ? ''
    : line(
        d`M${tip([0, 20, -6])}L${tip([0, 31, -12])}L${tip([-5, 37, -13])}M${tip([0, 31, -12])}L${tip([5, 37, -15])}`,
        '#E2331E',
        2,
      );
  // The heights in these rings are repeated where the outline is drawn; change both together.
  const viper = ball(tip, ORIGIN, rings('10 5 6, 6 14 15, 0 17 19, -5 13 17, -9 7 11'));
  const serpent =
    skin(rise.map(view), [9, 10, 10, 9.5, 9]) +
    (away ? '' : line(spline(rise.slice(2).map((p) => add(view(p), [0, 3]))), '#FFF6C8', 5, 0.85)) +
    tongue +
    fangs +
    shape(viper.outline([10, 6, 0, -5, -9]), SNAKE, 1.1) +
    (away
      ? ''
      : both((s) => glare(viper, s, { hurt: hurt || fall > 0.5, up: 1, white: '#FFC23A', brow: 2.4 })));
  // The two legs of a diagonal share a phase, and 0.4 and 3.5 are about half a turn apart, so the
  // pairs step in turn. The serpent is behind the shell from the front and before it from the
  // back, while the coil keeps its key of 20.
  return (
    shadow(80) +
    stack([
      leg(-1, -40, 0.4),
      leg(1, -40, 3.5),
      leg(-1, 26, 3.5),
      leg(1, 26, 0.4),
      [0, shell],
      [
        20,
        skin(
          girdle,
          girdle.map((_, i) => 5 + Math.min(i, 4)),
        ),
      ],
      [away ? -70 : 30, throat + shape(skull.outline([17, 12, 2, -7, -14]), HIDE) + beak],
      [view.cos > 0 ? -10 : 34, serpent],
    ])
  );
}
