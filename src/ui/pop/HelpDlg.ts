/*
 * Shows up to two ways to get an item and, below them, either the item with its description or a
 * box to buy it. `refresh` fills the window from a row of `HelpData` and keeps the offer; the
 * price and the purchase both work from that. Following a way closes the window, and so does the
 * reply to a purchase.
 */
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import type { RowOf } from '../../data/config/rows';
import { greenIf } from '../../data/const/colours';
import type { COST_MONEY_TYPE } from '../../data/const/money';
import { GameUtils } from '../../data/GameUtils';
import { mostOf, type Offer } from '../../data/shopRows';
import { Button, Label, Node, RichText, Sprite } from '../../engine';
import { MsgId } from '../../net/proto/MsgId';
import { BaseDialog } from '../BaseDialog';
import { CmdUtils } from '../CmdUtils';
import { ItemCell } from '../ItemCell';
import { List } from '../List';
import { paint } from '../markup/HtmlUtils';
import { getItemRichName } from '../markup/itemName';
import { NumberStepper } from '../NumberStepper';
import { suitsPlayer } from './PopManager';

/**
 * The texts of the row come first, then the command with its arguments: `打怪,前往;npc,7` is read as
 * [['打怪', '前往'], ['npc', '7']].
 */
type Way = readonly string[][];
/** Height of a row with its gap. */
const WAY = 55;

/** Where an item comes from, and the item itself where the shop sells it. */
export class HelpDlg extends BaseDialog {
  readonly #ui = this.refs({
    listWay: List,
    box_get: Node,
    box_show: Node,
    'box_show/txt_name': RichText,
    'box_show/show_cell': ItemCell,
    'box_show/txt_desc': Label,
    box_buy: Node,
    'box_buy/item_name': RichText,
    'box_buy/buy_cell': ItemCell,
    'box_buy/money_icon': Sprite,
    'box_buy/price': RichText,
    'box_buy/NumberStepper': NumberStepper,
    btn_buy: Button,
  });
  /**
   * Null while the row has no offer. `#showPrice` and `onBuy` need one, so they may run only while
   * `box_buy` shows.
   */
  #offer: Offer | null = null;

  override onLoad(): void {
    super.onLoad();
    const { listWay, 'box_buy/NumberStepper': stepper } = this.#ui;
    listWay.renderCallback = drawWay;
    listWay.selectedCallBack = (_node, _i, _before, way: Way) => this.#go(way);
    // The method is handed over unbound, so `this` has to go with it.
    stepper.resgiterCallBack(this.#showPrice, this);
  }

  override refresh(row: RowOf<'HelpData'> | null): void {
    // `PopManager` checks the levels as well, but a link can open the window without a row.
    if (!row || !suitsPlayer(row)) {
      this.onClickCloseBtn();
      return;
    }
    const ui = this.#ui;
    // Missing and empty ways drop out, so the list has no blank rows: two ways make it 110 high,
    // one 55.
    const ways = [row.getWay1, row.getWay2].filter((way) => way?.length);
    ui.box_get.active = ways.length > 0;
    ui.listWay.node.height = ways.length * WAY;
    ui.listWay.setData(ways, -1, true);

    this.#offer = row.shopId ? ConfigManager.getData(DataFileName.ShopData, row.shopId) : null;
    // One of the two boxes shows, never both. A shop id that finds no offer falls back to the
    // plain item.
    ui.box_show.active = !this.#offer;
    ui.box_buy.active = this.#offer !== null;
    if (this.#offer) this.#showOffer(this.#offer);
    ui['box_show/txt_name'].string = getItemRichName(row.showId);
    ui['box_show/show_cell'].init({ id: row.showId, count: 1 });
    ui['box_show/txt_desc'].string = row.desc;
  }

  #showOffer(offer: Offer): void {
    const ui = this.#ui;
    const { itemId: id, itemCount: count } = offer;
    const money = GameUtils.getMoneyImg(offer.moneyType as COST_MONEY_TYPE);
    ui['box_buy/item_name'].string = getItemRichName(id);
    ui['box_buy/buy_cell'].init({ id, count });
    ui['box_buy/money_icon'].frame = money ? `common/${money}` : null;
    ui['box_buy/NumberStepper'].init(mostOf(offer));
    this.#showPrice(1);
  }

  /**
   * Runs with 1 for a new offer, then with the count of the stepper. At a price of 10, a count of
   * 3 shows 30, coloured by whether the player can pay that.
   */
  #showPrice(count: number): void {
    const { currPrice, moneyType } = this.#offer!;
    const price = currPrice * count;
    const enough = GameUtils.checkMoneyEnough(moneyType as COST_MONEY_TYPE, price);
    this.#ui['box_buy/price'].string = paint(greenIf(enough), price);
  }

  onBuy(): void {
    const offer = this.#offer!;
    const request = { intValue: this.#ui['box_buy/NumberStepper'].value, strValue: offer.shopId };
    this.ask(
      MsgId.C2S_319,
      request,
      () => {
        // It may show another item by now.
        if (offer === this.#offer) this.onClickCloseBtn();
      },
      this.#ui.btn_buy,
    );
  }

  /**
   * Runs the second part of a way. One without a command, like `副本` alone, leaves the window open.
   */
  #go([, command]: Way): void {
    if (!command?.length) return;
    CmdUtils.doCmd(command);
    this.onClickCloseBtn();
  }
}

/**
 * Every part is set even when it is empty, so a row that is drawn again keeps nothing of its last
 * way. Without a link there is no arrow either.
 */
function drawWay(row: Node, _i: number, [texts]: Way): void {
  const [description = '', link = ''] = texts ?? [];
  row.getChild('txt_desc', Label)!.string = description;
  row.getChild('txt_goto', Label)!.string = link;
  row.getChild('arrow')!.active = link !== '';
}
