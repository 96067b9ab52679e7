/** The display object of one node: its pictures and texts, then its children on top of them. */
import {
  type BatcherPipe,
  Container,
  ExtensionType,
  extensions,
  type Instruction,
  type InstructionSet,
  type Matrix,
  type Renderer,
  type WebGLRenderer,
} from 'pixi.js';
import type { Node } from '../node';
import { CORNER, type GameBatcher, type Piece } from './batch';
import { texts } from './texts';

/** Nodes this far outside of the picture are left out when a batch is built. */
const FAR = 320;
/** One that comes as near as this needs a new batch, and so does a camera that has moved as far. */
const NEAR = FAR / 2;

type Box = [left: number, bottom: number, right: number, top: number];

/** A part of what a camera sees, or the interface; y is up, as in the nodes. What changes in one leaves the others alone. */
export class Layer extends Container {
  /** Canvas pixels for one unit. */
  pixels = 1;
  /** Something on it was moved since it was drawn. */
  moved = false;
  /** Where its corners are kept, and how many numbers of them there are so far. */
  batcher: GameBatcher | null = null;
  filled = 0;
  /** Where everything stands that is not hidden, in the order of the tree; what is left behind the last is old. */
  readonly places: Matrix[] = [];
  standing = 0;
  #seen: Box = [0, 0, 0, 0];

  constructor() {
    super({ isRenderGroup: true });
  }

  /** What is seen now. */
  look(left: number, bottom: number, right: number, top: number): void {
    const now: Box = [left, bottom, right, top];
    if (now.every((side, i) => Math.abs(side - this.#seen[i]!) < NEAR)) return;
    this.#seen = now;
    this.renderGroup.structureDidChange = true;
  }

  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: never): void {
    this.filled = 0;
    this.standing = 0;
    // What has come into sight or has moved to another parent may have its old size.
    texts.look(this);
    super.collectRenderablesSimple(set, renderer, layer);
  }

  shows(x: number, y: number): boolean {
    const seen = this.#seen;
    return x > seen[0] && y > seen[1] && x < seen[2] && y < seen[3];
  }

  isWithin(reach: number, [left, bottom, right, top]: Box): boolean {
    const seen = this.#seen;
    return (
      right > seen[0] - reach && top > seen[1] - reach && left < seen[2] + reach && bottom < seen[3] + reach
    );
  }
}

export class Mirror extends Container {
  readonly renderPipeId = 'node';
  pieces: Piece[] = [];
  /** Clips what is below to the node's rectangle. */
  masking = false;
  /** Was too far away when the batch was built. */
  away = false;
  /** This or something below it was. */
  partlyAway = false;
  /** Where it stands in the batch and among the places, with all below it. */
  begin = 0;
  end = 0;
  first = 0;
  last = 0;
  /** It or something below is drawn by a camera. */
  hasWorld = false;
  /** It stands in or below a node that a camera draws. */
  inWorld = false;

  // What was last taken over from the node.
  layerSet: number;
  zoomX = 1;
  zoomY = 1;
  turn = 0;

  constructor(readonly node: Node) {
    super();
    this.layerSet = node.layer;
  }

  get layer(): Layer {
    return this.parentRenderGroup.root as Layer;
  }

  /** Most changes are moves, hundreds in a frame. For them nothing is worked out anew: all that is there is shifted. */
  moveTo(x: number, y: number): void {
    const { _position: place, localTransform, parent } = this;
    let byX = x - place._x;
    let byY = y - place._y;
    // From or to a place that is none, nothing can be shifted.
    if (!this.parentRenderGroup || this.didChange || !Number.isFinite(byX + byY)) {
      this.position.set(x, y);
      return;
    }
    place._x = localTransform.tx = x;
    place._y = localTransform.ty = y;
    if (!parent!.renderGroup) {
      const { a, b, c, d } = parent!.relativeGroupTransform;
      [byX, byY] = [a * byX + c * byY, b * byX + d * byY];
    }
    // What is hidden gets its place when it is shown again.
    if (this.globalDisplayStatus < 7) return;
    const { layer } = this;
    layer.moved = true;
    const { places } = layer;
    for (let i = this.first; i < this.last; i++) {
      const its = places[i]!;
      its.tx += byX;
      its.ty += byY;
    }
    layer.batcher?.shift(this.begin, this.end, byX, byY);
    if (this.#comesNear()) this.rebuild();
  }

  #comesNear(): boolean {
    if (!this.partlyAway || this.globalDisplayStatus < 7) return false;
    return (
      (this.away && this.isWithin(NEAR)) || this.children.some((child) => (child as Mirror).#comesNear())
    );
  }

  /** Other pieces than before. */
  rebuild(): void {
    if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
  }

  /** Tells the renderer that the pieces changed. */
  touch(): void {
    if (this.didViewUpdate) return;
    this.didViewUpdate = true;
    this.parentRenderGroup?.onChildViewUpdate(this as never);
  }

  override collectRenderablesSimple(set: InstructionSet, { renderPipes }: Renderer): void {
    this.#collect(set, renderPipes.batch, this.layer);
  }

  /** Puts what it shows into the batch, and then its children. */
  #collect(set: InstructionSet, batch: BatcherPipe, layer: Layer): void {
    this.didViewUpdate = false;
    if (this.masking) {
      batch.break(set);
      set.add(new Clip(this, true));
    }
    const { pieces, children } = this;
    this.begin = layer.filled;
    this.first = layer.standing++;
    layer.places[this.first] = this.relativeGroupTransform;
    this.away = pieces.length > 0 && !this.isWithin(FAR, layer);
    for (let i = 0; i < pieces.length; i++) {
      const piece = pieces[i]!;
      piece.packed = 0;
      if (this.away) continue;
      piece.prepare();
      if (!piece.texture) continue;
      piece.packed = piece.attributeSize;
      batch.addToBatch(piece, set);
      layer.batcher = piece._batcher as GameBatcher;
      layer.filled += piece.packed * CORNER;
    }
    this.partlyAway = this.away;
    for (let i = 0; i < children.length; i++) {
      const child = children[i] as Mirror;
      if (child.globalDisplayStatus < 7) continue;
      child.#collect(set, batch, layer);
      this.partlyAway ||= child.partlyAway;
    }
    this.end = layer.filled;
    this.last = layer.standing;
    if (this.masking) {
      batch.break(set);
      set.add(new Clip(this, false));
    }
  }

  /** Few stand outside: only those are measured. */
  isWithin(reach: number, layer = this.layer): boolean {
    const { tx, ty } = this.relativeGroupTransform;
    return layer.shows(tx, ty) || layer.isWithin(reach, this.box());
  }

  /** The upright box around the node's rectangle, in the layer's units. */
  box(): Box {
    const { width, height, anchorX, anchorY } = this.node;
    const { a, b, c, d, tx, ty } = this.relativeGroupTransform;
    const x = (0.5 - anchorX) * width;
    const y = (0.5 - anchorY) * height;
    const midX = a * x + c * y + tx;
    const midY = b * x + d * y + ty;
    const reachX = (Math.abs(a) * width + Math.abs(c) * height) / 2;
    const reachY = (Math.abs(b) * width + Math.abs(d) * height) / 2;
    return [midX - reachX, midY - reachY, midX + reachX, midY + reachY];
  }
}

/** From here on drawing is clipped to a node's rectangle, or no longer. */
class Clip implements Instruction {
  readonly renderPipeId = 'node';
  readonly canBundle = false;
  constructor(
    readonly mirror: Mirror,
    readonly begins: boolean,
  ) {}
}

type Scissor = [x: number, y: number, width: number, height: number];

/** Tells PixiJS how mirrors are drawn. */
class NodePipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'node' } as const;
  readonly #clips: Scissor[] = [];

  constructor(readonly renderer: WebGLRenderer) {
    renderer.runners.prerender.add(this);
  }

  /** A mirror adds its pieces itself, in the order of the tree. */
  addRenderable(): void {}

  /** True when the batch has no place for what a mirror shows now. */
  validateRenderable(mirror: Mirror): boolean {
    if (mirror.globalDisplayStatus < 7) return false;
    if (mirror.away) return mirror.isWithin(NEAR);
    for (const piece of mirror.pieces) {
      piece.prepare();
      const size = piece.texture ? piece.attributeSize : 0;
      if (size !== piece.packed) return true;
      if (size && !piece._batcher.checkAndUpdateTexture(piece, piece.texture!)) return true;
    }
    return false;
  }

  updateRenderable(mirror: Mirror): void {
    if (mirror.away) {
      if (mirror.isWithin(NEAR)) mirror.parentRenderGroup.structureDidChange = true;
      return;
    }
    const { pieces } = mirror;
    for (let i = 0; i < pieces.length; i++) {
      const piece = pieces[i]!;
      if (piece.packed) piece._batcher.updateElement(piece);
    }
  }

  execute({ mirror, begins }: Clip): void {
    const { gl } = this.renderer;
    const clips = this.#clips;
    if (begins) {
      clips.push(this.#scissor(mirror, clips.at(-1)));
      gl.enable(gl.SCISSOR_TEST);
    } else clips.pop();
    const clip = clips.at(-1);
    if (clip) gl.scissor(...clip);
    else gl.disable(gl.SCISSOR_TEST);
  }

  /** After a frame that broke off, nothing stays clipped. */
  prerender(): void {
    this.#clips.length = 0;
    this.renderer.gl.disable(this.renderer.gl.SCISSOR_TEST);
  }

  #scissor(mirror: Mirror, outer: Scissor | undefined): Scissor {
    const { a, d, tx, ty } = mirror.parentRenderGroup.worldTransform;
    const [left, bottom, right, top] = mirror.box();
    // The canvas counts its rows downwards, the scissor upwards.
    const rows = this.renderer.gl.drawingBufferHeight;
    let x0 = Math.round(a * left + tx);
    let x1 = Math.round(a * right + tx);
    let y0 = Math.round(rows - d * bottom - ty);
    let y1 = Math.round(rows - d * top - ty);
    if (outer) {
      x0 = Math.max(x0, outer[0]);
      y0 = Math.max(y0, outer[1]);
      x1 = Math.min(x1, outer[0] + outer[2]);
      y1 = Math.min(y1, outer[1] + outer[3]);
    }
    return [x0, y0, Math.max(0, x1 - x0), Math.max(0, y1 - y0)];
  }
}
extensions.add(NodePipe);
