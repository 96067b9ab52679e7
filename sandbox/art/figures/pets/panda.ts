/** A red panda with a ringed tail. */

import { add, both, d, INK, type Layer, line, mix, oval, shape, stack, tone, tube } from '../../pen';
import { shadow } from '../materials';
import { ball, type Motion, ORIGIN, portrait } from '../monsters/common';
import { heights, rings, type View } from '../space';
import { bead } from './common';

const RUST = tone('#FFB070', '#DB602A', '#8A2A14');
const SOCK = '#40201C';
const PANDA = rings('12 3 3, 10 10 9, 4 15 13, -2 16 13, -7 12 10, -10 5 5');
export function panda(view: View, { t, pace }: Motion): string {
  const away = view.cos < -0.3;
  // Walking bounces up to 1.6, twice in a cycle because of the absolute value; standing sways by
  // 0.5. The soles skip this bob and stay on the ground.
  const bob = pace ? Math.abs(Math.sin(t)) * 1.6 : Math.sin(t) * 0.5;
  const at = (s: number, f: number, u: number) => view([s, f, u + bob]);
  const leg = (s: number, f: number, phase: number): Layer => {
    // The sole is lifted only while minus sine is positive, which is just when the cosine carries
    // it forward. Phases 0.4 and 3.5 are about half a cycle apart, so diagonal legs step together.
    const sole = view([
      s * 1.1,
      f + pace * Math.cos(t + phase) * 6,
      3 + pace * Math.max(0, -Math.sin(t + phase)) * 4,
    ]);
    // Depth comes from where the leg stands, not from the moving sole, so layers do not swap in
    // mid-step.
    return [view.depth([s, f]), shape(tube([at(s, f, 13), sole], [5, 4]), SOCK)];
  };
  const whip = [at(0, -15, 16), at(4, -27, 18), at(10, -33, 31), at(8 + Math.sin(t) * 2, -28, 45)];
  const fat = [5, 8, 8.6, 3];
  const tail =
    shape(tube(whip, fat), RUST) +
    [0.7, 1.25, 1.8, 2.35]
      .map((k) => {
        // The whole part of k picks a piece of the tail and the rest a place on it: 1.25 lies a
        // quarter of the way from whip[1] to whip[2], where r is (8 * 0.75 + 8.6 * 0.25) * 0.82,
        // about 6.7.
        const [p, q] = [mix(whip[Math.floor(k)], whip[Math.floor(k) + 1], k % 1), whip[Math.floor(k) + 1]];
        // Falls back to 1 when both points coincide, which avoids dividing by zero.
        const n = Math.hypot(q[0] - p[0], q[1] - p[1]) || 1;
        const r = (fat[Math.floor(k)] * (1 - (k % 1)) + fat[Math.floor(k) + 1] * (k % 1)) * 0.82;
        const side = [((p[1] - q[1]) / n) * r, ((q[0] - p[0]) / n) * r];
        // Mixing by -1 goes as far past p on the other side, so the ring crosses the whole tail.
        return line(d`M${add(p, side)}L${mix(p, add(p, side), -1)}`, '#FFE3B8', 3);
      })
      .join('');
  const face = portrait(view, [0, 17, 28 + bob], 0.22);
  const head = ball(face, ORIGIN, PANDA);
  const ear = (s: number) =>
    shape(
      d`M${face([s * 5, 0, 10])}Q${face([s * 12, 0, 20])} ${face([s * 16, 0, 17])}Q${face([s * 18, 0, 9])} ${face([s * 13, 0, 4])}Z`,
      away ? RUST : '#FFF3DE',
      1.1,
    ) + (away ? '' : oval(face([s * 12.6, 1, 11.4]), 2.4, 3, SOCK));
  const looks = away
    ? ''
    : [
        both((s) =>
          shape(
            head.wrap(s > 0 ? 'M14 6Q30 11 42 5Q34 3 26 4Z' : 'M-14 6Q-30 11 -42 5Q-34 3 -26 4Z'),
            '#FFF3DE',
            0,
          ),
        ),
        both((s) =>
          shape(
            head.wrap(s > 0 ? 'M34 -1Q60 3 78 -3Q60 -9 36 -7Z' : 'M-34 -1Q-60 3 -78 -3Q-60 -9 -36 -7Z'),
            '#FFF3DE',
            0,
          ),
        ),
        shape(head.wrap('M-20 -1Q0 3 20 -1Q22 -8 0 -9.4Q-22 -8 -20 -1Z'), '#FFF3DE', 0.7),
        shape(head.wrap('M-8 0L8 0L0 -3.4Z'), INK, 0),
        line(head.wrap('M0 -3L0 -5M-9 -5Q-4 -7 0 -5Q4 -7 9 -5'), INK, 1),
        both((s) => bead(head, s, 1.8, 2.5)),
      ].join('');
  const scarf =
    shape(
      tube([at(-8, 12, 19), at(0, 18, 15), at(8, 12, 19)], [2.6, 3, 2.6]),
      tone('#7FD8FF', '#2A7FC8', '#16457E'),
      0.9,
    ) + shape(d`M${at(3, 18, 15)}L${at(9, 18, 4)}L${at(3, 18, 6)}Z`, '#2A7FC8', 0.9);
  // The trunk sits at depth 0. The extra 4 pushes the tail farther back or nearer and the head
  // likewise, so that neither ties with the legs.
  return (
    shadow(21) +
    stack([
      [view.depth([0, -30]) - 4, tail],
      leg(-6, -11, 0.4),
      leg(6, -11, 3.5),
      leg(-6, 9, 3.5),
      leg(6, 9, 0.4),
      [0, shape(tube([at(0, -11, 16), at(0, 10, 16)], [10, 9.4]), RUST)],
      [
        view.depth([0, 20]) + 4,
        (away ? '' : scarf) + both(ear) + shape(head.outline(heights(PANDA)), RUST) + looks,
      ],
    ])
  );
}
