/** What the player owns and may buy. */
import { MyLog } from '../kit/MyLog';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { COST_MONEY_TYPE } from './const/money';
import { GlobalData } from './player/GlobalData';
import type { PlayerData } from './player/PlayerData';

interface Currency {
  /** Its picture, without "_big" or "_small". */
  readonly img: string;
  readonly owned: (player: PlayerData) => number;
}

const currencies: Readonly<Partial<Record<COST_MONEY_TYPE, Currency>>> = {
  [COST_MONEY_TYPE.GOLD_ALL]: { img: 'pub_zuanshi', owned: (player) => player.allGold },
  [COST_MONEY_TYPE.GOLD]: { img: 'pub_zuanshi', owned: (player) => player.gold },
  [COST_MONEY_TYPE.MONEY_ALL]: { img: 'pub_yuanbao', owned: (player) => player.allMoney },
  [COST_MONEY_TYPE.MONEY]: { img: 'pub_yuanbao', owned: (player) => player.money },
  [COST_MONEY_TYPE.RONGYU]: { img: 'pub_rongyu', owned: (player) => player.rongyu },
};

function currencyOf(type: COST_MONEY_TYPE): Currency | undefined {
  if (type === COST_MONEY_TYPE.XUEMAI) MyLog.log('血脉是个道具');
  return currencies[type];
}

export const getOwnerMoney = (type: COST_MONEY_TYPE): number =>
  currencyOf(type)?.owned(GlobalData.playerData) ?? 0;

export const checkMoneyEnough = (type: COST_MONEY_TYPE, amount: number): boolean =>
  getOwnerMoney(type) >= amount;

/** Picture of a currency; empty when it has none. */
export function getMoneyImg(type: COST_MONEY_TYPE, big = false): string {
  const currency = currencyOf(type);
  return currency ? `${currency.img}_${big ? 'big' : 'small'}` : '';
}

/**
 * How often something may be bought today: a number, or "day:count,…" with rising days since the server opened.
 * -1 before the first of them.
 */
export function getPersonLimitCount(limit: string | number, today = SvrTimeUtils.getOpenServerDay()): number {
  const text = String(limit);
  if (!text.includes(':')) return Number(text);
  let count = -1;
  for (const step of text.split(',')) {
    const [day, stepCount] = step.split(':').map(Number) as [number, number];
    if (day > today) break;
    count = stepCount;
  }
  return count;
}
