/** What the holy beasts wear: four pieces for each, in stages. */
import type { TableProgram } from '../tables';
import { BEASTS, opensAt, STAGES } from './ShengShouLvData';

/**
 * Builds a piece for each beast, kind of piece and stage. The place is `4 * b + i`, so the beasts
 * share container 30 without overlap as long as each has four pieces.
 */
const PIECES = [
  { name: '角', icon: 'horns', gives: ['publicAttackValue', [30, 50]] },
  { name: '鳞', icon: 'dragon-scale', gives: ['pDefenseValue', [20, 35]] },
  { name: '爪', icon: 'claw', gives: ['baoJiValue', [25]] },
  { name: '珠', icon: 'orb-violet', gives: ['hpValue', [600]] },
] as const;
/**
 * One word for each stage, by position; more STAGES need more words.
 */
const WORDS = ['灵', '玄', '地', '天', '圣'];

/**
 * `beast` and `piece` count from 0, `stage` from 1: `idOf(0, 2, 3)` is H1203.
 */
export const idOf = (beast: number, piece: number, stage: number) => `H${beast + 1}${piece}0${stage}`;

export default {
  rows: BEASTS.flatMap((beast, b) =>
    PIECES.flatMap(({ name, icon, gives: [attribute, values] }, i) =>
      Array.from({ length: STAGES }, (_, k) => {
        // Each stage asks for 15 stars more than the one before, while attributes grow with the
        // square of the stage: 30 and 50 become 270 and 450 at the third.
        const star = opensAt(b) + 15 * k;
        return {
          itemId: idOf(b, i, k + 1),
          name: `${beast}${WORDS[k]}${name}`,
          quality: k + 2,
          itemLv: k + 1,
          iconId: icon,
          type_str: '圣兽装备',
          typeMain: 14,
          putSpace: 4 * b + i,
          otherIndex: [30],
          classify: '10',
          sortIndex: 4 * b + i,
          discard: 1,
          checkXiTong: ['so_shengshou', `圣兽${star}星`, star],
          mainAttr_0: attribute,
          mainAttr_0Pars: values.map((one) => one * (k + 1) * (k + 1)),
        };
      }),
    ),
  ),
} satisfies TableProgram;
