/*
 * Fills six equipment cells for two dialogs that share one class. The name under which the dialog
 * was opened selects the container and the places in #fill, which runs on refresh and after item
 * changes.
 */
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { Node } from '../engine';
import { fillWorn, type WornPlaces } from '../items/wornCells';
import { EventType } from '../kit/EventType';
import type { ViewPlayer } from '../net/proto/messages';
import { BaseDialog } from '../ui/BaseDialog';

/**
 * Each pair maps a place in the container to a cell. The first kind starts at place 2, so place 2
 * fills cell 0 and place 7 fills cell 5; the second maps straight.
 */
const kinds: Readonly<Record<string, WornPlaces>> = {
  [DialogName.SpecialEquipDlg]: {
    container: ItemIndex.equip,
    cells: { 2: 0, 3: 1, 4: 2, 5: 3, 6: 4, 7: 5 },
    hasMenu: false,
  },
  [DialogName.PanGuFuEquipDlg]: {
    container: ItemIndex.pangufu,
    cells: { 0: 0, 1: 1, 2: 2, 3: 3, 4: 4, 5: 5 },
    hasMenu: false,
  },
};

/** Six pieces of a kind of their own. */
export class SixEquipDlg extends BaseDialog<ViewPlayer> {
  readonly #ui = this.refs({ equipBox: Node });
  #player: ViewPlayer | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.ITEM_CHANGE, this.#fill);
  }
  override refresh(player: ViewPlayer | null): void {
    this.#player = player;
    this.#fill();
  }
  #fill(): void {
    // A dialog name without an entry here draws nothing, so another kind of six needs a row in
    // kinds.
    const kind = kinds[this.dlgName];
    if (kind && this.node.activeInTree) fillWorn(this.node, this.#ui.equipBox, kind, this.#player);
  }
}
