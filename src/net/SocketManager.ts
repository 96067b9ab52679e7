import { MyLog } from '../kit/MyLog';
import { Singleton } from '../kit/Singleton';
import { messageFrame, movementFrame, readFrame } from './frame';
import { MySocket } from './MySocket';

type FrameSink = (
  id: number,
  serial: number,
  result: number,
  payload: Uint8Array | null,
  type: number,
) => void;

/** Ids that stay with the main server during a cross-server visit. A new connection still needs them. */
const forceLocalSendIds = new Set<number>();

/** The connection to the game server, and a second one while the player visits a cross-server map. */
export class SocketManager extends Singleton {
  static get instance(): SocketManager {
    return SocketManager.getInstance();
  }

  #socket: MySocket | null = null;
  #kuafuSocket: MySocket | null = null;
  #dealFun: FrameSink = () => {};

  override destroy(): void {
    this.close(true);
    this.close(false);
  }

  connect(address: string, callback: (open: boolean) => void): void {
    this.#socket ??= this.#create();
    if (this.#socket.isConnect()) callback(true);
    else this.#socket.connect(address, callback);
  }

  connectKuaFu(address: string, callback: (open: boolean) => void): void {
    this.#kuafuSocket ??= this.#create();
    this.#kuafuSocket.connect(address, callback);
  }

  isConnect(): boolean {
    return this.#socket?.isConnect() ?? false;
  }

  /** Who takes the frames of both connections; the last one called. */
  regesitDealFun(sink: FrameSink): void {
    this.#dealFun = sink;
  }

  /** A list as in "101;102". */
  regesitKuaFuMsgIds(list: string): void {
    for (const id of list.split(';')) forceLocalSendIds.add(Number(id));
  }

  getCurSocket(): MySocket | null {
    return this.#kuafuSocket?.isConnect() ? this.#kuafuSocket : this.#socket;
  }

  /** False when the request is lost: too long, or no connection. */
  sendPbMsg(id: number, body: Uint8Array | null = null, serial = 0): boolean {
    const socket = forceLocalSendIds.has(id) ? this.#socket : this.getCurSocket();
    return send(socket, id, body, serial);
  }

  /** For what goes to a server of its own choice. */
  sendSocketMsg(id: number, body: Uint8Array | null = null, serial = 0, toCross = false): boolean {
    return send(toCross ? this.#kuafuSocket : this.#socket, id, body, serial);
  }

  /** `mode`: 0 walk, 1 run, 2 stop. */
  sendBinaryMsg(id: number, mapId: string, dir: number, x: number, y: number, mode: number): void {
    const socket = this.getCurSocket();
    if (!socket) return;
    try {
      socket.send(movementFrame(id, mapId, dir, x, y, mode));
    } catch {
      // The next step puts it right.
    }
    MyLog.log1('发送报文move:', id, dir, x, y, mode);
  }

  close(cross: boolean): void {
    if (cross) {
      this.#kuafuSocket?.close();
      this.#kuafuSocket = null;
    } else {
      this.#socket?.close();
      this.#socket = null;
    }
  }

  #create(): MySocket {
    const socket = new MySocket();
    socket.onMsgCallBack = (bytes) => {
      const frame = readFrame(bytes);
      if (frame) this.#dealFun(frame.id, frame.serial, frame.result, frame.payload, frame.type);
    };
    return socket;
  }
}

function send(socket: MySocket | null, id: number, body: Uint8Array | null, serial: number): boolean {
  const frame = socket && messageFrame(id, body, serial);
  return frame ? socket.send(frame) : false;
}
