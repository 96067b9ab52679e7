/** Two who keep a gate and a tower: townspeople with lights on their poles. */

import { glow, INK, line, oval, type Point, shape, tone } from '../pen';
import { GILT, GOLD } from './materials';
import { belt, bun, collar, disc } from './outfits';
import type { Townsman } from './people';
import { rings } from './space';

/**
 * These tones are shared by the figures below; grey serves as hair for both and also as the tower
 * keeper's beard.
 */
const GREY = tone('#7C7480', '#3E3742', '#1D181F');
const NIGHT = tone('#5D6E9A', '#2E3A62', '#141B36');
const WOLF = tone('#DDE2EA', '#8E98A8', '#4A5364');
const ROBE = tone('#F7F9FF', '#CBD5EA', '#8A97BC');
const INDIGO = tone('#5F6FA4', '#34427A', '#18204A');

/** A lantern that hangs from (x, y); without a light it is a dark one. */
export const lantern = ([x, y]: Point, s = 1, lit = true): string => {
  // Every offset is multiplied by s, so the lantern grows from its hanging point downwards and
  // ends 21 * s below it. At 0.95 that is 19.95, while the tower's lanterns hang 15 apart, so each
  // reaches into the top of the next.
  const body = `M${x - 5 * s} ${y + 6 * s}Q${x - 7 * s} ${y + 10 * s} ${x - 5 * s} ${y + 14 * s}Q${x} ${y + 16 * s} ${x + 5 * s} ${y + 14 * s}Q${x + 7 * s} ${y + 10 * s} ${x + 5 * s} ${y + 6 * s}Q${x} ${y + 4 * s} ${x - 5 * s} ${y + 6 * s}Z`;
  // The glow is first so that it stays behind the body, and the gold caps are last so that they
  // cover the body's upper and lower edges. Without a light the glow is an empty string and the
  // cords turn to ink.
  return [
    lit ? oval([x, y + 10 * s], 13 * s, 13 * s, glow('#FFF7D0', '#FFB347', '#F0702E'), 0, 0.85) : '',
    line(`M${x} ${y}V${y + 4 * s}M${x} ${y + 16 * s}V${y + 21 * s}`, lit ? '#B92E20' : INK, 1.2 * s),
    shape(body, lit ? tone('#FFF3B0', '#FFB03A', '#E2571E') : tone('#7C7F96', '#4A4D66', '#25273A'), 0.9),
    shape(
      `M${x - 3.4 * s} ${y + 3.6 * s}H${x + 3.4 * s}V${y + 6 * s}H${x - 3.4 * s}ZM${x - 3.4 * s} ${y + 14 * s}H${x + 3.4 * s}V${y + 16.4 * s}H${x - 3.4 * s}Z`,
      GOLD,
      0.7,
    ),
  ].join('');
};

/** What is held leans away from the face only if it is narrow: lamp and lanterns sit on the pole. */
const GLAIVE =
  oval([0, -34], 17, 18, glow('#FFFFFF', '#FF8AC0', '#C02AE0'), 0, 0.9) +
  shape('M-1.6 36V-28H1.6V36Z', '#5A2418', 0.9) +
  shape('M-6 -42H6L4.6 -27H-4.6Z', tone('#FFF4FB', '#FFB4DA', '#E070B8'), 0.9) +
  shape('M0 -40C3.4 -35 3.4 -30 0 -29C-3.4 -30 -3.4 -35 0 -40Z', '#F04A9A', 0) +
  shape('M-7 -42L-3 -46H3L7 -42ZM-5.6 -27H5.6V-24.4H-5.6Z', GOLD, 0.8) +
  shape('M-2.6 -46Q-5 -60 3 -75Q13 -65 10 -52Q8 -46 2.6 -46Z', tone('#FFFFFF', '#C3CFDA', '#6F8095'), 1) +
  line('M-1 -48Q-2 -60 3 -71', '#6F8095', 0.8);

/** Three of the tower's lanterns. */
const LIGHTS =
  line('M0 36V-70', INK, 3.8) +
  line('M0 36V-70', '#9A6434', 2) +
  [-36, -51, -66].map((y) => lantern([0, y], 0.95)).join('') +
  shape('M-4 -66L0 -74L4 -66Z', GOLD, 0.8);

/**
 * The rings narrow to 9.8 at height 39, where the belt sits, and widen again to 15.4 at the hem.
 */
export const gatekeeper: Townsman = {
  sex: 'male',
  hair: GREY,
  held: GLAIVE,
  rows: rings('60 5.6 5.2, 57 10.4 7, 50 11.8 8.6, 39 9.8 7.6, 34 10.4 8.4, 22 13 10.8, 9 15.4 12.6'),
  coat: NIGHT,
  sleeve: NIGHT,
  cuff: '#8A5A34',
  legs: '#2F3440',
  boots: '#3A2A22',
  cape: tone('#4A5884', '#161D3A'),
  // The belt, from 34 to 39.5, covers the top of the dark panel. The red cloth comes after it and
  // therefore hangs over the belt, and the buckle at 36.8 lies in the middle of the belt's height.
  paint: (body) => [
    shape(body.wrap('M-14 36L14 36L18 9L0 6L-18 9Z'), '#1B2446', 0.8),
    line(body.round(10.4), '#8FA0C8', 1.4),
    belt(body, 39.5, 34, '#5A2418'),
    shape(body.wrap('M20 36L28 36L30 20L22 18Z'), '#D8503A', 0.8),
    disc(body, 36.8, 3, GOLD),
  ],
  /** Wolf's fur on both shoulders. */
  guard: ([x, y], side) =>
    shape(
      `M${x - side * 8} ${y + 1}Q${x - side * 6} ${y - 8} ${x} ${y - 7}Q${x + side * 5} ${y - 10} ${x + side * 7} ${y - 4}Q${x + side * 12} ${y - 3} ${x + side * 9} ${y + 2}Q${x + side * 11} ${y + 7} ${x + side * 5} ${y + 6}Q${x + side} ${y + 10} ${x - side * 3} ${y + 6}Q${x - side * 8} ${y + 7} ${x - side * 8} ${y + 1}Z`,
      WOLF,
      1,
    ),
  // The head has already painted the mouth when it asks for a beard, and this shade covers it. At
  // 0.55 opacity the skin shows through as stubble, and the mouth is then drawn once more on top.
  beard: (skull) =>
    shape(
      skull.wrap(
        'M-62 -7C-58 -15 -30 -17 0 -17.4C30 -17 58 -15 62 -7Q40 -11 18 -11Q0 -10 -18 -11Q-40 -11 -62 -7Z',
      ),
      '#4A3A42',
      0,
      0.55,
    ) + line(skull.wrap('M-9 -13Q0 -14 9 -13'), '#8C3B2A', 1),
  // The grey streaks at the temples are wrapped on the hair and checked for each side, so the far
  // one goes when the head turns. The bun and its red tie are flat and always drawn.
  crown: (hair) =>
    bun(GREY) +
    shape('M-5.4 -22.5H5.4V-18H-5.4Z', '#D8503A', 0.8) +
    [-1, 1]
      .map((s) =>
        hair.facing(s * 62) > 0.2
          ? line(hair.wrap(`M${s * 62} 6Q${s * 66} 0 ${s * 68} -4`), '#CFCBD6', 2.4)
          : '',
      )
      .join(''),
};

/**
 * His robe hangs down to 5, lower than the gatekeeper's coat at 9, and his sleeves are given a
 * width of 7.
 */
export const towerKeeper: Townsman = {
  sex: 'male',
  hair: GREY,
  held: LIGHTS,
  rows: rings('60 4.8 4.4, 57 8.6 5.6, 50 9.4 7, 40 8 6.4, 34 8.8 7.4, 22 11.8 10, 5 15.4 12.8'),
  coat: ROBE,
  sleeve: ROBE,
  wide: 7,
  cuff: '#34427A',
  legs: '#3E4450',
  boots: '#2F3440',
  // The indigo panel runs the whole length of the robe, and the belt is painted later to cross it.
  // The four gold bars are 6 apart and reach 8 degrees to each side, which keeps them inside the
  // panel, since that is at least 9 wide there.
  paint: (body) => [
    shape(body.wrap('M-9 60L9 60L12 5L0 3L-12 5Z'), INDIGO, 0.7),
    collar(body, '#34427A'),
    line([12, 18, 24, 30].map((up) => body.wrap(`M-8 ${up}L8 ${up}`)).join(''), GILT, 1),
    line(body.round(6.4), GILT, 1.6),
    belt(body, 40.5, 36, '#34427A'),
  ],
  // The beard is wrapped on the skull, which narrows below -4: at the tip, -34, its radius is down
  // to 2.2, and it would reach zero near -39, so the beard cannot be made much longer this way.
  // The moustache is drawn only while the face is turned well towards the viewer.
  beard: (skull) =>
    shape(skull.wrap('M-14 -14Q0 -16 14 -14L11 -24L0 -34L-11 -24Z'), GREY, 0.8) +
    (skull.facing(0) > 0.5 ? line(skull.wrap('M-25 -22Q-20 -11 0 -10.6Q20 -11 25 -22'), '#3E3742', 1.4) : ''),
  /** A cap in three storeys, like his tower. */
  crown: () =>
    shape('M-13 -13.6L-9.6 -20H9.6L13 -13.6Q0 -18 -13 -13.6Z', INDIGO, 0.9) +
    shape('M-9.6 -20L-7 -26.6H7L9.6 -20Q0 -23 -9.6 -20Z', tone('#7A8CC4', '#3F5092', '#1E285A'), 0.9) +
    shape('M-6.6 -26.4L-4.4 -33H4.4L6.6 -26.4Q0 -29 -6.6 -26.4Z', INDIGO, 0.9) +
    line('M-12 -14.6Q0 -18.6 12 -14.6M-8.8 -21Q0 -24 8.8 -21M-5.8 -27.4Q0 -29.6 5.8 -27.4', GILT, 1) +
    oval([0, -24.6], 1.5, 1.5, '#E2412A', 0.6),
};
