import type { ItemCell } from '../ui/ItemCell';

/** What a thing is, without a count. Drawn anew only for another one. */
export function showThing(cell: ItemCell, id: string): void {
  if (cell.dataSource?.id !== id) cell.init({ id, count: 1 }, { showBinded: false });
}
