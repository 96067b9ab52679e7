/** Events that are fought out on a map, in a world that is moved by hand. */
import { afterAll, beforeEach, expect, test, vi } from 'vitest';
import { ATTACK_MODE } from '#src/data/const/combat';
import { MsgId } from '#src/net/proto/MsgId';
import { Role, type World } from '../world';
import { hurt, strike } from '../world/blows';
import type { Spot } from '../world/Ground';
import { Guild, guildOf, LEADER, MEMBER } from '../world/Guild';
import { Soldier } from '../world/Soldier';
import { conclude, hold } from './battles';
import { presence as keepDay } from './events';
import { answer, begin, leave } from './headless';
import { presence as comeToLeague } from './leagues';
import { award } from './mail';
import { travel } from './maps';

const MINUTE = 60_000;

// By our clock nothing is open then.
vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 0, 1, 12, 9) });
afterAll(() => vi.useRealTimers());

let world: World;
let role: Role;
/**
 * Keeps one message for each id, so a test deletes an entry first when it must prove that a new
 * one has come.
 */
let told: Map<number, any>;
beforeEach(() => {
  ({ world, role, told } = begin());
});

/**
 * Gives the reply itself, null for a request that succeeds without one, or a number when it is
 * refused, such as 411 for an event that is not open.
 */
const ask = (id: MsgId, request?: object) => answer(role, id, request);
/**
 * Moves the world in steps of 100 milliseconds: 1 second takes 10 steps, 0.9 seconds take 9. The
 * faked date stays where it is.
 */
const pass = (seconds: number) => {
  for (let i = 0; i < seconds * 10; i++) world.step(100);
};
const found = () => new Guild('g1', '同心盟').join(role, LEADER);
const go = (mapId: string) => ask(MsgId.C2S_190, { strValue: mapId });
const stand = ({ x, y }: Spot) => Object.assign(role, { x, y });
/** Without them the player decides everything. */
const sendAway = () => {
  for (const actor of role.map.actors.values()) if (actor instanceof Soldier) role.map.remove(actor);
};
const letters = () => ask(MsgId.C2S_404).list.map(({ title }: { title: string }) => title);
const titles = () => role.main.chengHao.map(({ strValue }) => strValue);

test('who holds the inner city at the end has won it: a title and rewards', () => {
  found();
  expect(go('6022')).toBe(411);
  // The event lasts 240 seconds. The waits of 1, 60, 1 and 179 seconds below add up to 241, just
  // past its end.
  hold(world, 'hd006', 4 * MINUTE);
  expect(go('6022')).toBeNull();
  pass(1);
  expect(role.main.group).toBe('g1');
  // The way in at this spot is blocked at first and opens within the first minute, while nobody
  // holds the city yet.
  expect(role.map.ground.isFree({ x: 30, y: 55 })).toBe(false);
  pass(60);
  expect(role.map.ground.isFree({ x: 30, y: 55 })).toBe(true);
  expect(told.get(MsgId.S2C_890)).toMatchObject({ canUseTime: 0, bangPaiName: '' });

  sendAway();
  stand({ x: 30, y: 24 });
  pass(1);
  expect(told.get(MsgId.S2C_890)).toMatchObject({ bangPaiName: '同心盟' });
  pass(179);
  // The end does not send him home at once: he is still on the map here, and 11 seconds later he
  // is back on 1001 without a group.
  expect(role.main.mapId).toBe('6022');
  expect(titles()).toContain('gs0001');
  expect(ask(MsgId.C2S_891)).toMatchObject({ bangPaiName: '同心盟', count: 1, huizhangName: 's1.甲' });
  expect(told.get(MsgId.S2C_103).strs).toEqual(['青岳争霸', '奖励已寄到邮箱', '10']);
  expect(told.get(MsgId.S2C_3).gongshaHanghuiId).toBe('g1');
  expect(letters()).toContain('siegeWon');
  pass(11);
  expect([role.main.mapId, role.main.group]).toEqual(['1001', '']);

  // It belongs to the guild: who leaves it has it no more, who leads it another one than the rest.
  const guild = guildOf(role)!;
  guild.remove(role);
  expect(titles()).not.toContain('gs0001');
  // With another leader in place the role returns as a plain member, so he gets the title of the
  // rest and not gs0001 again.
  guild.join(new Role('乙', 0, 1), LEADER);
  guild.join(role, MEMBER);
  expect(titles()).toContain('gs0006');
});

test('whoever has fought comes home with the attack mode of before, also when he was away at the end', () => {
  found();
  const mode = () => [role.main.mapId, role.main.pkMode];
  // Sets a known map and attack mode first, so that both ways home can be compared with them.
  travel(role, '1001', { x: 76, y: 50 });
  ask(MsgId.C2S_385, { intValue: ATTACK_MODE.TEAM });
  hold(world, 'hd006', MINUTE);
  go('6022');
  expect(mode()).toEqual(['6022', ATTACK_MODE.FAMLIY]);
  ask(MsgId.C2S_181);
  expect(mode()).toEqual(['1001', ATTACK_MODE.TEAM]);

  go('6022');
  const comeBack = leave(role);
  // The event was opened for 60 seconds, so these 80 let it end while he is away; coming back must
  // still restore the old mode.
  pass(80);
  comeBack();
  expect(mode()).toEqual(['1001', ATTACK_MODE.TEAM]);
});

test('nobody comes without a guild, too young, or in the last minutes', () => {
  hold(world, 'hd006', 4 * MINUTE);
  expect(go('6022')).toBe(906);
  found();
  role.main.lv = 60;
  expect(go('6022')).toBe(-1);
  role.main.lv = 61;
  // Of 240 seconds 50 are left now, so entry is refused with 412 although guild and level are
  // sufficient.
  pass(190);
  expect(go('6022')).toBe(412);
});

test('each event has so many prizes a day, and says so when they are over', () => {
  const gifts = { gold: 1 };
  // Three prizes are granted for this event and the next two refused. The other event still pays
  // after that, so the count is kept for each event apart.
  const isPaid = [1, 2, 3, 4, 5].map(() => award(role, '青岳争霸', ['siegeWon', [], gifts]));
  expect(isPaid).toEqual([true, true, true, false, false]);
  expect(award(role, '仙魔大战', ['camps', [1], gifts], ['camps', [2], gifts])).toBe(true);
  // The newest letter comes first. Two refused prizes have brought a single "enough", as the
  // letter below it is already a prize.
  expect(letters().slice(0, 4)).toEqual(['camps', 'camps', 'enough', 'siegeWon']);
});

test('the king of the demons has arts of his own, for as long as he is one', () => {
  // Replaces the world's choice: the role is picked whenever he is in the list, otherwise its
  // first entry, so it does not depend on luck who becomes king.
  world.pick = <T>(list: readonly T[]) => (list.includes(role as T) ? (role as T) : list[0]!);
  const arts = () => role.main.skills.filter(({ lefttime }) => lefttime).map(({ id }) => id);
  go('6281');
  stand(role.map.near({ x: role.map.row.hangupPoints![0]![0]!, y: role.map.row.hangupPoints![0]![1]! }, 2));
  // Waits up to 60 seconds for the camp to become 3 and refills his life before each of them, so
  // that he survives the wait.
  for (let i = 0; i < 60 && role.camp !== 3; i++) {
    role.hp = role.maxHp;
    pass(1);
  }
  expect([role.camp, arts()]).toEqual([3, ['14021001', '14022001', '14023001']]);
  const { x, y } = role;
  // Undefined means that the cast was not refused, so the borrowed art can really be used.
  expect(ask(MsgId.C2S_371, { skillId: '14022001', targetX: x, targetY: y, targetList: [] })).toBeUndefined();
  travel(role, '1001');
  expect([role.camp, arts()]).toEqual([0, []]);
  expect(told.get(MsgId.S2C_383)).toMatchObject({ id: 14023001, type: 1 });
});

test('the last blow takes an altar, and its owners may use it', () => {
  found();
  hold(world, 'hd_ltzd', 4 * MINUTE);
  go('6081');
  pass(1);
  sendAway();
  const areas = () => ask(MsgId.C2S_2102).dataMsg.map((area: { strValue2: string }) => area.strValue2);
  expect(ask(MsgId.C2S_2102).dataMsg.map((area: { intValue2: number }) => area.intValue2)).toEqual([
    0, 1, 1, 1,
  ]);
  const altars = ['6081201', '6081202', '6081203'];
  // Hides the imported `strike` within this test: it sends casts as a player would, instead of
  // dealing a blow directly.
  const strike = (id: string) => {
    const altar = [...role.map.actors.values()].find(
      (actor) => 'row' in actor && (actor as any).row.id === id,
    )!;
    stand(altar);
    const attack = { skillId: role.main.skills[0]!.id, dir: 0, targetX: altar.x, targetY: altar.y };
    // Stops as soon as the altar is gone, after 60 casts at most. That is 54 seconds for each
    // altar, so all three fit into the 240 seconds of the event.
    for (let i = 0; i < 60 && role.map.actors.has(altar.id); i++) {
      ask(MsgId.C2S_371, { ...attack, targetId: altar.id, targetList: [] });
      pass(0.9);
    }
  };
  for (const id of altars) {
    // Checked before each altar: the area has no owner while even one of the three still stands.
    expect(areas()[1]).toBe('');
    strike(id);
  }
  expect(areas()).toEqual(['', '同心盟', '', '']);
  const rite = { strValue: '6081203', strValue2: '160020001' };
  expect(ask(MsgId.C2S_2103, rite)).toBeNull();
  expect(ask(MsgId.C2S_2103, rite)).toBe(1);
  expect(ask(MsgId.C2S_2104, { strValue: '6081203' }).list).toEqual([{ ...rite, intValue: 45 }]);
});

test('a flag is taken by whoever stays; others halt him', () => {
  found();
  hold(world, 'hd_dqz', 8 * MINUTE);
  go('6091');
  pass(61);
  const soldiers = [...role.map.actors.values()].filter((actor) => actor instanceof Soldier);
  const [rival, prey] = soldiers.filter(({ main }) => main.group !== 'g1');
  const friend = soldiers.find(({ main }) => main.group === 'g1');
  const score = () => ask(MsgId.C2S_2131).jifen;
  // Who has helped scores, too.
  const before = score();
  // Nine blows at a hundredth of the usual strength make the role a helper and leave the kill to
  // his friend, whose blow takes ten times the full life.
  for (let i = 0; i < 9; i++) strike(role, prey!, 0.01);
  hurt(prey!, 10 * prey!.maxHp, friend!);
  pass(1);
  expect(score() - before).toBe(5);
  sendAway();
  stand({ x: 35, y: 30 });
  pass(5);
  const capture = { strValue: '同心盟', intValue2: 1, intValue3: 1 };
  expect(told.get(MsgId.S2C_2130)).toMatchObject(capture);
  // Whoever comes back after a lost line begins anew, and sees it.
  const comeBack = leave(role);
  pass(2);
  comeBack();
  // Without this the old message would satisfy the check below, even if nothing were sent after
  // the return.
  told.delete(MsgId.S2C_2130);
  ask(MsgId.C2S_2131);
  pass(1);
  expect(told.get(MsgId.S2C_2130)).toEqual({ ...capture, intValue: 1 });
  // The rival must only stand there: with his own `act` he could walk off or fight, and the flag
  // would change for other reasons.
  rival!.act = () => {};
  role.map.add(rival!, { x: 36, y: 30 });
  pass(20);
  // With the rival beside him the capture halts, yet the guild's mark remains; it is cleared once
  // he is alone again and the flag has fallen to g1.
  expect(told.get(MsgId.S2C_2130)).toMatchObject({ intValue2: 0, intValue3: 1 });
  role.map.remove(rival!);
  pass(15);
  expect(told.get(MsgId.S2C_2130)).toMatchObject({ intValue3: 0 });
  expect(ask(MsgId.C2S_2134).list).toContainEqual({
    strValue: 'g1',
    strValue2: '同心盟',
    strValue3: '6091001',
  });

  pass(60);
  expect(ask(MsgId.C2S_2133, { intValue: 50 })).toBeNull();
  // The same target is paid once; asking for it again is refused with 1.
  expect(ask(MsgId.C2S_2133, { intValue: 50 })).toBe(1);
  expect(
    ask(MsgId.C2S_2132, { intValue: 2 }).details.map(({ status }: { status: number }) => status),
  ).toEqual([1, -1, -1, -1]);

  pass(60);
  // Only 225 of the 480 seconds have passed, so the end has to be brought forward for the letters
  // to arrive.
  conclude(world, 'hd_dqz');
  pass(1);
  // What he has not fetched himself comes with the prize.
  expect(letters()).toEqual(expect.arrayContaining(['flagWar', 'flagTargets']));
});

test('guilds sign up, lead leagues and fight side by side', () => {
  found();
  expect(ask(MsgId.C2S_1555)).toBe(413);
  hold(world, 'hd_kfshachengbm', 5 * MINUTE);
  expect(ask(MsgId.C2S_1556)).toBe(414);
  // The entries are evaluated from left to right, and the order counts: 1556 was refused with 414
  // before 1555, succeeds after it, and gives 415 when repeated.
  expect([ask(MsgId.C2S_1555), ask(MsgId.C2S_1556), ask(MsgId.C2S_1556)]).toEqual([null, null, 415]);
  pass(10);
  // That the deletion gives true proves that the message had come; the next lines show that it is
  // sent again to whoever comes back.
  expect(told.delete(MsgId.S2C_1567)).toBe(true);
  comeToLeague(role, true);
  expect(told.has(MsgId.S2C_1567)).toBe(true);
  expect(ask(MsgId.C2S_1561).list).toEqual([
    { strValue: '沧浪门', strValue2: 'all_s4', strValue3: '沧浪门' },
  ]);
  expect(ask(MsgId.C2S_1558, { intValue: 0, strValue: '沧浪门' })).toBeNull();
  expect(ask(MsgId.C2S_1566).list.map(({ strValue }: { strValue: string }) => strValue)).toEqual([
    'g1',
    '沧浪门',
  ]);
  expect(ask(MsgId.C2S_1564).list.map(({ name2 }: { name2: string }) => name2)).toEqual(['', '', '沧浪门']);

  hold(world, 'hd_kfshacheng', 4 * MINUTE);
  expect(go('6402')).toBeNull();
  pass(1);
  // The list is taken once, but `groups` reads each soldier's group anew at every call, so the
  // last check sees what has changed after the end.
  const soldiers = [...role.map.actors.values()].filter((actor) => actor instanceof Soldier);
  const groups = (guild: string) =>
    new Set(soldiers.flatMap(({ main }) => (main.bpId === guild ? main.group : [])));
  expect(groups('沧浪门')).toEqual(new Set([role.main.group]));
  expect(groups('血煞盟')).not.toContain(role.main.group);
  expect(ask(MsgId.C2S_1560)).toBeNull();
  expect(ask(MsgId.C2S_1566).list).toEqual([]);
  pass(240);
  expect(groups('血煞盟')).toEqual(new Set([role.main.group]));
});

// The last one: it turns the clock forward.
test('who has won the city shares in the fund when the day is over; until then donors keep their places', () => {
  found();
  keepDay(role, true);
  expect(ask(MsgId.C2S_2232, { intValue: 5000 })).toBeNull();
  hold(world, 'hd006', MINUTE);
  go('6022');
  pass(1);
  sendAway();
  stand({ x: 30, y: 24 });
  // With the second above this makes 61, past the 60 of the event, so the guild has won before the
  // day turns.
  pass(60);
  expect(ask(MsgId.C2S_2231)).toMatchObject({ currGold: 5000, gold: 5000 });
  // Turns the clock on to the next day: the fund is then paid out by letter and `currGold` falls
  // to 0, while `gold` stays at 5000.
  ask(MsgId.C2S_12, { strValue: 'day' });
  expect(letters()).toContain('siegeFund');
  expect(ask(MsgId.C2S_2231)).toMatchObject({ currGold: 0, gold: 5000 });
});
