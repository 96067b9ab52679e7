/*
 * Shows the page of a siege: its rewards, the guild that holds the city and the time it opens, and
 * leads on to the siege window once it runs. `refresh` fills in the activity's data and asks for
 * the holder, while `showTime` chooses between a date, a countdown and the running state. Timer
 * and manager can both tell that the siege has begun, and `onGo` accepts either.
 */
import { COLOR_CONST } from '../../data/const/colours';
import { DialogName } from '../../data/DialogName';
import { GameUtils } from '../../data/GameUtils';
import { Label, RichText } from '../../engine';
import { TimeDisplay } from '../../kit/TimeDisplay';
import { MsgId } from '../../net/proto/MsgId';
import { EventView } from '../../sieges/EventView';
import { dateOf, hourOf, isToday, SOON } from '../../sieges/greatEvents';
import { fillCells, itemsOf } from '../../ui/cells';
import { ItemCell } from '../../ui/ItemCell';
import { LayerManager } from '../../ui/LayerManager';
import { MsgManager } from '../../ui/messages/MsgManager';
import { TimerComp } from '../../ui/TimerComp';
import { ActiveConfigManager } from '../ActiveConfigManager';
import { ActiveManager } from '../ActiveManager';
import type { ActivityPars } from '../ActivityDlg';

const RUNNING = '青岳争霸进行中...';
/** The tab of the siege in the hall. */
const CITY = 1;

/** Invites to the siege of the imperial city. */
export class JueZhanShaChengView extends EventView {
  readonly #ui = this.refs({
    text_info: RichText,
    txt_time: Label,
    txt_guishu: Label,
    others: [ItemCell],
  });
  /**
   * The timer on the label of the same name. Where no countdown runs, the label is written
   * directly.
   */
  readonly #clock = this.refs({ txt_time: TimerComp });
  /** The countdown is over; the server may not have told yet. */
  #hasBegun = false;

  override onLoad(): void {
    super.onLoad();
    this.#clock.txt_time.init('{0}后开启', RUNNING, TimeDisplay.Display_1, null, () => this.#showRunning());
  }

  override refresh(pars?: ActivityPars): void {
    super.refresh();
    // Without `pars` the description and the rewards stay as they were, and the holder alone is
    // asked for again.
    if (pars) {
      const { desc, showreward } = pars.data;
      const [reward] = ActiveConfigManager.getRewards(pars.data);
      this.#ui.text_info.string = desc;
      fillCells(this.page.reward, itemsOf(showreward));
      fillCells(this.#ui.others, itemsOf(reward?.awardMagicPars));
    }
    this.ask(MsgId.C2S_891, null, ({ bangPaiName }) => {
      this.#ui.txt_guishu.string = `当前占领帮会：${GameUtils.clipName(bangPaiName) || '虚位以待'}`;
    });
  }

  protected override showTime(): void {
    const { txt_time } = this.#ui;
    const { txt_time: timer } = this.#clock;
    this.page.nodeTime.active = false;
    const [start, left] = ActiveManager.instance.getGongshaOpenLeftTime();
    // Stopped before any branch writes, or an earlier countdown could overwrite the label and
    // report a beginning that no longer holds.
    timer.clear();
    this.#hasBegun = false;
    txt_time.color = COLOR_CONST.YELLOW;
    // 0 means that it runs and null that there is no date, so the two must be told apart strictly.
    if (start === 0) this.#showRunning();
    else if (start === null) txt_time.string = '';
    else if (left < SOON) timer.startTimer(left);
    else txt_time.string = `${isToday(start) ? `今日${hourOf(start)}` : dateOf(start)}开启活动`;
  }

  #showRunning(): void {
    this.#hasBegun = true;
    const { txt_time } = this.#ui;
    txt_time.string = RUNNING;
    txt_time.color = COLOR_CONST.GREEN;
  }

  override onGo(): void {
    // The manager is asked again at the press, since the siege may have opened after the last
    // `showTime`.
    const isOpen = this.#hasBegun || ActiveManager.instance.getGongshaOpenLeftTime()[0] === 0;
    if (isOpen) LayerManager.instance.showDlg(DialogName.BayedatingDlg, CITY);
    else MsgManager.showErrorText('活动尚未开启');
  }
}
