/*
 * Builds a gift panel with a caption at the top, an old and a new price side by side, and a claim
 * button that calls onBuy on LongHunLiBaoView, also the page's view.
 */
import { on } from '#engine';
import { LongHunLiBaoView } from '#src/activities/packViews';
import { ClaimButton, color, HBox, Rich, Txt } from '#theme';
import { ActivityPage, GiftPanel } from '../../../pieces/activities';

export default () => (
  <ActivityPage view={<LongHunLiBaoView />}>
    <GiftPanel>
      <Rich name="common" top={28} align="center" />
      <HBox bottom={92} gap={28}>
        <Txt name="oldLab" color={color.muted} />
        <Txt name="newLab" as="strong" size={20} />
      </HBox>
      <ClaimButton name="claim" bottom={24} click={on(LongHunLiBaoView, 'onBuy')} />
    </GiftPanel>
  </ActivityPage>
);
