/** The collection: souls of monsters are refined into cards, and cards grow. */
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { TujianInfo } from '#src/net/proto/messages';
import { openDay } from '../clock';
import type { Replies } from '../game';
import { Refusal } from '../Refusal';
import { row, rows } from '../tables';
import { CARDS, SOULS } from '../tables/GameTuJianData';
import { ESSENCE } from '../tables/ItemData.cards';
import { perDay, perRole, type Role } from '../world';
import { Drop } from '../world/Drop';
import { witness } from '../world/deeds';
import { strengthenBy } from '../world/strength';
import { learn } from './skills';
import { needSystem } from './systems';

// Rows of `ErrorData`.
const [FAILED, SLOTS_FULL, DONE_TODAY] = [1, 236, 237];
/**
 * Finished souls count as well, until they are taken out. The limit is checked in needSlot; refine
 * itself adds without counting, so a caller has to ask first.
 */
const SLOTS = 6;
/** Results that may be taken out on a day. */
const DAILY = 10;
const MINUTE = 60_000;
/** One of so many common monsters leaves its card, and one of so many bosses. */
const [RARE, PROUD] = [12, 3];

/**
 * What comes out is fixed when the soul goes in. Later only its end changes, when the player pays
 * to have it done at once.
 */
interface Soul {
  readonly slot: string;
  readonly monster: string;
  /** By the clock of the computer: it is refined while nobody plays, too. */
  end: number;
  readonly item: string;
  readonly count: number;
}

/**
 * The list is replaced when a soul is taken out, so hold on to this object and not to its list.
 * The counter only goes up: the slot of a soul that is gone is not given to another.
 */
const souls = perRole(() => ({ list: [] as Soul[], next: 1 }));
const results = perDay(() => ({ left: DAILY }));

const constant = (key: string) => Number(row('GameTuJianConstData', key)!.value);
/**
 * Levels take two digits: card 1001 at level 8 has the row 100108, at level 10 the row 100110.
 */
const keyOf = (id: string, lv: number) => id + String(lv).padStart(2, '0');
/**
 * Several monsters can share a card, by the same name or by standing among its others. Many
 * callers must expect that there is none.
 */
const cardOf = (monster: string) =>
  CARDS.find(({ name, others }) => name === row('MonsterData', monster)?.name || others?.includes(monster));

/** It is in the list as soon as it has grown. */
function recordOf({ growth }: Role, id: string): TujianInfo {
  const known = growth.tujianInfo.find((card) => card.id === id);
  // A new record is not in the list yet, so a refused attempt at raising it leaves no trace on the
  // role.
  if (!known && !row('GameTuJianData', id)) throw new Refusal(FAILED);
  return known ?? create(TujianInfo, { id });
}
/**
 * Only the given fields change. The list is searched for the very object, so pass what recordOf
 * has returned, or the card would stand there twice.
 */
function raise({ growth }: Role, card: TujianInfo, levels: Partial<TujianInfo>): void {
  Object.assign(card, levels);
  if (!growth.tujianInfo.includes(card)) growth.tujianInfo.push(card);
}

/** One level up on either ladder, for what its present row says. */
function rise(role: Role, id: string, field: 'lv' | 'slv') {
  needSystem(role, 'so_tujian');
  const table = field === 'lv' ? 'GameTuJianUpLvData' : 'GameTuJianQiangHuaData';
  const card = recordOf(role, id);
  // The row of the present level holds the price of the next one: from 3 to 4, card 1001 pays what
  // 100103 says, and 100104 must exist. A card without a level of its own cannot be strengthened.
  const step = row(table, keyOf(id, card[field]));
  if (!step?.needItemCount || !row(table, keyOf(id, card[field] + 1)) || (field === 'slv' && !card.lv)) {
    throw new Refusal(FAILED);
  }
  // Paid after all checks and before the level changes, so that a refusal here leaves the card as
  // it was.
  role.take(step.needItemId, step.needItemCount);
  role.growBy(step.needItemId);
  raise(role, card, { [field]: card[field] + 1 });
  // Has to come after the raise, as the bonuses at the end of the file are read from the card's lv
  // and slv.
  role.strengthen();
  return { strValue: id, intValue: card[field] };
}

/**
 * The count is what may still be taken out today, not the number of souls. The time left is in
 * milliseconds, 0 for whatever is finished.
 */
function refining(role: Role) {
  return {
    count: results(role).left,
    list: souls(role).list.map(({ slot, monster, end, item, count }) => ({
      strValue1: slot,
      strValue2: String(Math.max(0, end - Date.now())),
      strValue3: monster,
      strValue4: item,
      strValue5: String(count),
    })),
  };
}
const tellRefining = (role: Role) => role.session?.push(MsgId.S2C_2206, refining(role));

function soulIn(role: Role, slot: string): Soul {
  const soul = souls(role).list.find((one) => one.slot === slot);
  if (!soul) throw new Refusal(FAILED);
  return soul;
}

/** At times its own card, or only essence; mostly a lower one, the better the higher its level. */
function resultOf({ map: { world } }: Role, monster: string): readonly [item: string, count: number] {
  // Of ten throws, 0 gives essence, 1 to 3 the monster's own card, and 4 to 9 a lower card. A
  // monster without a card leaves 1 to 3 to the lower cards, too.
  const luck = world.random(10);
  const own = cardOf(monster);
  if (luck === 0) return [ESSENCE, 5 + world.random(10)];
  if (own && luck < 4) return [own.item, 1];
  const lower = CARDS.filter(({ rank }) => rank <= SOULS);
  // One draw more for each 40 levels: a monster of level 39 has one, of level 80 three. The
  // highest rank among them is kept.
  const tries = 1 + Math.floor(row('MonsterData', monster)!.lv / 40);
  const found = Array.from({ length: tries }, () => world.pick(lower));
  const best = Math.max(...found.map(({ rank }) => rank));
  // Among draws of equal rank the first one counts. A throw of 9 doubles the card.
  return [found.find(({ rank }) => rank === best)!.item, 1 + Number(luck === 9)];
}

/** Refuses while there is no slot for another soul. */
export function needSlot(role: Role): void {
  if (souls(role).list.length >= SLOTS) throw new Refusal(SLOTS_FULL);
}

/**
 * With 0 minutes the soul is finished at once; prepare makes use of that.
 */
function refine(role: Role, monster: string, minutes: number, result: ReturnType<typeof resultOf>): void {
  const state = souls(role);
  const [item, count] = result;
  const slot = String(state.next++);
  state.list.push({ slot, monster, end: Date.now() + minutes * MINUTE, item, count });
}

witness((role, deed, id) => {
  // Looked up before the deed is known, so for some deeds there may be neither a card nor a
  // monster.
  const card = cardOf(id);
  const monster = row('MonsterData', id);
  if (deed === 'seize') {
    // One minute for each level of the monster, at most an hour: level 45 takes 45 minutes, level
    // 90 takes 60.
    refine(role, id, Math.min(60, monster?.lv ?? 0), resultOf(role, id));
    tellRefining(role);
  } else if (deed === 'kill' && card && role.map.world.random(monster?.mainType === 1 ? RARE : PROUD) === 0) {
    new Drop(role.map, role, card.item, 1, role.id);
  }
});

export default {
  2200: ({ strValue: id }, { role }) => rise(role, id, 'lv'),
  2201: ({ strValue: id }, { role }) => rise(role, id, 'slv'),

  /** Into another card of its rank: a chosen one, or any. */
  2202: ({ strValue: realId, strValue2: target, intValue: count }, { role }) => {
    const source = role.items.in(1).find((item) => item.realId === realId);
    const kind = source && row('GameTuJianZhuanHuanData', source.id);
    // Without a source there is no kind either, so this also refuses an item that the player does
    // not have.
    if (!kind || !Number.isInteger(count) || count < 1 || count > source.count) throw new Refusal(FAILED);
    const targets = (kind.targetId ?? []).map((key) => row('GameTuJianZhuanHuanData', key)!);
    const chosen = targets.find(({ id }) => id === target);
    // An empty target means any card. One that is named but not among the targets is refused, and
    // not replaced by a random one.
    if (!targets.length || (target && !chosen)) throw new Refusal(FAILED);
    const cards = targets.map(({ itemId }) => [itemId, 1] as const);
    // What the draw will bring is not known yet, so room is asked for with all possible cards in
    // mind.
    if (!chosen) role.needRoom(cards, count);
    const gains = new Map<string, number>();
    // Each card is drawn on its own, so five of them may become three of one kind and two of
    // another. Equal ones are summed up for the trade.
    for (let i = 0; i < count; i++) {
      const { itemId } = chosen ?? role.map.world.pick(targets);
      gains.set(itemId, (gains.get(itemId) ?? 0) + 1);
    }
    const price = count * (chosen ? kind.money : kind.moneyRandom);
    role.trade([[[source, count]], { gold: price }], [...gains]);
    return null;
  },

  2203: ({ strValue: slot }, { role }) => {
    const soul = soulIn(role, slot);
    // A minute that has begun is paid in full: 61 seconds cost as much as two minutes. A finished
    // soul has nothing left to pay for.
    const minutes = Math.ceil((soul.end - Date.now()) / MINUTE);
    if (minutes <= 0) throw new Refusal(FAILED);
    role.pay({ gold: minutes * constant('kslhgold') });
    // Long past by the clock, so the time left is shown as 0 and 2204 hands the result out.
    soul.end = 0;
    tellRefining(role);
    return null;
  },
  2204: ({ strValue: slot }, { role }) => {
    const soul = soulIn(role, slot);
    const state = souls(role);
    if (soul.end > Date.now()) throw new Refusal(FAILED);
    if (!results(role).left) throw new Refusal(DONE_TODAY);
    // Comes before the count and the list change: if it throws, the soul stays in its slot and the
    // day's number is not used up.
    role.earn([[soul.item, soul.count]]);
    results(role).left--;
    state.list = state.list.filter((one) => one !== soul);
    tellRefining(role);
    return null;
  },

  2205: ({ list }, { role }) => {
    // The whole list is checked before anything is taken, so one wrong entry refuses all of it.
    // Three cards worth 5 each yield 15 essence.
    const yields = list.map(({ strValue: id, intValue: count }) => {
      const each = row('GameTuJianFenJieData', id)?.count;
      if (!each || !Number.isInteger(count) || count < 1) throw new Refusal(FAILED);
      return each * count;
    });
    if (!list.length) throw new Refusal(FAILED);
    const costs = list.map(({ strValue, intValue }) => [strValue, intValue] as const);
    role.trade([costs], [[ESSENCE, yields.reduce((sum, one) => sum + one, 0)]]);
    return null;
  },

  2206: (_request, { role }) => refining(role),

  2207: (_request, { role }) => {
    const skill = `${constant('tuoshiSkillidPrefix')}001`;
    if (role.main.skills.some(({ id }) => id === skill)) throw new Refusal(FAILED);
    role.pay({ money: constant('jhgold') });
    learn(role, skill);
    return null;
  },
} satisfies Replies;

strengthenBy((role) => {
  const { growth, main } = role;
  // Just the row of the present level counts on each ladder; those of lower levels are not added
  // to it.
  const steps = growth.tujianInfo.flatMap(({ id, lv, slv }) => [
    row('GameTuJianUpLvData', keyOf(id, lv)),
    row('GameTuJianQiangHuaData', keyOf(id, slv)),
  ]);
  // A card that has never grown has level 0 and so holds back the suit of its rank.
  const levelOf = (id: string) => growth.tujianInfo.find((card) => card.id === id)?.lv ?? 0;
  // Cards that the player may not see yet do not count. The second suit takes the place of the first.
  const seen = CARDS.filter(({ conditions: [day, lv] = [0, 0] }) => openDay(role) >= day && main.lv >= lv);
  const suits = [...new Set(seen.map(({ rank }) => rank))].map((rank) => {
    // The weakest card decides: levels 4, 3 and 5 make a suit of level 3.
    const lowest = Math.min(...seen.filter((card) => card.rank === rank).map(({ id }) => levelOf(id)));
    // The last fitting row wins, so the table has to be in ascending order of levels.
    return rows('GameTuJianSuitData')
      .filter((suit) => suit.rank === rank && suit.lv <= lowest)
      .at(-1);
  });
  return [...steps, ...suits].map((step) => [step?.magics, step?.magicsPars] as const);
});

/** Whoever was cut off may have missed what has become of his souls. */
export function presence(role: Role, isHere: boolean): void {
  if (isHere) tellRefining(role);
}

/** Cards in every state: locked with and without what opens them, at their top, strengthened, and a suit. */
export function prepare(role: Role, level: number): void {
  if (level < 50) return;
  // biome-ignore format: a table
  const levels = [
    ['1001', 10, 20], ['1002', 8, 13], ['1003', 7, 5], ['1004', 4, 2], ['1005', 3, 0], ['3001', 3, 8], ['6001', 2, 0], ['6002', 1, 0], ['7001', 5, 12], ['7003', 2, 0], ['8001', 3, 17], ['10001', 1, 0],
  ] as const;
  // Sets the levels directly, without the price and the order that rise demands.
  for (const [id, lv, slv] of levels) raise(role, recordOf(role, id), { lv, slv });
  // biome-ignore format: a table
  const cards = [['1001', 12], ['1002', 3], ['1003', 6], ['1004', 5], ['1006', 1], ['3001', 4], ['3002', 2], ['6002', 1], ['6003', 1], ['6004', 1], ['7004', 1], ['9001', 1]] as const;
  // The item of a card is its id after 35, as 351001 for card 1001.
  for (const [id, count] of cards) role.give(`35${id}`, count);
  role.give(ESSENCE, 120);
  // Two souls are ready to be taken out, and the third still needs 34 minutes.
  refine(role, '2102', 0, ['353003', 1]);
  refine(role, '2101', 0, [ESSENCE, 12]);
  refine(role, '2002', 34, ['351002', 2]);
  role.strengthen();
}
