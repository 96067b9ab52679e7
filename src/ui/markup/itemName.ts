import { ItemIndex } from '../../data/const/items';
import { itemColor, itemRow } from '../../data/itemRows';
import { escapeRich } from '../../engine';
import { MyLog } from '../../kit/MyLog';
import { rooms } from '../../kit/rooms';
import { HtmlUtils } from './HtmlUtils';

/** An item's name, or another one, in the colour of its quality, or green or red for whether the bag holds one. */
export function getItemRichName(id: string, asLink = false, haveColour = false, name?: string): string {
  const row = itemRow(id);
  if (!row) {
    MyLog.log('getItemRichName 不存在物品id：', id);
    return escapeRich(id);
  }
  const has = () => rooms.items.getItemsInfo(ItemIndex.packge)?.some((item) => item?.id === id);
  const color = haveColour ? (has() ? '#64ea1a' : '#f10101') : itemColor(id);
  const shown = name ?? row.name;
  return asLink ? HtmlUtils.addItemTipsHtml(row.itemId, shown, color) : HtmlUtils.setColor(shown, color);
}
