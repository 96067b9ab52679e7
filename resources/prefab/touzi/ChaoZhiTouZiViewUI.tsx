/*
 * Lays out an activity page from three parts: the view component passed in as a prop, a notice
 * with a claim button as the actions, and two reward lists in the body. The claim click goes to
 * onBuy of ChaoZhiTouZiView.
 */
import { on } from '#engine';
import { ChaoZhiTouZiView } from '#src/activities/ChaoZhiTouZiView';
import { Box, ClaimButton, color, Txt, whole } from '#theme';
import { ActivityPage } from '../../pieces/activities';
import { NarrowReward, RewardList } from '../../pieces/rewards';

/**
 * The lists are pinned to opposite edges at 434 each, so a body narrower than 868 makes them
 * overlap.
 */
export default () => (
  <ActivityPage
    view={<ChaoZhiTouZiView />}
    actions={
      <>
        <Txt name="txt_condiation" as="note" color={color.notice} text="达成条件即可领取回报" />
        <ClaimButton name="btn_buy" click={on(ChaoZhiTouZiView, 'onBuy')} />
      </>
    }
  >
    <Box {...whole}>
      <Box left={0} top={0} bottom={0} width={434}>
        <RewardList name="giftListLeft" {...whole}>
          <NarrowReward />
        </RewardList>
      </Box>
      <Box right={0} top={0} bottom={0} width={434}>
        <RewardList name="giftListRight" {...whole}>
          <NarrowReward />
        </RewardList>
      </Box>
    </Box>
  </ActivityPage>
);
