/**
 * Requests in any order, also by several players at once: nothing comes out of them that nobody had, and nothing gets lost.
 * The numbers are the same each time; another seed plays another game.
 */
import { expect, test } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { MsgId } from '#src/net/proto/MsgId';
import type { Session } from '../game';
import { outfit } from '../outfit';
import { row, rows } from '../tables';
import { Role } from '../world';
import { Guild, guildOf, LEADER, MEMBER } from '../world/Guild';
import { presence as come, lookAtTheClock } from './events';
import { allGuilds } from './guild';
import { answer, begin, leave } from './headless';
import { botsOf } from './people';
import { teamOf } from './team';

const { packge: BAG, storage: STORAGE, xunBaoStoreIndex: HUNT, renhun: WORN } = ItemIndex;
type Ask = readonly [id: MsgId, request: object];

/**
 * Multiplies and takes the rest by 2^31 - 1. Products stay below 2^53, so they are exact and the
 * row of numbers is the same everywhere. A seed of 0 would stay 0 for good.
 */
function diceFrom(seed: number) {
  let state = seed;
  // From 0 to `sides` - 1: seed 7 becomes 337897, and of two sides that gives 1. With no sides the
  // result is NaN, so `pick` from an empty list gives undefined, on which callers below rely.
  const dice = (sides: number) => (state = (state * 48_271) % 0x7fff_ffff) % sides;
  return { dice, pick: <T>(list: readonly T[]): T => list[dice(list.length)]! };
}

/** Several players of level 100. */
function company() {
  const { role, world } = begin();
  const accounts = new Map();
  const roles = ['乙', '丙', '丁'].map((name) => {
    const other = new Role(name, 0, 1);
    outfit(other, 100);
    world.enter(other, '1001', { x: 50, y: 50 });
    return other;
  });
  const all = [role, ...roles];
  // One account holds them all: whoever looks for players through the accounts finds these four.
  accounts.set('all', { id: 'all', roles: all });
  const { session } = role;
  // Each gets a copy of the first one's session with himself as its role; world and accounts are
  // the same objects for all, so what one does the others meet.
  for (const one of all)
    one.session = { ...session!, role: one, game: { world, accounts } } as never as Session;
  return { world, roles: all };
}

/** Each thing in a place of its own; how many there are of each kind, wherever they lie. */
function thingsOf(role: Role): Map<string, number> {
  const sums = new Map<string, number>();
  for (let container = 0; container < ItemIndex.Max; container++) {
    const items = role.items.in(container);
    // Two things in one cell would make the set smaller than the list.
    expect(new Set(items.map(({ currentIndexY }) => currentIndexY)).size).toBe(items.length);
    for (const { id, isBinded, count } of items) {
      expect(count).toBeGreaterThan(0);
      // Bound and unbound are kept apart, or a heap that changed from one to the other would not
      // show in the sums.
      const kind = `${id}${isBinded ? ' bound' : ''}`;
      sums.set(kind, (sums.get(kind) ?? 0) + count);
    }
  }
  return sums;
}

test('things that are moved, parted, worn and laid aside stay as many as they were', () => {
  const { role } = begin();
  const { dice, pick } = diceFrom(7);
  for (const { itemId: id } of rows('EquipsData').filter((_, i) => i % 40 === 0)) role.items.add({ id });
  // Thirteen heaps in each of the three, of 1, 4, 7 and so on up to 37.
  for (const container of [BAG, STORAGE, HUNT])
    for (let count = 1; count < 40; count += 3)
      role.items.add({ id: pick(['210001', '243001', '251401']), count, isBinded: dice(2) }, container);
  role.main.packExpand += 40;
  const before = thingsOf(role);
  // Bag and storage stand here twice and so are drawn twice as often. -1 is outside the containers
  // that `thingsOf` goes through: such requests must not lose anything either.
  const containers = [BAG, BAG, STORAGE, STORAGE, HUNT, WORN, ItemIndex.peishiEquip, 0, -1];
  let done = 0;
  for (let n = 0; n < 6000; n++) {
    const container = pick(containers);
    // From an empty container nothing is picked; then the request names a cell from 0 to 59 and no
    // thing.
    const { currentIndexY = dice(60), realId = '' } = pick(role.items.in(container)) ?? {};
    const place = { intValue: container, intValue2: currentIndexY, strValue: realId };
    // Cells from -5 to 124, so some targets cannot exist.
    const to = { indexX: pick(containers), indexY: dice(130) - 5 };
    // Parts to split off run from -1 to 18: nothing, less than nothing and more than a heap has
    // are all tried.
    const [id, request] = pick<Ask>([
      [MsgId.C2S_303, place],
      [MsgId.C2S_304, place],
      [MsgId.C2S_311, { ...place, intValue3: dice(20) - 1 }],
      [MsgId.C2S_312, { realId, currentIndexX: container, currentIndexY, ...to }],
      [MsgId.C2S_314, { intValue: container }],
      [MsgId.C2S_2332, place],
    ]);
    if (typeof answer(role, id, request) !== 'number') done++;
    // Checked after each request, refused or not, so that a failure names the one that put a thing
    // beyond the last cell.
    for (const store of [BAG, STORAGE])
      for (const { currentIndexY: cell } of role.items.in(store))
        expect(cell, `${id} ${JSON.stringify(request)}`).toBeLessThan(role.sizeOf(store));
  }
  expect(thingsOf(role)).toEqual(before);
  // If nearly everything were refused, the sums would stay equal and prove nothing.
  expect(done).toBeGreaterThan(1000);
});

test('players who trade, give, come and go have as much together as before', () => {
  const { world, roles } = company();
  const { dice, pick } = diceFrom(11);
  const guild = new Guild('g', '同心');
  for (const one of roles) {
    guild.join(one, one === roles[0] ? LEADER : MEMBER);
    come(one, true);
    one.earn({ gold: 1e6, bindGold: 1e4, money: 1e9 });
    for (const [id, count] of [
      ['243001', 50],
      ['E5011', 3],
      ['251401', 20],
    ] as const)
      one.give(id, count);
  }
  const { attr_gold, attr_bind_gold, attr_money, attr_bind_money } = NET_ATT;
  // Summed over the four together: what passes between them changes nothing, but what goes to or
  // comes from anybody else shows.
  function wealth() {
    const sums = new Map<string, number>();
    for (const one of roles) {
      const purse = [attr_gold, attr_bind_gold, attr_money, attr_bind_money].map(
        (id) => [String(id), one.get(id)] as const,
      );
      for (const [id, count] of [...purse, ...thingsOf(one)]) sums.set(id, (sums.get(id) ?? 0) + count);
    }
    return sums;
  }
  const before = wealth();
  const done = new Map<MsgId, number>();
  // Counts by kind what was not answered with a number. Looking at lists and leaving the guild go
  // through `answer` directly and are not counted.
  const ask = (one: Role, id: MsgId, request: object) => {
    if (typeof answer(one, id, request) !== 'number') done.set(id, (done.get(id) ?? 0) + 1);
  };
  // What `leave` returned for each who is gone; calling it brings him back.
  const away = new Map<Role, () => void>();
  const comeBack = (one: Role) => {
    away.get(one)!();
    away.delete(one);
    come(one, true);
  };
  const acts: ((one: Role) => void)[] = [
    (one) => {
      const item = pick(one.items.in(BAG));
      const currencyType = dice(2);
      // More than a bot would give.
      const jpprice = (currencyType ? 5e6 : 5000) + dice(100);
      // One to three pieces, which may be more than the heap has.
      const what = { itemUid: item.realId, itemX: BAG, itemY: item.currentIndexY, count: 1 + dice(3) };
      ask(one, MsgId.C2S_254, { ...what, currencyType, jpprice, buyNew: jpprice + dice(300) });
    },
    (one) => {
      const lots: any[] = answer(one, MsgId.C2S_251, { typeList: [] }).list;
      const lot = pick(lots.filter(({ whoSell }) => whoSell));
      if (!lot) return;
      // From 5 below the present price to 34 above it, so some bids are too low.
      const bid: Ask = [MsgId.C2S_256, { strValue: lot.id, intValue: lot.jingpaijia + dice(40) - 5 }];
      const buy: Ask = [MsgId.C2S_253, { strValue: lot.id, intValue: lot.buyNew }];
      // Made once from the lot as it was listed: when several send it, the later ones ask for
      // something that may have changed or gone.
      const [id, request] = pick([bid, bid, buy, [MsgId.C2S_255, { strValue: lot.id }] as const]);
      // Sometimes two press at once.
      for (const who of dice(3) ? [one] : [one, pick(roles), one]) if (!away.has(who)) ask(who, id, request);
    },
    (one) => ask(one, MsgId.C2S_576, { intValue: 10 + dice(5), intValue2: 95 + dice(900) }),
    (one) => {
      const packet: any = pick(answer(one, MsgId.C2S_575).redPacketList ?? []);
      if (packet) ask(one, MsgId.C2S_580, { strValue: packet.strValue });
    },
    (one) => {
      if (!guildOf(one)) guild.join(one, MEMBER);
      else answer(one, MsgId.C2S_565);
    },
    (one) => {
      away.set(one, leave(one));
      come(one, false);
    },
    // For a while nothing finds room.
    (one) => {
      one.main.packExpand = dice(2) ? one.items.in(BAG).length - 50 : 90;
    },
    () => {
      // Up to 39 minutes pass at one go, so that offers can run out in the middle of the game.
      world.now += dice(40) * 60_000;
      lookAtTheClock();
    },
  ];
  for (let n = 0; n < 4000; n++) {
    const one = pick(roles);
    if (!away.has(one)) pick(acts)(one);
    else if (dice(3) === 0) comeBack(one);
  }
  // `comeBack` deletes from the map that is being walked through; a Map allows this for the
  // current key.
  for (const one of away.keys()) comeBack(one);
  // Whatever waits for room must fit now, or it would be missing from the sums.
  for (const one of roles) one.main.packExpand = 200;
  // What is still offered or on its way finds its owner.
  for (let days = 0; days < 3; days++) {
    // More than a day each time, and the clock is looked at after each.
    world.step(25 * 3_600_000);
    lookAtTheClock();
  }
  expect(wealth()).toEqual(before);
  expect(Math.min(...done.values())).toBeGreaterThan(10);
  // Selling, bidding, buying, 255, 576 and 580: all six that go through `ask` have to succeed,
  // each more than ten times.
  expect(done.size).toBe(6);
});

test('guilds and teams stay whole, whoever joins, leaves, leads and is sent away at the same time', () => {
  const { world, roles } = company();
  const { dice, pick } = diceFrom(6);
  const most = Number(row('GlobalParsData', 'maxTeam')!.value);
  const away = new Map<Role, () => void>();

  function look(what: string): void {
    // Any player who is here will do. No more than two of the four are away at once, so there is
    // one.
    const guilds = allGuilds(roles.find(({ session }) => session)!.session!);
    expect(new Set(guilds.map(({ name }) => name)).size, what).toBe(guilds.length);
    for (const guild of guilds) {
      const { members, room, money, id } = guild;
      expect(members.length, what).toBeLessThanOrEqual(room);
      expect(money, what).toBeGreaterThanOrEqual(0);
      expect(members.filter(({ main }) => main.rank === LEADER).length, what).toBe(1);
      // A member listed twice, or one whose own record points to another guild, makes this set
      // smaller than the list.
      const theirs = members.filter((one) => guildOf(one) === guild && one.main.bpId === id);
      expect(new Set(theirs).size, what).toBe(members.length);
    }
    for (const one of roles) {
      const { bpId, teamId } = one.main;
      // The ids that a player carries must agree with the lookups, and be empty where he has no
      // guild or team.
      expect([bpId, teamId], what).toEqual([guildOf(one)?.id ?? '', teamOf(one)?.id ?? '']);
      const mates = teamOf(one)?.members ?? [one];
      expect(mates.length, what).toBeLessThanOrEqual(most);
      // He stands in his own team exactly once. Without a team he counts as his only mate, and
      // undefined equals undefined.
      expect(mates.filter((mate) => mate === one && teamOf(mate) === teamOf(one)).length, what).toBe(1);
    }
  }

  const done = new Set<MsgId>();
  for (let n = 0; n < 8000; n++) {
    const one = pick(roles);
    if (away.has(one)) {
      // Two times in three he stays away; otherwise he returns and acts in the same turn.
      if (dice(3)) continue;
      away.get(one)!();
      away.delete(one);
    }
    if (dice(40) === 0 && away.size < 2) {
      away.set(one, leave(one));
      continue;
    }
    if (dice(10) === 0) world.step(dice(5) * 1000);
    if (dice(20) === 0) {
      // Handed out again and again, or requests that cost something would soon all be refused.
      for (const id of ['224001', '223001', '223002']) one.give(id);
      one.set(NET_ATT.attr_ZRMB, 3000);
      one.earn({ gold: 5000 });
    }
    const own = guildOf(one);
    // Half the time somebody of his own guild, if he has one; otherwise any player or bot. It may
    // be himself or one who is away.
    const other = pick(dice(2) && own ? own.members : [...roles, ...botsOf(world)]);
    // Nobody waits here until he may ask for a guild again.
    if (dice(6) === 0 && own && !guildOf(other)) own.applicants.add(other);
    const guild = { strValue: pick(allGuilds(one.session!)).id, intValue: dice(2) };
    // With only four names, a guild often asks for one that another has already.
    const [him, name] = [{ strValue: other.id }, pick(['甲会', '乙会', '同心盟', '丁'])];
    const mate = { strValue2: other.id, strValue: other.main.name, intValue: dice(2) };
    // Built anew each turn, because suitors and applicants change. Where there are none, an empty
    // id or list is sent.
    const [id, request] = pick<Ask>([
      [MsgId.C2S_551, { strValue: name, intValue: dice(2), intValue2: dice(60) }],
      [MsgId.C2S_14, { strValue: name, intValue: 1 }],
      ...[MsgId.C2S_552, MsgId.C2S_572, MsgId.C2S_583, MsgId.C2S_597].map((ask) => [ask, guild] as const),
      [MsgId.C2S_598, { strValue: [...(own?.suitors ?? [])][0]?.id ?? '', intValue: dice(2) }],
      [MsgId.C2S_558, { ...him, intValue: dice(6) }],
      ...[MsgId.C2S_560, MsgId.C2S_562, MsgId.C2S_573].map((ask) => [ask, him] as const),
      [MsgId.C2S_564, {}],
      [MsgId.C2S_565, {}],
      [MsgId.C2S_568, { id: dice(2), strs: [...(own?.applicants ?? [])].map((role) => role.id) }],
      [MsgId.C2S_111, { strValue: teamOf(other)?.id ?? other.id }],
      [MsgId.C2S_112, {}],
      [MsgId.C2S_119, {}],
      ...[MsgId.C2S_114, MsgId.C2S_117, MsgId.C2S_118, MsgId.C2S_120].map((ask) => [ask, mate] as const),
      [MsgId.C2S_121, { chrId: other.id, name: other.main.name, type: dice(3) }],
    ]);
    if (typeof answer(one, id, request) !== 'number') done.add(id);
    look(`${id} ${JSON.stringify(request)}`);
  }
  // Of the 22 kinds above, at least 21 must have succeeded once.
  expect(done.size).toBeGreaterThan(20);
});
