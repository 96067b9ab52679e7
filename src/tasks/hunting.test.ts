/** A task sends the player to hunt, on a sandbox where other monsters live there, too. */
import { expect, test } from 'vitest';
import { turnTo } from '../../sandbox/game/tasks';
import { row } from '../../sandbox/tables';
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

test('a stone that saves the player, or a lost line, does not make him forget whom he hunts', async () => {
  const { sandbox, role } = await play('lv30');
  const { world } = sandbox.game;
  const live = () => {
    role.refill();
    world.step(1000 / 60);
    step();
  };
  const prey = row('TaskData', TASK)!.finishConditionPars![0]!;
  const struck: string[] = [];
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
  await until(() => [role.x, role.y].join() !== before, live);
  struck.length = 0;
  await until(hunts, live);

  comeBackAlone();
  role.session!.kill();
  await until(() => !role.session, live);
  await until(() => role.session, live);
  struck.length = 0;
  await until(hunts, live);
  expect(new Set(struck)).toEqual(new Set([prey]));
  await sandbox.close();
});
