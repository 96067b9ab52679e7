/*
 * Declares the guild hub as a list of six pages attached to GuildDlg, each given by view name,
 * title and icon.
 */
import { GuildDlg } from '#src/guild/GuildDlg';
import { Hub } from '#theme';
import { RedPointId } from '#ui';

/**
 * Views are plain strings, so GuildMemeberListView has to keep its spelling in step with the view
 * it names. A tab text is given where it differs from the title: the page titled 帮会 has the tab
 * 信息.
 */
export default () => (
  <Hub
    dialog={GuildDlg}
    mapChange2Close
    pages={[
      { view: 'GuildInfoView', title: '帮会', tab: '信息', icon: 'menu-guild' },
      {
        view: 'GuildMemeberListView',
        title: '成员',
        icon: 'menu-friends',
        dots: [RedPointId.bangHui_shenHe],
      },
      { view: 'GuildActiveViewUI', title: '活动', icon: 'activity-flag', dots: [RedPointId.banghui_hongbao] },
      { view: 'GuildSkillsViewUI', title: '技能', icon: 'menu-skills' },
      { view: 'GuildShopView', title: '商店', icon: 'activity-shop' },
      { view: 'GuildListView', title: '帮会列表', tab: '列表', icon: 'activity-castle' },
    ]}
  />
);
