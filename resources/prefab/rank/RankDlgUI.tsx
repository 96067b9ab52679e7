/*
 * Builds the leaderboard window: board tabs on the left, the ranking list in the middle and a
 * character model on the right. RankDlg runs the window and the footer buttons, and RankRow sits
 * on the list row. The header text txtR is named, so the last column's caption can change with the
 * board.
 */
import { on } from '#engine';
import { RankDlg, RankRow } from '#src/social/RankDlg';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import {
  Box,
  Footer,
  HBox,
  HeadLine,
  MainButton,
  Pic,
  Rank,
  Row,
  Scroll,
  SecondButton,
  SideTabs,
  Stage,
  size,
  Txt,
  Window,
} from '#theme';
import { List } from '#ui';

/**
 * Width of the list column; the stage starts at 196 + 530 + 26 = 752, so widening the list also
 * moves the model.
 */
const WIDTH = 530;

/**
 * Header and row repeat the same column widths, 80 + 190 + 150 + 80 = 500, and must be changed
 * together to stay aligned. The icon beside a name starts inactive.
 */
export default () => (
  <Window title="排行榜" {...size.hub}>
    <RankDlg />
    <SideTabs
      name="tab"
      left={22}
      top={80}
      tabs={[
        { text: '等级榜', icon: 'activity-level' },
        { text: '战力榜', icon: 'attr-power' },
        { text: '法师榜', icon: 'skill-fireball' },
        { text: '道士榜', icon: 'skill-talisman' },
        { text: '元神榜', icon: 'menu-spirit' },
      ]}
    />
    <Box left={196} top={80} bottom={86} width={WIDTH}>
      <HeadLine>
        <Txt as="note" text="排名" width={80} />
        <Txt as="note" text="玩家" width={190} />
        <Txt as="note" text="帮会" width={150} />
        <Box width={80} height={24}>
          <Txt name="txtR" as="note" text="等 级" left={0} />
        </Box>
      </HeadLine>
      <Scroll name="listRank" left={0} right={0} top={40} bottom={0} columns={1} gap={5} empty="暂无排行">
        <List />
        <Row height={52} selectable>
          <RankRow />
          <HBox left={14} gap={0}>
            <Box width={80} height={42}>
              <Rank name="place" left={-8} />
            </Box>
            <HBox width={190} gap={4}>
              <Txt name="txtName" as="strong" />
              <Pic name="icon" size={22} active={false} />
            </HBox>
            <Txt name="txtGuildName" width={150} />
            <Txt name="txtLv" width={80} />
          </HBox>
        </Row>
      </Scroll>
    </Box>
    <Stage left={196 + WIDTH + 26} right={24} top={80} bottom={86}>
      <UserModelComp />
      <Txt name="txtShown" as="headline" top={14} />
    </Stage>
    <Footer>
      <Txt name="txtRank" as="strong" left={176} />
      <SecondButton name="btnRule" text="规则" click={on(RankDlg, 'onRule')} />
      <MainButton name="btnLook" text="查看" click={on(RankDlg, 'onLook')} />
    </Footer>
  </Window>
);
