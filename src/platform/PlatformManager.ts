import { getRealName } from '../data/GameUtils.names';
import { host } from '../engine';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { edition } from './edition';
import * as launch from './launch';
import { PLATFORM } from './PLATFORM';
import { type PfUrlInfo, PlatformConfig } from './PlatformConfig';
import { type PfInfo, page } from './page';
import { doPay, platPayDlgSize } from './pay';
import * as realName from './realName';
import * as reports from './reports';
import { escapeValue } from './webAddress';

/**
 * Which publishing platform the client belongs to, and the account and the game server it plays with. Everything
 * that differs from one portal to the next asks here.
 */
export class PlatformManager {
  /** One of `PLATFORM`, "mmo" while nobody has said, or "tenvar" for the edition with its own layout. */
  static pid = 'mmo';
  /** What the app's host calls its group of platforms. */
  static group = '';
  static accountId = '';
  static token = '';
  /** A mini game's second login code. */
  static code = '';
  /** The portal's key for orders in the game hall and in Qzone. */
  static pfKey = '';
  static channelUserId = '';

  /** Address of the chosen game server. */
  static ip = '';
  static serverId = '';
  static serverIndex = 1;
  static serverName = '';
  /** The portal's own number for it. */
  static platformSvrId = '';

  static cdnUrl = edition.content;
  /** Version text below the server choice. */
  static testVer = '';
  /** Version of the tables, where it is known beforehand. */
  static bunderVer = '';
  /** Script version of an installed app. */
  static version = '';

  /** "0" for the portal's web page, above that its own box or hall. */
  static client = '0';
  /** Touch instead of mouse and keyboard. */
  static isMobileGame = false;
  /** The edition with its own layout. */
  static isTenvarGame = false;
  static isDebug = false;
  /** While the portal reviews the game, some things are hidden. */
  static platformReview = false;
  /** Shows every message that is sent or received in a host alert. */
  static isWtfTest = false;
  /** Real name: 0 not verified, 2 may not play now, anything else may. */
  static isAdult = 0;
  static shunwangVipLv = 0;

  /** What a portal wants back with payments. */
  static extra1 = '';
  /** Switches of a portal's items, or the click on an advertisement that brought the player. */
  static extra2 = '';
  /** When a player who came by an advertisement first logged in. */
  static extra3: number | undefined;

  static pfUrlInfo: PfUrlInfo | undefined;
  /** Takes the milestones in an installed app. */
  static NativeCommitUserInfoFun: ((milestone: string, data?: reports.ReportData) => void) | undefined;

  static ku25WeiDuanDownUrl = edition.ku25WeiDuanDownUrl;
  static yychaowangiftUrl = edition.yychaowangiftUrl;

  /** Reads the launch address; only the first call does. */
  static initByUrl(): void {
    launch.initByUrl();
  }

  static initNative(): void {
    if (host.platform.mobile) PlatformManager.isMobileGame = true;
  }

  static initPFInfo(): void {
    PlatformManager.pfUrlInfo = PlatformConfig.getPfUrlInfo(PlatformManager.pid);
  }

  /** Developer mode. */
  static isLocal(): boolean {
    if (PlatformManager.isQQgame()) return false;
    return PlatformManager.isDebug || (!host.platform.native && host.platform.debug);
  }

  /** The player came through a portal's own program. */
  static isMiniLogin(): boolean {
    return Number(PlatformManager.client) > 0;
  }

  static isQQgame(): boolean {
    return PlatformManager.pid === PLATFORM.vkr;
  }

  static isQQzone(): boolean {
    return PlatformManager.pid === PLATFORM.vkzn;
  }

  static isMiniGame(): boolean {
    return host.platform.miniGame !== '' || launch.touchPlatforms.has(PlatformManager.pid);
  }

  static isKavoRenGame(): boolean {
    return PlatformManager.isTenvarGame;
  }

  static getCdnUrl(): string {
    return PlatformManager.cdnUrl;
  }

  /** What the portal's page says about itself. */
  static get pfInfo(): PfInfo {
    return page.pf ?? {};
  }

  static getRealName(name: string | null | undefined): string {
    return getRealName(name);
  }

  /** Frame of the badge for a player's VIP level at the portal; empty for players of other portals. */
  static getPlatLogoName(pid: string, level: number): string {
    const own = pid === PlatformManager.pid && badgePlatforms.has(pid);
    return own && level > 0 ? `${pid}_icon_${level > 6 ? level : 1}` : '';
  }

  static setBanHaoInfo(label: { string: string }): void {
    const statement = edition.statements[PlatformManager.pid as PLATFORM] ?? edition.statement;
    label.string = statement.join(' \n');
  }

  /** Told after a gift or invitation code was accepted; no platform wants to know yet. */
  static sdkSubmitGiftCode(_code: string): void {}

  /** Fills the places in braces; those it does not know are the caller's. */
  static parseUrl(template: string | null | undefined): string {
    const { pid, accountId, platformSvrId, serverId, code, token, channelUserId } = PlatformManager;
    const ofPublisher = pid === PLATFORM.xmh5 || pid === PLATFORM.xmxcx;
    const values = new Map([
      ['{account}', accountId],
      ['{psvrId}', platformSvrId],
      ['{svrId}', serverId],
      ['{code}', code],
      ['{token}', token],
      ['{time}', ofPublisher ? channelUserId : String(SvrTimeUtils.getSvrTime())],
    ]);
    if (ofPublisher) values.set('{flag}', PlatformManager.platformReview ? '1' : '0');
    return (template ?? '').replace(/\{\w+\}/g, (place) => {
      if (place.toLowerCase() === '{pid}') return escapeValue(pid);
      const value = values.get(place);
      // Only the first place of a name is filled.
      values.delete(place);
      return value === undefined ? place : escapeValue(value);
    });
  }

  static getLoginUrl(): string {
    return PlatformManager.parseUrl(PlatformManager.pfUrlInfo?.loginUrl);
  }
  static getSvrUrl(): string {
    return PlatformManager.parseUrl(PlatformManager.pfUrlInfo?.svrUrl);
  }
  static getQuerySvrStatusUrl(): string {
    return PlatformManager.parseUrl(PlatformManager.pfUrlInfo?.svrStatusUrl);
  }
  static getSaveSvrUrl(): string {
    return PlatformManager.parseUrl(PlatformManager.pfUrlInfo?.saveSvrUrl);
  }
  static getNoticeUrl(): string {
    return PlatformManager.parseUrl(PlatformManager.pfUrlInfo?.noticeUrl);
  }
  static getSaveClientUrl(): string {
    return PlatformManager.parseUrl(PlatformManager.pfUrlInfo?.saveClientUrl);
  }

  static getHotConfigUrl(): string {
    const template = PlatformManager.pfUrlInfo?.hotConfigUrl ?? PlatformConfig.getDefaultHotConfigUrl();
    const ending = host.platform.system === 'ios' ? '_ios' : '';
    return template.replace('{pid}', () => escapeValue(PlatformManager.pid) + ending);
  }

  /** Where an app's host reports payments. */
  static getPayUrl(): string {
    const urls = PlatformManager.pfUrlInfo;
    return (host.platform.system === 'ios' ? urls?.payCallbackUrlIOS : urls?.payCallbackUrl) ?? '';
  }

  static readonly platPayDlgSize = platPayDlgSize;
  static readonly doPay = doPay;

  /** Tells the platform how far the player has come: a value of `NodeActionConst`. */
  static sendActionNode(milestone: string, data?: reports.ReportData): void {
    reports.sendActionNode(milestone, data);
  }

  /** Asks the swjoy portal for the player's VIP level there. */
  static getSwVip(): void {
    reports.getSwVip();
  }

  /** Gives the real-name state where the portal checks it, nothing elsewhere. */
  static checkRealName(callback: (isAdult?: number) => void): void {
    realName.checkRealName(callback);
  }

  static submitFatigueInfo(
    name: string,
    idCard: string,
    callback: (status?: number, message?: string) => void,
  ): void {
    realName.submitFatigueInfo(name, idCard, callback);
  }

  static getAgeTips(): string {
    return realName.ageTips;
  }
}

/** Portals with VIP levels of their own. */
const badgePlatforms: ReadonlySet<string> = new Set([
  PLATFORM.yy,
  PLATFORM.liebao,
  PLATFORM.huya,
  PLATFORM.vkzn,
]);
