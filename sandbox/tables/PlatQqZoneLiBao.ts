import { giftOf } from '../portalGifts';
import type { TableProgram } from '../tables';

/** Gifts for levels here, for levels as a member, and what a member of each level gets every day. */
const kinds = [
  [3, [30, 60, 80, 100, 120], '等级达到%s级'],
  [5, [1, 2, 3, 4, 5, 6], '黄钻等级达到<color=#FFF100>%s级</color>'],
  [6, [1, 2, 3, 4, 5, 6], ''],
] as const;

export default {
  columns: {
    id: 'string', index: 'number', typeparent: 'number', completeConditionPar: 'number',
    rewardPar: 'array;,', desc: 'string',
  },
  rows: kinds.flatMap(([typeparent, levels, desc]) =>
    levels.map((completeConditionPar, index) => ({
      id: `${typeparent}_${index}`, index, typeparent, completeConditionPar, desc,
      rewardPar: giftOf(index),
    })),
  ),
} satisfies TableProgram;
