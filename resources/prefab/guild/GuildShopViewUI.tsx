/*
 * Lays out the guild shop: a three-column grid of goods, with one's own contribution and the rules
 * button beneath it. There is no separate buy button on a card; the Button on the Row makes the
 * whole card the control and sends the press to GuildGoodRow.
 */
import { Button, on } from '#engine';
import { GuildGoodRow, GuildShopView } from '#src/guild/GuildShopView';
import { Badge, Box, color, HBox, Item, Pic, Row, Scroll, SecondButton, Txt, whole } from '#theme';
import { List } from '#ui';

/**
 * The old price and its label share the oldPrice box, so hiding that box removes both. The mask
 * starts inactive and is declared last in the Row, after the discount badge, so it comes over the
 * whole card. The grid's bottom inset of 62 keeps it above the contribution line.
 */
export default () => (
  <Box {...whole}>
    <GuildShopView />
    <Scroll name="listComp" left={0} right={14} top={0} bottom={62} columns={3} gap={8}>
      <List />
      <Row height={118}>
        <Button click={on(GuildGoodRow, 'onBuy')} />
        <GuildGoodRow />
        <Item name="cell" left={14} />
        <Txt name="txtName" as="strong" left={92} top={14} />
        <Txt name="txtXg" as="note" left={92} top={42} />
        <HBox left={92} bottom={14} gap={8}>
          <Txt text="贡献" color={color.second} />
          <Txt name="txtPrice" as="strong" size={18} />
          <HBox name="oldPrice" gap={4}>
            <Txt as="note" text="原价" color={color.muted} />
            <Txt name="txtOldPrice" as="note" color={color.muted} />
          </HBox>
        </HBox>
        <Badge name="imgStatus" text="9.5折" right={6} top={6} />
        <Box name="mask" {...whole} active={false}>
          <Pic frame="common/white" color={color.shade} opacity={190} left={3} right={3} top={3} bottom={3} />
          <Txt name="txtStatus" as="strong" color={color.notice} />
        </Box>
      </Row>
    </Scroll>
    <HBox left={0} bottom={10}>
      <Txt text="我的贡献" color={color.second} />
      <Txt name="txtGxd" as="strong" size={18} />
    </HBox>
    <SecondButton name="btnHelp" text="规则" right={0} bottom={3} click={on(GuildShopView, 'onOpenHelp')} />
  </Box>
);
