/** What things bring that are sold back or taken apart. Windows promise it, and the sandbox's server gives just that. */
import { ConfigManager } from './config/ConfigManager';
import { DataFileName } from './config/DataFileName';
import type { RowOf } from './config/rows';
import { ItemIndex, ItemPlace } from './const/items';
import { currencyItem, equipRow, isEquipment } from './itemRows';
import { GlobalData } from './player/GlobalData';
import { sumOfRight } from './player/sponsors';

export interface Stack {
  readonly id: string;
  readonly count: number;
}

/** Money first, by its kind; then items in the order of their ids. Equipment brings `bonus` percent more. */
export function gainsOf(
  sold: Iterable<Stack>,
  offerOf: (id: string) => RowOf<'RecycleData'> | null | undefined,
  bonus: number,
): Stack[] {
  // Whole numbers as keys of a record come in rising order, and before all others.
  const money: Record<string, number> = {};
  const things: Record<string, number> = {};
  for (const { id, count } of sold) {
    const { getItem, getMoney, moneyType } = offerOf(id) ?? {};
    const percent = count * (isEquipment(id) ? 100 + bonus : 100);
    if (Number(getMoney) > 0) money[moneyType!] = (money[moneyType!] ?? 0) + getMoney! * percent;
    for (const [thing, n] of getItem ?? []) things[thing!] = (things[thing!] ?? 0) + Number(n) * percent;
  }
  const whole = (id: string, sum: number): Stack => ({ id, count: Math.floor(sum / 100) });
  return [
    ...Object.entries(money).map(([type, sum]) => whole(currencyItem(type), sum)),
    ...Object.entries(things).map(([id, sum]) => whole(id, sum)),
  ];
}

const RICH: readonly unknown[] = [ItemPlace.PLACE_HAT, ItemPlace.PLACE_SHIELD];

/** Some accessories yield more than their row says: so many times as much, as the soul ring has it. */
export function partsFactor(piece: RowOf<'EquipsData'> | null | undefined, ring: number): number {
  const isRich = Number(piece?.otherIndex?.[0]) === ItemIndex.peishiEquip && RICH.includes(piece!.putSpace);
  return (isRich && ring) || 1;
}

// ---- to the player himself ----

const ownRight = (right: 'addRecycle' | 'decomposeAdd'): number =>
  sumOfRight(
    right,
    (attribute) => GlobalData.playerData.getNetNumber(attribute),
    (level, type) => ConfigManager.getVipData(level, type),
  );

export const ownGains = (items: Iterable<Stack>): Stack[] =>
  gainsOf(items, (id) => ConfigManager.getData(DataFileName.RecycleData, id), ownRight('addRecycle'));

/** Of one of them. */
export function ownParts(id: string): Stack[] {
  const factor = partsFactor(isEquipment(id) ? equipRow(id) : null, ownRight('decomposeAdd'));
  const parts = ConfigManager.getData(DataFileName.DecomposeData, id)?.item ?? [];
  return parts.map(([part, count]) => ({ id: part!, count: Number(count) * factor }));
}
