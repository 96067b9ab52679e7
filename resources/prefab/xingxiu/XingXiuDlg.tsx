/*
 * Sets up the tabbed dialog for raising and recasting stars. The first page uses the same red dot
 * id as the rise button inside it.
 */
import { XingXiuDlg } from '#src/forge/XingXiuDlg';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Hub } from '#theme';

export default () => (
  <Hub
    dialog={XingXiuDlg}
    height={640}
    pages={[
      {
        view: 'ShengXingView',
        title: '升 星',
        icon: 'menu-constellation',
        dots: [RedPointId.xingxiushengxing],
      },
      { view: 'ChongZhuView', title: '重 铸', icon: 'menu-refining' },
    ]}
  />
);
