/** Why a thing is of no more use to somebody. Offers say so, and the sandbox's server refuses with the same words. */
import type { RowOf } from './config/rows';

type Thing = Pick<RowOf<'ItemData'>, 'useAttr' | 'foreverTimes' | 'type_str'>;

const [USED_UP, ALL_OPEN, OTHER_JOB, OVER, OWNED, HIGHEST] = [145, 155, 148, 3001, 3004, 68401];
const reasons: Readonly<Record<string, number>> = {
  M_KuoChong: ALL_OPEN,
  M_AddSkill: HIGHEST,
  M_TianJiaChengHao: OWNED,
  M_TianJiaShiZhuang: OWNED,
};
/** What only makes something grow that can grow no more. */
const MATERIAL = '材料';

/** The code of a row of `ErrorData`. */
export function whyUseless({ useAttr, foreverTimes, type_str }: Thing, isForJob = true): number {
  if (!isForJob) return OTHER_JOB;
  if (foreverTimes) return USED_UP;
  return reasons[useAttr?.[0] ?? ''] ?? (type_str === MATERIAL ? HIGHEST : OVER);
}
