import { BaseDialog } from '../BaseDialog';
import { TimerComp } from '../TimerComp';

interface TimeDownParams {
  /** "{0}" is the time that is left. */
  readonly msg: string;
  /** Milliseconds. */
  readonly time: number;
  /** A style of `TimeDisplay`. */
  readonly timeDisplay: string;
  readonly callBack?: (() => void) | null;
}

/** Counts down to something that begins for everybody on the map; the next map closes it. */
export class TimeDownDlg extends BaseDialog {
  readonly #ui = this.refs({ timer: TimerComp });

  override refresh({ msg, time, timeDisplay, callBack }: TimeDownParams): void {
    this.#ui.timer.init(msg, '', timeDisplay, null, () => {
      this.onClickCloseBtn();
      callBack?.();
    });
    this.#ui.timer.startTimer(time);
  }
}
