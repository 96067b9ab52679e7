import { Label, Node } from '../engine';
import { ListItem } from '../ui/ListItem';

export interface TabData {
  readonly title: string;
  /** It has a red dot. */
  readonly lit?: boolean;
}

/** A tab of a list, where a table says which there are. */
export class TabRow extends ListItem<TabData> {
  readonly #ui = this.refs({ txt: Label, txtOn: Label, redpoint: Node });

  override updateByDataSource(): void {
    const { title, lit = false } = this.dataSource!;
    const { txt, txtOn, redpoint } = this.#ui;
    txt.string = title;
    txtOn.string = title;
    redpoint.active = lit;
  }
}
