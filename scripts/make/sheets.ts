/** Draws the frames of a model, trims them and packs them into sheets. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { Resvg } from '@resvg/resvg-js';
import type { Action, Model, Picture } from '#src/data/files/modelFile';
import { type Drawing, MODELS, type SheetSource } from '../../sandbox/art/models';
import { type Bitmap, inColours } from './bitmap';
import { fontsFor } from './pictures';

/**
 * Turns one entry of MODELS into PNG sheets and the Model that says where each picture lies in
 * them. Every distinct SVG text is rendered once, trimmed to what can be seen and measured from
 * its foot point, and then all frames of a sheet are copied into one bitmap. The Frame objects are
 * shared along this path: packing writes x and y into them in place, so a Picture can be taken
 * from a Frame only after its sheet is packed.
 */
const MADE = 'sandbox/made';
const MAX_SIDE = 2048;
/** Free pixels between frames, so that none shows at the edge of another. */
const GAP = 2;

interface Frame extends Bitmap {
  /** The upper left corner, seen from the foot point. */
  readonly left: number;
  readonly top: number;
  /** Its place in the sheet. */
  x: number;
  y: number;
}

export async function drawModel(index: number): Promise<Model> {
  const { kind, ids, height, sheets, size = 1, sharpness = 2 } = MODELS[index]!;
  mkdirSync(`${MADE}/${kind}`, { recursive: true });
  const actions = new Map<number, Action>();
  for (const [i, source] of sheets.entries()) {
    const sheet = `${ids[0]}_${i + 1}`;
    const { bitmap, frames } = drawSheet(source, size * sharpness, `${kind}/${sheet}`);
    writeFileSync(`${MADE}/${kind}/${sheet}.png`, await inColours(bitmap));
    for (const [action, { frames: count, tick }] of source) {
      const pictures = frames.get(action)!.map((frame) => pictureOf(frame, sharpness));
      actions.set(action, { frames: count, tick, sheet, scale: sharpness, pictures });
    }
  }
  return { height, actions };
}

/**
 * Gives the middle of the trimmed frame as seen from the foot point, with the sharpness divided
 * out and y turned to point up. With left -20, width 30, top -80, height 84 and scale 2, middleX
 * is (-20 + 15) / 2 = -2.5 and middleY is -(-80 + 42) / 2 = 19.
 */
const pictureOf = ({ x, y, width, height, left, top }: Frame, scale: number): Picture => ({
  x,
  y,
  width,
  height,
  middleX: (left + width / 2) / scale,
  middleY: -(top + height / 2) / scale,
});

function drawSheet(source: SheetSource, zoom: number, name: string) {
  // The same drawing may serve several frames.
  const drawn = new Map<string, Frame>();
  const frames = new Map<number, Frame[]>();
  for (const [action, drawing] of source) {
    // All frames of one facing come before the next facing: with 8 frames, frame 3 of facing 2
    // stands at 2 * 8 + 3 = 19.
    const list: Frame[] = [];
    for (let facing = 0; facing < drawing.facings; facing++)
      for (let i = 0; i < drawing.frames; i++) {
        const svg = drawing.draw(i, facing);
        if (!drawn.has(svg)) drawn.set(svg, render(svg, drawing, zoom));
        list.push(drawn.get(svg)!);
      }
    frames.set(action, list);
  }
  return { bitmap: pack([...drawn.values()], name), frames };
}

function render(svg: string, { foot }: Drawing, zoom: number): Frame {
  const { width, height, pixels } = new Resvg(svg, {
    fitTo: { mode: 'zoom', value: zoom },
    font: fontsFor(svg),
  }).render();
  // The copy owns a buffer that begins at offset 0, so the same bytes can also be read as one
  // 32-bit number per pixel.
  const bytes = new Uint8Array(pixels);
  const points = new Uint32Array(bytes.buffer);
  // Alpha is the highest byte on a little-endian machine; a pixel with alpha below 4 of 255 counts
  // as empty and may be trimmed away.
  const isSeen = (point: number) => points[point]! >>> 24 >= 4;
  // The bounds begin inside out, so the first row with something in it sets them. Right and bottom
  // are exclusive, and a bottom of 0 means that nothing was seen.
  let [left, right, top, bottom] = [width, 0, height, 0];
  for (let y = 0; y < height; y++) {
    let [from, to] = [y * width, (y + 1) * width];
    while (from < to && !isSeen(from)) from++;
    if (from === to) continue;
    // Needs no lower limit: the pixel at `from` is seen, so the search ends there at the latest.
    while (!isSeen(to - 1)) to--;
    left = Math.min(left, from - y * width);
    right = Math.max(right, to - y * width);
    top = Math.min(top, y);
    bottom = y + 1;
  }
  // An empty frame still needs a place.
  if (!bottom) [left, right, top, bottom] = [0, 1, 0, 1];
  const part = new Uint8Array((right - left) * (bottom - top) * 4);
  for (let y = top; y < bottom; y++) {
    const row = bytes.subarray((y * width + left) * 4, (y * width + right) * 4);
    part.set(row, (y - top) * (right - left) * 4);
  }
  plain(part);
  return {
    width: right - left,
    height: bottom - top,
    pixels: part,
    left: left - Math.round(foot[0]! * zoom),
    top: top - Math.round(foot[1]! * zoom),
    x: 0,
    y: 0,
  };
}

/** Undoes that colours are multiplied by their alpha. */
function plain(pixels: Uint8Array): void {
  // A colour of 64 under alpha 128 becomes 64 * 255 / 128 = 127.5, rounded to 128. Alpha 0 would
  // divide by zero, and 255 changes nothing.
  for (let i = 0; i < pixels.length; i += 4) {
    const alpha = pixels[i + 3]!;
    if (alpha === 0 || alpha === 255) continue;
    for (let c = i; c < i + 3; c++) pixels[c] = Math.min(255, Math.round((pixels[c]! * 255) / alpha));
  }
}

/** In shelves, the highest first, as square as it can be. */
function pack(frames: Frame[], name: string): Bitmap {
  const area = frames.reduce((sum, f) => sum + (f.width + GAP) * (f.height + GAP), 0);
  const widest = Math.max(...frames.map((f) => f.width));
  // The side of a square with 6% to spare for what shelves waste: an area of 1,000,000 gives 1030.
  let width = Math.min(MAX_SIDE, Math.max(widest, Math.ceil(Math.sqrt(area * 1.06))));
  let height = lay(frames, width);
  // Laying anew overwrites every x and y, so the places fit the new width.
  if (height > MAX_SIDE) [width, height] = [MAX_SIDE, lay(frames, MAX_SIDE)];
  if (height > MAX_SIDE) throw new Error(`sheet "${name}" is too large: ${width}x${height}`);

  const pixels = new Uint8Array(width * height * 4);
  for (const frame of frames)
    for (let row = 0; row < frame.height; row++) {
      const from = row * frame.width * 4;
      pixels.set(
        frame.pixels.subarray(from, from + frame.width * 4),
        ((frame.y + row) * width + frame.x) * 4,
      );
    }
  return { width, height, pixels };
}

/** Gives the frames their places in a sheet of this width; returns its height. */
function lay(frames: readonly Frame[], width: number): number {
  // With width 100 and frames of 60x50, 50x40 and 30x20, the second would end at 112, so it opens
  // a shelf at y 52; the third follows at x 52, and the height is 52 + 40 = 92.
  let [x, y, shelf] = [0, 0, 0];
  for (const frame of frames.toSorted((a, b) => b.height - a.height)) {
    if (x + frame.width > width) [x, y, shelf] = [0, y + shelf + GAP, 0];
    shelf = Math.max(shelf, frame.height);
    [frame.x, frame.y] = [x, y];
    x += frame.width + GAP;
  }
  return y + shelf;
}
