/*
 * Shows one of two panels, chosen by the type given to refresh: 1 exchanges, anything else
 * identifies. Prices are constants of Constellations, kept as text that is split here. The piece
 * to identify is held from refresh until its button is pressed, and the number of exchanges left
 * is drawn again when its attribute changes.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import type { ItemMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { ItemCell } from '../ui/ItemCell';
import { ItemConsume } from '../ui/ItemConsume';
import { MsgManager } from '../ui/messages/MsgManager';
import { Constellations } from './Constellations';

const EXCHANGE = 1;
interface Opened {
  /**
   * Number() takes either form, so 1 and '1' both open the exchange.
   */
  readonly type: number | string;
  /** The piece that is identified. */
  readonly itemInfo?: ItemMsg;
}

/** Exchanges things for points of the stars, or identifies a piece. */
export class XingXiuPopDlg extends BaseDialog {
  readonly #ui = this.refs({
    txtTitle: Label,
    exchange: Node,
    txtOffer: RichText,
    txtLeft: Label,
    price: ItemConsume,
    btnExchange: Button,
    identify: Node,
    piece: ItemCell,
    txtPiece: Label,
    fee: ItemConsume,
    btnIdentify: Button,
  });
  #piece: ItemMsg | null = null;

  override onLoad(): void {
    super.onLoad();
    this.watch([NET_ATT.xingneng_limitcount], this.#drawLeft);
  }

  override refresh({ type, itemInfo }: Opened): void {
    const ui = this.#ui;
    const isExchange = Number(type) === EXCHANGE;
    ui.txtTitle.string = isExchange ? '星能兑换' : '星宿鉴定';
    ui.exchange.active = isExchange;
    ui.identify.active = !isExchange;
    if (isExchange) {
      // The text has the form id,count;points: '7,2;50', for example, would mean 2 of item 7 for
      // 50 points.
      const [cost = '', points = ''] = Constellations.constant('exp').split(';');
      const [id = '', count = ''] = cost.split(',');
      ui.price.init(id, count, { showAdd: true });
      ui.txtOffer.string = format(LanguageConst.xingxiuDuiHuantxt2, count, points);
      this.#drawLeft();
      return;
    }
    // Set even when no piece is given, so that the cell and the name of a former one are cleared.
    this.#piece = itemInfo ?? null;
    ui.piece.init(this.#piece);
    ui.txtPiece.string = this.#piece ? ItemManager.getItemName(this.#piece.id) : '';
    const [id = '', count = ''] = Constellations.constant('jiandingItem').split(',');
    ui.fee.init(id, count, { showAdd: true });
  }

  #drawLeft(): void {
    const left = GlobalData.playerData.getNetNumber(NET_ATT.xingneng_limitcount);
    this.#ui.txtLeft.string = `今日剩余次数:${left}`;
  }

  onExchange(): void {
    this.ask(MsgId.C2S_2222, null, () => MsgManager.showSuccess('兑换成功'), this.#ui.btnExchange);
  }
  onIdentify(): void {
    // Remembered before the request, as #piece may change until the answer comes; the window then
    // stays open for the newer piece.
    const realId = this.#piece?.realId;
    // It may show another piece by now.
    const done = () => this.#piece?.realId === realId && this.onClickCloseBtn();
    this.ask(MsgId.C2S_2223, { realId }, done, this.#ui.btnIdentify);
  }
}
