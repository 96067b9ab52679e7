/*
 * Offers an item of the bag with a first bid and a price for buying at once, or takes a lot off
 * the shelf. The type of the trade decides in refresh which controls are visible, and onSell and
 * onTake rely on that when they cast the data. The chosen currency governs the lowest price, the
 * icons and the starting values of both fields. Either action closes the window once its request
 * is handed over, without waiting for an answer.
 */
import { EditBox, Label, Node, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import type { ItemMsg, PMInfo } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { MsgManager } from '../ui/messages/MsgManager';
import { NumberStepper } from '../ui/NumberStepper';
import { Tab } from '../ui/Tab';
import { AuctionManager, SaleType } from './AuctionManager';
import { moneyFrame, showThing, TradeType } from './LotRow';

/** First to offer an item of the bag, second to take a lot back. */
type Trade = { readonly type: 1; readonly data: ItemMsg } | { readonly type: 2; readonly data: PMInfo };

/** The lowest first bid. */
const minMoney = 10_000;
const minGold = 2;

/** Puts something of the bag up for auction, or takes it back. */
export class AuctionShangjiaDlg extends BaseDialog<Trade> {
  readonly #ui = this.refs({
    txtTitle: Label,
    cell: ItemCell,
    txtName: Label,
    sellBox: Node,
    NumberStepper,
    currency: Tab,
    money: [Sprite],
    editBid: EditBox,
    editNow: EditBox,
    takeBox: Node,
    txtCount: Label,
    btnSell: Node,
    btnTake: Node,
  });
  #trade: Trade | null = null;
  #currency: SaleType = SaleType.money;

  override onLoad(): void {
    super.onLoad();
    this.#ui.currency.bindSelectHandler((tab) => this.#choose(tab === 0 ? SaleType.money : SaleType.gold));
  }

  get #least(): number {
    return this.#currency === SaleType.money ? minMoney : minGold;
  }

  override refresh(trade: Trade): void {
    this.#trade = trade;
    const { txtTitle, cell, txtName, sellBox, takeBox, btnSell, btnTake, txtCount } = this.#ui;
    const isOffer = trade.type === TradeType.first;
    txtTitle.string = isOffer ? '上架' : '下架';
    sellBox.active = isOffer;
    btnSell.active = isOffer;
    takeBox.active = !isOffer;
    btnTake.active = !isOffer;
    if (trade.type === TradeType.second) {
      showThing(this.#ui, trade.data);
      txtCount.string = trade.data.count;
      // Besides skipping the selling controls, this return narrows the type: below it the data is
      // an ItemMsg.
      return;
    }
    const item = trade.data;
    cell.init(item);
    txtName.string = ItemManager.getItemName(item.id);
    txtName.color = ItemManager.getItemColor(item.id);
    this.#ui.NumberStepper.init(item.count);
    this.#ui.currency.selectIndex = 0;
    // Resets currency, prices and icons directly, so that nothing depends on the tab calling its
    // handler when the index is set.
    this.#choose(SaleType.money);
  }

  #choose(currency: SaleType): void {
    // Must come first, because #least reads it: gold fills both fields with 2, money with 10000.
    this.#currency = currency;
    const { editBid, editNow, money } = this.#ui;
    editBid.string = this.#least;
    editNow.string = this.#least;
    for (const icon of money) icon.frame = moneyFrame(currency);
  }

  /**
   * Empty text becomes 0 and other text NaN, and both are refused, as are fractions. In money, a
   * bid of 9999 is too low, while 12000 for both fields passes, since the two may be equal.
   */
  onSell(): void {
    const { NumberStepper: stepper, editBid, editNow } = this.#ui;
    const [bid, price] = [Number(editBid.string), Number(editNow.string)];
    if (!(Number.isInteger(bid) && bid >= this.#least))
      MsgManager.showErrorText(`竞拍价不能低于${this.#least}`);
    else if (!(Number.isInteger(price) && price >= bid)) MsgManager.showErrorText('一口价不能低于竞拍价');
    else {
      const item = this.#trade!.data as ItemMsg;
      // The price goes before the bid, as sendShangjia expects. Both are plain numbers, so the
      // type check would not notice an exchange.
      AuctionManager.sendShangjia(item, stepper.value, price, bid, this.#currency);
      this.onClickCloseBtn();
    }
  }

  onTake(): void {
    AuctionManager.sendAuctionDown((this.#trade!.data as PMInfo).id);
    this.onClickCloseBtn();
  }
}
