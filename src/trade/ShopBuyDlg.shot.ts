/*
 * Opens the purchase window for five units of one offer, loading the offers first if there are
 * none.
 */
import type { Act } from '../tools/shots';
import { ShopManager } from './ShopManager';

const ore: Act = (stage) => {
  if (!ShopManager.allDatas.length) ShopManager.initShopData();
  return stage.open('ShopBuyDlg', { shopId: 'S2_243001', count: 5 });
};
export default ore;
