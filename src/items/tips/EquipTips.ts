/*
 * Fills one body with the item and, when `wornBeside` finds a different piece in the slot this one
 * would take, a second body with that piece. The flags of both bodies are set before their
 * `dataSource`, so that they are in place when a body draws. The buttons are decided last.
 */
import { isEquipment } from '../../data/itemRows';
import { PlatformManager } from '../../platform/PlatformManager';
import { ItemManager } from '../ItemManager';
import type { Described } from './describe';
import { EquipTipsBody } from './EquipTipsBody';
import { PanelWithButtons } from './PanelWithButtons';

const CONSTELLATION = 13;

/** A piece of equipment, and beside it what the player wears in its place. */
export class EquipTips extends PanelWithButtons {
  readonly #ui = this.refs({ tips1: EquipTipsBody, tips2: EquipTipsBody });

  override updateByDataSource(): void {
    const { tips1, tips2 } = this.#ui;
    const item = this.dataSource!;
    for (const body of [tips1, tips2]) body.isForcedRefresh = true;
    // Two whole ones would be too small to read there.
    tips2.isShort = PlatformManager.isMobileGame;
    tips1.dataSource = item;
    const worn = wornBeside(item);
    tips2.node.active = !!worn;
    if (worn) tips2.dataSource = worn;
    this.showButtons();
  }
}

function wornBeside({ id, realId }: Described): Described | null {
  const row = isEquipment(id) ? ItemManager.getEquipConfigById(id) : null;
  // The first entry of `otherIndex` is the container, and `putSpace` is the slot in it.
  const [container] = row?.otherIndex ?? [];
  if (!row || container === undefined || container === null) return null;
  if (row.typeMain === CONSTELLATION && row.quality === 0) return null;
  const worn = ItemManager.getItemInfo(Number(row.putSpace), Number(container));
  // An item that is itself worn finds its own `realId` there and gets no comparison.
  return worn && worn.realId !== realId ? worn : null;
}
