import { ConfigManager } from '../data/config/ConfigManager';
import type { DataFileName } from '../data/config/DataFileName';
import type { Pairs } from '../data/config/rows/cells';
import { ItemManager } from '../items/ItemManager';

/** Whether the bag holds all that a step costs. */
export const canPay = (cost: Pairs | undefined): boolean =>
  (cost ?? []).every(([id, count]) => ItemManager.checkItemEnough(id!, Number(count)));

/** Whatever the steps of a ladder may cost. */
export const materialsOf = (ladder: DataFileName): string[] =>
  (ConfigManager.getAllData(ladder) ?? []).flatMap((step) =>
    ((step as { readonly needItem?: Pairs }).needItem ?? []).map(([id]) => id!),
  );
