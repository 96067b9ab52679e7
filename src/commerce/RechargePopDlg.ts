/*
 * Lets the player pay an order with vouchers or with money. `refresh` keeps the offer, and both
 * buttons read it. Vouchers are sent straight to the server and the window closes at once; money
 * goes through `RechargeManager.sendRechargeMsg`, and the window stays until `RECHARGE_SUCCESS`
 * names the same order.
 */
import { ITEM_ID } from '../data/const/items';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Label, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { SetManager } from '../settings/SetManager';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemConsume } from '../ui/ItemConsume';
import { MsgManager } from '../ui/messages/MsgManager';
import { isPaid, RechargeManager, type VoucherOffer } from './RechargeManager';

/** Milliseconds from one payment with vouchers to the next; game masters need not wait. */
const PAUSE = 10_000;
const LAST = 'lastItem2Recharge';

/** Vouchers or money? */
export class RechargePopDlg extends BaseDialog<VoucherOffer> {
  readonly #ui = this.refs({
    txt_desc: RichText,
    itemConsume: ItemConsume,
    'btn_ok/txt': Label,
    'btn_cancel/txt': Label,
  });
  #offer: VoucherOffer | null = null;

  override onLoad(): void {
    super.onLoad();
    // The event also tells of payments for other orders, so product and gift are compared first;
    // anything else leaves the window open.
    this.hear(EventType.RECHARGE_SUCCESS, (paid) => {
      const offer = this.#offer;
      if (offer && isPaid(paid, offer.recharge_id, offer.gift_id)) this.onClickCloseBtn();
    });
  }

  override refresh(offer: VoucherOffer): void {
    this.#offer = offer;
    const { txt_desc, itemConsume } = this.#ui;
    const name = ItemManager.getItemRichName(ITEM_ID.RMB_ITEM_ID);
    txt_desc.string = format(LanguageConst.show_prompt_recharge, name);
    itemConsume.init(ITEM_ID.RMB_ITEM_ID, offer.rmb);
    this.#ui['btn_ok/txt'].string = '使用点券';
    this.#ui['btn_cancel/txt'].string = `支付${offer.rmb}元`;
  }

  onRecharge(): void {
    const { recharge_id, gift_id, rechargeInfo } = this.#offer!;
    const now = SvrTimeUtils.clientTime;
    // The time is kept in `SetManager` and not in the window, so opening it again does not shorten
    // the wait. After a payment at 25,000 a press at 34,999 is refused and one at 35,000 passes.
    const isTooSoon = now - SetManager.getRuntimeConfig(LAST, 0) < PAUSE;
    if (isTooSoon && !(GlobalData.playerData.gm > 0)) {
      MsgManager.showError('e_public_8');
      return;
    }
    // The pause counts from the sending, whatever the server answers.
    SetManager.setRuntimeConfig(LAST, now);
    // The price is not sent: `rmb` serves the display, and the request names the product, the gift
    // (0 for none) and the activity.
    NetClient.sendMsg(MsgId.C2S_1844, {
      intValue: Number(recharge_id),
      intValue2: Number(gift_id ?? 0),
      strValue: rechargeInfo?.id ?? '',
      strValue2: rechargeInfo?.subid ?? '',
    });
    this.onClickCloseBtn();
  }

  /** It closes when that is paid. */
  onCancel(): void {
    const { recharge_id, gift_id, rechargeInfo } = this.#offer!;
    RechargeManager.sendRechargeMsg(recharge_id, gift_id, rechargeInfo);
  }
}
