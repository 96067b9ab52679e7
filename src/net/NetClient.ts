import { currentMapRow } from '../data/mapRow';
import { GlobalData } from '../data/player/GlobalData';
import { attempt, Button, host } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { Singleton } from '../kit/Singleton';
import { TimeManager } from '../kit/TimeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { MESSAGE, MOVEMENT } from './frame';
import { HEARTBEAT, Heartbeat } from './Heartbeat';
import { MessageProto, type Reply, type RequestValues } from './MessageProto';
import { applyMovement } from './movement';
import { netFun } from './netFun';
import { ProtoUtil } from './ProtoUtil';
import { MsgId } from './proto/MsgId';
import type { ErrorMsg } from './proto/messages';
import { ReLoginManager } from './ReLoginManager';
import { rest } from './rest';
import { SocketManager } from './SocketManager';
import * as underWay from './underWay';
import { WaitingRequests } from './WaitingRequests';

/** Why a connection ended; goes with `SOCKET_CONNECT_ERROR`. */
export const CloseReason = { lost: 0, loggedInElsewhere: 2, timeOut: 3, jobChanged: 999 } as const;

const endings: Readonly<Record<number, string>> = {
  [CloseReason.timeOut]: 'socket closed by time out',
  [CloseReason.loggedInElsewhere]: 'socket closed by login again',
};

export type Callback<Id extends number, Args extends unknown[] = []> = (
  ...args: [...Args, reply: Reply<Id> | null, code: number]
) => void;

/** Who else waits for an answer: a button, which takes no press before it; a function that hears of a refusal. */
type Waiting = Button | ((code: number) => void) | null | undefined;

/** Seconds. */
const CONNECT_LIMIT = 5;

/** All talk with the game server goes through here. */
export class NetClient extends Singleton {
  /** Of whichever connection is being opened. */
  #connectTimer = 0;
  readonly #waiting = new WaitingRequests();
  readonly #heartbeat = new Heartbeat(this.#waiting, () => this.onSocketConnectClosed(CloseReason.lost));
  /** How many requests have no answer yet. */
  get pending(): number {
    return this.#waiting.size;
  }
  #kuafu: 'none' | 'connecting' | 'connected' = 'none';
  /** The login led straight to the other server, and the player has no map yet. */
  #waitsForKuafuMap = false;

  override _init(): void {
    ProtoUtil.init();
  }

  override destroy(): void {
    this.disconnect();
  }

  static sendMsg<Id extends number>(id: Id, values: RequestValues<Id> | null = null): void {
    const body = encode(id, values);
    SocketManager.instance.sendPbMsg(id, body);
  }

  /** The callback gets the arguments given here, then the reply or null, then the result code. */
  static sendMsgCallBack<Id extends number, Args extends unknown[]>(
    id: Id,
    values: RequestValues<Id> | null,
    callback: Callback<Id, Args>,
    ...args: Args
  ): void {
    const body = encode(id, values);
    const waiting = NetClient.getInstance().#waiting;
    const serial = waiting.add(id, (reply, code) => callback(...args, reply, code));
    if (!SocketManager.instance.sendPbMsg(id, body, serial)) waiting.take(id, serial);
  }

  /** For who only waits for success; a refusal has shown its text. The button that was pressed goes along. */
  static ask<Id extends number>(
    id: Id,
    values: RequestValues<Id> | null,
    then: (reply: Reply<Id>) => void,
    ...others: readonly Waiting[]
  ): void {
    const buttons = others.filter((one) => one instanceof Button);
    const wake = buttons.length ? rest(...buttons) : null;
    const answered = (reply: Reply<Id> | null, code: number) => {
      wake?.();
      // Some come without a body; whoever reads nothing of it misses nothing.
      const isEnough = reply !== null || !then.length || !MessageProto.respProtoMap.has(id);
      if (code === 0 && isEnough) then(reply as Reply<Id>);
      else for (const one of others) if (typeof one === 'function') one(code);
    };
    // Whoever closes a window before its answer has come, opens it again and presses there, means the same payment.
    if (wake && underWay.join(id, values, answered)) return;
    NetClient.sendMsgCallBack(id, values, wake ? underWay.begin(id, values, answered) : answered);
  }

  /**
   * For what several buttons or windows lead to, or a row that has moved by the next press; else the button of `ask` is
   * enough. The same request is not sent again while its answer is on the way, nor by the second half of a double click.
   */
  static sendOnce<Id extends number, Args extends unknown[]>(
    id: Id,
    values: RequestValues<Id> | null,
    callback: Callback<Id, Args>,
    ...args: Args
  ): void {
    if (underWay.mustWait(id, values)) return;
    const answered = underWay.begin(id, values, (reply, code) => callback(...args, reply, code));
    NetClient.sendMsgCallBack(id, values, answered);
  }

  /** For values that are a message already. */
  static readonly sendPbMsg = NetClient.sendMsg;
  static readonly sendPbMsgCallBack = NetClient.sendMsgCallBack;

  /** Takes every frame that comes in. */
  onDealMessage(
    id: number,
    serial: number,
    code: number,
    payload: Uint8Array | null,
    type: number = MESSAGE,
  ): void {
    // One mistake stops neither the steps behind it nor the next frame.
    const step = (run: () => void) => attempt(run, `message ${id}`);
    if (code > 0) step(() => rooms.messages.showErrorByCode(code));
    // Also a late one; the other server's have no serial.
    if (id === HEARTBEAT && serial > 0) this.#heartbeat.heard();
    if (id !== HEARTBEAT) {
      MyLog.log(
        '收到报文id：',
        id,
        '---',
        code === 0 ? '成功' : '失败',
        '---数据len---',
        payload?.length ?? 0,
      );
      announce('收到:', id);
    }
    if (payload && type === MOVEMENT) {
      step(() => applyMovement(id, payload));
      return;
    }

    const answered = serial > 0 ? this.#waiting.take(id, serial) : undefined;
    let reply: unknown = null;
    let error: ErrorMsg | null = null;
    if (payload && type === MESSAGE && code < 0) {
      const told = ProtoUtil.decode(MsgId.S2C_8, payload) ?? null;
      if (told) step(() => rooms.messages.showErrorByCode(told.errorNum, told.param));
      error = told;
    } else if (payload && type === MESSAGE) {
      reply = ProtoUtil.decode(id, payload);
      // What cannot be read counts as never received.
      if (reply === undefined) return;
    }

    if (answered) step(() => answered(reply, code));
    const handler = netFun.get(id);
    if (handler) step(() => handler(code, reply));
    else EventCenter.instance.emit(id, code, reply, error);
    EventCenter.instance.emit(EventType.RECEIVE_MSG, id);
    announce('收到over:', id);
  }

  static socketIsConnect(): boolean {
    return SocketManager.instance.isConnect();
  }

  connect(address: string): void {
    this.#limit(() => this.onSocketConnectClosed(CloseReason.timeOut));
    const sockets = SocketManager.instance;
    sockets.regesitDealFun((...frame) => this.onDealMessage(...frame));
    sockets.connect(address, (open) => {
      if (open) this.#connected();
      else this.onSocketConnectClosed(CloseReason.lost);
    });
  }

  /** Ends both connections without telling anybody. */
  disconnect(): void {
    TimeManager.clearTimer(this.#connectTimer);
    this.#heartbeat.stop();
    this.#waiting.clear();
    this.#kuafu = 'none';
    this.#waitsForKuafuMap = false;
    SocketManager.destroyInstance();
  }

  /** The connection has ended or shall end, for one of the reasons of `CloseReason`. */
  onSocketConnectClosed(reason: number): void {
    this.disconnect();
    MyLog.log('='.repeat(44) + (endings[reason] ?? 'socket closed'));
    const mayReturn = reason === CloseReason.lost && PlatformManager.isMiniGame();
    if (mayReturn && ReLoginManager.create().doConnected()) MyLog.log('在尝试重连');
    else EventCenter.instance.emit(EventType.SOCKET_CONNECT_ERROR, reason);
  }

  /** A mini game's connection may have died in the background without a sign. */
  doBackGroundChanged(inBackground: boolean): void {
    this.#heartbeat.stopCheck();
    if (!inBackground && PlatformManager.isMiniGame() && NetClient.socketIsConnect()) this.#heartbeat.check();
  }

  loginCheckReq(): void {
    const ver = host.platform.native ? PlatformManager.version : '100.0.0';
    NetClient.sendPbMsg(MsgId.C2S_1, { ...account(), via: '', svrIdx: 1, ver });
  }

  /** Logs the character in again over a new connection. */
  reloginCheckReq(playerId: string): void {
    const svrIdx = PlatformManager.serverIndex;
    NetClient.sendPbMsg(MsgId.C2S_15, { ...account(), via: playerId, svrIdx, ver: '100.0.0' });
  }

  /** The player is on a map that belongs to several servers, or on the way there. */
  static isKuaFu(): boolean {
    if (NetClient.getInstance().#kuafu !== 'none') return true;
    return currentMapRow()?.iscross === 1;
  }

  /** Opens a second connection, which takes over most requests. `atLogin`: the player has no map before it. */
  connectKuaFu(address: string, port: number, token: string, atLogin = false): void {
    if (this.#kuafu !== 'none') return;
    this.#kuafu = 'connecting';
    this.#waitsForKuafuMap = atLogin;
    const limit = () => this.#limit(() => this.closeKuaFuConnect());
    SocketManager.instance.connectKuaFu(`${address}:${port}`, (open) => {
      if (!open) {
        this.#endKuafu();
        return;
      }
      this.#kuafu = 'connected';
      // A server that never lets the player in must not keep his requests.
      limit();
      const { serverId, id: playerId } = GlobalData.playerData;
      NetClient.sendPbMsg(MsgId.C2S_33, { token, serverId, playerId });
    });
    limit();
  }

  /** The other server has let the player in. */
  enteredKuaFu(): void {
    TimeManager.clearTimer(this.#connectTimer);
    this.#waitsForKuafuMap = false;
  }

  closeKuaFuConnect(): void {
    if (this.#kuafu !== 'none') SocketManager.instance.close(true);
    this.#endKuafu();
  }

  #endKuafu(): void {
    TimeManager.clearTimer(this.#connectTimer);
    this.#kuafu = 'none';
    if (this.#waitsForKuafuMap) this.onSocketConnectClosed(CloseReason.lost);
  }

  #connected(): void {
    TimeManager.clearTimer(this.#connectTimer);
    this.#heartbeat.start();
    EventCenter.instance.emit(EventType.SOCKET_CONNECT);
  }

  #limit(tooLate: () => void): void {
    TimeManager.clearTimer(this.#connectTimer);
    this.#connectTimer = TimeManager.doOnce(tooLate, CONNECT_LIMIT);
  }
}

function encode<Id extends number>(id: Id, values: RequestValues<Id> | null): Uint8Array | null {
  MyLog.log('发送报文：', id);
  if (PlatformManager.isWtfTest) host.alert(String(id));
  return values && ProtoUtil.fromObject(id, values, true);
}

function account() {
  const { accountId: accId, token, serverId: svrId, pid } = PlatformManager;
  return { accId, token, svrId, pid, os: 'windows' };
}

/** For debugging on devices that show no log. */
function announce(what: string, id: number): void {
  if (PlatformManager.isWtfTest && id !== HEARTBEAT) host.alert(what + id);
}
