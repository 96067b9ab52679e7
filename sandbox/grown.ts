/** What somebody is like who has come to a level by playing: monsters and those who fight beside players are made for him. */
interface Grown {
  /** What he takes of a monster in a second. */
  readonly force: number;
  readonly life: number;
  readonly armour: number;
  /** Of a common monster: it takes about a hundredth of his life. */
  readonly blow: number;
}

const STEPS: readonly (readonly [lv: number, force: number, life: number, armour: number, blow: number])[] = [
  [1, 60, 1000, 0, 20],
  [20, 400, 3600, 150, 115],
  [30, 700, 6400, 400, 165],
  [40, 1050, 11_400, 650, 240],
  [50, 1400, 15_500, 1000, 460],
  [60, 2300, 29_000, 2000, 920],
  [70, 3700, 47_500, 3500, 1600],
  [80, 6000, 76_000, 5000, 2500],
  [90, 10_000, 134_000, 7800, 4200],
  [100, 16_000, 189_000, 12_300, 6200],
];

export function grownTo(lv: number): Grown {
  const at = Math.min(
    Math.max(
      STEPS.findLastIndex(([from]) => from <= lv),
      0,
    ),
    STEPS.length - 2,
  );
  const [low, high] = [STEPS[at]!, STEPS[at + 1]!];
  const part = (lv - low[0]) / (high[0] - low[0]);
  const [, force, life, armour, blow] = low.map((value, i) => value + part * (high[i]! - value));
  return { force: force!, life: life!, armour: armour!, blow: blow! };
}
