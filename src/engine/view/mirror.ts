/** The display object of one node: its pictures and texts, then its children on top of them. */
import { Container, ExtensionType, extensions, type WebGLRenderer } from 'pixi.js';
import type { Node } from '../node';
import { type Box, Clip, type Draw, FAR, type Layer, NEAR, type Strip } from './layer';
import type { Piece, Roll } from './roll';
import { TextPiece, texts } from './texts';

/** After so many moves a node gets a strip of its own, which is only shifted. */
const RESTLESS = 10;

export class Mirror extends Container {
  readonly renderPipeId = 'node';
  pieces: Piece[] = [];
  /** Clips what is below to the node's rectangle. */
  masking = false;
  /** Was too far away when the layer was gathered. */
  away = false;
  /** This or something below it was. */
  partlyAway = false;
  strip: Strip | null = null;
  /** How often it has moved while it belonged to none. */
  moves = 0;
  /** Which of the strip's corners and places are its own or of something below it. */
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

  get isRestless(): boolean {
    return this.moves >= RESTLESS;
  }
  get layer(): Layer {
    return this.parentRenderGroup.root as Layer;
  }

  /** Most changes are moves, hundreds in a frame. For them nothing is worked out anew: all that is there is shifted. */
  moveTo(x: number, y: number): void {
    const { _position: place, localTransform, parent, strip } = this;
    let byX = x - place._x;
    let byY = y - place._y;
    // From or to a place that is none, nothing can be shifted.
    if (!this.parentRenderGroup || !strip || this.didChange || !Number.isFinite(byX + byY)) {
      this.position.set(x, y);
      if (!strip && ++this.moves === RESTLESS) this.rebuild();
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
    const { places, at } = strip;
    for (let i = this.first; i < this.last; i++) {
      const its = places[i]!;
      its.tx += byX;
      its.ty += byY;
    }
    layer.shift(at + this.begin, at + this.end, byX, byY);
    if (this.#comesNear()) this.rebuild();
  }

  #comesNear(): boolean {
    if (!this.partlyAway || this.globalDisplayStatus < 7) return false;
    return (
      (this.away && this.isWithin(NEAR)) || this.children.some((child) => (child as Mirror).#comesNear())
    );
  }

  /** What it shows cannot be copied. */
  soil(): void {
    if (this.strip) this.strip.isNew = true;
  }
  /** Called for all whose place, size, opacity or visibility changes with their own or that of a node above. */
  override updateLocalTransform(): void {
    this.soil();
    super.updateLocalTransform();
  }
  override addChild<Children extends Container[]>(...children: Children): Children[0] {
    this.soil();
    return super.addChild(...children);
  }
  override removeChild<Children extends Container[]>(...children: Children): Children[0] {
    this.soil();
    return super.removeChild(...children);
  }

  /** Other pieces than before. */
  rebuild(): void {
    this.soil();
    if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
  }

  /** Tells the renderer that the pieces changed. */
  touch(): void {
    if (this.didViewUpdate) return;
    this.didViewUpdate = true;
    if (!this.parentRenderGroup) return;
    this.parentRenderGroup.onChildViewUpdate(this as never);
    this.layer.touched.push(this);
  }

  /** What it shows now has the place that it had on the roll. */
  fits(): boolean {
    if (this.away) return !this.isWithin(NEAR);
    return this.pieces.every((piece) => {
      piece.prepare();
      return piece.packed === (piece.texture ? piece.points.length : 0);
    });
  }

  /** Puts what it shows onto the roll, and then its children. */
  gather(roll: Roll, strip: Strip, layer: Layer): void {
    this.didViewUpdate = false;
    this.strip = strip;
    if (this.masking) roll.clip(new Clip(this, true));
    const { pieces, children } = this;
    const { places, at } = strip;
    this.begin = roll.filled - at;
    this.first = places.push(this.relativeGroupTransform) - 1;
    this.away = pieces.length > 0 && !this.isWithin(FAR, layer);
    for (let i = 0; i < pieces.length; i++) {
      const piece = pieces[i]!;
      piece.packed = 0;
      if (this.away) continue;
      piece.prepare();
      if (!piece.texture) continue;
      // What has come into sight or has moved to another parent may have its old size.
      if (piece instanceof TextPiece) texts.look(layer);
      piece.at = roll.filled - at;
      piece.number = roll.count - strip.first;
      roll.add(piece);
      piece.packed = piece.points.length;
    }
    this.partlyAway = this.away;
    for (let i = 0; i < children.length; i++) {
      const child = children[i] as Mirror;
      if (child.globalDisplayStatus < 7) {
        // When it is shown again, this is what can no longer be copied.
        child.strip = strip;
        continue;
      }
      child.gather(roll, strip, layer);
      this.partlyAway ||= child.partlyAway;
    }
    this.end = roll.filled - at;
    this.last = places.length;
    if (this.masking) roll.clip(new Clip(this, false));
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

  /** True when the roll has no place for what a mirror shows now. */
  validateRenderable(mirror: Mirror): boolean {
    if (mirror.globalDisplayStatus < 7) return false;
    const { layer, strip, pieces } = mirror;
    const isKnown = ({ packed, at, texture }: Piece) =>
      !packed || layer.sampler(strip!.at + at, texture.source) >= 0;
    return !mirror.fits() || !pieces.every(isKnown);
  }

  updateRenderable(mirror: Mirror): void {
    if (mirror.away) {
      if (mirror.isWithin(NEAR)) mirror.parentRenderGroup.structureDidChange = true;
      return;
    }
    const { pieces, layer, strip } = mirror;
    for (let i = 0; i < pieces.length; i++) {
      if (pieces[i]!.packed) layer.put(pieces[i]!, strip!);
    }
  }

  execute(instruction: Clip | Draw): void {
    if (instruction instanceof Clip) this.#clip(instruction);
    else this.#draw(instruction);
  }

  #draw({ layer, isFirst, sources, fresh, index, size }: Draw): void {
    const { texture, geometry } = this.renderer;
    if (isFirst) layer.bind(this.renderer);
    for (let i = 0; i < sources.length; i++) if (fresh & (1 << i)) texture.bind(sources[i]!, i);
    geometry.draw('triangle-list', size, index);
  }

  #clip({ mirror, begins }: Clip): void {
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
