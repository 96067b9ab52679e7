/*
 * Lays out the recharge page as a price list whose card holds a picture, amount, first-purchase
 * badge, bonus item and price. A card press goes to RechargeCard.onPress.
 */
import { on } from '#engine';
import { RechargeCard, RechargeDlg } from '#src/commerce/RechargeDlg';
import { Badge, Box, color, HBox, Item, Pic, Txt, whole } from '#theme';
import { Price, PriceList } from '../../pieces/recharge';

/**
 * money and nodedaibi both sit at top 140, so a card should show one of them.
 */
export default () => (
  <Box {...whole}>
    <RechargeDlg />
    <PriceList height={304} buy={on(RechargeCard, 'onPress')}>
      <RechargeCard />
      <Pic name="img" top={8} width={150} height={132} />
      <HBox name="money" top={140} gap={6}>
        <Txt name="txt_count" as="headline" />
        <Txt text="钻石" color={color.second} />
      </HBox>
      <Txt name="nodedaibi" as="headline" text="自选金额" top={140} />
      <Badge name="img_first" text="首次加赠" left={10} top={10} scale={1.2} />
      <HBox name="itemList" top={180} gap={6}>
        <Item name="cell0" size={56} />
      </HBox>
      <Price box="imgBg" name="txt_price" />
    </PriceList>
  </Box>
);
