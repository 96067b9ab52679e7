/*
 * Draws one pooled button for a system row: picture, name, effect, countdown, red dot and what
 * appears under the mouse. A caller fills it with init, which stores the row before the countdown
 * reads it, and sets the red dot separately through setRedPointId. A countdown that runs out may
 * announce the end of its activity by event. Before the button goes back to the pool, unuse takes
 * off what the row has left on it.
 */
import { ActiveManager } from '../activities/ActiveManager';
import { DialogName } from '../data/DialogName';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { Label, Node, Sprite } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import { PlatformManager } from '../platform/PlatformManager';
import { MapManager } from '../play/MapManager';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import type { SystemRow } from '../ui/opening/rules';
import { forceShowInfo } from '../ui/reddots/forcedDots';
import { RedPointComp } from '../ui/reddots/RedPointComp';
import { RedPointId, sysRedDic } from '../ui/reddots/RedPointId';
import { TimerComp } from '../ui/TimerComp';
import { TipsManager } from '../ui/tips/TipsManager';

/** What a row's `activityType` counts down to. */
const Until = { activityEnd: 0, fixedEnd: 3, midnight: 4 } as const;

/** Windows that are open while the mouse rests on their icon, and what they get; null: there is nothing to show. */
const teasers: Readonly<Record<string, { readonly window: string; readonly pars: () => unknown }>> = {
  so_zanzhu: { window: DialogName.GuideRechargePopDlg, pars: () => undefined },
  so_bafujihua: {
    window: DialogName.XuanBingPopDlg,
    pars: () => MapManager.getInstance().getShowXuanBingData(),
  },
};
/** From this level on a portal's members have an icon of their own. */
const GOOD_MEMBER = 5;

/** Leads to an activity or a feature, from the upper edge of the screen. */
export class ActivityBtn extends BaseView<SystemRow> {
  static override type = 'ActivityBtn';
  readonly #ui = this.refs({ icon: Sprite, txt: Label, txt_time: TimerComp, effect: Node });

  /** The window that the mouse has opened here. */
  #teaser = '';

  override onLoad(): void {
    super.onLoad();
    this.node.on('mouseenter', this.#tease, this);
    // A touch ends the teaser as well as leaving does, so it is gone when the icon is pressed.
    for (const end of ['mouseleave', 'touchstart'] as const) this.node.on(end, this.#endTeaser, this);
  }

  get redPoint(): RedPointComp {
    return this.getComponent(RedPointComp)!;
  }
  get timer(): TimerComp {
    return this.#ui.txt_time;
  }

  init(row: SystemRow): void {
    this.resetBtn();
    this.dataSource = row;
    this.#ui.txt.string = row.name;
    this.#ui.effect.active = Boolean(row.showEffct);
    // A row with a teaser gets no tips, so that the two do not appear together under the mouse.
    this.setTips(row.id in teasers ? null : row.tips);
    const isGood = row.id === 'so_gameswkefu' && PlatformManager.shunwangVipLv >= GOOD_MEMBER;
    this.loadBtnBg(isGood ? 'huodong_btn_swjoy2' : row.btnId);
    this.showTime();
  }

  setTips(tips: unknown): void {
    if (tips) TipsManager.registerTips(this.node, tips);
    else TipsManager.unRegisterTips(this.node);
  }

  loadBtnBg(btnId: string): void {
    this.loadRemoteImg(DownLoadUtils.getImgUrl(`iconactivity/${btnId}`, 'png'), this.#ui.icon);
  }

  #tease(): void {
    const teaser = teasers[this.dataSource?.id ?? ''];
    // A window that is already open was not opened by this hover. It is left alone and not
    // remembered, so leaving the icon does not close it.
    if (!teaser || LayerManager.instance.isOpened(teaser.window)) return;
    const pars = teaser.pars();
    if (pars === null) return;
    this.#teaser = teaser.window;
    LayerManager.instance.showDlg(teaser.window, pars);
  }

  #endTeaser(): void {
    if (this.#teaser) LayerManager.instance.closeDlg(this.#teaser);
    this.#teaser = '';
  }

  showTime(): void {
    const { activityId, activityType, openPars, endTime } = this.dataSource!;
    this.timer.clear();
    const now = SvrTimeUtils.getSvrTime();
    // A missing type counts as 0, the end of the activity. For a fixed end the row's endTime is in
    // seconds and now in milliseconds: endTime 1,000 with now at 940,000 leaves 60,000.
    const type = activityType || Until.activityEnd;
    if (type === Until.midnight) {
      // The countdown runs only on the server day named by the first parameter. Without parameters
      // this is NaN, which equals no day, and nothing is counted.
      const day = Number(openPars?.[0]);
      if (SvrTimeUtils.getOpenServerDay() === day) this.#count(SvrTimeUtils.getLeftTimeToDay(day));
    } else if (type === Until.fixedEnd) this.#count((endTime ?? 0) * 1000 - now);
    else if (activityId && type === Until.activityEnd) {
      this.#count(ActiveManager.instance.getActiveLeftTime(activityId));
    }
  }

  #count(ms: number): void {
    // Time that is already up takes the same way as a timer that runs out, so the event can be
    // sent during init.
    if (ms <= 0) {
      this.timerOver();
      return;
    }
    const isAhead = this.dataSource!.id === 'so_haidaotanxianyg';
    // This row shows a fixed text with no place for the time; the timer still runs and ends as
    // usual.
    const [text, display] = isAhead ? ['明天开启', TimeDisplay.Display_5] : ['{0}', TimeDisplay.Display_2];
    this.timer.init(text, '', display, null, () => this.timerOver());
    this.timer.startTimer(ms);
  }

  timerOver(): void {
    this.timer.clear();
    const { id, activityId, activityType } = this.dataSource!;
    // Only rows with an activity whose type is missing, 0 or 3 announce their end. A countdown to
    // midnight just clears its timer.
    if (activityId && (!activityType || activityType === Until.fixedEnd)) {
      EventCenter.instance.emit(EventType.ACTIVE_TIMEOVER, id);
    }
  }

  setRedPointId(): void {
    const { id, activityId } = this.dataSource!;
    // The activity's id comes first, then the row's own id if it is in forceShowInfo. With
    // neither, the dot follows the list in sysRedDic, or an empty one.
    const activity = activityId || (id in forceShowInfo ? id : '');
    if (activity) this.redPoint.setHuodongMain([RedPointId.huodong], activity, true);
    else this.redPoint.setRedPointIdList(sysRedDic[id] ?? [], true);
  }

  resetBtn(): void {
    this.redPoint.clear();
  }

  hideEffect(): void {
    this.#ui.effect.active = false;
  }

  /** Goes into the pool: nothing of this feature may reach the next one. */
  unuse(): void {
    // Without this a teaser would stay open if the button were taken away under a resting mouse,
    // as no leaving would be noticed.
    this.#endTeaser();
    this.timer.clear();
    // The callback holds this button, not the row; left in place, it could run timerOver on the
    // data of the next feature.
    this.timer.endCallBack = null;
    this.resetBtn();
    this.setTips(null);
    this.#ui.icon.frame = null;
  }
}
