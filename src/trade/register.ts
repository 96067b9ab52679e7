/*
 * Connects the trade code with the rest of the game, mostly as a side effect of being loaded. It
 * declares the trade windows for typed opening, offers quick buying to other code through the
 * `items` room, routes two replies to `ShopManager` and has bids checked on two events. The offers
 * are loaded by the exported `start`.
 */
import type { Managers } from '../boot/managers';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { fillRoom } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { onSuccess, registerHandlers } from '../net/netFun';
import type { AuctionBuyDlg } from './AuctionBuyDlg';
import type { AuctionDlg } from './AuctionDlg';
import { AuctionManager } from './AuctionManager';
import type { AuctionShangjiaDlg } from './AuctionShangjiaDlg';
import type { ShopBuyDlg } from './ShopBuyDlg';
import type { ShopDlg } from './ShopDlg';
import { ShopManager } from './ShopManager';

declare module '../ui/WindowParams' {
  interface Windows {
    ShopDlg: ShopDlg;
    ShopBuyDlg: ShopBuyDlg;
    AuctionDlg: AuctionDlg;
    AuctionShangjiaDlg: AuctionShangjiaDlg;
    AuctionBuyDlg: AuctionBuyDlg;
  }
}

fillRoom('items', {
  quickBuy(id, bought) {
    const offer = ShopManager.getShopCfgByItemId(id);
    // Without an offer, or before its `buyDay`, nothing is asked and `bought` is not called.
    if (offer && Number(offer.buyDay) <= SvrTimeUtils.getOpenServerDay()) ShopManager.quickBuy(id, bought);
  },
});

// The methods are handed over unbound, which works because they name `ShopManager` instead of
// using `this`.
registerHandlers(onSuccess({ 318: ShopManager.refreshDatas, 319: ShopManager.buyRespose }));

for (const event of [EventType.CLIENT_INIT_OVER, EventType.CAME_BACK])
  EventCenter.instance.on(event, () => AuctionManager.checkBid());

export const managers = {
  ShopManager: { start: ShopManager.initShopData },
} satisfies Managers;
