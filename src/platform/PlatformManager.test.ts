/*
 * Tests what the state of `PlatformManager` leads to: the addresses it fills in, the badges it
 * names and the milestones it reports. A test sets the static fields, usually through `be`, calls
 * a method and compares the result or the calls that spies on `host` have caught. That state,
 * `host.platform` and `page` are shared by all tests here, so `beforeEach` puts them back. It also
 * fixes the server clock, which makes the times in addresses comparable.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalData } from '../data/player/GlobalData';
import { host } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { PlatformManager } from './PlatformManager';
import { page } from './page';

/**
 * Spreading a class copies its static fields but not its methods, so assigning this back undoes
 * what a test has set.
 */
const fresh = { ...PlatformManager };
const nowhere = { ...host.platform };
const DAY = 86_400_000;

beforeEach(() => {
  Object.assign(PlatformManager, fresh);
  Object.assign(host.platform, nowhere);
  page.pf = page.Jhweapp = page.XueMaoGameSdk = undefined;
  GlobalData.startLogin();
  SvrTimeUtils.svrCurTime = 5_000_000;
});

/**
 * The state goes in first because `initPFInfo` looks up the addresses by the `pid` just set. A
 * platform without an entry leaves them undefined.
 */
function be(pid: string, state: Partial<typeof PlatformManager> = {}): void {
  Object.assign(PlatformManager, { pid, ...state });
  PlatformManager.initPFInfo();
}

test('each platform logs in at its own address', () => {
  const login = (pid: string) => {
    be(pid, { accountId: 'acc', token: 'tok', code: 'co', channelUserId: 'ch', platformReview: true });
    return PlatformManager.getLoginUrl();
  };
  const web = 'accountid=acc&via=0&devicetype=0&deviceid=0';
  expect(login('vkr')).toBe(
    `sandbox/gateway/vkr/login.htm?pid=vkr&time=5000000&token=tok&${web}&flag=0&os=window&gameid=0`,
  );
  expect(login('gowu')).toBe(
    `sandbox/gateway/gowu/login.htm?pid=gowu&time=5000000&token=tok&code=co&${web}&flag=0&os=window&ver={ver}&gameid=0`,
  );
  // For this platform `{time}` takes the channel user id, "ch", instead of the server clock, and a
  // review state of true becomes flag 1.
  expect(login('xmh5')).toBe(
    `sandbox/gateway/xmh5/login.htm?pid=xmh5&time=ch&token=tok&${web}&flag=1&ver={ver}&os=window&gameid=0`,
  );
  expect(login('rjzk')).toBe('sandbox/gateway/rjzk/login.htm?pid=rjzk&time=5000000&token=tok&accountid=acc');
  expect(login('iqiyi')).toBe('');
  // Addresses are looked up in a Map, so the name of an inherited object property finds nothing.
  expect(login('constructor')).toBe('');
});

test('a value cannot change the address into which it is put', () => {
  // The token holds `$&`, which is special in a replacement string, and a name in braces. Neither
  // may take effect: values are put in by a function, and inserted text is not searched again.
  be('vkr', { accountId: '张 三&pid=x#%41%', token: '$&{account}' });
  expect(PlatformManager.parseUrl('?a={account}&b={account}&t={token}&p={PID}&v={ver}')).toBe(
    '?a=%E5%BC%A0%20%E4%B8%89%26pid=x%23%41%&b={account}&t=$%26{account}&p=vkr&v={ver}',
  );
  expect(PlatformManager.parseUrl(undefined)).toBe('');
});

test('apps ask for their update by system, known platform or not', () => {
  host.platform.system = 'ios';
  be('rjzk');
  expect(PlatformManager.getHotConfigUrl()).toMatch(/getGameverisonBypid\?pid=rjzk_ios$/);
  expect(PlatformManager.getPayUrl()).toBe('sandbox/gateway/rjquick/recharge.htm');
  host.platform.system = 'android';
  // "mmo" has no addresses of its own, so the update falls back to the default address while the
  // payment address is empty.
  be('mmo');
  expect(PlatformManager.getHotConfigUrl()).toMatch(/getGameverisonBypid\?pid=mmo$/);
  expect(PlatformManager.getPayUrl()).toBe('');
});

test.for([
  ['yy', 3, 'yy_icon_1'],
  ['yy', 9, 'yy_icon_9'],
  ['yy', 0, ''],
  ['huya', 3, ''],
  ['iqiyi', 3, ''],
] as const)('a player of %s with VIP level %i has the badge "%s"', ([pid, level, frame]) => {
  // The huya row runs as yy, so its player belongs to another portal. The iqiyi row runs as iqiyi
  // and gets nothing because that portal has no badges.
  be(pid === 'iqiyi' ? pid : 'yy');
  expect(PlatformManager.getPlatLogoName(pid, level)).toBe(frame);
});

test('milestones go the way that the platform wants', () => {
  const http = vi.spyOn(host, 'http').mockReturnValue();
  const toParent = vi.spyOn(host, 'postToParent').mockReturnValue();
  page.pf = { actionUrl: 'https://portal.example/动作' };
  be('iqiyi', { accountId: 'a%26b' });
  PlatformManager.sendActionNode('createRole');
  PlatformManager.sendActionNode('loading');
  expect(toParent.mock.calls).toEqual([[{ type: 'dataCount', msg: 'role' }]]);
  expect(http.mock.calls.map(([{ url }]) => url)).toEqual([
    'https://portal.example/%E5%8A%A8%E4%BD%9C?pid=iqiyi&accId=a%26b&noteId=createRole',
    'https://portal.example/%E5%8A%A8%E4%BD%9C?pid=iqiyi&accId=a%26b&noteId=loading',
  ]);

  http.mockClear();
  const app = vi.fn();
  host.platform.native = true;
  PlatformManager.NativeCommitUserInfoFun = app;
  PlatformManager.sendActionNode('LevelChange');
  expect(app).toHaveBeenCalledWith('LevelChange', undefined);
  expect(http).not.toHaveBeenCalled();
});

test('a publisher hears of a role once there is one, and its mistakes stay its own', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const http = vi.spyOn(host, 'http').mockReset();
  page.pf = { actionUrl: 'https://portal.example/' };
  // The publisher's function throws on purpose: the web request must still go out once.
  const push_role_login = vi.fn(() => {
    throw new Error('broken');
  });
  page.Jhweapp = { push_role_login } as any;
  be('xmxcx', { serverIndex: 12 });
  PlatformManager.sendActionNode('EnterGameSuc');
  expect(http).not.toHaveBeenCalled();

  const player = GlobalData.playerData;
  player.id = 'r1';
  player.serverId = '12';
  vi.spyOn(player, 'level', 'get').mockReturnValue(71);
  PlatformManager.sendActionNode('EnterGameSuc');
  expect(push_role_login).toHaveBeenCalledWith(
    expect.objectContaining({
      role_id: 'r1',
      server_id: '12',
      server_name: '12服',
      role_create_time: 5000,
      is_finish_newcomer: 1,
    }),
    expect.any(Function),
  );
  expect(http).toHaveBeenCalledOnce();
});

test.for([
  ['zoneActive', 0.2, { event_type: 'active' }],
  ['zoneActive', 1.5, { event_type: 'next_day_open' }],
  ['zoneActive', 7.9, { event_type: 'retention_7d' }],
  ['zoneActive', 9, null],
  ['Pay_Suc', 2, { event_type: 'active_pay', properties: { pay_amount: 600 } }],
  ['EnterGameSuc', 0, null],
] as const)('the advertiser hears of %s after %d days: %o', ([milestone, days, event]) => {
  const http = vi.spyOn(host, 'http').mockReset();
  host.platform.miniGame = 'bytedance';
  be('gowu', { extra2: 'ad7', extra3: DAY });
  // Days count from the first login in `extra3`: 1.5 days give 86,400,000 + 129,600,000 =
  // 216,000,000.
  const time = DAY + days * DAY;
  PlatformManager.sendActionNode(milestone, { time, money: 600 });
  const body = http.mock.calls[0]?.[0].body;
  expect(body ? JSON.parse(String(body)) : null).toEqual(
    event && { ...event, context: { ad: { callback: 'ad7' } }, timestamp: time },
  );
});
