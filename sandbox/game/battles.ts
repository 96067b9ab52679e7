/** When the events take place that are fought out on a map, and who may take part. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import type { Presence } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { perWorld, type Role, type World } from '../world';
import { battlefields, eventOn } from '../world/battlefields';
import { alsoOpen, lookAtTheClock, timeLeft } from './events';
import { goHome } from './maps';

/** Milliseconds between two looks at the clock. */
const LOOK = 5000;
/** Rows of `ErrorData`. */
const [FAILED, NOT_OPEN] = [1, 411];

/** When those that are open end, by the clock of the world. */
const opened = perWorld(() => new Map<string, number>());
alsoOpen(({ map: { world } }) => [...opened(world)].map(([id, end]) => [id, end - world.now]));

export function isOpen(world: World, id: string): boolean {
  const activity = row('ActivityData', id);
  const isOn = (opened(world).get(id) ?? 0) > world.now;
  return isOn || (!battlefields.has(id) && !!activity && timeLeft(activity) > 0);
}

/** Opens an event for so many milliseconds; what is fought out on a map begins anew. */
export function hold(world: World, id: string, length: number): void {
  if (!row('ActivityData', id)) throw new Refusal(FAILED);
  opened(world).set(id, world.now + length);
  called(world).delete(id);
  const field = battlefields.get(id);
  if (field) new field.Event(world.map(field.mapId)!, length).open();
  lookAtTheClock(id);
  if (field) announce(world, field.call);
}

/** Brings its end forward, with all that it brings. */
export function conclude(world: World, id: string): void {
  opened(world).set(id, world.now);
  const field = battlefields.get(id);
  const event = field && eventOn(world.map(field.mapId)!);
  if (event) event.ends = world.now;
  lookAtTheClock();
}

const players = perWorld(() => new Set<Role>());
/** A row of `MsgData`, to everybody in the game. */
export function announce(world: World, id: number, ...strs: string[]): void {
  for (const { session } of players(world)) session?.push(103, { id, strs });
}

/** Rows of `MsgData` that call to what takes place on maps of every day. */
export const calls = new Map<string, number>();
const called = perWorld(() => new Set<string>());

/** In a world that keeps our time events come by themselves. */
export function keepTime(world: World): void {
  for (const [id, call] of calls) {
    if (!isOpen(world, id)) called(world).delete(id);
    else if (!called(world).has(id)) {
      called(world).add(id);
      announce(world, call);
    }
  }
  for (const [id, { mapId }] of battlefields) {
    const left = timeLeft(row('ActivityData', id)!);
    if (left && !isOpen(world, id) && !eventOn(world.map(mapId)!)) hold(world, id, left);
  }
  world.after(LOOK, () => keepTime(world));
}

/** By it servers are matched with each other. */
const SERVER_LEVEL = 72;
export const presence: Presence = (role, isHere) => {
  const { map, session } = role;
  if (isHere) players(map.world).add(role);
  else players(map.world).delete(role);
  if (!isHere) return;
  role.set(NET_ATT.server_lv, SERVER_LEVEL);
  // Whoever was away when a battle ended is still on its field.
  const isOver = isBattlefield(map.id) && !eventOn(map);
  if (isOver) map.world.after(1000, () => role.session === session && role.map === map && goHome(role));
};

const isBattlefield = (id: string) =>
  [...battlefields.values()].some(({ mapId, floors }) => mapId === id || floors?.includes(id));

/** Refuses whoever may not take part in what is fought out there. */
export function admit(role: Role, mapId: string): void {
  if (!isBattlefield(mapId) || role.main.mapId === mapId) return;
  const event = eventOn(role.map.world.map(mapId)!);
  if (!event?.left) throw new Refusal(NOT_OPEN);
  event.admit(role);
}
