/** The network of Node.js, for a game that runs without a page. */
import { readFile } from 'node:fs/promises';
import { WebSocket } from 'ws';
import { host, type Socket } from '#engine';

/** Requests and connections really go out. */
export function connectHost(): void {
  host.socket = (url) => new WebSocket(url) as unknown as Socket;
  host.http = ({ method, url, body, type }, done) => {
    fetch(url, { method, body: body as BodyInit, headers: type ? { 'content-type': type } : {} })
      .then(async (reply) => ({ status: reply.status, url, text: await reply.text() }))
      .catch(() => ({ status: 0, url, text: '' }))
      .then(done);
  };
}

/** The `files` of a headless engine: those of a content server, and those that come with the client. */
export async function download(url: string): Promise<Uint8Array | null> {
  if (!url.startsWith('http')) return readFile(`resources/made/${url}`);
  // A busy machine may refuse the first connection.
  const reply = await fetch(url).catch(() => fetch(url));
  return reply.ok ? new Uint8Array(await reply.arrayBuffer()) : null;
}

/** So often one looks at least, however long that takes: a busy machine does little in a minute. */
const LOOKS = 10_000;

/** Waits for what the other side does. `meanwhile` runs again and again: it may let frames go by. */
export async function until(condition: () => unknown, meanwhile = () => {}): Promise<void> {
  const end = Date.now() + 60_000;
  for (let looks = 0; !condition(); looks++) {
    if (looks > LOOKS && Date.now() > end) throw new Error(`waited in vain for ${condition}`);
    meanwhile();
    await new Promise((resolve) => setTimeout(resolve, 1));
  }
}
