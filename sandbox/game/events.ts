/** Events of the day, which run by the clock, and whatever else is on for a character. */
import { entryOf, isGrownFor } from '#src/data/needs';
import { DateUtils } from '#src/kit/DateUtils';
import { MsgId } from '#src/net/proto/MsgId';
import { at, now, today } from '../clock';
import type { Presence, Replies } from '../game';
import { row, rows } from '../tables';
import { perRole, type Role } from '../world';
import { battlefields } from '../world/battlefields';
import { candidate } from '../world/needs';

const MINUTE = 60_000;
const SUNDAY = 7;

/** Milliseconds that an event still runs; 0 when it does not. */
export function timeLeft({ timeRange }: ReturnType<typeof rows<'ActivityData'>>[number]): number {
  // In the game's own zone, as clients count.
  const weekday = DateUtils.getGameWeek(today()) || SUNDAY;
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

/** Milliseconds until an event of every day begins again. */
export function timeUntil(id: string): number {
  const time = now() - DateUtils.getGameDayStart(today());
  const starts = row('ActivityData', id)!.timeRange!.map((range) => {
    const [hours, minutes] = range.split('-')[0]!.split(':').map(Number);
    return (hours! * 60 + minutes!) * MINUTE;
  });
  return (starts.find((start) => start > time) ?? starts[0]! + DateUtils.ONE_DAY_MS) - time;
}

/** Whether somebody has the level and the lives that an event asks for. */
export const isFit = (role: Role, event: Parameters<typeof entryOf>[0]): boolean =>
  isGrownFor(entryOf(event), candidate(role));

type Calendar = (role: Role) => Iterable<readonly [id: string, left: number]>;
/** What is fought out on a map is on as long as the battle. */
const byTheClock = () => rows('ActivityData').filter(({ id }) => !battlefields.has(id));
const calendars: Calendar[] = [() => byTheClock().map((row) => [row.id, timeLeft(row)])];
/** A feature's activities, with the milliseconds for which they go on; infinity: nobody is told. */
export function alsoOpen(calendar: Calendar): void {
  calendars.push(calendar);
}

/** What is on for a character, and for how long. */
export const openFor = (role: Role): Map<string, number> =>
  new Map(calendars.flatMap((calendar) => [...calendar(role)]).filter(([, left]) => left > 0));

/** When each ends, as its player was told last; 0: it is not on. */
const told = perRole(() => new Map<string, number>());

function news(role: Role, isAll: boolean) {
  const known = told(role);
  const open = openFor(role);
  return [...new Set([...open.keys(), ...known.keys()])].flatMap((id) => {
    const left = open.get(id);
    const end = left ? now() + left : 0;
    const isOld = known.has(id) && !(Math.abs(end - known.get(id)!) > MINUTE);
    if (!isAll && isOld) return [];
    const hadEnd = Number.isFinite(known.get(id) || Number.POSITIVE_INFINITY);
    known.set(id, end);
    const isClosed = { id, type: 0, time: '' };
    if (!left) return isClosed;
    if (Number.isFinite(left)) return { id, type: 1, time: String(left) };
    // Clients keep an end that they were told, until it opens anew.
    return [...(hadEnd ? [isClosed] : []), { id, type: 1, time: '' }];
  });
}

const players = new Set<Role>();
export const presence: Presence = (role, isHere) => {
  if (isHere) {
    players.add(role);
    wake(role);
  } else players.delete(role);
};

type Hear = (role: Role) => void;
const mornings: Hear[] = [];
const evenings: Hear[] = [];
/** What begins anew each day: at midnight for whoever plays then, else when he comes back. */
export const everyMorning = (begin: Hear): void => void mornings.push(begin);
const firsts: Hear[] = [];
/** What a character has each day, also on the first one of its life. */
export function everyDay(begin: Hear): void {
  firsts.push(begin);
  everyMorning(begin);
}
/** What ends with the last day on which somebody was there: by the clock it is still that day's last minute. */
export const everyEvening = (settle: Hear): void => void evenings.push(settle);

const moments: Hear[] = [];
/** What changes by the clock: looked at every few seconds, for all who play. */
export const everyMoment = (look: Hear): void => void moments.push(look);

const ends: ((role: Role, id: string) => void)[] = [];
/** Hears of what is over for a character, before the next day begins: also of what has ended while he was away. */
export const whenOver = (hear: (typeof ends)[number]): void => void ends.push(hear);

const last = perRole(() => ({ day: 0, open: new Set<string>() }));
function wake(role: Role): void {
  const { day, open } = last(role);
  const isFirst = !day;
  const isNew = !isFirst && day !== today();
  const stillOpen = new Set(openFor(role).keys());
  Object.assign(last(role), { day: today(), open: stillOpen });
  const conclude = () => {
    for (const id of open) if (!stillOpen.has(id)) for (const hear of ends) hear(role, id);
    if (isNew) for (const settle of evenings) settle(role);
  };
  if (isNew) at(DateUtils.getGameDayStart(day + 1) - MINUTE, conclude);
  else conclude();
  if (isFirst) for (const begin of firsts) begin(role);
  if (!isNew) return;
  role.session?.push(MsgId.S2C_29, { strValue: String(now()) });
  for (const begin of mornings) begin(role);
}

/** Tells what has begun and ended, and that there is a new day. `anew` has another end than players were told. */
export function lookAtTheClock(anew?: string): void {
  for (const role of players) {
    wake(role);
    if (anew) told(role).delete(anew);
    const list = news(role, false);
    if (list.length) role.session?.push(MsgId.S2C_882, { list });
    for (const look of moments) look(role);
  }
}
setInterval(() => lookAtTheClock(), 2000).unref();

export default {
  881: () => ({}),
  882: (_, { role }) => ({ list: news(role, true) }),
} satisfies Replies;
