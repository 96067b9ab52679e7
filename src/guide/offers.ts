/** Offers that come by themselves: after some time, at some levels, and when a window closes. */
import { ActiveManager } from '../activities/ActiveManager';
import { ITEM_ID } from '../data/const/items';
import { SYSOPEN_CONST } from '../data/const/systems';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { nextRank } from '../data/player/sponsors';
import { LanguageConst } from '../data/text/LanguageConst';
import { HBManager } from '../items/HBManager';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventProxy } from '../kit/EventProxy';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeManager } from '../kit/TimeManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import { MapManager } from '../play/MapManager';
import { LayerManager } from '../ui/LayerManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { PopManager } from '../ui/pop/PopManager';
import { GuideComp } from './GuideComp';

const HALF_HOUR = 1_800_000;
/** The coupon is spoken of when so many seconds of it are left. */
const REMINDERS = [9900, 8100, 6300, 4500, 2700, 900, 300];
/** Seconds until the double right is offered again, and until the portal's own offer comes. */
const DOUBLE_AGAIN = 100_000;
const PORTAL = 180;
/** Levels at which something begins. */
const INVESTING: readonly number[] = [135, 150, 200];
const OWN_CLIENT = 95;
const FIRST_RECHARGE = 71;
const INVESTMENT = 'hstouzi';

const me = () => GlobalData.playerData;
const isSponsor = () => nextRank() < 0;
const offer: LayerManager['showDlg'] = (...[name, params]: any[]) => {
  const windows = LayerManager.instance;
  windows.whenFree(() => windows.showDlg<string>(name, params));
};

let events: EventProxy | null = null;
const timers = { coupon: 0, doubleRight: 0, portal: 0 };
/** When the coupon was last offered, on the client's clock. */
let lastOffer = 0;

function remind(timer: keyof typeof timers, seconds: number, then: () => void): void {
  TimeManager.clearTimer(timers[timer]);
  timers[timer] = seconds > 0 ? TimeManager.doOnce(then, seconds) : 0;
}

export function startOffers(): void {
  stopOffers();
  events = EventProxy.create(null);
  events.addEvent(EventType.CLOSE_DIALOG, (name) => {
    if (name === DialogName.RecyleDlg) triggerRechargePop();
    if (name === DialogName.VipDlg) handlePlayerHunHuanChanged(false);
  });
  events.addEvent(EventType.ROLE_ATTR_LEVEL_CHANGE, handlePlayerLevelChanged);
  refreshRechargeBubble(true);
  refreshDoubleRecycleBubble(true);
  triggerRechargePop();
  handlePlayerHunHuanChanged(true);
  triggerPlatPop();
}

export function stopOffers(): void {
  events?.removeAllEventListeners();
  events = null;
  for (const timer of ['coupon', 'doubleRight', 'portal'] as const) remind(timer, 0, () => {});
}

// ---- after some time ----

/** A coupon is running out. */
function refreshRechargeBubble(atStart: boolean): void {
  const coupon = ItemManager.getItemInfoById(ITEM_ID.FirstRecharge_YHJ);
  const end = Number(coupon?.lastTime);
  const left = end ? Math.floor((end - SvrTimeUtils.getSvrTime()) / 1000) : 0;
  if (end && !atStart) offer(DialogName.GuideRechargePopDlg);
  const next = REMINDERS.find((seconds) => seconds < left);
  remind('coupon', next ? left - next : 0, () => refreshRechargeBubble(false));
}

/** For a while equipment can be sold back for twice as much. */
function refreshDoubleRecycleBubble(atStart: boolean): void {
  const left = HBManager.checkDoubleRight() ? 0 : HBManager.getHBDoubleRightLeftTime();
  const shows = !atStart || SvrTimeUtils.getOpenServerDay() === 2;
  if (left > 0 && shows) GuideComp.showGuide('redbagdoublebubble', 1000 * left);
  remind('doubleRight', left > 0 ? DOUBLE_AGAIN : 0, () => refreshDoubleRecycleBubble(false));
}

/** Some portals have an offer for who does not play in their own program. */
function triggerPlatPop(): void {
  const { pid } = PlatformManager;
  const client = Number(PlatformManager.client);
  const others: readonly string[] = [PLATFORM.huya, PLATFORM.liebao, PLATFORM.driving];
  const isMeant = pid === PLATFORM.yy ? client !== 2 : client === 0 && others.includes(pid);
  if (isMeant) remind('portal', PORTAL, () => offer(DialogName.PlatPopDlg));
}

// ---- when a window closes ----

/** In the first two days, to who has neither the coupon nor all it is for. */
function triggerRechargePop(): void {
  const isNew = SvrTimeUtils.getOpenServerDay() <= 2;
  if (!isNew || ItemManager.getAllItemCountById(ITEM_ID.FirstRecharge_YHJ) > 0 || isSponsor()) return;
  if (SvrTimeUtils.clientTime - lastOffer <= HALF_HOUR) return;
  lastOffer = SvrTimeUtils.clientTime;
  offer(DialogName.GuideRechargePopDlg);
}

/** What suits the player's soul ring: at the start only to sponsors, and when the VIP window has closed. */
export function handlePlayerHunHuanChanged(atStart: boolean): void {
  const plan = MapManager.getInstance().getShowXuanBingData();
  if (!plan || SvrTimeUtils.getOpenServerDay() > 7 || (atStart && !isSponsor())) return;
  const player = me();
  if (player.bfjh_popTime && SvrTimeUtils.svrCurTime - player.bfjh_popTime < HALF_HOUR) return;
  player.bfjh_popTime = SvrTimeUtils.svrCurTime;
  offer(DialogName.XuanBingPopDlg, plan);
}

// ---- at some levels ----

function handlePlayerLevelChanged(_before: number, level: number): void {
  if (SvrTimeUtils.getOpenServerDay() <= 2 && INVESTING.includes(level)) triggerTouZiActiveBubble();
  if (level === OWN_CLIENT) triggerWeiduanOpen();
  if (level === FIRST_RECHARGE && ActiveManager.instance.checkHaveFirstRecharge_new()) {
    GuideComp.showGuide('firstrechargebubble', HALF_HOUR);
    EventCenter.instance.emit(EventType.EVENT_FIRSTRECHARGE_TIME, HALF_HOUR);
  }
}

function triggerTouZiActiveBubble(): void {
  NetClient.ask(MsgId.C2S_1115, { strValue: INVESTMENT }, ({ touziStatus }) => {
    if (touziStatus !== 0) return;
    const look = () => LayerManager.instance.showDlg(DialogName.TouZiDlg, INVESTMENT);
    PopManager.showPop(LanguageConst.touzi_tuisong1, look, null, { btnNum: 1, okStr: '前往查看' });
  });
}

/** The portal's own program, to who does not play in it or has not had its reward. */
function triggerWeiduanOpen(): void {
  const isOffered =
    SysOpenManager.instance.isOpenById(SYSOPEN_CONST.WEIDUAN) && PlatformManager.pfInfo.boxdownload;
  const hasIt = PlatformManager.isMiniLogin() && me().weChatStatus === 1;
  if (isOffered && !hasIt) offer(DialogName.WeiduanDlg);
}
