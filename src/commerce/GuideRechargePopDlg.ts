/*
 * Shows a bubble that advertises the next sponsors' rank, and opens the sponsors' window when
 * pressed. `refresh` finds the rank, looks for a running coupon, sets the countdown and loads the
 * picture that fits. When the countdown ends it runs again, and the coupon is then judged afresh.
 * `IconBubble` keeps the bubble under its icon and closes it after a while.
 */
import { ITEM_ID } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { DownLoadUtils, IMG_URL_TYPE } from '../data/files/DownLoadUtils';
import { nextRank, SponsorRank } from '../data/player/sponsors';
import { Node, Sprite } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import { LayerManager } from '../ui/LayerManager';
import { TimerComp } from '../ui/TimerComp';
import { UIEffectComp } from '../ui/UIEffectComp';
import { couponEnd } from './coupons';
import { IconBubble } from './IconBubble';

const SPONSORS = 2;
const EFFECTS = [500306, 500307, 500308] as const;

/** Speaks of the sponsors' rank that comes next; of a coupon for it, too, as long as that lasts. */
export class GuideRechargePopDlg extends IconBubble {
  protected readonly system = 'so_zanzhu';
  readonly #ui = this.refs({ bg: Sprite, effect: UIEffectComp, txtTimer: TimerComp, btnClose: Node });

  override refresh(): void {
    const { bg, effect, txtTimer, btnClose } = this.#ui;
    // The run before may have left the countdown visible, so it is hidden until a coupon is found.
    txtTimer.node.active = false;
    const rank = nextRank();
    // A negative rank means that there is nothing to offer.
    if (rank < 0) {
      this.onClickCloseBtn();
      return;
    }
    const end = rank === SponsorRank.gold ? couponEnd(ITEM_ID.FirstRecharge_YHJ) : 0;
    // 0 stands for no coupon, and an infinite end gives nothing to count down. In both cases gold
    // gets the picture 1_1.
    const hasTime = end > 0 && Number.isFinite(end);
    if (hasTime) {
      txtTimer.node.active = true;
      txtTimer.init('', '', TimeDisplay.Display_2, null, () => this.refresh());
      txtTimer.startTimer(end - SvrTimeUtils.getSvrTime());
    }
    // Otherwise the number is the rank plus one: rank 1 loads `zanzhu_pop2`.
    const picture = rank === SponsorRank.gold && !hasTime ? '1_1' : String(rank + 1);
    // Until its picture has come there is nothing to close.
    bg.node.active = btnClose.active = false;
    const url = DownLoadUtils.getImgUrl(`zanzhu_pop${picture}`, 'jpg', IMG_URL_TYPE.GUIDE_IMG);
    // Without a frame, picture and close button both stay hidden.
    this.loadRemoteImg(url, bg, (_path, frame) => {
      bg.node.active = btnClose.active = frame !== null;
    });
    effect.play(EFFECTS[rank]!, 0, 0);
  }

  onPress(): void {
    LayerManager.instance.showDlg(DialogName.VipDlg, SPONSORS);
    this.onClickCloseBtn();
  }
}
