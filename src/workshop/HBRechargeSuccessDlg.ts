/*
 * Tells the player how much recharge credit was claimed, lets the text shrink into place and
 * closes itself when the timer runs out.
 */
import { RichText, stopTweens, tween } from '../engine';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseDialog } from '../ui/BaseDialog';
import { TimerComp } from '../ui/TimerComp';
import { yuan } from './buyBack';

/**
 * In milliseconds, so the dialog closes after three seconds.
 */
const STAYS = 3000;

/** Credit was gained. Takes hundredths of a yuan, and goes by itself. */
export class HBRechargeSuccessDlg extends BaseDialog<number> {
  readonly #ui = this.refs({ txtGain: RichText, time: TimerComp });

  override refresh(gold: number): void {
    const { txtGain, time } = this.#ui;
    txtGain.string = `<color=#fff5e4>成功领取红包获得<color=#00ff00>${yuan(gold)}</color>充值</color>`;
    // A second gain may arrive while the text still shrinks; the old tween is stopped so that two
    // do not set the scale at once.
    stopTweens({ target: txtGain.node });
    txtGain.node.scale = 1.4;
    tween(txtGain.node).to(0.2, { scale: 1 }).start();
    time.init('{0}', '0', TimeDisplay.Display_9, null, () => this.onClickCloseBtn());
    time.startTimer(STAYS);
  }
}
