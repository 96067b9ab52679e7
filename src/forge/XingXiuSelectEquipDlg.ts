/*
 * Lists the equipment that fits a given place and hands the chosen piece on. refresh fills the
 * list; onPutIn emits the selected piece as an event and closes the window, so what becomes of the
 * piece is up to the listeners.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { ItemIndex, ItemType } from '../data/const/items';
import { equipRow } from '../data/itemRows';
import { ItemManager } from '../items/ItemManager';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import type { ItemMsg } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { MsgManager } from '../ui/messages/MsgManager';

/** Chooses a piece of the same constellation from which another one is cast anew. */
export class XingXiuSelectEquipDlg extends BaseDialog {
  readonly #ui = this.refs({ list: List });

  override refresh({ place }: { readonly place: number }): void {
    const places = ConfigManager.getXingXiuByPlaceGetArr(place);
    const pieces = ItemManager.getItemsByItemType(ItemType.Equip).filter(({ id }) => {
      const { quality = 0, otherIndex, putSpace } = equipRow(id)!;
      const isPiece = Number(otherIndex?.[0]) === ItemIndex.xingxiuEquip && quality > 0;
      return isPiece && places.includes(Number(putSpace));
    });
    // What could be sold comes first.
    const isBound = ({ id }: ItemMsg) => Number(equipRow(id)!.isBinded ?? 0);
    // The sort changes the array that filter has made, not the one of the item manager. Being
    // stable, it keeps the former order among the unbound and among the bound.
    this.#ui.list.setData(
      pieces.sort((a, b) => isBound(a) - isBound(b)),
      -1,
      true,
    );
  }

  onPutIn(): void {
    const item: ItemMsg | null = this.#ui.list.selectedData;
    if (!item) {
      MsgManager.showErrorText('请选择要放入的装备');
      return;
    }
    EventCenter.instance.emit(EventType.XING_XIU_FANGRU, item);
    this.onClickCloseBtn();
  }
}
