/** Every piece of scenery that a map's plan can name. */

import {
  banner,
  boat,
  bridge,
  cityGate,
  fence,
  fenceSide,
  garland,
  gate,
  hall,
  haystack,
  house,
  jars,
  lanterns,
  pagoda,
  pavilion,
  rampart,
  rampartSide,
  scarecrow,
  shrine,
  stall,
  well,
} from './buildings';
import { drum, palisade, palisadeSide, rack, totem, tusks, watchtower } from './camp';
import { type Dice, group } from './pen';
import { column, mist, moonGate, palace, ribs, tent } from './places';
import {
  bamboo,
  bush,
  deadTree,
  flowers,
  GREEN,
  lotus,
  MAPLE,
  PEACH,
  PLUM,
  pine,
  reeds,
  tree,
  willow,
} from './plants';
import { bubbles, clam, coral, jellyLamp, kelp, seaGate } from './sea';
import {
  altar,
  bones,
  boulder,
  brazier,
  cliff,
  crystal,
  demonSkull,
  greatSword,
  lamp,
  lion,
  pillar,
  rock,
  ruin,
  sealPillar,
  spire,
  tablet,
  wall,
  wallSide,
} from './stones';
import {
  BANYAN,
  charmGate,
  elder,
  foxFire,
  foxStone,
  glowcaps,
  lastBridge,
  lilies,
  NIGHT_ELDER,
} from './woods';

/**
 * What paintMap needs to place a piece. The rows of a foot must be equally long, since occupy
 * takes the width from the first one. Free cells stay open to woods, while blocked and open ones
 * keep them off, along with the cells to their left, right and below. The size decides what is
 * hidden: a tree of 236 by 222 on one cell hides three columns in the three rows behind it. A
 * picture narrower than 133 points hides nobody, and a flat piece is painted before the standing
 * ones, at depth 0.
 */
export interface Piece {
  /** Its origin is the middle of the foot's lower edge. */
  draw(r: Dice): string;
  /** The cells it stands on, from the back: # blocked, . free, o open (a way even over water). */
  readonly foot: readonly string[];
  /** Width and height of its picture in points, which tells what it hides. */
  readonly size: readonly [number, number];
  /** One can walk below it. */
  readonly under?: boolean;
  /** Lies on the ground and hides nothing. */
  readonly flat?: boolean;
  /** Colours of its light on the ground, when it is dark. */
  readonly light?: readonly string[];
}

/**
 * Each of these lists runs from light to dark and is spread into glow as its arguments, so the
 * order matters and three colours belong in it. They colour only the pool of light that paintMap
 * lays on the ground below the scenery, and only for a plan that names a light. The flame in the
 * picture has its own colours, within the piece's drawing.
 */
const WARM = ['#FFE3A0', '#FFB347', '#E8702A'];
/**
 * These are the very colours into which soulFire dyes the three of lampLight: FFF3B0 becomes
 * CFFFEA, FFB347 becomes 6CF0C0 and FF7A1A becomes 1FA88A. Change both places together, or the
 * fire and its light on the ground no longer match.
 */
const SOUL = ['#CFFFEA', '#6CF0C0', '#1FA88A'];
/**
 * Dyeing a drawing leaves the light of its piece as it was, so a recoloured piece that shines has
 * to name a fitting list of its own.
 */
const AZURE = ['#E0F4FF', '#7FC4FF', '#3A6AD0'];
/**
 * This goes with the crystal in its undyed colours. The stones made by gem bring their own light
 * as a second argument, because their dye reaches the picture alone.
 */
const VIOLET = ['#EBD2FF', '#B07CF5', '#6A38C8'];
/** The same piece in other colours. */
const dyed = (draw: (r: Dice) => string, colours: Readonly<Record<string, string>>) => (r: Dice) =>
  draw(r).replace(/[0-9A-F]{6}/g, (c) => colours[c] ?? c);
/** Flames of the dead. */
const soulFire = dyed(brazier, {
  F2702A: '1FA88A',
  FFC24A: '6CF0C0',
  FFF6C8: 'C4FFEA',
  FFF3B0: 'CFFFEA',
  FFB347: '6CF0C0',
  FF7A1A: '1FA88A',
  '6B4A34': '5C566C',
  '452E22': '3D384C',
});
/** All flags of an army are red. */
const warBanner = dyed(banner, { '234F8C': '8E1A24', '1F6E60': '5A1A34' });
/** Crystals of another stone: its light side, its dark one, and the glow in it and around it. */
const gem = ([side, dark, ...shine]: readonly string[], light: readonly string[]): Piece => ({
  draw: dyed(crystal, {
    D9B8FF: side!,
    '8F62D9': dark!,
    F2E0FF: shine[0]!,
    A86CF0: shine[1]!,
    '5A2FB0': shine[2]!,
  }),
  foot: ['#'],
  size: [110, 118],
  light,
});
/** A small altar: a round step that one walks on, its disc in the colour of its side. */
const dais = (light: string, dark: string) => (r: Dice) =>
  group(
    0,
    0,
    [0.5, 0.5],
    dyed(altar, { DCD2B4: light, EFE7CF: 'FFF6DC', '8B8676': dark, A39470: dark, B3A582: dark })(r),
  );
/**
 * The shared part of all small altars; each adds only its own drawing. The picture is half of the
 * altar's 640 by 340, because dais scales that drawing by 0.5, so the two must change together.
 * Four cells are 280 points wide, which lets the rim stand out 20 points on either side of the
 * foot. With every cell open, the step can be walked on even where it lies over deep ground, and
 * being flat it is painted beneath whoever or whatever stands there.
 */
const STEP = { foot: Array(3).fill('oooo'), size: [320, 170], flat: true } as const;

/**
 * Each entry is checked as a Piece, yet the table keeps its own keys, from which PieceName is
 * made; a plain type annotation would widen them to any string. In a foot such as the gate's
 * '##..##', columns 0, 1, 4 and 5 are blocked and 2 and 3 let people through. Since one can walk
 * below it, those two cells also count as hidden, together with the four rows behind. When a
 * drawing grows or shrinks, its size has to follow, or people vanish in the open or show through
 * the picture.
 */
const PIECES = {
  tree: { draw: tree(GREEN), foot: ['#'], size: [236, 222] },
  peach: { draw: tree(PEACH), foot: ['#'], size: [236, 222] },
  maple: { draw: tree(MAPLE), foot: ['#'], size: [236, 222] },
  plum: { draw: tree(PLUM), foot: ['#'], size: [236, 222] },
  pine: { draw: pine, foot: ['#'], size: [210, 246] },
  willow: { draw: willow, foot: ['#'], size: [210, 232] },
  deadTree: { draw: deadTree, foot: ['#'], size: [150, 200] },
  bamboo: { draw: bamboo, foot: ['##'], size: [196, 216] },
  bush: { draw: bush, foot: ['#'], size: [90, 64] },
  flowers: { draw: flowers, foot: ['.'], size: [76, 50] },
  lotus: { draw: lotus, foot: ['.'], size: [130, 74] },
  reeds: { draw: reeds, foot: ['.'], size: [84, 84] },
  rock: { draw: rock, foot: ['#'], size: [100, 70] },
  boulder: { draw: boulder, foot: ['##'], size: [172, 112] },
  cliff: { draw: cliff, foot: ['####'], size: [288, 130] },
  spire: { draw: spire, foot: ['##'], size: [130, 170] },
  crystal: { draw: crystal, foot: ['#'], size: [110, 118], light: VIOLET },
  ruby: gem(['FFD9C8', 'F0503A', 'FFE9E0', 'FF7A5A', 'A81A1A'], ['#FFE0D0', '#FF8A6A', '#C8322A']),
  emerald: gem(['D0FFE4', '2FC88A', 'E6FFF0', '5CF0A8', '0F7A5A'], ['#E0FFF0', '#5CF0B0', '#1A8A6A']),
  topaz: gem(['FFF6C8', 'F0A92E', 'FFFBE0', 'FFD75A', 'B9701A'], ['#FFF6D0', '#FFD75A', '#E8962E']),
  brazier: { draw: brazier, foot: ['#'], size: [90, 124], light: WARM },
  soulFire: { draw: soulFire, foot: ['#'], size: [90, 124], light: SOUL },
  bones: { draw: bones, foot: ['.'], size: [90, 56], flat: true },
  altar: { draw: altar, foot: Array(7).fill('ooooooooo'), size: [640, 340], flat: true },
  daisGold: { ...STEP, draw: dais('F0C766', '9A6420') },
  daisJade: { ...STEP, draw: dais('7CF0C8', '1F6E60') },
  daisRed: { ...STEP, draw: dais('E8775A', '7E1F16') },
  daisBlue: { ...STEP, draw: dais('7DB4E8', '234F8C') },
  daisViolet: { ...STEP, draw: dais('B99AE8', '55308A') },
  daisBone: { ...STEP, draw: dais('B9B3A2', '4A4450') },
  lamp: { draw: lamp, foot: ['#'], size: [90, 114], light: WARM },
  pillar: { draw: pillar, foot: ['#'], size: [72, 144] },
  tablet: { draw: tablet, foot: ['#'], size: [72, 98] },
  lion: { draw: lion, foot: ['#'], size: [80, 102] },
  wall: { draw: wall, foot: ['##'], size: [172, 94] },
  wallSide: { draw: wallSide, foot: ['#', '#'], size: [68, 178] },
  ruin: { draw: ruin, foot: ['#.#'], size: [244, 150], under: true },
  gate: { draw: gate, foot: ['##..##'], size: [448, 250], under: true },
  house: { draw: house, foot: ['#####', '#####'], size: [430, 222] },
  hall: { draw: hall, foot: ['#######', '#######'], size: [560, 326] },
  pagoda: { draw: pagoda, foot: ['####', '####'], size: [360, 462] },
  cityGate: { draw: cityGate, foot: ['##..##'], size: [440, 310], under: true },
  rampart: { draw: rampart, foot: ['##'], size: [148, 142] },
  rampartSide: { draw: rampartSide, foot: ['#', '#'], size: [60, 230] },
  boat: { draw: boat, foot: ['...'], size: [214, 76], flat: true },
  pavilion: { draw: pavilion, foot: ['#..#', '....', '#..#'], size: [340, 300], under: true },
  stall: { draw: stall, foot: ['###'], size: [236, 150] },
  well: { draw: well, foot: ['##'], size: [132, 146] },
  shrine: { draw: shrine, foot: ['##'], size: [146, 138] },
  bridge: { draw: bridge, foot: ['ooooo', 'ooooo'], size: [380, 156], flat: true },
  fence: { draw: fence, foot: ['##'], size: [156, 60] },
  fenceSide: { draw: fenceSide, foot: ['#', '#'], size: [28, 128] },
  lanterns: { draw: lanterns, foot: ['#'], size: [130, 158], light: WARM },
  palace: { draw: palace, foot: Array(3).fill('############'), size: [820, 424] },
  moonGate: { draw: moonGate, foot: ['##..##'], size: [450, 190], under: true },
  column: {
    draw: column(['#D0553A', '#A8321F', '#6E1B14'], ['#F0B646', '#FFE29A']),
    foot: ['#'],
    size: [84, 258],
  },
  whiteColumn: {
    draw: column(['#FFFBEE', '#E2DCC8', '#A9A290'], ['#CFC8B2', '#F4EFDF']),
    foot: ['#'],
    size: [84, 258],
  },
  blackColumn: {
    draw: column(['#6E6684', '#443E56', '#26222F'], ['#3FA88C', '#8FE0C4']),
    foot: ['#'],
    size: [84, 258],
  },
  tent: { draw: tent(['#D8543A', '#A82A1B', '#6E1B14']), foot: ['###'], size: [236, 200] },
  blueTent: { draw: tent(['#5A93D6', '#2F63A0', '#1B3A66']), foot: ['###'], size: [236, 200] },
  ribs: { draw: ribs, foot: ['#.#.#.#'], size: [540, 190], under: true },
  mist: { draw: mist(['#FDFEFF', '#DDEFF6', '#8CC0DE']), foot: ['.'], size: [330, 90] },
  sealPillar: { draw: sealPillar, foot: ['#'], size: [70, 290], light: WARM },
  greatSword: { draw: greatSword, foot: ['##'], size: [150, 370], light: AZURE },
  demonSkull: { draw: demonSkull, foot: ['####', '####'], size: [330, 230], light: WARM },
  redCoral: { draw: coral(['#8C2434', '#E2505A', '#FF9A8A']), foot: ['##'], size: [150, 150] },
  goldCoral: { draw: coral(['#9A5A1C', '#F0A83A', '#FFD66A']), foot: ['##'], size: [150, 150] },
  violetCoral: { draw: coral(['#4A2A7A', '#9A6AE0', '#D9B8FF']), foot: ['##'], size: [150, 150] },
  clam: { draw: clam, foot: ['##'], size: [160, 130], light: VIOLET },
  kelp: { draw: kelp, foot: ['#'], size: [100, 170] },
  jellyLamp: { draw: jellyLamp, foot: ['#'], size: [60, 118], light: AZURE },
  bubbles: { draw: bubbles, foot: ['.'], size: [60, 60] },
  seaGate: { draw: seaGate, foot: ['#....#'], size: [420, 264], under: true },
  banyan: { draw: elder(BANYAN), foot: ['####', '####'], size: [470, 440] },
  garland: { draw: garland, foot: ['#..#'], size: [230, 178], under: true, light: WARM },
  scarecrow: { draw: scarecrow, foot: ['#'], size: [100, 144] },
  elder: { draw: elder(NIGHT_ELDER), foot: ['####', '####'], size: [470, 440] },
  charmGate: { draw: charmGate, foot: ['#..#'], size: [312, 216], under: true },
  foxStone: { draw: foxStone, foot: ['#'], size: [80, 108] },
  foxFire: { draw: foxFire, foot: ['.'], size: [50, 96], light: VIOLET },
  glowcaps: { draw: glowcaps, foot: ['.'], size: [76, 44] },
  lastBridge: { draw: lastBridge, foot: Array(8).fill('ooo'), size: [260, 420], flat: true },
  lilies: { draw: lilies, foot: ['.'], size: [90, 60] },
  palisade: { draw: palisade, foot: ['##'], size: [150, 106] },
  palisadeSide: { draw: palisadeSide, foot: ['#', '#'], size: [40, 180] },
  drum: { draw: drum, foot: ['#'], size: [110, 112] },
  totem: { draw: totem, foot: ['#'], size: [90, 184] },
  rack: { draw: rack, foot: ['##'], size: [150, 140] },
  watchtower: { draw: watchtower, foot: ['##'], size: [210, 400] },
  tusks: { draw: tusks, foot: ['#....#'], size: [420, 246], under: true },
  blackTent: { draw: tent(['#A84A5E', '#5A1F3A', '#2E0F24']), foot: ['###'], size: [236, 200] },
  banner: { draw: banner, foot: ['#'], size: [104, 182] },
  warBanner: { draw: warBanner, foot: ['#'], size: [104, 182] },
  jars: { draw: jars, foot: ['#'], size: [92, 64] },
  haystack: { draw: haystack, foot: ['#'], size: [108, 92] },
} satisfies Record<string, Piece>;
/**
 * Taken from the table, so a new entry can be named in plans and woods at once, and a removed or
 * renamed one makes the compiler point out typed plans that still use it.
 */
export type PieceName = keyof typeof PIECES;
/**
 * The result is widened to Piece so that callers can ask any piece for under, flat or light, which
 * many entries leave out; they then read undefined, which counts as no. The name must be a key of
 * the table, as only the compiler checks it. Each call hands out the same shared entry, and what
 * differs between two trees comes from the dice given to draw.
 */
export const pieceOf = (name: PieceName): Piece => PIECES[name];
