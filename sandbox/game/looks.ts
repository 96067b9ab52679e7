/** Mounts, wings, footprints, artifacts, pets and flying swords: stars that cost, and looks that others see. */
import { MsgId } from '#src/net/proto/MsgId';
import type { LoginRes3 } from '#src/net/proto/messages';
import { openDay } from '../clock';
import { reply } from '../codec';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { type Goods, priceOf, type Role } from '../world';
import { PickPet } from '../world/PickPet';
import { strengthenBy } from '../world/strength';
import { needSystem } from './systems';
import { climb } from './worth';

/**
 * Stars and worn levels are both written into the appearance through these keys, so each key left
 * here has to accept a number.
 */
type Field = Exclude<keyof LoginRes3, 'todayOnline'>;
interface Line {
  readonly table: 'ZuoQiData' | 'WingData' | 'ZuJiData' | 'FaBaoData' | 'LingChongData' | 'FeiJianData';
  readonly system: string;
  /**
   * The star counts what was paid for and picks the row whose attributes strengthen the character.
   * The worn level changes only the look, so a player may go back to an older look without losing
   * strength.
   */
  readonly star: Field;
  /** The level whose look the character wears. */
  readonly worn: Field;
  /** Tells others of it. */
  readonly news?: 2198 | 663 | 2243 | 2323;
  /** The columns of the attributes and of their values. */
  readonly gives: readonly [string, string];
}

// biome-ignore format: a table
const lines = {
  mount: { table: 'ZuoQiData', system: 'so_zuoqi', star: 'zuoQiStar', worn: 'zuoQiHuanHuaLv', news: MsgId.S2C_2198, gives: ['magic', 'magicPars'] },
  wing: { table: 'WingData', system: 'so_chibang', star: 'chibangStar', worn: 'chibangHuanHuaLevel', news: MsgId.S2C_663, gives: ['magic', 'magicPars'] },
  steps: { table: 'ZuJiData', system: 'so_zuji', star: 'zujiStar', worn: 'zujiHuanHuaLevel', news: MsgId.S2C_2243, gives: ['magics', 'magicsPars'] },
  artifact: { table: 'FaBaoData', system: 'so_fabao', star: 'faBaoStar', worn: 'faBaoHuanHuaLevel', news: MsgId.S2C_2323, gives: ['magics', 'magicsPars'] },
  pet: { table: 'LingChongData', system: 'so_lingchong', star: 'lingChongStar', worn: 'lingChongHuanHuaLevel', gives: ['magics', 'magicsPars'] },
  sword: { table: 'FeiJianData', system: 'so_feijian', star: 'feijianStar', worn: 'feijianHuanHuaLevel', gives: ['magicids', 'magicidsPars'] },
} as const satisfies Record<string, Line>;

/** Rows of `ErrorData`. */
const [FAILED, TOO_EARLY] = [1, 1616];
/**
 * Compared with `moneyType` in `ShopData` and handed to `priceOf`, so both have to mean the same
 * currency by it.
 */
const DIAMONDS = 6;

/**
 * Undefined beyond the last star, which is how `rise` notices the end of a line.
 */
const starOf = ({ table }: Line, star: number): any => row(table, String(star));
/**
 * Several stars may share a level; the first row found decides its look. A level without a row
 * gives '0'.
 */
const lookOf = ({ table }: Line, level: number) =>
  String(rows(table).find((star) => star.level === level)?.res ?? 0);

// A row's `needItem` pays for the step from that star to the next, so the last row is left out:
// nothing follows it.
for (const line of Object.values(lines) as Line[]) {
  const stars: any[] = rows(line.table);
  climb(
    stars.slice(0, -1).map(({ needItem }) => needItem),
    (role) => role.appearance[line.star],
  );
}

// Attributes follow the star, not the worn level. The column names differ from table to table,
// hence `gives`; a star without a row adds nothing.
strengthenBy((role) =>
  Object.values(lines).map((line: Line) => {
    const star = starOf(line, role.appearance[line.star]);
    return [star?.[line.gives[0]], star?.[line.gives[1]]];
  }),
);

/**
 * The appearance is set first, whoever is told afterwards. The pet has no `news` of its own: it
 * stands on the map as an actor and tells its own look, or is made and placed there when the
 * character has none yet.
 */
function wear(line: Line, role: Role, level: number): void {
  role.appearance[line.worn] = level;
  if (line.news) role.tell(reply(line.news, { strValue: role.id, intValue2: level }));
  if (line !== lines.pet) return;
  if (role.pet) role.pet.tell(reply(MsgId.S2C_833, role.pet.show()[1]));
  else {
    role.pet = new PickPet(role);
    role.map.add(role.pet, role);
  }
}

/** What is missing is paid in diamonds, as the shop would sell it. */
function withDiamonds(role: Role, costs: readonly (readonly string[])[]): Goods[] {
  // With a cost of 10, 4 held and a shop price of 50, this asks for the 4 items and 6 * 50 = 300
  // diamonds. What the shop doesn't sell for diamonds is asked for in full as items.
  return costs.flatMap(([id, count]): Goods[] => {
    const held = Math.min(role.items.count(id!), Number(count));
    const offer = rows('ShopData').find(({ itemId, moneyType }) => itemId === id && moneyType === DIAMONDS);
    if (!offer) return [[[id!, Number(count)]]];
    return [[[id!, held]], priceOf(DIAMONDS, offer.currPrice * (Number(count) - held))];
  });
}

/**
 * Whatever can refuse comes before the star is raised, `pay` included, so a refused request leaves
 * the star as it was.
 */
function rise(line: Line, role: Role, isPaidInDiamonds = false) {
  needSystem(role, line.system);
  const star = role.appearance[line.star];
  const next = starOf(line, star + 1);
  if (!next) throw new Refusal(FAILED);
  // A row without `openday` is open from the start.
  if ((next.openday ?? 0) > openDay(role)) throw new Refusal(TOO_EARLY);
  // The price stands in the row of the present star, not in that of the next one.
  const costs = starOf(line, star).needItem;
  role.pay(...(isPaidInDiamonds ? withDiamonds(role, costs) : [costs]));
  for (const [id] of costs) role.growBy(id!);
  role.appearance[line.star] = star + 1;
  // Someone who wears an older look is put into the new one by the next star, even within the same
  // level. Where the look stays the same, the worn level stays too and nobody is told; only the
  // pet's level is written each time.
  const looksSo = String(next.res) === lookOf(line, role.appearance[line.worn]);
  if (line === lines.pet || !looksSo) wear(line, role, next.level);
  role.strengthen();
  return { intValue: star + 1 };
}

/**
 * The level comes from the client, so fractions, values below 1 and levels above that of the
 * present star are refused. Nothing is paid, and strength needs no new reckoning, as it doesn't
 * depend on what is worn.
 */
function choose(line: Line, role: Role, level: number) {
  const reached = starOf(line, role.appearance[line.star]).level;
  if (!Number.isInteger(level) || level < 1 || level > reached) throw new Refusal(FAILED);
  wear(line, role, level);
  return { intValue: level };
}

/**
 * Only pet and sword look at `intValue` when rising: 1 lets diamonds replace missing items. The
 * other four take items alone.
 */
export default {
  2197: (_, { role }) => rise(lines.mount, role),
  662: (_, { role }) => rise(lines.wing, role),
  2242: (_, { role }) => rise(lines.steps, role),
  2322: (_, { role }) => rise(lines.artifact, role),
  834: ({ intValue }, { role }) => rise(lines.pet, role, intValue === 1),
  1851: ({ intValue }, { role }) => rise(lines.sword, role, intValue === 1),

  2199: ({ intValue }, { role }) => choose(lines.mount, role, intValue),
  664: ({ intValue }, { role }) => choose(lines.wing, role, intValue),
  2244: ({ intValue }, { role }) => choose(lines.steps, role, intValue),
  2324: ({ intValue }, { role }) => choose(lines.artifact, role, intValue),
  835: ({ intValue }, { role }) => choose(lines.pet, role, intValue),
  1852: ({ intValue }, { role }) => choose(lines.sword, role, intValue),
} satisfies Replies;

/** Who has had a line for some levels has come some way, and has what the next stars cost. */
export function prepare(role: Role, level: number): void {
  for (const line of Object.values(lines) as Line[]) {
    const since = level - row('SystemOpenData', line.system)!.openPars![0]!;
    if (since < 0) continue;
    const highest = rows(line.table).length - 1;
    // With 100 as the highest star and 17 levels since the system opened, this gives 100 * 22 /
    // 110 = star 20. From 105 levels on it is the highest.
    const star = Math.min(highest, Math.ceil((highest * (since + 5)) / 110));
    role.appearance[line.star] = star;
    role.appearance[line.worn] = starOf(line, star).level;
    if (line === lines.pet) role.pet = new PickPet(role);
    // Twelve times the price of the next step, so 5 of an item become 60. The last star may have
    // no price.
    for (const [id, count] of starOf(line, star).needItem ?? []) role.give(id, 12 * Number(count));
  }
  role.strengthen();
}
