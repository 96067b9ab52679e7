/*
 * Shows a row for each entry of QuickCodeData, with its title and its key. The list gets its
 * renderer before its data, so that the first drawing can already use it.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { Label, type Node } from '../engine';
import { BaseView } from '../ui/BaseView';
import { List } from '../ui/List';

/** What keys do. */
export class QuickCodeView extends BaseView {
  readonly #ui = this.refs({ listCom: List });

  override onLoad(): void {
    super.onLoad();
    const { listCom } = this.#ui;
    // Handed over unbound, which works because renderItem does not use this.
    listCom.renderCallback = this.renderItem;
    listCom.setData(ConfigManager.getAllData(DataFileName.QuickCodeData));
  }

  renderItem(row: Node, _index: number, { title, keycode }: RowOf<'QuickCodeData'>): void {
    row.getChild('txt_name', Label)!.string = title;
    row.getChild('txt_code', Label)!.string = keycode;
  }
}
