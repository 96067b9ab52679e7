/*
 * Checks the order and status that eventsOfToday gives for a small table of activities. Each case
 * sets the server's clock, the days since opening and merge, and the ids that count as running.
 * The result is compared as one string, in which every event is its status digit followed by its
 * id.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { tables } from '../../tests/tables';
import { ActiveManager } from '../activities/ActiveManager';
import { ConfigManager } from '../data/config/ConfigManager';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { eventsOfToday } from './eventsOfToday';

const DAY = 86_400_000;
let open: string[] = [];

beforeEach(() => {
  ConfigManager._dataMap = null;
  // The row hidden is in no expected list, and strange, of openType 9, only in the one where it
  // runs.
  tables({
    ActivityData: `
      id      | timeRange               | openType | openCount | activeDay | closeOpenDay | isHide
      string  | array;                  | number   | number    | number    | number       | number
      twice   | 12:00-13:00;20:00-21:00
      noon    | 12:00-13:00
      third   | 18:00-19:00             |          | 3
      second  | 2,09:00-10:00;4,09:00   | 2
      sunday  | 7,15:00-16:00           | 5        |           | 7
      merged  | 7,16:00-17:00           | 1        |           | 7
      newborn | 10:00-11:00             |          |           |           | 3
      strange | 10:00-11:00             | 9
      hidden  | 10:00-11:00             |          |           |           |              | 1
      hd008   | 22:00-23:00
      hd101   | 22:30-23:00`,
  });
});

/** On a Sunday, at that hour in the game's zone, wherever the player is. */
test.each<[clock: string, day: number, mergeDay: number, running: string, listed: string]>([
  ['11:59', 1, 0, '', '1twice 1noon 1hd008 1hd101 2newborn'],
  ['12:00', 1, 0, '', '1twice 1hd008 1hd101 2newborn 2noon'],
  ['12:30', 1, 0, 'noon strange', '0noon 0strange 1twice 1hd008 1hd101 2newborn'],
  ['21:30', 3, 0, '', '1hd008 1hd101 2noon 2third 2twice'],
  ['08:00', 8, 0, '', '1twice 1noon 1sunday 1merged 1third 1hd008 1hd101'],
  // In the days after a merge those count; only what runs on a day since the opening does not care.
  ['08:00', 30, 2, '', '1second 1newborn 1twice 1noon 1sunday 1hd008 1hd101'],
  ['08:00', 1, 0, 'hd101', '0hd101 1newborn 1twice 1noon'],
  ['08:00', 1, 0, 'hd008_1 hd101_1', '0hd008 0hd101 1newborn 1twice 1noon'],
])('at %s of day %i (merged: %i), while "%s" runs', (clock, day, mergeDay, running, listed) => {
  const [hours, minutes] = clock.split(':').map(Number);
  // The clock is read as UTC+8, so 12:00 becomes 04:00 UTC.
  const now = Date.UTC(2025, 5, 1, hours! - 8, minutes);
  SvrTimeUtils.svrCurTime = now;
  // The first day is day 1: for day 3 the opening lies two days back.
  SvrTimeUtils.svrOpenTime = now - (day - 1) * DAY;
  // A mergeDay of 0 stays 0, while 2 puts the merge one day back.
  SvrTimeUtils.mergerServerTime = mergeDay && now - (mergeDay - 1) * DAY;
  open = running.split(' ');
  // With hd008_1 in the list, hd008 itself is shown as running; with hd101 alone, hd008 is left
  // out.
  vi.spyOn(ActiveManager.instance, 'activeIsOpen').mockImplementation((id) => open.includes(id));
  // A start equal to now is no longer to come, so noon is over at 12:00 sharp. Events that are
  // over are sorted by their last start, which puts twice behind third at 21:30.
  expect(
    eventsOfToday()
      .map(({ row, status }) => status + row.id)
      .join(' '),
  ).toBe(listed);
});
