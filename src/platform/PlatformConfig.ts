import { edition, type Operator } from './edition';
import type { PLATFORM } from './PLATFORM';

/** Addresses of a platform. `PlatformManager.parseUrl` fills what stands in braces. */
export interface PfUrlInfo {
  loginUrl?: string;
  svrUrl?: string;
  /** The number of the server follows. */
  svrStatusUrl?: string;
  /** The number of the server follows. */
  saveSvrUrl?: string;
  noticeUrl?: string;
  saveClientUrl?: string;
  hotConfigUrl?: string;
  payCallbackUrl?: string;
  payCallbackUrlIOS?: string;
  /** The portal's own page for real names. */
  fcmUrl?: string;
}

const hotConfigPath = '/sc-api/gameclient/getGameverisonBypid?pid={pid}';

const webLogin = '&accountid={account}&via=0&devicetype=0&deviceid=0&flag=0&os=window&gameid=0';
const byteDanceLogin =
  '&code={code}&accountid={account}&via=0&devicetype=0&deviceid=0&flag=0&os=window&ver={ver}&gameid=0';
const publisherLogin =
  '&accountid={account}&via=0&devicetype=0&deviceid=0&flag={flag}&ver={ver}&os=window&gameid=0';

/** Platforms whose players log in at the operator's gateway: usual ports of gateway and service, end of the login. */
const served = {
  vkr: [9001, 9002, webLogin],
  vkzn: [9001, 9002, webLogin],
  gowu: [9010, 9011, byteDanceLogin],
  xmh5: [7777, 1100, publisherLogin],
  xmxcx: [7777, 1100, publisherLogin],
  rjquick: [9001, 9002, '&accountid={account}'],
  rjzk: [9001, 9002, '&accountid={account}'],
} as const;

export class PlatformConfig {
  /** By platform id; made when it is first asked for. */
  static platformUrlInfo: ReadonlyMap<string, PfUrlInfo> | null = null;

  static getPfUrlInfo(pid: string): PfUrlInfo | undefined {
    PlatformConfig.platformUrlInfo ??= new Map(Object.entries(allAddresses()));
    return PlatformConfig.platformUrlInfo.get(pid);
  }

  static operatorOf(pid: PLATFORM): Operator {
    return edition.operators[pid] ?? edition.operator;
  }

  /** For apps whose platform has none of its own. */
  static getDefaultHotConfigUrl(): string {
    return withPort(edition.operator.service, 9002) + hotConfigPath;
  }
}

function allAddresses(): Partial<Record<PLATFORM, PfUrlInfo>> {
  const { driving, liebao, huya, yy } = edition.portals;
  return {
    vkr: gatewayAddresses('vkr'),
    vkzn: gatewayAddresses('vkzn'),
    gowu: gatewayAddresses('gowu'),
    xmh5: gatewayAddresses('xmh5'),
    xmxcx: gatewayAddresses('xmxcx'),
    rjquick: gatewayAddresses('rjquick'),
    rjzk: gatewayAddresses('rjzk'),
    driving: { fcmUrl: `${driving}/game/fcm/?openType=opener` },
    liebao: { fcmUrl: `${liebao}/game/fcm/?openType=opener` },
    huya: { fcmUrl: `${huya}/game/fcm/?openType=opener` },
    yy: { fcmUrl: `${yy}/user/index.do` },
  };
}

function gatewayAddresses(pid: keyof typeof served): PfUrlInfo {
  const operator = PlatformConfig.operatorOf(pid);
  const [gatewayPort, servicePort, login] = served[pid];
  const gateway = `${withPort(operator.gateway, gatewayPort)}/gateway`;
  const service = withPort(operator.service, servicePort);
  const addresses: PfUrlInfo = {
    loginUrl: `${gateway}/{pid}/login.htm?pid={pid}&time={time}&token={token}${login}`,
    svrUrl: `${gateway}/common/openServerList.htm?pid={pid}&accountid={account}`,
    svrStatusUrl: `${gateway}/common/queryServerInfo.htm?pid={pid}&accountid={account}&index=`,
    saveSvrUrl: `${gateway}/server/updateServer.htm?pid={pid}&accountid={account}&serverids=`,
    noticeUrl: `${service}/sc-api/gameclient/getNoticeInfo?pid={pid}`,
  };
  if (pid === 'gowu') addresses.saveClientUrl = `${gateway}/server/saveOrUpdate.htm?key={key}&val={par}`;
  if (pid === 'rjquick' || pid === 'rjzk') {
    addresses.hotConfigUrl = service + hotConfigPath;
    addresses.payCallbackUrl = '';
    addresses.payCallbackUrlIOS = `${gateway}/rjquick/recharge.htm`;
  }
  return addresses;
}

/** Adds the port to a bare "https://host". */
const withPort = (base: string, port: number) =>
  /^https?:\/\/[^/:]+$/.test(base) ? `${base}:${port}` : base;
