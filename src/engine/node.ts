import { type Component, createComponent, type Type } from './component';
import { Change, frame, settle } from './frame';
import { Place } from './place';

let lastUid = 0;

/** Places its node by its parent's box, as `Align` does. */
export interface Aligner {
  apply(): void;
}
/** Arranges its node's children, as `Layout` does. */
export interface Arranger {
  /** A child came, went, was hidden or changed its size. */
  invalidate(): void;
  /** Its children stand one after the other or below each other from the left: texts without a side begin there. */
  readonly fromLeft: boolean;
}

/**
 * A place in the scene tree, with its components. Draw order is the order of `children`, last on top.
 * Events: "size-changed", "transform-changed", "deactivated", "destroyed", and those of `PointerInput`.
 */
export class Node extends Place {
  readonly uid = ++lastUid;
  /** Free for callers: a row's record, an id. */
  data: unknown = null;
  /** A plain number that moves nothing until the parent's `sortChildren()`. */
  zIndex = 0;
  /** Takes presses although it has no control: windows, covers. */
  blockInput = false;

  /** @internal */ _components: Component[] = [];
  /** @internal */ _inScene = false;
  /** @internal Change bits that the view has not seen yet. */ _changes = 0;
  /** @internal What the view keeps for this node. */ _view: unknown = null;
  /** @internal */ _aligner: Aligner | null = null;
  /** @internal */ _arranger: Arranger | null = null;
  /** @internal Outside its scroll view: neither drawn nor hit, but as active as ever. */ _culled = false;

  #parent: Node | null = null;
  #children: Node[] = [];
  #lent = false;
  #active = true;
  #activeInTree = false;

  constructor(public name = '') {
    super();
  }

  /** Without one it keeps its state and its listeners, and whoever took it out destroys it. */
  get parent(): Node | null {
    return this.#parent;
  }
  set parent(parent: Node | null) {
    const old = this.#parent;
    if (parent === old || !this._valid) return;
    for (let n = parent; n; n = n.#parent) {
      if (n === this) throw new Error(`"${this.path}" cannot move into itself`);
    }
    if (parent && !parent._valid)
      throw new Error(`"${parent.name}" is destroyed and takes no child "${this.name}"`);
    if (old) {
      old.#own().splice(old.#children.indexOf(this), 1);
      old.#childrenChanged();
    }
    this.#parent = parent;
    if (this._culled) this._changed(Change.shown);
    this._culled = false;
    if (parent) {
      parent.#own().push(this);
      parent.#childrenChanged();
    }
    const inScene = parent?._inScene ?? false;
    if (inScene !== this._inScene) this._enterScene(inScene);
    this.#alignActive();
  }

  /** Safe to walk while children come and go: a change makes a new list. */
  get children(): readonly Node[] {
    this.#lent = true;
    return this.#children;
  }

  /** @internal The same list for walks that call nobody: it need not be copied afterwards. */
  get _childList(): readonly Node[] {
    return this.#children;
  }

  get active(): boolean {
    return this.#active;
  }
  set active(on: boolean) {
    if (on === this.#active || !this._valid) return;
    this.#active = on;
    this._changed(Change.shown);
    this.#parent?._arranger?.invalidate();
    this.#alignActive();
  }

  /** This node and all above it are active, and the whole is in the running scene. */
  get activeInTree(): boolean {
    return this.#activeInTree;
  }

  get inScene(): boolean {
    return this._inScene;
  }

  /** For log lines: "Canvas/UILayer/BagDlg". */
  get path(): string {
    return this.#parent?.name ? `${this.#parent.path}/${this.name}` : this.name;
  }

  override toString(): string {
    return `"${this.path}"`;
  }

  get siblingIndex(): number {
    return this.#parent ? this.#parent.#children.indexOf(this) : 0;
  }

  /** Numbers past the end mean last, that is on top. */
  setSiblingIndex(index: number): void {
    const parent = this.#parent;
    if (!parent || !this._valid) return;
    const from = parent.#children.indexOf(this);
    const to = Math.max(0, Math.min(index, parent.#children.length - 1));
    if (from === to) return;
    const list = parent.#own();
    list.splice(from, 1);
    list.splice(to, 0, this);
    parent.#childrenChanged();
  }

  /** Ascending by `zIndex`, stable, and cheap when little is out of place. */
  sortChildren(): void {
    let list = this.#children;
    let sorted = true;
    for (let i = 1; i < list.length && sorted; i++) sorted = list[i - 1]!.zIndex <= list[i]!.zIndex;
    if (sorted) return;
    list = this.#own();
    for (let i = 1; i < list.length; i++) {
      const node = list[i]!;
      let j = i - 1;
      for (; j >= 0 && list[j]!.zIndex > node.zIndex; j--) list[j + 1] = list[j]!;
      list[j + 1] = node;
    }
    this.#childrenChanged();
  }

  /** Steps through direct children: "box/row/txtName". Null when one is missing. */
  getChild(path: string): Node | null;
  getChild<T>(path: string, type: Type<T>): T | null;
  getChild<T>(path: string, type?: Type<T>): Node | T | null {
    let node: Node | undefined = this;
    for (const name of path.split('/')) {
      node = node.#children.find((c) => c.name === name);
      if (!node) return null;
    }
    return type ? node.getComponent(type) : node;
  }

  addComponent<T>(type: Type<T>): T {
    const component = createComponent(type, this);
    this._attach(component as Component);
    return component;
  }

  /** By class, by base class, or by a class's `static type`. */
  getComponent<T>(type: Type<T> | string): T | null {
    for (const c of this._components) {
      if (typeof type === 'string' ? (c.constructor as typeof Component).type === type : c instanceof type) {
        return c as T;
      }
    }
    return null;
  }

  /** The nearest component of this class here or above. */
  findAbove<T>(type: Type<T>): T | null {
    for (let node: Node | null = this; node; node = node.#parent) {
      const hit = node.getComponent(type);
      if (hit) return hit;
    }
    return null;
  }

  /** All components of this class here and below. */
  findBelow<T>(type: Type<T>, found: T[] = []): T[] {
    for (const c of this._components) if (c instanceof type) found.push(c as T);
    for (const child of this.#children) child.findBelow(type, found);
    return found;
  }

  removeComponent(component: Component): void {
    const at = this._components.indexOf(component);
    if (at < 0) return;
    this._components = this._components.filter((c) => c !== component);
    component._end();
    component._bury();
    this._changed(Change.look);
  }

  /** @internal */
  _attach(component: Component): void {
    this._components.push(component);
    // Whoever comes too late must not live on alone.
    if (!this._valid) component._end();
    this._changed(Change.look);
    if (!this.#activeInTree) return;
    component._load();
    component._align();
  }

  /**
   * At once nothing here is valid any more and all listeners, schedules and tweens have ended;
   * at the end of the frame `onDisable`, `onDestroy` and the event "destroyed" follow.
   */
  destroy(): void {
    if (!this._valid) return;
    const parent = this.#parent;
    if (parent) {
      parent.#own().splice(parent.#children.indexOf(this), 1);
      parent.#childrenChanged();
    }
    const all = this._collect([]);
    for (const node of all) node._end('destroyed');
    for (const node of all) for (const c of node._components) c._end();
    frame.dying.push(this);
  }

  destroyChildren(): void {
    for (const child of this.children) child.destroy();
  }

  /** @internal */
  _bury(): void {
    for (const c of this._components) c._bury();
    this.#activeInTree = false;
    for (const child of this.#children) child._bury();
    this.emit('destroyed');
    this._end();
  }

  /** @internal This node and all below, parents first. */
  _collect(into: Node[]): Node[] {
    into.push(this);
    for (const child of this.#children) child._collect(into);
    return into;
  }

  /** @internal */
  _depth(): number {
    let depth = 0;
    for (let n = this.#parent; n; n = n.#parent) depth++;
    return depth;
  }

  /** @internal */
  _changed(bits: number): void {
    if (this._changes === 0 && this._inScene) frame.changed.push(this);
    this._changes |= bits;
  }

  /** @internal */
  _changedLook(): void {
    this._changed(Change.look);
  }

  protected override _resized(): void {
    this.#parent?._arranger?.invalidate();
    this._arranger?.invalidate();
    for (const child of this.children) child._aligner?.apply();
  }

  #childrenChanged(): void {
    this._changed(Change.children);
    this._arranger?.invalidate();
  }

  /** The list to change: a new one when somebody may be walking the old. */
  #own(): Node[] {
    if (this.#lent) {
      this.#children = this.#children.slice();
      this.#lent = false;
    }
    return this.#children;
  }

  /** @internal */
  _enterScene(inScene: boolean): void {
    this._inScene = inScene;
    if (inScene && this._changes) frame.changed.push(this);
    for (const child of this.#children) child._enterScene(inScene);
  }

  /** Activates or deactivates the subtree when flags, place in the tree or scene say so. */
  #alignActive(): void {
    const on = this.#active && this._inScene && (!this.#parent || this.#parent.#activeInTree);
    if (on === this.#activeInTree) return;
    if (on) activate(this);
    else this.#switchOff();
  }

  /** @internal For the scene root, which has no parent. */
  _run(on: boolean): void {
    this._enterScene(on);
    this.#alignActive();
  }

  /** @internal */
  _switchOn(into: Node[]): void {
    this.#activeInTree = true;
    into.push(this);
    for (const child of this.#children) if (child.#active) child._switchOn(into);
  }

  #switchOff(): void {
    this.#activeInTree = false;
    for (const c of this._components.slice()) c._align();
    for (const child of this.children) {
      // A hook may have switched this on again, or moved the child elsewhere.
      if (this.#activeInTree) break;
      if (child.#activeInTree && child.#parent === this) child.#switchOff();
    }
    if (!this.#activeInTree) this.emit('deactivated');
  }
}

/** First places and sizes, then every `onLoad` from the top down, then every `onEnable`. */
function activate(root: Node): void {
  const nodes: Node[] = [];
  root._switchOn(nodes);
  for (const node of nodes) {
    node._aligner?.apply();
    node._arranger?.invalidate();
  }
  settle();
  // What takes the size of its content has it only now.
  for (const node of nodes) if (node._arranger) node._aligner?.apply();
  for (const node of nodes) {
    // A hook may add and remove components, or switch off or destroy what follows.
    for (const c of node._components) if (node.activeInTree && node._valid) c._load();
  }
  for (const node of nodes) {
    for (const c of node._components) if (node.activeInTree && node._valid) c._align();
  }
}
