/*
 * Tests how `TaskManager` words tasks, leads the player along the main line and holds back when
 * something is in the way. Commands are caught by a spy on `CmdUtils.doCmd` instead of being run,
 * and `commands` turns them into text to compare. Tasks come in through `add` and `progress`,
 * built like messages of the server, and time passes only when a test calls `onFrame`. The state
 * before each test is a player of level 30 on map 1001 who has finished TZ001.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../tests/tables';
import { NET_ATT } from '../data/attr/NetAtt';
import { ConfigManager } from '../data/config/ConfigManager';
import { DataFileName } from '../data/config/DataFileName';
import { TASK_STATUS } from '../data/const/tasks';
import { GlobalData } from '../data/player/GlobalData';
import { input } from '../engine';
import { TimeManager } from '../kit/TimeManager';
import { create } from '../net/message';
import { IntStr2Msg, LoginRes4 } from '../net/proto/messages';
import { MapManager } from '../play/MapManager';
import { PickManager } from '../play/PickManager';
import { CmdUtils } from '../ui/CmdUtils';
import { LayerManager } from '../ui/LayerManager';
import { MsgManager } from '../ui/messages/MsgManager';
import { SysOpenManager } from '../ui/opening/SysOpenManager';
import { getRewardItems } from './rewards';
import { TaskManager } from './TaskManager';
import { waitsForLoot } from './waiting';

const { TASK_STATE_ACCEPTED, TASK_STATE_COMPLETE } = TASK_STATUS;
const done = vi.spyOn(CmdUtils, 'doCmd').mockReturnValue();
/**
 * Each command arrives as a list of words, so `['npc', '1001001']` is compared as `npc 1001001`.
 */
const commands = () => done.mock.calls.map(([command]) => command?.join(' '));
const player = () => GlobalData.playerData;
/**
 * Shared with the window mocks, whose `isReading` looks it up at each call; a test can thus open
 * or close a window after the mock is in place.
 */
let reads = false;

beforeEach(() => {
  sampleTables();
  GlobalData.startLogin();
  player().curMapId = '1001';
  player().netData.setValue(NET_ATT.net_level, 30);
  TaskManager.initTask(create(LoginRes4, { finishTasks: ['TZ001'] }));
  TaskManager.autoStatus = true;
  reads = false;
  vi.spyOn(LayerManager, 'instance', 'get').mockReturnValue({ isReading: () => reads } as never);
  // Comes last, so that no command given during the setup is counted in a test.
  done.mockClear();
});
// Whatever still waits for a frame goes with the instance and cannot run in the next test.
afterEach(() => TimeManager.destroyInstance());

const add = (id: string, status: number = TASK_STATE_ACCEPTED) =>
  TaskManager.addTask(create(IntStr2Msg, { strValue: id, intValue: status }));
/**
 * The count travels in `intValue2` and the status in `intValue3`; `intValue` is just filled.
 */
const progress = (id: string, count: number, status: number = TASK_STATE_ACCEPTED) =>
  TaskManager.updateTask({ strValue: id, intValue: 0, intValue2: count, intValue3: status });

test.each([
  ['灯笼小妖, with progress', 'TZ002', '1001', 1, [3], '敲醒灯笼小妖<color=#ff0000> 3/5</color>'],
  ['no progress yet', 'TZ002', '1001', 1, [], '敲醒灯笼小妖<color=#ff0000> 0/5</color>'],
  ['handed in to somebody', 'TZ002', '1001', 2, [5], '去见白鹤仙翁'],
  ['elsewhere', 'TZ013', '1001', 1, [2], '打退谷中狼妖<color=#ff0000> 2/4</color>'],
  ['on its map', 'TZ013', '1003', 1, [2], '谷中狼妖：2'],
  ['done on its map', 'TZ013', '1003', 2, [4], '岳衡在等你'],
  ['without a text for the end', 'TZ010', '1001', 2, [], '杏林问诊'],
  ['only offered', 'TZ002', '1001', 0, [], ''],
])('a task says what is to be done: %s', (_, id, map, status, count, text) => {
  player().curMapId = map;
  const row = TaskManager.getTaskConfigById(id)!;
  // TZ013 gets texts of its own for map 1003: on 1001 the case still expects the common text with
  // `2/4`, on 1003 the short one with the bare count.
  const there = id === 'TZ013' && { rmap: '1003', other: '%s：%d', other2: '%s在等你' };
  // Where the name itself is expected, the text for the end is emptied to force that fallback.
  // Spreading `false` adds nothing, so the other cases keep their row.
  const bare = text === row.name && { completeDesc: '' };
  expect(TaskManager.getTaskText({ ...row, ...there, ...bare }, status, count)).toBe(text);
});

test('no task leaves a place in its text empty', () => {
  const texts = ConfigManager.getAllData(DataFileName.Task)!.flatMap((row) =>
    [TASK_STATE_ACCEPTED, TASK_STATE_COMPLETE].map((status) => TaskManager.getTaskText(row, status)),
  );
  expect(texts.filter((text) => /%[sd]/.test(text))).toEqual([]);
});

test('rewards are those of the job; unknown kinds bring nothing', () => {
  // `constructor` exists on every plain object, so a lookup that also finds inherited names would
  // fail here. Job 1 picks E2 from `E1#E2#E3`, as counting starts at 0.
  const kinds = ['e_AddVocationItem', 'constructor', 'e_AddBindMoney'];
  expect(getRewardItems(kinds, [['E1#E2#E3', '2'], [], ['500']], 1)).toEqual([
    { id: 'E2', count: 2 },
    { id: '280001', count: 500 },
  ]);
});

test('the main line leads on when a task comes and when its goal is reached, other tasks do not', () => {
  add('TB001');
  // TZ002 belongs to the main line and gives the one command at once; TB001 before it and the step
  // to 3 give none.
  add('TZ002');
  progress('TZ002', 3);
  progress('TZ002', 5, TASK_STATE_COMPLETE);
  // Loot falls a moment after the kill has counted.
  expect([commands(), waitsForLoot()]).toEqual([['monster 2001'], true]);
  // The command to hand the task in comes with the next frame, no longer waiting for loot.
  TimeManager.instance.onFrame(1);
  expect(commands()).toEqual(['monster 2001', 'npc 1001001']);
  expect(TaskManager.getTaskStatus('TZ001')).toBe(TASK_STATUS.TASK_STATE_PASSED);
});

test('one herb leads to the next, but fruit that is taken in passing leads nobody off the main line', () => {
  add('TB003');
  add('TZ009');
  progress('TB003', 1);
  expect(commands()).toEqual(['npc 1001007']);
  // Asking for the side task by hand makes it lead: one command for the click and one for the next
  // herb. Before that, its progress gave none, and the only command came from TZ009.
  TaskManager.doTaskById('TB003');
  progress('TB003', 2);
  expect(commands().slice(1)).toEqual(['collect 4004', 'collect 4004']);
});

test('what holds the main line up: the level, drops as long as they lie there, an open window and other dungeons', () => {
  // At 125 the accepted task gives no command, yet below, once complete, it still leads to the
  // NPC: the level holds up the goal, not the handing in.
  player().netData.setValue(NET_ATT.net_level, 125);
  add('TZ002');
  expect(commands()).toEqual([]);
  // Whoever takes it stands on this map.
  progress('TZ002', 5, TASK_STATE_COMPLETE);
  TimeManager.instance.onFrame(1);
  expect(commands()).toEqual(['npc 1001001']);

  player().netData.setValue(NET_ATT.net_level, 30);
  done.mockClear();
  const drops = vi.spyOn(PickManager, 'isNeedPickItem').mockReturnValue(true);
  TaskManager.beginAutoMainTask();
  // Two frames show that the wait lasts as long as the drops do. After they are gone, two more
  // frames must bring exactly one command, not one per frame.
  TimeManager.instance.onFrame(1);
  TimeManager.instance.onFrame(1);
  expect(commands()).toEqual([]);
  drops.mockReturnValue(false);
  TimeManager.instance.onFrame(1);
  TimeManager.instance.onFrame(1);
  expect(commands()).toEqual(['npc 1001001']);

  done.mockClear();
  reads = true;
  TaskManager.beginAutoMainTask();
  TimeManager.instance.onFrame(1);
  // An open window holds the command back without counting as waiting for loot; the frame after it
  // closes brings the command.
  expect([commands(), waitsForLoot()]).toEqual([[], false]);
  reads = false;
  TimeManager.instance.onFrame(1);
  expect(commands()).toHaveLength(1);

  done.mockClear();
  vi.spyOn(MapManager.getInstance(), 'isFuBen').mockReturnValue(true);
  const task = TaskManager.getMainTask()!;
  // Copies the task and its config, so the stored task keeps its own `commitcmd1`.
  const leaving = (commitcmd1: string[] | null) => ({ ...task, config: { ...task.config, commitcmd1 } });
  const told = vi.spyOn(MsgManager, 'showMsg').mockReturnValue();
  // In a dungeon, a task whose command is to open a window brings a message and no command, while
  // `leavemap` and no command at all both lead on, which makes two.
  TaskManager.beginAutoMainTask(leaving(['open', 'BagDlg']));
  expect([commands(), told.mock.calls.length]).toEqual([[], 1]);
  TaskManager.beginAutoMainTask(leaving(['leavemap']));
  TaskManager.beginAutoMainTask(leaving(null));
  expect(commands()).toHaveLength(2);
});

test('who is led, and has opened a window on his way, hands the task in when he has closed it, once', () => {
  const showDlg = vi.fn();
  // Collects what is to run once no window is open; the test plays the closing by calling the
  // first entry itself.
  const waiting: (() => void)[] = [];
  const windows = { isReading: () => reads, whenFree: (then: () => void) => waiting.push(then), showDlg };
  vi.spyOn(LayerManager, 'instance', 'get').mockReturnValue(windows as never);
  add('TZ002', TASK_STATE_COMPLETE);
  reads = true;
  TaskManager.checkNpcTask('1001001');
  expect(showDlg).not.toHaveBeenCalled();
  waiting[0]!();
  expect(showDlg).toHaveBeenCalledOnce();
  // Who asks for it himself need not close anything.
  TaskManager.doTaskById('TZ002');
  TaskManager.checkNpcTask('1001001');
  expect(showDlg).toHaveBeenCalledTimes(2);
  TaskManager.submitTaskCallBack({ id: 'TZ002' });
  // The old callback runs once more after the task has been submitted and must find nothing to
  // hand in, so the count stays at 2.
  waiting[0]!();
  expect(showDlg).toHaveBeenCalledTimes(2);
});

test('a window of the story closes when its task is done, but not under the hand of the player', () => {
  // Closing also ends the reading, as it would with a real window; otherwise the main line would
  // stay held up and the last command would not come.
  const closeDlg = vi.fn(() => {
    reads = false;
  });
  const windows = { isReading: () => reads, isOpened: () => false, getDialogByName: () => ({}), closeDlg };
  vi.spyOn(LayerManager, 'instance', 'get').mockReturnValue(windows as never);
  // While the pointer is said to rest on the window, a frame leaves it open; as soon as it does
  // not, the next frame closes it and leads on.
  const rests = vi.spyOn(input, 'restsOn').mockReturnValue(true);
  add('TZ018');
  reads = true;
  progress('TZ018', 1, TASK_STATE_COMPLETE);
  TimeManager.instance.onFrame(1);
  expect(closeDlg).not.toHaveBeenCalled();
  rests.mockReturnValue(false);
  TimeManager.instance.onFrame(1);
  expect(closeDlg.mock.calls).toEqual([['WaiGuanDlg']]);
  expect(commands().at(-1)).toBe('npc 1001007');
});

test.each([
  ['opens a window', 'TZ003', () => TaskManager.beginAutoMainTask()],
  ['leads to somebody who has nothing else to say', 'TZ009', () => TaskManager.checkNpcTask('1001007')],
])(
  'what the main line has shown once it leaves to the player, and reminds him of it: it %s',
  (_what, id, lead) => {
    let open = '';
    const windows = { isReading: () => false, isOpened: (name: string) => name === open };
    vi.spyOn(LayerManager, 'instance', 'get').mockReturnValue(windows as never);
    // A window that did not open has shown nothing.
    add(id);
    TaskManager.beginAutoMainTask();
    // One command comes from adding the task and one from the call, since nothing has been shown
    // yet. Only with `open` set does `lead` count as having shown it, and the next call stays
    // silent.
    expect(commands()).toHaveLength(2);
    open = 'BagDlg';
    lead();
    done.mockClear();
    TaskManager.beginAutoMainTask();
    expect(commands()).toEqual([]);
    // Minutes in which he stands still.
    const minutes = [1, 2, 3, 4, 5, 6, 7].filter(() => {
      done.mockClear();
      TaskManager.remind();
      // For TZ009 each reminder is followed by the visit to the NPC, so that it counts as shown
      // again. TZ003 needs no such step, as its window stays open in the mock.
      if (done.mock.calls.length && id === 'TZ009') lead();
      return done.mock.calls.length;
    });
    // The pauses double: after the first reminder the next comes 2 calls later, then 4. The filter
    // keeps a minute when the number of commands is not 0.
    expect(minutes).toEqual([1, 3, 7]);
    done.mockClear();
    // A click by the player is not subject to these pauses and leads at once.
    TaskManager.doTaskById(id);
    expect(commands()).toHaveLength(1);
  },
);

test('whoever is not ready for a window of the story is told so ever more rarely, and led there once he is', () => {
  const windows = { isReading: () => false, isOpened: () => false };
  vi.spyOn(LayerManager, 'instance', 'get').mockReturnValue(windows as never);
  const isOpen = vi.spyOn(SysOpenManager.instance, 'checkIsOpen').mockReturnValue(false);
  const leads = () => {
    done.mockClear();
    TaskManager.remind();
    return done.mock.calls.length > 0;
  };
  add('TZ003');
  // Of eight calls the first, third and seventh give a command. The ninth does so too, because the
  // window has become available, not because a pause has run out.
  expect([1, 2, 3, 4, 5, 6, 7, 8].filter(leads)).toEqual([1, 3, 7]);
  isOpen.mockReturnValue(true);
  expect(leads()).toBe(true);
  // The spy sits on a shared instance and would otherwise keep its answer after this test.
  isOpen.mockRestore();
});
