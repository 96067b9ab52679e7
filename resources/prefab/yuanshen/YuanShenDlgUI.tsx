/*
 * Declares a hub of three pages, each with its view, title, icon, system key and red dot.
 */
import { Hub } from '#theme';
import { RedPointId } from '#ui';

/**
 * Views are given by name and not imported here, so renaming one means changing its string too.
 */
export default () => (
  <Hub
    pages={[
      {
        view: 'YuanShenShowView',
        title: '元 神',
        icon: 'menu-spirit',
        system: 'so_yuanshen',
        dots: [RedPointId.yuanshen],
      },
      {
        view: 'FengHaoView',
        title: '封 号',
        icon: 'menu-nobility',
        system: 'so_fenghao',
        dots: [RedPointId.fenghao],
      },
      {
        view: 'LieMingLevelView',
        title: '命 格',
        icon: 'menu-fate',
        system: 'so_mingge',
        dots: [RedPointId.mingge],
      },
    ]}
  />
);
