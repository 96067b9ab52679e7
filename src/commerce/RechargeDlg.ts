/*
 * Fills two pages of the price list, one for diamonds and one for coins. The diamond page asks the
 * server what was bought before, on refresh and after a successful payment; the answer arrives as
 * `RECHARGE_INFO_REFRESH`, and the cards then work out their bonus anew. A pressed card goes to
 * `RechargeManager.sendRecharge`, except the one for a free amount, which first opens a window to
 * ask for it.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { DialogName } from '../data/DialogName';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { PlatformManager } from '../platform/PlatformManager';
import { BaseView } from '../ui/BaseView';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { ANY_AMOUNT } from './payRoads';
import { RechargeManager, type RechargeRow } from './RechargeManager';

/** `goodsType` of the price list, and of the coins. */
const DIAMONDS = 1;
const COINS = 20;

/** What diamonds cost: a page of the shop. */
export class RechargeDlg extends BaseView {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    // The rows stay as they are; the bonus is what depends on the answer, so drawing the cards
    // again is enough.
    this.hear(EventType.RECHARGE_INFO_REFRESH, () => this.#ui.list.updateAll());
    this.hear(EventType.RECHARGE_SUCCESS, this.#askBought);
  }

  override refresh(): void {
    const rows = ConfigManager.getRechargeDatas(DIAMONDS, true, GlobalData.playerData.gm);
    const own =
      PlatformManager.isKavoRenGame() && ConfigManager.getData(DataFileName.RechargeData, String(ANY_AMOUNT));
    this.#ui.list.setData(own ? [...rows, own] : rows);
    this.#askBought();
  }

  #askBought(): void {
    RechargeManager.getInstance().initGiftData(false);
  }
}

/** What comes with the first purchase: every some days the next of three lists. */
function bonusOf({ id, magicPars }: RechargeRow): string[][] {
  const days = ConfigManager.getGlobalInt('rechargeItemChange');
  // Until the server has answered, `rechargeStatus` is null and the row counts as not bought: the
  // bonus shows until the answer takes it away.
  const isBought = RechargeManager.getInstance().rechargeStatus?.some(({ intValue }) => intValue === id);
  if (!magicPars || !(days > 0) || isBought) return [];
  // If `days` is 7, days 1 to 7 give period 1 and index 0, days 8 to 14 index 1, days 15 to 21
  // index 2, and day 22 starts again at 0.
  const period = Math.ceil(SvrTimeUtils.getOpenServerDay() / days);
  return magicPars[(period + 2) % 3] ?? [];
}

export class RechargeCard extends ListItem<RechargeRow> {
  readonly #ui = this.refs({
    img: Sprite,
    'imgBg/txt_price': Label,
    money: Node,
    'money/txt_count': Label,
    nodedaibi: Node,
    img_first: Node,
    itemList: Node,
    cell: [ItemCell],
  });

  override updateByDataSource(): void {
    const row = this.dataSource!;
    const { img, money, nodedaibi, img_first, itemList, cell } = this.#ui;
    const isOwn = row.id === ANY_AMOUNT;
    const bonus = bonusOf(row);
    if (row.src) this.loadRemoteImg(DownLoadUtils.getImgUrl(`recharge/${row.src}`), img);
    this.#ui['imgBg/txt_price'].string = isOwn ? '自选金额' : `￥${row.rmb}`;
    this.#ui['money/txt_count'].string = String(row.money || row.gold);
    money.active = !isOwn;
    nodedaibi.active = isOwn;
    img_first.active = itemList.active = bonus.length > 0;
    fillCells(cell, itemsOf(bonus));
  }

  onPress(): void {
    const { id } = this.dataSource!;
    // This row has no fixed price to order by, so the amount has to be asked for first.
    if (id === ANY_AMOUNT) LayerManager.instance.showOrHideDlg(DialogName.RechargeDaiBiPopDlg);
    else RechargeManager.sendRecharge(id);
  }
}

/** What coins cost: another page of the shop, on some platforms. */
export class RechargeKYTBView extends BaseView {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    this.#ui.list.setData(ConfigManager.getRechargeDatas(COINS, false));
  }
}

export class CoinCard extends ListItem<RechargeRow> {
  readonly #ui = this.refs({ img: Sprite, name: Label, txt_price: Label });

  override updateByDataSource(): void {
    const { id, name, rmb } = this.dataSource!;
    // The picture goes by the row's place in the list, counted from 0: the third row takes
    // `coins/kytb_2`. The arguments must match those in `RechargeKYTBView`, or the places no
    // longer fit what the page shows.
    const place = ConfigManager.getRechargeDatas(COINS, false).findIndex((row) => row.id === id);
    this.#ui.img.frame = `coins/kytb_${place}`;
    this.#ui.name.string = name;
    this.#ui.txt_price.string = `￥${rmb}`;
  }

  onPress(): void {
    RechargeManager.sendRecharge(this.dataSource!.id);
  }
}
