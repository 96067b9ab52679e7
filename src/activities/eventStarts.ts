/** When events begin, by the days and hours of their rows, which are those of the game's zone. */
import type { RowOf } from '../data/config/rows';
import { DateUtils } from '../kit/DateUtils';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { ActiveConfigManager } from './ActiveConfigManager';

type EventRow = RowOf<'ActivityData'>;

const MINUTE = 60_000;
/** So long the days after a merge count in place of those since the opening. */
const MERGE_DAYS = 7;
const SIEGES = 'hd006';
const NO_SIEGE = 9_999_999_999;
/** So many days ahead a siege is looked for. */
const HORIZON = 30;

/** The moments at which an event begins on one day, so many after today. */
export function startsOf(row: EventRow, ahead = 0): number[] {
  const { openType, openCount, activeDay, closeOpenDay, timeRange } = row;
  const date = DateUtils.getGameDay(SvrTimeUtils.getSvrTime()) + ahead;
  const opened = SvrTimeUtils.getOpenServerDay() + ahead;
  const merged = SvrTimeUtils.getMergerServerDay();
  const day = merged > 0 && merged + ahead <= MERGE_DAYS ? merged + ahead : opened;
  if (closeOpenDay && day >= closeOpenDay) return [];

  const isOn = (when: number): boolean => {
    if (!openType) return day >= (openCount ?? 0);
    if (openType === 2) return day === when;
    const since = { 1: day, 5: opened }[openType];
    // Sunday is 7, or 0.
    return since !== undefined && DateUtils.getGameWeek(date) === when % 7 && since > (activeDay ?? 0);
  };
  return (timeRange ?? []).flatMap((range) => {
    const [clock = '', when] = range.split('-')[0]!.split(',').reverse();
    const [hours, minutes] = clock.split(':').map(Number);
    return isOn(Number(when)) ? DateUtils.getGameDayStart(date) + (hours! * 60 + minutes!) * MINUTE : [];
  });
}

/** 0 while one runs, null when none is to come; and the milliseconds until then. */
export function nextSiege(isOpen: (id: string) => boolean): readonly [start: number | null, left: number] {
  const rows = ActiveConfigManager.getGameActivityByShow().filter(({ id }) => id.startsWith(SIEGES));
  const now = SvrTimeUtils.getSvrTime();
  let next = Number.POSITIVE_INFINITY;
  for (let ahead = 0; ahead < HORIZON && next === Number.POSITIVE_INFINITY; ahead++)
    next = Math.min(...rows.flatMap((row) => startsOf(row, ahead)).filter((start) => start > now));
  const [start, left] = Number.isFinite(next) ? [next, next - now] : [null, NO_SIEGE];
  return [rows.some(({ id }) => isOpen(id)) ? 0 : start, left];
}
