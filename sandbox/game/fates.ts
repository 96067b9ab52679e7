/** Fate stars: hunting them, and the twelve holes in which they are worn. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import type { Plain } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import type { Int2StrMsg, ItemMsg } from '#src/net/proto/messages';
import { openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { strengthenBy } from '../world/strength';
import { everyMoment } from './events';
import { needSystem } from './systems';

// Rows of `ErrorData`.
const [FAILED, GONE, BAG_FULL, UNLIT, CELLS_FULL, SHORT, CLOSED] = [1, 141, 170, 171, 172, 173, 174];
const { liemingBagIndex: BAG, liemingEquipIndex: WORN } = ItemIndex;
const HOLES = 12;
const PAGES = 6;
const CELLS = 20;
/** What hunting costs. */
const STONE = '243001';
const ESSENCE = '280901';
const SCRAPS = ['MG2X', 'MG4X'] as const;

interface Find {
  readonly slot: number;
  readonly id: string;
  readonly count: number;
}

/** Each lantern: its price in stones, the qualities that it may bring, and in how many of a hundred tries it lights the next one. */
const LANTERNS = [
  { price: 1, brings: [2, 2, 2, 3], luck: 55 },
  { price: 2, brings: [2, 3, 3, 4], luck: 50 },
  { price: 3, brings: [3, 4, 4, 5], luck: 45 },
  { price: 5, brings: [4, 5, 5, 6], luck: 35 },
  { price: 8, brings: [5, 6, 6, 7], luck: 0 },
] as const;

/**
 * Hunting puts finds into cells, from which they are devoured for experience or moved to a bag;
 * the experience then raises worn stars. Entries of lit match LANTERNS by index. As known starts
 * at -1, which no count of holes equals, the first look at the clock tells the holes.
 */
const fates = perRole(() => ({
  exp: 0,
  /** Holes that were paid for. */
  bought: new Set<number>(),
  lit: [true, false, false, false, false],
  draws: 0,
  finds: [] as Find[],
  /** Open holes of which the player knows. */
  known: -1,
}));

const constant = (key: string) => row('LieMingConstData', key)!.value;
const starOf = (id: string) => row('EquipsData', id);
/**
 * Never below 1, so a star stored with level 0 still uses the row of its first level.
 */
const levelOf = ({ strengthenLv }: ItemMsg) => Math.max(strengthenLv, 1);
/**
 * Rows are keyed by star and level, as in MG500_10. No row for the next level means that the star
 * is at its top.
 */
const stepOf = (id: string, lv: number) => row('LieMingUpLvData', `${id}_${lv}`);
const wornIn = ({ items }: Role, hole: number) => items.at(WORN, hole);
/** Cells of the fate bag. */
const roomOf = (role: Role) => role.get(NET_ATT.attr_lh_bag_page) || 2 * Number(constant('page_count'));

function isRipe(role: Role, hole: number): boolean {
  const { onpenday, zslv } = row('LieMingPlaceData', String(hole))!;
  return openDay(role) >= onpenday && role.main.zslv >= zslv;
}

/** Holes without a price open by themselves. */
function isOpen(role: Role, hole: number): boolean {
  // A hole that was paid for stays open without another look at its conditions.
  if (hole >= 0 && fates(role).bought.has(hole)) return true;
  const place = row('LieMingPlaceData', String(hole));
  // A free hole also needs the one before it, so the check walks down until it meets a bought
  // hole, a failed condition or hole 0.
  return !!place && !place.cost && isRipe(role, hole) && (hole === 0 || isOpen(role, hole - 1));
}

/**
 * The place in the list is the number of the hole. Level 0 marks an empty one, because a worn star
 * counts as at least 1.
 */
const holesOf = (role: Role) => ({
  exp: String(fates(role).exp),
  equipList: Array.from({ length: HOLES }, (_, hole): Plain<Int2StrMsg> => {
    const star = wornIn(role, hole);
    return {
      intValue: Number(isOpen(role, hole)),
      intValue2: star ? levelOf(star) : 0,
      strValue: star?.id ?? '',
    };
  }),
});

const countOpen = (role: Role) =>
  Array.from({ length: HOLES }, (_, hole) => hole).filter((hole) => isOpen(role, hole)).length;

function tellHoles(role: Role): void {
  fates(role).known = countOpen(role);
  role.session?.push(MsgId.S2C_1832, holesOf(role));
}
/** A new life opens some, and so do the days. */
everyMoment((role) => {
  // Compares only the number of open holes with what was last told; tellHoles stores the new
  // number, so the same change isn't pushed on every look.
  if (countOpen(role) !== fates(role).known) tellHoles(role);
});

/**
 * For any move between bag and holes: the items changed, the strength drawn from worn stars
 * changed, and so did the list of holes.
 */
function tellStars(role: Role): void {
  role.tellItems();
  role.strengthen();
  tellHoles(role);
}

/** In the fate bag; another one may lie there by now. */
function held(role: Role, container: number, slot: number, realId: string): ItemMsg {
  // Only the fate bag is looked into; any other container ends in the same refusal as an empty
  // cell.
  const star = container === BAG ? role.items.at(BAG, slot) : undefined;
  if (star?.realId !== realId) throw new Refusal(GONE);
  return star;
}

function needCells(role: Role, count = 1): void {
  if (role.items.in(BAG).length + count > roomOf(role)) throw new Refusal(BAG_FULL);
}

const lanternsOf = (role: Role) =>
  fates(role).lit.map((lit, i) => ({ intValue: Number(lit), strValue: String(LANTERNS[i]!.price) }));
const findsOf = (role: Role) =>
  fates(role).finds.map(({ slot, id, count }) => ({ intValue: slot, strValue: id, intValue2: count }));

/** Now and then a hunter finds nothing, something for the exchange, or what only serves to be devoured. */
function catchOne({ map: { world } }: Role, lantern: number): string {
  // One draw decides among all outcomes, so the order of the checks matters. For the first lantern
  // (0) the limits are 5, 12 and 35: 5 in a hundred bring nothing, 7 essence, 23 scraps and 65 a
  // star. For the last (4) essence reaches up to 28, which leaves scraps only 7.
  const luck = world.random(100);
  if (luck < 5) return '';
  if (luck < 12 + 4 * lantern) return ESSENCE;
  if (luck < 35) return SCRAPS[Number(lantern > 1)]!;
  // Repeated qualities serve as weights: the first lantern lists 2 three times and 3 once.
  const quality = world.pick(LANTERNS[lantern]!.brings);
  const stars = rows('EquipsData').filter(
    (star) => star.otherIndex?.[0] === WORN && star.putSpace !== -1 && star.quality === quality,
  );
  return world.pick(stars).itemId;
}

/** What it is worth at its level goes into the player's experience. */
function devour(role: Role, worth: readonly (readonly [id: string, lv: number])[]) {
  // Only adds the experience; callers must remove what was eaten themselves. A star without a row
  // for its level adds 0.
  const state = fates(role);
  for (const [id, lv] of worth) state.exp += stepOf(id, lv)?.tsexp ?? 0;
  return { strValue: String(state.exp) };
}

function devourFinds(role: Role, slots: string) {
  const state = fates(role);
  // Empty parts are dropped while they are still text, so cell "0" survives: "0,3," becomes 0 and
  // 3.
  const chosen = slots.split(',').filter(Boolean).map(Number);
  const eaten = state.finds.filter(({ slot, id }) => chosen.includes(slot) && starOf(id));
  // All or nothing: an empty cell, a find that is no star, or a cell named twice makes eaten
  // shorter than chosen, and then nothing is devoured.
  if (!eaten.length || eaten.length < chosen.length) throw new Refusal(GONE);
  state.finds = state.finds.filter((find) => !eaten.includes(find));
  return devour(
    role,
    eaten.map(({ id }) => [id, 1]),
  );
}

function devourStars(role: Role, slot: string) {
  // Locked stars are left out, also when one is named by its cell. An empty slot text means all
  // that are not locked.
  const free = role.items.in(BAG).filter(({ isBinded }) => !isBinded);
  const eaten = slot === '' ? free : free.filter((star) => star.currentIndexY === Number(slot));
  if (!eaten.length) throw new Refusal(GONE);
  for (const star of eaten) role.items.setCount(star, 0);
  role.tellItems();
  return devour(
    role,
    eaten.map((star) => [star.id, levelOf(star)]),
  );
}

export default {
  1825: (_request, { role }) => ({
    count: fates(role).draws,
    typeList: lanternsOf(role),
    itemList: findsOf(role),
  }),

  1826: ({ intValue }, { role }) => {
    needSystem(role, 'so_mingge');
    const state = fates(role);
    // Requests count lanterns from 1, the arrays from 0.
    const i = intValue - 1;
    const lantern = LANTERNS[i];
    if (!lantern || !state.lit[i]) throw new Refusal(UNLIT);
    const taken = new Set(state.finds.map(({ slot }) => slot));
    // The lowest free cell, found before the stones are taken, so that a full grid costs nothing.
    // With finds in 0, 1 and 3 it is 2.
    const index = Array.from({ length: CELLS }, (_, slot) => slot).find((slot) => !taken.has(slot));
    if (index === undefined) throw new Refusal(CELLS_FULL);
    role.take(STONE, lantern.price);
    const equipId = catchOne(role, i);
    // An empty catch fills no cell, yet the stones are spent and the draw counts.
    if (equipId) state.finds.push({ slot: index, id: equipId, count: 1 });
    state.draws++;
    // Only the first lantern burns on.
    if (i > 0) state.lit[i] = false;
    // The last lantern has luck 0, so nothing is ever lit beyond the end of the list.
    if (role.map.world.random(100) < lantern.luck) state.lit[i + 1] = true;
    return { equipId, index, typeList: lanternsOf(role) };
  },

  1827: ({ intValue, strValue }, { role }) =>
    intValue === 1 ? devourFinds(role, strValue) : devourStars(role, strValue),

  /** Into the fate bag, as far as there is room; what is no star goes into the ordinary one. */
  1828: ({ intValue: slot }, { role }) => {
    const state = fates(role);
    const chosen = state.finds.filter((find) => slot < 0 || find.slot === slot);
    if (!chosen.length) throw new Refusal(GONE);
    let refused: unknown = null;
    // Each find is tried by itself and leaves the grid only after it was handed over, so a failure
    // keeps it there. With three stars and room for two, two move and the third stays without a
    // refusal; the last error is thrown only if none could move.
    for (const find of chosen) {
      try {
        if (starOf(find.id)) {
          needCells(role);
          role.items.add({ id: find.id, strengthenLv: 1 }, BAG);
        } else role.earn([[find.id, find.count]]);
        state.finds = state.finds.filter((one) => one !== find);
      } catch (error) {
        refused = error;
      }
    }
    role.tellItems();
    if (refused && chosen.every((find) => state.finds.includes(find))) throw refused;
    return { itemList: findsOf(role) };
  },

  1829: (_request, { role }) => {
    needSystem(role, 'so_mingge');
    const { lit } = fates(role);
    // Index 3 is the fourth lantern. Checked before paying, so nobody pays for one that burns
    // already.
    if (lit[3]) throw new Refusal(FAILED);
    role.pay({ gold: Number(constant('fourCost')) });
    lit[3] = true;
    return { typeList: lanternsOf(role) };
  },

  1830: ({ intValue: hole }, { role }) => {
    const state = fates(role);
    const star = wornIn(role, hole);
    if (!star) throw new Refusal(GONE);
    // The price stands in the row of the present level, but the next row must exist too: going
    // from 3 to 4 costs the exp of row 3 and needs a row 4.
    const need = stepOf(star.id, levelOf(star))?.exp;
    if (!need || !stepOf(star.id, levelOf(star) + 1)) throw new Refusal(FAILED);
    if (state.exp < need) throw new Refusal(SHORT);
    state.exp -= need;
    role.items.alter(star, { strengthenLv: levelOf(star) + 1 });
    role.tellItems(false);
    role.strengthen();
    return { strValue: String(state.exp) };
  },

  1831: ({ intValue: hole }, { role }) => {
    needSystem(role, 'so_mingge');
    const cost = row('LieMingPlaceData', String(hole))?.cost;
    // Only holes with a price are sold, and only in order: the one before must be open already.
    if (!cost || isOpen(role, hole) || !isRipe(role, hole) || !isOpen(role, hole - 1)) {
      throw new Refusal(CLOSED);
    }
    role.pay({ gold: cost });
    fates(role).bought.add(hole);
    return null;
  },

  1832: (_request, { role }) => holesOf(role),

  /** What was worn there takes its cell. */
  1833: ({ intValue, intValue2, strValue }, { role }) => {
    needSystem(role, 'so_mingge');
    const star = held(role, intValue, intValue2, strValue);
    // The star's own row decides the hole; the request has no say in it.
    const hole = starOf(star.id)!.putSpace!;
    if (!isOpen(role, hole)) throw new Refusal(CLOSED);
    role.items.move(star, WORN, hole);
    tellStars(role);
    return null;
  },
  1834: ({ intValue: hole, strValue: id }, { role }) => {
    const star = wornIn(role, hole);
    if (!star || star.id !== id) throw new Refusal(GONE);
    // Taking a star off needs a free cell, so with a full bag it stays worn.
    needCells(role);
    role.items.move(star, BAG);
    tellStars(role);
    return null;
  },

  1835: ({ intValue, intValue2, intValue3: isLocked, strValue }, { role }) => {
    // The lock is kept in isBinded, which devourStars reads; any value but 1 unlocks.
    role.items.alter(held(role, intValue, intValue2, strValue), { isBinded: Number(isLocked === 1) });
    role.tellItems(false);
    return null;
  },

  1836: (_request, { role }) => {
    needSystem(role, 'so_mingge');
    const size = Number(constant('page_count'));
    // Also the index of the next price. If a page had 16 cells, a room of 32 would give 2: the
    // third price is paid and the room becomes 48.
    const open = Math.floor(roomOf(role) / size);
    if (open >= PAGES) throw new Refusal(FAILED);
    role.pay({ gold: Number(constant('cost').split(',')[open]) });
    role.set(NET_ATT.attr_lh_bag_page, (open + 1) * size);
    return null;
  },

  1837: ({ strValue: id, intValue: count }, { role }) => {
    needSystem(role, 'so_mingge');
    const offer = row('LieMingDuiHuanData', id);
    if (!offer || count !== 1 || openDay(role) < (offer.openday ?? 0)) throw new Refusal(FAILED);
    // Before the payment, so a full bag costs nothing.
    needCells(role);
    role.pay([offer.cost!]);
    role.items.add({ id, strengthenLv: 1 }, BAG);
    role.tellItems();
    return null;
  },
} satisfies Replies;

strengthenBy((role) =>
  role.items.in(WORN).map((star) => {
    // Read anew from the level of each worn star, which is why raising or moving one must be
    // followed by role.strengthen().
    const step = stepOf(star.id, levelOf(star));
    return [step?.magic, step?.magicPars] as const;
  }),
);

/** Whoever was cut off may have missed an answer. */
export function presence(role: Role, isHere: boolean): void {
  if (isHere) tellHoles(role);
}

/** Something in every state: a star at its top, one that can rise, one that cannot, holes to fill and to open. */
export function prepare(role: Role, level: number): void {
  if (level < 80) return;
  role.set(NET_ATT.attr_lh_bag_page, 32);
  role.give(STONE, 400);
  role.give(ESSENCE, 60);
  const state = fates(role);
  state.exp = 260;
  state.draws = 37;
  state.lit = [true, true, false, true, false];
  // Must come before the worn stars are placed, since isOpen skips those whose hole is still shut.
  for (const hole of [4, 5]) if (isRipe(role, hole)) state.bought.add(hole);
  // biome-ignore format: a table
  const worn = [['MG500', 10], ['MG401', 3], ['MG602', 4], ['MG304', 1]] as const;
  for (const [id, strengthenLv] of worn) {
    const { putSpace } = starOf(id)!;
    if (isOpen(role, putSpace!)) role.items.add({ id, strengthenLv, currentIndexY: putSpace! }, WORN);
  }
  // biome-ignore format: a table
  const bag = [['MG503', 3], ['MG403', 1], ['MG604', 2], ['MG200', 1], ['MG205', 1], ['MG306', 1], ['MG4X', 1], ['MG2X', 1], ['MG2X', 1], ['MG709', 1], ['MG402', 5]] as const;
  for (const [i, [id, strengthenLv]] of bag.entries()) {
    // The tenth entry, MG709, is the locked one.
    role.items.add({ id, strengthenLv, isBinded: Number(i === 9) }, BAG);
  }
  const finds = ['MG300', 'MG2X', 'MG401', ESSENCE, 'MG205', 'MG505', 'MG4X'];
  state.finds = finds.map((id, slot) => ({ slot, id, count: 1 }));
  role.items.takeChanges();
}
