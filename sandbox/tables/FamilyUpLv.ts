/** Guild levels: what they give to each member, and what the next one costs. */
import type { TableProgram } from '../tables';

const HIGHEST = 10;
export const GUILD_LEVELS = Array.from({ length: HIGHEST }, (_, i) => i + 1);
/**
 * Shared with FamilyData so that both tables show the same limit: 25 at level 1, 70 at level 10.
 */
export const mostMembers = (lv: number) => 20 + 5 * lv;

export default {
  columns: {
    lv: 'number',
    maxCount: 'number',
    magicAttrs: 'array;',
    magicAttrsPars: 'array;',
    cost: 'number',
  },
  rows: GUILD_LEVELS.map((lv) => {
    const attack = `${8 * lv},${15 * lv}`;
    // Keys and values are split into two lists below, which match by position alone.
    const gives = {
      hpValue: 300 * lv,
      pAttackValue: attack,
      mAttackValue: attack,
      dAttackValue: attack,
      pDefenseValue: `${4 * lv},${8 * lv}`,
    };
    // The cost grows with the square of the level, 40,000 at level 2, and is 0 at the last.
    return {
      lv,
      maxCount: mostMembers(lv),
      magicAttrs: Object.keys(gives),
      magicAttrsPars: Object.values(gives),
      cost: lv < HIGHEST ? 10_000 * lv * lv : 0,
    };
  }),
} satisfies TableProgram;
