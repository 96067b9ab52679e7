/*
 * Shows one lot, either to bid for or to buy at once, and passes the player's decision to
 * AuctionManager. The trade kept by refresh is what onOk acts on later, so refresh has to run
 * before the button is pressed. A bid closes the window as soon as it is sent, while a purchase
 * leaves it open until the answer comes.
 */
import { Button, EditBox, isValid, Label, Node, Sprite } from '../engine';
import type { PMInfo } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { MsgManager } from '../ui/messages/MsgManager';
import { PopManager } from '../ui/pop/PopManager';
import { AuctionManager } from './AuctionManager';
import { moneyFrame, showPrice, showThing, TradeType } from './LotRow';

interface Trade {
  /** First to bid, second to buy at once. */
  readonly type: number;
  readonly data: PMInfo;
}

const TOO_MUCH = '当前竞价超过一口价，是否直接以一口价购买？';

/** A bid for a lot, or its purchase at once. */
export class AuctionBuyDlg extends BaseDialog<Trade> {
  readonly #ui = this.refs({
    txtTitle: Label,
    cell: ItemCell,
    txtName: Label,
    money: [Sprite],
    bidBox: Node,
    txtBid: Label,
    editBid: EditBox,
    buyBox: Node,
    txtTotal: Label,
    btnOk: Button,
  });
  #trade: Trade | null = null;

  override refresh(trade: Trade): void {
    this.#trade = trade;
    const { type, data: lot } = trade;
    const { txtTitle, money, bidBox, txtBid, editBid, buyBox, txtTotal } = this.#ui;
    showThing(this.#ui, lot);
    for (const icon of money) icon.frame = moneyFrame(lot.sellType);
    bidBox.active = type === TradeType.first;
    buyBox.active = !bidBox.active;
    txtTitle.string = bidBox.active ? '竞拍' : '购买';
    showPrice(txtBid, lot.jingpaijia, lot.sellType);
    // One above the price shown: a lot at 160000 proposes 160001, which the player may overwrite.
    editBid.string = lot.jingpaijia + 1;
    showPrice(txtTotal, lot.buyNew, lot.sellType);
  }

  onOk(): void {
    const { type, data: lot } = this.#trade!;
    // Text that is no number becomes NaN, fails the comparison with buyNew and is refused by the
    // whole number check. With a buyNew of 320000, a bid of 320000 already leads to the question
    // about buying at once.
    const bid = Number(this.#ui.editBid.string);
    if (type === TradeType.second) this.#buy(lot);
    else if (bid >= lot.buyNew) PopManager.showPop(TOO_MUCH, () => this.#buy(lot));
    else if (!(Number.isInteger(bid) && bid > 0)) MsgManager.showErrorText('请输入竞拍价');
    else {
      AuctionManager.sendJingpai(bid, lot);
      this.onClickCloseBtn();
    }
  }

  #buy(lot: PMInfo): void {
    // Runs after a refusal as well as after a success, so the window closes either way.
    const answered = () => {
      // It may show another lot by now.
      if (isValid(this) && this.#trade?.data === lot) this.onClickCloseBtn();
    };
    AuctionManager.sendBuy(lot, answered, this.#ui.btnOk);
  }
}
