/** The expedition with its carts, the secret realm and the tower, in a world that is moved by hand. */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { MsgId } from '#src/net/proto/MsgId';
import { OPENED } from '../clock';
import { Role, type World } from '../world';
import { Bot } from '../world/Bot';
import { hurt } from '../world/blows';
import { Collectable } from '../world/Collectable';
import { Drop } from '../world/Drop';
import { Guild, LEADER } from '../world/Guild';
import { Hunter } from '../world/Hunter';
import { Monster } from '../world/Monster';
import { Soldier } from '../world/Soldier';
import { mayStrike } from './attackMode';
import { conclude, hold } from './battles';
import { openFor } from './events';
import { answer, begin, live } from './headless';

const MINUTE = 60_000;

/** By our clock nothing is open then. */
const QUIET = new Date(2027, 0, 1, 12, 9);
// Only `Date` is faked, so real timers still run; a test sets the hour itself and lets the world
// live on with `pass`.
vi.useFakeTimers({ toFake: ['Date'], now: QUIET });
afterAll(() => vi.useRealTimers());

let world: World;
let role: Role;
let told: Map<number, any>;
// A fresh world and an empty `told` for each test, so a notice found there was sent during that
// test. The clock goes back too, since some tests move it.
beforeEach(() => {
  vi.setSystemTime(QUIET);
  ({ world, role, told } = begin());
  new Guild('g1', '同心盟').join(role, LEADER);
});

/**
 * Gives the reply, or the bare number of the refusal, such as 417; null means that it went well
 * with nothing to report.
 */
const ask = (id: MsgId, request?: object) => answer(role, id, request);
const pass = (seconds: number) => live(role, seconds);
const go = (mapId: string) => ask(MsgId.C2S_190, { strValue: mapId });
/**
 * Copies the actors into an array first, because removing them changes the map that is being
 * walked through.
 */
const sendAway = (kind: typeof Bot | typeof Soldier) => {
  for (const actor of [...role.map.actors.values()]) if (actor instanceof kind) role.map.remove(actor);
};
const statesOf = (list: { strValue2: string }[]) => list.map(({ strValue2 }) => strValue2);
/**
 * Takes all the hp that a boss has left in one blow and names the role as the striker. Ids without
 * a lair on the role's present map are passed over in silence.
 */
const fell = (ids: readonly string[]) => {
  for (const { row, boss } of role.map.lairs) if (ids.includes(row.id)) hurt(boss, boss.hp, role);
};

// Before the battle is held, the four states are the wait in milliseconds, 60000; once it is on
// they are -1. The last king has a countdown of his own, six digits beginning with 1, which has
// run out 120 seconds later. Killing the five others then leaves `bossCount` 0 and `BigBossCount`
// 1.
test('the last king of the expedition waits for all others', () => {
  world.enter(role, '6210');
  pass(1);
  expect(ask(MsgId.C2S_1554).bossCount).toBe(0);
  expect(statesOf(ask(MsgId.C2S_1554).monsters)).toEqual(Array(4).fill(`${MINUTE}`));
  hold(world, 'hd_kfboss', 8 * MINUTE);
  pass(1);
  sendAway(Bot);
  expect(statesOf(ask(MsgId.C2S_1554).monsters)).toEqual(['-1', '-1', '-1', '-1']);
  expect(statesOf(ask(MsgId.C2S_1554).timeMonsters)).toEqual([expect.stringMatching(/^1\d{5}$/), '0']);
  pass(120);
  expect(told.get(MsgId.S2C_1554).BigBossCount).toBe(1);
  fell(['B621301', 'B621302', 'B621303', 'B621304', 'B621305']);
  pass(2);
  expect(ask(MsgId.C2S_1554)).toMatchObject({ bossCount: 0, BigBossCount: 1 });
});

test('whatever attack mode somebody chooses on the expedition, he may strike those of other servers', () => {
  hold(world, 'hd_kfboss', 8 * MINUTE);
  world.enter(role, '6210');
  pass(1);
  const rivals = [...role.map.actors.values()].filter((actor) => actor instanceof Hunter);
  // The filter really sets each mode on the role before asking. Without the check of the length,
  // `every` would be true for an empty list and the test would pass with no rivals there.
  const modes = role.map.row.pkmodes!.filter((mode) => {
    role.main.pkMode = mode;
    return rivals.length > 0 && rivals.every((rival) => mayStrike(role, rival));
  });
  expect(modes).toEqual(role.map.row.pkmodes);
});

test('after the expedition nobody is there, and lists say when it begins again', () => {
  world.enter(role, '6210');
  hold(world, 'hd_kfboss', 8 * MINUTE);
  pass(1);
  // Ends the battle at once instead of living through its eight minutes; the next `pass` lets the
  // map notice it.
  conclude(world, 'hd_kfboss');
  pass(1);
  expect(told.get(MsgId.S2C_103)).toEqual({ id: 48 });
  expect(statesOf(ask(MsgId.C2S_1554).monsters)).toEqual(Array(4).fill(`${MINUTE}`));
});

test('what falls at the end of the waves lies there until the next ones come', () => {
  world.enter(role, '6261');
  const there = (kind: typeof Drop | typeof Monster) =>
    [...role.map.actors.values()].filter((one) => one instanceof kind);
  // Hp is filled up before each second so that the role outlives 235 seconds of waves.
  for (let second = 0; second < 235; second++) {
    role.hp = role.maxHp;
    pass(1);
  }
  // The blow is far beyond what a monster has, so those still standing die now and leave their
  // drops together.
  for (const one of there(Monster)) hurt(one as Monster, 1e9, role);
  const fallen = there(Drop).length;
  // Needed for the comparison below, which would also hold for 0 and 0.
  expect(fallen).toBeGreaterThan(0);
  pass(20);
  expect(there(Drop).length).toBe(fallen);
  pass(20);
  expect(there(Drop)).toEqual([]);
});

test("who still fights the lord of the guilds' ground at the end of his hour is told that he is gone", () => {
  world.enter(role, '6251');
  pass(1);
  // Shows that the notice comes from the end of the battle and was not there from the start.
  expect(told.get(MsgId.S2C_103)?.id).not.toBe(41);
  hold(world, 'hd_jindi', 8 * MINUTE);
  pass(1);
  conclude(world, 'hd_jindi');
  pass(1);
  expect(told.get(MsgId.S2C_103)).toEqual({ id: 41, strs: ['帮会首领', '禁地魔尊已经退去'] });
});

test('when the beast of the new year leaves, there is time to pick up what he has left', () => {
  vi.setSystemTime(OPENED);
  world.enter(role, '6501');
  pass(1);
  // The beast leaves eight minutes after the opening. The notice names 10 seconds, and with the
  // clock set 10000 ms later the role is back on map 1001.
  const farewell = OPENED + 8 * MINUTE;
  vi.setSystemTime(farewell);
  pass(1);
  expect(told.get(MsgId.S2C_103)).toEqual({ id: 34, strs: [role.map.row.name, '年兽已经退去', '10'] });
  expect(role.main.mapId).toBe('6501');
  vi.setSystemTime(farewell + 10_000);
  pass(1);
  expect(role.main.mapId).toBe('1001');

  // After the festival he comes no more.
  const isThere = () => openFor(role).has('yy_xcsl_nianshou');
  // Twelve minutes after the opening the beast has already left once, yet the event still counts
  // as open; only 30 days later is it gone.
  vi.setSystemTime(OPENED + 12 * MINUTE);
  expect(isThere()).toBe(true);
  vi.setSystemTime(OPENED + 30 * 24 * 60 * MINUTE);
  expect(isThere()).toBe(false);
});

test('immortals and demons fight without those who stay at the entrance; each battle names its winner and has its own clock', () => {
  world.enter(role, '6281');
  const over = () => told.get(MsgId.S2C_103)?.id === 46;
  // Stops as soon as the notice arrives; the bound keeps a battle that never ends from hanging the
  // test.
  for (let i = 0; i < 260 && !over(); i++) pass(1);
  expect(told.get(MsgId.S2C_103).strs).toEqual([expect.stringMatching('族'), '你没有得分，没有奖励', '20']);
  // The role is left without camp and group, and the time told is a full 260 seconds, not what
  // remained of the battle just ended.
  expect([role.camp, role.main.group, told.get(MsgId.S2C_1451).time]).toEqual([0, '', 260_000]);
});

test('a cart is held up by robbers, reaches the other station, and its guild gets something for it', () => {
  world.enter(role, '6210');
  const take = () => ask(MsgId.C2S_2513, { strValue: '6210003' });
  expect(take()).toBe(417);
  hold(world, 'hd_kfyb3', 8 * MINUTE);
  expect(take()).toBeNull();
  // The entries are evaluated in order: the notice of the first cart is read before the second
  // `take`, which is refused with 418 because a cart is already on its way.
  expect([told.get(MsgId.S2C_2516), take(), ask(MsgId.C2S_2511)]).toEqual([
    { intValue: 1 },
    418,
    { intValue: 1, intValue2: 2, intValue3: 1 },
  ]);
  for (let i = 0; i < 60 && !told.has(MsgId.S2C_2517); i++) pass(1);
  expect(told.get(MsgId.S2C_2517)).toEqual({ strValue: '6210' });
  // The same position five seconds later proves that the cart stands still while it is held up.
  const { intValue: x, intValue2: y } = ask(MsgId.C2S_2514);
  pass(5);
  expect(ask(MsgId.C2S_2514)).toMatchObject({ intValue: x, intValue2: y });
  // Robbers are cleared away before each second, so that new ones cannot stop the cart for good.
  for (let i = 0; i < 120 && told.get(MsgId.S2C_2516).intValue === 1; i++) {
    sendAway(Bot);
    pass(1);
  }
  expect(told.get(MsgId.S2C_2516)).toEqual({ intValue: 0 });
  expect(ask(MsgId.C2S_404).list[0].title).toBe('escortDone');

  // The second one is robbed while its only guard has lost his line.
  take();
  // The cart is a monster like others on the map, and its 100 hp tell it apart.
  const cart = [...role.map.actors.values()].find((actor) => actor instanceof Monster && actor.maxHp === 100);
  pass(1);
  // The session is kept aside because `ask` needs it again below; without it and off the map, the
  // role counts as gone.
  const { session } = role;
  role.map.remove(role);
  role.session = null;
  const robber = new Role('乙', 0, 1);
  world.enter(robber, '6210');
  // Even if a blow took off a single point, 100 of them would use up the cart's 100 hp.
  for (let i = 0; i < 100; i++) hurt(cart as Monster, 999, robber);
  expect([...role.map.actors.values()].some((actor) => actor instanceof Drop)).toBe(true);
  role.session = session;
  expect(ask(MsgId.C2S_404).list[0].title).toBe('escortLost');
});

test('the secret realm goes from stage to stage, and its points become honour', () => {
  hold(world, 'hd_kfmijing', 8 * MINUTE);
  expect(go('6301')).toBeNull();
  pass(1);
  sendAway(Soldier);
  expect(statesOf(ask(MsgId.C2S_1568).list)).toEqual(['1', '1', '1', '1']);
  fell(['B630101', 'B630102', 'B630103', 'B630104']);
  pass(1);
  expect(told.get(MsgId.S2C_1568)).toMatchObject({ score: 3200, counter: 10 });
  expect(ask(MsgId.C2S_1568).list.map(({ strValue }: { strValue: string }) => strValue)[0]).toBe('B630105');
  const chest = [...role.map.actors.values()].find((actor) => actor instanceof Collectable)!;
  // Puts the role on the chest before he begins to gather; the two seconds that pass lie between
  // beginning and finishing.
  Object.assign(role, { x: chest.x, y: chest.y });
  ask(MsgId.C2S_751, { strValue: chest.id });
  pass(2);
  expect(ask(MsgId.C2S_752, { strValue: chest.id })).toEqual({ strValue: chest.id });
  fell(['B630105', 'B630106', 'B630107', 'B630108']);
  // Of 10550 points, 5000 count in full and the other 5550 give 2775, which makes the 7775 below.
  // The exchange leaves 0 points, so a second one is refused with 423.
  expect(ask(MsgId.C2S_1569)).toEqual({ intValue: 10_550, intValue2: 0 });
  // The first 5000 at the full rate, the others at half of it.
  expect(ask(MsgId.C2S_1570)).toEqual({ intValue: 0, intValue2: 7775 });
  expect(ask(MsgId.C2S_1570)).toBe(423);
  expect(ask(MsgId.C2S_1568).list).toEqual([{ strValue: 'B630109', strValue2: '1' }]);

  // Who has points again hears in time that he loses them.
  fell(['B630109']);
  while (told.get(MsgId.S2C_103)?.id !== 40 && ask(MsgId.C2S_1568).time > 0) pass(1);
  // The loop also ends when time runs out; more than 50 seconds left proves that it was the notice
  // that ended it.
  expect(ask(MsgId.C2S_1568).time).toBeGreaterThan(50_000);
});

test('whoever kills enough climbs the tower, and its titles stay with those who hold them at the end', () => {
  hold(world, 'hd020', 8 * MINUTE);
  // The top cannot be entered directly; the way up begins at 6071.
  expect(go('6076')).toBe(421);
  expect(go('6071')).toBeNull();
  pass(61);
  // Asks anew at each call, since the title changes hands with a kill; undefined while nobody
  // holds one.
  const holder = () => ask(MsgId.C2S_1553).titleList[0]?.strValue2;
  const strike = () => {
    const foes = [...role.map.actors.values()].filter((actor) => actor instanceof Soldier && !actor.isDead);
    // On the top others have the titles by then.
    const foe = foes.find(({ id }) => id === holder()) ?? foes[0];
    hurt(foe as Soldier, (foe as Soldier).hp, role);
    pass(1);
  };
  // Kills do not carry over: each of the five floors begins at 0 again. The climb may come some
  // seconds after the last kill, hence the wait of up to 50.
  for (let floor = 1; floor < 6; floor++) {
    expect(ask(MsgId.C2S_1553)).toMatchObject({ layer: floor, killCount: 0, type: 0 });
    while (ask(MsgId.C2S_1553).killCount < ask(MsgId.C2S_1553).maxKillCount) strike();
    for (let i = 0; i < 50 && ask(MsgId.C2S_1553).layer === floor; i++) pass(1);
  }
  expect(ask(MsgId.C2S_1553)).toMatchObject({ layer: 6, type: 1 });
  strike();
  // With the others gone, nobody can win the title back before time is up.
  sendAway(Soldier);
  expect(ask(MsgId.C2S_1553).titleList[0]).toEqual({
    strValue: role.main.name,
    strValue2: role.id,
    strValue3: 'ldlh02',
  });
  expect(role.show()[1]).toMatchObject({ sixTowerTitle: 'ldlh02' });
  // Until the end the title only shows on the role; when time is up it joins those he owns, and 11
  // seconds later he is back on map 1001.
  while (ask(MsgId.C2S_1553).time > 0) pass(1);
  expect(role.main.chengHao.map(({ strValue }) => strValue)).toContain('ldlh02');
  pass(11);
  expect(role.main.mapId).toBe('1001');
  expect(ask(MsgId.C2S_1551).list[0]).toMatchObject({ titleId: 'ldlh02', name: role.main.name });
});
