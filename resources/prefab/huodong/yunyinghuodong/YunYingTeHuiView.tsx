/*
 * Builds a page with a reward list over an 82-high panel that shows what is unlocked and has a
 * button calling onBtnBuy on YunYingTeHuiView. The list ends 92 from the bottom, 10 clear of the
 * panel.
 */
import { on } from '#engine';
import { YunYingTeHuiView } from '#src/activities/packViews';
import { Box, ClaimButton, HBox, Item, Panel, Txt, whole } from '#theme';
import { ActivityPage } from '../../../pieces/activities';
import { RewardList } from '../../../pieces/rewards';

export default () => (
  <ActivityPage view={<YunYingTeHuiView />}>
    <Box {...whole}>
      <RewardList left={0} right={0} top={0} bottom={92} />
      <Panel left={0} right={0} bottom={0} height={82}>
        <Txt as="section" text="解锁可得" left={18} />
        <HBox left={112}>
          <Item name="show0" size={60} />
        </HBox>
        <ClaimButton name="btnget" right={30} click={on(YunYingTeHuiView, 'onBtnBuy')} />
      </Panel>
    </Box>
  </ActivityPage>
);
