import { Component } from '../engine';

/** A component that shows a record: a cell, a list's row, a panel. */
export abstract class MyComponent<Data = any> extends Component {
  /** Draws anew also for the record that it already holds. */
  isForcedRefresh = false;
  /** @internal */ _dataSource: Data | null | undefined = null;

  /** Another record, unless it is null, is drawn at once; one that was changed in place is not. */
  get dataSource(): Data | null {
    return this._dataSource ?? null;
  }
  set dataSource(data: Data | null | undefined) {
    const next = data ?? null;
    if (next === this._dataSource && !this.isForcedRefresh) return;
    this._dataSource = next;
    if (next !== null) this.updateByDataSource();
  }

  /** Draws `dataSource`. May come before `onLoad`. */
  updateByDataSource(): void {}
  onLoad(): void {}
  onDestroy(): void {}
}
