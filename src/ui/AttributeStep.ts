import { Label } from '../engine';
import { ListItem } from './ListItem';

/** Of a `NowNext`: name, present and next value. */
export class AttributeStep extends ListItem<readonly string[]> {
  readonly #ui = this.refs({ txtName: Label, txtNow: Label, txtNext: Label });

  override updateByDataSource(): void {
    const { txtName, txtNow, txtNext } = this.#ui;
    [txtName.string, txtNow.string, txtNext.string] = this.dataSource as [string, string, string];
  }
}
