import { Life } from './life';
import { type Picture, ports, type Sound } from './ports';

/** What has been loaded and not yet freed, by its path. */
export const loaded = new Map<string, Asset>();

/**
 * Something loaded. It is freed when the last user gives its reference back. Sprites take none: whoever loads a picture
 * takes one for each that it shows, as `BaseView` does.
 */
export abstract class Asset extends Life {
  #refs = 0;
  /** Where it was asked for; empty for what was made at run time. */
  path = '';

  get refCount(): number {
    return this.#refs;
  }
  addRef(): this {
    this.#refs++;
    return this;
  }
  decRef(free = true): void {
    if (this.#refs > 0) this.#refs--;
    if (free && this.#refs === 0) this.free();
  }
  free(): void {
    if (!this._valid) return;
    this._end();
    if (loaded.get(this.path) === this) loaded.delete(this.path);
    this._release();
  }
  /** @internal */
  _release(): void {}
}

export class Texture extends Asset {
  readonly width: number;
  readonly height: number;
  constructor(readonly picture: Picture) {
    super();
    this.width = picture.width;
    this.height = picture.height;
  }
  override _release(): void {
    ports.source?.freePicture(this.picture);
  }
}

/** Borders that keep their size while the middle stretches: top, right, bottom, left, in points. */
export type Slice = readonly [number, number, number, number];

/** A part of a texture, or all of it. Sizes are design points, the place is in pixels. */
export class SpriteFrame extends Asset {
  readonly x: number;
  readonly y: number;
  readonly pixelWidth: number;
  readonly pixelHeight: number;
  readonly width: number;
  readonly height: number;
  #holdsTexture = false;

  constructor(
    readonly texture: Texture,
    part?: readonly [number, number, number, number],
    /** Pixels of the texture for one design point. */
    readonly scale = 1,
    readonly slice: Slice | null = null,
    readonly sheet: Sheet | null = null,
  ) {
    super();
    [this.x, this.y, this.pixelWidth, this.pixelHeight] = part ?? [0, 0, texture.width, texture.height];
    this.width = this.pixelWidth / scale;
    this.height = this.pixelHeight / scale;
  }
  override addRef(): this {
    if (!this.sheet) this.#holdTexture();
    return super.addRef();
  }
  override free(): void {
    // Frames of a sheet live as long as the sheet.
    if (!this.sheet) super.free();
  }
  override _release(): void {
    // Nobody may have used it: then the texture ends with it unless others show it.
    this.#holdTexture();
    this.texture.decRef();
  }
  #holdTexture(): void {
    if (!this.#holdsTexture) this.texture.addRef();
    this.#holdsTexture = true;
  }
}

/** What the picture build writes beside a sheet's picture. */
export interface SheetData {
  readonly scale: number;
  readonly frames: Record<string, readonly [number, number, number, number]>;
  readonly slices?: Record<string, Slice>;
  readonly fonts?: Record<string, FontData>;
}
export interface FontData {
  readonly size: number;
  readonly lineHeight: number;
  /** For each sign its frame and how far the pen moves on. */
  readonly glyphs: Record<string, readonly [string, number]>;
}

/** Many pictures in one file. */
export class Sheet extends Asset {
  readonly #frames = new Map<string, SpriteFrame>();
  readonly fonts = new Map<string, BitmapFont>();

  constructor(
    readonly name: string,
    readonly texture: Texture,
    data: SheetData,
  ) {
    super();
    for (const [key, part] of Object.entries(data.frames)) {
      const frame = new SpriteFrame(texture, part, data.scale, data.slices?.[key] ?? null, this);
      frame.path = `${name}/${key}`;
      this.#frames.set(key, frame);
    }
    for (const [key, font] of Object.entries(data.fonts ?? {})) {
      this.fonts.set(key, new BitmapFont(this, font));
    }
  }
  frame(name: string): SpriteFrame | null {
    return this.#frames.get(name) ?? null;
  }
  get names(): string[] {
    return [...this.#frames.keys()];
  }
  override _release(): void {
    for (const frame of this.#frames.values()) frame._end();
    this.texture.free();
  }
}

/** Signs drawn from pictures: floating numbers. */
export class BitmapFont extends Asset {
  constructor(
    readonly sheet: Sheet,
    readonly data: FontData,
  ) {
    super();
  }
  /** It lives as long as its sheet. */
  override addRef(): this {
    this.sheet.addRef();
    return super.addRef();
  }
  override decRef(free = true): void {
    this.sheet.decRef(free);
    super.decRef(false);
  }
}

export class JsonAsset extends Asset {
  constructor(readonly json: unknown) {
    super();
  }
}
export class BytesAsset extends Asset {
  constructor(readonly bytes: Uint8Array) {
    super();
  }
  get text(): string {
    return new TextDecoder().decode(this.bytes);
  }
}
export class AudioClip extends Asset {
  constructor(readonly sound: Sound) {
    super();
  }
}
