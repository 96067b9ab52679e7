/** Rows of items and equipment by item id; a leading "_" does not count. */
import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';
import { QUALITY_COLOR } from './const/colours';
import { FAKE_ITEM } from './const/items';
import { DownLoadUtils } from './files/DownLoadUtils';

export const plainId = (id: string) => (id.startsWith('_') ? id.slice(1) : id);

/** Ids that begin with a digit or "I" are items, all others equipment. */
export const isEquipment = (id: string): boolean => !/^_?[\dI]/.test(id);

export const equipRow = (id: string) => ConfigManager.getData(DataFileName.Equip, plainId(id));

export const itemRow = (id: string) =>
  isEquipment(id) ? equipRow(id) : ConfigManager.getData(DataFileName.Item, plainId(id));

/** Where the content server keeps the picture. */
export function itemIcon(id: string): string {
  const icon = itemRow(id)?.iconId;
  if (!icon) return DownLoadUtils.getImgUrl('itemicon/defaultitem', 'png');
  return DownLoadUtils.getImgUrl(`${isEquipment(id) ? 'equipicon' : 'itemicon'}/${icon}`, 'png');
}

/** By quality; white for an id without a row. */
export const itemColor = (id: string): string => QUALITY_COLOR[itemRow(id)?.quality ?? 0] ?? '#ffffff';

/** The item that stands for a currency, by the `moneyType` of `RecycleData`. */
export const currencyItem = (moneyType: number | string): string =>
  FAKE_ITEM[`RES_${moneyType}` as keyof typeof FAKE_ITEM] ?? '';
