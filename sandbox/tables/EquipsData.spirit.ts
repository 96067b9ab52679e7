/** The primordial spirit: a piece for each level. It is worn by nobody, the level itself counts. */
import type { TableProgram } from '../tables';

/**
 * Must not exceed five times the number of REALMS, here 6 * 5; beyond that the realm's name and
 * icon would be undefined.
 */
export const LEVELS = 30;
/** Of five levels each. */
export const REALMS = ['初醒', '凝神', '出窍', '分神', '合体', '大乘'];
const NUMERALS = '一二三四五';
const ICONS = ['soul', 'soul-violet', 'lotus', 'orb-violet', 'star', 'sun'];

export const idOf = (level: number) => `Q${String(level).padStart(3, '0')}`;

export default {
  rows: Array.from({ length: LEVELS }, (_, i) => {
    const level = i + 1;
    // Level 7 has i = 6, so realm 1 and the second numeral: 凝神二重, of quality 3.
    const realm = Math.floor(i / 5);
    const gives: Record<string, readonly number[]> = {
      hpValue: [380 * level],
      mpValue: [160 * level],
      publicAttackValue: [18 * level, 30 * level],
      pDefenseValue: [10 * level, 18 * level],
      mingZhongValue: [8 * level],
      shanBiValue: [8 * level],
      renXingValue: [9 * level],
    };
    // Numbers the columns by the order of keys above, from mainAttr_0 for hpValue to mainAttr_6.
    // EquipsData declares no mainAttr column past 6, so an eighth attribute needs one there too.
    const columns = Object.entries(gives).flatMap(([name, values], k) => [
      [`mainAttr_${k}`, name],
      [`mainAttr_${k}Pars`, values],
    ]);
    return {
      itemId: idOf(level),
      name: `元神·${REALMS[realm]}${NUMERALS[i % 5]}重`,
      quality: 2 + realm,
      itemLv: level,
      iconId: ICONS[realm],
      type_str: '元神',
      typeMain: 19,
      classify: '10',
      ...Object.fromEntries(columns),
      otherAttr_0: 'hpRate',
      otherAttr_0Pars: [level / 200],
    };
  }),
} satisfies TableProgram;
