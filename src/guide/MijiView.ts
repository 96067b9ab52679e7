/*
 * Shows a list of topics from GonglueData and, beside it, the box that fits the picked topic. A
 * pick in tabList leads to selectTab, which switches the boxes, stops the effects and fills the
 * box from par1 or from the table rows that par2 names. ThingRow and ThingsRow each draw one row
 * of those two tables as text and cells.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { Node, RichText, ScrollView } from '../engine';
import { BaseView } from '../ui/BaseView';
import { fillCells, itemsOf } from '../ui/cells';
import { ItemCell } from '../ui/ItemCell';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { HtmlUtils } from '../ui/markup/HtmlUtils';
import { onRichLink } from '../ui/markup/richLink';
import { UIEffectComp } from '../ui/UIEffectComp';

type Topic = RowOf<'GonglueData'>;
type Thing = RowOf<'GonglueType2Data'>;
type Things = RowOf<'GonglueType3Data'>;

/** What a topic is made of, as its `type` says. */
const Kind = { text: 1, items: 2, groups: 3, effects: 4 } as const;
const ENDLESS = 0;

/** How the game is played, by topics. */
export class MijiView extends BaseView {
  readonly #ui = this.refs({
    tabList: List,
    box: [Node],
    box1: ScrollView,
    'box1/view/content/txt': RichText,
    'box2/txt': RichText,
    list2: List,
    box3: List,
    effect: [UIEffectComp],
  });

  override onLoad(): void {
    super.onLoad();
    const { tabList } = this.#ui;
    for (const text of [this.#ui['box1/view/content/txt'], this.#ui['box2/txt']]) text.onLink = onRichLink;
    tabList.selectedCallBack = (_row, _index, _previous, topic: Topic) => this.selectTab(topic);
    tabList.setData(ConfigManager.getAllData(DataFileName.GonglueData));
  }

  override refresh(): void {
    this.#ui.tabList.selectedId = 0;
  }

  selectTab({ type, par1, par2 }: Topic): void {
    const ui = this.#ui;
    // A topic without par2 counts as one with no ids, so its list is emptied or its effects are
    // hidden.
    const ids = par2 ?? [];
    // Types count from 1 and boxes from 0: type 3 shows box[2], and a type beyond the boxes hides
    // them all.
    for (const [i, box] of ui.box.entries()) box.active = i + 1 === type;
    // This runs for every type, because effects left from an earlier topic would otherwise play on
    // behind a text or a list.
    for (const effect of ui.effect) effect.stopPlay();
    if (type === Kind.text) {
      ui['box1/view/content/txt'].string = HtmlUtils.setHtmlTextColor(par1, '#a5906f');
      ui.box1.scrollTo({ y: 0 });
    } else if (type === Kind.items) {
      ui['box2/txt'].string = par1;
      ui.list2.setData(rowsOf(DataFileName.GonglueType2Data, ids));
      ui.list2.scrollTo(0);
    } else if (type === Kind.groups) {
      ui.box3.setData(rowsOf(DataFileName.GonglueType3Data, ids));
      ui.box3.scrollTo(0);
    } else if (type === Kind.effects) {
      for (const [i, effect] of ui.effect.entries()) {
        // With two ids, nodes 0 and 1 are on and the rest are off; ids beyond the last effect are
        // not shown.
        effect.node.active = i < ids.length;
        if (ids[i]) effect.play(ids[i], 0, ENDLESS);
      }
    }
  }
}

function rowsOf<Table extends 'GonglueType2Data' | 'GonglueType3Data'>(
  table: Table,
  ids: readonly string[],
): RowOf<Table>[] {
  // An id without a row is dropped, so the result may be shorter than ids, but it keeps their
  // order.
  return ids.map((id) => ConfigManager.getData(table, id)).filter((row) => row !== null);
}

/** One thing and what is to know of it. */
export class ThingRow extends ListItem<Thing> {
  readonly #ui = this.refs({ ItemCell, txt: RichText });

  override updateByDataSource(): void {
    const { item, title } = this.dataSource!;
    // Only the first thing of the row gets a cell; if there is none, the cell is given null.
    this.#ui.ItemCell.init(itemsOf(item)[0] ?? null, { showCount: false });
    this.#ui.txt.string = title;
    this.#ui.txt.onLink = onRichLink;
  }
}

/** Things under one title. */
export class ThingsRow extends ListItem<Things> {
  readonly #ui = this.refs({ txt: RichText, cell: [ItemCell] });

  override updateByDataSource(): void {
    const { title, items } = this.dataSource!;
    this.#ui.txt.string = title;
    fillCells(this.#ui.cell, itemsOf(items), { showCount: false });
  }
}
