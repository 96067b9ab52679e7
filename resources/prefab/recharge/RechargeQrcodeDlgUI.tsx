/*
 * Shows an amount and a payment QR code. The white square of 232 leaves a 12 border around the 208
 * code.
 */
import { RechargeQrcodeDlg } from '#src/commerce/RechargeQrcodeDlg';
import { Box, color, Pic, Popup, Txt, whole } from '#theme';

export default () => (
  <Popup title="扫码支付" grows padding={[24, 40]}>
    <RechargeQrcodeDlg />
    <Txt name="lb_rmb" as="title" color={color.section} />
    <Box width={232} height={232}>
      <Pic frame="common/white" {...whole} />
      <Pic name="img_qrcode" width={208} height={208} />
    </Box>
    <Txt text="请用手机扫描二维码完成支付" color={color.second} />
  </Popup>
);
