/** A task leads to herbs, on a sandbox where others gather, too, and monsters roam. */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { turnTo } from '../../sandbox/game/tasks';
import type { Sandbox } from '../../sandbox/server';
import { row } from '../../sandbox/tables';
import type { Role } from '../../sandbox/world';
import { monsterOf } from '../../sandbox/world/Boss';
import { Collectable } from '../../sandbox/world/Collectable';
import { play, step } from '../../tests/client';
import { until as wait } from '../../tests/network';
import { TASK_STATUS } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import { PlayerControl } from '../play/PlayerControl';
import { TaskManager } from './TaskManager';

const HERB = 'TB001';
let sandbox: Sandbox;
let role: Role;

beforeAll(async () => {
  ({ sandbox, role } = await play('lv20'));
});
afterAll(() => sandbox.close());

/**
 * One frame: the sandbox's world moves on by a sixtieth of a second, then the client takes its
 * step. Every wait in these tests runs on such frames.
 */
const live = () => {
  sandbox.game.world.step(1000 / 60);
  step();
};
const until = (condition: () => unknown) => wait(condition, live);
const target = () => {
  const plant = role.map.actors.get(GlobalData.playerData.targetId ?? '');
  // Monsters can be targets as well, so whatever is not a plant counts as none, and so does one
  // that has left the map.
  return plant instanceof Collectable ? plant : null;
};
const isDone = (id: string) => TaskManager.getTaskStatus(id) === TASK_STATUS.TASK_STATE_COMPLETE;

test('whoever finds that others were faster goes on to the next herb', async () => {
  TaskManager.doTaskById(HERB);
  await until(target);
  const lost = target()!;
  role.map.remove(lost);
  // Once the lost plant is off the map, target() gives null until the next is chosen, so both
  // halves are needed.
  await until(() => target() && target() !== lost);
  await until(() => isDone(HERB));
  // Then he has enough.
  for (let frames = 0; frames < 90; frames++) live();
  // 90 frames make a second and a half of the world's time.
  expect(target()).toBeNull();
});

test('whoever is struck meanwhile strikes back, and goes on', async () => {
  turnTo(role, 'TZ004');
  // doTaskById does nothing for a task that the client does not have yet.
  await until(() => TaskManager.getMainTaskId() === 'TZ004');
  TaskManager.doTaskById('TZ004');
  await until(() => PlayerControl.getInstance().isCollecting);
  const wolf = monsterOf(row('MonsterData', '2004')!, role);
  role.map.add(wolf, role);
  // This shows an interruption only because the wolf came after gathering had begun.
  await until(() => !PlayerControl.getInstance().isCollecting);
  await until(() => wolf.isDead);
  await until(() => isDone('TZ004'));
});
