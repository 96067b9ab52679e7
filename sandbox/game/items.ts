/** Containers and what is done with the things in them. */
import { ItemIndex } from '#src/data/const/items';
import { suitsJob } from '#src/data/needs';
import { create } from '#src/net/message';
import { Int2StrMsg, type ItemMsg } from '#src/net/proto/messages';
import type { Replies } from '../game';
import { Refusal, SILENT } from '../Refusal';
import { row } from '../tables';
import { perRole, type Role } from '../world';
import { Drop } from '../world/Drop';
import { did } from '../world/deeds';
import { distance, type Spot } from '../world/Ground';
import { containerOf, traitsOf } from '../world/Items';
import { candidate, needToBe } from '../world/needs';
import { useItem } from './itemUses';
import { limitNeed } from './worth';

/** Rows of `ErrorData`. */
const FAILED = 1;
const USED_UP = 145;
const GONE = 141;
const COOLING_DOWN = 142;
const BAG_FULL = 140;
const STORE_FULL = 143;
const OTHER_JOB = 148;
const UNKNOWN = 149;
const NOT_WORN = 157;

/** Cells over which things are picked up. */
const REACH = 2;

/** By group, when its items may be used again. */
const cooldowns = perRole(() => new Map<string, number>());

/** Fate stars have requests of their own, which ask whether their hole is open. */
const isOfFate = (container: number) =>
  container === ItemIndex.liemingBagIndex || container === ItemIndex.liemingEquipIndex;

/** The item in a slot, which may be another one by now. */
function find({ items }: Role, container: number, slot: number, realId?: string): ItemMsg {
  // A fate container is treated like an empty slot, so any request here that goes through this
  // lookup ends in GONE for it. A caller that passes no realId accepts whatever lies in the slot
  // now.
  const item = isOfFate(container) ? undefined : items.at(container, slot);
  if (!item || (realId && item.realId !== realId)) throw new Refusal(GONE);
  return item;
}

/**
 * The checks stand before useItem, so a refusal there costs neither the item nor a cooldown.
 * Cooldown and life count are written after it; should useItem throw, both stay as they were.
 */
function use(role: Role, item: ItemMsg, count: number, choice: string): void {
  const data = row('ItemData', item.id);
  const { canUse, useCD, useCDPars } = data ?? {};
  // The last potion comes too late.
  if (role.isDead) throw new Refusal(SILENT);
  // The count comes from the client, so fractions, zero, negatives and more than the stack holds
  // are turned away before anything is worked out from it.
  if (!canUse || !Number.isInteger(count) || count < 1 || count > item.count) throw new Refusal(FAILED);
  needToBe(role, data!);
  if (!suitsJob(data!, candidate(role))) throw new Refusal(OTHER_JOB);
  const used = usesOf(role, item.id);
  // The whole request has to fit: with a limit of 10 and 8 already used, a count of 2 passes and a
  // count of 3 is refused, not cut down to 2.
  if (data!.foreverTimes && used.intValue + count > data!.foreverTimes) throw new Refusal(USED_UP);
  const { now } = role.map.world;
  // Items that share a useCD block each other; one without it waits for itself alone, under its
  // own id.
  const group = useCD || item.id;
  if (now < (cooldowns(role).get(group) ?? 0)) throw new Refusal(COOLING_DOWN);
  useItem(role, item, count, choice);
  // One request sets one cooldown, however many items it used. The stored value is the moment of
  // release, and a use at exactly that moment passes the check above.
  if (useCDPars) cooldowns(role).set(group, now + useCDPars);
  used.intValue += count;
  did(role, 'use', item.id);
}

/** How often it has used such an item in its life, as the login tells it. */
function usesOf({ growth }: Role, id: string): Int2StrMsg {
  const known = growth.itemUseCount.find(({ strValue }) => strValue === id);
  if (known) return known;
  const entry = create(Int2StrMsg, { strValue: id });
  // An entry is kept in growth just for items with a life limit. For the rest the caller raises
  // the count on an object that is then dropped, so the list doesn't grow with each kind of item
  // used.
  if (row('ItemData', id)?.foreverTimes) growth.itemUseCount.push(entry);
  return entry;
}

/** What counts so often in a life. */
limitNeed(({ growth }, id) => {
  const most = row('ItemData', id)?.foreverTimes;
  const used = growth.itemUseCount.find(({ strValue }) => strValue === id)?.intValue ?? 0;
  // No limit in the row gives undefined, not 0, which keeps "unlimited" apart from "used up".
  return most ? most - used : undefined;
});

/** What he wears there now is another thing. */
function changeClothes(role: Role, place: number): void {
  // Callers move the item first, because worn(place) below has to see the new state of that place.
  role.tellItems();
  role.strengthen();
  did(role, 'wear', role.worn(place));
}

export default {
  /** What a container holds. */
  310: ({ intValue: weidu }, { role }) => ({ weidu, itemList: role.items.in(weidu) }),

  302: ({ intValue, intValue2, strValue, strValue2 }, { role }) => {
    use(role, find(role, intValue, intValue2, strValue), 1, strValue2);
    return null;
  },
  /** Several at once; the text is the number of a choice. */
  306: ({ intValue, intValue2, intValue3, strValue }, { role }) => {
    use(role, find(role, intValue, intValue2), intValue3, strValue);
    return null;
  },

  303: ({ intValue, intValue2, strValue }, { role }) => {
    const item = find(role, intValue, intValue2, strValue);
    const piece = row('EquipsData', item.id);
    // The loose comparison catches null and undefined but lets place 0 through, which a plain
    // truth test would refuse.
    if (piece?.putSpace == null) throw new Refusal(NOT_WORN);
    if (!suitsJob(piece, candidate(role))) throw new Refusal(OTHER_JOB);
    const container = containerOf(piece);
    if (isOfFate(container)) throw new Refusal(NOT_WORN);
    if (container === ItemIndex.xingxiuEquip && !piece.quality) throw new Refusal(UNKNOWN);
    needToBe(role, piece);
    role.items.move(item, container, piece.putSpace);
    changeClothes(role, piece.putSpace);
    return null;
  },
  304: ({ intValue, intValue2, strValue }, { role }) => {
    const item = find(role, intValue, intValue2, strValue);
    // The slot lookup accepts other containers too, so this keeps the request from moving
    // something that isn't worn.
    if (!role.items.worn().includes(item)) throw new Refusal(GONE);
    // Room is asked for before the move, so a full bag refuses while the piece is still on.
    role.needRoom([[item.id, 1]]);
    role.items.move(item, ItemIndex.packge);
    changeClothes(role, intValue2);
    return null;
  },

  311: ({ intValue, intValue2, intValue3: count, strValue }, { role }) => {
    const item = find(role, intValue, intValue2, strValue);
    // At least one must stay behind: a stack of 5 can give off 1 to 4. Taking the whole stack
    // would be a move, not a split.
    if (!Number.isInteger(count) || count < 1 || count >= item.count) throw new Refusal(FAILED);
    // The new stack needs a slot of its own in the same container, so a container with as many
    // entries as slots refuses.
    if (role.items.in(intValue).length >= role.sizeOf(intValue))
      throw new Refusal(intValue === ItemIndex.packge ? BAG_FULL : STORE_FULL);
    role.items.split(item, count);
    role.tellItems(false);
    return null;
  },

  /** Within the bag and the storage, and between them; -1 leaves the slot to the server. */
  312: ({ realId, currentIndexX, currentIndexY, indexX, indexY }, { role }) => {
    const item = find(role, currentIndexX, currentIndexY, realId);
    const { items } = role;
    // With a negative indexY a stack that can take the item comes first and a free slot second;
    // otherwise the client's slot is taken as it stands and measured against the size below.
    const slot =
      indexY < 0 ? (items.stackFor(item, indexX)?.currentIndexY ?? items.freeSlot(indexX)) : indexY;
    // Both ends must be bag or storage. Otherwise a piece could be put on or taken off here, past
    // the job and need checks of 303.
    const isStore = [currentIndexX, indexX].every(
      (one) => one === ItemIndex.packge || one === ItemIndex.storage,
    );
    if (!isStore) throw new Refusal(FAILED);
    if (slot >= role.sizeOf(indexX)) throw new Refusal(indexX === ItemIndex.packge ? BAG_FULL : STORE_FULL);
    items.lay(item, indexX, slot);
    role.tellItems(false);
    // Shifting things about inside the storage doesn't count as storing.
    if (indexX === ItemIndex.storage && currentIndexX !== indexX) did(role, 'store', item.id);
    return null;
  },

  /** Bound things are gone, others lie on the ground. */
  313: ({ intValue, intValue2, intValue3: count, strValue }, { role }) => {
    const item = find(role, intValue, intValue2, strValue);
    const isStore = intValue === ItemIndex.packge || intValue === ItemIndex.storage;
    if (!isStore || !Number.isInteger(count) || count < 1 || count > item.count) throw new Refusal(FAILED);
    // The things are paid before the drop is made, so if paying throws, nothing lies on the ground
    // as a second copy.
    role.pay([[item, count]]);
    if (!item.isBinded) new Drop(role.map, role, item.id, count, '', traitsOf(item));
    return null;
  },

  314: ({ intValue: container }, { role }) => {
    const order = ({ id }: ItemMsg) => {
      const data = row('EquipsData', id) ?? row('ItemData', id);
      // Compared from left to right: main type rising, quality falling because of its minus sign,
      // then sortIndex rising. [1, -4, 7] and [1, -2, 3] first differ at the second value, and -4
      // - -2 = -2 puts the better quality in front.
      return [data?.typeMain ?? 0, -(data?.quality ?? 0), data?.sortIndex ?? 0] as const;
    };
    role.items.tidy(container, (a, b) => {
      const [left, right] = [order(a), order(b)];
      const differs = left.findIndex((value, i) => value !== right[i]);
      // Entries equal in all three values fall back to the id, so the same kinds always come out
      // in the same order.
      return differs < 0 ? a.id.localeCompare(b.id) : left[differs]! - right[differs]!;
    });
    role.tellItems(false);
    return null;
  },

  315: ({ list }, { role }) => pickUp(role, list),
  // Reach is measured from the pet where there is one, but the things still go to the role and its
  // rights still decide.
  323: ({ list }, { role }) => pickUp(role, list, role.pet ?? role),
} satisfies Replies;

/** Answers with those that stay on the ground. */
function pickUp(role: Role, ids: readonly string[], hand: Spot = role) {
  const { main } = role;
  const owners = ['', role.id, main.teamId, main.bpId];
  // The filter works as it goes: true keeps an id on the ground, false means it was handed over.
  // An id that is no drop any more, belongs to somebody else or lies too far off is simply sent
  // back.
  const list = ids.filter((id) => {
    const drop = role.map.actors.get(id);
    const isMine = drop instanceof Drop && owners.includes(drop.owner);
    if (!isMine || role.isDead || distance(hand, drop) > REACH) return true;
    try {
      if (drop.traits) role.give(drop.itemId, drop.count, drop.traits);
      else role.earn([[drop.itemId, drop.count]], {});
    } catch (error) {
      // Among several ids a refusal leaves that one thing lying and the rest go on. For a single
      // id it is passed on, so the player learns the reason. Other errors are never swallowed.
      if (error instanceof Refusal && ids.length > 1) return true;
      throw error;
    }
    // Taken off the ground after the role has received it, so a refused thing isn't lost.
    drop.take();
    return false;
  });
  return { list };
}
