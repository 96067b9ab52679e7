/*
 * Checks which systems count as open and what makes them open or close, using small tables written
 * into each test. `start` loads the rows, sets the player and the clock through `be`, and builds a
 * new manager, whose `init` sorts the rows into open and waiting without announcing anything.
 * Later openings, closings and refusals are gathered in `happened` as "+id", "-id" or the id of
 * the error, and `taken` reads and empties that list. So an expected string covers just what
 * happened since the last reading, in its order.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { tables } from '../../../tests/tables';
import { NET_ATT } from '../../data/attr/NetAtt';
import { ConfigManager } from '../../data/config/ConfigManager';
import { GlobalData } from '../../data/player/GlobalData';
import { EventCenter } from '../../kit/EventCenter';
import { EventType } from '../../kit/EventType';
import { fillRoom } from '../../kit/rooms';
import { SvrTimeUtils } from '../../kit/SvrTimeUtils';
import { PlatformManager } from '../../platform/PlatformManager';
import { conditions, openTypes, type SystemRow } from './rules';
import { SysOpenManager } from './SysOpenManager';

/**
 * Cells follow this order and trailing ones may be left out, so a row that needs only a late
 * column carries empty cells up to it.
 */
const HEAD = `
id     | openType | openPars | cmd    | activityId | parentId | desc   | sortIndex | pids   | opentime | kuafuOpen | rowId  | colId
string | number   | numbers; | array, | string     | string   | string | number    | array; | numbers; | number    | number | number`;
const DAY = 86_400_000;
/**
 * Months count from zero, so this is 2 June, 04:00 UTC, which is noon eight hours east of it.
 */
const NOON = Date.UTC(2025, 5, 2, 4);

interface State {
  level?: number;
  zs?: number;
  spirit?: number;
  vip?: number;
  /** Since the server opened. */
  day?: number;
  /** Seconds after noon. */
  time?: number;
}

/**
 * Values left out stay as they were, but day and time fall back to 1 and 0 with each call. Day 1
 * means the server opened at this very noon; day 3 puts the opening two days earlier.
 */
function be({ level, zs, spirit, vip, day = 1, time = 0 }: State): void {
  const set = (id: number, value?: number) => value !== undefined && GlobalData.setPlayerValue(id, value);
  set(NET_ATT.net_level, level);
  set(NET_ATT.net_zslevel, zs);
  set(NET_ATT.net_yuanshen_lv, spirit);
  set(NET_ATT.net_vip, vip);
  SvrTimeUtils.svrCurTime = NOON + time * 1000;
  SvrTimeUtils.svrOpenTime = NOON - (day - 1) * DAY;
}

let happened: string[] = [];
const taken = () => happened.splice(0).join(' ');
/**
 * Doubles as the target of both listeners, so that `targetOff(told)` can remove them together.
 */
const told = () => happened.push('told');

/** Enters the game with these systems. */
function start(rows: string, state: State = {}): SysOpenManager {
  // The manager is replaced only after table and state are in place, since `init` tests each row
  // at once.
  ConfigManager._dataMap = null;
  tables({ SystemOpenData: HEAD + rows });
  be(state);
  SysOpenManager.destroyInstace();
  SysOpenManager.instance.init();
  return SysOpenManager.instance;
}
const openIds = () => SysOpenManager.instance.getOpenedData().map((row) => row.id);

beforeEach(() => {
  GlobalData.startLogin();
  GlobalData.playerData.curMapId = '1';
  // Rows limited to other portals, such as "yy", are closed by this.
  PlatformManager.pid = 'mmo';
  PlatformManager.isMobileGame = false;
  happened = [];
  const { SYSTEM_OPEN, SYSTEM_CLOSE } = EventType;
  EventCenter.instance.on(SYSTEM_OPEN, (row: SystemRow) => happened.push(`+${row.id}`), told);
  EventCenter.instance.on(SYSTEM_CLOSE, (row: SystemRow) => happened.push(`-${row.id}`), told);
  // Only the activity "on" runs; rows tied to another one pass solely where a trigger leaves the
  // activity out.
  fillRoom('activities', { activeIsOpen: (id) => id === 'on' });
  fillRoom('messages', { showError: (id) => happened.push(id) });
});
afterEach(() => EventCenter.instance.targetOff(told));

// Ids come in table order, as `init` filters the rows without sorting the open ones. `late` wants
// level 50 on day 4, `early` ends after day 2, and `span` covers days 3 to 5 from level 10.
// `guild`, `past`, `portal` and `ended` stay closed throughout.
test.each<[State, string]>([
  [{ level: 29 }, 'early'],
  [{ level: 30 }, 'lv early'],
  [{ level: 30, zs: 1, spirit: 5, day: 2 }, 'lv zs spirit early'],
  [{ level: 30, zs: 1, spirit: 4, day: 3 }, 'lv zs span'],
  [{ level: 50, day: 4 }, 'lv late span'],
  [{ level: 9, vip: 4, day: 5 }, 'vip'],
  [{ level: 10, day: 5 }, 'span'],
  [{ level: 10, day: 6, time: 60 }, 'hour'],
  [{ level: 10, day: 6, time: 3601 }, ''],
])('what is open for %j: %s', (state, ids) => {
  // `opentime` is in seconds, the server clock in milliseconds.
  const noon = NOON / 1000;
  start(
    `
    lv     | 0  | 30
    zs     | 1  | 2;1
    spirit | 2  | 2;30;5
    hour   | 3  | 10     |  |     |  |  |  |       | ${noon + 1};${noon + 3600}
    late   | 7  | 4;50
    early  | 8  | 2;20
    vip    | 16 | 4
    span   | 20 | 3;5;10
    guild  | 14 | 1
    past   | 18 | 1
    portal | 0  | 1      |  |     |  |  |  | yy;37
    ended  | 0  | 1      |  | off |`,
    state,
  );
  expect(openIds().join(' ')).toBe(ids);
});

// Only thresholds crossed by this very step count. From 10 to 13, `twelve` opens as 10 < 12 <= 13,
// while `ten` stays closed as 10 < 10 fails, though its condition holds. The order follows
// `sortIndex`, with rows lacking one at the end.
test.each<[from: number, to: number, opened: string]>([
  [9, 10, '+ten'],
  [9, 13, '+twelve +late +ten'],
  [10, 13, '+twelve +late'],
  [13, 14, ''],
  [13, 20, '+spirit'],
])('from level %i to %i: %s', (from, to, opened) => {
  const manager = start(
    `
    ten    | 0  | 10
    late   | 7  | 1;13  |  |  |  |  | 2
    twelve | 0  | 12    |  |  |  |  | 1
    spirit | 2  | 1;20;0`,
    { level: from },
  );
  // What the player is done with stays away.
  for (const id of openIds()) manager.sysClose(id);
  // Discards the closings just made, so that only the level's effect is compared.
  taken();
  be({ level: to });
  manager.triggerByLv(to, from);
  expect(taken()).toBe(opened);
});

test('every kind of change opens what was waiting for it, in order, and nothing else', () => {
  const noon = NOON / 1000;
  const manager = start(
    `
    eve     | 8  | 1
    zs      | 1  | 2;1
    vip4    | 16 | 4    |  |    |  |  |   | yy
    sale    | 3  | 1    |  |    |  |  |   |    | ${noon + 10};${noon + 20}
    fair    | 3  | 1    |  |    |  |  |   |    | ${noon + 10};${noon + 20}
    feast1  | 0  | 1    |  | on2 |
    feast2  | 0  | 1    |  | on2 |
    story1  | 2  | 1;88
    story2  | 2  | 1;88
    guild   | 14 | 3`,
    { level: 5, zs: 1, vip: 1 },
  );
  // The steps build on each other: what one opens or closes is the next one's starting point.
  // Where two rows match an activity or a task, one call opens just the first that waits. At the
  // end `story2` comes first because it never left the waiting list, while closed rows were
  // appended to it; `feast1` is passed over for its activity.
  const steps: [expected: string, change: () => unknown, state?: State][] = [
    ['', () => manager.triggerByZsLevel()],
    ['+zs', () => manager.triggerByOpenDay(), { day: 2 }],
    // Neither the portal nor an activity is asked for.
    ['+vip4', () => manager.triggerByVipLv(5)],
    ['+sale +fair', () => manager.triggerByTimeQuJian(), { time: 15 }],
    ['-eve -sale -fair', () => manager.triggerCloseTimeEnd(), { time: 21, day: 2 }],
    ['+feast1', () => expect(manager.triggerByActivity('on2')?.id).toBe('feast1')],
    ['+feast2', () => manager.triggerByActivity('on2')],
    ['', () => expect(manager.triggerByActivity('on2')).toBeNull()],
    ['-feast1', () => expect(manager.closeByActivity('on2')).toBe(true)],
    ['', () => manager.triggerByTask('88', 1)],
    ['+story1', () => manager.triggerByTask('88', 4)],
    ['+guild', () => manager.triggerByFamilyLv(3)],
    ['-zs', () => manager.sysClose('zs')],
    ['', () => manager.sysClose('zs')],
    ['', () => manager.showIconAgain('zs')],
    ['+zs', () => manager.showIconAgain('zs'), { day: 2 }],
    ['', () => manager.showIconAgain('zs')],
    ['+story2 +eve +sale +fair', () => manager.openAllSystem()],
  ];
  for (const [expected, change, state = {}] of steps) {
    // The state must change before the trigger, which reads it; a step without one is back on day
    // 1, which is why `zs` does not return at the first attempt.
    be(state);
    change();
    expect(taken()).toBe(expected);
  }
  // Each row must sit in exactly one of the two lists; a lost or doubled one would make the ids
  // differ.
  const rows = [...manager.hasOpensSys, ...manager.needTriggers].map((row) => row.id);
  expect(rows.sort()).toEqual([...manager.funcData!.keys()].sort());
});

test('a feature brings a type and a condition of its own', () => {
  let kills = 0;
  // `after` names the changes that make `retest` look at a row again, found by its type or by its
  // own id. Both rules are entered before `start`, because `init` already asks them.
  openTypes[30] = { test: ([wanted]) => kills >= wanted, after: ['kill'] };
  conditions['hunter'] = { test: () => kills > 0, after: ['kill'] };
  const manager = start(
    `
    hunter | 0  | 1
    hero   | 30 | 2`,
    { level: 1 },
  );
  kills = 1;
  manager.retest('kill');
  expect(taken()).toBe('+hunter');
  // `hero` wants 2 kills, so the first `retest` passed it over.
  kills = 2;
  manager.retest('kill');
  expect(taken()).toBe('+hero');
  // Both tables are shared by the module, so the additions are taken out again.
  delete openTypes[30];
  delete conditions['hunter'];
});

// A tab's own row decides first, then the row of the window. `PetDlg` without a tab, or with 0,
// finds only `pet1`, which hands on to its parent `pet`; that one wants level 50 and refuses. With
// tab 1, `pet1` answers for itself.
test.each<[window: string, params: unknown, allowed: boolean, told?: string]>([
  ['AnyDlg', null, true],
  ['RoleDlg', null, true],
  ['RoleDlg', 1, true],
  ['RoleDlg', '2', false, 'low'],
  ['RoleDlg', { tab: 2 }, false, 'low'],
  ['RoleDlg', { par1: '2' }, false, 'low'],
  // There is no such tab, so the window decides.
  ['RoleDlg', { tab: 7 }, true],
  ['RoleDlg', { name: 'Jo' }, true],
  ['PetDlg', null, false, 'nopet'],
  ['PetDlg', 0, false, 'nopet'],
  ['PetDlg', 1, true],
  ['GuildDlg', null, false, 'e_public_2'],
])('may %s open with %j: %j', (window, params, allowed, ...reason) => {
  const manager = start(
    `
    role  | 0 | 1  | show,RoleDlg
    role1 | 0 | 1  | show,RoleDlg,1 |    | role
    role2 | 0 | 50 | show,RoleDlg,2 |    | role | low
    pet1  | 0 | 1  | open,PetDlg,1  |    | pet
    pet   | 0 | 50 |                |    |      | nopet
    guild | 0 | 1  | open,GuildDlg  |    |      |       |  |  |  | 1`,
    { level: 10 },
  );
  tables({ MapData: 'id | iscross\nstring | number\nk | 1' });
  // The guild row is open by level, so it is only the cross-server map that makes it refuse.
  if (window === 'GuildDlg') GlobalData.playerData.curMapId = 'k';
  // The silent question must give the same answer without telling the player anything; the second
  // one then tells the reason.
  expect(manager.checkIsOpen(window, params, true)).toBe(allowed);
  expect(taken()).toBe('');
  manager.checkIsOpen(window, params);
  expect(taken()).toBe(reason.join());
});

test('icons that stay: the first by their order, then from left to right', () => {
  // Columns fall from 9 for `a` to 2 for `h`, against the alphabet, so sorting by column cannot be
  // mistaken for sorting by index.
  const systems = [...'abcdefgh'].map((id, i) => `\n${id} | 0 | 1 | | | | | | | | | 1 | ${9 - i}`);
  const manager = start(`${systems.join('')}\nx | 0 | 1 | | | | | | | | | 2 | 1`, { level: 10, day: 3 });
  tables({
    SysIconStayData: `
      id     | index  | minLv  | maxLv  | minDay | maxDay
      string | number | number | number | number | number
      h      | 8      | 1      | 99
      a      | 1      | 1      | 99
      b      | 2      | 11     | 99
      c      | 3      | 1      | 10     | 3      | 4
      d      | 4      | 1      | 99     | 4      | 9
      x      | 5      | 1      | 99
      e      | 6      | 1      | 99
      f      | 7      | 1      | 99`,
  });
  // `start` ran before the stay table was set, so it has to be read now.
  manager.init();
  const ids = () => manager.getStayData(1).map((row) => row.id);
  // `b` needs level 11, `d` day 4, `x` lies in row 2 and `g` has no stay row. The other five fit
  // into the six places and are then ordered by column: 2, 4, 5, 7, 9.
  expect(ids()).toEqual(['h', 'f', 'e', 'c', 'a']);
  PlatformManager.isMobileGame = true;
  // Three places go to the lowest indexes, `a` 1, `c` 3 and `e` 6, before the columns 5, 7, 9 turn
  // them round.
  expect(ids()).toEqual(['e', 'c', 'a']);
});
