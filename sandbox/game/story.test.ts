/** The main line, from a newcomer's first step to his own name. */
import { expect, test } from 'vitest';
import { TASK_TYPE } from '#src/data/const/tasks';
import { DialogName } from '#src/data/DialogName';
import { click } from '#src/engine/headless';
import type { NewItemDlg } from '#src/items/NewItemDlg';
import { LayerManager } from '#src/ui/LayerManager';
import { enter } from '../../tests/client';
import { joinLines, tick, unseen } from '../../tests/lockstep';
import { startSandbox } from '../server';
import { rows } from '../tables';
import { Role } from '../world';
import { beginStory } from './tasks';

/** Milliseconds. */
const MOST = 15 * 60_000;
/** What comes after it is up to the player. */
const BY_ITSELF = 'TZ016';

/** Presses what the game offers. */
function accept(): void {
  const offered = (name: string) => {
    const window = LayerManager.instance?.getDialogByName(name);
    return window?.node.activeInTree ? window : null;
  };
  const welcome = offered(DialogName.WelcomeDlg);
  const item = offered(DialogName.NewItemDlg) as NewItemDlg | null;
  if (welcome) click(welcome.node);
  else item?.onAct();
  // The main line waits for whoever chooses from a chest.
  offered(DialogName.ChooseItemDlg)?.onClickCloseBtn();
}

test('who only takes what he is offered gets there within fifteen minutes', async () => {
  const sandbox = await startSandbox({ alive: false });
  const { game } = sandbox;
  const role = new Role('newcomer', 0, 1);
  beginStory(role);
  game.account('newcomer').roles.push(role);
  enter(sandbox.url, 'newcomer', unseen);
  joinLines(game);

  const { finishTasks } = role.tasks;
  const line = rows('TaskData').filter(({ type }) => type === TASK_TYPE.TASK_MAINLINE);
  const story = line.slice(0, 1 + line.findIndex(({ id }) => id === BY_ITSELF));
  for (let frames = 1; !finishTasks.includes(BY_ITSELF) && game.world.now < MOST; frames++) {
    await tick(game);
    if (frames % 40 === 0) accept();
  }
  const ids = story.map(({ id }) => id);
  // What he did counts elsewhere, too.
  expect(finishTasks.filter((id) => ids.includes(id))).toEqual(ids);
  await sandbox.close();
});
