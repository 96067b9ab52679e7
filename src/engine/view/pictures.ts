/** Pictures on their way to the graphics card. */
import { ExtensionType, extensions, type GLTextureUploader, ImageSource, Texture } from 'pixi.js';
import type { Picture } from '../ports';

export async function readPicture(bytes: Uint8Array): Promise<Picture> {
  const file = new Blob([bytes as Uint8Array<ArrayBuffer>]);
  const image = await createImageBitmap(file, {
    premultiplyAlpha: 'premultiply',
    colorSpaceConversion: 'none',
  });
  return pictureFrom(image, file);
}

export function pictureFrom(image: ImageBitmap, file: Blob | null = null): Picture {
  const source = new PictureSource(image, file);
  return { width: image.width, height: image.height, source: new Texture({ source }) };
}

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
  #file: Blob | null;

  constructor(bitmap: ImageBitmap, file: Blob | null) {
    super({
      resource: bitmap,
      alphaMode: 'premultiplied-alpha',
      // Made for twice the size: smaller windows need the steps in between.
      autoGenerateMipmaps: true,
      scaleMode: 'linear',
    });
    this.#file = file;
  }

  /** It is on the graphics card. */
  async keepFile(): Promise<void> {
    if (!this.#file) return;
    const image = new Image();
    const url = URL.createObjectURL(this.#file);
    this.#file = null;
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
    this.#file = null;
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
    gl.texImage2D(target, 0, internalFormat, format, type, source.resource as TexImageSource);
    void source.keepFile();
  },
};
extensions.add(uploader);
