/** Rows of items and equipment by item id; a leading "_" does not count. */
import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';

const plain = (id: string) => (id.startsWith('_') ? id.slice(1) : id);

/** Ids that begin with a digit or "I" are items, all others equipment. */
export const isEquipment = (id: string): boolean => !/^_?[\dI]/.test(id);

export const equipRow = (id: string) => ConfigManager.getData(DataFileName.Equip, plain(id));

export const itemRow = (id: string) =>
  isEquipment(id) ? equipRow(id) : ConfigManager.getData(DataFileName.Item, plain(id));
