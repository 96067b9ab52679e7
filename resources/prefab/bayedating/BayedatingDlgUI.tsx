/*
 * Gathers six siege and contest pages in one hub under BayedatingDlg. Each page names its view by
 * a string and adds a title, an icon and a system key.
 */
import { LanguageConst } from '#src/data/text/LanguageConst';
import { BayedatingDlg } from '#src/sieges/BayedatingDlg';
import { Hub } from '#theme';

const texts = LanguageConst;

/**
 * The numbers of the title keys don't follow the order of the pages: the first page takes title5,
 * the second title1 and the last title6. Moving a page means moving its whole entry.
 */
export default () => (
  <Hub
    dialog={BayedatingDlg}
    pages={[
      {
        view: 'KuafuzhengbaView',
        title: texts.bayedating_title5,
        icon: 'activity-ship',
        system: 'so_kuafucheng',
      },
      {
        view: 'GongshaView',
        title: texts.bayedating_title1,
        icon: 'activity-castle',
        system: 'so_shachengjuezhan1',
      },
      {
        view: 'LiudaolunhuiView',
        title: texts.bayedating_title2,
        icon: 'activity-pagoda',
        system: 'so_liudaolunhui',
      },
      {
        view: 'LingtuzhengduoView',
        title: texts.bayedating_title3,
        icon: 'activity-flag',
        system: 'so_lingtuzhengduo',
      },
      { view: 'DuoqizhanView', title: texts.bayedating_title4, icon: 'activity-war', system: 'so_duoqizhan' },
      {
        view: 'KuafugongshaView',
        title: texts.bayedating_title6,
        icon: 'activity-siege',
        system: 'so_kfshacheng',
      },
    ]}
  />
);
