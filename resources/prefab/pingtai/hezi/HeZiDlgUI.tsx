/*
 * Builds a four-tab gift hub. Welfare, daily recharge and daily login are each tied to their own
 * red point; the follow page has none, so it raises no dot here.
 */
import { RedPointId } from '#src/ui/reddots/RedPointId';
import { Hub } from '#theme';

const { hezifuli, hezimeirichongzhi, hezimeiridenglu } = RedPointId;

export default () => (
  <Hub
    pages={[
      { view: 'HeZiFuLiView', title: '盒子福利', icon: 'activity-gift', dots: [hezifuli] },
      {
        view: 'HeZiMeiRIChongZhiView',
        title: '每日充值',
        icon: 'activity-diamond',
        dots: [hezimeirichongzhi],
      },
      { view: 'HeZiMeiRIDengLuView', title: '每日登录', icon: 'activity-calendar', dots: [hezimeiridenglu] },
      { view: 'HeZiGuanZhuView', title: '微信关注', icon: 'menu-chat' },
    ]}
  />
);
