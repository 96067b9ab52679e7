/** Events of the day, which run by the clock, and whatever else is on for a character. */
import { DateUtils } from '#src/kit/DateUtils';
import { now, today } from '../clock';
import type { Presence, Replies } from '../game';
import { rows } from '../tables';
import { perRole, type Role } from '../world';
import { battlefields } from '../world/battlefields';

const MINUTE = 60_000;
const SUNDAY = 7;

/** Milliseconds that an event still runs; 0 when it does not. */
export function timeLeft({ timeRange }: ReturnType<typeof rows<'ActivityData'>>[number]): number {
  // In the game's own zone, as clients count.
  const weekday = (today() + 4) % 7 || SUNDAY;
  const time = now() - DateUtils.getGameDayStart(today());
  const minutes = Math.floor(time / MINUTE);
  for (const range of timeRange ?? []) {
    const [hours, day] = range.split(',').reverse();
    if (day && Number(day) !== weekday) continue;
    const [from, to] = hours!.split('-').map((clock) => {
      const [hour, minute] = clock.split(':').map(Number);
      return hour! * 60 + minute!;
    });
    if (minutes >= from! && minutes < to!) return (to! - minutes) * MINUTE - (time % MINUTE);
  }
  return 0;
}

/** Whether somebody has the level and the lives that an event asks for. */
export const isFit = (
  { main }: Role,
  { enterlv }: ReturnType<typeof rows<'ActivityData'>>[number],
): boolean => {
  const [lv = 0, lives = 0] = enterlv ?? [];
  return main.lv >= lv && main.zslv >= lives;
};

type Calendar = (role: Role) => Iterable<readonly [id: string, left: number]>;
/** What is fought out on a map is on as long as the battle. */
const byTheClock = () => rows('ActivityData').filter(({ id }) => !battlefields.has(id));
const calendars: Calendar[] = [() => byTheClock().map((row) => [row.id, timeLeft(row)])];
/** A feature's activities, with the milliseconds for which they go on; infinity: nobody is told. */
export function alsoOpen(calendar: Calendar): void {
  calendars.push(calendar);
}

/** Whether it was on when its player was told last. */
const told = perRole(() => new Map<string, boolean>());

function news(role: Role, isAll: boolean) {
  const known = told(role);
  const open = new Map(calendars.flatMap((calendar) => [...calendar(role)]).filter(([, left]) => left > 0));
  return [...new Set([...open.keys(), ...known.keys()])].flatMap((id) => {
    const left = open.get(id);
    if (!isAll && known.get(id) === open.has(id)) return [];
    known.set(id, open.has(id));
    return { id, type: Number(open.has(id)), time: left && Number.isFinite(left) ? String(left) : '' };
  });
}

const players = new Set<Role>();
export const presence: Presence = (role, isHere) => {
  if (isHere) {
    players.add(role);
    wake(role);
  } else players.delete(role);
};

const mornings: ((role: Role) => void)[] = [];
/** What begins anew each day: at midnight for whoever plays then, else when he comes back. */
export const everyMorning = (begin: (role: Role) => void): void => void mornings.push(begin);

const lastDay = perRole(() => ({ day: today() }));
function wake(role: Role): void {
  if (lastDay(role).day === today()) return;
  lastDay(role).day = today();
  for (const begin of mornings) begin(role);
}

let day = today();
/** Tells what has begun and ended, and that there is a new day. `anew` has another end than players were told. */
export function lookAtTheClock(anew?: string): void {
  const isNew = day !== today();
  day = today();
  for (const role of players) {
    if (isNew) role.session?.push(29, { strValue: String(now()) });
    wake(role);
    if (anew) told(role).delete(anew);
    const list = news(role, false);
    if (list.length) role.session?.push(882, { list });
  }
}
setInterval(() => lookAtTheClock(), MINUTE / 12).unref();

export default {
  881: () => ({}),
  882: (_, { role }) => ({ list: news(role, true) }),
} satisfies Replies;
