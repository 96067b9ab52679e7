/** The start of the client: who sent the player here, with which account, and which scene comes first. */
import { engine, host } from '../engine';
import { MyLog } from '../kit/MyLog';
import { edition } from './edition';
import { PLATFORM } from './PLATFORM';
import { PlatformManager } from './PlatformManager';
import { page } from './page';
import { isWebAddress } from './webAddress';

/** Played by touch on every device. */
export const touchPlatforms: ReadonlySet<string> = new Set([PLATFORM.minitest, PLATFORM.xmh5]);

/** The player logs in at the operator's gateway and chooses a server; all other portals name it at the launch. */
const serverChoice: ReadonlySet<string> = new Set([
  PLATFORM.vkr,
  PLATFORM.vkzn,
  PLATFORM.xmh5,
  PLATFORM.xmxcx,
]);

type TextMember = {
  [Name in keyof typeof PlatformManager]: (typeof PlatformManager)[Name] extends string ? Name : never;
}[keyof typeof PlatformManager];

const into = (member: TextMember) => (value: string) => {
  PlatformManager[member] = value;
};

const launchKeys: ReadonlyMap<string, (value: string) => void> = new Map(
  Object.entries({
    pid: into('pid'),
    accid: into('accountId'),
    openid: into('accountId'),
    juhe_userid: into('accountId'),
    serid: into('serverId'),
    sid: into('platformSvrId'),
    token: into('token'),
    openkey: into('token'),
    juhe_token: into('token'),
    pfkey: into('pfKey'),
    // The portals say 1 and 2 when they do not review.
    review: (value) => (PlatformManager.platformReview = Number(value) !== 1),
    type: (value) => (PlatformManager.platformReview = Number(value) !== 2),
    fcm: (value) => (PlatformManager.isAdult = Number(value)),
    ip: into('ip'),
    seraddress: into('ip'),
    v: into('testVer'),
    test: (value) => (PlatformManager.isDebug = value === '1'),
    mobile: (value) => (PlatformManager.isMobileGame = value === '1'),
    client: into('client'),
    dataver: into('bunderVer'),
    cdn: setContentServer,
    extra: into('extra1'),
    callback_info: into('extra1'),
    userid: into('extra1'),
    serverid: into('extra1'),
    loaditems: into('extra2'),
    channel_userid: into('channelUserId'),
  } satisfies Record<string, (value: string) => void>),
);

let read = false;

export function initByUrl(): void {
  if (read) return;
  read = true;
  readLaunch(page.locationUrl ?? host.platform.address);
}

export function readLaunch(address: string): void {
  if (/^http:\/\/192\.168\.\d+\.\d+([:/?#]|$)/.test(host.platform.address)) PlatformManager.isDebug = true;
  readKeys(address);
  chooseEdition();

  const { pid, accountId } = PlatformManager;
  if (pid === PLATFORM.swjoy) {
    PlatformManager.getSwVip();
    if (accountId && accountId === edition.diagnosticAccount) PlatformManager.isWtfTest = true;
  }
  PlatformManager.initPFInfo();
}

/** Values stay as they came, encoded or not: the portals compare and sign them that way. */
function readKeys(address: string): void {
  const query = address.split('#')[0]!.split('?')[1] ?? '';
  const found: string[] = [];
  for (const pair of query.split('&')) {
    const [key, value] = pair.split('=');
    const take = launchKeys.get(key!);
    if (!take || value === undefined) continue;
    take(value);
    found.push(key!);
  }
  // Only the names: the values open accounts.
  MyLog.log('launch keys:', found.join(' '));
}

function setContentServer(address: string): void {
  if (!isWebAddress(address)) {
    MyLog.error('the launch address names a content server that is none');
    return;
  }
  const base = address === '' || address.endsWith('/') ? address : `${address}/`;
  PlatformManager.cdnUrl = base === '' || base.endsWith('subres/') ? base : `${base}subres/`;
}

function chooseEdition(): void {
  const { miniGame } = host.platform;
  if (PlatformManager.pid === 'tenvar') {
    PlatformManager.isMobileGame = true;
    PlatformManager.isTenvarGame = true;
  } else if (miniGame === 'bytedance') initByteDance();
  else if (miniGame === 'wechat') initWeChatGame();
  else if (host.platform.mobile || touchPlatforms.has(PlatformManager.pid) || PlatformManager.isTenvarGame) {
    PlatformManager.isMobileGame = true;
  }
}

export function initByteDance(): void {
  PlatformManager.pid = PLATFORM.gowu;
  PlatformManager.isMobileGame = true;
  PlatformManager.cdnUrl = edition.contents.gowu;
  engine.frameRate = 50;

  const app = page.miniGameHost;
  if (!app) return;
  page.options = app.launchOptions();
  page.systemInfo = app.systemInfo();
  PlatformManager.extra2 = page.options.query?.clickid ?? PlatformManager.extra2;
  app.keepScreenOn((kept) => MyLog.log('the screen stays on:', kept));
}

export function initWeChatGame(): void {
  const sdk = page.Jhweapp;
  if (!sdk) return;
  PlatformManager.pid = PLATFORM.xmxcx;
  PlatformManager.isMobileGame = true;
  PlatformManager.cdnUrl = edition.contents.xmxcx;
  sdk.init({
    platform: 'weixin',
    ...edition.aggregator,
    version: page.version,
    appVersion: '1.0.0',
    is_track: true,
    force: false,
  });
}

/** Where a web page or a mini game goes once the launch address is read. */
export function firstScene(): 'loginTest' | 'zoneServer' | 'main' {
  const { miniGame, native } = host.platform;
  if (PlatformManager.isLocal() && miniGame !== 'wechat') return 'loginTest';
  if (native || miniGame === 'bytedance' || serverChoice.has(PlatformManager.pid)) return 'zoneServer';
  return 'main';
}

let loginsAsked = 0;
let loginsAnswered = 0;

/**
 * The login that comes before the gateway's. `done` is not called when the host refuses it. Whoever asks again before
 * the answer gets only one: a second would open another session for a player who is on his way.
 */
export function hostLogin(done: () => void): void {
  const mine = ++loginsAsked;
  const take = (account: Partial<typeof PlatformManager>) => {
    if (mine <= loginsAnswered) return;
    loginsAnswered = loginsAsked;
    Object.assign(PlatformManager, account);
    done();
  };
  if (host.platform.miniGame === 'bytedance') {
    page.miniGameHost?.login((codes) => codes && take({ token: codes.code, code: codes.anonymousCode }));
  } else if (PlatformManager.pid === PLATFORM.xmxcx && page.Jhweapp) {
    page.Jhweapp.login(({ code, juhe_token, juhe_user_id, channel_uid }) => {
      if (code === 1) {
        take({
          token: juhe_token ?? '',
          accountId: juhe_user_id ?? '',
          channelUserId: channel_uid ?? '',
        });
      } else take({ token: '', accountId: '', channelUserId: '', platformReview: false });
    });
  } else done();
}
