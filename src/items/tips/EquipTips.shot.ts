import { ItemIndex } from '../../data/const/items';
import type { Act } from '../../tools/shots';
import { ItemManager } from '../ItemManager';

/** A sword that the player does not own. */
export default { id: 'E3001', count: 1 };

/** What the player wears, with all that has made it better. */
const worn =
  (container: number): Act =>
  (stage) =>
    stage.open<string>('EquipTips', ItemManager.getItemsInfo(container)!.find(Boolean));
export const sword = worn(ItemIndex.renhun);
export const hat = worn(ItemIndex.peishiEquip);
export const underworld = worn(ItemIndex.lunhuiEquipIndex);
export const constellation = worn(ItemIndex.xingxiuEquip);
