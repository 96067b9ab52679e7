/** The road into the game and back, with a real server, in one process. */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Refusal } from '../../sandbox/Refusal';
import { Role } from '../../sandbox/world';
import { download, until as wait } from '../../tests/network';
import { goOnline, type Online } from '../../tests/online';
import { gameRelogin } from '../data/GameUtils.session';
import { GlobalData } from '../data/player/GlobalData';
import { assets, engine, host, loadScene, sceneRoot, screen } from '../engine';
import { startHeadless, step } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { type EventKey, EventType } from '../kit/EventType';
import { TimeManager } from '../kit/TimeManager';
import { edition } from '../platform/edition';
import { PlatformManager } from '../platform/PlatformManager';
import { page } from '../platform/page';
import '../prefabs';
import { MsgId } from '../net/proto/MsgId';
import { LayerManager } from '../ui/LayerManager';
import { ZoneServer } from './zone/ZoneServer';

let online: Online;
/** The ids of all requests. */
let sent: number[];
/**
 * The platform's flags before any test sets one; they are copied back before each test.
 */
const nowhere = { ...host.platform };

beforeAll(async () => {
  online = await goOnline();
  // Looks up `sent` at each request, so tests may replace the list.
  online.onSend = (id) => sent.push(id);
  // Both addresses lead to the local server.
  edition.operator = { gateway: online.url, service: online.url };
});
afterAll(() => online.close());

beforeEach(() => {
  startHeadless({ files: download });
  Object.assign(host.platform, nowhere);
  sent = [];
});

const until = (condition: () => unknown) => wait(condition, step);

/** Frames go by until the event comes. */
async function next(event: EventKey): Promise<void> {
  // Hears only what is emitted from now on, so it must be called before the frame in which the
  // event comes.
  const came = vi.fn();
  EventCenter.instance.once(event, came);
  await until(() => came.mock.calls.length);
}

function playAs(name: string): void {
  const account = online.game.account(name);
  // Accounts outlive a test, so a role is made only at the first use of a name.
  if (!account.roles.length) account.roles.push(new Role(name, 0, 1));
  PlatformManager.accountId = name;
}

/**
 * What could pile up from one game to the next, as plain numbers that can be compared.
 */
const alive = () => ({
  ...engine.count(),
  timers: TimeManager.count,
  listeners: EventCenter.instance.listenerCount + screen.listenerCount + host.listenerCount,
  connections: online.game.sessions.size,
});

test('mini games: five players in a row leave nothing behind', async () => {
  host.platform.miniGame = 'wechat';
  let player = '';
  page.Jhweapp = {
    init: () => {},
    // Reads `player` when it is called, so each round of the loop logs in as another one.
    login: (answered) => answered({ code: 1, juhe_user_id: player }),
    push_role_create: () => {},
    push_role_login: () => {},
    push_role_level: () => {},
  };
  edition.contents.xmxcx = `${online.url}/subres/`;

  const left: ReturnType<typeof alive>[] = [];
  for (player of ['甲', '乙', '丙', '丁', '戊']) {
    playAs(player);
    sent = [];
    // The first player comes by the loading of the app, each later one by leaving the game of the
    // player before.
    if (!left.length) loadScene('preloading');
    else gameRelogin();
    const choice = () => sceneRoot.children[0]?.getComponent(ZoneServer);
    // Also waits until the server has dropped the old session, which would otherwise still be
    // counted.
    await until(() => choice()?.curSelectedSvr && online.game.sessions.size === 0);
    left.push(alive());

    choice()!._enterGame();
    await next(EventType.SERVER_INIT_OVER);
    expect(GlobalData.selfName).toBe(player);
    expect(LayerManager.instance.getDialogByName('MainUI')).not.toBeNull();
    // Each once, and the managers' first requests in their order.
    const order: number[] = [
      MsgId.C2S_1,
      MsgId.C2S_2,
      MsgId.C2S_2206,
      MsgId.S2C_1085,
      MsgId.C2S_1119,
      MsgId.C2S_1832,
      MsgId.C2S_9,
      MsgId.C2S_10,
      MsgId.C2S_295,
      MsgId.C2S_553,
      MsgId.C2S_318,
    ];
    // Filtering keeps duplicates, so a request sent twice fails here just as one out of order
    // does.
    expect(sent.filter((id) => order.includes(id))).toEqual(order);
    step(5);
  }
  // The first choice also shows the notice, and the second is the first after a game.
  for (const later of left.slice(2)) expect(later).toEqual(left[1]);
});

/**
 * Gives back a function, so that the table below can name the refusal without setting it up yet.
 * It holds for one request; the next is answered normally.
 */
const refuse = (id: 1 | 2, code: number) => () => {
  vi.spyOn(online.game.replies as Required<typeof online.game.replies>, id).mockImplementationOnce(() => {
    throw new Refusal(code);
  });
};

/** No answer; meanwhile the time goes by that the player would wait. */
function silence(id: 1 | 2): void {
  const replies = online.game.replies as Required<typeof online.game.replies>;
  vi.spyOn(replies, id).mockImplementationOnce(() => {
    // Runs after the reply has returned nothing, so the client's clock moves on while it is really
    // waiting.
    setTimeout(() => step(31));
  });
}

// Each row sets up its failure just before the scene loads and names the one text the player must
// see.
test.for<[what: string, break_: () => void, told: string]>([
  ['there is no server', () => (PlatformManager.ip = '127.0.0.1:9'), '链接服务器失败'],
  ['the account is unknown', refuse(MsgId.C2S_1, -4), '登录验证失败，请重新登录'],
  ['the client is too old', refuse(MsgId.C2S_1, -8), '以便更好的游戏体验，您需要更新到最新版本'],
  ['the login is refused', refuse(MsgId.C2S_1, -1), '登录失败'],
  ['the server stays silent', () => silence(MsgId.C2S_1), '链接服务器失败'],
  ['the role never comes', () => silence(MsgId.C2S_2), '链接服务器失败'],
  ['the role cannot be loaded', refuse(MsgId.C2S_2, -1), '登录失败'],
  [
    'the line breaks',
    () => void next(EventType.LOGIN_CHECK_RESP).then(() => online.session().kill()),
    '链接服务器失败',
  ],
])('in a page, when %s, the player is told and the page loads anew', async ([, sabotage, told]) => {
  vi.spyOn(console, 'error').mockReturnValue();
  host.platform.browser = true;
  const alert = vi.spyOn(host, 'alert').mockReturnValue();
  const reload = vi.spyOn(host, 'reload').mockReturnValue();
  // Spying again on a method already spied on gives the same spy, with the calls of the row
  // before.
  alert.mockClear();
  reload.mockClear();
  // One of the rows replaces the address, so it is put back at the end.
  const { ip } = PlatformManager;
  playAs('己');
  sabotage();
  loadScene('main');
  await until(() => reload.mock.calls.length);
  // Exactly one alert: a failure that is reported by two ways at once fails here.
  expect(alert.mock.calls).toEqual([[told]]);
  PlatformManager.ip = ip;
});

test('a frozen account is told on the loading screen', async () => {
  playAs('己');
  // The code -4 means something else here than for the first request, where it stands for an
  // unknown account.
  refuse(MsgId.C2S_2, -4)();
  loadScene('main');
  await next(EventType.LOGIN_INIT_RESP);
  expect(LayerManager.instance.node.parent!.getChild('loading/txFreeze')!.activeInTree).toBe(true);
});

test('a newcomer creates his character before the files of the world come', async () => {
  // The spy only records; the files are really loaded.
  const load = vi.spyOn(assets, 'load');
  const isAsked = () => load.mock.calls.some(([path]) => path.includes('/MainUI'));
  const atOpening: boolean[] = [];
  // Notes, at the moment the first window opens, whether the main interface has been asked for
  // yet.
  EventCenter.instance.once(EventType.OPEN_DIALOG, () => atOpening.push(isAsked()));
  // Set directly instead of by `playAs`, which would give the account a role.
  PlatformManager.accountId = 'newcomer';
  loadScene('main');
  await until(isAsked);
  // An empty list would mean that no window had opened before the main interface was asked for.
  expect(atOpening).toEqual([false]);
  load.mockRestore();
});

test('what does not come at the first try is waited for', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  PlatformManager.bunderVer = '';
  const lost = new Set<string>();
  // True only the first time a matching path is seen: the attempt is lost and remembered, and the
  // second one goes through.
  const lose = (path: string) => /MainUI|config\./.test(path) && !lost.has(path) && !!lost.add(path);
  // The query is cut off, so a retry with another one still counts as the same file.
  startHeadless({ files: async (url) => (lose(url.split('?')[0]!) ? null : download(url)) });
  // Bound before the spy is set, or the call below would end in the spy again.
  const load = assets.load.bind(assets);
  vi.spyOn(assets, 'load').mockImplementation((path, type, done) => {
    // The failure is reported later, not within the call that asked for the file.
    if (lose(path)) setTimeout(() => done(new Error('lost'), null));
    else load(path, type, done);
  });
  playAs('庚');
  loadScene('main');
  await next(EventType.SERVER_INIT_OVER);
  // Proves that three different paths were really lost on the way, so the game did not simply
  // start without trouble.
  expect(lost.size).toBe(3);
  vi.mocked(assets.load).mockRestore();
});

test('without a content server the loading screen comes out from under the cover, with its way back', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const call = vi.spyOn(host, 'call');
  // Everything from the content server is missing, while all other files still come.
  startHeadless({ files: async (url) => (url.includes('/subres/') ? null : download(url)) });
  loadScene('main');
  const refresh = () => sceneRoot.getChild('Canvas/loading/txtRefresh');
  await until(() => refresh()?.parent?.activeInTree);
  // The second tap on the login's button lands there.
  expect(refresh()!.active).toBe(false);
  await until(() => refresh()!.active);
  // From here on only calls made after the way back has appeared are counted.
  call.mockClear();
  step(6);
  expect(call).toHaveBeenCalledWith('hidePreLoading');
});
