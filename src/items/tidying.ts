import type { Button } from '../engine';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { TimerComp } from '../ui/TimerComp';

/** Seconds between two times of tidying. */
const PAUSE = 3;

/** Greys the button for a while and counts down beside it. */
export function restAfterTidying(button: Button, timer: TimerComp): void {
  const end = () => {
    button.interactable = true;
  };
  button.interactable = false;
  timer.init('{0}', '', TimeDisplay.Display_9, null, end);
  timer.startTimer(PAUSE * 1000);
}
