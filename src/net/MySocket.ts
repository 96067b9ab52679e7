import { host, type Socket } from '../engine';
import { MyLog } from '../kit/MyLog';

type Callback = (open: boolean) => void;

const OPEN = 1;
const ignore = () => {};

/** One connection to a game server: whole frames out and in. */
export class MySocket {
  onMsgCallBack: (frame: Uint8Array) => void = ignore;
  #socket: Socket | null = null;
  #callback: Callback = ignore;

  /**
   * Calls back later, with true when the connection is open and with false when it fails or is lost. Whoever closes
   * it hears no more of it.
   */
  connect(address: string, callback: Callback): void {
    this.close();
    this.#callback = callback;
    const scheme = host.platform.address.startsWith('https:') ? 'wss' : 'ws';
    try {
      this.#socket = host.socket(`${scheme}://${address}`);
    } catch {
      MyLog.error('the address of the game server cannot be used');
      void Promise.resolve().then(() => this.#callback === callback && callback(false));
      return;
    }
    this.#socket.binaryType = 'arraybuffer';
    this.#socket.onopen = () => callback(true);
    this.#socket.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) this.onMsgCallBack(new Uint8Array(data));
    };
    // An error is always followed by the end of the connection.
    this.#socket.onerror = ignore;
    this.#socket.onclose = () => callback(false);
  }

  isConnect(): boolean {
    return this.#socket?.readyState === OPEN;
  }

  /** Without an open connection the frame is lost, and the answer is false. */
  send(frame: Uint8Array): boolean {
    if (!this.isConnect()) return false;
    this.#socket!.send(frame);
    return true;
  }

  close(): void {
    this.#callback = ignore;
    if (!this.#socket) return;
    this.#socket.onopen = this.#socket.onmessage = this.#socket.onclose = null;
    this.#socket.close();
    this.#socket = null;
  }
}
