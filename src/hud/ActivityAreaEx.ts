/*
 * Shows or hides two entries on the screen and lets each toggle its window. The recycling entry
 * follows the opening and closing of its system. The gift entry is driven by an event whose end
 * times are sorted and counted down one after the other; when none is left, the entry and its
 * window go away.
 */
import { DialogName } from '../data/DialogName';
import { Node } from '../engine';
import { EventType, type TimedGifts } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import type { SystemRow } from '../ui/opening/rules';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { RedPointId } from '../ui/reddots/RedPointId';
import { RedPointManager } from '../ui/reddots/RedPointManager';
import { TimerComp } from '../ui/TimerComp';

const RECYCLING = 'so_hongbaohuishou1';

/** Two entries that stand by themselves: red packets for equipment, and gifts for a short time. */
export class ActivityAreaEx extends BaseView {
  /** The one that stands. */
  static instance: ActivityAreaEx | null = null;
  readonly #ui = this.refs({ redcycle_btn: Node, btn_xsjx: Node, djsBox: Node, xsTimer: TimerComp });

  override onLoad(): void {
    super.onLoad();
    ActivityAreaEx.instance = this;
    const { redcycle_btn, btn_xsjx } = this.#ui;
    redcycle_btn.active = SysOpenManager.instance.isOpenById(RECYCLING);
    btn_xsjx.active = false;
    const changed = ({ id, isOpen }: SystemRow) => {
      if (id === RECYCLING) redcycle_btn.active = isOpen ?? false;
    };
    this.hear(EventType.SYSTEM_OPEN, changed);
    this.hear(EventType.SYSTEM_CLOSE, changed);
    this.hear(EventType.EVENT_XIANSHIJINGXI, this.#showGifts);
  }

  override onDestroy(): void {
    // Another instance may have taken the place already; it must not be wiped out by the end of
    // this one.
    if (ActivityAreaEx.instance === this) ActivityAreaEx.instance = null;
  }

  onRecycle(): void {
    LayerManager.instance.showOrHideDlg(DialogName.HBRecycleDlg);
  }
  onGifts(): void {
    LayerManager.instance.showOrHideDlg(DialogName.XianShiJingXiDlg);
  }

  #showGifts(offer?: TimedGifts): void {
    // Earliest first, since the countdown takes them from the front. An event without an offer
    // gives an empty list.
    const ends = (offer?.timeLimit ?? []).map(({ times }) => times).sort((a, b) => a - b);
    this.#ui.btn_xsjx.active = ends.length > 0;
    // Runs for an empty list too, because it is what stops the old timer and closes the window.
    this.#count(ends);
    if (!ends.length) return;
    const windows = LayerManager.instance;
    // An offer of type 1 shows the entry without opening the window by itself.
    if (offer!.type !== 1 && !windows.isOpened(DialogName.XianShiJingXiDlg)) windows.whenFree(this.#offer);
    RedPointManager.getInstance().checkRedPointById(RedPointId.xianshijingxi_red);
  }

  /** They may have ended while the player was reading something else. */
  readonly #offer = (): void => {
    if (this.#ui.btn_xsjx.active) LayerManager.instance.showDlg(DialogName.XianShiJingXiDlg, 1);
  };

  /** To the end of one gift after the other; the entry ends with the last. */
  #count(ends: readonly number[]): void {
    const { btn_xsjx, djsBox, xsTimer } = this.#ui;
    xsTimer.clear();
    const [next, ...later] = ends;
    djsBox.active = (next ?? 0) > 0;
    if (next === undefined) {
      btn_xsjx.active = false;
      LayerManager.instance.closeDlg(DialogName.XianShiJingXiDlg);
      return;
    }
    // An end of 0 or less leaves the entry standing without a countdown.
    if (next <= 0) return;
    xsTimer.init('{0}', '00:00:00', TimeDisplay.Display_2, null, () => this.#count(later));
    // With ends 5000 and 9000 and the clock at 2000, it runs for 3000; the callback then starts
    // again with 9000 alone.
    xsTimer.startTimer(next - SvrTimeUtils.clientTime);
  }
}
