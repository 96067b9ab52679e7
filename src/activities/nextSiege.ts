import { DateUtils } from '../kit/DateUtils';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';
import { ActiveConfigManager } from './ActiveConfigManager';

const SIEGES = 'hd006';
const NO_SIEGE = 9_999_999_999;
const WEEK = 7;
/** What the day of a `timeRange` means. */
const By = { weekday: 1, serverDay: 2 } as const;

/** That hour, so many days after another time; calendars and clocks are the player's. */
function at(from: number, days: number, clock: string): number {
  const date = new Date(from);
  const [hours = 0, minutes = 0] = clock.split(':').map(Number);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, hours, minutes).getTime();
}

/** 0 while one runs, null when none is to come; and the milliseconds until then. */
export function nextSiege(isOpen: (id: string) => boolean): readonly [start: number | null, left: number] {
  const now = SvrTimeUtils.getSvrTime();
  const merged = SvrTimeUtils.getMergerServerDay();
  // After a merge its days count for a week.
  const isNew = merged >= 1 && merged <= WEEK;
  const day = isNew ? merged : SvrTimeUtils.getOpenServerDay();
  const first = isNew ? SvrTimeUtils.mergerServerTime : SvrTimeUtils.openServerTime;

  const rows = ActiveConfigManager.getGameActivityByShow().filter(({ id }) => id.startsWith(SIEGES));
  const starts = rows.flatMap(({ timeRange, openType, activeDay }) =>
    (timeRange ?? []).flatMap((range) => {
      const [on = '', hours = ''] = range.split(',');
      const clock = hours.split('-')[0]!;
      if (openType === By.serverDay) return at(first, Number(on) - 1, clock);
      if (openType !== By.weekday) return [];
      let ahead = (Number(on) - new Date(now).getDay() + WEEK) % WEEK;
      if (ahead + day <= (activeDay ?? 0)) ahead += WEEK;
      const start = at(now, ahead, clock);
      return start < now ? start + WEEK * DateUtils.ONE_DAY_MS : start;
    }),
  );
  const next = Math.min(...starts.filter((start) => start > now));
  const left = Number.isFinite(next) ? next - now : NO_SIEGE;
  if (rows.some(({ id }) => isOpen(id))) return [0, left];
  return [Number.isFinite(next) ? next : null, left];
}
