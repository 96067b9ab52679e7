/** Panels on which things are exchanged for others. */

import { greenIf } from '../data/const/colours';
import { ACTIVE_STATUS } from '../data/const/systems';
import { Label, Node } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType, type ItemChanges } from '../kit/EventType';
import type { Reply } from '../net/MessageProto';
import { Claim } from '../ui/Claim';
import { itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { claimableFirst } from '../ui/RewardsView';
import { TipsComp } from '../ui/tips/TipsComp';
import { TIPS_TYPE } from '../ui/tips/tipsTypes';
import { ActiveConfigManager, type RewardRow } from './ActiveConfigManager';
import { ActiveManager } from './ActiveManager';
import type { ActivityPars } from './ActivityDlg';
import { ActivityView, limitOf } from './ActivityView';
import { datesOf } from './schedule';

/**
 * Draws lists in which a row gives a reward for materials or for a token. The base view turns each
 * config row into a record with its note, its status and a callback, sorts them and hands them to
 * the list. List items draw from that record, though goods also look up the token balance
 * themselves, and a tap runs the callback, which sends the request through the view. What counts
 * as taken differs: the exchange leaves it to the server, the shop goes by the purchase limit.
 */
const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;

/** What a row of these lists shows. */
interface Exchange {
  readonly row: RewardRow;
  readonly note: string;
  readonly noteColor: string;
  readonly isLeft: boolean;
  readonly status: number;
  readonly take: () => void;
}

abstract class ExchangeView extends ActivityView {
  /** Before the times that are left. */
  protected readonly word: string = '限购';
  readonly #ui = this.refs({ list: List });

  protected override draw(): void {
    // Without a state the list is emptied, so no row shows a status that is not known.
    const rows = this.state ? this.rows.filter((row) => this.isShown(row)) : [];
    this.#ui.list.setData(claimableFirst(rows, (row) => this.statusOf(row)).map(this.#exchangeOf));
  }

  /**
   * An arrow field, so that `this` holds when map calls it. A limit of 0 means no limit; with a
   * limit of 5 a row is left at 4 taken and not at 5.
   */
  readonly #exchangeOf = (row: RewardRow): Exchange => ({
    row,
    isLeft: !limitOf(row) || this.takenOf(row) < limitOf(row),
    ...this.noteOf(row, this.word),
    status: this.statusOf(row),
    take: () => this.send(row),
  });
}

/** Materials for a reward. */
export class DuiHuanActiveView extends ExchangeView {
  /**
   * Set only after the base's own fields, so `word` has to be read at drawing time, as #exchangeOf
   * does; in the base's constructor it would still be '限购'.
   */
  protected override readonly word = '兑换';

  override refresh(pars: ActivityPars): void {
    super.refresh(pars);
    const dates = datesOf(pars.data);
    // With no dates to show, what the base's refresh set up stays.
    if (!dates) return;
    this.countDown(null);
    this.page.txtTotal.string = dates;
  }

  protected override isShown(): boolean {
    return true;
  }
  /** The server tells what can be exchanged from now on. */
  protected override taken(): void {}
}

export class ExchangeRow extends ListItem<Exchange> {
  readonly #ui = this.refs({
    cell: [ItemCell],
    sign: [Label],
    txt_duihuan: Label,
    txt_info: Node,
    claim: Claim,
  });

  override updateByDataSource(): void {
    const { row, isLeft, note, noteColor, status } = this.dataSource!;
    const { cell, sign, txt_duihuan, txt_info, claim } = this.#ui;
    // Each cost is one string with parts joined by '#'. The reward goes last, since the signs
    // below put '=' before the last item.
    const costs = (row.conditionMagicPars?.[0] ?? []).map((cost) => cost.split('#'));
    const items = itemsOf([...costs, ...(row.awardMagicPars ?? []).slice(0, 1)]);
    cell.forEach((one, i) => {
      one.node.active = i < items.length;
      if (items[i]) one.init(items[i]);
    });
    // Sign i stands between cells i and i + 1. With three items sign 0 is '+', sign 1 is '=' as 1
    // + 2 is 3, and further ones are hidden.
    sign.forEach((one, i) => {
      one.node.active = i + 1 < items.length;
      one.string = i + 2 === items.length ? '=' : '+';
    });
    txt_duihuan.string = note;
    txt_duihuan.color = noteColor;
    const canTake = status === Active_CanGet && isLeft;
    txt_info.active = isLeft && status === Active_NotGet;
    claim.offer('兑换', isLeft && status !== Active_HasGet, canTake);
  }

  onTake(): void {
    this.dataSource?.take();
  }
}

const TOKEN = '280302';
/**
 * The third part of the second condition; 0 where the row has none, which any balance covers.
 */
const priceOf = ({ conditionMagicPars }: RewardRow) => Number(conditionMagicPars?.[1]?.[2] ?? 0);

/** A shop with a currency of its own. */
export class ZhiZunShangChengView extends ExchangeView {
  protected override picture = 'bg/hefu_duihuan.jpg';
  readonly #ui = this.refs({ ryb_count: Label, tipsItem: TipsComp });

  override onLoad(): void {
    super.onLoad();
    this.#ui.tipsItem.setData({ id: TOKEN, count: 1 }, TIPS_TYPE.ITEM_TIPS);
    this.hear(EventType.ITEM_CHANGE, this.updateEquips);
  }

  /** Prices show whether they can be paid. */
  updateEquips(changes?: ItemChanges): void {
    // Goods read the balance only when they are drawn, so a change of the token must redraw the
    // list; other items are ignored.
    if (changes?.[TOKEN] && this.running) this.draw();
  }

  protected override draw(): void {
    super.draw();
    this.#ui.ryb_count.string = ItemManager.getAllItemCountById(TOKEN);
  }

  /** Only what is sold out counts as taken. */
  protected override keep(activityId: string, { id, count }: Reply<1111>['list'][number]): void {
    const row = ActiveConfigManager.getOpenSvrSubActive(activityId).find((one) => one.id === id);
    if (!row) return;
    // At a limit of 5, a count of 4 leaves the row open and 5 closes it. Without a limit it never
    // sells out.
    const isSoldOut = limitOf(row) > 0 && count >= limitOf(row);
    const status = isSoldOut ? Active_HasGet : Active_NotGet;
    ActiveManager.instance.updateSubActiveStatus(activityId, id, status, false);
  }
  protected override taken(row: RewardRow): void {
    if (limitOf(row) === this.takenOf(row)) super.taken(row);
  }
}

export class GoodsRow extends ListItem<Exchange> {
  readonly #ui = this.refs({ cell: ItemCell, txtName: Label, limit: Label, price: Label, claim: Claim });

  override updateByDataSource(): void {
    const { row, isLeft, note, noteColor } = this.dataSource!;
    const { cell, txtName, limit, price, claim } = this.#ui;
    const [item] = itemsOf(row.awardMagicPars);
    if (item) cell.init(item);
    txtName.string = item ? ItemManager.getItemName(item.id) : '';
    limit.string = note;
    limit.color = noteColor;
    price.string = priceOf(row);
    price.color = greenIf(ItemManager.getAllItemCountById(TOKEN) >= priceOf(row));
    // Hangs on the limit alone; a balance that is too low shows only in the colour of the price.
    claim.offer('购买', isLeft);
  }

  onTake(): void {
    this.dataSource?.take();
  }
}
