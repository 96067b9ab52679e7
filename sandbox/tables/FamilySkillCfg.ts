/** Skills that members learn for what they have given to their guild. */
import type { TableProgram } from '../tables';

/**
 * Each skill has 21 rows, since level 0 counts too: it gives 0 and holds the cost of level 1.
 */
const HIGHEST = 20;
const skills = [
  ['强身', 'jade-heal', 'hpValue', 150],
  ['破军', 'cinnabar-rage', 'attack', 6],
  ['铁壁', 'amber-shield', 'pDefenseValue', 4],
  ['会心', 'plum-focus', 'baoJiValue', 5],
  ['坚韧', 'jade-dome', 'renXingValue', 5],
] as const;
const ATTACKS = ['pAttackValue', 'mAttackValue', 'dAttackValue'];

export default {
  columns: {
    key: 'string', id: 'number', lv: 'number', name: 'string', icon: 'string', nameicon: 'string',
    magicAttrs: 'array;', magicAttrsPars: 'array;', needLv: 'number', costContribute: 'number',
  },
  rows: skills.flatMap(([name, icon, attribute, step], i) =>
    Array.from({ length: HIGHEST + 1 }, (_, lv) => {
      const magicAttrs = attribute === 'attack' ? ATTACKS : [attribute];
      // An attack is a range whose upper end is twice the lower, "18,36" at level 3, and the same
      // string is repeated for all three attacks.
      const value = attribute === 'attack' ? `${step * lv},${2 * step * lv}` : String(step * lv);
      // The larger bound wins in needLv: the fifth skill starts at 3 and rises to 4 at level 6.
      // The last level has no next one, hence no cost.
      return {
        key: `${i + 1}_${lv}`, id: i + 1, lv, name, icon, magicAttrs,
        magicAttrsPars: magicAttrs.map(() => value),
        needLv: Math.max(1 + Math.floor(i / 2), Math.ceil((lv + 1) / 2)),
        costContribute: lv < HIGHEST ? 40 * (lv + 1) : null,
      };
    }),
  ),
} satisfies TableProgram;
