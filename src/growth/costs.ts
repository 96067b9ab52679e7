import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { Pairs } from '../data/config/rows/cells';
import { COST_MONEY_TYPE } from '../data/const/money';
import { ItemManager } from '../items/ItemManager';

const { GOLD_ALL } = COST_MONEY_TYPE;

/** Whether the bag holds all that a step costs. */
export const canPay = (cost: Pairs | undefined): boolean =>
  (cost ?? []).every(([id, count]) => ItemManager.checkItemEnough(id!, Number(count)));

/** Diamonds for what the bag lacks of it, as the shop sells it; 0 when there is all, or something is not sold. */
export function diamondsFor(cost: Pairs | undefined): number {
  const offers = ConfigManager.getAllData(DataFileName.ShopData) ?? [];
  const sums = (cost ?? []).map(([id, count]) => {
    const missing = Math.max(Number(count) - ItemManager.getAllItemCountById(id!), 0);
    const offer = offers.find(({ itemId, moneyType }) => itemId === id && moneyType === GOLD_ALL);
    return missing && (offer ? missing * offer.currPrice : Number.NaN);
  });
  return sums.reduce((sum, one) => sum + one, 0) || 0;
}

/** Whatever the steps of a ladder may cost. */
export const materialsOf = (ladder: DataFileName): string[] =>
  (ConfigManager.getAllData(ladder) ?? []).flatMap((step) =>
    ((step as { readonly needItem?: Pairs }).needItem ?? []).map(([id]) => id!),
  );
