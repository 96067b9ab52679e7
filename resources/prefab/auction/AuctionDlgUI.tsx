/*
 * Sets up the auction window as a hub of four pages. The first two share one view and differ here
 * only in title and icon.
 */
import { AuctionDlg } from '#src/trade/AuctionDlg';
import { Hub } from '#theme';

export default () => (
  <Hub
    dialog={AuctionDlg}
    pages={[
      { view: 'AuctionListView', title: '元宝拍卖', icon: 'activity-coins' },
      { view: 'AuctionListView', title: '钻石拍卖', icon: 'activity-diamond' },
      { view: 'AuctionMyListView', title: '我的竞拍', icon: 'activity-flag' },
      { view: 'AuctionSellView', title: '我的货架', icon: 'activity-shop' },
    ]}
  />
);
