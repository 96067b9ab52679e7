/** A red qilin with a mane of flames, whose hooves burn. */

import { both, d, INK, line, oval, type Point, shape, tone, tube } from '../../pen';
import { portrait } from '../monsters/common';
import type { View } from '../space';
import { end, flame, gait, hoof, hoops, leg, legs, type Mount, order, saddle } from './gait';

const SCALE = tone('#FF9C70', '#CF3524', '#6A1014');
const FIRE = tone('#FFF6B8', '#FFB93A', '#F0542A');
const JAW = tone('#FFF6CE', '#F0C46A', '#A86A22');

/**
 * Without a rider only the saddle cloth is left out; the parts are still split into the same two
 * lists.
 */
export function qilin(view: View, frame: number, running: boolean, isRidden = true): Mount {
  const g = gait(view, frame, running);
  const { at, t, pace } = g;
  const away = view.cos < -0.3;
  // It swings between -2 and 2 while running and is practically 0 on whole standing frames, where
  // t is a multiple of half a turn.
  const lick = Math.sin(t) * 2;
  // Handed to each leg as the painter of its foot, so it gets the sole in body space and projects
  // it itself. The hoof comes last to stay visible over its flames.
  const burning = (sole: Point, v: View) => {
    const [x, y] = v(sole);
    // The flames lean against the heading, by up to 4 when standing and 9 when running, and stand
    // upright when the view is straight from the front or behind.
    const back = -view.sin * (4 + pace * 5);
    const tongue = (w: number, h: number, fill: string) =>
      shape(
        d`M${x - w} ${y + 1}Q${x - w * 1.2 + back * 0.6} ${y - h * 0.5} ${x + back} ${y - h}Q${x + w * 0.4 + back * 0.2} ${y - h * 0.5} ${x + w} ${y + 1}Q${x} ${y + w * 0.9} ${x - w} ${y + 1}Z`,
        fill,
        0,
        0.95,
      );
    return tongue(7.5, 17 + lick, '#F0542A') + tongue(4.6, 11 + lick, '#FFC24A') + hoof('#5A2418')(sole, v);
  };
  const limb = (side: number, front: number, phase: number) =>
    leg(view, g, [side, front, 37], phase, [8.6, 5, 3.5], SCALE, burning);
  const [far, near] = legs(
    [limb(-6, -23, 0.6), limb(6, -23, 0), limb(-6, 20, 3.4), limb(6, 20, 2.8)],
    tone('#A02C20', '#4E0C10'),
  );
  const blow = pace * 7;
  // tip sets how high the plume ends and k how far it spreads sideways. The root is shared, and
  // the plume with k 0 is drawn last, over the other two.
  const plume = (tip: number, k: number) =>
    flame(
      [
        at(0, -29, 45),
        at(k * 6, -42 - blow, 46 + tip * 0.3),
        at(k * 15, -55 - blow, 40 + tip),
        at(k * 22, -62 - blow * 1.4, 50 + tip * 1.5 + lick),
      ],
      [3.4, 7.4, 6.8, 0.8],
      FIRE,
    );
  const tail = plume(-12, -1) + plume(14, 1) + plume(1, 0);
  // The hoops leave out the stretch between -12 and 12, where the saddle cloth lies.
  const scales = line(hoops(view, at, [-22, -17, -12, 12, 17, 22], 41, 12.2, [4, 96]), '#FFC46A', 1.2);
  // The first point is the fixed root and the second pair an offset to the tip. From front 22 with
  // offset -14 the tip stands at 8, and running pulls it back to 1.
  const tongue = ([f, u]: Point, [df, du]: Point) =>
    flame(
      [at(0, f, u), at(0, f + df * 0.45 - blow * 0.3, u + du * 0.4), at(0, f + df - blow, u + du + lick)],
      [7, 5.6, 0.7],
      FIRE,
    );
  const ridge = tongue([22, 50], [-14, 12]) + tongue([28, 59], [-16, 16]);
  const neck = tube([at(0, 20, 45), at(0, 31, 53), at(0, 37, 62)], [11.4, 9, 7.6]);
  const face = portrait(view, g.body(0, 45, 60), 0.3);
  const horn = (s: number) =>
    shape(
      tube(
        [
          [s * 4, -2, 6],
          [s * 10, -5, 12],
          [s * 17, -6, 20],
          [s * 16, -4, 29],
        ].map(face),
        [3, 2.6, 2.2, 0.6],
      ),
      tone('#E9FBFF', '#7FD0E8', '#2E7BA8'),
      1,
    ) +
    shape(
      tube(
        [
          [s * 10, -5, 12],
          [s * 11, -3, 22],
        ].map(face),
        [2.2, 0.6],
      ),
      tone('#E9FBFF', '#7FD0E8', '#2E7BA8'),
      0.9,
    );
  const eye = (s: number) =>
    face.depth([s * 9, 9]) < 0
      ? ''
      : shape(
          d`M${face([s * 9, 1, 5])}L${face([s * 5, 11, 1.5])}Q${face([s * 9, 8, -1])} ${face([s * 9, 1, 5])}Z`,
          '#E9FBFF',
          0.9,
        ) +
        oval(face([s * 8, 7, 2]), 1, 1.7, INK) +
        line(d`M${face([s * 10, -1, 7.5])}L${face([s * 4, 13, 3])}`, INK, 1.9);
  const snout = shape(
    tube(
      [
        [0, -3, 1],
        [0, 9, 0],
        [0, 19, -4],
      ].map(face),
      [9.4, 8, 6],
    ),
    SCALE,
  );
  const chin = shape(
    tube(
      [
        [0, 2, -6],
        [0, 13, -9],
        [0, 18, -10],
      ].map(face),
      [5.4, 4.6, 3.4],
    ),
    JAW,
    1,
  );
  const beard = flame(
    [
      [0, 13, -11],
      [0, 15, -18],
      [0, 11, -24],
    ].map(face),
    [3.4, 3, 0.6],
    FIRE,
  );
  const nose = away ? '' : both((s) => oval(face([s * 3, 24, -2]), 1.2, 1, INK));
  /** Flames around the face, as wide as the trunk: a sun from the front, a mane from the side. */
  const sun = (n: number, r: number, back: number, wide: number, fill: string) =>
    Array.from({ length: n }, (_, i) => {
      // The half step keeps flames in mirrored pairs. Angle 0 points down, so with an odd count
      // none hangs straight down and the middle one points straight up: for 13, index 6 gives
      // exactly half a turn.
      const a = ((i + 0.5) / n) * 2 * Math.PI;
      const spot = (turn: number, reach: number, f: number) =>
        face([Math.sin(a + turn) * reach, f, 1 - Math.cos(a + turn) * reach]);
      // Odd flames are 3 longer, which makes the rim uneven. Only upward ones are shortened, down
      // to 0.64: the top flame of the outer ring reaches about 17.3 instead of 27 when lick is 0.
      const far = (r + (i % 2) * 3 + lick * 0.6) * (1 + Math.min(0, Math.cos(a)) * 0.36); // short below the rider's chin
      return shape(
        d`M${spot(-wide, 7, 2)}Q${spot(-wide, r * 0.8, back * 0.35)} ${spot(0.14, far, back - blow * 0.6)}Q${spot(wide, r * 0.8, back * 0.35)} ${spot(wide, 7, 2)}Z`,
        fill,
        0.9,
      );
    }).join('');
  // The wide dark ring goes first, so the shorter bright one lies over it.
  const mane =
    sun(13, 27, -20, 0.46, tone('#FFD35A', '#FF8A2E', '#D8381E')) +
    sun(11, 19, -12, 0.46, tone('#FFFDE0', '#FFE07A', '#FFB03A'));
  const skull = away
    ? chin + snout + both(horn)
    : mane + both(horn) + beard + chin + snout + nose + both(eye);
  const bib = away ? '' : shape(tube([at(0, 37, 57), at(0, 36, 49), at(0, 31, 40)], [4, 5.6, 4]), JAW, 0.8);
  // The maned flag matters only in side views, where it moves the head and neck from behind the
  // rider to before him. From behind, the string for them is reversed, so that mane and ridge
  // cover the skull.
  return order(view, {
    tail,
    far,
    near,
    trunk: shape(tube([at(0, -24, 41), at(0, 0, 40), at(0, 21, 42)], [12.8, 11.6, 13]), SCALE) + scales,
    cloth: isRidden ? saddle(view, at, 41, 12.4, tone('#FFF0BE', '#E8AE48', '#94561A'), '#7A1914') : '',
    breast: end(at, 20, 41, 12.8, SCALE),
    rump: end(at, -20, 41, 12.4, SCALE) + line(hoops(view, at, [-25], 41, 8, [0, 90]), '#FFC46A', 1.2),
    maned: true,
    fore: away ? skull + shape(neck, SCALE) + mane + ridge : ridge + shape(neck, SCALE) + bib + skull,
  });
}
