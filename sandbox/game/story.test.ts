/** The main line, from a newcomer's first step to his own name. */
import { expect, test } from 'vitest';
import { TASK_TYPE } from '#src/data/const/tasks';
import { enter } from '../../tests/client';
import { joinLines, tick, unseen } from '../../tests/lockstep';
import { Newcomer } from '../../tests/newcomer';
import { startSandbox } from '../server';
import { rows } from '../tables';
import { Role } from '../world';
import { beginStory } from './tasks';

/** Milliseconds. */
const MOST = 15 * 60_000;
/** What comes after it is up to the player. */
const BY_ITSELF = 'TZ016';

test('who only takes what he is offered gets there within fifteen minutes', async () => {
  const { game, url, close } = await startSandbox({ alive: false });
  const role = new Role('newcomer', 0, 1);
  beginStory(role);
  game.account('newcomer').roles.push(role);
  enter(url, 'newcomer', unseen);
  joinLines(game);

  const newcomer = new Newcomer(role);
  const { finishTasks } = role.tasks;
  const line = rows('TaskData').flatMap(({ id, type }) => (type === TASK_TYPE.TASK_MAINLINE ? id : []));
  for (const begin = game.world.now; !finishTasks.includes(BY_ITSELF) && game.world.now < begin + MOST; ) {
    for (const end = game.world.now + 2000; game.world.now < end; ) await tick(game);
    newcomer.accept();
  }
  // What he did counts elsewhere, too.
  const ids = line.slice(0, 1 + line.indexOf(BY_ITSELF));
  expect(finishTasks.filter((id) => ids.includes(id))).toEqual(ids);
  await close();
});
