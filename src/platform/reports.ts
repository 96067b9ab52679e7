/** What the platforms hear from us: how far a player has come. Nothing is tried twice, and the player sees none of it. */
import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { NodeActionConst } from '../data/const/milestones';
import { GlobalData } from '../data/player/GlobalData';
import { attempt, host } from '../engine';
import { DateUtils } from '../kit/DateUtils';
import { MyLog } from '../kit/MyLog';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { HttpUtils } from '../net/HttpUtils';
import { edition } from './edition';
import { PLATFORM } from './PLATFORM';
import { PlatformConfig } from './PlatformConfig';
import { PlatformManager } from './PlatformManager';
import { page, type RoleReports } from './page';
import { escapeAddress, isWebAddress } from './webAddress';

/** Server time in ms; a payment in fen. */
export interface ReportData {
  time: number;
  money?: number;
}

const { CreateRole, EnterGameSuc, LevelChange, Pay_Suc, zoneActive } = NodeActionConst;

/**
 * In a native app the shell gets the milestone and nothing below runs. Elsewhere up to four
 * receivers are told in turn: the page around the game, the publisher, the advertiser and the
 * portal.
 */
export function sendActionNode(milestone: string, data?: ReportData): void {
  MyLog.log('milestone', milestone);
  if (host.platform.native) {
    PlatformManager.NativeCommitUserInfoFun?.(milestone, data);
    return;
  }
  const { pid } = PlatformManager;
  if (pid === PLATFORM.iqiyi) tellPortalPage(milestone);
  if (pid === PLATFORM.xmh5 || pid === PLATFORM.xmxcx) {
    const sdk = pid === PLATFORM.xmh5 ? page.XueMaoGameSdk : page.Jhweapp;
    // On xmh5 a page without its SDK ends the whole report here, so the portal is not told either.
    // On xmxcx a missing SDK skips only the publisher.
    if (GlobalData.selfId === '' || (!sdk && pid === PLATFORM.xmh5)) return;
    // Foreign code must not stop the game.
    if (sdk) attempt(() => tellPublisher(sdk, milestone), 'a report to the publisher');
  }
  // Milestones sent without data never reach the advertiser, because its report needs the time.
  if (host.platform.miniGame === 'bytedance' && data) tellAdvertiser(milestone, data);
  attempt(() => tellPortal(milestone), 'a report to the portal');
}

function tellPortalPage(milestone: string): void {
  const msg = milestone === CreateRole ? 'role' : milestone === EnterGameSuc ? 'start' : null;
  if (msg) host.postToParent({ type: 'dataCount', msg });
}

/**
 * The role is built inside the caller's `attempt`, so a failure while reading the player's data is
 * caught as well. Milestones other than these three are not passed on.
 */
function tellPublisher(sdk: RoleReports, milestone: string): void {
  const role = PlatformManager.pid === PLATFORM.xmh5 ? pageRole(milestone) : miniGameRole(milestone);
  const answered = (reply: unknown) => MyLog.log('the publisher answers', reply);
  if (milestone === CreateRole) sdk.push_role_create(role, answered);
  else if (milestone === EnterGameSuc) sdk.push_role_login(role, answered);
  else if (milestone === LevelChange) sdk.push_role_level(role, answered);
}

/**
 * Read afresh for each report, so level and score are those of the moment of sending.
 */
function commonRole() {
  const player = GlobalData.playerData;
  return {
    role_id: player.id,
    role_name: player.origanlName,
    role_level: player.level,
    server_id: player.serverId,
    score: player.zhanli,
    role_create_time: SvrTimeUtils.getSvrTimeSecond(),
  };
}

function pageRole(milestone: string): object {
  // For other milestones this is `false`, and spreading `false` adds no field.
  const vip = milestone === EnterGameSuc && { vip_level: GlobalData.playerData.vipLevel };
  return { ...commonRole(), server_name: PlatformManager.serverName, ...vip };
}

function miniGameRole(milestone: string): object {
  const { vipLevel, zsLevel, level } = GlobalData.playerData;
  // The field is left out when the role is created. Later, level 70 still gives 0 and level 71
  // gives 1.
  const newcomer = milestone !== CreateRole && { is_finish_newcomer: level > 70 ? 1 : 0 };
  return {
    ...commonRole(),
    server_name: `${PlatformManager.serverIndex}服`,
    vip_level: vipLevel,
    reborn_level: zsLevel,
    ...newcomer,
  };
}

/** Players who came by an advertisement count for it during their first eight days. */
function tellAdvertiser(milestone: string, { time, money }: ReportData): void {
  const { extra2: click, extra3: firstLogin } = PlatformManager;
  if (!click || !firstLogin || (milestone !== zoneActive && milestone !== Pay_Suc)) return;
  // Counts full spans of 24 hours since the first login, not calendar days: 47 hours later is
  // still day 1. A first login that lies after `time` gives a negative day and is dropped below.
  const day = Math.floor((time - firstLogin) / DateUtils.ONE_DAY_MS);
  if (day < 0 || day >= 8) return;
  // A payment has the same event on each of the eight days. Otherwise day 0 gives `active`, day 1
  // `next_day_open`, and days 2 to 7 run past the array into the fallback, such as `retention_2d`.
  const event =
    milestone === Pay_Suc
      ? { event_type: 'active_pay', properties: { pay_amount: money } }
      : { event_type: ['active', 'next_day_open'][day] ?? `retention_${day}d` };
  HttpUtils.requestByPost(
    `${edition.conversions}/api/v2/conversion`,
    null,
    JSON.stringify({ ...event, context: { ad: { callback: click } }, timestamp: time }),
    { contentType: 'application/json' },
  );
}

function tellPortal(milestone: string): void {
  const { actionUrl } = PlatformManager.pfInfo;
  if (!actionUrl || !isWebAddress(actionUrl)) return;
  // The milestone is added after `parseUrl` has run, so it is never searched for placeholders.
  const address = PlatformManager.parseUrl(`${actionUrl}?pid={pid}&accId={account}&noteId=`) + milestone;
  // Values in the address may be encoded already; `escapeAddress` keeps an existing `%20` instead
  // of turning it into `%2520`.
  host.http({ method: 'GET', url: escapeAddress(address) }, ({ status, text }) => {
    if (status < 200 || status > 299) MyLog.error('action error', text);
  });
}

export function getSwVip(): void {
  const { accountId } = PlatformManager;
  const time = SvrTimeUtils.getSvrTime();
  // The time is read once, because the signed value and the one in the query must be the same. The
  // account is signed as it is and encoded only for the query.
  const sign = bytesToHex(md5(utf8ToBytes(`${accountId}|${time}|${edition.vipSignKey}`)));
  const { gateway } = PlatformConfig.operatorOf(PLATFORM.swjoy);
  const query = `guid=${encodeURIComponent(accountId)}&time=${time}&sign=${sign}`;
  HttpUtils.requestByGet(`${gateway}/gateway/swjoy/viplv.htm?${query}`, (ok, reply) => {
    // Either failure leaves the level known so far in place; a good reply without a numeric level
    // sets it to 0.
    if (!ok) MyLog.error('请求错误');
    else if (reply?.code !== 0) MyLog.error('no VIP level from the portal:', reply?.code);
    else PlatformManager.shunwangVipLv = Number(reply.vipLevel) || 0;
  });
}
