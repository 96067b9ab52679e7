/** What the underworld, dragons and constellations leave of their pieces. */
import type { TableProgram } from '../tables';
import {
  ACCESSORIES,
  DARK_ACCESSORIES,
  DRAGON,
  HIGHEST_QUALITY,
  idOf,
  STARS,
  starPiece,
  UNDERWORLD,
} from './EquipsData.forge';

/**
 * Lists what worn kinds and constellations yield, then gives both lists their common columns. The
 * position in YIELDS sets the hundreds of `index`.
 */
const YIELDS = [
  [ACCESSORIES, '243009'],
  [UNDERWORLD, '244004'],
  [DARK_ACCESSORIES, '244003'],
  [DRAGON, '244006'],
] as const;
/**
 * The last dragon piece has index 1349, which stays below the constellations' 2000.
 */
const worn = YIELDS.flatMap(([kind, item], k) =>
  kind.tiers.flatMap((_, tier) =>
    kind.names.map((_, i) => ({
      id: idOf(kind, tier + 1, kind.first + i),
      index: 1000 + 100 * k + 10 * tier + i,
      item: [[item, 2 * (tier + 1)]],
    })),
  ),
);
/**
 * `quality` counts from 0 but the id from 1, so unidentified pieces of quality 0 get no row here.
 */
const constellations = STARS.flatMap((_, type) =>
  [0, 1, 2, 3].flatMap((i) =>
    Array.from({ length: HIGHEST_QUALITY }, (_, quality) => ({
      id: starPiece(quality + 1, 4 * type + i),
      index: 2000 + 100 * quality + 4 * type + i,
      item: [['243001', quality + 1]],
    })),
  ),
);

export default {
  rows: [...worn, ...constellations].map((row) => ({
    ...row,
    isShow: 1,
    sortIndex: 3,
    typeName: '奇装',
    type: 3,
  })),
} satisfies TableProgram;
