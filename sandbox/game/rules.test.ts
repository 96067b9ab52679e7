/** What the server allows, asked without a connection in a world that is moved by hand. */
import { beforeEach, expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ATTACK_MODE } from '#src/data/const/combat';
import { MsgId } from '#src/net/proto/MsgId';
import type { Session } from '../game';
import { Refusal } from '../Refusal';
import { Role, World } from '../world';
import type { Actor } from '../world/Actor';
import { Bot } from '../world/Bot';
import { hurt } from '../world/blows';
import { Collectable } from '../world/Collectable';
import { Drop } from '../world/Drop';
import { Monster } from '../world/Monster';
import { Trap } from '../world/Trap';
import { relations } from './friends';
import { answer } from './headless';

/**
 * A new world and a role with a stub for a session stand behind every test, and `pass` moves that
 * world in steps of a tenth of a second. `ask` returns what the server answers: an object, null
 * where there is nothing to say, or the number of a refusal. What the server sends unasked is read
 * from the mocks `send` and `push`. Many tests set level, hp or place directly and then check the
 * rule that depends on them, so the order of their lines matters: each starts from the state the
 * one before has left.
 */
let world: World;
let role: Role;
beforeEach(() => {
  world = new World();
  role = new Role('甲', 0, 1);
  // A stub with just the members these tests need, hence the cast by way of `unknown`. Both
  // functions are mocks, so calls can be counted and compared.
  role.session = { role, send: vi.fn(), push: vi.fn() } as unknown as Session;
  world.enter(role, '1001', { x: 50, y: 50 });
});

const ask = (id: MsgId, request?: object) => answer(role, id, request);
/**
 * Ten steps of 100 ms make a second, so `pass(0.1)` is a single step and `pass(1.6)` sixteen.
 */
function pass(seconds: number): void {
  for (let i = 0; i < seconds * 10; i++) world.step(100);
}
const place = () => `${role.main.mapId} ${role.x},${role.y}`;
/**
 * A snapshot: actors who come or go later do not change it. Instances of subclasses count as well,
 * and the cast is needed because `filter` does not narrow the type here.
 */
const all = <T extends Actor>(kind: new (...args: any[]) => T) =>
  [...role.map.actors.values()].filter((actor) => actor instanceof kind) as T[];

const WALK = 0;
const RUN = 1;
const STOP = 2;

test('steps lead over free cells, one after the other', () => {
  // The mock is cleared before each request, so a call found afterwards belongs to this step.
  // Without a correction the result is where the role stands now, which also shows a step that was
  // silently ignored.
  const move = (id: 184 | 186, dir: number, x: number, y: number, mode: number, mapId = '1001') => {
    vi.mocked(role.session!.send).mockClear();
    ask(id, { mapId, dir, x, y, mode });
    return vi.mocked(role.session!.send).mock.calls.length ? 'put right' : place();
  };
  // A run covers two cells, from 50 to 52. The stop may then name 51, one cell back, but a second
  // stop one more cell back is put right.
  expect(move(184, 2, 52, 50, RUN)).toBe('1001 52,50');
  expect(move(186, 2, 51, 50, STOP)).toBe('1001 51,50');
  expect(move(186, 2, 50, 50, STOP)).toBe('put right');
  pass(1);
  expect(move(184, 2, 53, 50, WALK)).toBe('put right');
  pass(1);
  expect(move(184, -7, 51, 50, WALK)).toBe('put right');
  // A step that names another map is neither put right nor taken: he is still at 51,50.
  expect(move(184, 2, 52, 50, WALK, '1002')).toBe('1001 51,50');

  // On the way to a corner one may be beside the line.
  expect(move(184, 1, 52, 49, WALK)).toBe('1001 52,49');
  expect(move(186, 1, 51, 49, STOP)).toBe('1001 51,49');
  expect(move(184, 4, 51, 50, WALK)).toBe('1001 51,50');

  // Some may come late and close together, but not many. What follows was begun before he heard that.
  pass(1);
  // No time passes between these five. From 51 three steps get through, to 54; the fourth is put
  // right; the fifth is ignored without a word, so it reports 54 and not 56.
  const steps = [52, 53, 54, 55, 56].map((x) => move(184, 2, x, 50, WALK));
  expect(steps).toEqual(['1001 52,50', '1001 53,50', '1001 54,50', 'put right', '1001 54,50']);

  world.enter(role, '1001', { x: 43, y: 48 });
  pass(2);
  // Direction 4 led from 51,49 to 51,50 above, so here it is the cell and not the direction that
  // is refused.
  expect(move(184, 4, 43, 49, WALK)).toBe('put right');
  pass(1);
  // A second has passed since the last step, so being dead is the only new reason to refuse.
  role.main.death = 1;
  expect(move(184, 2, 44, 48, WALK)).toBe('put right');
});

test('ways to other maps', () => {
  const passage = { strValue: '1001', strValue2: 't1001_1002' };
  // From 50,50 the passage is out of reach; the same request succeeds from 12,50.
  expect(ask(MsgId.C2S_193, passage)).toBe(402);
  world.enter(role, '1001', { x: 12, y: 50 });
  expect(ask(MsgId.C2S_193, passage)).toBeNull();
  expect(place()).toBe('1002 68,40');
  expect(role.session!.push).toHaveBeenLastCalledWith(MsgId.S2C_188, { mapId: '1002', x: 68, y: 40 });

  expect(ask(MsgId.C2S_190, { strValue: 'nowhere' })).toBe(402);
  // The level is the only thing that changes between this refusal and the success two lines below.
  expect(ask(MsgId.C2S_190, { strValue: '6051' })).toBe(-1);
  role.main.lv = 30;
  expect(ask(MsgId.C2S_190, { strValue: '6051' })).toBeNull();
  // 187 is refused until 191 has been asked for this map, and then leads back to 1001.
  expect(ask(MsgId.C2S_187, { strValue: 't1001' })).toBe(401);
  expect(ask(MsgId.C2S_191, { strValue: '6051' })).toBeNull();
  expect(ask(MsgId.C2S_187, { strValue: 't1001' })).toBeNull();
  expect(role.main.mapId).toBe('1001');
});

test('maps allow some of the attack modes', () => {
  // The level is looked at first: the same mode 4 is accepted at 61, while 3 and 2 are still
  // refused there, each with its own number.
  expect(ask(MsgId.C2S_385, { intValue: 4 })).toBe(203);
  role.main.lv = 61;
  expect(ask(MsgId.C2S_385, { intValue: 3 })).toBe(204);
  expect(ask(MsgId.C2S_385, { intValue: 2 })).toBe(202);
  expect(ask(MsgId.C2S_385, { intValue: 4 })).toEqual({ intValue: 4 });
  ask(MsgId.C2S_190, { strValue: '1002' });
  // Mode 4 was his choice on 1001; entering 1002 tells him that he is back at 0.
  expect(role.session!.push).toHaveBeenLastCalledWith(MsgId.S2C_386, { intValue: 0 });
});

test('the shop takes what it costs and sells no more than it may', () => {
  const buy = (count: number) => ask(MsgId.C2S_319, { strValue: 'S2_243001', intValue: count });
  expect(buy(50)).toMatchObject({ intValue: 0 });
  // The elements are evaluated from left to right, so both balances are read after the fifty and
  // before one more is refused. Balances are strings.
  expect([role.main.bindGold, role.main.gold, buy(1)]).toEqual(['500', '100', 3004]);
  expect(ask(MsgId.C2S_319, { strValue: 'S2_251401', intValue: 20 })).toMatchObject({ intValue: 0 });
  expect(ask(MsgId.C2S_319, { strValue: 'S2_220801', intValue: 1 })).toBe(6);
});

test('a boss that awakes again is announced', () => {
  const boss = all(Monster).find(({ row }) => row.mainType === 2)!;
  hurt(boss, boss.hp, role);
  pass(121);
  const strs = [boss.row.id, '1001', '1001', `${boss.home.x}~${boss.home.y}`];
  // Other messages may have been pushed during the two minutes, so this does not ask for the last
  // call.
  expect(role.session!.push).toHaveBeenCalledWith(MsgId.S2C_103, { id: 1, strs });
});

test('a herb takes its time, and another one grows', () => {
  const isHerb = ({ row }: Collectable) => row.name === '灵芝';
  const herb = all(Collectable).find(isHerb)!;
  const count = all(Collectable).length;
  // The herb is too far from 50,50. Below, the herb itself serves as the spot to enter at, since
  // it has `x` and `y`.
  expect(ask(MsgId.C2S_751, { strValue: herb.id })).toBe(1);
  world.enter(role, '1001', herb);
  expect(ask(MsgId.C2S_751, { strValue: herb.id })).toEqual({ intValue: 2000 });
  // Two seconds are needed and none have passed, so finishing is refused. The gathering is then
  // begun anew and given its time.
  expect(ask(MsgId.C2S_752, { strValue: herb.id })).toBe(1);
  ask(MsgId.C2S_751, { strValue: herb.id });
  pass(2);
  expect(ask(MsgId.C2S_752, { strValue: herb.id })).toEqual({ strValue: herb.id });
  expect(all(Collectable)).toHaveLength(count - 1);
  pass(21);
  expect(all(Collectable)).toHaveLength(count);
});

test('fruit is taken in passing, when the next steps have begun; who comes too late hears nothing', () => {
  const fruit = all(Collectable).find(({ row }) => row.name === '落地灵果')!;
  world.enter(role, '1001', { x: fruit.x - 4, y: fruit.y });
  // Zero milliseconds: taking it may follow at once, and from four cells away.
  expect(ask(MsgId.C2S_751, { strValue: fruit.id })).toEqual({ intValue: 0 });
  expect(ask(MsgId.C2S_752, { strValue: fruit.id })).toEqual({ strValue: fruit.id });
  expect(ask(MsgId.C2S_751, { strValue: fruit.id })).toBe(-1);
});

test('monsters die, leave something for a while, and others come', () => {
  const monster = all(Monster).find(({ row }) => row.name === '灯笼小妖')!;
  const count = all(Monster).length;
  const blow = { skillId: '10000001', targetId: monster.id, targetList: [monster.id] };
  // Neither of these two may hurt: the first names another skill, and both are struck from afar.
  // Full hp below proves it for both.
  ask(MsgId.C2S_371, { ...blow, skillId: '99999001' });
  ask(MsgId.C2S_371, blow);
  expect(monster.hp).toBe(monster.row.maxHp);
  world.enter(role, '1001', monster);
  ask(MsgId.C2S_371, blow);
  expect(monster.hp).toBeLessThan(monster.row.maxHp);
  expect(monster.prey).toBe(role);
  // Blow follows blow without `pass`, so the world makes no steps between them and the monster has
  // no time to recover.
  while (monster.hp) ask(MsgId.C2S_371, blow);
  const drops = all(Drop).filter(({ owner }) => owner === role.id);
  expect(drops.length).toBeGreaterThan(0);
  pass(4);
  // After four seconds the body is gone and nobody has replaced it; a minute later the number is
  // complete again.
  expect(all(Monster)).toHaveLength(count - 1);
  pass(60);
  expect(all(Monster)).toHaveLength(count);
  // Compares the very objects found before, so new drops would not disturb it.
  expect(all(Drop).filter((drop) => drops.includes(drop))).toEqual([]);
});

test('whoever carries more than his bag holds still fights', () => {
  // `add` puts things in without asking for room, which is how the bag gets overfull; `give` does
  // ask, and throws.
  for (let i = 0; i < 60; i++) role.items.add({ id: 'E1001' });
  expect(() => role.give('E1001')).toThrow(Refusal);
  hurt(all(Monster)[0]!, 1e9, role);
  // The sum covers both outcomes: experience may remain as such or have been turned into a level,
  // which can leave `currExp` at 0.
  expect(role.main.currExp + role.main.lv).toBeGreaterThan(1);
});

test('a team shares experience and loot; monsters come to nobody in the safe area', () => {
  const friends = ['乙', '丙'].map((name) => new Role(name, 0, 1));
  const [near, far] = friends as [Role, Role];
  const monster = all(Monster).find(({ row }) => row.name === '灯笼小妖')!;
  for (const one of friends) {
    one.session = { role: one, send: vi.fn(), push: vi.fn() } as unknown as Session;
    // One friend stands beside the monster, the other far off at 10,10, and only the first may
    // share.
    world.enter(one, '1001', one === near ? monster : { x: 10, y: 10 });
  }
  for (const one of [role, ...friends]) one.main.teamId = 't1';
  world.enter(role, '1001', monster);
  const before = [role, near, far].map(({ main }) => main.currExp);
  // While this lasts, every draw of the world yields the near friend, which makes the heir of the
  // loot certain. It must be restored before the world moves on, or other draws would yield him
  // too.
  const turn = vi.spyOn(world, 'pick').mockReturnValue(near);
  while (monster.hp) hurt(monster, 100, role);
  const gained = [role, near, far].map(({ main }, i) => main.currExp - before[i]!);
  // The first entry is compared with itself; what counts is that the near friend has the same and
  // the far one nothing. The next line rules out that all are 0.
  expect(gained).toEqual([gained[0], gained[0], 0]);
  expect(gained[0]).toBeGreaterThan(0);
  turn.mockRestore();
  const heirs = all(Drop).map(({ owner }) => owner);
  expect([heirs.includes(near.id), heirs.includes(role.id)]).toEqual([true, false]);

  const other = all(Monster).find(({ row, isDead }) => row.name === '灯笼小妖' && !isDead)!;
  world.enter(role, '1001', { x: 60, y: 48 });
  other.prey = role;
  // The monster is put next to its prey, so distance cannot be why no blow falls.
  Object.assign(other, { x: 61, y: 47 });
  const { hp } = role;
  pass(5);
  expect([role.hp, other.prey]).toEqual([hp, null]);
});

/** Stands beside the boss until it has killed him. */
function dieByBoss(): Monster {
  const boss = all(Monster).find(({ isBoss }) => isBoss)!;
  world.enter(role, '1001', boss);
  // Without a wound, the full hp expected after the boss has forgotten his victim would prove
  // nothing.
  boss.hp -= 1000;
  for (let i = 0; i < 60 && !role.isDead; i++) pass(1);
  expect(role.isDead).toBe(true);
  return boss;
}

test('a boss kills, forgets it, and the dead come back to life in three ways', () => {
  expect(ask(MsgId.C2S_387, { intValue: 0 })).toBe(1);
  const boss = dieByBoss();
  expect(ask(MsgId.C2S_190, { strValue: '1002' })).toBe(402);
  // Too early: the same request gets a different answer once five seconds have passed.
  expect(ask(MsgId.C2S_387, { intValue: 0 })).toBe(1);
  pass(5);
  expect([boss.prey, boss.hp]).toEqual([null, boss.maxHp]);
  const { x, y } = role;
  // Takes away both of the item that pays for rising on the spot. Without it the answer is -1;
  // with one given back he rises where he fell, and the count is 0 again.
  role.take('220801', 2);
  expect(ask(MsgId.C2S_387, { intValue: 0 })).toBe(-1);
  role.give('220801', 1);
  expect(ask(MsgId.C2S_387, { intValue: 0 })).toEqual({ x, y });
  expect([role.hp, role.items.count('220801')]).toEqual([role.maxHp, 0]);

  dieByBoss();
  const safe = role.map.ground.nearest(role.map.entrance());
  expect(ask(MsgId.C2S_387, { intValue: 1 })).toEqual({ x: safe.x, y: safe.y });
  expect(place()).toBe(`1001 ${safe.x},${safe.y}`);

  dieByBoss();
  ask(MsgId.C2S_387, { intValue: 2 });
  expect([role.main.mapId, role.isDead]).toEqual(['1002', false]);
});

test('a boss announces its heavy blow: whoever steps aside finds it open, whoever stays pays', () => {
  // So much hp that he outlives the boss during both meetings.
  role.setAll([
    [NET_ATT.net_maxhp, 90_000_000],
    [NET_ATT.net_hp, 90_000_000],
  ]);
  const boss = all(Monster).find(({ isBoss }) => isBoss)!;
  const isMarked = () => all(Trap).length > 0;
  const meet = (stays: boolean) => {
    world.enter(role, '1001', boss);
    // Up to 200 single steps, twenty seconds, so the mark is noticed within a tenth of a second
    // and there is still time to step aside.
    for (let i = 0; i < 200 && !isMarked(); i++) pass(0.1);
    expect(isMarked()).toBe(true);
    const { hp } = role;
    if (!stays) Object.assign(role, role.map.ground.nearest({ x: boss.x + 4, y: boss.y }));
    pass(1.6);
    const lost = (hp - role.hp) / role.maxHp;
    const before = boss.hp;
    // A blow of 100 shows whether the boss is open: it costs 200 hp after a miss and 100 after a
    // hit.
    hurt(boss, 100, role);
    return [isMarked(), lost >= 0.1, before - boss.hp];
  };
  expect(meet(false)).toEqual([false, false, 200]);
  pass(5);
  expect(meet(true)).toEqual([false, true, 100]);
});

test('players strike whom their mode, their level and the place allow', () => {
  const other = new Role('乙', 0, 1);
  const arena = { x: 76, y: 50 };
  // One blow a second, up to twenty. False therefore means that twenty blows did nothing, which
  // bad luck alone hardly explains.
  const isStruck = () => {
    other.refill();
    // A blow may miss.
    for (let i = 0; i < 20 && other.hp === other.maxHp; i++) {
      pass(1);
      ask(MsgId.C2S_371, { skillId: role.main.skills[0]!.id, targetList: [other.id] });
    }
    return other.hp < other.maxHp;
  };
  world.enter(role, '1001', arena);
  world.enter(other, '1001', arena);
  Object.assign(role.main, { lv: 61, bpId: '甲盟', pkMode: ATTACK_MODE.FAMLIY });
  Object.assign(other.main, { lv: 61, bpId: '乙盟' });
  expect(isStruck()).toBe(true);
  other.main.bpId = '甲盟';
  expect(isStruck()).toBe(false);
  role.main.pkMode = ATTACK_MODE.ALL;
  expect(isStruck()).toBe(true);
  // Marks set in one round stay for the next. That the next mode still spares him at first shows
  // that each looks at its own mark alone.
  for (const [mode, mark, value] of [
    [ATTACK_MODE.GOODBAD, NET_ATT.net_chengming, 1],
    [ATTACK_MODE.SERVER, NET_ATT.net_serverid, '2'],
    [ATTACK_MODE.LIANMENG, NET_ATT.attr_kf_lm_id, '乙联'],
  ] as const) {
    role.main.pkMode = mode;
    expect(isStruck()).toBe(false);
    other.set(mark, value);
    expect(isStruck()).toBe(true);
  }
  role.main.pkMode = ATTACK_MODE.ALL;
  other.main.lv = 60;
  expect(isStruck()).toBe(false);
  // The level is put right again, so that the last refusal is due to the place.
  other.main.lv = 61;
  for (const player of [role, other]) world.enter(player, '1001', { x: 50, y: 50 });
  expect(isStruck()).toBe(false);
});

test('who strikes the innocent may be struck back, and who slays them is marked and remembered', () => {
  const other = new Role('乙', 0, 1);
  const marks = (one: Role) => [one.get(NET_ATT.net_chengming), one.get(NET_ATT.net_pkvalue)];
  const duel = (by: Role, victim: Role) => {
    victim.refill();
    // With 1 hp left a single hit slays; the loop is there for misses.
    victim.hp = 1;
    for (let i = 0; i < 20 && !victim.isDead; i++) {
      pass(1);
      answer(by, MsgId.C2S_371, { skillId: '10000001', targetList: [victim.id] });
    }
    victim.revive();
  };
  for (const player of [role, other]) {
    world.enter(player, '1001', { x: 76, y: 50 });
    Object.assign(player.main, { lv: 61, pkMode: ATTACK_MODE.ALL });
  }
  // Shares the mocks of the first session but names its own role.
  other.session = { ...role.session!, role: other } as Session;
  duel(role, other);
  expect(marks(role)).toEqual([1, 20]);
  // The first is still marked from his own kill, so slaying him brings neither mark nor points.
  duel(other, role);
  expect(marks(other)).toEqual([0, 0]);
  pass(61);
  // The mark fades within the minute while the 20 points remain.
  expect(marks(role)).toEqual([0, 20]);
  expect([...relations(other).enemies]).toEqual([role]);
  expect([...relations(role).enemies]).toEqual([]);
});

test('bots of hostile guilds kill each other and come back', () => {
  const fighters = all(Bot).filter(({ plan }) => plan.enemies);
  const fallen = () => fighters.find(({ isDead }) => isDead);
  for (let i = 0; i < 300 && !fallen(); i++) pass(1);
  // If nobody has fallen in 300 seconds this is undefined, and the next line throws.
  const loser = fallen()!;
  for (let i = 0; i < 13 && loser.isDead; i++) pass(1);
  expect(loser.isDead).toBe(false);
});

test('berserk power lasts until a player kills who has it', () => {
  role.main.lv = 50;
  role.strengthen();
  // `weak` is a number taken now, `strong` a function that reads the attack afresh each time.
  const [weak, strong] = [role.attack[0], () => role.attack[0]];
  expect(ask(MsgId.C2S_2251)).toBe(16);
  role.earn({ gold: 1000 });
  expect(ask(MsgId.C2S_2251)).toBeNull();
  expect(ask(MsgId.C2S_2251)).toBe(1);
  // Death by a monster must leave the power; the blow of a player below must end it.
  dieByBoss();
  expect(strong()).toBeGreaterThan(weak);
  role.revive();
  const killer = new Role('乙', 0, 1);
  role.map.add(killer, role);
  hurt(role, role.hp, killer);
  expect(strong()).toBe(weak);
});

test('the same steps lead to the same world', () => {
  const lives = (world: World) => {
    const visitor = new Role('乙', 0, 1);
    visitor.session = role.session;
    world.enter(visitor, '1001', { x: 36, y: 64 });
    // `pass` would move the outer world, so this one is stepped directly. Any chance that is not
    // drawn alike in both worlds would show in the positions.
    for (let i = 0; i < 600; i++) world.step();
    return [...visitor.map.actors.values()].map(({ x, y }) => [x, y]);
  };
  expect(lives(new World())).toEqual(lives(new World()));
});

test('the world map hears which bosses are awake', () => {
  const awake = () => (ask(MsgId.C2S_182, { strValue: '1001' }) as { list: string[] }).list;
  expect(awake()).toEqual(expect.arrayContaining(['2101', '2102']));
  const giant = all(Monster).find(({ isBoss }) => isBoss)!;
  hurt(giant, giant.hp, role);
  expect(awake()).not.toContain('2101');
  expect(awake()).toContain('2102');
});
