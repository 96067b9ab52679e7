/*
 * Lays out the character window: a row of tabs over an empty box named subNode. One list of pages
 * feeds both RoleDlg and the tab captions, so tab order and page order cannot drift apart.
 */
import { RoleDlg } from '#src/character/RoleDlg';
import { Box, TopTabs, Window } from '#theme';
import type { HubPage } from '#ui';

const pages: readonly HubPage[] = [
  { view: 'RoleInfoView', title: '角 色' },
  { view: 'XingZuoView', title: '星座装备' },
  { view: 'BaGuaView', title: '八卦装备', system: 'so_bagua' },
  { view: 'WuShengView', title: '武 圣', system: 'so_wusheng' },
];

/**
 * Captions drop the first space of a title, so '角 色' reads '角色' on its tab while RoleDlg still
 * receives the spaced title.
 */
export default () => (
  <Window pair>
    <RoleDlg pages={pages} />
    <TopTabs
      name="tabs"
      left={36}
      top={76}
      tabWidth={112}
      tabs={pages.map(({ title }) => title.replace(' ', ''))}
    />
    <Box name="subNode" left={24} right={24} top={126} bottom={24} />
  </Window>
);
