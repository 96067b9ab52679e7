/** Those of the town with an office of their own: they send to bosses and towers, give presents, and keep what is stored. */
import { add, both, glow, INK, line, oval, shape, tone } from '../pen';
import { GILT, GOLD, HAIR, SKIN } from './materials';
import { belt, bun, collar, disc } from './outfits';
import type { Townsman } from './people';
import { scarf } from './regalia';
import { rings } from './space';

/**
 * Most tones run from light through middle to dark. They are made once and shared by the figures
 * below, so a change to one can recolour several of them.
 */
const FROST = tone('#FFFFFF', '#C4E2F4', '#6FA0C8');
const STEEL = tone('#F4FAFF', '#9FBCD8', '#46688C');
const AMETHYST = tone('#D9B4F7', '#8A55C4', '#43236E');
const CLOUD = tone('#FFF0F6', '#FFB9CF', '#D0688E');
const UMBER = tone('#C99A62', '#8A5A34', '#4A2C18');
const HEMP = tone('#F0DDB4', '#C9A46C', '#86603A');
const DUSK = tone('#4E5C8E', '#28325E', '#10162E');
const SILVER = tone('#F4FAFF', '#B4CCE4', '#6E8CB0');
const ICE = tone('#FFFFFF', '#A8E0FF', '#4A90D0');
const PLUM = tone('#6A4A7E', '#38224A', '#1C1028');
const LILAC = tone('#F4E4FF', '#CDAEEC', '#8A62BC');
const PEARL = tone('#FFFFFF', '#FFE6EE', '#E8AFC4');
const MOON = tone('#FFFFFF', '#DCE8FF', '#8FA6DC');

/**
 * What is held is drawn upright with y running down, so the blade points to -66. The guard hides
 * the foot of the blade, and the grip goes over the guard around the origin.
 */
const ICE_BLADE =
  shape('M-2.6 -6L-3.4 -44L0 -66L3.4 -44L2.6 -6Z', ICE, 1) +
  line('M0 -10V-56', '#fff', 1.2) +
  shape('M-9 -7Q-6 -2 0 -3Q6 -2 9 -7L6 -9H-6Z', STEEL, 0.9) +
  shape('M-1.6 -3H1.6V9H-1.6Z', '#2C4A6E', 0.8) +
  oval([0, 11], 2.2, 2.2, '#7FD8FF', 0.8);
/**
 * The glow comes first to lie behind everything. The shaft is drawn twice, 4 wide in ink and 2.2
 * in gold, which leaves an edge of 0.9 on each side. The prongs have no fill, so only their
 * outline shows around the gem.
 */
const GEM_STAFF =
  oval([0, -56], 19, 19, glow('#FFFFFF', '#E0A8FF', '#7A3AD0'), 0, 0.8) +
  line('M0 34V-44', INK, 4) +
  line('M0 34V-44', '#E9B95A', 2.2) +
  shape('M-9 -44Q-13 -56 -7 -64M9 -44Q13 -56 7 -64', 'none', 2.4) +
  shape('M0 -72L9 -60L6 -46H-6L-9 -60Z', tone('#FBE8FF', '#C07CF5', '#6A34B0'), 1) +
  line('M-9 -60H9M0 -72L-3 -60L0 -46L3 -60Z', '#FBE8FF', 0.8) +
  shape('M-7 -46H7L4 -40H-4Z', GOLD, 0.8);
const FAN =
  line('M0 12V-14', INK, 3.6) +
  line('M0 12V-14', '#C08A4A', 2) +
  shape('M0 -12C-18 -14 -19 -42 0 -43C19 -42 18 -14 0 -12Z', tone('#FFFDF6', '#FFE6EE', '#E8AFC4'), 1) +
  line('M0 -13V-42', '#E8AFC4', 0.8) +
  oval([-6, -30], 3, 2.6, '#F0708E') +
  oval([2, -25], 3, 2.6, '#F0708E') +
  line('M-10 -20Q-2 -24 8 -34', '#6FA050', 1.1) +
  line('M0 12V20', '#E2412A', 2);
/**
 * The crescent lies between two arcs with the same ends: the long one of radius 15 dips to about
 * -47.6 and the flatter one of radius 17 to about -60.4. That leaves it nearly 13 thick at the
 * bottom, with its horns pointing up.
 */
const MOON_STAFF =
  oval([0, -58], 20, 20, glow('#FFFFFF', '#BFE4FF', '#4A6AD0'), 0, 0.8) +
  line('M0 34V-46', INK, 4) +
  line('M0 34V-46', '#7A86B4', 2.2) +
  shape('M-14 -68A15 15 0 1 0 14 -68A17 17 0 0 1 -14 -68Z', MOON, 1) +
  shape('M-4 -48H4V-41H-4Z', GOLD, 0.8);
const LEDGER =
  shape('M-12 6V-12Q-6 -15 0 -12Q6 -15 12 -12V6Q6 3 0 6Q-6 3 -12 6Z', '#FFF6DC', 1) +
  line('M0 -12V6M-9 -7H-3M-9 -3H-3M3 -7H9M3 -3H9', '#8A5A34', 1);

/**
 * The rows give height, half-width and half-depth from the neck down to the hem; everything
 * painted on the coat is wrapped around these rings.
 */
export const slayer: Townsman = {
  sex: 'female',
  hair: SILVER,
  brow: '#4A688C',
  held: ICE_BLADE,
  aim: [-0.5, 0.4, 0.75],
  rows: rings('60 4.8 4.4, 57 9 6, 50 10 7.2, 40 8 6.4, 34 9 7.6, 22 12 10.2, 11 14.6 12.2'),
  coat: FROST,
  sleeve: FROST,
  cuff: STEEL,
  plate: STEEL,
  legs: '#2C4A6E',
  boots: STEEL,
  cape: tone('#8FC4F0', '#2F5A94'),
  // Later entries cover earlier ones. The front panel reaches up to 36 and the belt spans 35 to
  // 40, so the belt hides the panel's upper edge.
  paint: (body) => [
    shape(body.wrap('M-24 36L24 36L28 12L0 8L-28 12Z'), tone('#5A8CC4', '#2C4A7A'), 0.9),
    line(body.wrap('M-20 34L-23 13L0 9.6L23 13L20 34'), '#DFF2FF', 1),
    shape(body.band(60, 52), STEEL, 0.8),
    line(body.round(12), '#DFF2FF', 1.4),
    belt(body, 40, 35, '#2C4A6E'),
    disc(body, 48, 3.6, tone('#FFFFFF', '#7FD8FF', '#2F7AC0')),
  ],
  // The crown is a flat path that ignores the hair surface it could use, so it looks the same from
  // every side.
  crown: () => bun(SILVER) + shape('M-8 -18L-11 -27L-4 -22L0 -33L4 -22L11 -27L8 -18Q0 -15 -8 -18Z', ICE, 0.9),
};

export const gemEnvoy: Townsman = {
  sex: 'female',
  hair: PLUM,
  held: GEM_STAFF,
  rows: rings('60 4.8 4.4, 57 8.8 5.8, 50 9.8 7, 40 7.8 6.2, 34 9 7.6, 22 12.6 10.6, 6 16.4 13.6'),
  coat: AMETHYST,
  sleeve: LILAC,
  wide: 7,
  cuff: GILT,
  legs: '#43236E',
  boots: '#43236E',
  // The four stones sit within the belt, between 35 and 40.5. A stone that has turned too far
  // aside becomes an empty string; it still counts in the index, so the others keep their own
  // colours.
  paint: (body) => [
    shape(body.wrap('M-16 36L16 36L24 6L0 3L-24 6Z'), LILAC, 0.8),
    line(body.wrap('M-16 36L-24 6') + body.wrap('M16 36L24 6'), GILT, 1.2),
    line(body.round(7.8), GILT, 1.8),
    collar(body, '#F4E4FF'),
    belt(body, 40.5, 35, '#43236E'),
    ...[-44, -15, 15, 44].map((a, i) =>
      body.facing(a, 37) > 0.2
        ? oval(body.point(a, 37.6), 1.9, 1.9, ['#F0503A', '#4CC98A', '#4AA0F0', '#F0C040'][i], 0.7)
        : '',
    ),
  ],
  // The middle stone is raised by 2.4, to -21, because the band below it is arched.
  crown: () =>
    bun(PLUM) +
    line('M-13 -16Q0 -23 13 -16', GILT, 2) +
    [-9, 0, 9]
      .map((x, i) => oval([x, -18.6 - (x ? 0 : 2.4)], 2.4, 2.8, ['#4AA0F0', '#F0503A', '#4CC98A'][i], 0.8))
      .join(''),
};

/**
 * No hair colour is given, so the head falls back on the common one.
 */
export const hostess: Townsman = {
  sex: 'female',
  held: FAN,
  aim: [-0.3, 0.5, 0.85],
  rows: rings('60 4.8 4.4, 57 8.8 5.8, 50 9.6 7, 43 7.6 6, 36 9 7.6, 22 13 10.8, 5 17 14'),
  coat: CLOUD,
  sleeve: PEARL,
  wide: 8,
  cuff: '#E8708F',
  legs: '#A83A62',
  boots: '#A83A62',
  // The sash from 46 to 41 is painted over the lower edge of the yoke, and the ribbons come last
  // because they start at 42, on top of the sash.
  paint: (body) => [
    shape(body.band(60, 46), tone('#FFFFFF', '#FFF0D8', '#E8C48A'), 0.8),
    collar(body, '#E8708F'),
    line(body.round(7), GILT, 1.8),
    line(body.wrap('M-60 12Q-50 20 -38 14Q-28 8 -18 14M60 12Q50 20 38 14Q28 8 18 14'), '#FFF6FA', 1.6),
    shape(body.band(46, 41), '#C83A62', 0.8),
    line(body.wrap('M-5 42L-12 18M5 42L10 16'), '#C83A62', 2.6),
  ],
  /** Two loops of hair, as fairies wear them, and a scarf from arm to arm. */
  crown: () =>
    both((s) => {
      // Multiplying each x by s mirrors the loop, so a single path serves both sides. The heights
      // are left alone.
      const loop = `M${s * 3} -17C${s * 4} -36 ${s * 18} -40 ${s * 17} -28C${s * 16} -20 ${s * 8} -18 ${s * 5} -15`;
      return line(loop, INK, 7) + line(loop, '#3A2A36', 4.8);
    }) +
    shape('M-6 -17Q-9 -24 -4 -25Q-2 -22 0 -27Q2 -22 4 -25Q9 -24 6 -17Q0 -14.6 -6 -17Z', GOLD, 0.8) +
    oval([0, -20], 1.7, 1.9, '#E2412A', 0.6) +
    both((s) => oval([s * 12, -13], 3.2, 3, '#FF8FA8', 0.8) + oval([s * 12, -13], 1, 1, '#fff')),
  regalia: scarf(4, '#FFE0A0', '#FFF8E0'),
};

/**
 * The figure widens little below the chest, from 12.4 at height 50 to 15 at the hem, which makes
 * him stout beside the others.
 */
export const storekeeper: Townsman = {
  sex: 'male',
  held: LEDGER,
  aim: [-0.1, 0.4, 0.9],
  rows: rings('60 5.6 5.2, 57 10.4 7, 50 12.4 10, 40 13 11.6, 34 13 11.4, 22 13.4 11.4, 9 15 12.6'),
  coat: tone('#7FB0A4', '#3E7468', '#1D443C'),
  sleeve: HEMP,
  wide: 5,
  cuff: '#8A5A34',
  legs: '#4B4156',
  boots: '#2F2430',
  // The loop of the key ring hangs from the belt at 35 down to about 29.5, and the key starts
  // there, at 29. Its path goes on in relative screen steps, so it hangs straight down with teeth
  // 6 and 3 below its top. It is left out when that side turns away, but the loop is wrapped like
  // the rest.
  paint: (body) => [
    shape(body.wrap('M-20 60L20 60L22 9L0 7L-22 9Z'), HEMP, 0.8),
    line(body.wrap('M0 58L0 8M-7 50L7 50M-7 44L7 44M-7 28L7 28'), '#86603A', 1),
    line(body.round(10.4), '#D9B878', 1.8),
    belt(body, 39, 34, '#4A2C18'),
    line(body.wrap('M36 35Q42 24 48 35'), GILT, 1.6) +
      (body.facing(42, 26) > 0.2
        ? line(`M${body.point(42, 29).join(' ')}v8m0 -2h3m-3 -3h2`, '#F0C45A', 1.6)
        : ''),
  ],
  beard: (skull) => line(skull.wrap('M-26 -14Q-12 -9.6 0 -11Q12 -9.6 26 -14'), '#4A3B46', 2.4),
  // The cap itself is flat, while its band is taken from the hair surface and so follows the
  // turned head.
  crown: (hair) =>
    shape('M-13 -13Q-12 -29 0 -29Q12 -29 13 -13Q0 -9 -13 -13Z', tone('#5E8E84', '#26544A'), 1) +
    shape(hair.band(14, 9.5), '#D9B878', 0.8) +
    shape('M-3 -29H3V-33H-3Z', '#D9B878', 0.8),
};

/**
 * He has no held item; what he bears is drawn by carried from the positions of both hands. Sleeves
 * in the skin tone make his arms look bare.
 */
export const porter: Townsman = {
  sex: 'male',
  rows: rings('60 5.2 4.8, 57 9.6 6.2, 50 10.8 7.8, 40 9 7.4, 34 9.6 8, 24 11.4 9.4, 18 12 10'),
  coat: HEMP,
  sleeve: SKIN,
  cuff: '#8A5A34',
  legs: '#5A6478',
  boots: UMBER,
  // The sash comes after the collar and hem, and the two short creases are placed below its lower
  // edge at 34.5.
  paint: (body) => [
    collar(body, '#C8503A'),
    line(body.round(18.8), '#C8503A', 1.4),
    shape(body.band(39.5, 34.5), '#C8503A', 0.8),
    line(body.wrap('M-26 30L-8 31M10 24L30 26'), '#86603A', 1),
  ],
  crown: (hair) =>
    bun() + shape(hair.band(12, 7), '#C8503A', 0.8) + line('M12 -10L19 -6M12 -10L18 -13', '#C8503A', 3),
  /** A chest that nobody else would lift. */
  carried(view, { right, left }) {
    // The chest is centred between the hands sideways and in depth, then moved 4 forward, but its
    // height comes from the right hand alone, plus 2. Hands at (-12, 10, 40) and (12, 10, 40) give
    // (0, 14, 42).
    const [x, y] = view(
      add(
        [(right.hand[0] + left.hand[0]) / 2, (right.hand[1] + left.hand[1]) / 2, 0],
        [0, 4, right.hand[2] + 2],
      ),
    );
    // Offsets are added after projection, so the chest shows its front with lid and lock at every
    // angle.
    const at = (dx: number, dy: number) => `${(x + dx).toFixed(1)} ${(y + dy).toFixed(1)}`;
    // The lid reaches down to -11 and the box begins at -12, so the overlap hides the seam. Straps
    // and lock are painted last, across both.
    return (
      shape(`M${at(-15, -12)}L${at(15, -12)}L${at(15, 8)}L${at(-15, 8)}Z`, UMBER, 1.1) +
      shape(
        `M${at(-16, -17)}L${at(16, -17)}L${at(16, -11)}L${at(-16, -11)}Z`,
        tone('#E0B47A', '#A87444', '#5E3A1E'),
        1,
      ) +
      line(`M${at(-9, -17)}L${at(-9, 8)}M${at(9, -17)}L${at(9, 8)}`, '#D9B878', 2.2) +
      shape(`M${at(-3, -13)}L${at(3, -13)}L${at(3, -5)}L${at(-3, -5)}Z`, GOLD, 0.8)
    );
  },
};

/** He tells of a realm that nobody finds twice; half of his face belongs to the moon. */
export const moonEnvoy: Townsman = {
  sex: 'male',
  hair: HAIR,
  held: MOON_STAFF,
  rows: rings('60 5.4 5, 57 10 6.6, 50 11.6 8.4, 40 11 8.8, 34 11.4 9.2, 22 14 11.6, 5 17 14'),
  coat: DUSK,
  sleeve: DUSK,
  wide: 8,
  cuff: '#BFD0F4',
  legs: '#10162E',
  boots: '#10162E',
  cape: DUSK,
  // The stars are pairs of angle and height. They are flat dots, not wrapped paths, so each one is
  // tested and dropped once its place on the robe turns aside.
  paint: (body) => [
    shape(body.wrap('M-10 60L10 60L16 5L0 3L-16 5Z'), tone('#DCE8FF', '#9CB0DC', '#5A6CA4'), 0.8),
    line(body.round(6.8), '#BFD0F4', 1.8),
    ...[
      [-44, 26],
      [-34, 14],
      [38, 30],
      [46, 17],
      [-50, 40],
      [52, 44],
    ].map(([a, up]) => (body.facing(a, up) > 0.2 ? oval(body.point(a, up), 1.2, 1.2, '#FFF6C8') : '')),
    belt(body, 40, 35.4, '#3A4A84'),
    disc(body, 48, 3.4, MOON),
  ],
  /** The mask covers the right half of his face. */
  beard: (skull) =>
    shape(skull.wrap('M-70 2L-2 4L-3 -8L-14 -11L-40 -10L-64 -6Z'), MOON, 0.9) +
    (skull.facing(-27) > 0.15 ? line(skull.wrap('M-42 -3Q-28 -1 -15 -4'), '#28325E', 2.2) : ''),
  crown: (hair) => {
    // This outer edge runs from the left side over the top to the right and is left open, so that
    // each case below can close it in its own way.
    const hood = 'M-18.4 5C-21 -14 -13 -27 0 -29C13 -27 21 -14 18.4 5';
    // With the face turned away the hood is closed straight across below, which covers the back of
    // the head.
    if (hair.facing(0) < 0) return shape(`${hood}L14 14H-14Z`, DUSK, 1.1);
    // Here the path returns along the inner edge instead, leaving a hole for the face. The crown
    // is the last thing the head paints, so a closed shape would hide the features.
    return (
      shape(`${hood}L14 2C15 -10 10 -16 0 -17C-10 -16 -15 -10 -14 2Z`, DUSK, 1.1) +
      line('M-14 2C-15 -10 -10 -16 0 -17C10 -16 15 -10 14 2', '#BFD0F4', 1.4) +
      shape('M-4 -25A4.4 4.4 0 1 0 4 -25A5 5 0 0 1 -4 -25Z', '#FFF6C8', 0.7)
    );
  },
};
