/*
 * Starts one sandbox server, which the tests share and which is closed at the end. The first test
 * talks to it over a socket and goes in order from stranger to account to character, since what a
 * request gets depends on the steps before it. The second asks the game directly for accounts.
 * Accounts and replaced replies stay in the shared game.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { ItemIndex } from '#src/data/const/items';
import { messageFrame, readFrame } from '#src/net/frame';
import { ProtoUtil } from '#src/net/ProtoUtil';
import { MsgId } from '#src/net/proto/MsgId';
import { Code } from './game';
import { type Sandbox, startSandbox } from './server';
import type { Role } from './world';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

test('what cannot be answered gets an error code', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const socket = new WebSocket(sandbox.url);
  await new Promise((resolve) => socket.once('open', resolve));
  // Takes the next message as the answer, so calls must wait for one another.
  const ask = async (id: number, body: Uint8Array | null = null) => {
    socket.send(messageFrame(id, body, 500)!);
    const answer = readFrame(await new Promise((resolve) => socket.once('message', resolve)))!;
    expect(answer).toMatchObject({ id, serial: 500 });
    return answer.result;
  };
  const login = ProtoUtil.fromObject(MsgId.C2S_1, { accId: 'x' }, true);
  const role = ProtoUtil.fromObject(MsgId.C2S_13, { strValue: '甲' }, true);

  expect(await ask(MsgId.C2S_310)).toBe(Code.notLoggedIn);
  expect(await ask(MsgId.C2S_13, role)).toBe(Code.notLoggedIn);
  expect(await ask(MsgId.C2S_1)).toBe(-4);
  expect(await ask(MsgId.C2S_1, login)).toBe(0);
  expect(await ask(MsgId.C2S_310)).toBe(Code.notLoggedIn);
  expect(await ask(MsgId.C2S_2, ProtoUtil.fromObject(MsgId.C2S_2, { strValue: 'nobody' }, true))).toBe(-1);
  // The 9 announces nine bytes, but only one follows.
  expect(await ask(MsgId.C2S_13, Uint8Array.of(10, 9, 65))).toBe(Code.unreadable);
  expect(await ask(MsgId.C2S_13, role)).toBe(0);
  const [session] = sandbox.game.sessions;
  // Puts the session in the game, so that an unknown id gets past the login check and fails for
  // want of a handler.
  session!.role = session!.account!.roles[0]!;
  expect(await ask(30_000)).toBe(Code.unanswered);
  // The handler throws a SyntaxError, which is no `Refusal` and so becomes `Code.failed`.
  Object.assign(sandbox.game.replies, { 317: () => JSON.parse('{') });
  expect(await ask(MsgId.C2S_317)).toBe(Code.failed);
  expect(await ask(MsgId.C2S_310)).toBe(0);
  socket.close();
});

test('accounts with such names begin with a character of that level', async () => {
  // These give level 80, level 100 with job 1, and level 0, which means no character.
  const [master, mage, newcomer] = ['lv80', 'sample-mage', 'somebody'].map((name) =>
    sandbox.game.account(name),
  );
  expect(newcomer!.roles).toEqual([]);
  const [{ main, items }] = master!.roles as [Role];
  expect([main.lv, main.vocation, main.zslv, items.in(ItemIndex.renhun).length]).toEqual([80, 0, 1, 10]);
  expect(master!.roles[0]!.worn(0)).toBe('E7001');
  expect(items.in(ItemIndex.packge).length).toBeGreaterThan(30);
  expect(mage!.roles[0]!.main).toMatchObject({ lv: 100, vocation: 1, sex: 0 });
  expect(mage!.roles[0]!.worn(0)).toBe('E9002');
});
