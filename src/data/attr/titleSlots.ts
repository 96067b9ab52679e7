/** No actor has that many; a broken message must not ask for millions of places. */
const SLOTS_MAX = 100;

/** Worn titles as `net_title` holds them: the ids in slot order, joined with commas, empty slots included. */
export function joinTitles(
  worn: Iterable<readonly [slot: number, id: string]>,
  slots: string[] = [],
): string {
  for (const [slot, id] of worn) {
    if (slot >= 0 && slot < SLOTS_MAX) slots[slot] = id;
  }
  return slots.join(',');
}
