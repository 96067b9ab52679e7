/** What the four pieces of a constellation give together, by the least quality among them. */
import { type Growth, namesOf, valuesOf } from '../ladders';
import type { TableProgram } from '../tables';
import { HIGHEST_QUALITY, STARS, starPiece } from './EquipsData.forge';

const GIVES: Growth = { hpValue: 400, publicAttackValue: [20, 35], pDefenseValue: 30 };
/** The first quality that makes a set. */
const FIRST = 4;
const WORDS = ['初耀', '流光', '无暇', '辉煌', '不朽'];

export default {
  columns: {
    typelv: 'number',
    type: 'number',
    lv: 'number',
    suitname: 'string',
    equips: 'array;',
    magic: 'array;',
    magicPars: 'array;',
  },
  rows: STARS.flatMap((star, type) =>
    WORDS.slice(0, HIGHEST_QUALITY - FIRST + 1).map((word, i) => ({
      typelv: 10 * (type + 1) + FIRST + i,
      type: type + 1,
      lv: FIRST + i,
      suitname: `${word}${star}`,
      equips: [0, 1, 2, 3].map((k) => starPiece(FIRST + i, 4 * type + k)),
      magic: namesOf(GIVES),
      magicPars: valuesOf(GIVES, (i + 1) * (1 + type / 3)),
    })),
  ),
} satisfies TableProgram;
