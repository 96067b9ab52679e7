import { Component } from '../component';
import { frame, type Settler, settle } from '../frame';
import type { Arranger, Node } from '../node';

const parts = { start: 0, center: 0.5, end: 1 };
const largest = (sizes: number[]) => sizes.reduce((a, b) => Math.max(a, b), 0);

/**
 * Puts its node's active children in a row, a column or a grid, in their order. Those that have an
 * `Align` of their own stand outside of it: backgrounds, marks over a corner.
 */
export class Layout extends Component implements Arranger, Settler {
  #type: 'row' | 'column' | 'grid' = 'row';
  #spacingX = 0;
  #spacingY = 0;
  // Whoever changes one of these later calls `updateLayout`.
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;
  /** The node takes the length of its content: a row's width, a column's and a grid's height. */
  fit = false;
  /** Where the children of a row, a column or a grid's line stand when there is more room than they need. */
  along: 'start' | 'center' | 'end' = 'start';
  /** In the other direction the children stay where they are, or stand at the top or left, in the middle, at the end. */
  across: 'free' | 'start' | 'center' | 'end' = 'free';
  /** There the node takes the size of its largest child. */
  fitAcross = false;
  /** Of a grid: so many columns of the same width, which its children take. 0: they keep their own. */
  columns = 0;
  /** The changes that it makes itself call for no second round. */
  #working = false;

  constructor() {
    super();
    this.node._arranger = this;
    this.invalidate();
  }

  /** A row leaves the children's heights in the parent alone, a column the other direction; a grid fills rows. */
  get type(): 'row' | 'column' | 'grid' {
    return this.#type;
  }
  set type(type: 'row' | 'column' | 'grid') {
    this.#type = type;
    this.invalidate();
  }

  get spacingX(): number {
    return this.#spacingX;
  }
  set spacingX(spacing: number) {
    this.#spacingX = spacing;
    this.invalidate();
  }
  get spacingY(): number {
    return this.#spacingY;
  }
  set spacingY(spacing: number) {
    this.#spacingY = spacing;
    this.invalidate();
  }

  get fromLeft(): boolean {
    return this.#type !== 'column' || this.across === 'start' || this.across === 'free';
  }

  /** Lays out now, inner layouts and texts first; afterwards sizes are right. */
  updateLayout(): void {
    this.invalidate();
    settle();
  }

  invalidate(): void {
    if (!this.#working) frame.layouts.add(this);
  }

  override get _state(): readonly string[] {
    const padding = ['paddingLeft', 'paddingRight', 'paddingTop', 'paddingBottom'];
    return ['type', 'spacingX', 'spacingY', ...padding, 'fit', 'along', 'across', 'fitAcross', 'columns'];
  }

  /** @internal */
  _settle(): void {
    if (!this._valid || !this.enabled || this.#working) return;
    this.#working = true;
    try {
      const children = this.node._childList.filter((child) => child.active && !child._aligner);
      if (this.#type === 'grid') this.#grid(children);
      else this.#line(children, this.#type === 'row');
    } finally {
      this.#working = false;
    }
  }

  /** @internal */
  override _end(): void {
    super._end();
    if (this.node._arranger === this) this.node._arranger = null;
  }

  #line(children: readonly Node[], row: boolean): void {
    const { node } = this;
    const sum = (sizes: number[], gap: number) =>
      sizes.reduce((a, b) => a + b, gap * Math.max(0, sizes.length - 1));
    if (row) {
      const width = sum(
        children.map((c) => c.width),
        this.spacingX,
      );
      if (this.fit) node.width = this.paddingLeft + width + this.paddingRight;
      if (this.fitAcross) {
        node.height = this.paddingTop + largest(children.map((c) => c.height)) + this.paddingBottom;
      }
      const room = node.height - this.paddingTop - this.paddingBottom;
      const top = (1 - node.anchorY) * node.height - this.paddingTop;
      const spare = node.width - this.paddingLeft - width - this.paddingRight;
      let x = this.paddingLeft + spare * parts[this.along] - node.anchorX * node.width;
      for (const child of children) {
        child.x = x + child.anchorX * child.width;
        x += child.width + this.spacingX;
        if (this.across === 'free') continue;
        child.y = top - (room - child.height) * parts[this.across] - (1 - child.anchorY) * child.height;
      }
      return;
    }
    const height = sum(
      children.map((c) => c.height),
      this.spacingY,
    );
    if (this.fit) node.height = this.paddingTop + height + this.paddingBottom;
    if (this.fitAcross) {
      node.width = this.paddingLeft + largest(children.map((c) => c.width)) + this.paddingRight;
    }
    const room = node.width - this.paddingLeft - this.paddingRight;
    const left = this.paddingLeft - node.anchorX * node.width;
    const spare = node.height - this.paddingTop - height - this.paddingBottom;
    let y = (1 - node.anchorY) * node.height - this.paddingTop - spare * parts[this.along];
    for (const child of children) {
      child.y = y - (1 - child.anchorY) * child.height;
      y -= child.height + this.spacingY;
      if (this.across === 'free') continue;
      child.x = left + (room - child.width) * parts[this.across] + child.anchorX * child.width;
    }
  }

  #grid(children: readonly Node[]): void {
    const { node } = this;
    const room = node.width - this.paddingLeft - this.paddingRight;
    if (this.columns) {
      const width = (room - this.spacingX * (this.columns - 1)) / this.columns;
      for (const child of children) child.width = width;
    }
    const places: [child: Node, x: number, line: { top: number; width: number }][] = [];
    let line = { top: this.paddingTop, width: 0 };
    let height = 0;
    for (const child of children) {
      let x = line.width && line.width + this.spacingX;
      // Half a point of grace: stretched widths are seldom whole.
      if (x > 0 && x + child.width > room + 0.5) {
        x = 0;
        line = { top: line.top + height + this.spacingY, width: 0 };
        height = 0;
      }
      places.push([child, x, line]);
      line.width = x + child.width;
      height = Math.max(height, child.height);
    }
    if (this.fit) node.height = line.top + height + this.paddingBottom;
    const left = this.paddingLeft - node.anchorX * node.width;
    const upper = (1 - node.anchorY) * node.height;
    for (const [child, x, { top, width }] of places) {
      child.setPosition(
        left + (room - width) * parts[this.along] + x + child.anchorX * child.width,
        upper - top - (1 - child.anchorY) * child.height,
      );
    }
  }
}
