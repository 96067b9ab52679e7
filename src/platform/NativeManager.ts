/*
 * Carries messages between the game and the app that hosts it. Outwards, the static methods of
 * `NativeManager` all end in `sendEvent`, which passes an event name and a JSON text. Inwards,
 * `init` registers `hear`, which looks the event up in `hearers`; these store what was told in
 * `PlatformManager` or `NativeManager` and then change the scene or emit an event. `init` has to
 * run before anything can be heard.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { VOCATION_STR } from '../data/const/jobs';
import { NodeActionConst } from '../data/const/milestones';
import { enterScene } from '../data/GameUtils.session';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { attempt, host, input, KeyCode, sceneName } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { MyLog } from '../kit/MyLog';
import { PlatformManager } from './PlatformManager';
import { page } from './page';

/** What the game tells the app. */
export const NativeEventKey = {
  init: 'init',
  login: 'login',
  relogin: 'relogin',
  logout: 'logout',
  pay: 'pay',
  commitUserInfo: 'commitUserInfo',
  showExit: 'showExit',
  doExit: 'doExit',
  alert: 'alert',
  copyClipboard: 'copyClipboard',
} as const;

interface Product {
  readonly id: number | string;
  readonly desc?: string;
  readonly gold?: number | null;
}

/** Milestones that the app hears of, and their numbers there. */
const reported: Readonly<Record<string, string>> = {
  [NodeActionConst.CreateRole]: '3',
  [NodeActionConst.LevelChange]: '4',
  [NodeActionConst.EnterGameSuc]: '5',
};
const FIRST_SCENE = 'native-login';

/** The way to the host of an installed app. Web pages and mini games have none: there nothing happens. */
export class NativeManager {
  static inited = false;
  /** Degrees by which the device is turned. */
  static orientation = 270;

  static init(): void {
    NativeManager.inited = true;
    // Handed over without its class, so `commitUserInfo` must go on naming `NativeManager` instead
    // of using `this`.
    PlatformManager.NativeCommitUserInfoFun = NativeManager.commitUserInfo;
    page.appHost?.listen((event, text) => attempt(() => hear(event, text), `"${event}" of the app`));
    // In the world the back key leads out of windows first, and belongs to `KeyCodeManager`.
    input.on('keyup', (code: number) => {
      // The scene is looked up at each press, since this listener outlives the scenes.
      if (code === KeyCode.PhoneBack && sceneName() !== 'main') NativeManager.showExit();
    });
    // Comes last, so whatever the app tells in return finds its listener in place.
    NativeManager.sendEvent(NativeEventKey.init);
  }
  static login(): void {
    NativeManager.sendEvent(NativeEventKey.login);
  }
  static reLogin(): void {
    NativeManager.sendEvent(NativeEventKey.relogin);
  }
  /** With 1 the host answers by showing its own login. */
  static logout(isCB = 0): void {
    NativeManager.sendEvent(NativeEventKey.logout, { isCB });
  }
  static showExit(): void {
    NativeManager.sendEvent(NativeEventKey.showExit);
  }
  static doExit(): void {
    NativeManager.sendEvent(NativeEventKey.doExit);
  }
  static alert(msg: string, time = 2): void {
    if (msg) NativeManager.sendEvent(NativeEventKey.alert, { msg, time });
  }
  static copyClipboard(content: string): void {
    if (content) NativeManager.sendEvent(NativeEventKey.copyClipboard, { content });
  }

  /** Tells the app's portal how far the player has come. */
  static commitUserInfo(milestone: string): void {
    // Stands before the checks below, so milestones that are not reported show up here as well.
    if (host.platform.system === 'ios' && PlatformManager.isLocal())
      NativeManager.alert(`action  :${milestone}`);
    const subType = reported[milestone];
    // Without a number or a player there is nothing to report.
    if (!subType || !GlobalData.selfId) return;
    const player = GlobalData.playerData;
    // Job 0 gives `maxPAttack`, job 1 `maxMAttack`. Any other gives undefined, and
    // `JSON.stringify` then leaves `power` out of the record.
    const attack = [NET_ATT.maxPAttack, NET_ATT.maxMAttack][player.job];
    NativeManager.sendEvent(NativeEventKey.commitUserInfo, {
      ...role(),
      sex: player.gender,
      guildTitle: player.netData.getString(NET_ATT.net_guild_title),
      guildTitleName: guildTitle(),
      job: player.job,
      jobName: VOCATION_STR[player.job],
      power: attack && player.getNetNumber(attack),
      subType,
    });
  }

  static pay(
    _order: string,
    orderId: string,
    { id: productId, desc, gold }: Product,
    price: number,
    count: number,
    extra = '',
  ): void {
    // A product with `gold` of 60 is named by `common_gold`; with 0, null or no `gold` at all the
    // comparison is false, and `common_diamond` is taken.
    const { common_gold, common_diamond } = LanguageConst;
    // An empty `extra` is replaced by order and server, as in "o1,12"; a given one goes out
    // unchanged, without either.
    NativeManager.sendEvent(NativeEventKey.pay, {
      ...role(),
      Name: guildTitle(),
      orderId,
      productId,
      count,
      price,
      desc,
      callbackUrl: PlatformManager.getPayUrl(),
      goodsName1: Number(gold) > 0 ? common_gold : common_diamond,
      extra: extra || `${orderId},${PlatformManager.serverId}`,
    });
  }

  static sendEvent(event: string, record?: object): void {
    // The app gets a text in any case: an event without a record comes with an empty one.
    if (page.appHost) page.appHost.send(event, record ? JSON.stringify(record) : '');
    else MyLog.log('no app hears', event);
  }
}

/**
 * The part that reports and payments share, read afresh at each call because level, balance and
 * guild change during play.
 */
function role() {
  const player = GlobalData.playerData;
  const { netData } = player;
  return {
    zoneId: PlatformManager.serverId,
    zoneName: PlatformManager.serverName,
    roleName: player.realName,
    roleId: player.id,
    balance: player.allGold,
    vipLevel: player.vipLevel,
    roleLevel: player.level,
    guildName: netData.getString(NET_ATT.net_guild_name),
    guildId: netData.getString(NET_ATT.net_guild_id),
    roleCreateTime: player.roleCreateTime,
  };
}

/**
 * A number without a title gives an empty text, so the field stays in the JSON instead of
 * vanishing as undefined would.
 */
const guildTitle = () =>
  LanguageConst.hangHuiTitle[GlobalData.playerData.getNetNumber(NET_ATT.net_guild_title)] ?? '';

/** What the app tells; the texts hold tokens, so only their names are logged. */
function hear(event: string, text: string): void {
  MyLog.log('the app says', event);
  // Events without an entry in the table are passed over, so an app may tell more than the game
  // knows.
  hearers[event]?.(text);
}

const hearers: Readonly<Record<string, (text: string) => void>> = {
  onInit(text) {
    const told = read(text);
    // Leaves before anything is stored, so unreadable news keeps the former values.
    if (!told) return;
    PlatformManager.group = told.group ?? '';
    PlatformManager.pid = told.pid ?? '';
    // This flag and the next are only ever switched on here; a later `onInit` without them does
    // not take them back. A number 1 counts too, as `read` has made it "1", but true becomes
    // "true" and does not.
    if (told.isDebug === '1') PlatformManager.isDebug = true;
    if (told.tenvar === '1') PlatformManager.isTenvarGame = true;
    PlatformManager.initPFInfo();
    EventCenter.instance.emit(EventType.NATIVE_INIT);
    if (PlatformManager.isLocal()) enterScene('loginTest');
  },
  onLogin(text) {
    const told = read(text);
    if (!told) return;
    PlatformManager.accountId = told.account ?? '';
    PlatformManager.token = told.token ?? '';
    PlatformManager.channelUserId = told.channel ?? '';
    // Missing or null counts as 0.
    PlatformManager.isAdult = Number(told.isRealName ?? 0);
    enterScene('zoneServer');
  },
  onLogout() {
    // On the first scene the app is asked for its login directly; from elsewhere the game goes
    // back there.
    if (sceneName() === FIRST_SCENE) NativeManager.login();
    else enterScene(FIRST_SCENE);
  },
  onStatusBarOrientation(text) {
    const degrees = Number(text);
    // `Number('')` is 0, so without the first test an empty text would pass for a turn to 0
    // degrees.
    if (!text || Number.isNaN(degrees)) return;
    // Stored before the event, so listeners may read either the field or the value they are given.
    NativeManager.orientation = degrees;
    EventCenter.instance.emit(EventType.ORIENTATION_CHANGE, degrees);
  },
};

/** Some hosts write numbers where others write texts, or null for what they do not have. */
function read(text: string): Record<string, string | undefined> | null {
  try {
    const told: unknown = JSON.parse(text);
    // `typeof null` is "object", too, hence the first test; bare numbers and texts are valid JSON
    // but hold no fields.
    if (!told || typeof told !== 'object') return null;
    // Nulls are left out so that the callers' `??` finds undefined and takes its default;
    // `String(null)` would give the text "null".
    const given = Object.entries(told).filter(([, value]) => value !== null);
    return Object.fromEntries(given.map(([name, value]) => [name, String(value)]));
  } catch {
    MyLog.error('the app says what is no JSON');
    return null;
  }
}
