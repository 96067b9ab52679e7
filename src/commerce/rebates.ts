/** Rewards for all that was recharged, one after the other. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { greenIf } from '../data/const/colours';
import { ACTIVE_STATUS } from '../data/const/systems';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import type { Button } from '../engine';
import { format } from '../kit/format';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { itemsOf } from '../ui/cells';
import type { List } from '../ui/List';
import type { Reward } from '../ui/RewardRow';

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
/** Hundredths. */
const YUAN = 100;

/**
 * The index is that of the last reward claimed: with 2 claimed, gear 3 is next.
 */
const nextGear = () => GlobalData.playerData.chaozhiGiftIndex + 1;
/**
 * Never below 0, so whoever recharged more than was needed counts as having exactly reached it.
 */
const missing = (needRmb: number) =>
  Math.max(0, needRmb - GlobalData.playerData.getNetNumber(NET_ATT.attr_totalRechargeGold));

export function canClaimRebate(): boolean {
  // After the last gear there is no row, and the answer is false instead of an error.
  const next = ConfigManager.getData(DataFileName.ChaoZhiData, String(nextGear()));
  return next !== null && missing(next.needRmb) === 0;
}

/** Only the next one can be claimed; the server says whether it is reached. */
export function showRebates(list: List, scrolls = false): void {
  const next = nextGear();
  const rewards = (ConfigManager.getAllData(DataFileName.ChaoZhiData) ?? []).map((row): Reward => {
    const { gear, needRmb } = row;
    // Claimed gears count as reached, whatever the total says.
    const rest = gear < next ? 0 : missing(needRmb);
    const colour = greenIf(rest <= 0);
    const isNext = gear === next;
    // Rounded up, so that a small rest never shows as nothing: 250 hundredths missing are shown as
    // 3, and 1 as 1.
    const reward = {
      text: format(LanguageConst.chaozhi_gift1, colour, Math.ceil(rest / YUAN)),
      items: itemsOf(row.rebate_item),
      take: (button: Button) => NetClient.ask(MsgId.C2S_2181, { intValue: gear }, () => {}, button),
    };
    if (gear < next) return { ...reward, status: Active_HasGet };
    // A later gear may be reached too, but stays `Active_NotGet` until those before it are
    // claimed.
    const status = isNext && rest === 0 ? Active_CanGet : Active_NotGet;
    const price = rest > 0 ? '未达成' : '领取奖励';
    return { ...reward, status, price, isOffered: isNext, isLit: isNext && rest === 0, isDull: rest > 0 };
  });
  list.setData(rewards);
  // The first rows need no scrolling: with `next` 3 the list stays, with 5 it goes to 3.
  if (scrolls && next > 3) list.scrollTo(next - 2);
}
