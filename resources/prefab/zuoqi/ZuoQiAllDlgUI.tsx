/*
 * Declares a hub of six pages for the kinds of looks, each with a view, title, icon, system key
 * and one red dot.
 */
import { Hub, size } from '#theme';
import { RedPointId } from '#ui';

/**
 * The views are named by strings and not imported, so a renamed view has to be changed here too.
 * When copying an entry, change all its fields: a leftover `system` or dot would tie the page to
 * another one's state.
 */
export default () => (
  <Hub
    {...size.growth}
    pages={[
      {
        view: 'ZuoQiView',
        title: '坐 骑',
        icon: 'menu-mount',
        system: 'so_zuoqi',
        dots: [RedPointId.zuoqi],
      },
      {
        view: 'WingView',
        title: '翅 膀',
        icon: 'menu-wings',
        system: 'so_chibang',
        dots: [RedPointId.wing],
      },
      { view: 'ZuJiView', title: '脚 印', icon: 'menu-steps', system: 'so_zuji', dots: [RedPointId.zuji] },
      {
        view: 'FaBaoView',
        title: '法 宝',
        icon: 'menu-artifact',
        system: 'so_fabao',
        dots: [RedPointId.fabao],
      },
      {
        view: 'LingchongView',
        title: '灵 宠',
        icon: 'menu-pet',
        system: 'so_lingchong',
        dots: [RedPointId.lingchong],
      },
      {
        view: 'FeiJianView',
        title: '器 魂',
        icon: 'menu-sword',
        system: 'so_feijian',
        dots: [RedPointId.feijian],
      },
    ]}
  />
);
