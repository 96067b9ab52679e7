/** The wheel of fate, and the hunters' lanterns. */
import { iconPicture } from '../marks';
import { type Drawing, down, GILT, INK, type Material, material, radial, type SheetSource } from '../svg';

type Spot = readonly [x: number, y: number];

/** From the middle of the wheel; its layout puts the cells of the holes there, too. */
const HOLES_AT = 156;
/**
 * The last argument goes into the tag as it is, so it must be complete, quoted attributes.
 */
const disc = ([x, y]: Spot, radius: number, rest: string) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" ${rest}/>`;

/** Twelve holes, the first at the top, with a red thread that runs from one to the next. The middle is free for texts. */
const wheel: Drawing = (size) => {
  // Only the middle depends on the size; the radii are fixed. The outermost disc of 193 just fits
  // into 390, where the middle is 195.
  const middle = size / 2;
  // Takes the turn as a part of the full circle, clockwise from the top, and rounds to hundredths
  // to keep the paths short. At size 390, radius 156 and turn 0 give (195, 39); turn 0.25 gives
  // (351, 195).
  const around = (radius: number, turn: number): Spot => [
    Math.round(100 * (middle + Math.sin(turn * 2 * Math.PI) * radius)) / 100,
    Math.round(100 * (middle - Math.cos(turn * 2 * Math.PI) * radius)) / 100,
  ];
  const holes = Array.from({ length: 12 }, (_, i) => around(HOLES_AT, i / 12));
  // The first hole starts the path and each later one adds a curve, so twelve holes have eleven
  // curves and the thread stays open between the last and the first.
  const thread = holes.map((hole, i) => {
    // The curve's control point lies half way between two holes, in turn outside (184) and inside
    // (130) their circle of 156. This makes the thread weave.
    const bend = around(i % 2 ? 184 : 130, (i - 0.5) / 12);
    return `${i ? `Q${bend.join(' ')} ` : 'M'}${hole.join(' ')}`;
  });
  // Drawn twice along the same path: wide and dark first, then narrow and red, which leaves a dark
  // outline on both sides.
  const line = (rest: string) => `<path d="${thread.join('')}" fill="none" ${rest}/>`;
  const hole = (spot: Spot) =>
    disc(spot, 31, `fill="#07161D" stroke="${INK}" stroke-width="6"`) +
    disc(spot, 31, 'fill="none" stroke="url(#gilt)" stroke-width="2.6"') +
    disc(spot, 24, 'fill="none" stroke="#4A8286" stroke-opacity=".45"');
  const mid: Spot = [middle, middle];
  // The order is the stacking: the holes come last and cover the thread where it passes through
  // their middles.
  return `${down('gilt', GILT)}
    ${disc(mid, 193, `fill="${INK}"`)}
    ${disc(mid, 190, 'fill="#0D2C39" stroke="url(#gilt)" stroke-width="4"')}
    <g fill="none" stroke="#E3B365">
      ${disc(mid, 118, 'stroke-opacity=".5" stroke-width="1.5"')}
      ${disc(mid, 110, 'stroke-opacity=".32" stroke-width="9" stroke-dasharray="3 11.4"')}
      ${disc(mid, 101, 'stroke-opacity=".4"')}
    </g>
    ${line(`stroke="${INK}" stroke-width="7"`)}${line('stroke="#C23F26" stroke-width="3.6"')}
    ${holes.map(hole).join('')}`;
};

/** Outline and colour by rank; each one is richer than the one before. */
const SHADES: readonly (readonly [path: string, colour: Material])[] = [
  ['M26 44Q50 34 74 44Q86 68 74 92Q50 102 26 92Q14 68 26 44Z', 'jade'],
  ['M32 38H68Q78 38 78 48V90Q78 100 68 100H32Q22 100 22 90V48Q22 38 32 38Z', 'azure'],
  ['M50 34Q70 50 82 50Q84 84 62 100H38Q16 84 18 50Q30 50 50 34Z', 'violet'],
  ['M34 38H66L84 58L74 100H26L16 58Z', 'gold'],
  ['M50 32L62 44L82 46L80 66L90 80L74 90L66 102H34L26 90L10 80L20 66L18 46L38 44Z', 'cinnabar'],
];

/** Hangs from the middle of its upper edge; beads count the rank. */
const lantern =
  (rank: number, lit: boolean): Drawing =>
  () => {
    // Ranks count from 1 to 5, the list from 0. Any other rank has no entry and fails here.
    const [shade, colour] = SHADES[rank - 1]!;
    const brim = rank > 2 ? 34 : 38;
    // Beads stand 11 apart around x = 50: rank 1 has one at 50, rank 3 has 39, 50 and 61. With the
    // outline each is 10.4 wide, so they don't touch.
    const bead = (_: unknown, i: number) =>
      disc(
        [50 + (i - (rank - 1) / 2) * 11, 118],
        4.4,
        `fill="${lit ? '#FFD35A' : '#587074'}" stroke="${INK}" stroke-width="1.6"`,
      );
    const glow = radial('glow', '', [
      [0, '#FFE9A8', 0.95],
      [0.5, '#FFC24A', 0.45],
      [1, '#FFC24A', 0],
    ]);
    // Unlit lanterns use the dim material for shade and cap alike, so their rank shows only in the
    // outline and the number of beads. All coordinates are fixed for a picture of 100 by 130.
    return `${material('shade', lit ? colour : 'dim')}${material('cap', lit ? 'gold' : 'dim')}${glow}
      ${lit ? disc([50, 68], 50, 'fill="url(#glow)" opacity=".55"') : ''}
      <g stroke="${INK}" stroke-width="2.4" stroke-linejoin="round">
        <path d="M50 0V24" stroke="#C08F4C" stroke-width="3"/>
        <path d="M22 ${brim}Q30 22 50 20Q70 22 78 ${brim}Q50 ${brim + 8} 22 ${brim}Z" fill="url(#cap)"/>
        <path d="${shade}" fill="url(#shade)"/><path d="M32 98H68L62 108H38Z" fill="url(#cap)"/>
      </g>
      <path d="M38 46Q32 68 38 92M62 46Q68 68 62 92" fill="none" stroke="${INK}" stroke-opacity=".35" stroke-width="1.8"/>
      ${lit ? `${disc([50, 72], 26, 'fill="url(#glow)"')}<path d="M42 84Q36 70 49 54Q64 70 58 84Q50 91 42 84Z" fill="#FFF6D6"/>` : ''}
      ${Array.from({ length: rank }, bead).join('')}`;
  };

/** Under a star, white for every colour. */
const orb: Drawing = (size) => {
  const mid: Spot = [size / 2, size / 2];
  // The white gets denser from the middle (0.12) to the rim (0.9) over a dark disc. At size 60
  // that disc reaches 28.5 plus half its outline, 29.5, and so isn't cut off.
  return `${radial('light', '', [
    [0, '#fff', 0.12],
    [0.6, '#fff', 0.28],
    [0.9, '#fff', 0.6],
    [1, '#fff', 0.9],
  ])}
    ${disc(mid, size / 2 - 1.5, `fill="#1B2126" stroke="${INK}" stroke-width="2"`)}
    ${disc(mid, size / 2 - 3, 'fill="url(#light)"')}
    <ellipse cx="${size / 2}" cy="${size * 0.24}" rx="${size * 0.26}" ry="${size * 0.1}" fill="#fff" opacity=".35"/>`;
};

/** Around the chosen hole. */
const ring: Drawing = (size) => {
  const mid: Spot = [size / 2, size / 2];
  // The halo is clear at both ends and strongest at 0.88. At size 76 that is about 33.4 of the
  // radius 38, right beside the thin line at 33.
  return `${radial('halo', '', [
    [0.75, '#FFD98A', 0],
    [0.88, '#FFD98A', 0.7],
    [1, '#FFD98A', 0],
  ])}${disc(mid, size / 2, 'fill="url(#halo)"')}${disc(mid, size / 2 - 5, 'fill="none" stroke="#FFE9B4" stroke-width="2.5"')}`;
};

export default {
  step: 2,
  pictures: {
    orb: [60, 60, null, orb],
    ring: [76, 76, null, ring],
    stone: [32, 32, null, iconPicture('ore', 'azure')],
    essence: [32, 32, null, iconPicture('star-prominences', 'violet')],
    wheel: [390, 390, null, wheel],
    ...Object.fromEntries(
      SHADES.flatMap((_, i) => [
        [`lantern-${i + 1}`, [100, 130, null, lantern(i + 1, true)]],
        [`lantern-${i + 1}-off`, [100, 130, null, lantern(i + 1, false)]],
      ]),
    ),
  },
} satisfies SheetSource;
