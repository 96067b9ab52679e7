/** What a scene needs that is opened by its name, without the scenes before it: for pictures and benches. */
import { DownLoadManager } from '../data/files/DownLoadManager';
import { LoaderManager } from '../data/files/LoaderManager';
import { host, type JsonAsset, loadScene, sceneName } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { type EventKey, EventType } from '../kit/EventType';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import '../net/register';
import { PlatformManager } from '../platform/PlatformManager';

/**
 * Resolves with the arguments of the event's next firing, as one array. It listens only from the
 * call on: an earlier firing is missed, and with no timeout the caller would then wait on.
 */
const next = (event: EventKey): Promise<any[]> =>
  new Promise((resolve) => EventCenter.instance.once(event, (...args) => resolve(args)));

export function prepare(): void {
  PlatformManager.initByUrl();
  LoaderManager.init();
  host.call('hidePreLoading');
}

/** Takes the account's first character into the game of the first test server. */
export async function enterMain(account = 'sample'): Promise<void> {
  // Once in the game nothing is done, not even for another account.
  if (sceneName() === 'main') return;
  PlatformManager.accountId = account;
  PlatformManager.ip = await firstServer();
  NetClient.getInstance().connect(PlatformManager.ip);
  // Listening starts after `connect` has returned, so the event has to come later than that call.
  await next(EventType.SOCKET_CONNECT);
  NetClient.getInstance().loginCheckReq();
  const [, roles] = await next(EventType.LOGIN_CHECK_RESP);
  // An account without characters first gets one, and the answer is awaited before `main` is
  // loaded.
  if (!roles.length) {
    NetClient.sendMsg(MsgId.C2S_13, {
      strValue: account === 'sample' ? '沈青岚' : account,
      intValue: 0,
      intValue2: 0,
    });
    await next(MsgId.S2C_13);
  }
  loadScene('main');
  await next(EventType.SERVER_INIT_OVER);
}

function firstServer(): Promise<string> {
  return new Promise((resolve, reject) =>
    DownLoadManager.getInstance().downLoad('server.txt', '.json', (_path, asset) => {
      // A null asset and an empty list both leave no first server: the promise rejects, and
      // `enterMain` fails before it connects.
      const servers = (asset as JsonAsset | null)?.json as { ip: string }[] | undefined;
      if (servers?.[0]) resolve(servers[0].ip);
      else reject(new Error('there is no test server'));
    }),
  );
}
