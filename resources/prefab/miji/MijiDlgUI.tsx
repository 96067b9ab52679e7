/*
 * Builds the tabbed hub for MijiDlg from four page entries, naming views by string and tying each
 * to its own system id. Only the MubiaoView entry also lists a red point.
 */
import { MijiDlg } from '#src/guide/MijiDlg';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Hub } from '#theme';

export default () => (
  <Hub
    dialog={MijiDlg}
    pages={[
      { view: 'MijiView', title: '秘籍', system: 'so_miji', icon: 'menu-help' },
      {
        view: 'MubiaoView',
        title: '目标',
        system: 'so_mubiao',
        icon: 'activity-hunt',
        dots: [RedPointId.huoyuedu],
      },
      { view: 'HuodongView', title: '活动', system: 'so_huodong', icon: 'activity-calendar' },
      { view: 'AutoHangUpView', title: '云挂机', system: 'so_AIguaji', icon: 'menu-auto' },
    ]}
  />
);
