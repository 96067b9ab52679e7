import { Tracker } from '../bosses/trackers/Tracker';
import { GameUtils } from '../data/GameUtils';
import { Label } from '../engine';
import { TimeDisplay } from '../kit/TimeDisplay';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { GongShaMapPanelResp } from '../net/proto/messages';
import { MsgManager } from '../ui/messages/MsgManager';
import { TimerComp } from '../ui/TimerComp';
import { MapBgLayer } from '../world/map/MapBgLayer';

interface Siege {
  /** The message that asks and answers. */
  readonly message: 890 | 1563;
  /** The way that is closed until it begins. */
  readonly barrier: 1 | 2;
  readonly start: string;
  /** Without a holder the last one stays. */
  readonly keepsHolder: boolean;
}

export const SIEGES = {
  city: { message: MsgId.S2C_890, barrier: 1, start: '{0}后青岳争霸活动开始！', keepsHolder: true },
  league: { message: MsgId.S2C_1563, barrier: 2, start: '{0}后跨服青岳战活动开始！', keepsHolder: false },
} satisfies Record<string, Siege>;

const CLOSED = '已关闭';

/** Who holds the inner city, and how long everything lasts. */
export class SiegeTrack extends Tracker {
  siege!: Siege;
  readonly #ui = this.refs({ txtGuild: Label, timer_closetime: TimerComp, timer_staytime: TimerComp });

  override onLoad(): void {
    super.onLoad();
    const { timer_closetime, timer_staytime } = this.#ui;
    timer_closetime.init('{0}', CLOSED, TimeDisplay.Display_2);
    timer_staytime.init('{0}', '', TimeDisplay.Display_8);
    this.hearReply(this.siege.message, this.#draw);
  }
  override refresh(): void {
    NetClient.sendMsg(this.siege.message);
  }

  /** What a message leaves out goes on as it was. */
  #draw({ time, canUseTime, joinTime, map2CloseTime, bangPaiName }: GongShaMapPanelResp): void {
    const { txtGuild, timer_closetime, timer_staytime } = this.#ui;
    this.#bar(canUseTime);
    if (time > 0) this.countDown(time);
    if (map2CloseTime > 0) timer_closetime.startTimer(map2CloseTime);
    else if (!timer_closetime.isTimering) timer_closetime.lbTime!.string = CLOSED;
    if (joinTime > 0 || !timer_staytime.isTimering) timer_staytime.startTimer(Math.max(joinTime, 0), 1);
    const name = GameUtils.clipName(bangPaiName);
    if (name || !this.siege.keepsHolder || !txtGuild.string) txtGuild.string = name || '无';
  }

  /** Nobody leaves the camp for so many milliseconds. */
  #bar(ms: number): void {
    const { barrier, start } = this.siege;
    const map = MapBgLayer.instance;
    map?.setAreaBlockState(barrier, ms > 0);
    if (ms <= 0) return;
    const open = () => map?.setAreaBlockState(barrier, false);
    MsgManager.showTimeDown(start, ms, TimeDisplay.Display_10, open);
  }
}
