/*
 * Drives the nudges with a mocked player and task and with frames made by hand, and looks at which
 * guides are shown or removed. The player and task objects are changed in place, and each part
 * goes on from where the last one left the counter of looks.
 */
import { expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { TASK_STATUS } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import { TimeManager } from '../kit/TimeManager';
import { TaskManager } from '../tasks/TaskManager';
import { startWindows } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { DialogLayer } from '../ui/windowConst';
import { ThingManager } from '../world/things/ThingManager';
import { GuideComp } from './GuideComp';
import { startNudges, stopNudges } from './nudge';

test('a newcomer who stands about for ten seconds is shown his task, until he moves', () => {
  startWindows({});
  GlobalData.startLogin();
  const player = { isIdle: true };
  vi.spyOn(ThingManager.instance, 'playerThing', 'get').mockReturnValue(player as never);
  const task = { config: {}, status: TASK_STATUS.TASK_STATE_ACCEPTED };
  vi.spyOn(TaskManager, 'getMainTask').mockReturnValue(task as never);
  vi.spyOn(TaskManager, 'getTaskCmd').mockReturnValue(['npc', '1']);
  const shown = vi.spyOn(GuideComp, 'showGuide').mockReturnValue(null);
  const removed = vi.spyOn(GuideComp, 'removeGuide');
  startNudges();
  const pass = (seconds: number) => {
    // Ten frames of 0.1 seconds make a second, and so one look.
    for (let i = 0; i < 10 * seconds; i++) TimeManager.instance.onFrame(0.1);
  };
  pass(9);
  expect(shown).not.toHaveBeenCalled();
  // The tenth look falls within these 15 seconds in all; the later ones must not show the guides
  // again.
  pass(6);
  expect(shown.mock.calls).toEqual([['next'], ['next_m']]);
  player.isIdle = false;
  removed.mockClear();
  // A little over a second is enough for one look to find him moving.
  pass(1.1);
  expect(removed.mock.calls).toEqual(expect.arrayContaining([['next'], ['next_m']]));

  // The tower opens to those of level 30: until then there are hunts.
  tables({
    MapPublicData: `
    id     | mapIntoRules | mapIntoRulesPars
    string | array;       | array;
    6051   | checkDengji  | 30`,
  });
  // At level 28 the map that needs 30 is closed, so the hunts are shown in place of the story.
  task.config = { finishCondition: 'f_IntoMap', finishConditionPars: ['6051', '6051'] };
  const level = vi.spyOn(GlobalData.playerData, 'level', 'get').mockReturnValue(28);
  player.isIdle = true;
  shown.mockClear();
  pass(15);
  expect(shown.mock.calls).toEqual([['hunt'], ['hunt_m']]);
  level.mockReturnValue(30);
  // Moving sets the counter back to 0; otherwise it would already be past ten and nothing would be
  // shown in any case.
  player.isIdle = false;
  pass(1.1);

  // A window waits for its own button.
  player.isIdle = true;
  shown.mockClear();
  LayerManager.instance.dlgList.set('NewItemDlg', { level: DialogLayer.Dialog } as never);
  pass(15);
  expect(shown).not.toHaveBeenCalled();
  stopNudges();
});
