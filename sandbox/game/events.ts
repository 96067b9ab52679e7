/** Events of the day: which of them run by the clock. */
import type { Presence, Replies } from '../game';
import { rows } from '../tables';
import type { Role } from '../world';

const MINUTE = 60_000;
const SUNDAY = 7;

/** Milliseconds that an event still runs; 0 when it does not. */
function timeLeft({ timeRange }: ReturnType<typeof rows<'ActivityData'>>[number], now: Date): number {
  const minutes = now.getHours() * 60 + now.getMinutes();
  for (const range of timeRange ?? []) {
    const [hours, day] = range.split(',').reverse();
    if (day && Number(day) !== (now.getDay() || SUNDAY)) continue;
    const [from, to] = hours!.split('-').map((clock) => {
      const [hour, minute] = clock.split(':').map(Number);
      return hour! * 60 + minute!;
    });
    if (minutes >= from! && minutes < to!) return (to! - minutes) * MINUTE - (now.getTime() % MINUTE);
  }
  return 0;
}

function list() {
  const now = new Date();
  return rows('ActivityData').map((row) => {
    const left = timeLeft(row, now);
    return { id: row.id, type: Number(left > 0), time: left ? String(left) : '' };
  });
}

const players = new Set<Role>();
export const presence: Presence = (role, isHere) => {
  if (isHere) players.add(role);
  else players.delete(role);
};

let told = new Map(list().map(({ id, type }) => [id, type]));
setInterval(() => {
  const now = list();
  const changed = now.filter(({ id, type }) => told.get(id) !== type);
  told = new Map(now.map(({ id, type }) => [id, type]));
  if (changed.length) for (const { session } of players) session?.push(882, { list: changed });
}, MINUTE / 6).unref();

export default {
  881: () => ({}),
  882: () => ({ list: list() }),
} satisfies Replies;
