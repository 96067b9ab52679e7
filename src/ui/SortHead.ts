import { Component, Node } from '../engine';

/** The arrows of a column that sorts: one shows the direction, both that the list has another order. */
export class SortHead extends Component {
  /** Of the column; null where only one sorts. */
  by: unknown = null;
  readonly #ui = this.refs({ up: Node, down: Node });

  show(rising: boolean | null): void {
    this.#ui.up.active = rising !== false;
    this.#ui.down.active = rising !== true;
  }
}

/** Says by which column the list of a window is sorted; `rising` is null while it is by none. */
export function showOrder(window: Node, by: unknown, rising: boolean | null): void {
  for (const head of window.findBelow(SortHead)) head.show(head.by === by ? rising : null);
}
