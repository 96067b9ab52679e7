/** A whole client fights in a world whose clock is moved by hand. */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ActionType } from '#src/data/const/ThingConst';
import { until as wait } from '../../tests/network';
import { outfit } from '../outfit';
import { type Sandbox, startSandbox } from '../server';
import { row } from '../tables';
import { Role } from '../world';
import { Collectable } from '../world/Collectable';
import { Monster } from '../world/Monster';

let sandbox: Sandbox;
/**
 * Only types are named here, because `join` loads the modules anew for each test and these
 * variables hold the copies that the latest client uses.
 */
let client: typeof import('../../tests/client');
let SkillControl: typeof import('#src/skills/SkillControl').SkillControl;
let BuffManager: typeof import('#src/skills/BuffManager').BuffManager;
let data: typeof import('#src/data/player/GlobalData').GlobalData;
let role: Role;

/** Time passes for both until it is so. */
const until = (condition: () => unknown) =>
  wait(condition, () => {
    // One step is a sixtieth of a second, about 16.7 ms, and the world takes it before the client
    // does.
    sandbox.game.world.step(1000 / 60);
    client.step();
  });

/** Beside foxes or a boss, with all skills of the job. */
async function join(name: string, job: number, kind: string): Promise<void> {
  role = new Role(name, job, 1);
  outfit(role, 60);
  // He must live to see the end of it.
  role.set(NET_ATT.net_maxhp, 1e7);
  role.refill();
  const { mapId, referPoints } = row('MonsterData', kind)!;
  const [x, y] = referPoints![0]!;
  // The place is set and the role is in its account before the client enters under the same name.
  Object.assign(role.main, { mapId, x, y });
  sandbox.game.account(name).roles.push(role);
  // Forgets the modules loaded so far, so that the next client starts without the state of the
  // last one. The imports below must come after this: a copy loaded earlier would not be the one
  // with which the client works.
  vi.resetModules();
  client = await import('../../tests/client');
  ({ SkillControl } = await import('#src/skills/SkillControl'));
  ({ BuffManager } = await import('#src/skills/BuffManager'));
  ({ GlobalData: data } = await import('#src/data/player/GlobalData'));
  client.enter(sandbox.url, name);
  await until(() => client.me() && around(kind).length);
}
/**
 * Asks the server's side, not the client's. The dead are left out, so the first entry is one that
 * can still be fought.
 */
const around = (kind: string) =>
  [...role.seen].filter(
    (actor): actor is Monster => actor instanceof Monster && actor.row.id === kind && !actor.isDead,
  );
const seen = (monster: Monster) => client.see(monster.id)!.getData();

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  const { world } = sandbox.game;
  // Bound before the spy takes its place: the mock passes other limits on to the real method, and
  // calling `world.random` there would call the mock again.
  const random = world.random.bind(world);
  // Every blow hits: one that misses has no effect.
  vi.spyOn(world, 'random').mockImplementation((limit) => (limit === 100 ? 99 : random(limit)));
});
afterAll(() => sandbox.close());

test('a click kills, one monster after the other', async () => {
  await join('clicks', 0, '2002');
  for (let i = 0; i < 3; i++) {
    const [general] = around('2002') as [Monster];
    client.PlayerControl.getInstance().doThingClick(client.see(general.id)!);
    await until(() => client.see(general.id)?.isDead());
    expect(general.hp).toBe(0);
    // The body must also vanish from the client before the next round picks another.
    await until(() => !client.see(general.id));
  }
  expect(data.playerData.attackTargetId).toBeNull();
});

/** What a skill must have done to the boss, or to the player, as the client knows it. */
type Effect = (boss: Monster) => unknown;
const isHurt: Effect = (boss) => seen(boss).getNumber(NET_ATT.net_hp) < boss.maxHp;
const bears =
  (buff: string): Effect =>
  (boss) =>
    BuffManager.checkBuffByTemplateId(boss.id, buff);
/**
 * Looks up `role` only when called, since the table of skills below is built before `join` has
 * made one.
 */
const isBlessed = (buff: string) => () => BuffManager.checkBuffByTemplateId(role.id, buff);
const hasHelper = () => SkillControl.haveZhaoHuanWu();

test.each<[job: number, skills: Readonly<Record<number, Effect>>]>([
  [0, { 10010: isHurt, 10020: isHurt, 10040: bears('45101') }],
  [1, { 11010: bears('45103'), 11020: isHurt, 11040: isBlessed('45104') }],
  [2, { 12010: bears('45105'), 12020: isBlessed('45106'), 12030: bears('45102'), 13080: hasHelper }],
])('every skill does what it promises: job %i', async (job, skills) => {
  await join(`job${job}`, job, '2101');
  const [boss] = around('2101') as [Monster];
  // Keys that are whole numbers come in ascending order, however the table lists them.
  for (const [id, effect] of Object.entries(skills)) {
    await until(() => client.me()!.isIdle && !SkillControl.isPublicCding());
    // Life is restored on both sides, as `isHurt` compares what the client knows with the server's
    // maximum. Otherwise the wound from one skill would let the next pass without having struck.
    boss.hp = boss.maxHp;
    seen(boss).setValue(NET_ATT.net_hp, boss.maxHp);
    client.PlayerControl.getInstance().doThingClick(client.see(boss.id)!, false);
    SkillControl.manaulUseSkill(Number(id));
    await until(() => effect(boss));
    client.PlayerControl.getInstance().stopMoveAndFight();
  }
});

test('the soul of a rare boss is caught when he has hardly any life left', async () => {
  await join('catcher', 0, '2311');
  const [general] = around('2311') as [Monster];
  client.PlayerControl.getInstance().doThingClick(client.see(general.id)!, false);
  // The skill seizes only at a fifth of full life or less: of 1000, up to 200 would do, and this
  // leaves 100.
  general.hp = general.maxHp / 10;
  seen(general).setValue(NET_ATT.net_hp, general.hp);
  SkillControl.manaulUseSkill(15001);
  await until(() => client.see(general.id)?.isDead());
  expect(general.isDead).toBe(true);
  await until(() => data.playerData.tuJianZhuanHua?.list.length);
  expect(data.playerData.tuJianZhuanHua!.list.map(({ strValue3 }) => strValue3)).toEqual(['2311']);
});

test('a herb is gathered, unless the player goes away or fights', async () => {
  await join('gatherer', 0, '2002');
  const herb = [...role.map.actors.values()].find(
    (actor): actor is Collectable => actor instanceof Collectable && actor.time > 0 && role.seen.has(actor),
  )!;
  // Counted in the server's bag, so it grows only when the goods have really been given.
  const count = () => role.items.count('251404');
  const before = count();
  const control = client.PlayerControl.getInstance();
  const gather = async () => {
    control.doThingClick(client.see(herb.id)!);
    await until(() => control.isCollecting);
    expect(client.me()!.actionType).toBe(ActionType.YINCHANG);
  };
  // Each way of leaving is a function, so the fox is looked up only after the wait has found one
  // alive.
  for (const leave of [
    () => client.PlayerControl.startAutoMoveToMap('1001', role.x + 1, role.y),
    () => control.doThingClick(client.see(around('2002')[0]!.id)!),
  ]) {
    // Those killed by the tests before may not be back yet.
    await until(() => around('2002').length);
    await gather();
    leave();
    // No time passes between leaving and this check, so the client must drop both flags at once,
    // not upon an answer.
    expect([control.isCollecting, control.isReqCollect]).toEqual([false, false]);
    control.stopMoveAndFight();
    await until(() => client.me()!.isIdle);
    expect(count()).toBe(before);
  }
  // Nothing interrupts this time: the herb must reach the bag, then the gathering ends and the
  // plant disappears for the client.
  await gather();
  await until(() => count() > before);
  await until(() => !control.isCollecting && !client.see(herb.id));
});
