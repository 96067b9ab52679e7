import { LanguageConst } from '#src/data/text/LanguageConst';
import { BayedatingDlg } from '#src/sieges/BayedatingDlg';
import { Hub } from '#theme';

const texts = LanguageConst;

export default () => (
  <Hub
    dialog={BayedatingDlg}
    pages={[
      { view: 'KuafuzhengbaView', title: texts.bayedating_title5, system: 'so_kuafucheng' },
      { view: 'GongshaView', title: texts.bayedating_title1, system: 'so_shachengjuezhan1' },
      { view: 'LiudaolunhuiView', title: texts.bayedating_title2, system: 'so_liudaolunhui' },
      { view: 'LingtuzhengduoView', title: texts.bayedating_title3, system: 'so_lingtuzhengduo' },
      { view: 'DuoqizhanView', title: texts.bayedating_title4, system: 'so_duoqizhan' },
      { view: 'KuafugongshaView', title: texts.bayedating_title6, system: 'so_kfshacheng' },
    ]}
  />
);
