/** What the tables say of an item id; a leading "_" marks one that is not bound. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { RowOf } from '../data/config/rows';
import { ItemType } from '../data/const/items';
import { GameUtils } from '../data/GameUtils';
import { equipRow, isEquipment, itemRow, plainId } from '../data/itemRows';
import { GlobalData } from '../data/player/GlobalData';
import { getItemRichName } from '../ui/markup/itemName';

export type AnyItemRow = RowOf<'ItemData'> | RowOf<'EquipsData'>;

export const getItemConfigById = (id: string) => ConfigManager.getData(DataFileName.Item, plainId(id));

export function getItemConfigByIdAndType(id: string, type: ItemType = ItemType.Item) {
  return ConfigManager.getData(type === ItemType.Equip ? DataFileName.Equip : DataFileName.Item, id);
}

export const getItemName = (id: string): string => itemRow(id)?.name ?? 'id';

/** Rebirth equipment is named by its level and kind. */
export function getXunBaoItemRichName(id: string, asLink = false, haveColour = false): string {
  const row = isEquipment(id) ? equipRow(id) : null;
  const isRebirth = row && Number(row.needZSLv) > 0 && Number(row.otherIndex?.[0]) !== CONSTELLATION;
  const name = isRebirth
    ? `${row.needZSLv}转【${row.type_str}】`
    : GameUtils.getRealName(itemRow(id)?.name ?? '');
  return getItemRichName(id, asLink, haveColour, name);
}
const CONSTELLATION = 27;

/** The model of a piece of equipment on somebody of that gender and job; the player's own unless given. */
export function getResId(
  id: string,
  gender: number = GlobalData.playerData.gender,
  job: number = GlobalData.playerData.job,
): number {
  return equipRow(id)?.resId?.[job]?.[gender === 0 ? 1 : 0] ?? 0;
}

/** Takes no slot of the bag: experience and money. */
export const isVirtualItem = (row: { readonly type2?: number | null }): boolean =>
  [2800, 2801, 3000].includes(Number(row.type2));

/** The part of a text that is meant for the job. */
export function getValyeByJob(
  text: string,
  separator = '#',
  job: number = GlobalData.playerData.job,
): string {
  const parts = text.split(separator);
  return parts.length === 1 ? text : (parts[job] ?? '');
}
