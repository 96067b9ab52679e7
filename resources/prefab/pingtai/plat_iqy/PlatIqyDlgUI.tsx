/*
 * Offers a player-group gift page and a code page as tabs.
 */
import { Hub } from '#theme';

export default () => (
  <Hub
    pages={[
      { view: 'IqyGuanZhuView', title: 'Q群礼包', icon: 'menu-friends' },
      { view: 'HeZiGuanZhuView', title: '微信礼包', icon: 'menu-chat' },
    ]}
  />
);
