/*
 * Shows coin packs in the shared price list, with presses going to CoinCard.onPress.
 */
import { on } from '#engine';
import { CoinCard, RechargeKYTBView } from '#src/commerce/RechargeDlg';
import { Box, Pic, Txt, whole } from '#theme';
import { Price, PriceList } from '../../pieces/recharge';

/**
 * bottom must follow the whole spread to override it; the 32 left free holds the note.
 */
export default () => (
  <Box {...whole}>
    <RechargeKYTBView />
    <Box {...whole} bottom={32}>
      <PriceList height={230} buy={on(CoinCard, 'onPress')}>
        <CoinCard />
        <Pic name="img" frame="coins/kytb_0" top={0} width={150} height={132} />
        <Txt name="name" as="headline" top={133} />
        <Price name="txt_price" />
      </PriceList>
    </Box>
    <Txt as="note" text="一枚通宝到账即为一颗钻石" left={4} bottom={4} />
  </Box>
);
