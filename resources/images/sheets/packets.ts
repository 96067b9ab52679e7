/** Red packets of guilds: closed, and opened with what was in it. */
import { centred, golden, group, lightOf, rays } from '../gilt';
import { line, oval, type Point, shape, tone } from '../pen';
import type { SheetSource } from '../svg';
import { gem } from '../treasures';

const GOLD = tone('#FFF9D0', '#F6BE46', '#A5611B');
const RED = tone('#F0603C', '#B4281C', '#5E0E10');
const FLAP = tone('#FF7A54', '#D43A26', '#9A1C16');
/**
 * Begins with the middle red of the body and goes darker, so the inner side of the raised flap
 * looks shaded.
 */
const INSIDE = tone('#B4281C', '#7A1614', '#4A0A0C');

/**
 * Drawn around zero like all parts here, so the closed and the opened packet can share it. It
 * stays below y = 38, clear of flap and seal.
 */
const CLOUDS = line(
  'M-44 52C-44 38 -28 38 -28 50C-28 58 -38 56 -36 50M-28 52C-26 40 -8 40 -8 52M44 52C44 38 28 38 28 50C28 58 38 56 36 50M28 52C26 40 8 40 8 52M-48 60H48M-40 67H40',
  '#FFB45A',
  2,
  0.65,
);
const disc = (r: number, fill: string, width: number, at: Point = [0, 0]) => oval(at, r, r, fill, width);
/**
 * Built around its own zero; the closed packet moves it up by 12, onto the lowest point of the
 * flap's curve at about -13.
 */
const seal =
  disc(25, GOLD, 2) + disc(20, tone('#FFF3B0', '#FFC94E', '#E08A24'), 1.2) + golden('开', 0, 0, 22);

/**
 * The order is that of the layers: the flap must follow the body, and the seal comes last to cover
 * the edge of the flap.
 */
const closed =
  shape('M-56 -76Q-56 -84 -48 -84H48Q56 -84 56 -76V76Q56 84 48 84H-48Q-56 84 -56 76Z', RED, 2.2) +
  CLOUDS +
  shape('M-56 -76Q-56 -84 -48 -84H48Q56 -84 56 -76V-34Q0 8 -56 -34Z', FLAP, 2) +
  line('M-55 -38Q0 3 55 -38', '#FFD777', 2.4) +
  group(seal, 0, -12);

const COINS = [
  [-34, -92, 12],
  [0, -112, 14],
  [32, -90, 12],
  [-14, -80, 13],
  [16, -74, 13],
] as const;
/**
 * The dark square of 6 points around the middle is the hole of the coin.
 */
const coin = ([x, y, r]: (typeof COINS)[number]) =>
  disc(r, GOLD, 1.4, [x, y]) + shape(`M${x - 3} ${y - 3}H${x + 3}V${y + 3}H${x - 3}Z`, '#8A4A10', 0);

/**
 * Light and rays lie at the back, then the inner side, the coins and the gems; the front of the
 * packet follows so that it stands before them.
 */
const open = [
  lightOf(0, -66, 76, ['#FFFFFF', '#FFF0A0', '#FFB13A']),
  rays(0, -60, 80, '#FFE48A', 1),
  shape('M-56 -44L0 -104L56 -44Z', INSIDE, 2),
  ...COINS.map(coin),
  gem(-46, -66, 11, 'azure', -16) + gem(44, -64, 11, 'azure', 18),
  shape('M-56 -44Q0 -4 56 -44V76Q56 84 48 84H-48Q-56 84 -56 76Z', RED, 2.2),
  line('M-55 -41Q0 -2 55 -41', '#FFD777', 2.4),
  CLOUDS,
].join('');

/**
 * Both states have the scale .66, so the packet keeps its width of about 74 points when it opens.
 * The opened one moves down by 21 to make room for the light, and its foot at 84 x .66 + 21 = 76.4
 * just fits the half height of 77.
 */
export default {
  step: 2,
  pictures: {
    closed: [78, 118, null, (w, h) => centred(group(closed, 0, 0, 0.66))(w, h)],
    open: [112, 154, null, (w, h) => centred(group(open, 0, 21, 0.66))(w, h)],
  },
} satisfies SheetSource;
