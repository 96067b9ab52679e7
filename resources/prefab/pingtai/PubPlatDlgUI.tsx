import { Hub } from '#theme';

export default () => (
  <Hub
    pages={[
      { view: 'HeZiGuanZhuView', title: '微信礼包', icon: 'activity-gift' },
      { view: 'QiDianPhoneView', title: '手机绑定', icon: 'activity-gift' },
    ]}
  />
);
