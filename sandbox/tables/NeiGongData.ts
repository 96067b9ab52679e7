/** Inner power: what each star gives, and what it costs to leave it. Every tenth one raises the skill. */
import type { TableProgram } from '../tables';

/**
 * Ten stars make a layer, so numerals needs an entry for every ten of these.
 */
const HIGHEST = 50;
const [PILL, BOOK] = ['251409', '251410'];
const numerals = ['一', '二', '三', '四', '五'];

export default {
  columns: {
    star: 'number',
    magics: 'array;',
    magicsPars: 'array;',
    magics1Pars: 'string',
    desc: 'string',
    img: 'string',
    needItem: 'array;,',
  },
  rows: Array.from({ length: HIGHEST + 1 }, (_, star) => {
    // Stars 1 to 10 are layer 0, 11 is layer 1 and 50 is layer 4. Star 0 would come to -1 without
    // the max.
    const layer = Math.max(0, Math.floor((star - 1) / 10));
    const gives = { mpValue: 120 * star, hpValue: 80 * star, pDefenseValue: `${2 * star},${4 * star}` };
    // Star 0 and the highest cost nothing. Star 20 takes 11 pills and, being a tenth one, 2 books;
    // its skill is 16001002, which absorbs 600.
    return {
      star,
      magics: Object.keys(gives),
      magicsPars: Object.values(gives),
      magics1Pars: star ? `1600100${layer + 1}` : null,
      desc: star ? `每次最多吸收${300 * (layer + 1)}点伤害` : '激活后，可消耗魔法吸收玩家造成的伤害',
      img: star ? `第${numerals[layer]}重` : '未激活',
      needItem: star && star < HIGHEST ? [[PILL, 1 + Math.floor(star / 2)], ...(star % 10 ? [] : [[BOOK, 1 + layer]])] : null,
    };
  }),
} satisfies TableProgram;
