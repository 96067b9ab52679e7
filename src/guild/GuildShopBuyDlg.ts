/*
 * Lets the player choose how many of one offer to buy and sends the order. The view hands over a
 * Wish whose price and limit are already worked out; refresh keeps it and fills the stepper and
 * labels from it. The stepper calls back to repaint the total, and the answer to the order closes
 * the window.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { greenIf } from '../data/const/colours';
import { GlobalData } from '../data/player/GlobalData';
import { Button, Label } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { NumberStepper } from '../ui/NumberStepper';
import type { GuildOffer } from './GuildShopView';

interface Wish {
  readonly data: GuildOffer;
  /** Of one, with the guild's discount. */
  readonly price: number;
  readonly canbuycount: number;
}

export class GuildShopBuyDlg extends BaseDialog<Wish> {
  readonly #ui = this.refs({
    cell: ItemCell,
    txtName: Label,
    txtPrice: Label,
    txtTotal: Label,
    stepper: NumberStepper,
    btnBuy: Button,
  });
  #wish: Wish | null = null;

  override onLoad(): void {
    super.onLoad();
    this.#ui.stepper.resgiterCallBack(this.#showPrice, this);
  }

  override refresh(wish: Wish | null): void {
    this.#wish = wish;
    if (!wish) {
      this.onClickCloseBtn();
      return;
    }
    const { cell, txtName, stepper } = this.#ui;
    const { itemId: id, count } = wish.data;
    cell.init({ id, count });
    txtName.string = ItemManager.getItemName(id);
    txtName.color = ItemManager.getItemColor(id);
    // Bounded by the limit and by what the share pays for: a share of 100 at a price of 38 gives
    // floor(2.63) = 2. The outer max leaves 1 for a player who cannot afford any.
    stepper.init(Math.max(1, Math.min(wish.canbuycount, Math.floor(this.#share / wish.price))));
    // After stepper.init, as the total is read from the stepper.
    this.#showPrice();
  }

  get #share(): number {
    return GlobalData.playerData.getNetNumber(NET_ATT.attr_family_gongxian);
  }
  get #total(): number {
    // A discount can leave fractions: 4.5 each for 3 makes 13.5, which becomes 14.
    return Math.round(this.#wish!.price * this.#ui.stepper.value);
  }

  #showPrice(): void {
    const { txtPrice, txtTotal } = this.#ui;
    const { price } = this.#wish!;
    txtPrice.string = price;
    txtPrice.color = greenIf(this.#share >= price);
    txtTotal.string = this.#total;
  }

  onBuyClick(): void {
    const { stepper, btnBuy } = this.#ui;
    const wish = this.#wish!;
    const request = {
      strValue: wish.data.itemId,
      intValue: Math.max(stepper.value, 1),
      intValue2: this.#total,
    };
    const bought = () => {
      // Another offer may have been opened before the answer came; that one stays.
      if (this.#wish === wish) this.onClickCloseBtn();
    };
    this.ask(MsgId.C2S_587, request, bought, btnBuy);
  }
}
