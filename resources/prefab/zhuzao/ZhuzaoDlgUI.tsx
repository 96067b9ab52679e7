/*
 * Declares the forge's hub of four pages, each with its view's name, title, icon and red dot.
 */
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Hub } from '#theme';

/**
 * The first page has no `system` key, unlike the other three. Views are given as strings, which
 * must follow a renaming.
 */
export default () => (
  <Hub
    height={640}
    pages={[
      { view: 'QianghuaView', title: '强 化', icon: 'menu-forge', dots: [RedPointId.qianghua] },
      {
        view: 'CuilianView',
        title: '淬 炼',
        icon: 'menu-tempering',
        system: 'so_cuilian',
        dots: [RedPointId.cuilian],
      },
      {
        view: 'BaoshiView',
        title: '宝 石',
        icon: 'menu-gems',
        system: 'so_baoshi',
        dots: [RedPointId.baoshi],
      },
      {
        view: 'ShenzhuangView',
        title: '神 装',
        icon: 'menu-awakening',
        system: 'so_shenzhuang',
        dots: [RedPointId.shenzhuang],
      },
    ]}
  />
);
