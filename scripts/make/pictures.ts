/** Draws the interface's pictures and packs them into sheets: a picture and its table of frames for each. */
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { threadId } from 'node:worker_threads';
import { inflateSync } from 'node:zlib';
import { Resvg, type ResvgRenderOptions } from '@resvg/resvg-js';
import sharp, { type WebpOptions } from 'sharp';
import type { FontData, SheetData, Slice } from '#engine';
import { drawn, type PictureRow, type SheetSource } from '../../resources/images/svg';
import { type Bitmap, drawnWith, inColours } from './bitmap';
import { progress } from './progress';

const MADE = 'resources/made';
const CACHE = '.cache/pictures';
const SCALE = 2;
/** Each frame's edge is repeated around it, so that neighbours never bleed in, even in smaller mipmaps. */
const EDGE = 2;
/**
 * Cells begin and end at multiples of this, so a mipmap at a quarter of the size still has no
 * point that mixes two cells.
 */
const GRID = 4;
const MAX_SIDE = 4096;

const FONTS = {
  'noto-sans-sc/files/noto-sans-sc-latin-900-normal': 'noto-latin',
  'noto-sans-sc/files/noto-sans-sc-chinese-simplified-900-normal': 'noto',
  'zcool-xiaowei/files/zcool-xiaowei-chinese-simplified-400-normal': 'xiaowei',
  'ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400-normal': 'ma-shan',
};

export async function makePictures(): Promise<void> {
  const modules = import.meta.glob<{ default: SheetSource }>('../../resources/images/sheets/**/*.ts', {
    eager: true,
  });
  const names: string[] = [];
  let told: (() => void) | undefined;
  for (const [path, { default: source }] of Object.entries(modules)) {
    // The folders below `sheets` stay in the name: `../../resources/images/sheets/a/b.ts` becomes
    // `a/b`.
    const name = path.replace(/^.*\/sheets\//, '').replace(/\.ts$/, '');
    names.push(name);
    if (!(await makeSheet(name, source))) continue;
    // Begins with the first sheet that is really made, so a run that changes nothing prints
    // nothing.
    told ??= progress('Drawing the interface', Object.keys(modules).length);
    told();
  }
  writeFileSync(`${MADE}/sheets.json`, JSON.stringify(names.sort()));
}

/** False when it is there already. */
async function makeSheet(name: string, source: SheetSource): Promise<boolean> {
  // A copy, because the signs of the fonts are added to it below and the source must stay as it
  // is.
  const rows: Record<string, PictureRow> = { ...source.pictures };
  const fonts: Record<string, FontData> = {};
  for (const [font, { size, lineHeight, signs }] of Object.entries(source.fonts ?? {})) {
    const glyphs: Record<string, readonly [string, number]> = {};
    for (const [sign, { advance, picture }] of Object.entries(signs)) {
      rows[`${font}-${sign}`] = picture;
      glyphs[sign] = [`${font}-${sign}`, advance];
    }
    fonts[font] = { size, lineHeight, glyphs };
  }

  const slices: Record<string, Slice> = {};
  const drawings = new Map<string, string>();
  for (const [key, [width, height, slice, drawing]] of Object.entries(rows)) {
    drawings.set(key, drawn(drawing(width, height), width, height));
    // One number stands for all four sides: 12 becomes [12, 12, 12, 12]. Null leaves the picture
    // out of the table.
    if (slice !== null) slices[key] = typeof slice === 'number' ? [slice, slice, slice, slice] : slice;
  }

  const target = `${MADE}/${name}`;
  const stamp = `${CACHE}/${name}.hash`;
  // The finished drawings are hashed, not the functions that make them, so whatever changes their
  // output counts. They are spread into pairs because JSON would show a `Map` as empty.
  const hash = hashOf([...drawings], slices, fonts, source.step, source.exact);
  if (existsSync(`${target}.png`) && existsSync(stamp) && readFileSync(stamp, 'utf8') === hash) return false;

  const { bitmap, frames } = pack(
    name,
    new Map([...drawings].map(([key, svg]) => [key, rasterise(svg, source.step)])),
  );
  const data: SheetData = { scale: SCALE, frames, slices, fonts };
  for (const path of [target, stamp]) mkdirSync(dirname(path), { recursive: true });
  // The content is WebP in spite of the ending.
  writeFileSync(`${target}.png`, await (source.exact ? unchanged : smallest)(bitmap));
  writeFileSync(`${target}.json`, JSON.stringify(data));
  // Written last: if anything before it fails, the old stamp or none remains, and the next run
  // makes the sheet again.
  writeFileSync(stamp, hash);
  return true;
}

/** Icons take less with few colours, figures and frames with many shades. */
async function smallest(bitmap: Bitmap): Promise<Buffer> {
  const [few, many] = await Promise.all([inColours(bitmap, 0.3), asWebp(bitmap, { quality: 85 })]);
  return few.length < many.length ? few : many;
}

const unchanged = (bitmap: Bitmap): Promise<Buffer> => asWebp(bitmap, { lossless: true, quality: 100 });

/** There are few sheets, and every player loads them: they may take their time. */
const asWebp = ({ width, height, pixels }: Bitmap, options: WebpOptions): Promise<Buffer> =>
  sharp(pixels, { raw: { width, height, channels: 4 } })
    .webp({ ...options, effort: 6 })
    .toBuffer();

/** Of everything that shapes a sheet: its drawings, this file, and the packages that draw. */
function hashOf(...parts: unknown[]): string {
  const hash = createHash('sha256').update(JSON.stringify(parts)).update(drawnWith());
  for (const file of ['scripts/make/pictures.ts', 'scripts/make/bitmap.ts']) hash.update(readFileSync(file));
  return hash.digest('hex');
}

/** Draws at the sheets' scale; `step` coarsens the shades. */
export function rasterise(svg: string, step = 1): Bitmap {
  const options = { fitTo: { mode: 'zoom', value: SCALE }, font: fontsFor(svg) } as const;
  const { width, height, pixels } = new Resvg(svg, options).render();
  // A copy with a buffer of its own: it is changed below, and `place` reads the buffer from its
  // very first byte.
  const plain = new Uint8Array(pixels);
  for (let i = 0; i < plain.length; i += 4) {
    const alpha = plain[i + 3]! / 255;
    if (alpha === 0) continue;
    // The renderer multiplies colours by alpha, and a `Bitmap` must not have that. With alpha 51,
    // which is 0.2, a stored 40 becomes 200. Points with alpha 0 are skipped above, as they would
    // divide by zero.
    for (let c = i; c < i + 3; c++) plain[c] = stepped(plain[c]! / alpha, step);
    plain[i + 3] = stepped(alpha * 255, step);
  }
  return { width, height, pixels: plain };
}

/**
 * With a step of 16, 200 becomes 208, and 250 would become 256, which no byte holds, hence the
 * limit of 255.
 */
const stepped = (value: number, step: number) => Math.min(255, Math.round(value / step) * step);

/** In shelves, the highest first. */
function pack(name: string, pictures: ReadonlyMap<string, Bitmap>) {
  // Room for a picture with its edge on both sides, rounded up to the grid: 21 points need 25 and
  // get 28.
  const cell = (length: number) => Math.ceil((length + 2 * EDGE) / GRID) * GRID;
  // Equal sizes go by key, so the same pictures always land in the same places.
  const sorted = [...pictures].sort(
    ([a, p], [b, q]) => q.height - p.height || q.width - p.width || (a < b ? -1 : 1),
  );
  const area = sorted.reduce((sum, [, p]) => sum + cell(p.width) * cell(p.height), 0);
  const widest = Math.max(...sorted.map(([, p]) => cell(p.width)));
  // About a square, with a twentieth more area for gaps: cells of 10000 points in all give a width
  // of 104. It is never less than the widest cell, which would otherwise stick out of its shelf.
  const width = Math.max(widest, Math.ceil(Math.sqrt(area * 1.05) / GRID) * GRID);

  const frames: Record<string, [number, number, number, number]> = {};
  let [x, y, shelf] = [0, 0, 0];
  for (const [key, picture] of sorted) {
    // A picture that no longer fits opens a new shelf below the highest cell of the current one.
    if (x + cell(picture.width) > width) [x, y, shelf] = [0, y + shelf, 0];
    shelf = Math.max(shelf, cell(picture.height));
    // The frame leaves out the repeated edge, so whoever shows it sees the picture alone.
    frames[key] = [x + EDGE, y + EDGE, picture.width, picture.height];
    x += cell(picture.width);
  }
  const height = y + shelf;
  if (width > MAX_SIDE || height > MAX_SIDE)
    throw new Error(`sheet "${name}" is too large: ${width}x${height}`);

  const bitmap = { width, height, pixels: new Uint8Array(width * height * 4) };
  for (const [key, picture] of sorted) place(picture, bitmap, frames[key]![0], frames[key]![1]);
  return { bitmap, frames };
}

/**
 * Copies whole points as 32-bit numbers. Positions outside the picture are drawn back to its
 * border: at a height of 10, row -2 takes row 0 and row 11 takes row 9.
 */
function place(from: Bitmap, to: Bitmap, left: number, top: number): void {
  const source = new Uint32Array(from.pixels.buffer);
  const target = new Uint32Array(to.pixels.buffer);
  const inside = (at: number, length: number) => Math.max(0, Math.min(length - 1, at));
  for (let y = -EDGE; y < from.height + EDGE; y++)
    for (let x = -EDGE; x < from.width + EDGE; x++)
      target[(top + y) * to.width + left + x] =
        source[inside(y, from.height) * from.width + inside(x, from.width)]!;
}

/** The game's own, for a picture with words. */
export const fontsFor = (svg: string): ResvgRenderOptions['font'] => ({
  loadSystemFonts: false,
  ...(svg.includes('<text') && { fontFiles: fontFiles() }),
});

/**
 * Kept for the life of the module, so the fonts are unpacked once and only if a drawing has words.
 */
let unpacked: string[] | null = null;
/** The renderer reads fonts from plain font files only. */
function fontFiles(): string[] {
  if (unpacked) return unpacked;
  mkdirSync(CACHE, { recursive: true });
  unpacked = Object.entries(FONTS).map(([packed, name]) => {
    const path = `${CACHE}/${name}.ttf`;
    // Others may be reading it.
    const fresh = `${path}.${process.pid}.${threadId}`;
    writeFileSync(fresh, unpackFont(readFileSync(`node_modules/@fontsource/${packed}.woff`)));
    // Renaming within a folder swaps the file in one step: a reader finds the old font or the new
    // one, never half of one. Process and thread in the name keep two writers apart.
    renameSync(fresh, path);
    return path;
  });
  return unpacked;
}

/** WOFF is a font file with each table compressed. */
function unpackFont(woff: Buffer): Buffer {
  const count = woff.readUInt16BE(12);
  // A plain font begins with 12 bytes and then has 16 for each table. The tables follow, so the
  // first one starts where this ends.
  const head = Buffer.alloc(12 + 16 * count);
  woff.copy(head, 0, 4, 8);
  head.writeUInt16BE(count, 4);
  const parts = [head];
  let at = head.length;
  for (let i = 0; i < count; i++) {
    // WOFF has 44 bytes of header, then 20 for each table: tag, start, packed size, full size and
    // checksum. The plain entry wants tag, checksum, start and size, so the fields change places.
    const entry = 44 + 20 * i;
    const [start, packed, size] = [4, 8, 12].map((field) => woff.readUInt32BE(entry + field)) as [
      number,
      number,
      number,
    ];
    const table = woff.subarray(start, start + packed);
    woff.copy(head, 12 + 16 * i, entry, entry + 4);
    woff.copy(head, 16 + 16 * i, entry + 16, entry + 20);
    head.writeUInt32BE(at, 20 + 16 * i);
    head.writeUInt32BE(size, 24 + 16 * i);
    // Tables start at multiples of four, with zeros in between: 10 bytes take 12, while the entry
    // still says 10.
    const padded = Buffer.alloc(Math.ceil(size / 4) * 4);
    // A table that would not shrink is stored as it is, with both sizes equal; inflating it would
    // fail.
    padded.set(packed < size ? inflateSync(table) : table);
    parts.push(padded);
    at += padded.length;
  }
  return Buffer.concat(parts);
}
