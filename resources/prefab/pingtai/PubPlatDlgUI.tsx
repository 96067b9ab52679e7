/*
 * Combines two existing gift views as tabs, without a dialog component.
 */
import { Hub } from '#theme';

export default () => (
  <Hub
    pages={[
      { view: 'HeZiGuanZhuView', title: '微信礼包', icon: 'menu-chat' },
      { view: 'QiDianPhoneView', title: '手机绑定', icon: 'activity-gift' },
    ]}
  />
);
