/** The clerk of the underworld: his cap is wider than his robe, and one name in his register is a hole. */

import {
  add,
  both,
  d,
  INK,
  type Layer,
  line,
  mix,
  oval,
  type Point,
  shape,
  spline,
  stack,
  tone,
  tube,
} from '../../pen';
import { GILT, GOLD, shadow } from '../materials';
import { ball, glare, type Motion, ORIGIN, portrait } from '../monsters/common';
import { heights, rings, type View } from '../space';
import { wield } from '../weapons';
import { draped, stance, trunk } from './common';

/**
 * Draws one frame of the judge as an SVG string. stance turns the motion into at, which places
 * points of the body, and view puts them on the page; sleeve, brush and register start from the
 * same hand points and so move together. The finished pieces go to stack as pairs of a number and
 * a drawing, where a larger number lies nearer the viewer. Colours, gown rings and brush do not
 * depend on the frame and are made once, when the module loads.
 */
const CLERK = tone('#C8473A', '#7E1A1C', '#360A12');
const LACQUER = tone('#5A5468', '#25212E', '#0E0C14');
const JADE_SKIN = tone('#BFE6D2', '#6FA898', '#33605A');
const PAPER = tone('#FFFBEA', '#F2E2B8', '#C49E62');
/**
 * Rows run from neck to hem: a height, then half the width and half the depth there. The outline
 * takes its heights from the same rows, so a changed row reaches both.
 */
const GOWN = rings('112 9 8, 106 23 14, 92 27 18, 76 25 18, 66 26 19, 44 31 24, 22 37 29, 3 42 33');
/**
 * Drawn upright with the grip at the origin and the tuft towards negative y, because wield gets
 * one hand point and one direction for it. The red tip is painted last, over the white hair.
 */
const BRUSH =
  shape('M-2.6 44L-2.2 -42H2.2L2.6 44Z', tone('#D9A05A', '#8A4F22', '#4A240E'), 1.1) +
  oval([0, 46], 4, 4, GOLD, 1) +
  shape('M-5 -40H5L4 -50H-4Z', GOLD, 1) +
  shape('M-5.4 -50C-11 -62 -6 -74 1 -88C5 -74 11 -62 5.4 -50Z', tone('#FFFDF4', '#E4D2B0', '#A98A5C'), 1.1) +
  shape(
    'M-8 -64C-7 -72 -3 -80 1 -88C4 -78 8 -71 8.4 -64Q0 -58 -8 -64Z',
    tone('#FF7A5A', '#D9261A', '#7A0E0C'),
    0,
  );

export function judge(view: View, motion: Motion): string {
  const { t, reach, hurt, fall } = motion;
  const at = stance(motion);
  const away = view.cos < -0.3;
  // reach is negative while he winds up and positive while he strikes. Split like this, one half
  // stays 0 while the other acts, so both can be added into the same coordinates.
  const [raised, struck] = [Math.max(0, -reach), Math.max(0, reach)];
  const body = trunk(view, at, GOWN);
  // Painted from the cloth outwards, later pieces covering earlier ones. The jade beads on the
  // belt narrow as they turn aside and vanish once facing drops to 0.2, so those at his back do
  // not show through.
  const gown = [
    shape(body.outline(heights(GOWN)), CLERK),
    shape(body.band(10, 3), LACQUER, 0.9) + line(body.round(10.6), GILT, 1.6),
    line(body.wrap('M-34 62L-46 12M34 62L46 12M-12 62L-14 12M12 62L14 12'), '#360A12', 1.3, 0.7),
    shape(body.wrap('M-30 100L30 100L32 76L-32 76Z'), LACQUER, 0.9),
    line(body.wrap('M-26 97L26 97L28 79L-28 79Z'), GILT, 1.2),
    line(body.wrap('M-18 88Q0 98 18 88Q0 78 -18 88M-5 88Q0 92 5 88Q0 84 -5 88'), '#FFE3A0', 1.6),
    shape(body.band(71, 62), LACQUER, 0.9) + line(body.round(70) + body.round(63), GILT, 1),
    ...[-40, -14, 14, 40].map((a) =>
      body.facing(a, 66) > 0.2
        ? oval(body.point(a, 66.5), 4 * body.facing(a, 66), 3.4, tone('#E2FFE9', '#62CFA0', '#1F7A63'), 0.8)
        : '',
    ),
  ].join('');

  // At rest the hand is at (-48, 14, 76). A reach of -1 lifts it to 110, and a reach of 1 brings
  // it to (-38, 38, 68).
  const writing = at(-48 + struck * 10, 14 + struck * 24, 76 + raised * 34 - struck * 8);
  const holding = at(44, 18, 88 + Math.sin(t) * 1.2);
  const arm = (side: number, hand: Point): Layer => [
    view.depth(hand) + 4,
    draped(
      view,
      side,
      [at(side * 20, 0, 102), at(side * 40, 0, 86 + (side < 0 ? raised * 14 : 0)), hand],
      CLERK,
      GOLD,
      38,
    ) + oval(view(hand), 6, 5.6, JADE_SKIN, 1.1),
  ];
  /** The register runs from his hand over the ground; names are its columns, one of them a hole. */
  const edge = (side: number) =>
    [
      [0, 2, 4],
      [3, 5, -26],
      [-3, 8, -54],
      [4, 20, -79],
      [22, 30, -84],
      [40, 26 + Math.sin(t) * 2, -78],
    ].map(([x, front, up], i) =>
      view(
        add(holding, [x + side * (i > 3 ? 6 : 13), front + (i > 3 ? side * -11 : 0), up * (1 - fall * 0.45)]),
      ),
    );
  // Four upper rows reach 13 to either side of the middle; the last two reach 6 and are set 11
  // apart from it front to back, which turns the sheet along the ground. At fall 1 the drop of 84
  // shrinks to about 46.
  const [left, right] = [edge(-1), edge(1)];
  // k goes from 0 at the left edge to 1 at the right. The columns follow the first three points of
  // the edges, so the writing ends above the part on the ground.
  const column = (k: number) =>
    d`M${mix(left[0], right[0], k)}L${mix(left[1], right[1], k)}M${mix(left[1], right[1], k)}L${mix(left[2], right[2], k)}`;
  const roller = (p: Point, q: Point) =>
    line(d`M${p}L${q}`, INK, 9) +
    line(d`M${p}L${q}`, '#8A4F22', 6.4) +
    oval(p, 3.4, 4.6, GOLD, 1) +
    oval(q, 3.4, 4.6, GOLD, 1);
  // The right edge is walked backwards so that the outline closes without crossing itself.
  // toReversed copies: right must keep its order, since the rollers below take its first and last
  // points.
  const register =
    shape(`${spline(left)}${spline(right.toReversed(), 'L')}Z`, PAPER, 1.1) +
    `<path d="${[0.2, 0.4, 0.6, 0.8].map(column).join('')}" fill="none" stroke="#4A2A1C" stroke-width="2" stroke-dasharray="5 2.4"/>` +
    oval(mix(left[2], right[2], 0.62), 4.4, 5.4, '#3A1E14') +
    roller(add(left[0], [-3, 0]), add(right[0], [3, 0])) +
    roller(left[5], right[5]);

  const face = portrait(view, at(0, 4, 126 - fall * 4), 0.14);
  const skull = ball(face, ORIGIN, rings('17 8 8, 12 15 15, 3 17.5 17, -6 16 16, -13 10 11, -16 5 6'));
  /** The wings of his cap are wider than his robe and rock with every word. */
  const wing = (s: number) => {
    // The tilt grows with the distance from the head: a bob of 2 moves the root at 13 by about 0.4
    // and the tip at 84 by 2.4. A strike lifts the wings, a fall lets them droop.
    const bob = Math.sin(t + s) * 2 + struck * 6 - fall * 10;
    const on = (x: number, up: number) => face([s * x, -6, up + (bob * x) / 70]);
    return (
      shape(
        d`M${on(13, 17)}L${on(50, 18)}Q${on(76, 15)} ${on(84, 22)}Q${on(80, 32)} ${on(52, 26)}L${on(13, 22)}Z`,
        LACQUER,
        1.1,
      ) + line(d`M${on(18, 20)}L${on(52, 22)}Q${on(72, 24)} ${on(78, 23)}`, GILT, 1.2)
    );
  };
  // The upper tier starts at 21, just below the lower tier's corners at 22, so the two overlap.
  // The bead sits on the front and is left out from behind.
  const cap =
    shape(
      d`M${face([-17, 0, 9])}L${face([-16, 0, 22])}Q${face([0, 0, 27])} ${face([16, 0, 22])}L${face([17, 0, 9])}Q${face([0, 14, 6])} ${face([-17, 0, 9])}Z`,
      LACQUER,
      1.1,
    ) +
    shape(
      d`M${face([-12, -5, 21])}L${face([-11, -5, 34])}Q${face([0, -5, 41])} ${face([11, -5, 34])}L${face([12, -5, 21])}Q${face([0, 4, 19])} ${face([-12, -5, 21])}Z`,
      LACQUER,
      1.1,
    ) +
    line(d`M${face([-16, 1, 11])}Q${face([0, 15, 8])} ${face([16, 1, 11])}`, GILT, 1.8) +
    (away ? '' : oval(face([0, 11, 15]), 4, 4, tone('#FFFFFF', '#FF9C7C', '#C2261A'), 0.9));
  const beard = (path: string, fill: string) => shape(path, fill, 1.1);
  const looks = away
    ? ''
    : both((s) => glare(skull, s, { hurt: hurt || fall > 0.5, up: -1, white: '#FFF6C8', brow: 2.8 })) +
      oval(face([0, 19, -4]), 3, 2.6, tone('#D6F4E2', '#6FA898'), 0.9) +
      beard(
        d`M${face([-15, 8, -6])}Q${face([-8, 17, -9])} ${face([0, 18, -8.5])}Q${face([8, 17, -9])} ${face([15, 8, -6])}Q${face([17, 12, -24])} ${face([9, 15, -40])}L${face([4, 16, -30])}L${face([0, 17, -50])}L${face([-4, 16, -30])}L${face([-9, 15, -40])}Q${face([-17, 12, -24])} ${face([-15, 8, -6])}Z`,
        LACQUER,
      ) +
      line(d`M${face([-5, 18, -13])}Q${face([0, 19, -11])} ${face([5, 18, -13])}`, '#E8786A', 2.2) +
      both((s) =>
        shape(
          d`M${face([s * 4, 19, -13])}L${face([s * 5.6, 19, -7.6])}L${face([s * 7, 18, -13])}Z`,
          '#FFFDF0',
          0.6,
        ),
      );

  // Parts are side, front and up: nearly upright at rest, tipped back in the wind-up, forward and
  // low in the strike. hurt wins over reach, and a fall beyond 0.3 replaces this with an almost
  // level direction.
  const aim = hurt || reach === 0 ? [-0.26, -0.1, 1] : reach < 0 ? [-0.6, -0.5, 0.66] : [0.3, 0.9, 0.12];
  const stroke =
    reach > 0.5
      ? shape(
          tube(
            [at(-76, 0, 128), at(-50, 44, 120), at(-6, 66, 92), at(34, 60, 56), at(50, 50, 40)].map(view),
            [1, 6, 9, 6, 0.6],
          ),
          tone('#FF7A5A', '#D9261A', '#7A0E0C'),
          0,
          0.92,
        )
      : '';
  // The brush gets 3 and its arm 4 on top of the same depth, so the fingers close over the shaft.
  // The register gets 12 against the other arm's 4 and covers that hand.
  return (
    shadow(60) +
    stack([
      [0, gown],
      arm(-1, writing),
      [view.depth(writing) + 3, wield(view, writing, fall > 0.3 ? [0.9, 0.5, 0.12] : aim, BRUSH)],
      arm(1, holding),
      [view.depth(holding) + 12, register],
      [
        view.cos > -0.3 ? 16 : 8,
        both(wing) +
          shape(skull.outline([17, 12, 3, -6, -13, -16]), away ? LACQUER : JADE_SKIN) +
          looks +
          cap,
      ],
      [90, stroke],
    ])
  );
}
