import { ITEM_ID } from '../data/const/items';
import { ItemManager } from '../items/ItemManager';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';

interface Coupon {
  readonly item: string;
  /** In yuan. */
  readonly off: number;
}

/** What makes rows of `RechargeData` cheaper. */
const coupons: Readonly<Record<number, Coupon>> = {
  2216: { item: ITEM_ID.FirstRecharge_YHJ, off: 4 },
  2218: { item: ITEM_ID.WangZhe_YHJ, off: 20 },
};

/** When the last such coupon in the bag ends, by the server's clock: 0 for none, Infinity for one without an end. */
export function couponEnd(item: string): number {
  const ends =
    ItemManager.getAllItemInfoById(item)?.map(({ lastTime }) => Number(lastTime) || Infinity) ?? [];
  const end = Math.max(0, ...ends);
  return end > SvrTimeUtils.getSvrTime() ? end : 0;
}

/** The coupon that the player can use now for a row of `RechargeData`. */
export function couponFor(product: number | string): Coupon | null {
  const coupon = coupons[Number(product)];
  return coupon && couponEnd(coupon.item) > 0 ? coupon : null;
}
