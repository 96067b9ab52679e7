/** Everything that is drawn together: gathered from the mirrors, divided into draw calls, and kept on the graphics card. */
import {
  BatchGeometry,
  Container,
  type Instruction,
  type InstructionSet,
  type Matrix,
  State,
  type TextureSource,
  type WebGLRenderer,
} from 'pixi.js';
import type { Mirror } from './mirror';
import { CORNER, currentShader, type Piece, Roll, samplers, textures } from './roll';

/** Nodes this far outside of the picture are left out when a layer is gathered. */
export const FAR = 320;
/** For one that comes as near as this it is gathered again, and so it is when a camera has moved as far. */
export const NEAR = FAR / 2;

export type Box = [left: number, bottom: number, right: number, top: number];

/**
 * A part of what a camera sees, or the interface; y is up, as in the nodes. What changes in one leaves the others alone.
 *
 * It is made of strips, in a crowd the actors, in the interface its parts: in every frame of a fight some come and go, and
 * whatever has not changed is only copied.
 */
export class Layer extends Container {
  /** Canvas pixels for one unit. */
  pixels = 1;
  /** Something on it was moved since it was drawn. */
  moved = false;
  /** On these are other pictures than when it was drawn. */
  readonly touched: Mirror[] = [];
  #roll = new Roll();
  #last = new Roll();
  /** Counts how often it was gathered. */
  #turn = 0;
  /** Nothing can be copied from the last turn. */
  #isNew = true;
  #indices = new Uint32Array(1024);
  readonly #geometry = new BatchGeometry();
  /** From where to where the corners have changed since they went to the graphics card. */
  #from = Infinity;
  #to = 0;
  readonly #draws: Draw[] = [];
  #seen: Box = [0, 0, 0, 0];

  /** Strips begin so many nodes below its root, or where something is to be seen before. */
  constructor(readonly depth: number) {
    super({ isRenderGroup: true });
  }

  override destroy(): void {
    super.destroy();
    this.#geometry.destroy(true);
  }

  /** What is seen now. */
  look(left: number, bottom: number, right: number, top: number): void {
    const now: Box = [left, bottom, right, top];
    if (now.every((side, i) => Math.abs(side - this.#seen[i]!) < NEAR)) return;
    this.#seen = now;
    this.renew();
  }

  renew(): void {
    this.#isNew = true;
    this.renderGroup.structureDidChange = true;
  }

  override collectRenderablesSimple(set: InstructionSet): void {
    for (const mirror of this.touched) this.#replace(mirror);
    [this.#roll, this.#last] = [this.#last, this.#roll];
    this.#roll.clear();
    this.#turn++;
    this.#walk(this, this.depth);
    this.#isNew = false;
    // What had changed in the last roll no longer counts: this one may be shorter.
    this.#from = 0;
    this.#to = this.#roll.filled;
    this.#divide(set);
  }

  #walk({ children }: Container, depth: number): void {
    for (let i = 0; i < children.length; i++) {
      const mirror = children[i] as Mirror;
      if (mirror.globalDisplayStatus < 7) continue;
      if (depth < 0 || mirror.pieces.length || mirror.masking || mirror.isRestless) {
        this.#gather(mirror);
        continue;
      }
      mirror.strip = null;
      mirror.didViewUpdate = false;
      this.#walk(mirror, depth - 1);
    }
  }

  /** Another picture of the same size is put where the old one stands, and then copied with the rest. */
  #replace(mirror: Mirror): void {
    if (mirror.parentRenderGroup?.root !== this || mirror.globalDisplayStatus < 7) return;
    const { strip } = mirror;
    mirror.didViewUpdate = false;
    if (!strip || strip.isNew || strip.turn !== this.#turn) return;
    if (!mirror.fits()) strip.isNew = true;
    else for (const piece of mirror.pieces) if (piece.packed) this.#roll.put(piece, strip, 0);
  }

  #gather(unit: Mirror): void {
    const roll = this.#roll;
    if (unit.strip?.head !== unit) unit.strip = new Strip(unit);
    const { strip } = unit;
    const { filled, count } = roll;
    if (this.#isNew || strip.isNew || strip.turn !== this.#turn - 1) {
      strip.isNew = false;
      strip.at = filled;
      strip.first = count;
      strip.places.length = 0;
      unit.gather(roll, strip, this);
    } else roll.copy(this.#last, strip.at, strip.size, strip.first, strip.count);
    strip.turn = this.#turn;
    strip.at = filled;
    strip.size = roll.filled - filled;
    strip.first = count;
    strip.count = roll.count - count;
  }

  /** One draw call for as many pieces as share a few textures. */
  #divide(set: InstructionSet): void {
    const { sources, shapes, sizes, count, filled } = this.#roll;
    let draw: Draw | null = null;
    let draws = 0;
    let [at, index] = [0, 0];
    let isOther = false;
    for (let i = 0; i < count; i++) {
      const source = sources[i]!;
      const shape = shapes[i]!;
      if (shape instanceof Clip) {
        draw = null;
        set.add(shape);
        continue;
      }
      let sampler: number = draw?.take(source) ?? -1;
      if (!draw || sampler < 0) {
        const before: Draw | undefined = this.#draws[draws - 1];
        draw = this.#draws[draws++] ??= new Draw(this, draws === 1);
        draw.begin(at, index, before?.sources);
        set.add(draw);
        sampler = draw.take(source);
      }
      if (index + shape.length > this.#indices.length) this.#grow();
      const indices = this.#indices;
      const corner = at / CORNER;
      for (let k = 0; k < shape.length; k++, index++) {
        const place = corner + shape[k]!;
        if (indices[index] === place) continue;
        indices[index] = place;
        isOther = true;
      }
      const end = at + sizes[i]!;
      this.#roll.sample(at, end, sampler);
      at = end;
      draw.size = index - draw.index;
    }
    for (let i = draws; i < this.#draws.length; i++) this.#draws[i]!.begin(filled, index);
    // Mostly rectangles: the same few numbers again and again.
    if (isOther) this.#geometry.indexBuffer.setDataWithSize(this.#indices, this.#indices.length, true);
  }

  #grow(): void {
    const old = this.#indices;
    this.#indices = new Uint32Array(old.length * 2);
    this.#indices.set(old);
  }

  /** Its number in the draw call to which the corners at this place belong; below 0 when it is none of its textures. */
  sampler(at: number, source: TextureSource): number {
    let i = 1;
    while (i < this.#draws.length && this.#draws[i]!.at <= at) i++;
    return this.#draws[i - 1]!.sources.indexOf(source);
  }

  put(piece: Piece, strip: Strip): void {
    const at = strip.at + piece.at;
    this.#roll.put(piece, strip, this.sampler(at, piece.texture.source));
    this.#change(at, at + this.#roll.sizes[strip.first + piece.number]!);
  }

  shift(from: number, to: number, x: number, y: number): void {
    this.#roll.shift(from, to, x, y);
    this.#change(from, to);
  }

  #change(from: number, to: number): void {
    this.#from = Math.min(this.#from, from);
    this.#to = Math.max(this.#to, to);
  }

  /** Its corners are what is drawn from now on. */
  bind({ shader, geometry, globalUniforms, state }: WebGLRenderer): void {
    if (this.#from < this.#to) {
      const corners = this.#geometry.buffers[0]!;
      const { floats } = this.#roll;
      const { BYTES_PER_ELEMENT: bytes } = floats;
      if (corners.data !== floats) corners.setDataWithSize(floats, this.#to, false);
      else corners.update((this.#to - this.#from) * bytes, this.#from * bytes);
      this.#from = Infinity;
      this.#to = 0;
    }
    const program = currentShader();
    shader.bind(program, true);
    shader.updateUniformGroup(samplers);
    shader.updateUniformGroup(globalUniforms.uniformGroup);
    geometry.bind(this.#geometry, program.glProgram);
    state.set(STATE);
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

const STATE = State.for2d();

/** What a node shows with all below it: a stretch of the layer's roll. */
export class Strip {
  /** Something in it is not as it was when it was gathered. */
  isNew = true;
  /** The layer's turn in which it was last part of the roll. */
  turn = 0;
  /** Its corners there, and its pieces. */
  at = 0;
  size = 0;
  first = 0;
  count = 0;
  /** Where everything in it stands that is not hidden, in the order of the tree. */
  readonly places: Matrix[] = [];

  constructor(readonly head: Mirror) {}
}

/** Some pieces of a layer that lie behind one another and share a few textures. */
export class Draw implements Instruction {
  readonly renderPipeId = 'node';
  readonly canBundle = false;
  readonly sources: TextureSource[] = [];
  /** Where its corners and its indices begin, and how many indices it has. */
  at = 0;
  index = 0;
  size = 0;
  /** One bit for each of its textures: those that it really draws, and those that the draw call before did not have there. */
  #used = 0;
  fresh = 0;

  constructor(
    readonly layer: Layer,
    readonly isFirst: boolean,
  ) {}

  /** What the draw call before it had stays where it is until the room is needed: it need not be bound anew. */
  begin(at: number, index: number, before: readonly TextureSource[] = []): void {
    this.at = at;
    this.index = index;
    this.size = 0;
    this.#used = 0;
    this.fresh = 0;
    for (let i = 0; i < before.length; i++) this.sources[i] = before[i]!;
    this.sources.length = before.length;
  }

  /** The number of a texture in this draw call; below 0 when there is no room for it. */
  take(source: TextureSource): number {
    let i = this.sources.indexOf(source);
    if (i < 0) {
      for (i = 0; this.#used & (1 << i); ) i++;
      if (i === textures) return -1;
      this.sources[i] = source;
      this.fresh |= 1 << i;
    }
    this.#used |= 1 << i;
    return i;
  }
}

/** From here on drawing is clipped to a node's rectangle, or no longer. */
export class Clip implements Instruction {
  readonly renderPipeId = 'node';
  readonly canBundle = false;
  constructor(
    readonly mirror: Mirror,
    readonly begins: boolean,
  ) {}
}
