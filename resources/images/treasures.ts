/** What is sold and given: diamonds in eight amounts, cards for a time, emblems that grow. Their foot stands on (0, 0). */
import { figures, GILT, glint, golden, group, lightOf, rays } from './gilt';
import { both, d, glow, INK, line, oval, type Point, shape, tone } from './pen';

const GOLD = tone('#FFF9D0', '#F6BE46', '#A5611B');
const WOOD = tone('#E8A45E', '#A8602E', '#5E2E16');
const LACQUER = tone('#F0603C', '#B4281C', '#5E0E10');

/** White, pale, middle, dark, deep. */
export const HUES = {
  azure: ['#FFFFFF', '#BFEFFF', '#5AB8F6', '#2478D0', '#123F8C'],
  violet: ['#FFFFFF', '#F0D2FF', '#B97AF0', '#7A3CC4', '#3F1A7C'],
  rose: ['#FFFFFF', '#FFD8E6', '#F986AE', '#D0487C', '#7C1C48'],
  gold: ['#FFFFFF', '#FFF3B0', '#FFC53A', '#D9821A', '#7C3C08'],
  jade: ['#FFFFFF', '#D0FFE4', '#5CD6A0', '#239068', '#0B4C3C'],
} as const;
/**
 * The place of a shade in its row carries meaning: `gem` takes the first four for facets and the
 * fifth for the edge, the rays of emblems and soul rings take the third, and lights take the first
 * three. A new row needs all five in the same order.
 */
export type Hue = keyof typeof HUES;

// The corners of a cut stone: the table, the crown, and the point to which its facets run.
const [A, B, C, D, E, F, G, H]: readonly Point[] = [
  [-0.55, -0.62],
  [0, -0.62],
  [0.55, -0.62],
  [-1, -0.16],
  [-0.4, -0.16],
  [0.4, -0.16],
  [1, -0.16],
  [0, 0.86],
] as const;
/** Each with its shade. */
const FACETS = [
  [[A, C, G, D], 1],
  [[A, B, E], 0],
  [[C, G, F], 2],
  [[D, E, H], 2],
  [[E, F, H], 1],
  [[F, G, H], 3],
] as const;

/**
 * Draws one cut stone around (x, y): it reaches `r` to either side, 0.62 r up and 0.86 r down, so
 * (x, y) is neither its foot nor its exact middle.
 */
export function gem(x: number, y: number, r: number, hue: Hue = 'azure', turn = 0): string {
  // Scales the unit corners by `r` and closes the path. The `!` holds because eight names are
  // taken from a list of eight points.
  const path = (corners: readonly (Point | undefined)[]) =>
    `M${corners.map((corner) => d`${corner!.map((v) => v * r)}`).join('L')}Z`;
  // Order matters: the first facet fills the whole crown, and the next two are painted over its
  // ends.
  const facets = FACETS.map(([corners, shade]) => shape(path(corners), HUES[hue][shade], 0));
  // The silhouette lies under the facets, in the darkest shade. Its third argument grows with the
  // stone but stops at 1.2, so a stone of 5 gets 1.2 instead of 0.85, and one of 20 gets 3.4.
  const edge = shape(path([A, C, G, H, D]), HUES[hue][4], Math.max(1.2, r * 0.17));
  return group(edge + facets.join(''), x, y, 1, turn);
}

/**
 * Fixed angles instead of random ones, so that the same heap comes out the same at each drawing.
 */
const TURNS = [-14, 10, 24, -28, 4, -8, 18, -20, 30, -4] as const;
const RARE = ['violet', 'rose', 'gold'] as const;

/** Stones in rows, the upper ones behind; every fourth in another colour where the amount is great. */
function heap(rows: readonly number[], r: number, y = 0, mixed = false): string {
  // Counts stones through all rows, not within one, so colour, size and angle go on changing from
  // row to row.
  let i = 0;
  const stone = (row: number, place: number) => {
    i++;
    // The last row stands on the foot line and each row before it 0.92 r higher. With rows [1, 2]
    // and r = 22 the single stone is raised by 20.24.
    const up = (rows.length - 1 - row) * r * 0.92;
    // In a mixed heap the 4th stone is rose, the 8th gold, the 12th violet, and then the round
    // begins again.
    const hue = mixed && i % 4 === 0 ? RARE[(i / 4) % 3]! : 'azure';
    // Sizes go round through 1.01, 1.08 and 0.94 of `r`. Neighbours stand 1.62 r apart, less than
    // a stone's full width of 2 r, so they overlap.
    return gem(place * r * 1.62, y - up - r * 0.62, r * (0.94 + (i % 3) * 0.07), hue, TURNS[i % 10]);
  };
  // Later elements cover earlier ones, so rows must be listed from the back to the front.
  // Subtracting half of (count - 1) centres a row: three stones stand at -1, 0 and 1.
  return rows
    .flatMap((count, row) => Array.from({ length: count }, (_, k) => stone(row, k - (count - 1) / 2)))
    .join('');
}

const floor = (wide: number) =>
  oval([0, 0], wide, wide * 0.24, glow('#04121A', '#04121A', '#04121A'), 0, 0.75);

/** An open chest. */
function chest(face: string, load: string): string {
  // A strap ten wide down the front. In the list below, `load` comes after the lid and before the
  // front, so the front hides the lowest stones and the heap seems to lie inside.
  const band = (x: number) => shape(`M${x - 5} -50H${x + 5}V-1H${x - 5}Z`, GOLD, 1.2);
  return [
    floor(74),
    shape('M-56 -50L-62 -84C-56 -104 56 -104 62 -84L56 -50Z', face, 2),
    shape('M-50 -52L-54 -80C-48 -94 48 -94 54 -80L50 -52Z', '#2A0E10', 1.2),
    lightOf(0, -62, 58, ['#FFFFFF', '#FFF0A0', '#FFB13A']),
    shape('M-62 -84C-56 -104 56 -104 62 -84L58 -78C50 -96 -50 -96 -58 -78Z', GOLD, 1.4),
    load,
    shape('M-58 -50H58L54 0H-54Z', face, 2),
    line('M-54 -34H54M-52 -17H52', '#2A0E10', 1.2, 0.45),
    shape('M-60 -52H60V-43H-60Z', GOLD, 1.5),
    band(-44) + band(44),
    shape('M-54 -7H54V0H-54Z', GOLD, 1.2),
    shape('M-11 -48H11V-30Q0 -20 -11 -30Z', GOLD, 1.5),
    oval([0, -37], 3, 3, INK) + line('M0 -36V-30', INK, 2.4),
  ].join('');
}

/**
 * Stands on y = 0 and is painted after its heap, whose foot is at -46, just inside the mouth; the
 * bowl and the box below cover their heaps in the same way. Moving a rim means moving that number
 * in `piles` too.
 */
const pouch =
  shape('M-30 0C-46 -10 -42 -40 -22 -48H22C42 -40 46 -10 30 0Z', tone('#C79AF0', '#7A48B8', '#3E1E74'), 2) +
  line('M-20 -40C-28 -26 -28 -14 -22 -6M20 -40C28 -26 28 -14 22 -6', '#3E1E74', 1.5, 0.6) +
  shape('M-25 -50Q0 -42 25 -50L23 -43Q0 -35 -23 -43Z', GOLD, 1.4) +
  line('M16 -42Q24 -34 20 -22M16 -42Q30 -38 30 -26', '#F0B646', 2.4);
const bowl =
  shape(
    'M-46 -34H46C44 -14 30 -4 16 -3H-16C-30 -4 -44 -14 -46 -34Z',
    tone('#FFFFFF', '#DCECF6', '#8CB0C8'),
    2,
  ) +
  line('M-38 -24C-28 -14 -20 -30 -10 -20C0 -10 8 -28 18 -20C28 -12 32 -26 39 -24', '#2478D0', 2.4) +
  shape('M-48 -38H48V-31H-48Z', GOLD, 1.4) +
  shape('M-18 -4H18L21 1H-21Z', GOLD, 1.2);
const box =
  shape('M-50 -36H50L46 0H-46Z', LACQUER, 2) +
  shape('M-53 -40H53V-32H-53Z', GOLD, 1.4) +
  shape('M0 -28L10 -17L0 -6L-10 -17Z', GOLD, 1.2) +
  line('M-40 -17H-18M18 -17H40', '#FFD777', 1.8);

/**
 * Each tuple is spread into `gem`, so it must keep that order: x, y, radius, hue, turn.
 */
const beside = (...stones: readonly (readonly [number, number, number, Hue, number])[]) =>
  stones.map((stone) => gem(...stone)).join('');

/** From a pinch to a chest that cannot be shut. */
const piles: readonly (() => string)[] = [
  () => floor(44) + heap([1, 2], 22),
  () => floor(54) + heap([1, 2, 3], 19),
  () => floor(64) + heap([2, 3, 4, 5], 16),
  () =>
    floor(50) +
    heap([2, 3, 3], 13, -46) +
    pouch +
    beside([-42, -7, 11, 'azure', -20], [44, -7, 10, 'azure', 16]),
  () =>
    floor(60) +
    heap([2, 4, 5], 13, -34) +
    bowl +
    beside([-56, -7, 11, 'azure', 14], [56, -7, 12, 'azure', -18]),
  () =>
    floor(66) +
    heap([2, 4, 5, 6], 12, -35, true) +
    box +
    beside([-62, -8, 12, 'violet', -14], [62, -8, 12, 'azure', 20]),
  () =>
    chest(WOOD, heap([3, 5, 6], 12, -44, true)) +
    beside([-70, -8, 12, 'rose', -16], [68, -8, 13, 'azure', 12]),
  () =>
    rays(0, -62, 94, '#FFF3B0', 1) +
    chest(LACQUER, heap([3, 5, 6, 7], 12.5, -42, true)) +
    beside(
      [-80, -9, 14, 'azure', -12],
      [-62, -7, 11, 'gold', 18],
      [62, -8, 13, 'violet', -20],
      [82, -8, 12, 'azure', 14],
    ),
];
/**
 * `pile` shows one of these for ranks 1 to 3, two for 4 to 6, three from 7, and moves them
 * outwards as the heap grows: at rank 8 the last lands near (5, -85).
 */
const GLINTS = [
  [-18, -40, 7],
  [22, -30, 5],
  [4, -66, 8],
] as const;

/** Of diamonds, from 1 to 8, on 200 x 176 with its foot on (100, 158). */
export const pile = (rank: number): string =>
  piles[rank - 1]!() +
  GLINTS.slice(0, Math.ceil(rank / 3))
    .map(([x, y, r]) => glint(x * (0.6 + rank / 12), y * (0.4 + rank / 9), r))
    .join('');

/**
 * Two equal ellipses, the lower one 3 further down, give the coin its thickness.
 */
const coin = (x: number, y: number, r: number): string =>
  oval([x, y + 3], r, r * 0.42, GOLD, 1.4) +
  oval([x, y], r, r * 0.42, GOLD, 1.4) +
  shape(
    d`M${x - r * 0.24} ${y}L${x} ${y - r * 0.12}L${x + r * 0.24} ${y}L${x} ${y + r * 0.12}Z`,
    '#8A4A10',
    0,
  );

/** Stacks of coins, from 1 to 6; on the same canvas. */
export function coins(rank: number): string {
  const stack = (i: number) => {
    const side = i % 2 ? 1 : -1;
    // Stacks alternate around the middle: 0, 30, -30, 60, -60.
    const x = side * Math.ceil(i / 2) * 30;
    // Each stack is one coin lower than the one before it: at rank 3 they have 9, 8 and 7.
    const height = 3 + 2 * rank - 2 * Math.ceil(i / 2) + (i % 2);
    return Array.from({ length: Math.max(height, 2) }, (_, k) => coin(x, -10 - 7 * k, 22)).join('');
  };
  // Reversed so that the middle, tallest stack is painted last and stands in front. Beyond rank 5
  // there are no more stacks, only higher ones.
  const stacks = Array.from({ length: Math.min(rank, 5) }, (_, i) => stack(i)).reverse();
  return floor(40 + 8 * rank) + stacks.join('') + glint(-8, -14 - 14 * rank, 6 + rank / 2);
}

// ---- for a time ----

const TERMS = {
  week: { sign: '周', days: 7, hue: 'azure', face: tone('#7CC4F6', '#2A6CB8', '#12346C') },
  month: { sign: '月', days: 30, hue: 'violet', face: tone('#C9A0F4', '#7240B4', '#351668') },
  life: { sign: '终身', days: 0, hue: 'gold', face: tone('#FF8A5A', '#C22E1E', '#5E0E10') },
} as const;
export type Term = keyof typeof TERMS;

/** 116 x 150. Its days are the beads around the sign; a card for life has a sun instead. */
export function termCard(term: Term): string {
  const { sign, days, hue, face } = TERMS[term];
  // Thirty beads on a circle of radius 39 are about 8.2 apart, so the larger bead, 9.2 across,
  // would overlap there.
  const size = days > 7 ? 2.4 : 4.6;
  const beads = Array.from({ length: days }, (_, i) => {
    // Minus a quarter turn puts the first bead at the top; as y points down, the rest follow
    // clockwise.
    const angle = (i / days) * Math.PI * 2 - Math.PI / 2;
    return oval([Math.cos(angle) * 39, -84 + Math.sin(angle) * 39], size, size, GOLD, 0.8);
  });
  const [w, h, r] = [54, 146, 10];
  // The card's outline set in by `i`, its corners cut as concave arcs because the sweep flag is 0.
  // Drawn at 0 and at 5, the two leave a gilt rim between them.
  const body = (i: number) =>
    d`M${-w + i + r} ${-h + i}H${w - i - r}A${r} ${r} 0 0 0 ${w - i} ${-h + i + r}V${-i - r}A${r} ${r} 0 0 0 ${w - i - r} ${-i}H${-w + i + r}A${r} ${r} 0 0 0 ${-w + i} ${-i - r}V${-h + i + r}A${r} ${r} 0 0 0 ${-w + i + r} ${-h + i}Z`;
  return [
    shape(body(0), GILT, 2.2),
    shape(body(5), face, 1.4),
    days ? '' : rays(0, -84, 60, '#FFE48A', 1, 24),
    lightOf(0, -84, 46, HUES[hue].slice(0, 3), 0.7),
    oval([0, -84], 30, 30, face, 1.4),
    ...beads,
    golden(sign, 0, -85, sign.length > 1 ? 32 : 46),
    beside([0, -22, 13, hue, 0], [-22, -20, 9, 'azure', -10], [22, -20, 9, 'azure', 10]),
  ].join('');
}

// ---- emblems ----

interface Emblem {
  /** From 1 to 5. */
  readonly tier: number;
  readonly stones: number;
  readonly sign: string;
  /**
   * Should be centred on (0, 0): it is drawn once in metal and again at 0.8 in enamel, and the
   * difference is the rim.
   */
  readonly body?: string;
  readonly enamel?: string;
  readonly hue?: Hue;
}

const TIERS: readonly { readonly metal: string; readonly enamel: string; readonly hue: Hue }[] = [
  {
    metal: tone('#F4C896', '#B87844', '#5A2E18'),
    enamel: tone('#8A6A50', '#5A3E2C', '#2A1A10'),
    hue: 'jade',
  },
  {
    metal: tone('#FFFFFF', '#B9CBD8', '#54697B'),
    enamel: tone('#6E9CC0', '#2F5C86', '#12304E'),
    hue: 'azure',
  },
  { metal: GOLD, enamel: tone('#4FB39A', '#1F6E60', '#0A2F2A'), hue: 'rose' },
  { metal: GOLD, enamel: tone('#A272E0', '#5C30A0', '#24104C'), hue: 'violet' },
  {
    metal: tone('#FFFDE0', '#FFC83A', '#D9521A'),
    enamel: tone('#F0603C', '#B0201A', '#4E080C'),
    hue: 'gold',
  },
];
const SHIELD = 'M0 -32C9 -26 20 -25 28 -28C31 -8 26 16 0 32C-26 16 -31 -8 -28 -28C-20 -25 -9 -26 0 -32Z';
/**
 * Two half arcs, since an SVG arc that ends where it starts draws nothing.
 */
const DISC = 'M0 -31A31 31 0 0 1 0 31A31 31 0 0 1 0 -31Z';
const CROWN = 'M-15 -27L-20 -43L-9 -36L0 -50L9 -36L20 -43L15 -27Q0 -32 -15 -27Z';

/**
 * 156 x 124 around (0, 0). Each tier adds a pair of feathers and its metal; each step within it a stone. The third
 * brings a crown, the fourth a wheel of light.
 */
function emblem({ tier, stones, sign, body = SHIELD, ...own }: Emblem): string {
  // What the emblem brings itself wins over its tier. Leave a field out rather than passing
  // undefined, which would replace the tier's value; the metal comes from the tier alone.
  const { metal, enamel, hue } = { ...TIERS[tier - 1]!, ...own };
  // `side` mirrors place and turn. Feather 0 is the innermost and largest, at 35 degrees; each
  // further one turns 24 more and shrinks a little.
  const feather = (side: number, i: number) =>
    group(
      shape('M-6 0C-9 -16 -5 -34 3 -46C9 -32 9 -14 6 0Z', metal, 1.5) +
        line('M0 -4Q-1 -22 2 -36', '#FFFDF0', 1.2, 0.7),
      side * 12,
      6 + i * 2,
      0.87 + tier * 0.11 - i * 0.074,
      side * (35 + i * 24),
    );
  // Counts down, so the outermost pair is painted first and the inner ones overlap it.
  const feathers = Array.from({ length: tier }, (_, i) => both((side) => feather(side, tier - 1 - i)));
  // Places around zero: two stones at -0.5 and 0.5, three at -1, 0 and 1. Further down, the outer
  // ones are raised by 4 for each whole place, which bends the row upwards at its ends.
  const row = Array.from({ length: stones }, (_, i) => i - (stones - 1) / 2);
  return [
    tier > 3 ? rays(0, 0, 66, HUES[hue][2], 1, 24) + lightOf(0, 0, 52, HUES[hue].slice(0, 3)) : '',
    ...feathers,
    tier > 2 ? shape(CROWN, metal, 1.6) + gem(0, -36, 5, hue) : '',
    shape(body, metal, 2.2),
    group(shape(body, enamel, 1.5), 0, 0, 0.8),
    line('M-17 -14Q-8 -19 3 -19', '#FFFFFF', 2.4, 0.35),
    figures(sign, 0, -1, sign.length > 1 ? 29 : 35),
    ...row.map((place) => gem(place * 15, 30 - Math.abs(place) * 4, 8, hue)),
  ].join('');
}

/**
 * Three levels make a tier: level 7 is tier 3 with one stone, level 9 the same tier with three.
 * `TIERS` has five rows, so levels must lie between 1 and 15.
 */
export const vip = (level: number): string =>
  emblem({ tier: Math.ceil(level / 3), stones: ((level - 1) % 3) + 1, sign: String(level) });

/** In the same room: a stone for each level, and with every second one a band and another light. */
export function soulRing(level: number): string {
  const bands = Math.ceil(level / 2);
  // The hue stays gold from level 9 on, while bands are still added. Level 0 would find no hue.
  const hue = (['jade', 'azure', 'violet', 'rose', 'gold'] as const)[Math.min(bands, 5) - 1]!;
  const circle = (r: number) => `M0 ${-r}A${r} ${r} 0 0 1 0 ${r}A${r} ${r} 0 0 1 0 ${-r}`;
  // Three strokes on one circle: the ink shows 1 on either side of the bronze, and a thin light
  // runs along the middle. Each band lies 8 further in, so level 12 ends with radius 8 and level
  // 13 would reach 0.
  const band = (r: number) =>
    line(circle(r), INK, 7) + line(circle(r), '#D9892A', 5) + line(circle(r), '#FFF0B0', 1.8);
  const stone = (i: number) => {
    // Starts at the top and goes clockwise: of four stones, the second stands at (48, 0), on the
    // outermost band.
    const turn = (i / level) * 2 * Math.PI;
    return gem(Math.sin(turn) * 48, -Math.cos(turn) * 48, 8.5, hue);
  };
  return [
    rays(0, 0, 62, HUES[hue][2], 1, 24),
    lightOf(0, 0, 46, HUES[hue].slice(0, 3)),
    ...Array.from({ length: bands }, (_, i) => band(48 - i * 8)),
    ...Array.from({ length: level }, (_, i) => stone(i)),
  ].join('');
}

/**
 * The index is the rank. `tier` also decides the ornaments: rank 0 has a crown, ranks 1 and 2 the
 * wheel of light as well.
 */
const SPONSORS: readonly Emblem[] = [
  { tier: 3, stones: 1, sign: '金', body: DISC, enamel: tone('#E6A544', '#A0601A', '#4E2808'), hue: 'gold' },
  { tier: 4, stones: 2, sign: '星', body: DISC, enamel: tone('#5AB0F0', '#225CA8', '#0B2450'), hue: 'azure' },
  { tier: 5, stones: 3, sign: '王', body: DISC, enamel: tone('#C070E8', '#7A2298', '#300A44'), hue: 'rose' },
];
/** From 0 to 2; on the alternative edition the highest has another name. */
export const sponsor = (rank: number, sign = SPONSORS[rank]!.sign): string =>
  emblem({ ...SPONSORS[rank]!, sign });
