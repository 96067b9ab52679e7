/** The pieces that a layer draws. All of them go through one program, so nothing but their textures divides them. */
import { GlProgram, getBatchSamplersUniformGroup, Shader, type Texture, type TextureSource } from 'pixi.js';
import type { Clip, Strip } from './layer';
import type { Mirror } from './mirror';

/** Vertex flags; the material's number stands above them. */
export const ROUND = 1;
export const GREY = 2;
const MATERIAL = 4;
/** Numbers of one corner: x, y, u, v, colour, and texture with flags. */
export const CORNER = 6;

const materials: { name: string; code: string }[] = [];
let version = 0;

/**
 * A way to colour sprites. `code` is GLSL that changes `vec4 color` (premultiplied by its alpha);
 * `color.a = 0.0` makes a picture glow.
 */
export function registerMaterial(name: string, code: string): void {
  materials.push({ name, code });
  version++;
}

export function materialFlag(name: string | null): number {
  return name ? (materials.findIndex((m) => m.name === name) + 1) * MATERIAL : 0;
}

/** In the place of a texture while there is nothing to draw. */
export const NOTHING = null as unknown as Texture;

/** A drawn part of a node: a mesh with one texture. */
export class Piece {
  /** x, y, u, v of each corner, in the space of the node. */
  points: number[] = [];
  indices: readonly number[] = QUAD;
  /** `NOTHING` while there is nothing to draw. */
  texture: Texture = NOTHING;
  /** Blue, green, red. */
  tint = 0xffffff;
  flags = 0;
  /** A line: however small the picture is, it is a pixel wide. */
  thin = false;
  /** The length of its points on the roll, 0 when it is not there; its corners' place and its own number, counted from its strip's first. */
  packed = 0;
  at = 0;
  number = 0;

  constructor(
    readonly owner: Mirror,
    /** The component that it shows. */
    readonly source: unknown,
  ) {}

  /** Takes over what changed on its component or on the node's size. */
  refresh(): void {}
  /** The last moment before it is drawn. */
  prepare(): void {}
  release(): void {}
}

/** Two triangles; corners are numbered in a circle. */
export const QUAD = [0, 1, 2, 0, 2, 3];

/** For one draw call, and where the program finds them. */
export let textures = 8;
export let samplers = getBatchSamplersUniformGroup(textures);

/** With each one more, a crowd takes fewer draw calls, and machines without a graphics card take longer for every point. */
export function useTextures(count: number): void {
  textures = count;
  samplers = getBatchSamplersUniformGroup(count);
  version++;
}

/** All corners of a layer in the order in which they are drawn, and the pieces to which they belong. */
export class Roll {
  floats = new Float32Array(1024);
  #ints = new Uint32Array(this.floats.buffer);
  filled = 0;
  /** Of each piece; where clipping begins or ends, there is no texture. */
  readonly sources: (TextureSource | null)[] = [];
  readonly shapes: (readonly number[] | Clip)[] = [];
  readonly sizes: number[] = [];
  count = 0;

  clear(): void {
    this.filled = 0;
    this.count = 0;
  }

  clip(clip: Clip): void {
    this.#note(null, clip, 0);
  }

  add(piece: Piece): void {
    const size = (piece.points.length / 4) * CORNER;
    this.#reserve(size);
    this.#pack(piece, this.filled, 0);
    this.#note(piece.texture.source, piece.indices, size);
    this.filled += size;
  }

  /** What stands in another one, unchanged. */
  copy(from: Roll, at: number, size: number, first: number, count: number): void {
    this.#reserve(size);
    const ints = this.#ints;
    const its = from.#ints;
    const by = this.filled - at;
    for (let i = at; i < at + size; i++) ints[i + by] = its[i]!;
    for (let i = first; i < first + count; i++) this.#note(from.sources[i]!, from.shapes[i]!, from.sizes[i]!);
    this.filled += size;
  }

  #note(source: TextureSource | null, shape: readonly number[] | Clip, size: number): void {
    const i = this.count++;
    this.sources[i] = source;
    this.shapes[i] = shape;
    this.sizes[i] = size;
  }

  #reserve(size: number): void {
    if (this.filled + size <= this.floats.length) return;
    const old = this.#ints;
    this.floats = new Float32Array(Math.max(old.length * 2, this.filled + size));
    this.#ints = new Uint32Array(this.floats.buffer);
    this.#ints.set(old);
  }

  /** One that is there already. */
  put(piece: Piece, { at, first }: Strip, sampler: number): void {
    this.#pack(piece, at + piece.at, sampler);
    this.sources[first + piece.number] = piece.texture.source;
    this.shapes[first + piece.number] = piece.indices;
  }

  /** `sampler` is the number of its texture among those of the draw call. */
  #pack({ points, owner, tint, flags, thin }: Piece, start: number, sampler: number): void {
    const { a, b, c, d, tx, ty } = owner.relativeGroupTransform;
    const color = tint + ((owner.groupAlpha * 255) << 24);
    // What stands askew would be bent by it.
    const bits = (sampler << 16) | (b ? flags & ~ROUND : flags);
    const { floats } = this;
    const ints = this.#ints;
    let at = start;
    for (let i = 0; i < points.length; i += 4) {
      const x = points[i]!;
      const y = points[i + 1]!;
      floats[at] = a * x + c * y + tx;
      floats[at + 1] = b * x + d * y + ty;
      floats[at + 2] = points[i + 2]!;
      floats[at + 3] = points[i + 3]!;
      ints[at + 4] = color;
      ints[at + 5] = bits;
      at += CORNER;
    }
    if (thin && !b) thicken(floats, start, 1 / owner.layer.pixels);
  }

  sample(start: number, end: number, sampler: number): void {
    const ints = this.#ints;
    for (let at = start + 5; at < end; at += CORNER) ints[at] = (ints[at]! & 0xffff) | (sampler << 16);
  }

  /** Moves the corners from one number to another. */
  shift(from: number, to: number, x: number, y: number): void {
    const { floats } = this;
    for (let at = from; at < to; at += CORNER) {
      floats[at]! += x;
      floats[at + 1]! += y;
    }
  }
}

/** Moves the right and the lower edge of an upright rectangle so far that it covers a pixel. */
function thicken(floats: Float32Array, start: number, pixel: number): void {
  const [right, below, left] = [start + CORNER, start + 2 * CORNER, start + 3 * CORNER];
  const x = floats[start]!;
  const y = floats[start + 1]!;
  if (Math.abs(floats[right]! - x) < pixel) floats[right] = floats[below] = x + pixel;
  if (Math.abs(floats[left + 1]! - y) < pixel) floats[below + 1] = floats[left + 1] = y - pixel;
}

let shader: Shader | null = null;
let shaderVersion = 0;

export function currentShader(): Shader {
  if (shader && version === shaderVersion) return shader;
  shaderVersion = version;
  shader = new Shader({
    glProgram: GlProgram.from({ name: 'game', vertex: VERTEX, fragment: fragment() }),
    resources: { samplers },
  });
  return shader;
}

const VERTEX = `#version 300 es
in vec2 aPosition;
in vec2 aUV;
in vec4 aColor;
in vec2 aTextureIdAndRound;
out vec2 vUV;
out vec4 vColor;
flat out int vTexture;
flat out int vFlags;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform vec4 uWorldColorAlpha;
uniform vec2 uResolution;

void main() {
  vec2 place = (uProjectionMatrix * uWorldTransformMatrix * vec3(aPosition, 1.0)).xy;
  vFlags = int(aTextureIdAndRound.x);
  vTexture = int(aTextureIdAndRound.y);
  if ((vFlags & ${ROUND}) != 0) {
    // A little more than half, so that places in the middle of a pixel all go the same way.
    vec2 pixel = floor((place * 0.5 + 0.5) * uResolution + 0.503);
    place = pixel / uResolution * 2.0 - 1.0;
  }
  gl_Position = vec4(place, 0.0, 1.0);
  vUV = aUV;
  vColor = vec4(aColor.rgb * aColor.a, aColor.a) * uWorldColorAlpha;
}`;

function fragment(): string {
  const reads = Array.from(
    { length: textures },
    // A little sharper than the right step of the pictures' sizes: icons are drawn smaller than made.
    (_, i) => `case ${i}: color = texture(uTextures[${i}], vUV, -0.6); break;`,
  );
  const looks = materials.map(({ code }, i) => `case ${i + 1}: { ${code} } break;`);
  return `#version 300 es
in highp vec2 vUV;
in vec4 vColor;
flat in highp int vTexture;
flat in highp int vFlags;
out vec4 finalColor;
uniform sampler2D uTextures[${textures}];

void main() {
  vec4 color;
  switch (vTexture) { ${reads.join('\n')} }
  color *= vColor;
  switch (vFlags / ${MATERIAL}) { case 0: break; ${looks.join('\n')} }
  if ((vFlags & ${GREY}) != 0) color.rgb = vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114)));
  finalColor = color;
}`;
}
