/** The shop: takes the price, hands over the item and counts what may still be bought. */
import { Refusal, type Replies } from '../game';
import { row } from '../tables';
import { perRole, priceOf } from '../world';

/** A row of `ErrorData`. */
const FAILED = 1;

const bought = perRole(() => new Map<string, number>());
/** Of limits that grow with the days of the server, the first holds here. */
const limitOf = (text: string) => Number(text.split(',')[0]!.split(':').at(-1));

export default {
  319: ({ intValue: count, strValue: shopId }, { role }) => {
    const offer = row('ShopData', shopId);
    if (!offer || !Number.isInteger(count) || count < 1 || count > offer.maxBuyCount)
      throw new Refusal(FAILED);
    const mine = bought(role);
    const total = (mine.get(shopId) ?? 0) + count;
    const limit = limitOf(offer.personLimitMaxCount);
    if (limit >= 0 && total > limit) throw new Refusal(FAILED);

    role.pay(priceOf(offer.moneyType, offer.currPrice * count));
    mine.set(shopId, total);
    role.earn([[offer.itemId, offer.itemCount * count]]);
    const { serverLimitMaxCount: intValue2, lifeMaxCount: intValue3 } = offer;
    return { strValue: shopId, intValue: limit < 0 ? limit : limit - total, intValue2, intValue3 };
  },
} satisfies Replies;
