/*
 * Builds the team window, where one list serves both the own team and the teams nearby. TeamDlg
 * takes the footer's actions, and TeamRow takes the application to the team in its row. Several
 * parts occupy the same place and are alternatives, such as the position and the apply button in
 * the last column.
 */
import { on } from '#engine';
import { TeamDlg, TeamRow } from '#src/social/TeamDlg';
import {
  Body,
  Box,
  CheckBox,
  Empty,
  Footer,
  HBox,
  HeadLine,
  MainButton,
  Pic,
  Row,
  Scroll,
  SecondButton,
  SideTabs,
  size,
  Txt,
  VBox,
  Window,
} from '#theme';
import { List } from '#ui';

/**
 * Title and width of the fixed columns. The heading is drawn from this list but the row's cells
 * are written by hand, so a new column needs a cell in the row too.
 */
const columns = [
  ['名字', 190],
  ['职业', 80],
  ['等级', 70],
  ['帮会', 150],
] as const;
/**
 * Taken by position, so the names must keep the order of the columns. The cast is needed because
 * map gives a plain array and loses the count; it also means that the compiler won't notice a
 * fifth column.
 */
const [NAME, JOB, LEVEL, GUILD] = columns.map(([, width]) => width) as [number, number, number, number];
/**
 * The last column stands apart because its heading has a name of its own, "column4".
 */
const LAST = 160;

/**
 * The row has no gap, so its cells start at the sums of the widths before them: 0, 190, 270, 340
 * and 490, after the padding of 16. The leader's mark starts at 190 - 26 = 164 and ends at 188,
 * just inside the name column.
 */
export default () => (
  <Window title="队伍" {...size.growth} width={900} height={540}>
    <TeamDlg />
    <SideTabs
      name="leftGroup"
      left={22}
      top={80}
      tabs={[
        { text: '我的队伍', icon: 'menu-team' },
        { text: '附近队伍', icon: 'menu-search' },
      ]}
    />
    <Body left={196}>
      <HeadLine>
        {columns.map(([title, width]) => (
          <Txt as="note" text={title} width={width} />
        ))}
        <Txt name="column4" as="note" text="位置" width={LAST} />
      </HeadLine>
      <Scroll name="list" left={0} right={0} top={40} bottom={0} columns={1} gap={5} empty="附近没有其他队伍">
        <List />
        <Row height={52} gap={0} padding={[0, 16]} selectable>
          <TeamRow />
          <HBox width={NAME} height={50} gap={8}>
            <Pic name="face" frame="people/face-1" size={40} />
            <Txt name="name" />
          </HBox>
          <Txt name="job" width={JOB} />
          <Txt name="lv" width={LEVEL} />
          <Txt name="guild" width={GUILD} />
          <Box width={LAST} height={50}>
            <Txt name="pos" left={0} />
            <MainButton name="applyBtn" text="申请" small left={0} click={on(TeamRow, 'onApply')} />
          </Box>
          <Pic name="leader" frame="people/rank-1" size={24} left={NAME - 26} active={false} />
        </Row>
      </Scroll>
      <VBox name="noMyTeamTips" across="center" active={false}>
        <Empty text="您还没有队伍，创建一个，或看看附近的队伍" />
      </VBox>
    </Body>
    <Footer>
      <Box name="node1" left={0} width={240} height={40}>
        <CheckBox name="autoJoinToggle" text="自动组队" left={0} click={on(TeamDlg, 'onAutoJoin')} />
      </Box>
      <HBox name="operateNode" gap={12}>
        <SecondButton name="btnQuit" text="退出队伍" click={on(TeamDlg, 'onQuit')} />
        <SecondButton name="btnApply" text="入队申请" click={on(TeamDlg, 'onApplications')} />
        <MainButton name="btnInvite" text="邀请队友" click={on(TeamDlg, 'onInvite')} />
      </HBox>
      <MainButton name="btnCreateTeam" text="创建队伍" click={on(TeamDlg, 'onCreate')} />
    </Footer>
  </Window>
);
