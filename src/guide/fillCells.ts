import type { CellOptions, ItemCell } from '../ui/ItemCell';

/** A row of cells for as many things, or fewer. */
export function fillCells(
  cells: readonly ItemCell[],
  items: readonly { readonly id: string; readonly count: number }[],
  options?: CellOptions,
): void {
  cells.forEach((cell, i) => {
    const item = items[i];
    cell.node.active = !!item;
    if (item) cell.init(item, options);
  });
}
