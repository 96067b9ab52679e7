import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { ITEM_ID } from '../data/const/items';
import { NodeActionConst } from '../data/const/milestones';
import { host } from '../engine';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { Singleton } from '../kit/Singleton';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { MsgId } from '../net/MsgId';
import { NetClient } from '../net/NetClient';
import type { IntIdMsg, OpenRechargeResp } from '../net/proto/messages';
import { edition } from '../platform/edition';
import { NativeManager } from '../platform/NativeManager';
import { PLATFORM } from '../platform/PLATFORM';
import { PlatformManager } from '../platform/PlatformManager';
import type { Product } from '../platform/pay';
import { LayerManager } from '../ui/LayerManager';
import { PopManager } from '../ui/pop/PopManager';

type RechargeRow = RowOf<'RechargeData'> & Product;
/** The activity for which something is bought. */
export interface RechargeInfo {
  readonly id?: string;
  readonly subid?: string;
}

/** Rows of this client. */
const OURS = 2;
/** The player says how many yuan. */
const ANY_AMOUNT = 99900;
const HALL_LOGGED_OUT = -1;
/** Cheaper while the player holds the coupon. */
const coupons: Readonly<Record<number, string>> = {
  2216: ITEM_ID.FirstRecharge_YHJ,
  2218: ITEM_ID.WangZhe_YHJ,
};

const rowOf = (id: number | string) =>
  ConfigManager.getData(DataFileName.RechargeData, String(id)) as RechargeRow | null;

/** What is paid for a gift or a row of the price list. */
function productOf(id: string): RechargeRow | null {
  const gift = ConfigManager.getData(DataFileName.GiftData, id);
  return gift ? RechargeManager.getRechargeDataById(gift.goodId) : rowOf(id);
}

/** The one road on which anything is sold for real money. */
export class RechargeManager extends Singleton {
  rechargeStatus: OpenRechargeResp['rechargeStatus'] | null = null;

  override _init(): void {
    const events = EventCenter.instance;
    events.on(MsgId.S2C_1822, this.dealRechargeOkMsg, this);
    events.on(MsgId.S2C_1823, this.dealMsg_1823, this);
  }
  override destroy(): void {
    EventCenter.instance.targetOff(this);
  }

  initGiftData(skip: boolean): void {
    if (!skip) NetClient.sendMsg(1823);
  }

  /** A gift, or a row of the price list. */
  static sendRechargeById(id: string, info: RechargeInfo | null = null): void {
    const product = productOf(id);
    const isGift = ConfigManager.getData(DataFileName.GiftData, id) !== null;
    if (product) RechargeManager.sendRechargeMsg(product.id, isGift ? id : undefined, info);
  }

  /** What it will cost. */
  static getPrice(id: string): number | null {
    return productOf(id)?.rmb ?? null;
  }

  static getRechargeDataById(goodId: number | string): RechargeRow | null {
    const rows = ConfigManager.getAllData(DataFileName.RechargeData) ?? [];
    const found = rows.find((row) => row.phoneType === OURS && String(row.goodId) === String(goodId));
    return (found as RechargeRow | undefined) ?? null;
  }

  /** Orders it, and takes the order to where it is paid. */
  static sendRechargeMsg(
    id: number | string,
    giftOrAmount?: number | string,
    info: RechargeInfo | null = null,
  ): void {
    const isHall = PlatformManager.isQQgame();
    const values = {
      intValue: Number(id),
      intValue2: Number(giftOrAmount ?? 0),
      strValue: info?.id ?? '',
      strValue2: info?.subid ?? '',
      strValue3: isHall || PlatformManager.isQQzone() ? PlatformManager.pfKey : '',
    };
    NetClient.sendMsgCallBack(1821, values, (reply, code) => {
      if (code === HALL_LOGGED_OUT && isHall) askForNewLogin();
      else if (code === 0 && reply) hand(reply.strValue, Number(id), giftOrAmount);
    });
  }

  dealRechargeOkMsg(code: number, reply: IntIdMsg | null): void {
    if (code !== 0 || !reply) return;
    EventCenter.instance.emit(EventType.RECHARGE_SUCCESS, reply);
    const row = rowOf(reply.strValue);
    if (!row) return;
    const data = { money: Math.round(row.rmb * 100), time: SvrTimeUtils.svrCurTime };
    PlatformManager.sendActionNode(NodeActionConst.Pay_Suc, data);
  }

  dealMsg_1823(code: number, reply: OpenRechargeResp | null): void {
    if (code !== 0) return;
    this.rechargeStatus = reply?.rechargeStatus ?? [];
    EventCenter.instance.emit(EventType.RECHARGE_INFO_REFRESH);
  }
}

function askForNewLogin(): void {
  PopManager.showTopPopupView(
    '您的大厅登录已断开，请退出后重新登录游戏再进行充值！',
    () => host.call('sendCData', 'close', 2),
    () => {},
    { okStr: '退出登录', cancelStr: '继续游戏' },
  );
}

function hand(text: string, id: number, giftOrAmount: number | string | undefined): void {
  if (PlatformManager.isQQgame()) {
    payInHall(text);
    return;
  }
  if (PlatformManager.isQQzone()) {
    host.call('buyInQzone', text, () => host.alert('购买成功!'));
    return;
  }
  const whole = PlatformManager.pid === PLATFORM.swjoy;
  const [orderId = '', sign = '', third = ''] = whole ? [text] : text.split(',');
  const product = cheaper(rowOf(id));
  if (!product) return;
  if (host.platform.system === 'ios' && PlatformManager.pid === PLATFORM.gowu) {
    const text = '暂时不支持该功能，若有问题可以点击右上角联系客服';
    PopManager.showPop(text, null, null, { btnNum: 1, okStr: '我知道了' });
  } else if (host.platform.native) {
    const price = id === ANY_AMOUNT ? product.rmb * Number(giftOrAmount) : product.rmb;
    NativeManager.pay(text, orderId, product, price, product.money || product.gold || 1);
  } else PlatformManager.doPay(orderId, sign, giftOrAmount, product, third, LayerManager.showDlgById);
}

/** The order keeps its row; only what the portal is told changes. */
function cheaper(row: RechargeRow | null): RechargeRow | null {
  const coupon = row?.id1 && coupons[Number(row.id)];
  return coupon && rooms.items.getAllItemCountById(coupon) > 0 ? (rowOf(row.id1) ?? row) : row;
}

function payInHall(goodstokenurl: string): void {
  const order = {
    sandbox: 0,
    action: 'buy',
    appid: edition.hallAppId,
    goodstokenurl,
    openid: PlatformManager.accountId,
    openkey: PlatformManager.token,
  };
  const param = encodeURIComponent(JSON.stringify(order));
  host.call('sendCData', 'send', JSON.stringify({ cmd: 'pay', param }));
}
