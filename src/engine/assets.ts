import type { Type } from './component';
import { attempt, errors, warn } from './errors';
import { defer } from './frame';
import { Life } from './life';
import { type Picture, ports, type Sound } from './ports';

/** Something loaded. It is freed when the last user gives its reference back. */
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

export type Loaded<T> = (error: Error | null, asset: T | null) => void;
type Handler = (bytes: Uint8Array, done: (error: Error | null, asset: Asset | null) => void) => void;
type Maker = (path: string) => Promise<Asset>;

const loaded = new Map<string, Asset>();
const loading = new Map<string, Promise<Asset>>();
const makers = new Map<Type<Asset>, Maker>();
const handlers = new Map<string, Handler>();

async function fetch(url: string, onProgress?: (part: number) => void): Promise<Uint8Array> {
  if (!ports.source) throw new Error(`nothing serves files here: "${url}"`);
  return ports.source.fetch(url, onProgress);
}

const readers: Record<string, (bytes: Uint8Array) => Promise<Asset>> = {
  '.png': async (bytes) => new Texture(await ports.source!.picture(bytes)),
  '.jpg': async (bytes) => new Texture(await ports.source!.picture(bytes)),
  '.mp3': async (bytes) => new AudioClip(await ports.source!.sound(bytes)),
  '.json': async (bytes) => new JsonAsset(JSON.parse(new TextDecoder().decode(bytes))),
};

function read(ext: string, bytes: Uint8Array): Promise<Asset> {
  const handler = handlers.get(ext);
  if (!handler) return readers[ext]?.(bytes) ?? Promise.resolve(new BytesAsset(bytes));
  return new Promise((resolve, reject) => {
    handler(bytes, (error, asset) => (asset ? resolve(asset) : reject(error ?? new Error('unreadable'))));
  });
}

async function texture(path: string): Promise<Texture> {
  return new Texture(await ports.source!.picture(await fetch(path)));
}

makers.set(Texture, texture);
makers.set(
  SpriteFrame,
  async (path) => new SpriteFrame(await texture(path.replace(/\/spriteFrame$/, '.png'))),
);
makers.set(Sheet, async (path) => {
  const [picture, data] = await Promise.all([texture(`${path}.png`), fetch(`${path}.json`)]);
  return new Sheet(path, picture, JSON.parse(new TextDecoder().decode(data)) as SheetData);
});
makers.set(AudioClip, async (path) => new AudioClip(await ports.source!.sound(await fetch(`${path}.mp3`))));
makers.set(JsonAsset, async (path) => readers['.json']!(await fetch(`${path}.json`)));
makers.set(BytesAsset, async (path) => new BytesAsset(await fetch(path)));

export const assets = {
  /** The sheets that the build made; texts "sheet/frame" are recognised by them. */
  sheets: new Set<string>(),
  /** How many loads are under way. */
  pending: 0,

  /** A packaged resource. The callback never runs inside the call. */
  load<T extends Asset>(path: string, type: Type<T>, cb: Loaded<T>): void {
    const there = loaded.get(path);
    if (there instanceof type) {
      // Until then its last user may give it back.
      there.addRef();
      defer(() => {
        try {
          cb(null, there as T);
        } finally {
          there.decRef(false);
        }
      });
      return;
    }
    this.pending++;
    // Its stack tells who asked.
    const asked = new Error(`"${path}" was asked for here`);
    this.want(path, type).then(
      (asset) => this._answer(() => cb(null, asset)),
      (error: Error) => {
        asked.cause = error;
        errors.log(`cannot load "${path}": ${error.message}`, asked);
        this._answer(() => cb(error, null));
      },
    );
  },

  /** The same as a promise, one load for all who ask at once. */
  want<T extends Asset>(path: string, type: Type<T>): Promise<T> {
    const there = loaded.get(path);
    if (there instanceof type) return Promise.resolve(there as T);
    const maker = makers.get(type as Type<Asset>);
    if (!maker) return Promise.reject(new Error(`"${path}": nothing makes a ${type.name}`));
    let load = loading.get(path);
    if (!load) {
      load = maker(path)
        .then((asset) => {
          asset.path = path;
          loaded.set(path, asset);
          return asset;
        })
        .finally(() => loading.delete(path));
      loading.set(path, load);
    }
    return load as Promise<T>;
  },

  /** From the network; `ext` tells how the answer is read, since the address may have no ending. */
  loadRemote(url: string, ext: string, cb: Loaded<Asset>, onProgress?: (part: number) => void): void {
    this.pending++;
    fetch(url, onProgress)
      .then((bytes) => read(ext, bytes))
      .then(
        (asset) => this._answer(() => cb(null, asset)),
        (error: Error) => this._answer(() => cb(error, null)),
      );
  },

  /** Replaces how files of one ending are read. */
  setHandler(ext: string, handler: Handler): void {
    handlers.set(ext, handler);
  },

  /** How another kind of packaged asset is made, such as prefabs. */
  setMaker<T extends Asset>(type: Type<T>, maker: (path: string) => Promise<T>): void {
    makers.set(type as Type<Asset>, maker);
  },

  sheet(name: string): Sheet | null {
    const sheet = loaded.get(name);
    return sheet instanceof Sheet ? sheet : null;
  },

  frame(sheet: string, name: string): SpriteFrame | null {
    const there = this.sheet(sheet);
    const frame = there?.frame(name) ?? null;
    if (there && !frame) warn(`sheet "${sheet}" has no frame "${name}"`);
    return frame;
  },

  /** "numbers/critical": a bitmap font of a loaded sheet. */
  font(path: string): BitmapFont | null {
    const slash = path.lastIndexOf('/');
    return this.sheet(path.slice(0, slash))?.fonts.get(path.slice(slash + 1)) ?? null;
  },

  textureFromBase64(png: string): Promise<Texture> {
    return ports.source!.picture(bytesFromBase64(png)).then((picture) => new Texture(picture));
  },

  /** Frees every packaged asset that nobody holds. Sheets end with the last prefab that names them. */
  releaseUnused(): void {
    for (const asset of [...loaded.values()])
      if (asset.refCount === 0 && !(asset instanceof Sheet)) asset.free();
  },

  /** @internal */
  _answer(call: () => void): void {
    this.pending--;
    attempt(call, 'the answer to a load');
  },
};

function bytesFromBase64(text: string): Uint8Array {
  const signs = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
  const clean = text.replace(/^data:[^,]*,/, '').replace(/[^A-Za-z0-9+/]/g, '');
  const bytes = new Uint8Array((clean.length * 3) >> 2);
  for (let i = 0, at = 0, bits = 0, held = 0; i < clean.length; i++) {
    held = (held << 6) | signs.indexOf(clean[i]!);
    bits += 6;
    if (bits >= 8) bytes[at++] = (held >> (bits -= 8)) & 255;
  }
  return bytes;
}
