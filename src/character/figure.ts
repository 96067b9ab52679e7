/** What the two windows of a character have in common. */
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { ItemIndex } from '../data/const/items';
import { DialogName } from '../data/DialogName';
import { GameUtils } from '../data/GameUtils';
import { GlobalData } from '../data/player/GlobalData';
import { Label, Node } from '../engine';
import { DragCell } from '../items/DragCell';
import { fillWorn, type WornPlaces } from '../items/wornCells';
import type { ViewPlayer } from '../net/proto/messages';
import { ItemCell } from '../ui/ItemCell';
import { LayerManager } from '../ui/LayerManager';
import { UserModelComp } from '../world/dress/UserModelComp';

/**
 * Classes by part name, in the form that a window's refs takes. A part added here has to be added
 * to FigureParts as well, which describes the instances.
 */
export const figureParts = {
  txtName: Label,
  equipBox: Node,
  model: UserModelComp,
  gongsuNode: Node,
  hunhuanCell: ItemCell,
};
interface FigureParts {
  readonly txtName: Label;
  readonly equipBox: Node;
  readonly model: UserModelComp;
  readonly gongsuNode: Node;
  readonly hunhuanCell: ItemCell;
}

/**
 * Maps each number to itself, the count excluded: range(3) gives {0: 0, 1: 1, 2: 2}.
 */
const range = (count: number) => Object.fromEntries(Array.from({ length: count }, (_, i) => [i, i]));
/**
 * All three entries are filled into the same equipBox. The numbers on the left repeat between
 * containers, but those on the right do not: 0 to 9, then 18, 11, 15 and 10, then 12.
 */
const places: readonly WornPlaces[] = [
  { container: ItemIndex.renhun, cells: range(10) },
  { container: ItemIndex.peishiEquip, cells: { 1: 18, 2: 11, 3: 15, 4: 10 } },
  { container: ItemIndex.equip, cells: { 0: 12 }, isLoose: false },
];

/**
 * Without a player the own data is shown. The fallback is "??", so another player's level 0 stays
 * 0 and does not turn into the own level.
 */
export function showWorn(view: Node, ui: FigureParts, player: ViewPlayer | null): void {
  for (const place of places) fillWorn(view, ui.equipBox, place, player);
  const level = player?.playerMsg?.hunhuanLv ?? GlobalData.playerData.getNetNumber(NET_ATT.attr_hunhuan_lv);
  const item = ConfigManager.getSoulRing(level)?.showitems?.[0]?.[0];
  // Set on every call, since the same cell may still show the ring of whoever was shown before.
  ui.hunhuanCell.node.active = !!item;
  if (item) ui.hunhuanCell.init({ id: item, count: 1 });
}

/**
 * Another player's name goes through getRealName first; the own realName is used as it is.
 */
export function showName(ui: FigureParts, player: ViewPlayer | null): void {
  const { level, zsLevel, realName } = GlobalData.playerData;
  const other = player?.playerMsg;
  ui.txtName.string = other
    ? `Lv.${other.lv}(${other.zsLv}转) ${GameUtils.getRealName(other.name)}`
    : `Lv.${level}(${zsLevel}转) ${realName}`;
}

export function showFigure(ui: FigureParts, player: ViewPlayer | null): void {
  ui.model.showPlayer(player?.playerMsg ?? null);
}

/** The piece that comes with a gift; the next player shown may have none. */
export function showGift(ui: FigureParts, player: ViewPlayer | null): void {
  const tier = player?.playerMsg?.CZGift ?? GlobalData.playerData.chaozhiGiftIndex;
  // A tier of 0 means no gift and skips the table; a tier without a row ends up with no id, too.
  const id = tier > 0 ? ConfigManager.getData(DataFileName.ChaoZhiData, String(tier))?.equipId : null;
  ui.gongsuNode.active = !!id;
  if (!id) return;
  // The cell is first set up with no data, then its inner item is switched on and filled directly.
  // In the other order, init(null) would come after the item and might undo it.
  const cell = ui.gongsuNode.getChild('DragCell', DragCell)!;
  cell.init(null);
  cell.item.node.active = true;
  cell.item.init({ id: String(id), count: 1 });
}

/**
 * Here and in openSpecial the player goes along as the window's parameter, null standing for
 * oneself.
 */
export const openPangu = (player: ViewPlayer | null): void =>
  LayerManager.instance.showOrHideDlg(DialogName.PanGuFuEquipDlg, player);
export const openSpecial = (player: ViewPlayer | null): void =>
  LayerManager.instance.showOrHideDlg(DialogName.SpecialEquipDlg, player);
