/** What levels of VIP and of the soul ring and the ranks of sponsors bring, as `VipDescData` promises it. */
import { rightsFrom } from '#src/data/player/sponsors';
import { rows } from '../tables';
import type { Role } from './Role';

type Right = 'addAttack' | 'addRecycle' | 'decomposeAdd' | 'equipLootBuff' | 'payCount' | 'reduceDamage';

/** All of them together. */
export function rightOf(role: Role, right: Right): number {
  let sum = 0;
  for (const [i, attribute] of rightsFrom.entries()) {
    const level = role.get(attribute);
    const rung = level > 0 && rows('VipData').find(({ type, lv }) => type === i + 1 && lv === level);
    if (rung) sum += Number(rung[right] ?? 0);
  }
  return sum;
}
