import { DialogName } from '../../data/DialogName';
import { isEquipment, itemRow } from '../../data/itemRows';

/** Main type of the items whose use grants something, and the panels that show what. */
const GRANTING = 29;
const granted: ReadonlyMap<string, DialogName> = new Map([
  ['M_TianJiaChengHao', DialogName.TitleTips],
  ['M_TianJiaShiZhuang', DialogName.FashionTips],
]);
const SPECIAL = 34;
/** Sub type of what is worn although it is no equipment. */
const WORN = 2622;

/** The panel that describes an item, null for an unknown one. In a window of its own equipment is always equipment. */
export function itemPanel(id: string, inWindow = false): DialogName | null {
  const row = itemRow(id);
  if (!row) return null;
  const isWorn = isEquipment(id) || row.typeTwo === WORN;
  if (inWindow && isWorn) return DialogName.EquipTips;
  if (row.typeMain === GRANTING && 'useAttr' in row) {
    const panels = (row.useAttr ?? []).flatMap((effect: string) => granted.get(effect) ?? []);
    const panel = inWindow ? panels.at(-1) : panels[0];
    if (panel) return panel;
  }
  if (row.typeMain === SPECIAL) return DialogName.ItemSpecialTips;
  return isWorn ? DialogName.EquipTips : DialogName.ItemTips;
}
