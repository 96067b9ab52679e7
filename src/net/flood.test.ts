/** Broken frames in great numbers, in both directions: nothing breaks, nothing grows. */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { reply } from '../../sandbox/codec';
import { until } from '../../tests/network';
import { goOnline, login, type Online, pass } from '../../tests/online';
import { errors } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { messageFrame } from './frame';
import { MessageProto } from './MessageProto';
import { NetClient } from './NetClient';
import { ProtoUtil } from './ProtoUtil';
import { MsgId } from './proto/MsgId';

const FRAMES = 50_000;

setFlagsFromString('--expose-gc');
const collect: () => void = runInNewContext('gc');

let online: Online;
/** Exceptions of handlers and listeners. */
const problems: string[] = [];
beforeAll(async () => {
  errors.log = (where, error) => problems.push(`${where}: ${error}`);
  vi.spyOn(console, 'error').mockReturnValue();
  online = await goOnline();
});
afterAll(() => online.close());

let seed = 7;
const random = (below: number): number => (seed = (seed * 48_271) % 0x7fff_ffff) % below;

/** Cut short, with some bytes changed, or made up. */
function broken(whole: Uint8Array): Uint8Array {
  const kind = random(3);
  if (kind === 0) return whole.slice(0, random(whole.length + 1));
  if (kind === 1) return Uint8Array.from({ length: random(60) }, () => random(256));
  const bytes = whole.slice();
  for (let i = random(4); i >= 0; i--) bytes[random(bytes.length)] = random(256);
  return bytes;
}

/** The heap in MB after the second of two equal floods, less that after the first. */
async function growth(flood: () => Promise<void>): Promise<number> {
  const sizes: number[] = [];
  for (let round = 0; round < 2; round++) {
    await flood();
    // Spies remember every call.
    vi.clearAllMocks();
    collect();
    sizes.push(process.memoryUsage().heapUsed / 1e6);
  }
  return sizes[1]! - sizes[0]!;
}

test('from the server', async () => {
  await login('flooded');
  const { socket, role } = online.session();
  // Some of the frames say that the connection ends or moves; they may, but not here.
  vi.spyOn(NetClient.getInstance(), 'onSocketConnectClosed').mockReturnValue();
  vi.spyOn(NetClient.getInstance(), 'connectKuaFu').mockReturnValue();
  const samples = [
    reply(MsgId.S2C_2, role.main),
    ...[...MessageProto.respProtoMap.keys()].map((id) => reply(id)),
  ];
  const flood = async () => {
    for (let i = 0; i < FRAMES; i++) socket.send(broken(samples[random(samples.length)]!));
    await ping();
  };
  expect(await growth(flood)).toBeLessThan(2);
  expect(problems).toEqual([]);
});

test('from a client', async () => {
  // A frame of the other flood may still be on its way.
  NetClient.destroyInstance();
  await login('flooding');
  const { role } = online.session();
  const stranger = new WebSocket(online.url);
  await until(() => stranger.readyState === WebSocket.OPEN);
  online.session().role = role;
  const samples = [...MessageProto.reqProtoMap.keys()].map(
    (id) => messageFrame(id, ProtoUtil.fromObject(id as number, {}, true))!,
  );
  let answers = 0;
  stranger.on('message', () => answers++);
  const flood = async () => {
    for (let i = 0; i < FRAMES; i++) stranger.send(broken(samples[random(samples.length)]!));
    await until(() => stranger.bufferedAmount === 0);
    await ping();
  };
  expect(await growth(flood)).toBeLessThan(2);
  expect(answers).toBeGreaterThan(1000);
  stranger.close();
});

/** A heartbeat goes there and back, behind everything else. A broken frame may have taken the answer's place. */
async function ping(): Promise<void> {
  SvrTimeUtils.pingTime = -1;
  while (SvrTimeUtils.pingTime < 0) {
    pass(3);
    await new Promise((resolve) => setTimeout(resolve, 50));
  }
}
