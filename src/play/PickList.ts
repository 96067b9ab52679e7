import { NET_ATT } from '../data/attr/NetAtt';
import { ThingType } from '../data/const/ThingConst';
import { isEquipment, itemRow } from '../data/itemRows';
import { getItemConfigById, isVirtualItem } from '../items/lookup';
import { getRealItems, isBagFull } from '../items/store';
import { SetManager } from '../settings/SetManager';
import type { ThingBase } from '../world/things/ThingBase';
import type { ThingItem } from '../world/things/ThingItem';
import { ThingManager } from '../world/things/ThingManager';
import { isLeftAlone } from './leftAlone';

/** All that have not been asked for: those on the ground, or those that are still falling. */
export const dropsAround = (areLying = true): ThingItem[] =>
  ThingManager.instance.getThingByType(ThingType.THING_ITEM).filter(({ isLying }) => isLying === areLying);

export function dropOf(id: string | null): ThingItem | null {
  const thing = ThingManager.instance.getThingBase(id);
  return thing?.type === ThingType.THING_ITEM ? (thing as ThingItem) : null;
}

/** 1 the player's own, -1 free or somebody else's, 0 nobody's. */
export const ownerFlag = (drop: ThingItem): number => drop.getData().getNumber(NET_ATT.net_item_owner);

/** By its owner and the player's settings, and not given up a moment ago. */
export function mayPick(drop: ThingItem): boolean {
  const row = itemRow(drop.templateId);
  return row !== null && !isLeftAlone(drop.id) && SetManager.checkCanPickDropItem(row, ownerFlag(drop));
}

/** Into a full bag goes what needs no slot: money, and what joins others of its kind there. Loot is free. */
export function whatFits(): (drop: ThingItem) => boolean {
  if (!isBagFull()) return () => true;
  const heaps = getRealItems().filter(
    ({ id, isBinded, lastTime }) => !isBinded && !lastTime && !isEquipment(id),
  );
  const ids = new Set(heaps.map(({ id }) => id));
  return ({ templateId: id }) => ids.has(id) || isVirtualItem(getItemConfigById(id) ?? {});
}

export const isOnCell = (picker: ThingBase, { logicX, logicY }: ThingItem): boolean =>
  picker.logicX === logicX && picker.logicY === logicY;

/** At the same distance the one that lies higher. */
export function nearestDrop(picker: ThingBase, drops: Iterable<ThingItem>): ThingItem | null {
  const distance = ({ logicX, logicY }: ThingItem) =>
    (logicX - picker.logicX) ** 2 + (logicY - picker.logicY) ** 2;
  let nearest: ThingItem | null = null;
  for (const drop of drops) {
    const nearer = nearest ? distance(drop) - distance(nearest) || drop.logicY - nearest.logicY : -1;
    if (nearer < 0) nearest = drop;
  }
  return nearest;
}

/** The drops that somebody shall pick up, the player or his pet, and the one that he is after. */
export class PickList {
  readonly dropItems = new Map<string, ThingItem>();
  targetItemId: string | null = null;
  /** It is on its way there. */
  moving2pick = false;

  add(drop: ThingItem): void {
    this.dropItems.set(drop.id, drop);
  }
  remove(id: string): void {
    this.dropItems.delete(id);
    if (id === this.targetItemId) this.clearPickState();
  }
  clear(): void {
    this.dropItems.clear();
    this.clearPickState();
  }
  clearPickState(): void {
    this.targetItemId = null;
    this.moving2pick = false;
  }

  /** The one that it is after, else the nearest. What was noted before a fight may have been forgotten: `refill` looks. */
  next(picker: ThingBase, refill: () => void): ThingItem | null {
    const target = dropOf(this.targetItemId);
    const fits = whatFits();
    if (target && !target.isDead() && fits(target)) return target;
    this.clearPickState();
    const nearest = () => nearestDrop(picker, [...this.dropItems.values()].filter(fits));
    const noted = nearest();
    if (noted) return noted;
    refill();
    return nearest();
  }
}
