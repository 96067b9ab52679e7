/** Paints and measures text with the browser's canvas. */
import type { TextFace, TextMeter } from '../ports';
import type { TextRun } from '../text/run';
import { cssOf } from './color';

const canvas = document.createElement('canvas');
canvas.width = 1024;
canvas.height = 256;
let fontSet = '';
const pen = preparePen();

/**
 * A painted text, with an empty pixel on every side; `left` and `top` lead from the middle of its first line's start to
 * the picture's corner.
 */
export interface Painting {
  readonly image: ImageData;
  readonly left: number;
  readonly top: number;
  /** Letters were missing: their font is on its way. */
  readonly waits: boolean;
}

/** Sizes and places are canvas pixels, `scale` of them for one design point. Null for blanks. */
export function paint(runs: readonly TextRun[], scale: number): Painting | null {
  const first = runs[0]!;
  const parts = runs.map((run) => {
    const { style, text } = run;
    const size = style.fontSize * scale;
    setFont(style.face, size, scale);
    const metrics = pen.measureText(text);
    const x = (run.x - first.x) * scale;
    // As browsers do: the font's own box stands in the middle of the line.
    const middle = (metrics.fontBoundingBoxAscent - metrics.fontBoundingBoxDescent) / 2;
    const y = Math.round((run.y - first.y) * scale + middle);
    return { style, text, size, x, y, middle, width: run.width * scale, metrics };
  });
  const waits = document.fonts.status === 'loading';

  let [left, top, right, bottom] = [Infinity, Infinity, -Infinity, -Infinity];
  for (const { style, size, x, y, width, metrics } of parts) {
    const { outline, underline, face } = style;
    const { shadow } = face;
    const edge = (outline ? outline.width * scale : 0) + 1;
    const blur = (shadow?.blur ?? 0) * scale;
    const lean = Math.abs(Math.tan(((face.slant ?? 0) * Math.PI) / 180)) * size;
    const [sx, sy] = [(shadow?.x ?? 0) * scale, (shadow?.y ?? 0) * scale];
    left = Math.min(left, x - metrics.actualBoundingBoxLeft - edge - lean - Math.max(0, blur - sx));
    right = Math.max(right, x + metrics.actualBoundingBoxRight + edge + lean + Math.max(0, blur + sx));
    top = Math.min(top, y - metrics.actualBoundingBoxAscent - edge - Math.max(0, blur - sy));
    bottom = Math.max(bottom, y + metrics.actualBoundingBoxDescent + edge + Math.max(0, blur + sy));
    if (underline) {
      left = Math.min(left, x - 1);
      right = Math.max(right, x + width + 1);
      bottom = Math.max(bottom, y + size * 0.2 + 2);
    }
  }
  left = Math.floor(left);
  top = Math.floor(top);
  const width = Math.ceil(right) - left;
  const height = Math.ceil(bottom) - top;
  if (!(width > 0 && height > 0)) return null;

  if (width > canvas.width || height > canvas.height) {
    canvas.width = Math.max(width, canvas.width);
    canvas.height = Math.max(height, canvas.height);
    preparePen();
  }
  pen.setTransform(1, 0, 0, 1, 0, 0);
  pen.clearRect(0, 0, width, height);
  for (const { style, text, size, x, y, middle, width: advance } of parts) {
    const { face, outline, color } = style;
    setFont(face, size, scale);
    const lean = face.slant ? -Math.tan((face.slant * Math.PI) / 180) : 0;
    pen.setTransform(1, 0, lean, 1, x - left, y - top);
    const { shadow } = face;
    if (shadow) {
      pen.shadowColor = shadow.color;
      pen.shadowOffsetX = shadow.x * scale;
      pen.shadowOffsetY = shadow.y * scale;
      pen.shadowBlur = shadow.blur * scale;
    }
    if (outline) {
      pen.strokeStyle = cssOf(outline.color);
      pen.lineWidth = outline.width * 2 * scale;
      pen.strokeText(text, 0, 0);
      pen.shadowColor = 'transparent';
    }
    pen.fillStyle = face.gradient ? gradient(face.gradient, -middle, size) : cssOf(color);
    pen.fillText(text, 0, 0);
    if (style.underline)
      pen.fillRect(0, Math.round(size * 0.12), advance, Math.max(1, Math.round(size / 16)));
    pen.shadowColor = 'transparent';
  }
  return { image: pen.getImageData(0, 0, width, height), left, top, waits };
}

/** Widths grow evenly with the size, so that a text breaks its lines alike at every window size. */
export const canvasMeter: TextMeter = (text, fontSize, face) => {
  const between = ([...text].length - 1) * (face.spacing ?? 0);
  // Also texts that nobody sees are measured: no font shall come for them.
  if (/^[一-鿿]+$/.test(text)) return text.length * fontSize * (face.ideograph ?? 1) + between;
  setFont({ ...face, spacing: 0 }, 100);
  return (pen.measureText(text).width * fontSize) / 100 + between;
};

function setFont({ family, weight, spacing = 0 }: TextFace, size: number, scale = 1): void {
  const font = `${weight} ${size}px ${family} ${spacing * scale}`;
  if (font === fontSet) return;
  fontSet = font;
  pen.font = `${weight} ${size}px ${family}, sans-serif`;
  pen.letterSpacing = `${spacing * scale}px`;
}

/** Over the height of the letters, whose middle lies at `middle`. */
function gradient(stops: NonNullable<TextFace['gradient']>, middle: number, size: number): CanvasGradient {
  const fill = pen.createLinearGradient(0, middle - size / 2, 0, middle + size / 2);
  for (const [at, color] of stops) fill.addColorStop(at, color);
  return fill;
}

function preparePen(): CanvasRenderingContext2D {
  // Read back after every text: this keeps the canvas off the graphics card.
  const context = canvas.getContext('2d', { willReadFrequently: true })!;
  context.textBaseline = 'alphabetic';
  context.lineJoin = 'round';
  context.textRendering = 'geometricPrecision';
  fontSet = '';
  return context;
}
