/*
 * Tests what worn things, inner power and skills do in a fight, in a world where chance and time
 * are under control. Each test begins with a fresh role, lets it be struck or cast something, and
 * compares life, inner power or the rest of skills before and after. Where luck matters the
 * world's dice are replaced, and where time matters the world is stepped on by milliseconds.
 */
import { expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { Attack_Result } from '#src/data/const/combat';
import { MsgId } from '#src/net/proto/MsgId';
import { outfit } from '../outfit';
import { PLAN } from '../tables/EquipsData.plan';
import { Role } from '../world';
import { SHIELD, strike } from '../world/blows';
import { skillsOf } from './fighting';
import { answer, begin } from './headless';
import { learn } from './skills';

test('inner power and the pieces of the plan soften a blow, and the shell saves whoever is nearly dead', () => {
  const { world, role } = begin();
  const other = new Role('乙', 0, 1);
  outfit(other, 100);
  world.enter(other, '1001', { x: 51, y: 50 });
  // Nobody is lucky.
  vi.spyOn(world, 'random').mockReturnValue(99);
  const blow = () => {
    // Each blow meets full life and full inner power, so that blows can be compared with one
    // another.
    role.refill();
    const before = role.hp;
    strike(other, role);
    return before - role.hp;
  };

  const full = blow();
  role.setAll([
    [NET_ATT.mpJianShangLimit, 0.12],
    [NET_ATT.mpJianShangRate, 600],
  ]);
  const power = role.get(NET_ATT.net_maxmp);
  expect(blow() / full).toBeCloseTo(0.88, 2);
  // The blow began with full power, so what is missing now is what was absorbed: 12 percent of the
  // full blow, give or take 5 for rounding.
  expect(power - role.power).toBeCloseTo(0.12 * full, -1);
  // Without inner power there is nothing that softens.
  role.power = 0;
  role.hp = role.maxHp;
  expect(strike(other, role).neili).toBe(0);
  expect(role.maxHp - role.hp).toBe(full);

  for (const id of PLAN) role.wear(id);
  expect(blow() / full).toBeLessThan(0.91);
  expect(role.bears(SHIELD)).toBe(false);
  // The shell asks for at most 0.3 of his life after a blow. The blow before left him above that,
  // this one takes him below.
  role.hp = Math.round(0.3 * role.maxHp);
  strike(other, role);
  expect(role.bears(SHIELD)).toBe(true);
});

test('a short shield does not end a longer one', () => {
  const { world, role } = begin();
  // The longer one comes first: after 5 seconds the 3 are over, and of the 8 there are 3 left.
  for (const seconds of [8, 3]) role.bear(SHIELD, seconds);
  world.step(5000);
  role.endure();
  expect(role.bears(SHIELD)).toBe(true);
});

test('what is worn makes blows critical more often, and harder then', () => {
  const { world, role } = begin();
  const other = new Role('乙', 0, 1);
  outfit(other, 100);
  world.enter(other, '1001', { x: 51, y: 50 });
  /** What a hundred blows take that end in every way. */
  const criticals = () =>
    Array.from({ length: 100 }, (_, luck) => {
      // The die of a hundred shows each number from 0 to 99 once, and other dice show their
      // highest. So a chance in percent can be counted exactly.
      vi.spyOn(world, 'random').mockImplementation((below) => (below === 100 ? luck : below - 1));
      other.refill();
      const { attackResult } = strike(role, other);
      return attackResult === Attack_Result.CRIT ? other.maxHp - other.hp : 0;
    }).filter(Boolean);
  const usual = criticals();
  role.setAll([
    [NET_ATT.attr_BJ, role.get(NET_ATT.attr_BJ) + 0.08],
    [NET_ATT.attr_BS, 2000],
  ]);
  const keen = criticals();
  // 0.08 more chance makes eight more of the hundred blows critical.
  expect(keen.length).toBe(usual.length + 8);
  expect(keen[0]! / usual[0]!).toBeGreaterThan(1.2);
});

test('a login tells how long each skill still rests', () => {
  const { role, world } = begin();
  const { id } = role.main.skills.find((skill) => skill.id.startsWith('10040'))!;
  const rest = () => skillsOf(role).find((skill) => skill.id === id)!.time;
  expect(rest()).toBe(0);
  answer(role, MsgId.C2S_371, { skillId: id, targetList: [] });
  const whole = rest();
  world.step(2000);
  // The rest is told in seconds: 2000 milliseconds take 2 off it.
  expect([whole > 5, whole - rest()]).toEqual([true, 2]);
  world.step(20_000);
  expect(rest()).toBe(0);
});

test('who makes his other skills ready again waits for that one itself', () => {
  const { role } = begin();
  const rest = () => skillsOf(role).filter(({ time }) => time > 0);
  const cast = (skillId: string) => answer(role, MsgId.C2S_371, { skillId, targetList: [] });
  // The order matters: the first skill must already rest when the second one makes it ready.
  for (const skillId of ['10020001', '14001001']) {
    learn(role, skillId);
    cast(skillId);
  }
  expect(rest().map(({ id }) => id)).toEqual(['14001001']);
});
