/** When activities are on, by the columns of their rows. Durations and moments are milliseconds. */
import type { RowOf } from '../data/config/rows';
import { ACTIVE_IDS } from '../data/const/systems';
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
function isMeant({ type, hfVersion, showTime, endTime }: ActivityRow): boolean {
  if (type === ActivityType.merge || type === ActivityType.operating)
    return isMerged() && (!hfVersion || showHeFuHuodong(hfVersion));
  if (type !== ActivityType.dates) return true;
  const now = SvrTimeUtils.getSvrTimeSecond();
  return now >= (showTime ?? 0) && now <= (endTime ?? 0);
}

/** By its row alone: the server may have said otherwise, see `ActiveManager.isOn`. */
export function isShownNow(row: ActivityRow): boolean {
  const { type, hdId, showTime, closeTime } = row;
  if (!isMeant(row)) return false;
  if (type === ActivityType.dates || hdId === ACTIVE_IDS.Activity_CHUNJIE) return true;
  const passed =
    type === ActivityType.merge ? SvrTimeUtils.getMergerSvrTime() : SvrTimeUtils.getOpenSvrTime();
  const start = ((showTime ?? 1) - 1) * DAY;
  return passed >= start && passed < start + (closeTime ?? 0) * HOUR;
}

/** Until the end of an activity that is not counted from a merge. */
function getLeftTime({ type, startTime, endTime }: ActivityRow): number {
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
