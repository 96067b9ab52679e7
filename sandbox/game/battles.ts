/** When the events take place that are fought out on a map, and who may take part. */
import { NET_ATT } from '#src/data/attr/NetAtt';
import { entryOf } from '#src/data/needs';
import { MsgId } from '#src/net/proto/MsgId';
import { openDay } from '../clock';
import type { Presence } from '../game';
import { Refusal } from '../Refusal';
import { row } from '../tables';
import { perWorld, type Role, type World } from '../world';
import { battlefields, eventOf, eventOn } from '../world/battlefields';
import { needToBe } from '../world/needs';
import { alsoOpen, everyMorning, isFit, lookAtTheClock, timeLeft } from './events';
import { inform, playersOf } from './people';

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
  if (field) invite(world, id, field.call);
}

/** Brings its end forward, with all that it brings: who is there has stayed for long enough. */
export function conclude(world: World, id: string): void {
  opened(world).set(id, world.now);
  const { mapId, floors = [] } = battlefields.get(id) ?? {};
  for (const map of mapId ? [mapId, ...floors] : []) {
    const event = eventOn(world.map(map)!);
    if (event) Object.assign(event, { ends: world.now, length: 0 });
  }
  lookAtTheClock();
}

/** A row of `MsgData`, to everybody whom the event lets in. */
function invite(world: World, event: string, id: number): void {
  const activity = row('ActivityData', event)!;
  for (const player of playersOf(world))
    if (isFit(player, activity)) player.session?.push(MsgId.S2C_103, { id });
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
      invite(world, id, call);
    }
  }
  for (const [id, { mapId }] of battlefields) {
    const left = timeLeft(row('ActivityData', id)!);
    if (left && !isOpen(world, id) && !eventOn(world.map(mapId)!)) hold(world, id, left);
  }
  world.after(LOOK, () => keepTime(world));
}

/** By it servers are matched with each other; it rises by the day. */
const tellServerLevel = (role: Role) => role.set(NET_ATT.server_lv, 70 + openDay(role));
everyMorning(tellServerLevel);
export const presence: Presence = (role, isHere) => {
  if (isHere) tellServerLevel(role);
};

/** A row of `MsgData`. */
const OVER = 41;
/** To somebody who is not there any more: an event has ended, and what it has brought him. */
export const report = (role: Role, event: string, gain: string): void => inform(role, OVER, event, gain);

/** Refuses whoever may not take part in what is fought out there. */
export function admit(role: Role, mapId: string): void {
  const id = eventOf(mapId);
  if (!id || role.main.mapId === mapId) return;
  const event = eventOn(role.map.world.map(mapId)!);
  if (!event?.left) throw new Refusal(NOT_OPEN);
  needToBe(role, entryOf(row('ActivityData', id)!));
  event.admit(role);
}
