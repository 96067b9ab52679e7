/*
 * Pins down how durations and dates are put into text, and where the game's day begins. Expected
 * dates are either built in local time or hold in each stubbed zone, so the results do not depend
 * on the machine.
 */
import { expect, test, vi } from 'vitest';
import { DateDisplay as D } from './DateDisplay';
import { DateUtils } from './DateUtils';
import { TimeDisplay as T } from './TimeDisplay';

// Limits are exclusive: exactly one hour still shows as 60 minutes, and one millisecond more
// switches to the pattern with hours.
test.each([
  [3_600_000, T.Display_1, '60分00秒'],
  [3_600_001, T.Display_1, '01时00分'],
  [90_061_000, T.DISPLAY_D_OR_H, '1天01时01分01秒'],
  [3_661_000, T.DISPLAY_D_OR_H, '01时01分01秒'],
  [61_000, T.DISPLAY_D_OR_H, '01分01秒'],
  [90_061_000, T.Display_Max, '1天'],
  [7_200_000, T.Display_Max, '02时'],
  [60_000, T.Display_Max, '60秒'],
  [108_000_000, T.Display_2, '30:00:00'],
  // Never a sixtieth second.
  [119_500, T.Display_3, '02:00'],
  [3_599_001, T.Display_2, '01:00:00'],
  [5000.0002, T.Display_9, '05'],
  [1, T.Display_10, '01秒'],
  [0, T.Display_10, '00秒'],
  [-700, T.Display_2, '00:00:00'],
  [1_500, T.Display_Test, '0天00时00分01秒50毫秒'],
  [5000, T.Display_5, '5'],
  [5000, T.Display_None, ''],
])('%d ms left as "%s" is "%s"', (ms, pattern, text) => {
  expect(DateUtils.formatLeftTime(ms, pattern)).toBe(text);
});

test('without padding', () => {
  expect(DateUtils.formatLeftTime(5000, T.Display_9, false)).toBe('5');
});

test('dates are told in the local time zone', () => {
  // Months count from 0 here, so 2 is March.
  const time = new Date(2024, 2, 5, 7, 8, 9).getTime();
  expect(DateUtils.formatTime2Date(time)).toBe('2024年03月05日 07时08分09秒');
  expect(DateUtils.formatTime2Date(time, D.DISPLAY_11)).toBe('2024/03/05/07/08/09');
  expect([DateUtils.getWeek(time), DateUtils.getWeek(time, true)]).toEqual([2, '星期二']);
});

test.each(['Asia/Tokyo', 'America/New_York', 'UTC'])(
  'in %s, too, events begin at the hour that tables name',
  (zone) => {
    vi.stubEnv('TZ', zone);
    // 18:00 UTC plus eight hours is 02:00 on the next day, whatever zone the device is in.
    expect(DateUtils.formatGameTime(Date.UTC(2024, 2, 5, 18), D.DISPLAY_10)).toBe('2024-03-06 02:00:00');
    vi.unstubAllEnvs();
  },
);

// 57,600 s is 16:00 UTC, midnight in UTC+8; at that very second a whole day is left, not 0.
test.each([
  [0, 57_600],
  [57_599, 1],
  [57_600, 86_400],
])('%i s after the epoch the game has a new day in %i s', (seconds, left) => {
  expect(DateUtils.getZeroDownTime(seconds)).toBe(left);
});
