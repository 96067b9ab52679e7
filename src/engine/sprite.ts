import type { Slice, SpriteFrame } from './assetKinds';
import { assets } from './assets';
import { Component } from './component';
import { isValid } from './life';

/** Of "sheet/frame", when both are there. */
function frameOf(name: string): SpriteFrame | null {
  const slash = name.lastIndexOf('/');
  return assets.sheet(name.slice(0, slash))?.frame(name.slice(slash + 1)) ?? null;
}

/** Shows a picture in its node's rectangle. */
export class Sprite extends Component {
  #frame: SpriteFrame | null = null;
  /** The text that named the frame, kept while its sheet is missing. */
  #named = '';
  #autoSize = false;
  #slice: Slice | null = null;
  #color = '#ffffff';
  #grey = false;
  #fill: 'none' | 'horizontal' | 'vertical' | 'radial' = 'none';
  #fillStart = 0;
  #fillRange = 1;
  #material: string | null = null;

  /** "sheet/frame", a frame, or nothing. A frame that is missing or freed shows nothing. */
  get frame(): SpriteFrame | null {
    return isValid(this.#frame) ? this.#frame : null;
  }
  set frame(frame: SpriteFrame | string | null) {
    const before = this.missing;
    this.#named = typeof frame === 'string' ? frame : '';
    const found = typeof frame === 'string' ? frameOf(frame) : (frame ?? null);
    if (found === this.#frame && this.missing === before) return;
    this.#frame = found;
    this.#fitSize();
    this.node._changedLook();
  }
  /** The frame that was named and does not exist; the view tells where. */
  get missing(): string {
    return this.#frame ? '' : this.#named;
  }
  get frameName(): string {
    return this.#named || (this.#frame?.path ?? '');
  }

  /** Another frame of the sprite's own sheet. */
  changeSpriteFrameFromAtlas(name: string): void {
    const sheet = this.#frame?.sheet;
    if (sheet) this.frame = `${sheet.name}/${name}`;
  }

  /** The node takes the picture's size; else the picture fills the node. */
  get autoSize(): boolean {
    return this.#autoSize;
  }
  set autoSize(on: boolean) {
    this.#autoSize = on;
    this.#fitSize();
  }
  /** Borders that keep their size; a sheet may fix them for a frame. */
  get slice(): Slice | null {
    return this.#slice ?? this.frame?.slice ?? null;
  }
  set slice(slice: Slice | null) {
    if (slice === this.#slice) return;
    this.#slice = slice;
    this.node._changedLook();
  }
  /** Multiplies the picture. */
  get color(): string {
    return this.#color;
  }
  set color(color: string) {
    if (color === this.#color) return;
    this.#color = color;
    this.node._changedLook();
  }
  get grey(): boolean {
    return this.#grey;
  }
  set grey(on: boolean) {
    if (on === this.#grey) return;
    this.#grey = on;
    this.node._changedLook();
  }
  get fill() {
    return this.#fill;
  }
  set fill(fill: 'none' | 'horizontal' | 'vertical' | 'radial') {
    if (fill === this.#fill) return;
    this.#fill = fill;
    this.node._changedLook();
  }
  /** 0..1, where the shown part begins: left, bottom, or on the circle from the top, counter-clockwise. */
  get fillStart(): number {
    return this.#fillStart;
  }
  set fillStart(start: number) {
    if (start === this.#fillStart) return;
    this.#fillStart = start;
    this.node._changedLook();
  }
  /** -1..1; beyond means full. */
  get fillRange(): number {
    return this.#fillRange;
  }
  set fillRange(range: number) {
    if (range === this.#fillRange) return;
    this.#fillRange = range;
    this.node._changedLook();
  }
  /** A name registered with the view, such as "petrified". */
  get material(): string | null {
    return this.#material;
  }
  set material(name: string | null) {
    if (name === this.#material) return;
    this.#material = name;
    this.node._changedLook();
  }

  override get _state(): readonly string[] {
    return ['frame', 'autoSize', 'slice', 'color', 'grey', 'fill', 'fillStart', 'fillRange', 'material'];
  }

  #fitSize(): void {
    const frame = this.frame;
    if (this.#autoSize && frame) this.node.setSize(frame.width, frame.height);
  }
}

/** Clips everything below its node, drawing and input, to the node's rectangle. */
export class Mask extends Component {}

/** The cameras at work. */
export const cameras = new Set<Camera>();

/** Draws the nodes of its layers, with its own node's position in the middle of the screen. */
export class Camera extends Component {
  /** Bits of the node layers it draws. */
  layers = 0;
  /** Half of the visible height, in the units of the scene. */
  #halfHeight = 0;

  onEnable(): void {
    cameras.add(this);
  }
  onDisable(): void {
    cameras.delete(this);
  }

  get halfHeight(): number {
    return this.#halfHeight;
  }
  set halfHeight(halfHeight: number) {
    if (halfHeight === this.#halfHeight) return;
    this.#halfHeight = halfHeight;
    this.node._changedLook();
  }
}
