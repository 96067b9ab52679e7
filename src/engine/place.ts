import { Affine, type Point, type Rect } from './affine';
import { Emitter } from './emitter';
import { Change } from './frame';

/**
 * Where a node stands, how large it is and how much of it is seen: y up, degrees counter-clockwise, the position
 * is its anchor point relative to its parent's.
 */
export abstract class Place extends Emitter {
  /** @internal Set while the size waits to be measured; reading the size runs it. */
  _measure: (() => void) | null = null;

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
  #squeeze = 1;
  #fade = 1;
  #layer = 0;

  abstract get parent(): Place | null;

  /** @internal Tells the view. */
  abstract _changed(bits: number): void;
  /** The size or the anchor is another one: what depends on it follows. */
  protected abstract _resized(): void;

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
    this.#changedPlace(Change.place);
  }

  get scaleX(): number {
    return this.#scaleX;
  }
  set scaleX(scale: number) {
    if (scale === this.#scaleX) return;
    this.#scaleX = scale;
    this.#changedPlace(Change.shape);
  }
  get scaleY(): number {
    return this.#scaleY;
  }
  set scaleY(scale: number) {
    if (scale === this.#scaleY) return;
    this.#scaleY = scale;
    this.#changedPlace(Change.shape);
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
    this.#changedPlace(Change.shape);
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
    this._resized();
    this.emit('size-changed');
  }
  /** A rectangle that need not lie around the node's place: its size, and its middle seen from there. */
  setBox(width: number, height: number, middleX: number, middleY: number): void {
    this.#anchorX = 0.5 - middleX / (width || 1);
    this.#anchorY = 0.5 - middleY / (height || 1);
    this.#width = width;
    this.#height = height;
    this._changed(Change.size);
    this._resized();
    this.emit('size-changed');
  }

  get anchorX(): number {
    return this.#anchorX;
  }
  set anchorX(anchor: number) {
    if (anchor === this.#anchorX) return;
    this.#anchorX = anchor;
    this._changed(Change.size);
    this._resized();
  }
  get anchorY(): number {
    return this.#anchorY;
  }
  set anchorY(anchor: number) {
    if (anchor === this.#anchorY) return;
    this.#anchorY = anchor;
    this._changed(Change.size);
    this._resized();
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
    return this.#squeeze;
  }
  set squeeze(size: number) {
    if (size === this.#squeeze) return;
    this.#squeeze = size;
    this._changed(Change.shape);
  }

  /** 0 to 1, besides the opacity, which belongs to the game: how far it has come up. */
  get fade(): number {
    return this.#fade;
  }
  set fade(part: number) {
    if (part === this.#fade) return;
    this.#fade = part;
    this._changed(Change.shown);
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
  get layerRoot(): Place | null {
    let root: Place | null = null;
    for (let n: Place | null = this; n; n = n.parent) if (n.#layer) root = n;
    return root;
  }

  /** @internal From this node's space to UI points, or to scene points below a world camera. */
  _world(): Affine {
    const m = new Affine();
    const top = this.layerRoot;
    for (let n: Place | null = this; n; n = n === top ? null : n.parent) {
      m.within(n.#x, n.#y, n.#angle, n.#scaleX, n.#scaleY);
    }
    return m;
  }

  /**
   * From the node's space to that of the screen, in design points from its bottom left corner; below a world camera to
   * that of the scene. Right at once, whatever has moved above it.
   */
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

  #changedPlace(bits: number): void {
    this._changed(bits);
    this.emit('transform-changed');
  }
}
