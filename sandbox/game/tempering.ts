/** Body tempering: a try costs the same whether it succeeds or not. */
import { ITEM_ID } from '#src/data/const/items';
import { create } from '#src/net/message';
import { Int2IdMsg } from '#src/net/proto/messages';
import { openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import type { Role } from '../world';
import { strengthenBy } from '../world/strength';
import { needSystem } from './systems';
import { climb } from './worth';

/** Rows of `ErrorData`. */
const [FAILED, TOO_EARLY] = [1, 1613];
/**
 * Places that can't be tried before day LATE_DAY; prepare leaves out the same two.
 */
const LATE = [5, 10];
const LATE_DAY = 5;

const reached = ({ main }: Role, place: number) =>
  main.yiJinFaSuiList.find(({ intValue }) => intValue === place)?.intValue2 ?? 0;

/**
 * The old entry is dropped before the new one is added, so a place has one entry at most. A place
 * without an entry counts as level 0.
 */
function reach({ main }: Role, place: number, level: number): void {
  const others = main.yiJinFaSuiList.filter(({ intValue }) => intValue !== place);
  main.yiJinFaSuiList = [...others, create(Int2IdMsg, { intValue: place, intValue2: level })];
}

// One list of costs per place, in the order of the table. A row without an item still adds an
// undefined entry, so that positions keep following the rows.
for (const place of new Set(rows('YiJinFaSuiData').map(({ pos }) => pos)))
  climb(
    rows('YiJinFaSuiData').flatMap(({ pos, costItem }) => (pos === place ? [costItem && [costItem]] : [])),
    (role) => reached(role, place),
  );

const levelOf = (place: number, level: number) => row('YiJinFaSuiData', `${place}_${level}`);

strengthenBy(({ main }) =>
  main.yiJinFaSuiList.map(({ intValue, intValue2 }) => {
    const level = levelOf(intValue, intValue2);
    return [level?.magic, level?.magicPars];
  }),
);

export default {
  2261: ({ intValue: place }, { role }) => {
    needSystem(role, 'so_yijinfasui');
    const level = reached(role, place);
    const now = levelOf(place, level);
    // The row of the present level holds the price and the rate, and the next one must exist too,
    // so the highest level is refused before anything is paid.
    if (!now || !levelOf(place, level + 1)) throw new Refusal(FAILED);
    if (LATE.includes(place) && openDay(role) < LATE_DAY) throw new Refusal(TOO_EARLY);
    const stones = now.costShenShi ? [[ITEM_ID.HDSS_ID, now.costShenShi]] : [];
    role.pay({ money: now.costGold ?? 0 }, [...stones, now.costItem!]);
    // Rounding evens out the fractions: 100 * 0.29 gives 28.999999999999996 and becomes 29.
    if (role.map.world.random(100) < Math.round(100 * now.rate!)) {
      reach(role, place, level + 1);
      role.strengthen();
    }
    return { intValue: place, intValue2: reached(role, place) };
  },
} satisfies Replies;

export function prepare(role: Role, level: number): void {
  if (level < 80) return;
  // The levels vary with the place: below 100, places 1, 2 and 3 get levels 3, 4 and 2; from 100
  // on, 9, 10 and 8.
  for (const place of [1, 2, 3, 4, 6, 7, 8, 9]) reach(role, place, (level < 100 ? 2 : 8) + (place % 3));
  role.give('251613', 60);
  role.strengthen();
}
