/** What people wear. Fills are gradients of `tone`, or plain colours. */
import { INK, line, oval, type Point, shape, tone } from '../pen';
import { GILT, GOLD, HAIR, MIRROR } from './materials';
import type { Bones } from './skeleton';
import { rings, type Surface, type View } from './space';

export interface Look {
  /** The coat from neck to hem. */
  readonly rows: readonly Point[];
  readonly coat: string;
  readonly sleeve: string;
  /** How far a wide sleeve opens. */
  readonly wide?: number;
  readonly cuff: string;
  /** Shoulder armour. */
  readonly plate?: string;
  readonly legs: string;
  readonly boots: string;
  readonly cape?: string;
  readonly hair?: string;
  readonly brow?: string;
  /** Half closed, smiling eyes. */
  readonly wise?: boolean;
  /** What shoulders carry; side is -1 at the left of the picture. */
  guard?(shoulder: Point, side: number): string;
  /** What rises behind the back. */
  regalia?(bones: Bones, view: View): string;
  /** A light around the feet. */
  readonly ground?: string;
  /** What lies on the coat. */
  paint(body: Surface): string[];
  beard?(skull: Surface): string;
  /** What the hair wears. */
  crown(hair: Surface): string;
  /** A head that is nobody's of people. */
  mask?(bones: Bones, view: View): string;
}

export const CAPE = rings('57 9.6 5.5 1, 46 11.5 7 2, 28 14.5 9 3, 11 17 10 4');
export const LONG_HAIR = rings('80 15.6 15.2 0, 68 13.8 13 1, 58 10.4 9 2.5, 46 8 7.5 3.5, 38 3.5 5 4');

export const bun = (fill = HAIR): string =>
  shape('M0 -31.5C6.5 -31.5 7.5 -24 4.6 -18.6H-4.6C-7.5 -24 -6.5 -31.5 0 -31.5Z', fill);
const gem = ([x, y]: Point, size = 1.9, fill = '#E2412A') =>
  oval([x, y], size, size, fill, 0.7) + oval([x - 0.5, y - 0.6], 0.6, 0.6, '#fff');
/** A round plate on the front of a body. */
export function disc(body: Surface, up: number, size: number, fill: string): string {
  const wide = body.facing(0, up);
  return wide > 0.1 ? oval(body.point(0, up), size * wide, size, fill, 0.8) : '';
}
/** The collar of a crossed coat: its left side lies over the right one. */
export const collar = (body: Surface, fill: string): string =>
  shape(body.wrap('M52 60L30 60L-2 48L10 44Z'), fill, 0.7) +
  shape(body.wrap('M-52 60L-30 60L14 44L12 37L-4 37L-4 43Z'), fill, 0.7);
/** A belt with thin gilt edges. */
export const belt = (body: Surface, top: number, bottom: number, fill: string): string =>
  shape(body.band(top, bottom), fill, 0.8) +
  line(body.round(top - 0.6) + body.round(bottom + 0.7), GILT, 0.7);
/** A pin through the bun and a clasp below it. */
const pin = (clasp: string, stick: string) =>
  bun() +
  line('M-9.5 -22.5L9.5 -25', INK, 2.4) +
  line('M-9.5 -22.5L9.5 -25', stick, 1.2) +
  shape('M-5.2 -22H5.2V-18.6H-5.2Z', clasp, 0.8);

/** A wanderer's short coat. */
export const shortCoat = (coat: string, trim: string, sash: string): Look => ({
  rows: rings('60 4.8 4.4, 57 8.8 5.6, 50 9.8 7, 39 8.2 6.4, 34 8.8 7.2, 24 10.8 9, 16 12.2 10'),
  coat,
  sleeve: coat,
  cuff: '#8A5A34',
  legs: '#5A5148',
  boots: tone('#9A6A42', '#5E3A22'),
  paint: (body) => [
    collar(body, trim),
    line(body.round(17), trim, 1.3),
    shape(body.band(39.5, 34.5), '#8E2A1C', 0.8),
    shape(body.wrap('M14 37L34 37L38 22L24 20Z'), sash, 0.8),
  ],
  crown: (hair) =>
    bun() + shape('M-5.4 -22.5H5.4V-18.5H-5.4Z', sash, 0.8) + shape(hair.band(10.8, 7.2), sash, 0.7),
});

/** Scale armour over cloth; whoever leads wears a cape. */
export const armour = (steel: string, cloth: string, seam: string, cape?: string): Look => ({
  rows: rings('60 5.2 4.8, 57 9 6, 50 10.4 7.6, 39 8.6 6.8, 34 9.4 7.8, 24 12 10, 14 13.4 11'),
  coat: steel,
  sleeve: cloth,
  cuff: steel,
  plate: steel,
  legs: '#3A3044',
  boots: steel,
  cape,
  paint: (body) => [
    line([53, 48.5, 44, 30, 25.5, 21, 17].map((up) => body.round(up)).join(''), seam, 0.9),
    line(body.round(14.8), GILT, 1.2),
    shape(body.band(60, 56), cloth, 0.8),
    shape(body.wrap('M-26 36L26 36L27 13L0 9L-27 13Z'), cloth, 0.9),
    line(body.wrap('M-21 34L-22 14L0 11L22 14L21 34'), GILT, 0.8),
    belt(body, 39.5, 34.5, '#5A2418'),
    disc(body, 48.5, 4.6, GOLD),
    disc(body, 48.5, 2.9, MIRROR),
    disc(body, 37, 2.8, GOLD),
  ],
  crown: () =>
    bun() +
    shape(
      'M-8.5 -22.5L-5.2 -20.6L-3 -25.5L0 -21L3 -25.5L5.2 -20.6L8.5 -22.5L7 -16Q0 -13.6 -7 -16Z',
      cape ? GOLD : steel,
      0.8,
    ) +
    gem([0, -17.8], 1.7),
});

/** A disciple's plain robe. */
export const robe = (coat: string, trim: string, sash: string): Look => ({
  rows: rings('60 4.8 4.4, 57 8.6 5.6, 50 9.4 7, 40 7.8 6.2, 34 8.6 7.2, 22 11.4 9.6, 8 14.4 12'),
  coat,
  sleeve: coat,
  wide: 5,
  cuff: trim,
  legs: '#5A5148',
  boots: '#4B4156',
  paint: (body) => [
    collar(body, trim),
    line(body.round(9.4), trim, 1.8),
    shape(body.band(40.5, 35), sash, 0.8),
    shape(body.wrap('M-8 36L8 36L11 18L-3 16Z'), trim, 0.8),
  ],
  crown: () => pin(trim, '#62CFA0'),
});

/** A master's robe with a silk collar and a flame of gold. */
export const silkRobe = (coat: string, silk: string, sash: string, stone: string): Look => ({
  rows: rings('60 5 4.6, 57 8.8 5.8, 50 9.8 7.2, 40 8 6.4, 34 9 7.6, 22 12.4 10.4, 7 16.4 13.6'),
  coat,
  sleeve: coat,
  wide: 7,
  cuff: GILT,
  legs: '#3A2A55',
  boots: '#F3E6C8',
  paint: (body) => [
    shape(body.wrap('M-24 36L24 36L30 7L0 4L-30 7Z'), silk, 0.9),
    line(body.wrap('M-24 36L-30 7') + body.wrap('M24 36L30 7'), GILT, 1.1),
    line(body.round(8.6), GILT, 1.8),
    shape(body.band(59, 51), silk, 0.9),
    line(body.round(51.6), GILT, 1),
    belt(body, 40.5, 35, sash),
    disc(body, 50, 2.6, GOLD),
  ],
  crown: () =>
    bun() +
    shape(
      'M-5 -17.5C-9 -20 -10 -25 -8.5 -28Q-5 -27 -4 -24Q-3.5 -30 0 -34Q3.5 -30 4 -24Q5 -27 8.5 -28C10 -25 9 -20 5 -17.5Q0 -16 -5 -17.5Z',
      GOLD,
      0.8,
    ) +
    gem([0, -22], 1.9, stone),
});

/** A Taoist's robe: broad borders down its front, the sign of yin and yang on breast and back. */
export const taoistRobe = (coat: string, border: string, edge: string): Look => ({
  rows: rings('60 4.8 4.4, 57 8.8 5.8, 50 9.8 7.2, 40 8.6 6.8, 34 9.4 7.6, 22 12.4 10.4, 7 16 13.2'),
  coat,
  sleeve: coat,
  wide: 7,
  cuff: border,
  legs: '#3E4450',
  boots: '#2F3440',
  paint: (body) => [
    shape(body.wrap('M-30 60L-8 60L-10 5L-34 6Z'), border, 0.7),
    shape(body.wrap('M30 60L8 60L10 5L34 6Z'), border, 0.7),
    line(body.wrap('M-8 59L-10 6') + body.wrap('M8 59L10 6'), edge, 0.9),
    line(body.round(8.4), edge, 1.6),
    belt(body, 40.5, 36, border),
    taiji(body, 0, 48.5, 4.2),
    taiji(body, 180, 46, 6),
  ],
  crown: () =>
    bun() +
    shape('M-7 -18Q-9 -25 -5.5 -29.5Q0 -27 5.5 -29.5Q9 -25 7 -18Q0 -15.6 -7 -18Z', border, 0.8) +
    line('M-11 -22.5L11 -24.5', INK, 2.4) +
    line('M-11 -22.5L11 -24.5', edge, 1.3) +
    gem([0, -21.4], 1.6, '#62CFA0'),
});

/** Yin and yang, as seen from the side where it lies. */
function taiji(body: Surface, degrees: number, up: number, size: number): string {
  const wide = body.facing(degrees, up);
  if (wide < 0.15) return '';
  const [x, y] = body.point(degrees, up);
  const [rx, half] = [size * wide, size / 2];
  const dark = `M${x} ${y - size}A${rx} ${size} 0 0 1 ${x} ${y + size}A${half * wide} ${half} 0 0 1 ${x} ${y}A${half * wide} ${half} 0 0 0 ${x} ${y - size}Z`;
  return oval([x, y], rx, size, '#FFFDF4', 0.8) + shape(dark, INK, 0);
}

const CREAM_SILK = tone('#FFF6DC', '#F6DFA8', '#C99A56');

/** Who wears nothing yet. */
export const PLAIN = shortCoat(tone('#86AACD', '#4D729E', '#2C4468'), '#F3E6C8', '#B93A26');
export const FASHIONS: readonly Look[] = [
  silkRobe(
    tone('#FFFFFF', '#CFE8F7', '#7FB2DA'),
    tone('#FFFFFF', '#F2FAFF', '#C7E0F2'),
    '#5A8FC8',
    '#7FFFE0',
  ),
  silkRobe(tone('#FFD9C4', '#E2573A', '#8E1F16'), CREAM_SILK, '#5A1210', '#FFC861'),
  taoistRobe(tone('#FFFFFF', '#F1E9DA', '#C4B597'), '#9E2A20', '#F0B646'),
];
