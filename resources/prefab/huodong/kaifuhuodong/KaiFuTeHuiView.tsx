/*
 * Stretches one reward list over the page, passing no row of its own, and adds the btn_zhixiang
 * control after it.
 */
import { KaiFuTeHuiView } from '#src/activities/packViews';
import { Box, whole } from '#theme';
import { ActivityPage } from '../../../pieces/activities';
import { More, RewardList } from '../../../pieces/rewards';

export default () => (
  <ActivityPage view={<KaiFuTeHuiView />}>
    <Box {...whole}>
      <RewardList {...whole} />
      <More name="btn_zhixiang" />
    </Box>
  </ActivityPage>
);
