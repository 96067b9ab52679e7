import { getItemConfigById, isVirtualItem } from '../items/lookup';
import { itemsOf } from '../ui/cells';
import type { CellItem } from '../ui/ItemCell';

/** What may fall there, for cells: their tooltips say that whoever finds it may sell it. */
export const lootOf = (listed: Parameters<typeof itemsOf>[0]): CellItem[] =>
  itemsOf(listed).map((item) => {
    const row = getItemConfigById(item.id);
    return row && isVirtualItem(row) ? item : { ...item, id: `_${item.id}` };
  });
