/*
 * Continues a short list of experience by a fixed growth up to the highest level, then numbers the
 * values from level 1.
 */
import type { TableProgram } from '../tables';

/** Experience needed to leave a level; none at the highest. */
const FIRST = [0, 100, 240, 420, 650, 940, 1300, 1750, 2300, 2960, 3750, 4700];
const HIGHEST = 121;

const needed = FIRST.slice(0, -1);
// The index is the level, and index 0 is only a filler. Level 11 gets 4700, and level 12 gets 5217
// cut down to 5210.
for (let lv = needed.length, exp = FIRST.at(-1)!; lv < HIGHEST; lv++) {
  needed.push(exp);
  const [growth, unit] = lv < 99 ? [111, 10] : [120, 100];
  exp = Math.floor((exp * growth) / 100 / unit) * unit;
}

export default {
  columns: { lv: 'number', exp: 'number' },
  rows: [...needed.slice(1), 0].map((exp, i) => ({ lv: i + 1, exp })),
} satisfies TableProgram;
