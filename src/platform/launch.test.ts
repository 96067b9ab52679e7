/*
 * Checks how a launch address turns into state, a first scene and an account. The tests write to
 * shared objects, PlatformManager, host.platform and page, call readLaunch, and read back what it
 * left there. firstScene and hostLogin work from that same state, so they are called after it.
 * Hosts and SDKs are small fakes that answer at once, so no test has to wait.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { host } from '../engine';
import { edition } from './edition';
import { firstScene, hostLogin, readLaunch } from './launch';
import { PlatformManager } from './PlatformManager';
import { page } from './page';

/**
 * Shallow copies taken at import, before a test has written anything. Object.assign later puts
 * these members back but does not remove one added since.
 */
const fresh = { ...PlatformManager };
const nowhere = { ...host.platform };

// page is globalThis, so a fake host left on it would still be there in the next test.
beforeEach(() => {
  Object.assign(PlatformManager, fresh);
  Object.assign(host.platform, nowhere);
  host.http = vi.fn();
  page.Jhweapp = page.miniGameHost = undefined;
});

type Facts = Partial<typeof PlatformManager>;
type Case = [query: string, facts: Facts, scene: string, platform?: Partial<typeof host.platform>];

// Keys take effect in the order of the address: accid=a and then openid=b leaves accountId at b,
// and review=0&type=2 first sets platformReview to true, then to false.
test.for<Case>([
  ['', { pid: 'mmo', accountId: '', cdnUrl: edition.content, isMobileGame: false }, 'main'],
  ['?test=1', { isDebug: true }, 'loginTest'],
  ['?mobile=1&test=0', { isMobileGame: true, isDebug: false }, 'main'],
  // Hall and Qzone players choose their server, whatever else the address says; the hall knows no developers.
  ['?pid=vkr&accid=a&openid=b&openkey=t&ip=x&test=1', { accountId: 'b', token: 't', ip: 'x' }, 'zoneServer'],
  ['?pid=vkzn&client=1', { client: '1' }, 'zoneServer'],
  // Values are taken as they came, up to a second "=", "?" or the page's anchor.
  [
    '?accid=a%26b&token=x=y&extra=%7B%7D&sid=7?v=2',
    { accountId: 'a%26b', token: 'x', platformSvrId: '7' },
    'main',
  ],
  ['?pid=yy&fcm=0#top', { pid: 'yy', isAdult: 0, extra1: '' }, 'main'],
  ['?constructor=1&__proto__=2&fcm=2', { isAdult: 2 }, 'main'],
  ['?review=1', { platformReview: false }, 'main'],
  ['?review=0', { platformReview: true }, 'main'],
  ['?review=abc', { platformReview: true }, 'main'],
  ['?review=0&type=2', { platformReview: false }, 'main'],
  ['?cdn=x', { cdnUrl: 'x/subres/' }, 'main'],
  ['?cdn=x/', { cdnUrl: 'x/subres/' }, 'main'],
  ['?cdn=https://x/subres/', { cdnUrl: 'https://x/subres/' }, 'main'],
  ['?cdn=', { cdnUrl: '' }, 'main'],
  ['?cdn=javascript:alert(1)', { cdnUrl: edition.content }, 'main'],
  ['?pid=tenvar', { isMobileGame: true, isTenvarGame: true }, 'main'],
  ['?pid=minitest', { isMobileGame: true }, 'main'],
  ['?pid=xmh5', { isMobileGame: true }, 'zoneServer'],
  ['?mobile=0', { isMobileGame: true }, 'main', { system: 'android', mobile: true }],
  ['?pid=iqiyi', { pid: 'iqiyi' }, 'loginTest', { debug: true }],
  ['?pid=iqiyi', { isDebug: true }, 'loginTest', { address: 'http://192.168.1.7:8080/' }],
  ['?pid=iqiyi', { isDebug: false }, 'main', { address: 'http://192.168.1.7.example.com/' }],
  ['?pid=iqiyi', { pid: 'gowu', isMobileGame: true }, 'zoneServer', { miniGame: 'bytedance' }],
  // WeChat without the publisher's SDK stays what it was; a developer's login needs a page.
  ['?test=1', { pid: 'mmo' }, 'main', { miniGame: 'wechat' }],
])('a launch with "%s" gives %o and leads to %s', ([query, facts, scene, platform]) => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  // Comes before readLaunch, which looks for a 192.168 address in host.platform.address and not in
  // the address it is given.
  Object.assign(host.platform, platform);
  // Called directly, since initByUrl reads one launch per module load and would skip the later
  // cases.
  readLaunch(`https://game.example/index.html${query}`);
  expect({ ...PlatformManager }).toMatchObject(facts);
  expect(firstScene()).toBe(scene);
});

test('no value of the launch address reaches the log', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  host.platform.debug = true;
  readLaunch(
    'https://x/?accid=hidden1&token=hidden2&extra=hidden3&callback_info=%22token%22%3A%22hidden4%22',
  );
  // Without this, a log that stayed empty would pass the next check.
  expect(log).toHaveBeenCalled();
  expect(JSON.stringify(log.mock.calls)).not.toContain('hidden');
});

test('mini games start and log in through their hosts', () => {
  page.miniGameHost = {
    app: 'bytedance',
    launchOptions: () => ({ query: { clickid: 'ad7' } }),
    systemInfo: () => ({ appName: 'douyin' }),
    keepScreenOn: (done) => done(true),
    login: (done) => done({ code: 'c', anonymousCode: 'a' }),
  };
  host.platform.miniGame = 'bytedance';
  readLaunch('');
  const done = vi.fn();
  hostLogin(done);
  expect({ ...PlatformManager }).toMatchObject({ extra2: 'ad7', token: 'c', code: 'a' });
  expect(page.systemInfo?.appName).toBe('douyin');

  const init = vi.fn();
  // The fake login hands out this very object, so changing its code later changes the next answer.
  const reply = { code: 1, juhe_token: 't', juhe_user_id: 'u', channel_uid: 'ch' };
  page.Jhweapp = { init, login: (answer: any) => answer(reply) } as any;
  host.platform.miniGame = 'wechat';
  readLaunch('');
  hostLogin(done);
  expect({ ...PlatformManager }).toMatchObject({
    pid: 'xmxcx',
    accountId: 'u',
    token: 't',
    channelUserId: 'ch',
  });
  expect(init.mock.calls[0]![0]).toMatchObject({ platform: 'weixin', appName: '雾川远歌' });

  // Set to true first, so that the false after a refused login must come from hostLogin.
  Object.assign(PlatformManager, { platformReview: true });
  reply.code = 2;
  hostLogin(done);
  expect({ ...PlatformManager }).toMatchObject({ accountId: '', token: '', platformReview: false });
  // One call for each login above: a refusal by this SDK clears the account and still goes on.
  expect(done).toHaveBeenCalledTimes(3);
});
