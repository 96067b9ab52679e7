import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { ITEM_ID } from '../data/const/items';
import { NodeActionConst } from '../data/const/milestones';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { Singleton } from '../kit/Singleton';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import type { IntStrMsg, OpenRechargeResp } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { LayerManager } from '../ui/LayerManager';
import { couponFor } from './coupons';
import { askForNewLogin, asSold, handOver } from './payRoads';

export type RechargeRow = RowOf<'RechargeData'>;
/** The activity for which something is bought. */
interface RechargeInfo {
  readonly id?: string;
  readonly subid?: string;
}
/** What `RechargePopDlg` offers to pay with vouchers. */
export interface VoucherOffer {
  readonly recharge_id: number | string;
  readonly gift_id?: number | string;
  readonly rechargeInfo: RechargeInfo | null;
  /** In vouchers. */
  readonly rmb: number;
}

/** Rows of this client. */
const OURS = 2;
const HALL_LOGGED_OUT = -1;
/** `type` of a gift for the first recharge. */
const FIRST_GIFT = 4;

const rowOf = (id: number | string) => ConfigManager.getData(DataFileName.RechargeData, String(id));

/** Whether that was paid, of a gift (0 for none) also which one: packs of the same price share a product. */
export const isPaid = (
  { intValue, strValue }: IntStrMsg,
  product: number | string,
  gift: number | string = 0,
): boolean => strValue === String(product) && (!intValue || !Number(gift) || intValue === Number(gift));

/** The one road on which anything is sold for real money. */
export class RechargeManager extends Singleton {
  /** What was bought before; null until the server has told. */
  rechargeStatus: OpenRechargeResp['rechargeStatus'] | null = null;
  /** The last order that was taken to where it is paid: its row and the one of its price, and what was paid in all before. */
  #open: {
    readonly ids: readonly [string, string];
    readonly gift: number;
    readonly rmb: number;
    paidBefore: number;
  } | null = null;

  override _init(): void {
    this.init();
  }

  init(): void {
    this.destroy();
    const events = EventCenter.instance;
    events.on(MsgId.S2C_1822, this.dealRechargeOkMsg, this);
    events.on(MsgId.S2C_1823, this.dealMsg_1823, this);
  }
  override destroy(): void {
    EventCenter.instance.targetOff(this);
  }

  /** Asks what was bought before. */
  initGiftData(skip: boolean): void {
    if (!skip) NetClient.sendMsg(MsgId.C2S_1823);
  }

  /** The first purchase is rewarded by an activity. */
  checkFirstRecharge(): boolean {
    return false;
  }

  // ---- buying ----

  /** A gift, or a row of the price list. */
  static sendRechargeById(id: string, info: RechargeInfo | null = null): void {
    const product = RechargeManager.productOf(id);
    const gift = ConfigManager.getData(DataFileName.GiftData, id);
    if (product) RechargeManager.sendRecharge(product.id, gift ? id : undefined, info);
  }

  /** What `sendRechargeById` sells. */
  static productOf(id: number | string): RechargeRow | null {
    const gift = ConfigManager.getData(DataFileName.GiftData, String(id));
    return gift ? RechargeManager.getRechargeDataById(gift.goodId) : rowOf(id);
  }

  /** What it will cost; with a coupon less. */
  static getPrice(id: string): number | null {
    return RechargeManager.productOf(id)?.rmb ?? null;
  }

  static getRechargeDataById(goodId: number | string): RechargeRow | null {
    const rows = ConfigManager.getAllData(DataFileName.RechargeData) ?? [];
    return rows.find((row) => row.phoneType === OURS && String(row.goodId) === String(goodId)) ?? null;
  }

  /** Whoever has enough vouchers may pay with them. */
  static sendRecharge(id: number | string, giftId?: number | string, info: RechargeInfo | null = null): void {
    const row = rowOf(id);
    if (!row || ItemManager.getAllItemCountById(ITEM_ID.RMB_ITEM_ID) < row.rmb) {
      RechargeManager.sendRechargeMsg(id, giftId, info);
      return;
    }
    const rmb = row.rmb - (couponFor(id)?.off ?? 0);
    const offer: VoucherOffer = { recharge_id: id, gift_id: giftId, rechargeInfo: info, rmb };
    LayerManager.instance.showDlg(DialogName.RechargePopDlg, offer);
  }

  /** Orders it, and takes the order to where it is paid. A second press waits for the first one's answer. */
  static sendRechargeMsg(
    id: number | string,
    giftOrAmount?: number | string,
    info: RechargeInfo | null = null,
  ): void {
    const manager = RechargeManager.getInstance();
    const product = Number(id);
    const isHall = PlatformManager.isQQgame();
    const values = {
      intValue: product,
      intValue2: Number(giftOrAmount ?? 0),
      strValue: info?.id ?? '',
      strValue2: info?.subid ?? '',
      strValue3: isHall || PlatformManager.isQQzone() ? PlatformManager.pfKey : '',
    };
    NetClient.sendOnce(MsgId.C2S_1821, values, (reply, code) => {
      if (code === HALL_LOGGED_OUT && isHall) askForNewLogin();
      if (code !== 0 || !reply) return;
      const row = rowOf(product);
      const sold = row && asSold(row, giftOrAmount);
      const { rechargeRmb: paidBefore } = GlobalData.playerData;
      manager.#open = sold && {
        ids: [`${product}`, `${sold.id}`],
        gift: values.intValue2,
        rmb: sold.rmb,
        paidBefore,
      };
      handOver(reply.strValue, sold, giftOrAmount);
    });
  }

  // ---- what the server tells ----

  dealRechargeOkMsg(code: number, reply: IntStrMsg | null): void {
    if (code !== 0 || !reply) return;
    const gift = ConfigManager.getData(DataFileName.GiftData, String(reply.intValue));
    const open = this.#open;
    if (open?.ids.some((id) => isPaid(reply, id, open.gift))) this.#closePayWindows();
    // What was paid for another order says nothing about this one.
    else if (open) open.paidBefore = GlobalData.playerData.rechargeRmb;
    EventCenter.instance.emit(EventType.RECHARGE_SUCCESS, reply, gift?.type === FIRST_GIFT);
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

  /** The connection was lost for a while: with it perhaps the answer to an order, or the news that it is paid. */
  cameBack(): void {
    this.initGiftData(false);
    const open = this.#open;
    if (!open || GlobalData.playerData.rechargeRmb < open.paidBefore + Math.round(open.rmb * 100)) return;
    this.dealRechargeOkMsg(0, { intValue: open.gift, strValue: open.ids[0] });
  }

  /** Nobody shall pay a second time. */
  #closePayWindows(): void {
    this.#open = null;
    for (const name of [DialogName.RechargeWebDlg, DialogName.RechargeQrcodeDlg])
      LayerManager.instance.closeDlg(name);
  }
}
