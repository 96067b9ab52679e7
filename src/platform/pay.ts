/** Takes an order for real money to the portal's own way of paying. What was paid the game server tells. */
import { GlobalData } from '../data/player/GlobalData';
import { host } from '../engine';
import { MyLog } from '../kit/MyLog';
import { rooms } from '../kit/rooms';
import { HttpUtils } from '../net/HttpUtils';
import { edition } from './edition';
import { PLATFORM } from './PLATFORM';
import { PlatformManager } from './PlatformManager';
import { page } from './page';
import { escapeValue, isWebAddress } from './webAddress';

/**
 * `rmb` is passed on in yuan, except to ByteDance and qidian, whose orders hold fen. A missing
 * `name` becomes empty text in the page queries.
 */
export interface Product {
  readonly id: number | string;
  /** In yuan. */
  readonly rmb: number;
  readonly name?: string;
  readonly desc?: string;
}
type OpenWindow = (name: string, params: object) => void;

interface Order {
  /**
   * On swjoy this is no plain id but JSON text, which answerOf reads.
   */
  readonly id: string;
  readonly sign: string;
  readonly giftId: number | string | undefined;
  readonly product: Product;
  /** What some portals' orders hold besides. */
  readonly third: string;
  readonly open: OpenWindow;
}

/** Sizes of the pay pages, by platform; others are as large as the window's layout has them. */
export const platPayDlgSize: Readonly<Partial<Record<string, readonly [width: number, height: number]>>> = {
  wan360: [660, 430],
  ku25: [700, 580],
  eyss: [600, 480],
  game45: [662, 454],
  mirl37: [650, 380],
  firstgame: [640, 540],
  game4: [640, 480],
  driving: [344, 330],
  wan511: [600, 500],
  aiwan: [660, 428],
  fmang: [600, 400],
  yy: [344, 330],
  liebao: [344, 330],
  xindie: [632, 532],
  huya: [380, 336],
  xunwan: [344, 330],
  aotian: [660, 430],
  yqyqs: [720, 420],
  yaodou: [622, 402],
  uu360: [604, 484],
  jiuhou: [625, 410],
  u43: [630, 430],
  yx1912: [630, 430],
  kuaiwan: [500, 360],
};

/** The queries of the pay pages; `valuesOf` fills what stands in braces. */
const queries: Readonly<Partial<Record<string, string>>> = {
  wan360:
    'uid={account}&platform=wan&gkey=vkr&skey={server}&amount={price}&rid=1&pid=1&sign={sign}&exts_cp={ext}',
  ku25:
    'uid={account}&gid={game}&server_num={third}&money={price}&role_id={role}&role_name={name}&product_id={product}' +
    '&product_name={goods}&cp_order={order}&exts={ext}&sign={sign}',
  eyss:
    'gkey=vkr&server_id={third}&uid={account}&money={price}&product_name={goods}&ext={ext}&callback_info={extra}' +
    '&sign={sign}',
  game45:
    'uid={account}&sid={server}&money={price}&goods_id={product}&goods_name={goods}&role={name}&roleid={role}' +
    '&exts={ext}',
  mirl37:
    'account_id={account}&server_id={server}&money={price}&role_id={role}&zg_product_id={product}&extra={ext}',
  firstgame: 'gid={game}&uid={account}&sid={server}&money={price}&exts={ext}',
  game4:
    'account_id={account}&server_id={server}&money={price}&role_id={role}&product_id={product}&product_name={goods}' +
    '&sign={sign}&remarks={ext}',
  wan511: 'userId={account}&gameId={game}&serverId={server}&amt={price}&productId={product}&extra={ext}',
  aiwan:
    'gid={game}&sid={server}&uid={account}&money={price}&orderid={order}&ext={ext}&item_id={product}' +
    '&item_name={goods}&role_id={role}&role_name={name}',
  fmang:
    'uid={account}&g=vkr&sid={server}&other={order}&money={price}&ext={ext}&rid={role}&goods_name={goods}&sign={sign}',
  xindie: 'gid={game}&sid={server}&user_id={account}&amount={price}&exts={ext}',
  huya:
    'gkey={game}&skey={server}&rkey={role}&roleName={name}&itemName={goods}&account={account}&credit={credit}' +
    '&amount={price}&cparam={ext}&client={client}&rechargeType=default&rechargeStyle=kr',
  xunwan:
    'game_id={game}&game_code=vkr&server_num={server}&game_role_id={role}&game_role_name={name}&money={price}' +
    '&product_id={product}&product_name={goods}&uid={account}&extra={ext}&rechargeType=default&rechargeStyle=kr',
  kuaiwan: 'uid={account}&sid={server}&money={price}&product_id={product}&role_id={role}&ext={ext}',
  aotian:
    'uid={account}&game_id={game}&sid={server}&money={price}&product_id={product}&role_id={role}&time={third}' +
    '&sign={sign}&extra={ext}',
  yqyqs:
    'pid={pid}&sid={server}&uid={account}&exts={ext}&price={price}&goodsinfo={goods}&time={third}&sign={sign}',
  yaodou:
    'serverid={extra}&gameid={game}&uid={account}&sid={own}&money={price}&product_id={product}&product_name={goods}' +
    '&game_role_id={role}&game_role_name={name}&unixtime={third}&sign={sign}&ext={ext}',
  uu360:
    'uid={account}&sid={server}&money={price}&product_id={product}&product_name={goods}&role_id={role}' +
    '&role_level={level}&extra={ext}',
  jiuhou:
    'uid={account}&gid={game}&sid={server}&money={price}&ordername={goods}&roleid={role}&itemid={product}' +
    '&other_info={ext}&is_three_ends=2&sign={sign}',
  u43: 'gid={game}&uid={account}&sid={server}&money={price}&item_id={product}&role_id={role}&exts={ext}',
  yx1912: 'gid={game}&uid={account}&sid={server}&money={price}&item_id={product}&role_id={role}&exts={ext}',
  driving:
    'gkey=QDVKR&skey={mark}&rkey={role}&roleName={shown}&itemName={goods}&account={account}&credit={credit}' +
    '&client={client}&amount={price}&cparam={ext}&rechargeType=default',
  liebao:
    'gkey=LBVKR&skey={mark}&rkey={role}&roleName={shown}&itemName={goods}&account={account}&credit={credit}' +
    '&amount={price}&cparam={ext}&rechargeType=default',
  yy:
    'amount={price}&cparam={ext}&gameId=VKR&itemName={goods}&roleName={shown}&serverId={mark}&userid={account}' +
    '&roleId={role}',
};

/** Portals whose own program opens the page in the system's browser; in the page it opens in our window. */
const boxes: Readonly<Partial<Record<string, { inPage: string; inBox: string }>>> = {
  driving: { inPage: '&rechargeStyle=kr', inBox: '' },
  liebao: { inPage: '', inBox: '&rechargeStyle=kr' },
  yy: { inPage: '&dialogType=default&dialogStyle=kr', inBox: '' },
};

/**
 * Packs the order and picks one road for it. The ByteDance host comes first, whatever the pid;
 * then a road of the platform's own; payOnPage takes the rest. The caller gets no result: a
 * failure ends in a log line and a message to the player.
 */
export function doPay(
  id: string,
  sign: string,
  giftId: number | string | undefined,
  product: Product,
  third: string,
  open: OpenWindow,
): void {
  const order: Order = { id, sign, giftId, product, third, open };
  const { pid } = PlatformManager;
  const pay = host.platform.miniGame === 'bytedance' ? payInByteDance : (roads[pid] ?? payOnPage);
  // Only an exact false counts as failure. A road that ends without a value has done its part, so
  // a new one must return false explicitly or the player is told nothing.
  if (pay(order) !== false) return;
  MyLog.error('an order cannot be paid', pid);
  rooms.messages.showPop('支付页面无法打开，请稍后再试', () => {}, null, { btnNum: 1 });
}

/** False when it cannot be paid. */
type Road = (order: Order) => boolean | void;

/**
 * Fills the platform's query and puts it behind the portal's pay address. The checks that give up
 * with false all come before anything opens, so a refused order leaves no window behind.
 */
function payOnPage(order: Order): boolean | void {
  const { pid, client } = PlatformManager;
  const query = queries[pid];
  // The platform has no way to pay: nothing to tell.
  if (!query) return;
  const payUrl = page.pf?.payUrl;
  const values = valuesOf(order);
  if (!payUrl) {
    MyLog.log('pf info is null');
    return false;
  }
  // An empty credit passes, null does not. Platforms whose query has no {credit} are not stopped
  // by an extra1 that is no JSON.
  if (query.includes('{credit}') && values.credit === null) return false;

  const box = boxes[pid];
  const isBox = client === '2';
  // Portals listed in boxes must have said which client this is: 2 is their own program, 0 and 1
  // get our window. Any other value is refused. The other portals skip this check.
  if (box && !['0', '1', '2'].includes(client)) return false;
  // Such portals may have two addresses: for the system's browser, and for our window.
  const [first, second = first] = box ? payUrl.split('@') : [payUrl];
  const more = box ? (isBox ? box.inBox : box.inPage) : '';
  const special = pid === PLATFORM.yy && order.product.rmb === 6 && String(order.product.id) === '2223';
  // A function supplies each value, so a $& in one is not taken as a replacement pattern, and text
  // once filled in is not searched again. With rmb 6, amount={price} becomes amount=6; a name that
  // valuesOf lacks becomes empty.
  const filled = (query + more + (special ? '&amountId=14' : '')).replace(/\{(\w+)\}/g, (_place, name) =>
    String(values[name as keyof typeof values] ?? ''),
  );
  // With a payUrl of a@b, client 2 gets a and the others b; with a single address both are the
  // same. For portals not in boxes payUrl is not split here.
  const address = `${PlatformManager.parseUrl(box && isBox ? first : second)}?${filled}`;
  if (!isWebAddress(address)) return false;
  if (box && isBox) HttpUtils.openWebUrl(address);
  else order.open('RechargeWebDlg', { url: address, giftId: order.giftId, productId: order.product.id });
}

/** Launch values stay as they came; names and texts are encoded whole, so that none can add to the query. */
function valuesOf({ id, sign, product, third }: Order) {
  const player = GlobalData.playerData;
  const { accountId, platformSvrId, pid, client, extra1 } = PlatformManager;
  // These keys are the names the queries use in braces. Renaming one here alone leaves its place
  // in the address empty and raises no error.
  return {
    account: escapeValue(accountId),
    server: escapeValue(platformSvrId),
    mark: `s${escapeValue(platformSvrId)}`,
    price: product.rmb,
    role: encodeURIComponent(player.id),
    name: encodeURIComponent(player.origanlName),
    shown: encodeURIComponent(PlatformManager.getRealName(player.origanlName)),
    level: player.level,
    own: encodeURIComponent(player.serverId),
    ext: encodeURIComponent(`${id}_${player.serverId}`),
    order: encodeURIComponent(id),
    sign: encodeURIComponent(sign),
    third: encodeURIComponent(third),
    product: encodeURIComponent(product.id),
    goods: encodeURIComponent(product.name ?? ''),
    extra: escapeValue(extra1),
    credit: credit(extra1),
    game: gameId(),
    pid: escapeValue(pid),
    client: escapeValue(client),
  };
}

/**
 * An edition without an id for the platform gives empty text, which the Number calls for baidu and
 * mirl3 turn into 0.
 */
const gameId = (): string => edition.gameIds[PlatformManager.pid as PLATFORM] ?? '';

/** What the portal wants back with an order; null when it sent what cannot be read. */
function credit(extra: string): string | null {
  try {
    // Decoding comes before parsing because extra1 is still percent-encoded; the result is encoded
    // again for the query. {"credit":"c&amount=1"} gives c%26amount%3D1, and an object without
    // credit gives empty text.
    return encodeURIComponent(JSON.parse(decodeURIComponent(extra)).credit ?? '');
  } catch {
    // Reached by a broken percent sequence as well as by text that is no JSON. payOnPage refuses
    // the order on null if its query asks for credit.
    return null;
  }
}

/**
 * Pays through the host instead of a page. doPay comes here by host and not by pid, so no entry in
 * queries or roads is needed.
 */
function payInByteDance({ id, product }: Order): boolean | void {
  const app = page.miniGameHost;
  // The method is optional in MiniGameHost; without it, false brings up doPay's message.
  if (!app?.requestGamePayment) return false;
  const order = {
    mode: 'game',
    env: 0,
    currencyType: 'CNY',
    plateform: 'android',
    buyQuantity: fen(product),
    zoneId: PlatformManager.platformSvrId,
    customId: id,
    extraInfo: `${id},${PlatformManager.serverId}`,
  };
  // Nothing is returned, whatever the host answers, so doPay takes handing the order over as
  // success.
  app.requestGamePayment(order, answered);
}

/**
 * Rounds because yuan with decimals are not exact in binary: 0.29 * 100 is 28.999999999999996 and
 * has to become 29.
 */
const fen = ({ rmb }: Product) => Math.round(rmb * 100);
const answered = () => MyLog.log('the host has answered a payment');
/**
 * The same text as {ext} in the queries, but unencoded: order A1 on server s1 gives A1_s1.
 */
const ext = (id: string) => `${id}_${GlobalData.playerData.serverId}`;

/** Pages around ours that open a window of their own, and publishers' programs. */
const roads: Readonly<Record<string, Road>> = {
  [PLATFORM.iqiyi]({ id, product }) {
    const { platformSvrId } = PlatformManager;
    const values = {
      game_id: gameId(),
      user_id: GlobalData.playerData.id,
      server_id: platformSvrId,
      money: product.rmb,
      extra_param: ext(id),
      cp_order_id: id,
    };
    const payparam = Object.entries(values).map(([key, value]) => `${key}=${value}`);
    host.postToParent({ payorder: 'pay', payparam: payparam.join('&') });
  },
  // Posts an object rather than a query string, with the price in fen: rmb 6 becomes 600.
  [PLATFORM.qidian]({ id, product }) {
    const data = {
      serverId: PlatformManager.platformSvrId,
      cpOrderId: id,
      money: fen(product),
      goodName: product.name,
    };
    host.postToParent({ yw_yy_action: 'pay', data });
  },
  // activeAccount holds yuan, unlike qidian's money. The order id travels inside cpExtra alone.
  [PLATFORM.baidu]({ id, product }) {
    const data = {
      gameId: Number(gameId()),
      cpServerId: PlatformManager.platformSvrId,
      activeAccount: product.rmb,
      roleId: GlobalData.playerData.id,
      cpExtra: ext(id),
    };
    host.postToParent({ token: edition.baiduToken, action: 'popwindow', data });
  },
  // Texts are encoded one by one before posting, while ids, ext and sign go as they are. The
  // player's id is in roleid; userid carries extra1 from the launch and openid the account.
  [PLATFORM.mirl3]({ id, sign, product }) {
    const player = GlobalData.playerData;
    const { extra1, platformSvrId, accountId } = PlatformManager;
    host.postToParent({
      userid: extra1,
      gid: Number(gameId()),
      sid: platformSvrId,
      money: product.rmb,
      gamename: encodeURIComponent('青岳纪'),
      cp_trade_no: ext(id),
      openid: accountId,
      method: 'pay',
      item: encodeURIComponent(product.name ?? ''),
      gamerate: 100,
      ybcn: encodeURIComponent('灵符'),
      roleid: player.id,
      rolename: encodeURIComponent(player.origanlName),
      sign,
    });
  },
  // Reads the order id as JSON and needs code to be exactly 0. Text that cannot be read gives no
  // code, so it ends in false too and no window opens.
  [PLATFORM.swjoy]({ id, giftId, product, open }) {
    const { code, qrcode, payUrl } = answerOf(id);
    if (code !== 0) {
      MyLog.log('返回错误了');
      return false;
    }
    open('RechargeQrcodeDlg', { qrcode, payUrl, giftId, product });
  },
  [PLATFORM.xmh5]({ id, sign, product }) {
    const sdk = page.XueMaoGameSdk;
    if (!sdk?.pay) return false;
    const player = GlobalData.playerData;
    const order = {
      juhe_userid: PlatformManager.accountId,
      amount: product.rmb,
      game_pay_sn: id,
      product_id: product.id,
      product_name: product.name,
      serverid: player.serverId,
      playerid: player.id,
      playername: player.origanlName,
      level: player.level,
      sign,
      ext: ext(id),
    };
    sdk.pay(order, answered);
  },
  // Unlike the order for xmh5, this one has no sign. server_id comes from the player's data,
  // server_name from PlatformManager.serverId with 服 added.
  [PLATFORM.xmxcx]({ id, product }) {
    const sdk = page.Jhweapp;
    if (!sdk?.pay) return false;
    const player = GlobalData.playerData;
    const order = {
      amount: product.rmb,
      game_pay_sn: id,
      product_id: product.id,
      product_name: product.name,
      product_num: 1,
      product_desc: product.desc,
      server_id: player.serverId,
      server_name: `${PlatformManager.serverId}服`,
      player_id: player.id,
      player_name: player.origanlName,
      player_level: player.level,
      ext: ext(id),
    };
    sdk.pay(order, answered);
  },
};

/** The portal's answer is the order itself. */
function answerOf(text: string): { code?: number; qrcode?: string; payUrl?: string } {
  try {
    // The fields sit under response: {"response":{"code":0}} gives code 0. Without that member the
    // result is an empty object, which the swjoy road refuses.
    return JSON.parse(text).response ?? {};
  } catch {
    return {};
  }
}
