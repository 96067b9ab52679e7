/*
 * Lists the floors of the vault with their costs, the cost of the next one and the day's prizes.
 * Everything about progress comes from cleared(): the row colours, the scroll position, the floors
 * left and whether the player can go on. The floors come from the config table, while the prizes
 * are asked from the server at each refresh. Going on only opens the entry window, where the
 * payment is made.
 */
import { COLOR_CONST } from '../../data/const/colours';
import { DialogName } from '../../data/DialogName';
import { LanguageConst } from '../../data/text/LanguageConst';
import { Button, Label } from '../../engine';
import { EventType } from '../../kit/EventType';
import { format } from '../../kit/format';
import { MsgId } from '../../net/proto/MsgId';
import { BaseDialog } from '../../ui/BaseDialog';
import { LayerManager } from '../../ui/LayerManager';
import { List } from '../../ui/List';
import { ListItem } from '../../ui/ListItem';
import { cleared, FLOORS, type Floor, floorAt, keyOf } from './vault';

/**
 * Either one is enough: the key items or the diamonds.
 */
const costOf = (floor: Floor) => `${keyOf(floor).text}或${floor.consumeGold}钻石`;

export class VaultFloorRow extends ListItem<Floor> {
  readonly #ui = this.refs({ txtFloor: Label, txtCost: Label });

  override updateByDataSource(): void {
    const floor = this.dataSource!;
    const { txtFloor, txtCost } = this.#ui;
    // With 4 floors cleared, floor 4 gives 0 and looks done, floor 5 gives 1 and is white as the
    // next, and floor 6 gives 2 and is greyed.
    const ahead = floor.index - cleared();
    txtFloor.string = `${floor.index}层`;
    txtCost.string = costOf(floor);
    txtFloor.color = txtCost.color = ahead <= 0 ? '#9b7c79' : ahead === 1 ? COLOR_CONST.WHITE : '#7B7B7B';
  }
}

/** The vault of heaven: its floors, what they cost, and the prizes of the day. */
export class TianGuanDlg extends BaseDialog {
  readonly #ui = this.refs({
    list: List,
    listPrizes: List,
    txtLeft: Label,
    txtCost: Label,
    btnGo: Button,
  });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#showCost);
  }

  override refresh(): void {
    const { list, listPrizes, txtLeft, btnGo } = this.#ui;
    // Floors count from 1, so index 0 becomes floor 1. Numbers without a row in the table are
    // dropped.
    const floors = Array.from({ length: FLOORS }, (_, i) => floorAt(i + 1)).filter((floor) => floor !== null);
    list.setData(floors);
    // The number of cleared floors is also the index of the next one: after 4, index 4 holds floor
    // 5.
    list.scrollTo(cleared());
    const left = FLOORS - cleared();
    txtLeft.string = left > 0 ? format(LanguageConst.tianguan_1, left) : LanguageConst.tianguan_5;
    btnGo.interactable = left > 0;
    this.#showCost();
    this.ask(MsgId.C2S_1047, null, ({ items }) => listPrizes.setData(items));
  }
  #showCost(): void {
    // Null once the last floor is cleared, and then there is no cost to name.
    const next = floorAt(cleared() + 1);
    this.#ui.txtCost.string = next ? costOf(next) : '无';
  }

  onGo(): void {
    // Without a next floor the press does nothing.
    if (floorAt(cleared() + 1)) LayerManager.instance.showOrHideDlg(DialogName.TianGuanPopDlg);
  }
}
