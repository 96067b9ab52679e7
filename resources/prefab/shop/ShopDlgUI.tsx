/*
 * Builds the shop window from a list of pages and adds a corner block with a hint and three
 * currency balances.
 */
import { ShopDlg, type ShopPage } from '#src/trade/ShopDlg';
import { Currency, color, Hub, Txt, VBox } from '#theme';
import { TipsComp } from '#ui';

/**
 * The first three pages share ShopListView and differ by type, 1, 2 and 5; the recharge pages have
 * views of their own and no type.
 */
const pages: readonly ShopPage[] = [
  { view: 'ShopListView', title: '元宝', icon: 'activity-coins', system: 'so_zuanshi', type: 1 },
  { view: 'ShopListView', title: '钻石', icon: 'activity-diamond', system: 'so_jintiao', type: 2 },
  { view: 'ShopListView', title: '荣誉', icon: 'activity-laurels', system: 'so_rongyu', type: 5 },
  { view: 'RechargeDlg', title: '充值', icon: 'activity-cash', system: 'so_chongzhi' },
  { view: 'RechargeKYTBView', title: '开元通宝', icon: 'activity-cash', system: 'kytb' },
];

/**
 * The value props are node names for the balances, and the first two currencies also carry a
 * TipsComp.
 */
export default () => (
  <Hub dialog={ShopDlg} pages={pages}>
    <VBox left={34} bottom={26} gap={8}>
      <Txt name="txtHint" as="note" width={158} text="大厅玩家请在大厅内充值" color={color.notice} />
      <Currency name="iconMoney" kind="yuanbao" value="txtMoney">
        <TipsComp />
      </Currency>
      <Currency name="iconGold" kind="zuanshi" value="txtGold">
        <TipsComp />
      </Currency>
      <Currency kind="rongyu" value="txtRongyu" />
    </VBox>
  </Hub>
);
