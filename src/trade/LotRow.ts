import { COLOR_CONST } from '../data/const/colours';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { isEquipment } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { formatNum } from '../kit/numbers';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { TimeDisplay } from '../kit/TimeDisplay';
import type { PMInfo } from '../net/proto/messages';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { ListItem } from '../ui/ListItem';
import { TimerComp } from '../ui/TimerComp';
import { AuctionManager } from './AuctionManager';

/** Bidding or buying at once, offering or taking back: what the two windows of a trade are opened for. */
export const TradeType = { first: 1, second: 2 } as const;

/** What can be done with a lot, by its `jingpaitype`. */
const FLAGS = ['一口价', '可竞拍', '您领先', '有出价'];
/** Of a lot of the player's own. */
export const BID_FOR = 3;

/** The parts of whatever shows a lot with its prices. */
export const lotParts = {
  cell: ItemCell,
  txtName: Label,
  money: [Sprite],
  txtBid: Label,
  txtNow: Label,
  timer: TimerComp,
} as const;
interface LotParts {
  readonly cell: ItemCell;
  readonly txtName: Label;
  readonly money: readonly Sprite[];
  readonly txtBid: Label;
  readonly txtNow: Label;
  readonly timer: TimerComp;
}

export function showLot(ui: LotParts, lot: PMInfo): void {
  showThing(ui, lot);
  const { jingpaijia, buyNew, sellType, endTime } = lot;
  // Whoever sells it need not pay it.
  const isOwn = lot.whoSell === GlobalData.selfId;
  showPrice(ui.txtBid, jingpaijia, sellType, isOwn ? 0 : jingpaijia + 1);
  showPrice(ui.txtNow, buyNew, sellType, isOwn ? 0 : buyNew);
  for (const icon of ui.money) icon.frame = moneyFrame(sellType);
  ui.timer.init('', LanguageConst.auction_1, TimeDisplay.Display_2);
  ui.timer.startTimer(endTime - SvrTimeUtils.svrCurTime);
}

/** Nothing that is auctioned is bound. Where a piece comes from its seller's record tells. */
export function showThing({ cell, txtName }: Pick<LotParts, 'cell' | 'txtName'>, lot: PMInfo): void {
  const { id = '', creatTime, monster, player, mapId } = lot.item ?? {};
  const origin = {
    createTime: creatTime,
    monsterNameString: monster,
    playerNameString: player,
    mapIdString: mapId,
  };
  cell.init({ id: `_${id}`, count: lot.count, ...(isEquipment(id) && origin) });
  txtName.string = ItemManager.getItemName(id);
  txtName.color = ItemManager.getItemColor(id);
}

export const moneyFrame = (sellType: number): string =>
  `common/${GameUtils.getMoneyImg(AuctionManager.currencyOf(sellType))}`;

/** Red while the player cannot pay it; a bid costs more than the last one. */
export function showPrice(label: Label, price: number, sellType: number, least = price): void {
  label.string = formatNum(price);
  const isPayable = GameUtils.checkMoneyEnough(AuctionManager.currencyOf(sellType), least);
  label.color = isPayable ? COLOR_CONST.DEFAULT1 : COLOR_CONST.RED;
}

/** A lot that the player may bid for or buy. */
export class LotRow extends ListItem<PMInfo> {
  readonly #ui = this.refs({
    ...lotParts,
    imgFlag: Node,
    'imgFlag/txt': Label,
    btnBid: Button,
    btnBuy: Button,
  });

  override updateByDataSource(): void {
    const lot = this.dataSource!;
    const { imgFlag, btnBid, btnBuy } = this.#ui;
    showLot(this.#ui, lot);
    const flag = FLAGS[lot.jingpaitype];
    imgFlag.active = !!flag;
    this.#ui['imgFlag/txt'].string = flag ?? '';
    btnBuy.interactable = lot.whoSell !== GlobalData.selfId;
    btnBid.interactable = btnBuy.interactable && lot.jingpaitype !== 0;
  }

  onBid(): void {
    LayerManager.instance.showDlg(DialogName.AuctionBuyDlg, {
      type: TradeType.first,
      data: this.dataSource!,
    });
  }
  onBuy(): void {
    LayerManager.instance.showDlg(DialogName.AuctionBuyDlg, {
      type: TradeType.second,
      data: this.dataSource!,
    });
  }
}
