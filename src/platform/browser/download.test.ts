/*
 * Runs `download` against a sandbox server through a relay that can fall silent or cut the line.
 * As a rule only intervals are faked: a test advances the seconds of silence by hand, while
 * requests and the pauses between attempts take real time. The test of the longer pauses fakes
 * those too and replaces `fetch`.
 */
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { type Sandbox, startSandbox } from '../../../sandbox/server';
import { until } from '../../../tests/network';
import { type Relay, startRelay } from '../../../tests/relay';
import { type AssetSource, assets, ports } from '../../engine';
import { download } from './download';

let sandbox: Sandbox;
let line: Relay;
beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  line = await startRelay(sandbox.url);
});
afterAll(() => Promise.all([line.close(), sandbox.close()]));
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
});
afterEach(() => {
  Object.assign(line, { silent: false, cut: false, delay: 0 });
  vi.useRealTimers();
});

const version = () => download(`${line.url}/subres/remote_data/config.ver`);

test('a file that never comes is asked for again, and then counts as not to be had', async () => {
  line.silent = true;
  const answer = version().then(
    () => 'came',
    () => 'failed',
  );
  await until(() => line.open);
  // Nine ticks stay below the limit of ten; the two seconds after them cross it, and the load is
  // aborted.
  vi.advanceTimersByTime(9000);
  expect(line.open).toBe(1);
  vi.advanceTimersByTime(2000);
  await until(() => !line.open);
  await until(() => line.open);
  line.silent = false;
  line.cut = true;
  expect(await answer).toBe('failed');
});

test('a line that comes back in time brings the file', async () => {
  line.cut = true;
  const asked = vi.spyOn(globalThis, 'fetch');
  const answer = version();
  // The cut is lifted only once the first attempt has failed, so the file must come from the
  // second, a second later.
  await expect(asked.mock.results[0]!.value).rejects.toThrow();
  asked.mockRestore();
  line.cut = false;
  expect((await answer).length).toBeGreaterThan(0);
});

test.each([
  ['without a line', () => Promise.reject(new TypeError('no line'))],
  ['while the server starts anew', async () => new Response('', { status: 503 })],
])('what nobody asks for a second time is waited for longer, %s', async (_when, failing) => {
  vi.useFakeTimers();
  const asked = vi.spyOn(globalThis, 'fetch').mockImplementation(failing);
  ports.source = { fetch: (url, isPatient) => download(url, { isPatient }) } as AssetSource;
  const answered = vi.fn();
  assets.loadRemote('subres/figure', '.bin', answered);
  // Attempts at 0, 1, 4, 14, 24 and 34 seconds fail, and the one at 44 gets the file. With the
  // short pauses the failure at 4 seconds would be final.
  await vi.advanceTimersByTimeAsync(40_000);
  expect([answered.mock.calls.length, assets.pending]).toEqual([0, 0]);
  asked.mockImplementation(async () => new Response('figure'));
  await vi.advanceTimersByTimeAsync(10_000);
  asked.mockRestore();
  expect(answered).toHaveBeenCalledWith(null, expect.objectContaining({ bytes: expect.any(Uint8Array) }));
});

test('a slow line is no silent one: while other files come, a file may wait for its turn', async () => {
  line.silent = /config\.ver/;
  const late = version();
  late.catch(() => {});
  await until(() => line.open);
  for (let i = 0; i < 8; i++) {
    // Each picture sets the shared silence back to 0, so five ticks never reach 10, and the
    // waiting file's own 40 stay below 120.
    vi.advanceTimersByTime(5000);
    await download(`${line.url}/subres/remote_res/images/loading/loading.png`);
  }
  line.silent = false;
  expect(line.open).toBeGreaterThan(0);
  // Now no other file comes: at the tenth second the old request is given up, and the next attempt
  // brings the file.
  vi.advanceTimersByTime(11_000);
  expect((await late).length).toBeGreaterThan(0);
});

test('what the server does not have is not asked for again', async () => {
  const asked = vi.spyOn(globalThis, 'fetch');
  await expect(download(`${line.url}/nowhere`)).rejects.toThrow('no file');
  expect(asked).toHaveBeenCalledOnce();
});
