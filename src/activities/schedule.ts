/** When activities are on, by the columns of their rows. Durations and moments are milliseconds. */
import type { RowOf } from '../data/config/rows';
import { DateUtils } from '../kit/DateUtils';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';

export type ActivityRow = RowOf<'OpenSvrActiveData'>;

export const ActivityType = { opening: 1, merge: 2, operating: 3, dates: 4 } as const;

const { ONE_DAY_MS: DAY, ONE_HOUR_MS: HOUR } = DateUtils;

/** The server was merged, and so many days after it had opened. */
const showHeFuHuodong = (days: number | string): boolean =>
  SvrTimeUtils.mergerServerTime >= SvrTimeUtils.openServerTime + Number(days) * DAY;

const isMerged = () => SvrTimeUtils.mergerServerTime > 0 && SvrTimeUtils.getMergerServerDay() > 0;

/** Whether the activity is for this server at all. */
export function isMeant({ type, hfVersion, showTime, endTime }: ActivityRow): boolean {
  if (type === ActivityType.merge || type === ActivityType.operating)
    return isMerged() && (!hfVersion || showHeFuHuodong(hfVersion));
  if (type !== ActivityType.dates) return true;
  const now = SvrTimeUtils.getSvrTimeSecond();
  return now >= (showTime ?? 0) && now <= (endTime ?? 0);
}

/** Whether a time that has passed since the opening or the merge lies in the hours in which the row is shown. */
export function isShownAfter(passed: number, { showTime, closeTime }: ActivityRow): boolean {
  const start = ((showTime ?? 1) - 1) * DAY;
  return passed >= start && passed < start + (closeTime ?? 0) * HOUR;
}

export const isShownNow = (row: ActivityRow): boolean =>
  isShownAfter(
    row.type === ActivityType.merge ? SvrTimeUtils.getMergerSvrTime() : SvrTimeUtils.getOpenSvrTime(),
    row,
  );

/** Until the end of an activity that is not counted from a merge. */
export function getLeftTime({ type, startTime, endTime }: ActivityRow): number {
  if (type === ActivityType.dates) return ((endTime ?? 0) - SvrTimeUtils.getSvrTimeSecond()) * 1000;
  return ((startTime ?? 1) - 1) * DAY + (endTime ?? 0) * HOUR - SvrTimeUtils.getOpenSvrTime();
}

/** It ends a minute early. */
const getMergeLeftTime = ({ showTime, endTime }: ActivityRow): number =>
  ((showTime ?? 1) - 1) * DAY + (endTime ?? 0) * HOUR - HOUR / 60 - SvrTimeUtils.getMergerSvrTime();

export const timeLeft = (row: ActivityRow): number =>
  row.type === ActivityType.merge ? getMergeLeftTime(row) : getLeftTime(row);

/** From when until when, of an activity between two dates. */
export function datesOf({ type, startTime, closeTime }: ActivityRow): string {
  if (type !== ActivityType.dates) return '';
  // Its last second counts.
  const moments = [(startTime ?? 0) * 1000, (closeTime ?? 0) * 1000 - 1];
  return moments.map((moment) => DateUtils.formatTime2Date(moment)).join(' -- ');
}
