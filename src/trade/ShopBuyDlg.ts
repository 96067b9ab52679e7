/*
 * Shows one offer with its price and a count to choose, and asks the server for that many.
 * `refresh` has to come first: it keeps the wish and the offer found for it, from which the
 * stepper's callback works out the total and `onBuy` builds the request. An id that `ShopManager`
 * does not know closes the window again.
 */
import { greenIf } from '../data/const/colours';
import type { COST_MONEY_TYPE } from '../data/const/money';
import { GameUtils } from '../data/GameUtils';
import { mostOf, type Offer } from '../data/shopRows';
import { Button, isValid, Label, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { NetClient } from '../net/NetClient';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { NumberStepper } from '../ui/NumberStepper';
import { type Bought, ShopManager } from './ShopManager';

interface Wish {
  readonly shopId: string;
  readonly count?: number;
  /** It stays open after the purchase. */
  readonly notclosepanel?: boolean;
  readonly callBack?: Bought | null;
}

/** How many of an offer? */
export class ShopBuyDlg extends BaseDialog {
  readonly #ui = this.refs({
    cell: ItemCell,
    txtName: Label,
    money: [Sprite],
    txtPrice: Label,
    txtTotal: Label,
    NumberStepper,
    btnBuy: Button,
  });
  #wish: Wish = { shopId: '' };
  #offer: Offer | null = null;

  override onLoad(): void {
    super.onLoad();
    this.#ui.NumberStepper.resgiterCallBack(this.#onCount, this);
  }

  override refresh(params: string | Wish | null): void {
    // A string is a bare shop id. As `typeof null` is 'object' too, null lands in the first branch
    // and keeps the wish from before.
    this.#wish = typeof params === 'object' ? (params ?? this.#wish) : { shopId: params };
    const { shopId, count: wanted = 1 } = this.#wish;
    const offer = ShopManager.dataMap.get(shopId) ?? null;
    this.#offer = offer;
    if (!offer) {
      this.onClickCloseBtn();
      return;
    }
    const { itemId: id, itemCount, currPrice, moneyType, defaultCount } = offer;
    const { cell, txtName, money, txtPrice, NumberStepper: stepper } = this.#ui;
    const owned = GameUtils.getOwnerMoney(moneyType as COST_MONEY_TYPE);
    cell.init({ id, count: itemCount });
    txtName.string = ItemManager.getItemName(id);
    txtName.color = ItemManager.getItemColor(id);
    for (const icon of money) icon.frame = `common/${GameUtils.getMoneyImg(moneyType as COST_MONEY_TYPE)}`;
    txtPrice.string = currPrice;
    txtPrice.color = greenIf(owned >= currPrice);
    // A price of 0 would divide to Infinity or NaN, so `maxBuyCount` stands in. With 100 owned at
    // a price of 30, 3 are payable; if 5 were wished for, max(1, 5, 3) hands 5 to the stepper.
    const payable = currPrice > 0 ? Math.floor(owned / currPrice) : offer.maxBuyCount;
    stepper.init(Math.max(defaultCount || 1, wanted, payable));
    stepper.setText(wanted);
    this.#showTotal(wanted);
  }

  /** The first change brings down what was wished for to what can be had. */
  #onCount(count: number): void {
    const most = Math.min(count, mostOf(this.#offer!));
    if (most !== count) this.#ui.NumberStepper.setText(most);
    this.#showTotal(most);
  }

  #showTotal(count: number): void {
    this.#ui.txtTotal.string = this.#offer!.currPrice * count;
  }

  onBuy(): void {
    const { NumberStepper: stepper, btnBuy } = this.#ui;
    // The wish is held for the reply: if the window shows another one by then, the objects differ
    // and it stays open, while the callback of the old wish still runs.
    const wish = this.#wish;
    const request = { intValue: Math.max(stepper.value, 1), strValue: wish.shopId };
    // Whoever asked for it is told also when the window has been closed meanwhile.
    const bought: Bought = (reply) => {
      if (isValid(this) && wish === this.#wish && !wish.notclosepanel) this.onClickCloseBtn();
      wish.callBack?.(reply, 0);
    };
    NetClient.ask(MsgId.C2S_319, request, (reply) => bought(reply, 0), btnBuy);
  }
}
