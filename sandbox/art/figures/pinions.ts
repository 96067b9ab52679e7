/**
 * Pictures of wings. One wing is drawn flat: x from the shoulder outwards, y down. Near the spine they stay low, for head,
 * scarf and flags stand there: no higher than 17 points above the root up to 20 points from the spine, 26 up to 40, 33 up to 57.
 */
import { bend, INK, line, oval, type Point, shape, spline, tone, tube } from '../pen';
import { GOLD } from './materials';
import { RAD } from './space';

/** A picture laid on a point, turned and enlarged. */
const put = (path: string, [x, y]: Point, degrees: number, size = 1, wide = size) => {
  // The path is scaled first, by size along its length and by wide across it, then turned, then
  // moved to the point. As y runs down, positive degrees turn clockwise: at 90 the path point (1,
  // 0) lands size points below the spot.
  const [sin, cos] = [Math.sin(degrees * RAD), Math.cos(degrees * RAD)];
  return bend(path, (px, py) => [
    x + px * size * cos - py * wide * sin,
    y + px * size * sin + py * wide * cos,
  ]);
};
/**
 * The turn is in degrees, as put expects; t runs from 0 at the first place to 1 at the last and
 * lets the callers grade the length.
 */
type Spot = [at: Point, turn: number, t: number];
/** n places along an arm (a curve through a, b, c), each with the direction between two angles. */
const along = (n: number, [a, b, c]: readonly Point[], from: number, to: number): Spot[] =>
  Array.from({ length: n }, (_, i) => {
    // Both ends are included, so n must be at least 2: a single place would divide 0 by 0.
    const t = i / (n - 1);
    // A quadratic Bézier curve for one coordinate k (0 is x, 1 is y). It starts at a and ends at
    // c, while b pulls it without being touched: halfway along the arm of `down`, x is 0.75 + 6.5
    // + 6.75 = 14, not 13.
    const at = (k: number) => a[k] * (1 - t) ** 2 + 2 * b[k] * t * (1 - t) + c[k] * t ** 2;
    return [[at(0), at(1)], from + (to - from) * t, t];
  });
/**
 * Passes 0 as the third argument of shape and draws the rim separately, so that feathers can have
 * a rim in a colour of their own.
 */
const edge = (path: string, fill: string, colour: string, width = 0.8) =>
  shape(path, fill, 0) + line(path, colour, width);

/** A young bird's wings: short, round, white. */
const QUILL = 'M0 -.1C.3 -.22 .8 -.26 1 -.06C1 .14 .6 .24 0 .12Z';
/**
 * Worked out once, when the module loads. The result is a finished string, so it cannot depend on
 * the frame or the view.
 */
const down = (() => {
  const arm = [
    [3, 3],
    [13, -9],
    [27, -8],
  ];
  // Feathers lengthen outwards: with long 27 and shorter 8 the first measures 19 and the last 27.
  // They turn from hanging down to pointing out, and each later one overlaps the one before.
  const row = (n: number, long: number, shorter: number, from: number, to: number, fill: string) =>
    along(n, arm, from, to)
      .map(([at, turn, t]) => edge(put(QUILL, at, turn, long - (1 - t) * shorter, 21), fill, '#7C8FA8'))
      .join('');
  return (
    row(6, 27, 8, 96, 8, tone('#FFFFFF', '#E8F0F8', '#A9BCD4')) +
    row(5, 16, 3, 100, 4, tone('#FFFFFF', '#F8FBFF', '#C9D6E6')) +
    shape(
      tube(
        [
          [2, 2],
          [13, -6],
          [28, -8],
        ],
        [3, 4.4, 3],
      ),
      tone('#FFFFFF', '#E4ECF6'),
      0.9,
    )
  );
})();

/** A swallowtail's wings, in jade with dark veins. */
const swallowtail = (() => {
  const dark = tone('#2F8F80', '#14504E', '#0A2C34');
  const lit = tone('#F4FFE0', '#7FF0C0', '#1FA890');
  const fore = 'M2 0C10 -14 34 -24 58 -33C70 -37 78 -34 77 -25C75 -10 58 6 38 10C22 12 8 8 2 0Z';
  const hind =
    'M3 2C18 6 40 8 50 18C56 26 52 36 44 38C44 46 50 54 46 62C42 66 38 60 37 52C36 46 34 42 30 40C18 34 6 18 3 2Z';
  // Bright panels laid on the dark wings; the dark left uncovered between them forms the veins, so
  // widening a panel thins a vein.
  const cells = [
    'M16 -8C28 -16 44 -22 56 -26C50 -18 34 -10 18 -3Z',
    'M60 -28C68 -31 72 -30 71 -24C69 -18 62 -12 56 -9C54 -14 56 -22 60 -28Z',
    'M20 0C34 -6 46 -10 52 -15C52 -8 48 -1 38 4C30 6 22 5 20 0Z',
    'M12 10C24 12 38 14 44 21C46 26 44 30 38 30C26 28 16 20 12 10Z',
  ];
  return (
    shape(hind, dark, 1) +
    shape(fore, dark, 1) +
    cells.map((path) => shape(path, lit, 0)).join('') +
    line('M14 -6Q34 -14 58 -30M16 -3Q38 -6 54 -12M12 8Q28 16 42 28', '#FFFBE0', 0.9, 0.7) +
    oval([64, -21], 3.4, 3.6, '#FFD35A', 0.8) +
    oval([38, 24], 4.6, 4.4, '#FFD35A', 0.8) +
    oval([38, 24], 2, 2, '#C8402A') +
    [
      [72, -17],
      [66, -7],
      [57, 1],
      [51, 27],
    ]
      .map((p) => oval(p, 1.5, 1.5, '#FFFBE0'))
      .join('')
  );
})();

/** A phoenix: burning feathers and long plumes with eyes. */
const phoenix = (() => {
  const arm = [
    [3, 2],
    [26, -22],
    [62, -24],
  ];
  const fire = [
    tone('#FFE07A', '#F5702E', '#A81E1C'),
    tone('#FFF6C0', '#FFB43A', '#E8501E'),
    tone('#FFFDE8', '#FFDF7A', '#F59A2A'),
  ];
  // Drawn at unit length, root at 0 and tip at 1, so that the size given to put is the feather's
  // length in points.
  const vane = 'M0 -.14C.3 -.3 .7 -.34 1 -.28C.9 -.06 .94 .02 .86 .12C.6 .26 .3 .22 0 .12Z';
  // In the row of nine, lengths go from 28 to 45 and angles from 104 to -40; the middle feather is
  // 36.5 long at 32 degrees.
  const row = (
    n: number,
    long: number,
    shorter: number,
    from: number,
    to: number,
    wide: number,
    fill: string,
  ) =>
    along(n, arm, from, to)
      .map(([at, turn, t]) => edge(put(vane, at, turn, long - (1 - t) * shorter, wide), fill, '#8E2414'))
      .join('');
  // The points must not be empty, for the eye sits on the last one. Its angle is fixed at 62
  // degrees and does not follow the curve, so a plume that ends in another direction needs another
  // angle.
  const plume = (points: readonly Point[], size: number) => {
    const tip = points.at(-1)!;
    return (
      line(spline(points), INK, 4.2) +
      line(spline(points), '#FFC24A', 2.4) +
      edge(
        put('M-1 0C-.6 -.9 .7 -.9 1.4 0C.7 .9 -.6 .9 -1 0Z', tip, 62, size, size * 0.86),
        fire[0],
        INK,
        1,
      ) +
      oval(tip, size * 0.46, size * 0.46, '#FFE48A', 0.7) +
      oval(tip, size * 0.24, size * 0.24, '#2F8FD0')
    );
  };
  // Drawn from back to front: the plumes, then the feather rows from long to short, then the
  // golden arm that covers the roots.
  return (
    plume(
      [
        [6, 4],
        [18, 22],
        [20, 40],
      ],
      7,
    ) +
    plume(
      [
        [8, 3],
        [34, 18],
        [41, 40],
      ],
      8,
    ) +
    row(9, 45, 17, 104, -40, 32, fire[0]) +
    row(8, 29, 9, 104, -34, 25, fire[1]) +
    row(7, 16, 4, 108, -24, 18, fire[2]) +
    shape(
      tube(
        [
          [1, 2],
          [24, -12],
          [46, -20],
          [66, -26],
        ],
        [3, 4.6, 4, 1.6],
      ),
      GOLD,
      0.9,
    )
  );
})();

/** Blades of light that float around a golden arm, in two fans. */
const blades = (() => {
  const arm = [
    [14, -1],
    [38, -17],
    [66, -20],
  ];
  // The middle point lies exactly halfway, which makes this arm a straight line.
  const low = [
    [12, 6],
    [24, 10],
    [36, 14],
  ];
  const blade = 'M.06 0L.16 -.13L.78 -.16L1 0L.78 .1L.16 .1Z';
  const steel = tone('#FFFFFF', '#BFEFFF', '#4A8FE8');
  // Blade, highlight and golden hilt go through put with the same place and sizes, which keeps
  // them aligned however the blade is turned.
  const one = ([at, turn, t]: Spot, long: number, shorter: number, wide: number) => {
    const size = long - (1 - t) * shorter;
    return (
      edge(put(blade, at, turn, size, wide), steel, '#1F3F9A', 1) +
      line(put('M.2 -.02L.86 -.02', at, turn, size, wide), '#fff', 1.3) +
      shape(put('M-.02 0L.08 -.16L.16 0L.08 .14Z', at, turn, size, wide), GOLD, 0.8)
    );
  };
  return (
    along(4, low, 98, 50)
      .map((place) => one(place, 40, 6, 36))
      .join('') +
    along(7, arm, 62, -52)
      .map((place) => one(place, 54, 12, 42))
      .join('') +
    shape('M1 1C10 -10 28 -20 48 -22Q60 -24 74 -32Q70 -18 56 -14C40 -10 24 -4 6 6Z', GOLD, 1) +
    line('M8 -1C20 -11 36 -16 60 -21', '#FFFBE0', 1.2) +
    [
      [22, -9, 3.4],
      [42, -16, 2.8],
    ]
      .map(([x, y, r]) => oval([x, y], r, r, tone('#FFFFFF', '#7FE8FF', '#2A62D0'), 0.8))
      .join('')
  );
})();

/** From the first to the last. */
export const PINIONS: readonly string[] = [down, swallowtail, phoenix, blades];
