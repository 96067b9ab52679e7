/** What somebody wears, in the cells of a window. */
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import type { Node } from '../engine';
import type { ItemMsg, ViewPlayer } from '../net/proto/messages';
import { PlatformManager } from '../platform/PlatformManager';
import { DragGroup } from '../ui/DragBase';
import { TipsComp } from '../ui/tips/TipsComp';
import { TIPS_TYPE } from '../ui/tips/tipsTypes';
import { DragCell } from './DragCell';
import { ItemManager } from './ItemManager';
import { ItemMenusDlg } from './ItemMenusDlg';

export interface WornPlaces {
  readonly container: number;
  /** Slots of the container, and the cell in which each is shown. */
  readonly cells: Readonly<Record<number, number>>;
  /** False: it can only be looked at. */
  readonly isLoose?: boolean;
  /** A click offers to take it off. */
  readonly hasMenu?: boolean;
}

/** The button in tooltips on a phone. */
const TAKE_OFF = 2;

/** The player's own, or another one's. */
export function wornIn(container: number, player: ViewPlayer | null): readonly (ItemMsg | undefined)[] {
  if (!player) return ItemManager.getItemsInfo(container) ?? [];
  const items: ItemMsg[] = [];
  for (const item of player.equipList) {
    if (item.currentIndexX === container) items[item.currentIndexY] = item;
  }
  return items;
}

/** `box` holds the cells "cell0", "cell1"… each with a "DragCell". */
export function fillWorn(view: Node, box: Node, places: WornPlaces, player: ViewPlayer | null): void {
  const { container, cells, isLoose = true, hasMenu = true } = places;
  const items = wornIn(container, player);
  for (const [slot, number] of Object.entries(cells)) {
    const node = box.getChild(`cell${number}`)!;
    const cell = node.getChild('DragCell', DragCell)!;
    const item = items[Number(slot)];
    const isOwn = isLoose && !player;
    cell.setOption({
      currentIndexX: container,
      currentIndexY: Number(slot),
      dragGroup: DragGroup.Equip,
      tipsButtons: isOwn && hasMenu ? TAKE_OFF : 0,
    });
    const row = ConfigManager.getData(DataFileName.EquipTipsData, `${container}_${slot}`);
    const hint = node.getComponent(TipsComp);
    // A finger on the item would bring up both, the hint last.
    if (item) hint?.unRegisterTips();
    else if (row) hint?.setData({ content: row.desc }, TIPS_TYPE.NORMAL_TIPS);
    cell.init(item ?? null);
    if (!item) continue;
    cell.isDragAble = isOwn;
    const menu = () => {
      if (PlatformManager.isMobileGame || !isOwn || !hasMenu) return;
      const pos = cell.node.toWorld({ x: 15, y: -15 });
      ItemMenusDlg.showMenus({ type: 2, pos, itemInfo: item, parentNode: view });
    };
    cell.registerHandler(menu, () => isOwn && ItemManager.takeOffEquip(item));
  }
}
