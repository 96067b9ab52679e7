import { ConfigManager } from '../../data/config/ConfigManager';
import { BaseDialog } from '../../ui/BaseDialog';
import { ItemCell } from '../../ui/ItemCell';
import { List } from '../../ui/List';
import { lootOf } from '../loot';

/** What may fall in an event: a level of the guild's map, or the things themselves. */
export class MolongRewardDlg extends BaseDialog<number | readonly string[]> {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    this.#ui.list.renderCallback = (node, _index, item) =>
      node.getComponent(ItemCell)!.init(item, { showCount: false });
  }

  override refresh(what: number | readonly string[] | null): void {
    const ids = typeof what === 'number' ? ConfigManager.getFamilyBossRewardByLevel(what)?.reward : what;
    this.#ui.list.setData(lootOf(ids));
  }
}
