/** Gifts of the portals: each player gets those of the one through which he came. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { RowOf } from '#src/data/config/rows/index';
import { ACTIVE_STATUS } from '#src/data/const/systems';
import { MsgId } from '#src/net/proto/MsgId';
import { PlatformInfo } from '#src/net/proto/messages';
import { PLATFORM } from '#src/platform/PLATFORM';
import { thisWeek } from '../clock';
import type { Prepare, Replies, Session } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { perDay, perRole, type Role } from '../world';
import { settle, standingOf, TAKEN, TOO_EARLY } from './dues';
import { everyEvening, everyMoment, everyMorning } from './events';
import { addTitle } from './wardrobe';

const { Active_NotGet, Active_CanGet, Active_HasGet } = ACTIVE_STATUS;
const FEN_OF_A_DIAMOND = 10;

/**
 * Two stores with the same kind of marks: one lasts, the other belongs to the day. The daily flag
 * of a list decides which one is read and written, so both must go through claimed.
 */
const claimedEver = perRole(() => new Set<string>());
const claimedToday = perDay(() => new Set<string>());
/** The marks of what he has taken. */
export const claimed = (role: Role, daily: boolean) => (daily ? claimedToday : claimedEver)(role);

/** On how many days he has played. */
const visits = perRole(() => ({ days: 1 }));

// ---- lists ----

interface Listed {
  readonly id: number;
  readonly index: number;
  readonly item?: string[][] | null;
}

/**
 * What a list needs so that telling and claiming can work alike for all. The key names the column
 * by which a gift is asked for, marked and placed in the answer; first is the key that stands at
 * place 0. Without a price a gift is free, without daily it can be taken once.
 */
interface Offers<Row extends Listed = Listed> {
  readonly rows: (session: Session) => Row[];
  readonly key: 'id' | 'index';
  readonly first?: number;
  readonly daily?: boolean;
  readonly isReached: (row: Row, role: Role) => boolean;
  readonly price?: (row: Row) => number;
}
/**
 * A condition for one kind of row does not fit the type for Listed, hence the cast. It holds as
 * long as isReached and price are given rows from the same list, as statesOf, claim and the
 * evening's letters do.
 */
const offers = <Row extends Listed>(one: Offers<Row>) => one as unknown as Offers;

/** Those of the portal; of them all for who plays on the plain page. */
const own =
  <Row extends { readonly platform: string }>(all: () => Row[]) =>
  ({ pid }: Session): Row[] => {
    const table = all();
    const theirs = table.filter(({ platform }) => platform === pid);
    // A portal without rows of its own, or an empty pid, gets the whole table and not an empty
    // list.
    return theirs.length ? theirs : table;
  };

/** At the portal. */
export const atPortal = ({ main }: Role): PlatformInfo => (main.pfInfo ??= new PlatformInfo());
/** One portal has kinds of members in place of levels. */
export const levelOf = (role: Role) =>
  role.session?.pid === PLATFORM.xunwan ? atPortal(role).dawankaLv : atPortal(role).lanzuanLv;
/** For the badge beside a name, which players of the same portal see. */
export const badgeOf = (role: Role) => ({ pid: role.session?.pid ?? '', pfLv: levelOf(role) });
/** YY has a second programme for members; its gifts of the day are theirs. */
const secondLevelOf = (role: Role) =>
  role.session?.pid === PLATFORM.yy ? atPortal(role).dawankaLv : levelOf(role);
const special = (type: number, { daily = false, level = levelOf } = {}) =>
  offers({
    // Chosen by type alone: these rows are the same at all portals, unlike those that go through
    // own.
    rows: () => rows('PlatSpecialVipData').filter((one) => one.type === type),
    key: 'index',
    daily,
    isReached: ({ viplv }, role) => level(role) >= viplv[0]!,
    price: ({ gold }) => gold,
  });

/**
 * The names are part of the marks of what was taken. Whoever renames a list makes its old marks
 * unknown, and its gifts can be claimed again.
 */
const lists = {
  login: offers<RowOf<'PlatLoginDayGiftData'>>({
    rows: own(() => rows('PlatLoginDayGiftData')),
    key: 'id',
    isReached: ({ day }, role) => visits(role).days >= day,
  }),
  level: offers<RowOf<'PlatRoleLvGiftData'>>({
    rows: own(() => rows('PlatRoleLvGiftData')),
    key: 'id',
    isReached: ({ lv }, { main }) => main.lv >= lv,
  }),
  vip: offers<RowOf<'PlatVipGiftData'>>({
    rows: own(() => rows('PlatVipGiftData')),
    key: 'index',
    isReached: ({ viplv }, role) => levelOf(role) >= viplv[0]!,
  }),
  daily: offers<RowOf<'PlatDailyVipRewardData'>>({
    rows: own(() => rows('PlatDailyVipRewardData')),
    key: 'index',
    daily: true,
    isReached: ({ viplv }, role) => secondLevelOf(role) >= viplv[0]!,
  }),
  recharge: offers<RowOf<'HeZiMeiRiChongZhiData'>>({
    rows: own(() => rows('HeZiMeiRiChongZhiData')),
    key: 'index',
    first: 1,
    daily: true,
    // A rechargeNum of 60 is reached when the attribute stands at 600.
    isReached: ({ rechargeNum }, role) =>
      role.get(NET_ATT.attr_todayrecharge_real_rmb) >= rechargeNum * FEN_OF_A_DIAMOND,
  }),
  titles: offers<RowOf<'PlatChenghaoData'>>({
    rows: own(() => rows('PlatChenghaoData')),
    key: 'index',
    // Greater, not equal, because the index counts from 0: level 4 reaches the titles 0 to 3.
    isReached: ({ index }, role) => atPortal(role).dawankaLv > index,
  }),
  members: special(0),
  packsOfTheDay: special(1, { daily: true }),
  packsOfTheWeek: special(2),
  superMembers: special(3, { level: secondLevelOf }),
} as const;
type List = keyof typeof lists;
/**
 * The place in this array is the kind that a request sends: 0 is members, 3 is superMembers.
 */
const kinds = ['members', 'packsOfTheDay', 'packsOfTheWeek', 'superMembers'] as const;

/** What is for a week is there again in the next one. */
const markOf = (name: List, id: number) => `${name}${id}${name === 'packsOfTheWeek' ? `:${thisWeek()}` : ''}`;

/**
 * The mark is made of the list's key column, the same value that claim is given; with another
 * column a taken gift would look open again.
 */
function statusOf(name: List, gift: Listed, role: Role): number {
  const { key, daily, isReached } = lists[name];
  return standingOf(claimed(role, !!daily).has(markOf(name, gift[key])), isReached(gift, role));
}

/**
 * A state stands at the place of its key less first, and gaps are filled as not reached. With
 * first 1 and the keys 1, 2 and 4 there are four states, of which the third belongs to no gift.
 */
function statesOf(name: List, session: Session): number[] {
  const { key, first = 0 } = lists[name];
  const states: number[] = [];
  for (const gift of lists[name].rows(session)) {
    while (states.length < gift[key] - first) states.push(Active_NotGet);
    states[gift[key] - first] = statusOf(name, gift, session.role);
  }
  return states;
}

/**
 * Looks for the gift among the rows of the player's portal, checks it, trades, and then marks it.
 * The mark comes after the trade, so that a trade that throws leaves the gift open.
 */
function claim(name: List, id: number, session: Session) {
  const { key, daily, price } = lists[name];
  const { role } = session;
  const gift = lists[name].rows(session).find((one) => one[key] === id);
  // An id that is not in the list is refused like a gift that is not reached yet.
  const status = gift ? statusOf(name, gift, role) : Active_NotGet;
  if (status !== Active_CanGet) throw new Refusal(status === Active_HasGet ? TAKEN : TOO_EARLY);
  // A price of 0 counts as none: the trade then asks for nothing, rather than for 0 gold.
  const gold = price?.(gift!) ?? 0;
  role.trade(gold ? [{ gold }] : [], gift!.item ?? []);
  claimed(role, !!daily).add(markOf(name, id));
  tellSlots(role);
  return { intValue: id };
}

const told = (name: List, session: Session) => ({
  weidu: levelOf(session.role),
  lvs: statesOf(name, session),
});

// ---- single gifts ----

type Once = 'boxStatus' | 'weChatStatus' | 'everyDaySatus' | 'certSatus' | 'wan360Status';

/**
 * For gifts without a list: the field itself is the mark, and 1 means taken. It is set after the
 * goods are given, so goods that are refused with an error can be asked for again.
 */
function once(role: Role, field: Once, items: readonly (readonly (string | number)[])[] | null | undefined) {
  if (role.appearance[field] === 1) throw new Refusal(TAKEN);
  role.earn(items ?? []);
  role.appearance[field] = 1;
  tellSlots(role);
  return { intValue: 1 };
}

/**
 * With ',' and ':' the text 'a:1,b:2' becomes [['a', '1'], ['b', '2']]; the amounts stay text.
 */
const pairs = (name: string, between: string, inside: string) =>
  row('GlobalParsData', name)!
    .value.split(between)
    .map((pair) => pair.split(inside));

const Phone = { bound: 1, claimed: 2 } as const;
/**
 * Everybody starts as bound, so the reward can be claimed at once, and one time.
 */
const phones = perRole(() => ({ status: Phone.bound as number }));

/** What he has recharged for today is his, also when he has not asked for it. Only at a portal there is a window for it. */
everyEvening((role) => {
  const { session } = role;
  // Compares the portal directly instead of using own, which would give the whole table to whoever
  // plays on the plain page. Without a session nothing matches and there are no dues.
  const gifts = rows('HeZiMeiRiChongZhiData').filter(({ platform }) => platform === session?.pid);
  const dues = gifts.map((gift) => ({
    id: String(gift.id),
    status: statusOf('recharge', gift, role),
    goods: gift.item ?? [],
    // Writes the mark that claim would write, by index and not by id, so that what went out by
    // letter counts as taken.
    taken: () => claimed(role, true).add(markOf('recharge', gift.index)),
  }));
  settle(role, '每日充值', dues);
});

// Days are counted from 1, so the first morning makes 2. The gift of the day opens again because
// its field goes back to 0, which also lights its slot.
everyMorning((role) => {
  role.appearance.everyDaySatus = 0;
  visits(role).days++;
});

export default {
  2348: (_request, session) => told('login', session),
  2349: ({ intValue }, session) => claim('login', intValue, session),
  2346: (_request, session) => told('level', session),
  2347: ({ intValue }, session) => claim('level', intValue, session),
  2276: (_request, session) => told('vip', session),
  2277: ({ intValue }, session) => claim('vip', intValue, session),
  2350: (_request, session) => told('daily', session),
  2351: ({ intValue }, session) => claim('daily', intValue, session),
  2274: (_request, session) => ({
    item: statesOf('recharge', session).map((status) => ({ status, num: 0 })),
  }),
  2275: ({ intValue }, session) => claim('recharge', intValue, session),
  // A kind beyond the four falls back to members; 2353 does the same, so that both speak of one
  // list.
  2352: ({ intValue: kind }, session) => told(kinds[kind] ?? 'members', session),
  2353: ({ intValue: kind, intValue2: index }, session) => {
    claim(kinds[kind] ?? 'members', index, session);
    return { intValue: kind, intValue2: index };
  },
  2354: (_request, session) => ({
    weidu: atPortal(session.role).dawankaLv,
    lvs: statesOf('titles', session),
  }),
  // The claim throws when the title is not reached or was taken, and then no title is added.
  2355: ({ intValue }, session) => {
    const taken = claim('titles', intValue, session);
    addTitle(session.role, `xunwan${intValue}`);
    return taken;
  },

  821: (_request, { role }) => once(role, 'weChatStatus', pairs('weChatReward', ',', ':')),
  822: (_request, { role }) => once(role, 'wan360Status', row('DawanjiaData', '0')!.item),
  // Takes the first row for the portal, so the order of rows in the table matters here.
  823: (_request, session) =>
    once(session.role, 'boxStatus', own(() => rows('PlatHeziGiftData'))(session)[0]!.item),
  2271: (_request, { role }) => {
    once(role, 'certSatus', pairs('fcmreward', ';', ','));
    return null;
  },
  2273: (_request, session) => {
    once(session.role, 'everyDaySatus', own(() => rows('HeZiMeiRiJiangLiData'))(session)[0]!.item);
    return null;
  },
  2344: (_request, { role }) => ({ intValue: phones(role).status }),
  // The status changes after the goods are given; a second request finds it claimed and is
  // refused.
  2345: (_request, session) => {
    const phone = phones(session.role);
    if (phone.status !== Phone.bound) throw new Refusal(TAKEN);
    session.role.earn(own(() => rows('PhoneRewardData'))(session)[0]!.item!);
    phone.status = Phone.claimed;
    return null;
  },
} satisfies Replies;

/** A good member everywhere, and not here for the first time. */
export const prepare: Prepare = (role, level) => {
  if (level < 50) return;
  visits(role).days = 2;
  // The two levels differ, which shows at a portal whose lists read the one or the other.
  Object.assign(atPortal(role), { lanzuanLv: 3, dawankaLv: 4, dawankaScore: 2680, huangzuanType: 3 });
};

export function presence(role: Role, isHere: boolean): void {
  if (isHere) tellSlots(role);
}

/**
 * The slots as they were pushed last, joined to one text. An empty text equals no list of slots,
 * so the first look at them pushes.
 */
const last = perRole(() => ({ told: '' }));
/** Levels, payments and a new day open gifts while he plays. */
everyMoment((role) => {
  // Compares before it pushes, or the client would get the same list at every moment.
  if (slotsOf(role).join() !== last(role).told) tellSlots(role);
});

/** What waits in the lists, in the order of the slots. */
function slotsOf(role: Role): string[] {
  const { appearance, session } = role;
  // Without a session there is no portal to choose rows by, so no list waits.
  const waits = (name: List) => !!session && statesOf(name, session).includes(Active_CanGet);
  // The client finds a slot by its place, so the order must stay. Packs of the day, packs of the
  // week and titles have no slot.
  const slots = [
    appearance.weChatStatus === 0,
    waits('recharge'),
    appearance.everyDaySatus === 0,
    ...(['login', 'level', 'vip', 'daily', 'members', 'superMembers'] as const).map(waits),
  ];
  return slots.map((lit) => (lit ? '1' : '0'));
}
/**
 * Remembers what it pushes, also when a claim or an arrival is the cause; otherwise the next
 * moment would tell it all again.
 */
function tellSlots(role: Role): void {
  const slots = slotsOf(role);
  last(role).told = slots.join();
  role.session?.push(MsgId.S2C_2272, { list: slots.map((strValue) => ({ strValue })) });
}
