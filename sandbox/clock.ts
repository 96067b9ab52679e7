/** The server's own time: a game master can bring on the next day. */
import { DateUtils } from '#src/kit/DateUtils';
import type { Role } from './world';

let ahead = 0;

export const now = (): number => Date.now() + ahead;
export const today = (): number => DateUtils.getGameDay(now());

/** The ordinary servers have been open since yesterday. */
export const OPENED = Date.now() - DateUtils.ONE_DAY_MS;
/** The test servers for a month: those ask new players for an invitation. */
const openTimes: Readonly<Record<string, number>> = {
  901: Date.now() - 30 * DateUtils.ONE_DAY_MS,
  902: Date.now() - 30 * DateUtils.ONE_DAY_MS,
};
export const openTimeOf = (server: string) => openTimes[server] ?? OPENED;
/** 1 on the day on which the character's server opened. */
export const openDay = ({ main }: Role): number =>
  today() - DateUtils.getGameDay(openTimeOf(main.serverId)) + 1;

function set(day: number, ms: number): void {
  ahead = DateUtils.getGameDayStart(day) + ms - Date.now();
}
/** A second after midnight. */
export const skipToTomorrow = (): void => set(today() + 1, 1000);
/** For tests, whenever they run: what comes every ten minutes has begun by then, and midnight is far. */
export const skipToMorning = (): void => set(today(), 10 * DateUtils.ONE_HOUR_MS + 30_000);
