/** What activities ask for things: [currency, amount or product, what it cost before]. */
import { POP_CHECK_CONST } from '../data/const/messages';
import { MONEY_STR } from '../data/const/money';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { format } from '../kit/format';
import { rooms } from '../kit/rooms';
import { PopManager } from '../ui/pop/PopManager';

export type Price = readonly [currency: number, value: string, before?: string];

export const Currency = { rmb: 0, gold: 1, money: 2 } as const;
const words = [MONEY_STR.RMB, MONEY_STR.GOLD, MONEY_STR.MONEY];
const questions = ['', LanguageConst.kaifu_buy_desc1, LanguageConst.kaifu_buy_desc2];

export function priceOf([currency = '0', value = '', before]: readonly (string | number)[] = []): Price {
  return [Number(currency), String(value), String(before ?? '')];
}

export const currencyWord = ([currency]: Price): string => words[currency] ?? '';

/** Null for a product that is not sold. */
export function amountOf([currency, value]: Price): number | null {
  return currency === Currency.rmb ? rooms.recharge.getPrice(value) : Number(value);
}

/** "6元购买", "100钻石"; empty for what cannot be bought. */
export function priceLabel(price: Price): string {
  const amount = amountOf(price);
  if (amount === null) return '';
  return `${amount}${currencyWord(price)}${price[0] === Currency.rmb ? '购买' : ''}`;
}

/** Real money is asked for elsewhere. */
export function canPay([currency, value]: Price): boolean {
  const { allGold, allMoney } = GlobalData.playerData;
  return currency === Currency.rmb || (currency === Currency.gold ? allGold : allMoney) >= Number(value);
}

/** Asks before it spends diamonds or yuanbao, until the player wants no more questions. */
export function buy(
  price: Price,
  product: { readonly id: string; readonly subid?: string },
  spend: () => void,
  check: number = POP_CHECK_CONST.KAIFUHUODONG_BUYGIFT,
): void {
  const [currency, value] = price;
  if (currency === Currency.rmb) rooms.recharge.sendRechargeById(value, product);
  else
    PopManager.showPop(format(questions[currency]!, value), spend, null, {
      btnNum: 2,
      check,
      notSelected: true,
    });
}
