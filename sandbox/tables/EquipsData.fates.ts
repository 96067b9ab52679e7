/** Fate stars: one kind for each hole, in six qualities, and those that only serve to be devoured. */
import type { TableProgram } from '../tables';

/** By hole: name, picture, what it gives and how much of it. */
// biome-ignore format: a table
export const STARS = [
  ['紫微', 'emperor',  'hpValue', [240]],
  ['天府', 'treasury', 'pDefenseValue', [16, 24]],
  ['武曲', 'general',  'publicAttackValue', [12, 20]],
  ['天机', 'oracle',   'mingZhongValue', [8]],
  ['太阴', 'moon',     'shanBiValue', [8]],
  ['太阳', 'sun',      'baoJiValue', [10]],
  ['天同', 'harmony',  'renXingValue', [10]],
  ['廉贞', 'chastity', 'mpValue', [160]],
  ['贪狼', 'wolf',     'baoJiShangHaiValue', [30]],
  ['巨门', 'gate',     'hpRecoveryValue', [12]],
  ['七杀', 'blades',   'appendHarmRate', [0.004]],
  ['破军', 'breaker',  'reductionHarmRate', [0.004]],
] as const;

const WORDS = ['凡', '灵', '真', '玄', '天', '神'];
/** From blue to pink. */
export const QUALITIES = [2, 3, 4, 5, 6, 7];
/** No level of theirs is shown. */
const FODDER = 1912;

export const starId = (quality: number, hole: number): string =>
  `MG${quality}${String(hole).padStart(2, '0')}`;

export default {
  rows: [
    ...QUALITIES.flatMap((quality, i) =>
      STARS.map(([name, icon], hole) => ({
        itemId: starId(quality, hole),
        name: `${WORDS[i]}·${name}`,
        quality,
        iconId: `fate-${icon}`,
        typeTwo: 1900 + hole,
        putSpace: hole,
        sortIndex: hole,
      })),
    ),
    { itemId: 'MG2X', name: '碎星', quality: 2, iconId: 'fate-splinter', typeTwo: FODDER, putSpace: -1 },
    { itemId: 'MG4X', name: '星髓', quality: 4, iconId: 'fate-marrow', typeTwo: FODDER, putSpace: -1 },
  ].map((star) => ({ ...star, type_str: '命格', typeMain: 19, otherIndex: [35] })),
} satisfies TableProgram;
