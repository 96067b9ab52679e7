/** The guild's diary: keys of texts, and what the server puts into their places. */
import { COLOR_CONST } from '../data/const/colours';
import { COST_MONEY_TYPE } from '../data/const/money';
import { LanguageConst } from '../data/text/LanguageConst';
import { escapeRich } from '../engine';
import { format } from '../kit/format';
import { formatNum } from '../kit/numbers';
import type { Str2Msg } from '../net/proto/messages';
import { richName } from '../ui/markup/richName';

/**
 * An entry may have fewer parts than expected; a missing one becomes empty.
 */
const name = (part = '') => richName(part);
const text = (part = '') => escapeRich(part);
/**
 * A rank without a title is left blank.
 */
const post = (part = '') => LanguageConst.familyTitle[Number(part)] ?? '';
export const currencyName = (kind: number | string) =>
  Number(kind) === COST_MONEY_TYPE.GOLD_ALL ? '钻石' : '元宝';

/** Part 0 of an entry is its time. */
type Fill = (parts: readonly (string | undefined)[]) => string[];
/**
 * Each key is also that of its text in LanguageConst. The results follow the places in the text,
 * not the order of arrival: pc_bangpai99 comes as by, who, rank and is filled in as who, by, rank.
 * With satisfies the exact keys stay known for the lookup in diaryLine.
 */
const entries = {
  bangpai_126: ([, who]) => [name(who)],
  pc_bangpai99: ([, by, who, rank]) => [name(who), name(by), post(rank)],
  bangpai_e170: ([, who, kind, amount, gain]) => [name(who), text(amount), currencyName(kind!), text(gain)],
  bangpai_e171: ([, by, who]) => [name(who), name(by)],
  bangpai_e172: ([, who]) => [name(who)],
  bangpai_e173: ([, who]) => [name(who)],
  bangpai_110: ([, who, guild]) => [name(who), name(guild)],
  bangpai_127: ([, boss, funds]) => [text(boss), formatNum(text(funds))],
  bangpai_111: ([, rank, who, level]) => [post(rank), name(who), text(level)],
  bangpai_128: ([, guild]) => [name(guild)],
} satisfies Record<string, Fill>;

/** Null for an entry that this client does not know. */
export function diaryLine({
  strValue: key,
  strValue2,
}: Pick<Str2Msg, 'strValue' | 'strValue2'>): string | null {
  // Only own keys count: the in operator would take "toString" for an entry.
  if (!Object.hasOwn(entries, key)) return null;
  // The year is left out.
  const parts = strValue2.slice(5).split(',');
  const known = key as keyof typeof entries;
  const line = format(LanguageConst[known], ...(entries[known] as Fill)(parts));
  // The time is a part of the server's string as well, and is escaped like the others.
  return `<color=${COLOR_CONST.DEFAULT2}>${text(parts[0])} ${line}</color>`;
}
