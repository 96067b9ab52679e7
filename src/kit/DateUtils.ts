import { DateDisplay } from './DateDisplay';
import { TimeDisplay } from './TimeDisplay';

const ONE_SECOND_MS = 1000;
const ONE_MINUTE_MS = 60_000;
const ONE_HOUR_MS = 3_600_000;
const ONE_DAY_MS = 86_400_000;
/** The game's day changes at midnight UTC+8, wherever the player is. */
const GAME_ZONE_MS = 8 * ONE_HOUR_MS;

const weeks = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'] as const;

/** For the patterns that are only a mark: what a duration above so many ms is shown as, the largest first. */
const adaptive: Record<string, readonly (readonly [above: number, pattern: string])[]> = {
  [TimeDisplay.Display_1]: [
    [ONE_HOUR_MS, TimeDisplay.Display_100],
    [0, TimeDisplay.Display_101],
  ],
  [TimeDisplay.DISPLAY_D_OR_H]: [
    [ONE_DAY_MS, TimeDisplay.DISPLAY_11],
    [ONE_HOUR_MS, TimeDisplay.Display_4],
    [0, TimeDisplay.Display_8],
  ],
  [TimeDisplay.Display_Max]: [
    [ONE_DAY_MS, 'DD天'],
    [ONE_HOUR_MS, 'HH时'],
    [ONE_MINUTE_MS, 'MM分'],
    [0, TimeDisplay.Display_10],
  ],
};

const units = [
  ['DD', ONE_DAY_MS],
  ['HH', ONE_HOUR_MS],
  ['MM', ONE_MINUTE_MS],
  ['SS', ONE_SECOND_MS],
  ['MS', 10],
] as const;

const twoDigits = (value: number) => String(value).padStart(2, '0');

function getWeek(ms: number, asText?: false): number;
function getWeek(ms: number, asText: true): string;
function getWeek(ms: number, asText = false): number | string {
  const day = new Date(ms).getDay();
  return asText ? weeks[day]! : day;
}

/** Texts of dates, in the device's time zone, and of durations. */
export const DateUtils = {
  ONE_DAY_MS,
  ONE_HOUR_MS,
  weeks,
  YEAR: 'YYYY',
  MONTH: 'mm',
  DAY: 'DD',
  HOUR: 'HH',
  MIN: 'MM',
  SECOND: 'SS',
  M_SECOND: 'MS',

  formatTime2Date(ms: number, pattern: string = DateDisplay.DISPLAY_1): string {
    const date = new Date(ms);
    const values: Record<string, string> = {
      YYYY: String(date.getFullYear()),
      mm: twoDigits(date.getMonth() + 1),
      DD: twoDigits(date.getDate()),
      HH: twoDigits(date.getHours()),
      MM: twoDigits(date.getMinutes()),
      SS: twoDigits(date.getSeconds()),
      MS: String(date.getMilliseconds()),
    };
    return pattern.replace(/YYYY|mm|DD|HH|MM|SS|MS/g, (token) => values[token]!);
  },

  /** The same in the game's zone, in which tables name the hours of events. */
  formatGameTime(ms: number, pattern: string): string {
    const ahead = GAME_ZONE_MS + new Date(ms).getTimezoneOffset() * ONE_MINUTE_MS;
    return DateUtils.formatTime2Date(ms + ahead, pattern);
  },

  /**
   * A countdown's text. The largest unit of the pattern takes all there is: "HH:MM:SS" shows 30 hours as "30".
   * Begun seconds count whole, so that the last one shows "1" and the end "0".
   */
  formatLeftTime(ms: number, pattern: string = TimeDisplay.Display_2, pad = true): string {
    // Clocks of frames carry tiny fractions, which must not count as a begun second.
    let rest = Math.max(Math.round(ms), 0);
    const choice = adaptive[pattern]?.find(([above]) => rest > above || above === 0);
    const shown = choice?.[1] ?? pattern;
    const smallest = shown.includes('MS') ? 10 : ONE_SECOND_MS;
    rest = Math.ceil(rest / smallest) * smallest;

    const values: Record<string, string> = {};
    const largest = units.findIndex(([token]) => shown.includes(token));
    if (largest < 0) return shown;
    for (const [token, size] of units.slice(largest)) {
      const value = Math.floor(rest / size);
      rest -= value * size;
      values[token] = pad && token !== 'DD' ? twoDigits(value) : String(value);
    }
    return shown.replace(/DD|HH|MM|SS|MS/g, (token) => values[token]!);
  },

  /** The device's weekday, 0 for Sunday; events go by `getGameWeek`. */
  getWeek,

  /** Seconds to the next change of the game's day; at the change itself a whole day. */
  getZeroDownTime: (seconds: number): number => 86_400 - ((seconds + GAME_ZONE_MS / 1000) % 86_400),

  /** The running number of the game's day, for counting days between two times. */
  getGameDay: (ms: number): number => Math.floor((ms + GAME_ZONE_MS) / ONE_DAY_MS),

  /** The weekday of the game's day of that number, 0 for Sunday: the first of all was a Thursday. */
  getGameWeek: (day: number): number => (day + 4) % 7,

  /** When the game's day of that number begins. */
  getGameDayStart: (day: number): number => day * ONE_DAY_MS - GAME_ZONE_MS,
};
