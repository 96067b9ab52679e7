/** The HTTP side of the sandbox: finds the route of a request and sends what it answers. */
import { createHash } from 'node:crypto';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';

export interface Request {
  /** The parts of the path that the pattern names, decoded. */
  readonly params: Record<string, string>;
  readonly query: URLSearchParams;
  readonly body: string;
  /** Where the client found the sandbox: "127.0.0.1:9000", or "localhost:5173/sandbox" behind the page's server. */
  readonly place: string;
}

/** Text and bytes are sent as they are, anything else as JSON; undefined means "not found". */
type Answer = unknown;

/** Bytes that are packed for the way; browsers unpack them by themselves. */
export class Loose {
  constructor(readonly bytes: Uint8Array) {}
}

/**
 * A file under `gateway/` exports its routes as default:
 *
 *     export default {
 *       'GET /gateway/:pid/login.htm': ({ params, query }) => ({ code: 0, result: { … } }),
 *     } satisfies Routes;
 *
 * `:name` stands for a part of the path without a slash, `*` at the end for all the rest (`params.rest`).
 */
export type Routes = Record<string, (request: Request) => Answer | Promise<Answer>>;

const BODY_LIMIT = 1 << 20;

class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

/** Makes one listener of all routes. Where several fit, one without `*` goes first. */
export function listener(routes: Routes) {
  const table = Object.entries(routes)
    .map(([route, answer]) => {
      const [method, path] = route.split(' ') as [string, string];
      return { method, pattern: pattern(path), open: path.endsWith('*'), answer };
    })
    .sort((a, b) => Number(a.open) - Number(b.open));

  const find = async (request: IncomingMessage): Promise<Answer> => {
    const { path, query } = parse(request.url!);
    for (const { method, pattern, answer } of table) {
      const found = method === request.method && pattern.exec(path);
      if (found) {
        return answer({
          params: { ...found.groups },
          query,
          body: await read(request),
          place: place(request),
        });
      }
    }
    return undefined;
  };

  return async (request: IncomingMessage, response: ServerResponse): Promise<void> => {
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-headers', '*');
    // Who comes back only asks whether what he has is still the same.
    response.setHeader('cache-control', 'no-cache');
    if (request.method === 'OPTIONS') {
      response.writeHead(204).end();
      return;
    }
    try {
      const answer = await find(request);
      if (answer === undefined) throw new HttpError(404, 'not found');
      send(request, response, answer);
    } catch (error) {
      const known = error instanceof HttpError;
      if (!known) console.error(`sandbox: ${request.method} ${request.url?.split('?')[0]}:`, error);
      response.writeHead(known ? error.status : 500, { 'content-type': 'text/plain' });
      response.end(known ? error.message : 'the sandbox failed');
    }
  };
}

function pattern(path: string): RegExp {
  const text = path
    .replace(/[.+?^${}()|[\]\\]/g, '\\$&')
    .replace(/:(\w+)/g, '(?<$1>[^/]+)')
    .replace(/\*$/, '(?<rest>.+)');
  return new RegExp(`^${text}$`);
}

function parse(address: string): { path: string; query: URLSearchParams } {
  try {
    const url = new URL(address, 'http://sandbox');
    return { path: decodeURIComponent(url.pathname), query: url.searchParams };
  } catch {
    throw new HttpError(400, 'the address is not readable');
  }
}

function place({ headers, socket }: IncomingMessage): string {
  const host = headers.host ?? `127.0.0.1:${socket.localPort}`;
  return host.endsWith(`:${socket.localPort}`) ? host : `${host}/sandbox`;
}

async function read(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    if (size > BODY_LIMIT) throw new HttpError(413, 'too long');
    parts.push(part);
  }
  return Buffer.concat(parts).toString();
}

function send(request: IncomingMessage, response: ServerResponse, answer: Answer): void {
  const bytes = answer instanceof Loose ? answer.bytes : answer;
  const isRaw = bytes instanceof Uint8Array;
  const type = isRaw
    ? 'application/octet-stream'
    : typeof bytes === 'string'
      ? 'text/plain'
      : 'application/json';
  const body = isRaw || typeof bytes === 'string' ? bytes : JSON.stringify(bytes);
  const tag = `"${createHash('sha1').update(body).digest('base64')}"`;
  response.setHeader('etag', tag);
  if (request.headers['if-none-match'] === tag) {
    response.writeHead(304).end();
    return;
  }
  response.setHeader('content-type', isRaw ? type : `${type}; charset=utf-8`);
  if (answer instanceof Loose) {
    // Browsers know the better way only where nobody can listen, and at home.
    const encoding = /\bbr\b/.test(String(request.headers['accept-encoding'])) ? 'br' : 'gzip';
    response.setHeader('content-encoding', encoding);
    response.end(encoding === 'br' ? brotliCompressSync(body, QUICKLY) : gzipSync(body));
  } else response.end(body);
}
const QUICKLY = { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } };
