/** The shop: takes the price, hands over the item and counts what may still be bought. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { COST_MONEY_TYPE } from '#src/data/const/money';
import type { LoginRes1 } from '#src/net/proto/messages';
import { Refusal, type Replies } from '../game';
import { row } from '../tables';
import type { Role } from '../world';

type Purse = readonly [field: keyof LoginRes1 & ('money' | 'bindMoney' | 'gold' | 'bindGold'), id: NET_ATT];
/** What pays, the first as long as it lasts, and the error when all is not enough. */
const currencies: Readonly<Record<number, { purses: readonly Purse[]; short: number } | undefined>> = {
  [COST_MONEY_TYPE.MONEY_ALL]: {
    purses: [
      ['bindMoney', NET_ATT.attr_bind_money],
      ['money', NET_ATT.attr_money],
    ],
    short: 5,
  },
  [COST_MONEY_TYPE.GOLD_ALL]: {
    purses: [
      ['bindGold', NET_ATT.attr_bind_gold],
      ['gold', NET_ATT.attr_gold],
    ],
    short: 6,
  },
};
/** Rows of `ErrorData`. */
const FAILED = 1;

function pay({ main, session }: Role, type: number, price: number): void {
  const currency = currencies[type];
  if (!currency) throw new Refusal(FAILED);
  const held = currency.purses.reduce((sum, [field]) => sum + Number(main[field]), 0);
  if (held < price) throw new Refusal(currency.short);
  let rest = price;
  const list = currency.purses.map(([field, intValue]) => {
    const part = Math.min(rest, Number(main[field]));
    rest -= part;
    main[field] = String(Number(main[field]) - part);
    return { intValue, strValue: main[field] };
  });
  session?.push(379, { id: main.id, list });
}

const bought = new WeakMap<Role, Map<string, number>>();
/** Of limits that grow with the days of the server, the first holds here. */
const limitOf = (text: string) => Number(text.split(',')[0]!.split(':').at(-1));

export default {
  319: ({ intValue: count, strValue: shopId }, { role }) => {
    const offer = row('ShopData', shopId);
    if (!offer || !Number.isInteger(count) || count < 1 || count > offer.maxBuyCount)
      throw new Refusal(FAILED);
    const mine = bought.get(role) ?? new Map<string, number>();
    const total = (mine.get(shopId) ?? 0) + count;
    const limit = limitOf(offer.personLimitMaxCount);
    if (limit >= 0 && total > limit) throw new Refusal(FAILED);

    pay(role, offer.moneyType, offer.currPrice * count);
    bought.set(role, mine.set(shopId, total));
    const item = role.put(ItemIndex.packge, { id: offer.itemId, count: offer.itemCount * count });
    role.session?.push(307, { addList: [item] });
    const { serverLimitMaxCount: intValue2, lifeMaxCount: intValue3 } = offer;
    return { strValue: shopId, intValue: limit < 0 ? limit : limit - total, intValue2, intValue3 };
  },
} satisfies Replies;
