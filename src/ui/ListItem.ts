import { BaseView } from './BaseView';

/** A row of a `List`: the list hands it the row's record and tells it whether it is the selected one. */
export class ListItem<Data = any> extends BaseView<Data> {
  #selected = false;

  get _selected(): boolean {
    return this.#selected;
  }
  set _selected(on: boolean) {
    if (on === this.#selected) return;
    this.#selected = on;
    this.updateBySeleected();
  }

  /** For rows that their window fills by hand. */
  init(_data: Data): void {}
  updateBySeleected(): void {}

  /** @internal Draws the row anew, also when its record was changed in place. `fill` may bring another record. */
  _draw(row: Data, fill: () => void): void {
    this._dataSource = undefined;
    fill();
    if (this._dataSource === undefined) this.dataSource = row;
  }
}
