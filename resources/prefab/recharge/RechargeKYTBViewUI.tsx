import { on } from '#engine';
import { CoinCard, RechargeKYTBView } from '#src/commerce/RechargeDlg';
import { Box, Pic, Txt, whole } from '#theme';
import { Price, PriceList } from '../../pieces/recharge';

export default () => (
  <Box {...whole}>
    <RechargeKYTBView />
    <PriceList height={250} buy={on(CoinCard, 'onPress')}>
      <CoinCard />
      <Pic name="img" frame="coins/kytb_0" top={12} width={150} height={132} />
      <Txt name="name" as="headline" top={148} />
      <Price name="txt_price" />
    </PriceList>
  </Box>
);
