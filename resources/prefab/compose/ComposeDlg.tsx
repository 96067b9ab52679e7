/*
 * Gathers the three workshop views under one hub with tabs. The view names are plain strings and
 * must match the views; the third page also names a system.
 */
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { ComposeDlg } from '#src/workshop/ComposeDlg';
import { Hub } from '#theme';

export default () => (
  <Hub
    dialog={ComposeDlg}
    pages={[
      { view: 'ComposeView', title: '合 成', icon: 'menu-gear', dots: [RedPointId.hecheng] },
      { view: 'DecomposeView', title: '分 解', icon: 'menu-forge' },
      {
        view: 'JinJieView',
        title: '进 阶',
        icon: 'menu-rebirth',
        system: 'so_zbjinjie',
        dots: [RedPointId.jinjie],
      },
    ]}
  />
);
