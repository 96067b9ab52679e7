/** What things bring that are sold back. The window promises it, and the sandbox's server pays just that. */
import type { RowOf } from './config/rows';
import { currencyItem, isEquipment } from './itemRows';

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
