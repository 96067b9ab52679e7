/*
 * A small reminder with a countdown and an effect, hanging from its top edge on the bottom layer.
 * The whole background can be pressed; the close button comes last so that it lies above it.
 */
import { on } from '#engine';
import { GuideRechargePopDlg } from '#src/commerce/GuideRechargePopDlg';
import { Box, CloseButton, color, PicButton, Txt, whole } from '#theme';
import { DialogLayer, TimerComp, UIEffectComp } from '#ui';

export default () => (
  <Box width={220} height={160} anchorY={1}>
    <GuideRechargePopDlg level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <PicButton name="bg" {...whole} click={on(GuideRechargePopDlg, 'onPress')} />
    <Box name="effect" top={80}>
      <UIEffectComp />
    </Box>
    <Txt name="txtTimer" as="strong" color={color.notice} outline top={6}>
      <TimerComp />
    </Txt>
    <CloseButton size={32} />
  </Box>
);
