/** Whoever leaves, and wherever nobody is: the hours of the world go on, in a world that is moved by hand. */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { ItemIndex } from '#src/data/const/items';
import { MsgId } from '#src/net/proto/MsgId';
import { OPENED } from '../clock';
import { vaultMap } from '../towers';
import type { Role, World } from '../world';
import { battlefields } from '../world/battlefields';
import { hurt } from '../world/blows';
import { Guild, LEADER } from '../world/Guild';
import { Monster } from '../world/Monster';
import { Soldier } from '../world/Soldier';
import { hold } from './battles';
import { answer, begin, leave, live } from './headless';
import { travel } from './maps';

/**
 * Each test starts in a fresh world whose role leads a guild, and time passes there only as far as
 * the test moves it. `ask` sends a request by its message number and hands back the answer, `pass`
 * lets seconds go by, and `hold` opens an event for a given length. `leave` takes the role away
 * and returns the function that brings him back, so what happens in between happens without him.
 * The assertions then compare what he finds with what absence should or should not have changed.
 */
const MINUTE = 60_000;

/** By our clock nothing is open then. */
const QUIET = new Date(2027, 0, 1, 12, 9);
// Timers stay real, since `Date` alone is faked. This runs while the module loads, before any
// world is made.
vi.useFakeTimers({ toFake: ['Date'], now: QUIET });
afterAll(() => vi.useRealTimers());

let world: World;
let role: Role;
let told: Map<number, any>;
// The clock goes back first, so that `begin` does not start at an hour to which an earlier test
// has moved it. The guild is there because some events are won by guilds.
beforeEach(() => {
  vi.setSystemTime(QUIET);
  ({ world, role, told } = begin());
  new Guild('g1', '同心盟').join(role, LEADER);
});

const ask = (id: MsgId, request?: object) => answer(role, id, request);
const go = (mapId: string) => ask(MsgId.C2S_190, { strValue: mapId });
const pass = (seconds: number) => live(role, seconds);
const fell = (boss: Monster) => hurt(boss, boss.hp, role);
/**
 * Reads the map anew at each call and leaves out the dead, so two counts can be compared across
 * time.
 */
const monsters = (mapId: string) =>
  [...world.map(mapId)!.actors.values()].filter(
    (one): one is Monster => one instanceof Monster && !one.isDead,
  );

test("the lord of the guilds' ground is back at his next hour, though nobody was there when the last one ended", () => {
  // A function and not a value: the lair is looked up again after the second `hold`, whatever has
  // become of the first one.
  const lord = () => world.map('6251')!.lairs.find(({ row }) => row.mainType === 10_029)!;
  hold(world, 'hd_jindi', MINUTE);
  go('6251');
  pass(1);
  fell(lord().boss);
  go('1001');
  pass(120);
  hold(world, 'hd_jindi', MINUTE);
  go('6251');
  pass(2);
  expect(lord().isAwake).toBe(true);
});

test('the ox stands there for whoever comes first, and stays for his five minutes', () => {
  const { lairs } = world.map('6041')!;
  pass(400);
  go('6041');
  pass(2);
  // A precision of -4 allows 5000 ms either way. Five minutes less the two seconds just passed are
  // 298,000; had the time run during the 400 seconds before he came, nothing near that would be
  // left.
  expect([lairs[0]!.isAwake, ask(MsgId.C2S_1840).time]).toEqual([true, expect.closeTo(298_000, -4)]);
});

test('the ox waits for who has lost his line as long as any other boss', () => {
  go('6041');
  pass(2);
  const { boss } = role.map.lairs[0]!;
  hurt(boss, 1000, role);
  const comeBack = leave(role);
  // After 28 seconds away his harm still counts; after 40 the lair is expected to be asleep.
  pass(28);
  comeBack();
  expect([boss.isDead, boss.harm.some(([by]) => by === role)]).toEqual([false, true]);
  leave(role);
  pass(40);
  expect(role.map.lairs[0]!.isAwake).toBe(false);
  comeBack();
});

test('a cart that is still under way when its event ends costs nothing of the next one', () => {
  hold(world, 'hd_kfyb3', 2 * MINUTE);
  world.enter(role, '6210');
  const take = () => ask(MsgId.C2S_2513, { strValue: '6210003' });
  for (const cart of [1, 2]) {
    expect([cart, take()]).toEqual([cart, null]);
    const there = monsters('6210').find(({ maxHp }) => maxHp === 100)!;
    // The first cart alone is struck down. The second stays whole, so it is the one under way when
    // the two minutes run out during the 130 seconds below.
    for (let i = 0; cart === 1 && i < 100; i++) hurt(there, 999, role);
  }
  world.enter(role, '1001');
  pass(130);
  hold(world, 'hd_kfyb3', 8 * MINUTE);
  pass(200);
  expect(ask(MsgId.C2S_2511)).toEqual({ intValue: 0, intValue2: 2, intValue3: 0 });
});

test('nobody wins the city by taking it and logging out', () => {
  hold(world, 'hd006', 8 * MINUTE);
  go('6022');
  pass(61);
  Object.assign(role, { x: 30, y: 24 });
  pass(1);
  expect(ask(MsgId.C2S_890).bangPaiName).toBe('同心盟');
  const comeBack = leave(role);
  // One text of all positions: if a single actor moves, it differs. That shows the map goes on
  // with nobody there.
  const places = () => [...world.map('6022')!.actors.values()].map(({ x, y }) => `${x},${y}`).join();
  const before = places();
  pass(60);
  expect(places()).not.toBe(before);
  comeBack();
});

test('a title of the tower waits for who loses his line on its top, but not for who logs out', () => {
  hold(world, 'hd020', 8 * MINUTE);
  go('6071');
  pass(61);
  world.enter(role, '6076');
  const soldiers = () =>
    [...role.map.actors.values()].filter((one) => one instanceof Soldier && !one.isDead) as Soldier[];
  const holders = () =>
    ask(MsgId.C2S_1553).titleList.map(({ strValue2 }: { strValue2: string }) => strValue2);
  // Each round strikes a soldier who holds a title, or else the first living one, and gives the
  // tower a second to pass titles on. After 100 rounds it gives up, and the assertion below fails.
  for (let i = 0; i < 100 && !holders().includes(role.id); i++) {
    const foe = soldiers().find(({ id }) => holders().includes(id)) ?? soldiers()[0];
    if (foe) hurt(foe, foe.hp, role);
    pass(1);
  }
  expect(holders()).toContain(role.id);
  const comeBack = leave(role);
  // Twenty seconds count as a lost line, the sixty further down as logging out.
  pass(20);
  comeBack();
  expect(holders()).toContain(role.id);
  leave(role);
  pass(60);
  comeBack();
  expect(holders()).not.toContain(role.id);
});

// Spreading the map gives pairs of event id and battlefield, so a newly registered battlefield is
// tested without a change here.
test.each([...battlefields])('who logs out in %s is at home when it begins anew', (id, { mapId, floors }) => {
  hold(world, id, 2 * MINUTE);
  for (const floor of [mapId, ...(floors ?? [])]) {
    // Every round goes by way of 1001, which makes that the place to which he is expected to
    // return, and not the floor before.
    world.enter(role, '1001');
    world.enter(role, floor);
    const comeBack = leave(role);
    hold(world, id, 2 * MINUTE);
    comeBack();
    expect(role.map.id).toBe('1001');
  }
});

test('who logs out where the beast of the new year lives is at home when it comes back', () => {
  vi.setSystemTime(OPENED);
  travel(role, '6501');
  pass(1);
  const comeBack = leave(role);
  vi.setSystemTime(OPENED + 9 * MINUTE);
  pass(1);
  vi.setSystemTime(OPENED + 12 * MINUTE);
  comeBack();
  expect(role.map.id).toBe('1001');
});

test('the waves wait for somebody, and come one after the other', () => {
  go('6261');
  pass(1);
  expect(monsters('6261')).toHaveLength(6);
  const comeBack = leave(role);
  // Ten minutes without him must neither add monsters nor take any away: six before, six after.
  pass(600);
  comeBack();
  pass(1);
  expect(monsters('6261')).toHaveLength(6);
});

test.each(['2102', '6251'])('a boss is whole again when nobody has been there for a while: %s', (id) => {
  // 2102 names a boss who lives on map 1003; the other value is itself the map.
  world.enter(role, id === '2102' ? '1003' : id);
  const { boss } = role.map.lairs[0]!;
  Object.assign(role, { x: boss.x, y: boss.y });
  hurt(boss, boss.maxHp / 2, role);
  const comeBack = leave(role);
  pass(8);
  // Eight seconds are too short to lose the boss. After 38 in all, his hp is full and the list of
  // harm empty.
  expect(boss.owner).toBe(role);
  pass(30);
  expect([boss.hp, boss.harm.length]).toEqual([boss.maxHp, 0]);
  comeBack();
});

test('who loses his line between immortals and demons keeps his points and his side, until the battle is over', () => {
  go('6281');
  const [x, y] = role.map.row.hangupPoints![0]!;
  Object.assign(role, { x, y });
  pass(2);
  const foe = [...role.map.actors.values()].find((one) => one !== role) as Role;
  hurt(foe, foe.hp, role);
  pass(1);
  // `told` has one entry for each message number, so this reads the score he was sent and not one
  // asked from the battle.
  const points = () => told.get(MsgId.S2C_1454).intValue2;
  expect(points()).toBe(10);
  const before = role.camp;
  expect(before).toBeGreaterThan(0);
  const comeBack = leave(role);
  pass(8);
  comeBack();
  expect(role.camp).toBe(before);
  pass(1);
  expect(points()).toBe(10);
  leave(role);
  // Waits for the battle to end, at most 260 seconds, and stops as soon as his side is taken from
  // him.
  for (let i = 0; i < 260 && role.camp; i++) pass(1);
  expect(role.camp).toBe(0);
});

test('kings of the expedition go with it', () => {
  hold(world, 'hd_kfboss', 3 * MINUTE);
  world.enter(role, '6210');
  pass(125);
  const kings = () => ask(MsgId.C2S_1554).BigBossCount;
  expect(kings()).toBe(1);
  world.enter(role, '1001');
  // 125 and 120 seconds exceed the three minutes, so the first expedition is over before the next
  // is held.
  pass(120);
  hold(world, 'hd_kfboss', 3 * MINUTE);
  world.enter(role, '6210');
  pass(1);
  expect(kings()).toBe(0);
});

test('the guards of the vault stay for who has lost his line, and leave when his time is up', () => {
  role.earn({ gold: 1000 });
  expect(ask(MsgId.C2S_1044, { intValue: 1, strValue: vaultMap(1) })).toBeNull();
  const count = () => monsters(vaultMap(1)).length;
  const guards = count();
  const comeBack = leave(role);
  pass(8);
  // `guards > 0` keeps the comparison from passing with two empty counts.
  expect([guards > 0, count()]).toEqual([true, guards]);
  pass(300);
  comeBack();
  expect([count(), role.map.id]).toEqual([0, '1001']);
});

test('what is offered is sold wherever its owner goes', () => {
  role.give('243004', 99);
  const item = role.items.in(ItemIndex.packge).findLast(({ id, isBinded }) => id === '243004' && !isBinded)!;
  const price = { currencyType: 1, buyNew: 10_000, jpprice: 10_000 };
  const offer = {
    itemUid: item.realId,
    itemX: item.currentIndexX,
    itemY: item.currentIndexY,
    count: item.count,
    ...price,
  };
  expect(ask(MsgId.C2S_254, offer)).toMatchObject({ list: [expect.anything()] });
  world.enter(role, '6051');
  // He is on another map while the minute passes, so the sale cannot depend on where he stands.
  pass(61);
  expect(ask(MsgId.C2S_252).list).toEqual([]);
});
