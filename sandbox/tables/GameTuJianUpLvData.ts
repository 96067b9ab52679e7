/** What a card gives at each level, and what leads to the next one; from level 0 that is its activation. */
import type { TableProgram } from '../tables';
import { CARDS } from './GameTuJianData';

const HIGHEST = 10;

/** Of the first rank at the first level. A card gives the first of these that is named, and life besides. */
const VALUES: Readonly<Record<string, readonly number[]>> = {
  hpValue: [120],
  mpValue: [100],
  publicAttackValue: [6, 10],
  pDefenseValue: [6, 9],
  shanBiValue: [4],
  baoJiShangHaiValue: [12],
  xingYunValue: [1],
};

/** As tables list them. */
export function giftsOf({ gives, rank }: { gives: string; rank: number }, times: number) {
  const strength = times * (1 + 0.6 * (rank - 1));
  const value = (name: string, part = 1) =>
    VALUES[name]!.map((one) => Math.round(one * strength * part)).join(',');
  const gifts = { [gives]: value(gives), ...(gives !== 'hpValue' && { hpValue: value('hpValue', 0.4) }) };
  return times ? { magics: Object.keys(gifts), magicsPars: Object.values(gifts) } : {};
}

/** A ladder of that height for every card; each row says what leads to the next one. */
export function ladder(
  highest: number,
  step: (card: (typeof CARDS)[number], lv: number) => { need: readonly [id: string, count: number]; times: number },
): TableProgram {
  return {
    columns: {
      key: 'string',
      id: 'string',
      lv: 'number',
      needItemId: 'string',
      needItemCount: 'number',
      magics: 'array;',
      magicsPars: 'array;',
    },
    rows: CARDS.flatMap((card) =>
      Array.from({ length: highest + 1 }, (_, lv) => {
        const { need, times } = step(card, lv);
        const [needItemId, needItemCount] = lv < highest ? need : [null, null];
        const key = card.id + String(lv).padStart(2, '0');
        return { key, id: card.id, lv, needItemId, needItemCount, ...giftsOf(card, times) };
      }),
    ),
  };
}

export default ladder(HIGHEST, ({ item }, lv) => ({ need: [item, 1 + Math.floor(lv / 2)], times: lv }));
