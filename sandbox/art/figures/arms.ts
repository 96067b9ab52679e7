/** Pictures of weapons, drawn upright: by rank, and those of the wardrobe. */
import { d, glow, INK, line, oval, shape, spline, tone } from '../pen';
import { GILT, GOLD, MIRROR } from './materials';
import { RAD } from './space';
import type { Weapon } from './weapons';

/** Reach, blade, the line of light on it, how far the guard spreads. */
const BLADES: readonly (readonly [reach: number, blade: string, light: string, guard: number])[] = [
  [40, 'M-1.9 -5L-1.9 -34L0 -39L1.9 -34L1.9 -5Z', 'M0 -7V-33', 5],
  [46, 'M-2.9 -7L-3.4 -37L0 -46L3.4 -37L2.9 -7Z', 'M0 -40V-10', 7],
  [55, 'M-3.6 -8L-4.8 -44L0 -55L4.8 -44L3.6 -8Z', 'M0 -48V-12', 9],
  [
    67,
    'M-4 -9L-4.4 -24L-8 -28L-5.6 -34L-6.4 -50L0 -67L6.4 -50L5.6 -34L8 -28L4.4 -24L4 -9Z',
    'M0 -60V-12',
    13,
  ],
  [
    80,
    'M-4.5 -9L-5 -22L-12 -30L-7 -34L-13 -46L-7.4 -50L-9 -62Q-3 -66 0 -80Q3 -66 9 -62L7.4 -50L13 -46L7 -34L12 -30L5 -22L4.5 -9Z',
    'M0 -72V-12M-5 -52L0 -46L5 -52M-5 -36L0 -30L5 -36',
    16,
  ],
];
const plainHilt = shape('M-5 -6H5V-3.2H-5Z', '#5A3317', 0.9) + shape('M-1.4 -3H1.4V6H-1.4Z', '#3A2012', 0.9);
/**
 * The guard's tips lie at plus and minus wide, so it spans twice that number: 7 at rank 1 gives 14
 * across. The red stone, grip and pommel keep one size at every rank.
 */
const gildedHilt = (wide: number) =>
  shape(
    d`M0 -3Q${-wide / 2} -2 ${-wide} -10Q${-wide / 2} -9 0 -11Q${wide / 2} -9 ${wide} -10Q${wide / 2} -2 0 -3Z`,
    GOLD,
    0.9,
  ) +
  oval([0, -6.5], 2.2, 2.2, '#E2412A', 0.7) +
  shape('M-1.7 -3H1.7V8H-1.7Z', '#5A2418', 0.9) +
  oval([0, 9.5], 2.6, 2.6, GOLD, 0.9);

/**
 * The hand is at the origin and y falls towards the tip, so a blade ending at y -55 has a reach of
 * 55. Rank must be a whole number from 0 to 4; any other finds no row and fails when the row is
 * unpacked.
 */
export function sword(rank: number, steel: string, halo: string): Weapon {
  const [reach, blade, light, guard] = BLADES[rank];
  // Later parts cover earlier ones: the halo lies behind the steel, and the hilt comes last to
  // hide the foot of the blade. An empty halo adds nothing once the parts are joined.
  const picture = [
    halo && oval([0, -36], 15, 39, halo, 0, 0.8),
    shape(blade, steel, 1.1),
    line(light, '#FFFDF0', 1.3, 0.9),
    rank ? gildedHilt(guard) : plainHilt,
  ];
  return { reach, picture: picture.join('') };
}

/**
 * Ranks 2 and 3 share these horns. Rank 3 enlarges them 1.45 times and moves them down by 10, so
 * their foot lands at 10 - 32 * 1.45 = -36.4 and overlaps the shaft, which ends at -37.
 */
const HORNS = 'M0 -32C-10 -34 -11 -46 -5 -53C-6 -45 -4 -39 0 -38C4 -39 6 -45 5 -53C11 -46 10 -34 0 -32Z';
/**
 * An open line, stroked 4.6 wide in ink and then 2.6 in brown, which leaves an edge of 1 on either
 * side. SUN gets its edge the same way.
 */
const CROOK = 'M0 -31C-8 -34 -7 -45 .5 -45C8 -45 7.5 -35 1.5 -35.5';
/**
 * A circle of radius 14 around (0, -66), made of two half arcs; the stone of rank 4 must keep the
 * same centre.
 */
const SUN = 'M-14 -66a14 14 0 1 0 28 0a14 14 0 1 0 -28 0';
const RAYS =
  'M-3 -80L0 -91L3 -80ZM-14 -71L-25 -74L-15 -63ZM14 -71L25 -74L15 -63ZM-11 -57L-18 -47L-6 -54ZM11 -57L18 -47L6 -54Z';
const stone = (y: number, r: number, fill: string) =>
  oval([0, y], r, r, fill, 0.9) + oval([-r * 0.3, y - r * 0.36], r * 0.28, r * 0.25, '#fff');
const WOOD = tone('#EABB7E', '#A66E3A', '#5E361A');

/** Reach, and the head with its stone. */
const STAFFS: readonly (readonly [reach: number, head: (gem: string) => string])[] = [
  [
    46,
    () =>
      shape('M-1.9 -26L-2.2 -42Q0 -46 2.2 -42L1.9 -26Z', WOOD, 1) +
      line('M-2 -32Q5 -35 2 -39', '#5A3317', 1.6),
  ],
  [48, (gem) => line(CROOK, INK, 4.6) + line(CROOK, '#A06A38', 2.6) + stone(-39.5, 2.8, gem)],
  [54, (gem) => shape(HORNS, GOLD, 1) + stone(-46, 4.6, gem)],
  [
    66,
    (gem) =>
      `<g transform="translate(0 10) scale(1.45)">${shape(HORNS, GOLD, 0.8)}</g>` +
      shape('M0 -70L6 -60L0 -50L-6 -60Z', gem, 1) +
      line('M-3 -61L0 -66', '#fff', 1.2),
  ],
  [82, (gem) => line(SUN, INK, 5.4) + line(SUN, GILT, 3.4) + shape(RAYS, GOLD, 0.9) + stone(-66, 7, gem)],
];

/**
 * The shaft runs from 28 below the hand to reach - 29 above it, but never less than 30: a reach of
 * 46 would give 17 and gets 30, while 82 gives 53, just inside the ring of the sun. Ranks 0 and 1
 * are of wood and ignore metal.
 */
export function staff(rank: number, gem: string, metal: string, halo: string): Weapon {
  const [reach, head] = STAFFS[rank];
  const picture = [
    halo && oval([0, 14 - reach], 23, 23, halo, 0, 0.8),
    shape(d`M-1.7 28L-1.7 ${-Math.max(30, reach - 29)}H1.7L1.7 28Z`, rank < 2 ? WOOD : metal, 1),
    head(gem),
  ];
  return { reach, upright: true, picture: picture.join('') };
}

/** A war fan, spread: its leaf, the edge of the leaf, its ribs. The higher the rank, the larger it is. */
export function fan(rank: number, leaf: string, edge: string, ribs: string, halo: string): Weapon {
  const size = [0.9, 1, 1.12, 1.3, 1.5][rank];
  // Degrees count from straight up, positive to the right, around a pivot at (0, -2): at(0, 29) is
  // (0, -31).
  const at = (degrees: number, r: number) => [Math.sin(degrees * RAD) * r, -2 - Math.cos(degrees * RAD) * r];
  const turns = [-54, -36, -18, 0, 18, 36, 54];
  const arc = (r: number) => turns.map((turn) => at(turn, r));
  // Ribs run from 5 to 28 while the leaf covers 11 to 29, so they show bare near the pivot and
  // stop just short of the edge.
  const folds = turns.map((turn) => d`M${at(turn, 5)}L${at(turn, 28)}`).join('');
  const tips = turns.map((turn) => oval(at(turn, 30.5), 1.7, 1.7, GOLD, 0.6)).join('');
  // The inner arc is reversed so that the leaf's outline runs out along one edge and back along
  // the other; in the same direction it would cross itself.
  const picture = [
    halo && oval([0, -20], 30, 24, halo, 0, 0.7),
    shape(`${spline(arc(29))}${spline(arc(11).reverse(), 'L')}Z`, leaf, 1),
    line(spline(arc(26.5)), edge, 1.8),
    line(folds, INK, 1.9),
    line(folds, ribs, 0.9),
    rank > 2 ? tips : '',
    oval([0, -2], 1.8, 1.8, GOLD, 0.8),
    line('M0 0Q2 5 .5 10', edge, 1.5),
  ];
  // The scale in the markup changes only the picture, so reach has to be multiplied here too: rank
  // 3 gives 38 * 1.3 = 49.4.
  return {
    reach: 38 * size,
    upright: true,
    picture: `<g transform="scale(${size})">${picture.join('')}</g>`,
  };
}

/** A broad blade that shines: its halo, its steel, the shade on its right half. */
const festive = (halo: string, steel: string, dark: string): Weapon => ({
  reach: 52,
  picture:
    oval([0, -27], 10, 30, halo, 0, 0.8) +
    shape('M-3.2 -6L-4 -44L0 -54L4 -44L3.2 -6Z', steel, 1) +
    shape('M0 -53L4 -44L3.2 -6H0Z', dark, 0, 0.4) +
    line('M0 -47V-9', '#fff', 0.8) +
    shape('M-8 -8.5Q-3.5 -5 0 -8Q3.5 -5 8 -8.5Q6.5 -2.5 0 -2.5Q-6.5 -2.5 -8 -8.5Z', GOLD, 0.9) +
    shape('M-1.6 -3H1.6V6.5H-1.6Z', '#6B2A1C', 0.9) +
    oval([0, 8], 2.2, 2.2, GOLD, 0.9),
});
export const FASHION_ARMS: readonly Weapon[] = [
  festive(glow('#DDF6FF', '#5CB8FF', '#2A7BFF'), MIRROR, '#2E7BC8'),
  festive(glow('#FFF3C4', '#FF9A3A', '#D9331E'), tone('#FFFFFF', '#FFD0DC', '#D9315F'), '#8C1640'),
];
