/** The server's own time: a game master can bring on the next day. */
import { DateUtils } from '#src/kit/DateUtils';

let ahead = 0;

export const now = (): number => Date.now() + ahead;
export const today = (): number => DateUtils.getGameDay(now());

/** The ordinary servers have been open since yesterday. */
export const OPENED = Date.now() - DateUtils.ONE_DAY_MS;

/** A second after midnight. */
export function skipToTomorrow(): void {
  ahead += DateUtils.getGameDayStart(today() + 1) + 1000 - now();
}
