/*
 * Shows the equipment that the plan's packs bring and how far the player is with one whole suit.
 * `#draw` gives each `PlanPiece` its plan row, then compares the suit's pieces with what is worn
 * and colours the texts by the result. It runs on `refresh` and after each item change, so both
 * halves follow what the player puts on. From a piece `onGo` leads to its tab in the plan's
 * window.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { COLOR_CONST } from '../data/const/colours';
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { equipRow } from '../data/itemRows';
import { Node, RichText, Sprite } from '../engine';
import { ItemManager } from '../items/ItemManager';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import { LayerManager } from '../ui/LayerManager';
import { ListItem } from '../ui/ListItem';
import { paint } from '../ui/markup/HtmlUtils';
import { UIEffectComp } from '../ui/UIEffectComp';
import { type PlanRow, pieceText, planRows } from './plan';

const SUIT = '29_1';
const { GREEN, TITLE } = COLOR_CONST;
const PLAIN = '#DFCAA4';

/** All the equipment of the plan, what of it the player has, and what the whole suit gives. */
export class BaFuXuanBingDlg extends BaseDialog {
  readonly #ui = this.refs({ piece: [PlanPiece], txt2: RichText, richEquip: RichText, richSuit: RichText });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#draw);
  }

  override refresh(): void {
    this.#draw();
  }

  #draw(): void {
    const { piece, txt2, richEquip, richSuit } = this.#ui;
    const rows = planRows();
    // The cells are fixed in the layout, so those beyond the last plan row are hidden and get no
    // data.
    for (const [i, one] of piece.entries()) {
      one.node.active = i in rows;
      if (rows[i]) one.dataSource = rows[i];
    }
    const suit = ConfigManager.getData(DataFileName.EquipSuitData, SUIT);
    if (!suit) return;
    // An id without an equipment row drops out here and does not count in the total either.
    const pieces = (suit.equips ?? []).flatMap((id) => equipRow(id) ?? []);
    // What counts is the level of whatever is worn in the same place, not its id: for a piece of
    // level 3, another of level 5 will do. An empty place is never met, even if the piece has no
    // level and counts as 0.
    const isMet = ({ putSpace, itemLv }: (typeof pieces)[number]) => {
      const worn = ItemManager.getItemInfo(putSpace!, ItemIndex.hunhuanIndex);
      return !!worn && (equipRow(worn.id)?.itemLv ?? 0) >= (itemLv ?? 0);
    };
    const met = pieces.filter(isMet).length;
    const isWhole = met === pieces.length;
    const count = `(${met}/${pieces.length})`;
    // Only a complete suit turns the count green: 3 of 4 stays as (3/4) in the text's own colour.
    txt2.string = `${paint(TITLE, suit['name'])} ${isWhole ? paint(GREEN, count) : count}`;
    richEquip.string = pieces.map((piece) => paint(isMet(piece) ? GREEN : PLAIN, piece.name)).join('\n');
    richSuit.string = paint(isWhole ? GREEN : PLAIN, suit['desc']);
  }
}

export class PlanPiece extends ListItem<PlanRow> {
  /** Whoever buys it wears it at once. */
  override isForcedRefresh = true;
  readonly #ui = this.refs({
    kf_giftbox: Sprite,
    txtName: Sprite,
    effectNode: UIEffectComp,
    rich: RichText,
    btnGo: Node,
    img_ycd: Node,
  });

  override updateByDataSource(): void {
    const { index, effectId, hunhuanequip } = this.dataSource!;
    // The three entries are strings: container, place and item id. The lookup below takes the
    // first two as numbers and in the opposite order, place first.
    const [container, place, id] = hunhuanequip as [string, string, string];
    const { kf_giftbox, txtName, effectNode, rich, btnGo, img_ycd } = this.#ui;
    kf_giftbox.frame = `plan/xbzy_zs${index}`;
    txtName.frame = `plan/xbzy_img${index}`;
    effectNode.play(effectId, 0, 0);
    rich.string = pieceText(id);
    // Null means that the place is empty. The mark and the button exclude each other.
    const isWorn = ItemManager.getItemInfo(Number(place), Number(container)) !== null;
    img_ycd.active = isWorn;
    btnGo.active = !isWorn;
  }

  onGo(): void {
    // The window takes this number as a tab counted from 1, so index 3 opens the third pack.
    LayerManager.instance.showDlg(DialogName.BaFuJiHuaDlg, this.dataSource!.index);
  }
}
