import { PlatformManager } from '#src/platform/PlatformManager';
import { TimeDownDlg } from '#src/ui/pop/TimeDownDlg';
import { color, HBox, Rich } from '#theme';
import { DialogLayer, HudSize, TimerComp } from '#ui';
import { Band } from '../../pieces/messages';

/** On phones lists and the player himself stand in the middle: there it counts between a target and what is proclaimed. */
const place = () => (PlatformManager.isMobileGame ? { top: 120 } : { y: -20 });

export default () => (
  <HBox height={40} padding={[0, 140]} {...place()}>
    <HudSize />
    <TimeDownDlg level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <Band />
    <Rich name="timer" as="headline" size={28} color={color.notice} outline>
      <TimerComp />
    </Rich>
  </HBox>
);
