import { ItemType } from '../data/const/items';
import { ItemManager } from '../items/ItemManager';
import type { ItemMsg } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import type { ItemCell } from '../ui/ItemCell';
import { isCard } from './TuJianManager';

export const gradeOf = ({ id }: ItemMsg) => Number(ItemManager.getItemConfigById(id)?.typeTwo);

/** The cards in the bag, the lowest grade first. */
export const heldCards = (): ItemMsg[] =>
  ItemManager.getItemsByItemType(ItemType.Item)
    .filter(({ id }) => isCard(id))
    .sort((a, b) => gradeOf(a) - gradeOf(b));

/** What the page that chooses among them has room for, six in a line. */
const [ROOM, LINE] = [42, 6];
/** The same with empty places after them. */
export const bagOfCards = (cards = heldCards()): (ItemMsg | null)[] => {
  const places = Math.max(ROOM, Math.ceil(cards.length / LINE) * LINE);
  return Array.from({ length: places }, (_, i) => cards[i] ?? null);
};

/** A press chooses it and does nothing else: it is not dragged, and for fingers has no tooltip. */
export function showChoice(cell: ItemCell, item: ItemMsg | null, isChosen: boolean, press: () => void): void {
  cell.init(item, { isAuto: !PlatformManager.isMobileGame, doubleAble: false });
  cell.registerHandler(item && press);
  cell.setSelected(isChosen);
}
