import { TimeDownDlg } from '#src/ui/pop/TimeDownDlg';
import { color, HBox, Rich } from '#theme';
import { DialogLayer, TimerComp } from '#ui';
import { Band } from '../../pieces/messages';

export default () => (
  <HBox height={40} padding={[0, 140]} y={-20}>
    <TimeDownDlg level={DialogLayer.Bottom} canEsc={false} click2Top={false} />
    <Band />
    <Rich name="timer" as="headline" size={28} color={color.notice} outline>
      <TimerComp />
    </Rich>
  </HBox>
);
