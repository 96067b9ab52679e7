/*
 * Runs one sandbox on a free port and checks it from outside, over fetch, a bare TCP socket and a
 * WebSocket. The tests share that server from the first to the last, so none may leave it unable
 * to answer. Only the test of `table` does without it.
 */
import { connect } from 'node:net';
import { strFromU8, unzipSync } from 'fflate';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { type Sandbox, startSandbox } from './server';
import { table } from './tables';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

test('the table archive is found through version file and path map', async () => {
  const data = `${sandbox.url}/subres/remote_data`;
  const version = await (await fetch(`${data}/config.ver?v=0.5`)).text();
  const paths = await (await fetch(`${data}/config.${version}.json`)).json();
  const answer = await fetch(`${data}/config/${paths['config/config1']}.bin`);
  expect(answer.headers.get('access-control-allow-origin')).toBe('*');
  const tables = unzipSync(new Uint8Array(await answer.arrayBuffer()));
  expect(strFromU8(tables['PlayerLvData.txt']!)).toMatch(/^lv`exp\r\nnumber`number\r\n1`100\r\n/);
});

test('a table keeps empty cells and bars without blanks', () => {
  // The bar that ends the first row makes a fourth, nameless column, so `x` still fits. `2|3` has
  // no blank before its bar and stays one cell.
  expect(table('# note\nid | a  | b |\n\n1  |    | 2|3 | x\n')).toBe('id`a`b`\r\n1``2|3`x\r\n');
});

/** Sends a request line as it stands; fetch would tidy it up. */
function raw(line: string): Promise<string> {
  return new Promise((resolve, reject) => {
    const socket = connect(Number(new URL(sandbox.url).port), '127.0.0.1');
    let text = '';
    // `Connection: close` makes the server end the connection, and only that end resolves the
    // promise. Of the answer just the status line is kept.
    socket.on('data', (part) => (text += part)).on('end', () => resolve(text.split('\r\n')[0]!));
    socket.on('error', reject).write(`${line} HTTP/1.1\r\nHost: x\r\nConnection: close\r\n\r\n`);
  });
}

test.for([
  ['GET /subres/remote_res/..%2fserver.ts', 404],
  ['GET /subres/remote_res/%00', 404],
  ['GET /subres/remote_res/%zz', 400],
  ['GET //[', 400],
  ['GET /nowhere', 404],
  ['OPTIONS /nowhere', 204],
])('%s is answered with %i', async ([line, status]) => {
  expect(await raw(line as string)).toContain(`HTTP/1.1 ${status} `);
});

test('a frame that is too long ends its connection, not the sandbox', async () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const socket = new WebSocket(sandbox.url.replace('http', 'ws'));
  await new Promise((resolve) => socket.once('open', resolve));
  // These are 65,536 bytes against a `maxPayload` of 32,769, for which `ws` closes the connection
  // with 1009.
  socket.send(new Uint8Array(1 << 16));
  expect(await new Promise((resolve) => socket.once('close', resolve))).toBe(1009);
  expect(log).toHaveBeenCalledOnce();
  expect((await fetch(`${sandbox.url}/subres/remote_data/config.ver`)).status).toBe(200);
});

test('a port that is taken is told to whoever starts the sandbox', async () => {
  const port = Number(new URL(sandbox.url).port);
  // The shared sandbox still holds this port, so listening fails and the start must reject instead
  // of waiting forever.
  await expect(startSandbox({ port })).rejects.toThrow('EADDRINUSE');
});
