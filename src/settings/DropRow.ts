/*
 * Draws one kind of drops with a switch for showing and one for picking up, and hands each change
 * to the matching rule. The kind is a whole class or, with an itemId, a single item.
 */
import { Label, Toggle } from '../engine';
import { ListItem } from '../ui/ListItem';
import { type DropKind, pickRule, showRule, switchDrops } from './dropRules';

/** A kind of drops with its two switches. */
export class DropRow extends ListItem<DropKind> {
  readonly #ui = this.refs({ typeName: Label, Toggle1: Toggle, Toggle2: Toggle });

  override updateByDataSource(): void {
    const kind = this.dataSource!;
    const { typeName, Toggle1: shown, Toggle2: picked } = this.#ui;
    // An item counts as on only if its class is on too: without the itemId the same kind asks for
    // the class. With the class off, its items show as off whatever their own rule says.
    const isIn = (rule: typeof showRule) =>
      (!kind.itemId || rule.isOn({ ...kind, itemId: undefined })) && rule.isOn(kind);
    typeName.string = kind.name;
    shown.setChecked(isIn(showRule), false);
    picked.setChecked(isIn(pickRule), false);
  }

  onShow({ isChecked }: Toggle): void {
    switchDrops(showRule, this.dataSource!, isChecked);
  }
  onPick({ isChecked }: Toggle): void {
    switchDrops(pickRule, this.dataSource!, isChecked);
  }
}
