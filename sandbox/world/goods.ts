/** What something costs or brings. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { FAKE_ITEM } from '#src/data/const/items';
import { COST_MONEY_TYPE } from '#src/data/const/money';
import type { ItemMsg } from '#src/net/proto/messages';

interface Purse {
  /** What pays, the first as long as it lasts. */
  readonly from: readonly NET_ATT[];
  /** Where earnings go. */
  readonly to: NET_ATT;
  /** As an item in costs and rewards. */
  readonly item: string;
  /** The row of `ErrorData` for a short purse; without one it names the item. */
  readonly short?: number;
}

export type Currency =
  'money' | 'bindMoney' | 'freeMoney' | 'gold' | 'bindGold' | 'freeGold' | 'essence' | 'honour' | 'exp';

const { attr_money, attr_bind_money, attr_gold, attr_bind_gold, attr_essence, attr_rongyubi } = NET_ATT;
const bothMoney = [attr_bind_money, attr_money];
const bothGold = [attr_bind_gold, attr_gold];

/** `money` and `gold` are paid in both kinds, the bound one first; `freeMoney` and `freeGold` only in the free one. */
export const purses: Readonly<Record<Currency, Purse>> = {
  money: { from: bothMoney, to: attr_money, item: FAKE_ITEM.MONEY, short: 5 },
  bindMoney: { from: bothMoney, to: attr_bind_money, item: FAKE_ITEM.MONEY_BIND, short: 5 },
  freeMoney: { from: [attr_money], to: attr_money, item: FAKE_ITEM.MONEY, short: 15 },
  gold: { from: bothGold, to: attr_gold, item: FAKE_ITEM.GOLD, short: 6 },
  bindGold: { from: bothGold, to: attr_bind_gold, item: FAKE_ITEM.GOLD_BIND, short: 6 },
  freeGold: { from: [attr_gold], to: attr_gold, item: FAKE_ITEM.GOLD, short: 16 },
  essence: { from: [attr_essence], to: attr_essence, item: FAKE_ITEM.JINGHUA },
  honour: { from: [attr_rongyubi], to: attr_rongyubi, item: FAKE_ITEM.RONGYU },
  exp: { from: [NET_ATT.attr_exp], to: NET_ATT.attr_exp, item: FAKE_ITEM.RES_7 },
};

/** Amounts by currency, or items with their counts as tables list them; currencies may stand there as items. */
export type Goods = { readonly [C in Currency]?: number } | readonly (readonly (string | number)[])[];
/** What is given for them: also `[[piece, 1]]`, out of that very stack, wherever its owner has it. */
export type Costs = Goods | readonly (readonly [piece: ItemMsg, count: number])[];

const types: Readonly<Record<number, Currency | undefined>> = {
  [COST_MONEY_TYPE.MONEY_ALL]: 'money',
  [COST_MONEY_TYPE.MONEY]: 'freeMoney',
  [COST_MONEY_TYPE.GOLD_ALL]: 'gold',
  [COST_MONEY_TYPE.GOLD]: 'freeGold',
  [COST_MONEY_TYPE.RONGYU]: 'honour',
};

/** An amount of the currency that a table names by its `COST_MONEY_TYPE`. */
export function priceOf(type: number, amount: number): Goods {
  const currency = types[type];
  if (!currency) throw new Error(`no currency ${type}`);
  return { [currency]: amount };
}

const currencyOfItem = new Map<string, Currency>(
  (Object.keys(purses) as Currency[]).reverse().map((name) => [purses[name].item, name]),
);

interface Sorted {
  readonly money: Map<Currency, number>;
  readonly items: Map<string, number>;
  readonly pieces: Map<ItemMsg, number>;
}

/** Each currency, each item and each piece once. */
export function sortGoods(...all: Costs[]): Sorted {
  const [money, items, pieces]: [Sorted['money'], Sorted['items'], Sorted['pieces']] = [
    new Map(),
    new Map(),
    new Map(),
  ];
  const add = <K>(sums: Map<K, number>, key: K, count: number) => {
    if (!(count >= 0)) throw new Error(`${count} of ${key}`);
    if (count > 0) sums.set(key, (sums.get(key) ?? 0) + count);
  };
  for (const goods of all) {
    if (!isList(goods)) {
      for (const [name, count] of Object.entries(goods)) add(money, name as Currency, count);
      continue;
    }
    for (const [id, count = 1] of goods) {
      if (typeof id === 'object') {
        add(pieces, id, Number(count));
        continue;
      }
      const currency = currencyOfItem.get(String(id));
      if (currency) add(money, currency, Number(count));
      else add(items, String(id), Number(count));
    }
  }
  return { money, items, pieces };
}

const isList = (goods: Costs): goods is Extract<Costs, readonly unknown[]> => Array.isArray(goods);
