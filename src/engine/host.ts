import { Emitter } from './emitter';

export interface HttpRequest {
  method: 'GET' | 'POST';
  url: string;
  body?: string | Uint8Array;
  /** The body's content type. */
  type?: string;
  /** Seconds, 5 unless told. */
  timeout?: number;
}
export interface HttpReply {
  /** 0: no answer at all. */
  status: number;
  /** The address that answered in the end. */
  url: string;
  text: string;
}

/** The part of a browser's WebSocket that the game uses; Node.js runs bring one of the same shape. */
export interface Socket {
  binaryType: string;
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((event: { data: any }) => void) | null;
  onclose: (() => void) | null;
  onerror: (() => void) | null;
  send(data: Uint8Array): void;
  close(): void;
}

export interface Platform {
  browser: boolean;
  /** An installed app: scripts and assets come with it. */
  native: boolean;
  mobile: boolean;
  system: 'windows' | 'mac' | 'linux' | 'android' | 'ios' | 'other';
  /** A mini-game app's name, or none. */
  miniGame: '' | 'wechat' | 'bytedance';
  debug: boolean;
  /** The page's own address, with its query. */
  address: string;
  language: string;
}

/** What surrounds the game: a browser page, an app or a mini game. Events: "hidden", "shown". */
export class Host extends Emitter {
  platform: Platform = {
    browser: false,
    native: false,
    mobile: false,
    system: 'other',
    miniGame: '',
    debug: false,
    address: '',
    language: 'zh',
  };
  storage: {
    get(key: string): string | null;
    set(key: string, value: string): void;
    remove(key: string): void;
  } = memoryStorage();
  copy(_text: string): boolean {
    return false;
  }
  /** Only http and https addresses are opened, and the new page gets no handle back to ours. */
  openUrl(_url: string): boolean {
    return false;
  }
  alert(_text: string): void {}
  reload(): void {}
  postToParent(_message: unknown): void {}
  /** Exactly one callback; status 0 when nothing answered in time. */
  http(request: HttpRequest, cb: (reply: HttpReply) => void): void {
    cb({ status: 0, url: request.url, text: '' });
  }
  socket(url: string): Socket {
    throw new Error(`no sockets here: ${url}`);
  }
  /** Calls every so many milliseconds, also while the page is hidden. Gives what ends it. */
  ticker(_ms: number, _tick: () => void): () => void {
    return () => {};
  }
  /** CSS pixels at both ends of the window that a phone's camera or round corners take. */
  safeArea(): { left: number; right: number } {
    return { left: 0, right: 0 };
  }
  /** A function of the surrounding page; skipped when it has none of that name. */
  call(_name: string, ..._args: unknown[]): unknown {
    return undefined;
  }
}

export function memoryStorage(): Host['storage'] {
  const texts = new Map<string, string>();
  return {
    get: (key) => texts.get(key) ?? null,
    set: (key, value) => void texts.set(key, value),
    remove: (key) => void texts.delete(key),
  };
}

/** The one host. The page fills it in at its start (`Object.assign`), tests replace single calls. */
export const host = new Host();
