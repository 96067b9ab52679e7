/** For ladders of worn equipment: what each place gives, as the cells of tables list it. */
export type Growth = Readonly<Record<string, number | readonly [least: number, highest: number]>>;

const attack = (least: number, highest: number): Growth => ({ publicAttackValue: [least, highest] });
const armour = (life: number, defence: number): Growth => ({ hpValue: life, pDefenseValue: defence });
/** Of the first level. */
export const PLACES: readonly Growth[] = [
  { ...attack(8, 14), hpValue: 20, mingZhongValue: 2 },
  { ...armour(60, 8), renXingValue: 1 },
  { ...armour(40, 5), mingZhongValue: 1 },
  { ...attack(4, 7), hpValue: 15, mingZhongValue: 2 },
  { ...armour(20, 6), mingZhongValue: 1 },
  { ...armour(20, 6), shanBiValue: 1 },
  { ...attack(3, 6), hpValue: 15, renXingValue: 2 },
  { ...attack(3, 6), hpValue: 15, renXingValue: 2 },
  { ...armour(50, 4), renXingValue: 1 },
  { ...armour(30, 4), shanBiValue: 2 },
];
/** The same for the equipment of the underworld. */
export const DARK_PLACES: readonly Growth[] = PLACES.map((growth, place) => ({
  ...(place % 2 ? { youMingDefenseValue: 5 } : { youMingAttackValue: 8 }),
  ...growth,
}));

export const namesOf = (growth: Growth): string[] => Object.keys(growth);
/** So many times as much. */
export const valuesOf = (growth: Growth, times: number): string[] =>
  Object.values(growth).map((value) =>
    [value]
      .flat()
      .map((one) => Math.round(one * times))
      .join(','),
  );

export const levels = (count: number): number[] => Array.from({ length: count }, (_, i) => i);
