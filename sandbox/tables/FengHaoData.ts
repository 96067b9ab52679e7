/** Nobility: what each rank gives, and what the next one takes. */
import { SIGNS } from '../art/effects/emblems';
import type { TableProgram } from '../tables';

const [SEAL, EDICT] = ['251623', '251624'];

export default {
  columns: {
    lv: 'number',
    res: 'number',
    magicAttr: 'array;',
    magicAttrPars: 'array;',
    needLv: 'number',
    needMoney: 'number',
    itemIds: 'array;',
    itemCounts: 'array;',
  },
  rows: Array.from({ length: SIGNS.length + 1 }, (_, rank) => {
    // At rank 0 the spread receives 0 and adds nothing, so attackRate is absent there; rank 3 has
    // 0.03.
    const gives = {
      hpValue: 900 * rank,
      publicAttackValue: `${40 * rank},${70 * rank}`,
      pDefenseValue: `${25 * rank},${40 * rank}`,
      mpValue: 300 * rank,
      baoJiValue: 30 * rank,
      mingZhongValue: 20 * rank,
      ...(rank && { attackRate: rank / 100 }),
    };
    // Ranks 2, 5, 8 and so on also take an EDICT. Both lists test the same condition to stay
    // equally long: rank 5 takes 18 SEAL and 2 EDICT.
    const cost = {
      needLv: 70 + 5 * Math.floor(rank / 2),
      needMoney: 50_000 * (rank + 1),
      itemIds: rank % 3 === 2 ? [SEAL, EDICT] : [SEAL],
      itemCounts: rank % 3 === 2 ? [3 + 3 * rank, 1 + Math.floor(rank / 3)] : [3 + 3 * rank],
    };
    // The last rank equals SIGNS.length, so false is spread and its row has no cost.
    return {
      lv: rank,
      res: rank ? 600900 + rank : null,
      magicAttr: Object.keys(gives),
      magicAttrPars: Object.values(gives),
      ...(rank < SIGNS.length && cost),
    };
  }),
} satisfies TableProgram;
