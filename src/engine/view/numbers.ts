/** Numbers change all the time: they are put together from signs that the browser has painted once. */
import type { TextRun, TextStyle } from '../text/run';
import { isNumber, textWidth } from '../text/style';
import { colorOf } from './color';
import { type Painting, paint } from './paint';

/** Parts of a pixel at which a sign is painted apart, since it begins wherever the one before it ends. */
const STEPS = 4;
/** How much of each pixel a sign covers, in place of colours: red its edge, blue itself. */
const MASK = { edge: '#ff0000', sign: '#0000ff' };

interface Signs {
  readonly scale: number;
  readonly masks: Map<string, Painting>;
}
const known = new WeakMap<TextStyle, Signs>();

export const isPlainNumber = ({ text, style: { face, underline } }: TextRun): boolean =>
  isNumber(text) && !underline && !face.gradient && !face.shadow && !face.slant && !face.spacing;

export function paintNumber({ text, style }: TextRun, scale: number): Painting {
  const signs: { readonly mask: Painting; readonly x: number }[] = [];
  let [end, left, right] = [0, Infinity, -Infinity];
  for (const sign of text) {
    const step = Math.round(end * scale * STEPS);
    const mask = maskOf(sign, step % STEPS, style, scale);
    const x = Math.floor(step / STEPS) + mask.left;
    signs.push({ mask, x });
    left = Math.min(left, x);
    right = Math.max(right, x + mask.image.width);
    end += textWidth(sign, style);
  }
  const top = Math.min(...signs.map(({ mask }) => mask.top));
  const bottom = Math.max(...signs.map(({ mask }) => mask.top + mask.image.height));
  const image = new ImageData(right - left, bottom - top);
  for (const { mask, x } of signs) cover(image, mask.image, x - left, mask.top - top);
  dye(image.data, colorOf(style.color), colorOf(style.outline?.color ?? style.color));
  return { image, left, top, waits: signs.some(({ mask }) => mask.waits) };
}

function maskOf(sign: string, step: number, style: TextStyle, scale: number): Painting {
  let signs = known.get(style);
  if (signs?.scale !== scale) known.set(style, (signs = { scale, masks: new Map() }));
  const key = sign + step;
  const before = signs.masks.get(key);
  if (before) return before;
  const dyed = {
    ...style,
    color: MASK.sign,
    outline: style.outline && { ...style.outline, color: MASK.edge },
  };
  const run = { y: 0, width: 0, style: dyed };
  // Places are counted from the first run.
  const mask = paint(
    [
      { ...run, text: '', x: 0 },
      { ...run, text: sign, x: step / STEPS / scale },
    ],
    scale,
  )!;
  const { data } = mask.image;
  for (let i = 0; i < data.length; i += 4) {
    const alpha = data[i + 3]!;
    const own = (data[i + 2]! * alpha) / 255;
    const edge = (data[i]! * alpha) / 255;
    // Below the sign the edge goes on.
    data[i] = own < 255 ? (edge * 255) / (255 - own) : 255;
    data[i + 2] = own;
  }
  if (!mask.waits) signs.masks.set(key, mask);
  return mask;
}

/** Lays a mask over what is there already. */
function cover({ data, width }: ImageData, mask: ImageData, x: number, y: number): void {
  for (let row = 0, from = 0; row < mask.height; row++) {
    for (let at = ((y + row) * width + x) * 4, end = at + mask.width * 4; at < end; at += 4, from += 4) {
      const edge = mask.data[from]!;
      const sign = mask.data[from + 2]!;
      if (edge) data[at]! += ((255 - data[at]!) * edge) / 255;
      if (sign) data[at + 2]! += ((255 - data[at + 2]!) * sign) / 255;
    }
  }
}

/** From masks to colours, which count blue, green, red. Most pixels lie wholly inside or outside of the signs. */
function dye(data: Uint8ClampedArray, own: number, edge: number): void {
  const pixels = new Uint32Array(data.buffer);
  for (let i = 0; i < pixels.length; i++) {
    if (!pixels[i]) continue;
    const at = i * 4;
    const sign = data[at + 2]!;
    if (sign === 255) pixels[i] = own | (255 << 24);
    else if (!sign) pixels[i] = edge | (data[at]! << 24);
    else {
      const rest = (data[at]! * (255 - sign)) / 255;
      const alpha = sign + rest;
      for (let c = 0; c < 3; c++) {
        const shift = c * 8;
        data[at + c] = (((own >> shift) & 255) * sign + ((edge >> shift) & 255) * rest) / alpha;
      }
      data[at + 3] = alpha;
    }
  }
}
