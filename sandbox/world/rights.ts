/** What levels of VIP and of the soul ring and the ranks of sponsors bring, as `VipDescData` promises it. */
import { sumOfRight } from '#src/data/player/sponsors';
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
export const rightOf = (role: Role, right: Right): number =>
  sumOfRight(
    right,
    (attribute) => role.get(attribute),
    (level, kind) => rows('VipData').find(({ lv, type }) => type === kind && lv === level),
  );
