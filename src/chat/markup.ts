/**
 * From what somebody wrote to a line of markup. Nothing of it becomes a tag: the text prints as written, and the only
 * link that others can send, to a place on a map, is built anew from what it says.
 */
import { CHAT_CONST, CHAT_CONTENT_COLOR } from '../data/const/chat';
import { clipName } from '../data/GameUtils.names';
import { escapeRich } from '../engine';
import { MyLog } from '../kit/MyLog';
import { HtmlUtils } from '../ui/markup/HtmlUtils';

/** A cell of a map, as it is sent. */
export interface ChatPlace {
  readonly type: 'pos';
  readonly pos: readonly [x: string, y: string];
  /** Of the map. */
  readonly name: string;
  readonly id: string;
  readonly tag: 'luaclient';
}

interface ChatBody {
  /** Without the item. */
  readonly markup: string;
  /** What somebody shows: which thing it is, and of what kind. */
  readonly item: { readonly id: string; readonly realId: string } | null;
}

/** Signs of a text. Players can write far fewer. */
const LONGEST = 120;
const CELL = /^\d{1,4}$/;

/** What stands before, in and behind a tag: from its first opening to its last closing. */
function cut(text: string, tag: string): readonly [before: string, inside: string, behind: string] | null {
  const [opening, closing] = [`<${tag}>`, `</${tag}>`];
  const [from, to] = [text.indexOf(opening), text.lastIndexOf(closing)];
  if (from < 0 || to < from) return null;
  return [text.slice(0, from), text.slice(from + opening.length, to), text.slice(to + closing.length)];
}

function readObject(json: string, tag: string): Record<string, unknown> | null {
  try {
    const object = JSON.parse(json);
    if (object && typeof object === 'object') return object;
  } catch {}
  MyLog.log(`ChatManager-----parseText: <${tag}> error = `, json.slice(0, LONGEST));
  return null;
}

function readPlace(json: string): ChatPlace | null {
  const { type, pos, name, id } = readObject(json, 'goto') ?? {};
  const [x, y] = Array.isArray(pos) ? pos.map(String) : [];
  const isWhole = type === 'pos' && typeof id === 'string' && typeof name === 'string';
  if (!isWhole || !CELL.test(x ?? '') || !CELL.test(y ?? '')) return null;
  return { type, pos: [x!, y!], name: clipName(name), id, tag: 'luaclient' };
}

/** One line, whatever was sent: no towers of accents, no signs that turn the direction of what follows. */
const tame = (text: string) =>
  text
    .slice(0, LONGEST)
    .replace(/[\s\u2028\u2029]+/g, ' ')
    .replace(/[\u202a-\u202e\u2066-\u2069]/g, '')
    .replace(/(\p{M}{2})\p{M}+/gu, '$1');

const isEmoji = (number: string) => Number(number) >= 1 && Number(number) <= CHAT_CONST.EMOJI_MAX;

export const emojiFrame = (number: string | number): string =>
  `chat/img_biaoqing${String(number).padStart(2, '0')}`;

/** "/07" is the seventh emoticon. */
const printed = (text: string) =>
  escapeRich(tame(text)).replace(/\/(\d\d)/g, (code, number) =>
    isEmoji(number) ? `<img src='${emojiFrame(number)}' height=24 align=center>` : code,
  );

export function readBody(msg: string): ChatBody {
  const [ahead, shown, rest] = cut(msg, 'item') ?? [msg];
  const { id, realId } = (shown !== undefined && readObject(shown, 'item')) || {};
  const isItem = typeof id === 'string' || typeof id === 'number';
  const item = isItem ? { id: String(id), realId: String(realId) } : null;
  const text = ahead + (rest ?? '');
  const [before, goto, behind] = cut(text, 'goto') ?? [text];
  if (goto === undefined) return { markup: printed(text), item };
  const place = readPlace(goto);
  return { markup: printed(before) + (place ? placeLink(place) : '') + printed(behind!), item };
}

function placeLink(place: ChatPlace): string {
  const [x, y] = place.pos;
  const link = HtmlUtils.addLink(`${escapeRich(place.name)}[${x}, ${y}]`, place);
  return HtmlUtils.setColor(` ${link} `, CHAT_CONTENT_COLOR.GAINED);
}

export const placeTag = (place: ChatPlace): string => `我在<goto>${JSON.stringify(place)}</goto>`;

export function itemTag(id: string, userId: string, realId: string): string {
  const item = { type: 'item', id, userId, realId, display: 0, tag: 'luaclient' };
  return `<item>${JSON.stringify(item)}</item>`;
}
