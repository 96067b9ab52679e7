/*
 * Offers destinations in two lists: the groups, and the places of the chosen group. `refresh`
 * builds the groups anew from the table and selects one; the first list reports a selection to
 * `#choose`, which fills the second list or refuses. That link is made in `onLoad` and has to
 * exist before anything is selected.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { DialogName } from '../data/DialogName';
import { mapRow } from '../data/mapRow';
import { Button, Label } from '../engine';
import { closeOnLeaving, travel } from '../play/travel';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { ListItem } from '../ui/ListItem';
import { MsgManager } from '../ui/messages/MsgManager';
import { mapEntry } from './mapEntry';

type Place = RowOf<'ChuanSongData'>;
/** The first row is its header. */
type Group = readonly [header: Place, ...places: Place[]];

export class TransferGroupRow extends ListItem<Group> {
  readonly #ui = this.refs({ txt: Label });

  override updateByDataSource(): void {
    this.#ui.txt.string = this.dataSource![0].mainName;
  }
}

export class TransferRow extends ListItem<Place> {
  readonly #ui = this.refs({ txt: Label });

  override updateByDataSource(): void {
    const { mapid, note } = this.dataSource!;
    const map = mapRow(mapid);
    this.#ui.txt.string = map?.name ?? note;
    // A place without a map row still shows its `note`, but cannot be clicked.
    this.getComponent(Button)!.interactable = map !== null && mapEntry(mapid).isOpen;
  }

  onGo(): void {
    travel(this.dataSource!.transfer);
    closeOnLeaving(DialogName.NpcTransferDlg);
  }
}

/** Flies the player to wherever he may go. */
export class NpcTransferDlg extends BaseDialog {
  override mapChange2Close = true;
  readonly #ui = this.refs({ listMap: List, listCom: List });
  #groups: readonly Group[] = [];
  #selected = 0;

  /** By their key, in the order of the table; what the player may not enter is left out. */
  static getAllNpcTransferData(): ReadonlyMap<string, Group> {
    const groups = new Map<string, Place[]>();
    for (const place of ConfigManager.getAllData(DataFileName.NpcTransfer) ?? []) {
      if (place.check && !mapEntry(place.check).isOpen) continue;
      groups.set(place.group, [...(groups.get(place.group) ?? []), place]);
    }
    // The lowest `index` moves to the front and so becomes the header, which is why sorting waits
    // until the groups are complete.
    for (const places of groups.values()) places.sort((a, b) => a.index - b.index);
    // The cast holds because a group is created together with its first place, so none is empty.
    return groups as ReadonlyMap<string, readonly Place[]> as ReadonlyMap<string, Group>;
  }

  override onLoad(): void {
    super.onLoad();
    this.#ui.listMap.selectedCallBack = (_node, index) => this.#choose(index);
  }

  override refresh(): void {
    this.#groups = [...NpcTransferDlg.getAllNpcTransferData().values()];
    const isOpen = ([{ mapid }]: Group) => !mapid || mapEntry(mapid).isOpen;
    const kept = this.#groups[this.#selected];
    // The earlier choice is kept while its group is open; otherwise the first open group is taken,
    // or -1 if there is none.
    if (!kept || !isOpen(kept)) this.#selected = this.#groups.findIndex(isOpen);
    this.#ui.listMap.setData(this.#groups);
    this.#ui.listMap.selectedId = this.#selected;
    // With -1 there is no group to choose, so the places of an earlier choice are cleared here.
    if (this.#selected < 0) this.#ui.listCom.setData([]);
  }

  #choose(index: number): void {
    const [{ mapid }, ...places] = this.#groups[index]!;
    const { isOpen, refusal } = mapid ? mapEntry(mapid) : { isOpen: true, refusal: '' };
    if (isOpen) {
      this.#selected = index;
      this.#ui.listCom.setData(places);
      return;
    }
    MsgManager.showErrorText(refusal);
    // Puts the mark back on the last accepted group. The check keeps a refused group from
    // selecting itself again and again.
    if (index !== this.#selected) this.#ui.listMap.selectedId = this.#selected;
  }
}
