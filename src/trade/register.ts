import type { Managers } from '../boot/managers';
import { fillRoom } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { onSuccess, registerHandlers } from '../net/netFun';
import { ShopManager } from './ShopManager';

fillRoom('items', {
  quickBuy(id, bought) {
    const offer = ShopManager.getShopCfgByItemId(id);
    if (offer && Number(offer.buyDay) <= SvrTimeUtils.getOpenServerDay()) ShopManager.quickBuy(id, bought);
  },
});

registerHandlers(onSuccess({ 318: ShopManager.refreshDatas, 319: ShopManager.buyRespose }));

export const managers = {
  ShopManager: { start: ShopManager.initShopData },
} satisfies Managers;
