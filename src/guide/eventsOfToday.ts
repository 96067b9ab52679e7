import { ActiveManager } from '../activities/ActiveManager';
import { startsOf } from '../activities/eventStarts';
import { ConfigManager } from '../data/config/ConfigManager';
import type { RowOf } from '../data/config/rows';
import { entryOf, isGrownFor } from '../data/needs';
import { GlobalData } from '../data/player/GlobalData';
import { SvrTimeUtils } from '../kit/SvrTimeUtils';

type EventRow = RowOf<'ActivityData'>;

export const EventStatus = { running: 0, toCome: 1, over: 2 } as const;

export interface TodaysEvent {
  readonly row: EventRow;
  readonly status: (typeof EventStatus)[keyof typeof EventStatus];
  /** -1 while it runs. */
  readonly startTime: number;
}

const isOpen = (id: string) => ActiveManager.instance.activeIsOpen(id);
/** The greater form of an event stands for it. */
const isRunning = ({ id }: EventRow) =>
  isOpen(id) || ((id === 'hd008' || id === 'hd101') && isOpen(`${id}_1`));
const isReplaced = ({ id }: EventRow) => id === 'hd008' && (isOpen('hd101') || isOpen('hd101_1'));

const isTooHard = (row: EventRow) => Number(!isGrownFor(entryOf(row), GlobalData.playerData));

/** What runs now, what is still to come, and what is over, by the time at which it begins; what the player may enter first. */
export function eventsOfToday(): TodaysEvent[] {
  const now = SvrTimeUtils.getSvrTime();
  const events = ConfigManager.getActivitysByShow().flatMap((row): TodaysEvent[] => {
    if (isRunning(row)) return [{ row, status: EventStatus.running, startTime: -1 }];
    if (isReplaced(row)) return [];
    const starts = startsOf(row);
    const next = starts.find((start) => now < start);
    if (next !== undefined) return [{ row, status: EventStatus.toCome, startTime: next }];
    const last = starts.at(-1);
    return last === undefined ? [] : [{ row, status: EventStatus.over, startTime: last }];
  });
  return events.sort(
    (a, b) => a.status - b.status || a.startTime - b.startTime || isTooHard(a.row) - isTooHard(b.row),
  );
}
