/*
 * Shows the level of one fixed item, the attributes of this level beside the next, and the price
 * of the step. The level lives in a player attribute, and each drawing looks up two neighbouring
 * rows of the table by it. Raising it only sends a request; the page redraws when the attribute or
 * the item's count changes.
 */
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { GlobalData } from '../../data/player/GlobalData';
import { Button, Label, Node } from '../../engine';
import { EventType } from '../../kit/EventType';
import { MsgId } from '../../net/proto/MsgId';
import { stepsOf } from '../../ui/AttributeStep';
import { BaseDialog } from '../../ui/BaseDialog';
import { ItemCell } from '../../ui/ItemCell';
import { ItemConsume } from '../../ui/ItemConsume';
import { List } from '../../ui/List';
import { MsgManager } from '../../ui/messages/MsgManager';

const CROWN = '330101';

const row = (level: number) => ConfigManager.getData(DataFileName.LongmianData, String(level));

/** The dragon's crown, which grows with the wardrobe. */
export class LongmianDlg extends BaseDialog {
  readonly #ui = this.refs({
    cell: ItemCell,
    txtLevel: Label,
    inactive: Node,
    attributes: List,
    step: Node,
    cost: ItemConsume,
    btnUp: Button,
    imgMax: Node,
  });

  override onLoad(): void {
    super.onLoad();
    this.#ui.cell.init({ id: CROWN, count: 1 });
    this.hear(EventType.ITEM_CHANGE, (changes) => {
      // An event without a list of changes may concern anything, so it redraws too; otherwise only
      // a change to the crown's own id does.
      if (!changes || CROWN in changes) this.#draw();
    });
    this.watch([NET_ATT.longmian_lv], this.#draw);
    this.#draw();
  }

  #draw(): void {
    const { txtLevel, inactive, attributes, step, cost, imgMax } = this.#ui;
    const level = GlobalData.playerData.getNetNumber(NET_ATT.longmian_lv);
    // A null `next` marks the top level: the step is hidden and the sign for the maximum shown.
    const [now, next] = [row(level), row(level + 1)];
    txtLevel.string = `等级：${level}级`;
    inactive.active = level === 0;
    step.active = next !== null;
    imgMax.active = next === null;
    attributes.setData(
      stepsOf([now?.magicAttr, now?.magicAttrPars], next && [next.magicAttr, next.magicAttrPars]),
    );
    // Unlike rebirth, the price of leaving a level stands in the row of that level, and only its
    // first item is shown.
    const [item, count] = now?.needItem?.[0] ?? [];
    if (next && item) cost.init(item, count!);
  }

  onUp(): void {
    this.ask(MsgId.C2S_675, null, () => MsgManager.showSuccess('升级成功'), this.#ui.btnUp);
  }
}
