/** The auction house: lots, bids and what comes of them. A bot keeps it full, and buys what players offer fairly. */
import { ItemIndex } from '#src/data/const/items';
import { MsgId } from '#src/net/proto/MsgId';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { type Goods, newId, perRole, type Role, type World } from '../world';
import { traitsOf } from '../world/Items';
import { fitting } from '../world/Monster';
import { everyMoment } from './events';
import { send } from './mail';
import { deliver, type Parcel } from './parcels';
import { inform } from './people';
import { needSystem } from './systems';
import { neededBy } from './worth';

/** Rows of `ErrorData`. */
const FAILED = 1;
const GONE = 141;
const SHELF_FULL = 150;
const SOLD = 151;
const TOO_LOW = 153;
const BID_FOR = 154;

/** Rows of `MsgData`. */
const [OUTBID, PAID, BOUGHT, WON, UNSOLD, NO_ROOM] = [71, 72, 73, 74, 75, 76];
/** Lots on which one can bid, those for which the player has bid most, and his own for which others have. */
const [OPEN, LED, WANTED] = [1, 2, 3];
const MONEY = 1;
/** The lowest first bid, by currency: diamonds or ingots. */
const LOWEST = [2, 10_000];
/** Its worth in ingots, and the `moneyType` of shops that take diamonds. */
const [DIAMOND, DIAMONDS] = [1000, 6];
const MINUTE = 60_000;
const LASTS = 120 * MINUTE;
/** What the bot gives of what it asks itself: nobody shall live on selling it potions, or its own things. */
const SHARE = 0.1;
/** Lots of the bot. */
const STOCK = 24;
/** Of items, as far as they are goods: money, packs and looks come after them. */
const KINDS = 27;
const JOBS = 3;

interface Lot {
  readonly id: string;
  readonly item: Parcel;
  /** Null is the bot; it also bids. */
  readonly seller: Role | null;
  /** The currency: 1 ingots, 0 diamonds. */
  readonly sellType: number;
  readonly buyNew: number;
  /** By the clock of the world. */
  readonly end: number;
  price: number;
  bidder: Role | null;
  hasBid: boolean;
}

const houses = new WeakMap<World, Map<string, Lot>>();
/** Lots on which a player has bid, also when somebody else has bid more since. */
const followed = perRole(() => new Set<string>());

const amountOf = ({ sellType }: Lot, sum: number): Goods =>
  sellType === MONEY ? { freeMoney: sum } : { freeGold: sum };

function hand(role: Role, lot: Lot): void {
  if (!deliver(role, lot.item)) inform(role, NO_ROOM, nameOf(lot));
}

/** The lots that are open, after those that have ended found their owners. */
function lotsOf(world: World): Map<string, Lot> {
  const lots = houses.get(world) ?? new Map<string, Lot>();
  houses.set(world, lots);
  for (const lot of lots.values()) {
    if (lot.end > world.now) continue;
    if (lot.hasBid) {
      sell(lots, lot, lot.price);
      if (lot.bidder) bring(lot.bidder, lot, WON);
    } else {
      lots.delete(lot.id);
      if (lot.seller) bring(lot.seller, lot, UNSOLD);
    }
  }
  return lots;
}

/** What somebody has won, or nobody wanted, comes by itself. */
everyMoment((role) => void lotsOf(role.map.world));

function open(role: Role): Map<string, Lot> {
  const { world } = role.map;
  const lots = lotsOf(world);
  let own = [...lots.values()].filter(({ seller }) => !seller).length;
  for (; own < STOCK; own++) offer(world, lots);
  if (hasPast(role).isDue) live(role, lots);
  return lots;
}

/** Whether a character with a past has still to show it here: it begins with its first visit. */
const hasPast = perRole(() => ({ isDue: false }));
export function prepare(role: Role): void {
  hasPast(role).isDue = true;
}

/** Two things on the shelf, one of which the bot wants, and a bid that it has topped. */
function live(role: Role, lots: Map<string, Lot>): void {
  hasPast(role).isDue = false;
  const { now } = role.map.world;
  const common = { seller: role, end: now + LASTS, bidder: null, hasBid: false };
  for (const [id, count, sellType, price] of [
    ['243001', 10, MONEY, 40_000],
    ['251401', 5, 0, 60],
  ] as const) {
    const lot = { ...common, id: newId(), item: { id, count }, sellType, price, buyNew: 3 * price };
    lot.hasBid = sellType === MONEY;
    lots.set(lot.id, lot);
  }
  const other = [...lots.values()].find(({ seller }) => !seller)!;
  other.hasBid = true;
  followed(role).add(other.id);
}

/** When its time is over. */
function bring(role: Role, lot: Lot, why: number): void {
  inform(role, why, nameOf(lot));
  hand(role, lot);
  if (role === lot.seller) role.session?.push(MsgId.S2C_252, shelf(role));
}

/** The buyer has paid already. */
function sell(lots: Map<string, Lot>, lot: Lot, price: number): void {
  lots.delete(lot.id);
  if (lot.bidder) tellBids(lot.bidder);
  const { seller } = lot;
  if (!seller) return;
  seller.earn(amountOf(lot, price));
  if (seller.session) {
    seller.session.push(MsgId.S2C_103, { id: PAID, strs: [nameOf(lot)] });
    seller.session.push(MsgId.S2C_252, shelf(seller));
  } else send(seller, 'sold', [nameOf(lot)]);
}

const nameOf = ({ item: { id } }: Lot) => (row('EquipsData', id) ?? row('ItemData', id))!.name!;

/** What shops ask for one, in ingots. */
const shopPrices = new Map(
  rows('ShopData').flatMap(({ itemId, moneyType, currPrice, itemCount }) => {
    const price = { [MONEY]: currPrice, [DIAMONDS]: DIAMOND * currPrice }[moneyType];
    return price ? [[itemId, price / itemCount] as const] : [];
  }),
);

/** What one would give for it in ingots: half of what shops ask, at most. */
function worth({ id, count }: Lot['item']): number {
  const { quality } = row('EquipsData', id) ?? row('ItemData', id)!;
  if (row('EquipsData', id)) return 10_000 * 2 ** quality;
  return Math.min(1000 * 2 ** quality, (shopPrices.get(id) ?? Number.POSITIVE_INFINITY) / 2) * count;
}

/** What everybody can find or buy for ingots. The rest is of no use to others, or is sold for diamonds or real money. */
const FOUND = new Set([
  ...rows('MonsterData').flatMap(({ rewards }) => (rewards ?? []).map(([id]) => id!)),
  ...rows('ShopData').flatMap(({ moneyType, itemId }) => (moneyType === MONEY ? [itemId] : [])),
]);
const EQUIPMENT = [...FOUND].filter((id) => row('EquipsData', id));
const GOODS = [...FOUND].filter((id) => {
  const item = row('ItemData', id);
  return item && item.typeMain <= KINDS && !item.isBinded;
});

/** Something that the bot has found. */
function offer(world: World, lots: Map<string, Lot>): void {
  const isEquipment = world.random(2) === 0;
  const id = isEquipment ? fitting(world.pick(EQUIPMENT), world.random(JOBS)) : world.pick(GOODS);
  const item = { id, count: isEquipment ? 1 : 1 + world.random(20) };
  const isDear = worth(item) >= LOWEST[0]! * DIAMOND;
  const sellType = isDear && !world.random(3) ? 0 : MONEY;
  const price = Math.floor(worth(item) / (sellType === MONEY ? 1 : DIAMOND));
  const end = world.now + (1 + world.random(100)) * MINUTE;
  const lot = { id: newId(), item, seller: null, sellType, price, buyNew: 2 * price, end };
  lots.set(lot.id, { ...lot, bidder: null, hasBid: false });
}

/** After a while the bot has a look at what a player offers. */
function tempt(role: Role, lots: Map<string, Lot>, lot: Lot): void {
  const { map } = role;
  map.world.after(20_000 + map.world.random(40_000), () => {
    const limit = (SHARE * worth(lot.item)) / (lot.sellType === MONEY ? 1 : DIAMOND);
    if (!lots.has(lot.id) || lot.hasBid) return;
    if (lot.buyNew <= limit) sell(lots, lot, lot.buyNew);
    else if (lot.price <= limit) bid(lot, null, lot.price);
  });
}

function find(role: Role, id: string): [Map<string, Lot>, Lot] {
  needSystem(role, 'so_paimai');
  const lots = open(role);
  const lot = lots.get(id);
  if (!lot) throw new Refusal(SOLD);
  return [lots, lot];
}

/** Null is the bot. Its seller sees it on his shelf. */
function bid(lot: Lot, bidder: Role | null, price: number): void {
  Object.assign(lot, { price, bidder, hasBid: true });
  lot.seller?.session?.push(MsgId.S2C_252, shelf(lot.seller));
}

/** Whoever has bid gets his money back, and hears why. */
function release(lot: Lot, by: Role, why: number): void {
  const { bidder, price } = lot;
  bidder?.earn(amountOf(lot, price));
  if (bidder && bidder !== by) inform(bidder, why, nameOf(lot));
}

function list(role: Role, isWanted: (lot: Lot) => boolean) {
  const { now } = role.map.world;
  const lots = [...open(role).values()].filter(isWanted);
  return {
    list: lots.map(({ id, item, seller, sellType, price, buyNew, end, bidder, hasBid }) => ({
      id,
      sellType,
      buyNew,
      count: item.count,
      jingpaijia: price,
      time: end - now,
      jingpaitype: seller === role && hasBid ? WANTED : bidder === role ? LED : OPEN,
      whoSell: seller?.id ?? '',
      item: {
        id: item.id,
        creatTime: item.createTime,
        monster: item.monsterNameString,
        player: item.playerNameString,
        mapId: item.mapIdString,
      },
    })),
  };
}
const shelf = (role: Role) => list(role, ({ seller }) => seller === role);
const bidsOf = (role: Role) => list(role, ({ id }) => followed(role).has(id));
const tellBids = (role: Role) => role.session?.push(MsgId.S2C_257, bidsOf(role));

/** Under which type of `AuctionRoleData` it is looked for: "E0" for a place of equipment, "21" for a kind of item. */
const typeOf = (id: string) => {
  const equipment = row('EquipsData', id);
  return equipment ? `E${equipment.putSpace}` : String(row('ItemData', id)?.typeMain);
};

export default {
  /** The bot shows nobody what he cannot use. */
  251: ({ typeList }, { role }) =>
    list(
      role,
      ({ item: { id, count }, seller }) =>
        (!typeList.length || typeList.includes(typeOf(id))) && (!!seller || neededBy(role, id) >= count),
    ),
  252: (_request, { role }) => shelf(role),
  257: (_request, { role }) => bidsOf(role),

  254: ({ itemUid, itemX, itemY, count, currencyType, buyNew, jpprice }, { role }) => {
    needSystem(role, 'so_paimai');
    const lots = open(role);
    const item = role.items.at(itemX, itemY);
    if (item?.realId !== itemUid || itemX !== ItemIndex.packge) throw new Refusal(GONE);
    const isFair = buyNew >= jpprice && jpprice >= (LOWEST[currencyType] ?? Number.POSITIVE_INFINITY);
    if (item.isBinded || !isFair || count < 1 || count > item.count) throw new Refusal(FAILED);
    const most = Number(row('GlobalParsData', 'auctionMaxSaleCount')!.value);
    if (shelf(role).list.length >= most) throw new Refusal(SHELF_FULL);
    const lot: Lot = {
      id: newId(),
      item: { ...item, count },
      seller: role,
      sellType: currencyType,
      price: jpprice,
      buyNew,
      end: role.map.world.now + LASTS,
      bidder: null,
      hasBid: false,
    };
    role.pay([[item, count]]);
    lots.set(lot.id, lot);
    tempt(role, lots, lot);
    return shelf(role);
  },

  /** Nobody takes back what others have bid for. */
  255: ({ strValue: id }, { role }) => {
    const [lots, lot] = find(role, id);
    if (lot.seller !== role) throw new Refusal(FAILED);
    if (lot.hasBid) throw new Refusal(BID_FOR);
    lots.delete(id);
    hand(role, lot);
    return shelf(role);
  },

  253: ({ intValue: price, strValue: id }, { role }) => {
    const [lots, lot] = find(role, id);
    if (lot.seller === role || price !== lot.buyNew) throw new Refusal(FAILED);
    const { item } = lot;
    role.trade([amountOf(lot, price)], [[item.id, item.count]], traitsOf(item));
    release(lot, role, BOUGHT);
    sell(lots, lot, price);
    return null;
  },

  256: ({ intValue: price, strValue: id }, { role }) => {
    const [, lot] = find(role, id);
    const isHigher = lot.hasBid ? price > lot.price : price >= lot.price;
    if (lot.seller === role || price >= lot.buyNew) throw new Refusal(FAILED);
    if (!isHigher) throw new Refusal(TOO_LOW);
    role.pay(amountOf(lot, price));
    const { bidder } = lot;
    release(lot, role, OUTBID);
    bid(lot, role, price);
    if (bidder) tellBids(bidder);
    followed(role).add(id);
    return { intValue: price, strValue: id };
  },
} satisfies Replies;
