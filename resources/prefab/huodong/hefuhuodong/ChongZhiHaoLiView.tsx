import { Button, on } from '#engine';
import { ChongZhiHaoLiView } from '#src/activities/progressViews';
import { Box, ClaimButton, color, Pic, Rich } from '#theme';
import { ActivityPage, GiftPanel } from '../../../pieces/activities';

export default () => (
  <ActivityPage view={<ChongZhiHaoLiView />}>
    <GiftPanel>
      <Box name="btnleft" left={20} width={70} height={90} y={30}>
        <Button click={on(ChongZhiHaoLiView, 'onLeft')} />
        <Pic frame="common/chevron" angle={180} size={44} color={color.gilt} />
      </Box>
      <Box name="btnright" right={20} width={70} height={90} y={30}>
        <Button click={on(ChongZhiHaoLiView, 'onRight')} />
        <Pic frame="common/chevron" size={44} color={color.gilt} />
      </Box>
      <Rich name="txt_czinfo" bottom={92} align="center" />
      <ClaimButton name="claim" bottom={24} click={on(ChongZhiHaoLiView, 'onTake')} />
    </GiftPanel>
  </ActivityPage>
);
