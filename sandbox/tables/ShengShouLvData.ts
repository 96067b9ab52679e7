/** Holy beasts: what each star gives, what it costs to leave it, and what the beasts may wear by then. */
import type { TableProgram } from '../tables';

export const BEASTS = ['青龙', '白虎', '朱雀', '玄武'];
/** Of equipment. */
export const STAGES = 5;
const STARS = 100;

/** The first beast is there from the beginning. */
export const opensAt = (beast: number) => 10 * beast;

export default {
  columns: {
    star: 'number',
    level: 'number',
    equipLevel: 'numbers;',
    tips: 'string',
    magic: 'array;',
    magicPars: 'array;',
    needcount: 'number',
  },
  rows: Array.from({ length: STARS + 1 }, (_, star) => {
    const next = BEASTS.findIndex((_, beast) => opensAt(beast) > star);
    const level = Math.ceil(star / 10);
    const gives = {
      hpValue: 90 * star,
      publicAttackValue: `${4 * star},${7 * star}`,
      pDefenseValue: `${2 * star},${4 * star}`,
      baoJiValue: 3 * star,
      renXingValue: 3 * star,
      ...(level && { attackRate: level / 200 }),
    };
    return {
      star,
      level,
      equipLevel: BEASTS.map((_, beast) =>
        star < opensAt(beast) ? 0 : Math.min(STAGES, 1 + Math.floor((star - opensAt(beast)) / 15)),
      ),
      tips: next < 0 ? '' : `再升${opensAt(next) - star}星可驯服${BEASTS[next]}`,
      magic: Object.keys(gives),
      magicPars: Object.values(gives),
      needcount: star < STARS ? 100 + 40 * star : null,
    };
  }),
} satisfies TableProgram;
