/** What tooltips say about a thing, as markup. */

import { MagicManager, type MagicValue } from '../../data/attr/MagicManager';
import { ConfigManager } from '../../data/config/ConfigManager';
import { DataFileName } from '../../data/config/DataFileName';
import { COLOR_CONST } from '../../data/const/colours';
import { GameUtils } from '../../data/GameUtils';
import { plainId } from '../../data/itemRows';
import { mapRow } from '../../data/mapRow';
import { ownGains, ownParts, type Stack } from '../../data/sales';
import { LanguageConst } from '../../data/text/LanguageConst';
import { escapeRich } from '../../engine';
import { DateUtils } from '../../kit/DateUtils';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import type { IdxIntListMsg, ItemMsg } from '../../net/proto/messages';
import { SetManager } from '../../settings/SetManager';
import { paint } from '../../ui/markup/HtmlUtils';
import { ItemManager } from '../ItemManager';

/** Somebody's item, or only what it is; then a "_" before the id means that it is not bound. */
export type Described = Pick<ItemMsg, 'id'> & Partial<ItemMsg>;

/** A part of a tooltip under a title of its own. */
export interface Section {
  readonly title: string;
  readonly subtitle?: string;
  readonly subtitleColor?: string;
  readonly text: string;
}

const NOTICE = '#fff100';

export const isBound = ({ id, realId, isBinded }: Described): boolean =>
  realId ? isBinded === 1 : !id.includes('_');

/** Shown by somebody in the chat: only which thing it is is known. */
export const isHearsay = ({ realId, isBinded }: Described): boolean => !!realId && isBinded === undefined;

/** Empty where nobody knows. */
export function binding(item: Described): string {
  const { txt_tips_bing_1, txt_tips_bing_2 } = LanguageConst;
  if (isHearsay(item)) return '';
  return isBound(item) ? paint('#ff0000', txt_tips_bing_1) : paint(NOTICE, txt_tips_bing_2);
}

/** Bound or not, and what can be done with it. */
export function flags(item: Described): string {
  const id = plainId(item.id);
  const { txt_tips_paimai, txt_tips_recycle, txt_tips_decompose } = LanguageConst;
  const words = [binding(item)];
  if (!isBound(item) && !isHearsay(item)) words.push(paint(NOTICE, txt_tips_paimai));
  if (SetManager.checkNeedRecyle(id)[0]) words.push(paint(NOTICE, txt_tips_recycle));
  if (ConfigManager.getData(DataFileName.DecomposeData, id)) words.push(paint(NOTICE, txt_tips_decompose));
  return words.filter(Boolean).join('★');
}

const named = (list: readonly Stack[], join: string) =>
  list.map(({ id, count }) => `${ItemManager.getItemName(id)}*${count}`).join(join);

/** What recycling and decomposing bring. */
export function yields(id: string): string {
  const recycled = ConfigManager.getData(DataFileName.RecycleData, id);
  const lines: string[] = [];
  if (recycled) {
    const gains = ownGains([{ id, count: 1 }]);
    const money = recycled.getMoney ? `${named(gains.splice(0, 1), '')} ` : '';
    lines.push(`装备回收：${money}${named(gains, '')}`);
  }
  const parts = ownParts(id);
  if (parts.length) lines.push(`装备分解：${named(parts, '<br/>')}`);
  return lines.map((line) => `<br/>${line}`).join('');
}

/** Where it was found, or who made it. */
export function origin({ createTime, mapIdString, monsterNameString, playerNameString }: Described): Section {
  const time = DateUtils.formatTime2Date(Number(createTime) || SvrTimeUtils.svrCurTime);
  // Names are free text: of a player, or of whoever sold it.
  const player = escapeRich(GameUtils.getRealName(playerNameString));
  const { equip_source: made, equip_source_1: dropped } = LanguageConst;
  const map = mapIdString && (mapRow(mapIdString)?.name ?? '');
  const lines = mapIdString
    ? [
        `${dropped[0]}${map}`,
        dropped[1] + escapeRich(monsterNameString ?? ''),
        player && dropped[2] + player,
        dropped[3] + time,
      ]
    : [made[0], player && made[1] + player, made[2] + time];
  const text = lines.filter(Boolean).join('<br/>');
  return { title: '[物品来源]', text: paint(COLOR_CONST.BLUE, text) };
}

/** Attributes in their own colours, those that the player may see. */
export function attributes(
  keys: readonly string[] | null | undefined,
  values: readonly MagicValue[] | null | undefined,
): string {
  return (keys ?? [])
    .map((key, i) => MagicManager.getMagicAttrTxt(key, values?.[i] ?? 0))
    .filter(Boolean)
    .join('<br/>');
}

/** The level to which a place of a container has grown. */
export const levelAt = (list: readonly IdxIntListMsg[], container: number, place: number): number =>
  list.find(({ weidu }) => weidu === container)?.lvs[place] ?? 0;
