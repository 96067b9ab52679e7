import { Affine, type Point, type Rect } from './affine';
import { type Component, createComponent, type Type } from './component';
import { Emitter } from './emitter';
import { Change, frame, settle } from './frame';

let lastUid = 0;

/** Places its node by its parent's box, as `Align` does. */
export interface Aligner {
  apply(): void;
}
/** Arranges its node's children, as `Layout` does. */
export interface Arranger {
  /** A child came, went, was hidden or changed its size. */
  invalidate(): void;
}

/**
 * A place in the scene tree: y up, degrees counter-clockwise, the position is the node's anchor
 * point relative to its parent's. Draw order is the order of `children`, last on top.
 */
export class Node extends Emitter {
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
  /** @internal How far a press shrinks the picture around the middle of its box. Only the view knows it. */ _squeeze = 1;
  /** @internal How much of it is there while it appears, 0 to 1. Only the view knows it. */ _fade = 1;
  /** @internal Set while the size waits to be measured; reading the size runs it. */ _measure:
    | (() => void)
    | null = null;

  #parent: Node | null = null;
  #children: Node[] = [];
  #lent = false;
  #active = true;
  #activeInTree = false;
  #x = 0;
  #y = 0;
  #scaleX = 1;
  #scaleY = 1;
  #angle = 0;
  #width = 0;
  #height = 0;
  #anchorX = 0.5;
  #anchorY = 0.5;
  #opacity = 255;
  #layer = 0;

  constructor(public name = '') {
    super();
  }

  // ---- tree ----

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
    if (!parent) return;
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

  /** Steps through direct children: "box/row/txtName". */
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

  // ---- components ----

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
    this._changed(Change.look);
    if (!this.#activeInTree) return;
    component._load();
    component._align();
  }

  // ---- end ----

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

  // ---- place and size ----

  get x(): number {
    return this.#x;
  }
  set x(x: number) {
    this.setPosition(x, this.#y);
  }
  get y(): number {
    return this.#y;
  }
  set y(y: number) {
    this.setPosition(this.#x, y);
  }
  setPosition(x: number, y: number): void {
    if (x === this.#x && y === this.#y) return;
    this.#x = x;
    this.#y = y;
    this.#moved();
  }

  get scaleX(): number {
    return this.#scaleX;
  }
  set scaleX(scale: number) {
    if (scale === this.#scaleX) return;
    this.#scaleX = scale;
    this.#moved();
  }
  get scaleY(): number {
    return this.#scaleY;
  }
  set scaleY(scale: number) {
    if (scale === this.#scaleY) return;
    this.#scaleY = scale;
    this.#moved();
  }
  /** Both directions at once; -1 mirrors. */
  get scale(): number {
    return this.#scaleX;
  }
  set scale(scale: number) {
    this.scaleX = scale;
    this.scaleY = scale;
  }
  get angle(): number {
    return this.#angle;
  }
  set angle(angle: number) {
    if (angle === this.#angle) return;
    this.#angle = angle;
    this.#moved();
  }

  get width(): number {
    this._measure?.();
    return this.#width;
  }
  set width(width: number) {
    this.setSize(width, this.#height);
  }
  get height(): number {
    this._measure?.();
    return this.#height;
  }
  set height(height: number) {
    this.setSize(this.#width, height);
  }
  setSize(width: number, height: number): void {
    if (width === this.#width && height === this.#height) return;
    this.#width = width;
    this.#height = height;
    this._changed(Change.size);
    this.#parent?._arranger?.invalidate();
    this._arranger?.invalidate();
    for (const child of this.children) child._aligner?.apply();
    this.emit('size-changed');
  }

  get anchorX(): number {
    return this.#anchorX;
  }
  set anchorX(anchor: number) {
    if (anchor === this.#anchorX) return;
    this.#anchorX = anchor;
    this._changed(Change.size);
  }
  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(anchor: number) {
    if (anchor === this.#anchorY) return;
    this.#anchorY = anchor;
    this._changed(Change.size);
  }

  /** 0 to 255, for the node and all below it. */
  get opacity(): number {
    return this.#opacity;
  }
  set opacity(opacity: number) {
    if (opacity === this.#opacity) return;
    this.#opacity = opacity;
    this._changed(Change.shown);
  }

  /** Shrinks only what is seen, around the middle of the node's box: places and presses know nothing of it. */
  get squeeze(): number {
    return this._squeeze;
  }
  set squeeze(size: number) {
    if (size === this._squeeze) return;
    this._squeeze = size;
    this._changed(Change.place);
  }

  /** The bit by which a camera finds this subtree; 0 = as the parent. */
  get layer(): number {
    return this.#layer;
  }
  set layer(layer: number) {
    if (layer === this.#layer) return;
    this.#layer = layer;
    this._changed(Change.shown);
  }

  /** The topmost node at or above this one that has a layer of its own: a camera draws it, not the interface. */
  get layerRoot(): Node | null {
    let root: Node | null = null;
    for (let n: Node | null = this; n; n = n.#parent) if (n.#layer) root = n;
    return root;
  }

  /** @internal From this node's space to UI points, or to scene points below a world camera. */
  _world(): Affine {
    const m = new Affine();
    const top = this.layerRoot;
    for (let n: Node | null = this; n; n = n === top ? null : n.#parent) {
      m.within(n.#x, n.#y, n.#angle, n.#scaleX, n.#scaleY);
    }
    return m;
  }

  toWorld(p: Point): Point {
    return this._world().apply(p.x, p.y);
  }
  toLocal(world: Point): Point {
    return this._world().invert(world.x, world.y);
  }

  /** The upright box around this node's own rectangle, with scale and rotation. */
  getBoundingBoxToWorld(): Rect {
    const m = this._world();
    const left = -this.#anchorX * this.width;
    const bottom = -this.#anchorY * this.height;
    const corners = [
      m.apply(left, bottom),
      m.apply(left + this.#width, bottom),
      m.apply(left, bottom + this.#height),
      m.apply(left + this.#width, bottom + this.#height),
    ];
    const xs = corners.map((p) => p.x);
    const ys = corners.map((p) => p.y);
    const x = Math.min(...xs);
    const y = Math.min(...ys);
    return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
  }

  /** Whether a point of the node's world space lies in its rectangle. Takes no press. */
  containsUi(p: Point): boolean {
    const { x, y } = this.toLocal(p);
    return this._holds(x, y);
  }

  /** @internal The same for a point of the node's own space. */
  _holds(x: number, y: number): boolean {
    const left = -this.#anchorX * this.width;
    const bottom = -this.#anchorY * this.height;
    return x >= left && x < left + this.#width && y >= bottom && y < bottom + this.#height;
  }

  // ---- changes ----

  /** @internal */
  _changed(bits: number): void {
    if (this._changes === 0 && this._inScene) frame.changed.push(this);
    this._changes |= bits;
  }

  /** @internal */
  _changedLook(): void {
    this._changed(Change.look);
  }

  #moved(): void {
    this._changed(Change.place);
    this.emit('transform-changed');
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
    // A hook may have switched it on again.
    if (this.#activeInTree) return;
    for (const child of this.children) if (child.#activeInTree) child.#switchOff();
    this.emit('deactivated');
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
  for (const node of nodes) {
    // A hook may add components, or switch off or destroy what follows.
    for (let i = 0; i < node._components.length && node.activeInTree && node._valid; i++)
      node._components[i]!._load();
  }
  for (const node of nodes) {
    for (let i = 0; i < node._components.length && node.activeInTree && node._valid; i++)
      node._components[i]!._align();
  }
}
