import { attempt, Button, clone, defer, input, isValid, Layout, Node, ScrollView } from '../engine';
import { thingOf } from '../kit/thingOf';
import { Chooser } from './Chooser';
import { ListItem } from './ListItem';

/** Up to so many rows are there right after `setData`; of more, only those in sight and those that are asked for. */
const ALL_AT_ONCE = 50;
/** Of those so many are made in a frame: a full bag opens within a few of them, and holds up none. */
const IN_A_FRAME = 16;
/** Seconds for which a choice waits until its rows have come again. */
const PATIENCE = 10;
/** Points before and after the view in which rows are there already. */
const AHEAD = 200;

interface Row {
  /** A copy of the template, or an empty node that keeps its place. */
  node: Node;
  made: boolean;
  /** Shows what `setData` brought last. */
  drawn: boolean;
}

/**
 * Rows on a scroll view, copied from the first child of "view/content"; without any its child "empty" shows. A `Layout`
 * on the content says how they stand; without one they follow the direction in which the view scrolls. Row i is child i
 * of the content, and the chosen one shows its child "selectedFlag". An index keeps its node until the next `setData`.
 */
export class List extends Chooser {
  /** Fills a row. It must set everything, since nodes are used again for other records. */
  renderCallback: ((node: Node, index: number, data: any) => void) | null = null;
  /** Called for a tap on another row, and when code selects one. */
  selectedCallBack: ((node: Node, index: number, previous: number, data: any) => void) | null = null;

  /**
   * What makes a record the same one in the next data: `list.keyOf = (mail) => mail.id`. The selection then stays with the
   * thing, not with its place, and there is none when the thing is gone.
   */
  keyOf: ((data: any) => unknown) | null = null;

  /**
   * Its records never change, and leave only at the start: each is drawn once, and what the player looks at stays where
   * it is.
   */
  isLog = false;

  #data: readonly any[] = [];
  readonly #rows: Row[] = [];
  // Known from the first use on.
  #scroll!: ScrollView;
  #layout!: Layout;
  #template!: Node;
  #isRow = false;
  #selected = -1;
  #lastSelected = -1;
  /** What the player had chosen before his window was refreshed, while its rows are on their way. */
  #kept: unknown = null;
  /** Data was set since the last call of `selectedCallBack`. */
  #isNew = false;
  /** The row that `scrollTo` has just brought to the start of the view: it stays there while the rows find their sizes. */
  #pinned = -1;
  #pinnedLength = 0;
  #filling = false;
  /** Rows that can still be made in this frame. */
  #left = IN_A_FRAME;
  #isDue = false;

  get renderCall() {
    return this.renderCallback;
  }
  set renderCall(fn) {
    this.renderCallback = fn;
  }

  get dataList(): readonly any[] {
    return this.#data;
  }
  get numItems(): number {
    return this.#rows.length;
  }
  get content(): Node {
    return this.getComponent(ScrollView)!.content;
  }
  /** The nodes of all rows. In a long list this makes them all. */
  get listContent(): readonly Node[] {
    return this.#rows.map((_, i) => this.getItemByListId(i)!);
  }

  override onLoad(): void {
    this.#prepare();
    for (const node of [this.content, this.#scroll.view]) {
      node.on('transform-changed', this.#look, this);
      node.on('size-changed', this.#look, this);
    }
    this.#look();
  }

  /** Until its rows have come: it does not say yet that there are none. */
  clear(): void {
    this.setData([]);
    const empty = this.node.getChild('empty');
    if (empty) empty.active = false;
  }

  /** Draws all rows anew, at least `count`, and keeps the selection unless `clear`. A record may be null. */
  setData(rows: readonly any[] | null | undefined, count = -1, clear = false): void {
    this.#prepare();
    this.#replace(() => this.#take(rows, count, clear));
  }
  #take(rows: readonly any[] | null | undefined, count: number, clear: boolean): void {
    const chosen = this.selectedData;
    const shown = this.isLog ? this.#roll(rows?.[0]) : [];
    this.#data = rows ?? [];
    this.#isNew = true;
    this.#resize(Math.max(this.#data.length, count));
    const empty = this.node.getChild('empty');
    if (empty) empty.active = !this.#rows.length;
    if (this.keyOf && chosen) {
      const key = this.keyOf(chosen);
      this.#selected = this.#data.findIndex((data) => this.keyOf!(data) === key);
    }
    if (clear || this.#selected >= this.#rows.length) this.selectedId = -1;
    this.#rows.forEach((row, i) => {
      row.drawn &&= i < shown.length && shown[i] === this.#data[i];
    });
    this.#fill();
  }

  /** A pointer that rests on a button was meant for the row that has been there. */
  #replace(change: () => void): void {
    const pointed = this.#pointed();
    change();
    const now = this.#pointed();
    if (!now || now.key === pointed?.key) return;
    // A row that is a button itself only leads somewhere, as tasks do.
    for (const part of now.node.children) for (const button of part.findBelow(Button)) button.renew();
  }

  /** The row under a resting pointer, and what makes its record the same one. */
  #pointed(): { readonly node: Node; readonly key: unknown } | null {
    const index = input.restsOn(this.node) ? this.#rows.findIndex(({ node }) => input.restsOn(node)) : -1;
    const row = this.#rows[index];
    const data = this.#data[index] ?? null;
    return row ? { node: row.node, key: data && (this.keyOf ?? thingOf)(data) } : null;
  }

  /** Rows of records that have left at the start go to the end, for new ones. Gives the records that are still shown. */
  #roll(first: unknown): readonly unknown[] {
    const gone = this.#data.indexOf(first);
    if (gone <= 0) return gone === 0 ? this.#data : [];
    const { offset } = this.#scroll;
    const length = this.#startOf(gone) - this.#startOf(0);
    this.#arranged(() => {
      for (const row of this.#rows.splice(0, gone)) {
        row.drawn = false;
        row.node.setSiblingIndex(Number.POSITIVE_INFINITY);
        this.#rows.push(row);
      }
    });
    const axis = this.#isRow ? 'x' : 'y';
    this.#scroll.shift({
      x: 0,
      y: 0,
      [axis]: Math.max(offset[axis] - length, 0) - this.#scroll.offset[axis],
    });
    return this.#data.slice(gone);
  }

  updateAll(): void {
    this.#prepare();
    for (const row of this.#rows) row.drawn = false;
    this.#fill();
  }

  updateItem(index: number | readonly number[]): void {
    for (const i of typeof index === 'number' ? [index] : index) if (this.#rows[i]?.drawn) this.#draw(i);
  }

  /** Draws a record's row anew: after an answer that concerned it. */
  redraw(record: any): void {
    this.updateItemByFun((data) => data === record);
  }

  updateItemByFun(test: (data: any) => boolean): void {
    this.#rows.forEach((row, i) => {
      if (row.drawn && test(this.#data[i] ?? null)) this.#draw(i);
    });
  }

  /** Null only for an index that does not exist. */
  getItemByListId(index: number): Node | null {
    const row = this.#rows[index];
    if (!row) return null;
    if (!row.drawn) this.#draw(index);
    return row.node;
  }

  get selectedId(): number {
    return this.#selected;
  }
  /** -1 selects none, without a call. The same row again calls only when data was set since. */
  set selectedId(index: number) {
    const kept = index >= 0 && this.#kept !== null ? this.#indexOf(this.#kept) : -1;
    if (index >= 0) this.#kept = null;
    this.#select(kept < 0 ? index : kept);
  }
  #select(index: number): void {
    const node = this.getItemByListId(index);
    const next = node ? index : -1;
    if (next === this.#selected && !(node && this.#isNew)) return;
    const before = this.#selected;
    this.#lastSelected = before;
    this.#selected = next;
    this.#mark(before);
    this.#mark(next);
    this.notifySingleSelect();
  }
  /** The list stays where he has scrolled it, too. */
  override rememberChoice(): () => void {
    if (!this.#template) return () => {};
    const { offset } = this.#scroll;
    const choose = this.#rememberRow();
    return () => {
      choose();
      this.#unpin();
      this.#scroll.scrollTo(offset);
    };
  }
  #rememberRow(): () => void {
    const { selectedData } = this;
    if (!selectedData) return () => {};
    const key = (this.keyOf ?? thingOf)(selectedData);
    const before = this.#data;
    return () => {
      const index = this.#indexOf(key);
      if (index >= 0) this.selectedId = index;
      if (index >= 0 && this.#data !== before) return;
      this.#kept = key;
      this.scheduleOnce(this.#forget, PATIENCE);
    };
  }
  readonly #forget = () => {
    this.#kept = null;
  };
  #indexOf(key: unknown): number {
    return this.#data.findIndex((data) => data && (this.keyOf ?? thingOf)(data) === key);
  }
  /** The record of the selected row. */
  get selectedData(): any {
    return this.#data[this.#selected] ?? null;
  }
  get lastSelectedId(): number {
    return this.#lastSelected;
  }

  /** Calls `selectedCallBack` for the selected row. */
  notifySingleSelect(): void {
    const index = this.#selected;
    const node = this.getItemByListId(index);
    if (!node) return;
    this.#isNew = false;
    this.selectedCallBack?.(node, index, this.#lastSelected, this.#data[index] ?? null);
  }

  #mark(index: number): void {
    const row = this.#rows[index];
    if (!row?.made) return;
    const on = index === this.#selected;
    const flag = row.node.getChild('selectedFlag');
    if (flag) flag.active = on;
    const item = row.node.getComponent(ListItem);
    if (item) item._selected = on;
  }

  /** Brings a row to the start of the view, as far as there are rows behind it; at once or in `seconds`. */
  scrollTo(index: number, seconds = 0): void {
    const last = this.#rows.length - 1;
    if (last < 0) return;
    const target = Math.min(Math.max(index, 0), last);
    if (seconds > 0) {
      this.#go(target, seconds);
      return;
    }
    this.#replace(() => {
      this.#go(target);
      this.#pinned = target;
      this.#fill();
    });
    this.scheduleOnce(this.#unpin, 0.1);
  }

  /** Scrolls as far as it takes to see all of a row. */
  reveal(index: number): void {
    const node = this.getItemByListId(index);
    if (!node) return;
    const side = this.#isRow ? 'width' : 'height';
    const axis = this.#isRow ? 'x' : 'y';
    this.#layout.updateLayout();
    // Asking for it gives the view its size.
    const farthest = this.#scroll.maxOffset[axis];
    const start = this.#startOf(index);
    const least = index === this.#rows.length - 1 ? farthest : start + node[side] - this.#scroll.view[side];
    const now = this.#scroll.offset[axis];
    const next = Math.min(Math.max(now, least), index ? start : 0);
    if (next !== now) this.#scroll.scrollTo({ [axis]: next });
  }

  #go(index: number, seconds = 0): void {
    this.#layout.updateLayout();
    // The first row shows what the content leaves free before it.
    const start = index === 0 ? 0 : this.#startOf(index);
    this.#scroll.scrollTo(this.#isRow ? { x: start } : { y: start }, seconds);
    this.#pinnedLength = this.#length;
  }

  get #length(): number {
    return this.#isRow ? this.content.width : this.content.height;
  }

  readonly #unpin = () => {
    this.#pinned = -1;
  };

  /** From the start of the content to the start of a row. */
  #startOf(index: number): number {
    const { content } = this;
    const { node } = this.#rows[index]!;
    if (this.#isRow) return node.x - node.anchorX * node.width + content.anchorX * content.width;
    return (1 - content.anchorY) * content.height - node.y - (1 - node.anchorY) * node.height;
  }

  #prepare(): void {
    if (this.#template) return;
    const scroll = this.getComponent(ScrollView)!;
    const { content } = scroll;
    // A copy of a list in use brings its template along.
    let shelf = this.node.getChild('template');
    if (!shelf) {
      const first = content.children[0];
      if (!first) throw new Error(`${this}: no row to copy in "${content.path}"`);
      shelf = new Node('template');
      shelf.active = false;
      shelf.parent = this.node;
      first.parent = shelf;
      first.active = true;
    }
    this.#template = shelf.children[0]!;
    content.destroyChildren();

    let layout = content.getComponent(Layout);
    if (!layout) {
      layout = content.addComponent(Layout);
      layout.type = scroll.vertical ? 'column' : 'row';
    }
    layout.fit = true;
    this.#scroll = scroll;
    this.#layout = layout;
    this.#isRow = layout.type === 'row';
    // Growing at its end moves no row.
    if (this.#isRow) content.anchorX = 0;
    else content.anchorY = 1;
    if (layout.type === 'grid' && !content.width) content.width = scroll.view.width;
    scroll.scrollTo(this.#isRow ? { x: 0 } : { y: 0 });
  }

  #resize(count: number): void {
    const rows = this.#rows;
    this.#pinned = Math.min(this.#pinned, count - 1);
    this.#arranged(() => {
      while (rows.length > count) rows.pop()!.node.destroy();
      while (rows.length < count) {
        const made = count <= ALL_AT_ONCE;
        const node = made ? this.#copy() : this.#gap();
        node.parent = this.content;
        rows.push({ node, made, drawn: false });
      }
    });
  }

  #copy(): Node {
    const node = clone(this.#template!);
    node.on('touchend', () => this.#tap(node), this);
    return node;
  }

  #tap(node: Node): void {
    this.#kept = null;
    this.selectedId = this.#rows.findIndex((row) => row.node === node);
  }

  /** Stands for a row that nobody has seen yet. */
  #gap(): Node {
    const { name, x, y, width, height, anchorX, anchorY } = this.#template!;
    return Object.assign(new Node(name), { x, y, width, height, anchorX, anchorY });
  }

  #draw(index: number): void {
    const row = this.#rows[index];
    // Drawing another row may have set other data.
    if (!row) return;
    row.drawn = true;
    if (!row.made) {
      const gap = row.node;
      row.made = true;
      row.node = this.#copy();
      row.node.setPosition(gap.x, gap.y);
      row.node.parent = this.content;
      row.node.setSiblingIndex(index);
      gap.destroy();
    }
    const { node } = row;
    const data = this.#data[index] ?? null;
    const fill = () => this.renderCallback?.(node, index, data);
    const item = node.getComponent(ListItem);
    attempt(() => (item ? item._draw(data, fill) : fill()), node);
    this.#mark(index);
  }

  /** The content has moved or changed its size. Not at once: it may be in the middle of its layout. */
  #look(): void {
    if (this.#isDue || this.#filling) return;
    this.#isDue = true;
    defer(() => {
      this.#isDue = false;
      if (isValid(this)) this.#fill();
    });
  }

  /** Draws the rows that must be there: their sizes may bring others into the view. */
  #fill(): void {
    if (this.#filling) return;
    this.#filling = true;
    try {
      for (let round = 0; round < 20; round++) {
        this.#layout.updateLayout();
        if (this.#pinned >= 0 && this.#length !== this.#pinnedLength) this.#go(this.#pinned);
        const due = this.#missing();
        if (!due.length) break;
        const seen = this.#pinned < 0 ? this.#seen() : -1;
        const before = seen < 0 ? 0 : this.#startOf(seen);
        const { offset } = this.#scroll;
        const ready = due.filter((i) => this.#mayDraw(i));
        this.#arranged(() => {
          for (const i of ready) this.#draw(i);
        });
        if (this.#rows[seen]) this.#keep(offset, this.#startOf(seen) - before);
        if (ready.length < due.length) break;
      }
    } finally {
      this.#filling = false;
    }
  }

  #mayDraw(index: number): boolean {
    if (this.#rows.length <= ALL_AT_ONCE || this.#rows[index]!.made) return true;
    if (this.#left === IN_A_FRAME) this.scheduleOnce(this.#goOn, 0);
    return --this.#left >= 0;
  }

  readonly #goOn = () => {
    this.#left = IN_A_FRAME;
    this.#fill();
  };

  /** Rows that must be drawn now. */
  #missing(): number[] {
    const rows = this.#rows;
    const all = rows.length <= ALL_AT_ONCE;
    const [from, to] = all ? [0, 0] : this.#view(AHEAD);
    const due: number[] = [];
    for (let i = 0; i < rows.length; i++) {
      if (!rows[i]!.drawn && (all || this.#isBetween(i, from, to))) due.push(i);
    }
    return due;
  }

  /** The first row in the view that shows what it should; -1 when all of them are new. */
  #seen(): number {
    if (this.#rows.length <= ALL_AT_ONCE) return -1;
    const [from, to] = this.#view(0);
    return this.#rows.findIndex((row, i) => row.drawn && this.#isBetween(i, from, to));
  }

  #view(more: number): readonly [from: number, to: number] {
    const { view, offset } = this.#scroll;
    const start = this.#isRow ? offset.x : offset.y;
    return [start - more, start + (this.#isRow ? view.width : view.height) + more];
  }

  #isBetween(index: number, from: number, to: number): boolean {
    const { node } = this.#rows[index]!;
    const start = this.#startOf(index);
    return start < to && start + (this.#isRow ? node.width : node.height) > from;
  }

  /** Rows before the view have other sizes than expected: what the player looks at stays where it is. */
  #keep(offset: { x: number; y: number }, grown: number): void {
    if (!grown) return;
    const scroll = this.#scroll;
    const axis = this.#isRow ? 'x' : 'y';
    const by = offset[axis] + grown - scroll.offset[axis];
    scroll.shift({ x: 0, y: 0, [axis]: by });
  }

  /** One layout for many changes. */
  #arranged(change: () => void): void {
    const layout = this.#layout;
    layout.enabled = false;
    try {
      change();
    } finally {
      layout.enabled = true;
      layout.updateLayout();
    }
  }
}
