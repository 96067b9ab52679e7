import { giftOf, spans } from '../portalGifts';
import type { TableProgram } from '../tables';

/** Gifts of the levels, packs to buy each day and week, and the gifts of the other programme. */
const counts = [4, 3, 3, 3];

export default {
  columns: {
    id: 'number', type: 'number', index: 'number', viplv: 'numbers;', item: 'array;,',
    cost: 'number', gold: 'number',
  },
  rows: counts
    .flatMap((count, type) =>
      spans.slice(0, count).map((span, index) => ({
        type, index, item: giftOf(index + type),
        viplv: type === 3 ? [index + 1, index + 1] : span,
        ...((type === 1 || type === 2) && { cost: 200 * type * (index + 1), gold: 80 * type * (index + 1) }),
      })),
    )
    .map((row, id) => ({ id, ...row })),
} satisfies TableProgram;
