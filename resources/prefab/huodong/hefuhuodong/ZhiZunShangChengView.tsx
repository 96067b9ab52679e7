/*
 * Builds an exchange page with a three-column list of goods and, in the actions slot, a token
 * count with tips. Claim presses go to the GoodsRow of the row, not to the page's view.
 */
import { on } from '#engine';
import { GoodsRow, ZhiZunShangChengView } from '#src/activities/exchangeViews';
import { ClaimButton, color, HBox, Item, Pic, Row, Scroll, Txt, VBox, whole } from '#theme';
import { List, TipsComp } from '#ui';
import { ActivityPage } from '../../../pieces/activities';

/**
 * Used for both the balance and the row prices, so the two show the same icon.
 */
const Token = () => <Pic frame="items/token-jade" size={26} />;

/**
 * The list's right of 14 comes after the whole spread so that it wins over a right set there.
 */
export default () => (
  <ActivityPage
    view={<ZhiZunShangChengView />}
    actions={
      <HBox name="tipsItem" height={34} gap={6}>
        <TipsComp />
        <Token />
        <Txt name="ryb_count" as="strong" size={18} />
      </HBox>
    }
  >
    <Scroll name="list" {...whole} right={14} columns={3} gap={8}>
      <List />
      <Row height={132}>
        <GoodsRow />
        <Item name="cell" left={14} top={14} />
        <VBox left={90} top={12} gap={2}>
          <Txt name="txtName" as="strong" />
          <Txt name="limit" as="note" />
        </VBox>
        <HBox left={16} bottom={16} gap={4}>
          <Token />
          <Txt name="price" as="strong" size={18} color={color.main} />
        </HBox>
        <ClaimButton name="claim" right={12} bottom={8} small click={on(GoodsRow, 'onTake')} />
      </Row>
    </Scroll>
  </ActivityPage>
);
