/*
 * Tells the player that real-name registration comes before play. The box takes the input over the
 * whole area and the popup has no close button, so the notice can't simply be dismissed from here.
 */
import { RealNameTipsDlg } from '#src/boot/auth/RealNameTipsDlg';
import { Box, color, Popup, Rich, Shade, Txt, whole } from '#theme';
import { DialogLayer } from '#ui';

export default () => (
  <Box blockInput={true} {...whole}>
    <RealNameTipsDlg level={DialogLayer.Top} />
    <Shade opacity={210} />
    <Popup name="notice" title="实名认证" close={false} height={270}>
      <Rich
        size={18}
        width={420}
        align="center"
        color={color.main}
        y={4}
        text="根据国家规定，进行游戏前需要先完成实名认证。<br/>认证成功后，请重新进入游戏。"
      />
      <Txt as="strong" size={18} text="点击前往认证" color={color.section} bottom={32} />
    </Popup>
  </Box>
);
