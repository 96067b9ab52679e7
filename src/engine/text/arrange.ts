/** Sets text in lines: Chinese breaks between any two characters; words, numbers and short links stay whole. */
import type { Rect } from '../affine';
import type { SpriteFrame } from '../assetKinds';
import type { TextPicture, TextRun, TextStyle } from './run';
import { textWidth } from './style';

export type Align = 'left' | 'center' | 'right';

export interface Link {
  readonly method: string;
  readonly param: string;
}

/** A picture that stands in the text like a character. */
export interface Inlay {
  readonly frame: SpriteFrame | null;
  readonly width: number;
  readonly height: number;
  /** How far the next character is from where this one begins. */
  readonly advance: number;
  readonly align: 'top' | 'center' | 'bottom';
  /** Moves the picture to the right and up. */
  readonly shift: readonly [number, number];
  readonly tint?: string;
}

/** A piece of a paragraph in one style. An inlay's text is one character, `inlaySign`. */
export interface Span {
  text: string;
  readonly style: TextStyle;
  readonly link: Link | null;
  readonly inlay: Inlay | null;
}
export const inlaySign = '\ufffc';

interface LinkArea extends Rect {
  readonly link: Link;
}

/** Places count from the top left corner, y down. */
export interface Arranged {
  readonly runs: readonly TextRun[];
  readonly pictures: readonly TextPicture[];
  readonly links: readonly LinkArea[];
  readonly width: number;
  readonly height: number;
}

interface Piece {
  readonly span: Span;
  readonly text: string;
  readonly width: number;
}

/** Where the baseline runs below the middle of a character, in parts of the font size. */
const baseline = 0.38;
/** Links of so many characters are not broken. */
const SHORT = 8;

/** `wrap` 0 breaks no lines; `width` 0 makes the box as wide as the widest line. */
export function arrange(
  paragraphs: readonly (readonly Span[])[],
  lineHeight: number,
  align: Align,
  wrap: number,
  width: number,
): Arranged {
  const lines: Piece[][] = [];
  for (const spans of paragraphs) {
    for (const [from, to] of breakLines(spans, wrap)) lines.push(cut(spans, from, to));
  }
  const widths = lines.map(total);
  const box = width || widths.reduce((a, b) => Math.max(a, b), 0);
  const part = align === 'left' ? 0 : align === 'center' ? 0.5 : 1;
  const out = {
    runs: [] as TextRun[],
    pictures: [] as TextPicture[],
    links: [] as LinkArea[],
  };
  let height = 0;
  lines.forEach((line, i) => {
    height += setLine(line, (box - widths[i]!) * part, height, lineHeight, out);
  });
  return { ...out, width: box, height };
}

function setLine(
  line: readonly Piece[],
  left: number,
  top: number,
  lineHeight: number,
  out: { runs: TextRun[]; pictures: TextPicture[]; links: LinkArea[] },
): number {
  let tallest = 0;
  for (const { span } of line) if (!span.inlay) tallest = Math.max(tallest, span.style.fontSize);
  const room = Math.max(lineHeight, tallest);
  // A picture may stand out above and below the text; then the line grows around both.
  let above = 0;
  let bottom = room;
  for (const { span } of line) {
    if (!span.inlay) continue;
    const y = inlayTop(span.inlay, room);
    above = Math.max(above, -y);
    bottom = Math.max(bottom, y + span.inlay.height);
  }
  const height = above + bottom;
  let x = left;
  for (const { span, text, width } of line) {
    const { inlay, style, link } = span;
    if (!inlay) {
      const y = top + above + room / 2 + (tallest - style.fontSize) * baseline;
      out.runs.push({ text, x, y, width, style });
    } else if (inlay.frame) {
      out.pictures.push({
        frame: inlay.frame,
        x: x + inlay.shift[0],
        y: top + above + inlayTop(inlay, room),
        width: inlay.width,
        height: inlay.height,
        tint: inlay.tint,
      });
    }
    if (link) out.links.push({ x, y: top, width, height, link });
    x += width;
  }
  return height;
}

function inlayTop({ align, height, shift }: Inlay, room: number): number {
  const top = align === 'top' ? 0 : align === 'center' ? (room - height) / 2 : room - height;
  return top - shift[1];
}

/** The pieces of the spans that lie between two places of their common text. */
function cut(spans: readonly Span[], from: number, to: number): Piece[] {
  const pieces: Piece[] = [];
  let start = 0;
  for (const span of spans) {
    if (start >= to) break;
    const end = start + span.text.length;
    if (end > from) {
      const text = span.text.slice(Math.max(from - start, 0), to - start);
      pieces.push({ span, text, width: span.inlay ? span.inlay.advance : textWidth(text, span.style) });
    }
    start = end;
  }
  return pieces;
}

function total(pieces: readonly Piece[]): number {
  let width = 0;
  for (const piece of pieces) width += piece.width;
  return width;
}

function breakLines(spans: readonly Span[], wrap: number): [number, number][] {
  const text = spans.length === 1 ? spans[0]!.text : spans.map((span) => span.text).join('');
  const widthOf = (from: number, to: number) => total(cut(spans, from, to));
  if (!(wrap > 0) || widthOf(0, text.length) <= wrap) return [[0, text.length]];

  let begin = 0;
  const links = spans.flatMap(({ text, link }) => {
    const from = begin;
    begin += text.length;
    return link && text.length <= SHORT ? [[from, begin] as const] : [];
  });
  const isInLink = (at: number) => links.some(([from, to]) => at > from && at < to);

  const lines: [number, number][] = [];
  let start = 0;
  let pen = 0;
  const put = (from: number, to: number, width: number) => {
    const end = wordEnd(text, start, from);
    if (pen + width > wrap && end > start) {
      lines.push([start, end]);
      start = from;
      pen = 0;
    }
    pen += width;
    return to;
  };
  for (let at = 0; at < text.length; ) {
    let end = at + 1;
    while (end < text.length && (isInLink(end) || !mayBreak(text, end))) end++;
    // Blanks at the end of a line hang over its edge.
    const solid = wordEnd(text, at, end);
    const width = widthOf(at, solid);
    if (width <= wrap) put(at, solid, width);
    else for (let i = at; i < solid; ) i = put(i, signEnd(text, i), widthOf(i, signEnd(text, i)));
    pen += widthOf(solid, end);
    at = end;
  }
  lines.push([start, text.length]);
  return lines;
}

const blank = /\s/;
const opening = /[（【《「『〈〔“‘([{￥$]/;
const closing = /[，。、；：？！）】》」』〉〕”’…—·％～,.;:?!)\]}%°]/;

function wordEnd(text: string, from: number, to: number): number {
  while (to > from && blank.test(text[to - 1]!)) to--;
  return to;
}

/** Signs of two halves stay together. */
function signEnd(text: string, at: number): number {
  return at + (text.codePointAt(at)! > 0xffff ? 2 : 1);
}

function mayBreak(text: string, at: number): boolean {
  const before = text[at - 1]!;
  const after = text[at]!;
  if (blank.test(after)) return false;
  if (blank.test(before)) return true;
  if (closing.test(after) || opening.test(before)) return false;
  if (joins(after) || before === '\u200d' || (after >= '\udc00' && after <= '\udfff')) return false;
  return isIdeographic(before) || isIdeographic(after);
}

/** What changes the sign before it. */
function joins(sign: string): boolean {
  return sign === '\u200d' || (sign >= '\ufe00' && sign <= '\ufe0f');
}

function isIdeographic(sign: string): boolean {
  return sign >= '\u2e80';
}
