/*
 * Lays out the shop page as a three-column scroll list with a single offer card as its template.
 * ShopListView sits on the page root, while OfferCard sits on the card and receives the click of
 * the card's button. A short text is given for a shop with no goods.
 */
import { Button, on, Sprite } from '#engine';
import { OfferCard, ShopListView } from '#src/trade/ShopListView';
import { Badge, Box, color, HBox, Item, money, Pic, Scroll, Txt, VBox, whole } from '#theme';
import { List } from '#ui';

/**
 * The old price brings its own strike-through: a white picture 2 high, tinted in the same muted
 * color as the figure and stretched from left 0 to right 0 of the group. It therefore follows the
 * group's width, and hiding "old" hides it too.
 */
export default () => (
  <Box {...whole}>
    <ShopListView />
    <Scroll name="list" {...whole} right={14} columns={3} gap={8} empty="暂无商品">
      <List />
      <Box height={106}>
        <OfferCard />
        <Sprite />
        <Button normal="common/row" hover="common/row-on" click={on(OfferCard, 'onClick')} />
        <Item name="cell" left={14} />
        <VBox left={92} gap={5}>
          <Txt name="txtName" as="strong" />
          <HBox gap={4}>
            <Pic name="money0" frame={money.yuanbao} size={26} />
            <Txt name="txtPrice" as="strong" size={18} />
            <HBox name="old" gap={2}>
              <Pic name="money1" frame={money.yuanbao} size={20} opacity={150} />
              <Txt name="txtOld" as="note" color={color.muted} />
              <Pic frame="common/white" color={color.muted} left={0} right={0} height={2} />
            </HBox>
          </HBox>
          <Txt name="txtStatus" as="note" />
        </VBox>
        <Badge name="badge" text="特惠" right={8} top={8} />
      </Box>
    </Scroll>
  </Box>
);
