import { host } from '../engine';
import { MyLog } from '../kit/MyLog';

/** The answer only comes with success. */
type HttpCallback = (success: boolean, answer?: any) => void;

export interface HttpOptions {
  /** "json" unless said otherwise. */
  respType?: 'json' | 'text';
  /** Milliseconds. */
  timeOut?: number;
  contentType?: string;
}

/** Requests to gateways and portals. Addresses and bodies hold accounts and tokens, so only the place is logged. */
export class HttpUtils {
  static requestByGet(address: string, callback?: HttpCallback | null, options?: HttpOptions | null): void {
    request('GET', address, undefined, callback, options);
  }

  static requestByPost(
    address: string,
    callback?: HttpCallback | null,
    body?: string | Uint8Array | null,
    options?: HttpOptions | null,
  ): void {
    request('POST', address, body ?? undefined, callback, options);
  }

  /** Opens a page outside of the game. */
  static openWebUrl(address: string): void {
    if (!host.openUrl(address)) MyLog.error(`${placeOf(address)} is not opened`);
  }
}

function request(
  method: 'GET' | 'POST',
  url: string,
  body: string | Uint8Array | undefined,
  callback: HttpCallback | null | undefined,
  options: HttpOptions | null | undefined,
): void {
  const { respType = 'json', timeOut = 5000, contentType } = options ?? {};
  host.http({ method, url, body, type: contentType, timeout: timeOut / 1000 }, ({ status, text }) => {
    const line = `${method} ${placeOf(url)} ${status || 'no answer'}`;
    const answer = status === 200 ? read(text, respType) : undefined;
    if (answer === undefined) {
      MyLog.error(line);
      callback?.(false);
    } else {
      MyLog.log(line);
      callback?.(true, answer);
    }
  });
}

/** Undefined for a text that is not what was asked for. */
function read(text: string, type: 'json' | 'text'): unknown {
  if (type === 'text') return text;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** Host and path. */
const placeOf = (address: string): string => address.replace(/[?#].*$/s, '').replace(/\/\/[^/]*@/, '//');
