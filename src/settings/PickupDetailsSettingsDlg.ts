/*
 * Lists the items of the class that refresh is given, under the name of that class. Rows are
 * redrawn whenever the drop rules change, and the rules are handed over for keeping once, when the
 * dialog is disabled, not at every switch.
 */
import { Label } from '../engine';
import { EventType } from '../kit/EventType';
import { BaseDialog } from '../ui/BaseDialog';
import { List } from '../ui/List';
import { type DropKind, itemsOfClass, keepDropRules } from './dropRules';

/** The same for the items of one class. */
export class PickupDetailsSettingsDlg extends BaseDialog {
  readonly #ui = this.refs({ txtTitle: Label, list: List });

  override onLoad(): void {
    super.onLoad();
    this.hear(EventType.DROP_RULES_CHANGE, () => this.#ui.list.updateAll());
  }
  override refresh({ name, classify }: DropKind): void {
    const { txtTitle, list } = this.#ui;
    txtTitle.string = name;
    list.setData(itemsOfClass(classify));
  }
  onDisable(): void {
    keepDropRules();
  }
}
