/** A bamboo shoot that has come to life: it hops, and strikes with its leaves. */
import { add, both, d, type Layer, line, oval, type Point, shape, stack, tone } from '../../pen';
import { heights, type View } from '../space';
import { ball, glare, type Motion } from './common';

/** Sheaths from the ground to the tip: height, half width. */
const SHEATHS = [
  [0, 17],
  [14, 20],
  [29, 18.5],
  [44, 14],
  [57, 8],
  [70, 0.6],
];
const LEAF = tone('#D9F59A', '#6FB84A', '#2C6B3C');

/**
 * Body, leaves, sprouts and face all use the same hop, squash and lean, so they stay joined in
 * every pose. Heights are multiplied by squash before hop is added; otherwise the jump would be
 * squeezed as well.
 */
export function bamboo(view: View, { t, pace, reach, hurt, fall }: Motion): string {
  const hop = pace ? Math.abs(Math.sin(t)) * 12 : 0;
  // Walking takes the height from 0.95 on the ground to 1.05 at the top of a hop; a finished fall
  // leaves about 0.38 of it.
  const squash = 1 + (pace ? Math.abs(Math.sin(t)) * 0.1 - 0.05 : Math.sin(t) * 0.02) - fall * 0.62;
  const lean = reach * 9 + fall * 8;
  const away = view.cos < -0.3;
  /** The shoot bends forward, the more the higher. */
  const at = (side: number, front: number, up: number) =>
    view([side, front + (lean * up) / 50, up * squash + hop + 2]);
  const part = (low: Point, high: Point, i: number) => {
    // Rows run from the top down, measured from the foot of this sheath; the extra 3 lets it reach
    // into the next one. Dividing by the root broadens the shoot as it sinks: the factor is 0.91
    // at squash 1 and 1.31 at 0.38.
    const rows = [
      [high[0] - low[0] + 3, high[1] * 0.94, high[1] * 0.94],
      [(high[0] - low[0]) / 2, (low[1] + high[1]) / 2 + 1.6, (low[1] + high[1]) / 2 + 1.6],
      [0, low[1], low[1]],
    ].map(([up, wide, deep]) => [up * squash, wide / Math.sqrt(squash + 0.2), deep]);
    const body = ball(view, [0, (lean * low[0]) / 50, low[0] * squash + hop + 2], rows);
    const fill = i % 2 ? tone('#F2E3A8', '#B9C46A', '#5F8A3F') : tone('#E9F2B0', '#9CBF5A', '#467A3C');
    const veins = [-60, -20, 20, 60].map((a) => body.wrap(d`M${a} 2L${a * 0.8} ${rows[0][0] - 1}`)).join('');
    return shape(body.outline(heights(rows)), fill) + line(veins, '#5F7F3A', 0.8, 0.55);
  };
  // The lower sheaths lie over the foot of the upper ones.
  const sheaths = SHEATHS.slice(1)
    .map((high, i) => part(SHEATHS[i], high, i))
    .reverse()
    .join('');

  const arm = (side: number): Layer => {
    const lift = reach < 0 ? 18 : reach > 0 ? -2 : Math.sin(t + side) * 3;
    const root = at(side * 16, 2, 30);
    const tip = at(side * (38 - Math.abs(reach) * 8), 8 + Math.max(0, reach) * 26, 32 + lift - fall * 20);
    const bow = add([(root[0] + tip[0]) / 2, (root[1] + tip[1]) / 2], [0, -9]);
    const low = add(bow, [0, 15]);
    return [
      view.depth([side * 18, 4]),
      shape(d`M${root}Q${bow} ${tip}Q${low} ${root}Z`, LEAF, 1) + line(d`M${root}L${tip}`, '#2C6B3C', 0.8),
    ];
  };
  const sprout = (side: number) => {
    // Only this foot point is projected. The leaf itself is drawn in picture coordinates, so the
    // sprouts spread left and right from whichever side the shoot is seen.
    const [x, y] = at(0, 0, 66);
    const sway = Math.sin(t + side) * 2;
    return shape(
      d`M${x} ${y}Q${x + side * 9} ${y - 15} ${x + side * 22 + sway} ${y - 9}Q${x + side * 11} ${y - 2} ${x} ${y}Z`,
      LEAF,
      0.9,
    );
  };

  // This ball is never outlined; it is the surface that carries eyes, mouth and cheeks. Its rows
  // are not squashed, so the face keeps its size while the shoot sinks.
  const face = ball(
    view,
    [0, (lean * 30) / 50, 31 * squash + hop + 2],
    [
      [14, 17.5, 17.5],
      [0, 20, 20],
      [-14, 20.5, 20.5],
    ],
  );
  // The upper lip passes -7 in the middle, so the mouth is open by 3.5 at rest and by 7 in a blow.
  const low = reach > 0 ? -14 : -10.5;
  const looks = [
    both((side) => glare(face, side, { hurt, up: 2, white: '#FFF6C8', brow: 2 })),
    shape(face.wrap(`M-20 -5Q0 -9 20 -5Q15 ${low} 0 ${low}Q-15 ${low} -20 -5Z`), '#3A4A1C', 0.9),
    both((side) =>
      oval(face.point(side * 50, -4), 3 * Math.max(0, face.facing(side * 50)), 1.8, '#F58A6A', 0, 0.5),
    ),
  ].join('');
  return stack([arm(-1), arm(1), [0, both(sprout) + sheaths + (away ? '' : looks)]]);
}
