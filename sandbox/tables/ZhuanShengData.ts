/** Rebirth: what each star costs to reach, and what it gives. Every tenth star begins another life. */
import type { TableProgram } from '../tables';

const LIVES = 36;
const [PILL, STONE, TOKEN] = ['251405', '251406', '251407'];

/** Of the player: the first two lives begin where it opens, the last one ends with the levels. */
const [FIRST, LAST] = [80, 120];
const levelFor = (lives: number) =>
  FIRST + Math.floor(((LAST - FIRST) * Math.max(0, lives - 1)) / (LIVES - 2));

function costOf(star: number) {
  const life = Math.floor(star / 10);
  const always = [
    [PILL, 2 + life],
    [STONE, 1 + life],
  ];
  return star % 10 ? always : [...always, [TOKEN, life]];
}

export default {
  columns: {
    star: 'number',
    needLv: 'number',
    needItem: 'array;,',
    maigicAttr: 'array;',
    maigicAttrPars: 'array;',
  },
  rows: Array.from({ length: LIVES * 10 + 1 }, (_, star) => {
    const attack = `${6 * star},${10 * star}`;
    const gives = {
      hpValue: 60 * star + 200 * Math.floor(star / 10),
      pAttackValue: attack,
      mAttackValue: attack,
      dAttackValue: attack,
      pDefenseValue: `${3 * star},${5 * star}`,
      baoJiValue: 4 * star,
      renXingValue: 4 * star,
    };
    return {
      star,
      needLv: star && levelFor(Math.floor((star - 1) / 10)),
      needItem: star ? costOf(star) : null,
      maigicAttr: Object.keys(gives),
      maigicAttrPars: Object.values(gives),
    };
  }),
} satisfies TableProgram;
