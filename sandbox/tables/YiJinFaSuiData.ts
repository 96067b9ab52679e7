/** Body tempering: what a level of each place gives, what a try to leave it costs, and how often that succeeds. */
import type { TableProgram } from '../tables';

const HIGHEST = 20;
const PILL = '251613';

/** By place. */
const GIVES: readonly (readonly [string, readonly number[]])[] = [
  ['pDefenseValue', [12, 20]],
  ['hpValue', [260]],
  ['publicAttackValue', [10, 16]],
  ['renXingValue', [12]],
  ['mingZhongValue', [10]],
  ['mpValue', [180]],
  ['shanBiValue', [10]],
  ['hpValue', [320]],
  ['baoJiValue', [14]],
  ['publicAttackValue', [14, 22]],
];

const WHOLE = [
  ['hpValue', 60],
  ['mpValue', 25],
  ['renXingValue', 2],
  ['shanBiValue', 2],
] as const;

export default {
  columns: {
    id: 'string',
    pos: 'number',
    lv: 'number',
    magic: 'array;',
    magicPars: 'array;',
    costGold: 'number',
    costShenShi: 'number',
    costItem: 'array,',
    rate: 'number',
  },
  rows: GIVES.flatMap(([attribute, values], i) =>
    Array.from({ length: HIGHEST + 1 }, (_, lv) => {
      const isTop = lv === HIGHEST;
      const gives = {
        [attribute]: values.map((one) => one * lv).join(),
        // Every place strengthens the whole body a little.
        ...Object.fromEntries(WHOLE.filter(([name]) => name !== attribute).map(([name, one]) => [name, one * lv])),
        ...(lv >= 10 && { hpRate: lv / 1000 }),
      };
      return {
        id: `${i + 1}_${lv}`,
        pos: i + 1,
        lv,
        magic: Object.keys(gives),
        magicPars: Object.values(gives),
        // What is seen costs money, what is within costs stones.
        costGold: isTop || i >= 5 ? null : 5000 * (lv + 1),
        costShenShi: isTop || i < 5 ? null : 2 + lv,
        costItem: isTop ? null : [PILL, 1 + Math.floor(lv / 2)],
        rate: isTop ? null : Math.max(0.2, 1 - 0.05 * lv).toFixed(2),
      };
    }),
  ),
} satisfies TableProgram;
