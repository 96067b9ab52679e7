/** An azure dragon among clouds. */

import { add, both, d, INK, line, merge, mix, oval, type Point, shape, spline, tone, tube } from '../../pen';
import { GOLD } from '../materials';
import { portrait } from '../monsters/common';
import type { View } from '../space';
import { gait, type Mount, saddle } from './gait';

const AZURE = tone('#B6FBFF', '#2FA4D8', '#0E3F86');
const FIN = tone('#FFF3B0', '#FFB43A', '#C8501A');
const BELLY = tone('#FFFBE0', '#F3D488', '#B07A34');
const MIST = tone('#FFFFFF', '#E3F3FF', '#9FC4E8');

/**
 * Draws the body as overlapping lengths of one spine, so that the rider can sit between them, with
 * clouds and clawed legs set around it.
 */
export function dragon(view: View, frame: number, running: boolean): Mount {
  const g = gait(view, frame, running);
  const { at, t, pace } = g;
  const away = view.cos < -0.3;
  // A larger k lags behind, so the ripple runs from the neck towards the tail. It reaches 1 when
  // standing and 3.5 when running; standing, t moves by half a turn per frame, which reverses it
  // each time.
  const wave = (k: number) => Math.sin(t - k) * (1 + pace * 2.5);
  // Rows are side, front, up and radius, from the tail tip to the top of the neck. The three rows
  // under the rider have no wave, so the seat stays level with the gait, and neither has the last,
  // which must meet the skull.
  const spine = [
    [44, -80, 74 + wave(5), 1],
    [42, -74, 56 + wave(4), 5],
    [24, -62, 40 + wave(3), 8.5],
    [-4, -44, 36 + wave(2), 11],
    [-6, -20, 46, 12.6],
    [0, 0, 50, 12.8],
    [6, 20, 45, 12.4],
    [9, 36, 38 + wave(1) * 0.5, 11.6],
    [4, 50, 46 + wave(0) * 0.5, 10.6],
    [0, 55, 60, 9.4],
  ];
  // The end index is left out, so neighbouring parts have to share a row: 0 to 5 and 4 to 7 both
  // hold row 4, and the body shows no gap.
  const part = (from: number, to: number) => {
    const rows = spine.slice(from, to);
    const points = rows.map(([s, f, u]) => at(s, f, u));
    const radii = rows.map((row) => row[3]);
    // Two fins stand in each gap between rows, at its start and its middle, so three rows give
    // four fins. The shared last row gets none here, because the next part begins with it.
    const crest = rows
      .slice(0, -1)
      .flatMap((row, i) => [0, 0.5].map((k) => mix(row, rows[i + 1], k)))
      .map(
        ([s, f, u, r]) =>
          d`M${at(s - 3.4, f - 4, u + r * 0.7)}L${at(s, f - 7, u + r + 7)}L${at(s + 3.4, f + 5, u + r * 0.7)}Z`,
      )
      .join('');
    // The filter must follow the map, while indices still match the radii. It drops the thin tail
    // end, rows 0 and 1 with radii 1 and 5, from the belly line.
    const low = points.map((p, i) => add(p, [0, radii[i] * 0.56])).filter((_, i) => radii[i] > 6);
    // From the front the body hides the roots of the fins and the belly band lies over it; from
    // behind the fins go on top and the belly is left out.
    return (
      (away ? '' : shape(crest, FIN, 0.8)) +
      shape(tube(points, radii), AZURE) +
      (away
        ? ''
        : `<path d="${spline(low)}" fill="none" stroke="#FFEFB8" stroke-width="6.4" stroke-dasharray="3.4 1.1"/>`) +
      `<path d="${spline(points.map((p, i) => add(p, [0, -radii[i] * 0.3])))}" fill="none" stroke="#D9FFFF" stroke-opacity=".6" stroke-width="4.6" stroke-dasharray="1.4 4.2"/>` +
      (away ? shape(crest, FIN, 0.8) : '')
    );
  };
  const claw = (s: number, front: number, phase: number) => {
    const foot = [
      s * 17,
      front + 7 + pace * Math.cos(t + phase) * 6,
      14 + pace * Math.max(0, -Math.sin(t + phase)) * 5,
    ];
    // Unlike the legs of the walking mounts, the foot also passes through the gait, so it rises
    // and sinks with the body instead of staying on the ground.
    const [a, b, c] = [at(s * 8, front, 42), at(s * 17, front - 4, 31), at(...foot)];
    const nails = [-4, 0, 4]
      .map((x) => d`M${add(c, [x - 1.4, 1])}L${add(c, [x * 1.5 + view.sin * 2, 8])}L${add(c, [x + 1.8, 1])}Z`)
      .join('');
    return (
      shape(tube([a, b, c], [6, 5, 3.6]), AZURE) + shape(nails, '#FFF6DC', 0.8) + oval(c, 4.8, 3.6, AZURE, 1)
    );
  };
  // The head takes a body point rather than a screen point, because it still has to be turned by
  // the view.
  const face = portrait(view, g.body(0, 60, 66), 0.3);
  const antler = (s: number) =>
    shape(
      tube(
        [
          [s * 5, -5, 7],
          [s * 11, -13, 13],
          [s * 18, -21, 22],
          [s * 17, -29, 28],
        ].map(face),
        [3, 2.7, 2.3, 0.6],
      ),
      GOLD,
      1,
    ) +
    shape(
      tube(
        [
          [s * 11, -13, 13],
          [s * 20, -11, 17],
          [s * 24, -10, 24],
        ].map(face),
        [2.3, 2, 0.5],
      ),
      GOLD,
      0.9,
    );
  const ruff = (s: number) =>
    [
      [21, -12, 9, 6],
      [25, -14, -1, 1],
      [21, -12, -11, -5],
    ]
      .map(([x, f, u, root]) =>
        shape(
          d`M${face([s * 7, -1, root + 4])}Q${face([s * (x - 6), f, u + 5])} ${face([s * x, f, u])}Q${face([s * (x - 7), f, u - 4])} ${face([s * 7, -1, root - 5])}Z`,
          FIN,
          0.9,
        ),
      )
      .join('');
  const whisker = (s: number) => {
    const path = spline(
      [
        [s * 5, 22, -2],
        [s * 16, 25, 2 + wave(1)],
        [s * 24, 17, -9],
        [s * 31, 12, -5 + wave(2)],
      ].map(face),
    );
    return line(path, INK, 2.8) + line(path, '#FFE07A', 1.4);
  };
  const eye = (s: number) =>
    face.depth([s * 9, 9]) < 0
      ? ''
      : shape(
          d`M${face([s * 9.6, 2, 6])}L${face([s * 5, 13, 2])}Q${face([s * 9, 10, -0.5])} ${face([s * 9.6, 2, 6])}Z`,
          '#FFF08A',
          0.9,
        ) +
        oval(face([s * 8, 8, 3]), 0.9, 1.8, INK) +
        line(d`M${face([s * 10.5, 0, 8.5])}L${face([s * 4.4, 15, 3.6])}`, INK, 2);
  const snout = shape(
    tube(
      [
        [0, -5, 2],
        [0, 8, 2.4],
        [0, 17, 0],
        [0, 25, 0],
      ].map(face),
      [10.4, 9.4, 6.4, 5.6],
    ),
    AZURE,
    1.1,
  );
  const jaw = shape(
    tube(
      [
        [0, 0, -6],
        [0, 13, -9],
        [0, 22, -8.6],
      ].map(face),
      [6.4, 5, 3],
    ),
    BELLY,
    1,
  );
  const nose = away ? '' : both((s) => oval(face([s * 3, 29.5, 2]), 1.3, 1, INK));
  // The painting order turns round with the view: antlers and ruff cover the snout from behind,
  // but lie under it from the front.
  const skull = away
    ? jaw + snout + both(ruff) + both(antler)
    : both(ruff) + both(antler) + jaw + snout + nose + both(eye) + both(whisker);
  const puff = ([x, y]: Point, r: number) =>
    d`M${x - r} ${y}A${r} ${r * 0.82} 0 1 0 ${x + r} ${y}A${r} ${r * 0.82} 0 1 0 ${x - r} ${y}Z`;
  // The third number of a point is the radius here, not a height; all puffs lie at height 9. They
  // use the plain view, so the clouds do not bob with the dragon, and the index shifts the phase
  // of their swelling.
  const bank = (list: readonly Point[]) =>
    merge(
      list.map(([s, f, r], i) => puff(view([s, f, 9]), r + Math.sin(t + i * 2) * 0.8)),
      MIST,
    );
  const below = bank([
    [-20, -30, 10],
    [18, -30, 11],
    [0, -44, 9],
    [22, 0, 10],
    [-22, 0, 10],
    [0, -14, 12],
    [0, 10, 12],
  ]);
  const before = bank([
    [-20, 26, 10],
    [18, 28, 11],
    [0, 38, 10],
  ]);
  const cloth = saddle(view, at, 49.5, 13, tone('#FFE9A8', '#E0902E', '#8E3A12'), '#FFFBE0', 9);
  const [claws, feet] = [
    [claw(-1, -22, 0), claw(1, -22, 2)],
    [claw(-1, 26, 2), claw(1, 26, 4)],
  ];
  // The front bank is used once in either case: under the feet when seen head on, over the feet
  // and chest when seen at an angle. The skull stays on top.
  if (view.cos > 0.5)
    return [
      [below, part(0, 5), ...claws, part(4, 7), cloth],
      [view.cos > 0.9 ? before : '', ...feet, part(6, 10), view.cos > 0.9 ? '' : before, skull],
    ];
  if (view.cos < -0.5)
    return [
      [before, skull, part(6, 10), ...feet, part(4, 7), cloth],
      [below, ...claws, part(0, 5)],
    ];
  // From the side the spine is drawn in one piece between the two pairs of legs, and nothing lies
  // before the rider.
  return [
    [
      claw(1, -22, 2),
      claw(1, 26, 4),
      below,
      before,
      part(0, 10),
      claw(-1, -22, 0),
      claw(-1, 26, 2),
      skull,
      cloth,
    ],
    [],
  ];
}
