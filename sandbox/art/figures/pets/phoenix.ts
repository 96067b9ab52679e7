/** A young phoenix on the wing. */

import { both, d, INK, type Layer, line, oval, shape, spline, stack, tone, tube } from '../../pen';
import { GOLD, shadow } from '../materials';
import { ball, type Motion, ORIGIN, portrait } from '../monsters/common';
import { heights, rings, type View } from '../space';
import { bead, blush } from './common';

const PLUME = tone('#FFF3A8', '#FF9A32', '#CC2E1E');
const GLOW = tone('#FFFDE0', '#FFD75A', '#F0842A');
/**
 * The same rings go to ball and to heights, so the head and its outline keep one shape.
 */
const CHICK = rings('11 2 2, 9 7 7, 3 10.6 10, -3 10.6 10, -8 7 7, -10 3 3');
export function phoenix(view: View, { t, pace }: Motion): string {
  const away = view.cos < -0.3;
  // The body floats between 24.6 and 29.4. The head adds this height itself because it does not
  // pass through at, and the shadow does not bob.
  const high = 27 + Math.sin(t) * 2.4;
  const at = (s: number, f: number, u: number) => view([s, f, u + high]);
  // Runs between 14 and -8. The cosine is a quarter turn ahead of the sine in the height, so the
  // wings are highest as the body passes its middle height on the way up.
  const beat = 3 + Math.cos(t) * 11;
  const wing = (s: number): Layer => {
    // The beat grows with the distance out, so the root holds still while the end swings: at out
    // 26 and k 1 the height goes from 17 down to -5.
    const tip = (k: number, out: number) =>
      at(s * (8 + out), 3 - out * (0.1 + 0.4 * k) - pace * 3, 15 + (beat * out) / 26 - k * 12);
    const vane = (k: number, out: number, w: number) =>
      shape(
        d`M${at(s * 6, 3, 13)}Q${tip(k - 0.9, out * 0.6)} ${tip(k, out)}Q${tip(k + w, out * 0.6)} ${at(s * 6, -4, 9)}Z`,
        PLUME,
        0.9,
      );
    // The lowest vane comes first, so that the higher ones overlap it.
    return [
      view.depth([s * 12, 0]),
      vane(1.9, 19, 1) +
        vane(1, 26, 1) +
        vane(0, 30, 1) +
        shape(tube([at(s * 6, 1, 12), tip(0.2, 15)], [4, 2]), GLOW, 0.8),
    ];
  };
  // The phase t + s makes the three plumes wave out of step, and pace stretches them backwards.
  // The eye is drawn on path[3], which must stay the end point.
  const plume = (s: number) => {
    const path = [
      at(s, -9, 6),
      at(s * 5, -19 - pace * 5, 2),
      at(s * 10, -26 - pace * 9, -9 + Math.sin(t + s) * 2),
      at(s * 12, -34 - pace * 10, -13 + Math.sin(t + s) * 3),
    ];
    return (
      shape(tube(path, [2.6, 3.2, 2.4, 1]), PLUME, 0.9) +
      oval(path[3], 4.2, 4.2, PLUME, 0.9) +
      oval(path[3], 2, 2, '#3AA8D8', 0.5)
    );
  };
  const face = portrait(view, [0, 6, 23 + high], 0.25);
  const head = ball(face, ORIGIN, CHICK);
  const crest = [-1, 0, 1]
    .map((k) => {
      const path = [
        face([k * 2, 0, 9]),
        face([k * 6, -3, 17]),
        face([k * 11, -8 + pace * -3, 21 + Math.sin(t + k)]),
      ];
      return (
        line(spline(path), INK, 2.6) +
        line(spline(path), '#FFB43A', 1.3) +
        oval(path[2], 2.6, 2.6, k ? '#FF6A3A' : '#FFE07A', 0.8)
      );
    })
    .join('');
  const beak = away
    ? ''
    : shape(
        tube(
          [
            [0, 9, -2.6],
            [0, 12, -3],
            [0, 16, -4.6],
          ].map(face),
          [2.6, 2.2, 0.6],
        ),
        GOLD,
        0.8,
      );
  return (
    shadow(14) +
    stack([
      [view.depth([0, -26]) - 6, plume(-1) + plume(1) + plume(0)],
      wing(-1),
      wing(1),
      [
        0,
        shape(tube([at(0, -6, 8), at(0, 4, 11)], [8.4, 9]), PLUME) +
          (away ? '' : shape(tube([at(0, 8, 13), at(0, 9, 7)], [5.4, 4.6]), GLOW, 0)),
      ],
      [
        view.depth([0, 10]) + 6,
        crest +
          shape(head.outline(heights(CHICK)), PLUME) +
          beak +
          (away ? '' : both((s) => bead(head, s, 2, 2.4) + blush(head, s, -3, '#FF6A4A'))),
      ],
    ])
  );
}
