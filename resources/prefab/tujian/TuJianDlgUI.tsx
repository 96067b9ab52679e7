/*
 * Sets up the five pages of TuJianDlg, each with a view name, a title, an icon and either red dots
 * or a system key.
 */
import { TuJianDlg } from '#src/cards/TuJianDlg';
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Box, Hub } from '#theme';

/**
 * Views are given as plain strings, so renaming one needs the same change here. The gate box is
 * empty until code fills it.
 */
export default () => (
  <Hub
    dialog={TuJianDlg}
    pages={[
      { view: 'TuJianUpLvView', title: '图 鉴', icon: 'menu-pet', dots: [RedPointId.tujian_shengji] },
      { view: 'TuJianLianHuaView', title: '炼 化', icon: 'skill-ghost', dots: [RedPointId.tujian_lianhua] },
      { view: 'TuJianZhuanHuaView', title: '转 化', icon: 'menu-gear', system: 'so_tjzhuanhua' },
      {
        view: 'TuJianQiangHuaView',
        title: '强 化',
        icon: 'menu-forge',
        dots: [RedPointId.tujian_qianghua],
      },
      { view: 'TuJianFenJieView', title: '分 解', icon: 'menu-rebirth', system: 'so_tjfenjie' },
    ]}
  >
    <Box name="gate" left={24} right={24} top={80} bottom={24} />
  </Hub>
);
