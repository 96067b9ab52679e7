import type { Managers } from '../boot/managers';
import { onSuccess, registerHandlers } from '../net/netFun';
import { ShopManager } from './ShopManager';

registerHandlers(onSuccess({ 318: ShopManager.refreshDatas, 319: ShopManager.buyRespose }));

export const managers = {
  ShopManager: { start: ShopManager.initShopData },
} satisfies Managers;
