/** A task leads to herbs, on a sandbox where others gather, too. */
import { expect, test } from 'vitest';
import { Collectable } from '../../sandbox/world/Collectable';
import { play, step } from '../../tests/client';
import { until } from '../../tests/network';
import { TASK_STATUS } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import { TaskManager } from './TaskManager';

const HERB = 'TB001';

test('whoever finds that others were faster goes on to the next herb', async () => {
  const { sandbox, role } = await play('lv20');
  const { world } = sandbox.game;
  const live = () => {
    world.step(1000 / 60);
    step();
  };
  const target = () => {
    const plant = role.map.actors.get(GlobalData.playerData.targetId ?? '');
    return plant instanceof Collectable ? plant : null;
  };
  TaskManager.doTaskById(HERB);
  await until(target, live);
  const lost = target()!;
  role.map.remove(lost);
  await until(() => target() && target() !== lost, live);
  await until(() => TaskManager.getTaskStatus(HERB) === TASK_STATUS.TASK_STATE_COMPLETE, live);
  // Then he has enough.
  for (let frames = 0; frames < 90; frames++) live();
  expect(target()).toBeNull();
  await sandbox.close();
});
