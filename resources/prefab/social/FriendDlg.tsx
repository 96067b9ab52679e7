/*
 * Builds the friends window: side tabs for friends, enemies, blocked players and recent contacts,
 * one table that serves all four, and a footer with the total, an online filter and the name
 * search. FriendDlg handles the footer's controls, and FriendRow is the component of a table row.
 */
import { on } from '#engine';
import { FriendDlg, FriendRow } from '#src/social/FriendDlg';
import {
  Body,
  Box,
  CheckBox,
  Footer,
  HBox,
  Input,
  MainButton,
  SecondButton,
  SideTabs,
  size,
  Table,
  Txt,
  Window,
} from '#theme';

/**
 * The cells are named by position, "0" to "4", so moving a column means renumbering it. The widths
 * add up to 634, within the 704 that a window of 900 leaves right of 196.
 */
const columns = [
  { title: '名字', width: 200, face: 'face', name: '0' },
  { title: '等级', width: 80, name: '1' },
  { title: '职业', width: 90, name: '2' },
  { title: '帮会', width: 170, name: '3' },
  { title: '状态', width: 94, name: '4' },
];

/**
 * The width comes after the spread, so 900 wins over any width in size.growth.
 */
export default () => (
  <Window title="好友" {...size.growth} width={900}>
    <FriendDlg />
    <SideTabs
      name="leftToggles"
      left={22}
      top={80}
      tabs={[
        { text: '好友', icon: 'menu-friends' },
        { text: '仇人', icon: 'skill-rage' },
        { text: '黑名单', icon: 'activity-underworld' },
        { text: '最近联系', icon: 'menu-chat' },
      ]}
    />
    <Body left={196}>
      <Table name="list" left={0} top={0} bottom={0} columns={columns} selectable empty="这里还没有人">
        <FriendRow />
      </Table>
    </Body>
    <Footer>
      <HBox left={0} gap={14}>
        <Txt name="friendTotal" as="note" width={140} />
        <Box name="btmDisplay3" width={130} height={40}>
          <CheckBox name="onlineToggle" text="只看在线" left={0} check={on(FriendDlg, 'onOnline')} />
        </Box>
      </HBox>
      <HBox name="btmDisplay2" gap={12}>
        <Input
          name="friendNameEdit"
          width={190}
          placeholder="输入玩家名字"
          maxLength={12}
          enter={on(FriendDlg, 'onSearch')}
        />
        <SecondButton name="searchBtn" text="查找" click={on(FriendDlg, 'onSearch')} />
        <MainButton name="addFriendBtn" text="添加好友" click={on(FriendDlg, 'onSearch')} />
      </HBox>
    </Footer>
  </Window>
);
