/** Every piece of scenery that a map's plan can name. */

import {
  banner,
  boat,
  bridge,
  cityGate,
  fence,
  fenceSide,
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
  shrine,
  stall,
  well,
} from './buildings';
import type { Dice } from './pen';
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
import {
  altar,
  bones,
  boulder,
  brazier,
  cliff,
  crystal,
  lamp,
  lion,
  pillar,
  rock,
  ruin,
  spire,
  tablet,
  wall,
  wallSide,
} from './stones';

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
}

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
  crystal: { draw: crystal, foot: ['#'], size: [110, 118] },
  brazier: { draw: brazier, foot: ['#'], size: [90, 124] },
  bones: { draw: bones, foot: ['.'], size: [90, 56], flat: true },
  altar: { draw: altar, foot: Array(7).fill('ooooooooo'), size: [640, 340], flat: true },
  lamp: { draw: lamp, foot: ['#'], size: [90, 114] },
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
  lanterns: { draw: lanterns, foot: ['#'], size: [130, 158] },
  banner: { draw: banner, foot: ['#'], size: [104, 182] },
  jars: { draw: jars, foot: ['#'], size: [92, 64] },
  haystack: { draw: haystack, foot: ['#'], size: [108, 92] },
} satisfies Record<string, Piece>;
export type PieceName = keyof typeof PIECES;
export const pieceOf = (name: PieceName): Piece => PIECES[name];
