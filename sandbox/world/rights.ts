/** What levels of VIP and of the soul ring and the ranks of sponsors bring, as `VipDescData` promises it. */
import { ladders } from '#src/data/player/sponsors';
import { rows } from '../tables';
import type { Role } from './Role';

type Right =
  | 'addAttack'
  | 'addRecycle'
  | 'autoRecyle'
  | 'autoSplit'
  | 'decomposeAdd'
  | 'equipLootBuff'
  | 'payCount'
  | 'reduceDamage';

/** All of them together. */
export function rightOf(role: Role, right: Right): number {
  let sum = 0;
  for (const { attribute, type } of ladders) {
    const level = role.get(attribute);
    const rung = level > 0 && rows('VipData').find((row) => row.type === type && row.lv === level);
    if (rung) sum += Number(rung[right] ?? 0);
  }
  return sum;
}
