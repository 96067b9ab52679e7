import { Button, Component, Handler, Label, Node, sceneRoot } from '../engine';
import { List } from './List';

/** Above this many, the options scroll. */
const IN_SIGHT = 7;

/** Chooses one of several words: "txt" shows it; "drop" has the others and opens over the whole window. */
export class DropDown extends Component {
  /** The player has chosen; code that sets `selected` tells nobody. */
  onSelect: ((index: number) => void) | null = null;
  /** Of the words, where they have their own. */
  colours: readonly string[] = [];
  readonly #ui = this.refs({ txt: Label, drop: Node, cover: Node, box: Node, options: List });
  #options: readonly string[] = [];
  #selected = 0;

  get options(): readonly string[] {
    return this.#options;
  }
  set options(options: readonly string[]) {
    this.#options = options;
    this.selected = Math.max(0, Math.min(this.#selected, options.length - 1));
  }
  get selected(): number {
    return this.#selected;
  }
  set selected(index: number) {
    this.#selected = index;
    if (this._loaded) this.#show();
  }

  onLoad(): void {
    const { cover, options } = this.#ui;
    this.getComponent(Button)!.click = new Handler(this, () => this.#open());
    cover.on('touchstart', this.#close, this);
    options.renderCallback = (row, index, text: string) => {
      this.#write(row.getChild('txt', Label)!, text, index);
      row.getChild('on')!.active = index === this.#selected;
    };
    options.selectedCallBack = (_row, index) => {
      this.#close();
      if (index === this.#selected) return;
      this.selected = index;
      this.onSelect?.(index);
    };
    this.#show();
  }

  onDisable(): void {
    this.#close();
  }
  onDestroy(): void {
    this.#ui.drop.destroy();
  }

  #show(): void {
    this.#write(this.#ui.txt, this.#options[this.#selected] ?? '', this.#selected);
  }

  #write(label: Label, text: string, index: number): void {
    label.string = text;
    if (this.colours[index]) label.color = this.colours[index];
  }

  #open(): void {
    const { drop, box, options } = this.#ui;
    const { node } = this;
    const over = windowOf(node);
    drop.parent = over;
    drop.scale = widthOf(node) / widthOf(over);
    const rows = Math.min(this.#options.length, IN_SIGHT);
    box.setSize(node.width, rows * ROW + 2 * EDGE);
    drop.active = true;
    options.setData(this.#options, -1, true);

    // Below the field, or above it where the screen ends.
    const { width, height, anchorX, anchorY } = node;
    const [left, bottom] = [-anchorX * width, -anchorY * height];
    const room = node.toWorld({ x: 0, y: bottom - box.height }).y;
    const corner = { x: left, y: room < 0 ? bottom + height + box.height : bottom };
    const { x, y } = over.toLocal(node.toWorld(corner));
    drop.setPosition(x, y);
  }

  #close(): void {
    const { drop } = this.#ui;
    if (!drop.active) return;
    drop.active = false;
    drop.parent = this.node;
  }
}

/** Of one option, and around them all. */
const ROW = 40;
const EDGE = 5;

/** The outermost node around it that takes presses: there the options lie over everything, and end with the window. */
function windowOf(node: Node): Node {
  const canvas = sceneRoot.children[0]!;
  let found = canvas;
  for (let n = node.parent; n && n !== canvas; n = n.parent) if (n.blockInput) found = n;
  return found;
}

/** Of one point, on the screen. */
const widthOf = (node: Node) => node.toWorld({ x: 1, y: 0 }).x - node.toWorld({ x: 0, y: 0 }).x;
