/*
 * Shows what the next strengthening step of one look brings and costs, and asks the server for it.
 * The look passed to refresh is kept in #look; #draw takes the present step and the next from
 * Wardrobe and fills both sides from them. onRise does nothing with the reply: the new level
 * appears when YICHU_LV_CHANGE runs #draw again.
 */
import { MagicManager } from '../data/attr/MagicManager';
import type { RowOf } from '../data/config/rows';
import { DownLoadUtils } from '../data/files/DownLoadUtils';
import { Button, Label, Node, Sprite } from '../engine';
import { EventType } from '../kit/EventType';
import { MsgId } from '../net/proto/MsgId';
import { BaseDialog } from '../ui/BaseDialog';
import { cornerText, ItemCell } from '../ui/ItemCell';
import { ItemConsume } from '../ui/ItemConsume';
import { List } from '../ui/List';
import { isTitle, type Look, Wardrobe } from './Wardrobe';

/**
 * Null stands for level 0 or for a level that has no row.
 */
type Step = RowOf<'FashionQiangHuaData'> | null;
const gives = (step: Step) => MagicManager.getCompareMagicAttr(step?.magicAttr, step?.magicAttrPar);

/** Makes something of the wardrobe stronger, step by step. */
export class FashionQiangHuaDlg extends BaseDialog<Look> {
  readonly #ui = this.refs({
    fs_name: Label,
    itemCell: [ItemCell],
    icon: [Sprite],
    txtRight: [Label],
    attributes: List,
    itemConsume: ItemConsume,
    btnUp: Button,
    pub_maxlv: Node,
  });
  #look: Look | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.YICHU_LV_CHANGE, this.#draw);
  }

  override refresh(look: Look | null): void {
    this.#look = look;
    // There is nothing to draw without a look, so the dialog closes itself.
    if (look) this.#draw();
    else this.onClickCloseBtn();
  }

  #draw(): void {
    const look = this.#look;
    if (!look) return;
    const { fs_name, itemCell, icon, txtRight, attributes, itemConsume, btnUp, pub_maxlv } = this.#ui;
    const now = Wardrobe.stepOf(look.id);
    // One level above the present: at level 3 the row of level 4. Null means that the highest
    // level is reached.
    const next = Wardrobe.stepOf(look.id, Wardrobe.levelOf(look.id) + 1);
    fs_name.string = Wardrobe.nameOf(look);
    // At the highest level both sides show the present step, so neither side is left blank.
    for (const [i, step] of [now, next ?? now].entries()) {
      itemCell[i]!.node.active = !isTitle(look);
      icon[i]!.node.active = isTitle(look);
      if (isTitle(look)) this.loadRemoteImg(DownLoadUtils.getImgUrl(look.imgUrl), icon[i]!);
      else itemCell[i]!.init({ id: look.itemid, count: 0 }, { showBinded: false });
      txtRight[i]!.string = cornerText(step?.iconflag ?? '');
    }
    // Rows follow the next step, with the old value looked up by name. If the present step gives
    // attack 10 and the next attack 15 and defence 5, the rows are attack 10 to 15 and defence 0
    // to 5.
    const before = new Map(gives(now).map(({ name, value }) => [name, value]));
    attributes.setData(
      gives(next ?? now).map(({ name, value }) => [name, before.get(name) ?? '0', next ? value : '已满']),
    );
    for (const { node } of [itemConsume, btnUp]) node.active = next !== null;
    pub_maxlv.active = next === null;
    // The price of a rise stands in the row of the level one leaves, as Wardrobe.canRise also
    // reads it.
    const [item, count] = now?.needItems ?? [];
    if (next && item) itemConsume.init(item, Number(count), { showAdd: true });
  }

  onRise(): void {
    this.ask(MsgId.C2S_2591, { strValue: this.#look!.id }, () => {}, this.#ui.btnUp);
  }
}
