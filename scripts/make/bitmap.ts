/** Writes bitmaps as files that are small on the wire. Whoever shows one looks at its content, not at its name. */
import { readFileSync } from 'node:fs';
import sharp from 'sharp';

export interface Bitmap {
  readonly width: number;
  readonly height: number;
  /** Red, green, blue and alpha, not premultiplied. */
  readonly pixels: Uint8Array;
}

const open = ({ width, height, pixels }: Bitmap) => sharp(pixels, { raw: { width, height, channels: 4 } });

/** 256 colours, each with its alpha; `dither` smooths what runs over. Mouse pointers have to be like this. */
export const asPng = (bitmap: Bitmap, dither = 0): Promise<Buffer> =>
  open(bitmap).png({ palette: true, quality: 100, dither, effort: 8 }).toBuffer();

/** For pictures of few hues with clear edges: the same colours, a fifth smaller. */
export const inColours = async (bitmap: Bitmap, dither = 0): Promise<Buffer> =>
  sharp(await asPng(bitmap, dither))
    .webp({ lossless: true, effort: 4 })
    .toBuffer();

/** For pictures of many shades. */
export const inShades = (bitmap: Bitmap, quality = 85): Promise<Buffer> =>
  open(bitmap).webp({ quality, effort: 5 }).toBuffer();

/** The packages that draw and pack, with their versions: another one may do it otherwise. */
export const drawnWith = (): string =>
  ['@resvg/resvg-js', 'sharp']
    .map((name) => JSON.parse(readFileSync(`node_modules/${name}/package.json`, 'utf8')).version)
    .join();
