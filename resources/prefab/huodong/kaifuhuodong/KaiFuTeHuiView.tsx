import { KaiFuTeHuiView } from '#src/activities/packViews';
import { Box, Pic, whole } from '#theme';
import { ActivityPage } from '../../../pieces/activities';
import { RewardList } from '../../../pieces/rewards';

export default () => (
  <ActivityPage view={<KaiFuTeHuiView />}>
    <Box {...whole}>
      <RewardList {...whole} />
      <Pic name="btn_zhixiang" frame="common/chevron" angle={-90} bottom={2} />
    </Box>
  </ActivityPage>
);
