/** Whoever does not find a piece makes it: the first ones from materials, each better one from two of the last. */
import type { TableProgram } from '../tables';
import { ACCESSORIES, DARK_ACCESSORIES, DRAGON, idOf, UNDERWORLD } from './EquipsData.forge';

/**
 * Builds one recipe for each tier and place of the four kinds in EquipsData.forge. Product and
 * ingredient ids both come from `idOf`, so a better piece asks for the same place one tier lower.
 * The order of KINDS becomes `subSortIndex` and `type2`.
 */
const KINDS = [
  { kind: ACCESSORIES, typeName2: '配饰', item: '243009', count: 6 },
  { kind: UNDERWORLD, typeName2: '幽冥装备', item: '244004', count: 8 },
  { kind: DARK_ACCESSORIES, typeName2: '幽冥配饰', item: '244003', count: 8 },
  { kind: DRAGON, typeName2: '驯龙装备', item: '244006', count: 12 },
];

/**
 * `tier` counts from 0 but ids count from 1, so `idOf(kind, tier, ...)` is the tier below the
 * product. L200 takes two L100, 12 of 244006 and 20000 money.
 */
export default {
  rows: KINDS.flatMap(({ kind, typeName2, item, count }, k) =>
    kind.tiers.flatMap((_, tier) =>
      kind.names.map((_, i) => ({
        id: idOf(kind, tier + 1, kind.first + i),
        isShow: 1,
        sortIndex: 4,
        subSortIndex: k + 1,
        typeName: '奇装',
        typeName2,
        type: 4,
        type2: k + 1,
        index: 10 * tier + i + 1,
        item1: tier
          ? [
              [idOf(kind, tier, kind.first + i), 2],
              [item, count * tier],
            ]
          : [kind === ACCESSORIES ? ['243008', 10] : [item, count]],
        targetIndex: [kind.container, kind.first + i],
        isNotice: kind === ACCESSORIES ? 1 : null,
        needMoney: 5000 * (tier + 1) ** 2,
        consumeType: 1,
      })),
    ),
  ),
} satisfies TableProgram;
