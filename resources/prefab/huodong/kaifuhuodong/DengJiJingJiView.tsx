/*
 * Builds a ranking page whose row carries PlaceRow, with the rank at the left, holder and value
 * next to it and the reward at the right. The row is written with a single reward cell, cell0.
 */
import { DengJiJingJiView, PlaceRow } from '#src/activities/DengJiJingJiView';
import { color, HBox, Item, Rank, Row, Txt, VBox, whole } from '#theme';
import { ActivityPage } from '../../../pieces/activities';
import { RewardList } from '../../../pieces/rewards';

export default () => (
  <ActivityPage view={<DengJiJingJiView />}>
    <RewardList {...whole}>
      <Row height={78}>
        <PlaceRow />
        <Rank name="rank" left={20} />
        <VBox left={110} gap={2}>
          <Txt name="txtHolder" as="strong" />
          <Txt name="txtValue" as="note" color={color.second} />
        </VBox>
        <HBox right={24} gap={6}>
          <Item name="cell0" size={58} />
        </HBox>
      </Row>
    </RewardList>
  </ActivityPage>
);
