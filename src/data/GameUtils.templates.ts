/**
 * Message templates: table texts whose places "p{0}" or "monster{p{0}}" are filled from a list of values. What players
 * have named prints as written, whatever it holds.
 */

import { escapeRich } from '../engine';
import { DateUtils } from '../kit/DateUtils';
import { rooms } from '../kit/rooms';
import { TimeDisplay } from '../kit/TimeDisplay';
import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';
import { clipName, getRealName } from './GameUtils.names';
import { mapRow } from './mapRow';
import { LanguageConst, textOf } from './text/LanguageConst';

export type TemplateValues = readonly (string | number | null | undefined)[];

/** Gives the text for one place; a value that is missing comes as an empty text. */
type Form = (value: string, keep: (name: string) => string) => string;

const player: Form = (value, keep) => keep(getRealName(value));
const link = (id: string, owned = false) => (id ? rooms.items.getItemRichName(id, true, owned) : '');

/** In the order in which they are filled: what one inserts may hold places of the later ones. */
const forms: Readonly<Record<string, Form>> = {
  player,
  playerLink: player,
  lingtu: (value) => textOf(`lingtu_${value}`),
  hanghui: (value, keep) => keep(clipName(value)),
  hanghuiTitle: (value) => LanguageConst.familyTitle[Number(value)] ?? '',
  gongshaTitle: (value) => (value ? textOf(`pc_vkrb_${Number(value) + 29}`) : ''),
  monster: (value) => ConfigManager.getMonsterData(value)?.name ?? '',
  chenghao: (value) => ConfigManager.getData(DataFileName.TitleData, value)?.name ?? onlyStyles(value),
  scene: (value) => mapRow(value)?.name ?? '',
  point: (value) => (value ? `[${value.replace('~', ',')}]` : ''),
  goodsName: itemList,
  goodsLink: (value) => link(value, true),
  goodsLink2: (value) => link(value),
  goodsList: (value) =>
    filled(value, ';')
      .map((id) => link(id))
      .join('、'),
  shizhuang: (value) => ConfigManager.getData(DataFileName.FashionData, value)?.showName ?? '',
  zslv: onlyStyles,
  time: (value) => DateUtils.formatTime2Date(Number(value) || 0),
  time2: (value) => DateUtils.formatLeftTime(Number(value) || 0, TimeDisplay.Display_Max),
};

const passes = [
  ...Object.entries(forms).map(
    ([word, form]) => [new RegExp(`${word}\\{p\\{(\\d+)\\}\\}`, 'g'), form] as const,
  ),
  [/p\{(\d+)\}/g, onlyStyles] as const,
];

/** Fills a template; without a list of values it stays as it is. */
export function parseText(template: string | null | undefined, values?: TemplateValues | null): string {
  if (!template || !values) return template ?? '';
  // Names wait aside until all else is done: they may look like places or tags themselves.
  const names: string[] = [];
  const keep = (name: string) => (name ? `\ue000${names.push(escapeRich(name)) - 1}\ue001` : '');
  let text = template.replace('pubAttack', '攻击');
  for (const [place, form] of passes) {
    text = text.replace(place, (_, index) => form(String(values[index] ?? ''), keep));
  }
  return text.replace(/\ue000(\d+)\ue001/g, (_, index) => names[index] ?? '');
}

const filled = (list: string, separator: string) => list.split(separator).filter((entry) => entry !== '');

/** "id~count;id" or "%[id~count,id]". */
function itemList(value: string): string {
  if (value === 'null') return '无';
  const bracketed = /^%\[(.*)\]$/s.exec(value);
  return (bracketed ? filled(bracketed[1]!, ',') : filled(value, ';'))
    .map((entry) => {
      const [id, count] = entry.split('~');
      return rooms.items.getItemRichName(id!) + (count ? `*${count}` : '');
    })
    .join('、');
}

/** Values may bring colours and sizes, but nothing to click: every other tag, whole or not, prints as written. */
function onlyStyles(value: string): string {
  return value.replace(/<(?!\s*\/?\s*(?:color|font|size|b|u|br|outline)\b[^<>]*>)/gi, '&lt;');
}
