/*
 * Builds a page with a reward list over an 82-high panel of gifts. The list stops 92 from the
 * bottom, leaving 10 between them. The gift row is written with one cell, gift0.
 */
import { ZanZhuHaoLiView } from '#src/activities/progressViews';
import { Box, HBox, Item, Panel, Txt, whole } from '#theme';
import { ActivityPage } from '../../../pieces/activities';
import { RewardList } from '../../../pieces/rewards';

export default () => (
  <ActivityPage view={<ZanZhuHaoLiView />}>
    <Box {...whole}>
      <RewardList left={0} right={0} top={0} bottom={92} />
      <Panel left={0} right={0} bottom={0} height={82}>
        <Txt as="section" text="好礼一览" left={18} />
        <HBox left={112}>
          <Item name="gift0" size={60} />
        </HBox>
      </Panel>
    </Box>
  </ActivityPage>
);
