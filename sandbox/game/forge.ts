/** The places of worn things grow: strengthened, tempered, awakened, refined. */
import type { Texts } from '#src/data/config/rows/cells';
import { ItemIndex } from '#src/data/const/items';
import { create } from '#src/net/message';
import { IdxIntListMsg } from '#src/net/proto/messages';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { rareGift } from '../tables/EquipShenZhuangData';
import type { Role } from '../world';
import { needToBe } from '../world/needs';
import { type Gift, strengthenBy } from '../world/strength';
import { needSystem } from './systems';

// Rows of `ErrorData`.
const [FAILED, HIGHEST, NOT_WORN] = [1, 68401, 68402];

const { renhun, peishiEquip, xingzuoEquip, lunhuiEquipIndex, lunhuiPeiShiEquipIndex, xunlongEquipIndex } =
  ItemIndex;
/**
 * Names of the lists in a role's growth. Each list has one entry for a container, and each entry
 * one level for a place.
 */
type List = 'strengInfo' | 'cuilianInfo' | 'awakenInfo' | 'refineInfo';

/** Containers whose places grow, by what grows there. */
const grown: Readonly<Record<List, readonly number[]>> = {
  strengInfo: [renhun, lunhuiEquipIndex],
  cuilianInfo: [peishiEquip, lunhuiPeiShiEquipIndex],
  awakenInfo: [renhun, lunhuiEquipIndex],
  refineInfo: [renhun, xingzuoEquip, lunhuiEquipIndex, xunlongEquipIndex],
};

/**
 * Gives the stored array itself, not a copy: rise and prepare change levels by writing into it. An
 * entry is made at the first look, with all levels at 0.
 */
export function levelsOf({ growth }: Role, list: List, container: number): number[] {
  const lists = growth[list];
  let entry = lists.find(({ weidu }) => weidu === container);
  if (!entry) {
    // Refuses a container in which this kind of growth does not exist, before an entry for it
    // could be made.
    if (!grown[list].includes(container)) throw new Refusal(FAILED);
    // Twelve places, 0 to 11. Any number beyond finds undefined, which levelAt turns into a
    // refusal.
    entry = create(IdxIntListMsg, { weidu: container, lvs: Array<number>(12).fill(0) });
    lists.push(entry);
  }
  return entry.lvs;
}

/**
 * The first two places have their own rate, price or material in the tables.
 */
const isMain = (place: number) => place < 2;
/**
 * Pairs ids with counts by position: ['a', 'b'] and [2, 5] become a with 2 and b with 5. No ids
 * give an empty list; ids without counts would fail.
 */
const zip = (ids: Texts, counts: readonly number[] | null) =>
  (ids ?? []).map((id, i) => [id, Number(counts![i])] as const);

/** One up, once it is paid for. Gives its new level. */
function rise(role: Role, list: List, container: number, place: number): number {
  // Checks nothing itself. The caller must have asked levelAt for this place first, since counting
  // up a missing place would store NaN.
  const levels = levelsOf(role, list, container);
  levels[place]!++;
  // After the new level is written, so that the gifts are worked out with it.
  role.strengthen();
  return levels[place]!;
}

/** `places`: the table that names those that can rise. */
function levelAt(
  role: Role,
  list: List,
  container: number,
  place: number,
  places?: 'StrenPlaceData' | 'LunHuiJingLianPlaceData',
): number {
  // Needed where the table knows fewer places than the array has: without it a place that exists
  // only as a zero in the array could be raised.
  if (places && !row(places, String(place))) throw new Refusal(FAILED);
  const level = levelsOf(role, list, container)[place];
  if (level === undefined) throw new Refusal(FAILED);
  return level;
}

function needWorn(role: Role, container: number, place: number): void {
  if (!role.items.at(container, place)) throw new Refusal(NOT_WORN);
}

/**
 * The key holds place and level but not the container; that is named in the row. A row that does
 * not list the container counts as missing, and message 684 then answers as if the highest level
 * were reached.
 */
function lianHun(container: number, place: number, level: number) {
  const found = row('EquipLianHunData', `${place}_${level}`);
  return found?.weiDu?.includes(container) ? found : undefined;
}

/**
 * The handlers share one order: the system must be open, the place must exist, a next level must
 * exist, other needs are checked, then comes the payment and last the rise. A refusal on the way
 * therefore leaves the level as it was.
 */
export default {
  /** Each stone adds to the chance. Whoever fails has paid all the same. */
  682: ({ weidu, buwei, count }, { role }) => {
    needSystem(role, 'so_zhuzao');
    // The count comes from the client and goes into the price, so fractions, zero and negative
    // numbers are turned away first.
    if (weidu !== renhun || !Number.isInteger(count) || count < 1) throw new Refusal(FAILED);
    const level = levelAt(role, 'strengInfo', renhun, buwei, 'StrenPlaceData');
    const now = row('StrenLvData', String(level));
    // The row of a level holds the price of leaving it, and the row after it shows that there is
    // somewhere to go. At the last level the second one is missing.
    if (!now || !row('StrenLvData', String(level + 1))) throw new Refusal(HIGHEST);
    const { rate1, rate2, money1, money2, itemId1 } = now;
    // Percent for each stone. With a rate of 30 and 5 stones offered, 100 / 30 is rounded up to 4,
    // so 4 are paid and the fifth is kept.
    const rate = isMain(buwei) ? rate1 : rate2;
    // What would be more than certain stays in the bag.
    const stones = Math.min(count, Math.ceil(100 / rate));
    role.pay([[itemId1, stones]], { money: isMain(buwei) ? money1 : money2 });
    role.growBy(itemId1);
    // The factor 10 brings percent to the scale of a thousand. Two stones at 30 make 600 of 1000;
    // four make 1200, which always succeeds.
    const succeeds = role.map.world.random(1000) < 10 * stones * rate;
    // After a failure the old level is answered, and nothing is taken from it.
    const intValue3 = succeeds ? rise(role, 'strengInfo', renhun, buwei) : level;
    return { intValue: renhun, intValue2: buwei, intValue3 };
  },

  2293: ({ intValue: place }, { role }) => {
    needSystem(role, 'so_lunhui');
    const level = levelAt(role, 'strengInfo', lunhuiEquipIndex, place, 'LunHuiJingLianPlaceData');
    const now = row('LunHuiJingLianLvData', String(level));
    if (!now || !row('LunHuiJingLianLvData', String(level + 1))) throw new Refusal(HIGHEST);
    // No chance here, unlike 682: whoever can pay rises.
    role.pay((isMain(place) ? now.itemId1 : now.itemId2)!);
    return { intValue: place, intValue2: rise(role, 'strengInfo', lunhuiEquipIndex, place) };
  },

  691: ({ intValue: container, intValue2: place }, { role }) => {
    needSystem(role, container === renhun ? 'so_shenzhuang' : 'so_feisheng');
    // Prices differ by container, place and level, so all three are in the key.
    const at = (level: number) => row('EquipShenZhuangData', `${container}_${place}_${level}`);
    const level = levelAt(role, 'awakenInfo', container, place);
    const now = at(level);
    if (!now || !at(level + 1)) throw new Refusal(HIGHEST);
    role.pay(zip(now.cumId, now.cumCount));
    return { intValue2: place, intValue3: rise(role, 'awakenInfo', container, place) };
  },

  696: ({ intValue: container, intValue2: place }, { role }) => {
    needSystem(role, container === peishiEquip ? 'so_cuilian' : 'so_lunhuicuilian');
    const at = (level: number) => row('EquipCuiLianData', `${container}_${place}_${level}`);
    const level = levelAt(role, 'cuilianInfo', container, place);
    const now = at(level);
    if (!now || !at(level + 1)) throw new Refusal(HIGHEST);
    needWorn(role, container, place);
    needToBe(role, { needLv: now.needLevel });
    // Money is asked for the one container alone; for the other the price is materials and no
    // money.
    role.pay(zip(now.cumd, now.cumCount), { money: container === peishiEquip ? now.needMoney! : 0 });
    for (const id of now.cumd ?? []) role.growBy(id);
    return { intValue2: place, intValue3: rise(role, 'cuilianInfo', container, place) };
  },

  684: ({ intValue: container, intValue2: place }, { role }) => {
    needSystem(role, 'so_lianhun');
    const level = levelAt(role, 'refineInfo', container, place);
    const now = lianHun(container, place, level);
    if (!now || !lianHun(container, place, level + 1)) throw new Refusal(HIGHEST);
    needWorn(role, container, place);
    role.pay([[now.cumd, now.cumCount]]);
    return { intValue2: place, intValue3: rise(role, 'refineInfo', container, place) };
  },
} satisfies Replies;

// ---- what it gives ----

const parts = (
  role: Role,
  container: number,
  places: 'StrenPlaceData' | 'LunHuiJingLianPlaceData',
  values: 'StrenLvData' | 'LunHuiJingLianLvData',
): Gift[] =>
  levelsOf(role, 'strengInfo', container).flatMap((level, place) =>
    level ? [[row(places, String(place))!.attributeId, row(values, String(level))![`part${place}`]]] : [],
  );

// Gives one pair of attributes and amounts after another, read afresh from the levels.
// Strengthening and awakening count whether or not something is worn in the place; tempering and
// refining need a worn item.
strengthenBy(function* (role) {
  yield* parts(role, renhun, 'StrenPlaceData', 'StrenLvData');
  yield* parts(role, lunhuiEquipIndex, 'LunHuiJingLianPlaceData', 'LunHuiJingLianLvData');
  // Ten of the twelve stored places make up the suit. The two behind them must be cut off, or
  // their zeros would hold it down.
  const dark = levelsOf(role, 'strengInfo', lunhuiEquipIndex).slice(0, 10);
  // The weakest place decides: with levels 4, 4, 3, 5, 3, 4, 3, 3, 4, 3 the last row asking for 3
  // or less is taken. This needs the table sorted by rising level.
  const suit = rows('LunHuiJingLianSuitData').findLast(({ lv }) => dark.every((level) => level >= lv));
  // Without a fitting row both halves are undefined, and the pair is given all the same.
  yield [suit?.magic, suit?.magicPars];
  for (const container of [renhun, lunhuiEquipIndex])
    for (const [place, level] of levelsOf(role, 'awakenInfo', container).entries()) {
      const now = row('EquipShenZhuangData', `${container}_${place}_${level}`);
      yield [now?.magicIds, now?.magicPars1];
      yield rareGift(place, level);
    }
  // What nobody wears there sleeps.
  for (const { currentIndexX: container, currentIndexY: place } of role.items.worn()) {
    // The two blocks are separate questions, since a container may allow tempering, refining, both
    // or neither.
    if (container === peishiEquip || container === lunhuiPeiShiEquipIndex) {
      const level = levelsOf(role, 'cuilianInfo', container)[place];
      const now = row('EquipCuiLianData', `${container}_${place}_${level}`);
      yield [now?.magic, now?.magicPars];
    }
    if (grown.refineInfo.includes(container)) {
      // A place that the list does not have counts as level 0.
      const now = lianHun(container, place, levelsOf(role, 'refineInfo', container)[place] ?? 0);
      yield [now?.magic, now?.magicPars];
    }
  }
});

// ---- a character with a past ----

/** From which level on somebody has so much of it. */
// biome-ignore format: a table
const MATERIALS: readonly (readonly [level: number, id: string, count: number])[] = [
  [30, '243003', 120], [50, '243009', 60], [70, '244002', 60], [70, '244006', 80],
  [80, '244003', 40], [80, '244004', 60], [80, '244005', 40],
];

/** Accessories, the underworld's equipment and the dragon's, as `EquipsData` names them. */
// biome-ignore format: a table
const WORN: readonly (readonly [level: number, id: string])[] = [
  [50, 'P1'], [80, 'P2'], [80, 'Y1'], [80, 'M1'], [90, 'Y2'], [90, 'L1'],
];

/**
 * Writes levels directly, past prices, chances and checks. Each step has its own level from which
 * on it applies, so a character of 50 gets the strengthening of 30 and the tempering of 50, but
 * nothing from 70 on.
 */
export function prepare(role: Role, level: number): void {
  for (const [from, id] of WORN) {
    if (level < from) continue;
    // The ids in the list are beginnings, so every item of the table that starts with one is put
    // on.
    for (const { itemId } of rows('EquipsData')) if (itemId.startsWith(id)) role.wear(itemId);
  }
  const set = (list: List, container: number, from: number, lvs: readonly number[]) => {
    // Overwrites as many places as there are numbers; places behind them keep what they had, which
    // is 0 in a new entry.
    if (level >= from) for (const [i, lv] of lvs.entries()) levelsOf(role, list, container)[i] = lv;
  };
  set('strengInfo', renhun, 30, [7, 6, 5, 4, 7, 6, 5, 4, 7, 3]);
  set('cuilianInfo', peishiEquip, 50, [0, 4, 3, 2, 0]);
  set('awakenInfo', renhun, 70, [3, 2, 2, 1, 0, 1, 0, 2, 1, 0]);
  set('refineInfo', renhun, 70, [12, 10, 8, 8, 6, 5, 4, 11, 9, 3]);
  set('refineInfo', xingzuoEquip, 70, [3, 2, 1]);
  set('strengInfo', lunhuiEquipIndex, 90, [4, 4, 3, 5, 3, 4, 3, 3, 4, 3]);
  set('awakenInfo', lunhuiEquipIndex, 90, [2, 1, 0, 1]);
  set('cuilianInfo', lunhuiPeiShiEquipIndex, 90, [3, 2, 1]);
  set('refineInfo', lunhuiEquipIndex, 90, [5, 4, 3]);
  for (const [from, id, count] of MATERIALS) if (level >= from) role.give(id, count);
  // Needed once here because the levels above were set without rise, which would have done it.
  // Refilling comes last, after the character has grown stronger.
  role.strengthen();
  role.refill();
}
