/*
 * Builds a gift panel with two arrows, an info text and a claim button. The controls call
 * ChongZhiHaoLiView, also given as the page's view: the arrows use onLeft and onRight, the button
 * onTake.
 */
import { on } from '#engine';
import { ChongZhiHaoLiView } from '#src/activities/progressViews';
import { Arrow, ClaimButton, Rich } from '#theme';
import { ActivityPage, GiftPanel } from '../../../pieces/activities';

export default () => (
  <ActivityPage view={<ChongZhiHaoLiView />}>
    <GiftPanel>
      <Arrow name="btnleft" back left={20} y={30} click={on(ChongZhiHaoLiView, 'onLeft')} />
      <Arrow name="btnright" right={20} y={30} click={on(ChongZhiHaoLiView, 'onRight')} />
      <Rich name="txt_czinfo" as="strong" size={21} bottom={90} align="center" />
      <ClaimButton name="claim" bottom={24} click={on(ChongZhiHaoLiView, 'onTake')} />
    </GiftPanel>
  </ActivityPage>
);
