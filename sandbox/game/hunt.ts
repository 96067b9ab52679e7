/** The treasure hunt: keys are spent on finds, which lie in a warehouse of their own. */
import { ItemIndex } from '#src/data/const/items';
import type { ItemMsg } from '#src/net/proto/messages';
import type { Prepare, Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { PIECES } from '../tables/EquipsData';
import { isAccessory, RELICS, relicOf } from '../tables/EquipsData.hunt';
import { perRole, type Role } from '../world';
import { BOTS } from '../world/bots';
import { traitsOf } from '../world/Items';
import { isOpen } from './activities';
import { OVER } from './dues';
import { announce } from './people';
import { proceeds, sellBack } from './workshop';
import { limitNeed } from './worth';

/** Rows of `ErrorData`. */
const [FAILED, GONE, FULL] = [1, 141, 3013];
const GREAT_FIND = 6;
const [KEY, HUNT] = ['220901', 'kf_xunbao'];
// Only the key is limited here, to 0 while the hunt is closed; for anything else undefined leaves
// the need unstated.
limitNeed((role, id) => (id === KEY && !isOpen(role, HUNT) ? 0 : undefined));
const STORE = ItemIndex.xunBaoStoreIndex;
const ROOM = 1000;
const COUNTS = [1, 10, 50];
const RECORDS = 40;

type Find = readonly [id: string, count: number];

/**
 * Both ends of the range count. With `accessories` null every piece is taken, with true only
 * accessories, with false only the rest.
 */
const pieces = (from: number, to: number, accessories: boolean | null): Find[] =>
  RELICS.filter(([lives]) => lives >= from && lives <= to).flatMap(([lives]) =>
    PIECES.filter(({ icon }) => accessories === null || isAccessory(icon) === accessories).map(
      ({ no }): Find => [relicOf(lives, no), 1],
    ),
  );
const GREAT: readonly Find[] = [
  ['290103', 1],
  ['290105', 1],
  ['262006', 1],
  ['251407', 10],
  ['330101', 5],
];
/** In so many of a hundred draws one of these, as players are told. */
const CHANCES: readonly (readonly [share: number, finds: readonly Find[]])[] = [
  [36, [['310005', 2]]],
  [28, [['243001', 5]]],
  [20, pieces(21, 30, null)],
  [4, [['251401', 10]]],
  [4, [['251623', 5]]],
  [4, [['251602', 10]]],
  [1, pieces(31, 36, true)],
  [1, pieces(31, 33, false)],
  [2, GREAT],
];
/** So many draws bring every great find at least once. */
const ALL_GREAT = 2888;

/** What lies in the boxes of the bar. */
const BOXES: readonly Find[] = [
  ['221502', 5],
  ['251406', 3],
  ['261004', 1],
  ['251407', 3],
  ['290104', 1],
];

/**
 * `draws` only grows and decides which boxes are due; `finds` holds ids, newest first; `great` is
 * a set, so the same great find twice counts once.
 */
const hunts = perRole(() => ({ draws: 0, finds: [] as string[], great: new Set<string>() }));
/** The latest of everybody. */
const log = BOTS.slice(0, 8).map(({ name }, i) => ({
  strValue: `s1.${name}`,
  strValue2: (i % 4 ? pieces(21, 30, null)[5 * i]! : GREAT[i % GREAT.length]!)[0],
}));

const nameOf = (id: string) => (row('EquipsData', id) ?? row('ItemData', id))!.name;

function search(role: Role): Find {
  const { world } = role.map;
  const hunt = hunts(role);
  hunt.draws++;
  const missing = GREAT.filter(([id]) => !hunt.great.has(id));
  if (missing.length && ALL_GREAT - hunt.draws < missing.length) return missing[0]!;
  let luck = world.random(100);
  // Each share is taken off until the number falls below zero. A luck of 70 becomes 34, then 6,
  // then -14, so the third row is chosen. The shares must add up to 100, or a high number would
  // find no row.
  const [, finds] = CHANCES.find(([share]) => (luck -= share) < 0)!;
  return world.pick(finds);
}
function store(role: Role, [id, count]: Find): void {
  role.items.add({ id, count, isBinded: 1 }, STORE);
  hunts(role).finds.unshift(id);
  // Cuts off everything from the 41st entry on; since new ones are put in front, the oldest go.
  hunts(role).finds.splice(RECORDS);
  log.unshift({ strValue: role.main.name, strValue2: id });
  log.splice(RECORDS);
  if (!GREAT.some(([great]) => great === id)) return;
  hunts(role).great.add(id);
  announce(role.map.world, GREAT_FIND, role.main.name, '寻龙探宝', nameOf(id));
}

/** Missing keys are bought with something else that comes along. */
function pay(role: Role, count: number): void {
  // One text holds three parts in this order: the gold for a missing key, the id of the key, the
  // id of what comes along.
  const [price, key, goods] = row('GlobalParsData', 'xunbaoConsume')!.value.split(',') as [
    string,
    string,
    string,
  ];
  // For 10 draws with 4 keys in the bag, 4 keys are spent, 6 times the price is paid in gold, and
  // 6 of the goods are handed over.
  const held = Math.min(role.items.count(key), count);
  const missing = count - held;
  const costs = [[[key, held]], { gold: missing * Number(price) }];
  // Without any key the first entry would ask for zero keys, so it is left out. Cost and goods go
  // through one trade.
  role.trade(held ? costs : costs.slice(1), missing ? [[goods, missing]] : []);
  role.growBy(key);
}

function find(role: Role, container: number, slot: number, realId: string): ItemMsg {
  const item = container === STORE ? role.items.at(STORE, slot) : undefined;
  // The slot may hold something else by the time the request arrives, so the unique id has to
  // match as well. An empty slot and any other container end in the same refusal.
  if (item?.realId !== realId) throw new Refusal(GONE);
  return item;
}

/** What is his already only lies elsewhere afterwards. */
function toBag(role: Role, item: ItemMsg): void {
  // The count is read before the stack is set to 0, because it is needed again for the bag.
  const { id, count } = item;
  // Room is asked for before anything is taken away: a refusal here leaves the item in the
  // warehouse.
  role.needRoom([[id, count]]);
  role.items.setCount(item, 0);
  role.items.add({ ...traitsOf(item), id, count });
}

export default {
  2331: ({ intValue: count }, { role }) => {
    if (!isOpen(role, HUNT)) throw new Refusal(OVER);
    if (!COUNTS.includes(count)) throw new Refusal(FAILED);
    // Every draw is reckoned as a new place, even if it would join a stack: 990 taken places allow
    // 10 more draws, 991 do not. This and the other refusals come before payment.
    if (role.items.in(STORE).length + count > ROOM) throw new Refusal(FULL);
    pay(role, count);
    const before = hunts(role).draws;
    const finds = Array.from({ length: count }, () => search(role));
    for (const one of finds) store(role, one);
    // A box is due when its number lies above the old count and not above the new one. Going from
    // 45 to 55 draws passes a mark of 50 once; the next request starts at 55 and does not pass it
    // again.
    for (const { id, num } of rows('GameXunBaoData'))
      if (before < num && hunts(role).draws >= num) store(role, BOXES[id - 1]!);
    role.tellItems();
    // Equal finds are shown as one: two draws of 2 pieces of 310005 are answered as 4. What came
    // from boxes is not in this list.
    const sums = new Map<string, number>();
    for (const [id, number] of finds) sums.set(id, (sums.get(id) ?? 0) + number);
    return { list: [...sums].map(([strValue, intValue]) => ({ strValue, intValue })) };
  },
  2336: (_, { role }) => {
    const { draws } = hunts(role);
    return {
      count: draws,
      itemCount: rows('GameXunBaoData').map(({ id, num }) => {
        // Ids of GameXunBaoData count from 1 and must not exceed the number of `BOXES`.
        const [strValue, intValue2] = BOXES[id - 1]!;
        return { strValue, intValue2, intValue: Math.min(draws, num) };
      }),
    };
  },
  2334: (_, { role }) => ({
    list: log,
    myList: hunts(role).finds.map((strValue2) => ({ strValue: role.main.name, strValue2 })),
  }),

  /** Page by page. */
  322: ({ intValue: container, intValue2: page, intValue3: size }, { role }) => {
    const items = role.items.in(container);
    // Pages count from 0: page 2 of size 20 gives the places 40 to 59. `weidu` is the number of
    // all items, not of those on the page.
    return { weidu: items.length, itemList: items.slice(page * size, (page + 1) * size) };
  },
  2332: ({ strValue, intValue, intValue2 }, { role }) => {
    toBag(role, find(role, intValue, intValue2, strValue));
    role.tellItems();
    return null;
  },
  /** As much as there is room for. */
  2333: (_, { role }) => {
    // Copied first, because `toBag` takes items out of the warehouse while the loop is running.
    const items = [...role.items.in(STORE)];
    try {
      for (const item of items) toBag(role, item);
    } catch (error) {
      // Running out of room after at least one item has moved counts as success. The error goes on
      // if nothing moved or if it is no refusal.
      if (!(error instanceof Refusal) || role.items.in(STORE).length === items.length) throw error;
    }
    role.tellItems();
    return null;
  },
  /** All equipment for which no more rebirths are needed. */
  2335: ({ intValue: lives }, { role }) => {
    // Equipment that names no rebirths counts as 0. Whatever has no row in RecycleData stays, as
    // do things that are no equipment.
    const sold = role.items.in(STORE).filter(({ id }) => {
      const piece = row('EquipsData', id);
      return piece && (piece.needZSLv ?? 0) <= lives && row('RecycleData', id);
    });
    return proceeds(sellBack(role, sold));
  },
} satisfies Replies;

/** A warehouse worth tidying. */
export const prepare: Prepare = (role, level) => {
  if (level < 50) return;
  role.give('220901', 30);
  const past: readonly Find[] = [
    ...pieces(21, 33, null).filter((_, i) => i % 2),
    ['243001', 60],
    ['310005', 24],
  ];
  hunts(role).draws = 33;
  hunts(role).finds = past.map(([id]) => id).slice(-RECORDS);
  // Added directly and not by `store`, so the past finds neither enter the common log nor are
  // announced.
  for (const [id, count] of past) role.items.add({ id, count, isBinded: 1 }, STORE);
};
