/*
 * Lets the player advance equipment, chosen by kind at the top, then by place at the left, with
 * the possible results in the middle. Each list is built from the selection of the one before it,
 * so `#draw` fills them in that order. `#lit` is computed once per draw by `checkJinJieRed` and
 * read by all three for their red dots. `AdvanceRow` shows the costs and sends the request; a
 * change of items then redraws the view.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { greenIf } from '../data/const/colours';
import { ITEM_ID } from '../data/const/items';
import { COST_MONEY_TYPE } from '../data/const/money';
import { equipRow } from '../data/itemRows';
import { LanguageConst } from '../data/text/LanguageConst';
import { Button, Label, Node, RichText } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { format } from '../kit/format';
import { MsgId } from '../net/proto/MsgId';
import { BaseView } from '../ui/BaseView';
import { ItemCell } from '../ui/ItemCell';
import { ItemConsume } from '../ui/ItemConsume';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MoneyConsume } from '../ui/MoneyConsume';
import { MsgManager } from '../ui/messages/MsgManager';
import { TipsComp } from '../ui/tips/TipsComp';
import { TIPS_TYPE } from '../ui/tips/tipsTypes';
import { UIEffectComp } from '../ui/UIEffectComp';
import { type Advancement, checkJinJieRed, getEquipCount, markOfPlace, markOfType } from './advancing';
import { showThing } from './showThing';

const SUCCESS = 500013;

interface AdvanceRowData {
  readonly row: Advancement;
  /** How the piece that it takes is called. */
  readonly needed: string;
  /**
   * True if `#lit` contains the target piece; it drives the red dot and the scrolling to the first
   * such row.
   */
  readonly lit: boolean;
}

export class AdvanceRow extends ListItem<AdvanceRowData> {
  readonly #ui = this.refs({
    name: Label,
    ItemCell,
    equipneed: RichText,
    cailiaoneed: RichText,
    successlv: Label,
    MoneyConsume,
    ItemConsume,
    getBtn: Button,
    redpoint: Node,
    node_effcc: UIEffectComp,
  });

  override updateByDataSource(): void {
    const { row, needed, lit } = this.dataSource!;
    const ui = this.#ui;
    const { taregtEquip, needEquips, needItems, money, consumeItem, success } = row;
    ui.name.string = ItemManager.getItemName(taregtEquip);
    ui.name.color = ItemManager.getItemColor(taregtEquip);
    showThing(ui.ItemCell, taregtEquip);
    // A pair of item id and number. `needEquips` must be there, whereas `needItems` may be
    // missing.
    const [equipment, pieces] = needEquips!;
    need(ui.equipneed, equipment!, needed, getEquipCount(row), Number(pieces));
    const [item = '', count] = needItems ?? [];
    const name = item && ItemManager.getItemName(item);
    // Without a material the name is empty, and `need` then blanks the text and sets no tips.
    need(ui.cailiaoneed, item, name, ItemManager.getAllItemCountById(item), Number(count));
    // Rounded to one decimal place: 0.125 becomes 125 / 10 and reads 12.5%, 0.3333 reads 33.3%.
    ui.successlv.string = `成功率 ${Math.round(success * 1000) / 10}%`;
    ui.MoneyConsume.node.active = Number(money) > 0;
    // A row shows one price at most, and money goes first: `consumeItem` counts only where the row
    // has no money.
    ui.ItemConsume.node.active = !money && Number(consumeItem) > 0;
    if (money) ui.MoneyConsume.init(money, COST_MONEY_TYPE.MONEY_ALL);
    else if (consumeItem) ui.ItemConsume.init(ITEM_ID.HDSS_ID, consumeItem);
    ui.redpoint.active = lit;
  }

  onAdvance(): void {
    const { row } = this.dataSource!;
    const { taregtEquip: targetId, type: count } = row;
    const { getBtn, node_effcc } = this.#ui;
    const [equipment, pieces] = row.needEquips!;
    // With too few pieces the click ends in a message that names the piece, and nothing is sent.
    if (getEquipCount(row) < Number(pieces)) {
      MsgManager.showErrorText(`缺少${ItemManager.getItemName(equipment!)}`);
      return;
    }
    const done = ({ intValue }: { intValue: number }) => {
      if (intValue !== 1) MsgManager.showErrorText('进阶失败');
      else if (this.dataSource?.row === row) node_effcc.play(SUCCESS);
    };
    this.ask(MsgId.C2S_325, { targetId, count }, done, getBtn);
  }
}

/**
 * Writes one requirement as name, owned and needed number, coloured by whether enough is owned. An
 * empty name clears the text, so that nothing remains from a row shown earlier.
 */
function need(text: RichText, id: string, name: string, owned: number, needed: number): void {
  const colour = greenIf(owned >= needed);
  text.string = name && format(LanguageConst.jinjie_coscumetxt1, colour, name, owned, needed);
  if (id) text.getComponent(TipsComp)!.setData({ id }, TIPS_TYPE.ITEM_TIPS);
}

/** Improves equipment: kinds as tabs, at the left the places of a kind, and what can be made there. */
export class JinJieView extends BaseView {
  readonly #ui = this.refs({ listTop: List, listLeft: List, listmiddle: List });
  /**
   * One set for three sorts of marks: those of kinds, those of places and the ids of target
   * pieces.
   */
  #lit: ReadonlySet<string> = new Set();

  override onLoad(): void {
    super.onLoad();
    const { listTop, listLeft, listmiddle } = this.#ui;
    listTop.keyOf = ({ kind }: Kind) => kind.type;
    // A place has no id of its own, so the mark of its first row serves as key. This needs every
    // place to have at least one row.
    listLeft.keyOf = ({ rows }: Place) => markOfPlace(rows[0]!);
    listTop.selectedCallBack = () => {
      this.#showPlaces();
      // A place chosen under the former kind means nothing here, so the first place of the new
      // kind is taken.
      listLeft.selectedId = 0;
    };
    listLeft.selectedCallBack = () => {
      this.#showRows();
      // What can be made now comes into sight.
      listmiddle.scrollTo(listmiddle.dataList.findIndex(({ lit }: AdvanceRowData) => lit));
    };
    this.hear(EventType.ITEM_CHANGE, this.#draw);
  }

  override refresh(): void {
    this.#draw();
    // Set after `#draw`, when the tabs have their data; each opening thus starts at the first
    // kind.
    this.#ui.listTop.selectedId = 0;
  }

  /** The kind and the place that the player has chosen stay. */
  #draw(): void {
    this.#lit = checkJinJieRed();
    const kinds = ConfigManager.getJinJieType().map(
      (kind): Kind => ({ kind, title: kind.typeName, lit: this.#lit.has(markOfType(kind.type)) }),
    );
    // The kinds go first because `#showPlaces` reads the selected kind, and `#showRows` the
    // selected place.
    this.#ui.listTop.setData(kinds);
    this.#showPlaces();
    this.#showRows();
  }

  #showPlaces(): void {
    const kind = this.#ui.listTop.selectedData?.kind;
    // With no kind selected the list of places is emptied, and the rows in turn.
    const places = kind ? ConfigManager.getEquipJinJieData(kind.type) : [];
    this.#ui.listLeft.setData(
      places.map((rows): Place => {
        return { rows, title: rows[0]!.subName, lit: this.#lit.has(markOfPlace(rows[0]!)) };
      }),
    );
  }

  #showRows(): void {
    const { listTop, listLeft, listmiddle } = this.#ui;
    const place: Place | null = listLeft.selectedData;
    const rows = (place?.rows ?? []).map(
      (row): AdvanceRowData => ({
        row,
        needed: nameOf(row.needEquips![0]!, listTop.selectedId),
        lit: this.#lit.has(row.taregtEquip),
      }),
    );
    listmiddle.setData(rows);
  }
}

interface Kind {
  readonly kind: RowOf<'EquipJinJieTypeData'>;
  readonly title: string;
  readonly lit: boolean;
}
interface Place {
  readonly rows: readonly Advancement[];
  readonly title: string;
  readonly lit: boolean;
}

/** The first kind tells of lives and places, the second names the piece, and the others leave it out. */
function nameOf(id: string, kind: number): string {
  const row = equipRow(id);
  // On the first tab a piece with `needZSLv` 3 reads 3转 followed by its `type_str`. A piece
  // without that level falls through to its item name.
  if (kind === 0 && row?.needZSLv) return `${row.needZSLv}转${row.type_str}`;
  // From the third tab on the name is empty, which makes `need` leave the requirement blank while
  // the tips still get the id.
  return kind < 2 ? ItemManager.getItemName(id) : '';
}
