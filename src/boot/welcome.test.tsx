/*
 * Checks what follows once the client has started: a new character brings two milestones and the
 * welcome window, which starts the main task, while a player held back by the age check gets none
 * of it. begin emits the event that sets MainManager going and waits until things have settled.
 * The two spies are shared by the tests and are therefore reset before each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GlobalConfig } from '../data/player/GlobalConfig';
import { GlobalData } from '../data/player/GlobalData';
import { click, settle, step } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { rooms } from '../kit/rooms';
import { TimeManager } from '../kit/TimeManager';
import { PlatformManager } from '../platform/PlatformManager';
import { startWindows } from '../ui/headless';
import { LayerManager } from '../ui/LayerManager';
import { MainManager } from './MainManager';

const milestones = vi.spyOn(PlatformManager, 'sendActionNode');
const play = vi.spyOn(rooms.tasks, 'startPlay');

beforeEach(() => {
  startWindows();
  LayerManager.instance.node.addComponent(MainManager);
  GlobalData.startLogin();
  milestones.mockReset();
  play.mockReset();
  vi.spyOn(rooms.tasks, 'getMainTask').mockReturnValue({ id: 'TZ001' });
  vi.spyOn(rooms.systems, 'isOpenRecharge').mockReturnValue(true);
  PlatformManager.pid = 'mmo';
});
afterEach(() => startWindows());

async function begin(): Promise<void> {
  EventCenter.instance.emit(EventType.CLIENT_INIT_OVER);
  await settle();
}

test('a new character is greeted and led on once, by a click or after ten seconds', async () => {
  GlobalConfig.isFirstLogin = true;
  await begin();
  // The creation is reported before the entry into the game, and the mark of a first login is then
  // used up.
  expect(milestones.mock.calls).toEqual([['createRole'], ['EnterGameSuc']]);
  expect(GlobalConfig.isFirstLogin).toBe(false);

  const welcome = LayerManager.instance.getDialogByName('WelcomeDlg')!;
  TimeManager.instance.onFrame(3);
  expect(play).not.toHaveBeenCalled();
  click(welcome.node);
  step();
  // The window was closed by the click, so its ten seconds must not start the task a second time.
  TimeManager.instance.onFrame(10);
  expect(play).toHaveBeenCalledOnce();

  LayerManager.instance.showDlg('WelcomeDlg');
  await settle();
  // This time nobody clicks: the countdown itself starts the task, the second call in all, and
  // closes the window.
  TimeManager.instance.onFrame(10);
  expect(play).toHaveBeenCalledTimes(2);
  expect(LayerManager.instance.isOpened('WelcomeDlg')).toBe(false);
});

test('a player without a real name does not get into the game', async () => {
  Object.assign(PlatformManager, { pid: 'yy', isAdult: 0 });
  await begin();
  expect(LayerManager.instance.isOpened('WelcomeDlg')).toBe(false);
  expect(milestones).not.toHaveBeenCalled();
  expect(play).not.toHaveBeenCalled();
});
