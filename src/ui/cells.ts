/** Things that the player does not own: what tables promise, cost and show. */
import { clone, Layout } from '../engine';
import { type CellItem, type CellOptions, ItemCell } from './ItemCell';

type Listed = string | readonly (string | readonly (string | number)[])[] | null | undefined;

/**
 * What a table lists, for a cell or a list of cells: [id, count] each, ids alone, or the text "id,count;id,count". They
 * carry no lock, whatever the player will get.
 */
export function itemsOf(listed: Listed): CellItem[] {
  const entries = typeof listed === 'string' ? listed.split(';') : (listed ?? []);
  return entries.flatMap((entry) => {
    const [id, count = 1] = typeof entry === 'string' ? entry.split(',') : entry;
    return id ? { id: String(id), count: Number(count), isBinded: 0 } : [];
  });
}

/** The same for what a message lists. */
export const sentItems = (
  list: readonly { readonly strValue: string; readonly intValue: number }[],
): CellItem[] => list.map(({ strValue: id, intValue: count }) => ({ id, count, isBinded: 0 }));

/** A row of cells for as many things, or fewer. Where the row flows it gets more cells when it needs them. */
export function fillCells(cells: ItemCell[], items: readonly CellItem[], options?: CellOptions): void {
  const row = cells[0]?.node.parent;
  while (row?.getComponent(Layout) && cells.length < items.length) {
    const more = clone(cells.at(-1)!.node);
    more.parent = row;
    cells.push(more.getComponent(ItemCell)!);
  }
  cells.forEach((cell, i) => {
    const item = items[i];
    cell.node.active = !!item;
    if (item) cell.init(item, options);
  });
}
