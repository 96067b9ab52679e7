import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { Singleton } from '../kit/Singleton';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { CloseReason, NetClient } from './NetClient';
import { MsgId } from './proto/MsgId';
import type { MapChangeRes } from './proto/messages';

/** How long after the return to the game a lost connection is still mended silently. */
const MENDED_MS = 120_000;
/** From one try to the next, also when the server has refused the first or hangs up again at once. */
const PAUSE_MS = 3000;
/** Seconds that the server may take to let the character in again: until then the world stands still. */
const PATIENCE = 10;
/** The map of a fight that cannot be entered again. */
const NO_WAY_BACK = '6051';

/** On the client's clock. */
let nextTry = 0;

/** Mini games lose their connection in the background: logs the character in again without any window. */
export class ReLoginManager extends Singleton {
  static create(): ReLoginManager {
    return ReLoginManager.getInstance();
  }

  readonly #events = EventProxy.create(null);
  #timer = 0;
  #autoFight = false;
  #targetId = '';
  #preyId = '';

  override _init(): void {
    const on = this.#events;
    on.addEvent(EventType.SOCKET_CONNECT, () => {
      const client = NetClient.getInstance();
      client.reloginCheckReq(GlobalData.selfId);
      this.#after(PATIENCE, () => client.onSocketConnectClosed(CloseReason.lost));
    });
    on.addEvent(EventType.SOCKET_CONNECT_ERROR, () => {
      MyLog.log('重连socket 失败');
      ReLoginManager.destroyInstance();
    });
    on.addEvent(MsgId.S2C_15, (code: number, reply: MapChangeRes | null) => this.#onMap(code, reply));
    on.addEvent(MsgId.S2C_16, (code: number) => this.#onBack(code));
  }

  /** Starts a new connection if the circumstances allow it. */
  doConnected(): boolean {
    if (!this.#isAllowed()) return false;
    if (!this.#timer) {
      const { isAutoFighting, targetId, preyId } = GlobalData.playerData;
      this.#autoFight = isAutoFighting;
      this.#targetId = targetId ?? '';
      this.#preyId = preyId;
      rooms.control.clearTarget();
    }
    const now = SvrTimeUtils.clientTime;
    const start = Math.max(now, nextTry);
    nextTry = start + PAUSE_MS;
    this.#after((start - now) / 1000, () => NetClient.getInstance().connect(PlatformManager.ip));
    return true;
  }

  /** In place of what was waited for until now. */
  #after(seconds: number, next: () => void): void {
    TimeManager.clearTimer(this.#timer);
    this.#timer = TimeManager.doOnce(next, seconds);
  }

  override destroy(): void {
    this.#events.removeAllEventListeners();
    TimeManager.clearTimer(this.#timer);
  }

  #isAllowed(): boolean {
    const { IS_IN_GAME, isInBackground, enterBGTimestamp, enterFGTimestamp } = GlobalConfig;
    if (!IS_IN_GAME || GlobalData.playerData.curMapId === NO_WAY_BACK) return false;
    if (new Date().getDate() !== new Date(enterBGTimestamp).getDate()) return false;
    return isInBackground || Date.now() - enterFGTimestamp < MENDED_MS;
  }

  #onMap(code: number, map: MapChangeRes | null): void {
    if (code !== 0 || !map) {
      MyLog.log('服务器拒绝重连登录');
      ReLoginManager.destroyInstance();
      EventCenter.instance.emit(EventType.SOCKET_CONNECT_ERROR, CloseReason.lost);
      return;
    }
    TimeManager.clearTimer(this.#timer);
    if (map.mapId !== GlobalData.playerData.curMapId) this.#autoFight = false;
    // What the character still bears is told from here on.
    rooms.skills.resetSelfBuffs();
    rooms.world.doEnterMap(map.mapId, map.x, map.y);
  }

  /** The server has sent everything anew. */
  #onBack(code: number): void {
    ReLoginManager.destroyInstance();
    if (code !== 0) return;
    EventCenter.instance.emit(EventType.CAME_BACK);
    if (!this.#autoFight) return;
    const target = rooms.world.getThing(this.#targetId);
    if (target) rooms.control.doThingClick(target);
    rooms.control.startAutoFight();
    GlobalData.playerData.preyId = this.#preyId;
  }
}
