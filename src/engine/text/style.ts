/** What is known of each text face: its styles, one object for all equal ones, and widths already measured. */
import { ports, type TextFace } from '../ports';
import type { TextStyle } from './run';

export type Outline = NonNullable<TextStyle['outline']>;

const maxWidths = 40_000;
const maxStyles = 2_000;

let styles = new Map<TextFace, Map<string, TextStyle>>();
let widths = new Map<TextFace, Map<number, Map<string, number>>>();
let styleCount = 0;
let widthCount = 0;
let meter = ports.measure;

export function styleOf(
  face: TextFace,
  fontSize: number,
  color: string,
  underline = false,
  outline: Outline | null = null,
): TextStyle {
  const key = `${fontSize} ${color} ${underline} ${outline ? `${outline.width} ${outline.color}` : ''}`;
  let known = styles.get(face);
  let style = known?.get(key);
  if (style) return style;
  // Sizes and colours can be animated: what is shown keeps its own styles.
  if (++styleCount > maxStyles) {
    styles = new Map();
    styleCount = 1;
    known = undefined;
  }
  if (!known) styles.set(face, (known = new Map()));
  known.set(key, (style = { face, fontSize, color, underline, outline }));
  return style;
}

export const isNumber = (text: string): boolean => /^[\d/%:.,+-]+$/.test(text);

export function textWidth(text: string, style: TextStyle): number {
  if (!text) return 0;
  const { face, fontSize } = style;
  // They change all the time, and their signs stand apart.
  if (text.length > 1 && !face.spacing && isNumber(text)) {
    let sum = 0;
    for (const sign of text) sum += textWidth(sign, style);
    return sum;
  }
  if (meter !== ports.measure || widthCount > maxWidths) {
    meter = ports.measure;
    widths = new Map();
    widthCount = 0;
  }
  let sizes = widths.get(face);
  if (!sizes) widths.set(face, (sizes = new Map()));
  let known = sizes.get(fontSize);
  if (!known) sizes.set(fontSize, (known = new Map()));
  // All ideographs of a font are equally wide.
  const key = text.length === 1 && text >= '一' && text <= '鿿' ? '一' : text;
  let width = known.get(key);
  if (width === undefined) {
    known.set(key, (width = meter(key, fontSize, face)));
    widthCount++;
  }
  return width;
}

/** New widths, and new style objects, so that whoever keeps something for a style makes it anew. */
export function forgetFamily(family: string): void {
  for (const face of widths.keys()) if (face.family.includes(family)) widths.delete(face);
  for (const face of styles.keys()) if (face.family.includes(family)) styles.delete(face);
}
