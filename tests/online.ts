/** The game without a page, connected to a sandbox over a real WebSocket. */

import { host } from '#engine';
import { EventCenter } from '#src/kit/EventCenter';
import { type EventKey, EventType } from '#src/kit/EventType';
import { SvrTimeUtils } from '#src/kit/SvrTimeUtils';
import { TimeManager } from '#src/kit/TimeManager';
import { NetClient } from '#src/net/NetClient';
import { MsgId } from '#src/net/proto/MsgId';
import { readClientFrame } from '../sandbox/codec';
import type { Session } from '../sandbox/game';
import { type Sandbox, startSandbox } from '../sandbox/server';
import '#src/net/register';
import { PlatformManager } from '#src/platform/PlatformManager';
import { connectHost, until } from './network';

export interface Online extends Sandbox {
  /** Called with the id and the values of everything that the client sends. */
  onSend: (id: number, values: any) => void;
  /** The server's side of the newest connection. */
  session(): Session;
}

/** The world of the sandbox stands still unless a test moves it. */
export async function goOnline(): Promise<Online> {
  const sandbox = await startSandbox({ alive: false });
  const online: Online = {
    ...sandbox,
    onSend: () => {},
    session: () => [...sandbox.game.sessions].at(-1)!,
    async close() {
      NetClient.destroyInstance();
      await sandbox.close();
    },
  };
  connectHost();
  const connect = host.socket;
  host.socket = (url) => {
    const socket = connect(url);
    const send = socket.send.bind(socket);
    const watched = (frame: Uint8Array) => {
      const request = readClientFrame(frame)!;
      online.onSend(request.id, 'values' in request ? request.values : request);
      send(frame);
    };
    return Object.assign(socket, { send: watched });
  };
  PlatformManager.ip = sandbox.url.replace('http://', '');
  return online;
}

/** Lets time pass for clocks and timers, in frames. */
export function pass(seconds: number): void {
  for (let frames = Math.round(seconds * 10); frames > 0; frames--) {
    SvrTimeUtils.onFrame(0.1);
    TimeManager.instance.onFrame(0.1);
  }
}

/** The arguments of the next event of that name. */
export function next(event: EventKey): Promise<any[]> {
  return new Promise((resolve, reject) => {
    const late = setTimeout(() => reject(new Error(`no ${event}`)), 40_000);
    EventCenter.instance.once(event, (...args) => {
      clearTimeout(late);
      resolve(args);
    });
  });
}

/** Connects and checks the account in; gives the ids of its characters. */
export async function checkIn(account: string, serverId = '1'): Promise<string[]> {
  Object.assign(PlatformManager, { accountId: account, token: `token of ${account}`, serverId });
  if (!NetClient.socketIsConnect()) {
    NetClient.getInstance().connect(PlatformManager.ip);
    await next(EventType.SOCKET_CONNECT);
  }
  NetClient.getInstance().loginCheckReq();
  const [code, roles] = await next(EventType.LOGIN_CHECK_RESP);
  if (code !== 0) throw new Error(`login refused with ${code}`);
  return roles.map((role: { strValue2: string }) => role.strValue2);
}

/** Enters the game with the account's first character, which is created if there is none, and waits for its items. */
export async function login(account: string, name = account): Promise<void> {
  let [role] = await checkIn(account);
  if (!role) {
    NetClient.sendMsg(MsgId.C2S_13, { strValue: name, intValue: 0, intValue2: 1 });
    const [, created] = await next(MsgId.S2C_13);
    role = created.strValue as string;
  }
  const answered = new Set<number>();
  EventCenter.instance.on(EventType.RECEIVE_MSG, (id) => answered.add(id), answered);
  NetClient.sendMsg(MsgId.C2S_2, { strValue: role });
  // The last thing that the client asks for.
  await until(() => answered.has(MsgId.C2S_2206));
  EventCenter.instance.targetOff(answered);
}
