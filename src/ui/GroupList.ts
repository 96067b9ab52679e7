import { Component, clone, Handler, Label, type Node, ScrollView, Toggle } from '../engine';
import { ListItem } from './ListItem';

export interface Group<Row = any> {
  readonly title: string;
  readonly rows: readonly Row[];
  /** Its title has a red dot. */
  readonly lit?: boolean;
}

/**
 * Rows in groups, of which one is open at a time. On a scroll view; the first child of "view/content" is the group to
 * copy: "title", a `Toggle` with the caption "txt", and "rows" with the row to copy.
 */
export class GroupList extends Component {
  /** Fills a row that has no `ListItem`. */
  renderCallback: ((node: Node, row: any, index: number, group: number) => void) | null = null;
  /** A row was chosen, by the player or by `select`. */
  onSelect: ((row: any, index: number, group: number) => void) | null = null;
  /** The player has opened a group. */
  onOpen: ((group: number) => void) | null = null;
  #groups: readonly Group[] = [];
  readonly #nodes: Node[] = [];
  #template: Node | null = null;
  #rowTemplate!: Node;
  #opened = -1;
  #chosen = { group: -1, index: -1 };

  /** What is open and what is chosen stay so. */
  setData(groups: readonly Group[]): void {
    this.#prepare();
    this.#groups = groups;
    const nodes = this.#nodes;
    while (nodes.length > groups.length) nodes.pop()!.destroy();
    while (nodes.length < groups.length) nodes.push(this.#copyGroup(nodes.length));
    groups.forEach(({ title, lit = false }, i) => {
      nodes[i]!.getChild('title/txt', Label)!.string = title;
      nodes[i]!.getChild('title/redpoint')!.active = lit;
    });
    this.open(this.#opened);
  }

  /** The group that is open; -1: none. */
  get opened(): number {
    return this.#opened;
  }
  open(group: number): void {
    this.#opened = group;
    this.#nodes.forEach((node, i) => {
      const rows = node.getChild('rows')!;
      rows.active = i === group;
      node.getChild('title', Toggle)!.isChecked = i === group;
      const data = i === group ? this.#groups[i]!.rows : [];
      for (const spare of rows.children.slice(data.length)) spare.destroy();
      for (const [index, row] of data.entries()) {
        this.#fill(rows.children[index] ?? this.#copyRow(rows, i), row, index, i);
      }
    });
  }

  /** Opens the row's group and chooses the row. */
  select(group: number, index: number): void {
    const row = this.#groups[group]?.rows[index];
    if (row === undefined) return;
    this.#chosen = { group, index };
    if (group !== this.#opened) this.open(group);
    else
      for (const node of this.#nodes[group]!.getChild('rows')!.children)
        mark(node, node.siblingIndex === index);
    this.onSelect?.(row, index, group);
  }

  #prepare(): void {
    if (this.#template) return;
    const group = this.getComponent(ScrollView)!.content.children[0]!;
    group.parent = null;
    this.#template = group;
    this.#rowTemplate = group.getChild('rows')!.children[0]!;
    this.#rowTemplate.parent = null;
  }

  #copyGroup(group: number): Node {
    const node = clone(this.#template!);
    node.parent = this.getComponent(ScrollView)!.content;
    node.getChild('title', Toggle)!.click = new Handler(this, () => {
      const opens = group !== this.#opened;
      this.open(opens ? group : -1);
      if (opens) this.onOpen?.(group);
    });
    return node;
  }

  #copyRow(rows: Node, group: number): Node {
    const node = clone(this.#rowTemplate);
    node.parent = rows;
    node.on('touchend', () => this.select(group, node.siblingIndex), this);
    return node;
  }

  #fill(node: Node, row: any, index: number, group: number): void {
    const fill = () => this.renderCallback?.(node, row, index, group);
    const item = node.getComponent(ListItem);
    if (item) item._draw(row, fill);
    else fill();
    mark(node, group === this.#chosen.group && index === this.#chosen.index);
  }
}

function mark(node: Node, on: boolean): void {
  const flag = node.getChild('selectedFlag');
  if (flag) flag.active = on;
  const item = node.getComponent(ListItem);
  if (item) item._selected = on;
}
