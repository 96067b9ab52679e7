/*
 * Lays out a small floating advert whose whole face is one button, with an effect and a picture at
 * its left and a close button at its corner.
 */
import { on } from '#engine';
import { XuanBingPopDlg } from '#src/commerce/XuanBingPopDlg';
import { Box, CloseButton, Pic, PicButton, whole } from '#theme';
import { DialogLayer, UIEffectComp } from '#ui';

/**
 * The picture of 81 starts at 1.5, so its middle is at 42, where the effect is placed.
 */
export default () => (
  <Box width={220} height={84} anchorY={1}>
    <XuanBingPopDlg level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <PicButton name="img_ad" frame="plan/xbzys_img1" {...whole} click={on(XuanBingPopDlg, 'onPress')} />
    <Box name="effect" x={-66} top={42} scale={0.6}>
      <UIEffectComp />
    </Box>
    <Pic name="thing" frame="plan/xbzy_zs1" size={81} x={-66} top={1.5} />
    <CloseButton size={24} right={-22} top={-22} />
  </Box>
);
