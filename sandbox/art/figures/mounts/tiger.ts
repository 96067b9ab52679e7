/** Tigers: a white one to ride, and a wild one with red eyes. */

import { add, both, d, flip, INK, line, mix, oval, type Point, shape, tone, tube } from '../../pen';
import { GILT, GOLD } from '../materials';
import { ball, ORIGIN, portrait } from '../monsters/common';
import { heights, rings, type Surface, type View } from '../space';
import { end, gait, hoops, leg, legs, type Mount, order, saddle } from './gait';

interface Coat {
  readonly fur: string;
  /** Of the legs behind. */
  readonly shade: string;
  readonly stripe: string;
  readonly eyes: string;
}
const WHITE: Coat = {
  fur: tone('#FFFFFF', '#EEF0F4', '#A9B4C8'),
  shade: tone('#CBD2DE', '#8C97AE'),
  stripe: '#2C3146',
  eyes: '#8FE3FF',
};
const RED: Coat = {
  fur: tone('#FFC26A', '#EC7E2C', '#A03E16'),
  shade: tone('#C4662A', '#6E2A12'),
  stripe: '#3A1612',
  eyes: '#FF4A3A',
};
/**
 * The same rings shape the surface that carries the face and the outline of the skull, so the
 * markings fit the head only while both use them.
 */
const CAT = rings('16 2 2, 14 9 8, 9 15.5 13, 2 18.5 15, -6 18.5 14, -11 13 12, -14.5 6 7');

/**
 * Takes a coat first and returns the drawing function, so both tigers share one build. Without a
 * rider the cloth and torque go, and the calm mouth gives way to a roar and frowning lines.
 */
const drawn =
  ({ fur, shade, stripe, eyes }: Coat) =>
  (view: View, frame: number, running: boolean, isRidden = true): Mount => {
    const g = gait(view, frame, running);
    const { at, t, pace } = g;
    const paw = (sole: Point, v: View) => {
      const toe = v(add(sole, [0, 4, -1.4]));
      return (
        shape(tube([v(add(sole, [0, -1, 0])), toe], [5, 4.9]), fur, 1) +
        line(d`M${add(toe, [-1.6, 0.6])}v2.6M${add(toe, [1.8, 0.6])}v2.6`, INK, 0.9)
      );
    };
    const limb = (side: number, front: number, phase: number) =>
      leg(view, g, [side, front, 31], phase, [11, 7.4, 5.4], fur, paw);
    const [far, near] = legs(
      [limb(-7, -25, 0.6), limb(7, -25, 0), limb(-7, 22, 3.4), limb(7, 22, 2.8)],
      shade,
    );
    // The tail swings out to one side, up to 24, so it is not wholly hidden by the trunk from the
    // front. Running shifts only its last two points.
    const whip = [
      at(0, -33, 41),
      at(9, -45, 35),
      at(20, -54 - pace * 4, 43),
      at(24, -57 - pace * 5, 60 + Math.sin(t) * 3),
    ];
    // The whole part of k picks a piece of the tail and the rest the place along it: 1.7 is seven
    // tenths of the way from point 1 to point 2. k must stay below 3, as there are four points.
    const rim = [0.5, 1.1, 1.7, 2.3]
      .map((k) => {
        const [p, q] = [mix(whip[Math.floor(k)], whip[Math.floor(k) + 1], k % 1), whip[Math.floor(k) + 1]];
        // If two points fall together on the screen the length is 0, and the 1 avoids a division
        // by zero.
        const n = Math.hypot(q[0] - p[0], q[1] - p[1]) || 1;
        // Turning the direction by a right angle gives a band across the tail, 3.4 to each side
        // and so within its radius of 4.
        const [nx, ny] = [((p[1] - q[1]) / n) * 3.4, ((q[0] - p[0]) / n) * 3.4];
        return d`M${add(p, [nx, ny])}L${add(p, [-nx, -ny])}`;
      })
      .join('');
    const tail =
      shape(tube(whip, [4, 4, 4, 4.2]), fur) + line(rim, stripe, 2.6) + oval(whip[3], 4, 4.4, stripe);
    const stripes = line(hoops(view, at, [-30, -23, -16, 14, 21], 37, 14.4, [8, 80]), stripe, 2.4);
    const face = portrait(view, g.body(0, 37, 49), 0.2);
    const head = ball(face, ORIGIN, CAT);
    const away = view.cos < -0.3;
    const ear = (s: number) =>
      oval(face([s * 14, -1, 12]), 5.2, 5.4, fur, 1.1) +
      (away ? '' : oval(face([s * 14, 0, 11.6]), 2.8, 3, '#E8A0A8'));
    // An eye turned too far away is dropped. Before that the pupil narrows with the turn, so it
    // does not look pasted on at the edge of the head.
    const eye = (s: number) => {
      const wide = head.facing(30 * s);
      if (wide < 0.15) return '';
      const on = (path: string) => head.wrap(flip(path, s));
      return (
        shape(on('M15 0Q28 6 44 5Q42 -3 28 -3.6Q18 -3 15 0Z'), eyes, 0.8) +
        oval(head.point(30 * s, 0.8), 1.5 * wide, 2.5, INK) +
        line(on('M12 1.2Q26 8 47 7'), INK, 1.7)
      );
    };
    // Markings are placed by the angle around the head: 0 is the middle of the face and 180 the
    // back, so each view draws its own set.
    const looks = away
      ? line(head.wrap('M180 13L180 4M162 11L165 3M198 11L195 3'), stripe, 2.2)
      : [
          shape(head.wrap('M-30 -3Q0 1 30 -3Q40 -8 26 -12Q0 -15 -26 -12Q-40 -8 -30 -3Z'), '#fff', 0.8),
          shape(head.wrap('M-8 -2L8 -2L0 -6Z'), '#D9606E', 0.8),
          isRidden
            ? line(head.wrap('M0 -6L0 -8.5M-14 -8Q-7 -11.5 0 -8.5Q7 -11.5 14 -8'), INK, 1.2)
            : roar(head),
          line(head.wrap('M-9 13L9 13M-11 10L11 10M0 14.5L0 7'), stripe, 1.9),
          line(head.wrap('M82 3L60 2M82 -3L62 -3M-82 3L-60 2M-82 -3L-62 -3'), stripe, 2.2),
          both(eye),
          isRidden ? '' : line(head.wrap('M8 -1Q24 8 50 11M-8 -1Q-24 8 -50 11'), INK, 3),
        ].join('');
    const torque =
      shape(tube([at(-10, 31, 35), at(0, 35, 29), at(10, 31, 35)], [2.4, 3, 2.4]), GOLD, 1) +
      oval(at(0, 37, 29), 3, 3.2, '#E2412A', 0.9);
    const neck = shape(tube([at(0, 22, 40), at(0, 33, 47)], [14, 13]), fur);
    // The ears come before the skull, whose outline hides their roots.
    const skull = both(ear) + shape(head.outline(heights(CAT)), fur) + looks;
    // There is no maned flag, so in a side view the head stays behind the rider and nothing is
    // drawn over him.
    return order(view, {
      tail,
      far,
      near,
      trunk: shape(tube([at(0, -26, 37), at(0, 0, 35.5), at(0, 22, 38)], [14.6, 13, 15]), fur) + stripes,
      cloth: isRidden ? saddle(view, at, 36, 13.6, tone('#5DA2E0', '#2A62A8', '#143462'), GILT, 11) : '',
      breast: end(at, 22, 38, 15, fur),
      rump:
        end(at, -26, 37, 14.6, fur) +
        line(
          hoops(view, at, [-26], 37, 13, [18, 70]) + hoops(view, at, [-28], 31, 12, [30, 80]),
          stripe,
          2.4,
        ),
      fore: away ? skull + neck : neck + (isRidden ? torque : '') + skull,
    });
  };

export const tiger = drawn(WHITE);
export const redTiger = drawn(RED);

/**
 * Defined after its user, which works because it is called only when a tiger is drawn, not while
 * the constants above are set up. The dark mouth goes first, then the tongue, then the teeth over
 * both.
 */
const roar = (head: Surface) =>
  shape(head.wrap('M-20 -6.4Q0 -4.6 20 -6.4Q17 -14.4 0 -14.4Q-17 -14.4 -20 -6.4Z'), '#5A0D1C', 1) +
  shape(head.wrap('M-9 -12.6Q0 -10.4 9 -12.6Q6 -14.4 0 -14.4Q-6 -14.4 -9 -12.6Z'), '#E8707E', 0) +
  shape(head.wrap('M-17 -6.4L-13 -11.6L-9 -5.8ZM17 -6.4L13 -11.6L9 -5.8Z'), '#fff', 0.6) +
  shape(head.wrap('M-13 -14L-11 -10.4L-8 -14.3ZM13 -14L11 -10.4L8 -14.3Z'), '#fff', 0.5);
