/*
 * Builds a dated poster page with a reward row at the bottom left and a button that calls onEnter
 * on the page's view. The row is written with a single cell, cell0.
 */
import { on } from '#engine';
import { ChunJieNianShouView } from '#src/activities/draws/infoViews';
import { HBox, Item, MainButton, Section, VBox } from '#theme';
import { MARGIN, PosterPage } from '../../../pieces/draws';

export default () => (
  <PosterPage dated view={<ChunJieNianShouView />}>
    <VBox left={MARGIN} bottom={26} gap={8}>
      <Section text="活动奖励" width={420} />
      <HBox name="content_huosheng" gap={8}>
        <Item name="cell0" />
      </HBox>
    </VBox>
    <MainButton
      name="goBtn"
      text="前往挑战"
      right={24}
      bottom={26}
      click={on(ChunJieNianShouView, 'onEnter')}
    />
  </PosterPage>
);
