/*
 * Sets up the tabbed dialog with the pages for privileges, halos and sponsoring; the first two
 * also carry red dots.
 */
import { VipDlg } from '#src/commerce/VipDlg';
import { PlatformManager } from '#src/platform/PlatformManager';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Hub } from '#theme';

export default () => {
  // Asked on every build of the dialog, not once at import. Both names change together: the spaced
  // form heads the page, the short one labels its tab.
  const [title, tab] = PlatformManager.isKavoRenGame() ? ['战团光环', '光环'] : ['魂 环', '魂环'];
  return (
    <Hub
      dialog={VipDlg}
      pages={[
        { view: 'PrivilegeView', title: '特 权', icon: 'activity-vip', dots: [RedPointId.vipRights] },
        { view: 'HunHuanView', title, tab, icon: 'activity-star', dots: [RedPointId.hunHuan] },
        { view: 'ZanzhuView', title: '赞 助', icon: 'activity-gift' },
      ]}
    />
  );
};
