/** Gets files from the network, and does not wait for ever: a line may be cut, or stand and be silent. */
import { NoFile } from '../../engine';

/** Seconds without a byte of any file after which those that were asked for are given up. */
const SILENCE = 10;
/** The same for a single file while others come: it may have to wait for its turn. */
const TURN = 120;
/** Pauses before a file is asked for again, in milliseconds. Then it counts as not to be had. */
const AGAIN = [1000, 3000];
/** The same for what nobody asks for a second time: without a line for longer, the game's own connection is gone, too. */
const LONGER = [...AGAIN, ...Array<number>(6).fill(10_000)];

/** Milliseconds for a part of the program. */
const PROGRAM = 60_000;

interface Load {
  silence: number;
  readonly line: AbortController;
}

const loads = new Set<Load>();
let silence = 0;
let clock: ReturnType<typeof setInterval> | undefined;
let left = false;

/** Seconds are counted, not measured: a page that was asleep has heard nothing, but not missed anything either. */
function tick(): void {
  silence++;
  for (const load of loads) {
    if (++load.silence >= (silence < SILENCE ? TURN : SILENCE)) load.line.abort(new Error('silence'));
  }
}

/** Whoever asks for something once the page is being left gets no answer, nor an error to deal with. */
export function leavePage(): void {
  left = true;
  for (const { line } of loads) line.abort();
}

/** Parts of the program come without our doing. One that hangs counts as not to be had, until somebody asks again. */
export function inTime<T>(load: () => Promise<T>): () => Promise<T> {
  return () =>
    new Promise((resolve, reject) => {
      const clock = setTimeout(() => reject(new Error('a part of the program does not come')), PROGRAM);
      load()
        .then(resolve, reject)
        .finally(() => clearTimeout(clock));
    });
}

export async function download(
  url: string,
  { priority, isPatient = false }: { priority?: RequestPriority; isPatient?: boolean } = {},
): Promise<Uint8Array> {
  for (let tries = 0; ; tries++) {
    try {
      return await get(url, priority);
    } catch (error) {
      if (left) return new Promise(() => {});
      if (error instanceof NoFile) throw error;
      const pause = (isPatient ? LONGER : AGAIN)[tries];
      if (!pause) throw new Error(`no answer for "${url}": ${(error as Error).message}`);
      await new Promise((resolve) => setTimeout(resolve, pause));
    }
  }
}

async function get(url: string, priority: RequestPriority = 'auto'): Promise<Uint8Array> {
  const load: Load = { silence: 0, line: new AbortController() };
  if (!loads.size) silence = 0;
  loads.add(load);
  clock ??= setInterval(tick, 1000);
  const heard = () => {
    silence = load.silence = 0;
  };
  try {
    const reply = await fetch(url, { priority, signal: load.line.signal } as RequestInit);
    heard();
    // Many servers answer with the page itself for what they do not have.
    const isPage = reply.headers.get('content-type')?.startsWith('text/html') && !/\.html?$/.test(url);
    if (!reply.ok || isPage) {
      // What nobody reads would keep a line to the server.
      void reply.body?.cancel();
      // It may be starting anew.
      if (reply.status >= 500) throw new Error(`status ${reply.status}`);
      throw new NoFile(`there is no file "${url}"`);
    }
    if (!reply.body) return new Uint8Array(await reply.arrayBuffer());
    return await readAll(reply.body, heard);
  } finally {
    loads.delete(load);
    if (!loads.size) {
      clearInterval(clock);
      clock = undefined;
    }
  }
}

async function readAll(body: ReadableStream<Uint8Array>, heard: () => void): Promise<Uint8Array> {
  const parts: Uint8Array[] = [];
  let length = 0;
  const reader = body.getReader();
  for (let read = await reader.read(); !read.done; read = await reader.read()) {
    parts.push(read.value);
    length += read.value.length;
    heard();
  }
  if (parts.length === 1) return parts[0]!;
  const all = new Uint8Array(length);
  let at = 0;
  for (const part of parts) {
    all.set(part, at);
    at += part.length;
  }
  return all;
}
