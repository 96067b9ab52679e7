/** The dragon of the deep sea, coiled twice. */

import { add, both, d, glow, INK, type Layer, line, mix, oval, shape, spline, tone, tube } from '../../pen';
import { GOLD, shadow } from '../materials';
import { type Motion, ORIGIN, portrait } from '../monsters/common';
import type { View } from '../space';
import { HORN, stance } from './common';

const SCALES = tone('#7FF0D0', '#1F9A8C', '#0A3F52');
const BELLY = tone('#FFF6CE', '#E8C46A', '#9A6A2A');
const FIN = tone('#FFE07A', '#F0702E', '#A3241A');

export function dragon(view: View, motion: Motion): string {
  const { t, reach, hurt, fall } = motion;
  const at = stance(motion);
  const away = view.cos < -0.3;
  // Gives the far and the near half of one coil separately, so that the neck can be painted
  // between them. The ring is laid out on the canvas itself and looks the same from every side.
  const loop = (r: number, up: number, thick: number, turn: number) => {
    const arc = (from: number) =>
      Array.from({ length: 9 }, (_, i) => {
        // Nine points cover half a turn, and the whole ring rocks by 0.05 radians. As y grows
        // downwards, 0 to half a turn is the near half, and 0.42 flattens the circle into a ring
        // on the ground.
        const a = from + (i / 8) * Math.PI + 0.05 * Math.sin(t + turn);
        return add(view([0, 0, up * (1 - fall * 0.3)]), [Math.cos(a) * r, Math.sin(a) * r * 0.42]);
      });
    const half = (from: number, front: boolean) => {
      const points = arc(from);
      // The first and last points are left out, as the two halves meet there; seven marks and
      // seven spikes remain on each half.
      const marks = points.slice(1, -1).map((p, _i) => {
        const n = [(p[0] - view(ORIGIN)[0]) / r, front ? 0.62 : -0.3];
        return d`M${add(p, [n[0] * thick * 0.2, -thick * 0.5])}Q${add(p, [n[0] * thick * 0.75 + 2, thick * 0.1])} ${add(p, [n[0] * thick * 0.5, thick * 0.86])}`;
      });
      // Tips lean away from x = 120: at x = 160 the tip is shifted by 3 + 40 * 0.05 = 5. The
      // spikes start at 0.8 of the thickness, so the body painted after them hides their roots.
      const spikes = points
        .slice(1, -1)
        .map(
          (p) =>
            d`M${add(p, [-5, -thick * 0.8])}L${add(p, [3 + (p[0] - 120) * 0.05, -thick * 1.5])}L${add(p, [6, -thick * 0.8])}Z`,
        );
      return (
        (front ? shape(spikes.join(''), FIN, 0.9) : shape(spikes.join(''), FIN, 0.9)) +
        shape(
          tube(
            points,
            points.map(() => thick),
          ),
          SCALES,
        ) +
        (front
          ? line(marks.join(''), '#0A3F52', 1.3, 0.65) +
            line(spline(points.map((p) => add(p, [0, -thick * 0.45]))), '#D8FFF0', 1.6, 0.55)
          : '')
      );
    };
    return [half(Math.PI, false), half(0, true)];
  };
  // Runs from 0 to 1 while the dragon winds up for a blow; it draws the neck back and lifts the
  // head and one paw.
  const rear = Math.max(0, -reach);
  const sway = Math.sin(t) * 3;
  // Only the two middle points sway; the ends hold still against coil and skull. The last point
  // advances by 16 in a blow and the head by 20, so change both together or the head leaves the
  // neck.
  const neck = [
    at(-10, -2, 22),
    at(-14 + sway, -20 - rear * 8, 64),
    at(8 + sway, -12 - rear * 6, 92),
    at(4, 8 + Math.max(0, reach) * 16, 116 + rear * 6),
  ];
  const points = neck.map(view);
  const radii = [17, 16, 14, 12];
  // The whole part of k picks a stretch of the neck and the rest the place along it: 1.4 is 0.4 of
  // the way from point 1 to point 2. With four points, k must stay below 3.
  const spine = [0.2, 0.6, 1, 1.4, 1.8, 2.2, 2.6]
    .map((k) => {
      const p = mix(neck[Math.floor(k)], neck[Math.floor(k) + 1], k % 1);
      const [a, b, c] = [add(p, [0, -9, -5]), add(p, [0, -30, 9]), add(p, [0, -9, 8])].map(view);
      return d`M${a}L${b}L${c}Z`;
    })
    .join('');
  const front = neck.map((p) => view(add(p, [0, 8, -1])));
  const plates = Array.from({ length: 13 }, (_, i) => {
    // Dividing by 13 and not by 12 keeps the last k at 2.77; at 3 the next point would not exist.
    const k = (i / 13) * 3;
    const p = mix(front[Math.floor(k)], front[Math.floor(k) + 1], k % 1);
    return d`M${add(p, [-7, -1])}Q${add(p, [0, 3])} ${add(p, [7, -1])}`;
  }).join('');
  // The belly is narrower than the neck, 9 against 17 at the base, so scales show on both sides of
  // it. From behind it is left out.
  const throat = away ? '' : shape(tube(front, [9, 9.5, 8.5, 7]), BELLY, 0.8) + line(plates, '#9A6A2A', 1.2);
  // Only the paw at side -1 fights: it rises by 46 while winding up and reaches 18 forward in the
  // blow. Its depth is returned with the picture, to sort the two paws.
  const paw = (s: number): Layer => {
    const hand = at(s * 40, 30 + (s < 0 ? reach * 18 : 0), 20 + (s < 0 ? rear * 46 : 0));
    const [a, b, c] = [at(s * 15, 0, 58), at(s * 38, 8, 52 + (s < 0 ? rear * 20 : 0)), hand].map(view);
    const nails = [-8, -2.5, 3, 8.5]
      .map((x) => d`M${add(c, [x - 2, 2])}L${add(c, [x * 1.4, 14])}L${add(c, [x + 2.5, 2])}Z`)
      .join('');
    return [
      view.depth(hand),
      shape(tube([a, b, c], [9, 8, 6]), SCALES) +
        shape(
          d`M${add(b, [-4, -7])}Q${add(b, [s * view.cos * 10, -16])} ${add(b, [s * view.cos * 20, -14])}Q${add(b, [s * view.cos * 12, -4])} ${add(b, [5, 5])}Z`,
          FIN,
          0.9,
        ) +
        shape(nails, HORN, 0.9) +
        oval(c, 10, 7, SCALES, 1.1),
    ];
  };
  const face = portrait(view, at(4, 18 + Math.max(0, reach) * 20, 126 + rear * 5 - fall * 6), 0.35);
  // The jaw opens to 9 as soon as reach is positive, rests at 3, and closes as the dragon falls.
  const gape = (reach > 0 ? 9 : 3) * (1 - fall);
  const antler = (s: number) =>
    shape(
      tube(
        [
          [s * 7, -4, 10],
          [s * 13, -14, 22],
          [s * 17, -26, 34],
          [s * 15, -36, 38],
        ].map(face),
        [4, 3.6, 3, 0.8],
      ),
      GOLD,
      1,
    ) +
    shape(
      tube(
        [
          [s * 12, -12, 21],
          [s * 21, -10, 31],
          [s * 24, -8, 40],
        ].map(face),
        [3, 2.6, 0.6],
      ),
      GOLD,
      1,
    );
  // Each fin takes its root from the row with the same index in base, so a fifth fin would need a
  // fifth root.
  const ruff = (s: number) =>
    [
      [24, -10, 12],
      [30, -12, 0],
      [27, -12, -12],
      [19, -10, -21],
    ]
      .map(([x, f, u], i, _list) => {
        const base = [
          [8, 0, 9],
          [11, 0, 3],
          [11, 0, -4],
          [9, 0, -10],
        ][i];
        return shape(
          d`M${face([s * base[0], base[1], base[2] + 5])}Q${face([s * (x - 6), f, u + 5])} ${face([s * x, f, u])}Q${face([s * (x - 8), f, u - 5])} ${face([s * base[0], base[1], base[2] - 6])}Z`,
          FIN,
          1,
        );
      })
      .join('');
  // The same curve is stroked in ink and then thinner in yellow, which leaves an edge of 0.8 on
  // each side. Both lists of points must stay equal.
  const whisker = (s: number) =>
    line(
      spline(
        [
          [s * 6, 30, 0],
          [s * 22, 34, 2 + sway],
          [s * 34, 26, -14],
          [s * 42, 30, -8 + sway],
        ].map(face),
      ),
      INK,
      3.4,
    ) +
    line(
      spline(
        [
          [s * 6, 30, 0],
          [s * 22, 34, 2 + sway],
          [s * 34, 26, -14],
          [s * 42, 30, -8 + sway],
        ].map(face),
      ),
      '#FFE07A',
      1.8,
    );
  const eye = (s: number) => {
    // A negative depth means that this eye is on the far side of the head. A hurt or dying dragon
    // gets one stroke for a closed eye instead of glow and pupil.
    if (face.depth([s * 9, 9]) < 0) return '';
    if (hurt || fall > 0.5) return line(d`M${face([s * 11, 6, 8])}L${face([s * 9, 15, 4])}`, INK, 2);
    return (
      oval(face([s * 9.5, 11, 6]), 7, 6, glow('#FFE14A', '#FF9A1E'), 0, 0.8) +
      shape(
        d`M${face([s * 12, 5, 9])}L${face([s * 6.5, 17, 4])}Q${face([s * 11, 13, 1])} ${face([s * 12, 5, 9])}Z`,
        '#FFF08A',
        1,
      ) +
      oval(face([s * 9.6, 12, 5]), 1, 2.2, INK) +
      line(d`M${face([s * 13, 3, 12])}L${face([s * 5.5, 19, 5.5])}`, INK, 2.4)
    );
  };
  // The jaw swings from its hinge: the middle drops by 0.6 of gape and the tip by all of it, from
  // height -11 at rest to -17 in a blow. The fangs belong to the snout and stay put.
  const jaw =
    shape(
      tube([face([0, 2, -6]), face([0, 16, -9 - gape * 0.6]), face([0, 28, -8 - gape])], [9, 7, 4]),
      tone('#E0566A', '#8C1A2E'),
      1.1,
    ) +
    shape(
      tube([face([0, 2, -9]), face([0, 16, -12 - gape * 0.6]), face([0, 27, -11 - gape])], [7, 5, 3]),
      BELLY,
      0.9,
    );
  const fangs = [-6, 6]
    .map((x) => d`M${face([x - 2, 27, -2])}L${face([x, 29, -11])}L${face([x + 2, 27, -2])}Z`)
    .join('');
  const snout =
    shape(
      tube([face([0, -4, 3]), face([0, 10, 4]), face([0, 22, 1]), face([0, 31, 1])], [14, 13, 8.5, 7.5]),
      SCALES,
      1.2,
    ) + (away ? '' : both((s) => oval(face([s * 4, 37, 4]), 1.7, 1.3, INK)) + shape(fangs, '#FFFDF0', 0.7));
  // From behind, ruff and antlers are nearer than the snout and go over it; from the front they go
  // under it, with eyes and whiskers on top.
  const skull = away
    ? jaw + snout + both(ruff) + both(antler)
    : both(ruff) + both(antler) + jaw + snout + both(eye) + both(whisker);
  const pearl =
    fall > 0.3 || away
      ? ''
      : oval(view(at(-44, 30, 92 + sway)), 20, 20, glow('#FFFFFF', '#7FE8FF', '#2A8AE0'), 0, 0.9) +
        oval(view(at(-44, 30, 92 + sway)), 7.5, 7.5, tone('#FFFFFF', '#BFF3FF', '#3A9AD8'), 1) +
        oval(add(view(at(-44, 30, 92 + sway)), [-2.4, -2.6]), 2, 1.6, '#fff');
  // The spikes grow from the back of the neck, so the neck covers their roots from the front,
  // while from behind they lie over it.
  const trunkPicture =
    (away ? '' : shape(spine, FIN, 0.9)) +
    shape(tube(points, radii), SCALES) +
    (away ? shape(spine, FIN, 0.9) : throat);
  // The paw with the smaller depth is further away and is painted first.
  const [backPaw, frontPaw] = [paw(-1), paw(1)].sort((a, b) => a[0] - b[0]).map((p) => p[1]);
  const [low, high] = [loop(46, 15, 14, 0).join(''), loop(34, 32, 13, 1)];
  // The neck rises out of the upper coil, so it always goes between that coil's far and near
  // halves. From behind, the head comes first of all, since the rest of the body stands before it.
  return (
    shadow(74) +
    (away
      ? skull + backPaw + frontPaw + low + high[0] + trunkPicture + high[1]
      : low + high[0] + backPaw + trunkPicture + high[1] + frontPaw + skull + pearl)
  );
}
