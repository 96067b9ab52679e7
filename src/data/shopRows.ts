/** Offers of the shop. */
import type { RowOf } from './config/rows';
import type { COST_MONEY_TYPE } from './const/money';
import { GameUtils } from './GameUtils';

/** The shop adds to its rows what may still be bought; below 0 there is no limit. */
export type Offer = RowOf<'ShopData'> & {
  personLimitCount?: number;
  lifeCount?: number;
  serverLimitCount?: number;
};

/** How many the player may buy at once and can pay; one at least. */
export function mostOf(offer: Offer): number {
  const { currPrice, maxBuyCount, personLimitMaxCount } = offer;
  const limits = [
    left(offer.personLimitCount, GameUtils.getPersonLimitCount(personLimitMaxCount)),
    left(offer.lifeCount, offer.lifeMaxCount),
    left(offer.serverLimitCount, offer.serverLimitMaxCount),
  ];
  const held = GameUtils.getOwnerMoney(offer.moneyType as COST_MONEY_TYPE);
  const payable = currPrice > 0 ? Math.floor(held / currPrice) : maxBuyCount;
  return Math.max(1, Math.min(maxBuyCount, payable, ...limits.filter((limit) => limit >= 0)));
}

const left = (now: number | undefined, most: number) => (now! >= 0 ? now! : most);
