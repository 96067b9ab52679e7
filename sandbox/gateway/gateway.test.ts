/*
 * Drives the sandbox's gateway routes through the client's own code: one sandbox serves all tests,
 * the client is pointed at it, and PlatformManager builds most of the addresses, so address and
 * answer are checked together. Both sides keep state between tests: `be` overwrites the player in
 * PlatformManager, and the sandbox remembers which servers an account chose. A test about a player
 * therefore calls `be` first.
 */
import { get } from 'node:http';
import { text } from 'node:stream/consumers';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { HttpUtils } from '#src/net/HttpUtils';
import { edition } from '#src/platform/edition';
import { PlatformManager } from '#src/platform/PlatformManager';
import { connectHost, until } from '../../tests/network';
import { type Sandbox, startSandbox } from '../server';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
  edition.operator = { gateway: sandbox.url, service: sandbox.url };
  connectHost();
});
afterAll(() => sandbox.close());

/**
 * The success flag is ignored: whatever the callback brings becomes the answer, so a failure shows
 * only in what the test expects of it.
 */
const ask = (address: string, respType: 'json' | 'text' = 'json') =>
  new Promise<any>((done) => HttpUtils.requestByGet(address, (_ok, answer) => done(answer), { respType }));

function be(pid: string, accountId: string): void {
  Object.assign(PlatformManager, { pid, accountId });
  PlatformManager.initPFInfo();
}

test('a player logs in, chooses a server and finds it again', async () => {
  be('vkr', '张三&');
  const first = await ask(PlatformManager.getLoginUrl());
  expect(first).toMatchObject({ code: 0, result: { index: 53, accountId: '张三&', clientExt: 'dataver=1' } });
  expect(`http://${first.result.ip}`).toBe(sandbox.url);

  // The order matters: the latest choice goes to the front, so 12 and then 9 give the history
  // "9,12" and a login at 9. Before any choice the login led to 53, the newest.
  await ask(`${PlatformManager.getSaveSvrUrl()}12`);
  await ask(`${PlatformManager.getSaveSvrUrl()}9`);
  expect((await ask(PlatformManager.getLoginUrl())).result.index).toBe(9);
  expect((await ask(PlatformManager.getSvrUrl())).result).toMatchObject({ max: 53, history: '9,12' });
  expect((await ask(`${PlatformManager.getQuerySvrStatusUrl()}52`)).result.status).toBe(0);
  expect(await ask(PlatformManager.getNoticeUrl(), 'text')).toMatch(
    /^\{\{type = 1, .*"\},\{type = 2, .*"\}\}$/,
  );
});

test.for([
  ['frozen', 1],
  ['stranger', 2],
  ['', 2],
  ['crowd', 22],
] as const)('"%s" is turned away with %i', async ([account, code]) => {
  be('vkr', account);
  expect((await ask(PlatformManager.getLoginUrl())).code).toBe(code);
});

test('behind the page the game server is reached by the same way', async () => {
  const reply = await new Promise<string>((done) => {
    const address = `${sandbox.url}/subres/remote_res/server.txt`;
    // Port 5173 is not the one that the sandbox listens on, so it takes the request as forwarded
    // and adds "/sandbox" to the host.
    get(address, { headers: { host: 'localhost:5173' } }, (response) => done(text(response)));
  });
  expect(JSON.parse(reply)[0].ip).toBe('localhost:5173/sandbox');
});

test('portals tell the VIP level and check real names', async () => {
  be('swjoy', 'a%26b');
  PlatformManager.getSwVip();
  await until(() => PlatformManager.shunwangVipLv === 3);

  be('wan360', 'acc');
  vi.spyOn(console, 'error').mockReturnValue();
  const submit = (idCard: string) =>
    new Promise((done) => PlatformManager.submitFatigueInfo('张三', idCard, (...answer) => done(answer)));
  expect(await submit('12345678901234567X')).toEqual([1]);
  // The route wants 17 digits and then a digit or X; its refusal reaches the caller as -1 with the
  // message.
  expect(await submit('1')).toEqual([-1, '身份证号码有误']);
  expect(PlatformManager.isAdult).toBe(1);
});
