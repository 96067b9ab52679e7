/** A wolf of the valley: shoulders higher than its back, a mane that bristles, and jaws that are never shut. */
import { add, both, d, INK, type Layer, line, merge, mix, oval, shape, stack, tone, tube } from '../../pen';
import { heights, rings, type View } from '../space';
import { ball, claws, glare, type Motion, ORIGIN, portrait } from './common';

/**
 * The first three hold gradients from tone, while eyes is a plain colour that replaces the white
 * of the glare.
 */
interface Coat {
  readonly fur: string;
  readonly dark: string;
  readonly pale: string;
  readonly eyes: string;
}
const GREY: Coat = {
  fur: tone('#B9C2D2', '#6C778E', '#333A4E'),
  dark: tone('#5E687E', '#343B50', '#171B28'),
  pale: tone('#F4F6FA', '#CBD2DE', '#8A93A6'),
  eyes: '#FFD23A',
};
const SILVER: Coat = {
  fur: tone('#FFFFFF', '#C9D2E6', '#6E7C9E'),
  dark: tone('#7FA8E8', '#3A5A9C', '#1A2A58'),
  pale: tone('#FFFFFF', '#F2F6FF', '#B4C0D8'),
  eyes: '#FF5A4A',
};
const HEAD = rings('12 5 5, 8 11 11, 2 13.4 13, -4 12.4 12, -9 7 7');

/**
 * Takes the coat first and gives back the drawing function, so the wolves share shape and movement
 * and differ in colour alone.
 */
const drawn =
  ({ fur, dark, pale, eyes }: Coat) =>
  (view: View, { t, pace, reach, hurt, fall }: Motion): string => {
    const away = view.cos < -0.3;
    // Walking uses the size of the sine, so the body rises twice in a full turn of t and does not
    // dip below its rest. Standing, it breathes 0.8 up and down.
    const bob = pace ? Math.abs(Math.sin(t)) * 2.4 : Math.sin(t) * 0.8;
    // Crouching counts for 0.4 of a leap. At reach 1 a shoulder 14 to the front rises 10.4 and
    // moves 11.2 forward, while hips at -21 rise 1.3 and move 3; at reach -1 the shoulder sinks
    // about 4.2.
    const spring = reach > 0 ? reach : reach * 0.4;
    /** In a leap the shoulders rise, before it they sink. */
    const at = (side: number, front: number, up: number) => [
      side,
      front + (reach * 14 * (front + 34)) / 60,
      Math.max(up * 0.3, up * (1 - fall * 0.42) + bob + spring * (front + 26) * 0.26),
    ];
    // Phases 0.4 and 3.5 are nearly half a turn apart, and legs diagonally opposite share one,
    // which makes the gait a trot. The hip end follows the body, and its depth places the whole
    // leg among the layers.
    const leg = (side: number, front: number, phase: number): Layer => {
      const paw = front > 0 ? Math.max(0, reach) * 15 : 0;
      // The foot does not pass through at, so it keeps to the ground while the body bobs. As t
      // grows, the paw is lifted, up to 7, just while the cosine carries it forward; in a leap the
      // forepaws go 15 further out and up.
      const foot = [
        side * (8.4 + fall * 9),
        front + pace * Math.cos(t + phase) * 12 + reach * 7 + fall * 6 + paw,
        3 + paw + pace * Math.max(0, -Math.sin(t + phase)) * 7,
      ];
      const top = at(side * 7.4, front, 27);
      // The joint lies 55 percent of the way down, pushed 5 back on a hind leg and 2 forward on a
      // foreleg, so the two pairs bend differently.
      const knee = add(mix(top, foot, 0.55), [0, front < 0 ? -5 : 2, 0]);
      const [a, b, c] = [top, knee, foot].map(view);
      const toe = view(add(foot, [0, 4.4, -1]));
      return [
        view.depth(top),
        shape(tube([a, b, c], front < 0 ? [9, 5, 3.6] : [7.6, 5, 3.8]), fur) +
          shape(tube([mix(b, c, 0.7), c, toe], [4.2, 4.2, 3.6]), pale, 0.9) +
          line(d`M${add(toe, [-1.4, 0])}l0 2.4M${add(toe, [1.6, 0])}l0 2.4`, INK, 1),
      ];
    };
    const sway = Math.sin(t) * 3;
    const brush = [at(0, -24, 33), at(sway, -37, 30), at(sway * 2, -47, 21), at(sway * 2.4, -55, 23)].map(
      view,
    );
    const tail =
      shape(tube(brush, [4.4, 7.6, 7.4, 1]), fur) +
      shape(tube([mix(brush[1], brush[2], 0.8), brush[2], brush[3]], [7, 6.8, 1]), dark, 0.9);
    const body = tube([at(0, -21, 30), at(0, -4, 29), at(0, 14, 34)].map(view), [12, 11, 15]);
    const belly = tube([at(0, -12, 21), at(0, 2, 20), at(0, 12, 22)].map(view), [3, 4, 5]);
    /** Tufts along the back and around the neck. */
    const tuft = (side: number, front: number, up: number, long: number) => {
      // Root and tip both go through at, so the fur leaps and sinks with the body. A tuft of
      // length 12 ends 9.6 further back and about 7.4 higher, with its sideways distance
      // multiplied by 1.7.
      const root = view(at(side, front, up));
      return tube([root, view(at(side * 1.7, front - long * 0.8, up + long * 0.62))], [5.4, 0.5]);
    };
    // Towards the neck the tufts start higher, from 38 to 44.4, and grow longer, from 11 to 16.6.
    const ridge = [-16, -9, -2, 5, 12].map((front, i) => tuft(0, front, 38 + i * 1.6, 11 + i * 1.4));
    const ruff = [
      [-13, 16, 30],
      [-12, 14, 40],
      [-6, 14, 48],
      [0, 14, 50],
      [6, 14, 48],
      [12, 14, 40],
      [13, 16, 30],
    ].map(([side, front, up]) => tuft(side, front, up, 12));

    const face = portrait(view, at(0, 27, 45 - fall * 6), 0.3);
    const head = ball(face, ORIGIN, HEAD);
    const ear = (side: number) =>
      shape(
        d`M${face([side * 3.4, -1, 9])}L${face([side * 12, -2, 5])}L${face([side * 12.6, -7, 23])}Z`,
        fur,
      ) +
      (away
        ? ''
        : shape(
            d`M${face([side * 6, 0, 9])}L${face([side * 10.6, -1, 7])}L${face([side * 11.4, -5, 18])}Z`,
            dark,
            0,
          ));
    // The value at rest is 5 and not 0, which keeps the mouth open. The jaw's tip then hangs at
    // -11.5, and at -14.3 in a blow, while the gullet moves far less and so fills the gap.
    const gape = reach > 0 ? 9 : 5;
    const jaw = shape(tube([face([0, 7, -7]), face([0, 18, -8 - gape * 0.7])], [5, 3]), pale, 0.9);
    const gullet = shape(tube([face([0, 9, -6]), face([0, 18, -7 - gape * 0.2])], [5, 3]), '#6A1220', 0);
    const snout = shape(tube([face([0, 6, -1]), face([0, 15, -3]), face([0, 23, -4.6])], [7.4, 5.6, 4]), fur);
    const fang = (side: number) =>
      shape(
        d`M${face([side * 4, 19, -6])}L${face([side * 3.2, 20, -12.4])}L${face([side * 1.4, 22, -6.6])}Z`,
        '#FFFDF4',
        0.6,
      );
    const looks = [
      shape(
        head.wrap(
          'M-80 -2L-62 -12L-54 -5L-40 -13L-30 -4Q0 1 30 -4L40 -13L54 -5L62 -12L80 -2Q40 4 0 2Q-40 4 -80 -2Z',
        ),
        pale,
        0,
      ),
      jaw + gullet + snout,
      both(fang),
      oval(face([0, 26, -2.6]), 2.6, 2.1, INK),
      both((side) => glare(head, side, { hurt, up: 2.4, white: eyes, brow: 2.2 })),
      line(head.wrap('M-22 9L-37 -5'), '#F4D6D0', 1.5),
    ].join('');
    // Mane and head take their depth from points ahead of the body, so they come before it from
    // the front and behind it from the back. The small additions settle near ties. The claws need
    // reach at exactly 1, so a half-finished leap shows none.
    return stack([
      [view.depth([0, -40]), tail],
      leg(-1, -20, 0.4),
      leg(1, -20, 3.5),
      leg(-1, 14, 3.5),
      leg(1, 14, 0.4),
      [0, merge(ridge, dark, 0.9) + shape(body, fur) + shape(belly, pale, 0)],
      [view.depth([0, 16]) + 1, merge(ruff, away ? dark : fur, 0.9)],
      [view.depth([0, 32]) + 4, both(ear) + shape(head.outline(heights(HEAD)), fur) + (away ? '' : looks)],
      [70, reach === 1 && !away ? claws(view, [0, 58, 40], 18) : ''],
    ]);
  };

export const wolf = drawn(GREY);
/** Whom the others follow. */
export const wolfKing = drawn(SILVER);
