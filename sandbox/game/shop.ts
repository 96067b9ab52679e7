/** The shop: takes the price, hands over the item and counts what may still be bought. */
import type { RowOf } from '#src/data/config/rows/index';
import { getPersonLimitCount } from '#src/data/GameUtils.money';
import { openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, perRole, priceOf, type Role } from '../world';
import { needToBe } from '../world/needs';
import { BOUGHT } from './dues';
import { neededBy, uselessTo } from './worth';

/** A row of `ErrorData`. */
const FAILED = 1;

/**
 * Both maps count purchases by `shopId`, not single items: buying 2 of an offer with an
 * `itemCount` of 10 adds 2. The sale raises both together, so that the daily and the lifelong
 * limit see the same purchase.
 */
const today = perDay(() => new Map<string, number>());
const ever = perRole(() => new Map<string, number>());

/** What may still be bought of an offer; -1 where nothing limits it. Nobody buys more than he can use. */
function leftOf(role: Role, offer: Offer) {
  const { shopId, itemId, itemCount, personLimitMaxCount, serverLimitMaxCount, lifeMaxCount } = offer;
  const limit = getPersonLimitCount(personLimitMaxCount, openDay(role));
  // A negative limit passes through unchanged and stands for none; otherwise a limit of 5 with 2
  // bought leaves 3.
  const left = (most: number, bought: typeof today) =>
    most < 0 ? most : most - (bought(role).get(shopId) ?? 0);
  const life = left(lifeMaxCount, ever);
  // A finite need caps `life` below. With 10 left for life and 4 needed the answer is 4; with
  // `life` at -1 the need stands alone, as the smaller of the two would be -1 and lift the limit.
  const needed = neededBy(role, itemId, itemCount);
  return {
    today: left(limit, today),
    server: serverLimitMaxCount,
    life: needed === Number.POSITIVE_INFINITY ? life : life < 0 ? needed : Math.min(life, needed),
  };
}
type Offer = RowOf<'ShopData'>;

export default {
  318: (_request, { role }) => ({
    limitlist: rows('ShopData').map((offer) => {
      const { today, server, life } = leftOf(role, offer);
      return { itemId: offer.shopId, count: today, counter: server, type: life };
    }),
  }),

  319: ({ intValue: count, strValue: shopId }, { role }) => {
    const offer = row('ShopData', shopId);
    // A count below 1 must not get through, since the price is multiplied by it.
    if (!offer || !Number.isInteger(count) || count < 1 || count > offer.maxBuyCount)
      throw new Refusal(FAILED);
    needToBe(role, { needLv: offer.buylv });
    const left = leftOf(role, offer);
    // Zero means used up and refuses, whereas a negative value limits nothing.
    if ([left.today, left.life].some((most) => most >= 0 && count > most))
      throw new Refusal(uselessTo(role, offer.itemId, count, offer.itemCount) ?? BOUGHT);
    role.trade(
      [priceOf(offer.moneyType, offer.currPrice * count)],
      [[offer.itemId, offer.itemCount * count]],
    );
    // Counting comes after the trade, so a trade that throws uses up nothing.
    for (const bought of [today, ever]) {
      bought(role).set(shopId, (bought(role).get(shopId) ?? 0) + count);
    }
    const now = leftOf(role, offer);
    return { strValue: shopId, intValue: now.today, intValue2: now.server, intValue3: now.life };
  },
} satisfies Replies;
