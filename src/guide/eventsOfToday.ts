import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { GlobalData } from '../data/player/GlobalData';
import { DateUtils } from '../kit/DateUtils';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';

type EventRow = RowOf<'ActivityData'>;

export const EventStatus = { running: 0, toCome: 1, over: 2 } as const;

export interface TodaysEvent {
  readonly row: EventRow;
  readonly status: (typeof EventStatus)[keyof typeof EventStatus];
  /** Milliseconds after midnight; -1 while it runs. */
  readonly startTime: number;
}

const MINUTE = 60_000;
const SUNDAY = 7;
/** So long the days after a merge count in place of those since the opening. */
const MERGE_DAYS = 7;

const isOpen = (id: string) => rooms.activities.activeIsOpen(id);
/** The greater form of an event stands for it. */
const isRunning = ({ id }: EventRow) =>
  isOpen(id) || ((id === 'hd008' || id === 'hd101') && isOpen(`${id}_1`));
const isReplaced = ({ id }: EventRow) => id === 'hd008' && (isOpen('hd101') || isOpen('hd101_1'));

const isTooHard = ({ enterlv }: EventRow) => Number(GlobalData.playerData.level < (enterlv?.[0] ?? 0));

/** What runs now, what is still to come, and what is over, by the time at which it begins; what the player may enter first. */
export function eventsOfToday(): TodaysEvent[] {
  const now = SvrTimeUtils.getSvrTime();
  const today = DateUtils.getGameDay(now);
  const time = now - DateUtils.getGameDayStart(today);
  // The first day of all was a Thursday.
  const weekday = (today + 4) % 7 || SUNDAY;
  const [opened, merged] = [SvrTimeUtils.getOpenServerDay(), SvrTimeUtils.getMergerServerDay()];
  const day = merged > 0 && merged <= MERGE_DAYS ? merged : opened;

  const isToday = ({ openType, openCount, activeDay }: EventRow, when: number): boolean => {
    if (!openType) return day >= (openCount ?? 0);
    if (openType === 2) return day === when;
    const since = { 1: day, 5: opened }[openType];
    return since !== undefined && weekday === when && since > (activeDay ?? 0);
  };
  const startsOf = (row: EventRow) =>
    (row.timeRange ?? []).flatMap((range) => {
      const [clock = '', when] = range.split('-')[0]!.split(',').reverse();
      const [hours, minutes] = clock.split(':').map(Number);
      return isToday(row, Number(when)) ? (hours! * 60 + minutes!) * MINUTE : [];
    });

  const events = ConfigManager.getActivitysByShow().flatMap((row): TodaysEvent[] => {
    if (isRunning(row)) return [{ row, status: EventStatus.running, startTime: -1 }];
    if (isReplaced(row) || (row.closeOpenDay && day >= row.closeOpenDay)) return [];
    const starts = startsOf(row);
    const next = starts.find((start) => time < start);
    if (next !== undefined) return [{ row, status: EventStatus.toCome, startTime: next }];
    const last = starts.at(-1);
    return last === undefined ? [] : [{ row, status: EventStatus.over, startTime: last }];
  });
  return events.sort(
    (a, b) => a.status - b.status || a.startTime - b.startTime || isTooHard(a.row) - isTooHard(b.row),
  );
}
