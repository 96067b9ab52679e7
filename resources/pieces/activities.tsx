/** Windows of activities, and what their panels have in common. */
import { on } from '#engine';
import type { Child } from '#jsx/jsx-runtime';
import { ActivityDlg, ActivityTab } from '#src/activities/ActivityDlg';
import { ActivityView } from '#src/activities/ActivityView';
import { DuiHuanActiveView, ExchangeRow } from '#src/activities/exchangeViews';
import {
  Box,
  ClaimButton,
  color,
  Empty,
  HBox,
  Item,
  Panel,
  Pic,
  RedDot,
  Row,
  Scroll,
  SecondButton,
  Shine,
  size,
  Txt,
  times,
  VBox,
  Window,
  whole,
} from '#theme';
import { List, RedPointComp } from '#ui';
import { RewardList, RewardsPage } from './rewards';

const TAB = 184;

/** A tab for each activity of the container, and beside them the panel of the chosen one. */
export const ActivityWindow = ({ title, hdId }: { title: string; hdId: string }) => (
  <Window {...size.hub} title={title}>
    <ActivityDlg hdId={hdId} />
    <Scroll name="listCom" left={22} top={72} bottom={24} width={TAB + 4} gap={7} padding={[8, 0]} bar={null}>
      <List />
      <Box width={TAB} height={54}>
        <ActivityTab />
        <RedPointComp />
        <Pic frame="common/tab-v" {...whole} />
        <Txt name="txt" as="tab" left={17} />
        <Pic name="selectedFlag" frame="common/tab-v-on" {...whole} active={false}>
          <Txt name="txtOn" as="tab" color={color.main} left={17} />
        </Pic>
        <Pic name="icon_left" size={32} left={13} active={false} />
        <RedDot right={4} top={-6} />
      </Box>
    </Scroll>
    <Box name="subNode" left={TAB + 34} right={24} top={80} bottom={24} />
    <Empty name="empty" text="暂无活动" active={false} />
  </Window>
);

/** The panel of an activity: its `ActivityView`, and what stands below the head when it is no list of rewards. */
export const ActivityPage = ({
  view,
  actions,
  banner,
  children,
}: {
  view: Child;
  actions?: Child;
  banner?: boolean;
  children?: Child;
}) => (
  <RewardsPage
    view={view}
    banner={banner}
    actions={
      <>
        {actions}
        <SecondButton name="getBtn" small click={on(ActivityView, 'onGo')} />
      </>
    }
  >
    {children}
  </RewardsPage>
);

/** Up to four things are given for one. */
export const ExchangePage = () => (
  <ActivityPage view={<DuiHuanActiveView />}>
    <RewardList {...whole}>
      <Row height={92}>
        <ExchangeRow />
        <HBox left={20} gap={12}>
          {times(5, (i) => (
            <>
              {i > 0 && <Txt name={`sign${i - 1}`} as="headline" />}
              <Item name={`cell${i}`} size={62} />
            </>
          ))}
        </HBox>
        <VBox right={166} gap={2} across="center">
          <Txt name="txt_duihuan" as="strong" />
          <Txt name="txt_info" as="note" color={color.muted} text="材料不足" />
        </VBox>
        <ClaimButton name="claim" right={16} click={on(ExchangeRow, 'onTake')} />
      </Row>
    </RewardList>
  </ActivityPage>
);

/** One gift with all that is in it, and below it what it costs or asks for. */
export const GiftPanel = ({ children }: { children?: Child }) => (
  <Panel {...whole}>
    <Shine size={340} y={24} />
    <HBox y={24} gap={16}>
      <Item name="cell0" size={84} />
    </HBox>
    {children}
  </Panel>
);
