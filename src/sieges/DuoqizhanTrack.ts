/*
 * Follows the flag battle through two messages. 2131 brings the scores, the player's next target
 * and the times, and redraws the tracker; 2130 opens or closes the window that shows a capture.
 * refresh merely asks for 2131, and the reply does the rest, down to the barrier of the camp and
 * the countdown that asks again at its end.
 */
import { ranked } from '../bosses/trackers/FighterRow';
import { Tracker } from '../bosses/trackers/Tracker';
import { greenIf } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { isValid, Node, ProgressBar, RichText } from '../engine';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { DuoQiZhanMsgMap } from '../net/proto/messages';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';
import { MapBgLayer } from '../world/map/MapBgLayer';

const CAMP = 1;
const { DuoqizhanProDlg, DuoqizhanRewardDlg } = DialogName;

/** Guilds by their scores, and how far the player is from his next reward. */
export class DuoqizhanTrack extends Tracker {
  readonly #ui = this.refs({ list: List, txtTarget: RichText, progress: ProgressBar, btnReward: Node });

  protected override get windows(): readonly string[] {
    return [DuoqizhanProDlg];
  }

  override onLoad(): void {
    super.onLoad();
    this.hearReply(MsgId.S2C_2131, this.#draw);
    this.hearReply(MsgId.S2C_2130, (capture) => {
      // While a capture goes on, each message is handed to the window, which takes its seconds and
      // its dimming from it.
      if (capture.intValue3 === 1) LayerManager.instance.showDlg(DuoqizhanProDlg, capture);
      else LayerManager.instance.closeDlg(DuoqizhanProDlg);
    });
    this.hear(EventType.THING_DEAD, (id) => {
      // The player's own death ends the capture on screen without waiting for another 2130.
      if (id === GlobalData.selfId) LayerManager.instance.closeDlg(DuoqizhanProDlg);
    });
  }
  override refresh(): void {
    NetClient.sendMsg(MsgId.C2S_2131);
  }

  #draw({ time, canUseTime, gear, jifen, dataMsg }: DuoQiZhanMsgMap): void {
    if (time > 0) this.countDown(time);
    this.#bar(canUseTime);
    const { list, txtTarget, progress, btnReward } = this.#ui;
    const colour = greenIf(jifen >= gear);
    btnReward.active = gear !== 0;
    // A gear of 0 means there is no target to measure against: the button is hidden, the other
    // text is shown and the bar is full. With a gear of 100 and a jifen of 40 the bar stands at
    // 0.4, and beyond 100 it stays at 1.
    txtTarget.string = gear
      ? format(LanguageConst.dqz_track_txt1, colour, jifen, gear)
      : LanguageConst.dqz_track_txt2;
    progress.progress = gear ? Math.min(jifen / gear, 1) : 1;
    list.setData(ranked(dataMsg.toSorted((a, b) => b.intValue - a.intValue)));
  }

  /** The server opens the camp; should its word be lost, it is asked when the time has come. */
  #bar(ms: number): void {
    // The camp is blocked while time remains and opened at 0 or below. Without a map layer this
    // step is skipped.
    MapBgLayer.instance?.setAreaBlockState(CAMP, ms > 0);
    if (ms <= 0) return;
    MsgManager.showTimeDown('{0}后夺旗战活动开始！', ms, undefined, () => {
      // The countdown may outlast the tracker, so it asks only if the tracker is still there.
      if (isValid(this)) this.refresh();
    });
  }

  onRanking(): void {
    // The number is the tab of the reward window: 0 for the ranking, 1 for the player's targets.
    LayerManager.instance.showDlg(DuoqizhanRewardDlg, 0);
  }
  onRewards(): void {
    LayerManager.instance.showDlg(DuoqizhanRewardDlg, 1);
  }
}
