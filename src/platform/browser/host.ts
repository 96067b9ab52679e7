/** What the game may ask of the browser and of the page around it. */
import {
  type Host,
  type HttpReply,
  type HttpRequest,
  host,
  memoryStorage,
  type Platform,
  type Socket,
} from '../../engine';
import { page } from '../page';
import { comeBack } from './comeBack';
import { notify, whenRead } from './notice';

export function fillHost(): void {
  const ofBrowser: Partial<Host> = {
    platform: platform(),
    storage: storage(),
    copy,
    openUrl(url: string): boolean {
      const address = webAddress(url);
      if (address) window.open(address, '_blank', 'noopener');
      return address !== null;
    },
    alert: notify,
    reload: () => whenRead(comeBack),
    postToParent(message: unknown): void {
      if (window.parent === window) return;
      // Portals may keep their address out of the referrer; not every browser knows the ancestors.
      const around = window.location.ancestorOrigins?.[0] || document.referrer || window.location.href;
      window.parent.postMessage(message, new URL(around).origin);
    },
    http,
    socket: (url: string) => new WebSocket(url) as unknown as Socket,
    ticker,
    safeArea() {
      const style = getComputedStyle(document.documentElement);
      const side = (name: string) => Number.parseFloat(style.getPropertyValue(`--safe-${name}`)) || 0;
      return { left: side('left'), right: side('right') };
    },
    call(name: string, ...args: unknown[]): unknown {
      const fn = (window as unknown as Record<string, unknown>)[name];
      return typeof fn === 'function' ? fn.apply(window, args) : undefined;
    },
  };
  Object.assign(host, ofBrowser);
  const app = page.miniGameHost;
  if (app?.listen) app.listen((event, told) => host.emit(event, told));
  else document.addEventListener('visibilitychange', () => host.emit(document.hidden ? 'hidden' : 'shown'));
}

function platform(): Platform {
  const agent = navigator.userAgent;
  const touchMac = /Macintosh/.test(agent) && navigator.maxTouchPoints > 1;
  const systems = [
    ['android', /Android/],
    ['ios', /iPhone|iPad|iPod/],
    ['windows', /Windows/],
    ['mac', /Macintosh/],
    ['linux', /Linux/],
  ] as const;
  const system = touchMac ? 'ios' : (systems.find(([, sign]) => sign.test(agent))?.[0] ?? 'other');
  const miniGame = page.miniGameHost?.app ?? '';
  return {
    browser: !miniGame && !page.appHost,
    native: page.appHost !== undefined,
    mobile: system === 'android' || system === 'ios',
    system,
    miniGame,
    debug: import.meta.env.MODE === 'debug',
    address: window.location.href,
    language: navigator.language,
  };
}

/** A hidden page's own timers run once a second or less; a worker's do not slow down. */
function ticker(ms: number, tick: () => void): () => void {
  const worker = new Worker(new URL('./ticker.ts', import.meta.url), { type: 'module' });
  worker.onmessage = tick;
  worker.postMessage(ms);
  return () => worker.terminate();
}

/** Some browsers refuse it in private windows, and it can be full. */
function storage(): typeof host.storage {
  const spare = memoryStorage();
  const attempt = <T>(call: () => T, otherwise: () => T): T => {
    try {
      return call();
    } catch {
      return otherwise();
    }
  };
  return {
    get: (key) =>
      spare.get(key) ??
      attempt(
        () => localStorage.getItem(key),
        () => null,
      ),
    set(key, value) {
      attempt(
        () => {
          localStorage.setItem(key, value);
          spare.remove(key);
        },
        () => spare.set(key, value),
      );
    },
    remove(key) {
      spare.remove(key);
      attempt(
        () => localStorage.removeItem(key),
        () => {},
      );
    },
  };
}

/** The old way: it works on pages without https, and tells whether it worked. */
function copy(text: string): boolean {
  const before = document.activeElement;
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  document.body.append(field);
  field.select();
  const done = document.execCommand('copy');
  field.remove();
  if (before instanceof HTMLElement) before.focus();
  return done;
}

export function webAddress(url: string): string | null {
  try {
    const address = new URL(url, document.baseURI);
    return /^https?:$/.test(address.protocol) ? address.href : null;
  } catch {
    return null;
  }
}

function http({ method, url, body, type, timeout = 5 }: HttpRequest, cb: (reply: HttpReply) => void): void {
  const headers = type ? { 'content-type': type } : undefined;
  const request = async (): Promise<HttpReply> => {
    const send = (to: string) =>
      fetch(to, {
        method,
        headers,
        body: body as BodyInit | undefined,
        signal: AbortSignal.timeout(timeout * 1000),
      });
    let reply = await send(url);
    // Browsers follow a permanent redirect without the body.
    if (body && reply.redirected) reply = await send(reply.url);
    return { status: reply.status, url: reply.url || url, text: await reply.text() };
  };
  // The callback stands outside of the chain's reach: what it throws must not call it again.
  request()
    .catch(() => ({ status: 0, url, text: '' }))
    .then((reply) => setTimeout(() => cb(reply)));
}
