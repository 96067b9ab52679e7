/** Pictures on their way to the graphics card. */
import { ImageSource, Texture } from 'pixi.js';
import type { Picture } from '../ports';

export async function readPicture(bytes: Uint8Array): Promise<Picture> {
  const image = await createImageBitmap(new Blob([bytes as Uint8Array<ArrayBuffer>]), {
    premultiplyAlpha: 'premultiply',
    colorSpaceConversion: 'none',
  });
  return pictureFrom(image);
}

export function pictureFrom(image: ImageBitmap): Picture {
  const source = new ImageSource({
    resource: image,
    alphaMode: 'premultiplied-alpha',
    // Made for twice the size: smaller windows need the steps in between.
    autoGenerateMipmaps: true,
    scaleMode: 'linear',
  });
  return { width: image.width, height: image.height, source: new Texture({ source }) };
}

export const textureOf = (picture: Picture) => picture.source as Texture;

/** What still shows the picture shows nothing from now on. */
export function freePicture(picture: Picture): void {
  const { source } = textureOf(picture);
  (source.resource as ImageBitmap | null)?.close();
  source.resource = null;
  source.uploadMethodId = 'unknown';
  source.autoGenerateMipmaps = false;
  source.resize(1, 1);
  source.unload();
}
