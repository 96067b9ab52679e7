/*
 * Feeds server replies straight into the manager's `dealMsg` methods and checks what it then
 * announces, lists and sends. Before each test small tables are set, the server's clock is put at
 * NOON and outgoing messages are muted; status changes are gathered in `told` as texts of id and
 * status. Tests about hours or days don't wait: they move the clock, the opening or the merge
 * instead.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { ConfigManager } from '../data/config/ConfigManager';
import { startHeadless } from '../engine/headless';
import { EventCenter } from '../kit/EventCenter';
import { EventType } from '../kit/EventType';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import type { Reply } from '../net/MessageProto';
import { NetClient } from '../net/NetClient';
import { ActiveManager } from './ActiveManager';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/** In the game's zone, wherever the player is. */
const NOON = Date.UTC(2025, 5, 4, 12 - 8);

let told: string[] = [];
/**
 * Asked for anew on each use, because `afterEach` destroys the instance; one kept in a constant
 * would carry records from test to test.
 */
const manager = () => ActiveManager.instance;

beforeEach(() => {
  startHeadless();
  ConfigManager._dataMap = null;
  tables({
    OpenSvrActiveData: `
      id        | hdId      | type   | index  | showTime | closeTime | endTime | startTime | hfVersion
      string    | string    | number | number | number   | number    | number  | number    | number
      huodong01 | all
      first     | huodong01 | 1      | 2      | 1        | 48        | 48      | 1
      third     | huodong01 | 1      | 1      | 3        | 24        | 24      | 3
      cjzl      | huodong01 | 1      | 9      | 1        | 999       | 999     | 1
      merged    | hefuhd    | 2      | 1      | 1        | 48        | 48
      late      | hefuhd    | 2      | 2      | 1        | 48        | 48      |           | 30
      plan      | touzi01   | 1      | 1      | 1        | 24        | 24      | 1`,
    OperaActiveData: `
      id     | type   | index
      string | number | number
      opera  | 3      | 3`,
    ActivityData: `
      id      | timeRange       | openType | activeDay
      string  | array;          | number   | number
      hd006_0 | 6,20:00-21:00   | 1        | 7
      hd006_1 | 5,20:00-21:00   | 2`,
  });
  SvrTimeUtils.svrCurTime = NOON;
  // Opened an hour ago and never merged: by default `first` is within its hours, `third` is still
  // to come, and the tabs of `hefuhd` are off.
  SvrTimeUtils.svrOpenTime = NOON - HOUR;
  SvrTimeUtils.mergerServerTime = 0;
  told = [];
  // The array is also the owner under which the listener is registered, and `targetOff(told)`
  // finds it by that. So it has to be the new array of this test, made before this call.
  EventCenter.instance.on(
    EventType.ACTIVE_STATUS_CHANGE,
    ({ id, status }) => told.push(`${id} ${status}`),
    told,
  );
  vi.spyOn(NetClient, 'sendMsg').mockReturnValue();
});
afterEach(() => {
  EventCenter.instance.targetOff(told);
  ActiveManager.destroyInstance();
  vi.restoreAllMocks();
});

/**
 * With a time of 1000 each of these ends one second after the current server time, which a later
 * test uses to let them run out.
 */
const open = (...ids: string[]) =>
  manager().dealMsg882({ list: ids.map((id) => ({ id, type: 1, time: '1000' })) } as Reply<882>);

test('a reward tells its activity, that tells its window, and this one the window above it', () => {
  open('first', 'third');
  manager().updateSubActiveStatus('first', 'a', 1, true);
  expect(told).toEqual(['first 1', 'huodong01 1', 'all 1']);
  // Emptied in place: a new array would no longer be the owner that `afterEach` takes off the
  // events.
  told.length = 0;
  manager().updateSubActiveStatus('first', 'b', 1, true);
  expect(told, 'nothing new').toEqual([]);
  // `b` can still be claimed, so the activity stays at 1. Only when `b` is taken too does it fall
  // to 0.
  manager().updateSubActiveStatus('first', 'a', 2, true);
  expect(manager().getActiveStatus('first')).toBe(1);
  manager().updateSubActiveStatus('first', 'b', 2, true);
  expect(told).toContain('first 0');
  expect(manager().getSubActiveStatus('first', 'b')).toBe(2);
});

test('the list of what can be claimed marks rows and activities, and ends some', () => {
  open('first', 'third');
  const list = [
    { id: 'first', strs: ['a'] },
    { id: 'third', strs: ['end'] },
    { id: 'unknown', strs: [] },
  ];
  // `a` is stored silently and then announced once for the whole activity. `end` deletes the
  // record of `third`, and `unknown` has no record to update, so neither adds a status change.
  manager().dealMsg1113({ list });
  expect(manager().getSubActiveStatus('first', 'a')).toBe(1);
  expect(manager().activeIsOpen('third')).toBe(false);
  expect(told).toEqual(['first 1', 'huodong01 1', 'all 1']);
});

test('plans open when the server has named some, and what ended meanwhile is closed', () => {
  open('touzi01', 'first');
  expect(manager().activeIsOpen('touzi01')).toBe(false);
  manager().dealMsg1118({ list: ['plan'] });
  open('touzi01');
  expect(manager().activeIsOpen('touzi01')).toBe(true);
  expect(manager().getTabs('touzi01')).toMatchObject([{ id: 'plan' }]);
  // An hour later the one second of `touzi01` and `first` is long over. The next list names only
  // `third`, so both are dropped, though no reply closed them.
  SvrTimeUtils.svrCurTime = NOON + HOUR;
  open('third');
  expect([...manager().datas.keys()]).toEqual(['third']);
  manager().dealMsg1118(null);
  expect(manager().getTabs('touzi01')).toEqual([]);
});

test.each<[hours: number, merged: number, hdId: string, tabs: string]>([
  [1, 0, 'huodong01', 'first opera'],
  [47.9, 0, 'huodong01', 'first opera'],
  [48, 0, 'huodong01', 'third opera'],
  [72, 0, 'huodong01', 'opera'],
  [1, 0, 'hefuhd', ''],
  [240, 1, 'hefuhd', 'merged'],
  [960, 1, 'hefuhd', 'merged late'],
  [960, 49, 'hefuhd', ''],
])('%f hours after the opening, %i after a merge, %i: %s lists "%s"', (hours, merged, hdId, tabs) => {
  // `first` has 48 hours from day 1: still there at 47.9, gone at 48, when `third` begins its 24
  // hours on day 3, over at 72. `late` has an `hfVersion` of 30 and is missing 240 hours (10 days)
  // after the opening, but listed after 960 (40 days). `cjzl` stays out in spite of its 999 hours,
  // as the pass has no time left.
  SvrTimeUtils.svrOpenTime = NOON - hours * HOUR;
  // Zero has to stay zero, which stands for no merge; a subtraction would turn it into a merge at
  // NOON.
  SvrTimeUtils.mergerServerTime = merged && NOON - merged * HOUR;
  manager().dealMsg1119({ list: ['opera', 'without a row'] });
  expect(
    manager()
      .getTabs(hdId)
      .map(({ id }) => id)
      .join(' '),
  ).toBe(tabs);
});

test('what the server says of an activity counts, whatever the hours of its row', () => {
  const tell = (id: string, type: number) => manager().dealMsg882({ list: [{ id, type, time: '' }] });
  const tabs = () =>
    manager()
      .getTabs('huodong01')
      .map(({ id }) => id);
  manager().dealMsg1119({ list: ['opera'] });
  tell('third', 1);
  expect(tabs()).toEqual(['third', 'first', 'opera']);
  // A 0 from the server hides `first` although its row would still show it.
  tell('first', 0);
  tell('opera', 0);
  expect(tabs()).toEqual(['third']);
  // By its row it is over.
  SvrTimeUtils.svrOpenTime = NOON - 9 * DAY;
  // `third` stays listed since the server called it on. It gave no end and the hours of the row
  // are used up, so `leftOf` answers null, without an end, rather than a negative time.
  expect([tabs(), manager().leftOf(manager().getTabs('huodong01')[0]!)]).toEqual([['third'], null]);
});

/** It is a Wednesday. */
test.each<[day: number, mergeDay: number, days: number | null]>([
  // Saturday is day 4: too early for the weekly one, so the fifth day's comes first.
  [1, 0, 4],
  [5, 0, 0],
  [6, 0, 3],
  [40, 2, 3],
])('on day %i (%i after a merge) the next siege comes in %s days', (day, mergeDay, days) => {
  // Day 1 is the day of the opening itself, so one day less is taken off.
  SvrTimeUtils.svrOpenTime = NOON - (day - 1) * DAY;
  SvrTimeUtils.mergerServerTime = mergeDay && NOON - (mergeDay - 1) * DAY;
  const [start, left] = manager().getGongshaOpenLeftTime();
  // From noon to 20:00 are 8 hours, on top of the whole days. On day 6 the next Saturday is 3 days
  // off and is day 9, past the 7 of `activeDay`: 3 * 24 + 8 = 80 hours left.
  expect([start, left]).toEqual([NOON + days! * DAY + 8 * HOUR, days! * DAY + 8 * HOUR]);
  open('hd006_0');
  expect(manager().getGongshaOpenLeftTime()[0]).toBe(0);
});

test('a claim is not sent again before its answer, nor is its answer taken for another', () => {
  const answers: ((reply: null, code: number) => void)[] = [];
  vi.spyOn(NetClient, 'sendMsgCallBack').mockImplementation((...args: unknown[]) => {
    answers.push(args[2] as (typeof answers)[0]);
  });
  const done = vi.fn();
  const claim = (row: string) => manager().sendMsgReward('first', row, done, row);
  // The second `a` is held back while the first has no answer; `b` is another row and goes out,
  // which makes two.
  for (const row of ['a', 'a', 'b']) claim(row);
  expect(answers).toHaveLength(2);
  answers[1]!(null, 0);
  expect(done).toHaveBeenCalledWith('b', null, 0);
  claim('b'); // The second half of a double click.
  expect(answers).toHaveLength(2);
  // Even after its answer a claim for the same row is held back for a moment; half a second on the
  // clock lets it through.
  SvrTimeUtils.onFrame(0.5);
  claim('b');
  expect(answers).toHaveLength(3);
});
