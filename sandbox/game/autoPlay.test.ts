/** A whole client plays by itself in a world whose clock is moved by hand. */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { NET_ATT } from '#src/data/attr/NetAtt';
import { ItemConst, ItemIndex } from '#src/data/const/items';
import { GlobalData } from '#src/data/player/GlobalData';
import { ItemManager } from '#src/items/ItemManager';
import { EventCenter } from '#src/kit/EventCenter';
import { EventType } from '#src/kit/EventType';
import { MsgId } from '#src/net/proto/MsgId';
import { AIManager } from '#src/play/AIManager';
import { PickManager } from '#src/play/PickManager';
import { PickPetManager } from '#src/play/PickPetManager';
import { TaskManager } from '#src/tasks/TaskManager';
import { enter, me, PlayerControl, see } from '../../tests/client';
import { frame } from '../../tests/lockstep';
import { until as wait } from '../../tests/network';
import { outfit } from '../outfit';
import { Refusal } from '../Refusal';
import { type Sandbox, startSandbox } from '../server';
import { row } from '../tables';
import { Role } from '../world';
import { monsterOf } from '../world/Boss';
import { hurt, showCast } from '../world/blows';
import { Drop } from '../world/Drop';
import { Monster } from '../world/Monster';
import { PickPet } from '../world/PickPet';
import { travel } from './maps';
import { turnTo } from './tasks';

let sandbox: Sandbox;
/**
 * One character serves all the tests, so what a test changes in his bag, his pet or his rank stays
 * with him unless the test undoes it.
 */
const role = new Role('stroller', 0, 1);
const control = () => PlayerControl.getInstance();
const data = () => GlobalData.playerData;

const tick = () => frame(sandbox.game);
/** A boss, and the task of the main line that asks for it; whoever takes it lives on another map. */
const TIGER = { id: '2103', task: 'TZ015' } as const;

/** Time passes for both until it is so. */
const until = (condition: () => unknown) => wait(condition, tick);
/**
 * Measured by the clock of the world, not in real time: from 10,000 three seconds end at 13,000,
 * or slightly later, at the first check after the tick that reaches it.
 */
async function pass(seconds: number): Promise<void> {
  const end = sandbox.game.world.now + seconds * 1000;
  await until(() => sandbox.game.world.now >= end);
}
/**
 * Asks the server's side, so the client may not have drawn them yet.
 */
const monsters = () =>
  [...role.seen].filter((actor): actor is Monster => actor instanceof Monster && !actor.isDead);

beforeAll(async () => {
  sandbox = await startSandbox({ alive: false });
  outfit(role, 80);
  Object.assign(role.main, { x: 63, y: 42 });
  // He has to be in the account before the client enters under the same name, so that it finds a
  // grown character there.
  sandbox.game.account('stroller').roles.push(role);
  enter(sandbox.url, 'stroller');
  await until(() => me() && monsters().length);
});
afterAll(() => sandbox.close());
beforeEach(async () => {
  // Tests replace answers of the server and leave their spies behind; the next one needs the real
  // handlers.
  vi.restoreAllMocks();
  control().stopMoveAndFight();
  role.refill();
  // Whoever arrives stops fighting: he may begin only when the client has heard of it.
  const arrived = vi.fn();
  // Listening has to begin before the journey, or the event could pass unheard.
  EventCenter.instance.once(EventType.MAP_ENTER, arrived);
  travel(role, '1001', { x: 63, y: 42 });
  // The client must also have caught up with the server's position, since tests compare places and
  // start fights right away.
  await until(() => arrived.mock.calls.length && monsters().length && me()!.logicX === role.x);
});

test('finds enemies, kills them and takes what falls, until it is told to stop', async () => {
  const taken = vi.spyOn(Drop.prototype, 'take');
  const killed = vi.spyOn(role, 'earn');
  control().startAutoFight();
  await until(() => killed.mock.calls.length > 12 && taken.mock.calls.length > 4);
  control().stopMoveAndFight();
  await until(() => me()!.isIdle);
  // Read after he has come to rest, so that the last step of the fight does not count as
  // disobedience.
  const { x, y } = role;
  // A fresh spy, which knows nothing of the blows struck before the stop.
  const cast = vi.spyOn(sandbox.game.replies as any, MsgId.C2S_371);
  await pass(3);
  expect([role.x, role.y]).toEqual([x, y]);
  expect(cast).not.toHaveBeenCalled();
});

/**
 * Refuses as real handlers do, by throwing; it takes their place in a spy.
 */
const no = () => {
  throw new Refusal(-1);
};

// The mock replaces the whole handler, so with none of the three answers does the server take the
// drop from the map.
test.each<[what: string, answer: (request: { list: readonly string[] }) => unknown]>([
  ['refuses', no],
  ['hands nothing over', ({ list }) => ({ list })],
  ['says nothing', () => {}],
])('while the server %s the fight goes on, and the drop can be taken later', async (_what, answer) => {
  const ask = vi.spyOn(sandbox.game.replies as any, MsgId.C2S_315).mockImplementation(answer as never);
  const drop = new Drop(role.map, role, '210001', 1, role.id);
  // The client must know of the drop before the fight begins, as it is the client that decides to
  // pick it up.
  await until(() => PickManager.isNeedPickItem(true));
  control().startAutoFight();
  await until(() => ask.mock.calls.length);
  // Set after the first request for the drop, so any cast it counts proves that the fight
  // outlasted the failed attempt.
  const cast = vi.spyOn(sandbox.game.replies as any, MsgId.C2S_371);
  await until(() => cast.mock.calls.length);
  expect(role.map.actors.has(drop.id)).toBe(true);
  // With the real handler back, the drop can vanish only if the client asks for it once more.
  ask.mockRestore();
  await until(() => !role.map.actors.has(drop.id));
});

test('a random stone leads to where the fight goes on; one that does not work changes nothing', async () => {
  role.give(ItemConst.RandomItemId, 9);
  control().startAutoFight();
  const jump = async () => {
    await until(() => AIManager.transferByRandom(false));
    // He is leaving already, and fights on until he is gone.
    expect([AIManager.transferByRandom(false), data().isAutoFighting]).toEqual([false, true]);
  };
  // Both steps are needed: he still fights while he is leaving, so waiting for the fight alone
  // would succeed before he had gone anywhere.
  const arrives = async () => {
    await until(() => !data().isAutoFighting);
    await until(() => data().isAutoFighting);
  };
  const use = vi.spyOn(sandbox.game.replies as any, MsgId.C2S_302);
  // Holds for one request. Once both such answers are used up, the spy passes requests on to the
  // real handler, which the last jump relies on.
  use.mockImplementationOnce(no);
  await jump();
  await until(() => !control().isLeaving);
  expect(data().isAutoFighting).toBe(true);
  use.mockImplementationOnce(() => {});
  await jump();
  // The answer was only late.
  travel(role, '1001', { x: 63, y: 42 });
  await arrives();
  await jump();
  await arrives();
});

test.each(['by hand', 'by himself'])(
  'what the boss of the story leaves comes along: struck down %s',
  async (how) => {
    // Kept from the start, because `role.map` is another map by the time the drop is looked for.
    const { map } = role;
    turnTo(role, TIGER.task);
    const boss = monsterOf(row('MonsterData', TIGER.id)!, role);
    map.add(boss, role);
    // Any blow that does harm is now enough to kill it.
    boss.hp = 1;
    await until(() => see(boss.id) && TaskManager.getMainTaskId() === TIGER.task);
    TaskManager.autoStatus = true;
    if (how === 'by himself') control().startAutoFight();
    control().doThingClick(see(boss.id)!);
    await until(() => boss.isDead);
    // What it leaves by itself is up to chance.
    const drop = new Drop(map, boss, '210001', 1, role.id);
    await until(() => role.map !== map);
    // This belongs to the client as a whole and is not reset before the next test, where the story
    // would otherwise go on leading him about.
    TaskManager.autoStatus = false;
    expect(map.actors.has(drop.id)).toBe(false);
  },
);

test('into a full bag goes what joins others of its kind, and nothing else', async () => {
  const { items, map } = role;
  const [potion, piece] = ['210001', 'E2041'];
  // Gives the potion on the ground a stack to join once every free slot is filled.
  role.earn([[potion, 1]], {});
  const size = role.sizeOf(ItemIndex.packge);
  for (let slot = 0; slot < size; slot++)
    if (!items.at(ItemIndex.packge, slot)) items.add({ id: 'E1011', currentIndexY: slot });
  // The slots were filled on the server directly, so the client has to be told before it can find
  // its bag full.
  role.tellItems();
  await until(() => ItemManager.isBagFull());
  const [more, other] = [potion, piece].map((id) => new Drop(map, role, id, 1, role.id));
  control().startAutoFight();
  await until(() => !map.actors.has(more!.id));
  // The potion is gone by now; these seconds give him time to take the other piece as well, if he
  // wrongly would.
  await pass(3);
  expect(map.actors.has(other!.id)).toBe(true);
  // Empties the slots again for the tests that follow with the same character.
  for (const item of items.in(ItemIndex.packge).filter(({ id }) => id === 'E1011')) items.setCount(item, 0);
  role.tellItems();
});

/** A monster leaves him so many percent of his life. */
function wound(left: number): void {
  // Needs a living monster in sight, which is why callers wait for one first.
  const [by] = monsters() as [Monster];
  // The harm is reckoned from his present life: with 900 of 1000 left and 40 asked for, it is 900
  // - 400 = 500.
  const actors = [hurt(role, role.hp - (role.maxHp * left) / 100, by)];
  showCast(by, { skillId: 10_000_001, dir: 0, targetX: role.x, targetY: role.y, actors });
}

test('drinks while life is low, buys more, and leaves for home when it is nearly over', async () => {
  const potions = ['210001', '210002', '210003', '210004', '210007'];
  // Without any potion of his own he has to spend the money given below before he can drink.
  for (const id of potions) if (role.items.count(id)) role.take(id, role.items.count(id));
  role.earn({ money: 5000 });
  role.give(ItemConst.GoHomeItemId);
  control().startAutoFight();
  await until(() => monsters().length);
  wound(40);
  await until(() => role.hp > 0.6 * role.maxHp);
  await until(() => AIManager.getInstance().schedulerAutoDrug === 0);
  await until(() => !ItemManager.checkCanUseItem(ItemConst.GoHomeItemId));
  await until(() => monsters().length);
  wound(5);
  await until(() => role.main.mapId === '1002');
});

test('his pet comes along, also to a map that has still to be loaded', async () => {
  role.appearance.lingChongHuanHuaLevel = 1;
  // He gets the pet before he travels, so that it has to change maps with him.
  role.pet = new PickPet(role);
  travel(role, '1003');
  await until(() => data().curMapId === '1003' && me()!.logicX === role.x);
  await pass(1);
  // First the server's view of the pet, then the client's.
  expect(role.seen.has(role.pet)).toBe(true);
  expect(PickPetManager.hasPetPick()).toBe(true);
});

test.each(['1001', '1003'])(
  'fights ten minutes on map %s, and never stands about for long',
  async (mapId) => {
    travel(role, mapId);
    await until(() => data().curMapId === mapId && me()?.logicX === role.x);
    const { world, replies } = sandbox.game;
    const cast = vi.spyOn(replies as any, MsgId.C2S_371);
    const killed = vi.spyOn(role, 'earn');
    control().startAutoFight();
    // Counting starts now, so a long wait before the first blow is idle time, too.
    let [blows, lastBlow, idle] = [0, world.now, 0];
    for (const end = world.now + 600_000; world.now < end; ) {
      for (let i = 0; i < 4; i++) tick();
      // Both hear from each other.
      await new Promise((resolve) => setImmediate(resolve));
      // Compares totals, so several casts within one round move the time of the last blow once.
      if (cast.mock.calls.length > blows) [blows, lastBlow] = [cast.mock.calls.length, world.now];
      idle = Math.max(idle, world.now - lastBlow);
    }
    expect(idle).toBeLessThan(30_000);
    expect(killed.mock.calls.length).toBeGreaterThan(100);
  },
);

test('where nothing says where enemies are, only those with the right to it roam the map', async () => {
  const quiet = role.map.world.map('6210')!;
  // `splice(0)` empties the list and hands back what was in it, so the bosses leave the map and
  // its lairs are forgotten in one go.
  for (const { boss } of quiet.lairs.splice(0)) quiet.remove(boss);
  travel(role, '6210', { x: 48, y: 46 });
  await until(() => data().curMapId === '6210' && me()?.logicX === role.x);
  const from = { x: role.x, y: role.y };
  role.set(NET_ATT.net_vip, 3);
  // The client decides whether to roam, so it must have heard of the new value first.
  await until(() => data().getNetNumber(NET_ATT.net_vip) === 3);
  control().startAutoFight();
  await pass(3);
  expect({ x: role.x, y: role.y }).toEqual(from);
  // The fight is not started again: the change from 3 to 4 alone has to set him going.
  role.set(NET_ATT.net_vip, 4);
  // In a straight line: 4 across and 4 down is about 5.7 and enough, 3 and 4 is exactly 5 and not.
  await until(() => Math.hypot(role.x - from.x, role.y - from.y) > 5);
});
