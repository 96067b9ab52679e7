/** A task sends the player to hunt, on a sandbox where other monsters live there, too. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { turnTo } from '../../sandbox/game/tasks';
import type { Sandbox } from '../../sandbox/server';
import { row } from '../../sandbox/tables';
import type { Role } from '../../sandbox/world';
import { monsterOf } from '../../sandbox/world/Boss';
import { hurt, showCast } from '../../sandbox/world/blows';
import { Monster } from '../../sandbox/world/Monster';
import { play, step } from '../../tests/client';
import { until } from '../../tests/network';
import { comeBackAlone } from '../../tests/rough';
import { ItemConst } from '../data/const/items';
import { TASK_STATUS } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import { AIManager } from '../play/AIManager';
import { TaskManager } from './TaskManager';

const TASK = 'TZ013';
const prey = row('TaskData', TASK)!.finishConditionPars![0]!;
let sandbox: Sandbox;
let role: Role;

beforeAll(async () => {
  ({ sandbox, role } = await play('lv30'));
});
afterAll(() => sandbox.close());

const live = () => {
  role.refill();
  sandbox.game.world.step(1000 / 60);
  step();
};

test('a stone that saves the player, or a lost line, does not make him forget whom he hunts', async () => {
  const struck: string[] = [];
  // Asking also takes notes: each frame in which the current target has lost health adds its row's
  // id to the list, so one monster may stand there many times. A target not yet hurt does not
  // count.
  const hunts = () => {
    const { preyId, targetId, isAutoFighting } = GlobalData.playerData;
    const target = role.map.actors.get(targetId ?? '');
    if (isAutoFighting && target instanceof Monster && target.hp < target.maxHp) struck.push(target.row.id);
    return isAutoFighting && preyId === prey && struck.length > 0;
  };
  turnTo(role, TASK);
  role.give(ItemConst.RandomItemId, 1);
  await until(() => TaskManager.getTaskStatus(TASK) === TASK_STATUS.TASK_STATE_ACCEPTED, live);
  TaskManager.doTaskById(TASK);
  await until(hunts, live);

  const before = [role.x, role.y].join();
  AIManager.transferByRandom();
  // Both coordinates are joined into one text, so a change in either ends the wait.
  await until(() => [role.x, role.y].join() !== before, live);
  // Emptied in place, because hunts() keeps writing to this same array. With the old entries left
  // in, it could be satisfied without a new blow.
  struck.length = 0;
  await until(hunts, live);

  comeBackAlone();
  role.session!.kill();
  // First the old session must be gone, or the next wait could end at once on that one.
  await until(() => !role.session, live);
  await until(() => role.session, live);
  struck.length = 0;
  await until(hunts, live);
  // The list was emptied after the return, so this speaks for the blows noted since then; the set
  // folds repeated ids into one.
  expect(new Set(struck)).toEqual(new Set([prey]));
});

test('while others were faster he waits for his prey, and strikes only who strikes him', async () => {
  const { map } = role;
  const { world } = sandbox.game;
  const target = () => map.actors.get(GlobalData.playerData.targetId ?? '');
  // It leaves everybody in peace.
  const lantern = monsterOf(row('MonsterData', '2001')!, role);
  map.add(lantern, role);
  let isLeftAlone = true;
  const wait = () => {
    // Cleared again before each frame, so whatever has appeared since cannot become the target
    // instead of the lantern.
    for (const one of map.actors.values()) if (one instanceof Monster && one !== lantern) map.remove(one);
    live();
    // Once false it stays false, so even a single frame with the lantern as target is noticed.
    isLeftAlone &&= target() !== lantern;
  };
  const end = world.now + 5000;
  await until(() => world.now > end, wait);
  expect(isLeftAlone).toBe(true);
  // The result of the blow goes into the cast that is shown next.
  const actors = [hurt(role, 1, lantern)];
  showCast(lantern, { skillId: 10_000_001, dir: 0, targetX: role.x, targetY: role.y, actors });
  await until(() => !isLeftAlone, wait);
});
