/*
 * Sells the right to a second claim on single pieces, with its price, a picture and the time left.
 * `refresh` sets up the state before the purchase and ends with `#bought`, which replaces it if
 * the right is already held. The watched attribute calls `#bought` too, so a purchase shows while
 * the view is open.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { Button, Label, Sprite } from '../engine';
import { HBManager } from '../items/HBManager';
import { rooms } from '../kit/rooms';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseView } from '../ui/BaseView';
import { TimerComp } from '../ui/TimerComp';
import { HBRecycleDlg } from './HBRecycleDlg';

/** The right in `RechargeData`, and its pictures by price. */
const RIGHT = '2215';
const PICTURES: Readonly<Record<number, string>> = { 68: 'bg/hb_doubleBg0', 98: 'bg/hb_doubleBg1' };

/** Offers the right to claim every single piece twice. */
export class DoubleView extends BaseView {
  readonly #ui = this.refs({ bg: Sprite, time: TimerComp, buy: Button, 'buy/txt': Label });

  override onLoad(): void {
    super.onLoad();
    this.watch([NET_ATT.attr_hongbao_double_status], this.#bought);
  }

  override refresh(): void {
    const { bg, time, buy } = this.#ui;
    const price = rooms.recharge.getPrice(RIGHT);
    if (price) this.#ui['buy/txt'].string = `${price}元激活`;
    const picture = price && PICTURES[price];
    // A price other than 68 or 98 has no picture here and leaves the background as it is.
    if (picture) this.loadRemoteImg(DownLoadUtils.getImgUrl(picture, 'png'), bg);
    const left = HBManager.getHBDoubleRightLeftTime();
    const end = () => {
      buy.interactable = false;
    };
    buy.interactable = left > 0 && !HBManager.checkDoubleRight();
    time.init('活动仅剩：{0}', '活动已结束', TimeDisplay.DISPLAY_D_OR_H, null, end);
    // The time left comes in seconds, the timer takes milliseconds.
    time.startTimer(1000 * left);
    // Has to come last: it overwrites the price on the button and stops the timer that was just
    // started.
    this.#bought();
  }

  #bought(): void {
    if (!HBManager.checkDoubleRight()) return;
    const { time, buy } = this.#ui;
    buy.interactable = false;
    this.#ui['buy/txt'].string = '已激活';
    time.stop();
    time.node.active = false;
    this.node.findAbove(HBRecycleDlg)?.closeBubble();
  }

  onBuy(): void {
    rooms.recharge.sendRechargeById(RIGHT);
  }
}
