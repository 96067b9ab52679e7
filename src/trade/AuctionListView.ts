/*
 * Lists lots for sale beside the money and gold of the player. The base view keeps the purse up to
 * date and calls search again once a purchase or bid has been answered, though only while it is
 * active in the tree; its subclasses decide what search asks for. In the market view, choosing a
 * row sets the kinds and sends the search, and the reply fills the list. A second reply, about the
 * player's own bids, corrects the rows already there without a new search.
 */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { GlobalData } from '../data/player/GlobalData';
import { Label } from '../engine';
import { EventType } from '../kit/EventType';
import { formatNum } from '../kit/numbers';
import { MsgId } from '../net/proto/MsgId';
import type { PMInfo } from '../net/proto/messages';
import { BaseView } from '../ui/BaseView';
import { GroupList } from '../ui/GroupList';
import { List } from '../ui/List';
import { showOrder } from '../ui/SortHead';
import { AuctionManager, LED, SaleType } from './AuctionManager';

/** A list of lots, and what the player can pay them with. */
export abstract class LotsView extends BaseView {
  protected readonly lots = this.refs({ list: List, txtMoney: Label, txtGold: Label });

  override onLoad(): void {
    super.onLoad();
    // lotsOf makes new objects from every reply, so a lot can be recognised by its id but not by
    // its object.
    this.lots.list.keyOf = ({ id }: PMInfo) => id;
    this.hear(EventType.AUCTION_BUY_RESP, () => {
      if (this.node.activeInTree) this.search();
    });
    this.watch([NET_ATT.attr_money, NET_ATT.attr_gold], () => {
      this.#showMoney();
      this.lots.list.updateAll();
    });
  }

  override refresh(_tab: number): void {
    this.#showMoney();
  }

  /** Asks for the lots that are shown. */
  protected abstract search(): void;

  #showMoney(): void {
    const { money, gold } = GlobalData.playerData;
    this.lots.txtMoney.string = formatNum(money);
    this.lots.txtGold.string = formatNum(gold);
  }
}

/** What is sorted by, and in which direction next: 1 begins with the smallest. */
const firstDirections = { endTime: -1, jingpaijia: 1, buyNew: -1 };

/** Everything that is for sale in one currency, by kinds. */
export class AuctionListView extends LotsView {
  readonly #ui = this.refs({ groups: GroupList });
  /**
   * A copy for each view, because onSort turns the directions in place and the defaults are
   * shared.
   */
  readonly #directions = { ...firstDirections };
  #currency: SaleType = SaleType.money;
  /** The kinds of things that are looked for; null for all. */
  #types: readonly string[] | null = null;

  override onLoad(): void {
    super.onLoad();
    const { groups } = this.#ui;
    groups.renderCallback = (node, { name }) => {
      node.getChild('txt', Label)!.string = name;
    };
    // Opening a group also selects its first row; the search itself is sent from onSelect.
    groups.onOpen = (group) => groups.select(group, 0);
    groups.onSelect = ({ types }, _i, group) => {
      // The first group stands for all kinds: null leaves typeList out of the request.
      this.#types = group === 0 ? null : types;
      this.search();
    };
    // Copied before sorting, since sort works in place and would reorder the array that getAllData
    // returned.
    const categories = [...(ConfigManager.getAllData(DataFileName.AuctionRoleData) ?? [])].sort(
      (a, b) => a.index - b.index,
    );
    // parRes and par run in parallel: the name at position i belongs to the kinds at par[i].
    groups.setData(
      categories.map(({ subtitle, par, parRes }) => ({
        title: subtitle,
        rows: parRes.map((name: unknown, i: number) => ({ name: String(name), types: par[i] })),
      })),
    );
    this.hearReply(MsgId.S2C_251, (reply) => {
      // The search names no particular currency, so the choice between the tabs is made here, by
      // the currency set when the reply arrives.
      const wanted = AuctionManager.lotsOf(reply).filter(({ sellType }) => sellType === this.#currency);
      this.lots.list.setData(wanted);
      // The new rows stand in the order of the reply, so no column may be marked as sorted.
      showOrder(this.node, null, null);
    });
    // Somebody has bid more than the player, or bought what he led.
    this.hearReply(MsgId.S2C_257, (reply) => {
      const { list } = this.lots;
      const own = new Map(AuctionManager.lotsOf(reply).map((lot) => [lot.id, lot]));
      const isBidFor = ({ id, jingpaitype }: PMInfo) => jingpaitype === LED || own.has(id);
      if (!list.dataList.some(isBidFor)) return;
      // Rows without a bid stay, the others take their new state or go. With rows A, B and C,
      // where only A is led and the reply holds only C, A disappears, B stays and C is replaced.
      list.setData(list.dataList.flatMap((lot: PMInfo) => (isBidFor(lot) ? (own.get(lot.id) ?? []) : lot)));
    });
  }

  override refresh(tab: number): void {
    super.refresh(tab);
    // Set before the selection below, because the filter on the reply reads it. The list is
    // cleared so that lots of the other currency do not linger while the answer is awaited.
    this.#currency = tab === 0 ? SaleType.money : SaleType.gold;
    this.lots.list.clear();
    this.#ui.groups.select(0, 0);
  }
  /** The player goes on looking for the same. */
  override renew(): void {
    this.search();
  }

  protected search(): void {
    AuctionManager.sendAuctionSearchMsg(this.#types);
  }

  onSort(_event: unknown, key: keyof typeof firstDirections): void {
    const { list } = this.lots;
    // Leaves before the direction is turned, so a press on an empty list does not use up the first
    // direction.
    if (!list.dataList.length) return;
    const direction = this.#directions[key];
    // Each key remembers its own turn: the first press on jingpaijia sorts with 1, cheapest first,
    // the next with -1, dearest first.
    this.#directions[key] = -direction;
    showOrder(this.node, key, direction > 0);
    list.setData([...list.dataList].sort((a: PMInfo, b: PMInfo) => direction * (a[key] - b[key])));
  }
}
