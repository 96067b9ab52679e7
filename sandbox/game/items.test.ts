/** A player who is only told of changes always knows what he has. */
import { beforeEach, expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemIndex } from '#src/data/const/items';
import { isBound } from '#src/items/tips/describe';
import { create } from '#src/net/message';
import { MsgId } from '#src/net/proto/MsgId';
import { ItemChangeResp, type ItemMsg } from '#src/net/proto/messages';
import type { Session } from '../game';
import { row } from '../tables';
import { Role, World } from '../world';
import { Drop } from '../world/Drop';
import { roomAt } from '../world/Role';
import { presence as begin, lookAtTheClock } from './events';
import { answer, buy } from './headless';
import { send } from './mail';
import { accept, presence as comeBack } from './tasks';

const { packge: BAG, storage: STORAGE, renhun: WORN } = ItemIndex;

let world: World;
let role: Role;
/** What the player has been told, by container and slot. */
let known: Map<string, Partial<ItemMsg>>;
const attributes = new Map<number, string>();

beforeEach(() => {
  world = new World();
  role = new Role('甲', 0, 1);
  const { items } = role;
  // Each item is copied, since the role changes its own objects in place; without copies `known`
  // would follow by itself and the tests would prove nothing.
  known = new Map([...items.in(BAG), ...items.worn()].map((item) => [at(item), { ...item }]));
  // What the role starts with is already in `known`, so the changes gathered so far are discarded
  // and not told a second time.
  role.items.takeChanges();
  const push = vi.fn((id: number, values: any) => {
    if (id === MsgId.S2C_307) hear(create(ItemChangeResp, values));
    if (id === MsgId.S2C_379)
      for (const { intValue, strValue } of values.list) attributes.set(intValue, strValue);
  });
  // Has to be set before the role enters the world, so that what is pushed on entering is heard
  // too.
  role.session = { role, send: vi.fn(), push } as unknown as Session;
  world.enter(role, '1001', { x: 50, y: 50 });
});

const at = ({ currentIndexX: x, currentIndexY: y }: ItemMsg) => `${x} ${y}`;

function hear({ deleteList, addList, updateList }: ItemChangeResp): void {
  // Being told to delete something he never knew of is a failure in itself.
  for (const { intValue, intValue2 } of deleteList)
    expect(known.delete(`${intValue} ${intValue2}`)).toBe(true);
  for (const item of addList) known.set(at(item), item);
  // All destinations are collected beforehand for the sake of swaps. If A goes from slot 0 to 1
  // and B from 1 to 0, A is written to 1 first; clearing B's old slot 1 afterwards would lose A.
  const targets = updateList.map(({ indexX, indexY }) => `${indexX} ${indexY}`);
  for (const { indexX, indexY, ...item } of updateList) {
    // Without `indexX` the item has stayed in its place and only its values are replaced.
    if (indexX === undefined) known.set(at(item as ItemMsg), item);
    else {
      if (!targets.includes(at(item as ItemMsg))) known.delete(at(item as ItemMsg));
      // In an update the current index is still the old place and `indexX` and `indexY` are the
      // new one. They are swapped in here so that `at` gives the new key.
      const moved = { ...item, currentIndexX: indexX, currentIndexY: indexY! };
      known.set(at(moved as ItemMsg), moved);
    }
  }
}

/**
 * Reads `role` at the time of the call; the auction test relies on this when it puts another
 * player in its place.
 */
const ask = (id: MsgId, request?: object) => answer(role, id, request);
const slot = ({ currentIndexX: intValue, currentIndexY: intValue2, realId: strValue }: ItemMsg) => ({
  intValue,
  intValue2,
  strValue,
});
const first = (id: string, container: number = BAG) =>
  role.items.in(container).find((item) => item.id === id)!;

test('whatever happens to his things, he knows of each where it is and how many there are', () => {
  role.set(NET_ATT.net_level, 100);
  const ids = ['210001', '243001', '261001', 'E2001', 'E3021', 'E4061', '310001', '221501'];
  // Successful requests by the number of the act. An answer that is a number is a refusal and is
  // not counted.
  const done = new Map<string, number>();
  for (let i = 0; i < 3000; i++) {
    const container = world.pick([BAG, BAG, STORAGE, WORN]);
    const items = role.items.in(container);
    const item = items.length ? world.pick(items) : null;
    const count = 1 + world.random(3);
    const acts: readonly (() => unknown)[] = [
      () => ask(MsgId.C2S_306, { ...slot(item!), intValue3: count, strValue: '' }),
      () => ask(MsgId.C2S_303, slot(item!)),
      () => ask(MsgId.C2S_304, slot(item!)),
      () => ask(MsgId.C2S_311, { ...slot(item!), intValue3: count }),
      () => ask(MsgId.C2S_312, { ...item, indexX: world.pick([BAG, STORAGE]), indexY: world.random(60) - 1 }),
      () => ask(MsgId.C2S_313, { ...slot(item!), intValue3: count }),
      () => ask(MsgId.C2S_314, { intValue: container }),
    ];
    // One more value than there are acts: the extra one, like an empty container, leads to a gift,
    // so the role does not run out of things.
    const act = world.random(acts.length + 1);
    if (!item || act === acts.length) {
      // At least four places must be free, while at most three pieces are given, so the gift fits
      // even if nothing stacks.
      const room = role.items.in(BAG).length < role.sizeOf(BAG) - 3;
      if (room) role.give(world.pick(ids), count);
    } else if (typeof acts[act]!() !== 'number') done.set(String(act), (done.get(String(act)) ?? 0) + 1);

    const real = [BAG, STORAGE].flatMap((one) => role.items.in(one)).concat(role.items.worn());
    const spell = (one: Partial<ItemMsg>) => `${at(one as ItemMsg)} ${one.realId} ${one.id} ${one.count}`;
    // Compared after every single step, so a failure points to the act that caused it. Both sides
    // are sorted because the order of telling does not matter.
    expect([...known.values()].map(spell).sort()).toEqual(real.map(spell).sort());
  }
  // Guards against a run in which nearly everything was refused. The minimum covers only acts that
  // succeeded at least once, so the next line has to ask for all seven.
  expect(Math.min(...done.values())).toBeGreaterThan(5);
  expect(done.size).toBe(7);
});

test('a stack that is split and laid together again is no gain', () => {
  role.give('243001', 5);
  const stack = first('243001');
  const said = () => vi.mocked(role.session!.push).mock.lastCall?.[1];
  ask(MsgId.C2S_311, { ...slot(stack), intValue3: 2 });
  // The new part lies behind the stack it came from, hence the last one with this id.
  const part = role.items.in(BAG).findLast(({ id }) => id === '243001')!;
  expect([stack.count, part.count, said()]).toMatchObject([3, 2, { source: 5 }]);
  // Moving the part onto the slot of the stack joins them: 3 and 2 make 5 again, and the part's
  // own slot is empty.
  ask(MsgId.C2S_312, { ...part, indexX: BAG, indexY: stack.currentIndexY });
  expect([stack.count, role.items.at(BAG, part.currentIndexY), said()]).toMatchObject([
    5,
    undefined,
    { source: 5 },
  ]);
});

test('wearing something makes stronger; what is too good, gone or another one by now is refused', () => {
  role.set(NET_ATT.net_level, 10);
  // Brings the attributes up to date with level 10 before the attack is noted, so that the 60
  // further down comes from the change of weapon alone.
  role.strengthen();
  role.give('E2001');
  role.give('E4001');
  const sword = first('E2001');
  const attack = role.get(NET_ATT.maxPAttack);
  expect(ask(MsgId.C2S_303, slot(first('E4001')))).toBe(-1);
  expect(ask(MsgId.C2S_303, slot(sword))).toBeNull();
  expect([role.worn(0), role.items.count('E1001')]).toEqual(['E2001', 1]);
  expect(role.get(NET_ATT.maxPAttack)).toBe(attack + 60);
  // The unique id is that of the sword, but the slot is another one, so the request no longer fits
  // what lies there.
  expect(ask(MsgId.C2S_303, { ...slot(sword), intValue: BAG, intValue2: 3 })).toBe(141);
  role.give('210001');
  expect(ask(MsgId.C2S_303, slot(first('210001')))).toBe(157);
});

test('chests, pills and coupons', () => {
  role.give('310004', 2);
  role.give('310003');
  // With no gold at all, the price of the chest can come only from the bound gold.
  role.set(NET_ATT.attr_gold, 0);
  role.set(NET_ATT.attr_bind_gold, 60);
  const use = (id: string, choice = '') =>
    ask(MsgId.C2S_306, { ...slot(first(id)), intValue3: 1, strValue: choice });
  // The first chest takes 50 of the 60 bound gold. The 10 left do not pay for a second, which is
  // refused and must still be in the bag.
  expect([use('310004'), role.items.count('243004'), role.get(NET_ATT.attr_bind_gold)]).toEqual([
    null,
    10,
    10,
  ]);
  expect([use('310004'), role.items.count('310004')]).toEqual([6, 1]);
  // No choice and a choice beyond the end are both refused without using up the chest. Choices
  // count from 0, so '1' is the second item, E3031.
  expect([use('310003'), use('310003', '7'), use('310003', '1')]).toEqual([1, 1, null]);
  expect(role.items.count('E3031')).toBe(1);
  role.give('221501');
  use('221501');
  expect(role.main.lv).toBeGreaterThan(5);
});

test('hours in which he fights on without his player: for those who pay, and from cards', () => {
  const hours = () => role.get(NET_ATT.guajiTime) / 3_600_000;
  role.set(NET_ATT.net_level, 70);
  role.give('322301', 3);
  const use = (count: number) => ask(MsgId.C2S_306, { ...slot(first('322301')), intValue3: count });
  expect([use(1), hours()]).toEqual([null, 8]);

  // Who has used a card today has not had what the privilege brings today.
  role.set(NET_ATT.attr_gold, 0);
  buy(role, 2214);
  expect([role.get(NET_ATT.guijiday), role.get(NET_ATT.attr_gold)]).toEqual([30, 3000]);
  ask(MsgId.C2S_296);
  // The privilege brings its 8 hours once a day: the second request is refused.
  expect([hours(), ask(MsgId.C2S_296)]).toEqual([16, 1]);

  expect([use(1), hours()]).toEqual([null, 24]);
  // At 24 hours another card is refused and is not used up: of three, two are gone and one is
  // left.
  expect([use(1), role.items.count('322301')]).toEqual([146, 1]);
});

test('who sponsors gets more for what he sells, and has diamonds waiting each day', () => {
  // Gives a fresh piece each time, so both sales are of the same thing and only the privileges can
  // change the price.
  const sell = () => {
    role.give('E4001');
    return ask(MsgId.C2S_681, { list: [slot(first('E4001'))] }).index;
  };
  const price = sell();
  buy(role, 2218);
  // As a king, and by VIP 8, which comes with it.
  expect(sell()).toBe(Math.floor(1.9 * price));
  const wages = ask(MsgId.C2S_404).list.filter(({ title }: { title: string }) => title === 'wages');
  expect(
    wages.map(({ id }: { id: string }) => ask(MsgId.C2S_405, { strValue: id }).resList[1].intValue2),
  ).toEqual([80]);
});

test('what lies on the ground goes to whom it belongs, as long as he has room', () => {
  const drop = new Drop(role.map, role, '243001', 5, role.id);
  const other = new Drop(role.map, role, '243001', 5, 'somebody');
  // The answer lists what was left lying: the drop that belongs to somebody else.
  expect(ask(MsgId.C2S_315, { list: [drop.id, other.id] })).toEqual({ list: [other.id] });
  expect(role.items.count('243001')).toBe(5);
  // Fills every free place, as each E1001 takes one of its own.
  role.give('E1001', role.sizeOf(BAG) - role.items.in(BAG).length);
  // When not a single drop could be taken, the answer is a refusal and not a list.
  expect(ask(MsgId.C2S_315, { list: [new Drop(role.map, role, 'E1001', 1, role.id).id] })).toBe(140);
});

test('what the shop sells does not lie beyond the last place', () => {
  role.give('243003');
  role.give('E1001', role.sizeOf(BAG) - role.items.in(BAG).length);
  // A bound one does not go onto the other stack.
  expect(ask(MsgId.C2S_319, { strValue: 'S1_243003', intValue: 1 })).toBe(140);
  role.items.setCount(first('E1001'), 0);
  // Only one place was freed, yet both purchases succeed: the second joins the bound stack that
  // the first one began. A refusal would be a number and would not match an object.
  for (let i = 0; i < 2; i++)
    expect(ask(MsgId.C2S_319, { strValue: 'S1_243003', intValue: 1 })).toMatchObject({});
  expect(role.items.in(BAG)).toHaveLength(role.sizeOf(BAG));
});

test.each([
  // Its other cells come with the levels.
  ['220802', BAG, 144 - roomAt(80)],
  ['220803', STORAGE, 240],
])('charm %s opens all cells of container %i that do not come with the levels', (id, container, most) => {
  expect(role.main.lv).toBe(1);
  const before = role.sizeOf(container);
  role.give(id, 50);
  const open = () => ask(MsgId.C2S_302, slot(first(id)));
  expect([open(), role.sizeOf(container)]).toEqual([null, before + 5]);
  // Uses charms until one is refused; the loop needs no body.
  while (open() === null);
  expect([open(), role.sizeOf(container)]).toEqual([155, most]);
  // The last charm may open fewer than five cells, so the number used is rounded up: 91 cells
  // would take 19. The refused one is not used up.
  expect(role.items.count(id)).toBe(50 - Math.ceil((most - before) / 5));
  const bag = role.sizeOf(BAG);
  role.earn({ exp: 1e9 });
  // Cells that come with the levels are still added after the charms have opened all of theirs, so
  // the two are counted apart.
  expect([role.main.lv > 80, role.sizeOf(BAG) - bag]).toEqual([true, roomAt(80)]);
});

test('what is promised comes bound, as its tooltip says; what is found is free, and is kept longest', () => {
  const stacks = () =>
    role.items.in(BAG).flatMap(({ id, count, isBinded }) => (id === '243003' ? [[count, isBinded]] : []));
  const promised = [['243003', 5]] as const;
  role.earn(promised);
  expect(isBound({ id: promised[0][0] })).toBe(true);
  const drop = new Drop(role.map, role, '243003', 5, role.id);
  expect(ask(MsgId.C2S_315, { list: [drop.id] })).toEqual({ list: [] });
  expect(stacks()).toEqual([
    [5, 1],
    [5, 0],
  ]);
  // Bound ones go first: 5 bound and 1 free are taken, which leaves 4 free.
  role.take('243003', 6);
  expect(stacks()).toEqual([[4, 0]]);
});

test('what was thrown away is still the same thing when it is picked up', () => {
  role.give('E1001', 1, { lastTime: '99', monsterNameString: '石傀' });
  expect(ask(MsgId.C2S_313, { ...slot(first('E1001')), intValue3: 1 })).toBeNull();
  const drop = [...role.map.actors.values()].find(
    (actor) => actor instanceof Drop && actor.itemId === 'E1001',
  )!;
  expect(ask(MsgId.C2S_315, { list: [drop.id] })).toEqual({ list: [] });
  expect(first('E1001')).toMatchObject({ lastTime: '99', monsterNameString: '石傀' });
});

test('things are made, improved, taken apart and sold, and each pays for it', () => {
  role.give('E1021', 2);
  role.give('243001', 20);
  const money = () => role.get(NET_ATT.attr_bind_money) + role.get(NET_ATT.attr_money);
  const before = money();
  expect(ask(MsgId.C2S_317, { targetId: 'E2021', count: 1 })).toEqual({ intValue: 0 });
  expect(ask(MsgId.C2S_317, { targetId: 'E2021', count: 1 })).toBe(-1);
  // Both E1021 went into one E2021 for 2000 of money. The refused second attempt cost nothing, or
  // the difference would be larger.
  expect([role.items.count('E1021'), role.items.count('E2021'), before - money()]).toEqual([0, 1, 2000]);

  role.give('243004', 9);
  // The piece is improved while it is worn and stays in its place.
  expect(ask(MsgId.C2S_325, { targetId: 'E2011' })).toEqual({ intValue: 1 });
  expect(role.worn(1)).toBe('E2011');

  // A full bag has room again once something is taken apart.
  role.earn(row('DecomposeData', 'E2021')!.item!);
  role.give('E1001', role.sizeOf(BAG) - role.items.in(BAG).length);
  expect(ask(MsgId.C2S_683, { strValue: 'E2021', intValue: 1 })).toBeNull();
  const list = [first('E1001'), first('210001')].map(slot);
  const earned = money();
  expect(ask(MsgId.C2S_681, { list })).toEqual({ index: 120, index2: 0, index3: 0, items: [] });
  expect(money() - earned).toBe(120);
  // The same list again names things already sold, so their slots no longer match.
  expect(ask(MsgId.C2S_681, { list })).toBe(141);
});

test('an auction hands over what was paid for, and gives back what was not', () => {
  const other = new Role('乙', 1, 0);
  other.session = { role: other, send: vi.fn(), push: vi.fn() } as unknown as Session;
  world.enter(other, '1001', { x: 50, y: 50 });
  // Lets another player ask by replacing the shared `role` for one request, then puts the first
  // one back for the helpers that read it.
  const as = (who: Role, id: MsgId, request: object): any => {
    const mine = role;
    role = who;
    const answer = ask(id, request);
    role = mine;
    return answer;
  };
  const up = (item: ItemMsg, buyNew: number) => {
    const where = { itemUid: item.realId, itemX: BAG, itemY: item.currentIndexY };
    return as(role, MsgId.C2S_254, { ...where, count: 1, currencyType: 1, buyNew, jpprice: 10_000 });
  };
  const money = (who: Role) => who.get(NET_ATT.attr_money);
  for (const one of [role, other]) {
    one.main.lv = 20;
    one.set(NET_ATT.attr_money, 100_000);
  }
  role.give('E9001', 3);
  const lot = up(first('E9001'), 50_000).list[0].id;
  // A seller may not bid for his own lot.
  expect(as(role, MsgId.C2S_256, { strValue: lot, intValue: 10_000 })).toBe(1);
  expect(as(other, MsgId.C2S_256, { strValue: lot, intValue: 20_000 })).toMatchObject({ intValue: 20_000 });
  // Its seller sees the bid, and why he cannot take it back any more.
  const told = vi.mocked(role.session!.push).mock.lastCall as unknown as [number, { list: object[] }];
  expect([told[0], told[1].list[0]]).toEqual([
    252,
    expect.objectContaining({ jingpaijia: 20_000, jingpaitype: 3 }),
  ]);
  // The bid is taken from the bidder at once, 100,000 less 20,000, and a lot with a bid can no
  // longer be withdrawn.
  expect([money(other), as(role, MsgId.C2S_255, { strValue: lot })]).toEqual([80_000, 154]);
  expect(as(other, MsgId.C2S_253, { strValue: lot, intValue: 50_000 })).toBeNull();
  // The buyer gets his own bid of 20,000 back and pays 50,000, so 80,000 becomes 50,000. The
  // seller receives the full price.
  expect([money(other), money(role), other.items.count('E9001')]).toEqual([50_000, 150_000, 1]);
  expect(as(other, MsgId.C2S_253, { strValue: lot, intValue: 50_000 })).toBe(151);

  // The bot takes a bargain at once; for what is too dear it only bids.
  up(first('E9001'), 20_000);
  up(first('E9001'), 2_000_000_000);
  for (let i = 0; i < 700; i++) world.step(100);
  // The lot for 20,000 was sold, which makes 170,000. The third piece is still on offer and
  // therefore not in the bag.
  expect([money(role), role.items.count('E9001')]).toEqual([170_000, 0]);
  const [left] = as(role, MsgId.C2S_252, {}).list;
  expect(as(role, MsgId.C2S_251, { typeList: ['E0'] }).list).toContainEqual(left);
  world.now += 3 * 3_600_000;
  // Once the time of the lot is over it goes to the bidder, and the 10,000 that was bid reaches
  // the seller.
  expect([as(role, MsgId.C2S_252, {}).list, money(role)]).toEqual([[], 180_000]);
});

test('what a task needs and was lost comes back once, as soon as there is room', () => {
  accept(role, 'TB008');
  const [, thing] = row('TaskData', 'TB008')!.finishConditionPars!;
  // Shrinks the bag to exactly what it holds, so the lost thing finds no room at first.
  role.main.packExpand = role.items.in(BAG).length - role.sizeOf(BAG);
  for (let logins = 0; logins < 2; logins++) for (const come of [begin, comeBack]) come(role, true);
  lookAtTheClock();
  expect(role.items.count(thing!)).toBe(0);
  role.main.packExpand += 5;
  lookAtTheClock();
  comeBack(role, true);
  // Two logins and a further `comeBack` have asked for the thing, but it may be handed over only
  // once and within the size of the bag.
  expect([role.items.count(thing!), role.items.in(BAG).length <= role.sizeOf(BAG)]).toEqual([1, true]);
  // Whoever lays it aside has it still.
  role.items.move(role.items.in(BAG).find(({ id }) => id === thing)!, STORAGE);
  // The storage counts as having it, so nothing new is put into the bag.
  comeBack(role, true);
  expect(role.items.count(thing!)).toBe(0);
  begin(role, false);
});

test('game masters get only what there is', () => {
  role.main.gm = 1;
  // Hides the outer `ask`, because this request consists of a single text.
  const ask = (strValue: string) => answer(role, MsgId.C2S_12, { strValue });
  // An empty id and the mere beginning of one are refused; only a whole id counts.
  expect([ask('item;E1001'), ask('item;'), ask('item;E1')]).toEqual([null, 1, 1]);
});

test('of all letters those are taken that find room in the bag', () => {
  role.give('E1001', role.sizeOf(BAG) - role.items.in(BAG).length);
  const money = role.get(NET_ATT.attr_money);
  send(role, 'notice', [], { money: 50 });
  send(role, 'notice', [], { items: [['E1001', 1]] });
  // The refusal tells of the letter that did not fit, although the money of the other was taken,
  // as the next line shows.
  expect(ask(MsgId.C2S_401)).toBe(140);
  expect(role.get(NET_ATT.attr_money)).toBe(money + 50);
  const { list } = ask(MsgId.C2S_404);
  // Newest first: the letter with the item still has its attachment, the one with the money has
  // none.
  expect(list.slice(0, 2)).toMatchObject([{ isHaveAttach: 1 }, { isHaveAttach: 0 }]);
});
