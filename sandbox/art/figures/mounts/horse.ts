/** A bay horse. */

import { both, d, INK, line, merge, oval, shape, tone, tube } from '../../pen';
import type { View } from '../space';
import { end, gait, hoof, leg, legs, type Mount, order, saddle } from './gait';

const BAY = tone('#E0A066', '#A8622F', '#5E3018');
const MANE = tone('#5A3A2C', '#33201A', '#1C110E');

/**
 * Builds the parts and leaves their layering to the shared order, which needs the head and mane as
 * one string.
 */
export function horse(view: View, frame: number, running: boolean): Mount {
  const g = gait(view, frame, running);
  const { at, t, pace } = g;
  const limb = (side: number, front: number, phase: number) =>
    leg(view, g, [side, front, 29], phase, [7, 4, 2.9], BAY, hoof('#3A2620'));
  // The front legs run 2.8 radians ahead of the hind ones, close to half a cycle, and the two legs
  // of a pair differ by 0.6, so each pair lands nearly together.
  const [far, near] = legs(
    [limb(-5, -17, 0.6), limb(5, -17, 0), limb(-5, 16, 3.4), limb(5, 16, 2.8)],
    tone('#9A6238', '#5A321C'),
  );
  const neck = tube([at(0, 17, 36), at(0, 25, 49), at(0, 29, 60)], [9.5, 7, 5.8]);
  const face = tube([at(0, 28, 60), at(0, 36, 56), at(0, 43.5, 49)], [6.6, 5.4, 4.2]);
  const ears = both((s) =>
    shape(d`M${at(s * 1.6, 27, 65)}L${at(s * 4.2, 24.5, 74)}L${at(s * 5.4, 26, 64)}Z`, BAY, 1),
  );
  const hair = shape(
    tube([at(0, 28, 69), at(0, 20, 62), at(0, 13, 51), at(0, 9, 43)], [2.4, 4.6, 4.8, 2]),
    MANE,
  );
  const tuft = shape(
    d`M${at(-2.6, 29, 67)}Q${at(0, 37, 66)} ${at(0.6, 37, 58)}Q${at(3, 33, 62)} ${at(2.8, 29, 67)}Z`,
    MANE,
    0.8,
  );
  // Running keeps this between -10 and -6: at -8 the third tail point moves from front -35, up 22
  // to front -43, up 30. Standing, t is a multiple of half a turn, so the sine vanishes and the
  // tail hangs still.
  const blown = (Math.sin(t) * 2 - pace * 8) * (Math.abs(view.cos) > 0.9 ? 0.3 : 1);
  const tail = shape(
    tube(
      [
        at(0, -26, 37),
        at(0, -33 + blown * 0.4, 34),
        at(0, -35 + blown, 22 - blown),
        at(0, -33 + blown * 1.6, 9 - blown * 1.4),
      ],
      [2.6, 4.6, 5, 1],
    ),
    MANE,
  );
  const looks = [-1, 1]
    .filter((s) => view.depth([s, 0.35]) > -0.5)
    .map((s) => {
      const [x, y] = at(s * 4.8, 33.5, 59.5);
      return (
        oval([x, y], 1.7, 2.3, INK) +
        oval([x - 0.5, y - 0.9], 0.7, 0.8, '#fff') +
        oval(at(s * 2.4, 46, 49.5), 0.9, 1, INK)
      );
    })
    .join('');
  const blaze = view.cos > -0.2 ? line(d`M${at(0, 36.5, 63)}L${at(0, 44, 54)}`, '#FFF3DE', 3) : '';
  const rope = line(d`M${at(-4.6, 40, 50)}L${at(0, 44, 57)}L${at(4.6, 40, 50)}`, '#F3E6C8', 1.4);
  // Later strings cover earlier ones, so the rope lies over the muzzle and the eyes come last.
  const head =
    merge([neck, face], BAY) +
    ears +
    tuft +
    blaze +
    oval(at(0, 45.5, 48.5), 4, 3.4, '#6B4636', 0, 0.75) +
    rope +
    looks;
  // The end caps repeat the trunk's own height and radius at front 17 and -17; they must change
  // together, or the caps would no longer fit the trunk they cover.
  return order(view, {
    tail,
    far,
    near,
    trunk: shape(tube([at(0, -17, 33), at(0, 0, 31.5), at(0, 17, 33)], [11.5, 10.8, 11.5]), BAY),
    cloth: saddle(view, at, 32, 11.4, tone('#8FB0C8', '#4D729E', '#2C4468'), '#F3E6C8', 9),
    breast: end(at, 17, 33, 11.5, BAY),
    rump: end(at, -17, 33, 11.5, BAY),
    fore: view.cos > -0.5 ? hair + head : head + hair,
  });
}
