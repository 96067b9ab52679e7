/*
 * Builds a page without a banner: a stage with a UserModelComp and a title at the left, a reward
 * list holding NarrowReward at the right. The stage is 430 wide and the list starts at 444, so 14
 * lie between them.
 */
import { XuanKuShiZhuangView } from '#src/activities/packViews';
import { UserModelComp } from '#src/world/dress/UserModelComp';
import { Box, Stage, whole } from '#theme';
import { ActivityPage } from '../../../pieces/activities';
import { Title } from '../../../pieces/head';
import { NarrowReward, RewardList } from '../../../pieces/rewards';

export default () => (
  <ActivityPage view={<XuanKuShiZhuangView />} banner={false}>
    <Box {...whole}>
      <Stage left={0} top={0} bottom={0} width={430} height={undefined}>
        <UserModelComp />
        <Title name="title" top={40} scale={1.5} />
      </Stage>
      <RewardList left={444} right={0} top={0} bottom={0}>
        <NarrowReward />
      </RewardList>
    </Box>
  </ActivityPage>
);
