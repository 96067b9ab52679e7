import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { rooms } from '../kit/rooms';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
/** So long the days since a merge count in place of those since the opening. */
const MERGE_DAYS = 7;
const NEVER = 9_999_999_999;
/** `openType` of `ActivityData`. */
const [WEEKLY, ON_SERVER_DAY] = [1, 2];

/** 0 while the imperial city is besieged, else when it will be next, and the milliseconds until then; null: not known. */
export function getGongshaOpenLeftTime(): [start: number | null, left: number] {
  const now = SvrTimeUtils.getSvrTime();
  const sieges = ConfigManager.getActivitysByShow().filter(({ id }) => id.startsWith('hd006'));
  if (sieges.some(({ id }) => rooms.activities.activeIsOpen(id))) return [0, 0];
  const starts = sieges.flatMap((row) => (row.timeRange ?? []).map((range) => startOf(row, range, now)));
  const next = Math.min(...starts.filter((start) => start > now));
  return next < Number.POSITIVE_INFINITY ? [next, next - now] : [null, NEVER];
}

/** The next one that a range names: "6,20:15-21:00", or without the day on every one. */
function startOf({ openType, activeDay }: RowOf<'ActivityData'>, range: string, now: number): number {
  const [clock = '', on] = range.split('-')[0]!.split(',').reverse();
  const [hours = 0, minutes = 0] = clock.split(':').map(Number);
  const at = (time: number, days: number) => {
    const date = new Date(time);
    return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, hours, minutes).getTime();
  };
  const merged = SvrTimeUtils.getMergerServerDay();
  const isMerged = merged > 0 && merged <= MERGE_DAYS;
  if (openType === ON_SERVER_DAY) {
    return at(isMerged ? SvrTimeUtils.mergerServerTime : SvrTimeUtils.svrOpenTime, Number(on) - 1);
  }
  if (openType !== WEEKLY) {
    const today = at(now, 0);
    return today > now ? today : today + DAY;
  }
  const day = isMerged ? merged : SvrTimeUtils.getOpenServerDay();
  let ahead = (Number(on) - new Date(now).getDay() + 7) % 7;
  if (ahead + day <= (activeDay ?? 0)) ahead += 7;
  const start = at(now, ahead);
  return start > now ? start : at(now, ahead + 7);
}
