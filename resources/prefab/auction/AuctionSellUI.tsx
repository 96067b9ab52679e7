/*
 * Shows the player's bag beside the shelf of goods on sale, with the diamonds owned and a way to
 * recharge below. `AuctionSellView` on the root serves the page, while each place on the shelf has
 * its own `ShelfPlace`, which takes the click on it.
 */
import { Button, on, Sprite } from '#engine';
import { AuctionSellView, ShelfPlace } from '#src/trade/AuctionSellView';
import { Box, Currency, color, HBox, IconButton, Item, ItemGrid, Scroll, Txt, VBox, whole } from '#theme';
import { List } from '#ui';
import { LotPrice, LotTime } from '../../pieces/lots';

/**
 * The bag's width, from which the right half is measured: the shelf begins at 378, 12 points after
 * the bag, and its title at 382.
 */
const BAG = 366;

/**
 * A place on the shelf holds both of its states one over the other, "goods" for a lot and "free"
 * for an empty place, so showing one calls for hiding the other.
 */
export default () => (
  <Box {...whole}>
    <AuctionSellView />
    <Txt as="section" text="背包" left={4} top={4} />
    <Txt as="note" text="双击物品上架" color={color.muted} left={60} top={5} />
    <ItemGrid name="bag" left={0} width={BAG} top={36} bottom={46}>
      <Item size={62} />
    </ItemGrid>
    <Txt name="txtCount" as="section" left={BAG + 16} top={4} />
    <Scroll name="shelf" left={BAG + 12} right={12} top={36} bottom={46} columns={2} gap={6}>
      <List />
      <Box height={112}>
        <ShelfPlace />
        <Sprite />
        <Button normal="common/row" hover="common/row-on" click={on(ShelfPlace, 'onClick')} />
        <Box name="goods" {...whole}>
          <Item name="cell" size={58} left={12} top={12} />
          <Txt name="txtName" as="strong" left={82} top={8} />
          <VBox left={80} top={32} gap={0}>
            <LotPrice name="txtBid" icon="money0" width={150}>
              <Txt as="note" text="竞" />
            </LotPrice>
            <LotPrice name="txtNow" icon="money1" width={150}>
              <Txt as="note" text="购" />
            </LotPrice>
          </VBox>
          <Box left={12} bottom={6} width={70} height={22}>
            <LotTime />
          </Box>
          <Txt name="bidFor" as="note" text="有人出价" color={color.good} right={12} bottom={8} />
        </Box>
        <Txt name="free" text="空位" color={color.muted} />
      </Box>
    </Scroll>
    <HBox left={BAG + 12} bottom={-12} height={56} gap={0}>
      <Currency kind="zuanshi" value="txtGold" />
      <IconButton icon="common/plus" size={32} click={on(AuctionSellView, 'onRecharge')} />
    </HBox>
  </Box>
);
