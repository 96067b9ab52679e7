/*
 * Lists gifts for five thresholds; id counts from 1, but index and gift from 0, so 60 has id 2,
 * index 1 and giftOf(1).
 */
import { giftOf } from '../portalGifts';
import type { TableProgram } from '../tables';

export default {
  columns: {
    id: 'string', index: 'number', typeparent: 'number', completeConditionPar: 'number',
    rewardPar: 'array;,',
  },
  rows: [30, 60, 80, 100, 120].map((completeConditionPar, index) => ({
    id: String(index + 1),
    index,
    typeparent: 3,
    completeConditionPar,
    rewardPar: giftOf(index),
  })),
} satisfies TableProgram;
