/** Whatever road a payment takes: what opens an account or signs an order stays out of logs and stores. */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { GlobalData } from '../data/player/GlobalData';
import { host } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { NetClient } from '../net/NetClient';
import type { Answered } from '../net/WaitingRequests';
import { edition } from '../platform/edition';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import { gifts } from '../portals/gifts';
import { sides } from '../portals/qqGifts';
import { startWindows } from '../ui/headless';
import { RechargeManager } from './RechargeManager';

/**
 * Every secret starts with the same mark, so one search finds them all; the ending tells which one
 * got out. Letters and digits alone survive JSON and URL encoding unchanged.
 */
const SECRET = 'S3CRET';
const secret = (what: string) => `${SECRET}${what}`;
/**
 * Copies taken at load, before any test changes these shared objects; `afterEach` writes them
 * back.
 */
const before = { platform: { ...PlatformManager }, edition: { ...edition }, host: { ...host.platform } };

// The gift 2214 and the recharge row 2001 share the good `g6`, which ties the gift ordered below
// to a price of 6.
beforeEach(() => {
  startWindows();
  GlobalData.startLogin();
  tables({
    RechargeData: `
      id     | phoneType | goodId | goodsType | name   | rmb    | gold
      number | number    | string | number    | string | number | number
      2001   | 2         | g6     | 1         | 60钻石 | 6      | 60`,
    GiftData: 'id | goodId\nstring | string\n2214 | g6',
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  Object.assign(PlatformManager, before.platform);
  Object.assign(edition, before.edition);
  Object.assign(host.platform, before.host);
  MyLog.FORCE_SHOW = false;
  // These fields are set by the tests alone, so they are removed and not restored. One left behind
  // could send the next way of paying down the wrong road.
  for (const name of ['pf', 'XueMaoGameSdk', 'Jhweapp', 'miniGameHost'] as const) delete page[name];
  RechargeManager.destroyInstance();
  // The next order goes over a new line.
  EventCenter.instance.emit(EventType.SOCKET_CONNECT);
});

/**
 * The last two are no platform ids; the test recognises them by name and switches the host to
 * native or mini game.
 */
const ways = [...Object.values(PLATFORM), 'an app', 'a mini game'];

test('signed pages of portals', () => {
  // Everything that reaches the console is gathered here, errors as well as plain logs.
  const said: unknown[] = [];
  const listen = (...values: unknown[]) => void said.push(...values);
  vi.spyOn(console, 'log').mockImplementation(listen);
  vi.spyOn(console, 'error').mockImplementation(listen);
  const kept = vi.spyOn(host.storage, 'set');
  // Also a browser that opens none.
  const opened = vi.spyOn(host, 'openUrl').mockReturnValue(false);
  MyLog.FORCE_SHOW = true;
  Object.assign(edition, {
    phoneCard: { gameId: '7', cardGameId: '8', signKey: secret('key') },
    portalPages: {
      [PLATFORM.swjoy]: { phone: 'https://portal.example/card' },
      [PLATFORM.vkzn]: { membership: 'https://portal.example/yellow' },
    },
  });
  PlatformManager.accountId = secret('account');
  PlatformManager.pid = PLATFORM.swjoy;
  gifts.phone.offer(0)!.press!();
  PlatformManager.pid = PLATFORM.vkzn;
  // One page from the phone gift and two from the buttons here make the three calls expected
  // below. The count also proves that the pages were really asked for.
  for (const { press } of sides.yellow.entries(() => {})[0]!.buttons!) press();
  expect(opened).toHaveBeenCalledTimes(3);
  // Logs and storage may hold none of the secrets. The address itself is judged less strictly: it
  // may carry the account, but never the key that signs it.
  expect(JSON.stringify([said, kept.mock.calls])).not.toContain(SECRET);
  expect(JSON.stringify(opened.mock.calls)).not.toContain(secret('key'));
});

test.each(ways)('%s', (way) => {
  const said: unknown[] = [];
  const listen = (...values: unknown[]) => void said.push(...values);
  vi.spyOn(console, 'log').mockImplementation(listen);
  vi.spyOn(console, 'error').mockImplementation(listen);
  const kept = vi.spyOn(host.storage, 'set');
  MyLog.FORCE_SHOW = true;

  // Answers at once and with a secret of its own, so that logging the reply of a payment would be
  // noticed too.
  const pay = (_order: object, answered: (reply: unknown) => void) => answered({ token: secret('answer') });
  const shop = { pay } as never;
  Object.assign(page, {
    pf: { payUrl: `https://portal.example/pay?ticket=${secret('ticket')}` },
    XueMaoGameSdk: shop,
    Jhweapp: shop,
    miniGameHost: way === 'a mini game' ? { requestGamePayment: pay } : undefined,
  });
  // The credit is hidden inside encoded JSON, so whatever unpacks `extra1` is covered as well.
  Object.assign(PlatformManager, {
    pid: way,
    accountId: secret('account'),
    token: secret('token'),
    pfKey: secret('pfkey'),
    extra1: encodeURIComponent(JSON.stringify({ credit: secret('credit') })),
  });
  Object.assign(edition, { baiduToken: secret('baidu') });
  Object.assign(host.platform, {
    native: way === 'an app',
    miniGame: way === 'a mini game' ? 'bytedance' : '',
  });

  // The swjoy answer is JSON with a code; the others get a list with commas, whose second and
  // third parts are secret.
  const order =
    way === PLATFORM.swjoy ? '{"response":{"code":0}}' : `order,${secret('sign')},${secret('third')}`;
  // Stands in for the server and answers within the call, with code 0, so the payment goes on
  // before `sendRechargeById` returns.
  const asked = vi
    .spyOn(NetClient, 'sendMsgCallBack')
    .mockImplementation(((_id, _values, answered: Answered) =>
      answered({ strValue: order }, 0)) as typeof NetClient.sendMsgCallBack);
  RechargeManager.sendRechargeById('2214');
  // Without this a way that never ordered anything would pass, having had nothing to give away.
  expect(asked).toHaveBeenCalledOnce();
  expect(JSON.stringify([said, kept.mock.calls])).not.toContain(SECRET);
});
