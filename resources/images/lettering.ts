/** Letters with gradient and outline, baked as pictures for floating numbers and large figures. */
import { type Lettering, linear, type PictureRow, type Stops } from './svg';

interface Style {
  readonly size: number;
  readonly face: Stops;
  readonly outline: string;
  /** Part of the size. */
  readonly outlineWidth?: number;
  readonly family?: string;
  readonly slant?: number;
}

/** How far the pen moves on, in parts of the size, where it is not the width of a digit. */
const WIDTHS: Record<string, number> = { '-': 0.42, ',': 0.33, '.': 0.33, '/': 0.42, '%': 0.98 };
const DIGIT = 0.6;
const OUTLINE = 0.17;
const SLANT = 8;
const slope = (degrees: number) => Math.tan((degrees * Math.PI) / 180);

export const FIGURES = '0123456789+-';
export const signs = (text: string) => Object.fromEntries([...text].map((sign) => [sign, sign]));

/** A font of these signs; a sign may draw a whole word. Each stands in the middle of its picture. */
export function lettering(style: Style, drawings: Record<string, string>): Lettering {
  const lineHeight = Math.round(style.size * 1.4);
  const { outlineWidth = OUTLINE, slant = SLANT } = style;
  const overhang = Math.ceil(style.size * (outlineWidth / 2 + slope(slant) * 0.45));
  const entries = Object.entries(drawings).map(([sign, text]) => {
    const chinese = /[^\x20-\x7e]/.test(text);
    const advance = Math.round((chinese ? text.length + 0.08 : (WIDTHS[text] ?? DIGIT)) * style.size * 2) / 2;
    const width = advance + 2 * overhang;
    const picture: PictureRow = [width, lineHeight, null, (w, h) => letter(style, text, w, h)];
    return [sign, { advance, picture }] as const;
  });
  return { size: style.size, lineHeight, signs: Object.fromEntries(entries) };
}

function letter(style: Style, text: string, width: number, height: number): string {
  const { size, face, outline, outlineWidth = OUTLINE, family = 'Noto Sans SC', slant = SLANT } = style;
  const baseline = height / 2 + size * 0.37;
  const across = slope(slant) * (height / 2);
  const place = `gradientUnits="userSpaceOnUse" x1="0" y1="${baseline - size * 0.87}" x2="0" y2="${baseline + size * 0.07}"`;
  return `${linear('face', place, face)}
  <text transform="translate(${across} 0) skewX(${-slant})" x="${width / 2}" y="${baseline}" text-anchor="middle"
    font-family="${family}" font-weight="${family === 'Noto Sans SC' ? 900 : 400}" font-size="${size}"
    fill="url(#face)" stroke="${outline}" stroke-width="${size * outlineWidth}" stroke-linejoin="round" paint-order="stroke">${text}</text>`;
}
