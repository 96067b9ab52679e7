/**
 * Reads the markup of rich texts. Real texts are broken in many ways: whatever looks like a tag
 * vanishes, whatever does not is printed, and nothing is an error.
 */
import type { Link } from './arrange';
import type { Outline } from './style';

/** What the open tags say at one place; null is the component's own. */
export interface Look {
  readonly color: string | null;
  readonly size: number | null;
  readonly bold: boolean;
  readonly underline: boolean;
  readonly outline: Outline | null;
  readonly link: Link | null;
}

export interface PictureTag {
  readonly src: string;
  readonly width: number | null;
  readonly height: number | null;
  readonly align: 'top' | 'center' | 'bottom';
  /** To the right and up. */
  readonly offset: readonly [number, number];
}

/** Text may hold line breaks; a picture has none. */
export interface Piece {
  text: string;
  readonly look: Look;
  readonly picture: PictureTag | null;
}

interface Tag {
  readonly name: string;
  readonly closes: boolean;
  /** A tag's own value, as in <color=red>, has the key "". */
  readonly values: Readonly<Record<string, string>>;
  readonly end: number;
}

const signs: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'" };
const names: Record<string, string> = { '<': 'lt', '>': 'gt', '&': 'amp', '"': 'quot', "'": 'apos' };

/** For whatever players typed: it prints as written. */
export function escapeRich(text: string): string {
  return text.replace(/[<>&"']/g, (sign) => `&${names[sign]};`);
}

function unescaped(text: string): string {
  return text.replace(/&(lt|gt|amp|quot|apos);/g, (_, name: string) => signs[name]!);
}

type Values = Tag['values'];
/** The tags that hold until they are closed: how each reads its value, given the one around it. */
const spans = {
  color: (values: Values, outer: string | null) => colorOf(values['']) ?? outer,
  size: (values: Values, outer: number | null) => positive(values['']) ?? outer,
  b: () => true,
  u: () => true,
  outline: (values: Values): Outline => ({
    color: colorOf(values['color']) ?? '#000000',
    width: positive(values['width']) ?? 1,
  }),
  on: (values: Values): Link => ({ method: values['click'] ?? '', param: values['param'] ?? '' }),
};

export function parseMarkup(markup: string): Piece[] {
  const open = {
    color: [] as (string | null)[],
    size: [] as (number | null)[],
    b: [] as boolean[],
    u: [] as boolean[],
    outline: [] as Outline[],
    on: [] as Link[],
  };
  const lookNow = (): Look => ({
    color: open.color.at(-1) ?? null,
    size: open.size.at(-1) ?? null,
    bold: open.b.length > 0,
    underline: open.u.length > 0,
    outline: open.outline.at(-1) ?? null,
    link: open.on.at(-1) ?? null,
  });
  const pieces: Piece[] = [];
  let look = lookNow();
  const print = (text: string) => {
    const last = pieces.at(-1);
    if (last?.look === look && !last.picture) last.text += text;
    else if (text) pieces.push({ text, look, picture: null });
  };

  let at = 0;
  while (at < markup.length) {
    const sign = markup.indexOf('<', at);
    print(unescaped(markup.slice(at, sign < 0 ? undefined : sign)));
    if (sign < 0) break;
    const tag = readTag(markup, sign);
    at = tag ? tag.end : sign + 1;
    if (!tag) print('<');
    else if (tag.name === 'br') print('\n');
    else if (tag.name === 'img') pieces.push({ text: '', look, picture: pictureOf(tag.values) });
    else if (Object.hasOwn(spans, tag.name)) {
      const name = tag.name as keyof typeof spans;
      // Each kind closes on its own, so that crossed tags do no harm.
      const stack = open[name] as unknown[];
      if (tag.closes) stack.pop();
      else stack.push(spans[name](tag.values, (stack.at(-1) ?? null) as never));
      look = lookNow();
    }
  }
  return pieces;
}

const head = /<\s*(\/\s*)?([a-z][a-z0-9]*)(?=[\s=/<>'"#]|$)/iy;
/** Blanks, a value (a quote ends it only where the tag can go on), a word, or a stray quote. */
const part =
  /\s+|=\s*(?:'((?:[^'<]|'(?![\s/>]))*)'|"((?:[^"<]|"(?![\s/>]))*)"|['"]?([^\s<>'"]*))|([^\s=<>'"]+)|['"]/y;
/** Tags whose end is missing go as far as they surely reach. */
const torn =
  /<\s*(?:\/\s*[a-z]+|(?:color|size|outline|img|on|font)\b(?:\s*$|[^<=\n\x80-\uffff]*=[^<\n\x80-\uffff]*))/iy;

function readTag(markup: string, start: number): Tag | null {
  head.lastIndex = start;
  const opened = head.exec(markup);
  if (!opened) return null;
  const name = opened[2]!.toLowerCase();
  const closes = opened[1] !== undefined;
  const values: Record<string, string> = {};
  let key = '';
  part.lastIndex = head.lastIndex;
  for (let end = part.lastIndex; ; end = part.lastIndex) {
    if (markup[end] === '>') return { name, closes, values, end: end + 1 };
    const found = part.exec(markup);
    if (!found) break;
    const [text, single, double, plain, word] = found;
    if (word !== undefined) key = word.toLowerCase();
    else if (text.startsWith('=')) {
      values[key] = unescaped(single ?? double ?? plain!.replace(/\/$/, ''));
      key = '';
    }
  }
  torn.lastIndex = start;
  return torn.test(markup) ? { name, closes, values: {}, end: torn.lastIndex } : null;
}

function pictureOf(values: Values): PictureTag {
  const align = values['align'];
  const offset = (values['offset'] ?? '').split(',').map((n) => Number.parseFloat(n) || 0);
  return {
    src: values['src'] ?? '',
    width: positive(values['width']),
    height: positive(values['height']),
    align: align === 'top' || align === 'center' ? align : 'bottom',
    // A single number lifts.
    offset: offset.length > 1 ? [offset[0]!, offset[1]!] : [0, offset[0]!],
  };
}

function positive(text: string | undefined): number | null {
  const number = Number.parseFloat(text ?? '');
  return number > 0 && number < 10_000 ? number : null;
}

const words: Record<string, string> = {
  black: '#000000',
  white: '#ffffff',
  red: '#ff0000',
  green: '#008000',
  blue: '#0000ff',
  yellow: '#ffff00',
  orange: '#ffa500',
  purple: '#800080',
  pink: '#ffc0cb',
  brown: '#a52a2a',
  gold: '#ffd700',
  cyan: '#00ffff',
  magenta: '#ff00ff',
  lime: '#00ff00',
  gray: '#808080',
  grey: '#808080',
};

function colorOf(text = ''): string | null {
  const hex = /^#?([0-9a-f]{8}|[0-9a-f]{6}|[0-9a-f]{3})(?![0-9a-z])/i.exec(text);
  if (hex) return `#${hex[1]}`;
  const word = text.toLowerCase();
  return Object.hasOwn(words, word) ? words[word]! : null;
}
