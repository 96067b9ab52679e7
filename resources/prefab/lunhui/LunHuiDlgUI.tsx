/*
 * Lists the four pages of the hub with their titles, icons and red dots. Views are given as
 * strings, not imports, so a renamed view must be changed here too. Only ascension also names a
 * system.
 */
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Hub } from '#theme';

export default () => (
  <Hub
    height={640}
    pages={[
      { view: 'LunHuiView', title: '幽 冥', icon: 'menu-underworld', dots: [RedPointId.lunHuiEquip] },
      { view: 'JingLianView', title: '精 炼', icon: 'menu-refining', dots: [RedPointId.lunHuijinglian] },
      {
        view: 'FeiShengView',
        title: '飞 升',
        icon: 'menu-awakening',
        system: 'so_feisheng',
        dots: [RedPointId.lunHuifeisheng],
      },
      { view: 'FuMoView', title: '附 魔', icon: 'menu-enchanting', dots: [RedPointId.lunHuifumo] },
    ]}
  />
);
