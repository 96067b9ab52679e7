/*
 * Draws a ranking: the places, who holds them and what they bring. `draw` combines the config rows
 * with what the server told of each into `Place` records, so `PlaceRow` only has to display
 * finished texts. Requests and answers are left to the base class.
 */
import { getRealName } from '../data/GameUtils.names';
import { Label } from '../engine';
import { EventType } from '../kit/EventType';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { RankMark } from '../ui/RankMark';
import type { RewardRow } from './ActiveConfigManager';
import { ActivityView, targetOf } from './ActivityView';

interface Place {
  readonly place: number;
  /** Who holds it, and with what. */
  readonly holder: string;
  readonly value: string;
  readonly row: RewardRow;
}

/** The first of the server, and what they get in the end. */
export class DengJiJingJiView extends ActivityView {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    // Attributes can change in bursts; `requestOnce` sends nothing more while an answer for this
    // activity is on the way.
    this.hear(EventType.ATTR_CHANGE, this.requestOnce);
  }

  protected override draw(): void {
    // A text such as '等级@级' gives the title and the unit; without an '@' the unit is 阶.
    const [title = '', unit = '阶'] = this.data.txts.split('@');
    const { state, page } = this;
    // Null until the server has answered; a rank of 0 reads as not listed.
    const mine = state && `我的：${state.total}${unit}　名次：${state.myRank || '未上榜'}`;
    page.txtTotal.string = `${title}　${mine ?? ''}`;
    const rows = state ? this.rows.toSorted((a, b) => this.statusOf(a) - this.statusOf(b)) : [];
    this.#ui.list.setData(rows.map((row) => this.#placeOf(row, unit)));
  }

  /**
   * With a condition of [[1, 80]] and the unit 级 this is place 1 and needs 80级. Nothing told yet
   * shows the bare need, an empty name shows the place as vacant, and otherwise the holder's own
   * count is shown.
   */
  #placeOf(row: RewardRow, unit: string): Place {
    const need = `${row.conditionMagicPars?.[0]?.[1] ?? 0}${unit}`;
    const entry = this.told.get(row.id);
    const place = { place: targetOf(row), row };
    if (!entry) return { ...place, holder: '', value: need };
    if (!entry.str) return { ...place, holder: '虚位以待', value: `${need}可上榜` };
    return { ...place, holder: getRealName(entry.str), value: `${entry.count}${unit}` };
  }
}

export class PlaceRow extends ListItem<Place> {
  readonly #ui = this.refs({ rank: RankMark, txtHolder: Label, txtValue: Label, cell: [ItemCell] });

  override updateByDataSource(): void {
    const { place, holder, value, row } = this.dataSource!;
    const { rank, txtHolder, txtValue, cell } = this.#ui;
    rank.value = place;
    txtHolder.string = holder;
    txtHolder.node.active = holder !== '';
    txtValue.string = value;
    fillCells(cell, itemsOf(row.awardMagicPars));
  }
}
