/** The server's own time: a game master can bring on the next day. */
import { DateUtils } from '#src/kit/DateUtils';
import type { Role } from './world';

let ahead = 0;

export const now = (): number => Date.now() + ahead;
export const today = (): number => DateUtils.getGameDay(now());
/** It begins on Monday; the first day of all was a Thursday. */
export const thisWeek = (): number => Math.floor((today() + 3) / 7);

/** The ordinary servers have been open since yesterday. */
export const OPENED = Date.now() - DateUtils.ONE_DAY_MS;
/** The test servers for a month: those ask new players for an invitation. */
const openTimes: Readonly<Record<string, number>> = {
  901: Date.now() - 30 * DateUtils.ONE_DAY_MS,
  902: Date.now() - 30 * DateUtils.ONE_DAY_MS,
};
export const openTimeOf = (server: string) => openTimes[server] ?? OPENED;
/** 1 on the day on which the character's server opened. */
export const openDay = ({ opened }: Role): number => today() - DateUtils.getGameDay(opened) + 1;

/** A second after midnight. */
export function skipToTomorrow(): void {
  ahead += DateUtils.getGameDayStart(today() + 1) + 1000 - now();
}

/** Runs something as if it were that time. */
export function at(time: number, run: () => void): void {
  const moved = time - now();
  ahead += moved;
  try {
    run();
  } finally {
    ahead -= moved;
  }
}
