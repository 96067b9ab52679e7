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
  Row,
  SecondButton,
  Shine,
  size,
  Txt,
  times,
  VBox,
  Window,
  whole,
} from '#theme';
import { RedPointComp } from '#ui';
import { RewardList, RewardsPage } from './rewards';
import { WOOD, WoodTabs } from './workshop';

/** A tab for each activity of the container, and beside them the panel of the chosen one. */
export const ActivityWindow = ({ title, hdId }: { title: string; hdId: string }) => (
  <Window {...size.hub} title={title}>
    <ActivityDlg hdId={hdId} />
    <WoodTabs name="listCom">
      <ActivityTab />
      <RedPointComp />
    </WoodTabs>
    <Box name="subNode" left={WOOD + 34} right={24} top={80} bottom={24} />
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
