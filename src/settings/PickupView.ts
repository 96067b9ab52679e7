/*
 * Lists the configured classes of drops and redraws them when the drop rules change, wherever that
 * was done. As in the dialog for single items, the rules are handed over for keeping when the view
 * is disabled.
 */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { DialogName } from '../data/DialogName';
import { EventType } from '../kit/EventType';
import { BaseView } from '../ui/BaseView';
import { LayerManager } from '../ui/LayerManager';
import { List } from '../ui/List';
import { DropRow } from './DropRow';
import { keepDropRules } from './dropRules';

/** Which drops are shown and picked up, by class. */
export class PickupView extends BaseView {
  readonly #ui = this.refs({ list: List });

  override onLoad(): void {
    super.onLoad();
    const { list } = this.#ui;
    list.setData(ConfigManager.getAllData(DataFileName.PickupData));
    this.hear(EventType.DROP_RULES_CHANGE, () => list.updateAll());
  }
  onDisable(): void {
    keepDropRules();
  }
}

/**
 * Adds the way from a class to its items: the row's own data is passed on, and the dialog takes
 * name and classify from it.
 */
export class DropClassRow extends DropRow {
  onDetails(): void {
    LayerManager.instance.showDlg(DialogName.PickupDetailsSettingsDlg, this.dataSource!);
  }
}
