/*
 * Builds a four-tab hub in which three tabs open the same EyssFuLiView, so the view name alone
 * cannot tell them apart.
 */
import { EyssDlg } from '#src/portals/PortalDlg';
import { Hub } from '#theme';

export default () => (
  <Hub
    dialog={EyssDlg}
    pages={[
      { view: 'EyssFuLiView', title: '绑定手机', icon: 'activity-gift' },
      { view: 'EyssFuLiView', title: '实名认证', icon: 'menu-role' },
      { view: 'EyssFuLiView', title: '大厅登录', icon: 'activity-flag' },
      { view: 'VipDailyGiftView', title: 'Flash会员大厅', icon: 'activity-vip' },
    ]}
  />
);
