import { GlobalConfig } from '../data/player/GlobalConfig';
import { MyLog } from '../kit/MyLog';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { ProtoUtil } from './ProtoUtil';
import type { IntIdMsg } from './proto/messages';
import { line } from './rest';
import { SocketManager } from './SocketManager';
import type { WaitingRequests } from './WaitingRequests';

/** The id of its messages. */
export const HEARTBEAT = 6;
/** Seconds. */
const INTERVAL = 3;
/** So many in a row may stay unanswered in play: 30 seconds. Then the line is dead without a sign. */
const UNANSWERED_LIMIT = 10;

/** Asks the server again and again whether it is there; the answers tell how long the way takes. */
export class Heartbeat {
  readonly #waiting: WaitingRequests;
  readonly #lost: () => void;
  #timer = 0;
  #unanswered = 0;
  /** After a pause in the background: does the server still answer? Only what was sent since then counts. */
  #check = { timer: 0, from: 0 };

  constructor(waiting: WaitingRequests, lost: () => void) {
    this.#waiting = waiting;
    this.#lost = lost;
  }

  start(): void {
    TimeManager.clearTimer(this.#timer);
    this.heard();
    this.#timer = TimeManager.doLoop(() => this.#ping(), INTERVAL);
  }

  stop(): void {
    TimeManager.clearTimer(this.#timer);
    this.stopCheck();
  }

  /** An answer is there, be it late. */
  heard(): void {
    this.#unanswered = 0;
    line.isSilent = false;
  }

  /** The connection may have died without a sign: it has one interval to answer. */
  check(): void {
    this.stopCheck();
    const timer = TimeManager.doOnce(() => {
      MyLog.log('强制socket重连');
      if (!GlobalConfig.isInBackground) this.#lost();
    }, INTERVAL);
    this.#check = { timer, from: SvrTimeUtils.clientRealTime };
    this.start();
    this.#ping();
  }
  stopCheck(): void {
    TimeManager.clearTimer(this.#check.timer);
  }

  /** Goes to both servers; the main one's answer counts. */
  #ping(): void {
    // Before the game not every server answers them.
    if (!GlobalConfig.IS_IN_GAME) this.heard();
    else if (this.#unanswered++ === UNANSWERED_LIMIT) {
      this.#lost();
      return;
    }
    // The first may still be on its way.
    line.isSilent = this.#unanswered > 2;
    const body = ProtoUtil.fromObject(HEARTBEAT, { strValue: SvrTimeUtils.svrCurTime }, true);
    const sentAt = SvrTimeUtils.clientRealTime;
    // On a slow line the next one leaves before the answer comes.
    const serial = this.#waiting.add(HEARTBEAT, (reply, code) => this.#pong(sentAt, reply, code));
    SocketManager.instance.sendSocketMsg(HEARTBEAT, body, serial);
    SocketManager.instance.sendSocketMsg(HEARTBEAT, body, 0, true);
  }

  #pong(sentAt: number, reply: IntIdMsg | null, code: number): void {
    if (code !== 0 || !reply) return;
    if (sentAt >= this.#check.from) this.stopCheck();
    const trip = SvrTimeUtils.clientRealTime - sentAt;
    SvrTimeUtils.pingTime = reply.intValue > 0 ? Math.min(trip, reply.intValue) : trip;
  }
}
