/** The vermilion bird of the south: where it beats its wings it is summer. */
import {
  add,
  both,
  d,
  flip,
  glow,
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
import { GOLD, shadow } from '../materials';
import { ball, glare, type Motion, ORIGIN, portrait } from '../monsters/common';
import { heights, RAD, rings, type View } from '../space';
import { flame, stance, trunk } from './common';

const CRIMSON = tone('#FF9A6A', '#E0331E', '#7A0E14');
const AMBER = tone('#FFF3A8', '#FFB02E', '#D8541A');
const GLOW = tone('#FFFDE0', '#FFE07A', '#F08A2A');
/**
 * Each triple is a height followed by the half-width and half-depth of the body there, listed from
 * the top down.
 */
const BODY = rings('104 7 7, 98 12 12, 86 17 16, 72 17 16, 58 12 12, 48 5 6');
const HEAD = rings('11 3 3, 8 8 8, 2 11 10.6, -5 10 10, -10 5 5');

export function phoenix(view: View, motion: Motion): string {
  const { t, reach, hurt, fall } = motion;
  const at = stance(motion);
  // From behind, the face, the chest patch and the storm are left out and the layer keys at the
  // end change, so all of them hang on this one test.
  const away = view.cos < -0.3;
  // A negative reach lifts the wings by up to 10 and a positive one presses them down by up to 14,
  // on top of the idle beat of 7 either way; falling drops them by 26. At t = 0 with reach 1 the
  // beat is -14.
  const beat = Math.sin(t) * 7 + Math.max(0, -reach) * 10 - Math.max(0, reach) * 14 - fall * 26;
  /** Nine long feathers from the wrist to the shoulder, and the short ones that cover their roots. */
  const wing = (s: number): Layer => {
    const arm = [
      [s * 11, -3, 92],
      [s * 33, -9 + reach * 8, 98 + beat * 0.5],
      [s * 55, -12 + reach * 16, 104 + beat],
    ];
    // k runs from the wrist at 0 over the elbow at 0.5 to the shoulder at 1. Both halves give
    // arm[1] at the middle, so the feather roots follow the bent arm without a gap.
    const along = (k: number) => (k < 0.5 ? mix(arm[2], arm[1], k * 2) : mix(arm[1], arm[0], k * 2 - 1));
    const quill = (k: number, long: number, wide: number, fill: string) => {
      // The feathers fan out from 66 degrees at the wrist to -62 at the shoulder. With nine of
      // them k grows by 1/8, which makes 16 degrees between neighbours.
      const a = (66 - k * 128 + beat * 0.8) * RAD;
      const root = along(k);
      const reachOf = (r: number) =>
        at(...add(root, [s * Math.cos(a) * r, -r * 0.12 + Math.max(0, reach) * r * 0.3, Math.sin(a) * r]));
      return shape(
        tube([at(...root), reachOf(long * 0.6), reachOf(long)].map(view), [wide * 0.5, wide, 0.8]),
        fill,
        1,
      );
    };
    // The division by n - 1 puts a feather on both ends of the arm, so n must be at least 2. The
    // first row shrinks from 60 at the wrist to 46 at the shoulder.
    const row = (n: number, long: number, shrink: number, wide: number, fill: string) =>
      Array.from({ length: n }, (_, i) => quill(i / (n - 1), long - shrink * (i / (n - 1)), wide, fill)).join(
        '',
      );
    // The longest row is painted first, so each shorter row covers the roots of the one before,
    // and the arm covers the last roots.
    return [
      view.depth([s * 30, -12]) - 6,
      row(9, 60, 14, 6.4, CRIMSON) +
        row(8, 38, 8, 5.4, AMBER) +
        row(7, 19, 2, 4.6, GLOW) +
        shape(
          tube(
            arm.map((p) => view(at(...p))),
            [6, 5.4, 4.6],
          ),
          CRIMSON,
          1,
        ),
    ];
  };
  /** Its train trails to the ground; an eye looks from the end of each feather. */
  const train = [-2, 2, -1, 1, 0].map((i) => {
    // The offset i puts each feather at another phase. The sway counts 0, 0.4, 1 and 1.6 times
    // along the path, so the root stays fixed and the tip swings widest.
    const sway = Math.sin(t + i) * 4;
    const path = [
      at(i * 3, -10, 56),
      at(i * 13 + sway * 0.4, -22, 38),
      at(i * 25 + sway, -34, 21 - Math.abs(i) * 2),
      at(i * 34 + sway * 1.6, -38, 13 + Math.abs(i) * 3),
    ].map(view);
    const [x, y] = path[3];
    return (
      shape(tube(path, [4.4, 5, 4.4, 2]), CRIMSON, 1) +
      line(spline(path), '#FFD75A', 1.4) +
      oval([x, y], 8.4, 7.6, AMBER, 1) +
      oval([x, y], 5, 4.6, tone('#BFF0FF', '#3AA8D8', '#1A4A8C'), 0.7) +
      oval([x - 1, y - 1], 1.8, 1.7, '#fff')
    );
  });
  const body = trunk(view, at, BODY);
  // Wrapped paths give degrees around the body, then height. The arcs are 24 degrees wide, as wide
  // as their spacing, and odd rows shift by 12 so that each scale sits below a joint.
  const scales = [92, 84, 76, 68, 60]
    .flatMap((up, row) =>
      [-60, -36, -12, 12, 36, 60].map((a) =>
        body.wrap(
          `M${a - 12 + (row % 2) * 12} ${up + 2}Q${a + (row % 2) * 12} ${up - 8} ${a + 12 + (row % 2) * 12} ${up + 2}`,
        ),
      ),
    )
    .join('');
  const talon = (s: number) => {
    const [a, b] = [
      at(s * 8, 3, 54),
      at(s * 9, 11 + Math.max(0, reach) * 20, 35 + Math.max(0, reach) * 10),
    ].map(view);
    // The lower-case l draws the claws in screen units from the foot, so they keep their size
    // however the figure is turned.
    const claw = (x: number) => d`M${b}l${x} 7`;
    return (
      line(d`M${a}L${b}`, INK, 7) +
      line(d`M${a}L${b}`, '#F0B646', 4.4) +
      line(claw(-5) + claw(0) + claw(5), INK, 4.6) +
      line(claw(-5) + claw(0) + claw(5), '#FFE29A', 2.4)
    );
  };

  const skull: Point = at(0, 15 + Math.max(0, reach) * 8, 126 - fall * 8);
  const neck = tube([at(0, 4, 94), at(0, 9, 110), skull].map(view), [11, 8, 8]);
  // From here on the crest, beak and eyes are given relative to the head's centre, so they follow
  // when the head lunges or sinks.
  const face = portrait(view, skull, 0.2);
  const head = ball(face, ORIGIN, HEAD);
  const crest = [-1, 1, 0].map((k) => {
    const path = [face([k * 2, -1, 9]), face([k * 8, -6, 22]), face([k * 15, -13, 30 + Math.sin(t + k) * 2])];
    return (
      line(spline(path), INK, 4.4) +
      line(spline(path), '#FFB43A', 2.4) +
      oval(path[2], 4.6, 4.6, k ? '#FF6A3A' : '#FFE07A', 0.9)
    );
  });
  const beak =
    shape(tube([face([0, 9, -1]), face([0, 17, -2]), face([0, 22, -7])], [4.6, 3.6, 0.8]), GOLD, 1) +
    shape(tube([face([0, 9, -5]), face([0, 15, -7])], [2.8, 1]), tone('#F0B646', '#A5611B'), 0.8);
  const looks =
    both((s) => shape(head.wrap(flip('M10 1L52 8L74 2L50 -4Z', s)), '#FFE07A', 0.7)) +
    both((s) =>
      glare(head, s, { hurt: hurt || fall > 0.5, up: 1, white: '#FFFDE0', pupil: '#C22A1A', brow: 2 }),
    );
  // The flames use view without the stance, so they stay on the ground while the body moves. Their
  // heights range from 15 to 29.
  const fires =
    fall > 0.8
      ? ''
      : [-46, -26, 24, 44]
          .map((x, i) =>
            flame(
              view([x, 4, 4]),
              5,
              22 + Math.sin(t * 2 + i * 2) * 7,
              Math.sin(t + i) * 4,
              i % 2 ? '#FFB43A' : '#FF6A2A',
            ),
          )
          .join('');
  // Three streaks start 40 apart at wing height and close to 20 apart near the ground, well in
  // front of the body.
  const storm =
    reach > 0.5 && !away
      ? [-1, 0, 1]
          .map((k) =>
            shape(
              tube([at(k * 40, 40, 104), at(k * 30, 66, 70), at(k * 20, 78, 34)].map(view), [1, 7, 1]),
              tone('#FFF6B8', '#FFB02E', '#F0502A'),
              0,
              0.85,
            ),
          )
          .join('')
      : '';
  // Shadow, glow and flames come before the stack and so lie behind the whole bird. Within it a
  // higher key is nearer: the train moves from -60 to 50 and the head from 12 to -8 when the back
  // is shown.
  return (
    shadow(52) +
    oval(view(ORIGIN), 66, 26, glow('#FFF0A8', '#FF9A3A', '#D8301A'), 0, 0.6) +
    fires +
    stack([
      [away ? 50 : -60, train.join('')],
      wing(-1),
      wing(1),
      [
        0,
        both(talon) +
          shape(body.outline(heights(BODY)), CRIMSON) +
          (away ? '' : shape(body.wrap('M-40 98Q0 106 40 98Q44 70 0 52Q-44 70 -40 98Z'), AMBER, 0.9)) +
          line(scales, away ? '#7A0E14' : '#D8541A', 1.2, 0.8),
      ],
      [
        away ? -8 : 12,
        crest.join('') +
          shape(neck, CRIMSON) +
          shape(head.outline(heights(HEAD)), CRIMSON) +
          (away ? '' : looks + beak),
      ],
      [90, storm],
    ])
  );
}
