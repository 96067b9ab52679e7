import { RechargeQrcodeDlg } from '#src/commerce/RechargeQrcodeDlg';
import { Box, color, Pic, Popup, Txt, whole } from '#theme';

export default () => (
  <Popup title="扫码支付" flow="column" across="center" padding={[24, 40]} gap={14}>
    <RechargeQrcodeDlg />
    <node height={40} />
    <Txt name="lb_rmb" as="title" color={color.section} />
    <Box width={232} height={232}>
      <Pic frame="common/white" {...whole} />
      <Pic name="img_qrcode" width={208} height={208} />
    </Box>
    <Txt text="请用手机扫描二维码完成支付" color={color.second} />
  </Popup>
);
