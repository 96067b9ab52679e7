/** The choice of a server against a real gateway. */
import { afterAll, beforeAll, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { download, until as wait } from '../../../tests/network';
import { goOnline, type Online } from '../../../tests/online';
import {
  Button,
  engine,
  host,
  loadScene,
  type Node,
  prefabSources,
  type Socket,
  sceneName,
  sceneRoot,
  screen,
} from '../../engine';
import { click, settle, startHeadless, step } from '../../engine/headless';
import { EventCenter } from '../../kit/EventCenter';
import { NetClient } from '../../net/NetClient';
import { edition } from '../../platform/edition';
import { PlatformConfig } from '../../platform/PlatformConfig';
import { PlatformManager } from '../../platform/PlatformManager';
import { type MiniGameHost, page } from '../../platform/page';
import { part, textsOn } from '../../ui/headless';
import { ZoneServer } from './ZoneServer';

/**
 * One gateway serves the whole file, so what it remembers of an account lasts from test to test.
 * That is why the tests mostly use accounts of their own.
 */
let online: Online;
/**
 * Kept because one test puts a dead socket in its place; `beforeEach` restores it even if that
 * test fails halfway.
 */
let realSocket: typeof host.socket;

beforeAll(async () => {
  online = await goOnline();
  realSocket = host.socket;
  useGateway(online.url);
  PlatformManager.cdnUrl = `${online.url}/subres/`;
  // The game itself is an empty node here: arriving there is told by the scene's name, without
  // loading the real thing.
  prefabSources.set('prefab/scene/main', async () => ({ default: () => <node /> }));
});
afterAll(() => online.close());

// Undoes what a test may leave behind in the connection, the host and the page. PlatformManager is
// not reset here; `arrive` sets the account, the platform and platformReview.
beforeEach(() => {
  NetClient.destroyInstance();
  vi.spyOn(console, 'error').mockReturnValue();
  startHeadless({ files: download });
  host.socket = realSocket;
  host.platform.miniGame = '';
  page.sendCData = undefined;
});

/**
 * The two addresses can differ, so that the login works while the notice fails.
 */
function useGateway(address: string, service = address): void {
  edition.operator = { gateway: address, service };
  PlatformConfig.platformUrlInfo = null;
  PlatformManager.initPFInfo();
}

const until = (condition: () => unknown) => wait(condition, step);

const the = (name: string): Node => part(sceneRoot, name);
/**
 * The scene is asked first, because the empty main scene has no loadingNode to look at.
 */
const answered = () => until(() => sceneName() === 'main' || !the('loadingNode').active);
const told = (name: string) => textsOn(the(name)).join(' ');

/**
 * Returns when the login has been answered, whether well or badly. platformReview is put back to
 * false because an earlier login may have set it.
 */
async function arrive(accountId: string, pid = 'rjquick'): Promise<void> {
  Object.assign(PlatformManager, { accountId, pid, platformReview: false });
  PlatformManager.initPFInfo();
  loadScene('zoneServer');
  await until(() => sceneName() === 'zoneServer');
  await answered();
}

/**
 * For clicks that ask the gateway something. Where the scene changes after a connection, the tests
 * use a plain click and wait for the scene by name.
 */
async function press(name: string): Promise<void> {
  click(the(name));
  await answered();
}

test('a newcomer reads the notice, agrees, chooses a server and is remembered there', async () => {
  await arrive('newcomer');
  expect(told('lastServer')).toContain('53服 新芽');
  await until(() => told('noticeNode').includes('新芽'));
  await press('noticeBtnOk');

  await press('btnEnter');
  expect(told('errorTipsNode')).toBe('为了更好的保障您的权益，请您详细阅读并同意');
  await press('agreeToggle');

  await press('lastServer');
  const rows = (list: string) => part(the(list), 'content').children;
  // The groups hold twenty servers, newest first, so with 53 servers the top one is cut short: 41
  // to 53.
  expect(rows('svrList1').map((row) => textsOn(row)[0])).toEqual(['测试服', '41-53服', '21-40服', '1-20服']);
  expect(rows('svrList2').map((row) => row.data)).toEqual([
    53, 52, 51, 50, 49, 48, 47, 46, 45, 44, 43, 42, 41,
  ]);
  expect(textsOn(rows('svrList2')[0]!)).toEqual(['53服 新芽(刚开一秒)']);
  click(rows('svrList1')[0]!);
  expect(textsOn(rows('svrList2')[0]!)).toEqual(['测试一']);
  click(rows('svrList1')[1]!);
  // Back in the group 41 to 53 the rows run 53, 52, 51, so the third one is server 51.
  click(rows('svrList2')[2]!);
  await answered();
  expect(the('selectedServerNode').active).toBe(false);

  click(the('btnEnter'));
  await until(() => sceneName() === 'main');
  const { serverIndex, serverId, serverName } = PlatformManager;
  // The index stays a number while the id is turned into text.
  expect([serverIndex, serverId, serverName]).toEqual([51, '51', '51服']);
  expect(NetClient.socketIsConnect()).toBe(true);
  // Nothing was stored before, which counts as 0, and entering makes it 1.
  expect(host.storage.get('loginCount')).toBe('1');

  // The scene is loaded anew, so server 51 can only be known from the gateway's answer to the
  // login.
  await arrive('newcomer');
  expect(told('lastServer')).toContain('51服');
  await press('lastServer');
  expect(textsOn(the('lastLogin'))).toEqual(['51服']);
});

test.each([
  ['frozen', '账号被冻结，请联系客服'],
  ['stranger', '验证失败， 请重新登录'],
  ['crowd', '游戏服务器繁忙'],
])('"%s" is told why and can try again', async (account, text) => {
  // With the agreement stored, btnEnter gets past that check, finds no chosen server and logs in
  // again.
  host.storage.set('agreeLoginXieyi', 'true');
  await arrive(account);
  // A refusal has no retry of its own: btnOk just closes the alert, and btnEnter brings the same
  // refusal once more.
  for (const _try of [1, 2]) {
    expect(textsOn(the('alertNode'))).toEqual(['提示', '确定', text]);
    await press('btnOk');
    expect(the('alertNode').active).toBe(false);
    await press('btnEnter');
  }
});

test('whatever else goes wrong at the gateway can be tried again after three seconds', async () => {
  await arrive('broken');
  expect(told('alertNode')).toContain('登录服务正在维护');
  // Three steps of one second take the caption from 3 to the bare word, and not before then can
  // the button be pressed.
  for (const left of ['重试3', '重试2', '重试1', '重试']) {
    expect(textsOn(the('btnOk'))).toEqual([left]);
    expect(part(the('alertNode'), 'btnOk').getComponent(Button)!.interactable).toBe(left === '重试');
    if (left !== '重试') step(1);
  }

  // An address where requests fail, so there is no reply at all and the general text is shown
  // instead of the gateway's own.
  useGateway('http://127.0.0.1:9');
  await press('btnOk');
  expect(told('alertNode')).toContain('获取服务器信息失败，请稍后再试');
  useGateway(online.url);
  // The login's address is built again for each try, so the next press uses the restored gateway
  // and this account.
  PlatformManager.accountId = 'mended';
  step(3.1);
  await press('btnOk');
  expect(told('lastServer')).toContain('53服 新芽');
});

test('a server that was refused is asked for again', async () => {
  await arrive('chooser');
  await press('noticeBtnOk');
  // The login did not name server 77, so it is not known yet and has to be asked for. The retry
  // keeps that number, which is why the same refusal comes twice.
  sceneRoot.children[0]!.getComponent(ZoneServer)!._getServerInfo(77);
  for (const _try of [1, 2]) {
    await answered();
    expect(told('alertNode')).toContain('没有这个服务器');
    step(3.1);
    click(the('btnOk'));
  }
  await answered();
  expect(told('lastServer')).toContain('53服 新芽');
});

test('a gateway may write texts as numbers', async () => {
  // Numbers where the code compares texts: clientExt3 must become '1' to switch platformReview on,
  // and clientExt must become '20'. There is no name, so the label is made from the index: 7服.
  const result = { index: 7, id: 7, ip: '127.0.0.1:1', clientExt: 20, clientExt2: 5, clientExt3: 1 };
  const text = JSON.stringify({ code: 0, result });
  const http = vi.spyOn(host, 'http');
  // Calls back at once, and with this same answer whatever address is asked.
  http.mockImplementation(({ url }, done) => done({ status: 200, url, text }));
  await arrive('numbers');
  http.mockRestore();
  expect(told('lastServer')).toContain('7服');
  expect([PlatformManager.bunderVer, PlatformManager.platformReview]).toEqual(['20', true]);
  // PlatformManager outlives the test, and `arrive` does not reset this field.
  PlatformManager.bunderVer = '';
});

test('a notice is shown once, but one that did not come is shown the next time', async () => {
  const shown: string[] = [];
  // On the first visit the notice cannot be fetched: a placeholder is shown and the version is not
  // stored. The second visit shows the real text and stores the version, so the third finds it
  // read and shows nothing.
  for (const service of ['http://127.0.0.1:9', online.url, online.url]) {
    useGateway(online.url, service);
    await arrive('reader');
    shown.push(the('noticeNode').active ? told('noticeNode') : '');
    loadScene('main');
    await until(() => sceneName() === 'main');
  }
  expect(shown).toEqual([expect.stringContaining('暂无公告通知'), expect.stringContaining('新芽'), '']);
});

test.each([
  [568, 320],
  [844, 390],
])('on a phone of %i by %i the notices and the list of servers are seen whole', async (width, height) => {
  PlatformManager.isMobileGame = host.platform.mobile = true;
  // Runs also when the test fails, so that later tests are not laid out as on a phone.
  onTestFinished(() => {
    PlatformManager.isMobileGame = host.platform.mobile = false;
  });
  Object.assign(screen, { windowWidth: width, windowHeight: height });
  await arrive('phone');
  // The smallest distance from the panel to an edge of the screen. It is negative when the panel
  // sticks out, and the checks below allow for less than one unit of that.
  const margin = (name: string) => {
    const { x, y, width, height } = part(the(name), 'panel').getBoundingBoxToWorld();
    return Math.min(x, y, screen.width - x - width, screen.height - y - height);
  };
  await press('btnNotice');
  expect(margin('noticeNode')).toBeGreaterThan(-1);
  await press('noticeBtnOk');
  await press('lastServer');
  expect(margin('selectedServerNode')).toBeGreaterThan(-1);
});

// The same button leads to two views: vkr opens the document, xmxcx shows its text in the alert.
test.each([
  ['vkr', 'statementNode'],
  ['xmxcx', 'alertNode'],
])('on %s the sign of the age says for whom the game is', async (pid, where) => {
  await arrive('reader', pid);
  await press('tips16');
  await until(() => told(where).includes('16周岁'));
});

test('nobody has to wait for what he agrees to', async () => {
  // Holds back the agreement until `come` is called, so the test decides when the download ends.
  let come = () => {};
  const line = new Promise<void>((resolve) => {
    come = resolve;
  });
  // Starts the engine again in place of the start in `beforeEach`, this time with files that can
  // be delayed.
  startHeadless({
    files: (url) => (url.includes('agreement') ? line.then(() => download(url)) : download(url)),
  });
  await arrive('reader');
  const zone = sceneRoot.children[0]!.getComponent(ZoneServer)!;
  zone._showYinsiView('0');
  await press('statementBtnClose');
  expect(the('statementNode').active).toBe(false);
  // Opened a second time while the first download still hangs. Once that is let go, the text must
  // appear and the busy sign must go.
  zone._showYinsiView('0');
  come();
  await until(() => told('statementNode').includes('沙盒'));
  expect(part(the('statementNode'), 'busy').active).toBe(false);
});

test('without the list of servers the player can ask again', async () => {
  await arrive('a');
  // Changed after the login, so that it is the list that fails.
  useGateway('http://127.0.0.1:9');
  await press('lastServer');
  expect(told('alertNode')).toContain('获取服务器列表失败');
  useGateway(online.url);
  step(3.1);
  await press('btnOk');
  expect(told('selectedServerNode')).toContain('41-53服');
});

test('a game server that does not answer is given up after five seconds', async () => {
  await arrive('b');
  await press('agreeToggle');
  // A socket that stays at connecting and reports nothing, so nothing but the time limit can end
  // the wait.
  host.socket = () => ({ readyState: 0, close() {} }) as unknown as Socket;
  click(the('btnEnter'));
  // 4.8 seconds are within the limit of five, and 0.4 more make 5.2, which is past it.
  step(4.8);
  expect(the('loadingNode').active).toBe(true);
  step(0.4);
  expect(the('loadingNode').active).toBe(false);
  expect(told('errorTipsNode')).toBe('链接服务器失败');

  // The failed try must leave the view ready for another, without loading the scene again.
  host.socket = realSocket;
  click(the('btnEnter'));
  await until(() => sceneName() === 'main');
});

test('who comes again and again leaves nothing behind', async () => {
  const left: object[] = [];
  for (let visit = 0; visit < 5; visit++) {
    await arrive('often');
    click(the('btnEnter'));
    // Nobody has agreed on the first visit, so the click above brought just the tip. The toggle
    // stores the agreement, and on later visits that first click is enough.
    if (visit === 0) {
      await press('agreeToggle');
      click(the('btnEnter'));
    }
    await until(() => sceneName() === 'main');
    NetClient.destroyInstance();
    // What only takes its time, as a picture or a tip that fades, is not left behind.
    await settle();
    // Ten seconds let timers and fading tips run out before anything is counted.
    step(10);
    step();
    const { listenerCount: events } = EventCenter.instance;
    left.push({ ...engine.count(), events, screen: screen.listenerCount, host: host.listenerCount });
  }
  // Visits two to five must each count the same as the first. A single listener left over per
  // visit would show as a growing number.
  expect(left.slice(1)).toEqual(left.slice(1).map(() => left[0]));
});

test('a player whom an advertisement brought to the mini game is known again', async () => {
  host.platform.miniGame = 'bytedance';
  page.miniGameHost = {
    app: 'bytedance',
    launchOptions: () => ({}),
    systemInfo: () => ({}),
    keepScreenOn: () => {},
    login: (done: (codes: object) => void) => done({ code: 'a', anonymousCode: 'clicked' }),
  } as unknown as MiniGameHost;
  // Keeps the report from being sent and records it, so that its time can be compared.
  const reported = vi.spyOn(PlatformManager, 'sendActionNode').mockReturnValue();
  Object.assign(PlatformManager, { extra2: 'ad-7==', extra3: undefined });
  await arrive('clicked', 'gowu');
  const first = PlatformManager.extra3;
  expect(reported.mock.calls).toEqual([['zoneActive', { time: first }]]);
  expect([the('alertYear').active, the('yinsiNode').active]).toEqual([false, false]);

  // The second visit brings no click of its own. Both values must come back as they were, with the
  // time of the first visit and not a new one.
  Object.assign(PlatformManager, { extra2: '', extra3: undefined });
  await arrive('clicked', 'gowu');
  await until(() => PlatformManager.extra2);
  expect([PlatformManager.extra2, PlatformManager.extra3]).toEqual(['ad-7==', first]);
});

test('who is quicker than the host logs in once, and keeps the server of his choice', async () => {
  host.platform.miniGame = 'bytedance';
  // The host's logins are collected here and answered when the test chooses, after the player has
  // already picked a server.
  const logins: (() => void)[] = [];
  page.miniGameHost = {
    login: (done: (codes: object) => void) => logins.push(() => done({ code: 'hasty', anonymousCode: '' })),
  } as unknown as MiniGameHost;
  const asked = vi.spyOn(host, 'http');
  await arrive('hasty', 'gowu');
  // No server is known yet and gowu asks for no agreement, so this press starts a second login at
  // the host.
  await press('btnEnter');
  await press('lastServer');
  click(part(the('svrList2'), 'content').children[0]!);
  await answered();
  for (const login of logins) login();
  await answered();
  expect(logins).toHaveLength(2);
  // Both host logins are answered, yet the gateway may be asked to log in just once.
  expect(asked.mock.calls.filter(([{ url }]) => url.includes('/login.htm'))).toHaveLength(1);
  // The login's answer comes after the choice and must not replace it.
  expect(told('lastServer')).toContain('53服 新芽');
});

// `test.for` hands over each row as one tuple, hence the destructuring. The columns are the
// wording, what is in storage beforehand, and whether the game is entered without a press.
test.for<[string, Record<string, string>, boolean]>([
  ['comes for the first time', {}, true],
  ['comes back from the game', { loginCount: '5', autoEnter: 'true' }, true],
  ['comes for the second time', { loginCount: '1' }, false],
])('who %s in the game hall', async ([, stored, enters]) => {
  // The mere presence of this function, together with the platform, tells the view that it runs in
  // the hall.
  page.sendCData = vi.fn();
  for (const [key, value] of Object.entries(stored)) host.storage.set(key, value);
  await arrive('hall', 'vkr');
  if (enters) {
    await until(() => sceneName() === 'main');
    // The flag is used up by entering, or a later start would go straight in as well. In the first
    // case it was never stored, so the test does not ask for 'false'.
    expect(host.storage.get('autoEnter')).not.toBe('true');
    return;
  }
  await press('btnEnter');
  expect(told('alertNode')).toContain('请阅读并同意用户协议和隐私政策后登录');
  // Saying yes ticks the toggle and goes on into the game, so btnEnter is not pressed again.
  await press('btnOk');
  await until(() => sceneName() === 'main');
});
