/** Loads what the game carries and what lies on the network. */
import {
  type Asset,
  AudioClip,
  type BitmapFont,
  BytesAsset,
  JsonAsset,
  loaded,
  Sheet,
  type SheetData,
  SpriteFrame,
  Texture,
} from './assetKinds';
import type { Type } from './component';
import { attempt, errors, warn } from './errors';
import { defer } from './frame';
import { isValid } from './life';
import { NoFile, ports } from './ports';

export type Loaded<T> = (error: Error | null, asset: T | null) => void;
type Handler = (bytes: Uint8Array, done: (error: Error | null, asset: Asset | null) => void) => void;
type Maker = (path: string) => Promise<Asset>;

const loading = new Map<string, Promise<Asset>>();
const makers = new Map<Type<Asset>, Maker>();
const handlers = new Map<string, Handler>();

/** What was asked for before somebody needs it, by its address. */
const early = new Map<string, Promise<Uint8Array | null>>();

async function fetch(url: string, isPatient = false): Promise<Uint8Array> {
  if (!ports.source) throw new Error(`nothing serves files here: "${url}"`);
  const there = early.get(url);
  early.delete(url);
  return (await there) ?? ports.source.fetch(url, isPatient);
}

const readers: Record<string, (bytes: Uint8Array, sharpness?: number) => Promise<Asset>> = {
  '.png': async (bytes, sharpness) => new Texture(await ports.source!.picture(bytes, sharpness)),
  '.jpg': async (bytes) => new Texture(await ports.source!.picture(bytes)),
  '.mp3': async (bytes) => new AudioClip(await ports.source!.sound(bytes)),
  '.json': async (bytes) => new JsonAsset(JSON.parse(new TextDecoder().decode(bytes))),
};

function read(ext: string, bytes: Uint8Array, sharpness?: number): Promise<Asset> {
  const handler = handlers.get(ext);
  if (!handler) return readers[ext]?.(bytes, sharpness) ?? Promise.resolve(new BytesAsset(bytes));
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
  const [picture, json] = await Promise.all([fetch(`${path}.png`), fetch(`${path}.json`)]);
  const data = JSON.parse(new TextDecoder().decode(json)) as SheetData;
  return new Sheet(path, new Texture(await ports.source!.picture(picture, data.scale)), data);
});
makers.set(AudioClip, async (path) => new AudioClip(await ports.source!.sound(await fetch(`${path}.mp3`))));
makers.set(JsonAsset, async (path) => readers['.json']!(await fetch(`${path}.json`)));
makers.set(BytesAsset, async (path) => new BytesAsset(await fetch(path)));

export const assets = {
  /** The sheets that the build made; texts "sheet/frame" are recognised by them. */
  sheets: new Set<string>(),
  /** How many loads are under way. */
  pending: 0,
  /** What has failed and is still asked for: the game goes on without it until it comes. */
  late: new Set<string>(),

  /**
   * A packaged resource. The callback never runs inside the call, but before the next drawing when the thing is there
   * already. A single picture is asked for by its path and "/spriteFrame".
   */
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
      (asset) =>
        this._answer(() => {
          // Who asked at the same time may have given it back at once.
          if (isValid(asset)) cb(null, asset);
          else this.load(path, type, cb);
        }),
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

  /**
   * From the network; `ext` tells how the answer is read, since the address may have no ending, and `sharpness` how many
   * pixels a picture has for a point.
   */
  loadRemote(url: string, ext: string, cb: Loaded<Asset>, sharpness?: number): void {
    this.pending++;
    fetch(url)
      .catch((error) => {
        if (error instanceof NoFile) throw error;
        // Nobody asks for a figure or the ground a second time.
        this.pending--;
        this.late.add(url);
        return fetch(url, true).finally(() => {
          this.pending++;
          this.late.delete(url);
        });
      })
      .then((bytes) => read(ext, bytes, sharpness))
      .then(
        (asset) => this._answer(() => cb(null, asset)),
        (error: Error) => this._answer(() => cb(error, null)),
      );
  },

  /** Keeps a file for whoever asks for it next. */
  fetchEarly(url: string): void {
    if (!early.has(url))
      early.set(
        url,
        fetch(url).catch(() => null),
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
