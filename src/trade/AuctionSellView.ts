/*
 * Shows the bag beside the shelf of the player's own lots, and opens the dialog that offers a
 * thing or takes a lot back. The shelf is drawn from server replies alone: refresh asks for it,
 * and three kinds of reply each replace it whole. The lots kept from the last reply also decide
 * whether another thing may be offered. Each shelf entry is a lot or the FREE marker, and
 * ShelfPlace picks its look and whether it can be pressed from that.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DialogName } from '../data/DialogName';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { formatNum } from '../kit/numbers';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg, PMInfo, PMInfoList } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';
import { CmdUtils } from '../ui/CmdUtils';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { TipsManager } from '../ui/tips/TipsManager';
import { TOUCH_TYPE } from '../ui/tips/tipsTypes';
import { AuctionManager } from './AuctionManager';
import { BID_FOR, lotParts, showLot, TradeType } from './LotRow';

/** An empty one. */
const FREE = 's';

/**
 * Both the length of the shelf and the limit on offering come from here, so the two agree.
 */
const places = () => ConfigManager.getGlobalInt('auctionMaxSaleCount');

/** The bag, and the shelf on which its things are for sale. */
export class AuctionSellView extends BaseView {
  readonly #ui = this.refs({ bag: List, shelf: List, txtCount: Label, txtGold: Label });
  /**
   * Empty until the first reply, so until then the limit in #offer counts no lots.
   */
  #lots: readonly PMInfo[] = [];

  override onLoad(): void {
    super.onLoad();
    this.#ui.bag.renderCallback = (node, _i, item: ItemMsg) => this.#draw(node.getComponent(ItemCell)!, item);
    for (const id of [MsgId.S2C_252, MsgId.S2C_254, MsgId.S2C_255] as const)
      this.hearReply(id, this.#showShelf);
    // The method is handed over unbound, like the others here, and uses private fields: it works
    // only when called with this view as its this.
    this.hear(EventType.ITEM_CHANGE, this.#showBag);
    this.watch([NET_ATT.attr_gold], this.#showGold);
  }

  override refresh(): void {
    this.#showBag();
    this.#showGold();
    AuctionManager.sendAucionIntIdMsg();
  }

  #showGold(): void {
    this.#ui.txtGold.string = formatNum(GlobalData.playerData.gold);
  }

  /** What can be sold comes first. */
  #showBag(): void {
    const items = ItemManager.getRealItems();
    // The difference puts 0, unbound, ahead of 1, bound. Sorting is stable, so within each part
    // the order of the bag remains.
    this.#ui.bag.setData([...items].sort((a, b) => a.isBinded - b.isBinded));
  }

  #showShelf(reply: PMInfoList): void {
    this.#lots = AuctionManager.lotsOf(reply);
    const most = places();
    this.#ui.txtCount.string = format(LanguageConst.auction_2, this.#lots.length, most);
    // No lot is cut off if there are more than places. With 8 places, 3 lots give a length of 8
    // with five free ones, and 10 lots give a length of 10.
    const length = Math.max(most, this.#lots.length);
    this.#ui.shelf.setData(Array.from({ length }, (_, i) => this.#lots[i] ?? FREE));
  }

  #draw(cell: ItemCell, item: ItemMsg): void {
    cell.tipsCom.touchType = TOUCH_TYPE.no;
    cell.init(item);
    cell.setGrey(item.isBinded === 1);
    // The first handler shows the tips, on mobile platforms only; the second offers the item. A
    // greyed, bound item keeps both, and it is #offer that refuses it with a message.
    cell.registerHandler(
      ({ uiPos }) => {
        if (PlatformManager.isMobileGame) TipsManager.showTips(cell.node, uiPos, item);
      },
      () => this.#offer(item),
    );
  }

  #offer(item: ItemMsg): void {
    if (item.isBinded === 1) MsgManager.showErrorText(LanguageConst.auction_4);
    else if (this.#lots.length >= places()) MsgManager.showError('e_auction1');
    else LayerManager.instance.showDlg(DialogName.AuctionShangjiaDlg, { type: TradeType.first, data: item });
  }

  onRecharge(): void {
    CmdUtils.showRecharge();
  }
}

/** A place of the shelf, with a lot or without. */
export class ShelfPlace extends ListItem<PMInfo | typeof FREE> {
  readonly #ui = this.refs({ ...lotParts, goods: Node, free: Node, bidFor: Node });

  override updateByDataSource(): void {
    const lot = this.dataSource!;
    const { goods, free, timer, cell, bidFor } = this.#ui;
    goods.active = lot !== FREE;
    free.active = lot === FREE;
    // A free place cannot be pressed, which is what lets onClick take its source for a lot.
    this.getComponent(Button)!.interactable = lot !== FREE;
    // A finger on it means the lot.
    cell.tipsCom.touchType = TOUCH_TYPE.no;
    if (lot === FREE) {
      // The place may have held a lot before a newer reply, and the countdown of that lot must not
      // go on.
      timer.clear();
      return;
    }
    showLot(this.#ui, lot);
    bidFor.active = lot.jingpaitype === BID_FOR;
  }

  onClick(): void {
    const data = this.dataSource as PMInfo;
    LayerManager.instance.showDlg(DialogName.AuctionShangjiaDlg, { type: TradeType.second, data });
  }
}
