/** The maps of bosses: who gets in, who gets out, and who gets what. */
import { beforeEach, expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { MsgId } from '#src/net/proto/MsgId';
import { now } from '../clock';
import type { Session } from '../game';
import { outfit } from '../outfit';
import { row } from '../tables';
import { Role, World } from '../world';
import { Boss, monsterOf, RAGE } from '../world/Boss';
import { Bot } from '../world/Bot';
import { hurt } from '../world/blows';
import { Drop } from '../world/Drop';
import { distance } from '../world/Ground';
import { Guild } from '../world/Guild';
import { Monster } from '../world/Monster';
import { hold } from './battles';
import { presence as keepDay } from './events';
import { answer } from './headless';
import { travel } from './maps';
import { botsOf } from './people';
import { presence } from './welfareBoss';

const TOKEN = '225003';
let world: World;
let role: Role;

function come(name: string, mapId = '1002'): Role {
  const one = new Role(name, 0, 1);
  // A session with just these three fields, enough for the code these tests run. `push` is a spy,
  // and its recorded calls are what `told` reads back.
  one.session = { role: one, send: vi.fn(), push: vi.fn() } as unknown as Session;
  outfit(one, 100);
  world.enter(one, mapId);
  return one;
}
beforeEach(() => {
  world = new World();
  role = come('甲');
});

/**
 * `role` is read at the moment of the call, so the one made by `beforeEach` is used. Where a
 * request is refused the tests expect a number, and null where it succeeds without anything to
 * tell.
 */
const ask = (id: MsgId, request?: object) => answer(role, id, request);
/**
 * The world moves in steps of 100, ten to a second, so that things happen in their order as in
 * play. `pass(0.1)` is exactly one step.
 */
function pass(seconds: number): void {
  for (let i = 0; i < seconds * 10; i++) world.step(100);
}
const enter = (mapId: string) => ask(MsgId.C2S_190, { strValue: mapId });
const leave = (mapId: string) => ask(MsgId.C2S_191, { strValue: mapId });
/** What his player was told with this message, the last first. */
const told = (id: number, one = role) =>
  vi
    .mocked(one.session!.push)
    .mock.calls.filter(([key]) => key === id)
    .map(([, values]) => values as any)
    .reverse();

test('in a hurry nobody pays twice, and nobody is taken farther than he wanted', () => {
  role.give(TOKEN, 3);
  // The first press moves him and takes one of three tokens. The second finds him there already,
  // answers 403 and takes nothing, which leaves 2.
  expect([enter('6221'), enter('6221')]).toEqual([null, 403]);
  expect([role.map.id, role.items.count(TOKEN)]).toEqual(['6221', 2]);

  // The second press meets him at home; so does the end of his time.
  expect([leave('6221'), leave('6221'), ask(MsgId.C2S_181)]).toEqual([null, -1, -1]);
  pass(601);
  expect(role.map.id).toBe('1002');

  // Two flights from the same place: the first one counts.
  const fly = (transfer: string) => ask(MsgId.C2S_187, { strValue: transfer, strValue2: '1002' });
  // Both requests name 1002 as the place of departure. After the first he stands on 3011, so the
  // second no longer fits and is refused.
  expect([fly('t3011'), fly('t3012'), role.map.id]).toEqual([null, -1, '3011']);

  // From one event into the next, and out: home, not back into the first.
  enter('6041');
  enter('6101');
  expect([leave('6041'), role.map.id]).toEqual([-1, '6101']);
  // Home is the last map before the first event, here 3011 from the flight above. Going from 6041
  // to 6101 must not overwrite it with 6041.
  expect([ask(MsgId.C2S_181), role.map.id]).toEqual([null, '3011']);
});

test('whoever loses his line in a fight finds the boss as he has left him, though others play there; nobody waits for long', () => {
  // Someone else stays on the map, so it goes on living while the fighter is away and the boss has
  // every chance to forget him.
  come('乙', '1003');
  const boss = monsterOf(row('MonsterData', '2102')!, { x: 18, y: 41 });
  world.enter(role, '1003', { x: 18, y: 40 });
  role.map.add(boss, boss.home);
  const strike = () => hurt(boss, boss.maxHp / 2, role);
  const lose = () => {
    role.map.remove(role);
    role.session = null;
  };
  strike();
  const { session } = role;
  lose();
  pass(20);
  // After 20 seconds without his opponent the boss is still wounded and still belongs to him.
  // After the 40 seconds further down he is whole and free, so the patience tested here ends
  // somewhere between the two.
  expect([boss.hp < boss.maxHp, boss.owner]).toEqual([true, role]);
  role.session = session;
  // The role itself serves as the point of arrival: he comes back to the coordinates he had when
  // his line broke, next to the boss.
  world.enter(role, '1003', role);
  pass(1);
  expect(boss.owner).toBe(role);
  lose();
  pass(40);
  expect([boss.hp, boss.owner]).toEqual([boss.maxHp, null]);
});

test('the dead neither enter nor leave, and keep what it costs; when the time is up everybody goes home once', () => {
  role.give(TOKEN, 2);
  role.main.death = 1;
  // Refused with 402 before anything is paid: both tokens are still there.
  expect([enter('6221'), role.items.count(TOKEN)]).toEqual([402, 2]);
  role.revive();
  enter('6221');
  pass(590);
  role.main.death = 1;
  expect([leave('6221'), role.map.id]).toEqual([402, '6221']);
  role.revive();
  leave('6221');
  // The second visit starts 590 seconds after the first and costs the second token. The 20 seconds
  // that follow reach 610, past the end of the first visit, and he must still be there.
  enter('6221');
  // The end of the first visit does not end the second.
  pass(20);
  expect([role.map.id, role.items.count(TOKEN)]).toEqual(['6221', 0]);
  // Whoever lies there at its end does not stay, and nobody sees him at home while his line is lost.
  come('乙', '6221');
  role.main.death = 1;
  role.map.remove(role);
  role.session = null;
  // With the 20 seconds before, the second visit is now 610 seconds old and over. His line is
  // lost, so the change is read from the role: home as his map, alive again, but not among the
  // actors there.
  pass(590);
  expect([role.main.mapId, role.isDead, role.map.actors.has(role.id)]).toEqual(['1002', false, false]);
});

test('whoever comes back to the points of light from another map stays no longer than his first visit lasts', () => {
  enter('6291');
  ask(MsgId.C2S_1062);
  pass(30);
  leave('6291');
  enter('6051');
  pass(5);
  leave('6051');
  enter('6291');
  // Time runs on while he is elsewhere: 30 seconds inside and 5 on the other map leave 300 - 35 =
  // 265 seconds, told in milliseconds as a string.
  expect(ask(MsgId.C2S_1062).time).toBe('265000');
  pass(266);
  expect(role.map.id).toBe('1002');
  // Three visits a day: nobody lives on standing there.
  for (const answer of [null, null, 1302]) {
    // Coming back above belonged to the first visit and was not counted. These two are therefore
    // the second and third of the day, and the next is refused with 1302. The 301 seconds outlast
    // each stay of 300.
    expect(enter('6291')).toBe(answer);
    if (answer === null) ask(MsgId.C2S_1062);
    pass(301);
  }
});

test('whoever hurts the boss of all most is first, and each gets a letter with his share', () => {
  const { boss, home } = world.map('6041')!.lairs[0]!;
  const other = come('乙');
  // Both arrive at the boss's home, so that they stand beside him when the blows are dealt.
  for (const one of [role, other]) world.enter(one, '6041', home);
  hurt(boss, boss.maxHp * 0.6, role);
  hurt(boss, boss.maxHp * 0.3, other);
  pass(1);
  expect(told(MsgId.S2C_1840)[0]).toMatchObject({
    count: 1,
    list: [{ strValue: 's1.甲' }, { strValue: 's1.乙' }],
  });
  const letters = told(MsgId.S2C_406, other).length;
  // The last tenth goes to the other, who ends with 40% against 60%. He strikes the last blow and
  // still does not become the owner, but his letter comes at once, hence the count taken just
  // before.
  hurt(boss, boss.hp, other);
  expect(told(MsgId.S2C_406, other).length).toBe(letters + 1);
  expect(boss.owner?.id).toBe(role.id);
  pass(1);
  expect(told(MsgId.S2C_1840)[0].time).toBe(0);
  pass(130);
  expect(told(MsgId.S2C_1840)[0].time).toBeGreaterThan(0);
});

test.each([
  ['6041', 'worldboss'],
  ['6251', 'guildBoss'],
  ['6101', 'welfare'],
])(
  'on map %s whoever has done most gets his letter, also when his line broke before the end',
  (mapId, letter) => {
    const { boss, home } = world.map(mapId)!.lairs[0]!;
    role.set(NET_ATT.attr_fuliboss_count, 1);
    world.enter(role, mapId, home);
    hurt(boss, boss.maxHp * 0.6, role);
    const { session } = role;
    role.map.remove(role);
    role.session = null;
    // The newcomer deals the remaining 40% and ends the fight while the one with 60% is off the
    // map and has no session. The letter must wait for him.
    hurt(boss, boss.hp, come('乙', mapId));
    // The session is given back before asking for the letters, as if he had logged in again.
    role.session = session;
    expect(ask(MsgId.C2S_404).list[0].title).toBe(letter);
  },
);

test('help counts for whoever is helped, and both are rewarded as often as the day allows', () => {
  enter('6101');
  const friend = come('乙', '6101');
  for (const one of [role, friend]) {
    one.setAll([
      [NET_ATT.attr_fuliboss_count, 1],
      [NET_ATT.attr_fuliboss_assist_count, 1],
    ]);
  }
  // Set directly, without the call and its answer, so that this test depends on nothing but how
  // harm and rewards are shared out.
  friend.helps = role;
  const { boss } = role.map.lairs[0]!;
  hurt(boss, 10, role);
  // The helper does nearly all the harm, yet it counts for the one he helps: with 10 points of her
  // own she is the owner. Each had one try left, and the fall of the boss uses up both.
  hurt(boss, boss.hp, friend);
  expect([boss.owner?.id, told(MsgId.S2C_2175, friend).length]).toEqual([role.id, 1]);
  const left = [role.get(NET_ATT.attr_fuliboss_count), friend.get(NET_ATT.attr_fuliboss_assist_count)];
  expect(left).toEqual([0, 0]);
  expect(ask(MsgId.C2S_2171, { strValue: 'fl1' })).toMatchObject({
    reliveTime: expect.any(Number),
    curHp: 0,
  });
});

// Each row is one way for help to end. The functions read `role` when the test runs, because
// `beforeEach` has not yet made it when this table is built.
test.each<[string, (friend: Role) => void]>([
  ['the boss has fallen', () => hurt(role.map.lairs[0]!.boss, 1e9, role)],
  ['she has gone', () => leave('6101')],
  ['she has gone, and is back', () => [leave('6101'), enter('6101')]],
  ['she has lost her line', () => presence(role, false)],
  ['he has called others himself', (friend) => answer(friend, MsgId.C2S_2172)],
])('who has come to help her fights for himself again once %s', (_, end) => {
  const friend = come('乙');
  const child = come('丙');
  // At level 1 he may not enter the map, so the call must pass him by although he is in the guild.
  child.main.lv = 1;
  const guild = new Guild('g', '同心盟');
  for (const one of [role, friend, child]) guild.join(one);
  enter('6101');
  const { map } = role;
  const bots = () => [...map.actors.values()].filter((one) => one instanceof Bot);
  const before = bots().length;
  // One call after the other would fill the map with those who come at once; who may not enter is not called.
  expect([ask(MsgId.C2S_2172), ask(MsgId.C2S_2172), bots().length - before]).toEqual([null, 8, 2]);
  expect([friend, child].map((one) => told(MsgId.S2C_2173, one).length)).toEqual([1, 0]);
  answer(friend, MsgId.C2S_2174, { strValue: role.id, strValue2: '6101' });
  end(friend);
  // The bots go first, so that none of them can hurt the boss and take him from the friend during
  // the wait.
  for (const bot of bots()) map.remove(bot);
  // In the first row the boss is dead by now. The wait lets him come back, so that the same final
  // blow can test all the rows.
  pass(130);
  const { boss } = map.lairs[0]!;
  hurt(boss, boss.hp, friend);
  expect([boss.owner, told(MsgId.S2C_2175, friend)]).toEqual([friend, []]);
});

test('a friend who calls is helped: he gets the boss, his helper the reward', () => {
  const guild = new Guild('g', '同心盟');
  guild.join(role);
  const [bot] = botsOf(world);
  guild.join(bot!);
  keepDay(role, true);
  presence(role, true);
  pass(80);
  // The call is made by the bot of its own accord within these 80 seconds. It names the map first
  // and the caller second; the answer sends them the other way round.
  const [{ strValue1: mapId, strValue2: id }] = told(MsgId.S2C_2173);
  expect(ask(MsgId.C2S_2174, { strValue: id, strValue2: mapId })).toBeNull();
  // Helping twice is refused: he is already with the caller, so the same answer now gives 337.
  expect([role.map.id, ask(MsgId.C2S_2174, { strValue: id, strValue2: mapId })]).toEqual([mapId, 337]);

  const { boss, home } = role.map.lairs[0]!;
  world.enter(role, mapId, home);
  // All but 10 points are his, and the ten seconds after it are enough for the boss to fall. The
  // bot owns it all the same, because a helper's harm is credited to the one who called.
  hurt(boss, boss.hp - 10, role);
  pass(10);
  expect([boss.isDead, boss.owner?.main.name, told(MsgId.S2C_2175).length]).toEqual([
    true,
    bot!.main.name,
    1,
  ]);
  expect(role.get(NET_ATT.attr_fuliboss_assist_count)).toBe(4);
});

test('who calls from a floor of the trigrams reaches his guild; who comes needs no try of his own and earns honour', () => {
  const friend = come('乙');
  const guild = new Guild('g', '同心盟');
  for (const one of [role, friend]) guild.join(one);
  expect(enter('6231')).toBeNull();
  expect(ask(MsgId.C2S_2080)).toBeNull();
  expect(told(MsgId.S2C_2173, friend)).toEqual([
    { strValue1: '6231', strValue2: role.id, strValue3: role.main.name },
  ]);

  const honour = friend.get(NET_ATT.attr_rongyubi);
  const call = { strValue: role.id, strValue2: '6231' };
  // The friend has entered no floor himself: the answer to the call takes him to her map and ties
  // him to her.
  expect([answer(friend, MsgId.C2S_2174, call), friend.map, friend.helps]).toEqual([null, role.map, role]);
  // A jump across the floor changes nothing.
  travel(friend, '6231');
  const { boss } = role.map.lairs[0]!;
  hurt(boss, 10, role);
  hurt(boss, boss.hp, friend);
  expect([boss.owner, friend.get(NET_ATT.attr_rongyubi) - honour]).toEqual([role, 5]);
  expect(told(MsgId.S2C_2078)[0]).toEqual({ intValue: 4, intValue2: 5, intValue3: 1 });
  for (const one of [...role.map.actors.values()]) if (one instanceof Bot) role.map.remove(one);
  pass(130);
  expect(told(MsgId.S2C_2078)[0].intValue3).toBe(2);

  // Whoever has gone home is not found there any more.
  answer(friend, MsgId.C2S_191, { strValue: '6231' });
  // She calls once more and leaves straight away. The friend then answers a call whose caller is
  // no longer on that map, and gets 337 instead of being sent to an empty floor.
  ask(MsgId.C2S_2080);
  leave('6231');
  expect(answer(friend, MsgId.C2S_2174, call)).toBe(337);
});

test('up to the cliff one comes from the mountain of the beasts only', () => {
  expect(enter('6222')).toBe(402);
  role.give(TOKEN);
  // The list is worked out from left to right, so he stands on 6221 when he asks for 6222. The one
  // token pays for the mountain; the cliff asks for none.
  expect([enter('6221'), enter('6222'), role.map.id]).toEqual([null, null, '6222']);
});

test("the guild's map tells who has fallen and when he is back; its lord comes at his hours, once each", () => {
  new Guild('g', '同心盟').join(role);
  enter('6251');
  // Reads the newest message about the map. The value -1 means awake, a time still to come means
  // resting, and a time already past would tell the player nothing, so it gets a name that no
  // expectation accepts.
  const stateOf = (id: string) => {
    const { strValue2 } = told(MsgId.S2C_596)[0].list.find(
      (one: { strValue: string }) => one.strValue === id,
    );
    return Number(strValue2) === -1 ? 'awake' : Number(strValue2) > now() ? 'resting' : 'nobody knows';
  };
  const fell = (id: string) => {
    const { boss } = role.map.lairs.find(({ row }) => row.id === id)!;
    hurt(boss, boss.hp, role);
  };
  hold(world, 'hd_jindi', 400_000);
  pass(1);
  fell('2401');
  expect([stateOf('2401'), stateOf('2402'), stateOf('2409')]).toEqual(['resting', 'awake', 'awake']);
  // The same 130 seconds bring an ordinary boss of this map back but not its lord. The event is
  // held for longer than the whole test takes, so the lord's absence does not come from the event
  // being over.
  pass(130);
  expect(stateOf('2401')).toBe('awake');
  fell('2409');
  expect(stateOf('2409')).toBe('resting');
  pass(130);
  expect(stateOf('2409')).toBe('resting');
});

test.each([
  ['2001', 'last blow', '', ['乙']],
  ['2101', 'harm, others share', 's1.甲', ['甲', '乙']],
  ['B621301', 'most harm alone', 's1.甲', ['甲']],
  ['2401', 'harm of a guild', '甲盟', ['甲盟']],
])('what %s leaves belongs by %s, and its panel says so', (id, _rule, name, heirs) => {
  const kind = row('MonsterData', id)!;
  const other = come('乙');
  for (const one of [role, other]) {
    world.enter(one, '1003', { x: 30, y: 30 });
    // Names carry a prefix of three characters, "s1.", so "s1.甲" gives the guild "甲盟". The guild's
    // id and name are made equal, which lets an owner's id be read as a name below.
    const guild = `${one.main.name.slice(3)}盟`;
    Object.assign(one.main, { bpId: guild, bpName: guild });
  }
  const owners = new Set<string>();
  // One fall may leave nothing, or things for just one heir. Forty falls gather the owners in a
  // set until everybody entitled has very likely appeared.
  for (let i = 0; i < 40; i++) {
    const monster = monsterOf(kind, role);
    role.map.add(monster, role);
    hurt(monster, monster.maxHp * 0.6, role);
    // Asked between the two blows, when the first has done 60% and the other nothing. A monster
    // that goes to the last blow has no owner yet, hence the empty name.
    expect(ask(MsgId.C2S_388, { strValue: monster.id }).name).toBe(name);
    hurt(monster, monster.hp, other);
    for (const drop of role.map.actors.values()) {
      // Drops of earlier rounds may still lie there; only those of this monster count.
      if (drop instanceof Drop && drop.from === monster) owners.add(drop.owner);
    }
  }
  // A player's id becomes his short name. An id that belongs to neither player is a guild's and
  // stays as it is.
  const names = [...owners].map(
    (owner) => [role, other].find((one) => one.id === owner)?.main.name.slice(3) ?? owner,
  );
  expect(names.sort()).toEqual([...heirs].sort());
});

test('a monster that nobody has disturbed for a while takes its time when it gives chase', () => {
  const { map } = role;
  world.enter(role, '1003', { x: 30, y: 30 });
  const [wolf] = [...role.map.actors.values()].filter(
    (one) => one instanceof Monster && one.row.id === '2004',
  ) as [Monster];
  world.enter(role, '1003', { x: wolf.x + 3, y: wolf.y });
  pass(1);
  world.enter(role, map.id);
  // The wolf is left alone for a minute. If the time that has passed were turned into steps at
  // once, he would be at his prey in a moment; one second of chase may take him 3 at most.
  pass(60);
  world.enter(role, '1003', { x: wolf.x + 10, y: wolf.y });
  wolf.prey = role;
  const from = { x: wolf.x, y: wolf.y };
  pass(1);
  expect(distance(wolf, from)).toBeLessThanOrEqual(3);
});

test.each([
  ['九尾天狐', 'calls helpers', (boss: Boss) => helpers(boss) > 0],
  [
    '沧海蛟龙',
    'poisons the ground',
    (boss: Boss) => [...boss.map.actors.values()].some((one) => 'harm' in one && 'kind' in one),
  ],
  [
    '点名判官',
    'says whom it wants',
    (boss: Boss) => told(MsgId.S2C_103).some(({ strs }) => strs[0] === boss.row.id),
  ],
])('%s %s', (name, _habit, isSo) => {
  // With this much life the role outlasts the whole fight, so the boss does not stop for want of
  // an opponent.
  role.setAll([
    [NET_ATT.net_maxhp, 90_000_000],
    [NET_ATT.net_hp, 90_000_000],
  ]);
  const lairs = ['3011', '3012', '3212'].flatMap((id) => world.map(id)!.lairs);
  const { boss, map, home } = lairs.find((lair) => lair.row.name === name)!;
  world.enter(role, map.id, home);
  let seen = false;
  for (let i = 0; i < 300 && !seen; i++) {
    // One point of harm at a time keeps the fight going without killing the boss. The habit is
    // looked for after every step of 100, so a short-lived one is not missed, for at most 300
    // steps or 30 seconds.
    hurt(boss, 1, role);
    pass(0.1);
    seen = isSo(boss as Boss);
  }
  expect(seen).toBe(true);
});

test('half dead he rages, until those who fight him are gone', () => {
  role.setAll([
    [NET_ATT.net_maxhp, 90_000_000],
    [NET_ATT.net_hp, 90_000_000],
  ]);
  const { boss, map, home } = world.map('3011')!.lairs[0]!;
  world.enter(role, map.id, home);
  // Others on the map could go on fighting the boss after this role has left, and then he would
  // not calm down.
  for (const other of [...map.actors.values()])
    if (other instanceof Role && other !== role) map.remove(other);
  const isRaging = (part: number) => {
    hurt(boss, part * boss.maxHp, role);
    pass(4);
    return boss.bears(RAGE);
  };
  // The blows add up: after 40% he has 60% left and is calm, after another 20% he has 40% left and
  // rages.
  expect([isRaging(0.4), isRaging(0.2)]).toEqual([false, true]);
  // The role stays on the map and is merely set down at its entrance, far enough for the boss to
  // give up the fight, lose his rage and be whole again.
  Object.assign(role, map.entrance());
  pass(4);
  expect([boss.bears(RAGE), boss.hp]).toEqual([false, boss.maxHp]);
});

const helpers = ({ map }: Boss) =>
  [...map.actors.values()].filter((one) => one instanceof Monster && !(one instanceof Boss)).length;
