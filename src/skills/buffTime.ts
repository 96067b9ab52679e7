import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { TimerComp } from '../ui/TimerComp';
import type { Buff } from '../world/things/Buff';

const YEAR = 365 * 86_400_000;

/** What lasts longer than a year has no end for players. */
export const isForEver = ({ buffEnd }: Buff): boolean => buffEnd - SvrTimeUtils.clientTime > YEAR;

/** How long it lasts, or how long it is locked: "{0}" in the format. False when there is nothing to tell. */
export function showTime(timer: TimerComp, buff: Buff, format: string, lockDisplay: string): boolean {
  timer.clear();
  if (isForEver(buff)) {
    timer.lbTime!.string = format.replace('{0}', '永久');
    return true;
  }
  const now = SvrTimeUtils.clientTime;
  const isLocked = buff.lock > 0 && buff.lockEnd > now;
  const left = Math.ceil((isLocked ? buff.lockEnd : buff.buffEnd) - now);
  if (left <= 0) return false;
  timer.init(format, '', isLocked ? lockDisplay : TimeDisplay.DISPLAY_D_OR_H);
  timer.startTimer(left);
  return true;
}
