/*
 * Builds a sideways list of pack cards, with an item on a shine, an old and a new price, and a
 * claim that calls onBuy on the card's PackCard. The list fits three cards exactly: 3 × 260 + 2 ×
 * 16 = 812.
 */
import { on } from '#engine';
import { ChaoZhiGiftNewView, PackCard } from '#src/activities/packViews';
import { ClaimButton, color, Item, Panel, Rich, Scroll, Shine, Txt } from '#theme';
import { List } from '#ui';
import { ActivityPage } from '../../../pieces/activities';

export default () => (
  <ActivityPage view={<ChaoZhiGiftNewView />}>
    <Scroll name="list" sideways width={812} top={0} bottom={0} gap={16} bar={null}>
      <List />
      <Panel width={260} height={314}>
        <PackCard />
        <Shine size={230} y={38} />
        <Rich name="libaoname" top={20} align="center" />
        <Item name="cell" size={92} y={38} />
        <Txt name="old_pricelabel" as="note" color={color.muted} bottom={106} />
        <Txt name="now_pricelabel" as="strong" color={color.notice} bottom={78} />
        <ClaimButton name="claim" bottom={16} click={on(PackCard, 'onBuy')} />
      </Panel>
    </Scroll>
  </ActivityPage>
);
