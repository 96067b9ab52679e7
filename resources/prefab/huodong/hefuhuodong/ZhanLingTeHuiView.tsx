/*
 * Builds a two-track reward page. Step draws one column, a free item and claim over a progress
 * line and a paid pair under it, and serves both the wide list and the narrow one at the right.
 * Claims go to StepRow, the buy button to ZhanLingTeHuiView.
 */
import { on } from '#engine';
import { StepRow, ZhanLingTeHuiView } from '#src/activities/ZhanLingTeHuiView';
import { Box, ClaimButton, color, Field, Item, Panel, Pic, Scroll, Txt, whole } from '#theme';
import { List } from '#ui';
import { ActivityPage } from '../../../pieces/activities';

/**
 * The fill is as wide as the column and the lists use a gap of 0, so the line runs on from step to
 * step.
 */
const WIDTH = 130;
/**
 * Top of the progress line; fill, disc and label are offset from it and move with it. The 10-high
 * fill starts at 134, leaving 2 units of the 14-high track on either side.
 */
const MIDDLE = 132;

const Step = () => (
  <Box width={WIDTH} height={284}>
    <StepRow />
    <Item name="free" size={62} top={4} />
    <ClaimButton name="claimFree" small top={68} click={on(StepRow, 'onFree')} />
    <Pic frame="common/track" left={0} right={0} top={MIDDLE} height={14} />
    <Pic
      name="hf_jindu"
      frame="common/bar-gold"
      anchorX={0}
      left={0}
      top={MIDDLE + 2}
      width={WIDTH}
      height={10}
    />
    <Pic frame="common/disc" color="#2B1A14" size={30} top={MIDDLE - 8} />
    <Txt name="lbl" as="count" top={MIDDLE - 1} />
    <Item name="paid" size={62} top={162} />
    <ClaimButton name="claimPaid" small top={226} click={on(StepRow, 'onPaid')} />
  </Box>
);

/**
 * The narrow list shows exactly one step: 148 − 9 − 9 = 130.
 */
export default () => (
  <ActivityPage
    view={<ZhanLingTeHuiView />}
    actions={
      <>
        <Field label="活跃点数" value="huoyuedu" />
        <ClaimButton name="gaojiBtn" click={on(ZhanLingTeHuiView, 'onBuy')} />
      </>
    }
  >
    <Box {...whole}>
      <Panel left={0} right={156} top={0} bottom={0}>
        <Txt as="note" text="免费" color={color.second} left={14} y={70} />
        <Txt as="note" text="高级" color={color.notice} left={14} y={-88} />
        <Scroll name="getGiftList" sideways left={58} right={10} height={284} bar={null} gap={0}>
          <List />
          <Step />
        </Scroll>
      </Panel>
      <Panel right={0} width={148} top={0} bottom={0}>
        <Scroll name="getGiftRewardList" sideways left={9} right={9} height={284} bar={null} gap={0}>
          <List />
          <Step />
        </Scroll>
      </Panel>
    </Box>
  </ActivityPage>
);
