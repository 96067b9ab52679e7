/** Gifts that the server offers for a short time. */
import { ActiveManager } from '../activities/ActiveManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { Reply } from '../net/MessageProto';

export type TimedGift = Reply<2061>['timeLimit'][number];
/** How one gets it: `cond` of `TimeGiftData`. */
export const Way = { recharged: 1, money: 2, diamonds: 3, realMoney: 4 } as const;

export const timedGifts = (): readonly TimedGift[] => ActiveManager.instance.xianShiJingXi_list;
/**
 * Null if the table has no such gift; `canTakeGift` then says no.
 */
export const giftRow = ({ giftId }: TimedGift): RowOf<'TimeGiftData'> | null =>
  ConfigManager.getData(DataFileName.TimeGiftData, String(giftId));

/** Its gifts end at a time, not after one. */
export function offerGifts(offer: Reply<2061> | null): void {
  // The seconds left become an end time, in place: at 1,000,000 a gift with 600 ends at 1,600,000,
  // and `leftOf` gives 600,000. Each reply may pass through here only once, or the end would be
  // converted again.
  const now = SvrTimeUtils.clientTime;
  for (const gift of offer?.timeLimit ?? []) gift.times = now + 1000 * gift.times;
  // Stored before the event, so that whoever hears it already reads the new list.
  ActiveManager.instance.xianShiJingXi_list = offer?.timeLimit ?? [];
  EventCenter.instance.emit(EventType.EVENT_XIANSHIJINGXI, offer ?? undefined);
}

/** Milliseconds. */
export const leftOf = ({ times }: TimedGift): number => times - SvrTimeUtils.clientTime;

export function canTakeGift(gift: TimedGift): boolean {
  // At exactly 0 it is over, whatever its condition.
  if (leftOf(gift) <= 0) return false;
  const row = giftRow(gift);
  const { allMoney, allGold } = GlobalData.playerData;
  // Gifts for real money fall to the default like unknown ones: no amount in the game decides
  // about them.
  switch (row?.cond) {
    case Way.recharged:
      return gift.status === 1;
    case Way.money:
      return allMoney >= Number(row.condPars);
    case Way.diamonds:
      return allGold >= Number(row.condPars);
    default:
      return false;
  }
}
