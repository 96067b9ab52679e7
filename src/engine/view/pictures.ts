/** Pictures on their way to the graphics card. */
import { ExtensionType, extensions, type GLTextureUploader, ImageSource, Texture } from 'pixi.js';
import type { Picture } from '../ports';
import type { Order, Shrunk } from './shrinker';
import Shrinker from './shrinker?worker&inline';

/** Points of a phone's shorter side; other windows show more of them. */
const POINTS = 750;
/** Whoever zooms out in his browser has less than 1, but no coarser screen. */
const ratio = Math.max(devicePixelRatio, 1);
/** Pixels that the screen has for a point, at most. */
const shown = Math.max((Math.min(screen.width, screen.height) * ratio) / POINTS, 1);
/** For less than this a picture is not made smaller: windows show figures half as large again as the world does. */
const WORTH = 1.5;

/** `sharpness` says how many pixels it has for a point. What the screen cannot show, the graphics card need not keep. */
export async function readPicture(bytes: Uint8Array, sharpness = 1): Promise<Picture> {
  const file = new Blob([bytes as Uint8Array<ArrayBuffer>]);
  const step = sharpness / shown;
  const small = step < WORTH ? null : await shrink(file, step);
  if (small?.image) return { ...small, source: textureFrom(small.image, file) };
  const image = await createImageBitmap(file, {
    premultiplyAlpha: 'premultiply',
    colorSpaceConversion: 'none',
  });
  const { width, height } = image;
  return { width, height, source: textureFrom(image, file) };
}

/** Those who wait for the worker, by the number of their order. */
const waiting = new Map<number, (shrunk: Shrunk | null) => void>();
let orders = 0;
/** Milliseconds after which the system must have ended the worker. */
const PATIENCE = 20_000;
/** Null where there is none any more: then pictures keep their size. */
let worker: Worker | null | undefined;

function shrink(file: Blob, step: number): Promise<Shrunk | null> {
  if (worker === undefined) hire();
  if (!worker) return Promise.resolve(null);
  const id = ++orders;
  worker.postMessage({ id, file, step } satisfies Order);
  setTimeout(() => waiting.has(id) && dismiss(), PATIENCE);
  return new Promise((resolve) => waiting.set(id, resolve));
}

function hire(): void {
  try {
    worker = new Shrinker();
    worker.onmessage = ({ data }: MessageEvent<Shrunk>) => {
      waiting.get(data.id)?.(data);
      waiting.delete(data.id);
    };
    worker.onerror = dismiss;
  } catch {
    worker = null;
  }
}

function dismiss(): void {
  worker?.terminate();
  worker = null;
  for (const answer of waiting.values()) answer(null);
  waiting.clear();
}

const textureFrom = (image: ImageBitmap, file: Blob) =>
  new Texture({ source: new PictureSource(image, file) });

export const textureOf = (picture: Picture) => picture.source as Texture;

/** What still shows the picture shows nothing from now on. */
export function freePicture(picture: Picture): void {
  (textureOf(picture).source as PictureSource).free();
}

/**
 * All points of a picture are kept on the graphics card alone. Should it lose them, or have let them go because nobody saw
 * them for long, the browser reads the small file again at once: it does so with an image, not with a bitmap.
 */
class PictureSource extends ImageSource {
  override uploadMethodId = 'picture';

  constructor(
    bitmap: ImageBitmap,
    private file: Blob | null,
  ) {
    super({
      resource: bitmap,
      alphaMode: 'premultiplied-alpha',
      // Made for twice the size: smaller windows need the steps in between.
      autoGenerateMipmaps: true,
      scaleMode: 'linear',
    });
  }

  /** What goes to the graphics card. */
  get points(): TexImageSource {
    const { resource, pixelWidth, pixelHeight } = this;
    if (this.resourceWidth === pixelWidth) return resource as TexImageSource;
    const canvas = document.createElement('canvas');
    canvas.width = pixelWidth;
    canvas.height = pixelHeight;
    const pen = canvas.getContext('2d')!;
    pen.imageSmoothingQuality = 'medium';
    pen.drawImage(resource as HTMLImageElement, 0, 0, pixelWidth, pixelHeight);
    return canvas;
  }

  /** It is on the graphics card. */
  async keepFile(): Promise<void> {
    if (!this.file) return;
    const image = new Image();
    const url = URL.createObjectURL(this.file);
    this.file = null;
    image.src = url;
    // Without it the bitmap stays.
    const isThere = await new Promise((resolve) => {
      image.onload = () => resolve(true);
      image.onerror = () => resolve(false);
    });
    image.onload = null;
    image.onerror = null;
    URL.revokeObjectURL(url);
    if (!isThere || !this.resource) return;
    (this.resource as ImageBitmap).close();
    this.resource = image;
    this.alphaMode = 'premultiply-alpha-on-upload';
  }

  free(): void {
    if (this.resource instanceof ImageBitmap) this.resource.close();
    this.resource = null as never;
    this.file = null;
    this.uploadMethodId = 'unknown';
    this.autoGenerateMipmaps = false;
    this.resize(1, 1);
    this.unload();
  }
}

const uploader = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'picture' },
  id: 'picture',
  upload(
    source: PictureSource,
    { target, internalFormat, format, type }: Parameters<GLTextureUploader['upload']>[1],
    gl: WebGL2RenderingContext,
  ) {
    gl.texImage2D(target, 0, internalFormat, format, type, source.points);
    void source.keepFile();
  },
};
extensions.add(uploader);
