/**
 * One batch for everything on the screen: stretched frames, filled bars, texts, grey and petrified
 * pictures differ only in their vertices, so they never break a draw call.
 */
import {
  type BatchableElement,
  type BatchableMeshElement,
  Batcher,
  type BatcherOptions,
  BatchGeometry,
  ExtensionType,
  extensions,
  GlProgram,
  getBatchSamplersUniformGroup,
  Shader,
  type Texture,
} from 'pixi.js';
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
export class Piece implements BatchableElement {
  readonly batcherName = 'game';
  readonly blendMode = 'normal';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  /** x, y, u, v of each corner, in the space of the node. */
  points: number[] = [];
  indices: readonly number[] = QUAD;
  /** The batch only ever sees those that draw. */
  texture: Texture = NOTHING;
  /** Blue, green, red. */
  tint = 0xffffff;
  flags = 0;
  /** A line: however small the picture is, it is a pixel wide. */
  thin = false;
  /** How many corners the batch has room for; 0: it is not in the batch. */
  packed = 0;

  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher!: Batcher;
  _batch!: BatchableElement['_batch'];

  constructor(
    readonly owner: Mirror,
    /** The component that it shows. */
    readonly source: unknown,
  ) {}

  get attributeSize(): number {
    return this.points.length / 4;
  }
  get indexSize(): number {
    return this.indices.length;
  }

  /** Takes over what changed on its component or on the node's size. */
  refresh(): void {}
  /** The last moment before it is drawn. */
  prepare(): void {}
  release(): void {}
}

/** Two triangles; corners are numbered in a circle. */
export const QUAD = [0, 1, 2, 0, 2, 3];

/** In one batch at most: with each one more, machines without a graphics card take longer for every point. */
const TEXTURES = 8;

export class GameBatcher extends Batcher {
  static extension = { type: [ExtensionType.Batcher], name: 'game' } as const;
  override name = 'game';
  protected override vertexSize = CORNER;
  override geometry = new BatchGeometry();
  override shader: Shader;

  constructor(options: BatcherOptions) {
    super({ ...options, maxTextures: Math.min(options.maxTextures ?? TEXTURES, TEXTURES) });
    this.shader = shaderFor(this.maxTextures);
  }

  override begin(): void {
    super.begin();
    this.shader = shaderFor(this.maxTextures);
  }

  override packAttributes(
    element: BatchableMeshElement,
    floats: Float32Array,
    ints: Uint32Array,
    start: number,
    textureId: number,
  ): void {
    const { points, owner, tint, flags, thin } = element as unknown as Piece;
    const { a, b, c, d, tx, ty } = owner.relativeGroupTransform;
    const color = tint + ((owner.groupAlpha * 255) << 24);
    // What stands askew would be bent by it.
    const bits = (textureId << 16) | (b ? flags & ~ROUND : flags);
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
  override packQuadAttributes(): void {}

  /** Moves the corners from one number to another, which were packed before. */
  shift(from: number, to: number, x: number, y: number): void {
    const { float32View } = this.attributeBuffer;
    for (let at = from; at < to; at += CORNER) {
      float32View[at]! += x;
      float32View[at + 1]! += y;
    }
    this.dirty = true;
  }
}
extensions.add(GameBatcher);

/** Moves the right and the lower edge of an upright rectangle so far that it covers a pixel. */
function thicken(floats: Float32Array, start: number, pixel: number): void {
  const [right, below, left] = [start + CORNER, start + 2 * CORNER, start + 3 * CORNER];
  const x = floats[start]!;
  const y = floats[start + 1]!;
  if (Math.abs(floats[right]! - x) < pixel) floats[right] = floats[below] = x + pixel;
  if (Math.abs(floats[left + 1]! - y) < pixel) floats[below + 1] = floats[left + 1] = y - pixel;
}

let shader: Shader | null = null;
let shaderKey = '';

function shaderFor(textures: number): Shader {
  const key = `${version}/${textures}`;
  if (shader && key === shaderKey) return shader;
  shaderKey = key;
  shader = new Shader({
    glProgram: GlProgram.from({ name: 'game', vertex: VERTEX, fragment: fragment(textures) }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(textures) },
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

function fragment(textures: number): string {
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
