/** How far a container's pieces have come as a set. */

import { ItemManager } from '../items/ItemManager';
import type { ItemMsg } from '../net/proto/messages';

export interface SuitLevel {
  readonly level: number;
  /** Worn pieces that are good enough for it. */
  readonly count: number;
}

interface SuitLevels {
  /** Level 0: no set yet. */
  readonly now: SuitLevel;
  /** Null at the top. */
  readonly next: SuitLevel | null;
}

/** `half`: so many pieces already count as the first level. */
export function suitLevels(
  worn: readonly (ItemMsg | null | undefined)[],
  full: number,
  hasLevel: (level: number) => boolean,
  half = Number.POSITIVE_INFINITY,
): SuitLevels {
  const levels = worn.flatMap((item) =>
    item ? [Number(ItemManager.getEquipConfigById(item.id)?.itemLv)] : [],
  );
  const countOf = (level: number) => levels.filter((other) => other >= level).length;
  const reached = (count: number) => Math.max(...levels.filter((level) => countOf(level) >= count), 0);
  let now: SuitLevel = { level: reached(full), count: countOf(reached(full)) };
  if (!now.level) {
    const first = reached(half);
    now = first ? { level: 1, count: countOf(first) } : { level: 0, count: 0 };
  }
  const next = now.level + 1;
  return { now, next: !now.level || hasLevel(next) ? { level: next, count: countOf(next) } : null };
}
